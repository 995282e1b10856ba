/*
 * Compares what the back end recorded during a game with what must hold for its money and its
 * notices, and throws a Fault at the first mismatch. checkBooks takes the back end's own totals
 * and can run while deals are under way. checkRecords belongs at the end of a game, since it
 * expects earnings to be settled and commissions no longer pending. It loads the records, indexes
 * them by id or counts them by key, and goes through deals, earnings and withdrawals before the
 * checks of commissions and deadlines. Last, it adds up the money still held and compares that
 * with the books.
 */
import type { Transaction } from '@/api/transactions';
import { purchaseKind } from '@/rules/purchaseKind';

import {
  transactionNotice,
  type TransactionNoticeName,
} from '../backend/shared/transactions/transactionNotices';
import type { Deal } from './deals';
import { Fault } from './fault';
import type { Service } from './service';
import { isUnpaid } from './steps';
import type { World } from './world';

type Books = Record<'paidIn' | 'paidByPlatform' | 'paidOut' | 'fees' | 'refunded' | 'held', number>;

/** True at every moment, whatever is under way. */
export async function checkBooks(service: Service): Promise<Books> {
  const books = await service.control<Books>('GET', '/books');
  const { paidIn, paidByPlatform, paidOut, fees, refunded, held } = books;
  // What came in must have gone out, become a fee, been refunded or still be held: 10,000 in,
  // 7,000 paid out, 500 in fees and 2,500 held leave 0. A negative difference is a fault too.
  const difference = paidIn + paidByPlatform - paidOut - fees - refunded - held;
  if (difference) throw new Fault(`The books are out by TZS ${difference}.`);
  return books;
}

type Collection = { transactionId: string; status: string };
type Transfer = { subjectId: string; status: string };
/**
 * The withdrawn part of an earning left through a withdrawal, not through a transfer of its own.
 * Where it is absent, it counts as 0.
 */
type Earning = { id: string; status: string; transactionId: string; withdrawn?: number };
type Sale = Earning & {
  sellerId: string;
  netSellerAmount: number;
  sellerProcessingFee: number;
  deliveryDeduction: number;
};
type Fare = Earning & { agentId: string; netAgentAmount: number; paidByPlatform?: boolean };
type Withdrawal = { id: string; side: string; status: string; requestedAmount: number };
type Commission = {
  id: string;
  transactionId?: string;
  amount: number;
  status: string;
  withdrawn?: number;
};
type Goods = { codes: { transactionId?: string }[] };

