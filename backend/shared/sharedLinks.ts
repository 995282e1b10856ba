import type { Call } from '../core/service';

/** A browser names the address of the app; phones came to the one that also serves the app. */
export const sharedLink = ({ headers }: Call, path: string) =>
  `${headers.origin ?? `http://${headers.host}`}${path}`;
