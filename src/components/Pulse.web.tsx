import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useReducedMotion } from '@/hooks/useReducedMotion';

/** The browser moves it by itself, also while a slow phone is busy with the script. */
export default function Pulse({ children }: { children: ReactNode }) {
  return <View style={useReducedMotion() ? null : styles.pulse}>{children}</View>;
}

const styles = StyleSheet.create({
  pulse: {
    animationKeyframes: [{ from: { opacity: 1 }, to: { opacity: 0.5 } }],
    animationDuration: '900ms',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  } as ViewStyle,
});
