import { router, useNavigationContainerRef } from 'expo-router';
import { createContext, useContext, useEffect, useRef, useState, type ReactNode } from 'react';

import { isInactivityExpired } from '@/api/core/client';
import {
  EMPTY_FEED,
  openNotificationFeed,
  type FeedState,
  type NotificationFeed,
} from '@/api/notificationFeed';
import {
  clearUserNotifications,
  markDisputeNotificationsAsRead,
  markNotificationAsRead,
  markUserNotificationsAsRead,
  type Notification,
} from '@/api/notifications';
import { registerPushToken, sendPushToken, showForegroundPush, syncAppIconBadge } from '@/api/pushMessaging';
import OpeningNotice from '@/components/notifications/OpeningNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { runAfterNavigationTransition } from '@/hooks/navigation';
import { useLatest } from '@/hooks/useLatest';
import { showAlert } from '@/platform/alerts';
import { localNotifications } from '@/platform/localNotifications';
import { mobileSafeLogger } from '@/platform/logger';
import { push } from '@/platform/push';
import { userIdentityValues } from '@/rules/accounts';
import {
  normalizeNotificationNavigationData,
  noticeTarget,
  type NoticeRoute,
  type NotificationNavigationData,
} from '@/rules/notificationRoutes';

import { useAdminPanel } from './AdminPanelProvider';
import { useAuth } from './AuthProvider';
import {
  friendlyNotificationOpenMessage,
  NotificationNavigationError,
  openNotificationDestination,
  type NotificationOpenResult,
} from './notificationNavigation';
import { useTransaction } from './TransactionProvider';

type NotificationContextValue = {
  /** Newest first. */
  notifications: Notification[];
  unreadCount: number;
  loadingNotifications: boolean;
  hasOlderNotifications: boolean;
  loadingOlderNotifications: boolean;
  loadOlderNotifications(): Promise<void>;
  markAsRead(id: string): Promise<void>;
  markAllAsRead(): Promise<void>;
  markDisputeAsRead(disputeId: string): Promise<void>;
  clearNotifications(): Promise<void>;
  /**
   * Opens the screen of which a notice or a push message speaks. Never fails: it tells the person itself, and
   * answers null when nothing was opened. Once `isAwaited` says no, nothing opens and nobody is told.
   */
  openNotification(
    data: object,
    options?: { source?: 'in_app' | 'push'; isAwaited?: () => boolean },
  ): Promise<NotificationOpenResult | null>;
};

const SAME_NOTICE_WITHIN_MS = 5_000;
const OLDEST_LAUNCH_TAP_MS = 300_000;
/** The notice is for another account, or for somebody who has gone elsewhere: nobody is told, nothing opens. */
const SILENT_CODES = ['NOT_FOR_CURRENT_USER', 'SESSION_CHANGED', 'NOT_AWAITED'];

const NotificationContext = createContext<NotificationContextValue | null>(null);

