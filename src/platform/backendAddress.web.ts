import type * as Phone from './backendAddress';

/** The back end serves the page itself; only a page from the development server has it elsewhere. */
export const backendAddress: typeof Phone.backendAddress =
  (__DEV__ && process.env.EXPO_PUBLIC_BACKEND_URL) || window.location.origin;
