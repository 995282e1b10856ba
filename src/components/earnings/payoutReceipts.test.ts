/*
 * Pins down what the receipts say: which of several net amounts counts, what fees follow from it
 * and how each kind is named.
 */
import { agentReceipt, sellerReceipt, withdrawalReceipt } from './payoutReceipts';

/**
 * Has no net amount and no product, so each case below adds just the amounts it is about.
 */
const sale = { id: 'VM1', sellerId: 'baraka', transactionId: 'VM1', grossTransactionAmount: 10_000 };

// In the first row the 0 that was sent wins over the 9,000 net, so the fees are the full 10,000.
// In the last row no net is known, and the fees are 0 instead of 10,000.
test.each([
  ['what the provider sent', { providerTransferAmount: 0, netSellerAmount: 9_000 }, 0, 10_000],
  ['what was due, without that', { beneficiaryExpectedAmount: 9_500, netSellerAmount: 9_000 }, 9_500, 500],
  ['the net amount, without either', { netSellerAmount: 9_000 }, 9_000, 1_000],
  ['nothing, when nothing is known', {}, 0, 0],
])('a receipt shows %s', (_case, amounts, totalOrNet, fees) => {
  expect(sellerReceipt({ ...sale, ...amounts })).toMatchObject({ amount: 10_000, totalOrNet, fees });
});

test('a receipt names what it is for', () => {
  expect(sellerReceipt(sale).item).toBe('Transaction VM1');
  // Without a `deliveryId` the transaction's id steps in.
  expect(agentReceipt({ id: 'DL1', agentId: 'juma', transactionId: 'VM1' }).item).toBe('Delivery VM1');
  expect(withdrawalReceipt({ id: 'WD1', requestedAmount: 5_000 })).toMatchObject({
    receiptNo: 'VM-WITHDRAW-WD1',
    fees: 5_000,
  });
});
