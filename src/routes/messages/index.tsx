/*
 * Lists the person's conversations, with a card for unread notifications above them and a help
 * button in the header. The inbox query is turned into rows by inboxRows, and pressing a row
 * pushes the route the row itself carries in opens. Loading, failure and a truly empty inbox share
 * the list's empty slot, so which one appears depends on the query state. The card and the button
 * read their own providers and remove themselves when they have nothing to offer.
 */
import { Text, View } from 'react-native';

import { messageInboxQuery } from '@/api/messageInbox';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import HeaderButton from '@/components/HeaderButton';
import ListRow from '@/components/ListRow';
import Pill from '@/components/Pill';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedLocaleTag } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useNotifications } from '@/providers/NotificationProvider';
import { userKeyOf } from '@/rules/accounts';
import { shortCount } from '@/rules/counts';
import { inboxRows } from '@/rules/messageInboxRows';
import { themedStyles } from '@/theme/themedStyles';

/** Everybody with whom the person writes, in one list. */
export default function MessagesInboxScreen() {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  // The query is built from the current user's key, so another account gives another query instead
  // of reusing this one.
  const { data, loading, error, refreshing, reload } = useScreenQuery(
    messageInboxQuery(userKeyOf(currentUser)),
  );
  // No data gives an empty array, which brings up the empty slot: skeleton while loading, then the
  // failure with its retry, then the plain empty text. Rows already loaded stay in view when a
  // later reload fails, because that slot is not drawn beside them.
  const rows = data ? inboxRows(data) : [];
  const refresh = { refreshing, onRefresh: () => void reload() };

  return (
    <Screen header={{ title: t('messages.title'), action: <HelpButton /> }} scroll={false}>
      <RefreshList
        data={rows}
        keyExtractor={(row) => row.key}
        refresh={refresh}
        ListHeaderComponent={<NotificationsCard />}
        ListEmptyComponent={
          loading ? (
            <Skeleton />
          ) : error ? (
            <EmptyList
              icon="📡"
              title={t('uiCopy.imeshindikanaKupakiaTaarifaK278b59')}
              action={{ title: t('common.actions.retry'), onPress: refresh.onRefresh }}
            />
          ) : (
            <EmptyList icon="💬" title={t('messages.empty')} />
          )
        }
        renderItem={({ item }) => (
          <ListRow
            icon={item.icon}
            title={item.role ? `${t(item.role)}: ${item.title}` : item.title}
            subtitle={item.preview}
            wholeTitle={Boolean(item.role)}
            short
            unread={item.unread}
            onPress={() => instantPush(item.opens)}
          />
        )}
      />
    </Screen>
  );
}

/**
 * Zero or a missing count removes the card altogether. The title keeps its normal case as the
 * card's label, and the capitals are made with the content's locale tag because some languages
 * capitalise letters differently.
 */
function NotificationsCard() {
  const { t } = useContentConfig();
  const { unreadCount } = useNotifications();
  const styles = useStyles();
  if (!unreadCount) return null;
  const title = t('uiCopy.taarifaKd1512d');
  return (
    <Card
      label={title}
      value={shortCount(unreadCount)}
      onPress={() => instantPush('/notifications')}
      style={styles.notices}
    >
      <Text style={styles.bell}>🔔</Text>
      <Text numberOfLines={1} style={styles.noticesTitle}>
        {title.toLocaleUpperCase(localizedLocaleTag())}
      </Text>
      <View>
        <Pill tone="danger" label={shortCount(unreadCount)} />
      </View>
    </Card>
  );
}

/**
 * Hidden when either flag is exactly false. While availability is still undefined both comparisons
 * fail, so the button shows and help stays reachable.
 */
function HelpButton() {
  const { t } = useContentConfig();
  const { availability } = useFeatureAvailability();
  if (availability?.supportEnabled === false || availability?.supportVisible === false) return null;
  return <HeaderButton icon="🎧" label={t('webApp.nav.helpCenter')} onPress={() => instantPush('/help')} />;
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  notices: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    backgroundColor: colors.primarySoft,
  },
  bell: { fontSize: 22, lineHeight: 28 },
  noticesTitle: {
    flex: 1,
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
}));
