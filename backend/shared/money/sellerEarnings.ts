import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import type { TransactionRecord } from '../transactions/transactionRecords';
import type { PayoutObstacle } from './payoutTransfers';

/** What a seller earns with one transaction, and how its payout stands. Its id is the transaction's. */
export type SellerEarning = StoredRecord & {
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
  /** Held until the seller has said where to be paid, payouts go on, or a dispute is decided. */
  waitsFor?: PayoutObstacle | 'dispute';
  /** How much of it withdrawals have taken. */
  withdrawn?: number;
  providerReference?: string;
  createdAt: string;
  updatedAt: string;
  paidAt?: string;
};

/** What a deal brings its seller: its price without the service's fee and the delivery agent's fare. */
export function proceedsOf(deal: TransactionRecord) {
  const { id, sellerId, product, amount, sellerNetAmount, sellerPayoutFee = 0 } = deal;
  return {
    id,
    sellerId,
    transactionId: id,
    product,
    grossTransactionAmount: amount,
    sellerProcessingFee: sellerPayoutFee,
    deliveryDeduction: amount - sellerPayoutFee - sellerNetAmount,
    netSellerAmount: sellerNetAmount,
  };
}

export const sellerEarningsOf = ({ store }: Service) => store.collection<SellerEarning>('seller_earnings');
