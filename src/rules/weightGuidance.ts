import type { HealthSummary } from '@/api/health';

import { daysBetween } from './calendarDays';
import { toTenth } from './health';

/** What the latest weight means for somebody of this height. */
export type WeightGuidance = {
  goal: 'gain' | 'lose' | 'maintain';
  healthyMinKg: number;
  healthyMaxKg: number;
  /** To get back into that range. */
  changeNeededKg: number;
  movingTowardGoal: boolean;
};

/** The range that the guidance goes by. */
const LEAST_BMI = 18.5;
const MOST_BMI = 24.9;

/** So long after a pregnancy a weight still says nothing about the person. */
const RECOVERY_DAYS = 8 * 7;

/** Whether the latest weight, or else one taken today, is from a pregnancy or from the weeks after it. */
export function isPregnancyWeight({ pregnancy, weights, today }: HealthSummary): boolean {
  const { active, endedDate } = pregnancy;
  const weighed = weights.at(-1)?.recordedDate ?? today;
  return active || (!!endedDate && daysBetween(endedDate, weighed) <= RECOVERY_DAYS);
}

/** None before both a height and a weight are known, nor around a pregnancy, when nobody should lose weight. */
export function weightGuidanceOf(summary: HealthSummary): WeightGuidance | null {
  const { heightCm } = summary.profile;
  const { bmi, currentWeightKg, changeKg } = summary.weightInsights;
  if (!heightCm || !currentWeightKg || !bmi || isPregnancyWeight(summary)) return null;
  const squareMetres = (heightCm / 100) ** 2;
  const range = {
    healthyMinKg: toTenth(LEAST_BMI * squareMetres),
    healthyMaxKg: toTenth(MOST_BMI * squareMetres),
  };
  const missing = (kg: number) => toTenth(Math.max(0, kg));
  switch (bmi.category) {
    case 'below_common_range':
      return {
        ...range,
        goal: 'gain',
        changeNeededKg: missing(range.healthyMinKg - currentWeightKg),
        movingTowardGoal: changeKg > 0,
      };
    case 'above_common_range':
      return {
        ...range,
        goal: 'lose',
        changeNeededKg: missing(currentWeightKg - range.healthyMaxKg),
        movingTowardGoal: changeKg < 0,
      };
    default:
      return { ...range, goal: 'maintain', changeNeededKg: 0, movingTowardGoal: Math.abs(changeKg) <= 1 };
  }
}

/** A typed height or weight, with a point or a comma; null when it is no number. */
export function typedMeasure(typed: string): number | null {
  const value = Number(typed.trim().replace(',', '.'));
  return Number.isFinite(value) ? value : null;
}

/** As tall as a bar can get, and the least that it needs to look like one. */
const BAR = { least: 36, room: 74 };
const MOST_BARS = 8;

/** The latest weights as bars, the oldest first. The smallest differences still show. */
export function weightBars(weights: HealthSummary['weights']) {
  const latest = [...weights]
    .sort((one, other) => (one.recordedDate < other.recordedDate ? -1 : 1))
    .slice(-MOST_BARS);
  const all = latest.map(({ weightKg }) => weightKg);
  const least = Math.min(...all);
  const span = Math.max(1, Math.max(...all) - least);
  return latest.map((record) => ({
    ...record,
    height: BAR.least + ((record.weightKg - least) / span) * BAR.room,
  }));
}
