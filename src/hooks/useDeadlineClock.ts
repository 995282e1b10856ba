import { useEffect, useState } from 'react';

/** The present time, renewed every minute, so that what a deadline allows changes on an open screen. */
export function useDeadlineClock(everyMs = 60_000): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), everyMs);
    return () => clearInterval(timer);
  }, [everyMs]);
  return now;
}
