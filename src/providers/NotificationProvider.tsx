import { router, useNavigationContainerRef } from 'expo-router';
import { createContext, useContext, useEffect, useRef, useState, type ReactNode } from 'react';

import {
  EMPTY_FEED,
  openNotificationFeed,
  type FeedState,
  type NotificationFeed,
} from '@/api/notificationFeed';
import {
  deleteAllNotifications,
  markAllNotificationsAsRead,
  markDisputeNotificationsAsRead,
  markNotificationAsRead,
  type Notification,
} from '@/api/notifications';
import { registerPushToken, sendPushToken, showForegroundPush, syncAppIconBadge } from '@/api/pushMessaging';
import OpeningNotice from '@/components/notifications/OpeningNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { useDealsBelow } from '@/hooks/useDealsBelow';
import { useLatest } from '@/hooks/useLatest';
import { showAlert } from '@/platform/alerts';
import { localNotifications } from '@/platform/localNotifications';
import { mobileSafeLogger } from '@/platform/logger';
import { push } from '@/platform/push';
import { userIdentityValues } from '@/rules/accounts';
import { cleanNoticeData, type NoticeData, type NoticeRoute } from '@/rules/notificationRoutes';

import { useAdminPanel } from './AdminPanelProvider';
import { useAuth } from './AuthProvider';
import { noticeFailureMessage, openNotice, WrongAccountError } from './openNotice';
import { useTransaction } from './TransactionProvider';

type NotificationContextValue = {
  /** Newest first. */
  notifications: Notification[];
  unreadCount: number;
  hasOlderNotifications: boolean;
  loadingOlderNotifications: boolean;
  loadOlderNotifications(): Promise<void>;
  markAsRead(id: string): Promise<void>;
  markAllAsRead(): Promise<void>;
  markDisputeAsRead(disputeId: string): Promise<void>;
  clearNotifications(): Promise<void>;
  /** Opens the screen of which a notice or a push message speaks. Never fails: it tells the person itself. */
  openNotification(data: object, options?: { source?: 'in_app' | 'push' }): Promise<void>;
};

const SAME_NOTICE_WITHIN_MS = 5_000;
const OLDEST_LAUNCH_TAP_MS = 300_000;

const NotificationContext = createContext<NotificationContextValue | null>(null);

/** Notices for whoever is signed in and has unlocked the app: the feed, push messages, and the way to their screens. */
export function NotificationProvider({ children }: { children: ReactNode }) {
  const { currentUser, sessionLocked } = useAuth();
  const owner = currentUser && !sessionLocked ? userIdentityValues(currentUser).join('\n') : '';
  const { state, feed } = useFeed(owner);
  const { openNotification, opening } = useOpenNotification();
  usePushMessages(owner, openNotification);

  useEffect(() => {
    void syncAppIconBadge(state.unreadCount);
  }, [state.unreadCount]);

  const value: NotificationContextValue = {
    notifications: state.notifications,
    unreadCount: state.unreadCount,
    hasOlderNotifications: state.hasOlder,
    loadingOlderNotifications: state.loadingOlder,
    openNotification,
    async loadOlderNotifications() {
      await feed.current?.loadOlder();
    },
    async markAsRead(id) {
      await markNotificationAsRead(id);
      feed.current?.markRead((notification) => notification.id === id);
    },
    async markAllAsRead() {
      await markAllNotificationsAsRead();
      feed.current?.markAllRead();
    },
    async markDisputeAsRead(disputeId) {
      await markDisputeNotificationsAsRead(disputeId);
      feed.current?.markRead((notification) => notification.disputeId === disputeId);
    },
    async clearNotifications() {
      await deleteAllNotifications();
      feed.current?.clear();
    },
  };
  return (
    <NotificationContext value={value}>
      {children}
      {opening ? <OpeningNotice /> : null}
    </NotificationContext>
  );
}

export function useNotifications(): NotificationContextValue {
  const value = useContext(NotificationContext);
  if (!value) throw new Error('useNotifications must be used inside NotificationProvider.');
  return value;
}

/** The feed of the present owner; nobody sees what belongs to the one before. */
function useFeed(owner: string) {
  const [held, setHeld] = useState<{ owner: string; state: FeedState }>({ owner: '', state: EMPTY_FEED });
  const feed = useRef<NotificationFeed | null>(null);

  useEffect(() => {
    if (!owner) return;
    const opened = openNotificationFeed(owner.split('\n'), (state) => setHeld({ owner, state }));
    feed.current = opened;
    return () => {
      opened.close();
      feed.current = null;
    };
  }, [owner]);

  return { state: held.owner === owner ? held.state : EMPTY_FEED, feed };
}

