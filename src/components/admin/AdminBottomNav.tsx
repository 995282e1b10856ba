/*
 * Draws the tab bar of the admin panel from one table and swaps screens on a press. The table
 * gives the keys, the glyphs, the paths and, through the keys, the labels.
 */
import TabBar from '@/components/TabBar';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

const TABS = [
  { key: 'home', glyph: '⌂', path: '/admin' },
  { key: 'community', glyph: '◎', path: '/admin/community' },
  { key: 'messages', glyph: '💬', path: '/admin/messages' },
  { key: 'activity', glyph: '◴', path: '/admin/activity' },
  { key: 'more', glyph: '•••', path: '/admin/more' },
] as const;

export type AdminTab = (typeof TABS)[number]['key'];

/** The bar of the panel's five main screens. They replace each other, so back leaves them all. */
export default function AdminBottomNav({ active }: { active: AdminTab }) {
  // Called for the new render it brings when the language changes; `localizedCopy` is a plain
  // function and would leave old labels standing.
  useLocalizedCopyRevision();
  return (
    <TabBar
      tabs={TABS.map(({ key, glyph }) => ({ key, glyph, label: localizedCopy(`adminNav.${key}`) }))}
      active={active}
      onPress={(pressed) => {
        const tab = TABS.find(({ key }) => key === pressed);
        // A press on the active tab does nothing, so its screen is not replaced by itself.
        if (tab && pressed !== active) instantReplace(tab.path);
      }}
    />
  );
}
