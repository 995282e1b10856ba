/*
 * Draws a pressable button whose colours come from its variant, until it is disabled or loading
 * and every variant takes on the same resting look. The theme feeds both a table of variant
 * colours and the shared styles for size and shape, and the render lays them over each other. The
 * title stays the name for screen readers even while a spinner stands in its place.
 */
import { useId } from 'react';
import { Pressable, Text, type StyleProp, type ViewStyle } from 'react-native';

import { describedBy } from '@/platform/screenReader';
import { elevation, useTheme, type AppTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import HintWords from './HintWords';
import Spinner from './Spinner';

export type AppButtonProps = {
  title: string;
  onPress?: () => void;
  variant?: 'primary' | 'secondary' | 'danger' | 'quietDanger' | 'ghost';
  size?: 'md' | 'sm';
  loading?: boolean;
  disabled?: boolean;
  /**
   * True stretches the button across its parent; false keeps it as wide as its content, at the
   * start edge.
   */
  fullWidth?: boolean;
  /**
   * Laid on last, so it wins over size, colours and the pressed look.
   */
  style?: StyleProp<ViewStyle>;
  /** What it is about, for screen readers, where buttons of one title do different things. */
  accessibilityHint?: string;
};

export default function AppButton({
  title,
  onPress,
  variant = 'primary',
  size = 'md',
  loading = false,
  disabled = false,
  fullWidth = true,
  style,
  accessibilityHint,
}: AppButtonProps) {
  const { theme } = useTheme();
  const styles = useStyles();
  // Ties the button to its own hint words, also when several buttons are on the screen.
  const hintId = useId();
  const look = variantLook(theme)[variant];
  // Loading blocks presses just as disabled does, so a second tap cannot start the action again
  // while the first is running.
  const inactive = disabled || loading;
  // A loading primary button, for example, gives up its fill and outline for the disabled colour,
  // and its card elevation as well.
  const colors = inactive
    ? { backgroundColor: theme.colors.disabled, borderColor: theme.colors.disabled }
    : { backgroundColor: look.fill, borderColor: look.outline };

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      {...describedBy(accessibilityHint, [hintId])}
      aria-disabled={inactive}
      aria-busy={loading}
      disabled={inactive}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        size === 'sm' ? styles.small : styles.medium,
        fullWidth ? styles.fullWidth : styles.contentWidth,
        colors,
        variant === 'primary' && !inactive ? elevation.card : elevation.none,
        pressed && styles.pressed,
        style,
      ]}
    >
      {loading ? (
        // On the fill of a resting button, which is the same for every variant.
        <Spinner />
      ) : (
        <Text
          style={[
            size === 'sm' ? styles.smallLabel : styles.label,
            { color: inactive ? theme.colors.disabledText : look.label },
          ]}
        >
          {title}
        </Text>
      )}
      <HintWords id={hintId} words={accessibilityHint} />
    </Pressable>
  );
}

/**
 * Every variant names an outline, if only its own fill or a transparent one: the border is always
 * 1 wide, so switching variants does not change the size.
 */
function variantLook({ colors }: AppTheme) {
  return {
    primary: { fill: colors.primary, outline: colors.primary, label: colors.onPrimary },
    secondary: { fill: colors.surface, outline: colors.borderStrong, label: colors.text },
    // The danger of the dark palette is as light as its green, and white would vanish on either.
    danger: { fill: colors.danger, outline: colors.danger, label: colors.onPrimary },
    quietDanger: { fill: 'transparent', outline: colors.danger, label: colors.danger },
    // On the ground itself the accent would be too pale to read.
    ghost: { fill: 'transparent', outline: 'transparent', label: colors.success },
  };
}

/**
 * Heights are minimums, so a title that wraps or is enlarged makes the button grow instead of
 * being cut off.
 */
const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.md,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xxs,
    shadowColor: colors.shadow,
  },
  medium: { minHeight: sizing.buttonHeight },
  small: { minHeight: sizing.buttonHeightSm },
  fullWidth: { alignSelf: 'stretch' },
  contentWidth: { alignSelf: 'flex-start' },
  pressed: { opacity: 0.86 },
  label: {
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    fontWeight: typography.fontWeight.bold,
    textAlign: 'center',
  },
  smallLabel: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: typography.fontWeight.bold,
    textAlign: 'center',
  },
}));
