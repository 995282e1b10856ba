import { useCallback, useRef, useState } from 'react';

import { isInactivityExpired, isTransientNetworkError } from '@/api/client';
import { localizedCopy } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';

type ActionOptions = {
  /** The actions belong to the lock itself, which otherwise tells of a locked session without an alert. */
  unlocks?: boolean;
};

/** Tells the person of a failure, in place of an alert with the failure's own words. */
export type FailureTeller = (error: unknown) => void;

/**
 * One action at a time on a screen. While one runs, `busy` holds its name, every other press is ignored,
 * and its failure is told once.
 */
export function useAction({ unlocks = false }: ActionOptions = {}) {
  const [busy, setBusy] = useState<string | null>(null);
  // Two presses can arrive before the next drawing turns the button off.
  const running = useRef(false);

  const run = useCallback(
    async <T>(name: string, task: () => Promise<T>, onFailure?: FailureTeller): Promise<T | undefined> => {
      if (running.current) return undefined;
      running.current = true;
      setBusy(name);
      try {
        return await task();
      } catch (error) {
        // The PIN is being asked for; told after it was given, the failure would ask for it once more.
        if (isInactivityExpired(error) && !unlocks) return undefined;
        if (onFailure) onFailure(error);
        else showAlert(localizedCopy('kit.actionFailed'), messageOf(error));
        return undefined;
      } finally {
        running.current = false;
        setBusy(null);
      }
    },
    [unlocks],
  );

  return { busy, run };
}

/** What a failure tells the person: its own words, or none. The network's faults speak in codes, so they get ours. */
export function messageOf(error: unknown): string {
  if (isTransientNetworkError(error)) return localizedCopy('kit.noNetwork');
  return error instanceof Error ? error.message : '';
}
