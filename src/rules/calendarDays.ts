/* Days of the calendar as YYYY-MM-DD. As texts they sort by date, and no time zone can shift them. */

const DAY_MS = 86_400_000;
/** Tanzania keeps one time all year. */
const TANZANIA_MS = 3 * 3_600_000;

const utc = (day: string) => Date.parse(`${day}T00:00:00Z`);
const dayOf = (utcTime: number) => new Date(utcTime).toISOString().slice(0, 10);

/** The day that it is in Tanzania at a moment. */
export const tanzanianDay = (time: number) => dayOf(time + TANZANIA_MS);

export const daysBetween = (from: string, to: string) => Math.round((utc(to) - utc(from)) / DAY_MS);

export const addDays = (day: string, days: number) => dayOf(utc(day) + days * DAY_MS);

/** False for 2026-02-30, which a computer would take for the 2nd of March. */
export const isCalendarDay = (text: string) =>
  /^\d{4}-\d\d-\d\d$/.test(text) && !Number.isNaN(utc(text)) && dayOf(utc(text)) === text;

/** Reads a typed day: 2026-08-20 or, the day first, 20/8/2026. */
export function normalizeHealthDateInput(typed: string): string | null {
  const text = typed.trim();
  const [, day, month, year] = /^(\d{1,2})[/-](\d{1,2})[/-](\d{4})$/.exec(text) ?? [];
  const written = day && month ? `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}` : text;
  return isCalendarDay(written) ? written : null;
}
