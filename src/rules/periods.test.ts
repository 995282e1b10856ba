/*
 * Checks the day arithmetic of periods, the strict reading of typed dates and the formatting of
 * half-typed ones. Dates are built in local time, as the rules do, so the results hold in any time
 * zone.
 */
import { customRange, dateInput, parseDateInput, periodRange } from './periods';

test('a period reaches from the first moment of its first day to the last of today', () => {
  const today = new Date(2026, 2, 5, 14, 30);
  // Today counts as one of the seven days, so the start lies six days back: 5 March minus 6 is 27
  // February.
  expect(periodRange('week', today)).toEqual({
    from: new Date(2026, 1, 27).getTime(),
    to: new Date(2026, 2, 5, 23, 59, 59, 999).getTime(),
  });
});

// JavaScript rolls 31/02 over into March and takes year 99 for 1999, so such dates no longer match
// what was typed.
test.each([
  ['29/02/2024', true],
  ['29/02/2026', false],
  ['31/02/2026', false],
  ['00/01/2026', false],
  ['01/01/0099', false],
  ['1/1/2026', false],
])('%s is a day of the calendar: %s', (text, real) => {
  expect(parseDateInput(text) !== null).toBe(real);
});

test('a range that ends before it begins is told apart from one that cannot be read', () => {
  expect(customRange('05/03/2026', '04/03/2026')).toBe('reversed');
  expect(customRange('05/03/2026', '')).toBe('invalid');
});

test.each([
  ['0', '0'],
  ['05', '05'],
  ['050', '05/0'],
  ['05/03', '05/03'],
  ['05/032', '05/03/2'],
  ['050320269', '05/03/2026'],
  ['5/3/2026', '05/03/2026'],
  ['1-12-2026', '01/12/2026'],
  ['1.12.2026', '01/12/2026'],
  ['01/1-', '01/01'],
])('"%s" turns into the date %s while it is typed', (typed, date) => {
  expect(dateInput(typed)).toBe(date);
});
