import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { amountWords, type Words } from '../../core/words';
import { sellerPayoutsOf } from '../settingsRecords';
import { returnStock } from '../shops/shopRecords';
import { endDelivery } from '../transactions/deliveryRecords';
import { transactionNotice } from '../transactions/transactionNotices';
import {
  transactionOf,
  illegalMove,
  moveTransaction,
  resumeTransaction,
  type TransactionRecord,
} from '../transactions/transactionRecords';
import { balanceOf } from './balances';
import { earnCommissions, reverseCommissionsOf } from './commissions';
import { notifyPayee } from './payoutProfiles';
import { payoutObstacle, stopTransfer, transfer } from './payoutTransfers';
import { proceedsOf, sellerEarningsOf, type SellerEarning } from './sellerEarnings';

/** The buyer is content: the money goes to the seller. */
export function releaseTransaction(service: Service, id: string): void {
  const { status } = transactionOf(service, id);
  // Once there is a dispute, others decide.
  if (status === 'disputed') throw illegalMove(status);
  const transaction = startRelease(service, id);
  const earning = earningOf(service, id);
  const amount = amountWords(earning.netSellerAmount, 'TZS ');
  if (earning.payoutModeSnapshot === 'manual')
    service.notify(transaction.sellerId, transactionNotice(transaction, 'confirmedAndReady', { amount }));
  // Whoever has yet to say where to be paid is told that alone: nothing is under way to them.
  else if (obstacleOf(service, earning) !== 'profile')
    service.notify(transaction.sellerId, transactionNotice(transaction, 'confirmed'));
  payOut(service, id);
}

/** Whose money it is has yet to be decided: what has not left stays here. */
export function holdPayout(service: Service, id: string): void {
  const earning = sellerEarningsOf(service).get(id);
  if (!earning || earning.status === 'paid' || isBeingWithdrawn(service, earning)) return;
  stopTransfer(service, id);
  changeEarning(service, id, { status: 'held', waitsFor: 'dispute' });
}

/** The dispute was decided for the seller. What was earned before it is not earned twice. */
export function releaseDisputedTransaction(service: Service, id: string): void {
  const earned = sellerEarningsOf(service).get(id)?.status;
  if (earned === 'paid') return void resumeTransaction(service, id);
  if (earned) {
    moveTransaction(service, id, 'release_processing', { statusBeforeDispute: undefined });
    return retryPayout(service, id);
  }
  startRelease(service, id);
  payOut(service, id);
}

/** The dispute ended without a decision about the money: a payout that it has stopped goes on. */
export function resumeDisputedTransaction(service: Service, id: string): void {
  const { status } = resumeTransaction(service, id);
  if (sellerEarningsOf(service).get(id)?.waitsFor !== 'dispute') return;
  if (status === 'completed') changeEarning(service, id, { status: 'available', waitsFor: undefined });
  else retryPayout(service, id);
}

function startRelease(service: Service, id: string): TransactionRecord {
  const transaction = moveTransaction(service, id, 'release_processing', { statusBeforeDispute: undefined });
  endDelivery(service, transaction, 'delivered');
  const now = service.clock.iso();
  sellerEarningsOf(service).put({
    ...proceedsOf(transaction),
    payoutModeSnapshot: sellerPayoutsOf(service.store).sellerPayoutMode,
    status: 'payout_processing',
    createdAt: now,
    updatedAt: now,
  });
  return transaction;
}

/** The dispute was decided for the buyer. */
export function refundTransaction(service: Service, id: string): TransactionRecord {
  if (sellerPaidAt(service, id)) throw new Refusal(409, 'SELLER_PAID', MONEY_GONE);
  if (sellerEarningsOf(service).get(id)) {
    sellerEarningsOf(service).remove(id);
    reverseCommissionsOf(service, id);
  }
  const transaction = moveTransaction(service, id, 'refunded', { statusBeforeDispute: undefined });
  endDelivery(service, transaction, 'rejected');
  // What was never sent is still with the seller.
  if (!transaction.expectedDeliveryDate) returnStock(service, transaction);
  return transaction;
}

/** When the money of a transaction went to its seller, from whom it cannot be taken back. */
export function sellerPaidAt(service: Service, id: string): string | undefined {
  const earning = sellerEarningsOf(service).get(id);
  if (!earning) return undefined;
  const gone = earning.status === 'paid' || earning.withdrawn || isBeingWithdrawn(service, earning);
  return gone ? (earning.paidAt ?? earning.updatedAt) : undefined;
}

