/** Whether a value from outside has named members at all; a list has none. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * The fields whose content differs from that of an earlier state of the record. Those that only make sense `together`
 * come along as soon as one of them differs.
 */
export function changedSince<T extends object>(
  before: Partial<T>,
  now: T,
  together: readonly (readonly (keyof T)[])[] = [],
): Partial<T> {
  const differs = (name: keyof T) => JSON.stringify(now[name]) !== JSON.stringify(before[name]);
  const changed = (Object.keys(now) as (keyof T)[]).filter(
    (name) => differs(name) || together.some((group) => group.includes(name) && group.some(differs)),
  );
  return Object.fromEntries(changed.map((name) => [name, now[name]])) as Partial<T>;
}

/** The named members of a value from outside; a value without any has none that could be read. */
export const asRecord = (value: unknown): Record<string, unknown> => (isRecord(value) ? value : {});
