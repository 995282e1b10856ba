/*
 * A form to ask for overtime on a given day. Sending checks the minutes and the reason, asks for
 * confirmation, sends the request, then goes back to the work screen and says it was saved. While
 * that runs, busy locks the inputs and the send button.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { requestEmployeeOvertime } from '@/api/work';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import ButtonRow from '@/components/ButtonRow';
import Card from '@/components/Card';
import Screen from '@/components/Screen';
import EmployeeWorkspaceHeader, { backToWork } from '@/components/work/EmployeeWorkspaceHeader';
import { useSentOnce } from '@/components/work/useSentOnce';
import { useWorkAction } from '@/components/work/useWorkAction';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr } from '@/hooks/navigation';
import { tellFailureAs } from '@/hooks/tell';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isReason, wholeAmount } from '@/rules/work';
import { themedStyles } from '@/theme/themedStyles';

export default function EmployeeOvertimeScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { busy, decide } = useWorkAction();
  const fields = useFieldFocus<'minutes' | 'reason'>();
  // Requests go out through this wrapper and not by calling requestEmployeeOvertime directly.
  const sendOnce = useSentOnce('employee-ot', requestEmployeeOvertime);
  // The function itself is passed, so React runs it for the first render and not again. A form
  // left open past midnight keeps the day it started with, unless the employee edits it.
  const [dateKey, setDateKey] = useState(localToday);
  const [minutes, setMinutes] = useState('');
  const [reason, setReason] = useState('');
  const title = t('hr.compensation.overtimeTitle');

  function send() {
    const requestedMinutes = wholeAmount(minutes);
    // Zero minutes are refused just like text that wholeAmount cannot turn into a number, since
    // both are falsy.
    if (!requestedMinutes || !isReason(reason)) {
      // Minutes come first: if both fields are wrong, the minutes are the ones pointed out. The
      // message is the same either way.
      const wrong = requestedMinutes ? 'reason' : 'minutes';
      return fields.refuseAs(wrong, title, t('hr.compensation.overtimeInvalidRequest'));
    }
    void decide(
      'send',
      {
        title,
        message: localizedCopy('work.confirmOvertime', { v0: requestedMinutes, v1: dateKey }),
        confirmText: localizedCopy('work.sendRequest'),
      },
      async () => {
        // The reason is trimmed here, so the input keeps the text as typed if sending fails.
        await sendOnce({ dateKey, requestedMinutes, reason: reason.trim() });
        // Returned as a function so that leaving and the notice wait until the request has gone
        // through. A failed request never gets this far and is told through tellFailureAs instead.
        return () => {
          backToWork();
          showAlert(title, t('hr.compensation.overtimeRequestSaved'));
        };
      },
      tellFailureAs(title, t('hr.compensation.overtimeRequestError')),
    );
  }

  return (
    <Screen>
      <EmployeeWorkspaceHeader title={title} />
      <Card style={styles.form}>
        <AppInput
          label={t('hr.compensation.datePlaceholder')}
          autoCapitalize="none"
          value={dateKey}
          editable={!busy}
          onChangeText={setDateKey}
        />
        <AppInput
          ref={fields.of('minutes')}
          label={t('hr.compensation.minutesPlaceholder')}
          keyboardType="number-pad"
          value={minutes}
          editable={!busy}
          onChangeText={setMinutes}
        />
        <AppInput
          ref={fields.of('reason')}
          label={t('hr.compensation.reasonPlaceholder')}
          multiline
          value={reason}
          editable={!busy}
          onChangeText={setReason}
        />
        <ButtonRow>
          <AppButton
            variant="secondary"
            title={t('common.actions.cancel')}
            onPress={() => instantBackOr('/work/requests')}
          />
          <AppButton
            title={t(busy ? 'hr.compensation.saving' : 'hr.compensation.sendRequest')}
            disabled={busy !== null}
            onPress={send}
          />
        </ButtonRow>
        <Text style={styles.hint}>{t('hr.compensation.overtimeHint')}</Text>
      </Card>
    </Screen>
  );
}

/** The day on the phone's own calendar, as in "2026-01-31". */
function localToday(): string {
  const now = new Date();
  const twoDigits = (part: number) => String(part).padStart(2, '0');
  // getMonth counts from 0, hence the 1 added, and padding keeps two digits: 5 January 2026 gives
  // "2026-01-05". The parts are local on purpose of the calendar day; toISOString would use UTC,
  // which at 01:00 in a UTC+3 zone is still the day before.
  return `${now.getFullYear()}-${twoDigits(now.getMonth() + 1)}-${twoDigits(now.getDate())}`;
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  form: { gap: spacing.md },
  hint: { fontSize: typography.fontSize.xs, lineHeight: typography.lineHeight.xs, color: colors.textMuted },
}));
