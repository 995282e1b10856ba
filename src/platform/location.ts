export type Location = {
  latitude: number;
  longitude: number;
  /** In metres; null when the device does not say. */
  accuracy: number | null;
  /** Whether an app on the phone made the position up. */
  mocked: boolean;
};

/** Fails in a build that was made without the facility. Such a build still does everything else. */
export const loadLocation = () => import('expo-location');

export async function requestLocationPermission(): Promise<boolean> {
  const { requestForegroundPermissionsAsync } = await loadLocation();
  const { granted, android } = await requestForegroundPermissionsAsync();
  // The approximate place may lie kilometres away. Asked again, the phone offers the exact one.
  return granted && android?.accuracy !== 'coarse';
}

/** Where the phone is now, as exactly as it can tell. Ask for the permission first. */
export async function currentLocation(): Promise<Location> {
  const { Accuracy, getCurrentPositionAsync } = await loadLocation();
  const { coords, mocked } = await getCurrentPositionAsync({ accuracy: Accuracy.High });
  const { latitude, longitude, accuracy } = coords;
  return { latitude, longitude, accuracy, mocked: mocked === true };
}
