/*
 * Keeps records in memory and answers queries and watches from them. Each write changes the map
 * first and then reads every watched query afresh. The state belongs to the module, so records and
 * watches last until clearDocuments is called.
 */
import type { DocumentQuery, LiveDocument, liveDocuments as real } from '@/platform/liveDocuments';

type Watch = { query: DocumentQuery; onNext(documents: LiveDocument[]): void; onError(error: Error): void };

const records = new Map<string, LiveDocument>();
const watches = new Set<Watch>();

/**
 * Stands in for the document database, with one collection:
 * `jest.mock('@/platform/liveDocuments', () => jest.requireActual('@/testing/fakeDocuments'))`.
 */
export const liveDocuments: Pick<typeof real, 'query' | 'watchQuery'> = {
  query: async (query) => read(query),
  watchQuery(query, onNext, onError) {
    const watch = { query, onNext, onError };
    watches.add(watch);
    // The first answer comes at once, before the caller holds the function that stops the watch.
    onNext(read(query));
    return () => watches.delete(watch);
  },
};

/** Writes and removes records in one step; whoever watches hears of it. */
export function write(changed: readonly LiveDocument[], removed: readonly string[] = []) {
  for (const record of changed) records.set(record.id, record);
  for (const id of removed) records.delete(id);
  // Goes over a copy, so a watcher may start or stop watches while it is being told.
  for (const { query, onNext } of [...watches]) onNext(read(query));
}

export function clearDocuments() {
  records.clear();
  watches.clear();
}

function read({ where, orderBy, before, limit }: DocumentQuery): LiveDocument[] {
  const [field = 'id', direction] = orderBy ?? [];
  const sign = direction === 'desc' ? -1 : 1;
  // Values are ordered as text, so "10" sorts before "9". Without a limit, slice keeps all.
  return [...records.values()]
    .filter((record) => where.every(([name, value]) => record[name] === value))
    .filter((record) => before === undefined || String(record[field]) < String(before))
    .sort((one, other) => sign * String(one[field]).localeCompare(String(other[field])))
    .slice(0, limit);
}
