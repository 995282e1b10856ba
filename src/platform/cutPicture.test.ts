/*
 * Runs the cropping arithmetic against a mocked picture and file system, so no image is decoded or
 * deleted.
 */
import { cutToShape } from './cutPicture';
import { openPicture } from './pictureFile';

jest.mock('./fileInfo', () => ({ localFileSize: async () => 1000, removeFile: async () => {} }));
jest.mock('./pictureFile', () => ({ openPicture: jest.fn() }));

test('of a picture in another shape the middle stays, no larger than it is sent', async () => {
  const saveAsWebp = jest.fn(async () => 'goat.webp');
  jest.mocked(openPicture).mockResolvedValue({ width: 4000, height: 3000, saveAsWebp, close: () => {} });
  const photo = { uri: 'goat.jpg', fileName: 'goat.jpg', width: 4000, height: 3000 };
  expect(await cutToShape(photo, [1, 1], 0.9)).toMatchObject({ uri: 'goat.webp', width: 1080, height: 1080 });
  // The shorter side sets the square, 3000, and the spare width is halved: (4000 - 3000) / 2 =
  // 500.
  const middle = { x: 500, y: 0, width: 3000, height: 3000 };
  expect(saveAsWebp).toHaveBeenCalledWith({ width: 1080, height: 1080 }, 0.9, middle);
  // 4:3 gives 4000 by 3000 again, so the very same object returns, unshrunk.
  expect(await cutToShape(photo, [4, 3], 0.9)).toBe(photo);
});
