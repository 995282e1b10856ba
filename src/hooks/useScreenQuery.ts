import { hashKey, useQuery } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

import { isInactivityExpired } from '@/api/core/client';
import { OUTLIVES_SIGN_OUT, queryClient } from '@/api/core/queryClient';

/** A question to the service or the device, and how a screen wants to have it answered. */
export type ScreenQuery<T> = {
  /**
   * Names the question by all that the answer depends on. What the list is about stands in it as it is, filters
   * stand in an object: `['orders', userId, { status, search }]`. While only filters change, the old answer stays
   * in view, marked as `outdated`; one about another person or thing never does.
   */
  queryKey: readonly unknown[];
  /** Only reads. What it finds is returned, and written nowhere else. */
  queryFn(): Promise<T>;
  /** Nothing is asked while false. */
  enabled?: boolean;
  /** How long an answer is good enough not to be asked for again. 0 unless given. */
  staleTime?: number;
  /**
   * What happens when the person comes back to the screen or the app. "renew": the answer stays in view and is
   * renewed. "wait": `loading` is true until the new answer is there. "stay": nothing is asked again.
   */
  onReturn?: 'renew' | 'wait' | 'stay';
  /** False: the answer is forgotten when the screen is closed, and the next one to open begins with `loading`. */
  keep?: boolean;
  /** The answer is the same whoever is signed in, so it stays at sign-out. */
  forEverybody?: boolean;
  /**
   * Asks again so long after each answer, while the screen is in view. A function decides by the newest answer and by
   * why the last question failed; false ends it.
   */
  pollMs?: number | ((answer: T | undefined, error: unknown) => number | false);
  /** Polling goes on while other screens lie on top of this one. */
  pollBehind?: boolean;
  /** Polling goes on while the person is in another app. */
  pollInBackground?: boolean;
};

/**
 * What a screen reads. What is known already shows at once, and is renewed whenever the person returns.
 *
 *     const { data, loading, error, refreshing, reload } = useScreenQuery({
 *       queryKey: ['order', orderId],
 *       queryFn: () => getOrder(orderId),
 *     });
 *
 * Take the result apart, as above: the React Compiler remembers nothing of what it finds whole. An effect on `data`
 * does not run again for an answer that is equal to the last one.
 */
export function useScreenQuery<T>(options: ScreenQuery<T>) {
  const { queryKey, queryFn, staleTime = 0, keep = true, onReturn, pollMs } = options;
  const observing = useObserving(options);
  const {
    data: known,
    error: lastError,
    isEnabled,
    isFetching,
    isPending,
    isPlaceholderData,
    refetch,
  } = useQuery<T, unknown>(
    {
      ...observing,
      queryKey,
      queryFn,
      staleTime,
      enabled: options.enabled ?? true,
      placeholderData: (last, query) => (query && isSameSubject(query.queryKey, queryKey) ? last : undefined),
      refetchInterval: typeof pollMs === 'function' ? ({ state }) => pollMs(state.data, state.error) : pollMs,
      refetchIntervalInBackground: options.pollInBackground,
      // That a question is under way concerns few screens; the others are not rendered anew for each poll.
      notifyOnChangeProps: [
        'data',
        'error',
        'isPlaceholderData',
        onReturn === 'wait' ? 'isFetching' : 'isPending',
      ],
    },
    queryClient,
  );
  const name = hashKey(queryKey);
  const failure = useLastingFailure(name, unlessLocked(lastError), known !== undefined && !isPlaceholderData);
  const [refreshing, setRefreshing] = useState(false);

  useEffect(() => {
    if (keep) return;
    return () => queryClient.removeQueries({ predicate: ({ queryHash }) => queryHash === name });
  }, [keep, name]);

  /** The person's own wish to see the latest. Gives back why that failed, or null. */
  async function reload(): Promise<unknown> {
    setRefreshing(true);
    const { error } = await refetch();
    setRefreshing(false);
    return unlessLocked(error);
  }

  /**
   * Takes over what an act has just given back, or what a function makes of the newest answer. A question that is under
   * way is too old for it.
   */
  function setData(answer: T | ((held: T | undefined) => T | undefined)) {
    void queryClient.cancelQueries({ queryKey, exact: true });
    queryClient.setQueryData<T>(queryKey, answer as T);
  }

  const data = isPlaceholderData && failure ? undefined : known;
  const isUnanswered = isPending || (known === undefined && isInactivityExpired(lastError));
  return {
    data,
    /** There is nothing to show yet, but may be in a moment. */
    loading: isEnabled && !failure && (isUnanswered || (onReturn === 'wait' && isFetching && !refreshing)),
    /** What shows still answers the former filters. */
    outdated: isPlaceholderData && data !== undefined,
    /** Why the last question failed; the answer before it stays in `data`. */
    error: failure,
    refreshing,
    reload,
    setData,
  };
}

/** The lock asks for the PIN by itself, and what it has kept back is asked again afterwards: that is no failure. */
export const unlessLocked = (error: unknown) => (isInactivityExpired(error) ? null : error);

/** When the library asks again. */
export function useObserving({
  onReturn,
  ...options
}: Pick<ScreenQuery<never>, 'onReturn' | 'pollBehind' | 'forEverybody'>) {
  const inView = useIsFocused();
  const [openedAt] = useState(Date.now);
  const onlyOnce = ({ state }: { state: { dataUpdatedAt: number } }) => state.dataUpdatedAt < openedAt;
  const again = onReturn === 'wait' ? 'always' : true;
  return {
    subscribed: inView || options.pollBehind === true,
    refetchOnMount: onReturn === 'stay' ? onlyOnce : again,
    refetchOnWindowFocus: onReturn === 'stay' ? false : again,
    // Left out where it says nothing, for a cache has its own.
    ...(options.forEverybody && { meta: OUTLIVES_SIGN_OUT }),
  } as const;
}

/** A question that is asked again after it failed counts as failed until it is answered. */
function useLastingFailure(key: string, error: unknown, answered: boolean): unknown {
  const [last, hold] = useState<{ key: string; error: unknown } | null>(null);
  const current = error ? { key, error } : last?.key === key && !answered ? last : null;
  if (current?.error !== last?.error) hold(current);
  return current?.error ?? null;
}

/** Whether two questions differ in nothing but their filters. */
function isSameSubject(one: readonly unknown[], other: readonly unknown[]): boolean {
  const subject = (key: readonly unknown[]) => hashKey(key.map((part) => (isFilter(part) ? {} : part)));
  return subject(one) === subject(other);
}

const isFilter = (part: unknown) => typeof part === 'object' && part !== null;
