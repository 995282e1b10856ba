/*
 * Shows the community hub of the admin area: an introduction above a menu of links to other admin
 * screens. The menu comes from a fixed table that gives each link its path and permission. The
 * screen passes the whole table to `HubMenu`, with the texts for someone who has no access, and
 * does no permission check itself.
 */
import AdminTabScreen, { TabIntro } from '@/components/admin/AdminTabScreen';
import HubMenu, { type HubEntry } from '@/components/admin/HubMenu';
import { localizedCopy } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

/**
 * Built once when the module loads, so subtitles are stored as copy keys and not as finished text.
 * A title is either a plain string or an object with a `key`. A path must match an existing route.
 */
const ENTRIES: HubEntry[] = [
  {
    icon: '◎',
    title: 'WATUMIAJI',
    subtitle: 'lang.admin.community.usersSubtitle',
    path: '/admin/users',
    permission: 'users.view',
  },
  {
    icon: '▣',
    title: 'MADUKA',
    subtitle: 'lang.admin.community.shopsSubtitle',
    path: '/admin/shops',
    permission: 'shops.approve',
  },
  {
    icon: '▷',
    title: 'ONLINE COURSES',
    subtitle: 'courseDesk.entry',
    path: '/admin/shops/courses',
    permission: 'courses.review',
    elsewhere: 'shops.approve',
  },
  {
    icon: '◆',
    title: 'AGENTS',
    subtitle: 'lang.admin.community.agentsSubtitle',
    path: '/admin/agents',
    permission: 'agents.manage',
  },
  {
    icon: '▰',
    title: 'DELIVERY',
    subtitle: 'lang.admin.community.deliverySubtitle',
    path: '/admin/deliveries',
    permission: 'transactions.view',
  },
  {
    icon: '♜',
    title: { key: 'lang.admin.team' },
    subtitle: 'lang.admin.community.adminAccess',
    path: '/admin/admins',
    permission: 'admin_roles.manage',
  },
];

/** People and the marketplace. */
export default function AdminCommunityScreen() {
  useLocalizedCopyRevision();
  // Looked up on each render and shared by the screen header and the introduction, so the two
  // cannot differ.
  const title = localizedCopy('lang.common.community');
  return (
    <AdminTabScreen tab="community" title={title}>
      <TabIntro
        eyebrow={localizedCopy('lang.admin.community.eyebrow')}
        title={title}
        text={localizedCopy('lang.admin.community.helper')}
      />
      <HubMenu
        entries={ENTRIES}
        noAccess={{
          title: localizedCopy('lang.admin.community.noAccess'),
          message: localizedCopy('lang.admin.community.noAccessHelp'),
        }}
      />
    </AdminTabScreen>
  );
}
