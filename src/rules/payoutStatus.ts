export type PayoutOutcome = 'released' | 'held' | 'failed' | 'processing';

const OUTCOMES: Record<string, PayoutOutcome> = {
  success: 'released',
  paid: 'released',
  available: 'released',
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
