/** Texts that outlive a reload of the page and go with its window. On a phone there is no such place. */
export const windowStore = {
  get: (_key: string): string | null => null,
  set: (_key: string, _value: string): void => {},
  remove: (_key: string): void => {},
};
