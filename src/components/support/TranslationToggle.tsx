/*
 * Draws the small button that switches a text between two languages. It holds no state:
 * `useTranslation` supplies the language names and the press handler.
 */
import { Pressable, Text } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

import type { useTranslation } from './useTranslation';

export default function TranslationToggle({ toggle }: Pick<ReturnType<typeof useTranslation>, 'toggle'>) {
  const styles = useStyles();
  // A null toggle means nothing to switch, so callers can render this without a check of their
  // own.
  if (!toggle) return null;
  const { from, to, press } = toggle;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${from}-${to}`}
      hitSlop={8}
      onPress={press}
      style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
    >
      <Text style={styles.label}>
        {from} ⇄ {to}
      </Text>
    </Pressable>
  );
}

/**
 * The pill is at least 32 high; with the `hitSlop` of 8 above and below, the area that takes a
 * touch is 48.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  toggle: {
    alignSelf: 'flex-start',
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.pill,
    borderColor: colors.border,
  },
  pressed: { opacity: 0.7 },
  label: { fontSize: typography.fontSize.caption, fontWeight: '700', color: colors.textSecondary },
}));
