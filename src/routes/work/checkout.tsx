/*
 * Ends an employee's working day. The screen reads today's record and opens the form when
 * check-out is allowed and there is something to hand in: a report template or actions the system
 * counted. Otherwise it says why not, or shows the loading state. Finishing runs in a fixed order:
 * check the fields, ask for confirmation, check out, load today's record again, then go back to
 * the work screen.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { checkOutEmployee, type EmployeeReportField, type EmployeeToday } from '@/api/work';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import EmployeeWorkspaceHeader, { backToWork } from '@/components/work/EmployeeWorkspaceHeader';
import { useToday } from '@/components/work/useToday';
import { useWorkAction } from '@/components/work/useWorkAction';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailureAs } from '@/hooks/tell';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { reportFrom } from '@/rules/work';
import { themedStyles } from '@/theme/themedStyles';

export default function EmployeeCheckoutScreen() {
  const { t } = useContentConfig();
  const title = t('hr.work.finishDayTitle');
  const { data: today, loading, error, refreshing, reload } = useToday(title, { onReturn: 'stay' });
  // Compared with true, so a missing record, workday or flag counts as not ready.
  const ready = today?.workday?.canCheckOut === true;
  // Either one is enough. An empty template with a count of 0 falls through to the notice that no
  // report is configured.
  if (today && ready && (today.reportTemplate?.length || recordedActions(today))) {
    return <ReportForm today={today} renewToday={reload} />;
  }
  return (
    <Screen>
      <EmployeeWorkspaceHeader title={title} />
      {today ? (
        <EmptyList
          icon={ready ? '📝' : '⏳'}
          title={t(
            ready
              ? 'hr.work.reportNotConfigured'
              : today.workday?.state === 'CLOSED'
                ? 'hr.work.workEnded'
                : 'hr.work.checkoutNotReady',
          )}
        />
      ) : (
        <LoadState
          loading={loading}
          error={error}
          refreshing={refreshing}
          reload={reload}
          failedTitle={t('hr.work.loadError')}
        />
      )}
    </Screen>
  );
}

/** What the system itself saw takes the place of the role's report. */
const recordedActions = ({ systemActivitySummary }: EmployeeToday) =>
  Number(systemActivitySummary?.total) || 0;

type ReportFormProps = { today: EmployeeToday; renewToday: () => Promise<void> };

/**
 * Has two faces. With recorded actions it shows their summary and an optional note; without them
 * it shows one input for each template field. Both end in the same finishDay.
 */
function ReportForm({ today, renewToday }: ReportFormProps) {
  const { t } = useContentConfig();
  const title = t('hr.work.finishDayTitle');
  const { busy, decide } = useWorkAction();
  const fields = useFieldFocus<string>();
  // Holds just the fields the employee has changed, by field id. Saved values stay in today's
  // record and are joined in by valueOf.
  const [typed, setTyped] = useState<Readonly<Record<string, string>>>({});
  const [extraNote, setExtraNote] = useState('');
  const styles = useStyles();

  const recorded = recordedActions(today);
  // A count above zero empties the template, so finishDay has no fields to check and the role's
  // report is not asked for. For example, a total of 3 gives an empty list, while a missing total
  // becomes NaN, then 0, and the template stays.
  const template = recorded ? [] : (today.reportTemplate ?? []);
  // Typed text wins over the saved metric, even when it is empty. If 12 was saved, the field
  // starts as "12"; once cleared it stays '' because ?? passes over null and undefined but not
  // over an empty string. Using || here would bring the 12 back.
  const valueOf = ({ id }: EmployeeReportField) => typed[id] ?? String(today.dailyReport?.metrics[id] ?? '');

  function finishDay() {
    // The values are built from the template and not from typed, so saved figures the employee
    // left untouched are checked and sent too.
    const report = reportFrom(
      template,
      Object.fromEntries(template.map((field) => [field.id, valueOf(field)])),
    );
    // reportFrom answers with either a wrong field or the metrics. This test tells the two apart,
    // and report.metrics can be read below because the wrong case has returned.
    if ('wrong' in report) {
      const { id, label } = report.wrong;
      const message = report.missing
        ? `${t('hr.work.reportRequired')} ${label}`
        : `${label}: ${t('hr.work.numberRequired')}`;
      // Leaves before decide, so a faulty report never reaches the confirmation.
      return fields.refuseAs(id, title, message);
    }
    void decide(
      'finish',
      {
        title,
        message: localizedCopy('work.confirmFinish'),
        confirmText: localizedCopy('work.finishWork'),
      },
      async () => {
        // The note has its input in RecordedWork, so a report filled in from the template normally
        // sends an empty one.
        await checkOutEmployee({ metrics: report.metrics, extraNote: extraNote.trim() });
        // Comes after the check-out so that the record read again is the one with the day closed.
        // If either call throws, backToWork is not returned.
        await renewToday();
        // Handed back uncalled, for decide to run once the work is done.
        return backToWork;
      },
      tellFailureAs(title, t('hr.work.closeDayError')),
    );
  }

  return (
    <Screen
      footer={
        <PrimaryButton
          title={t(busy ? 'hr.work.closingDay' : 'hr.work.finishDayAction')}
          disabled={busy !== null}
          onPress={finishDay}
        />
      }
    >
      <EmployeeWorkspaceHeader title={title} />
      {recorded ? (
        <RecordedWork today={today} note={extraNote} onChangeNote={setExtraNote} />
      ) : (
        <Card style={styles.form}>
          {template.map((field) => (
            <AppInput
              key={field.id}
              ref={fields.of(field.id)}
              label={`${field.label}${field.required ? ' *' : ''}`}
              placeholder={field.unit || t('hr.work.reportValue')}
              keyboardType={field.type === 'NUMBER' ? 'decimal-pad' : 'default'}
              multiline={field.type === 'TEXT'}
              value={valueOf(field)}
              editable={!busy}
              onChangeText={(text) => setTyped((held) => ({ ...held, [field.id]: text }))}
            />
          ))}
        </Card>
      )}
    </Screen>
  );
}

/**
 * The note lives in ReportForm, since finishDay there has to send it; this card shows it and
 * passes changes up.
 */
type RecordedWorkProps = { today: EmployeeToday; note: string; onChangeNote: (note: string) => void };

function RecordedWork({ today, note, onChangeNote }: RecordedWorkProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <Card style={styles.form}>
      <Text style={styles.label}>{t('hr.work.systemActivitySummary')}</Text>
      {today.systemActivitySummary?.lines.map((line) => (
        <Text key={line} style={styles.line}>
          • {line}
        </Text>
      ))}
      <Text style={styles.total}>{t('hr.work.systemActivityTotal', { count: recordedActions(today) })}</Text>
      <AppInput
        label={t('hr.work.extraNoteLabel')}
        placeholder={t('hr.work.extraNotePlaceholder')}
        multiline
        value={note}
        onChangeText={onChangeNote}
      />
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  form: { gap: spacing.md },
  label: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
  line: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  total: { fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
