/*
 * Draws weights as columns of figure, bar and date, using plain views. `weightBars` turns the
 * records into bars with their heights, and the component draws them in the order it gets them.
 * The last bar counts as the newest, so that order has to end with the latest weight. Without
 * records a line of text takes the place of the chart.
 */
import { Text, View } from 'react-native';

import type { WeightRecord } from '@/api/health';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { weightBars } from '@/rules/weightGuidance';
import { themedStyles } from '@/theme/themedStyles';

/** The latest weights side by side, the newest at the right. */
export default function WeightProgressChart({ records }: { records: WeightRecord[] }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  if (!records.length) {
    return (
      <Text style={styles.empty}>{t('health.copy.krekodiUzitoWakoIliChartYaProgressIonekane77107c34')}</Text>
    );
  }
  // The date is cut by position and needs the form YYYY-MM-DD: "2024-03-09" gives "09/03".
  // Anything after the day would show as well, since `slice(8)` runs to the end.
  return (
    <View style={styles.chart}>
      {weightBars(records).map(({ id, weightKg, recordedDate, height }, position, { length }) => {
        // The day first, as dates are typed here.
        const date = `${recordedDate.slice(8)}/${recordedDate.slice(5, 7)}`;
        // `length` is that of the bars, not of `records`, so the test holds even if the two
        // differ. Of five bars, position 4 is the newest and the other four are faded.
        const newest = position === length - 1;
        return (
          <View key={id} accessible accessibilityLabel={`${date}: ${weightKg} kg`} style={styles.column}>
            <Text allowFontScaling={false} style={[styles.weight, newest && styles.newest]}>
              {weightKg}
            </Text>
            <View style={[styles.bar, !newest && styles.earlier, { height }]} />
            <Text allowFontScaling={false} style={styles.date}>
              {date}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

/**
 * `flex-end` stands the columns on a common base. The bar is 70% of its column within limits: a
 * column of 100 would give 70 and is held to 34, one of 15 would give 10.5 and is raised to 12.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  empty: {
    paddingVertical: spacing.lg,
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  chart: { flexDirection: 'row', alignItems: 'flex-end', minHeight: 160 },
  column: { flex: 1, alignItems: 'center', gap: spacing.xxs },
  weight: { fontSize: 11, lineHeight: 15, color: colors.textSecondary },
  newest: { fontSize: typography.fontSize.caption, fontWeight: '900', color: colors.text },
  bar: {
    width: '70%',
    minWidth: 12,
    maxWidth: 34,
    borderTopLeftRadius: radius.xs,
    borderTopRightRadius: radius.xs,
    backgroundColor: colors.primary,
  },
  earlier: { opacity: 0.45 },
  date: { fontSize: 10, lineHeight: 14, color: colors.textMuted },
}));
