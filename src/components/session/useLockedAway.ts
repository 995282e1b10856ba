import { useEffect, useState } from 'react';

import { DOUBLE_PRESS_MS } from '@/hooks/navigation';

/**
 * True while the session is locked, and for the length of a double press after it: the second press was made at the
 * lock, and must not open what lies beneath.
 */
export function useLockedAway(locked: boolean): boolean {
  const [away, setAway] = useState(locked);
  if (locked && !away) setAway(true);
  useEffect(() => {
    if (locked) return;
    const timer = setTimeout(() => setAway(false), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, [locked]);
  return away;
}
