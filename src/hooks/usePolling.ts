import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { appLifecycle } from '@/platform/appLifecycle';

import { useLatest } from './useLatest';

/**
 * Asks again and again while the screen is in view and the app in the foreground. The pause runs from the
 * end of one answer to the next question, so a slow network is never asked twice at once; on return to
 * the foreground it asks at once.
 */
export function usePolling(ask: () => Promise<unknown>, everyMs: number, enabled = true) {
  const latestAsk = useLatest(ask);

  useFocusEffect(
    // Restarting for each drawing would never let the pause run out.
    useCallback(() => {
      if (!enabled) return;
      let timer: ReturnType<typeof setTimeout> | undefined;
      let asking = false;
      let stopped = false;

      const next = (delay: number) => {
        clearTimeout(timer);
        if (!stopped && appLifecycle.isActive()) timer = setTimeout(turn, delay);
      };
      const turn = async () => {
        if (asking || stopped) return;
        asking = true;
        try {
          await latestAsk.current();
        } catch {
          // The screen that polls shows what it knows; the next turn asks again.
        }
        asking = false;
        next(everyMs);
      };

      next(everyMs);
      const stopListening = appLifecycle.onChange((active) => (active ? next(0) : clearTimeout(timer)));
      return () => {
        stopped = true;
        clearTimeout(timer);
        stopListening();
      };
    }, [enabled, everyMs, latestAsk]),
  );
}
