import Constants from 'expo-constants';

/** A phone on a cable reaches this machine so, after `adb reverse tcp:4000 tcp:4000`. */
const given = process.env.EXPO_PUBLIC_BACKEND_URL || 'http://localhost:4000';

/** The machine from which a phone has loaded a development build also runs the back end, and surely is in reach. */
const developmentHost = Constants.expoConfig?.hostUri?.split(':')[0];

/** Where the back end lives; the REST service is below /api, the cloud services are below /cloud. */
export const backendAddress: string = developmentHost
  ? given.replace(/^https?:\/\/[^:/]+/, `http://${developmentHost}`)
  : given;
