/*
 * Checks the health rules by passing a summary from one change to the next, as each change takes
 * the present summary and the moment it happens. Starting or ending a period, adding a past one
 * and recording a weight give back the new summary together with an idempotent flag; changes to
 * the profile or a pregnancy give back the summary itself. Moments are fixed early on a Tanzanian
 * morning, so a day taken from UTC would come out one too early and fail.
 */
import type { HealthSummary } from '@/api/health';

import { addDays } from './calendarDays';
import {
  addPastPeriod,
  beginPregnancy,
  buildSummary,
  changeProfile,
  EMPTY_HEALTH_RECORD,
  endPeriod,
  endPregnancy,
  recordWeight,
  startPeriod,
} from './health';

/** A morning in Tanzania; in UTC it is still the day before. */
const morningOf = (day: string) => Date.parse(`${day}T01:00:00+03:00`);
/**
 * Close to the end of the year, so that dates counted from it cross into the next.
 */
const TODAY = '2026-12-23';
const NOW = morningOf(TODAY);
const EMPTY = buildSummary(EMPTY_HEALTH_RECORD, NOW);

/** Somebody whose periods began so many days ago. */
const withStarts = (...daysAgo: number[]) =>
  daysAgo.reduce((held, days) => addPastPeriod(held, addDays(TODAY, -days), NOW).summary, EMPTY);

const withWeights = (...kilos: number[]) =>
  kilos.reduce((held, kilo, position) => {
    // One weight a day, the last of them on TODAY: three weights fall on the days -2, -1 and 0. On
    // a single day each would replace the one before.
    const now = morningOf(addDays(TODAY, position - kilos.length + 1));
    // The summary is built anew for each step, because its today has to move along with the moment
    // of recording.
    return recordWeight(buildSummary(held, now), kilo, now).summary;
  }, EMPTY);

// The average of 28 days is a default, not a finding: confidence is low, and without a recorded
// start no date is derived from it.
test('somebody new has no figures, and nothing is made up for them', () => {
  expect(EMPTY).toMatchObject({
    today: TODAY,
    cycleInsights: {
      averageCycleDays: 28,
      variabilityDays: 0,
      confidence: 'low',
      cycleStatus: 'insufficient',
      periodActive: false,
      currentCycleDay: null,
      nextPeriodDate: null,
      fertileWindowStart: null,
    },
    weightInsights: { changeKg: 0, lastChangeKg: 0, movingTowardGoal: null, bmi: null },
    pregnancyInsights: null,
  });
});

test('the next days are estimated from the latest start, across the end of a year and a leap day', () => {
  const estimates = (start: string) => {
    const now = morningOf(start);
    const { cycleInsights } = startPeriod(buildSummary(EMPTY_HEALTH_RECORD, now), now).summary;
    const { fertileWindowStart, ovulationDate, fertileWindowEnd, nextPeriodDate } = cycleInsights;
    return [fertileWindowStart, ovulationDate, fertileWindowEnd, nextPeriodDate].join(' ');
  };
  // With the default of 28 days, 20 December leads to 17 January. Ovulation lies 14 days before
  // that, on 3 January, and the fertile window runs from five days before ovulation to one day
  // after.
  expect(estimates('2026-12-20')).toBe('2026-12-29 2027-01-03 2027-01-04 2027-01-17');
  expect(estimates('2028-02-14')).toBe('2028-02-23 2028-02-28 2028-02-29 2028-03-13');
});

// Starts are given in days before TODAY, oldest first. For 87, 59, 29 and 0 the intervals are 28,
// 30 and 29, so the average is 29 and the root of the mean squared deviation, 2/3, is 0.8. For
// 126, 98, 28 and 0 the gap of 70 days is left out, which leaves two intervals of 28. A late
// period keeps its expected date in the past, and the day of the start counts as day 1.
test.each<[string, number[], Partial<HealthSummary['cycleInsights']>]>([
  [
    'regular cycles',
    [87, 59, 29, 0],
    {
      averageCycleDays: 29,
      variabilityDays: 0.8,
      intervalCount: 3,
      confidence: 'medium',
      cycleStatus: 'usual',
    },
  ],
  ['a start that was not recorded', [126, 98, 28, 0], { intervalCount: 2, averageCycleDays: 28 }],
  [
    'thirteen starts',
    Array.from({ length: 13 }, (_, n) => 28 * n),
    { recordedCycles: 12, confidence: 'high' },
  ],
  ['a last cycle unlike the others', [121, 93, 65, 37, 0], { cycleStatus: 'changed' }],
  [
    'a period that is late',
    [40],
    { currentCycleDay: 41, nextPeriodDate: addDays(TODAY, -12), periodActive: false },
  ],
  ['a period of two weeks', [14], { periodActive: true }],
])('what %s tell', (_, starts, insights) => {
  expect(withStarts(...starts).cycleInsights).toMatchObject(insights);
});

test('a period is started and ended once, however often that is pressed', () => {
  const started = startPeriod(EMPTY, NOW);
  expect(startPeriod(started.summary, NOW)).toEqual({ summary: started.summary, idempotent: true });
  const ended = endPeriod(started.summary, NOW);
  expect(ended.summary.cycles).toMatchObject([{ id: 'cycle_20261223', startDate: TODAY, endDate: TODAY }]);
  expect(endPeriod(ended.summary, NOW).idempotent).toBe(true);
  expect(endPeriod(EMPTY, NOW)).toEqual({ summary: EMPTY, idempotent: true });
});

// Ending closes the latest period alone. Were the second press to search for any period without an
// end, it would close the one begun 30 days ago with today's date.
test('a second press on the end leaves the earlier periods alone, which have none', () => {
  const { summary } = endPeriod(withStarts(60, 30, 1), NOW);
  const again = endPeriod(summary, NOW);
  expect(again.idempotent).toBe(true);
  expect(again.summary.cycles.map(({ endDate }) => endDate)).toEqual([null, null, TODAY]);
});

