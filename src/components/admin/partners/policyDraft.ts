import type { CommissionMonth } from '@/api/adminPartners';

/** A month of a policy while it is written: its rate as people type it. */
export type DraftMonth = Omit<CommissionMonth, 'rateBps'> & { percent: string };

const MONTH_DAYS = 30;

export const FIRST_MONTHS: readonly DraftMonth[] = [
  { monthNumber: 1, fromDay: 0, toDay: 30, percent: '40' },
  { monthNumber: 2, fromDay: 31, toDay: 60, percent: '30' },
  { monthNumber: 3, fromDay: 61, toDay: 90, percent: '20' },
];

export function withMonthMore(months: readonly DraftMonth[]): DraftMonth[] {
  const fromDay = (months.at(-1)?.toDay ?? -1) + 1;
  const next = { monthNumber: months.length + 1, fromDay, toDay: fromDay + MONTH_DAYS - 1, percent: '0' };
  return [...months, next];
}

/** Keeps what is typed a percentage with two decimals at most, also while it is half written. */
export function percentInput(typed: string): string {
  const [whole = '', ...decimals] = typed
    .replace(/,/g, '.')
    .replace(/[^\d.]/g, '')
    .split('.');
  const percent = decimals.length ? `${whole}.${decimals.join('').slice(0, 2)}` : whole;
  return Number(percent) > 100 ? '100' : percent;
}

export const monthsToSend = (months: readonly DraftMonth[]): CommissionMonth[] =>
  months.map(({ percent, ...month }) => ({ ...month, rateBps: Math.round((Number(percent) || 0) * 100) }));
