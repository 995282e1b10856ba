/*
 * Lets people pick a preset period or type two dates of their own. The state lives in the `period`
 * object passed in: each choice or keystroke goes to its `change` as a patch of one field, and
 * what it then holds is drawn again.
 */
import { Text, View } from 'react-native';

import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import type { PeriodChoiceState } from '@/hooks/usePeriodChoice';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isoDateInput, type Period } from '@/rules/periods';
import { themedStyles } from '@/theme/themedStyles';

import AppInput from './AppInput';
import Segments from './Segments';

/**
 * The type demands a label for each `Period`, and the order of the keys here is the order of the
 * segments.
 */
export const PERIODS: Record<Period, CopyKey> = {
  day: 'lit.09bad3f62f',
  week: 'lit.9927dcf094',
  month: 'lit.b3e7afb174',
  custom: 'lit.63d55e50dd',
};

/** The days that a list or a report covers. */
export default function PeriodChoice({ period }: { period: PeriodChoiceState }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // `name` is both the field read from `period` and the key of the patch sent back; `as const`
  // keeps it a literal, so that both are type-checked.
  const dates = [
    { name: 'from', label: t('uiCopy.fromYyyyMmDdK21bcf1') },
    { name: 'to', label: t('uiCopy.toYyyyMmDdK5968c4') },
  ] as const;
  // While `range` is empty the format hint shows below the dates, muted if both are blank and in
  // the danger colour once either has text.
  return (
    <View style={styles.choice}>
      <Segments
        value={period.period}
        onChange={(value) => period.change({ period: value })}
        options={(Object.keys(PERIODS) as Period[]).map((value) => ({
          value,
          label: localizedCopy(PERIODS[value]),
        }))}
      />
      {period.period === 'custom' ? (
        <>
          {dates.map(({ name, label }) => (
            <AppInput
              key={name}
              accessibilityLabel={label}
              placeholder={label}
              value={period[name]}
              keyboardType="number-pad"
              maxLength={10}
              onChangeText={(typed) => period.change({ [name]: isoDateInput(typed) })}
            />
          ))}
          {period.range ? null : (
            <Text
              accessibilityLiveRegion="polite"
              style={[styles.hint, (period.from || period.to) !== '' && styles.error]}
            >
              {t('uiCopy.wekaTareheSahihiKwaMuundoYyyyMmK8ce19c')}
            </Text>
          )}
        </>
      ) : null}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  choice: { gap: spacing.sm },
  hint: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  error: { color: colors.danger },
}));
