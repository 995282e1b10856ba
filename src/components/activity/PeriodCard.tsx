import { useState } from 'react';
import { Text, View } from 'react-native';

import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenDay } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { customRange, dateInput, periodRange, type DateRange, type Period } from '@/rules/periods';
import { themedStyles } from '@/theme/themedStyles';

import AppButton from '../AppButton';
import AppInput from '../AppInput';
import Card from '../Card';
import Segments from '../Segments';

const PERIODS: Record<Period, { button: CopyKey; label?: CopyKey }> = {
  day: { button: 'lit.9680509283', label: 'lit.cfaf50ac37' },
  week: { button: 'lit.9927dcf094', label: 'lit.1b81bdebfb' },
  month: { button: 'lit.b3e7afb174', label: 'lit.b30812446b' },
  custom: { button: 'lit.63d55e50dd' },
};

/** The days that a list covers; none until the dates of a range of one's own are given. */
export function usePeriod() {
  const [period, setPeriod] = useState<Period>('day');
  const [range, setRange] = useState<DateRange | null>(() => periodRange('day'));

  function choose(next: Period) {
    if (next === period) return;
    setPeriod(next);
    setRange(next === 'custom' ? null : periodRange(next));
  }

  return { period, range, choose, setRange };
}

type PeriodCardProps = { value: ReturnType<typeof usePeriod>; count: string };

export default function PeriodCard({ value, count }: PeriodCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { period, range, choose, setRange } = value;
  const [from, setFrom] = useState('');
  const [to, setTo] = useState('');
  const [error, setError] = useState('');

  const edit = (keep: (text: string) => void) => (typed: string) => {
    keep(dateInput(typed));
    setRange(null);
    setError('');
  };

  function apply() {
    const chosen = customRange(from, to);
    if (chosen === 'invalid') setError(localizedCopy('res.53f600eb21a7'));
    else if (chosen === 'reversed') setError(localizedCopy('deep.ca76640ccf48'));
    else setError('');
    setRange(typeof chosen === 'string' ? null : chosen);
  }

  return (
    <Card>
      <Text accessibilityRole="header" style={styles.title}>
        {t('uiCopy.chaguaKipindiKd0e638')}
      </Text>
      <Segments
        value={period}
        onChange={(next) => {
          setError('');
          choose(next);
        }}
        options={(Object.keys(PERIODS) as Period[]).map((entry) => ({
          value: entry,
          label: localizedCopy(PERIODS[entry].button),
        }))}
      />
      {period === 'custom' ? (
        <>
          <Text style={styles.help}>{t('uiCopy.wekaTareheKwaMuundoDdMmYyyyK0523ee')}</Text>
          <DateField placeholder={t('uiCopy.kuanziaDdMmYyyyK594b98')} value={from} onChange={edit(setFrom)} />
          <DateField placeholder={t('uiCopy.mpakaDdMmYyyyK941712')} value={to} onChange={edit(setTo)} />
          {error ? (
            <Text accessibilityLiveRegion="polite" style={styles.error}>
              {error}
            </Text>
          ) : null}
          <AppButton title={t('uiCopy.onyeshaMiamalaK621fa0')} size="sm" onPress={apply} />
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

type DateFieldProps = { placeholder: string; value: string; onChange: (typed: string) => void };

const DateField = ({ placeholder, value, onChange }: DateFieldProps) => (
  <AppInput
    accessibilityLabel={placeholder}
    placeholder={placeholder}
    value={value}
    maxLength={10}
    keyboardType="number-pad"
    onChangeText={onChange}
  />
);

function rangeLabel(period: Period, { from, to }: DateRange): string {
  const { label } = PERIODS[period];
  if (label) return localizedCopy(label);
  return localizedCopy('tpl.ff3e532536', { v0: writtenDay(from), v1: writtenDay(to) });
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
  help: { flexShrink: 1, fontSize: typography.fontSize.xs, lineHeight: 18, color: colors.textMuted },
  error: { fontSize: typography.fontSize.xs, color: colors.danger },
  summary: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  count: { fontSize: typography.fontSize.xs, fontWeight: '800', color: colors.text },
}));
