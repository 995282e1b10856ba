/*
 * Books the money for deals that were written into the store as finished, then gives one partner a
 * history of commissions. For each finished deal the delivery decides the outcome: the agent is
 * paid first, then the seller gets what remains after the fare, or the deal is refunded if the
 * parcel was rejected. Both payouts pass through `sent`, which files the transfer and returns the
 * reference and date for the earning. Accounts, transactions and deliveries must be seeded before.
 */
import { policiesOf } from '../areas/adminPartners';
import type { Service } from '../core/service';
import { agentEarningsOf } from '../shared/money/agentEarnings';
import { requestWithdrawal } from '../shared/money/balances';
import { commissionsIn, endPendingInTime, type Commission } from '../shared/money/commissions';
import { transfersOf, type Transfer } from '../shared/money/payoutTransfers';
import { accountsOf } from '../shared/people/accounts';
import { deliveriesOf, type Delivery } from '../shared/transactions/deliveryRecords';
import { transactionsOf, type TransactionRecord } from '../shared/transactions/transactionRecords';
import { referralsOf } from '../shared/people/referrals';
import { proceedsOf, sellerEarningsOf } from '../shared/money/sellerEarnings';
import { serviceBefore } from './past';

const DAY_MS = 24 * 3600_000;

export function seedEarnings(service: Service): void {
  payPastDeals(service);
  seedPartner(service);
}

/** The long histories hold deals that never went through the steps of a real one: their money is booked here. */
function payPastDeals(service: Service): void {
  const sales = sellerEarningsOf(service);
  // Deliveries by transaction id, so that each deal finds its own without a search. If a
  // transaction had several, the last would count.
  const carried = new Map(
    deliveriesOf(service)
      .all()
      .map((delivery) => [delivery.transactionId, delivery]),
  );
  for (const deal of transactionsOf(service).filter(({ status }) => status === 'completed')) {
    // A deal with a seller earning has been booked already. Skipping it keeps anyone from being
    // paid twice and the fare from being deducted twice.
    if (sales.get(deal.id)) continue;
    const delivery = carried.get(deal.id);
    if (delivery) payAgent(service, delivery);
    // A rejected parcel brings the seller nothing: no transfer and no earning, and the payout
    // status is cleared.
    if (delivery?.status === 'rejected') {
      transactionsOf(service).patch(deal.id, { status: 'refunded', payoutStatus: undefined });
      continue;
    }
    const fare = delivery?.grossDeliveryCharge ?? 0;
    // The fare comes out of the seller's share. With a share of 50,000 and a fare of 2,500, the
    // seller gets 47,500. A deal without delivery keeps its full share.
    const netSellerAmount = deal.sellerNetAmount - fare;
    const { providerReference, paidAt } = sent(service, deal, {
      side: 'seller',
      personId: deal.sellerId,
      subjectId: deal.id,
      amount: netSellerAmount,
    });
    // Patched before the earning is made, because `proceedsOf` reads the deal and should see the
    // reduced amount.
    const paidDeal = transactionsOf(service).patch(deal.id, { sellerNetAmount: netSellerAmount });
    sales.put({
      ...proceedsOf(paidDeal),
      payoutModeSnapshot: 'automatic',
      status: 'paid',
      providerReference,
      paidAt,
      createdAt: paidAt,
      updatedAt: paidAt,
    });
  }
}

/**
 * Books the agent's earning under the id of the delivery. Amounts missing from the delivery count
 * as 0.
 */
function payAgent(service: Service, delivery: Delivery): void {
  const { id, agentId, transactionId, createdAt, status } = delivery;
  const { grossDeliveryCharge = 0, vumaroCommissionAmount = 0, netAgentAmount = 0 } = delivery;
  const earning = {
    id,
    agentId,
    deliveryId: id,
    transactionId,
    grossDeliveryCharge,
    vumaroCommissionAmount,
    netAgentAmount,
    payoutModeSnapshot: 'automatic',
    createdAt,
    updatedAt: String(delivery.updatedAt),
  } as const;
  // For a rejected parcel the earning is held and no transfer is filed.
  if (status === 'rejected') return void agentEarningsOf(service).put({ ...earning, status: 'held' });
  const order = {
    side: 'agent',
    personId: agentId,
    subjectId: id,
    deliveryId: id,
    amount: netAgentAmount,
  } as const;
  const payout = sent(service, { id: transactionId, createdAt }, order);
  agentEarningsOf(service).put({ ...earning, ...payout, status: 'paid' });
}

