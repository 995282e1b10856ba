import { randomUUID } from 'node:crypto';
import type { Account } from './account';
import type { Clock } from './clock';
import type { Push } from './push';
import type { Store, StoredRecord } from './store';
import { sayTo, type Words } from './words';

/** What a notice may refer to; the app opens the screen of it. */
type References = Partial<
  Record<
    | 'transactionId'
    | 'disputeId'
    | 'supportCaseId'
    | 'conversationId'
    | 'conversationType'
    | 'productId'
    | 'shopId',
    string
  >
>;

export type Notice = { type: string; title: Words | string; message: Words | string } & References;

/** A document of the collection `notifications`. */
export type NotificationRecord = StoredRecord &
  References & {
    userId: string;
    type: string;
    title: string;
    message: string;
    read: boolean;
    createdAt: string;
    schemaVersion: string;
  };

export const notifier = (store: Store, clock: Clock, push: Push) => (accountId: string, notice: Notice) => {
  const account = store.collection<Account>('users').get(accountId);
  if (!account || account.deleted) return;
  const { type, title, message, ...references } = notice;
  const record = store.collection<NotificationRecord>('notifications').put({
    ...references,
    id: randomUUID(),
    userId: accountId,
    type,
    title: sayTo(account, title),
    message: sayTo(account, message),
    read: false,
    createdAt: clock.iso(),
    schemaVersion: '1',
  });
  push.send(accountId, {
    notification: { title: record.title, body: record.message },
    data: {
      ...references,
      notificationId: record.id,
      userId: accountId,
      type,
      title: record.title,
      message: record.message,
    },
  });
};
