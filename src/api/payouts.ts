import { payoutOutcome, type PayoutOutcome } from '@/rules/payoutStatus';

import { apiRequest } from './core/client';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';

const PAUSE_BETWEEN_READS_MS = 5_000;

type SellerPayoutReply = { payout?: { status?: string } };

/** Pays the seller. Every release of one transaction carries one key, whoever repeats it. */
export function releaseSellerPayment(transactionId: string): Promise<{ status?: string }> {
  return send('POST', `${payoutPath(transactionId)}/release`, {}, `seller_release_${transactionId}`);
}

export function getSellerPayoutStatus(transactionId: string): Promise<SellerPayoutReply> {
  return apiRequest(`${payoutPath(transactionId)}/status`);
}

/** The first final state of the payout, or "processing" when the time is up. */
export async function waitForSellerPayout(
  transactionId: string,
  limitMs = 90_000,
): Promise<SellerPayoutReply> {
  const start = Date.now();
  do {
    const reply = await getSellerPayoutStatus(transactionId);
    if (payoutOutcome(reply.payout?.status) !== 'processing') return reply;
    await new Promise((resolve) => setTimeout(resolve, PAUSE_BETWEEN_READS_MS));
  } while (Date.now() - start < limitMs);
  return { payout: { status: 'processing' } };
}

/** Pays the seller, and tells how the payout stands at once. */
export async function startPayout(transactionId: string): Promise<PayoutOutcome> {
  const { status } = await sendSurely(
    () => releaseSellerPayment(transactionId),
    async () => {
      const { payout } = await getSellerPayoutStatus(transactionId);
      return payout?.status ? payout : null;
    },
  );
  return payoutOutcome(status);
}

/** Pays the seller and follows the payout to its end, or to the end of the buyer's patience ("processing"). */
export async function releaseAndFollowPayout(transactionId: string): Promise<PayoutOutcome> {
  const outcome = await startPayout(transactionId);
  if (outcome !== 'processing') return outcome;
  // The buyer's word has been taken: a read that fails says nothing against it.
  const reply = await waitForSellerPayout(transactionId).catch(() => null);
  return payoutOutcome(reply?.payout?.status);
}

function payoutPath(transactionId: string) {
  return `/payouts/seller/${encodeURIComponent(transactionId)}` as const;
}
