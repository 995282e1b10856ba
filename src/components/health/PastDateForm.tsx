import { useState } from 'react';

import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { localizedCopy } from '@/content/localizedCopy';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeHealthDateInput } from '@/rules/calendarDays';
import { themedStyles } from '@/theme/themedStyles';

import HealthCard from './HealthCard';
import HealthSectionTitle from './HealthSectionTitle';

type PastDateFormProps = {
  /** Also names the field for screen readers. */
  title: string;
  action: string;
  /** Something else on the screen is more likely to be pressed next. */
  quiet?: boolean;
  saving: boolean;
  disabled: boolean;
  /** Gets the day as YYYY-MM-DD, and a function that empties the field once the day is saved. */
  onSave: (date: string, clear: () => void) => void;
};

/** The day on which a period began. */
export default function PastDateForm({ title, action, quiet, saving, disabled, onSave }: PastDateFormProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const focus = useFieldFocus<'date'>();
  const [typed, setTyped] = useState('');
  const [refused, setRefused] = useState(false);

  function save() {
    const date = normalizeHealthDateInput(typed);
    setRefused(!date);
    if (date) onSave(date, () => setTyped(''));
    else focus.refuse('date', 'lit.480e1eb010', 'lit.5d3691d089');
  }

  return (
    <>
      <HealthSectionTitle>{title}</HealthSectionTitle>
      <HealthCard style={styles.form}>
        <AppInput
          ref={focus.of('date')}
          accessibilityLabel={title}
          placeholder={t('health.copy.kmf20082026973852b0')}
          // The one number pad that also has "/" and "-".
          keyboardType="phone-pad"
          maxLength={10}
          value={typed}
          editable={!saving}
          errorText={refused ? localizedCopy('lit.5d3691d089') : undefined}
          onChangeText={(text) => {
            setTyped(text);
            setRefused(false);
          }}
        />
        <AppButton
          title={saving ? localizedCopy('manual.saving') : action}
          variant={quiet ? 'secondary' : 'primary'}
          loading={saving}
          disabled={disabled}
          onPress={save}
        />
      </HealthCard>
    </>
  );
}

const useStyles = themedStyles(({ spacing }) => ({ form: { gap: spacing.sm } }));
