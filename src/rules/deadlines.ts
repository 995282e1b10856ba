/*
 * Decides from a transaction's status and deadlines what buyer and seller may ask for now, and
 * writes remaining time as text. A decision first settles disputed and closed transactions, then
 * services, then products that await the seller, then what is on its way; the first rule that fits
 * returns. Each result goes through one helper, so rights, reason and remaining time stay
 * together. Nothing is stored: the answer holds for the given moment and has to be asked for again
 * as time passes.
 */
import type { Transaction } from '@/api/transactions';

import { readTime } from './time';
import { getTransactionType } from './transactions';

/** Why the parties may do what they may do. */
export type DeadlineReason =
  | 'disputeOpen'
  | 'closed'
  | 'workWithoutDeadline'
  | 'workLate'
  | 'workRunning'
  | 'reviewWithoutDeadline'
  | 'reviewOver'
  | 'reviewRunning'
  | 'sellerWithoutDeadline'
  | 'sellerLate'
  | 'agentComing'
  | 'sellerHasTime'
  | 'nothingDue'
  | 'deliveryWithoutDate'
  | 'onTheWay'
  | 'deliveryLate'
  | 'graceOver'
  | 'graceRunning';

export type DeadlineStatus = {
  canBuyerRequestRefund: boolean;
  canBuyerOpenDispute: boolean;
  canSellerRequestPayment: boolean;
  /** Until the deadline that is running; 0 when none is. */
  remainingMs: number;
  reason: DeadlineReason;
};

/**
 * Just the fields that the decision needs. The object is also handed on whole to
 * getTransactionType, so this selection must keep covering what that function takes.
 */
type DeadlineFields = Pick<
  Transaction,
  | 'status'
  | 'transactionType'
  | 'sellerResponseDeadline'
  | 'expectedDeliveryDate'
  | 'buyerConfirmationDeadline'
  | 'serviceDetails'
  | 'deliveryStatus'
>;

type Right = 'refund' | 'dispute' | 'payment';

/** What each party of a transaction may ask for at this moment. The deadlines themselves are the service's. */
export function getDeadlineStatus(
  transaction: DeadlineFields,
  now: Date | number = Date.now(),
): DeadlineStatus {
  const { status } = transaction;
  // Milliseconds until a deadline, negative once it has passed, and null when there is no readable
  // one. Callers must test for null before comparing, because null <= 0 is true in JavaScript and
  // a missing deadline would count as expired.
  const left = (deadline: unknown) => {
    const time = readTime(deadline);
    return time === null ? null : time - Number(now);
  };

  if (status === 'disputed') return allow([], 'disputeOpen');
  if (status === 'completed' || status === 'refunded' || status === 'cancelled') {
    return allow([], 'closed');
  }

  // Services come first because they share the status payment_secured with products but run
  // against another deadline, that of the work. A service in any status not handled in this block
  // falls through to the rules below.
  if (getTransactionType(transaction) === 'service') {
    if (status === 'payment_secured') {
      const work = left(transaction.serviceDetails?.expectedCompletionAt);
      if (work === null) return allow([], 'workWithoutDeadline');
      if (work <= 0) return allow(['dispute'], 'workLate');
      return allow([], 'workRunning', work);
    }
    if (status === 'awaiting_customer_confirmation') {
      const review = left(transaction.buyerConfirmationDeadline);
      if (review === null) return allow(['dispute'], 'reviewWithoutDeadline');
      if (review <= 0) return allow(['dispute', 'payment'], 'reviewOver');
      return allow(['dispute'], 'reviewRunning', review);
    }
  }

  if (status === 'payment_secured') {
    const response = left(transaction.sellerResponseDeadline);
    if (response === null) return allow([], 'sellerWithoutDeadline');
    // The seller has done their part, and a refund now would send the agent away.
    if (response <= 0)
      return allow(['refund'], transaction.deliveryStatus === 'new' ? 'agentComing' : 'sellerLate');
    return allow([], 'sellerHasTime', response);
  }
  if (status !== 'shipped') return allow([], 'nothingDue');

  const delivery = left(transaction.expectedDeliveryDate);
  if (delivery === null) return allow([], 'deliveryWithoutDate');
  // While the delivery is still expected, the confirmation deadline is not looked at, even if it
  // has already passed.
  if (delivery > 0) return allow([], 'onTheWay', delivery);
  const grace = left(transaction.buyerConfirmationDeadline);
  if (grace === null) return allow(['dispute'], 'deliveryLate');
  // The buyer keeps the right to dispute after the grace period; the seller's right to payment is
  // added to it and does not replace it.
  if (grace <= 0) return allow(['dispute', 'payment'], 'graceOver');
  return allow(['dispute'], 'graceRunning', grace);
}

/**
 * Callers pass a remaining time just for a deadline still running, so it is positive there and 0
 * in all other cases.
 */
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
  // From 24 hours on the minutes are dropped: 50 hours and 30 minutes read "2d 2h".
  return hours >= 24 ? `${Math.floor(hours / 24)}d ${hours % 24}h` : `${hours}h ${minutes % 60}m`;
}
