import { randomUUID } from 'node:crypto';
import { isTransactionParticipant } from '@/rules/transactions';
import type { Area, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { dealNotice } from '../shared/transactionNotices';
import { boughtBy, dealOf, illegalMove, moveDeal, noSuchDeal, type Deal } from '../shared/transactionRecords';
import { endDelivery } from './deliveries';
import { accountsOf } from '../shared/people';
import { outcomePlan } from '../shared/outcomePlan';
import { controlsOf, sellerPayoutsOf } from './settings';

/** What a seller earns with one deal, and how its payout stands. Its id is the deal's. */
type SellerEarning = StoredRecord & {
  sellerId: string;
  transactionId: string;
  product?: string;
  grossTransactionAmount: number;
  sellerProcessingFee: number;
  deliveryDeduction: number;
  netSellerAmount: number;
  payoutModeSnapshot: 'automatic' | 'manual';
  /** "available" waits for the seller to withdraw it. */
  status: 'payout_processing' | 'available' | 'paid' | 'held' | 'failed' | 'reversed';
  /** Held until the seller has said where to be paid, or until payouts go on. */
  waitsFor?: 'profile' | 'payouts';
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
      if (!earningsOf(service).get(id)) releaseDeal(service, id);
      return { status: earningsOf(service).get(id)?.status };
    });

    rest('GET', '/payouts/seller/:id/status', { access: 'user' }, ({ account, params }) => {
      const deal = dealOf(service, params.id);
      if (!isTransactionParticipant(deal, account)) throw noSuchDeal();
      return { payout: { status: earningsOf(service).get(deal.id)?.status } };
    });

    plan.addControl(service);

    service.store.onChange(({ collection, before, after }) => {
      if (collection === 'settings' && before && after) payWaitingEarnings(service);
    });
  },
};

/** The buyer is content: the money goes to the seller. */
export function releaseDeal(service: Service, id: string): void {
  const { status } = dealOf(service, id);
  // Once there is a dispute, others decide.
  if (status === 'disputed') throw illegalMove(status);
  const deal = startRelease(service, id);
  service.notify(deal.sellerId, dealNotice(deal, 'confirmed'));
  payOut(service, id);
}

/** The dispute was decided for the seller. */
export function releaseDisputedDeal(service: Service, id: string): void {
  startRelease(service, id);
  payOut(service, id);
}

function startRelease(service: Service, id: string): Deal {
  const deal = moveDeal(service, id, 'release_processing', { statusBeforeDispute: undefined });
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
    payoutModeSnapshot: sellerPayoutsOf(service.store).sellerPayoutMode,
    status: 'payout_processing',
    createdAt: now,
    updatedAt: now,
  });
  return deal;
}

/** The dispute was decided for the buyer. */
export function refundDeal(service: Service, id: string): Deal {
  const deal = moveDeal(service, id, 'refunded', { statusBeforeDispute: undefined });
  endDelivery(service, deal, 'rejected');
  return deal;
}

/** Tries once more to pay what was held or has failed. */
function retryPayout(service: Service, id: string): void {
  if (dealOf(service, id).status === 'payout_failed') moveDeal(service, id, 'release_processing');
  changeEarning(service, id, { status: 'payout_processing', waitsFor: undefined });
  payOut(service, id);
}

/** Pays what nothing stands in the way of any more. */
export function payWaitingEarnings(service: Service): void {
  for (const { id, sellerId, waitsFor } of earningsOf(service).all()) {
    if (waitsFor && !obstacle(service, sellerId)) retryPayout(service, id);
  }
}

function obstacle({ store }: Service, sellerId: string): SellerEarning['waitsFor'] {
  if (!controlsOf(store).payoutsEnabled || !sellerPayoutsOf(store).sellerPayoutsEnabled) return 'payouts';
  return accountsOf(store).get(sellerId)?.payoutConfigured ? undefined : 'profile';
}

function payOut(service: Service, id: string): void {
  const { payoutModeSnapshot, sellerId } = earningOf(service, id);
  if (payoutModeSnapshot === 'manual') return settle(service, id, 'available');
  const waitsFor = obstacle(service, sellerId);
  if (waitsFor) {
    changeEarning(service, id, { status: 'held', waitsFor });
    if (waitsFor === 'profile') service.notify(sellerId, dealNotice(dealOf(service, id), 'profileMissing'));
    return;
  }
  const { outcome, delayMs } = plan.next(service);
  if (outcome === 'silent') return;
  if (delayMs) service.clock.after(delayMs, `payout/${id}`, () => settle(service, id, outcome));
  else settle(service, id, outcome);
}

function settle(
  service: Service,
  id: string,
  status: Exclude<SellerEarning['status'], 'payout_processing'>,
): void {
  if (earningOf(service, id).status !== 'payout_processing') return;
  const paid = { paidAt: service.clock.iso(), providerReference: randomUUID().slice(-10).toUpperCase() };
  changeEarning(service, id, { status, ...(status === 'paid' && paid) });
  if (status === 'held') return;
  const failed = status === 'failed' || status === 'reversed';
  const deal = moveDeal(service, id, failed ? 'payout_failed' : 'completed', { payoutStatus: status });
  if (status !== 'available')
    service.notify(deal.sellerId, dealNotice(deal, failed ? 'notPaidOut' : 'paidOut'));
}

function earningOf(service: Service, id: string): SellerEarning {
  const earning = earningsOf(service).get(id);
  if (!earning) throw new Error(`Nothing was earned with ${id}.`);
  return earning;
}

const changeEarning = (service: Service, id: string, fields: Partial<SellerEarning>) =>
  earningsOf(service).patch(id, { ...fields, updatedAt: service.clock.iso() });

const earningsOf = ({ store }: Service) => store.collection<SellerEarning>('seller_earnings');
