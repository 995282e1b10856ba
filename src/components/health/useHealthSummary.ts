import { getHealthSummary } from '@/api/health';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';

/** The person's own record, as a health screen shows it. It is kept nowhere on the device. */
export function useHealthSummary() {
  const userId = useAuth().currentUser?.id;
  const { data, loading, error, refreshing, reload, setData } = useScreenQuery({
    queryKey: ['health-summary', userId],
    queryFn: getHealthSummary,
  });
  return { summary: data ?? null, setSummary: setData, loading, error, refreshing, load: reload };
}

export type HealthReading = ReturnType<typeof useHealthSummary>;
