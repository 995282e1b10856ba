/*
 * Draws a round arrow button that leaves the sharing itself to its caller. As the arrow says
 * nothing to a screen reader, a label is always set: the given one, or else the text for sharing a
 * product.
 */
import { Pressable, Text, type StyleProp, type ViewStyle } from 'react-native';

import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type ShareButtonProps = {
  /** What is shared, where it is no product. */
  label?: string;
  /**
   * Blocks further presses and dims the button; the caller must set it back to make the button
   * usable again.
   */
  busy: boolean;
  onPress: () => void;
  /**
   * Applied last, so it can override the button's own look, the dimming included.
   */
  style?: StyleProp<ViewStyle>;
};

export default function ShareButton({ label, busy, onPress, style }: ShareButtonProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label ?? t('shops.product.shareButton')}
      aria-disabled={busy}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [styles.button, (busy || pressed) && styles.dimmed, style]}
    >
      <Text style={styles.glyph}>↗</Text>
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, radius }) => ({
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.pill,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  dimmed: { opacity: 0.5 },
  glyph: { fontSize: 20, lineHeight: 24, fontWeight: '700', color: colors.text },
}));
