import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { onHardwareBack } from '@/platform/hardwareBack';

import { useLatest } from './useLatest';

/** For a screen with steps of its own: the phone's back action leads to the step before, not out of the screen. */
export function useBackWithin(active: boolean, back: () => void) {
  const latest = useLatest(back);
  useFocusEffect(
    useCallback(() => {
      if (!active) return;
      return onHardwareBack(() => {
        latest.current();
        return true;
      });
    }, [active, latest]),
  );
}
