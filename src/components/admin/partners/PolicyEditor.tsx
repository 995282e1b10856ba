/*
 * Edits a draft of the partner policy: a start date and one percentage for each month. The draft
 * belongs to the parent, so each keystroke and each added month passes a complete new draft to
 * onChange and the fields are redrawn from it. Rates stay as typed text throughout and are turned
 * into basis points only when the save button's act is sent. Saving hands that act to onAct and
 * does not call the service itself.
 */
import { Text, View } from 'react-native';

import { createPartnerPolicy } from '@/api/adminPartners';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { SectionCard } from '@/components/FormKit';
import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

import type { PartnerAct } from './PartnerActDialog';
import { monthsToSend, percentInput, withMonthMore, type DraftMonth } from './policyDraft';

/**
 * Months hold their rate as text, since a number could not keep a half-written "7." while someone
 * is typing.
 */
export type PolicyDraft = { activeFrom: string; months: readonly DraftMonth[] };

type PolicyEditorProps = {
  draft: PolicyDraft;
  /**
   * Expects the whole draft, not a part: callers here spread the old one so that the field they do
   * not touch survives.
   */
  onChange: (draft: PolicyDraft) => void;
  onAct: (act: PartnerAct) => void;
};

/** The next version of what partners get for a business, month by month. */
export default function PolicyEditor({ draft, onChange, onAct }: PolicyEditorProps) {
  const styles = useStyles();
  const { activeFrom, months } = draft;
  return (
    <SectionCard>
      <AppInput
        label={localizedCopy('adminPartners.activeFrom')}
        value={activeFrom}
        autoCapitalize="none"
        autoCorrect={false}
        onChangeText={(typed) => onChange({ ...draft, activeFrom: typed })}
      />
      {months.map((month, position) => {
        // Also read out as the name of the rate field, which has no visible label of its own.
        const label = localizedCopy('adminPartners.month', {
          month: month.monthNumber,
          from: month.fromDay,
          to: month.toDay,
        });
        // Months are only added at the end, so the month number is a stable key and the field
        // keeps its focus while typing. The change handler uses with(), which copies the array and
        // leaves the parent's draft untouched. percentInput tidies each keystroke: "12,5" becomes
        // "12.5" and "150" becomes "100".
        return (
          <View key={month.monthNumber} style={styles.month}>
            <Text style={styles.label}>{label}</Text>
            <View style={styles.rate}>
              <AppInput
                accessibilityLabel={`${label}, %`}
                value={month.percent}
                keyboardType="decimal-pad"
                onChangeText={(typed) =>
                  onChange({
                    ...draft,
                    months: months.with(position, { ...month, percent: percentInput(typed) }),
                  })
                }
              />
            </View>
            <Text style={styles.percent}>%</Text>
          </View>
        );
      })}
      <AppButton
        title={localizedCopy('adminPartners.addMonth')}
        variant="secondary"
        onPress={() => onChange({ ...draft, months: withMonthMore(months) })}
      />
      <AppButton
        title={localizedCopy('adminPartners.saveDraft')}
        onPress={() =>
          onAct({
            name: 'Policy draft',
            question: localizedCopy('adminPartners.askDraft'),
            // Rates are converted here: "12.5" is sent as 1250 basis points and an empty field as
            // 0.
            send: (_, token) =>
              createPartnerPolicy({ activeFrom, commissionMonths: monthsToSend(months) }, token),
          })
        }
      />
    </SectionCard>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  month: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  percent: { fontSize: typography.fontSize.sm, color: colors.text },
  label: { flex: 1, fontSize: typography.fontSize.sm, color: colors.text },
  rate: { width: 92 },
}));
