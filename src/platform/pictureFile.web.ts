import { readBlob } from './fileInfo.web';
import type * as Phone from './pictureFile';

export type PictureSize = Phone.PictureSize;
export type PictureArea = Phone.PictureArea;
export type OpenPicture = Phone.OpenPicture;

export const openPicture: typeof Phone.openPicture = async (address) => {
  const picture = await createImageBitmap(await readBlob(address));
  const { width, height } = picture;
  return {
    width,
    height,
    saveAsWebp: (size, quality, area = { x: 0, y: 0, width, height }) =>
      saveAreaAsWebp(picture, area, size, quality),
    close: () => picture.close(),
  };
};

/** Draws one area of a picture at the given size and gives the address of the result. */
async function saveAreaAsWebp(
  picture: ImageBitmap,
  area: PictureArea,
  size: PictureSize,
  quality: number,
): Promise<string> {
  const canvas = new OffscreenCanvas(size.width, size.height);
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This browser cannot draw pictures.');
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(picture, area.x, area.y, area.width, area.height, 0, 0, size.width, size.height);
  const file = await canvas.convertToBlob({ type: 'image/webp', quality });
  // A browser without a WebP encoder answers with another type, and no word.
  if (file.type !== 'image/webp') throw new Error('This browser cannot write WebP pictures.');
  return URL.createObjectURL(file);
}
