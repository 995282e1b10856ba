import { send } from './core/send';
import { sendSurely } from './core/sendSurely';

export type AccountRecoveryDecision = 'APPROVE' | 'NEEDS_MORE_INFORMATION' | 'REJECT';

export type StartKeyIssueReply = {
  /** The temporary PIN itself: shown once, and kept nowhere. */
  startKey: string;
  expiresAt: string;
  signature: { id: string };
};

type Review = {
  ticketNumber: string;
  reason: string;
  /** By what the person was recognised. */
  verificationChecks: string[];
};

/** Decides whether somebody who lost their numbers gets an account back. */
export async function reviewAccountRecovery({
  ticketNumber,
  ...review
}: Review & { accountId: string; decision: AccountRecoveryDecision }): Promise<void> {
  const attempt = () =>
    send('POST', `/phone-aliases/admin/recovery/${encodeURIComponent(ticketNumber)}/review`, review);
  await sendSurely(attempt);
}

/** Replaces a forgotten PIN by a temporary one; `rotate` also replaces one that was issued before. */
export function issueAccountStartKey({
  ticketNumber,
  ...issue
}: Review & { rotate: boolean }): Promise<StartKeyIssueReply> {
  return send('POST', `/phone-aliases/admin/start-key/${encodeURIComponent(ticketNumber)}/issue`, issue);
}
