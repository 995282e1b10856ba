import { useEffect, useRef, type ReactElement, type ReactNode } from 'react';
import { View, type FlatList } from 'react-native';

import EmptyList, { type EmptyListProps } from '@/components/EmptyList';
import RefreshList, { type ListReading } from '@/components/RefreshList';
import Screen from '@/components/Screen';
import { useToldFailure } from '@/hooks/tell';
import { spacing } from '@/theme';

type DeskProps<Row> = {
  title: string;
  /** Tabs, filters, a form, the count: they stand above the records and scroll with them. */
  children?: ReactNode;
  rows: readonly Row[];
  /** What `useScreenQuery` or `useScreenPages` says of the rows. */
  reading: ListReading & { reload: () => void; refreshing: boolean };
  renderRow: (row: Row) => ReactElement;
  /** What stands there when there are no records. */
  empty: EmptyListProps;
  /** The words of the button to older records, where the desk has its own. */
  moreTitle?: string;
  /** The record that the form above the list has opened: the form comes into view. */
  opened?: string;
};

/** The frame of an administrators' desk: a list of records, and above it what is done with all of them. */
export default function Desk<Row extends { id: string }>({
  title,
  children,
  rows,
  reading,
  renderRow,
  empty,
  moreTitle,
  opened,
}: DeskProps<Row>) {
  const list = useRef<FlatList<Row>>(null);
  useEffect(() => {
    if (opened) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [opened]);
  // An empty list says so in its own place.
  useToldFailure(rows.length > 0 ? reading.error : null, 'kit.loadFailed', 'kit.noNetwork');
  return (
    <Screen
      header={{ title, fallbackHref: '/admin' }}
      refresh={{ refreshing: reading.refreshing, onRefresh: reading.reload }}
      scroll={false}
    >
      <RefreshList
        ref={list}
        data={rows}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => renderRow(item)}
        reading={reading}
        empty={<EmptyList {...empty} />}
        moreTitle={moreTitle}
        ListHeaderComponent={children ? <View style={{ gap: spacing.md }}>{children}</View> : undefined}
      />
    </Screen>
  );
}
