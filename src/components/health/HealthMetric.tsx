/*
 * Draws a bordered tile with a large value above a smaller, muted label. Both texts may take two
 * lines and grow with the system font size only up to `largeTypeGrowth`, and the value also
 * shrinks to fit. The tile takes its share of the width through `flex: 1`, so it counts on a
 * parent that lays its children out in a row.
 */
import { Text, View } from 'react-native';

import { largeTypeGrowth } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

type HealthMetricProps = { label: string; value: string; accent?: string };

/** One figure in a `Row` of them. */
export default function HealthMetric({ label, value, accent }: HealthMetricProps) {
  const styles = useStyles();
  // `accessible` makes the tile a single stop: label "BMI" with value "24" is read as "BMI: 24",
  // although the value stands first on the screen.
  return (
    <View accessible accessibilityLabel={`${label}: ${value}`} style={styles.tile}>
      <Text
        numberOfLines={2}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={largeTypeGrowth}
        style={[styles.value, accent ? { color: accent } : null]}
      >
        {value}
      </Text>
      <Text numberOfLines={2} maxFontSizeMultiplier={largeTypeGrowth} style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    minHeight: 84,
    paddingHorizontal: spacing.xxs,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.surfaceAlt,
  },
  value: {
    textAlign: 'center',
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
  label: {
    textAlign: 'center',
    fontSize: typography.fontSize.caption,
    lineHeight: typography.lineHeight.caption,
    color: colors.textMuted,
  },
}));
