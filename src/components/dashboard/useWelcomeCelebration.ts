/*
 * Fetches, per user key, whether a celebration is due and reduces the answer to one object or
 * null, which the caller can clear locally.
 */
import { getDashboardCelebrationEligibility } from '@/api/celebrations';
import { useScreenQuery } from '@/hooks/useScreenQuery';

/** Asks once for each person whether a welcome is due; the service decides. */
export function useWelcomeCelebration(userKey: string) {
  const { data, setData } = useScreenQuery({
    queryKey: ['welcome', userKey],
    queryFn: async () => {
      const { eligible, context, experienceEventId, runtime } = await getDashboardCelebrationEligibility();
      // Eligible without both a context and an event id counts as no welcome.
      return eligible && context && experienceEventId ? { context, experienceEventId, runtime } : null;
    },
    enabled: userKey !== '',
    onReturn: 'stay',
    keep: false,
  });
  return { welcome: data ?? null, dismissWelcome: () => setData(null) };
}
