/*
 * Shows the form on which a recovery claim is decided: the account id, the checks and the reason,
 * then one button for each decision. The form values, their setters and the decision call come
 * from the access object, so this component holds no state of its own. The account's marks appear
 * only while the typed id, trimmed, equals the one on the ticket.
 */
import type { PreloginSupportCase } from '@/api/support';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import ButtonRow from '@/components/ButtonRow';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy } from '@/content/localizedCopy';

import OwnerMarks from './OwnerMarks';
import type { useAccountAccess } from './useAccountAccess';

type AccountRecoveryReviewProps = {
  /**
   * When recoveryAccountId is undefined, the id field explains it in its helper text and the marks
   * stay hidden, because typed text never equals undefined.
   */
  ticket: PreloginSupportCase;
  /**
   * The hook is called by the parent, so the typed text and the running decision belong to the
   * parent.
   */
  access: ReturnType<typeof useAccountAccess>;
};

/** Decides on a claim to an account whose numbers are lost. */
export default function AccountRecoveryReview({ ticket, access }: AccountRecoveryReviewProps) {
  const { permitted, busy, form, review } = access;
  // Without permission the warning replaces the whole form, so there is no button from which
  // review could be called.
  if (!permitted) {
    return (
      <TrustNotice
        tone="warning"
        title={localizedCopy('lit.2c6a44539c')}
        message={localizedCopy('lit.dcc8b9e279')}
      />
    );
  }
  // busy is null or names the decision under way. Any name locks the fields and all three buttons,
  // but only the matching button shows as loading: with 'REJECT', approve is disabled without a
  // loading sign.
  const editable = busy === null;
  return (
    <>
      <TrustNotice
        tone="warning"
        title={localizedCopy('lit.b0cf2332b0')}
        message={localizedCopy('lit.c063ce207f')}
      />
      <AppInput
        ref={form.refOf('accountId')}
        label={localizedCopy('lit.1cc3704250')}
        value={form.accountId}
        autoCapitalize="none"
        autoCorrect={false}
        editable={editable}
        helperText={ticket.recoveryAccountId ? undefined : localizedCopy('support.noSuchNumbers')}
        onChangeText={form.setAccountId}
      />
      {form.accountId.trim() === ticket.recoveryAccountId ? (
        <OwnerMarks account={ticket.claimedAccount} hints={['support.askOwner']} />
      ) : null}
      <AppInput
        ref={form.refOf('checks')}
        label={localizedCopy('lit.b0f806e879')}
        value={form.checks}
        multiline
        editable={editable}
        onChangeText={form.setChecks}
      />
      <AppInput
        ref={form.refOf('reason')}
        label={localizedCopy('lit.e6c9fb24c1')}
        value={form.reason}
        multiline
        editable={editable}
        onChangeText={form.setReason}
      />
      <AppButton
        title={localizedCopy('lit.2ff5be1787')}
        loading={busy === 'APPROVE'}
        disabled={!editable}
        onPress={() => void review('APPROVE')}
      />
      <ButtonRow>
        <AppButton
          title={localizedCopy('lit.40c5a5dedb')}
          variant="danger"
          size="sm"
          loading={busy === 'REJECT'}
          disabled={!editable}
          onPress={() => void review('REJECT')}
        />
        <AppButton
          title={localizedCopy('lit.85f86e19ee')}
          variant="secondary"
          size="sm"
          loading={busy === 'NEEDS_MORE_INFORMATION'}
          disabled={!editable}
          onPress={() => void review('NEEDS_MORE_INFORMATION')}
        />
      </ButtonRow>
    </>
  );
}