/** Counts the records themselves once all is over, without the back end's own sums. */
export async function checkRecords(world: World, deals: readonly Deal[]): Promise<void> {
  const { service, past } = world;
  const transactions = await service.documents<Transaction>('transactions');
  const collections = await service.documents<Collection>('payment_collections');
  const transfers = await service.documents<Transfer>('payout_transfers');
  const sales = byId(await service.documents<Sale>('seller_earnings'));
  const fares = await service.documents<Fare>('agent_earnings');
  const withdrawals = await service.documents<Withdrawal>('withdrawals');
  const goods = await service.documents<Goods>('digital_goods');

  const known = byId(transactions);
  // Only finished payments count, so a failed try and then a good one make 1. Collections are
  // counted by deal, transfers by the earning or withdrawal they pay.
  const collected = countBy(collections.filter(isDone), ({ transactionId }) => transactionId);
  const sent = countBy(transfers.filter(isDone), ({ subjectId }) => subjectId);
  const times = (counts: Map<string, number>, id: string) => counts.get(id) ?? 0;

  for (const { id } of deals) {
    const deal = known.get(id);
    if (!deal) throw new Fault('It is gone.', id);
    const paid = times(collected, id);
    // A paid deal has exactly one finished collection: 0 means that it went on without money, 2
    // that the buyer was charged twice.
    if (paid !== (isUnpaid(deal) ? 0 : 1))
      throw new Fault(`It is "${deal.status}", and paid ${paid} times.`, id);
    const sale = sales.get(id);
    if (deal.status === 'refunded' && sale)
      throw new Fault('Refunded, and yet its seller earns with it.', id);
    if (deal.status !== 'completed' || deal.sellerId === 'vumaro') continue;
    if (!sale || !isSettled(sale))
      throw new Fault(`Completed, but its seller's money is "${sale?.status}".`, id);
    const { netSellerAmount, sellerProcessingFee, deliveryDeduction } = sale;
    // The whole total must be shared out to the shilling: a fee of 500, 9,300 for the seller, 200
    // for processing and 500 for delivery make a total of 10,500.
    const spent = (deal.fee ?? 0) + netSellerAmount + sellerProcessingFee + deliveryDeduction;
    if (spent !== deal.total) throw new Fault(`Of TZS ${deal.total}, ${spent} were given away.`, id);
  }
  for (const { id, status } of transactions) {
    const isKnown = past.has(id) || deals.some((deal) => deal.id === id);
    // Of a promotion whose answer is lost, the owner asks for another one, and pays for that.
    if (!isKnown && !(status === 'draft' && known.get(id)?.sellerId === 'vumaro'))
      throw new Fault(`${id} is there, but nobody was told that they had begun it.`);
  }

  const earnings = [
    ...[...sales.values()].map((sale) => ({ ...sale, net: sale.netSellerAmount })),
    // A small fare may go to the commission as a whole: then there is nothing to send.
    ...fares.map((fare) => ({ ...fare, net: fare.netAgentAmount })).filter(({ net }) => net > 0),
  ];
  for (const earning of earnings) {
    const { id, status, withdrawn = 0, transactionId } = earning;
    const paid = times(sent, id);
    // An earning leaves by one road only, its own transfer or a withdrawal; a transfer beside any
    // withdrawn amount pays part of it again.
    if (paid > 1 || (paid && withdrawn))
      throw new Fault(`Its earning ${id} was paid out twice.`, transactionId);
    // An earning that is "paid" through withdrawals must have no transfer of its own, and one that
    // is still "available" has none either.
    if (paid !== (status === 'paid' && !withdrawn ? 1 : 0))
      throw new Fault(`Its earning ${id} is "${status}", and was sent ${paid} times.`, transactionId);
    if (!past.has(transactionId) && !isSettled(earning))
      throw new Fault(`Its earning ${id} stays "${status}".`, transactionId);
  }
  for (const { id, status } of withdrawals)
    if (times(sent, id) !== (status === 'paid' ? 1 : 0))
      throw new Fault(`Withdrawal ${id} is "${status}", and was sent ${times(sent, id)} times.`);
  // The loop over the deals has already thrown for an id without a record, so each lookup finds
  // one. These are the final records, not the players' view of them.
  const played = deals.map(({ id }) => known.get(id)!);
  await checkCommissions(world, played, withdrawals);
  await checkDeadlines(world, played);
  // Codes that belong to no deal are grouped together and passed over; a deal may hold one code at
  // most in each record of goods.
  for (const { codes } of goods)
    for (const [id, count] of countBy(codes, ({ transactionId = '' }) => transactionId))
      if (id && count > 1) throw new Fault(`It holds ${count} codes.`, id);

  // The fare of a refunded deal is nobody's money until an administrator has said so.
  const owedFares = fares.filter(
    ({ paidByPlatform, transactionId }) => paidByPlatform || sales.has(transactionId),
  );
  // Of 9,000 with 4,000 withdrawn, 5,000 are still owed; once the earning is paid, nothing is.
  const owed = (earning: Earning, net: number) =>
    earning.status === 'paid' ? 0 : net - (earning.withdrawn ?? 0);
  // A deal with a seller's earning counts through what is owed on it, and one under way without
  // such an earning counts with its whole total. Leaving out deals with a sale from the last sum
  // keeps their money from counting twice.
  const held =
    sumOf([...sales.values()], (sale) => owed(sale, sale.netSellerAmount)) +
    sumOf(owedFares, (fare) => owed(fare, fare.netAgentAmount)) +
    sumOf(
      transactions.filter((deal) => isUnderWay(deal) && !sales.has(deal.id)),
      ({ total = 0 }) => total,
    );
  const books = await checkBooks(service);
  if (books.held !== held) throw new Fault(`The books hold TZS ${books.held}, but ${held} are there.`);
}

