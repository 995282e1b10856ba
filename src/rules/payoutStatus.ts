/** "waiting" is for the seller's payout details. */
export type PayoutOutcome = 'released' | 'waiting' | 'held' | 'failed' | 'processing';

const OUTCOMES: Record<string, PayoutOutcome> = {
  success: 'released',
  paid: 'released',
  available: 'released',
  waiting: 'waiting',
  held: 'held',
  failed: 'failed',
  refunded: 'failed',
  reversed: 'failed',
};

/** What the state of a payout, in any letter case, means for the person who released it. */
export function payoutOutcome(status: string | null | undefined): PayoutOutcome {
  const key = status?.toLowerCase() ?? '';
  return Object.hasOwn(OUTCOMES, key) ? OUTCOMES[key]! : 'processing';
}
