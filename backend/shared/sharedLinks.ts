import type { Call } from '../core/service';
import { origin } from '../core/web';

/** A browser names the address of the app; phones came to the one that also serves the app. */
export const sharedLink = (call: Call, path: string) => `${call.headers.origin ?? origin(call)}${path}`;
