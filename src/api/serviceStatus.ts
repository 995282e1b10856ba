import { keyValueStore } from '@/platform/keyValueStore';

import { apiRequest } from './core/client';
import { keepForTheRun, queryClient } from './core/queryClient';
import type { Reply } from './replies';

type StatusOptions<T, Path extends string> = {
  path: Path;
  freshMs: number;
  read(reply: Reply<'GET', Path>): T;
  /** Keeps the answer on the device too. An older app may have stored it in another form: null when it is no use. */
  stored?: { key: string; restore(value: unknown): T | null };
};

/**
 * One answer of the service about whether something is switched on, shared by the whole app. A failed request
 * fails the read: each caller knows best what to do without an answer.
 */
export function serviceStatus<T, Path extends string>({
  path,
  freshMs,
  read,
  stored,
}: StatusOptions<T, Path>) {
  const queryKey = ['service status', path];
  keepForTheRun(queryKey);
  let asking: Promise<T> | null = null;
  let reading: Promise<void> | null = null;

  const peek = (): T | null => queryClient.getQueryData<T>(queryKey) ?? null;
  const updatedAt = () => queryClient.getQueryState(queryKey)?.dataUpdatedAt ?? 0;

  function keep(value: T) {
    const now = Date.now();
    queryClient.setQueryData<T>(queryKey, value, { updatedAt: now });
    // The copy only saves a later start a wait.
    const entry = { value, updatedAt: now, expiresAt: now + freshMs };
    if (stored) keyValueStore.set(stored.key, JSON.stringify(entry)).catch(() => {});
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

  function readStored({ key, restore }: NonNullable<StatusOptions<T, Path>['stored']>) {
    const copy: Promise<void> = keyValueStore
      .get(key)
      .catch(() => null)
      .then((text) => {
        // What was cleared meanwhile must not come back from the device.
        if (reading !== copy) return;
        reading = null;
        const entry = parsed(text, restore);
        if (entry && peek() === null) queryClient.setQueryData<T>(queryKey, entry.value, entry);
      });
    reading = copy;
    return copy;
  }

  /** The last answer, looked for on the device too. */
  async function hydrate(): Promise<T | null> {
    if (peek() === null && stored) await (reading ?? readStored(stored));
    return peek();
  }

  async function get(force = false): Promise<T> {
    const held = force ? null : await hydrate();
    if (held !== null && updatedAt() + freshMs > Date.now()) return held;
    return asking ?? ask();
  }

  return {
    /** The last answer, however old. */
    peek,
    hydrate,
    get,

    /** The status for `useScreenQuery`: what the device holds shows while the service is asked. */
    query: {
      queryKey,
      queryFn: () => hydrate().then(() => get(true)),
      staleTime: freshMs,
    },

    /** Takes over what has just been decided on this device. */
    set(value: T) {
      asking = null;
      void queryClient.cancelQueries({ queryKey });
      keep(value);
    },

    clear() {
      asking = null;
      reading = null;
      queryClient.removeQueries({ queryKey });
      if (stored) keyValueStore.remove(stored.key).catch(() => {});
    },
  };
}

function parsed<T>(text: string | null, restore: (value: unknown) => T | null) {
  try {
    const { value, updatedAt, expiresAt } = JSON.parse(text ?? '{}');
    const restored = restore(value);
    const isWhole = restored !== null && typeof updatedAt === 'number' && typeof expiresAt === 'number';
    return isWhole ? { value: restored, updatedAt } : null;
  } catch {
    return null;
  }
}