/** Whoever brought the buyer or the seller of a completed deal has a tenth of Vumaro's fees on it, once for each. */
async function checkCommissions(
  { service }: World,
  deals: readonly Transaction[],
  withdrawals: readonly Withdrawal[],
): Promise<void> {
  const commissions = await service.documents<Commission>('partner_commissions');
  const brought = byId(await service.documents<{ id: string }>('referrals'));
  for (const {
    id,
    status,
    buyerId = '',
    sellerId = '',
    total = 0,
    amount = 0,
    sellerPayoutFee = 0,
  } of deals) {
    const earned = commissions.filter((one) => one.transactionId === id && !isTakenBack(one));
    // With a total of 10,500, an amount of 10,000 and a payout fee of 255, the fees are 755 and
    // the share is 75, rounded down.
    const share = Math.floor((total - amount + sellerPayoutFee) / 10);
    const earns = status === 'completed' && sellerId !== 'vumaro' && share > 0;
    // If partners brought both buyer and seller, two commissions are due; a share that rounds down
    // to 0 brings none.
    const due = earns ? [buyerId, sellerId].filter((person) => brought.has(person)).length : 0;
    // After a refund, a partner keeps what was being withdrawn at that moment.
    if (status !== 'refunded' && earned.length !== due)
      throw new Fault(`It is "${status}", and brought ${earned.length} commissions in place of ${due}.`, id);
    const wrong = earned.find((one) => one.amount !== share);
    if (wrong) throw new Fault(`A commission of TZS ${wrong.amount} came from it, not ${share}.`, id);
  }
  const waiting = commissions.find(({ status }) => status === 'pending');
  if (waiting) throw new Fault(`Its commission ${waiting.id} stays pending.`, waiting.transactionId);
  // Withdrawals of partners must match the withdrawn parts of commissions, whichever commissions
  // each one drew on.
  const taken = sumOf(commissions, ({ withdrawn = 0 }) => withdrawn);
  const paid = sumOf(
    withdrawals.filter(({ side, status }) => side === 'partner' && status === 'paid'),
    ({ requestedAmount }) => requestedAmount,
  );
  if (taken !== paid) throw new Fault(`Partners got TZS ${paid}, out of commissions of TZS ${taken}.`);
}

type Move = { transactionId: string; type: string; to?: string; createdAt: string };
type Notice = { id: string; transactionId?: string; type: string; userId: string; createdAt: string };
type Wait = {
  status: string;
  deadline: unknown;
  told: [person: string | undefined, notice: TransactionNoticeName][];
};

/** Later than any time. */
const NEVER = 'never';

/** What somebody had to do in time, and who hears of it if they do not. */
function waitsOf(deal: Transaction): Wait[] {
  const { buyerId, sellerId, buyerConfirmationDeadline, sellerResponseDeadline, serviceDetails } = deal;
  const { service, digital, promotion } = purchaseKind(deal);
  // Digital goods have no deadline to check here.
  if (digital) return [];
  return [
    {
      status: 'payment_secured',
      deadline: promotion ? NEVER : service ? serviceDetails?.expectedCompletionAt : sellerResponseDeadline,
      told: [
        [sellerId, service ? 'workLate' : 'sendingLate'],
        [buyerId, service ? 'workNotDone' : 'notSent'],
      ],
    },
    {
      status: service ? 'awaiting_customer_confirmation' : 'shipped',
      deadline: buyerConfirmationDeadline,
      told: [[sellerId, 'notConfirmed']],
    },
  ];
}

