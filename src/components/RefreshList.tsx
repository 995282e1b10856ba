import { FlatList, RefreshControl, type FlatListProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { spacing, useTheme } from '@/theme';

import type { Refresh } from './Screen';

type RefreshListProps<T> = Omit<FlatListProps<T>, 'refreshControl' | 'refreshing' | 'onRefresh'> & {
  refresh?: Refresh;
};

/** A long list: draws only what is in view, and is refreshed like every other screen. */
export default function RefreshList<T>({
  refresh,
  contentContainerStyle,
  ...listProps
}: RefreshListProps<T>) {
  const { colors } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      initialNumToRender={10}
      {...listProps}
      refreshControl={refresh ? <RefreshControl {...refresh} colors={[colors.primary]} /> : undefined}
      contentContainerStyle={[
        { flexGrow: 1, gap: spacing.sm, paddingHorizontal: spacing.md, paddingBottom: bottom + spacing.lg },
        contentContainerStyle,
      ]}
    />
  );
}
