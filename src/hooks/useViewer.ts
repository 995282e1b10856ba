/*
 * Joins the signed-in user with the admin panel's mode and lock state into the one value that
 * route rules take.
 */
import { useAdminPanel } from '@/providers/AdminPanelProvider';
import { useAuth } from '@/providers/AuthProvider';
import type { Viewer } from '@/rules/routeGroups';

/** Whom the navigator decides for. */
export function useViewer(): Viewer {
  const { currentUser } = useAuth();
  const { mode, unlocked } = useAdminPanel();
  return { user: currentUser, mode, panelUnlocked: unlocked };
}
