/** Whether a value from outside has named members at all; a list has none. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The fields that were changed after the record had been sent. */
export const changedSince = <T extends object>(sent: T, now: T): Partial<T> =>
  Object.fromEntries(
    Object.entries(now).filter(([name, value]) => value !== sent[name as keyof T]),
  ) as Partial<T>;

/** The named members of a value from outside; a value without any has none that could be read. */
export const asRecord = (value: unknown): Record<string, unknown> => (isRecord(value) ? value : {});
