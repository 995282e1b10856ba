import { getEmployeeToday, type EmployeeToday } from '@/api/work';
import type { ScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';

import { useWorkQuery } from './useWorkQuery';

/** Today as the service has it; the work home, check-out and the report share one answer. */
export function useToday(title: string, options: Partial<ScreenQuery<EmployeeToday>> = {}) {
  const { t } = useContentConfig();
  return useWorkQuery(
    { queryKey: ['workday'], queryFn: getEmployeeToday, ...options },
    { title, failed: t('hr.work.loadError') },
  );
}
