import { keyValueStore } from '../keyValueStore';
import type * as Real from '../secureStore';

/** Secrets lie beside everything else that the device keeps, where a test can look at them. */
export const secureStore: typeof Real.secureStore = {
  isAvailable: async () => true,
  get: (key) => keyValueStore.get(`secret:${key}`),
  set: (key, _service, value) => keyValueStore.set(`secret:${key}`, value),
  remove: (key) => keyValueStore.remove(`secret:${key}`),
};
