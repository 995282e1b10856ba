import { getPendingResultAsync, launchImageLibraryAsync } from 'expo-image-picker';

import { pickedPictures, type PickedPicture } from './pickedPicture';

export type { PickedPicture };

export type PictureChoice = {
  /** How much of a photo's quality is kept, from 0 to 1. */
  quality: number;
  /** Lets the person cut the picture to this shape, width to height. */
  aspect?: [number, number];
  /** How many pictures may be chosen; one when absent. */
  limit?: number;
};

/** Opens the photo library; an empty list when the person chose nothing. */
export async function pickPictures({ quality, aspect, limit = 1 }: PictureChoice): Promise<PickedPicture[]> {
  const result = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    quality,
    ...(aspect && { allowsEditing: true, aspect }),
    ...(limit > 1 && { allowsMultipleSelection: true, selectionLimit: limit }),
  });
  return pickedPictures(result).slice(0, limit);
}

/** What was chosen in a library or camera that was still open when the phone ended the app. */
export async function takePendingPictures(): Promise<PickedPicture[]> {
  const result = await getPendingResultAsync();
  return result && 'assets' in result ? pickedPictures(result) : [];
}
