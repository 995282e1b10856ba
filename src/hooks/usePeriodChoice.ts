/*
 * Keeps a period and two typed dates as one state and derives the range of days from them on each
 * render, which `reportRangeOf` then turns into a report's range.
 */
import { useState } from 'react';

import { getReportRange } from '@/api/analytics';
import { customRange, parseIsoDateInput, periodRange, type DateRange, type Period } from '@/rules/periods';

const START = { period: 'day' as Period, from: '', to: '' };

export type PeriodChoiceState = ReturnType<typeof usePeriodChoice>;

/** Which days show. No range while the typed dates are none. */
export function usePeriodChoice(now: number) {
  const [choice, setChoice] = useState(START);
  const { period, from, to } = choice;
  // Only an object counts as a range below; a null passes that check too, and stays no range.
  const typed = period === 'custom' ? customRange(from, to, parseIsoDateInput) : null;
  const range: DateRange | null =
    period === 'custom' ? (typeof typed === 'object' ? typed : null) : periodRange(period, new Date(now));
  return {
    ...choice,
    range,
    // Merged into what is held, so typed dates outlast a switch to another period.
    change: (fields: Partial<typeof START>) => setChoice((held) => ({ ...held, ...fields })),
    reset: () => setChoice(START),
  };
}

/** The chosen days as reports count them. */
export const reportRangeOf = ({ period, range }: PeriodChoiceState, now: number) =>
  range && getReportRange(period === 'day' ? 'today' : period, range.from, range.to, now);
