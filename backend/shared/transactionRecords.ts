import { randomInt } from 'node:crypto';
import type { ServiceCompletion, ShipmentReport, Transaction } from '@/api/transactions';
import { normalizeUser } from '@/rules/accounts';
import { readTime } from '@/rules/time';
import { getTransactionType, isTransactionBuyer, isTransactionSeller } from '@/rules/transactions';
import type { TransactionStatus } from '@/rules/transactionStatus';
import type { Account } from '../core/account';
import { Refusal } from '../core/refusal';
import type { Call, Service } from '../core/service';
import { dealNotice } from './transactionNotices';

/** A deal as the service keeps it, in the collection `transactions`. Its times are ISO texts. */
export type Deal = Transaction & {
  status: TransactionStatus;
  createdAt: string;
  buyerId: string;
  sellerId: string;
  amount: number;
  total: number;
  sellerNetAmount: number;
  /** Where the deal stood when a dispute was opened on it. */
  statusBeforeDispute?: TransactionStatus;
};

const HOUR_MS = 3600_000;
const DAY_MS = 24 * HOUR_MS;
/** How long a seller may take to send what was paid for. */
const SELLER_RESPONSE_MS = 2 * DAY_MS;
/** How long the buyer may take to confirm, once the goods should have arrived or the work was reported. */
const BUYER_CONFIRMATION_MS = 2 * DAY_MS;
/** East Africa keeps one time all year. */
const LOCAL_OFFSET_MS = 3 * HOUR_MS;

/** Every step that a deal can take. */
const NEXT: Record<TransactionStatus, readonly TransactionStatus[]> = {
  draft: ['waiting', 'cancelled'],
  waiting: ['payment_secured', 'awaiting_customer_confirmation', 'payment_failed'],
  payment_failed: ['waiting', 'cancelled'],
  payment_secured: ['shipped', 'awaiting_customer_confirmation', 'disputed'],
  shipped: ['release_processing', 'disputed'],
  awaiting_customer_confirmation: ['release_processing', 'disputed'],
  release_processing: ['completed', 'payout_failed'],
  payout_failed: ['release_processing'],
  // Back to where it stood it goes by `resumeDeal` alone: no party can end a dispute by moving on.
  disputed: ['release_processing', 'refunded'],
  completed: [],
  cancelled: [],
  refunded: [],
};

export const dealsOf = ({ store }: Service) => store.collection<Deal>('transactions');

export function dealOf(service: Service, id: unknown): Deal {
  const deal = typeof id === 'string' ? dealsOf(service).get(id) : undefined;
  if (!deal) throw noSuchDeal();
  return deal;
}

export const noSuchDeal = () => new Refusal(404, 'TRANSACTION_NOT_FOUND', NO_DEAL);

/** The deal that the caller sells. */
export function soldBy(service: Service, { account }: Call<'user'>, id: unknown): Deal {
  const deal = dealOf(service, id);
  if (!isTransactionSeller(deal, account)) throw new Refusal(403, 'NOT_THE_SELLER', SELLER_ONLY);
  return deal;
}

/** The deal that the caller pays for. */
export function boughtBy(service: Service, { account }: Call<'user'>, id: unknown): Deal {
  const deal = dealOf(service, id);
  if (!isTransactionBuyer(deal, account)) throw new Refusal(403, 'NOT_THE_BUYER', BUYER_ONLY);
  return deal;
}

export const illegalMove = (status: TransactionStatus) =>
  new Refusal(409, 'ILLEGAL_TRANSITION', MOVED_ON, { status });

/** Takes a deal one step on. Whoever asks for a step that the deal cannot take is told so. */
export function moveDeal(
  service: Service,
  id: string,
  to: TransactionStatus,
  fields: Partial<Deal> = {},
): Deal {
  const { status } = dealOf(service, id);
  if (!NEXT[status].includes(to)) throw illegalMove(status);
  return changeDeal(service, id, { ...fields, status: to });
}

export function changeDeal(service: Service, id: string, fields: Partial<Deal>): Deal {
  return dealsOf(service).patch(id, { ...fields, updatedAt: service.clock.iso() });
}

export function createDeal(
  service: Service,
  fields: Omit<Deal, 'id' | 'status' | 'createdAt'>,
  id = newDealId(service),
): Deal {
  const now = service.clock.iso();
  return dealsOf(service).put({ ...fields, id, status: 'draft', createdAt: now, updatedAt: now });
}

export const partiesOf = (buyer: Account, seller: Account) => ({
  buyerId: buyer.id,
  buyerAuthUid: buyer.authUid,
  buyerName: normalizeUser(buyer).fullName,
  sellerId: seller.id,
  sellerAuthUid: seller.authUid,
  seller: normalizeUser(seller).fullName,
  sellerName: seller.fullName,
  sellerPhone: seller.phone,
  sellerTrustScore: seller.trustScore,
  sellerVerified: seller.verified,
});

