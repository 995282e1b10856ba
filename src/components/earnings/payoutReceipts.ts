/*
 * Makes the data of a receipt from a paid earning or a withdrawal. The seller's and the agent's
 * version only pick their own fields and share `payoutReceipt`, while a withdrawal is put together
 * by itself. All of them get their amounts from `sums`, which works out the fees as what lies
 * between the gross and the net amount.
 */
import type { AgentEarning, SellerEarning, Withdrawal } from '@/api/earnings';
import type { ReceiptData } from '@/components/receipts/receipt';

/**
 * A sale is named by its product, or by its transaction if it has none.
 */
export const sellerReceipt = (earning: SellerEarning): ReceiptData =>
  payoutReceipt(earning, {
    item: earning.product || `Transaction ${earning.transactionId}`,
    amount: earning.grossTransactionAmount,
    net: earning.netSellerAmount,
  });

export const agentReceipt = (earning: AgentEarning): ReceiptData =>
  payoutReceipt(earning, {
    item: `Delivery ${earning.deliveryId || earning.transactionId}`,
    amount: earning.grossDeliveryCharge,
    net: earning.netAgentAmount,
  });

/**
 * A missing net amount is 0 here and not unknown, so `sums` then counts the whole requested amount
 * as fees.
 */
export function withdrawalReceipt(withdrawal: Withdrawal): ReceiptData {
  const { id, requestedAmount = 0, netPayoutAmount = 0, providerReference } = withdrawal;
  return {
    variant: 'WITHDRAW',
    receiptNo: `VM-WITHDRAW-${id}`,
    date: withdrawal.paidAt || withdrawal.updatedAt || withdrawal.requestedAt,
    ...sums(requestedAmount, netPayoutAmount),
    reference: providerReference,
  };
}

/**
 * `net` stays undefined when it is missing, as `sums` treats unknown and 0 differently.
 */
type Sold = { item: string; amount?: number; net?: number };

/**
 * `??` passes over only null and undefined, where `||` would skip a 0 as well. With 8,000 gross,
 * nothing sent on record and 7,600 expected, the net is 7,600 and the fees are 400, whatever `net`
 * says.
 */
function payoutReceipt(earning: SellerEarning | AgentEarning, { item, amount = 0, net }: Sold): ReceiptData {
  const { id, transactionId, providerReference, providerTransferAmount, beneficiaryExpectedAmount } = earning;
  return {
    variant: 'PAYOUT',
    receiptNo: `VM-PAYOUT-${id}`,
    transactionId,
    date: earning.paidAt || earning.updatedAt || earning.createdAt,
    item,
    // What the provider has sent counts, also when that was nothing.
    ...sums(amount, providerTransferAmount ?? beneficiaryExpectedAmount ?? net),
    reference: providerReference,
  };
}

/** Without a known net amount there are no fees to tell of either. */
const sums = (amount: number, net?: number) => ({
  amount,
  totalOrNet: net ?? 0,
  fees: net === undefined ? 0 : Math.max(0, amount - net),
  currency: 'TZS',
  status: 'COMPLETED' as const,
});
