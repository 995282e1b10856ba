/*
 * Renders a wide-padded press target with a bold title, filled with the theme's primary colour
 * unless the caller passes another. Later entries in the style arrays win, so the caller's colour
 * must stay after the base style.
 */
import { Pressable, Text } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

type PrimaryButtonProps = {
  title: string;
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Also switches the title from `onPrimary` to `textInverse`, so pass a colour on which
   * `textInverse` can be read. An empty string counts as none.
   */
  backgroundColor?: string;
};

/** The large filled button of the screens on which money or goods move. */
export default function PrimaryButton({
  title,
  onPress,
  disabled = false,
  backgroundColor,
}: PrimaryButtonProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, backgroundColor ? { backgroundColor } : null, disabled && styles.disabled]}
    >
      <Text style={[styles.label, backgroundColor ? styles.onOtherColor : null]}>{title}</Text>
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, spacing }) => ({
  button: {
    minHeight: 58,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    backgroundColor: colors.primary,
  },
  disabled: { opacity: 0.45 },
  label: { fontSize: 16, fontWeight: '700', textAlign: 'center', color: colors.onPrimary },
  onOtherColor: { color: colors.textInverse },
}));
