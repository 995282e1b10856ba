import type { HealthSummary } from '@/api/health';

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

/** None before both a height and a weight are known, nor during a pregnancy, in which nobody should lose weight. */
export function weightGuidanceOf({
  profile: { heightCm },
  weightInsights: { bmi, currentWeightKg, changeKg },
  pregnancy,
}: HealthSummary): WeightGuidance | null {
  if (!heightCm || !currentWeightKg || !bmi || pregnancy.active) return null;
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
