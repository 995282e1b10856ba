import type { Transaction } from '@/api/transactions';
import { writtenAmount } from '@/content/written';

/** What the buyer pays for all of it, in the money in which it is asked for. */
export const paymentSum = ({ paymentCollectionCurrency, paymentCollectionAmount, total = 0 }: Transaction) =>
  `${paymentCollectionCurrency || 'TZS'} ${writtenAmount(paymentCollectionAmount || total)}`;