/** A withdrawal that is under way counts on it: taken away now, it would be paid out of other people's money. */
const isBeingWithdrawn = (
  service: Service,
  { sellerId, status, netSellerAmount, withdrawn = 0 }: SellerEarning,
) => status === 'available' && netSellerAmount - withdrawn > balanceOf(service, 'seller', sellerId);

/** Pays what was started before the service stopped. */
export function resumeSellerPayouts(service: Service): void {
  for (const earning of sellerEarningsOf(service).all())
    if (isWithProvider(earning)) payOut(service, earning.id);
}

/** Tries once more to pay what was held or has failed. */
export function retryPayout(service: Service, id: string): void {
  if (transactionOf(service, id).status === 'payout_failed')
    moveTransaction(service, id, 'release_processing');
  changeEarning(service, id, { status: 'payout_processing', waitsFor: undefined });
  payOut(service, id);
}

/** The seller has said anew where to be paid: what did not arrive there before is sent again. */
export function payFailedEarnings(service: Service, sellerId: string): void {
  for (const earning of sellerEarningsOf(service).all()) {
    if (earning.sellerId === sellerId && hasFailed(earning)) retryPayout(service, earning.id);
  }
}

/** The money is on its way, or the provider holds it for now. */
const isWithProvider = ({ status, waitsFor }: SellerEarning) =>
  status === 'payout_processing' || (status === 'held' && !waitsFor);

export const hasFailed = ({ status }: { status: string }) => status === 'failed' || status === 'reversed';

/** Pays what nothing stands in the way of any more. */
export function payWaitingEarnings(service: Service): void {
  for (const { id, sellerId, waitsFor } of sellerEarningsOf(service).all()) {
    if (!waitsFor || waitsFor === 'dispute') continue;
    if (!payoutObstacle(service, 'seller', sellerId)) retryPayout(service, id);
  }
}

function payOut(service: Service, id: string): void {
  const earning = earningOf(service, id);
  const { payoutModeSnapshot, sellerId, netSellerAmount } = earning;
  if (payoutModeSnapshot === 'manual') return settle(service, id, 'available');
  const waitsFor = obstacleOf(service, earning);
  if (waitsFor) {
    changeEarning(service, id, { status: 'held', waitsFor });
    if (waitsFor === 'profile')
      service.notify(sellerId, transactionNotice(transactionOf(service, id), 'profileMissing'));
    return;
  }
  const order = { side: 'seller', personId: sellerId, subjectId: id, transactionId: id } as const;
  transfer(service, { ...order, amount: netSellerAmount }, (...end) => settle(service, id, ...end));
}

/** What keeps an earning from being sent. One that its seller withdraws is not sent at all. */
const obstacleOf = (service: Service, { payoutModeSnapshot, sellerId }: SellerEarning) =>
  payoutModeSnapshot === 'manual' ? undefined : payoutObstacle(service, 'seller', sellerId);

function settle(
  service: Service,
  id: string,
  status: Exclude<SellerEarning['status'], 'payout_processing'>,
  providerReference?: string,
  destination?: Words,
): void {
  if (!isWithProvider(earningOf(service, id))) return;
  changeEarning(service, id, {
    status,
    ...(status === 'paid' && { paidAt: service.clock.iso(), providerReference }),
  });
  if (status === 'held') return;
  const failed = hasFailed({ status });
  const transaction = moveTransaction(service, id, failed ? 'payout_failed' : 'completed', {
    payoutStatus: status,
  });
  if (!failed) earnCommissions(service, transaction);
  if (status === 'available') return;
  const notice = transactionNotice(transaction, failed ? 'notPaidOut' : 'paidOut');
  notifyPayee(service, transaction.sellerId, notice, destination);
}

function earningOf(service: Service, id: string): SellerEarning {
  const earning = sellerEarningsOf(service).get(id);
  if (!earning) throw new Error(`Nothing was earned with ${id}.`);
  return earning;
}

const changeEarning = (service: Service, id: string, fields: Partial<SellerEarning>) =>
  sellerEarningsOf(service).patch(id, { ...fields, updatedAt: service.clock.iso() });

const MONEY_GONE = {
  sw: 'Muuzaji ameshalipwa, kwa hiyo pesa hii haiwezi kurudishwa kutoka hapa.',
  en: 'The seller has been paid already, so this money cannot be returned from here.',
  fr: 'Le vendeur a déjà été payé : cet argent ne peut plus être remboursé d’ici.',
};
