import { useEffect, useState, useSyncExternalStore } from 'react';

import { serviceClock } from '@/api/core/serviceClock';

import { useOnReturn } from './useOnReturn';

/** The service's present time, renewed every minute, so that what a deadline allows changes on an open screen. */
export function useDeadlineClock(everyMs = 60_000): Date {
  const aheadMs = useSyncExternalStore(serviceClock.subscribe, serviceClock.aheadMs);
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), everyMs);
    return () => clearInterval(timer);
  }, [everyMs]);
  // Timers stand still while a phone sleeps: after days, the old deadlines would hold for another minute.
  useOnReturn(() => setNow(Date.now()));
  return new Date(now + aheadMs);
}
