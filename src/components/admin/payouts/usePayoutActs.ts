/*
 * Supplies the approve, reject and release decisions for one side's payouts. Each decision first
 * opens an alert through ask; only the chosen answer starts run, which gets the record's id, the
 * work to do and a failure handler. The work sends the request and then awaits reload, so the desk
 * is read again after the server has accepted the decision. The side picks the API calls and the
 * copy keys, and busy is passed on for the rows to lock their buttons.
 */
import { ApiError } from '@/api/core/client';
import {
  approveAgentWithdrawal,
  approveSellerWithdrawal,
  rejectAgentWithdrawal,
  rejectSellerWithdrawal,
  releaseHeldAgentEarning,
  type VerificationMethod,
} from '@/api/earnings';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert, type AlertButton } from '@/platform/alerts';

export type PayoutSide = 'seller' | 'agent';

/**
 * Both sides' functions are called with the same arguments, so a replacement must keep that shape.
 * Releasing a held earning exists for agents only and stays outside this table.
 */
const WITHDRAWALS = {
  seller: { approve: approveSellerWithdrawal, reject: rejectSellerWithdrawal, person: 'Customer' },
  agent: { approve: approveAgentWithdrawal, reject: rejectAgentWithdrawal, person: 'Agent' },
};

/**
 * Derived from the hook, so the rows' props follow when a decision is added or changes its
 * parameters.
 */
export type PayoutActs = ReturnType<typeof usePayoutActs>;

/** What administrators decide about one side's money; each asks before it acts. */
export function usePayoutActs(side: PayoutSide, reload: () => Promise<unknown>) {
  const { busy, run } = useAction();
  const { approve, reject, person } = WITHDRAWALS[side];

  // Builds the error handler for one decision. A 409 starts a reload without waiting for it, so
  // the failure is told at once while the desk catches up; other errors leave the desk as it is.
  const failing = (title: CopyKey, otherwise: CopyKey) => (error: unknown) => {
    // Somebody else was faster: the desk shows what they decided.
    if (error instanceof ApiError && error.status === 409) void reload();
    return tellFailure(title, otherwise)(error);
  };

  const approveBy = (id: string, method: VerificationMethod) =>
    run(
      id,
      async () => {
        const way = method === 'PHONE_VERIFIED' ? 'phone' : 'text';
        // Sent with the method as a written record of the check: an agent checked by phone gives
        // "Agent identity confirmed by phone before withdrawal approval."
        const note = `${person} identity confirmed by ${way} before withdrawal approval.`;
        const { releaseStarted, approvalCount = 0, requiredApprovals = 0 } = await approve(id, method, note);
        await reload();
        // Only an explicit false means that the approval was saved without starting the release; a
        // response lacking the field ends quietly like a started one.
        if (releaseStarted !== false) return;
        // Handed back to run as a function instead of being shown here, after the reload. With one
        // approval out of two, the message receives 1 and 2.
        return () =>
          showAlert(
            localizedCopy('payoutDesk.approvalSaved'),
            localizedCopy('payoutDesk.approvalSavedMessage', { v0: approvalCount, v1: requiredApprovals }),
          );
      },
      failing(`payoutDesk.${side}.approveFailed`, `payoutDesk.${side}.notApproved`),
    );

  return {
    busy,

    // The answer to the alert doubles as the verification method, so nothing is sent until the
    // administrator says how the person was checked.
    approveWithdrawal: (id: string, about: string) =>
      ask(about, `payoutDesk.${side}.approveTitle`, `payoutDesk.${side}.approveMessage`, [
        { text: localizedCopy('payoutDesk.byPhone'), onPress: () => void approveBy(id, 'PHONE_VERIFIED') },
        { text: 'SMS/TEXT', onPress: () => void approveBy(id, 'TEXT_VERIFIED') },
      ]),

    rejectWithdrawal: (id: string, about: string) =>
      ask(about, `payoutDesk.${side}.rejectTitle`, `payoutDesk.${side}.rejectMessage`, [
        {
          text: localizedCopy('payoutDesk.reject'),
          style: 'destructive',
          onPress: () =>
            void run(
              id,
              async () => {
                await reject(id, 'Rejected by authorized admin.');
                await reload();
              },
              side === 'seller'
                ? failing('payoutDesk.seller.rejectTitle', 'payoutDesk.seller.notRejected')
                : failing('payoutDesk.agent.approveFailed', 'payoutDesk.agent.notApproved'),
            ),
        },
      ]),

    // Needs the transaction id besides the earning's id, since the API call takes both together
    // with a fixed reason.
    releaseEarning: (id: string, transactionId: string, about: string) =>
      ask(about, 'payoutDesk.releaseTitle', 'payoutDesk.releaseMessage', [
        {
          text: localizedCopy('payoutDesk.release'),
          onPress: () =>
            void run(
              id,
              async () => {
                const reason = 'Admin verified that the assigned agent completed the delivery service.';
                await releaseHeldAgentEarning(id, transactionId, reason);
                await reload();
              },
              failing('payoutDesk.releaseFailed', 'payoutDesk.notReleased'),
            ),
        },
      ]),
  };
}

/** `about` says how much of whose money it is. */
const ask = (about: string, title: CopyKey, message: CopyKey, answers: AlertButton[]) =>
  showAlert(localizedCopy(title), `${about}\n\n${localizedCopy(message)}`, [
    { text: localizedCopy('lit.fb5baf591a'), style: 'cancel' },
    ...answers,
  ]);
