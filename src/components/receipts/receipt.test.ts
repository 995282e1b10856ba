/*
 * Checks receipts by what a reader would see: the written rows, the finished HTML and the file
 * name. Most cases start from a bare transaction or from DATA and change only the fields that
 * matter to them. The expected texts also rest on the real copy and number formatting, so a change
 * of wording can fail them.
 */
import type { Transaction } from '@/api/transactions';

import { paymentReceipt } from './paymentReceipt';
import { receiptFileName, receiptHtml, receiptLines, type ReceiptData } from './receipt';

/**
 * The smallest receipt that the type allows. Having no optional facts, it puts the date in the
 * second row.
 */
const DATA: ReceiptData = {
  variant: 'WITHDRAW',
  receiptNo: 'VM-WITHDRAW-1',
  amount: 5000,
  fees: 0,
  totalOrNet: 5000,
};
const valuesOf = (data: ReceiptData) => receiptLines(data).map(({ value }) => value);

test('a payment receipt counts in the money that was paid', () => {
  const transaction = { id: 'T1', amount: 150_000, total: 152_000 } as Transaction;
  const typedInKenya = { buyerInputAmount: 7500, buyerInputCurrency: 'KES' };
  // With nothing typed in the currency paid, the price is its share of the payment: 7,600 ×
  // 150,000 / 152,000 = 7,500. An amount typed in KES counts for a payment in KES, but not for one
  // in USD, where 60.8 gives 60 by the same share.
  const cases: [paid: Partial<Transaction>, price: string, fees: string, total: string][] = [
    [{}, 'TZS 150,000', 'TZS 2,000', 'TZS 152,000'],
    [
      { paymentCollectionCurrency: 'KES', paymentCollectionAmount: 7600 },
      'KES 7,500',
      'KES 100',
      'KES 7,600',
    ],
    [
      { ...typedInKenya, paymentCollectionCurrency: 'KES', paymentCollectionAmount: 7601 },
      'KES 7,500',
      'KES 101',
      'KES 7,601',
    ],
    [
      { ...typedInKenya, paymentCollectionCurrency: 'USD', paymentCollectionAmount: 60.8 },
      'USD 60',
      'USD 0.80',
      'USD 60.80',
    ],
    [
      { ...typedInKenya, paymentCollectionCurrency: 'TZS', paymentCollectionAmount: 152_000 },
      'TZS 150,000',
      'TZS 2,000',
      'TZS 152,000',
    ],
  ];
  for (const [paid, ...amounts] of cases) {
    // The last three rows are amount, fees and total.
    expect(valuesOf(paymentReceipt({ ...transaction, ...paid })).slice(-3)).toEqual(amounts);
  }
});

test.each<[Partial<Transaction>, boolean]>([
  [{ status: 'payment_secured' }, false],
  [{ status: 'shipped' }, false],
  [{ status: 'disputed' }, false],
  [{ status: 'release_processing' }, true],
  [{ status: 'completed' }, true],
  // A complaint about a file can come after the payout. What the seller has not withdrawn can still be refunded.
  [{ status: 'disputed', payoutStatus: 'paid' }, true],
  [{ status: 'disputed', payoutStatus: 'available' }, false],
  [{ status: 'payment_secured', commerceTypeAtOrder: 'PROMOTION' }, true],
])('the receipt of a deal that is %j says "completed": %s', (deal, completed) => {
  const texts = { thanks: '', disclaimer: '', poweredBy: '' };
  const page = receiptHtml(paymentReceipt({ id: 'T1', ...deal }), texts);
  // Both texts are looked for, so a page that showed the two states together, or neither, would
  // fail.
  expect([page.includes('IMEKAMILIKA'), page.includes('bado haijamfikia muuzaji')]).toEqual([
    completed,
    !completed,
  ]);
  // Paid to somebody who goes by the name of a shop, it is no proof for that shop either.
  expect(page).toContain('Muuzaji huona kila mauzo');
});

test('a receipt for wholesale goods says how many were paid for', () => {
  const order = { id: 'T1', product: 'Mchele', quantity: 4, saleUnitAtOrder: 'BAG' };
  // Only the wholesale order gets a count and a unit; the same quantity in a retail order is left
  // out.
  expect(paymentReceipt({ ...order, storeTypeAtOrder: 'WHOLESALE' }).item).toBe('Mchele × 4 Gunia');
  expect(paymentReceipt({ ...order, storeTypeAtOrder: 'RETAIL' }).item).toBe('Mchele');
});

test('dates are written for people, whichever form they arrive in', () => {
  const dateOf = (date: ReceiptData['date']) => valuesOf({ ...DATA, date })[1];
  const written = dateOf('2026-07-03T09:30:00.000Z');
  expect(written).toContain('2026');
  // These seconds are the same moment as the ISO text above, so both must read alike.
  expect(dateOf({ _seconds: 1_783_071_000 })).toBe(written);
  expect(dateOf('Jana')).toBe('Jana');
  expect(dateOf(undefined)).toBe('-');
});

test('names that look like markup are printed as they are', () => {
  const texts = { thanks: '', disclaimer: '', poweredBy: '' };
  // Also guards the order of escaping: were the ampersand replaced last, &lt; would become
  // &amp;lt;.
  const page = receiptHtml({ ...DATA, item: '<b>"Juma" & Sons</b>' }, texts);
  expect(page).toContain('&lt;b&gt;&quot;Juma&quot; &amp; Sons&lt;/b&gt;');
});

test('a receipt is saved under a name that every phone accepts', () => {
  const nameOf = (receiptNo: string) => receiptFileName({ ...DATA, receiptNo });
  expect(nameOf('VM PAY / 17')).toBe('VUMARO-WITHDRAW-VM-PAY-17');
  // Nothing is left of this number after cleaning, so the fallback word steps in.
  expect(nameOf(' / ')).toBe('VUMARO-WITHDRAW-receipt');
});