function useOpenNotification() {
  const { currentUser, sessionLocked } = useAuth();
  const { mode, unlocked } = useAdminPanel();
  const dealInHand = useLatest(useTransaction().currentTransaction);
  const setCurrentTransaction = useDealsBelow();
  const navigation = useNavigationContainerRef();
  const latest = useLatest({ user: sessionLocked ? null : currentUser, mode, panelUnlocked: unlocked });
  const lastOpened = useRef({ key: '', at: 0 });
  /** A tapped push message is on its way; the feed shows by itself which of its notices is. */
  const [opening, setOpening] = useState(false);

  const openNotification: NotificationContextValue['openNotification'] = async (
    raw,
    { source = 'in_app' } = {},
  ) => {
    if (!currentUser?.id || sessionLocked) return;
    const data = cleanNoticeData(raw as Record<string, unknown>);
    // A push message and its twin of the open app can both be tapped.
    const key = `${currentUser.id}:${keyOf(data)}`;
    const elapsed = Date.now() - lastOpened.current.at;
    if (key === lastOpened.current.key && elapsed >= 0 && elapsed < SAME_NOTICE_WITHIN_MS) return;
    lastOpened.current = { key, at: Date.now() };

    if (data.id) {
      markNotificationAsRead(data.id).catch((error: unknown) =>
        mobileSafeLogger.warn('NOTIFICATION_MARK_READ_FAILED', { id: data.id, error }),
      );
    }
    const dealBefore = dealInHand.current;
    const isSessionCurrent = () => latest.current.user?.id === currentUser.id;
    const tellFailure = (error: unknown) => {
      if (error instanceof WrongAccountError) {
        mobileSafeLogger.warn('NOTIFICATION_ACCOUNT_GUARD_BLOCKED', { id: data.id, code: error.message });
        return;
      }
      mobileSafeLogger.warn('NOTIFICATION_OPEN_FAILED', { id: data.id, type: data.type, error });
      const hasFeed = latest.current.mode !== 'admin' && isSessionCurrent();
      if (source === 'push' && hasFeed) router.replace('/notifications');
      showAlert(localizedCopy('lit.a2fc2863a0'), noticeFailureMessage(error));
    };

    if (source === 'push') setOpening(true);
    await navigatorReady(() => navigation.isReady());
    await openNotice(data, {
      // At the start of the app, only now is it known whether the person works as an administrator.
      viewer: { ...latest.current, user: currentUser },
      setCurrentTransaction,
      isOnScreen: (route) =>
        isSameScreen(navigation.getCurrentRoute(), route) &&
        (!data.transactionId || data.transactionId === dealBefore?.id),
      isSessionCurrent,
    }).catch(tellFailure);
    setOpening(false);
  };
  return { openNotification, opening };
}

/** Push messages reach the app only while somebody is there who may see them. */
function usePushMessages(owner: string, openNotification: NotificationContextValue['openNotification']) {
  const open = useLatest((data: object) => openNotification(data, { source: 'push' }));
  const launchRead = useRef(false);

  useEffect(() => {
    if (!owner) return;
    void registerPushToken();
    const stops = [
      push.onTokenRefresh((token) => {
        sendPushToken(token).catch((error: unknown) =>
          mobileSafeLogger.warn('PUSH_TOKEN_REFRESH_REGISTRATION_FAILED', { error }),
        );
      }),
      push.onMessage((message) => {
        showForegroundPush(message).catch((error: unknown) =>
          mobileSafeLogger.warn('FOREGROUND_PUSH_DISPLAY_FAILED', { error }),
        );
      }),
      push.onOpened(({ data }) => void open.current(data)),
      localNotifications.onTap((data) => void open.current(data)),
    ];
    if (!launchRead.current) {
      launchRead.current = true;
      void openLaunchNotice((data) => open.current(data));
    }
    return () => {
      for (const stop of stops) stop();
    };
  }, [owner, open]);
}

/** The notice that brought the person into the app, or one tapped shortly before. */
async function openLaunchNotice(open: (data: object) => Promise<void>) {
  try {
    const message = await push.takeInitialMessage();
    if (message) await open(message.data);
    const tap = localNotifications.takeLastTap();
    if (tap && Date.now() - tap.notifiedAtMs <= OLDEST_LAUNCH_TAP_MS) await open(tap.data);
  } catch (error) {
    mobileSafeLogger.warn('INITIAL_PUSH_NOTIFICATION_READ_FAILED', { error });
  }
}

function keyOf({ id, type, conversationId, supportCaseId, disputeId, transactionId }: NoticeData): string {
  return id || `${type}:${conversationId ?? supportCaseId ?? disputeId ?? transactionId ?? 'notification'}`;
}

/** Screens go by their files: "completed/index" is what opens as "/completed". */
function isSameScreen(
  screen: { name: string; params?: object } | undefined,
  { pathname, params = {} }: NoticeRoute,
): boolean {
  const given = Object.entries(screen?.params ?? {});
  return (
    `/${screen?.name.replace(/\/index$/, '')}` === pathname &&
    given.length === Object.keys(params).length &&
    given.every(([name, value]) => params[name] === value)
  );
}

const READY_CHECK_MS = 50;
const READY_LIMIT_MS = 5_000;

/** A move made before the navigator is drawn would be lost. */
async function navigatorReady(isReady: () => boolean) {
  for (let waited = 0; !isReady() && waited < READY_LIMIT_MS; waited += READY_CHECK_MS) {
    await new Promise((resolve) => setTimeout(resolve, READY_CHECK_MS));
  }
}
