import AsyncStorage from '@react-native-async-storage/async-storage';

import { makingRoom } from './cacheStore';

/** Small texts that outlive a restart. Readable by anyone who holds the device: no secrets here. */
export const keyValueStore = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => makingRoom(() => AsyncStorage.setItem(key, value)),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  keys: async (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  getMany: async (keys: readonly string[]): Promise<readonly (readonly [string, string | null])[]> =>
    AsyncStorage.multiGet([...keys]),
  removeMany: (keys: readonly string[]): Promise<void> => AsyncStorage.multiRemove([...keys]),
};
