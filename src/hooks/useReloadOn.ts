import { useEffect, useRef } from 'react';

import { useLatest } from './useLatest';

/** Reads anew each time that the reason becomes another one, such as the newest notice about what is in view. */
export function useReloadOn(reason: string, reload: () => Promise<unknown>): void {
  const lastReason = useRef(reason);
  const latestReload = useLatest(reload);
  useEffect(() => {
    if (reason === lastReason.current) return;
    lastReason.current = reason;
    void latestReload.current();
  }, [reason, latestReload]);
}
