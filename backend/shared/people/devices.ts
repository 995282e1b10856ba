import { randomBytes } from 'node:crypto';
import type { Account } from '../../core/account';
import { text, type Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { sha256 } from '../../core/sha256';
import type { StoredRecord } from '../../core/store';
import { credentialsOf, saveCredentials } from './credentials';
import { warnOwner } from './securityNotices';

type Device = StoredRecord & { keyHash: string; createdAt: string; accountIds: string[]; disabled?: boolean };

/** A credential for one installation of the app; it goes with every call that opens an account. */
export function createDevice({ store, clock }: Service) {
  const deviceId = randomBytes(16).toString('hex');
  const deviceKey = randomBytes(32).toString('hex');
  const createdAt = clock.iso();
  store
    .collection<Device>('devices')
    .put({ id: deviceId, keyHash: sha256(deviceKey), createdAt, accountIds: [] });
  return { deviceId, deviceKey, createdAt };
}

/**
 * The id of the device that calls, after its key was checked. A device that the records do not know (it
 * outlived a reset) is taken in with the key that it shows.
 */
export function requireDevice({ store, clock }: Service, body: Record<string, unknown>): string {
  const devices = store.collection<Device>('devices');
  const id = text(body, 'deviceId', 128);
  const keyHash = sha256(text(body, 'deviceKey', 256));
  const device = devices.get(id) ?? devices.put({ id, keyHash, createdAt: clock.iso(), accountIds: [] });
  if (device.keyHash !== keyHash) throw new Refusal(403, 'UNTRUSTED_DEVICE', UNTRUSTED);
  return id;
}

/** Whether the device that calls has opened the account before. It need not say which it is. */
export function hasOpened({ store }: Service, { id }: Account, { deviceId, deviceKey }: Body): boolean {
  const device = store.collection<Device>('devices').get(String(deviceId));
  return device?.keyHash === sha256(String(deviceKey)) && device.accountIds.includes(id);
}

/** Refuses a device that may not open the account. */
export function admitDevice(service: Service, account: Account, deviceId: string): void {
  const { onlyDeviceId } = credentialsOf(service, account.id);
  if (onlyDeviceId && onlyDeviceId !== deviceId) {
    throw new Refusal(403, 'UNTRUSTED_DEVICE', UNTRUSTED);
  }
  const device = service.store.collection<Device>('devices').get(deviceId);
  if (device?.disabled) throw new Refusal(403, 'PIN_DEVICE_DISABLED', DISABLED);
}

/** Whoever holds this device has proven to be the owner: it belongs to the account's devices from now on. */
export function bindDevice(service: Service, { id }: Account, deviceId: string): void {
  const devices = service.store.collection<Device>('devices');
  const { accountIds = [] } = devices.get(deviceId) ?? {};
  if (accountIds.includes(id)) return;
  const isFirst = !devices.find((device) => device.accountIds.includes(id));
  devices.patch(deviceId, { accountIds: [...accountIds, id] });
  if (!isFirst) warnOwner(service, id, NEW_PHONE);
}

/** None of the devices that opened the account belongs to it any more, nor is one the only that may. */
export function releaseDevices(service: Service, accountId: string): void {
  const { onlyDeviceId: _lost, ...credentials } = credentialsOf(service, accountId);
  saveCredentials(service, credentials);
  const devices = service.store.collection<Device>('devices');
  for (const device of devices.filter(({ accountIds }) => accountIds.includes(accountId))) {
    devices.patch(device.id, { accountIds: device.accountIds.filter((one) => one !== accountId) });
  }
}

const NEW_PHONE = {
  sw: 'Akaunti yako imefunguliwa kwenye simu mpya.',
  en: 'Your account was opened on a new phone.',
  fr: 'Votre compte a été ouvert sur un nouveau téléphone.',
};

const UNTRUSTED = {
  sw: 'Kifaa hiki hakijathibitishwa kwa akaunti hii. Wasiliana na msaada wa Vumaro.',
  en: 'This device is not trusted for this account. Contact Vumaro support.',
  fr: "Cet appareil n'est pas reconnu pour ce compte. Contactez l'assistance Vumaro.",
};

const DISABLED = {
  sw: 'Kifaa hiki kimezuiwa kuingia kwa PIN. Wasiliana na msaada wa Vumaro.',
  en: 'This device may no longer sign in with a PIN. Contact Vumaro support.',
  fr: "Cet appareil ne peut plus se connecter avec un PIN. Contactez l'assistance Vumaro.",
};
