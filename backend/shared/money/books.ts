/*
 * Works out a snapshot of money totals from deals, earnings and transfers, and stores nothing
 * itself. Deals whose money has come in are split by whether a seller earning exists, and that
 * split decides which sums their amounts land in.
 */
import { moneyOfDeal } from '@/rules/transactionStatus';
import type { Service } from '../../core/service';
import { agentEarningsOf, type AgentEarning } from './agentEarnings';
import { sumOf } from './balances';
import { transfersOf } from './payoutTransfers';
import { sellerEarningsOf, type SellerEarning } from './sellerEarnings';
import { transactionsOf } from '../transactions/transactionRecords';

/**
 * Where all money is. At every moment
 * `paidIn + paidByPlatform = paidOut + fees + refunded + held`.
 */
export function booksOf(service: Service) {
  const deals = transactionsOf(service).filter(
    ({ status }) => !['unpaid', 'being paid'].includes(moneyOfDeal(status)),
  );
  const sales = sellerEarningsOf(service);
  const released = deals.filter(({ id }) => sales.get(id));
  // Without a seller earning, a deal counts with its whole total: as fees once completed, as held
  // before.
  const unreleased = deals.filter(({ id, status }) => status !== 'refunded' && !sales.get(id));
  // Nobody is paid for what Vumaro itself has sold.
  const own = unreleased.filter(({ status }) => status === 'completed');
  const open = unreleased.filter(({ status }) => status !== 'completed');
  const refunded = deals.filter(({ status }) => status === 'refunded');
  // Other agent earnings are left out: their deal's total is already counted whole, so they would
  // count twice.
  const deliveries = agentEarningsOf(service).filter(
    ({ transactionId, paidByPlatform }) => paidByPlatform || Boolean(sales.get(transactionId)),
  );
  const granted = deliveries.filter(({ paidByPlatform }) => paidByPlatform);
  const sent = transfersOf(service).filter(({ status }) => status === 'paid');
  // Partner transfers enter both paidByPlatform and paidOut, so they cancel out.
  const commissions = sent.filter(({ side }) => side === 'partner');
  // With total 10,500, amount 10,000, seller fee 200 and an unpaid net of 9,300, fees take 700 and
  // held 9,300. The remaining 500 comes in through the agent's earning, as commission and net.
  return {
    paidIn: sumOf(deals, ({ total }) => total),
    /** Agents of refunded deals, and partners. */
    paidByPlatform: sumOf(granted, ({ netAgentAmount }) => netAgentAmount) + sumOf(commissions, amountOf),
    paidOut: sumOf(sent, amountOf),
    fees:
      sumOf(own, ({ total }) => total) +
      sumOf(released, ({ id, total, amount }) => total - amount + (sales.get(id)?.sellerProcessingFee ?? 0)) +
      sumOf(deliveries, (one) => (one.paidByPlatform ? 0 : one.vumaroCommissionAmount)),
    refunded: sumOf(refunded, ({ total }) => total),
    held:
      sumOf(open, ({ total }) => total) +
      sumOf(released, ({ id }) => owed(sales.get(id), sales.get(id)?.netSellerAmount)) +
      sumOf(deliveries, (one) => owed(one, one.netAgentAmount)),
  };
}

const amountOf = ({ amount }: { amount: number }) => amount;

/** What has not reached its earner yet. */
const owed = (earning: SellerEarning | AgentEarning | undefined, net = 0) =>
  earning?.status === 'paid' ? 0 : net - (earning?.withdrawn ?? 0);
