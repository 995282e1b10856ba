/*
 * Draws a bar with one wide button that leads back to the dashboard. The visible words come from
 * the caller, while a screen reader hears a fixed text. Going back dismisses screens instead of
 * pushing a new one, so the stack does not grow with every use.
 */
import { router } from 'expo-router';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

/** The bar along the lower edge of the marketplace's lists: closes every screen above the dashboard. */
export default function ShopBottomAction({ label }: { label: string }) {
  // The bar keeps clear of the system's area at the lower edge, but with at least 12 points: an
  // inset of 34 gives 34, and an inset of 0 gives 12.
  const { bottom } = useSafeAreaInsets();
  const styles = useStyles();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, 12) }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={localizedCopy('lit.2772b4dce5')}
        onPress={() => router.dismissTo('/dashboard')}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.glyph}>⌂</Text>
        <Text style={styles.label}>{label}</Text>
      </Pressable>
    </View>
  );
}

/**
 * On a wide screen the button stops growing at 560 points and the bar centres it. A long label may
 * shrink and wrap beside the glyph.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  bar: {
    alignItems: 'center',
    paddingTop: spacing.xs,
    paddingHorizontal: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.bottomNavBorder,
    backgroundColor: colors.bottomNav,
  },
  button: {
    width: '100%',
    maxWidth: 560,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xxs,
    borderRadius: radius.md,
    backgroundColor: colors.primary,
  },
  pressed: { backgroundColor: colors.primaryPressed, transform: [{ scale: 0.98 }] },
  glyph: { fontSize: 22, lineHeight: 26, color: colors.onPrimary },
  label: {
    flexShrink: 1,
    textAlign: 'center',
    fontSize: typography.fontSize.base,
    fontWeight: '700',
    color: colors.onPrimary,
  },
}));
