import { getPendingResultAsync, launchImageLibraryAsync } from 'expo-image-picker';

import { keyValueStore } from './keyValueStore';
import { asReduced, pickedPictures, type PickedPicture } from './pickedPicture';

export type { PickedPicture };

export type PictureChoice = {
  /** How much of a photo's quality is kept, from 0 to 1. */
  quality: number;
  /** Lets the person cut the picture to this shape, width to height. */
  aspect?: [number, number];
  /** How many pictures may be chosen; one when absent. */
  limit?: number;
};

const ASKED_BY = 'vumaro.picture-asked-by.v1';

/** Opens the photo library; an empty list when the person chose nothing. */
export async function pickPictures({ quality, aspect, limit = 1 }: PictureChoice): Promise<PickedPicture[]> {
  const result = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    quality,
    ...(aspect && { allowsEditing: true, aspect }),
    ...(limit > 1 && { allowsMultipleSelection: true, selectionLimit: limit }),
  });
  return pickedPictures(result).slice(0, limit).map(asReduced);
}

/**
 * Asks for pictures in the name of something, such as a transaction. A phone with little memory may end the app
 * behind its camera: `takePendingPictures` finds them when that something is opened again.
 */
export async function askForPictures(
  askedBy: string,
  ask: () => Promise<PickedPicture[]>,
): Promise<PickedPicture[]> {
  // A full phone cannot note it, but still takes photos.
  await keyValueStore.set(ASKED_BY, askedBy).catch(() => {});
  const pictures = await ask();
  await forgetAsking();
  return pictures;
}

/** What was chosen or taken for this when the phone ended the app. Each picture is given out once. */
export async function takePendingPictures(askedBy: string): Promise<PickedPicture[]> {
  if ((await keyValueStore.get(ASKED_BY)) !== askedBy) return [];
  await forgetAsking();
  const result = await getPendingResultAsync();
  return result && 'assets' in result ? pickedPictures(result).map(asReduced) : [];
}

const forgetAsking = () => keyValueStore.remove(ASKED_BY).catch(() => {});
