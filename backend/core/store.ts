import { isDeepStrictEqual } from 'node:util';

export type StoredRecord = { id: string };

/** Records of one kind. What is read is frozen: change a record by `put` or `patch`, never in place. */
export interface Collection<T extends StoredRecord> {
  get(id: string): T | undefined;
  all(): T[];
  /** The first record that passes. */
  find(test: (record: T) => boolean): T | undefined;
  /** Every record that passes. */
  filter(test: (record: T) => boolean): T[];
  /** Writes the whole record, in place of an earlier one with the same id. */
  put(record: T): T;
  /** Changes some fields; a field set to undefined is dropped. Fails when there is no such record. */
  patch(id: string, fields: Partial<T>): T;
  remove(id: string): void;
}

export type Change = { collection: string; id: string; before?: StoredRecord; after?: StoredRecord };
type Listener = (change: Change) => void;

/** The records of the whole service, held in memory. Listeners hear of each write within the same step. */
export class Store {
  private readonly collections = new Map<string, Collection<StoredRecord>>();
  private readonly listeners = new Set<Listener>();
  private held: Map<string, Change> | null = null;

  collection<T extends StoredRecord>(name: string): Collection<T> {
    const known = this.collections.get(name) as Collection<T> | undefined;
    if (known) return known;
    const records = new Map<string, T>();
    const write = (id: string, after: T | undefined) => {
      const before = records.get(id);
      if (after) records.set(id, after);
      else records.delete(id);
      if (before || after) this.tell({ collection: name, id, before, after });
    };
    const put = (record: T) => {
      const stored = freeze(withoutGaps(record));
      write(stored.id, stored);
      return stored;
    };
    const created: Collection<T> = {
      get: (id) => records.get(id),
      all: () => [...records.values()],
      find(test) {
        for (const record of records.values()) if (test(record)) return record;
        return undefined;
      },
      filter: (test) => [...records.values()].filter(test),
      put,
      patch(id, fields) {
        const record = records.get(id);
        if (!record) throw new Error(`There is no ${name}/${id} to change.`);
        return put({ ...record, ...fields, id });
      },
      remove: (id) => write(id, undefined),
    };
    this.collections.set(name, created as Collection<StoredRecord>);
    return created;
  }

  /** The collections that hold records. */
  names(): string[] {
    return [...this.collections].filter(([, { all }]) => all().length).map(([name]) => name);
  }

  onChange(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** Does many writes as one: listeners hear of each record once, when all is written. */
  together(work: () => void): void {
    // Already part of a larger change.
    if (this.held) return work();
    this.held = new Map();
    try {
      work();
    } finally {
      const changes = [...this.held.values()];
      this.held = null;
      for (const change of changes) if (!isDeepStrictEqual(change.before, change.after)) this.tell(change);
    }
  }

  clear(): void {
    for (const { all, remove } of this.collections.values()) for (const { id } of all()) remove(id);
  }

  toJSON(): Record<string, StoredRecord[]> {
    return Object.fromEntries([...this.collections].map(([name, { all }]) => [name, all()]));
  }

  load(saved: Record<string, StoredRecord[]>): void {
    for (const [name, records] of Object.entries(saved)) {
      const collection = this.collection(name);
      for (const record of records) collection.put(record);
    }
  }

  private tell(change: Change): void {
    if (this.held) {
      const key = `${change.collection}/${change.id}`;
      const first = this.held.get(key);
      this.held.set(key, first ? { ...change, before: first.before } : change);
      return;
    }
    for (const listener of this.listeners) listener(change);
  }
}

/** A copy that holds what JSON can hold, as it would come back from a file or over the wire. */
const withoutGaps = <T>(record: T): T => JSON.parse(JSON.stringify(record)) as T;

function freeze<T>(value: T): T {
  if (value !== null && typeof value === 'object') {
    Object.values(value).forEach(freeze);
    Object.freeze(value);
  }
  return value;
}
