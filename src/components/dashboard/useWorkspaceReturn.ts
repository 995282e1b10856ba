/*
 * Runs two jobs after the navigation transition whenever the screen gains focus: one refreshes the
 * feature switches and warms the mall catalog if shops are on, the other reads the stored modes
 * and replaces the screen with the chosen workspace. The employee status query feeds both the
 * second job and the returned flag.
 */
import { useFocusEffect, type Href } from 'expo-router';
import { useCallback } from 'react';

import { warmVumaroMallCatalog } from '@/api/mallCache';
import { getAgentAppMode, getEmployeeAppMode, getEmployeeStatus } from '@/api/work';
import { instantReplace, runAfterNavigationTransition } from '@/hooks/navigation';
import type { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { useScreenQuery } from '@/hooks/useScreenQuery';

type Worker = { userKey: string; role: string | undefined };
type Switches = Pick<ReturnType<typeof useFeatureAvailability>, 'availability' | 'refresh'>;

/**
 * Leads somebody who works in the app back to the workspace they last chose, and tells whether the
 * employee workspace is theirs.
 */
export function useWorkspaceReturn({ userKey, role }: Worker, { availability, refresh }: Switches): boolean {
  const enabled = availability?.employeeManagementEnabled === true && userKey !== '';
  const { data: status } = useScreenQuery({
    queryKey: ['employee status', userKey],
    queryFn: getEmployeeStatus,
    enabled,
  });
  // Repeats enabled, so that a status read earlier does not count once the feature is off.
  const employed = enabled && status?.active === true;

  useFocusEffect(
    useCallback(
      () =>
        runAfterNavigationTransition(async () => {
          const latest = await refresh(true);
          if (latest?.vumaroShopsEnabled === true) void warmVumaroMallCatalog();
        }),
      [refresh],
    ),
  );

  useFocusEffect(
    useCallback(() => {
      // Leaving the screen or a change of role, user or employment clears this, so that a mode
      // read still under way cannot navigate from a screen no longer in view.
      let inView = true;
      const open = (workspace: Href) => inView && instantReplace(workspace);

      const withdraw = runAfterNavigationTransition(async () => {
        if (role === 'agent' && userKey && (await getAgentAppMode(userKey)) === 'agent') open('/agent');
        if (employed && (await getEmployeeAppMode(userKey)) === 'employee') open('/work');
      });
      return () => {
        inView = false;
        withdraw();
      };
    }, [role, userKey, employed]),
  );

  return employed;
}
