import type { ReactElement, Ref } from 'react';
import { RefreshControl, Text, View, type FlatList, type FlatListProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { localizedCopy } from '@/content/localizedCopy';
import { messageOf } from '@/hooks/useAction';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { spacing, useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import AppButton from './AppButton';
import LoadState from './LoadState';
import LongList, { gapOf } from './LongList';
import { useHeaderLine, type Refresh } from './Screen';

/** What `useScreenPages` and `useScreenQuery` say of their reading, as far as a list shows it. */
export type ListReading = {
  loading: boolean;
  error?: unknown;
  reload?: () => void;
  refreshing?: boolean;
  hasMore?: boolean;
  loadingMore?: boolean;
  moreError?: unknown;
  showMore?: () => void;
};

type RefreshListProps<T> = Omit<FlatListProps<T>, 'refreshControl' | 'refreshing' | 'onRefresh'> & {
  ref?: Ref<FlatList<T>>;
  refresh?: Refresh;
  /** Gives the list its waiting, failed and offline states, and the button to older rows. */
  reading?: ListReading;
  /** With `reading`: an `EmptyList`, for when there is nothing. */
  empty?: ReactElement;
  /** With `reading`: the shape of the rows, where they are no `ListRow`s. */
  skeleton?: ReactElement;
  /** With `reading`: the words of the button to older rows, where the list has its own. */
  moreTitle?: string;
  /** Below the last row, and the button to older ones. */
  after?: ReactElement;
};

/** A long list: renders only what is in view, and is read, refreshed and continued like every other. */
export default function RefreshList<T>({
  reading,
  refresh = refreshOf(reading),
  empty,
  skeleton,
  moreTitle,
  after,
  contentContainerStyle,
  onScroll,
  ...listProps
}: RefreshListProps<T>) {
  const { colors } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  const showHeaderLine = useHeaderLine();
  return (
    <LongList
      keyboardShouldPersistTaps="handled"
      initialNumToRender={10}
      ItemSeparatorComponent={Gap}
      ListHeaderComponentStyle={{ marginBottom: spacing.sm }}
      ListFooterComponentStyle={{ marginTop: spacing.sm }}
      ListEmptyComponent={
        reading && (
          <LoadState {...reading} skeleton={skeleton}>
            {empty}
          </LoadState>
        )
      }
      ListFooterComponent={
        <>
          {reading?.hasMore && listProps.data?.length ? <MoreButton {...reading} title={moreTitle} /> : null}
          {after}
        </>
      }
      {...listProps}
      onScroll={(event) => {
        showHeaderLine?.(event);
        onScroll?.(event);
      }}
      refreshControl={refresh ? <RefreshControl {...refresh} colors={[colors.primary]} /> : undefined}
      contentContainerStyle={[
        {
          flexGrow: 1,
          paddingHorizontal: spacing.md,
          // As on screens that scroll as a whole.
          paddingTop: spacing.xs,
          paddingBottom: bottom + spacing.lg,
        },
        contentContainerStyle,
      ]}
    />
  );
}

const Gap = gapOf(spacing.sm);

/** For the header of a screen whose list scrolls by itself. */
export function refreshOf(reading: ListReading | undefined): Refresh | undefined {
  const { reload, refreshing = false } = reading ?? {};
  return reload && { refreshing, onRefresh: reload };
}

/** Brings the older rows of a list that comes in pages. */
function MoreButton({ loadingMore, moreError, showMore, title }: ListReading & { title?: string }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <View style={styles.more}>
      {moreError && !loadingMore ? (
        <Text accessibilityLiveRegion="polite" style={styles.failure}>
          {messageOf(moreError) || localizedCopy('kit.loadFailed')}
        </Text>
      ) : null}
      <AppButton
        title={title ?? t('uiCopy.onyeshaZaidiKea4e68')}
        variant="secondary"
        loading={loadingMore}
        onPress={showMore}
      />
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  more: { gap: spacing.xs },
  failure: { textAlign: 'center', fontSize: typography.fontSize.sm, color: colors.warning },
}));
