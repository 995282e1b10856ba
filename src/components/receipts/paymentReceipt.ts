import type { Transaction } from '@/api/transactions';
import { channelName } from '@/content/moneyChannels';
import { wholesaleQuantity } from '@/content/saleUnits';
import { fractionDigitsForCurrency } from '@/rules/currencies';
import { moneyOfDeal } from '@/rules/transactionStatus';

import type { ReceiptData } from './receipt';

/** The receipt of a transaction that was paid for, in the money in which it was paid. */
export function paymentReceipt(transaction: Transaction, ownName?: string): ReceiptData {
  const { id, amount = 0, total = 0, paymentMethod } = transaction;
  const currency = transaction.paymentCollectionCurrency || 'TZS';
  const paid = transaction.paymentCollectionAmount || total;
  const quantity = wholesaleQuantity(transaction);
  const price = currency === 'TZS' ? amount : priceAbroad(transaction, currency, paid);
  return {
    variant: 'PAYMENT',
    receiptNo: `VM-PAY-${id}`,
    transactionId: id,
    date: transaction.paymentConfirmedAt || transaction.updatedAt,
    paidBy: transaction.buyerName || ownName,
    paidTo: transaction.seller,
    item: quantity ? `${transaction.product} × ${quantity}` : transaction.product,
    amount: price,
    fees: Math.max(0, (currency === 'TZS' ? total : paid) - price),
    totalOrNet: paid,
    currency,
    method: paymentMethod && channelName(paymentMethod),
    reference:
      transaction.paymentReference || transaction.paymentProviderId || transaction.paymentOrderReference,
    status: isHeld(transaction) ? 'HELD' : 'COMPLETED',
  };
}

/** A file can be disputed after its seller was paid, and a promotion has no seller. */
const isHeld = ({ status, payoutStatus, commerceTypeAtOrder }: Transaction) =>
  moneyOfDeal(status) === 'held' && payoutStatus !== 'paid' && commerceTypeAtOrder !== 'PROMOTION';

/** What the buyer typed, if it was typed in this money; otherwise the price's share of what was paid. */
function priceAbroad(transaction: Transaction, currency: string, paid: number): number {
  const { amount = 0, total = 0, buyerInputAmount, buyerInputCurrency } = transaction;
  if (buyerInputAmount && buyerInputCurrency?.toUpperCase() === currency) return buyerInputAmount;
  if (!total) return paid;
  return Number(((paid * amount) / total).toFixed(fractionDigitsForCurrency(currency)));
}
