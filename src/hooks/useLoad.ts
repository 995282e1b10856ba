import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

import { runAfterNavigationTransition } from './navigation';
import { useLatest } from './useLatest';

type LoadOptions<T> = {
  /** Load again each time the screen comes back into view; on unless turned off. */
  focus?: boolean;
  /** Nothing is asked while false. */
  enabled?: boolean;
  /** What a cache holds already: shown at once, and an error does not replace it. */
  initial?: T;
};

/**
 * What a screen reads. It loads once the screen is drawn, when one of the keys changes, and on focus;
 * an answer that a newer question has overtaken is dropped.
 */
export function useLoad<T>(
  load: () => Promise<T>,
  keys: readonly (string | number | boolean | null | undefined)[],
  { focus = true, enabled = true, initial }: LoadOptions<T> = {},
) {
  const [data, setData] = useState<T | undefined>(initial);
  const [error, setError] = useState<unknown>(null);
  const [loading, setLoading] = useState(enabled && initial === undefined);
  const [refreshing, setRefreshing] = useState(false);
  const question = useRef(0);
  const askedKey = useRef<string | null>(null);
  const answered = useRef(false);
  const latestLoad = useLatest(load);

  const ask = useCallback(async () => {
    const mine = ++question.current;
    try {
      const answer = await latestLoad.current();
      if (mine !== question.current) return;
      setData(answer);
      setError(null);
    } catch (failure) {
      if (mine !== question.current) return;
      setError(failure);
    }
    answered.current = true;
    setLoading(false);
    setRefreshing(false);
  }, [latestLoad]);

  const key = JSON.stringify(keys);
  useFocusEffect(
    // The effect must run again only for another question, not for each drawing.
    useCallback(() => {
      if (!enabled) return;
      // A question that was broken off by leaving the screen is asked again.
      if (askedKey.current === key && answered.current && !focus) return;
      if (askedKey.current !== null && askedKey.current !== key) {
        setData(undefined);
        setLoading(true);
      }
      askedKey.current = key;
      answered.current = false;
      const withdraw = runAfterNavigationTransition(() => void ask());
      return () => {
        withdraw();
        question.current++;
        setRefreshing(false);
      };
    }, [ask, enabled, focus, key]),
  );

  /** The person's own wish to see the latest. */
  const reload = useCallback(async () => {
    setRefreshing(true);
    await ask();
  }, [ask]);

  return { data, error, loading, refreshing, reload, setData };
}
