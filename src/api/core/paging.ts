/** How a list that comes page by page tells what follows. */
export type CursorPagination = { limit: number; hasMore: boolean; nextCursor: string | null };

export function toPagination(value: CursorPagination | undefined, defaultLimit = 100): CursorPagination {
  const { limit, hasMore, nextCursor } = (value ?? {}) as Record<string, unknown>;
  return {
    limit: Number(limit) || defaultLimit,
    hasMore: hasMore === true,
    nextCursor: typeof nextCursor === 'string' ? nextCursor : null,
  };
}

/** The path with its query, in the order given; pairs without a value are left out. */
export function withQuery<Path extends string>(
  path: Path,
  pairs: Record<string, string | number | null | undefined>,
): Path | `${Path}?${string}` {
  const query = Object.entries(pairs)
    .filter(([, value]) => value)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&');
  return query ? `${path}?${query}` : path;
}

/** The path that begins so and goes on with these segments. */
export type Joined<Path extends string, Segments extends string[]> = Segments extends [
  infer First extends string,
  ...infer Rest extends string[],
]
  ? Joined<`${Path}/${First}`, Rest>
  : Path;

export function listOf<T>(value: readonly T[] | undefined): T[] {
  return Array.isArray(value) ? value : [];
}

/** The list with the record in its place; a new one comes first, or last. */
export const withRecord = <Row extends { id: string }>(
  rows: readonly Row[],
  record: Row,
  newOnes: 'first' | 'last' = 'first',
): Row[] => {
  if (rows.some(({ id }) => id === record.id))
    return rows.map((row) => (row.id === record.id ? record : row));
  return newOnes === 'first' ? [record, ...rows] : [...rows, record];
};

/**
 * The rows of a list whose first page is newer than its others, each once. What stood on the first page and stands
 * there no more is gone, unless newer rows have pushed it over the end.
 */
export function rowsOfPages<Row extends { id: string }>(
  first: readonly Row[],
  [former = [], ...older]: readonly (readonly Row[])[] = [],
): Row[] {
  const ids = new Set(first.map(({ id }) => id));
  const end = former.findIndex(({ id }) => id === first.at(-1)?.id);
  const nothingShared = ids.size > 0 && !former.some(({ id }) => ids.has(id));
  const pushedOut = end >= 0 ? former.slice(end + 1) : nothingShared ? former : [];
  const rest = [...pushedOut, ...older.flat()].filter(({ id }) => !ids.has(id) && ids.add(id));
  return [...first, ...rest];
}
