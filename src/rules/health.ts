/*
 * Keeps a person's health record and derives every figure shown about it. The write functions take
 * the summary held so far, replace only what was recorded (profile, cycles, weights or pregnancy)
 * and hand the result to `buildSummary`, which sorts the lists and works out the insights again.
 * Since the insights and `endPeriod` read the lists by position, they need that order. Dates come
 * from `held.today`, while `now` supplies the timestamps and the day of the rebuilt summary. Input
 * that is not taken throws a `HealthRefusal` before a new summary is built.
 */
import type {
  BmiCategory,
  CycleInsights,
  HealthCycle,
  HealthProfile,
  HealthSummary,
  HealthWriteResult,
  PregnancyInsights,
  PregnancyState,
  WeightInsights,
  WeightRecord,
} from '@/api/health';
import type { CopyKey } from '@/content/localizedCopy';

import { addDays, daysBetween, isCalendarDay, tanzanianDay } from './calendarDays';

/** What a person has recorded. Everything else in a summary follows from it. */
export type HealthRecord = Pick<
  HealthSummary,
  'schemaVersion' | 'profile' | 'cycles' | 'weights' | 'pregnancy'
>;

/** An entry that is not taken; the reason is a text for the person. */
export class HealthRefusal extends Error {
  constructor(readonly reason: CopyKey) {
    super(reason);
  }
}

/**
 * Leaves out `updatedAt` and `endedDate`, so each user of it must supply both. It has to stand
 * above `EMPTY_HEALTH_RECORD`, which spreads it while the module loads.
 */
const NOT_PREGNANT = { active: false, lastPeriodStartDate: null, activatedAt: null };

/**
 * One shared constant: the writes build new objects and arrays by spreading, and changing it in
 * place would alter the start of every later record.
 */
export const EMPTY_HEALTH_RECORD: HealthRecord = {
  schemaVersion: 1,
  profile: {
    heightCm: null,
    fertilityMode: null,
    weightGoal: null,
    notificationPreferences: {
      fertileWindow: false,
      ovulation: false,
      expectedPeriod: false,
      pregnancyWeek: false,
      weightCheckIn: false,
    },
  },
  cycles: [],
  weights: [],
  pregnancy: { ...NOT_PREGNANT, updatedAt: null, endedDate: null },
};

/** Works out every figure anew, for the day on which it is asked. */
export function buildSummary(record: HealthRecord, now = Date.now()): HealthSummary {
  // Worked out once, so that cycle and pregnancy figures refer to the same day.
  const today = tanzanianDay(now);
  // Copied first because `sort` works in place and would reorder the caller's array. Comparing
  // texts gives time order only for days written year first with fixed widths.
  const cycles = [...record.cycles].sort((one, other) => (one.startDate < other.startDate ? -1 : 1));
  const weights = [...record.weights].sort((one, other) => (one.recordedDate < other.recordedDate ? -1 : 1));
  // The spread comes first: a held summary passed in as the record still carries its old insights
  // and `today`, and the fields below must overwrite them.
  return {
    ...record,
    today,
    cycles,
    cycleInsights: cycleInsightsOf(cycles, today),
    weights,
    weightInsights: weightInsightsOf(weights, record.profile),
    pregnancyInsights: pregnancyInsightsOf(record.pregnancy, today),
  };
}

const CONSIDERED_CYCLES = 12;
/**
 * Stands in while there is no usable interval; `personalized` is false then.
 */
const USUAL_CYCLE_DAYS = 28;
/**
 * Compared with the age in days, which is 0 on the first day, so an open period stays active up to
 * and including its fifteenth day.
 */
const LONGEST_PERIOD_DAYS = 14;

