/*
 * Decides which extra workspaces the signed-in person is offered and takes them into the one they
 * pick. Each render builds the full list with an offered flag from the account, the feature
 * switches and the caller's employee flag, then filters it. openRoleWorkspace looks the key up in
 * DOORS, stores both app modes and only then replaces the screen; admin has no stored mode and
 * goes straight to its unlock screen.
 */
import type { Href } from 'expo-router';

import { setAgentAppMode, setEmployeeAppMode } from '@/api/work';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { messageOf, useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import type { FeatureAvailability } from '@/rules/featureSwitches';

export type WorkspaceKey = 'employee' | 'agent' | 'registration' | 'admin';
export type RoleWorkspace = { key: WorkspaceKey; navLabel: string; chooserLabel: string; icon: string };

/** Entering one workspace leaves the others, so that the next start leads to at most one of them. */
const DOORS: Record<
  Exclude<WorkspaceKey, 'admin'>,
  { employeeMode: 'employee' | 'user'; agentMode: 'agent' | 'user'; href: Href }
> = {
  employee: { employeeMode: 'employee', agentMode: 'user', href: '/work' },
  registration: { employeeMode: 'user', agentMode: 'user', href: '/registration-agent' },
  agent: { employeeMode: 'user', agentMode: 'agent', href: '/agent' },
};

/** The workspaces of this person beside the ordinary screens, and the way into each. */
export function useRoleWorkspaces(
  availability: FeatureAvailability | null,
  employeeWorkspaceActive: boolean,
) {
  const { currentUser } = useAuth();
  const { t } = useContentConfig();
  const { busy, run } = useAction();
  // One action in flight holds back every workspace, not just the one pressed.
  const roleSwitchBusy = busy !== null;

  // A missing availability counts differently per entry: employee needs an explicit true, while
  // agent is withheld only by an explicit false. With availability null, a person whose role is
  // 'agent' still sees the agent entry, but nobody sees the employee one.
  const all: (RoleWorkspace & { offered: boolean })[] = [
    {
      key: 'employee',
      navLabel: localizedCopy('lit.b2296924d5'),
      chooserLabel: t('hr.work.title'),
      icon: '💼',
      offered: availability?.employeeManagementEnabled === true && employeeWorkspaceActive,
    },
    {
      key: 'agent',
      navLabel: localizedCopy('lit.34d4e4c718'),
      chooserLabel: t('dashboard.deliveryMode.label'),
      icon: '🚚',
      offered:
        currentUser?.role === 'agent' &&
        availability?.vumaroDeliveryEnabled !== false &&
        availability?.vumaroDeliveryVisible !== false,
    },
    {
      key: 'registration',
      navLabel: localizedCopy('lit.6b062a445c'),
      chooserLabel: localizedCopy('lit.5e543d4ae8'),
      icon: '📝',
      offered: currentUser?.registrationAgentActive === true,
    },
    {
      key: 'admin',
      navLabel: localizedCopy('lit.b521caa6e1'),
      chooserLabel: t('dashboard.adminMode.label'),
      icon: '⚙️',
      offered: Boolean(currentUser?.adminRole),
    },
  ];
  const roleWorkspaces = all.filter(({ offered }) => offered);

  async function openRoleWorkspace(key: WorkspaceKey) {
    if (roleSwitchBusy) return;
    // No modes are written for admin, which has no entry in DOORS; this return also narrows key
    // for the lookup below.
    if (key === 'admin') return instantPush('/admin/unlock');
    const userKey = userKeyOf(currentUser);
    if (!userKey) return;

    const { employeeMode, agentMode, href } = DOORS[key];
    // Both modes are written on every entry, so choosing 'agent' also resets the employee mode to
    // 'user'. If either write rejects, the navigation is never handed back to run.
    const enter = async () => {
      await Promise.all([setEmployeeAppMode(userKey, employeeMode), setAgentAppMode(userKey, agentMode)]);
      return () => instantReplace(href);
    };
    await run(key, enter, (error) => {
      const title = {
        employee: t('hr.compensation.employeeModeTitle'),
        registration: localizedCopy('lit.5e543d4ae8'),
        agent: t('dashboard.deliveryMode.label'),
      }[key];
      showAlert(title, messageOf(error) || t('hr.compensation.modeSwitchError'));
    });
  }

  return { roleWorkspaces, roleSwitchBusy, openRoleWorkspace };
}
