import { useEffect, useState, type ReactNode } from 'react';
import { Animated } from 'react-native';

import { useReducedMotion } from '@/hooks/useReducedMotion';

const BREATH_MS = 900;

/** Lets its content fade out and in again, slowly, for as long as it is there; with reduced motion it stands still. */
export default function Pulse({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(1));
  const still = useReducedMotion();
  useEffect(() => {
    if (still) return;
    const fade = (toValue: number) =>
      // Lists render their further rows once no interaction runs, and this one would never end.
      Animated.timing(opacity, { toValue, duration: BREATH_MS, useNativeDriver: true, isInteraction: false });
    const breath = Animated.loop(Animated.sequence([fade(0.5), fade(1)]));
    breath.start();
    return () => {
      breath.stop();
      opacity.setValue(1);
    };
  }, [opacity, still]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
