/*
 * Lets a party to the current transaction open a dispute about it. The route component shows a
 * notice when there is no transaction; otherwise the form asks disputeClaim whether this user may
 * claim, and in which role. The button stays enabled for a user who may not, and submit then
 * answers the press with the reason. Only a claim that passes its three checks reaches open.
 */
import { useState } from 'react';

import type { Transaction } from '@/api/transactions';
import AppInput from '@/components/AppInput';
import NothingToDispute from '@/components/disputes/NothingToDispute';
import { useOpenCase } from '@/components/disputes/useOpenCase';
import WholesaleOrder from '@/components/disputes/WholesaleOrder';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import CurrentTransaction from '@/components/transactions/CurrentTransaction';
import TrustNotice from '@/components/TrustNotice';
import { deadlineText } from '@/content/deadlineText';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { disputeClaim } from '@/rules/disputes';

export default function OpenDisputeScreen() {
  const { t } = useContentConfig();
  return (
    <CurrentTransaction
      missing={
        <NothingToDispute
          title={t('dispute.open.title')}
          message={t('uiCopy.rudiKwenyeActivityFunguaMuamalaHusikaKishaK4b7ce3')}
          action={{ title: t('uiCopy.nendaActivityK89152c'), onPress: () => instantReplace('/activity') }}
        />
      }
    >
      {(transaction) => <OpenDispute transaction={transaction} />}
    </CurrentTransaction>
  );
}

/** Somebody says in their own words what is wrong with a transaction. */
function OpenDispute({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { opening, open } = useOpenCase(transaction);
  const field = useFieldFocus<'reason'>();
  const [reason, setReason] = useState('');
  const [description, setDescription] = useState('');
  // Claim and refusal are worked out on each render and not kept in state. With the clock as an
  // input, the warning gives way to the usual instructions as soon as disputeClaim stops returning
  // notYet.
  const claim = disputeClaim(transaction, currentUser, useDeadlineClock());
  // An empty refusal doesn't mean that the user may go ahead: it is also empty when there is no
  // claim at all.
  const refusal = claim?.notYet && {
    title: localizedCopy(claim.openedByRole === 'seller' ? 'lit.4606a3e73e' : 'lit.99df7dafc8'),
    message: deadlineText(claim.notYet),
  };

  function submit() {
    // This has to come first, because a missing claim leaves refusal empty and would slip through
    // the next check.
    if (!claim) return tell('lit.34dc16d0a8', 'dispute.partiesOnly');
    if (refusal) return showAlert(refusal.title, refusal.message);
    // A reason of blanks alone counts as none. The description isn't checked and may stay empty.
    if (!reason.trim()) return field.refuse('reason', 'lit.f736ee05e8', 'lit.fe430e36c0');
    const { openedByRole, caseType } = claim;
    // The reason goes out trimmed, so "  broken  " is sent as "broken", while the description goes
    // as typed.
    open(
      { openedByRole, caseType, reason: reason.trim(), description },
      tellFailure('lit.f2650d85f4', 'deep.ca307e556fdb'),
    );
  }

  // While the case is being opened the button and both fields are locked, so a second press can't
  // send it again and the text on screen stays the text that was sent.
  return (
    <Screen
      header={{ title: t('dispute.open.title') }}
      footer={
        <PrimaryButton
          title={opening ? t('uiCopy.inafunguaKe8841f') : t('dispute.open.submitButton')}
          disabled={opening}
          onPress={submit}
        />
      }
    >
      {refusal ? (
        <TrustNotice tone="warning" {...refusal} />
      ) : (
        <TrustNotice title={t('dispute.open.title')} message={t('dispute.open.instructions')} />
      )}
      {transaction.storeTypeAtOrder === 'WHOLESALE' ? <WholesaleOrder transaction={transaction} /> : null}
      <AppInput
        ref={field.of('reason')}
        label={t('uiCopy.sababuKdaf112')}
        placeholder={t('dispute.open.reasonPlaceholder')}
        value={reason}
        maxLength={200}
        editable={!opening}
        onChangeText={setReason}
      />
      <AppInput
        label={t('uiCopy.maelezoK918148')}
        placeholder={t('dispute.open.instructions')}
        value={description}
        multiline
        maxLength={3000}
        editable={!opening}
        onChangeText={setDescription}
      />
    </Screen>
  );
}