/** Notices for whoever is signed in and has unlocked the app: the feed, push messages, and the way to their screens. */
export function NotificationProvider({ children }: { children: ReactNode }) {
  const { currentUser, loadingAuth, sessionLocked } = useAuth();
  const owner = currentUser && !sessionLocked ? userIdentityValues(currentUser).join('\n') : '';
  const { state, feed } = useFeed(owner);
  const markAsRead = async (id: string) => {
    await markNotificationAsRead(id);
    feed.current?.markRead((notification) => notification.id === id);
  };
  const { openNotification, opening } = useOpenNotification(markAsRead);
  usePushMessages(owner, openNotification);

  // A badge of 0 also empties the phone's tray, so it has to be true: not before all were counted, nor at the lock.
  const countIsKnown = owner ? state.counted : !currentUser && !loadingAuth;
  useEffect(() => {
    if (countIsKnown) void syncAppIconBadge(state.unreadCount);
  }, [countIsKnown, state.unreadCount]);

  const value: NotificationContextValue = {
    notifications: state.notifications,
    unreadCount: state.unreadCount,
    loadingNotifications: state.loading,
    hasOlderNotifications: state.hasOlder,
    loadingOlderNotifications: state.loadingOlder,
    openNotification,
    markAsRead,
    async loadOlderNotifications() {
      await feed.current?.loadOlder();
    },
    async markAllAsRead() {
      await markUserNotificationsAsRead();
      feed.current?.markAllRead();
    },
    async markDisputeAsRead(disputeId) {
      const readUntil = await markDisputeNotificationsAsRead(disputeId);
      feed.current?.markRead((notice) => notice.disputeId === disputeId && notice.createdAt <= readUntil);
    },
    async clearNotifications() {
      const newest = state.notifications[0]?.createdAt ?? '';
      await clearUserNotifications(owner.split('\n'), newest);
      feed.current?.clear(newest);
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

function useOpenNotification(markAsRead: NotificationContextValue['markAsRead']) {
  const { currentUser, sessionLocked } = useAuth();
  const { mode, unlocked } = useAdminPanel();
  const { currentTransaction, setCurrentTransaction } = useTransaction();
  const transactionInHand = useLatest(currentTransaction);
  const navigation = useNavigationContainerRef();
  const panel = useLatest({ mode, panelUnlocked: unlocked });
  const lastOpened = useRef({ key: '', at: 0 });
  /** What was tapped before the lock came up; it opens once the PIN was given. */
  const keptByLock = useRef<Parameters<NotificationContextValue['openNotification']> | null>(null);
  /** Moves on with each change of the person, so that what was opened for the one before ends there. */
  const epoch = useRef(0);
  /** A tapped push message is on its way; the feed shows by itself which of its notices is. */
  const [opening, setOpening] = useState(false);

  const userId = currentUser?.id;
  useEffect(
    () => () => {
      epoch.current++;
      lastOpened.current = { key: '', at: 0 };
      keptByLock.current = null;
    },
    [userId],
  );

  const openNotification: NotificationContextValue['openNotification'] = async (
    rawData,
    { source = 'in_app', isAwaited = () => true } = {},
  ) => {
    if (!currentUser?.id || sessionLocked) return null;
    const data = normalizeNotificationNavigationData(rawData);
    const { id, type } = data;
    // A push message and its twin of the open app can both be tapped. In the feed, a second tap is meant.
    const key = keyOf(data);
    const elapsed = Date.now() - lastOpened.current.at;
    const opened = key === lastOpened.current.key && elapsed >= 0 && elapsed < SAME_NOTICE_WITHIN_MS;
    if (opened && source === 'push') return null;
    lastOpened.current = { key, at: Date.now() };
    const openedIn = epoch.current;
    const isSessionStillCurrent = () => epoch.current === openedIn;
    const keepForUnlock = () => {
      if (!isSessionStillCurrent()) return;
      lastOpened.current = { key: '', at: 0 };
      keptByLock.current = [rawData, { source, isAwaited }];
    };

    if (id) {
      markAsRead(id).catch((error: unknown) => {
        if (isInactivityExpired(error)) keepForUnlock();
        else mobileSafeLogger.warn('NOTIFICATION_MARK_READ_FAILED', { id, error });
      });
    }
    let transactionBefore = transactionInHand.current;
    const tellFailure = (error: unknown) => {
      if (isInactivityExpired(error)) {
        keepForUnlock();
        return null;
      }
      if (error instanceof NotificationNavigationError && SILENT_CODES.includes(error.code)) {
        mobileSafeLogger.warn('NOTIFICATION_ACCOUNT_GUARD_BLOCKED', { id, code: error.code });
        return null;
      }
      mobileSafeLogger.warn('NOTIFICATION_OPEN_FAILED', { id, type, error });
      if (!isAwaited()) return null;
      const hasFeed = panel.current.mode !== 'admin' && isSessionStillCurrent();
      if (source === 'push' && hasFeed) router.replace('/notifications');
      showAlert(localizedCopy('lit.a2fc2863a0'), friendlyNotificationOpenMessage(error));
      return null;
    };

    if (source === 'push') setOpening(true);
    await navigatorReady(() => navigation.isReady());
    const result = await openNotificationDestination({
      rawData: data,
      // At the start of the app, only now is it known whether the person works as an administrator.
      viewer: { user: currentUser, ...panel.current },
      setCurrentTransaction(transaction) {
        // Until now the person may have gone on to another one.
        transactionBefore = transactionInHand.current;
        setCurrentTransaction(transaction);
      },
      isSessionStillCurrent,
      isAwaited,
      isOnScreen: (route) =>
        isSameScreen(navigation.getCurrentRoute(), route) &&
        (!data.transactionId || data.transactionId === transactionBefore?.id),
    }).catch(tellFailure);
    setOpening(false);
    return result;
  };

  const openKept = useLatest(() => {
    const kept = keptByLock.current;
    keptByLock.current = null;
    if (kept) void openNotification(...kept);
  });
  useEffect(() => {
    if (!sessionLocked) openKept.current();
  }, [sessionLocked, openKept]);
  return { openNotification, opening };
}

/** Push messages reach the app only while somebody is there who may see them. */
function usePushMessages(owner: string, openNotification: NotificationContextValue['openNotification']) {
  const open = useLatest((data: object) => openNotification(data, { source: 'push' }));
  const navigation = useNavigationContainerRef();
  const launchRead = useRef(false);

  useEffect(() => {
    if (!owner) return;
    let stops: (() => void)[] = [];
    const withdraw = runAfterNavigationTransition(() => {
      void registerPushToken();
      stops = [
        listen('PUSH_TOKEN_REFRESH', () =>
          push.onTokenRefresh((token) => {
            sendPushToken(token).catch(reportAs('PUSH_TOKEN_REFRESH_REGISTRATION_FAILED'));
          }),
        ),
        listen('FOREGROUND_PUSH', () =>
          push.onMessage((message) => {
            // Whoever has the conversation before them sees the message there.
            if (speaksOfOpenTalk(message.data, navigation.getCurrentRoute())) return;
            showForegroundPush(message).catch(reportAs('FOREGROUND_PUSH_DISPLAY_FAILED'));
          }),
        ),
        listen('OPENED_PUSH', () => push.onOpened(({ data }) => void open.current(data))),
        listen('LOCAL_NOTIFICATION', () => localNotifications.onTap((data) => void open.current(data))),
      ];
      if (launchRead.current) return;
      launchRead.current = true;
      const openLatest = (data: object) => open.current(data);
      openLaunchMessage(openLatest).catch(reportAs('INITIAL_PUSH_NOTIFICATION_READ_FAILED'));
      openLastTap(openLatest).catch(reportAs('INITIAL_LOCAL_NOTIFICATION_READ_FAILED'));
    });
    return () => {
      withdraw();
      for (const stop of stops) stop();
    };
  }, [owner, open, navigation]);
}

function speaksOfOpenTalk(data: object, current: Parameters<typeof isSameScreen>[0]): boolean {
  const reader = { user: null, mode: 'user', panelUnlocked: false } as const;
  const target = noticeTarget(normalizeNotificationNavigationData(data), reader);
  const talk = target?.read === 'conversation' || target?.read === 'dispute';
  return talk && isSameScreen(current, target.route);
}

/** Where a phone lacks one of these services, the others still work. */
function listen(service: string, attach: () => () => void): () => void {
  try {
    const stop = attach();
    return () => {
      try {
        stop();
      } catch (error) {
        mobileSafeLogger.warn('NOTIFICATION_LISTENER_CLEANUP_FAILED', { service, error });
      }
    };
  } catch (error) {
    mobileSafeLogger.warn(`${service}_LISTENER_SETUP_FAILED`, { error });
    return () => {};
  }
}

type Open = (data: object) => Promise<unknown>;

/** The push message whose tap started the app. */
async function openLaunchMessage(open: Open) {
  const message = await push.takeInitialMessage();
  if (message) await open(message.data);
}

/** A notice of the app itself that was tapped shortly before. */
async function openLastTap(open: Open) {
  const tap = localNotifications.takeLastTap();
  if (tap && Date.now() - tap.notifiedAtMs <= OLDEST_LAUNCH_TAP_MS) await open(tap.data);
}

const reportAs = (code: string) => (error: unknown) => mobileSafeLogger.warn(code, { error });

function keyOf({
  id,
  type,
  conversationId,
  supportCaseId,
  disputeId,
  transactionId,
}: NotificationNavigationData): string {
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

/** A move made before the navigator is rendered would be lost. */
async function navigatorReady(isReady: () => boolean) {
  for (let waited = 0; !isReady() && waited < READY_LIMIT_MS; waited += READY_CHECK_MS) {
    await new Promise((resolve) => setTimeout(resolve, READY_CHECK_MS));
  }
}
