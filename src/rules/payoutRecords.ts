import type { DateRange } from './periods';
import { readTime } from './time';

/** Which of a record's dates counts: the first of these that it has. */
const DATES = [
  'requestedAt',
  'createdAt',
  'initiatedAt',
  'completedAt',
  'paidAt',
  'availableAt',
  'updatedAt',
  'failedAt',
  'reversedAt',
];

export const payoutRecordDate = (record: object): number | null =>
  DATES.map((name) => readTime((record as Record<string, unknown>)[name])).find((time) => time !== null) ??
  null;

/** The records of a period, the newest first. One without a date belongs to none. */
export function recordsWithin<T extends object>(records: readonly T[] = [], range: DateRange | null): T[] {
  if (!range) return [];
  return records
    .map((record) => ({ record, date: payoutRecordDate(record) ?? NaN }))
    .filter(({ date }) => date >= range.from && date <= range.to)
    .sort((one, other) => other.date - one.date)
    .map(({ record }) => record);
}

/** First what waits for a decision, however old it is, then the other records of the period. */
export function recordsToShow<T extends { status?: string }>(
  records: readonly T[] = [],
  range: DateRange | null,
  waitingStatus: string,
): T[] {
  const waits = ({ status }: T) => status?.trim() === waitingStatus;
  return [...records.filter(waits), ...recordsWithin(records, range).filter((one) => !waits(one))];
}
