/** A search parameter as one trimmed text: a link may carry it several times, or not at all. */
export const firstParam = (value: string | string[] | undefined) =>
  ((Array.isArray(value) ? value[0] : value) ?? '').trim();
