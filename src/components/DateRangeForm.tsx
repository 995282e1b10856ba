import { useState } from 'react';
import { Text } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { customRange, dateInput, type DateRange } from '@/rules/periods';
import { themedStyles } from '@/theme/themedStyles';

import AppButton from './AppButton';
import AppInput from './AppInput';

export type TypedDates = { from: string; to: string };

export const NO_DATES: TypedDates = { from: '', to: '' };

type DateRangeFormProps = {
  /** Held by the screen, so that they are still there when the person comes back to this period. */
  typed: TypedDates;
  onType: (typed: TypedDates) => void;
  /** Null when what was typed is no range. */
  onApply: (range: DateRange | null) => void;
  action: string;
};

/** The first and the last day of a period of one's own. */
export default function DateRangeForm({ typed, onType, onApply, action }: DateRangeFormProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const [error, setError] = useState('');

  function apply() {
    const chosen = customRange(dateInput(typed.from), dateInput(typed.to));
    if (chosen === 'invalid') setError(localizedCopy('res.53f600eb21a7'));
    else if (chosen === 'reversed') setError(localizedCopy('deep.ca76640ccf48'));
    onApply(typeof chosen === 'string' ? null : chosen);
  }

  const field = (name: keyof TypedDates, placeholder: string) => (
    <AppInput
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      value={typed[name]}
      maxLength={10}
      keyboardType="number-pad"
      onChangeText={(text) => {
        setError('');
        // Strokes would move the cursor of somebody who mends a digit in the middle.
        onType({ ...typed, [name]: text.startsWith(typed[name]) ? dateInput(text) : text });
      }}
    />
  );

  return (
    <>
      {field('from', t('uiCopy.kuanziaDdMmYyyyK594b98'))}
      {field('to', t('uiCopy.mpakaDdMmYyyyK941712'))}
      {error ? (
        <Text accessibilityLiveRegion="polite" style={styles.error}>
          {error}
        </Text>
      ) : null}
      <AppButton title={action} size="sm" onPress={apply} />
    </>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  error: { fontSize: typography.fontSize.xs, color: colors.danger },
}));
