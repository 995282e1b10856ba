import { callAddress, requireWebAddress } from './webAddress';

/** Opens an address of the web in a tab of its own, so that the app stays as it is. */
export async function openAddress(address: string): Promise<void> {
  requireWebAddress(address);
  const tab = window.open(address, '_blank');
  // Browsers refuse a new tab when the press lies some seconds back, as after a slow request.
  if (tab) tab.opener = null;
  else window.location.assign(address);
}

/** Hands the number to whatever program this computer makes calls with. */
export async function openDialer(phone: string): Promise<void> {
  window.location.assign(callAddress(phone));
}

/** No page can open its browser's settings: the person finds its permissions beside the address line. */
export const openAppSettings = async (): Promise<boolean> => false;
