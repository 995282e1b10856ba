/** The states a transaction goes through, in the order of a purchase that goes well. */
export type TransactionStatus =
  | 'draft'
  | 'waiting'
  | 'payment_failed'
  | 'payment_secured'
  | 'shipped'
  | 'awaiting_customer_confirmation'
  | 'release_processing'
  | 'completed'
  | 'cancelled'
  | 'refunded'
  | 'disputed'
  | 'payout_failed';

/** What people are shown of a transaction's state. */
export const STATUS = {
  PENDING: 'pending',
  PAID: 'paid',
  WAITING: 'waiting',
  COMPLETED: 'completed',
  CANCELLED: 'cancelled',
  DISPUTED: 'disputed',
  FAILED: 'failed',
} as const;

export type DisplayStatus = (typeof STATUS)[keyof typeof STATUS];

const DISPLAYED: Record<TransactionStatus, DisplayStatus> = {
  draft: STATUS.PENDING,
  waiting: STATUS.PENDING,
  payment_failed: STATUS.FAILED,
  payment_secured: STATUS.PAID,
  shipped: STATUS.WAITING,
  awaiting_customer_confirmation: STATUS.WAITING,
  release_processing: STATUS.WAITING,
  completed: STATUS.COMPLETED,
  cancelled: STATUS.CANCELLED,
  refunded: STATUS.CANCELLED,
  disputed: STATUS.DISPUTED,
  payout_failed: STATUS.FAILED,
};

export function displayStatus(status: string | null | undefined): DisplayStatus {
  return Object.hasOwn(DISPLAYED, status ?? '') ? DISPLAYED[status as TransactionStatus] : STATUS.PENDING;
}

/** Where the buyer's money is. What depends on that follows from here, so that a new state is asked for once. */
const MONEY: Record<
  TransactionStatus,
  'unpaid' | 'being paid' | 'held' | 'on its way to the seller' | 'paid out' | 'given back'
> = {
  draft: 'unpaid',
  waiting: 'being paid',
  payment_failed: 'unpaid',
  payment_secured: 'held',
  shipped: 'held',
  awaiting_customer_confirmation: 'held',
  release_processing: 'on its way to the seller',
  completed: 'paid out',
  cancelled: 'unpaid',
  refunded: 'given back',
  disputed: 'held',
  payout_failed: 'on its way to the seller',
};

export const moneyOfDeal = (status: string | null | undefined) =>
  Object.hasOwn(MONEY, status ?? '') ? MONEY[status as TransactionStatus] : 'unpaid';

/** The money is the seller's, wherever it has got to. */
export const isReleased = (status: string | null | undefined): boolean =>
  moneyOfDeal(status) === 'on its way to the seller' || moneyOfDeal(status) === 'paid out';

/** The buyer has paid, and did not get the money back. */
export const isPaidFor = (status: string | null | undefined): boolean =>
  isReleased(status) || moneyOfDeal(status) === 'held';

/** Transactions that never got as far as a payment are nobody's history. */
export function isVisibleInUserTransactionHistory(transaction: { status?: string | null }): boolean {
  return transaction.status !== 'draft' && transaction.status !== 'payment_failed';
}
