export type Period = 'day' | 'week' | 'month' | 'custom';

/** From the first to the last moment, both in milliseconds and both included. */
export type DateRange = { from: number; to: number };

const DAYS = { day: 1, week: 7, month: 30 } as const;

/** The days up to today that a period covers. */
export function periodRange(period: Exclude<Period, 'custom'>, today = new Date()): DateRange {
  const first = new Date(today);
  first.setDate(first.getDate() - (DAYS[period] - 1));
  return { from: startOfDay(first), to: endOfDay(today) };
}

export type CustomRange = DateRange | 'invalid' | 'reversed';

/** Reads the two typed dates of a range of one's own. */
export function customRange(fromText: string, toText: string, read = parseDateInput): CustomRange {
  const from = read(fromText);
  const to = read(toText);
  if (!from || !to) return 'invalid';
  return from > to ? 'reversed' : { from: startOfDay(from), to: endOfDay(to) };
}

/** Writes typed digits as DD/MM/YYYY while they arrive; "1/" is the first day, and so are "1-" and "1.". */
export function dateInput(typed: string): string {
  const digits = typed
    .replace(/\b\d(?=\D)/g, '0$&')
    .replace(/\D/g, '')
    .slice(0, 8);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join('/');
}

/** A real day of the calendar, or null. */
export function parseDateInput(text: string): Date | null {
  const [, day, month, year] = (/^(\d{2})\/(\d{2})\/(\d{4})$/.exec(text.trim()) ?? []).map(Number);
  return dayOf(year, month, day);
}

/** Writes typed digits as YYYY-MM-DD while they arrive. */
export function isoDateInput(typed: string): string {
  const digits = typed.replace(/\D/g, '').slice(0, 8);
  return [digits.slice(0, 4), digits.slice(4, 6), digits.slice(6)].filter(Boolean).join('-');
}

/** The same for a day that was typed as YYYY-MM-DD. */
export function parseIsoDateInput(text: string): Date | null {
  const [, year, month, day] = (/^(\d{4})-(\d{2})-(\d{2})$/.exec(text.trim()) ?? []).map(Number);
  return dayOf(year, month, day);
}

function dayOf(year?: number, month?: number, day?: number): Date | null {
  if (day === undefined || month === undefined || year === undefined) return null;
  const date = new Date(year, month - 1, day);
  const isReal = date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day;
  return isReal ? date : null;
}

export const startOfDay = (day: Date | number) => new Date(day).setHours(0, 0, 0, 0);
export const endOfDay = (day: Date | number) => new Date(day).setHours(23, 59, 59, 999);
