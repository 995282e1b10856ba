import { launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

import { pickedPictures, type PickedPicture } from './pickedPicture';

export async function requestCameraPermission(): Promise<boolean> {
  return (await requestCameraPermissionsAsync()).granted;
}

/**
 * Takes one photo; null when the person left the camera. Ask for the permission first. A browser on a computer
 * offers its files in place of the camera.
 */
export async function takePicture(quality: number): Promise<PickedPicture | null> {
  const result = await launchCameraAsync({ mediaTypes: ['images'], quality });
  return pickedPictures(result)[0] ?? null;
}
