/** A moment as replies, live documents and the app's own patches carry it. */
export type TimeValue =
  | string
  | number
  | Date
  | { toMillis(): number }
  | { toDate(): Date }
  | { seconds: number }
  | { _seconds: number };

/** Milliseconds since 1970, or null for anything that names no moment. Zero and empty mean "not set". */
export function readTime(value: unknown): number | null {
  const time = toMillis(value);
  return time && Number.isFinite(time) ? time : null;
}

function toMillis(value: unknown): number {
  if (typeof value === 'number') return value;
  if (typeof value === 'string') return Date.parse(value);
  if (value instanceof Date) return value.getTime();
  if (typeof value !== 'object' || value === null) return NaN;
  if ('toMillis' in value && typeof value.toMillis === 'function') return Number(value.toMillis());
  if ('toDate' in value && typeof value.toDate === 'function') return toMillis(value.toDate());
  if ('seconds' in value && typeof value.seconds === 'number') return value.seconds * 1000;
  if ('_seconds' in value && typeof value._seconds === 'number') return value._seconds * 1000;
  return NaN;
}
