import type { Href } from 'expo-router';
import { Pressable, Text, View } from 'react-native';

import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useBottomBar } from '@/hooks/useBottomBar';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type Tab = 'discover' | 'search' | 'mine' | 'dashboard';

const TABS: { tab: Tab; glyph: string; label: CopyKey; href: Href }[] = [
  { tab: 'discover', glyph: '◎', label: 'courses.nav.discover', href: '/courses' },
  {
    tab: 'search',
    glyph: '⌕',
    label: 'courses.nav.search',
    href: { pathname: '/courses/list', params: { focusSearch: '1' } },
  },
  { tab: 'mine', glyph: '▶', label: 'courses.nav.mine', href: '/courses/my-courses' },
  { tab: 'dashboard', glyph: '⌂', label: 'courses.nav.dashboard', href: '/dashboard' },
];

type CourseDiscoveryBottomNavProps = {
  active: Tab;
  /** For the screen that can search by itself. */
  onSearch?: () => void;
};

/** The bar of the screens on which people look for courses. Its tabs replace each other, so back leaves them all. */
export default function CourseDiscoveryBottomNav({ active, onSearch }: CourseDiscoveryBottomNavProps) {
  useLocalizedCopyRevision();
  const frame = useBottomBar();
  const styles = useStyles();

  function open(tab: Tab, href: Href) {
    if (tab === 'search' && onSearch) onSearch();
    else if (tab !== active || tab === 'search') instantReplace(href);
  }

  return (
    <View style={[styles.bar, frame]}>
      {TABS.map(({ tab, glyph, label, href }) => {
        const selected = tab === active;
        return (
          <Pressable
            key={tab}
            accessibilityRole="button"
            accessibilityLabel={localizedCopy(label)}
            aria-selected={selected}
            hitSlop={6}
            onPress={() => open(tab, href)}
            style={styles.tab}
          >
            <Text allowFontScaling={false} style={[styles.glyph, selected && styles.selected]}>
              {glyph}
            </Text>
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              maxFontSizeMultiplier={1}
              style={[styles.label, selected && styles.selected]}
            >
              {localizedCopy(label)}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: colors.bottomNavBorder,
    backgroundColor: colors.bottomNav,
  },
  tab: { flex: 1, minHeight: 56, alignItems: 'center', justifyContent: 'center', gap: 2 },
  glyph: { fontSize: 24, lineHeight: 28, color: colors.textMuted },
  label: {
    fontSize: 10,
    letterSpacing: -0.2,
    fontWeight: typography.fontWeight.semibold,
    color: colors.textMuted,
  },
  selected: { fontWeight: typography.fontWeight.extraBold, color: colors.success },
}));
