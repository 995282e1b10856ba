import type { StoredRecord } from '../core/store';

type Dated = StoredRecord & { createdAt?: unknown };

export type Page<T> = {
  items: T[];
  pagination: { limit: number; hasMore: boolean; nextCursor: string | null };
};

/**
 * One page of records, newest first or by another time of theirs. The cursor names the place after the last record shown, so that records
 * which come or change in between neither repeat nor hide others.
 */
export function pageOf<T extends Dated>(
  records: T[],
  { cursor, limit }: { cursor?: string; limit?: number | string },
  timeOf: (record: T) => unknown = ({ createdAt }) => createdAt,
): Page<T> {
  const size = Math.min(200, Math.max(1, Math.round(Number(limit)) || 100));
  const rest = records
    .map((record) => ({ record, place: `${String(timeOf(record) ?? '')}~${record.id}` }))
    .filter(({ place }) => !cursor || place < cursor)
    .sort((a, b) => (a.place < b.place ? 1 : -1));
  const shown = rest.slice(0, size);
  const hasMore = rest.length > size;
  return {
    items: shown.map(({ record }) => record),
    pagination: { limit: size, hasMore, nextCursor: hasMore ? (shown.at(-1)?.place ?? null) : null },
  };
}

/** In place of a record's time, in lists for the staff: what waits for them comes before all that is done. */
export const waitingFirst = (waits: boolean, time: unknown) => `${waits ? 1 : 0} ${String(time ?? '')}`;
