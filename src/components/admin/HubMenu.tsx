/*
 * Turns a fixed list of desks into rows for the signed-in administrator, leaving out those that
 * the permissions do not open. A row pushes its path when pressed; when no entry is left, the
 * caller's `noAccess` words stand in place of the list.
 */
import EmptyList from '@/components/EmptyList';
import IconBox from '@/components/IconBox';
import ListRow from '@/components/ListRow';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import type { AdminPermission } from '@/rules/adminPermissions';
import { hasAdminPermission, type AppPath } from '@/rules/routeGroups';

export type HubEntry = {
  icon: string;
  title: string | { key: CopyKey };
  subtitle: CopyKey;
  path: AppPath;
  /** The one that the desk itself asks for. */
  permission: AdminPermission;
  /** Whoever may do this finds the desk behind another entry. */
  elsewhere?: AdminPermission;
};

type HubMenuProps = { entries: readonly HubEntry[]; noAccess: { title: string; message?: string } };

/** The desks that this administrator may open. */
export default function HubMenu({ entries, noAccess }: HubMenuProps) {
  const { currentUser } = useAuth();
  const may = (permission: AdminPermission) => hasAdminPermission(currentUser, permission);
  // With permission A and `elsewhere` B, a holder of A alone sees the entry, while a holder of
  // both does not. The order of `entries` is kept, and `path` is the row's key, so it must be
  // unique.
  const open = entries.filter(
    ({ permission, elsewhere }) => may(permission) && !(elsewhere && may(elsewhere)),
  );
  if (open.length === 0) return <EmptyList icon="🔒" {...noAccess} />;
  return open.map(({ icon, title, subtitle, path }) => (
    <ListRow
      key={path}
      icon={<IconBox icon={icon} tinted />}
      title={typeof title === 'string' ? title : localizedCopy(title.key)}
      subtitle={localizedCopy(subtitle)}
      wholeSubtitle
      onPress={() => instantPush(path)}
    />
  ));
}
