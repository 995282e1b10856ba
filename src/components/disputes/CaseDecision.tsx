/*
 * Lets staff settle an open dispute. A button unfolds the list of decisions, and pressing one only
 * stores it in pending, which opens a dialog with the matching question. Confirming runs confirm
 * and then decide, which sends the decision under an idempotency key, clears the local state and
 * calls onDecided. A resolved dispute shows the closing notice in place of all this.
 */
import { useRef, useState } from 'react';

import { sendSurely } from '@/api/core/sendSurely';
import { uniqueKey } from '@/api/core/uniqueKey';
import { applyAdminDecision, type Dispute, type DisputeFacts } from '@/api/disputes';
import AppButton from '@/components/AppButton';
import AppConfirmDialog, { type ConfirmationTone } from '@/components/AppConfirmDialog';
import Revealed from '@/components/Revealed';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { spacing } from '@/theme';

import { ClosedNotice } from './CaseSummary';

/**
 * The action is what goes to the API, and it also selects the reminder and the look of the button.
 * The CopyKey fields are keys, not texts: they are looked up while drawing.
 */
type Decision = {
  action: string;
  button: CopyKey;
  title: CopyKey;
  message: CopyKey;
  confirm: CopyKey;
  tone: ConfirmationTone;
};

/**
 * The buttons appear in this order. As action is a plain string, the type checker does not notice
 * when an entry here and a case in reminderOf drift apart: the decision would then be asked about
 * without its reminder.
 */
const DECISIONS: Decision[] = [
  {
    action: 'request_info',
    button: 'lit.1c75445710',
    title: 'lit.665bd79fd3',
    message: 'lit.2716ab8127',
    confirm: 'lit.3882fa8d96',
    tone: 'warning',
  },
  {
    action: 'approve_refund',
    button: 'lit.8166b054c8',
    title: 'lit.5d409e68ce',
    message: 'lit.3badfb3826',
    confirm: 'lit.8166b054c8',
    tone: 'danger',
  },
  {
    action: 'release_payment',
    button: 'lit.615ff5a67e',
    title: 'lit.2848a256e2',
    message: 'lit.a20bd33589',
    confirm: 'lit.615ff5a67e',
    tone: 'success',
  },
  {
    action: 'reject_claim',
    button: 'lit.de21e989fd',
    title: 'lit.8a352936da',
    message: 'lit.fe2db552e0',
    confirm: 'lit.de21e989fd',
    tone: 'danger',
  },
  {
    action: 'resolve_case',
    button: 'lit.ca703e56ab',
    title: 'lit.320eb7a1c8',
    message: 'lit.9a11cf925d',
    confirm: 'lit.ca703e56ab',
    tone: 'warning',
  },
];

/**
 * Joins up to three paragraphs with an empty line between them; filter(Boolean) drops those that
 * do not apply. For reject_claim on a case that has been closed before and whose seller is unpaid,
 * all three appear. For request_info without facts, only the message is left.
 */
const questionOf = ({ action, message }: Decision, { facts }: Dispute) =>
  [
    localizedCopy(message),
    facts?.hasBeenClosed && localizedCopy('disputeCase.hasBeenClosed'),
    reminderOf(action, facts),
  ]
    .filter(Boolean)
    .join('\n\n');

/** What may make another decision the better one. */
function reminderOf(action: string, facts: DisputeFacts | undefined): string | null {
  switch (action) {
    case 'approve_refund':
      // The money goes from the seller: what they have sent should not be lost to them, too.
      return facts?.sentAt ? localizedCopy('disputeCase.goodsFirst') : null;
    case 'release_payment':
      // The copy names another button, so it is filled with the label key of resolve_case: the
      // words in the reminder stay the same as those on the button.
      return facts?.hasNewerVersion
        ? localizedCopy('disputeCase.newerVersion', { look: localizedCopy('lit.ca703e56ab') })
        : null;
    case 'reject_claim':
    case 'resolve_case':
      // Unknown facts count as "not paid" here, so the reminder is shown, while the two cases
      // above stay silent without facts. The key for pay is the button label of release_payment.
      return facts?.sellerPaidAt
        ? null
        : localizedCopy('disputeCase.goesOn', { pay: localizedCopy('lit.615ff5a67e') });
    default:
      return null;
  }
}

type CaseDecisionProps = { dispute: Dispute; mayDecide: boolean; onDecided: () => void };

/** Where the money of a disputed transaction goes. Each decision is asked about once more. */
export default function CaseDecision({ dispute, mayDecide, onDecided }: CaseDecisionProps) {
  const { busy, run } = useAction();
  const [expanded, setExpanded] = useState(false);
  const [pending, setPending] = useState<Decision | null>(null);

  // Until an answer has come, another press means the same request. After it, people are asked anew.
  const unanswered = useRef<Record<string, string>>({});

  async function decide({ action }: Decision) {
    // The key is made outside send, so each call of send for this press carries the same one. Keys
    // are kept per action: after a failed approve_refund, pressing it again reuses its key, while
    // reject_claim gets its own.
    const idempotencyKey = (unanswered.current[action] ??= uniqueKey(`decision_${action}`));
    const send = async () => {
      await applyAdminDecision({ dispute, action, idempotencyKey });
      return true;
    };
    await sendSurely(send);
    // Reached only when sendSurely has not thrown. After a failure the key is still held and
    // pending is still set, so the dialog stays open for another try with the same key.
    delete unanswered.current[action];
    setPending(null);
    setExpanded(false);
    onDecided();
    const { title, message } = TRUST_LANGUAGE.decisionSaved;
    return () => showAlert(title, message);
  }

  function confirm() {
    if (!pending) return;
    // The dialog hangs on pending alone, so it can still be open when mayDecide turns false. This
    // check then closes it and tells the person why, and nothing is sent.
    if (!mayDecide) {
      setPending(null);
      return tell('lit.d8d94bb841', 'lit.643840bf5e');
    }
    void run('decide', () => decide(pending), tellFailure('lit.3144f73396', 'deep.7e1f4d96ea0e'));
  }

  // Must stay below the hooks, which have to run on every render. When the dispute turns resolved
  // while the dialog is open, the notice replaces the dialog as well.
  if (dispute.status === 'resolved') return <ClosedNotice dispute={dispute} />;
  return (
    <>
      {mayDecide ? (
        <AppButton
          title={localizedCopy(expanded ? 'lit.ea04193f1a' : 'lit.d52e927542')}
          variant={expanded ? 'ghost' : 'primary'}
          onPress={() => setExpanded(!expanded)}
        />
      ) : null}
      {mayDecide && expanded ? (
        <Revealed when={expanded} style={{ gap: spacing.md }}>
          {DECISIONS.map((decision) => (
            <AppButton
              key={decision.action}
              title={localizedCopy(decision.button)}
              variant={decision.action === 'approve_refund' ? 'quietDanger' : 'secondary'}
              onPress={() => setPending(decision)}
            />
          ))}
        </Revealed>
      ) : null}
      {pending ? (
        <AppConfirmDialog
          visible
          title={localizedCopy(pending.title)}
          message={questionOf(pending, dispute)}
          confirmLabel={localizedCopy(pending.confirm)}
          tone={pending.tone}
          irreversible={pending.action !== 'request_info'}
          loading={busy !== null}
          onConfirm={confirm}
          onCancel={() => setPending(null)}
        />
      ) : null}
    </>
  );
}
