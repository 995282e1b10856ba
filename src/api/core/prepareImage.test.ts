/*
 * Runs the image preparation on a pretend device: a map of file addresses to sizes, and an encoder
 * that yields scripted sizes and logs each attempt. givenPicture sets both anew and has to come
 * before the preparation, since the mocked size and removal functions work on the current map. The
 * tests then compare the attempts, the result and the files left behind.
 */
import { localizedCopy } from '@/content/localizedCopy';
import { localFileSize, removeFile } from '@/platform/fileInfo';
import { openPicture } from '@/platform/pictureFile';

import { prepareImageForUpload } from './prepareImage';

jest.mock('@/platform/fileInfo');
jest.mock('@/platform/pictureFile');

/** The files on the device by address, with their sizes. */
let device: Map<string, number>;
let attempts: string[];

/** A device with one picture, whose encoder gives files of these sizes in turn; null stands for a failure. */
function givenPicture(width: number, height: number, encodedSizes: (number | null)[] = []) {
  device = new Map([['file:///photo.jpg', 5_000_000]]);
  attempts = [];
  jest.mocked(openPicture).mockResolvedValue({
    width,
    height,
    async saveAsWebp(size, quality) {
      // Read before the push, so the first attempt takes entry 0. Past the end of the list it is
      // undefined, not null, and the file gets 2,000,000 bytes: an empty list means an encoder
      // whose files never fit.
      const bytes = encodedSizes[attempts.length];
      attempts.push(`${size.width}x${size.height} ${quality}`);
      if (bytes === null) throw new Error('The encoder gave up');
      const uri = `file:///cache/${attempts.length}.webp`;
      device.set(uri, bytes ?? 2_000_000);
      return uri;
    },
    close() {},
  });
}

beforeEach(() => {
  jest.mocked(localFileSize).mockImplementation(async (uri) => device.get(uri) ?? 0);
  jest.mocked(removeFile).mockImplementation(async (uri) => void device.delete(uri!));
});

test('a photo goes down the ladder until it fits, and leaves one file until it is cleaned up', async () => {
  // Three attempts fail in different ways, by a file too large, an error and an empty file; the
  // fourth fits.
  givenPicture(4000, 3000, [900_000, null, 0, 409_600]);

  const image = await prepareImageForUpload({ uri: ' file:///photo.jpg ', fileName: 'My photo (1).JPG' });

  // The longer side goes from 4000 to 1080, a factor of 0.27, so 3000 becomes 810. Here only the
  // quality falls, by 0.04 a step.
  expect(attempts).toEqual(['1080x810 0.8', '1080x810 0.76', '1080x810 0.72', '1080x810 0.68']);
  expect(image).toMatchObject({
    fileName: 'My_photo__1_.webp',
    fileSize: 409_600,
    contentType: 'image/webp',
    width: 1080,
    height: 810,
    optimized: true,
  });
  // The rejected files of the first and third attempts have been removed; the second wrote none.
  expect([...device.keys()]).toEqual(['file:///photo.jpg', image.uri]);

  await image.cleanup();
  expect([...device.keys()]).toEqual(['file:///photo.jpg']);
});

// A side of 3000 is cut to 2560, 720 is taken as given, and a picture 500 wide keeps its size on
// all nine steps.
test.each([
  { side: 3000, width: 6000, first: '2560x1280 0.8', last: '640x320 0.46' },
  { side: 720, width: 6000, first: '720x360 0.8', last: '640x320 0.46' },
  { side: undefined, width: 500, first: '500x250 0.8', last: '500x250 0.46' },
])('an image that never fits is refused after the last step: $first to $last', async (given) => {
  givenPicture(given.width, given.width / 2);

  const preparing = prepareImageForUpload({ uri: 'file:///photo.jpg', maxDimension: given.side });

  await expect(preparing).rejects.toThrow(localizedCopy('deep.de386e0fda52'));
  expect([attempts[0], attempts.length, attempts.at(-1)]).toEqual([given.first, 9, given.last]);
  expect([...device.keys()]).toEqual(['file:///photo.jpg']);
});

test.each([
  { asked: 50_000, target: 102_400 },
  { asked: 5_000_000, target: 1_048_576 },
])('a target of $asked bytes counts as $target', async ({ asked, target }) => {
  // The first file is one byte over the bound and the second exactly on it. A higher bound would
  // let the first through, a lower one would refuse the second.
  givenPicture(1000, 1000, [target + 1, target]);
  const image = await prepareImageForUpload({ uri: 'file:///photo.jpg', targetBytes: asked });
  expect(image.fileSize).toBe(target);
});

test('only a WebP that is known to fit goes out unchanged', async () => {
  const source = { uri: 'file:///a.webp', fileName: 'a.webp', fileSize: 400_000 };
  givenPicture(1000, 800);
  await expect(prepareImageForUpload(source)).resolves.toMatchObject({ ...source, optimized: false });
  expect(attempts).toEqual([]);

  // Its bytes would fit, but 1200 is wider than 1080, so it is encoded again.
  givenPicture(1200, 800, [300_000]);
  await expect(prepareImageForUpload(source)).resolves.toMatchObject({ optimized: true, width: 1080 });

  givenPicture(1000, 800, [300_000]);
  // The mocked device gives 0 for this address, so nothing shows that the file fits.
  const unmeasured = { ...source, fileSize: undefined };
  await expect(prepareImageForUpload(unmeasured)).resolves.toMatchObject({ optimized: true });
});

test('what cannot be prepared is refused with its reason', async () => {
  const refusal = (uri: string, fileSize = 1000) =>
    prepareImageForUpload({ uri, fileSize }).then(
      () => 'accepted',
      (error: Error) => error.message,
    );
  // This picture is usable, so the next three refusals come from the address, the type and the
  // size.
  givenPicture(100, 100, [1000]);
  expect(await refusal('  ')).toBe(localizedCopy('deep.85f57b440de6'));
  expect(await refusal('file:///a.gif')).toBe(localizedCopy('res.1953b339ceb4'));
  // One byte more than 30 times 1,048,576.
  expect(await refusal('file:///a.jpg', 31_457_281)).toBe(localizedCopy('deep.b8a57c57fd30'));
  givenPicture(0, 0);
  expect(await refusal('file:///a.jpg')).toBe(localizedCopy('res.82ffdf474ee3'));
  jest.mocked(openPicture).mockRejectedValue(new Error('No decoder'));
  expect(await refusal('file:///a.heic')).toBe(localizedCopy('deep.7b3aff79a15a'));
});
