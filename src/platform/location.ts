import { Accuracy, getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';

export type Location = {
  latitude: number;
  longitude: number;
  /** In metres; null when the device does not say. */
  accuracy: number | null;
  /** Whether an app on the phone made the position up. */
  mocked: boolean;
};

export async function requestLocationPermission(): Promise<boolean> {
  return (await requestForegroundPermissionsAsync()).granted;
}

/** Where the phone is now, as exactly as it can tell. Ask for the permission first. */
export async function currentLocation(): Promise<Location> {
  const { coords, mocked } = await getCurrentPositionAsync({ accuracy: Accuracy.High });
  const { latitude, longitude, accuracy } = coords;
  return { latitude, longitude, accuracy, mocked: mocked === true };
}
