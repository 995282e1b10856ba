import { useEffect, useState } from 'react';

import { appLifecycle } from '@/platform/appLifecycle';

/** The present time, renewed every minute, so that what a deadline allows changes on an open screen. */
export function useDeadlineClock(everyMs = 60_000): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const renew = () => setNow(new Date());
    const timer = setInterval(renew, everyMs);
    // Timers stand still while a phone sleeps: whoever comes back after days would see the old deadlines for a minute.
    const stopLifecycle = appLifecycle.onChange((active) => active && renew());
    return () => {
      clearInterval(timer);
      stopLifecycle();
    };
  }, [everyMs]);
  return now;
}
