import { localizedCopy } from '@/content/localizedCopy';
import { keyValueStore } from '@/platform/keyValueStore';
import { randomHex } from '@/platform/randomHex';
import { secureStore } from '@/platform/secureStore';
import { sha256Hex } from '@/rules/sha256';

import { readTrustedDevice } from './trustedDevice';

/**
 * What lets a locked session open without a network: not the PIN, but a salted and slow digest of it that
 * is of use only on this installation, with this device's own key, for this person.
 */
type LocalUnlockRecord = {
  version: 1;
  accountId: string;
  authUid: string;
  deviceId: string;
  installBinding: string;
  salt: string;
  verifier: string;
  failedAttempts: number;
  /** Every PIN is refused until then; 0 when not locked. */
  lockedUntil: number;
};

type LocalUnlockErrorCode = 'PIN_REQUIRED' | 'PIN_INVALID' | 'PIN_REAUTHENTICATION_LOCKED';

export class LocalUnlockError extends Error {
  constructor(
    readonly code: LocalUnlockErrorCode,
    message: string,
    /** When the next PIN is looked at. */
    readonly lockedUntil = 0,
  ) {
    super(message);
  }
}

const KEY = 'vumaro.local-trusted-device-unlock.v1';
const SERVICE = 'vumaro.local-trusted-device-unlock-key.v1';
// In the ordinary store on purpose: it goes with the app's data, while secure items may outlive them.
const INSTALL_KEY = 'vumaro.local-trusted-device-unlock.install.v1';

const DIGEST_LABEL = 'vumaro-local-unlock-v1';
const DIGEST_ROUNDS = 512;
const ALLOWED_MISSES = 3;
const LOCKOUT_MS = 15 * 60 * 1000;

/** Remembers a PIN that the service has just accepted. */
export async function enrollLocalTrustedDeviceUnlock(pin: string, account: { id: string; authUid?: string }) {
  if (!isPin(pin)) return;
  const device = await readTrustedDevice();
  const accountId = account.id.trim();
  const authUid = (account.authUid || accountId).trim();
  if (!device || !accountId || !authUid) return;

  const { deviceId, deviceKey } = device;
  const installBinding = await ensureInstallBinding();
  const salting = { accountId, authUid, deviceId, installBinding, salt: randomHex(16) };
  await save({
    version: 1,
    ...salting,
    verifier: digestPin(pin, deviceKey, salting),
    failedAttempts: 0,
    lockedUntil: 0,
  });
}

/**
 * Checks a PIN on the device alone; "missing" when there is nothing that it could be checked against. Before a miss is
 * counted, `isOutdated` tells whether the person has another PIN by now.
 */
export async function verifyLocalTrustedDeviceUnlock(
  pin: string,
  uid: string,
  isOutdated: () => Promise<boolean> = async () => false,
): Promise<{ status: 'verified' | 'missing' }> {
  if (!isPin(pin)) throw new LocalUnlockError('PIN_REQUIRED', localizedCopy('session.pinRequired'));
  const person = uid.trim();
  if (!person) return { status: 'missing' };

  const [record, device, installBinding] = await Promise.all([
    read(),
    readTrustedDevice(),
    keyValueStore.get(INSTALL_KEY),
  ]);
  if (!record || !device || !installBinding) return { status: 'missing' };
  const isOwn =
    record.deviceId === device.deviceId &&
    record.installBinding === installBinding &&
    (person === record.authUid || person === record.accountId);
  if (!isOwn) {
    await clearLocalTrustedDeviceUnlock();
    return { status: 'missing' };
  }

  const now = Date.now();
  if (record.lockedUntil > now) {
    // A clock that was set back must not make weeks of a quarter of an hour.
    const lockedUntil = Math.min(record.lockedUntil, now + LOCKOUT_MS);
    if (lockedUntil < record.lockedUntil) await save({ ...record, lockedUntil });
    const minutes = Math.ceil((lockedUntil - now) / 60_000);
    throw new LocalUnlockError(
      'PIN_REAUTHENTICATION_LOCKED',
      localizedCopy('session.pinLockedFor', { minutes }),
      lockedUntil,
    );
  }
  const misses = record.lockedUntil > 0 ? 0 : record.failedAttempts;

  if (isSameText(digestPin(pin, device.deviceKey, record), record.verifier)) {
    if (record.failedAttempts || record.lockedUntil) {
      // The PIN was right, even if the phone cannot note that now.
      await save({ ...record, failedAttempts: 0, lockedUntil: 0 }).catch(() => {});
    }
    return { status: 'verified' };
  }
  if (await isOutdated()) {
    await clearLocalTrustedDeviceUnlock();
    return { status: 'missing' };
  }

  const failedAttempts = misses + 1;
  const left = ALLOWED_MISSES - failedAttempts;
  const lockedUntil = left > 0 ? 0 : now + LOCKOUT_MS;
  await save({ ...record, failedAttempts, lockedUntil });
  if (left > 0) throw new LocalUnlockError('PIN_INVALID', localizedCopy('session.pinWrong', { left }));
  throw new LocalUnlockError('PIN_REAUTHENTICATION_LOCKED', localizedCopy('session.pinLocked'), lockedUntil);
}

