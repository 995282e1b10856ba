import { useIsFocused } from 'expo-router';
import { useCallback, useState, type ReactElement, type Ref } from 'react';
import { View, type FlatList, type ListRenderItem } from 'react-native';

import Announcement from '@/components/Announcement';
import AppButton from '@/components/AppButton';
import LongList, { gapOf } from '@/components/LongList';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { keyboardDismissMode } from '@/platform/keyboard';
import { isMicrophoneOpen } from '@/platform/sound';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { spacing } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import { ReadOut } from './readOut';

export type MessageListProps<Message> = {
  ref?: Ref<FlatList<Message>>;
  /** Newest first; undefined until they are known. */
  messages: readonly Message[] | undefined;
  renderItem: ListRenderItem<Message>;
  /** What the conversation is about, above its first message. */
  top?: ReactElement;
  /** In place of messages. */
  empty?: ReactElement;
  /** Below the newest message. */
  bottom?: ReactElement | null;
  older?: { loading: boolean; load: () => void } | null;
};

/**
 * Messages from the lower edge upwards: the newest is in view when the list opens and grows, and whoever reads
 * back keeps the place when older or newer ones come. A screen reader says what comes while the list is open.
 */
export default function MessageList<Message extends { id: string }>({
  ref,
  messages,
  renderItem,
  top,
  empty,
  bottom,
  older,
}: MessageListProps<Message>) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { news, readOut } = useNews(messages);
  const today = useDeadlineClock().toDateString();
  return (
    <View style={styles.frame}>
      <Announcement {...news} />
      <LongList
        // Overnight each message needs its day beside the hour.
        key={today}
        ref={ref}
        inverted
        // Without a mouse it can only be scrolled once it has the focus.
        tabIndex={0}
        data={messages}
        keyExtractor={({ id }) => id}
        renderItem={(row) => <ReadOut value={row.index === 0 ? readOut : null}>{renderItem(row)}</ReadOut>}
        initialNumToRender={12}
        windowSize={9}
        // Somebody at the newest message goes with it; above that the list stays where it is.
        maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 80 }}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={keyboardDismissMode}
        contentContainerStyle={styles.content}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={bottom}
        ListFooterComponent={
          <View style={styles.top}>
            {top}
            {older ? (
              <AppButton
                title={
                  older.loading ? localizedCopy('manual.loading') : t('uiCopy.pakiaUjumbeWaZamaniKd50c0a')
                }
                variant="secondary"
                size="sm"
                disabled={older.loading}
                onPress={older.load}
              />
            ) : null}
            {messages ? null : <Spinner style={styles.waiting} />}
            {messages?.length === 0 ? empty : null}
          </View>
        }
      />
    </View>
  );
}

/** The newest message, if it came after those that the list opened with: its bubble knows the words. */
function useNews(messages: readonly { id: string }[] | undefined) {
  const inView = useIsFocused();
  const known = messages !== undefined;
  const newest = messages?.[0]?.id;
  const [held, setHeld] = useState({ known, newest, came: false });
  if (known !== held.known || newest !== held.newest) {
    // When the newest is taken away, an old one stands in its place.
    const stillThere = !held.newest || !!messages?.some(({ id }) => id === held.newest);
    setHeld({ known, newest, came: held.known && stillThere });
  }
  const [news, setNews] = useState({ id: '', words: '' });
  const readOut = useCallback(
    (words: string) => {
      if (newest && !isMicrophoneOpen()) setNews({ id: newest, words });
    },
    [newest],
  );
  return { news, readOut: held.came && inView ? readOut : null };
}

const Gap = gapOf(spacing.xs);

const useStyles = themedStyles(({ colors, spacing }) => ({
  frame: { flex: 1, borderTopWidth: 1, borderTopColor: colors.border },
  // Turned over like the list itself: a short conversation begins at the top.
  content: { flexGrow: 1, justifyContent: 'flex-end', padding: spacing.md },
  top: { gap: spacing.sm, paddingBottom: spacing.xs },
  waiting: { flexGrow: 1, minHeight: 120 },
}));
