import { tellFailureAs } from '@/hooks/tell';
import type { FailureTeller } from '@/hooks/useAction';
import { useScreenQuery, type ScreenQuery } from '@/hooks/useScreenQuery';

type Words = { title: string; failed: string };

/**
 * What a work screen reads. When what is known could not be renewed it stays in view, and only somebody who asked for
 * the latest is told.
 */
export function useWorkQuery<T>(query: ScreenQuery<T>, { title, failed }: Words) {
  const { data, loading, error, refreshing, reload } = useScreenQuery(query);

  async function renew() {
    const failure = await reload();
    if (failure && data !== undefined) tellFailureAs(title, failed)(failure);
  }

  /** For an act on what is shown: it may have been refused because that has changed, so it is read again. */
  const tellRefusal =
    (...words: Parameters<typeof tellFailureAs>): FailureTeller =>
    (failure) => {
      void reload();
      return tellFailureAs(...words)(failure);
    };

  return { data, loading, error, refreshing, reload: renew, tellRefusal };
}
