import { Children, type ReactNode } from 'react';
import { View } from 'react-native';

import { spacing } from '@/theme';

/** What can be done with one record: `SmallButton`s that share the width, on as many lines as their words need. */
export default function RecordActions({ children }: { children: ReactNode }) {
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, marginTop: spacing.xxs }}>
      {Children.map(
        children,
        (button) => button && <View style={{ flexGrow: 1, minWidth: '30%' }}>{button}</View>,
      )}
    </View>
  );
}
