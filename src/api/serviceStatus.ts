import { keyValueStore } from '@/platform/keyValueStore';

import { apiRequest } from './client';

type Entry<T> = { value: T; updatedAt: number; expiresAt: number };

type StatusOptions<T> = {
  path: string;
  freshMs: number;
  read(reply: Record<string, unknown>): T;
  /** Keeps the answer on the device too. An older app may have stored it in another form: null when it is no use. */
  stored?: { key: string; restore(value: unknown): T | null };
};

/**
 * One answer of the service about whether something is switched on, shared by the whole app. A failed request
 * fails the read: each caller knows best what to do without an answer.
 */
export function serviceStatus<T>({ path, freshMs, read, stored }: StatusOptions<T>) {
  let held: Entry<T> | null = null;
  let asking: Promise<T> | null = null;
  let reading: Promise<void> | null = null;

  function keep(value: T) {
    const updatedAt = Date.now();
    held = { value, updatedAt, expiresAt: updatedAt + freshMs };
    // The copy only saves a later start a wait.
    if (stored) keyValueStore.set(stored.key, JSON.stringify(held)).catch(() => {});
    return value;
  }

  function ask() {
    const request: Promise<T> = apiRequest(path)
      // An answer that was on its way when the switch was changed must not bring the old state back.
      .then((reply) => (asking === request ? keep(read(reply)) : read(reply)))
      .finally(() => {
        if (asking === request) asking = null;
      });
    asking = request;
    return request;
  }

  function readStored({ key, restore }: NonNullable<StatusOptions<T>['stored']>) {
    const copy: Promise<void> = keyValueStore
      .get(key)
      .catch(() => null)
      .then((text) => {
        // What was cleared meanwhile must not come back from the device.
        if (reading !== copy) return;
        reading = null;
        held ??= parsed(text, restore);
      });
    reading = copy;
    return copy;
  }

  return {
    /** The last answer, however old. */
    peek: (): T | null => held && held.value,

    /** The last answer, looked for on the device too. */
    async hydrate(): Promise<T | null> {
      if (!held && stored) await (reading ?? readStored(stored));
      return held && held.value;
    },

    async get(force = false): Promise<T> {
      if (!force) await this.hydrate();
      if (!force && held && held.expiresAt > Date.now()) return held.value;
      return asking ?? ask();
    },

    /** Takes over what has just been decided on this device. */
    set(value: T) {
      asking = null;
      keep(value);
    },

    clear() {
      held = null;
      asking = null;
      reading = null;
      if (stored) keyValueStore.remove(stored.key).catch(() => {});
    },
  };
}

function parsed<T>(text: string | null, restore: (value: unknown) => T | null): Entry<T> | null {
  try {
    const { value, updatedAt, expiresAt } = JSON.parse(text ?? '{}');
    const restored = restore(value);
    const isWhole = restored !== null && typeof updatedAt === 'number' && typeof expiresAt === 'number';
    return isWhole ? { value: restored, updatedAt, expiresAt } : null;
  } catch {
    return null;
  }
}
