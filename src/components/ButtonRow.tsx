import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { spacing } from '@/theme';

/**
 * The answers of a dialog, the main one last: side by side, or one below the other where their words need the room,
 * and then the main one stands on top.
 */
export default function ButtonRow({ children }: { children: ReactNode }) {
  return (
    <View style={styles.row}>
      {Children.map(children, (button) => button && <View style={styles.place}>{button}</View>)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap-reverse', gap: spacing.sm },
  // As wide as its words, and never much narrower than its neighbour.
  place: { flexGrow: 1, flexShrink: 1, minWidth: '46%' },
});
