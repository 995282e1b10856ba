import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type TouchWatcherProps = {
  /** Hears of each touch before any control does; true withholds the touch from them. */
  onTouchStart: () => boolean;
  children: ReactNode;
};

export default function TouchWatcher({ onTouchStart, children }: TouchWatcherProps) {
  return (
    <View style={styles.fill} onStartShouldSetResponderCapture={onTouchStart}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
