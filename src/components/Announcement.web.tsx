import type { ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type Phone from './Announcement';

/** The browser says what changes in here. It must be there before, and be drawn, if only as a point. */
export default function Announcement({ id, words }: ComponentProps<typeof Phone>) {
  return (
    <View role="status" style={styles.point}>
      <Text key={id}>{words}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  point: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
});