export async function clearLocalTrustedDeviceUnlock() {
  // Either half alone is of no use, so what cannot be removed does no harm.
  await Promise.allSettled([secureStore.remove(KEY, SERVICE), keyValueStore.remove(INSTALL_KEY)]);
}

async function read(): Promise<LocalUnlockRecord | null> {
  const stored = await secureStore.get(KEY, SERVICE);
  if (!stored) return null;
  try {
    const record: unknown = JSON.parse(stored);
    return isRecord(record) ? record : null;
  } catch {
    return null;
  }
}

const save = (record: LocalUnlockRecord) => secureStore.set(KEY, SERVICE, JSON.stringify(record));

async function ensureInstallBinding(): Promise<string> {
  const stored = (await keyValueStore.get(INSTALL_KEY))?.trim();
  if (stored) return stored;
  const made = randomHex(16);
  await keyValueStore.set(INSTALL_KEY, made);
  return made;
}

type Salting = Pick<LocalUnlockRecord, 'accountId' | 'authUid' | 'installBinding' | 'salt'>;

function digestPin(pin: string, deviceKey: string, salting: Salting): string {
  const { accountId, authUid, installBinding, salt } = salting;
  let digest = digestOf(DIGEST_LABEL, deviceKey, accountId, authUid, installBinding, salt, pin);
  for (let round = 0; round < DIGEST_ROUNDS; round++) digest = digestOf(digest, deviceKey, salt, round);
  return digest;
}

function digestOf(...parts: (string | number)[]): string {
  const text = parts.join('|');
  const bytes = new Uint8Array(text.length);
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    if (code > 255) throw new Error('LOCAL_UNLOCK_HASH_INPUT_NOT_ASCII');
    bytes[i] = code;
  }
  return sha256Hex(bytes);
}

/** Takes the same time wherever the texts differ. */
function isSameText(a: string, b: string): boolean {
  if (a.length !== b.length) return false;
  let difference = 0;
  for (let i = 0; i < a.length; i++) difference |= a.charCodeAt(i) ^ b.charCodeAt(i);
  return difference === 0;
}

const isPin = (text: string) => /^\d{4}$/.test(text);

const TEXT_MEMBERS = ['accountId', 'authUid', 'deviceId', 'installBinding', 'salt', 'verifier'];
const NUMBER_MEMBERS = ['failedAttempts', 'lockedUntil'];

function isRecord(value: unknown): value is LocalUnlockRecord {
  const record = (value ?? {}) as Record<string, unknown>;
  return (
    record.version === 1 &&
    TEXT_MEMBERS.every((name) => typeof record[name] === 'string') &&
    NUMBER_MEMBERS.every((name) => typeof record[name] === 'number')
  );
}
