import { makingRoom } from './cacheStore';
import type * as Phone from './secureStore';

/**
 * Browsers have no key store: anyone who can open this browser profile can read these items. They keep the
 * names that they have on a phone; the service name has no counterpart here.
 */
export const secureStore: typeof Phone.secureStore = {
  isAvailable: async () => true,
  get: async (key) => localStorage.getItem(key),
  set: (key, _service, value) => makingRoom(async () => localStorage.setItem(key, value)),
  remove: async (key) => localStorage.removeItem(key),
};
