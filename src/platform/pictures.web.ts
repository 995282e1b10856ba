import { launchImageLibraryAsync } from 'expo-image-picker';

import { localFileSize, readBlob, removeFile } from './fileInfo.web';
import { pickedPictures, type PickedPicture } from './pickedPicture';
import { saveAreaAsWebp } from './pictureFile.web';
import type * as Phone from './pictures';

export type { PickedPicture };
export type PictureChoice = Phone.PictureChoice;

export const pickPictures: typeof Phone.pickPictures = async ({ quality, aspect, limit = 1 }) => {
  const result = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: limit > 1,
  });
  const pictures = pickedPictures(result).slice(0, limit);
  return aspect ? Promise.all(pictures.map((picture) => cutToShape(picture, aspect, quality))) : pictures;
};

/** Nothing outlives a closed page. */
export const askForPictures: typeof Phone.askForPictures = (_askedBy, ask) => ask();

export const takePendingPictures: typeof Phone.takePendingPictures = async () => [];

/** A browser has no picture editor: the middle of the picture is kept. */
async function cutToShape(
  picture: PickedPicture,
  [across, down]: [number, number],
  quality: number,
): Promise<PickedPicture> {
  const { width, height, uri } = picture;
  const unit = Math.min(width / across, height / down);
  const area = { width: Math.round(unit * across), height: Math.round(unit * down) };
  // A picture that this browser cannot read is passed on, for the upload to refuse with a word.
  if (!area.width || !area.height || (area.width === width && area.height === height)) return picture;

  const bitmap = await createImageBitmap(await readBlob(uri));
  const corner = { x: (width - area.width) / 2, y: (height - area.height) / 2 };
  const cut = await saveAreaAsWebp(bitmap, { ...corner, ...area }, area, quality);
  bitmap.close();
  await removeFile(uri);
  return {
    uri: cut,
    ...area,
    fileName: `${(picture.fileName ?? 'picture').replace(/\.[^.]+$/, '')}.webp`,
    fileSize: await localFileSize(cut),
    mimeType: 'image/webp',
  };
}
