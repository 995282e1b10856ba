import type * as Phone from './location';

export type Location = Phone.Location;

/** Every browser has it. */
export const loadLocation = async () => {};

/** Browsers ask the person when a position is read, so reading one is the way to ask. */
export const requestLocationPermission: typeof Phone.requestLocationPermission = () =>
  readPosition({ maximumAge: Infinity }).then(
    () => true,
    (error: GeolocationPositionError) => error.code !== error.PERMISSION_DENIED,
  );

export const currentLocation: typeof Phone.currentLocation = async () => {
  const { coords } = await readPosition({ enableHighAccuracy: true });
  const { latitude, longitude, accuracy } = coords;
  return { latitude, longitude, accuracy, mocked: false };
};

const readPosition = (options: PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject, options);
  });
