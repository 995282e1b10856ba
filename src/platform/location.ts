import { Accuracy, getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';

export type Position = {
  latitude: number;
  longitude: number;
  /** Null when the device does not say. */
  accuracyMeters: number | null;
  /** Whether an app on the phone made the position up. */
  mocked: boolean;
};

export async function requestLocationPermission(): Promise<boolean> {
  return (await requestForegroundPermissionsAsync()).granted;
}

/** Where the phone is now, as exactly as it can tell. Ask for the permission first. */
export async function currentPosition(): Promise<Position> {
  const { coords, mocked } = await getCurrentPositionAsync({ accuracy: Accuracy.High });
  const { latitude, longitude, accuracy } = coords;
  return { latitude, longitude, accuracyMeters: accuracy, mocked: mocked === true };
}
