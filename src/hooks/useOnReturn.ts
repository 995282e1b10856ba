import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { appLifecycle } from '@/platform/appLifecycle';

import { runAfterNavigationTransition } from './navigation';
import { useLatest } from './useLatest';

/** Runs a task each time the screen comes into view, and when the app comes back to the foreground with it. */
export function useOnReturn(task: () => void) {
  const latest = useLatest(task);
  useFocusEffect(
    useCallback(() => {
      const withdraw = runAfterNavigationTransition(() => latest.current());
      const stop = appLifecycle.onChange((active) => active && latest.current());
      return () => {
        withdraw();
        stop();
      };
    }, [latest]),
  );
}
