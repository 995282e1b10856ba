/*
 * Draws a compact button that keeps a minimum height of 44 and shows a spinner in place of its
 * text while work is under way. The tone picks two entries of the style sheet, one for the
 * background and one for the text colour, so the two halves have to be kept in step. It holds no
 * state: the parent decides when it loads or rests.
 */
import { Pressable, Text } from 'react-native';

import Spinner from '@/components/Spinner';
import { themedStyles } from '@/theme/themedStyles';

export type SmallButtonProps = {
  label: string;
  /** The record that it acts on, for screen readers: a desk shows the same button many times. */
  about?: string;
  /**
   * A tone is a style key twice over: 'accent' reads styles.accent and styles.accentLabel. A new
   * tone therefore needs both entries.
   */
  tone?: 'neutral' | 'accent' | 'danger' | 'quietDanger';
  loading?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** An action of one record among many, soft enough to stand there a hundred times. */
export default function SmallButton({
  label,
  about,
  tone = 'neutral',
  loading = false,
  disabled = false,
  onPress,
}: SmallButtonProps) {
  const styles = useStyles();
  // Loading blocks presses just as disabled does, so a running action can't be started again from
  // here. The dimming hangs on disabled alone, which leaves a loading button at full strength.
  const inactive = loading || disabled;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={about ? `${label}: ${about}` : label}
      aria-disabled={inactive}
      aria-busy={loading}
      disabled={inactive}
      hitSlop={2}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        styles[tone],
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      {loading ? <Spinner /> : <Text style={[styles.label, styles[`${tone}Label`]]}>{label}</Text>}
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderRadius: radius.xs,
  },
  neutral: { backgroundColor: colors.surfaceAlt },
  accent: { backgroundColor: colors.primarySoft },
  danger: { backgroundColor: colors.dangerSoft },
  quietDanger: { backgroundColor: 'transparent' },
  pressed: { opacity: 0.78 },
  disabled: { opacity: 0.5 },
  label: { textAlign: 'center', fontSize: typography.fontSize.caption, fontWeight: '800' },
  neutralLabel: { color: colors.textSecondary },
  accentLabel: { color: colors.success },
  dangerLabel: { color: colors.danger },
  quietDangerLabel: { color: colors.danger },
}));
