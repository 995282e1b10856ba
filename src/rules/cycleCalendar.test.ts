/*
 * Checks the calendar's date helpers on fixed day strings, so no clock is involved. Days are
 * compared as "YYYY-MM-DD" text, which sorts as the dates do, across a change of year too. The
 * casts let a test give just the fields that its helper reads.
 */
import type { CycleInsights, HealthCycle } from '@/api/health';

import { isEstimated, marksOf, monthFrom, startNear, weeksOfMonth } from './cycleCalendar';

test('months follow each other across the year, and begin under their weekday', () => {
  expect(monthFrom('2026-12-23', 1)).toBe('2027-01-01');
  expect(monthFrom('2026-03-31', -12)).toBe('2025-03-01');

  const august = weeksOfMonth('2026-08-01').flat();
  // 1 August 2026 is a Saturday, so six empty places come before it, the 31st stands at 6 + 30 =
  // 36, and the grid keeps its 42 places.
  expect([august.indexOf('2026-08-01'), august.indexOf('2026-08-31'), august.length]).toEqual([6, 36, 42]);
  expect(weeksOfMonth('2026-11-01')[0]?.[0]).toBe('2026-11-01');
  expect(weeksOfMonth('2028-02-01').flat().filter(Boolean)).toHaveLength(29);
});

test('a day shows what was recorded before what is estimated', () => {
  const cycles = [
    { startDate: '2026-11-29', endDate: '2026-12-02' },
    { startDate: '2026-12-27', endDate: null },
  ] as HealthCycle[];
  const insights = {
    fertileWindowStart: '2026-12-26',
    fertileWindowEnd: '2027-01-01',
    ovulationDate: '2026-12-27',
    nextPeriodDate: '2026-12-28',
  } as CycleInsights;
  const marks = (day: string) => marksOf(day, cycles, insights).join(' ');
  expect(marks('2026-11-30')).toBe('period');
  expect(marks('2026-12-02')).toBe('period');
  expect(marks('2026-12-03')).toBe('');
  expect(marks('2026-12-27')).toBe('period ovulation fertile');
  // The period begun on the 27th has no end yet, so it no longer marks the 28th.
  expect(marks('2026-12-28')).toBe('fertile expected');
  expect(marksOf('2026-12-28', [], { ...insights, fertileWindowStart: null })).toEqual(['expected']);
});

test.each([
  ['the month of the next period', '2026-12-01', '2026-12-20', true],
  ['the month after it', '2027-01-01', '2026-12-20', false],
  ['any month once the period is overdue', '2026-12-01', '2026-12-29', false],
])('a day without a mark says something in %s: %s', (_which, month, today, expected) => {
  expect(isEstimated(month, today, { nextPeriodDate: '2026-12-28' } as CycleInsights)).toBe(expected);
});

// Fourteen days are still too close, on either side: 29 November and 27 December both lie 14 days
// from 13 December, while 28 November and 28 December lie 15.
test.each([
  ['2026-12-12', '2026-12-13'],
  ['2026-11-29', '2026-12-13'],
  ['2026-11-28', undefined],
  // Recorded already: a repeat changes nothing.
  ['2026-12-13', undefined],
  ['2026-12-27', '2026-12-13'],
  ['2026-12-28', undefined],
])('a period from %s lies too close to that from %s', (day, near) => {
  expect(startNear(day, [{ startDate: '2026-12-13' }, { startDate: '2026-10-01' }] as HealthCycle[])).toBe(
    near,
  );
});
