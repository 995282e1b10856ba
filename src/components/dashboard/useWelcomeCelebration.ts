import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

import {
  getDashboardCelebrationEligibility,
  type CelebrationContext,
  type CelebrationRuntime,
} from '@/api/celebrations';
import { runAfterNavigationTransition } from '@/hooks/navigation';

type Welcome = { context: CelebrationContext; runtime: CelebrationRuntime; experienceEventId: string };

/** Asks once for each person whether a welcome is due; the service decides. */
export function useWelcomeCelebration(userKey: string) {
  const [welcome, setWelcome] = useState<Welcome | null>(null);
  const askedFor = useRef<string | null>(null);

  useFocusEffect(
    useCallback(() => {
      if (!userKey || askedFor.current === userKey) return;
      askedFor.current = userKey;
      let inView = true;
      const withdraw = runAfterNavigationTransition(async () => {
        const { eligible, context, experienceEventId, runtime } = await getDashboardCelebrationEligibility();
        if (inView && eligible && context && experienceEventId)
          setWelcome({ context, experienceEventId, runtime });
      });
      return () => {
        inView = false;
        withdraw();
      };
    }, [userKey]),
  );

  return { welcome, dismissWelcome: () => setWelcome(null) };
}
