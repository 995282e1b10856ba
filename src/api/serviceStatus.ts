import { keyValueStore } from '@/platform/keyValueStore';

import { apiRequest } from './client';

type Entry<T> = { value: T; updatedAt: number; expiresAt: number };

type StatusOptions<T> = {
  path: string;
  freshMs: number;
  read(reply: Record<string, unknown>): T;
  /** Keeps the answer on the device too, under this key. */
  stored?: { key: string; isSound(value: unknown): boolean };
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

  async function readStored(key: string, isSound: (value: unknown) => boolean) {
    const text = await keyValueStore.get(key).catch(() => null);
    const entry = parsed(text);
    const isEntry = typeof entry?.updatedAt === 'number' && typeof entry.expiresAt === 'number';
    if (!held && isEntry && isSound(entry.value)) held = entry as Entry<T>;
  }

  return {
    /** The last answer, however old. */
    peek: (): T | null => held && held.value,

    /** The last answer, looked for on the device too. */
    async hydrate(): Promise<T | null> {
      if (!held && stored) {
        reading ??= readStored(stored.key, stored.isSound).finally(() => {
          reading = null;
        });
        await reading;
      }
      return held && held.value;
    },

    async get(force = false): Promise<T> {
      if (!force) await this.hydrate();
      if (!force && held && held.expiresAt > Date.now()) return held.value;
      return asking ?? ask();
    },

    keep,

    clear() {
      held = null;
      asking = null;
      if (stored) keyValueStore.remove(stored.key).catch(() => {});
    },
  };
}

function parsed(text: string | null): Partial<Entry<unknown>> | null {
  try {
    return text ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}
