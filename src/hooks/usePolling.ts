import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { startPolling, type PollingOptions } from '@/api/core/polling';

import { useLatest } from './useLatest';

/** Keeps asking while the screen is in view. */
export function usePolling<T>({ everyMs, ...polling }: PollingOptions<T>, enabled = true) {
  const latest = useLatest(polling);
  useFocusEffect(
    // Starting again for each drawing would never let the pause run out.
    useCallback(() => {
      if (!enabled) return;
      return startPolling({
        everyMs,
        ask: () => latest.current.ask(),
        onAnswer: (answer: T) => latest.current.onAnswer(answer),
        onError: (error) => latest.current.onError?.(error),
      });
    }, [enabled, everyMs, latest]),
  );
}
