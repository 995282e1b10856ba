import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Keeps its content as it is, but out of reach of touches and screen readers while locked. */
export default function LockedAway({ locked, children }: { locked: boolean; children: ReactNode }) {
  return (
    <View
      style={styles.fill}
      pointerEvents={locked ? 'none' : 'auto'}
      importantForAccessibility={locked ? 'no-hide-descendants' : 'auto'}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
