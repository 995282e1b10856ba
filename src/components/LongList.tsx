import { memo, type Ref } from 'react';
import {
  FlatList,
  View,
  type FlatListProps,
  type ListRenderItem,
  type ListRenderItemInfo,
} from 'react-native';

import { listParts } from '@/platform/longLists';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

type LongListProps<T> = FlatListProps<T> & { ref?: Ref<FlatList<T>> };

/** The phone's list, at the same speed and size however many rows there are. It holds those in view and around it. */
export default function LongList<T>({ renderItem, ...listProps }: LongListProps<T>) {
  return (
    <FlatList
      // A few at a time, but without a pause: a slow phone answers the finger, and rows are there before they are seen.
      maxToRenderPerBatch={4}
      updateCellsBatchingPeriod={10}
      {...listProps}
      {...listParts}
      renderItem={renderItem && ((row) => <Row {...row} render={renderItem as ListRenderItem<unknown>} />)}
    />
  );
}

/**
 * The `ItemSeparatorComponent` for rows that stand apart. The list does not know of a gap between them that its content
 * has by itself: where it stops in one, it would render all rows to the end.
 */
export const gapOf = (height: number) =>
  function Gap() {
    return <View style={{ height }} />;
  };

/** The list renders all its rows anew whenever others come into view; this keeps them as they are. */
const Row = memo(function Row({
  render,
  ...row
}: ListRenderItemInfo<unknown> & { render: ListRenderItem<unknown> }) {
  // What `render` says in words is no part of its props.
  useLocalizedCopyRevision();
  return render(row);
});
