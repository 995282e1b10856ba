import { ImageManipulator, SaveFormat, type ImageRef } from 'expo-image-manipulator';

export type PictureSize = { width: number; height: number };

/** A part of a picture, from its upper left corner. */
export type PictureArea = PictureSize & { x: number; y: number };

export type OpenPicture = PictureSize & {
  /**
   * Writes the picture, or one area of it, to a temporary WebP file of this size, and gives its address. The quality runs
   * from 0 to 1.
   */
  saveAsWebp(size: PictureSize, quality: number, area?: PictureArea): Promise<string>;
  close(): void;
};

/** Decodes a picture once, for any number of copies; fails when it cannot be read. */
export async function openPicture(address: string): Promise<OpenPicture> {
  const picture = await render(address);
  return {
    width: picture.width,
    height: picture.height,
    async saveAsWebp(size, quality, area) {
      const sameSize = size.width === picture.width && size.height === picture.height;
      const scaled = sameSize ? picture : await render(picture, size, area);
      try {
        return (await scaled.saveAsync({ format: SaveFormat.WEBP, compress: quality })).uri;
      } finally {
        if (!sameSize) scaled.release();
      }
    },
    close: () => picture.release(),
  };
}

/** Were the work not held until it is done, the garbage collector could end it in the middle. */
async function render(source: string | ImageRef, size?: PictureSize, area?: PictureArea): Promise<ImageRef> {
  const work = ImageManipulator.manipulate(source);
  try {
    if (area) work.crop({ originX: area.x, originY: area.y, width: area.width, height: area.height });
    if (size) work.resize(size);
    return await work.renderAsync();
  } finally {
    work.release();
  }
}
