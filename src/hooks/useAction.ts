import { useCallback, useRef, useState } from 'react';

import { isInactivityExpired, isTransientNetworkError } from '@/api/client';
import { localizedCopy } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';

type ActionOptions = {
  /** Title of the alert that tells a failure. */
  failureTitle?: string;
  /** Takes a failure over; return true when it has been told to the person. */
  onFailure?(error: unknown): boolean | void;
  /** The action belongs to the lock itself, which otherwise tells of a locked session without an alert. */
  unlocks?: boolean;
};

/**
 * One action at a time on a screen. While one runs, `busy` holds its name, every other press is ignored,
 * and its failure is told once.
 */
export function useAction() {
  const [busy, setBusy] = useState<string | null>(null);
  // Two presses can arrive before the next drawing turns the button off.
  const running = useRef(false);

  const run = useCallback(
    async <T>(name: string, task: () => Promise<T>, options: ActionOptions = {}): Promise<T | undefined> => {
      if (running.current) return undefined;
      running.current = true;
      setBusy(name);
      try {
        return await task();
      } catch (error) {
        // The PIN is being asked for; told after it was given, the failure would ask for it once more.
        if (isInactivityExpired(error) && !options.unlocks) return undefined;
        if (!options.onFailure?.(error)) {
          showAlert(options.failureTitle ?? localizedCopy('kit.actionFailed'), messageOf(error));
        }
        return undefined;
      } finally {
        running.current = false;
        setBusy(null);
      }
    },
    [],
  );

  return { busy, run };
}

/** What a failure tells the person: its own words, or none. The network's faults speak in codes, so they get ours. */
export function messageOf(error: unknown): string {
  if (isTransientNetworkError(error)) return localizedCopy('kit.noNetwork');
  return error instanceof Error ? error.message : '';
}
