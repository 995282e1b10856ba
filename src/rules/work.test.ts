/*
 * Checks the rules that turn typed texts into numbers, reports and requests, and the balance shown
 * for a month. The form functions return either the finished value or the first field that is
 * wrong, and the tests compare that whole answer.
 */
import { payrollBalance, quantityOf, reportFrom, requestFrom, typedNumber, wholeAmount } from './work';

// "1e999" has the form of a number but becomes Infinity, so it is refused as well.
test.each([
  [' 4 ', 4],
  ['+1.5', 1.5],
  ['1e3', 1000],
  ['1,500', null],
  ['4 boxes', null],
  ['', null],
  ['1e999', null],
])('"%s" is read as %s', (text, number) => expect(typedNumber(text)).toBe(number));

test('a task is finished with what is typed, else with what the service holds', () => {
  const task = { id: 't', title: 'Parcels', status: 'TODO', actualQuantity: 3 } as const;
  // A blank text counts as nothing typed and falls back to the stored 3, while a wrong one gives
  // null and does not fall back.
  expect([quantityOf(task), quantityOf(task, ' '), quantityOf(task, '5')]).toEqual([3, 3, 5]);
  expect([
    quantityOf(task, '-1'),
    quantityOf(task, 'abc'),
    quantityOf({ ...task, actualQuantity: null }),
  ]).toEqual([null, null, null]);
});

test('a report names the first field that is missing or no number, and leaves empty ones out', () => {
  const parcels = { id: 'parcels', label: 'Parcels', type: 'NUMBER' } as const;
  const work = { id: 'work', label: 'Work', type: 'TEXT', required: true } as const;
  // Fields are checked in the order of the template, so parcels is named before work when both are
  // wrong.
  const report = (values: Record<string, string>) => reportFrom([parcels, work], values);
  expect(report({ work: ' done ' })).toEqual({ metrics: { work: 'done' } });
  expect(report({ parcels: '0', work: 'done' })).toEqual({ metrics: { parcels: 0, work: 'done' } });
  expect(report({ parcels: '-2', work: '' })).toEqual({ wrong: parcels, missing: false });
  expect(report({ parcels: '2', work: '  ' })).toEqual({ wrong: work, missing: true });
});

const NOTHING = { amount: '', reason: '', message: '', days: '', start: '' };
// A separator before exactly three digits is dropped, so "1,200.000" becomes 1200000, while
// "1500.6" keeps its point and rounds to 1501. An amount of "0.4" rounds to 0 and is refused. A
// reason is measured after trimming, which leaves " ab " one letter short of three.
test.each([
  ['SALARY_ADVANCE', { amount: '1500.6', reason: 'Fees' }, { requestedAmountMinor: 1501, reason: 'Fees' }],
  [
    'STAFF_LOAN',
    { amount: '1,200.000', reason: 'Fees' },
    { requestedAmountMinor: 1_200_000, reason: 'Fees' },
  ],
  ['STAFF_LOAN', { amount: '0.4', reason: 'Fees' }, 'amount'],
  ['STAFF_LOAN', { amount: '5', reason: ' ab ' }, 'reason'],
  ['LEAVE', { days: '367', start: '2026-01-05', reason: 'Rest' }, 'days'],
  ['LEAVE', { days: '1.5', start: '2026-01-05', reason: 'Rest' }, 'days'],
  ['LEAVE', { days: '3', start: '2026-1-05', reason: 'Rest' }, 'start'],
  [
    'LEAVE',
    { days: '366', start: ' 2026-01-05 ', reason: 'Rest' },
    { requestedDays: 366, requestedStartDateKey: '2026-01-05', reason: 'Rest' },
  ],
  ['COMPLAINT', { message: ' no ' }, 'message'],
] as const)('%s from %j', (type, texts, expected) => {
  const asked = requestFrom(type, { ...NOTHING, ...texts });
  // A plain string in a row names the field expected to be wrong; an object holds the request
  // without its type.
  expect(asked).toEqual(
    typeof expected === 'string' ? { wrong: expected } : { request: { type, ...expected } },
  );
});

test('minutes that round to nothing are none', () => {
  expect(['0.4', '90.5', '-3', ''].map(wholeAmount)).toEqual([0, 91, 0, 0]);
});

test('a month shows what was paid, else the newest balance, also when that is 0', () => {
  // The projected 0 must win over the current 7, which a check for truthiness would get wrong. A
  // negative adjusted balance counts too.
  const amounts = { projectedBalanceMinor: 0, currentBalanceMinor: 7 };
  expect(payrollBalance({ periodKey: 'p', adjustedBalanceMinor: null, amounts })).toBe(0);
  expect(payrollBalance({ periodKey: 'p', adjustedBalanceMinor: -5, amounts })).toBe(-5);
  expect(payrollBalance({ periodKey: 'p', paymentStatus: 'paid', paidAmountMinor: 9, amounts })).toBe(9);
});
