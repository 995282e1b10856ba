/*
 * Draws a heading row that reports a tap and shows by its sign whether the part below is open. It
 * holds no state and does not render that part: the parent keeps open, changes it in onToggle and
 * shows or hides the content.
 */
import { Pressable, Text } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/**
 * The sign and aria-expanded both follow open, so what is seen and what is spoken change together.
 */
type DisclosureProps = { title: string; open: boolean; onToggle: () => void };

/** Shows and hides what stands below it. */
export default function Disclosure({ title, open, onToggle }: DisclosureProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      aria-expanded={open}
      onPress={onToggle}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.sign}>{open ? '▾' : '▸'}</Text>
    </Pressable>
  );
}

/**
 * pressed comes after row in the style list, so its background replaces the card colour during a
 * touch.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 56,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.borderStrong,
    backgroundColor: colors.card,
  },
  pressed: { backgroundColor: colors.surfaceAlt },
  title: {
    flex: 1,
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  sign: { fontSize: 18, color: colors.textSecondary },
}));
