import { useInfiniteQuery, type InfiniteData } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { rowsOfPages } from '@/api/core/paging';
import { queryClient } from '@/api/core/queryClient';

import { unlessLocked, useObserving, useScreenQuery, type ScreenQuery } from './useScreenQuery';

type Paging<Page, Row, Cursor> = {
  /** Reads the page that a cursor stands for. */
  ask(cursor: Cursor): Promise<Page>;
  /** The cursor of the page that follows; none after the last one. */
  next(page: Page): Cursor | null | undefined;
  /** The rows of a page in the order of the list; of a talk, the newest message first. */
  rows(page: Page): readonly Row[];
};

/**
 * A list that a screen reads page by page. All pages in view are renewed when the person returns. Polling renews the
 * first page only: a row that new ones push out of it stays in the list.
 *
 *     const { rows, loading, error, refreshing, reload, hasMore, loadingMore, showMore } = useScreenPages(
 *       { queryKey: ['orders', userId, { status }], queryFn: () => getOrders({ status }) },
 *       {
 *         ask: (cursor: string) => getOrders({ status, cursor }),
 *         next: ({ nextCursor }) => nextCursor,
 *         rows: ({ orders }) => orders,
 *       },
 *     );
 */
export function useScreenPages<Page, Row extends { id: string }, Cursor>(
  firstPage: ScreenQuery<Page>,
  { ask, next, rows }: Paging<Page, Row, Cursor>,
) {
  const first = useScreenQuery(firstPage);
  const { data, error, outdated, reload } = first;
  const observing = useObserving({ ...firstPage, pollBehind: false });
  // Whoever opens the list anew begins with one page.
  const [visit] = useState(Date.now);
  const queryKey = [...firstPage.queryKey, 'pages', visit];

  // The whole list as it was when its last page was read: the first page too, for the others follow on that one.
  const {
    data: held,
    error: lastPagesError,
    fetchNextPage,
    hasNextPage,
    isFetchingNextPage,
    refetch,
  } = useInfiniteQuery<Page, unknown, InfiniteData<Page>, readonly unknown[], Cursor | null>(
    {
      ...observing,
      queryKey,
      queryFn: ({ pageParam }) =>
        pageParam === null ? renewedAnswer<Page>(firstPage.queryKey) : ask(pageParam as Cursor),
      initialPageParam: null,
      getNextPageParam: next,
      staleTime: firstPage.staleTime,
      // Nothing is read before somebody wants to see more.
      enabled: ({ state }) => state.data !== undefined,
    },
    queryClient,
  );

  const heldError = unlessLocked(lastPagesError);

  // So much is new that the first page no longer meets the others: all are read again, for what lies between.
  const apart = held !== undefined && data !== undefined && !meets(rows(data), rows(held.pages[0]!));
  useEffect(() => {
    if (apart) void refetch();
  }, [apart, refetch]);

  const hasMore = !outdated && (held ? hasNextPage : data !== undefined && next(data) != null);

  function showMore() {
    if (!hasMore || isFetchingNextPage) return;
    if (!held) queryClient.setQueryData(queryKey, { pages: [data], pageParams: [null] });
    void fetchNextPage();
  }

  return {
    ...first,
    /** The newest first page, for what it tells of the list as a whole; the rows of all pages are in `rows`. */
    data,
    rows: data === undefined ? [] : rowsOfPages(rows(data), held?.pages.map(rows)),
    error: error ?? heldError,
    hasMore,
    loadingMore: isFetchingNextPage,
    /** Why the rows below the first page could not be had. */
    moreError: heldError,
    /** For the end of the list and for a button; a press too many does nothing. */
    showMore,
    /** Gives back why the first page could not be had, or null. */
    async reload(): Promise<unknown> {
      const [failure] = await Promise.all([reload(), held && refetch()]);
      return failure;
    },
  };
}

const meets = (newer: readonly { id: string }[], older: readonly { id: string }[]) =>
  newer.length === 0 || newer.some(({ id }) => older.some((row) => row.id === id));

/** What the first page's own question brings, also while it is under way. */
async function renewedAnswer<Page>(queryKey: readonly unknown[]): Promise<Page> {
  const question = queryClient.getQueryCache().find({ queryKey, exact: true });
  await question?.promise;
  return question?.state.data as Page;
}
