import type { ImagePickerAsset, ImagePickerResult } from 'expo-image-picker';

/** A picture that the person chose or took. The size in pixels is 0 × 0 when the picture cannot be read. */
export type PickedPicture = {
  uri: string;
  width: number;
  height: number;
  fileName?: string;
  fileSize?: number;
  mimeType?: string;
};

/**
 * A phone that lowers the quality makes a JPEG of all but PNG pictures, and goes on telling of the original. One that
 * moves would stand still: it keeps its name, by which it is refused with a reason.
 */
export function asReduced({ fileSize: _original, ...picture }: PickedPicture): PickedPicture {
  if (picture.mimeType === 'image/png' || picture.mimeType === 'image/gif') return picture;
  const fileName = picture.fileName?.replace(/\.\w+$/, '.jpg');
  return { ...picture, mimeType: 'image/jpeg', ...(fileName && { fileName }) };
}

export const pickedPictures = ({ assets }: ImagePickerResult): PickedPicture[] =>
  (assets ?? []).map(toPicture);

const toPicture = ({
  uri,
  width,
  height,
  fileName,
  fileSize,
  mimeType,
}: ImagePickerAsset): PickedPicture => ({
  uri,
  width,
  height,
  ...(fileName && { fileName }),
  ...(fileSize && { fileSize }),
  ...(mimeType && { mimeType }),
});
