/*
 * Checks the pure money functions with fixed rates and typed strings, from conversion through
 * cleaning to display; the fetching and caching of rates is not exercised.
 */
import { setLocalizedCopyLocale } from '@/content/localizedCopy';

import { formatCurrency, sanitizeCurrencyInput, toCanonicalTzs, toUserCurrency } from './userCurrency';

// The module under test imports the client on load; an empty one will do, as no function called
// here makes a request.
jest.mock('./core/client', () => ({}));

const kenya = { fractionDigits: 0, localPerTzs: 0.05 };
const america = { fractionDigits: 2, localPerTzs: 0.0004 };

// 1250 × 0.05 is 62.5, and the half rounds up to 63.
test.each([
  [12345, kenya, 617],
  [1250, kenya, 63],
  [10000, america, 4],
])('%d shillings become local money', (tzs, rate, local) => {
  expect(toUserCurrency(tzs, rate)).toBe(local);
});

// Rounding is not undone: 12345 shillings show as 617, which comes back as 12340. Negative amounts
// and a missing rate give 0.
test.each([
  [617, kenya, 12340],
  [4, america, 10000],
  [-4, america, 0],
  [500, { localPerTzs: 0 }, 0],
])('%d typed come back as whole shillings', (local, rate, tzs) => {
  expect(toCanonicalTzs(local, rate)).toBe(tzs);
});

// "200,00" keeps its last two digits because it may be "200,000" half typed; "200000,00" cannot
// be, so it loses them as cents.
test.each([
  ['1,234.567', 'USD', '1.23'],
  ['12,50', 'USD', '12.50'],
  ['0,500', 'USD', '0.50'],
  ['25,000', 'USD', '25000'],
  ['1,500,000', 'USD', '1500000'],
  ['1500,000', 'USD', '1500000'],
  ['USD 1,500.00', 'USD', '1500.00'],
  ['1.500,00', 'USD', '1500.00'],
  ['1,500', 'OMR', '1.500'],
  ['1,500.250', 'OMR', '1500.250'],
  ['1,500,000', 'OMR', '1500000'],
  ['12.', 'USD', '12.'],
  ['.5', 'OMR', '.5'],
  ['TSh 2 500', 'TZS', '2500'],
  ['1,500', 'KES', '1500'],
  ['TZS 200,000.00', 'TZS', '200000'],
  ['5000.00/=', 'TZS', '5000'],
  ['200\u202f000,00 FBu', 'BIF', '200000'],
  ['200000,00', 'TZS', '200000'],
  ['TZS 500.00', 'TZS', '500'],
  ['200,00', 'TZS', '20000'],
  ['1.200.00', 'TZS', '120000'],
  ['1.200.000', 'TZS', '1200000'],
  ['', 'USD', ''],
])('cleans %j typed in %s', (typed, currency, cleaned) => {
  expect(sanitizeCurrencyInput(typed, currency)).toBe(cleaned);
});

// The locale outlasts the call that sets it, so the English form is checked first.
test('amounts are written as the language writes numbers', () => {
  expect(formatCurrency(1500)).toBe('TZS 1,500');
  setLocalizedCopyLocale('fr');
  expect(formatCurrency(12.5, 'usd', 2)).toBe('USD 12,50');
  expect(formatCurrency('nothing')).toBe('TZS 0');
});
