/** A screen's search parameter, which a link can carry more than once or not at all. */
export const firstParam = (value: string | string[] | undefined): string =>
  ((Array.isArray(value) ? value[0] : value) ?? '').trim();
