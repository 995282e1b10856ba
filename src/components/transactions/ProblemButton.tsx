/*
 * Draws a button with an outline and a label in the danger colour and no fill of its own.
 * Disabled, it takes no presses, tells assistive technology so, and is dimmed just as it is while
 * being pressed.
 */
import { Pressable, Text } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

type ProblemButtonProps = { title: string; disabled?: boolean; onPress: () => void };

/** The way out when something is wrong: there to be found, quieter than the way on. */
export default function ProblemButton({ title, disabled = false, onPress }: ProblemButtonProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, (pressed || disabled) && styles.dimmed]}
    >
      <Text style={styles.label}>{title}</Text>
    </Pressable>
  );
}

/**
 * The height is a minimum, so a long title or a large font makes the button taller rather than
 * cutting the label, which stays centred when it wraps.
 */
const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  button: {
    minHeight: sizing.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.danger,
  },
  dimmed: { opacity: 0.5 },
  label: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.danger,
  },
}));
