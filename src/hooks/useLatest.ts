import { useLayoutEffect, useRef } from 'react';

/** The value of the latest drawing, for timers and listeners that outlive the drawing they were made in. */
export function useLatest<T>(value: T) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
