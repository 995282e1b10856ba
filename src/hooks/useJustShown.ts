import { useEffect, useState } from 'react';

import { DOUBLE_PRESS_MS } from './navigation';

/**
 * True while what appears may still get the second press of a double press, which was made at what was there before.
 * Let touches pass meanwhile: `pointerEvents={justShown ? 'none' : 'auto'}`.
 */
export function useJustShown(): boolean {
  const [justShown, setJustShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setJustShown(false), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, []);
  return justShown;
}
