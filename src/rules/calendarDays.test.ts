/*
 * Checks that typed days are read day first or as YYYY-MM-DD, and that impossible ones give null:
 * 29 February stands in 2028, a leap year, but not in 2026.
 */
import { normalizeHealthDateInput } from './calendarDays';

test.each([
  ['7/3/2026', '2026-03-07'],
  ['07-03-2026', '2026-03-07'],
  [' 2026-03-07 ', '2026-03-07'],
  ['20/08-2026', '2026-08-20'],
  ['29/02/2028', '2028-02-29'],
  ['29/2/2026', null],
  ['2026-02-30', null],
  ['2026-13-01', null],
  ['2026-8-20', null],
  ['2026/03/07', null],
  ['20.08.2026', null],
  ['', null],
])('"%s" is read as %s', (typed, day) => {
  expect(normalizeHealthDateInput(typed)).toBe(day);
});
