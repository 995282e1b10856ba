import { randomUUID } from 'node:crypto';
import type { NoticeType } from '@/rules/notificationRoutes';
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

export type Notice = {
  type: NoticeType;
  title: Words | string;
  message: Words | string;
  /** Stands in the phone's tray, where others may see it, in place of title and message. */
  inTray?: Words;
} & References;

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

/** All that a notice can say, under its id. */
type NoticeWords = StoredRecord & Pick<Notice, 'title' | 'message'>;

export const noticesOf = (store: Store) => store.collection<NotificationRecord>('notifications');
const wordsOf = (store: Store) => store.collection<NoticeWords>('notice_words');

export const notifier = (store: Store, clock: Clock, push: Push) => (accountId: string, notice: Notice) => {
  const account = store.collection<Account>('users').get(accountId);
  if (!account || account.deleted) return;
  const { inTray, ...shown } = notice;
  const { title, message } = shown;
  const told = {
    ...shown,
    userId: accountId,
    title: sayTo(account, title),
    message: sayTo(account, message),
    schemaVersion: '1',
  };
  const { id } = noticesOf(store).put({ ...told, id: randomUUID(), read: false, createdAt: clock.iso() });
  wordsOf(store).put({ id, title, message });
  const pushed = inTray ? { title: 'Vumaro', message: sayTo(account, inTray) } : told;
  push.send(accountId, {
    notification: { title: pushed.title, body: pushed.message },
    data: { ...told, title: pushed.title, message: pushed.message, notificationId: id },
  });
};

export function markRead(store: Store, seen: NotificationRecord[]): void {
  store.together(() => {
    for (const { id, read } of seen) if (!read) noticesOf(store).patch(id, { read: true });
  });
}

export function removeNotice(store: Store, id: string): void {
  noticesOf(store).remove(id);
  wordsOf(store).remove(id);
}

/** After a change of the language, earlier notices speak the new one too. */
export function retellNotices(store: Store, account: Account): void {
  store.together(() => {
    for (const { id } of noticesOf(store).filter(({ userId }) => userId === account.id)) {
      const words = wordsOf(store).get(id);
      if (!words) continue;
      const [title, message] = [words.title, words.message].map((text) => sayTo(account, text));
      noticesOf(store).patch(id, { title, message });
    }
  });
}