/** The buyer's money has arrived: what was agreed starts now. */
export function securePayment(service: Service, id: string, paymentReference: string): Deal {
  const { clock } = service;
  const before = dealOf(service, id);
  const paid: Partial<Deal> = {
    paymentReference,
    paymentConfirmedAt: clock.iso(),
    paymentWebhookAmountVerified: true,
    paymentStatus: 'secured',
  };
  if (isDigital(before)) {
    const deal = moveDeal(service, id, 'awaiting_customer_confirmation', {
      ...paid,
      digitalDeliveryStatus: 'DELIVERED',
    });
    service.notify(deal.sellerId, dealNotice(deal, 'paidDigitalSeller'));
    service.notify(deal.buyerId, dealNotice(deal, 'paidDigitalBuyer'));
    return deal;
  }
  const { serviceDetails } = before;
  const deal = moveDeal(service, id, 'payment_secured', {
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
  service.notify(deal.sellerId, dealNotice(deal, isService(deal) ? 'paidProvider' : 'paidSeller'));
  remind(service, deal);
  return deal;
}

export function failPayment(service: Service, id: string): Deal {
  const deal = moveDeal(service, id, 'payment_failed', { paymentStatus: 'failed' });
  service.notify(deal.buyerId, dealNotice(deal, 'notPaid'));
  return deal;
}

/** The goods are on their way and should arrive within so many days. */
export function shipDeal(
  service: Service,
  id: string,
  { deliveryDays, ...fields }: Partial<Deal> & { deliveryDays: number },
): Deal {
  const arrival = deliveryDays * DAY_MS;
  return moveDeal(service, id, 'shipped', {
    ...fields,
    expectedDeliveryDate: service.clock.iso(arrival),
    buyerConfirmationDeadline: service.clock.iso(arrival + BUYER_CONFIRMATION_MS),
  });
}

/** The seller has sent the goods without an agent of ours. */
export function sendGoods(service: Service, id: string, report: ShipmentReport): Deal {
  const deal = shipDeal(service, id, report);
  service.notify(deal.buyerId, dealNotice(deal, 'sent'));
  return deal;
}

export function reportWork(service: Service, id: string, report: ServiceCompletion): Deal {
  const deal = moveDeal(service, id, 'awaiting_customer_confirmation', {
    serviceCompletion: { ...report, submittedAt: service.clock.iso() },
    buyerConfirmationDeadline: service.clock.iso(BUYER_CONFIRMATION_MS),
  });
  service.notify(deal.buyerId, dealNotice(deal, 'workDone'));
  remind(service, deal);
  return deal;
}

/** Holds the money until somebody has decided. */
export function disputeDeal(service: Service, id: string): Deal {
  const { status } = dealOf(service, id);
  return moveDeal(service, id, 'disputed', { statusBeforeDispute: status });
}

/** The dispute ended without a decision about the money: the deal goes on where it stood. */
export function resumeDeal(service: Service, id: string): Deal {
  const { status, statusBeforeDispute } = dealOf(service, id);
  if (status !== 'disputed') throw illegalMove(status);
  return changeDeal(service, id, {
    status: statusBeforeDispute ?? 'shipped',
    statusBeforeDispute: undefined,
  });
}

/** Work that is nearly due, overdue, or not yet looked at is brought to mind once each. */
export function remind(service: Service, deal: Deal): void {
  const at = (time: number | null, name: string, tell: () => void) => {
    if (time === null || time <= service.clock.now()) return;
    service.clock.after(time - service.clock.now(), `${name}/${deal.id}`, () => {
      if (dealsOf(service).get(deal.id)?.status === deal.status) tell();
    });
  };
  if (!isService(deal)) return;
  if (deal.status === 'payment_secured') {
    const due = readTime(deal.serviceDetails?.expectedCompletionAt);
    at(due && due - 12 * HOUR_MS, 'service-due', () =>
      service.notify(deal.sellerId, dealNotice(deal, 'workDue')),
    );
    at(due, 'service-overdue', () => {
      service.notify(deal.sellerId, dealNotice(deal, 'workLate'));
      service.notify(deal.buyerId, dealNotice(deal, 'workLate'));
    });
  }
  if (deal.status === 'awaiting_customer_confirmation') {
    const end = readTime(deal.buyerConfirmationDeadline);
    at(end && end - BUYER_CONFIRMATION_MS / 2, 'service-review', () =>
      service.notify(deal.buyerId, dealNotice(deal, 'workToReview')),
    );
  }
}

export const isService = (deal: Transaction) => getTransactionType(deal) === 'service';
export const isDigital = (deal: Transaction) => !isService(deal) && deal.productTypeSnapshot === 'DIGITAL';

/** The last moment of a day in East Africa, so many days from a moment. */
function endOfDay(from: number, days: number): string {
  const startOfDay = Math.floor((from + LOCAL_OFFSET_MS) / DAY_MS) * DAY_MS;
  return new Date(startOfDay + (days + 1) * DAY_MS - 1 - LOCAL_OFFSET_MS).toISOString();
}

/** Short enough to be read out over the phone: no letter looks like a digit. */
function newDealId(service: Service): string {
  const signs = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';
  const id = `VM${Array.from({ length: 9 }, () => signs[randomInt(signs.length)]).join('')}`;
  return dealsOf(service).get(id) ? newDealId(service) : id;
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
