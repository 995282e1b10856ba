import { liveDocuments, type DocumentQuery } from '@/platform/liveDocuments';
import { mobileSafeLogger } from '@/platform/logger';

import { inSession } from './core/client';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';
import type { ConversationType } from './chats';

/** A notice in somebody's feed. Only the service writes them. */
export type Notification = {
  id: string;
  /** The account id, or the sign-in uid, of the person it is for. */
  userId: string;
  type: string;
  title: string;
  message: string;
  read?: boolean;
  /** ISO text; the order of the feed. */
  createdAt: string;
  transactionId?: string;
  disputeId?: string;
  supportCaseId?: string;
  conversationId?: string;
  conversationType?: ConversationType;
  productId?: string;
  shopId?: string;
  schemaVersion?: string;
};

const LIVE_PAGE = 100;
const OLDER_PAGE = 80;
const MOST_UNREAD = 100;

/** Follows the newest notices addressed to one id of a person. After a failure there are none. */
export function listenUserNotifications(
  userId: string,
  onData: (newest: Notification[], hasOlder: boolean) => void,
): () => void {
  return liveDocuments.watchQuery(
    { ...feedOf(userId), limit: LIVE_PAGE },
    (documents) => onData(documents as Notification[], documents.length >= LIVE_PAGE),
    (error) => {
      mobileSafeLogger.error('NOTIFICATION_LISTENER_FAILED', { userId, error });
      onData([], false);
    },
  );
}

/** Follows how many notices addressed to one id of a person are unread; beyond 100 it no longer counts. */
export function listenUnreadNotificationsCount(userId: string, onCount: (count: number) => void): () => void {
  const unread: DocumentQuery['where'] = [
    ['userId', userId],
    ['read', false],
  ];
  return liveDocuments.watchQuery(
    { collection: 'notifications', where: unread, limit: MOST_UNREAD },
    (documents) => onCount(documents.length),
    (error) => {
      mobileSafeLogger.error('NOTIFICATION_UNREAD_LISTENER_FAILED', { userId, error });
      onCount(0);
    },
  );
}

export async function getOlderUserNotifications(
  userId: string,
  beforeCreatedAt: string,
): Promise<{ notifications: Notification[]; hasMore: boolean }> {
  const query = { ...feedOf(userId), before: beforeCreatedAt, limit: OLDER_PAGE };
  const notifications = (await inSession(() => liveDocuments.query(query))) as Notification[];
  return { notifications, hasMore: notifications.length >= OLDER_PAGE };
}

export async function markNotificationAsRead(id: string): Promise<void> {
  await post(`${encodeURIComponent(id)}/read`);
}

export async function markUserNotificationsAsRead(): Promise<void> {
  await post('read-all');
}

/** Marks what the person was shown of a case, and tells up to when that was. */
export async function markDisputeNotificationsAsRead(disputeId: string): Promise<string> {
  const { readUntil } = await post(`disputes/${encodeURIComponent(disputeId)}/read`);
  return readUntil ?? '';
}

/** Deletes everything under a person's identities; `newest` is the time of the newest notice that they know of. */
export async function clearUserNotifications(identities: readonly string[], newest: string): Promise<void> {
  // Sent again, it would take along what has come since, unread.
  const isDone = async () => {
    const left = await Promise.all(identities.map((id) => getOlderUserNotifications(id, `${newest}~`)));
    return left.every(({ notifications }) => notifications.length === 0);
  };
  await sendSurely<unknown>(() => send('DELETE', '/notifications'), isDone);
}

const post = <Path extends string>(path: Path) => send('POST', `/notifications/${path}`, {});

const feedOf = (userId: string): DocumentQuery => ({
  collection: 'notifications',
  where: [['userId', userId]],
  orderBy: ['createdAt', 'desc'],
});