test.each([
  [addDays(TODAY, -730), null],
  [addDays(TODAY, -731), 'deep.addbc219ebba'],
  [addDays(TODAY, 1), 'health.dateToCome'],
  ['2026-02-30', 'deep.5337cbc0a8d4'],
  ['', 'deep.5337cbc0a8d4'],
])('a period or a pregnancy that began on "%s" is refused for %s', (date, reason) => {
  // Both functions must keep the same limits: 730 days back is accepted, 731 is not, and neither
  // is tomorrow. A day that no calendar has, such as 30 February, is refused like an empty text.
  for (const add of [addPastPeriod, beginPregnancy]) {
    if (reason) expect(() => add(EMPTY, date, NOW)).toThrow(reason);
    else expect(() => add(EMPTY, date, NOW)).not.toThrow();
  }
});

test('weights and heights are kept to a tenth, and refused beyond what people weigh and measure', () => {
  expect(recordWeight(EMPTY, 19.95, NOW).summary.weights).toMatchObject([{ weightKg: 20 }]);
  expect(() => recordWeight(EMPTY, 400.05, NOW)).toThrow('health.weightOutOfRange');
  // NaN is neither below nor above any bound, so a check that merely rejects values too small or
  // too large would let it through.
  expect(() => recordWeight(EMPTY, NaN, NOW)).toThrow('health.weightOutOfRange');
  expect(changeProfile(EMPTY, { heightCm: 168.26 }, NOW).profile.heightCm).toBe(168.3);
  expect(() => changeProfile(EMPTY, { heightCm: 250.05 }, NOW)).toThrow('health.heightOutOfRange');
});

test('a day has one weight, the last that was recorded', () => {
  const first = recordWeight(EMPTY, 72, NOW).summary;
  const same = recordWeight(first, 72, NOW + 60_000);
  // Repeating the same weight counts as no change, yet the time of recording still moves on to the
  // later press.
  expect(same.idempotent).toBe(true);
  expect(same.summary.weights[0]?.recordedAt).not.toBe(first.weights[0]?.recordedAt);
  const other = recordWeight(first, 71.5, NOW);
  expect(other.idempotent).toBe(false);
  expect(other.summary.weights.map(({ weightKg }) => weightKg)).toEqual([71.5]);
});

test('changes of weight count from the first and from the one before', () => {
  // The changes are 71.3 - 74.5 = -3.2 and 71.3 - 70.2 = 1.1. Numbers are compared exactly here,
  // so the rules have to round away the floating-point remainder of such subtractions.
  expect(withWeights(74.5, 70.2, 71.3).weightInsights).toMatchObject({
    recordedWeights: 3,
    startingWeightKg: 74.5,
    previousWeightKg: 70.2,
    currentWeightKg: 71.3,
    changeKg: -3.2,
    lastChangeKg: 1.1,
  });
  expect(withWeights(70).weightInsights).toMatchObject({
    previousWeightKg: null,
    changeKg: 0,
    lastChangeKg: 0,
  });
});

// The category follows the rounded BMI: 72.2 kg at 170 cm give 24.98, which is shown as 25 and
// already counts as above, and 53.4 kg give 18.48, which becomes 18.5 and is within the range.
test.each([
  [170, 72, 24.9, 'common_range'],
  [170, 72.2, 25, 'above_common_range'],
  [170, 53.3, 18.4, 'below_common_range'],
  [170, 53.4, 18.5, 'common_range'],
])('%i cm and %d kg are a BMI of %d', (heightCm, weightKg, bmi, category) => {
  const { weightInsights } = changeProfile(withWeights(weightKg), { heightCm }, NOW);
  expect(weightInsights.bmi).toEqual({ bmi, category });
});

test('bleeding in a pregnancy is no period, and earlier ones can still be added', () => {
  const pregnant = beginPregnancy(EMPTY, addDays(TODAY, -190), NOW);
  expect(() => startPeriod(pregnant, NOW)).toThrow('health.bleedingInPregnancy');
  expect(() => addPastPeriod(pregnant, addDays(TODAY, -3), NOW)).toThrow('health.bleedingInPregnancy');
  // The pregnancy is counted from this very day, so a period that began on it belongs before the
  // pregnancy and is accepted.
  expect(addPastPeriod(pregnant, addDays(TODAY, -190), NOW).summary.cycles).toHaveLength(1);
  expect(startPeriod(endPregnancy(pregnant, NOW), NOW).summary.cycles).toHaveLength(1);
});

test('a pregnancy is counted from the last period, and forgotten when it is stopped', () => {
  const { pregnancy, pregnancyInsights } = beginPregnancy(EMPTY, addDays(TODAY, -20), NOW);
  // Twenty days are two full weeks and six days, hence the third week is running. The due date
  // lies 280 days after the start of the last period.
  expect(pregnancyInsights).toEqual({
    lastPeriodStartDate: '2026-12-03',
    completedWeeks: 2,
    dayOfWeek: 6,
    displayWeek: 3,
    estimatedDueDate: '2027-09-09',
  });
  // A corrected date is no new pregnancy.
  const corrected = beginPregnancy({ ...EMPTY, pregnancy }, addDays(TODAY, -25), NOW + 60_000);
  expect(corrected.pregnancy.activatedAt).toBe(pregnancy.activatedAt);
  // Stopping clears the dates as well as the active flag, so a later pregnancy cannot take over
  // the old time of activation.
  expect(endPregnancy(corrected, NOW)).toMatchObject({
    pregnancy: { active: false, lastPeriodStartDate: null, activatedAt: null },
    pregnancyInsights: null,
  });
});
