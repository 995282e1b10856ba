import { useEffect, useState, type ReactNode } from 'react';
import { Animated } from 'react-native';

const BREATH_MS = 900;

/** Lets its content fade out and in again, slowly, for as long as it is there. */
export default function Pulse({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = (toValue: number) =>
      // Lists render their further rows once no interaction runs, and this one would never end.
      Animated.timing(opacity, { toValue, duration: BREATH_MS, useNativeDriver: true, isInteraction: false });
    const breath = Animated.loop(Animated.sequence([fade(0.5), fade(1)]));
    breath.start();
    return () => breath.stop();
  }, [opacity]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