function cycleInsightsOf(cycles: HealthCycle[], today: string): CycleInsights {
  // Expects the oldest first. Twelve starts give at most eleven intervals, and `recordedCycles`
  // never exceeds twelve.
  const considered = cycles.slice(-CONSIDERED_CYCLES);
  const latest = considered.at(-1);
  const age = latest ? daysBetween(latest.startDate, today) : 0;

  // Shorter or longer ones come from a start that was not recorded, or was no period.
  const intervals = considered
    .slice(1)
    .map(({ startDate }, position) => daysBetween(considered[position]!.startDate, startDate))
    .filter((days) => days >= 15 && days <= 60);
  // The mean stays unrounded for the spread below; only the predicted dates use whole days. Starts
  // on 1 January, 29 January and 28 February 2026 give intervals of 28 and 30, a mean of 29 and a
  // variability of 1. The next period is then expected on 29 March, ovulation on 15 March and the
  // fertile window from 10 to 16 March.
  const mean = intervals.length ? average(intervals) : USUAL_CYCLE_DAYS;
  const averageCycleDays = Math.round(mean);
  // The standard deviation over all kept intervals. With none it is 0, which looks perfectly
  // regular, so `confidence` and `cycleStatus` also ask for a number of intervals.
  const variabilityDays = toTenth(Math.sqrt(average(intervals.map((days) => (days - mean) ** 2))));
  // The limit is 4 days or a fifth of the mean, whichever is more. Intervals of 28, 28, 28 and 40
  // have a mean of 31 and a limit of 6.2; the last is 9 away and counts as different.
  const lastDiffers = Math.abs((intervals.at(-1) ?? mean) - mean) > Math.max(4, 0.2 * mean);

  // Counted from the latest start and not moved on, so the date lies in the past when a period is
  // late. Without a cycle it is null, and the `&&` chains pass that null on to the dates that hang
  // on it.
  const nextPeriodDate = latest ? addDays(latest.startDate, averageCycleDays) : null;
  const ovulationDate = nextPeriodDate && addDays(nextPeriodDate, -14);
  return {
    recordedCycles: considered.length,
    intervalCount: intervals.length,
    averageCycleDays,
    variabilityDays,
    personalized: intervals.length > 0,
    confidence:
      intervals.length >= 5 && variabilityDays <= 2
        ? 'high'
        : intervals.length >= 2 && variabilityDays <= 4
          ? 'medium'
          : 'low',
    latestCycleStart: latest?.startDate ?? null,
    currentCycleDay: latest ? Math.max(1, age + 1) : null,
    periodActive: latest !== undefined && !latest.endDate && age >= 0 && age <= LONGEST_PERIOD_DAYS,
    nextPeriodDate,
    fertileWindowStart: ovulationDate && addDays(ovulationDate, -5),
    fertileWindowEnd: ovulationDate && addDays(ovulationDate, 1),
    ovulationDate,
    cycleStatus:
      intervals.length < 2 ? 'insufficient' : variabilityDays > 5 || lastDiffers ? 'changed' : 'usual',
  };
}

/**
 * Needs the weights oldest first: the first is the starting weight and the last the current one.
 */
function weightInsightsOf(weights: WeightRecord[], { heightCm, weightGoal }: HealthProfile): WeightInsights {
  const starting = weights[0]?.weightKg ?? null;
  const current = weights.at(-1)?.weightKg ?? null;
  const previous = weights.at(-2)?.weightKg ?? null;
  // A missing weight gives no change instead of null. After a single weight both changes are 0,
  // which counts as moving toward the goal only for `maintain`.
  const since = (earlier: number | null) =>
    current === null || earlier === null ? 0 : toTenth(current - earlier);
  const changeKg = since(starting);
  const towardGoal = { lose: changeKg < 0, gain: changeKg > 0, maintain: Math.abs(changeKg) <= 1 };
  return {
    recordedWeights: weights.length,
    startingWeightKg: starting,
    currentWeightKg: current,
    previousWeightKg: previous,
    changeKg,
    lastChangeKg: since(previous),
    movingTowardGoal: weightGoal && towardGoal[weightGoal],
    bmi: current && heightCm ? bmiOf(current, heightCm) : null,
  };
}

function bmiOf(weightKg: number, heightCm: number): { bmi: number; category: BmiCategory } {
  // Rounded before the category is chosen, so the category fits the number shown: 72.2 kg at 170
  // cm is 24.98, becomes 25 and falls into `above_common_range`.
  const bmi = toTenth(weightKg / (heightCm / 100) ** 2);
  const category = bmi < 18.5 ? 'below_common_range' : bmi < 25 ? 'common_range' : 'above_common_range';
  return { bmi, category };
}

function pregnancyInsightsOf(
  { active, lastPeriodStartDate }: PregnancyState,
  today: string,
): PregnancyInsights | null {
  if (!active || !lastPeriodStartDate) return null;
  // A start after today counts as day 0. After 100 days there are 14 completed weeks and 2 days,
  // and the week displayed is the 15th.
  const days = Math.max(0, daysBetween(lastPeriodStartDate, today));
  const completedWeeks = Math.floor(days / 7);
  return {
    lastPeriodStartDate,
    completedWeeks,
    dayOfWeek: days % 7,
    displayWeek: completedWeeks + 1,
    estimatedDueDate: addDays(lastPeriodStartDate, 280),
  };
}

/*
 * What a person can do with the record. Each gives the summary after it; one that changes nothing gives back the very
 * summary that it got.
 */

export function changeProfile(held: HealthSummary, partial: Partial<HealthProfile>, now: number) {
  const profile = { ...held.profile, ...partial };
  // Only a height that was sent is checked, so other settings can change while none is recorded.
  // Null becomes 0 in `Number` and is refused.
  if (partial.heightCm !== undefined) {
    profile.heightCm = within(Number(partial.heightCm), 100, 250, 'health.heightOutOfRange');
  }
  return buildSummary({ ...held, profile }, now);
}

export const startPeriod = (held: HealthSummary, now: number) =>
  addPeriod(held, { startDate: held.today, source: 'today_click' }, now);

export function addPastPeriod(held: HealthSummary, startDate: string, now: number) {
  requireRecentDay(startDate, held.today);
  return addPeriod(held, { startDate, source: 'historical_setup' }, now);
}

