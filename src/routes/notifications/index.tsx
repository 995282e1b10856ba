/*
 * Shows the notification feed and lets the person open a notice, mark everything as read, load
 * older notices or delete them all. The feed and its operations come from the notification
 * provider, and this screen keeps no copy of the list. Opening, marking and deleting go through
 * one useAction instance, whose busy value tells which of them is running. Deleting also passes
 * through a confirmation first.
 */
import { Text, View } from 'react-native';

import AppButton from '@/components/AppButton';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import NoticeCard from '@/components/notifications/NoticeCard';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { useNotifications } from '@/providers/NotificationProvider';
import { shortCount } from '@/rules/counts';
import { themedStyles } from '@/theme/themedStyles';

/** What happened while the person was away; each notice opens the screen it speaks of. */
export default function NotificationsScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { confirm } = useConfirmation();
  const feed = useNotifications();
  // One busy value serves the whole screen. Opening a notice is started under the notice's id, so
  // comparing busy with item.id marks that single card as opening, while 'readAll' and 'deleteAll'
  // name the other two actions.
  const { busy, read, run } = useAction();
  const styles = useStyles();

  // The feed function is handed over detached from feed, so it must work without a this. The same
  // holds for clearNotifications below.
  const readAll = () =>
    run('readAll', feed.markAllAsRead, tellFailure('lit.d1512dc1ee', 'deep.87d5c1c202b1'));

  async function deleteAll() {
    // The answer is awaited before anything is run. Declining returns early, so neither the busy
    // state nor the feed is touched.
    const confirmed = await confirm({
      title: localizedCopy('lit.2ed943cce3'),
      message: localizedCopy('lit.8fd76038ab'),
      confirmLabel: localizedCopy('lit.eebcae5d59'),
      tone: 'danger',
      irreversible: true,
    });
    if (!confirmed) return;
    await run('deleteAll', feed.clearNotifications, tellFailure('lit.d1512dc1ee', 'deep.0072b0960c83'));
  }

  // The slots follow the feed: the unread line needs a count above zero, and the footer needs at
  // least one notice, so an empty list offers no deletion. Within the footer, the button for older
  // notices depends on hasOlderNotifications, while the delete text stays even when everything is
  // loaded.
  return (
    <Screen
      header={{
        title: t('uiCopy.taarifaKd1512d'),
        action: (
          <Text accessibilityRole="button" onPress={readAll} style={styles.readAll}>
            {t('uiCopy.somaZoteK2294cd')}
          </Text>
        ),
      }}
      scroll={false}
    >
      <RefreshList
        data={feed.notifications}
        keyExtractor={({ id }) => id}
        windowSize={7}
        removeClippedSubviews
        renderItem={({ item }) => (
          <NoticeCard
            notice={item}
            opening={busy === item.id}
            onPress={() =>
              read(item.id, async (isAwaited) => {
                // The isAwaited callback is passed on to the provider, which carries out the
                // opening, so the provider can consult it during its own work.
                await feed.openNotification(item, { isAwaited });
              })
            }
          />
        )}
        ListHeaderComponent={
          feed.unreadCount > 0 ? (
            <Text style={styles.unread}>
              {t('uiCopy.unaNotificationK0496e3')} {shortCount(feed.unreadCount)} {t('uiCopy.mpyaK653037')}
            </Text>
          ) : null
        }
        ListEmptyComponent={
          <LoadState loading={feed.loadingNotifications}>
            <EmptyList
              icon="🔔"
              title={t('uiCopy.hakunaNotificationBadoKa27e40')}
              message={TRUST_LANGUAGE.notificationEmpty}
            />
          </LoadState>
        }
        ListFooterComponent={
          feed.notifications.length ? (
            <View style={styles.bottom}>
              {feed.hasOlderNotifications ? (
                <AppButton
                  title={t('uiCopy.onyeshaZaidiKea4e68')}
                  variant="secondary"
                  loading={feed.loadingOlderNotifications}
                  onPress={feed.loadOlderNotifications}
                />
              ) : null}
              <Text accessibilityRole="button" onPress={deleteAll} style={styles.deleteAll}>
                {t('uiCopy.futaTaarifaZoteKcbfebd')}
              </Text>
            </View>
          ) : null
        }
      />
    </Screen>
  );
}

/**
 * The two text buttons carry onPress on the Text itself, so their padding also enlarges the area
 * that can be pressed.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  readAll: {
    paddingVertical: spacing.sm,
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.success,
  },
  unread: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  bottom: { gap: spacing.xs, paddingTop: spacing.xs },
  deleteAll: {
    padding: spacing.md,
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.danger,
  },
}));
