/*
 * Draws the wide main button of a form, with a default title where none is given. Loading and
 * disabled both block presses but look different. Touches are also ignored while `useJustShown`
 * and `hasMoved` both hold, without any change in look.
 */
import { Pressable, Text } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { hasMoved } from '@/hooks/navigation';
import { useJustShown } from '@/hooks/useJustShown';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import Spinner from './Spinner';

type ContinueButtonProps = { title?: string; loading?: boolean; disabled?: boolean; onPress?: () => void };

/** The one thing to press next on a form. */
export default function ContinueButton({
  title,
  loading = false,
  disabled = false,
  onPress,
}: ContinueButtonProps) {
  // The result is not used. `localizedCopy` below is a plain function and not a hook, so it cannot
  // by itself make this button render again.
  useLocalizedCopyRevision();
  const { theme } = useTheme();
  const styles = useStyles();
  // Two screens on the way to a payment have it in the same place: the second must not be passed unseen.
  const justShown = useJustShown() && hasMoved();
  // Loading alone gives the muted background at full strength with a spinner. Disabled alone fades
  // it further to 0.45. With both set, loading decides the look.
  const inactive = loading || disabled;
  // Only a missing title falls back to the default; an empty string would stay empty. The label
  // also names the button while the spinner replaces its text.
  const label = title ?? localizedCopy('manual.continue');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={inactive}
      aria-busy={loading}
      disabled={inactive}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        inactive ? styles.inactive : styles.active,
        disabled && !loading && styles.off,
        pressed && styles.pressed,
        justShown && styles.untouched,
      ]}
    >
      {loading ? <Spinner color={theme.colors.onPrimary} /> : <Text style={styles.label}>{label}</Text>}
    </Pressable>
  );
}

/**
 * `active` and `inactive` exclude each other, so a blocked button loses its shadow and elevation
 * along with its colour.
 */
const useStyles = themedStyles(({ colors, spacing }) => ({
  button: {
    minHeight: 60,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
  },
  active: {
    backgroundColor: colors.primary,
    shadowColor: colors.primary,
    shadowOpacity: 0.3,
    shadowRadius: 10,
    shadowOffset: { width: 0, height: 6 },
    elevation: 6,
  },
  inactive: { backgroundColor: colors.textMuted },
  pressed: { opacity: 0.9 },
  untouched: { pointerEvents: 'none' },
  off: { opacity: 0.45 },
  label: {
    fontSize: 18,
    fontWeight: '800',
    letterSpacing: 0.5,
    textAlign: 'center',
    color: colors.onPrimary,
  },
}));
