import type { Transaction } from '@/api/transactions';

import { readTime } from './time';
import { getTransactionType } from './transactions';

/** Why the parties may do what they may do: the key of the sentence that says so. */
export type DeadlineReason =
  | 'deadline.disputeOpen'
  | 'deep.7694638ac27d' // closed
  | 'deep.fb91aab8a2e4' // service: no completion deadline
  | 'deep.ff088e8fda83' // service: overdue
  | 'deep.892d6b4c1968' // service: time left
  | 'deep.9809b5d98fce' // service: to be reviewed, no deadline
  | 'deep.8857343711af' // service: review period over
  | 'deep.7fef4e6eadca' // service: review period running
  | 'deadline.sellerDeadlineMissing'
  | 'deep.5adfc4400ce0' // seller too late
  | 'deep.fda59fba6db0' // seller has time
  | 'deep.4a3373087ec5' // nothing to do
  | 'deadline.deliveryTimeMissing'
  | 'res.755b270616e5' // on the way
  | 'deep.567a98351e79' // late, no grace period
  | 'deep.fca7241e4b40' // grace period over
  | 'deep.a355c0208c40'; // late, grace period running

export type DeadlineStatus = {
  canBuyerRequestRefund: boolean;
  canBuyerOpenDispute: boolean;
  canSellerRequestPayment: boolean;
  /** Until the deadline that is running; 0 when none is. */
  remainingMs: number;
  reason: DeadlineReason;
};

type DeadlineFields = Pick<
  Transaction,
  | 'status'
  | 'transactionType'
  | 'sellerResponseDeadline'
  | 'expectedDeliveryDate'
  | 'buyerConfirmationDeadline'
  | 'serviceDetails'
>;

type Right = 'refund' | 'dispute' | 'payment';

/** What each party of a transaction may ask for at this moment. The deadlines themselves are the service's. */
export function getDeadlineStatus(
  transaction: DeadlineFields,
  now: Date | number = Date.now(),
): DeadlineStatus {
  const { status } = transaction;
  const left = (deadline: unknown) => {
    const time = readTime(deadline);
    return time === null ? null : time - Number(now);
  };

  if (status === 'disputed') return allow([], 'deadline.disputeOpen');
  if (status === 'completed' || status === 'refunded' || status === 'cancelled') {
    return allow([], 'deep.7694638ac27d');
  }

  if (getTransactionType(transaction) === 'service') {
    if (status === 'payment_secured') {
      const work = left(transaction.serviceDetails?.expectedCompletionAt);
      if (work === null) return allow([], 'deep.fb91aab8a2e4');
      if (work <= 0) return allow(['dispute'], 'deep.ff088e8fda83');
      return allow([], 'deep.892d6b4c1968', work);
    }
    if (status === 'awaiting_customer_confirmation') {
      const review = left(transaction.buyerConfirmationDeadline);
      if (review === null) return allow(['dispute'], 'deep.9809b5d98fce');
      if (review <= 0) return allow(['dispute', 'payment'], 'deep.8857343711af');
      return allow(['dispute'], 'deep.7fef4e6eadca', review);
    }
  }

  if (status === 'payment_secured') {
    const response = left(transaction.sellerResponseDeadline);
    if (response === null) return allow([], 'deadline.sellerDeadlineMissing');
    if (response <= 0) return allow(['refund'], 'deep.5adfc4400ce0');
    return allow([], 'deep.fda59fba6db0', response);
  }
  if (status !== 'shipped') return allow([], 'deep.4a3373087ec5');

  const delivery = left(transaction.expectedDeliveryDate);
  if (delivery === null) return allow([], 'deadline.deliveryTimeMissing');
  if (delivery > 0) return allow([], 'res.755b270616e5', delivery);
  const grace = left(transaction.buyerConfirmationDeadline);
  if (grace === null) return allow(['dispute'], 'deep.567a98351e79');
  if (grace <= 0) return allow(['dispute', 'payment'], 'deep.fca7241e4b40');
  return allow(['dispute'], 'deep.a355c0208c40', grace);
}

function allow(rights: Right[], reason: DeadlineReason, remainingMs = 0): DeadlineStatus {
  return {
    canBuyerRequestRefund: rights.includes('refund'),
    canBuyerOpenDispute: rights.includes('dispute'),
    canSellerRequestPayment: rights.includes('payment'),
    remainingMs,
    reason,
  };
}

/** "1d 4h" or "3h 20m"; the caller's own words once the time is up. */
export function formatRemainingTime(ms: number, whenExpired: string): string {
  if (ms <= 0) return whenExpired;
  const minutes = Math.floor(ms / 60_000);
  const hours = Math.floor(minutes / 60);
  return hours >= 24 ? `${Math.floor(hours / 24)}d ${hours % 24}h` : `${hours}h ${minutes % 60}m`;
}
