import { useFocusEffect, type Href } from 'expo-router';
import { useCallback, useState } from 'react';

import { warmVumaroMallCatalog } from '@/api/mallCache';
import { getAgentAppMode, getEmployeeAppMode, getEmployeeStatus } from '@/api/work';
import { instantReplace, runAfterNavigationTransition } from '@/hooks/navigation';
import { useLatest } from '@/hooks/useLatest';
import type { FeatureAvailability } from '@/rules/featureSwitches';

type Worker = { userKey: string; role: string | undefined };

/**
 * Leads somebody who works in the app back to the workspace they last chose, and tells whether the
 * employee workspace is theirs.
 */
export function useWorkspaceReturn(
  { userKey, role }: Worker,
  refreshAvailability: (force: boolean) => Promise<FeatureAvailability | null>,
): boolean {
  const [employeeWorkspaceActive, setActive] = useState(false);
  const refresh = useLatest(refreshAvailability);

  useFocusEffect(
    useCallback(() => {
      let inView = true;
      const open = (workspace: Href) => inView && instantReplace(workspace);

      const returnAgent = async () => {
        if (role !== 'agent' || !userKey) return;
        if ((await getAgentAppMode(userKey)) === 'agent') open('/agent');
      };

      const returnEmployee = async () => {
        const availability = await refresh.current(true);
        if (!inView) return;
        if (availability?.vumaroShopsEnabled === true) void warmVumaroMallCatalog();
        if (availability?.employeeManagementEnabled !== true || !userKey) return setActive(false);
        try {
          const [status, mode] = await Promise.all([getEmployeeStatus(), getEmployeeAppMode(userKey)]);
          if (!inView) return;
          const active = status.active === true;
          setActive(active);
          if (active && mode === 'employee') open('/work');
        } catch {
          if (inView) setActive(false);
        }
      };

      const withdraw = runAfterNavigationTransition(() => {
        void returnAgent();
        void returnEmployee();
      });
      return () => {
        inView = false;
        withdraw();
      };
    }, [role, userKey, refresh]),
  );

  return employeeWorkspaceActive;
}
