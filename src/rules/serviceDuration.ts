/** How long a service may take: a usual time, or a number of days of one's own. */
export type DurationOption = 'today' | 'tomorrow' | '2' | '3' | '5' | 'custom';

export const DURATION_OPTIONS: readonly DurationOption[] = ['today', 'tomorrow', '2', '3', '5', 'custom'];

const LONGEST_DAYS = 365;

/** The days of a choice, or null while nothing valid is chosen. */
export function durationDays(option: DurationOption | null, customDays: string): number | null {
  if (!option) return null;
  if (option === 'today') return 0;
  if (option === 'tomorrow') return 1;
  const days = Number(option === 'custom' ? customDays : option);
  return Number.isInteger(days) && days >= 1 && days <= LONGEST_DAYS ? days : null;
}

/** The last moment of the day on which the work is due, in the person's own time. */
export function expectedCompletionFromDays(days: number): string {
  const due = new Date();
  due.setDate(due.getDate() + days);
  due.setHours(23, 59, 59, 999);
  return due.toISOString();
}
