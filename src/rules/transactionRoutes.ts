/*
 * Picks the screen for a transaction from its state, its kind and the person's role, and hands
 * back a path with whatever params that screen takes. transactionRoute is a chain of early
 * returns, so the order of its checks is part of the rule. paymentResultRoute settles the states
 * around a payment itself and passes the remaining ones on to transactionRoute.
 */
import type { Transaction } from '@/api/transactions';

import { getTransactionType, isTransactionBuyer, isTransactionSeller } from './transactions';

/** The screens that show a transaction. Each works on the current transaction, so make the transaction that one first. */
export type TransactionRoute =
  | { pathname: '/digital-purchase' | '/buyer-shipment'; params: { transactionId: string } }
  | { pathname: '/courses/details'; params: { courseId: string } }
  | { pathname: '/dispute/chat'; params: { disputeId: string } }
  | {
      pathname:
        | '/completed'
        | '/transaction/details'
        | '/service/provider'
        | '/service/customer'
        | '/seller-view'
        | '/seller/waiting'
        | '/payment-processing'
        | '/payment-success'
        | '/payment-failed';
    };

type User = { id?: string | null; authUid?: string | null } | null | undefined;

/** The screen that fits the person's role in a transaction and the state the transaction is in. */
export function transactionRoute(transaction: Transaction, user: User): TransactionRoute {
  const status = transaction.status ?? '';
  const buyer = isTransactionBuyer(transaction, user);
  const seller = isTransactionSeller(transaction, user);
  const digital = transaction.productTypeSnapshot === 'DIGITAL';
  const unpaidOrUndone = ['waiting', 'cancelled', 'refunded'].includes(status);

  // This has to come before the check for completed, or a buyer would get the end screen in place
  // of the digital purchase. A dispute is left out so that it reaches the chat below.
  if (buyer && digital && !unpaidOrUndone && status !== 'disputed') {
    return { pathname: '/digital-purchase', params: { transactionId: transaction.id } };
  }
  // Completed and disputed deals have one screen for both sides, so the state is asked before the
  // role.
  if (status === 'completed') return { pathname: '/completed' };
  if (status === 'disputed') return { pathname: '/dispute/chat', params: { disputeId: transaction.id } };
  // Without this, a secured digital sale would run on to /seller-view, and one that awaits
  // confirmation to /seller/waiting.
  if (seller && digital && !unpaidOrUndone) return { pathname: '/transaction/details' };

  const workGoesOn = status === 'payment_secured' || status === 'awaiting_customer_confirmation';
  // Only these two states have service screens. A service in another state, such as waiting, takes
  // the general branches below.
  if (getTransactionType(transaction) === 'service' && workGoesOn) {
    if (seller) return { pathname: '/service/provider' };
    if (buyer) return { pathname: '/service/customer' };
  }
  // This branch returns in every case, so whoever matches both roles is treated as the seller.
  if (seller) {
    if (status === 'payment_secured') return { pathname: '/seller-view' };
    if (status === 'shipped' || status === 'awaiting_customer_confirmation')
      return { pathname: '/seller/waiting' };
    return { pathname: '/transaction/details' };
  }
  if (buyer) {
    if (status === 'waiting') return { pathname: '/payment-processing' };
    if (status === 'payment_secured') return { pathname: '/payment-success' };
    if (status === 'shipped')
      return { pathname: '/buyer-shipment', params: { transactionId: transaction.id } };
  }
  // Reached by people with no role in the deal, and by buyers in states without a screen of their
  // own, such as release_processing.
  return { pathname: '/transaction/details' };
}

/** Where a buyer who waits for a payment goes next; null while there is still something to wait for. */
export function paymentResultRoute(transaction: Transaction, user: User): TransactionRoute | null {
  const { status, productId } = transaction;
  if (!status || status === 'draft' || status === 'waiting') return null;
  if (status === 'payment_failed') return { pathname: '/payment-failed' };
  // Asked before the digital branch, so a digital purchase in this state gets the success screen
  // too, where transactionRoute would open /digital-purchase.
  if (status === 'payment_secured') return { pathname: '/payment-success' };
  if (status === 'cancelled' || status === 'refunded') return { pathname: '/transaction/details' };
  if (transaction.productTypeSnapshot === 'DIGITAL' && status !== 'disputed') {
    // The state alone does not end the wait for a digital product: until the flag is exactly true,
    // the answer stays null.
    if (transaction.paymentWebhookAmountVerified !== true) return null;
    // A course without a productId cannot fill courseId and opens as an ordinary digital purchase.
    return transaction.commerceTypeAtOrder === 'COURSE' && productId
      ? { pathname: '/courses/details', params: { courseId: productId } }
      : { pathname: '/digital-purchase', params: { transactionId: transaction.id } };
  }
  return transactionRoute(transaction, user);
}
