import { launchImageLibraryAsync } from 'expo-image-picker';

import { cutToShape } from './cutPicture';
import { pickedPictures, type PickedPicture } from './pickedPicture';
import type * as Phone from './pictures';

export type { PickedPicture };
export type PictureChoice = Phone.PictureChoice;

export const pickPictures: typeof Phone.pickPictures = async ({ quality, aspect, limit = 1 }) => {
  const result = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: limit > 1,
  });
  const pictures = pickedPictures(result).slice(0, limit);
  if (!aspect) return pictures;
  // A browser has no picture editor. What it cannot read is passed on, for the upload to refuse with a word.
  return Promise.all(
    pictures.map((picture) => (picture.width ? cutToShape(picture, aspect, quality) : picture)),
  );
};

/** Nothing outlives a closed page. */
export const askForPictures: typeof Phone.askForPictures = (_askedBy, ask) => ask();

export const takePendingPictures: typeof Phone.takePendingPictures = async () => [];
