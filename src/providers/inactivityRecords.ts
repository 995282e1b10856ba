import { keyValueStore } from '@/platform/keyValueStore';
import { otherTabs } from '@/platform/otherTabs';

/** Without a touch for this long, a session locks. */
export const AUTH_SESSION_INACTIVITY_TIMEOUT_MS = 8 * 60 * 60 * 1000;

const ACTIVITY_KEY = 'vumaro.auth.last-activity.v1';
const LOCK_KEY = 'vumaro.auth.session-lock.v1';

export type AuthenticatedSessionLock = {
  version: 1;
  userId: string;
  lockedAt: number;
  reason: 'inactivity';
};

/** A time in the future means that the clock was set back; it never counts. */
export function hasExceededAuthenticatedInactivity(lastActivityAt: number, now = Date.now()): boolean {
  return isTime(lastActivityAt) && isTime(now) && now - lastActivityAt >= AUTH_SESSION_INACTIVITY_TIMEOUT_MS;
}

/** When this person last touched the app, as far as the device remembers. */
export async function readAuthenticatedActivity(userId: string): Promise<number | null> {
  const record = await readOwn(ACTIVITY_KEY, userId);
  return isTime(record?.lastActivityAt) ? record.lastActivityAt : null;
}

/** Hears when the person last touched the app in another tab. */
export const onActivityElsewhere = (userId: () => string, listener: (at: number) => void) =>
  otherTabs.onStored(ACTIVITY_KEY, (stored) => {
    const record = parseOwn(stored, userId());
    if (isTime(record?.lastActivityAt)) listener(record.lastActivityAt);
  });

export async function persistAuthenticatedActivity(userId: string, lastActivityAt = Date.now()) {
  await write(ACTIVITY_KEY, userId, lastActivityAt, { lastActivityAt });
}

export const clearAuthenticatedActivity = () => keyValueStore.remove(ACTIVITY_KEY);

export async function readAuthenticatedSessionLock(userId: string): Promise<AuthenticatedSessionLock | null> {
  const record = await readOwn(LOCK_KEY, userId);
  if (!record || !isTime(record.lockedAt) || record.reason !== 'inactivity') return null;
  return record as AuthenticatedSessionLock;
}

export async function persistAuthenticatedSessionLock(userId: string, lockedAt = Date.now()) {
  await write(LOCK_KEY, userId, lockedAt, { lockedAt, reason: 'inactivity' });
}

export const clearAuthenticatedSessionLock = () => keyValueStore.remove(LOCK_KEY);

async function readOwn(key: string, userId: string) {
  const id = userId.trim();
  return id ? parseOwn(await keyValueStore.get(key), id) : null;
}

/** The stored record, if it is sound and speaks of this person. */
function parseOwn(stored: string | null, id: string): Record<string, unknown> | null {
  try {
    const record = JSON.parse(stored ?? 'null');
    return record?.version === 1 && record.userId === id ? record : null;
  } catch {
    return null;
  }
}

async function write(key: string, userId: string, at: number, fields: object) {
  const id = userId.trim();
  if (id && isTime(at)) await keyValueStore.set(key, JSON.stringify({ version: 1, userId: id, ...fields }));
}

function isTime(value: unknown): value is number {
  return typeof value === 'number' && Number.isFinite(value) && value > 0;
}
