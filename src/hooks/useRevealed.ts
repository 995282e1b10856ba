import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

/** Time for what is new to be laid out. */
const LAYOUT_MS = 100;

/**
 * For the `scrollRef` of a screen that grows at its end: each time `added` changes to something, that comes into
 * view, which a small phone would leave below its edge.
 */
export function useRevealed(added: string | number) {
  const page = useRef<ScrollView>(null);
  useEffect(() => {
    if (!added) return;
    const timer = setTimeout(() => page.current?.scrollToEnd({ animated: true }), LAYOUT_MS);
    return () => clearTimeout(timer);
  }, [added]);
  return page;
}
