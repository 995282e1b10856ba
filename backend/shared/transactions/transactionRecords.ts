import { randomInt, randomUUID } from 'node:crypto';
import type { ServiceCompletion, ShipmentReport, Transaction } from '@/api/transactions';
import { normalizeUser } from '@/rules/accounts';
import { readTime } from '@/rules/time';
import { getTransactionType, isTransactionBuyer, isTransactionSeller } from '@/rules/transactions';
import { isReleased, type TransactionStatus } from '@/rules/transactionStatus';
import type { Account } from '../../core/account';
import { startOfDay } from '../../core/clock';
import { Refusal } from '../../core/refusal';
import type { Call, Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { notifyPayee } from '../money/payoutProfiles';
import { maskPhone } from '../people/accounts';
import { closingsOf, type Door } from '../settingsRecords';
import { transactionNotice, type TransactionNoticeName } from './transactionNotices';

/** A transaction as the service keeps it, in the collection `transactions`. Its times are ISO texts. */
export type TransactionRecord = Transaction & {
  status: TransactionStatus;
  createdAt: string;
  buyerId: string;
  sellerId: string;
  amount: number;
  total: number;
  sellerNetAmount: number;
  /** Where the transaction stood when a dispute was opened on it. */
  statusBeforeDispute?: TransactionStatus;
};

/** A step that a transaction has taken, or what an administrator did about it. */
type TransactionEvent = StoredRecord & {
  transactionId: string;
  type: 'status' | 'recovery';
  from?: TransactionStatus;
  to?: TransactionStatus;
  action?: string;
  reason?: string;
  createdAt: string;
};

const HOUR_MS = 3600_000;
const DAY_MS = 24 * HOUR_MS;
/** How long a seller may take to send what was paid for. */
const SELLER_RESPONSE_MS = 2 * DAY_MS;
/** How long the buyer may take to confirm, once the goods should have arrived or the work was reported. */
const BUYER_CONFIRMATION_MS = 2 * DAY_MS;
/** How long a buyer can look at a file or a course before its seller is paid. */
export const PROTECTION_MS = 7 * DAY_MS;
/** How long whoever is next may take at least, once a dispute has ended without a decision about the money. */
const AFTER_DISPUTE_MS = 2 * DAY_MS;

/** Every step that a transaction can take. */
const NEXT: Record<TransactionStatus, readonly TransactionStatus[]> = {
  draft: ['waiting', 'cancelled'],
  waiting: ['payment_secured', 'awaiting_customer_confirmation', 'payment_failed'],
  payment_failed: ['waiting', 'cancelled'],
  // Straight to the end goes only what Vumaro itself sells, for nobody has to be paid.
  payment_secured: ['shipped', 'awaiting_customer_confirmation', 'disputed', 'completed'],
  shipped: ['release_processing', 'disputed'],
  awaiting_customer_confirmation: ['release_processing', 'disputed'],
  release_processing: ['completed', 'payout_failed', 'disputed'],
  payout_failed: ['release_processing', 'disputed'],
  // Back to where it stood it goes by `resumeTransaction` alone: no party can end a dispute by moving on.
  disputed: ['release_processing', 'refunded'],
  completed: ['disputed'],
  cancelled: [],
  refunded: [],
};

export const transactionsOf = ({ store }: Service) => store.collection<TransactionRecord>('transactions');

export function transactionOf(service: Service, id: unknown): TransactionRecord {
  const transaction = typeof id === 'string' ? transactionsOf(service).get(id) : undefined;
  if (!transaction) throw noSuchTransaction();
  return transaction;
}

export const eventsOf = ({ store }: Service) => store.collection<TransactionEvent>('transaction_events');

export const noteEvent = (service: Service, event: Omit<TransactionEvent, 'id' | 'createdAt'>) =>
  eventsOf(service).put({ ...event, id: randomUUID(), createdAt: service.clock.iso() });

export const noSuchTransaction = () => new Refusal(404, 'TRANSACTION_NOT_FOUND', NO_DEAL);

/** The transaction that the caller sells. */
export function soldBy(service: Service, { account }: Call<'user'>, id: unknown): TransactionRecord {
  const transaction = transactionOf(service, id);
  if (!isTransactionSeller(transaction, account)) throw new Refusal(403, 'NOT_THE_SELLER', SELLER_ONLY);
  return transaction;
}

/** The transaction that the caller pays for. */
export function boughtBy(service: Service, { account }: Call<'user'>, id: unknown): TransactionRecord {
  const transaction = transactionOf(service, id);
  if (!isTransactionBuyer(transaction, account)) throw new Refusal(403, 'NOT_THE_BUYER', BUYER_ONLY);
  return transaction;
}

export const illegalMove = (status: TransactionStatus) =>
  new Refusal(409, 'ILLEGAL_TRANSITION', MOVED_ON, { status });

/** Takes a transaction one step on. Whoever asks for a step that the transaction cannot take is told so. */
export function moveTransaction(
  service: Service,
  id: string,
  to: TransactionStatus,
  fields: Partial<TransactionRecord> = {},
): TransactionRecord {
  const { status } = transactionOf(service, id);
  if (!NEXT[status].includes(to)) throw illegalMove(status);
  return changeTransaction(service, id, { ...fields, status: to });
}

export function changeTransaction(
  service: Service,
  id: string,
  fields: Partial<TransactionRecord>,
): TransactionRecord {
  const { status: from } = transactionOf(service, id);
  const changed = transactionsOf(service).patch(id, { ...fields, updatedAt: service.clock.iso() });
  if (changed.status !== from) {
    noteEvent(service, { transactionId: id, type: 'status', from, to: changed.status });
    planDeadlines(service, changed);
  }
  return changed;
}

export function createTransaction(
  service: Service,
  fields: Omit<TransactionRecord, 'id' | 'status' | 'createdAt'>,
  id = newTransactionId(service),
): TransactionRecord {
  const now = service.clock.iso();
  return transactionsOf(service).put({ ...fields, id, status: 'draft', createdAt: now, updatedAt: now });
}

export const partiesOf = (buyer: Account, seller: Account) => ({
  buyerId: buyer.id,
  buyerAuthUid: buyer.authUid,
  buyerName: normalizeUser(buyer).fullName,
  sellerId: seller.id,
  sellerAuthUid: seller.authUid,
  seller: normalizeUser(seller).fullName,
  sellerName: seller.fullName,
  sellerPhone: maskPhone(seller.phone),
  sellerTrustScore: seller.trustScore,
  sellerVerified: seller.verified,
});

/** The buyer's money has arrived: what was agreed starts now. Of what is in doubt, nobody hears that it is ready. */
export function securePayment(
  service: Service,
  id: string,
  paymentReference: string,
  { inDoubt = false } = {},
): TransactionRecord {
  const { clock } = service;
  const before = transactionOf(service, id);
  const paid: Partial<TransactionRecord> = {
    paymentReference,
    paymentConfirmedAt: clock.iso(),
    paymentWebhookAmountVerified: true,
    paymentStatus: 'secured',
  };
  if (isDigital(before)) {
    const transaction = moveTransaction(service, id, 'awaiting_customer_confirmation', {
      ...paid,
      digitalDeliveryStatus: 'DELIVERED',
      buyerConfirmationDeadline: clock.iso(PROTECTION_MS),
    });
    if (inDoubt) return transaction;
    notifyPayee(service, transaction.sellerId, transactionNotice(transaction, 'paidDigitalSeller'));
    service.notify(transaction.buyerId, transactionNotice(transaction, 'paidDigitalBuyer'));
    return transaction;
  }
  const { serviceDetails } = before;
  const transaction = moveTransaction(service, id, 'payment_secured', {
    ...paid,
    ...(isService(before)
      ? {
          serviceDetails: {
            ...serviceDetails,
            expectedCompletionAt: endOfDay(clock.now(), serviceDetails?.completionDurationDays ?? 0),
          },
        }
      : { sellerResponseDeadline: clock.iso(SELLER_RESPONSE_MS) }),
  });
  const goods = transaction.source === 'shop' ? 'paidSeller' : 'paidSellerAsTyped';
  const notice = transactionNotice(transaction, isService(transaction) ? 'paidProvider' : goods);
  notifyPayee(service, transaction.sellerId, notice);
  return transaction;
}

export function failPayment(service: Service, id: string): TransactionRecord {
  const transaction = moveTransaction(service, id, 'payment_failed', { paymentStatus: 'failed' });
  service.notify(transaction.buyerId, transactionNotice(transaction, 'notPaid'));
  return transaction;
}

/** The goods are on their way and should arrive within so many days. */
export function shipTransaction(
  service: Service,
  id: string,
  { deliveryDays, ...fields }: Partial<TransactionRecord> & { deliveryDays: number },
): TransactionRecord {
  const arrival = deliveryDays * DAY_MS;
  return moveTransaction(service, id, 'shipped', {
    ...fields,
    expectedDeliveryDate: service.clock.iso(arrival),
    buyerConfirmationDeadline: service.clock.iso(arrival + BUYER_CONFIRMATION_MS),
  });
}

/** The seller has sent the goods without an agent of ours. */
export function sendGoods(service: Service, id: string, report: ShipmentReport): TransactionRecord {
  const { deliveryMode } = transactionOf(service, id);
  const transaction = shipTransaction(service, id, {
    ...report,
    // The agent who was booked did not come.
    ...(deliveryMode && { deliveryMode: 'seller_delivery' }),
  });
  service.notify(transaction.buyerId, transactionNotice(transaction, 'sent'));
  return transaction;
}

export function reportWork(service: Service, id: string, report: ServiceCompletion): TransactionRecord {
  const transaction = moveTransaction(service, id, 'awaiting_customer_confirmation', {
    serviceCompletion: { ...report, submittedAt: service.clock.iso() },
    buyerConfirmationDeadline: service.clock.iso(BUYER_CONFIRMATION_MS),
  });
  service.notify(transaction.buyerId, transactionNotice(transaction, 'workDone'));
  return transaction;
}

/** Holds the money until somebody has decided. */
export function disputeTransaction(service: Service, id: string): TransactionRecord {
  const transaction = transactionOf(service, id);
  const { status } = transaction;
  // The buyer of goods has seen them before the money was released; a file may be opened only afterwards.
  if (isReleased(status) && !isDigital(transaction)) throw illegalMove(status);
  return moveTransaction(service, id, 'disputed', { statusBeforeDispute: status });
}

/** The dispute ended without a decision about the money: the transaction goes on where it stood. */
export function resumeTransaction(service: Service, id: string): TransactionRecord {
  const transaction = transactionOf(service, id);
  if (transaction.status !== 'disputed') throw illegalMove(transaction.status);
  const { statusBeforeDispute: status = 'shipped' } = transaction;
  return changeTransaction(service, id, {
    ...timeAfterDispute(service, transaction, status),
    status,
    statusBeforeDispute: undefined,
  });
}

/** The deadline that counts from then on: it may have passed during the dispute. */
function timeAfterDispute(
  { clock }: Service,
  transaction: TransactionRecord,
  status: TransactionStatus,
): Partial<TransactionRecord> {
  const { serviceDetails, sellerResponseDeadline, buyerConfirmationDeadline } = transaction;
  const extended = (deadline: unknown) =>
    new Date(Math.max(readTime(deadline) ?? 0, clock.now() + AFTER_DISPUTE_MS)).toISOString();
  if (status !== 'payment_secured') return { buyerConfirmationDeadline: extended(buyerConfirmationDeadline) };
  if (!isService(transaction)) return { sellerResponseDeadline: extended(sellerResponseDeadline) };
  const expectedCompletionAt = extended(serviceDetails?.expectedCompletionAt);
  return { serviceDetails: { ...serviceDetails, expectedCompletionAt } };
}

/**
 * What happens later if a transaction stays as it is: whoever keeps the other side waiting is reminded once, and both
 * learn what they can do when a time is over. Planned with every step of a transaction, and again after a restart. What
 * has fallen due since a given moment, and was told to nobody, is told at once.
 */
export function planDeadlines(
  service: Service,
  transaction: TransactionRecord,
  since = service.clock.now(),
): void {
  // What is opened or promoted in the app is there at once, and ends in time by itself.
  if (isDigital(transaction) || transaction.commerceTypeAtOrder === 'PROMOTION') return;
  const { clock } = service;
  const { id, status } = transaction;
  const tell = (side: 'buyer' | 'seller', time: number | null, notice: TransactionNoticeName) => {
    if (time === null || time <= since) return;
    clock.after(time - clock.now(), `${notice}/${side}/${id}`, () => {
      const current = transactionsOf(service).get(id);
      // While an agent is on the way to the parcel, its seller has done their part.
      if (current?.status !== status || current.deliveryStatus === 'new') return;
      // Nobody can keep to the time now. Once the door is open, it is planned anew.
      if (closingsOf(service.store).get(RUNNING[status]!.door)) return;
      service.notify(transaction[`${side}Id`], transactionNotice(transaction, notice));
    });
  };
  const work = isService(transaction);
  if (status === 'payment_secured') {
    const { serviceDetails, sellerResponseDeadline } = transaction;
    const due = readTime(work ? serviceDetails?.expectedCompletionAt : sellerResponseDeadline);
    if (due && due > clock.now()) tell('seller', due - 12 * HOUR_MS, work ? 'workDue' : 'sendingDue');
    tell('seller', due, work ? 'workLate' : 'sendingLate');
    tell('buyer', due, work ? 'workNotDone' : 'notSent');
  }
  if (status === (work ? 'awaiting_customer_confirmation' : 'shipped')) {
    const end = readTime(transaction.buyerConfirmationDeadline);
    tell('buyer', end && end - BUYER_CONFIRMATION_MS / 2, work ? 'workToReview' : 'toConfirm');
    tell('seller', end, 'notConfirmed');
  }
}

/** The time that runs at a step of a deal, and what whoever it runs for needs to keep to it. */
export const RUNNING: Partial<
  Record<TransactionStatus, { time: 'sellerResponseDeadline' | 'buyerConfirmationDeadline'; door: Door }>
> = {
  payment_secured: { time: 'sellerResponseDeadline', door: 'sending' },
  shipped: { time: 'buyerConfirmationDeadline', door: 'complaints' },
  awaiting_customer_confirmation: { time: 'buyerConfirmationDeadline', door: 'complaints' },
};

/**
 * Writes a new end of the running time into the deal, where both sides and the next start read it. The deal keeps the date of
 * its last step: sellers read it at what they earn.
 */
export function runUntil(service: Service, { id, status }: TransactionRecord, end: number): void {
  const { time } = RUNNING[status]!;
  planDeadlines(service, transactionsOf(service).patch(id, { [time]: new Date(end).toISOString() }));
}

export const isService = (transaction: Transaction) => getTransactionType(transaction) === 'service';
export const isDigital = (transaction: Transaction) =>
  !isService(transaction) && transaction.productTypeSnapshot === 'DIGITAL';

/** The last moment of a day in East Africa, so many days from a moment. */
const endOfDay = (from: number, days: number): string =>
  new Date(startOfDay(from) + (days + 1) * DAY_MS - 1).toISOString();

/** Short enough to be read out over the phone: no letter looks like a digit. */
function newTransactionId(service: Service): string {
  const signs = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';
  const id = `VM${Array.from({ length: 9 }, () => signs[randomInt(signs.length)]).join('')}`;
  return transactionsOf(service).get(id) ? newTransactionId(service) : id;
}

const NO_DEAL = {
  sw: 'Muamala haujapatikana.',
  en: 'The transaction was not found.',
  fr: 'La transaction est introuvable.',
};

const MOVED_ON = {
  sw: 'Muamala huu hauko tena katika hatua hiyo. Angalia hali yake ya sasa.',
  en: 'This transaction is no longer at that stage. See how it stands now.',
  fr: 'Cette transaction n’en est plus à cette étape. Voyez où elle en est.',
};

const SELLER_ONLY = {
  sw: 'Muuzaji peke yake anaweza kufanya hivi.',
  en: 'Only the seller can do this.',
  fr: 'Seul le vendeur peut faire cela.',
};

const BUYER_ONLY = {
  sw: 'Mnunuzi peke yake anaweza kufanya hivi.',
  en: 'Only the buyer can do this.',
  fr: 'Seul l’acheteur peut faire cela.',
};
