/** What other tabs of the same browser do with the common store. On a phone the app runs once. */
export const otherTabs = {
  /** Hears what another tab stores under the key, or null when it removes that. */
  onStored:
    (_key: string, _listener: (value: string | null) => void): (() => void) =>
    () => {},
  /** Starts this tab anew, from what is stored now. */
  startAnew: () => {},
};
