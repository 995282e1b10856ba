import { cacheStore, type CachePrefix } from '@/platform/cacheStore';
import { keyValueStore } from '@/platform/keyValueStore';

import { keepForTheRun, queryClient } from './queryClient';

type Entry = { version: 1; savedAt: number; data: unknown };

type CacheOptions = {
  /** Every key begins with it. */
  prefix: CachePrefix;
  /** Puts a reply into the form in which screens show it; the same for one that comes from the device. */
  prepare?(data: unknown): unknown;
  /** Whether what the device holds still has the form that screens expect. */
  accepts?(data: unknown): boolean;
  /** Hears of each entry that was stored, or loaded from the device. */
  onUsed?(key: string): void;
};

type Resource<Question extends unknown[], Answer> = {
  /** The rest of the key, or null for a question to which there is no answer. */
  key(...question: Question): string | null;
  freshMs: number;
  ask(...question: Question): Promise<Answer>;
};

/** `whenSet`: stands in the key under its name while the question has it, so that all other keys stay as they are. */
type KeyParts<Question> = {
  [Field in keyof Question]-?: ((value: Question[Field]) => string | number) | 'whenSet' | 'leftOut';
};

/**
 * The key of a question that has many fields, in the order of the parts. Each field is named there: a filter that the
 * key did not know would show the list of another one.
 */
export function keyOfFields<Question extends object>(question: Question, parts: KeyParts<Question>): string {
  const fields = Object.keys(parts) as (keyof Question & string)[];
  return fields
    .flatMap((field) => {
      const part = parts[field];
      const value = question[field];
      if (typeof part === 'function') return part(value);
      return part === 'whenSet' && value ? `${field}=${encodeURIComponent(String(value))}` : [];
    })
    .join('/');
}

/**
 * Replies of the service, kept in memory and on the device, so that a screen paints at once from what was
 * seen last and renews it behind the scenes. On the device, the least used make room for others.
 *
 * In memory they lie where `useScreenQuery` looks for them: `useScreenQuery(resource.options(...question))`.
 */