/** Of each deadline that passed those concerned have heard, once: also if nothing ran at that time. */
async function checkDeadlines({ service }: World, deals: readonly Transaction[]): Promise<void> {
  const moves = (await service.documents<Move>('transaction_events')).filter(({ type }) => type === 'status');
  const notices = await service.documents<Notice>('notifications');
  const words = byId(await service.documents<{ id: string; title: { sw?: string } }>('notice_words'));
  for (const deal of deals) {
    const steps = moves.filter(({ transactionId }) => transactionId === deal.id);
    const heard = notices.filter(({ transactionId }) => transactionId === deal.id);
    for (const { status, deadline, told } of waitsOf(deal)) {
      // The record holds the deadline of the last time only.
      const begun = steps.findLastIndex(({ to }) => to === status);
      // From the last entry into this status to the next move is the time to look at. A begun of
      // -1 would slice from the end of the list, so it is ruled out below, as is a status that was
      // never left.
      const [from, until] = steps.slice(begun, begun + 2).map(({ createdAt }) => createdAt);
      if (begun < 0 || !from || !until) continue;
      // Times compare as text. A missing deadline becomes "undefined", which like NEVER sorts
      // after a time that begins with a digit, and so has not passed.
      const due = status === 'payment_secured' ? withoutAgent(heard, String(deadline)) : String(deadline);
      for (const [person, notice] of told) {
        // The notice is recognised by its Swahili title, which is stored under the same id as the
        // notification.
        const title = transactionNotice(deal, notice).title as { sw: string };
        const times = heard.filter(
          ({ id, userId, createdAt }) =>
            userId === person &&
            createdAt >= from &&
            createdAt <= until &&
            words.get(id)?.title.sw === title.sw,
        ).length;
        // With a deadline at 10:00, a deal that moved on at 12:00 needs exactly one notice, and
        // one that moved on at 09:00 none. A second notice is as much a fault as a missing one.
        if (times !== (due < until ? 1 : 0))
          throw new Fault(
            `Its time as "${status}" ended at ${due}, and ${person} heard so ${times} times.`,
            deal.id,
          );
      }
    }
  }
}

/** While an agent is on the way to the parcel nobody is late: then the time ends when the agent has not come. */
function withoutAgent(heard: readonly Notice[], deadline: string): string {
  const jobs = heard.filter(({ type }) => type === 'delivery_job' || type === 'delivery_pickup_expired');
  // With a job at 09:00, a deadline at 10:00 and an expired pickup at 11:00, the time ends at
  // 11:00. If nothing follows the job it never ends, and if no job came before the deadline, that
  // stands.
  const next = jobs.findIndex(({ createdAt }) => createdAt > deadline);
  const [before, after] = next < 0 ? [jobs.at(-1)] : [jobs[next - 1], jobs[next]];
  return before?.type === 'delivery_job' ? (after?.createdAt ?? NEVER) : deadline;
}

const isTakenBack = ({ status }: Commission) => status === 'reversed' || status === 'recovery_required';
/**
 * Serves two kinds of record: "secured" or "paid" ends a collection or a transfer alike.
 */
const isDone = ({ status }: { status: string }) => status === 'secured' || status === 'paid';
/**
 * An "available" earning is settled though not yet sent, as it can wait for a withdrawal.
 */
const isSettled = ({ status }: Earning) => status === 'paid' || status === 'available';
const isUnderWay = (deal: Transaction) =>
  !isUnpaid(deal) && !['waiting', 'completed', 'refunded', 'cancelled'].includes(deal.status ?? '');

/**
 * If two records share an id, the later one takes the place of the earlier.
 */
const byId = <T extends { id: string }>(list: readonly T[]) => new Map(list.map((one) => [one.id, one]));

const sumOf = <T>(list: readonly T[], amountOf: (one: T) => number) =>
  list.reduce((sum, one) => sum + amountOf(one), 0);

/**
 * A key that never occurs is absent from the map, not 0, so whoever looks one up must supply the
 * 0.
 */
function countBy<T>(list: readonly T[], keyOf: (one: T) => string): Map<string, number> {
  const counts = new Map<string, number>();
  for (const one of list) counts.set(keyOf(one), (counts.get(keyOf(one)) ?? 0) + 1);
  return counts;
}
