import { localizedCopy } from '@/content/localizedCopy';
import { secureStore } from '@/platform/secureStore';

import { send } from './core/send';

/** What the service knows this installation by; issued once and kept for the life of the installation. */
export type TrustedDeviceCredential = {
  deviceId: string;
  deviceKey: string;
  createdAt: string;
};

const KEY = 'vumaro.trusted-device.v1';
const SERVICE = 'vumaro.trusted-device-key.v1';

let asking: Promise<TrustedDeviceCredential> | null = null;

/** Whoever asks at the same moment gets the same one. */
export function getOrCreateTrustedDevice(): Promise<TrustedDeviceCredential> {
  asking ??= readOrCreate().finally(() => (asking = null));
  return asking;
}

async function readOrCreate(): Promise<TrustedDeviceCredential> {
  const stored = await readTrustedDevice();
  if (stored) return stored;
  const issued = await send('POST', '/pin-auth/device/bootstrap');
  if (!isCredential(issued)) throw new Error(localizedCopy('session.deviceKeyUnsound'));
  await secureStore.set(KEY, SERVICE, JSON.stringify(issued));
  return issued;
}

/** The stored credential, if there is a sound one; raises a message when the device cannot keep secrets. */
export async function readTrustedDevice(): Promise<TrustedDeviceCredential | null> {
  if (!(await secureStore.isAvailable())) throw new Error(localizedCopy('deep.f5f8b23a29ea'));
  const stored = await secureStore.get(KEY, SERVICE);
  if (!stored) return null;
  try {
    const credential: unknown = JSON.parse(stored);
    return isCredential(credential) ? credential : null;
  } catch {
    return null;
  }
}

function isCredential(value: unknown): value is TrustedDeviceCredential {
  const { deviceId, deviceKey, createdAt } = (value ?? {}) as Record<string, unknown>;
  return isHex(deviceId, 32, 128) && isHex(deviceKey, 64, 256) && typeof createdAt === 'string';
}

function isHex(value: unknown, shortest: number, longest: number): boolean {
  return (
    typeof value === 'string' &&
    value.length >= shortest &&
    value.length <= longest &&
    /^[0-9a-f]+$/i.test(value)
  );
}
