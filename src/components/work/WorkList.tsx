import type { ReactElement } from 'react';
import type { FlatListProps } from 'react-native';

import RefreshList, { type ListReading } from '@/components/RefreshList';
import Screen from '@/components/Screen';

import EmployeeWorkspaceHeader from './EmployeeWorkspaceHeader';

type WorkListProps<T> = Pick<FlatListProps<T>, 'data' | 'keyExtractor' | 'renderItem'> & {
  title: string;
  /** A page between this one and the work home. */
  parent?: { title: string; onPress: () => void };
  reading: ListReading & { refreshing: boolean; reload: () => void };
  /** For when there is nothing. */
  empty: ReactElement;
};

/** A work screen that is one list. */
export default function WorkList<T>({ title, parent, reading, ...list }: WorkListProps<T>) {
  const refresh = { refreshing: reading.refreshing, onRefresh: reading.reload };
  return (
    <Screen scroll={false}>
      <RefreshList
        {...list}
        reading={reading}
        ListHeaderComponent={<EmployeeWorkspaceHeader title={title} parent={parent} refresh={refresh} />}
      />
    </Screen>
  );
}
