/*
 * Shows one month as a grid of days, with arrows to move through the months and a legend and
 * estimate notes beneath. The shown month is the only state; weeksOfMonth turns it into rows, and
 * marksOf gives each day its marks from the cycles and insights passed in. Day turns those marks
 * into a circle, a blossom and a spoken label. The names in DayMark tie the parts together, being
 * keys of both the styles and the spoken names.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { CycleInsights, HealthCycle } from '@/api/health';
import { localizedCopy } from '@/content/localizedCopy';
import type { OperatorTextKey } from '@/content/operatorTexts';
import { formatHealthDate, writtenMonth } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isEstimated, marksOf, monthFrom, weeksOfMonth, type DayMark } from '@/rules/cycleCalendar';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Days are compared and cut as text, so today must have the same form as the days from
 * weeksOfMonth, with the year and month in the first seven characters and the day in the last two.
 */
type CycleCalendarProps = { today: string; cycles: HealthCycle[]; insights: CycleInsights };

/** Month by month: the recorded periods, and what is estimated from them. */
export default function CycleCalendar({ today, cycles, insights }: CycleCalendarProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Read from today on the first render only; a later change of today moves the ring around the
  // day but not the month on show.
  const [month, setMonth] = useState(() => monthFrom(today, 0));
  // When it is missing, both the "until" words and the note at the bottom are left out. Its first
  // seven characters are matched with those of the month: a date of 2030-03-14 can add the "until"
  // words only while March 2030 is shown.
  const { nextPeriodDate } = insights;

  // Steps from the month on show, not from today, and sets no limit in either direction. The label
  // is what a screen reader says in place of the bare sign, and fixed font scaling keeps that sign
  // inside its 44-point circle.
  const arrow = (sign: string, label: string, months: number) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => setMonth(monthFrom(month, months))}
      style={({ pressed }) => [styles.arrow, pressed && styles.pressed]}
    >
      <Text allowFontScaling={false} style={styles.arrowSign}>
        {sign}
      </Text>
    </Pressable>
  );

  // The weekday row is hidden from screen readers because each day speaks its own full date. Its
  // words come from one text split at single spaces and also serve as keys, so they must differ
  // and match the columns in number and order. Slots without a day still get an empty cell, or the
  // days after them would slide under the wrong weekday.
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        {arrow('‹', localizedCopy('lit.42b96dea9b'), -1)}
        <Text accessibilityLiveRegion="polite" style={styles.month}>
          {writtenMonth(month)}
        </Text>
        {arrow('›', localizedCopy('lit.13389d945f'), 1)}
      </View>
      <View aria-hidden style={styles.week}>
        {localizedCopy('health.weekdays')
          .split(' ')
          .map((weekday) => (
            <Text key={weekday} allowFontScaling={false} style={[styles.cell, styles.weekday]}>
              {weekday}
            </Text>
          ))}
      </View>
      <View>
        {weeksOfMonth(month).map((days, week) => (
          <View key={week} style={styles.week}>
            {days.map((day, weekday) =>
              day ? (
                <Day key={day} day={day} isToday={day === today} marks={marksOf(day, cycles, insights)} />
              ) : (
                <View key={weekday} style={styles.cell} />
              ),
            )}
          </View>
        ))}
      </View>
      <View style={styles.legend}>
        {LEGEND.map((text) => (
          <Text key={text} style={styles.legendText}>
            {t(text)}
          </Text>
        ))}
        {isEstimated(month, today, insights) ? (
          <Text style={styles.legendText}>
            {t('health.copy.klowerFertilityEstimate98bc64a1')}
            {/* Whatever follows the next period is not estimated yet, and may be fertile. */}
            {nextPeriodDate?.startsWith(month.slice(0, 7))
              ? ` ${localizedCopy('health.estimatedUntil', { v0: formatHealthDate(nextPeriodDate) })}`
              : null}
          </Text>
        ) : null}
      </View>
      {nextPeriodDate ? (
        <Text style={styles.note}>
          {t('health.copy.kperiodInayofuataImekadiriwaKuanzaKaribuce0b9d0c')}{' '}
          <Text style={styles.noteDate}>{formatHealthDate(nextPeriodDate)}</Text>
          {t('health.copy.kmakadirioYaKalendaHayatoiUhakikaWa100b3b8d08b')}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The order of marks matters: the first one colours the circle, while all of them are spoken.
 */
type DayProps = { day: string; isToday: boolean; marks: DayMark[] };

function Day({ day, isToday, marks }: DayProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Undefined for a day without marks, which then gets neither fill nor coloured ring. Ovulation
  // further down the list still shows its blossom, since that is looked up in the whole list.
  const [strongest] = marks;
  // An expected day has only an outline, so its number keeps the normal text colour; the inverse
  // colour would be meant for a filled circle.
  const filled = strongest !== undefined && strongest !== 'expected';
  const names = marks.map((mark) => t(MARK_NAMES[mark]));
  // The cell is read as one element, such as date, today, period; filter drops the false left by
  // days other than today. The today style comes last, so a period day that is today keeps its red
  // fill but takes the info colour and a width of 3 for its border. Number turns "09" into 9.
  return (
    <View
      accessible
      accessibilityLabel={[formatHealthDate(day), isToday && localizedCopy('health.today'), ...names]
        .filter(Boolean)
        .join(', ')}
      style={styles.cell}
    >
      <View style={[styles.circle, strongest && styles[strongest], isToday && styles.today]}>
        <Text
          allowFontScaling={false}
          style={[styles.day, filled && styles.markedDay, strongest === 'fertile' && styles.fertileDay]}
        >
          {Number(day.slice(-2))}
        </Text>
      </View>
      {marks.includes('ovulation') ? (
        <Text allowFontScaling={false} style={styles.blossom}>
          🌸
        </Text>
      ) : null}
    </View>
  );
}

/**
 * These keys are the same as in MARK_NAMES, so the legend and the spoken labels use the same
 * words. 'expected' has no entry here.
 */
const LEGEND: OperatorTextKey[] = [
  'health.copy.kperiod71d6751d',
  'health.copy.kfertileWindow2afdf106',
  'health.copy.kovulationEstimated792c699',
];

/**
 * The Record type makes a new DayMark fail to compile until it is named here; Day also looks for a
 * style under the same name.
 */
const MARK_NAMES: Record<DayMark, OperatorTextKey> = {
  period: 'health.copy.kperiod71d6751d',
  ovulation: 'health.copy.kovulationEstimated792c699',
  fertile: 'health.copy.kfertileWindow2afdf106',
  expected: 'health.copy.knextPeriodEstimateae3eb0c4',
};

/** As in the legend's signs, in light and dark alike. */
const PERIOD = '#D62F48';
const OVULATION = '#C4408A';

/**
 * The styles period, ovulation, fertile and expected are looked up by mark, so renaming one breaks
 * Day. The transparent border on circle keeps room for a coloured one, and flex 1 on cell makes
 * the columns equally wide. weekday follows cell in its style list, so its height of 20 replaces
 * the 44.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  panel: {
    gap: spacing.xs,
    padding: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.surfaceAlt,
  },
  pressed: { opacity: 0.7 },
  arrowSign: { fontSize: 28, lineHeight: 30, marginTop: -4, color: colors.text },
  month: {
    flexShrink: 1,
    textAlign: 'center',
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  week: { flexDirection: 'row' },
  cell: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  weekday: {
    height: 20,
    textAlign: 'center',
    fontSize: typography.fontSize.caption,
    fontWeight: typography.fontWeight.semibold,
    color: colors.textMuted,
  },
  circle: {
    width: '88%',
    maxWidth: 38,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: radius.pill,
    borderColor: 'transparent',
  },
  period: { borderColor: PERIOD, backgroundColor: PERIOD },
  ovulation: { borderColor: OVULATION, backgroundColor: OVULATION },
  fertile: { borderColor: colors.primary, backgroundColor: colors.primary },
  expected: { borderColor: PERIOD },
  today: { borderWidth: 3, borderColor: colors.info },
  day: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.medium, color: colors.text },
  markedDay: { fontWeight: typography.fontWeight.black, color: colors.textInverse },
  fertileDay: { color: colors.onPrimary },
  blossom: { position: 'absolute', right: 0, bottom: 0, fontSize: 13, lineHeight: 17 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md, rowGap: spacing.xxs },
  legendText: { fontSize: typography.fontSize.xs, lineHeight: 20, color: colors.textSecondary },
  note: {
    paddingTop: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: colors.divider,
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  noteDate: { fontWeight: typography.fontWeight.bold, color: colors.text },
}));
