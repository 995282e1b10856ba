/*
 * Relies on the browser's storage event, which fires in the other tabs of the same origin, not in
 * the one that wrote.
 */
import type * as Phone from './otherTabs';

export const otherTabs: typeof Phone.otherTabs = {
  onStored(key, listener) {
    const hear = (event: StorageEvent) => {
      // Without a key, everything has been cleared.
      if (event.key === key || event.key === null) listener(event.newValue);
    };
    window.addEventListener('storage', hear);
    return () => window.removeEventListener('storage', hear);
  },
  startAnew: () => window.location.reload(),
};
