import type { CycleInsights, HealthCycle } from '@/api/health';

import { addDays, daysBetween } from './calendarDays';

/** What the calendar says of a day. */
export type DayMark = 'period' | 'ovulation' | 'fertile' | 'expected';

/** The first day of the month that lies so many months from the one of this day. */
export function monthFrom(day: string, months: number): string {
  const [year = 0, month = 1] = day.split('-').map(Number);
  return new Date(Date.UTC(year, month - 1 + months)).toISOString().slice(0, 10);
}

/** Six weeks from Sunday to Saturday; null stands for the places before the first day and after the last. */
export function weeksOfMonth(firstDay: string): (string | null)[][] {
  const offset = new Date(firstDay).getUTCDay();
  const month = firstDay.slice(0, 7);
  return Array.from({ length: 6 }, (_week, week) =>
    Array.from({ length: 7 }, (_day, weekday) => {
      const day = addDays(firstDay, 7 * week + weekday - offset);
      return day.startsWith(month) ? day : null;
    }),
  );
}

/** Whether a day of the month without a mark means anything: after the next expected period nothing is estimated. */
export const isEstimated = (month: string, today: string, { nextPeriodDate }: CycleInsights): boolean =>
  nextPeriodDate !== null && today <= nextPeriodDate && month <= nextPeriodDate;

/** Everything that is true of a day, the strongest first. */
export function marksOf(day: string, cycles: readonly HealthCycle[], insights: CycleInsights): DayMark[] {
  const { ovulationDate, fertileWindowStart, fertileWindowEnd, nextPeriodDate } = insights;
  const isWithin = (start: string | null, end: string | null) =>
    !!start && !!end && start <= day && day <= end;
  const marks: Record<DayMark, boolean> = {
    // Nobody knows yet how long an open period lasts, so it covers its first day only.
    period: cycles.some(({ startDate, endDate }) => isWithin(startDate, endDate ?? startDate)),
    ovulation: day === ovulationDate,
    fertile: isWithin(fertileWindowStart, fertileWindowEnd),
    expected: day === nextPeriodDate,
  };
  return (Object.keys(marks) as DayMark[]).filter((mark) => marks[mark]);
}

/** A recorded start that is too close for another period to begin on this day: more likely, one of them is a slip. */
export const startNear = (day: string, cycles: readonly HealthCycle[]): string | undefined =>
  cycles
    .map(({ startDate }) => startDate)
    .find((start) => start !== day && Math.abs(daysBetween(start, day)) <= 14);
