/*
 * Builds one person's health record by applying the app's own health rules at past moments, each
 * step on a service with its clock set back. The profile comes first, then periods and weights,
 * and reminders are planned last, from the finished record and at the present time.
 */
import { addDays } from '@/rules/calendarDays';
import { addPastPeriod, changeProfile, endPeriod, recordWeight, startPeriod } from '@/rules/health';
import type { Service } from '../core/service';
import { changeHealthRecord, healthSummaryOf } from '../shared/health/healthRecords';
import { planHealthReminders } from '../shared/health/healthReminders';
import { serviceBefore } from './past';

const DAY_MS = 86_400_000;

/** How long ago Amina's periods began, and on how many days she recorded them as they came. */
const PAST_STARTS = [150, 122, 93];
/**
 * Oldest first, because each period is started and ended before the next begins.
 */
const PERIODS = [
  { daysAgo: 65, length: 5 },
  { daysAgo: 36, length: 5 },
  { daysAgo: 8, length: 4 },
];
const WEIGHTS: [daysAgo: number, weightKg: number][] = [
  [70, 74.5],
  [63, 74.1],
  [56, 73.8],
  [49, 74],
  [42, 73.2],
  [35, 72.6],
  [28, 72.9],
  [21, 72],
  [14, 71.6],
  [3, 71.2],
];

/** Amina has kept her record for some months. */
export function seedHealth(service: Service): void {
  const ago = (days: number, operation: Parameters<typeof changeHealthRecord>[2]) =>
    changeHealthRecord(serviceBefore(service, days * DAY_MS), 'amina', operation);

  ago(80, (held, now) => ({
    summary: changeProfile(held, { heightCm: 168, fertilityMode: 'family_planning' }, now),
    idempotent: false,
  }));
  const { today } = healthSummaryOf(service, 'amina');
  for (const days of PAST_STARTS) {
    // All entered 70 days ago from memory, before the first period recorded live at 65 days.
    ago(70, (held, now) => addPastPeriod(held, addDays(today, -days), now));
  }
  for (const { daysAgo, length } of PERIODS) {
    ago(daysAgo, startPeriod);
    // First and last day both count: a period of 4 days begun 8 days ago ends 5 days ago.
    ago(daysAgo - length + 1, endPeriod);
  }
  for (const [daysAgo, weightKg] of WEIGHTS) ago(daysAgo, (held, now) => recordWeight(held, weightKg, now));
  planHealthReminders(service);
}
