/*
 * Checks which rights a transaction gives at a fixed moment, and how the time left is written.
 * Each row of the first table sets a status and some deadlines in hours from NOW, then names the
 * rights expected and the hours that remain. Rows often carry a second, expired deadline that must
 * be ignored, which pins down the order in which the rules look at them.
 */
import type { Transaction } from '@/api/transactions';

import { formatRemainingTime, getDeadlineStatus } from './deadlines';

const NOW = Date.parse('2026-03-10T09:00:00Z');
const HOUR = 3600_000;
const inHours = (hours: number) => new Date(NOW + hours * HOUR).toISOString();

/**
 * A service has its work deadline nested in serviceDetails. Without a due argument that deadline
 * is undefined, which stands for work without a date. The given fields are spread last, so they
 * win over the defaults.
 */
const service = (fields: Partial<Transaction>, due?: string): Partial<Transaction> => ({
  transactionType: 'service',
  serviceDetails: { expectedCompletionAt: due },
  ...fields,
});

type Rights = 'refund' | 'dispute' | 'payment';

// A deadline of 0 must count as none: read as a time, it would lie far in the past and grant a
// refund. In the same way "soon" is no date, so the expired confirmation deadline beside it opens
// nothing.
test.each<[what: string, transaction: Partial<Transaction>, rights: Rights[], hoursLeft: number]>([
  ['a dispute is open', { status: 'disputed', sellerResponseDeadline: inHours(-9) }, [], 0],
  ['refunded', { status: 'refunded', sellerResponseDeadline: inHours(-9) }, [], 0],
  ['paid, the seller has time', { status: 'payment_secured', sellerResponseDeadline: inHours(5) }, [], 5],
  [
    'paid, time is up this moment',
    { status: 'payment_secured', sellerResponseDeadline: inHours(0) },
    ['refund'],
    0,
  ],
  ['paid, no deadline', { status: 'payment_secured', sellerResponseDeadline: 0 }, [], 0],
  [
    'a live document’s timestamp',
    { status: 'payment_secured', sellerResponseDeadline: { seconds: NOW / 1000 - 60 } },
    ['refund'],
    0,
  ],
  [
    'sent, on the way',
    { status: 'shipped', expectedDeliveryDate: inHours(3), buyerConfirmationDeadline: inHours(-1) },
    [],
    3,
  ],
  [
    'sent, no date',
    { status: 'shipped', expectedDeliveryDate: 'soon', buyerConfirmationDeadline: inHours(-1) },
    [],
    0,
  ],
  ['late, no grace period', { status: 'shipped', expectedDeliveryDate: inHours(-3) }, ['dispute'], 0],
  [
    'late, grace period running',
    { status: 'shipped', expectedDeliveryDate: inHours(-3), buyerConfirmationDeadline: inHours(4) },
    ['dispute'],
    4,
  ],
  [
    'late, grace period over',
    { status: 'shipped', expectedDeliveryDate: inHours(-3), buyerConfirmationDeadline: inHours(-1) },
    ['dispute', 'payment'],
    0,
  ],
  ['work goes on', service({ status: 'payment_secured' }, inHours(7)), [], 7],
  [
    'work is late',
    service({ status: 'payment_secured', sellerResponseDeadline: inHours(-9) }, inHours(-7)),
    ['dispute'],
    0,
  ],
  ['work reported, no deadline', service({ status: 'awaiting_customer_confirmation' }), ['dispute'], 0],
  [
    'work reported, review running',
    service({ status: 'awaiting_customer_confirmation', buyerConfirmationDeadline: inHours(2) }),
    ['dispute'],
    2,
  ],
  [
    'work reported, review over',
    service({ status: 'awaiting_customer_confirmation', buyerConfirmationDeadline: inHours(-2) }),
    ['dispute', 'payment'],
    0,
  ],
  [
    'a product that awaits the buyer',
    { status: 'awaiting_customer_confirmation', buyerConfirmationDeadline: inHours(-2) },
    [],
    0,
  ],
])('%s', (_what, transaction, rights, hoursLeft) => {
  // All three rights are compared, so one granted too many fails as well. The reason is left out
  // of the comparison, and a wrong one would pass here.
  expect(getDeadlineStatus(transaction, NOW)).toMatchObject({
    canBuyerRequestRefund: rights.includes('refund'),
    canBuyerOpenDispute: rights.includes('dispute'),
    canSellerRequestPayment: rights.includes('payment'),
    remainingMs: hoursLeft * HOUR,
  });
});

// Whole minutes are cut off, not rounded: one millisecond short of a day is still "23h 59m". Half
// a minute reads "0h 0m", as the words for expired time wait for zero or less.
test.each([
  [-1, 'over'],
  [30_000, '0h 0m'],
  [1.5 * HOUR, '1h 30m'],
  [24 * HOUR - 1, '23h 59m'],
  [24 * HOUR, '1d 0h'],
  [50 * HOUR, '2d 2h'],
])('%p ms read %p', (ms, text) => expect(formatRemainingTime(ms, 'over')).toBe(text));
