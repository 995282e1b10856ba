import * as SecureStore from 'expo-secure-store';

/** Secrets of this installation: readable only while the device is unlocked, never moved to another one. */
export const secureStore = {
  isAvailable: (): Promise<boolean> => SecureStore.isAvailableAsync(),
  get: (key: string, service: string): Promise<string | null> =>
    SecureStore.getItemAsync(key, thisDeviceOnly(service)),
  set: (key: string, service: string, value: string): Promise<void> =>
    SecureStore.setItemAsync(key, value, thisDeviceOnly(service)),
  remove: (key: string, service: string): Promise<void> =>
    SecureStore.deleteItemAsync(key, thisDeviceOnly(service)),
};

const thisDeviceOnly = (keychainService: string): SecureStore.SecureStoreOptions => ({
  keychainService,
  keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
});
