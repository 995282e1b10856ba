/*
 * Draws a centred block: an icon in a circle, then a title and a message, each of these two only
 * when it has text. The window height and the person's font scale together choose between two
 * sizes of circle and icon, while the texts keep theirs.
 */
import { Text, useWindowDimensions, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

export type HeadlineProps = { icon: string; title?: string; message?: string };

/** Where a transaction stands, at one glance. */
export default function Headline({ icon, title, message }: HeadlineProps) {
  const styles = useStyles();
  // A small phone needs the room for the facts below.
  const { height, fontScale } = useWindowDimensions();
  // Dividing by the font scale lets large text count as a smaller window: a height of 800 is roomy
  // at scale 1, but at 1.3 it counts as about 615, and the circle goes from 80 to 56. Exactly 700
  // is not roomy.
  const roomy = height / fontScale > 700;
  return (
    <View style={styles.box}>
      <View style={[styles.circle, !roomy && styles.smallCircle]}>
        <Text style={[styles.icon, !roomy && styles.smallIcon]}>{icon}</Text>
      </View>
      {title ? (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {message ? <Text style={styles.message}>{message}</Text> : null}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  box: { alignItems: 'center', gap: spacing.xs, paddingVertical: spacing.sm },
  circle: {
    width: 80,
    height: 80,
    marginBottom: spacing.xxs,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.surfaceAlt,
  },
  smallCircle: { width: 56, height: 56 },
  icon: { fontSize: 38, lineHeight: 48 },
  smallIcon: { fontSize: 28, lineHeight: 36 },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '900', textAlign: 'center', color: colors.text },
  message: {
    maxWidth: 340,
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
