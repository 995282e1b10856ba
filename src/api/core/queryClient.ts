import { focusManager, QueryClient } from '@tanstack/react-query';

import { appLifecycle } from '@/platform/appLifecycle';

import { isInactivityExpired } from './client';

const HALF_AN_HOUR = 1_800_000;

/** What was read, for the whole app. Screens come to it through `useScreenQuery` and `useScreenPages`. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      // Without a network a question fails at once, and each screen says so and offers to try again.
      networkMode: 'always',
      retry: false,
      // Screens that lie under others must still show their answer when the person returns to them.
      gcTime: HALF_AN_HOUR,
    },
  },
});

// Only a mounted client renews what is shown when the app returns to the foreground.
focusManager.setEventListener((setFocused) => appLifecycle.onChange(setFocused));
queryClient.mount();

/** Marks answers that are the same for everybody, or that the device keeps for the next sign-in. */
export const OUTLIVES_SIGN_OUT = { outlivesSignOut: true };

/** What is read under this key stays in memory for the whole run, whoever signs in or out. */
export function keepForTheRun(queryKey: readonly unknown[]) {
  queryClient.setQueryDefaults(queryKey, { gcTime: Infinity, meta: OUTLIVES_SIGN_OUT });
}

/** Asks again what was refused because of the lock; screens that lie under others do so when the person returns. */
export function askAgainAfterLock() {
  void queryClient.invalidateQueries({ predicate: ({ state }) => isInactivityExpired(state.error) });
}

/** Whoever signs in next must not see, not even for a moment, what the last person saw. */
export function forgetPersonalAnswers() {
  queryClient.removeQueries({ predicate: ({ meta }) => !meta?.outlivesSignOut });
}
