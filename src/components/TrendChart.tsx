/*
 * Turns a list of labelled values into a row of bars, scaled against the largest value in the
 * list. Nothing is kept between renders, so new points rescale every bar. A screen reader meets a
 * column as one element that reads its label and value.
 */
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/**
 * Height of the bar with the largest value; the chart adds 32 for the gap and the label, 132 in
 * all.
 */
const TALLEST = 100;
/** So that a part without anything still stands in the row. */
const LOWEST = 4;

/** One bar for each part of a period, in the order given. */
export default function TrendChart({ points }: { points: readonly { label: string; value: number }[] }) {
  const styles = useStyles();
  // The 1 keeps an empty or all-zero list from dividing by zero or by -Infinity. For 0, 5 and 20
  // the largest is 20: the bars stand 4 (raised to LOWEST), 25 and 100 high.
  const most = Math.max(1, ...points.map(({ value }) => value));
  return (
    <View style={styles.chart}>
      {points.map(({ label, value }, position) => (
        <View key={position} accessible accessibilityLabel={`${label}: ${value}`} style={styles.column}>
          <View style={[styles.bar, { height: Math.max(LOWEST, (value / most) * TALLEST) }]} />
          <Text numberOfLines={1} adjustsFontSizeToFit maxFontSizeMultiplier={1} style={styles.label}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing }) => ({
  chart: { flexDirection: 'row', alignItems: 'flex-end', gap: 5, height: TALLEST + 32 },
  column: { flex: 1, alignItems: 'center', gap: spacing.xxs },
  bar: {
    width: '70%',
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: colors.primary,
  },
  label: { fontSize: 11, lineHeight: 16, color: colors.textMuted },
}));