function addPeriod(
  held: HealthSummary,
  period: Pick<HealthCycle, 'startDate' | 'source'>,
  now: number,
): HealthWriteResult {
  // Asked before the duplicate check and for past starts too, so that no way of adding a period
  // gets round it.
  if (isBleedingInPregnancy(held, period.startDate)) throw new HealthRefusal('health.bleedingInPregnancy');
  if (held.cycles.some(({ startDate }) => startDate === period.startDate)) return unchanged(held);
  const at = new Date(now).toISOString();
  const id = idOf('cycle', period.startDate);
  const cycle = { id, ...period, endDate: null, createdAt: at, updatedAt: at };
  // A past start is appended out of order; `buildSummary` puts it in its place.
  return changed({ ...held, cycles: [...held.cycles, cycle] }, now);
}

/** What begins after the last period before a pregnancy is no period, but a reason to see somebody at once. */
export const isBleedingInPregnancy = ({ pregnancy }: HealthSummary, startDate: string): boolean =>
  pregnancy.active && pregnancy.lastPeriodStartDate !== null && startDate > pregnancy.lastPeriodStartDate;

/** Only the latest one can end today: earlier starts may have no end because nobody recorded it. */
export function endPeriod(held: HealthSummary, now: number): HealthWriteResult {
  // The last in the list is the latest only because `held` came sorted from `buildSummary`.
  const latest = held.cycles.at(-1);
  if (!latest || latest.endDate) return unchanged(held);
  const ended = { ...latest, endDate: held.today, updatedAt: new Date(now).toISOString() };
  return changed({ ...held, cycles: [...held.cycles.slice(0, -1), ended] }, now);
}

export function recordWeight(held: HealthSummary, weight: number, now: number): HealthWriteResult {
  const weightKg = within(weight, 20, 400, 'health.weightOutOfRange');
  const recordedDate = held.today;
  const before = held.weights.find((one) => one.recordedDate === recordedDate);
  const record = {
    id: idOf('weight', recordedDate),
    weightKg,
    recordedDate,
    recordedAt: new Date(now).toISOString(),
  };
  // A second weight on the same day replaces the first. Repeating the same value still renews
  // `recordedAt`, but is reported as idempotent.
  const weights = [...held.weights.filter((one) => one !== before), record];
  return { ...changed({ ...held, weights }, now), idempotent: before?.weightKg === weightKg };
}

export function beginPregnancy(held: HealthSummary, lastPeriodStartDate: string, now: number) {
  requireRecentDay(lastPeriodStartDate, held.today);
  const at = new Date(now).toISOString();
  // Correcting the start date of a running pregnancy keeps the first activation time.
  // `endPregnancy` clears it, so the next one gets its own.
  const activatedAt = held.pregnancy.activatedAt ?? at;
  const pregnancy = { ...held.pregnancy, active: true, lastPeriodStartDate, activatedAt, updatedAt: at };
  return buildSummary({ ...held, pregnancy }, now);
}

/** From so many completed weeks on, the body takes its time to go back. */
const LONG_PREGNANCY_WEEKS = 12;

export function endPregnancy(held: HealthSummary, now: number) {
  if (!held.pregnancy.active) return held;
  // Read from the insights, because the start date is about to be cleared. 84 days make 12 weeks
  // and set `endedDate`; 83 days make 11 and leave the earlier value.
  const wasLong = (held.pregnancyInsights?.completedWeeks ?? 0) >= LONG_PREGNANCY_WEEKS;
  const endedDate = wasLong ? held.today : held.pregnancy.endedDate;
  const pregnancy = { ...NOT_PREGNANT, updatedAt: new Date(now).toISOString(), endedDate };
  return buildSummary({ ...held, pregnancy }, now);
}

const unchanged = (summary: HealthSummary) => ({ summary, idempotent: true });
const changed = (record: HealthRecord, now: number) => ({
  summary: buildSummary(record, now),
  idempotent: false,
});

/** One day has one record of a kind, so it has the same id whenever it is made. */
const idOf = (kind: 'cycle' | 'weight', day: string) => `${kind}_${day.replaceAll('-', '')}`;

const OLDEST_DAYS = 730;

/**
 * Today and a day exactly 730 days back are both taken. The calendar check comes first, since an
 * age can only be counted from a real day.
 */
function requireRecentDay(day: string, today: string): void {
  if (!isCalendarDay(day)) throw new HealthRefusal('deep.5337cbc0a8d4');
  const age = daysBetween(day, today);
  if (age < 0) throw new HealthRefusal('health.dateToCome');
  if (age > OLDEST_DAYS) throw new HealthRefusal('deep.addbc219ebba');
}

function within(value: number, least: number, most: number, reason: CopyKey): number {
  const rounded = toTenth(value);
  // Written as a negation so that NaN, for which both comparisons are false, is refused too.
  // Rounding comes first: with a least of 20, 19.96 passes as 20 and 19.94 fails as 19.9.
  if (!(rounded >= least && rounded <= most)) throw new HealthRefusal(reason);
  return rounded;
}

/** Halves go up, also below zero. */
export const toTenth = (value: number) => Math.round(value * 10) / 10;

/**
 * The divisor is at least 1, so an empty list gives 0 and not NaN.
 */
const average = (values: number[]) =>
  values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length);
