import Constants from 'expo-constants';

const PORT = 4000;

/** The machine that serves this development build also runs the back end. */
const developmentHost = () => Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';

/** Where the back end lives; the REST service is below /api, the cloud services are below /cloud. */
export const backendAddress: string =
  process.env.EXPO_PUBLIC_BACKEND_URL || `http://${developmentHost()}:${PORT}`;
