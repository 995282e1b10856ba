import type { Href } from 'expo-router';

import TabBar from '@/components/TabBar';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

type Tab = 'discover' | 'search' | 'mine' | 'dashboard';

const TABS: Record<Tab, { glyph: string; label: CopyKey; href: Href }> = {
  discover: { glyph: '◎', label: 'courses.nav.discover', href: '/courses' },
  search: {
    glyph: '⌕',
    label: 'courses.nav.search',
    href: { pathname: '/courses/list', params: { focusSearch: '1' } },
  },
  mine: { glyph: '▶', label: 'courses.nav.mine', href: '/courses/my-courses' },
  dashboard: { glyph: '⌂', label: 'courses.nav.dashboard', href: '/dashboard' },
};

type CourseDiscoveryBottomNavProps = {
  active: Tab;
  /** For the screen that can search by itself. */
  onSearch?: () => void;
};

/** The bar of the screens on which people look for courses. Its tabs replace each other, so back leaves them all. */
export default function CourseDiscoveryBottomNav({ active, onSearch }: CourseDiscoveryBottomNavProps) {
  useLocalizedCopyRevision();

  function open(tab: Tab) {
    if (tab === 'search' && onSearch) onSearch();
    else if (tab !== active || tab === 'search') instantReplace(TABS[tab].href);
  }

  return (
    <TabBar
      tabs={(Object.keys(TABS) as Tab[]).map((key) => ({
        key,
        glyph: TABS[key].glyph,
        label: localizedCopy(TABS[key].label),
      }))}
      active={active}
      onPress={open}
    />
  );
}