/** A payout that arrived two days after its deal began. */
function sent(
  service: Service,
  deal: Pick<TransactionRecord, 'id' | 'createdAt'>,
  order: Pick<Transfer, 'side' | 'personId' | 'subjectId' | 'deliveryId' | 'amount'>,
) {
  // Counted from the deal's creation and not from the clock, so old deals have old payouts.
  const paidAt = new Date(Date.parse(deal.createdAt) + 2 * DAY_MS).toISOString();
  // The subject is the deal for a seller and the delivery for an agent, so the two payouts of one
  // deal get different references and transfer ids.
  const providerReference = `MP${order.subjectId}`;
  transfersOf(service).put({
    ...order,
    id: `payout-${order.subjectId}`,
    transactionId: deal.id,
    status: 'paid',
    attempt: 1,
    orderReference: providerReference,
    createdAt: paidAt,
    updatedAt: paidAt,
  });
  return { providerReference, paidAt };
}

const BUSINESSES = ['Mama Shop', 'Kariakoo Fashion', 'Duka la Dawa Ilala'];

/** Baraka has told many people of the app, and some businesses. */
function seedPartner(service: Service): void {
  const baraka = accountsOf(service.store).get('baraka');
  if (!baraka) throw new Error('The first commissions need Baraka.');
  const commissions = commissionsIn(service);
  const at = (daysAgo: number) => service.clock.iso(-daysAgo * DAY_MS);
  // Commissions younger than seven days are pending, older ones available.
  const earn = (
    id: string,
    daysAgo: number,
    what: Pick<Commission, 'sourceProduct' | 'rateBps' | 'amount'>,
  ) =>
    commissions.put({
      ...what,
      id,
      partnerId: baraka.id,
      status: daysAgo < 7 ? 'pending' : 'available',
      createdAt: at(daysAgo),
    });
  ['asha', 'salma', 'halima', 'joseph'].forEach((id, index) => {
    // Gives 5, 17, 29 and 41 days, so only the first of these commissions is still pending.
    const daysAgo = 5 + index * 12;
    referralsOf(service.store).put({ id, code: 'BEST1', createdAt: at(daysAgo) });
    earn(`CMAPP${index + 1}`, daysAgo, { sourceProduct: 'VUMARO_MVP', rateBps: 1000, amount: 1_500 });
  });
  BUSINESSES.forEach((businessName, index) => {
    // The first business has three months, the second two and the third one.
    for (let commissionMonth = 1; commissionMonth <= 3 - index; commissionMonth += 1) {
      // Falls by 750 a month: 4000, 3250, 2500, the same steps as in the policy below. Rates are
      // in ten-thousandths, so 30,000 yields 12,000, 9,750 and 7,500.
      const rateBps = 4000 - (commissionMonth - 1) * 750;
      const id = `CMBIZ${index + 1}${commissionMonth}`;
      // Later months are more recent. The first business earned 63, 33 and 3 days ago, the second
      // 43 and 13, the third 23. Only the one from 3 days ago is pending.
      earn(id, 3 + (3 - index - commissionMonth) * 30 + index * 10, {
        sourceProduct: 'VUMARO_BUSINESS',
        rateBps,
        amount: (30_000 * rateBps) / 10_000,
      });
      commissions.patch(id, { businessName, commissionMonth });
    }
  });
  for (const commission of commissions.all()) endPendingInTime(service, commission);
  // Asked for 20 days ago, after the commissions are booked. Those older than that add up to
  // 48,750, well above the 15,000 withdrawn.
  requestWithdrawal(serviceBefore(service, 20 * DAY_MS), 'partner', baraka, 15_000, 0);
  // In force from 200 days ago, before the oldest commission here. The day ranges do not overlap:
  // 0 to 30, 31 to 60, 61 to 90.
  policiesOf(service).put({
    id: 'first-policy',
    version: 1,
    status: 'published',
    activeFrom: at(200),
    commissionMonths: [4000, 3250, 2500].map((rateBps, month) => ({
      monthNumber: month + 1,
      fromDay: month ? month * 30 + 1 : 0,
      toDay: month * 30 + 30,
      rateBps,
    })),
  });
}
