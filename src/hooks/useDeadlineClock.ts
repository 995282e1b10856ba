import { useEffect, useState } from 'react';

import { useOnReturn } from './useOnReturn';

/** The present time, renewed every minute, so that what a deadline allows changes on an open screen. */
export function useDeadlineClock(everyMs = 60_000): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), everyMs);
    return () => clearInterval(timer);
  }, [everyMs]);
  // Timers stand still while a phone sleeps: after days, the old deadlines would hold for another minute.
  useOnReturn(() => setNow(new Date()));
  return now;
}
