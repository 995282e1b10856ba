import { randomUUID } from 'node:crypto';
import { isTransactionParticipant } from '@/rules/transactions';
import type { Account } from '../core/account';
import type { Area, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { dealNotice } from './dealNotices';
import { boughtBy, dealOf, moveDeal, noSuchDeal, type Deal } from './deals';
import { endDelivery } from './deliveries';
import { accountsOf } from './people';
import { outcomePlan } from './plans';

/** What a seller earns with one deal, and how its payout stands. Its id is the deal's. */
export type SellerEarning = StoredRecord & {
  sellerId: string;
  transactionId: string;
  product?: string;
  grossTransactionAmount: number;
  sellerProcessingFee: number;
  deliveryDeduction: number;
  netSellerAmount: number;
  status: 'payout_processing' | 'paid' | 'held' | 'failed' | 'reversed';
  /** The money waits for the seller to say where it shall go. */
  profileMissing?: boolean;
  providerReference?: string;
  createdAt: string;
  updatedAt: string;
  paidAt?: string;
};

const plan = outcomePlan('payouts', ['paid', 'held', 'failed', 'reversed', 'silent'], {
  outcome: 'paid',
  delayMs: 0,
});

export const payouts: Area = {
  resume(service) {
    for (const { id, status } of earningsOf(service).all())
      if (status === 'payout_processing') payOut(service, id);
  },

  install(service) {
    const { rest } = service;

    // A repeat tells how the payout stands now, not how it stood at first.
    rest('POST', '/payouts/seller/:id/release', { access: 'user' }, (call) => {
      const { id } = boughtBy(service, call, call.params.id);
      if (!earningsOf(service).get(id)) releaseDeal(service, id, call.account);
      return { status: earningsOf(service).get(id)?.status };
    });

    rest('GET', '/payouts/seller/:id/status', { access: 'user' }, ({ account, params }) => {
      const deal = dealOf(service, params.id, account);
      if (!isTransactionParticipant(deal, account)) throw noSuchDeal(account);
      return { payout: { status: earningsOf(service).get(deal.id)?.status } };
    });

    plan.addControl(service);
  },
};

/** The buyer, or an administrator's decision, lets the money go to the seller. */
export function releaseDeal(service: Service, id: string, asker: Account | null = null): void {
  const decided = dealOf(service, id, asker).status === 'disputed';
  const deal = moveDeal(service, id, 'release_processing', { statusBeforeDispute: undefined }, asker);
  const deliveryDeduction = endDelivery(service, deal, 'delivered');
  const now = service.clock.iso();
  earningsOf(service).put({
    id,
    sellerId: deal.sellerId,
    transactionId: id,
    product: deal.product,
    grossTransactionAmount: deal.amount,
    sellerProcessingFee: deal.sellerPayoutFee ?? 0,
    deliveryDeduction,
    netSellerAmount: deal.sellerNetAmount,
    status: 'payout_processing',
    createdAt: now,
    updatedAt: now,
  });
  if (!decided) service.notify(deal.sellerId, dealNotice(deal, 'confirmed'));
  payOut(service, id);
}

export function refundDeal(service: Service, id: string, asker: Account | null = null): Deal {
  const deal = moveDeal(service, id, 'refunded', { statusBeforeDispute: undefined }, asker);
  endDelivery(service, deal, 'rejected');
  return deal;
}

/** Tries once more to pay what was held or has failed. */
export function retryPayout(service: Service, id: string): void {
  if (dealOf(service, id).status === 'payout_failed') moveDeal(service, id, 'release_processing');
  changeEarning(service, id, { status: 'payout_processing', profileMissing: undefined });
  payOut(service, id);
}

/** The seller has said where to be paid: what waited for that goes out. */
export function payWaitingEarnings(service: Service, sellerId: string): void {
  const waiting = earningsOf(service).filter(
    (earning) => earning.sellerId === sellerId && earning.profileMissing === true,
  );
  for (const { id } of waiting) retryPayout(service, id);
}

function payOut(service: Service, id: string): void {
  const deal = dealOf(service, id);
  if (!accountsOf(service.store).get(deal.sellerId)?.payoutConfigured) {
    changeEarning(service, id, { status: 'held', profileMissing: true });
    service.notify(deal.sellerId, dealNotice(deal, 'profileMissing'));
    return;
  }
  const { outcome, delayMs } = plan.next(service);
  if (outcome === 'silent') return;
  const settle = () => {
    if (earningsOf(service).get(id)?.status !== 'payout_processing') return;
    changeEarning(service, id, {
      status: outcome,
      ...(outcome === 'paid' && {
        paidAt: service.clock.iso(),
        providerReference: randomUUID().slice(-10).toUpperCase(),
      }),
    });
    if (outcome === 'held') return;
    moveDeal(service, id, outcome === 'paid' ? 'completed' : 'payout_failed', { payoutStatus: outcome });
    service.notify(deal.sellerId, dealNotice(deal, outcome === 'paid' ? 'paidOut' : 'notPaidOut'));
  };
  if (delayMs) service.clock.after(delayMs, `payout/${id}`, settle);
  else settle();
}

const changeEarning = (service: Service, id: string, fields: Partial<SellerEarning>) =>
  earningsOf(service).patch(id, { ...fields, updatedAt: service.clock.iso() });

export const earningsOf = ({ store }: Service) => store.collection<SellerEarning>('seller_earnings');
