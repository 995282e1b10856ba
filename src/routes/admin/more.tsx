/*
 * Forms the tab for the panel's deeper tools: a short introduction above a menu of links. The
 * links are plain data, each naming its route and the permission that goes with it, and HubMenu
 * turns them into the menu. It is also given the words for somebody who may open none of them.
 */
import AdminTabScreen, { TabIntro } from '@/components/admin/AdminTabScreen';
import HubMenu, { type HubEntry } from '@/components/admin/HubMenu';
import { localizedCopy } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

/**
 * A title is either an object holding a copy key or a fixed word, while the subtitles are copy
 * keys. Entries may share a permission, as payouts and partners do with 'payouts.view'; recovery
 * asks for 'payouts.authorise' instead, so seeing payouts does not by itself open it.
 */
const ENTRIES: HubEntry[] = [
  {
    icon: '◴',
    title: { key: 'lang.common.transactionsUpper' },
    subtitle: 'lang.admin.more.transactionsSubtitle',
    path: '/admin/transactions',
    permission: 'transactions.view',
  },
  {
    icon: '↗',
    title: 'PAYOUTS',
    subtitle: 'lang.admin.more.payoutSubtitle',
    path: '/admin/payouts',
    permission: 'payouts.view',
  },
  {
    icon: '◇',
    title: 'PARTNERS',
    subtitle: 'lang.admin.more.partnersSubtitle',
    path: '/admin/partners',
    permission: 'payouts.view',
  },
  {
    icon: '↻',
    title: 'RECOVERY',
    subtitle: 'lang.admin.more.recoverySubtitle',
    path: '/admin/recovery',
    permission: 'payouts.authorise',
  },
  {
    icon: '▤',
    title: 'REPORTS',
    subtitle: 'lang.admin.more.reportsSubtitle',
    path: '/admin/reports',
    permission: 'transactions.view',
  },
  {
    icon: '⚙',
    title: 'SYSTEM',
    subtitle: 'lang.admin.more.systemSubtitle',
    path: '/admin/launch-mode',
    permission: 'system_controls.edit',
  },
];

/** Money, reports and what steers the platform. */
export default function AdminMoreScreen() {
  useLocalizedCopyRevision();
  const title = localizedCopy('lang.common.more');
  return (
    <AdminTabScreen tab="more" title={title}>
      <TabIntro
        eyebrow={localizedCopy('lang.admin.more.deepControls')}
        title={title}
        text={localizedCopy('lang.admin.more.helper')}
      />
      <HubMenu entries={ENTRIES} noAccess={{ title: localizedCopy('lang.admin.more.noAccess') }} />
    </AdminTabScreen>
  );
}
