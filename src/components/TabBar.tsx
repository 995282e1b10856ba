/*
 * Draws a row of equally wide tabs, a glyph above a label in each, and reports the key of the one
 * pressed. It keeps no state: the mark moves when the caller answers onPress by passing a new
 * `active`. Colours come from the theme, the rest of the bar's frame from useBottomBar.
 */
import { Pressable, Text, View } from 'react-native';

import { useBottomBar } from '@/hooks/useBottomBar';
import { currentPageState } from '@/platform/chosenState';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Key is inferred from the caller's tabs, so onPress hands back the caller's own union of keys and
 * not a bare string. Keys also serve as React keys and must differ from one another.
 */
type TabBarProps<Key extends string> = {
  tabs: readonly { key: Key; glyph: string; label: string }[];
  active: Key;
  /**
   * Also called for the tab that is already active; whether that does anything is up to the
   * caller.
   */
  onPress: (key: Key) => void;
};

/** The bar at the lower edge of an area's main screens. */
export default function TabBar<Key extends string>({ tabs, active, onPress }: TabBarProps<Key>) {
  // Placed after styles.bar in the style list, so where both set the same property this one wins.
  const frame = useBottomBar();
  const styles = useStyles();
  return (
    <View style={[styles.bar, frame]}>
      {tabs.map(({ key, glyph, label }) => {
        const selected = key === active;
        return (
          <Pressable
            key={key}
            accessibilityRole="button"
            accessibilityLabel={label}
            {...currentPageState(selected)}
            hitSlop={8}
            onPress={() => onPress(key)}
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
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * `selected` stands later than `glyph` and `label` in the style lists, which lets its weight and
 * colour replace theirs.
 */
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
