/*
 * Runs weights through the health record's own functions and checks the guidance that comes out,
 * then the reading of typed measures and the heights of the chart's bars. The clock is fixed, so
 * the day counts around a pregnancy are exact.
 */
import type { WeightRecord } from '@/api/health';

import {
  beginPregnancy,
  buildSummary,
  changeProfile,
  EMPTY_HEALTH_RECORD,
  endPregnancy,
  recordWeight,
} from './health';
import { typedMeasure, weightBars, weightGuidanceOf } from './weightGuidance';

const NOW = Date.parse('2026-12-23T09:00:00Z');
const weighing = (weightKg: number) => {
  const measured = changeProfile(buildSummary(EMPTY_HEALTH_RECORD, NOW), { heightCm: 170 }, NOW);
  return recordWeight(measured, weightKg, NOW).summary;
};

// At 170 cm the range is 18.5 × 2.89 = 53.465 and 24.9 × 2.89 = 71.961, rounded to 53.5 and 72. So
// 80 kg is 8 too many and 50 kg is 3.5 too few.
test.each([
  [80, { goal: 'lose', changeNeededKg: 8, movingTowardGoal: false }],
  [50, { goal: 'gain', changeNeededKg: 3.5, movingTowardGoal: false }],
  [65, { goal: 'maintain', changeNeededKg: 0, movingTowardGoal: true }],
])('somebody of 170 cm and %i kg', (weightKg, guidance) => {
  expect(weightGuidanceOf(weighing(weightKg))).toEqual({ healthyMinKg: 53.5, healthyMaxKg: 72, ...guidance });
});

// Day 56 still belongs to the recovery weeks and day 57 does not. The last pregnancy lasted 83
// days and holds no guidance back once it is over.
test.each([
  ['2026-06-24', 56, null],
  ['2026-06-24', 57, 'lose'],
  ['2026-10-01', 0, 'lose'],
])('who was pregnant from %s on and weighs herself %i days after it', (start, daysLater, goal) => {
  const pregnant = beginPregnancy(weighing(80), start, NOW);
  expect(weightGuidanceOf(pregnant)).toBeNull();
  const over = endPregnancy(pregnant, NOW);
  const later = NOW + daysLater * 86_400_000;
  // Pressed again after a lost answer, it moves nothing.
  const asked = endPregnancy(buildSummary(over, later), later);
  expect(weightGuidanceOf(recordWeight(asked, 80, later).summary)?.goal ?? null).toBe(goal);
});

// A comma is a decimal point here, so "1,000" is 1; only the first is replaced, which makes
// "72,5,0" no number.
test.each([
  ['72,5', 72.5],
  [' 72.5 ', 72.5],
  ['1,000', 1],
  ['72,5,0', null],
  ['', 0],
])('"%s" is read as %s', (typed, value) => {
  expect(typedMeasure(typed)).toBe(value);
});

test('the chart shows the latest eight weights, the oldest first, and makes small changes visible', () => {
  const records = (...kilos: number[]) =>
    kilos.map((weightKg, day) => ({ weightKg, recordedDate: `2026-12-${10 + day}` }) as WeightRecord);
  // A span under 1 kg counts as 1: half a kilo gives 36 + 0.5 × 74 = 73.
  const heights = (...kilos: number[]) => weightBars(records(...kilos)).map(({ height }) => height);
  expect(heights(70, 70)).toEqual([36, 36]);
  expect(heights(70, 70.5)).toEqual([36, 73]);
  expect(heights(80, 70)).toEqual([110, 36]);
  expect(weightBars(records(1, 2, 3, 4, 5, 6, 7, 8, 9, 10)).map(({ weightKg }) => weightKg)).toEqual([
    3, 4, 5, 6, 7, 8, 9, 10,
  ]);
});
