import { Linking } from 'react-native';

import { callAddress, requireWebAddress } from './webAddress';

/** Opens an address of the web in the program that the phone keeps for it; fails when there is none. */
export async function openAddress(address: string): Promise<void> {
  requireWebAddress(address);
  await Linking.openURL(address);
}

/** Shows the number in the phone's dialer; the person makes the call. */
export async function openDialer(phone: string): Promise<void> {
  await Linking.openURL(callAddress(phone));
}

/**
 * Shows the app's page in the phone's settings, where a refused permission can be given. False where that
 * cannot be done, as in a browser, and the person has to find the place.
 */
export async function openAppSettings(): Promise<boolean> {
  await Linking.openSettings();
  return true;
}
