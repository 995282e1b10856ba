/*
 * Takes a visible page for an active app, and reads the state anew each time that the page's
 * visibility changes.
 */
import type * as Phone from './appLifecycle';

export const appLifecycle: typeof Phone.appLifecycle = {
  isActive: () => document.visibilityState === 'visible',
  onChange(listener) {
    const report = () => listener(appLifecycle.isActive());
    document.addEventListener('visibilitychange', report);
    return () => document.removeEventListener('visibilitychange', report);
  },
};