export function createReplyCache({ prefix, prepare = same, accepts = () => true, onUsed }: CacheOptions) {
  const requests = new Map<string, Promise<unknown>>();
  // Moves on with each clearing: what was asked before belongs to somebody who has left; it must not be kept.
  let epoch = 0;
  keepForTheRun([prefix]);

  const queryKeyOf = (key: string) => [prefix, key];
  const peek = (key: string) => queryClient.getQueryData(queryKeyOf(key));
  const savedAt = (key: string) => queryClient.getQueryState(queryKeyOf(key))?.dataUpdatedAt ?? 0;

  function hold(key: string, entry: Entry): unknown {
    return queryClient.setQueryData(queryKeyOf(key), entry.data, { updatedAt: entry.savedAt });
  }

  function keep(key: string, text: string | null): unknown {
    const entry = parseEntry(text);
    return entry && accepts(entry.data) ? hold(key, { ...entry, data: prepare(entry.data) }) : undefined;
  }

  async function read(key: string): Promise<unknown> {
    const held = peek(key);
    if (held !== undefined) return held;
    const askedIn = epoch;
    const text = await cacheStore.get(key).catch(() => null);
    if (text === null || askedIn !== epoch) return undefined;
    const data = peek(key) ?? keep(key, text);
    if (data !== undefined) onUsed?.(key);
    else await cacheStore.remove((stored) => stored === key).catch(ignore);
    return data;
  }

  function store(key: string, reply: unknown): unknown {
    const entry: Entry = { version: 1, savedAt: Date.now(), data: prepare(reply) };
    void cacheStore.set(key, JSON.stringify(entry)).catch(ignore);
    onUsed?.(key);
    return hold(key, entry);
  }

  /** One request a key at a time: whoever asks meanwhile gets its answer. */
  function ask(key: string, askedIn: number, send: () => Promise<unknown>): Promise<unknown> {
    const running = requests.get(key);
    if (running) return running;
    const request: Promise<unknown> = send()
      .then((reply) => {
        // A newer question than this one has its own answer.
        const wanted = askedIn === epoch && requests.get(key) === request;
        return wanted ? store(key, reply) : prepare(reply);
      })
      .finally(() => {
        if (requests.get(key) === request) requests.delete(key);
      });
    requests.set(key, request);
    return request;
  }

  return {
    resource<Question extends unknown[], Answer>(resource: Resource<Question, Answer>) {
      const keyOf = (question: Question) => {
        const rest = resource.key(...question);
        return rest === null ? null : `${prefix}/${rest}`;
      };
      async function refresh(force: boolean, ...question: Question): Promise<Answer> {
        const key = keyOf(question);
        if (!key) return resource.ask(...question);
        const askedIn = epoch;
        const held = await read(key);
        const fresh = held !== undefined && isYoungerThan(savedAt(key), resource.freshMs);
        if (fresh && !force) return held as Answer;
        return (await ask(key, askedIn, () => resource.ask(...question))) as Answer;
      }

      return {
        /** What memory holds, at once. */
        peek(...question: Question): Answer | null {
          const key = keyOf(question);
          return ((key && peek(key)) ?? null) as Answer | null;
        },
        /** What memory or the device holds, however old. */
        async read(...question: Question): Promise<Answer | null> {
          const key = keyOf(question);
          return ((key && (await read(key))) ?? null) as Answer | null;
        },
        /** What is held while it is fresh; otherwise, or when forced, what the service answers now. */
        refresh,
        /** After something has changed: asks anew, and an answer that is still on its way counts no more. */
        async renew(...question: Question): Promise<Answer> {
          const key = keyOf(question);
          if (key) {
            requests.delete(key);
            await queryClient.cancelQueries({ queryKey: queryKeyOf(key), exact: true });
          }
          return refresh(true, ...question);
        },
        /** Lays over what is held what an act has just brought. Does nothing while nothing is held. */
        change(update: (held: Answer) => Answer, ...question: Question): void {
          const key = keyOf(question);
          const held = key && peek(key);
          if (key && held) store(key, update(held as Answer));
        },
        /** Gives something to show until the service has answered, where nothing is held yet. */
        prime(answer: Answer, ...question: Question): void {
          const key = keyOf(question);
          if (key && peek(key) === undefined) hold(key, { version: 1, savedAt: 0, data: prepare(answer) });
        },
        async remove(...question: Question): Promise<void> {
          const key = keyOf(question);
          if (!key) return;
          epoch++;
          queryClient.removeQueries({ queryKey: queryKeyOf(key), exact: true });
          requests.delete(key);
          await cacheStore.remove((stored) => stored === key).catch(ignore);
        },
        /**
         * The question for `useScreenQuery`, or for the first page of `useScreenPages`. What the device holds shows
         * while the service is asked, and a fresh answer is not asked for again.
         */
        options(...question: Question) {
          const key = keyOf(question);
          return {
            queryKey: [prefix, key],
            queryFn: () => refresh(true, ...question),
            staleTime: resource.freshMs,
            enabled: key !== null,
          };
        },
      };
    },
    /** Forgets everything, in memory and on the device; answers that are on their way are not kept either. */
    async clear(): Promise<void> {
      epoch++;
      requests.clear();
      queryClient.removeQueries({ queryKey: [prefix] });
      await cacheStore.remove((stored) => stored.startsWith(`${prefix}/`)).catch(ignore);
    },
    /** Loads many entries in one go; what memory holds already is newer. */
    async load(keys: readonly string[]): Promise<void> {
      for (const [key, text] of await keyValueStore.getMany(keys)) {
        if (peek(key) === undefined) keep(key, text);
      }
    },
  };
}

function parseEntry(text: string | null): Entry | null {
  try {
    const entry = JSON.parse(text ?? 'null') as Partial<Entry> | null;
    const valid = entry?.version === 1 && typeof entry.savedAt === 'number' && entry.data !== undefined;
    return valid ? (entry as Entry) : null;
  } catch {
    return null;
  }
}

/** A clock that was set back makes an entry look as if it came from the future: that one is not fresh. */
function isYoungerThan(savedAt: number, period: number): boolean {
  const age = Date.now() - savedAt;
  return age >= 0 && age < period;
}

const same = (data: unknown) => data;
const ignore = () => {};
