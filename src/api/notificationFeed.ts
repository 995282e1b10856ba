import { mobileSafeLogger } from '@/platform/logger';

import {
  getOlderUserNotifications,
  listenUnreadNotificationsCount,
  listenUserNotifications,
  type Notification,
} from './notifications';

export type FeedState = {
  /** Newest first. */
  notifications: Notification[];
  unreadCount: number;
  /** Until then `unreadCount` is 0 because nobody has counted. */
  counted: boolean;
  /** The newest ones are still on their way. */
  loading: boolean;
  hasOlder: boolean;
  loadingOlder: boolean;
};

/** What is known of the notices under one of a person's identities. */
type Channel = {
  userId: string;
  answered: boolean;
  counted: boolean;
  live: Notification[];
  older: Map<string, Notification>;
  unread: number;
  /** The live list has been full: there may be notices beyond it. */
  overflows: boolean;
  /** The oldest notice has been read. */
  complete: boolean;
};

export const EMPTY_FEED: FeedState = {
  notifications: [],
  unreadCount: 0,
  counted: false,
  loading: true,
  hasOlder: false,
  loadingOlder: false,
};

/**
 * Follows somebody's notices. The service addresses them to the account id or to the sign-in uid, so each
 * identity has its own live list, its own older pages and its own place from which to read on.
 */
export function openNotificationFeed(identities: readonly string[], onChange: (state: FeedState) => void) {
  const channels = identities.map((userId): Channel => ({
    userId,
    answered: false,
    counted: false,
    ...emptyChannel(),
  }));
  let loadingOlder = false;
  let open = true;

  function report() {
    if (!open) return;
    onChange({
      notifications: merge(channels),
      unreadCount: channels.reduce((sum, { unread }) => sum + unread, 0),
      counted: channels.every(({ counted }) => counted),
      loading: !channels.every(({ answered }) => answered),
      hasOlder: channels.some(hasOlder),
      loadingOlder,
    });
  }

  const stops = channels.flatMap((channel) => [
    listenUserNotifications(channel.userId, (newest, full) => {
      channel.answered = true;
      takeLive(channel, newest, full);
      report();
    }),
    listenUnreadNotificationsCount(channel.userId, (count) => {
      channel.counted = true;
      channel.unread = count;
      report();
    }),
  ]);

  return {
    async loadOlder(): Promise<void> {
      const waiting = channels.filter(hasOlder);
      if (loadingOlder || !waiting.length) return;
      loadingOlder = true;
      report();
      await Promise.all(waiting.map(readOlderPage));
      loadingOlder = false;
      report();
    },

    /** Shows notices as read before the service's copy of them arrives. */
    markRead(isMeant: (notification: Notification) => boolean) {
      const mark = (notice: Notification) => (isMeant(notice) ? { ...notice, read: true } : notice);
      for (const channel of channels) {
        channel.live = channel.live.map(mark);
        channel.older = new Map([...channel.older].map(([id, notice]) => [id, mark(notice)]));
      }
      report();
    },

    markAllRead() {
      for (const channel of channels) channel.unread = 0;
      this.markRead(() => true);
    },

    /** Shows no more what was deleted; `newest` is the time of the newest of them. */
    clear(newest: string) {
      for (const channel of channels) {
        const live = channel.live.filter(({ createdAt }) => createdAt > newest);
        Object.assign(channel, emptyChannel(), { live, unread: live.filter(({ read }) => !read).length });
      }
      report();
    },

    close() {
      open = false;
      for (const stop of stops) stop();
    },
  };
}

export type NotificationFeed = ReturnType<typeof openNotificationFeed>;

/**
 * A new notice pushes the oldest one out of a full live list. That one still exists, so it moves to the older
 * ones; a notice that is missing from the middle was deleted, perhaps on another phone.
 */
function takeLive(channel: Channel, live: Notification[], full: boolean) {
  const ids = new Set(live.map(({ id }) => id));
  const end = live.at(-1)?.createdAt ?? '';
  for (const { id, createdAt } of channel.older.values()) {
    // The live list holds all that is newer than its end, and everything while it has room.
    if (!ids.has(id) && (!full || createdAt > end)) channel.older.delete(id);
  }
  for (const notice of channel.live) {
    if (full && !ids.has(notice.id) && notice.createdAt <= end) channel.older.set(notice.id, notice);
  }
  channel.overflows ||= full;
  channel.live = live;
}

async function readOlderPage(channel: Channel): Promise<void> {
  const { userId } = channel;
  const oldest = merge([channel]).at(-1);
  if (!oldest) {
    channel.complete = true;
    return;
  }
  try {
    // Just after the oldest one held: notices of the same moment must not fall between two pages.
    const page = await getOlderUserNotifications(userId, `${oldest.createdAt}~`);
    for (const notice of page.notifications) channel.older.set(notice.id, notice);
    channel.complete = !page.hasMore;
  } catch (error) {
    // The way to older notices stays open, so that the person can try again.
    mobileSafeLogger.error('NOTIFICATION_ARCHIVE_QUERY_FAILED', { userId, error });
  }
}

function merge(channels: readonly Channel[]): Notification[] {
  const byId = new Map(channels.flatMap(({ older }) => [...older]));
  // The live copy is the present one.
  for (const notice of channels.flatMap(({ live }) => live)) byId.set(notice.id, notice);
  return [...byId.values()].sort((one, other) => timeOf(other) - timeOf(one));
}

const emptyChannel = (): Omit<Channel, 'userId' | 'answered' | 'counted'> => ({
  live: [],
  older: new Map(),
  unread: 0,
  overflows: false,
  complete: false,
});

const hasOlder = ({ overflows, complete }: Channel) => overflows && !complete;
const timeOf = ({ createdAt }: Notification) => Date.parse(createdAt) || 0;
