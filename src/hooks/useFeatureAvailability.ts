import { useEffect, useSyncExternalStore } from 'react';

import {
  getFeatureAvailability,
  peekFeatureAvailability,
  subscribeFeatureAvailability,
} from '@/api/featureAvailability';

const notSubscribed = () => () => {};

/**
 * The operators' switches for areas and entries; null until a first answer is known. While it is not enabled, the
 * caller neither asks nor hears of changes.
 */
export function useFeatureAvailability(enabled = true) {
  const availability = useSyncExternalStore(
    enabled ? subscribeFeatureAvailability : notSubscribed,
    peekFeatureAvailability,
  );
  useEffect(() => {
    if (enabled) void getFeatureAvailability();
  }, [enabled]);
  return { availability, loading: availability === null, refresh: getFeatureAvailability };
}
