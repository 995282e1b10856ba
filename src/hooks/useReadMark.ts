import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';

import { queryClient } from '@/api/core/queryClient';

import { useLatest } from './useLatest';

const AGAIN_AFTER_MS = 2_200;

/**
 * Tells the service once that the other side's newest message has been seen; a call that failed is made again. The service
 * takes all that it has given out as seen. What is still on its way from there shows first, or the person leaves without it.
 */
export function useReadMark(
  messagesKey: readonly unknown[],
  newestId: string | undefined,
  mark: () => Promise<void>,
) {
  const inView = useIsFocused();
  const latest = useLatest({ messagesKey, mark });
  useEffect(() => {
    if (!newestId || !inView) return;
    let timer: ReturnType<typeof setTimeout>;
    let wanted = true;
    async function tell() {
      const { messagesKey: queryKey, mark: markSeen } = latest.current;
      try {
        await queryClient.getQueryCache().find({ queryKey, exact: true })?.promise;
        if (wanted) await markSeen();
      } catch {
        if (wanted) timer = setTimeout(tell, AGAIN_AFTER_MS);
      }
    }
    void tell();
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [newestId, inView, latest]);
}
