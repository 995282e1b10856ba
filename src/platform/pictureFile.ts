import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

export type PictureSize = { width: number; height: number };

export type OpenPicture = PictureSize & {
  /** Writes a temporary WebP file of this size and gives its address. The quality runs from 0 to 1. */
  saveAsWebp(size: PictureSize, quality: number): Promise<string>;
  close(): void;
};

/** Decodes a picture once, for any number of copies; fails when it cannot be read. */
export async function openPicture(address: string): Promise<OpenPicture> {
  const picture = await ImageManipulator.manipulate(address).renderAsync();
  return {
    width: picture.width,
    height: picture.height,
    async saveAsWebp(size, quality) {
      const sameSize = size.width === picture.width && size.height === picture.height;
      const scaled = sameSize
        ? picture
        : await ImageManipulator.manipulate(picture).resize(size).renderAsync();
      try {
        return (await scaled.saveAsync({ format: SaveFormat.WEBP, compress: quality })).uri;
      } finally {
        if (!sameSize) scaled.release();
      }
    },
    close: () => picture.release(),
  };
}
