import { keyValueStore } from '@/platform/keyValueStore';

type Entry = { version: 1; savedAt: number; data: unknown };

type CacheOptions = {
  /** Every key begins with it. */
  prefix: string;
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

/**
 * Replies of the service, kept in memory and on the device, so that a screen paints at once from what was
 * seen last and renews it behind the scenes. Nothing is thrown away for its age.
 */
export function createReplyCache({ prefix, prepare = same, accepts = () => true, onUsed }: CacheOptions) {
  const entries = new Map<string, Entry>();
  const requests = new Map<string, Promise<unknown>>();
  // What was asked before a clearing belongs to somebody who has left: its answer must not be kept.
  let clearings = 0;

  function keep(key: string, text: string | null): Entry | null {
    const entry = parseEntry(text);
    if (!entry || !accepts(entry.data)) return null;
    const prepared = { ...entry, data: prepare(entry.data) };
    entries.set(key, prepared);
    return prepared;
  }

  async function readEntry(key: string): Promise<Entry | null> {
    const held = entries.get(key);
    if (held) return held;
    const period = clearings;
    const text = await keyValueStore.get(key).catch(() => null);
    if (text === null || period !== clearings) return null;
    const entry = entries.get(key) ?? keep(key, text);
    if (entry) onUsed?.(key);
    else void keyValueStore.remove(key).catch(ignore);
    return entry;
  }

  function store(key: string, reply: unknown): unknown {
    const entry: Entry = { version: 1, savedAt: Date.now(), data: prepare(reply) };
    entries.set(key, entry);
    void keyValueStore.set(key, JSON.stringify(entry)).catch(ignore);
    onUsed?.(key);
    return entry.data;
  }

  /** One request a key at a time: whoever asks meanwhile gets its answer. */
  function ask(key: string, period: number, send: () => Promise<unknown>): Promise<unknown> {
    const running = requests.get(key);
    if (running) return running;
    const request = send()
      .then((reply) => (period === clearings ? store(key, reply) : prepare(reply)))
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
      return {
        /** What memory holds, at once. */
        peek(...question: Question): Answer | null {
          const key = keyOf(question);
          return ((key && entries.get(key)?.data) ?? null) as Answer | null;
        },
        /** What memory or the device holds, however old. */
        async read(...question: Question): Promise<Answer | null> {
          const key = keyOf(question);
          return ((key && (await readEntry(key))?.data) ?? null) as Answer | null;
        },
        /** What is held while it is fresh; otherwise, or when forced, what the service answers now. */
        async refresh(force: boolean, ...question: Question): Promise<Answer> {
          const key = keyOf(question);
          if (!key) return resource.ask(...question);
          const period = clearings;
          const entry = await readEntry(key);
          const fresh = entry && isYoungerThan(entry, resource.freshMs);
          if (fresh && !force) return entry.data as Answer;
          return (await ask(key, period, () => resource.ask(...question))) as Answer;
        },
        async remove(...question: Question): Promise<void> {
          const key = keyOf(question);
          if (!key) return;
          clearings++;
          entries.delete(key);
          requests.delete(key);
          await keyValueStore.remove(key).catch(ignore);
        },
      };
    },
    /** Loads many entries in one go; what memory holds already is newer. */
    async load(keys: readonly string[]): Promise<void> {
      for (const [key, text] of await keyValueStore.getMany(keys)) {
        if (!entries.has(key)) keep(key, text);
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
function isYoungerThan(entry: Entry, period: number): boolean {
  const age = Date.now() - entry.savedAt;
  return age >= 0 && age < period;
}

const same = (data: unknown) => data;
const ignore = () => {};
