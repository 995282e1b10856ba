/*
 * Lets a person choose which days a list covers, and shows the choice with a count. The state
 * lives in `usePeriod`, which the owner of the list calls and hands to the card as `value`, so
 * that list and card work from the same range. Day, week and month get their range from the clock;
 * a custom one comes from the date form and is null until applied.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import Card from '@/components/Card';
import DateRangeForm, { NO_DATES } from '@/components/DateRangeForm';
import Segments from '@/components/Segments';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenDay } from '@/content/written';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { periodRange, type DateRange, type Period } from '@/rules/periods';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The order of the keys is the order of the segments. `custom` has no `label`, and `rangeLabel`
 * relies on that to write out the dates instead.
 */
const PERIODS: Record<Period, { button: CopyKey; label?: CopyKey }> = {
  day: { button: 'lit.9680509283', label: 'lit.cfaf50ac37' },
  week: { button: 'lit.9927dcf094', label: 'lit.1b81bdebfb' },
  month: { button: 'lit.b3e7afb174', label: 'lit.b30812446b' },
  custom: { button: 'lit.63d55e50dd' },
};

/** The days that a list covers; none until the dates of a range of one's own are given. */
export function usePeriod() {
  const today = useDeadlineClock();
  const [period, choose] = useState<Period>('day');
  const [ownRange, setRange] = useState<DateRange | null>(null);
  // `ownRange` is kept while another period is chosen: going from custom to week and back brings
  // the applied dates into force again.
  const range = period === 'custom' ? ownRange : periodRange(period, today);
  return { period, range, choose, setRange };
}

type PeriodCardProps = { value: ReturnType<typeof usePeriod>; count: string };

export default function PeriodCard({ value, count }: PeriodCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { period, range, choose, setRange } = value;
  // Held here and not in the form, which is unmounted as soon as another period is chosen; the
  // typed dates are still there on return.
  const [typed, setTyped] = useState(NO_DATES);

  return (
    <Card>
      <Text accessibilityRole="header" style={styles.title}>
        {t('uiCopy.chaguaKipindiKd0e638')}
      </Text>
      <Segments
        value={period}
        onChange={choose}
        options={(Object.keys(PERIODS) as Period[]).map((entry) => ({
          value: entry,
          label: localizedCopy(PERIODS[entry].button),
        }))}
      />
      {period === 'custom' ? (
        <>
          <Text style={styles.help}>{t('uiCopy.wekaTareheKwaMuundoDdMmYyyyK0523ee')}</Text>
          <DateRangeForm
            typed={typed}
            onType={(next) => {
              setTyped(next);
              // Any edit withdraws the applied range, so the summary disappears and no range
              // stands beside dates that no longer match it. `onApply` sets the next one.
              setRange(null);
            }}
            onApply={setRange}
            action={t('uiCopy.onyeshaMiamalaK621fa0')}
          />
        </>
      ) : null}
      {range ? (
        <View style={styles.summary}>
          <Text style={styles.help}>{rangeLabel(period, range)}</Text>
          <Text style={styles.count}>
            {t('uiCopy.miamalaK126033')} {count}
          </Text>
        </View>
      ) : null}
    </Card>
  );
}

function rangeLabel(period: Period, { from, to }: DateRange): string {
  const { label } = PERIODS[period];
  // Day, week and month end here with fixed words; custom falls through to its first and last day.
  if (label) return localizedCopy(label);
  return localizedCopy('tpl.ff3e532536', { v0: writtenDay(from), v1: writtenDay(to) });
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
  help: { flexShrink: 1, fontSize: typography.fontSize.xs, lineHeight: 18, color: colors.textMuted },
  summary: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  count: { fontSize: typography.fontSize.xs, fontWeight: '800', color: colors.text },
}));
