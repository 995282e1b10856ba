/*
 * Shows the form for one kind of request and sends it after a confirmation. The kind decides the
 * fields: a sum and a reason for money; days, a start and a reason for leave; a message for the
 * rest. Texts are held as typed until send, where requestFrom turns them into a request or names
 * the field that is wrong. Then decide asks the employee, and only a yes reaches sendOnce. After a
 * failure the texts are still there for another try.
 */
import { useState } from 'react';

import { createEmployeeRequest } from '@/api/work';
import AppButton from '@/components/AppButton';
import AppInput, { type AppInputProps } from '@/components/AppInput';
import ButtonRow from '@/components/ButtonRow';
import Card from '@/components/Card';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr } from '@/hooks/navigation';
import { tellFailureAs } from '@/hooks/tell';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isMoneyRequest, requestFrom, type RequestTexts, type RequestType } from '@/rules/work';
import { spacing } from '@/theme';

import EmployeeWorkspaceHeader, { backToWork } from './EmployeeWorkspaceHeader';
import { requestTitle } from './requestTexts';
import { useSentOnce } from './useSentOnce';
import { useWorkAction } from './useWorkAction';

/**
 * Each field is a string from the start, so the inputs are controlled from the first render.
 * Fields that a kind does not show simply stay as they are here.
 */
const EMPTY: RequestTexts = { amount: '', reason: '', message: '', days: '', start: '' };

/** Asks for an advance, a loan or leave, or says something to the employer. */
export default function RequestForm({ type }: { type: RequestType }) {
  const { t } = useContentConfig();
  const [texts, setTexts] = useState(EMPTY);
  const { busy, decide } = useWorkAction();
  const fields = useFieldFocus<keyof RequestTexts>();
  // Belongs to this opened form: each try from it carries the same requestId, even when the texts
  // were corrected in between.
  const sendOnce = useSentOnce('employee-request', createEmployeeRequest);
  const title = t('hr.requests.title');
  const leave = type === 'LEAVE';
  const money = isMoneyRequest(type);
  const backToMenu = () => instantBackOr('/work/requests');

  function send() {
    // Gives either wrong, the name of the field to refuse, or request, the values to send. Nothing
    // is asked or sent in the first case.
    const asked = requestFrom(type, texts);
    if ('wrong' in asked) {
      const message = money
        ? t('hr.requests.invalidFinancial')
        : leave
          ? localizedCopy('work.leaveInvalid')
          : t('hr.requests.invalidMessage');
      return fields.refuseAs(asked.wrong, title, message);
    }
    // Only the question for a leave uses these two.
    const { requestedDays, requestedStartDateKey } = asked.request;
    void decide(
      'send',
      {
        title: leave ? localizedCopy('lang.hr.requestLeave') : title,
        message: leave
          ? localizedCopy('work.confirmLeave', { v0: requestedDays, v1: requestedStartDateKey })
          : localizedCopy('work.confirmRequest'),
        confirmText: localizedCopy('work.sendRequest'),
      },
      async () => {
        // The request was built before the question, so what goes out is what was confirmed. When
        // sendOnce throws, the function below is never returned, and the form is not left.
        await sendOnce(asked.request);
        return () => {
          backToWork();
          showAlert(title, t('hr.requests.requestSaved'));
        };
      },
      tellFailureAs(title, t('hr.requests.requestError')),
    );
  }

  // Ties an input to its text by name, so that typing, the refusal of a field and the lock while
  // sending work alike for all of them.
  const field = (name: keyof RequestTexts): AppInputProps => ({
    ref: fields.of(name),
    value: texts[name],
    editable: !busy,
    // Builds on the held state and not on the texts of the last render, so that two changes in
    // quick succession cannot undo each other.
    onChangeText: (text) => setTexts((held) => ({ ...held, [name]: text })),
  });

  return (
    <Screen>
      <EmployeeWorkspaceHeader title={requestTitle(t, type)} parent={{ title, onPress: backToMenu }} />
      <Card style={{ gap: spacing.md }}>
        {money ? (
          <AppInput {...field('amount')} label={t('hr.requests.amount')} keyboardType="number-pad" />
        ) : null}
        {leave ? (
          <>
            <AppInput
              {...field('days')}
              label={t('hr.requests.leaveDaysPlaceholder')}
              keyboardType="number-pad"
            />
            <AppInput
              {...field('start')}
              label={t('hr.requests.leaveStartDatePlaceholder')}
              autoCapitalize="none"
            />
          </>
        ) : null}
        {money || leave ? (
          <AppInput
            {...field('reason')}
            label={t(leave ? 'hr.requests.leaveReasonPlaceholder' : 'hr.requests.reason')}
            multiline
          />
        ) : (
          <AppInput {...field('message')} label={t('hr.requests.message')} multiline />
        )}
        <ButtonRow>
          <AppButton
            variant="secondary"
            title={t('common.actions.cancel')}
            disabled={busy !== null}
            onPress={backToMenu}
          />
          <AppButton
            title={t(busy ? 'hr.requests.sending' : 'hr.requests.send')}
            disabled={busy !== null}
            onPress={send}
          />
        </ButtonRow>
      </Card>
    </Screen>
  );
}
