/*
 * Draws a pill-shaped button that shows whether its filter is chosen and passes presses on. It
 * keeps no state: whoever renders it holds active and has to change it in onPress, or the chip
 * looks the same after the press.
 */
import { Pressable, Text } from 'react-native';

import { chosenState } from '@/platform/chosenState';
import { themedStyles } from '@/theme/themedStyles';

type FilterChipProps = {
  label: string;
  active: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** Shares its row equally with the others. */
  stretch?: boolean;
};

/** One of the filters above a list of products. */
export default function FilterChip({
  label,
  active,
  disabled = false,
  onPress,
  stretch = false,
}: FilterChipProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      {...chosenState(active)}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      hitSlop={4}
      style={({ pressed }) => [
        styles.chip,
        stretch && styles.stretch,
        active && styles.active,
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      <Text numberOfLines={1} style={[styles.label, active && styles.activeLabel]}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * Later entries of the chip's style list win, so their order counts: stretch narrows the padding
 * of chip, and disabled beats pressed, giving 0.5 rather than 0.8. The height of 40 and a hitSlop
 * of 4 above and below make 48 to touch.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  chip: {
    minWidth: 68,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
    borderColor: colors.border,
    backgroundColor: colors.surfaceAlt,
  },
  stretch: { flex: 1, paddingHorizontal: spacing.xs },
  active: { borderColor: colors.primary, backgroundColor: colors.primary },
  pressed: { opacity: 0.8 },
  disabled: { opacity: 0.5 },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  activeLabel: { color: colors.onPrimary },
}));
