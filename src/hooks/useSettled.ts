import { useEffect, useState } from 'react';

const TYPING_PAUSE_MS = 300;

/**
 * The value once it has stayed the same for so long: a search that waits for a pause in the typing.
 *
 *     const search = useSettled(text.trim());
 */
export function useSettled<T extends string | number | boolean>(value: T, afterMs = TYPING_PAUSE_MS): T {
  const [settled, settle] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => settle(value), afterMs);
    return () => clearTimeout(timer);
  }, [value, afterMs]);
  return settled;
}
