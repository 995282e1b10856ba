import type * as Phone from './location';

export type Position = Phone.Position;

/** Browsers ask the person when a position is read, so reading one is the way to ask. */
export const requestLocationPermission: typeof Phone.requestLocationPermission = () =>
  readPosition({ maximumAge: Infinity }).then(
    () => true,
    (error: GeolocationPositionError) => error.code !== error.PERMISSION_DENIED,
  );

export const currentPosition: typeof Phone.currentPosition = async () => {
  const { coords } = await readPosition({ enableHighAccuracy: true });
  const { latitude, longitude, accuracy } = coords;
  return { latitude, longitude, accuracyMeters: accuracy, mocked: false };
};

const readPosition = (options: PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject, options);
  });
