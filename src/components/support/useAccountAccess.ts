import { useState } from 'react';

import {
  issueAccountStartKey,
  reviewAccountRecovery,
  type AccountRecoveryDecision,
  type StartKeyIssueReply,
} from '@/api/accountAccess';
import { isRefusal } from '@/api/core/client';
import { readPreloginSupportCase, type PreloginSupportCase } from '@/api/support';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useAuth } from '@/providers/AuthProvider';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { hasAdminPermission } from '@/rules/routeGroups';
import { readIdentityChecks } from '@/rules/support';

type TicketHeld = PreloginSupportCase | undefined;

/** Gives somebody their account back: to a new number, or with a temporary PIN. */
export function useAccountAccess({
  ticket,
  reload,
  setTicket,
}: {
  ticket: TicketHeld;
  reload: () => Promise<unknown>;
  setTicket: (change: (held: TicketHeld) => TicketHeld) => void;
}) {
  const { confirm } = useConfirmation();
  const { busy, run } = useAction();
  const fields = useFieldFocus<'accountId' | 'checks' | 'reason'>();
  // Only what was typed: an account that was verified by hand is not replaced by the one that the service guesses.
  const [typedAccountId, setAccountId] = useState<string | null>(null);
  const [checks, setChecks] = useState('');
  const [reason, setReason] = useState('');
  const [issued, setIssued] = useState<StartKeyIssueReply | null>(null);
  const permitted = hasAdminPermission(useAuth().currentUser, 'accountRecovery.manage');
  const accountId = typedAccountId ?? ticket?.recoveryAccountId ?? '';
  const verificationChecks = readIdentityChecks(checks);
  const words = { reason: reason.trim(), verificationChecks };

  /** Which field keeps the administrator from going on. */
  const missing = (leastChecks: number) =>
    verificationChecks.length < leastChecks
      ? 'checks'
      : words.reason.length < SHORTEST_REASON.accountRecovery
        ? 'reason'
        : null;

  async function review(decision: AccountRecoveryDecision) {
    if (!ticket) return;
    const approved = decision === 'APPROVE';
    const gap = missing(1);
    if (gap) return fields.refuse(gap, 'lit.7f4a443160', 'lit.d2a6b5899b');
    if (approved && !accountId.trim()) {
      return fields.refuse('accountId', 'lit.c5e0db2882', 'lit.038cc42177');
    }
    const agreed = await confirm({
      title: localizedCopy('lit.d84ff4418e'),
      message: localizedCopy(approved ? 'deep.72157fdca3c1' : 'lang.admin.audit.decisionRecorded'),
      confirmLabel: localizedCopy('lit.f16eb345c3'),
      cancelLabel: localizedCopy('lit.7f4981c5b5'),
      tone: decision === 'REJECT' ? 'danger' : undefined,
    });
    if (!agreed) return;
    await run(
      decision,
      async () => {
        const { id, ticketNumber, recoveryState } = ticket;
        // A colleague may have turned the claim down since this page was read, for what only they know.
        const latest = await readPreloginSupportCase(id);
        if (latest.recoveryState !== recoveryState) {
          setTicket(() => latest);
          return () => tell('lit.15497c21c1', 'support.recoveryDecided');
        }
        await reviewAccountRecovery({ ticketNumber, accountId: accountId.trim(), decision, ...words });
        await reload();
        return () => tell('lit.b0d618d59e', approved ? 'support.recoveryOpens' : 'manual.decisionSavedAudit');
      },
      (error) => {
        // It may have been decided all the same: the next try is then no surprise.
        void reload();
        return tellFailure('lit.15497c21c1', 'deep.2266e11e2e60')(error);
      },
    );
  }

  const signTicket = (startKeySignatureId: string | undefined) =>
    setTicket((held) => held && { ...held, startKeySignatureId });

  async function issueKey(rotate: boolean) {
    if (!ticket) return;
    const gap = missing(2);
    if (gap) return fields.refuse(gap, 'lit.23d445d8cd', 'lit.d83ed8683d');
    const { name, lastActivityAt } = ticket.claimedAccount ?? {};
    const whose = name && `${name}\n${localizedCopy('support.lastUsed')}: ${writtenMoment(lastActivityAt)}`;
    const agreed = await confirm({
      title: localizedCopy(rotate ? 'res.f4b422c9e882' : 'lang.admin.startKey.generateConfirm'),
      message: [whose, localizedCopy('lit.517fa0e8a5')].filter(Boolean).join('\n\n'),
      confirmLabel: localizedCopy(rotate ? 'lit.5b77896196' : 'lit.c8ef307c1d'),
      cancelLabel: localizedCopy('lit.7f4981c5b5'),
      tone: 'danger',
    });
    if (!agreed) return;
    await run(
      'key',
      async () => {
        const key = await issueAccountStartKey({ ticketNumber: ticket.ticketNumber, rotate, ...words });
        setIssued(key);
        signTicket(key.signature.id);
        await reload();
      },
      (error) => {
        // There may be a key that nobody has seen: the ticket then offers to replace it. The one on the screen shows
        // again if the ticket still carries its signature.
        if (!isRefusal(error)) signTicket(undefined);
        void reload();
        return tellFailure('lit.23d445d8cd', 'lang.admin.startKey.generateFailed')(error);
      },
    );
  }

  return {
    permitted,
    busy,
    form: { accountId, checks, reason, setAccountId, setChecks, setReason, refOf: fields.of },
    /** Lives only as long as the screen, and while it is the ticket's latest. */
    issued: issued?.signature.id === ticket?.startKeySignatureId ? issued : null,
    review,
    issueKey,
  };
}
