/** How a list that comes page by page tells what follows. */
export type CursorPagination = { limit: number; hasMore: boolean; nextCursor: string | null };

export function toPagination(value: unknown, defaultLimit = 100): CursorPagination {
  const { limit, hasMore, nextCursor } = (value ?? {}) as Record<string, unknown>;
  return {
    limit: Number(limit) || defaultLimit,
    hasMore: hasMore === true,
    nextCursor: typeof nextCursor === 'string' ? nextCursor : null,
  };
}

/** The path with its query, in the order given; pairs without a value are left out. */
export function withQuery(path: string, pairs: Record<string, string | number | null | undefined>): string {
  const query = Object.entries(pairs)
    .filter(([, value]) => value)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&');
  return query ? `${path}?${query}` : path;
}

export function listOf<T>(value: unknown): T[] {
  return Array.isArray(value) ? (value as T[]) : [];
}
