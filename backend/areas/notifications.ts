import { isPerson, type Account } from '../core/account';
import { text } from '../core/body';
import { markRead, noticesOf, removeNotice, type NotificationRecord } from '../core/notify';
import { Refusal } from '../core/refusal';
import type { Area } from '../core/service';
import type { StoredRecord } from '../core/store';
import { roleIn } from '../shared/transactions/disputeCases';
import { disputesOf } from '../shared/transactions/disputeRecords';

/** What people do with their notices. The notices themselves are written by `service.notify`. */
export const notifications: Area = {
  install(service) {
    const { rest, push, store } = service;
    const notices = noticesOf(store);
    const own = (account: Account) => notices.filter(({ userId }) => isPerson(account, userId));

    rest('POST', '/notifications/register-token', { access: 'user' }, ({ account, body }) => {
      push.register(text(body, 'token', 500), account.id);
    });

    // Whoever leaves a locked session, or one with a temporary PIN, still takes their messages off this phone.
    const leaving = { access: 'user', idle: true, temporaryPin: true } as const;
    rest('POST', '/notifications/remove-token', leaving, ({ account, body }) => {
      const token = text(body, 'token', 500);
      const registration = store.collection<StoredRecord & { accountId: string }>('push_tokens').get(token);
      if (registration?.accountId === account.id) push.unregister(token);
    });

    rest('POST', '/notifications/read-all', { access: 'user' }, ({ account }) =>
      markRead(store, own(account)),
    );

    rest('POST', '/notifications/disputes/:id/read', { access: 'user' }, ({ account, params }) => {
      const dispute = disputesOf(service).get(params.id ?? '');
      // Nobody has read what arrived after they looked last, even if they have just left the case or written there.
      const readUntil = dispute?.shownAt?.[roleIn(dispute, account)] ?? '';
      const isSeen = ({ disputeId, createdAt }: NotificationRecord) =>
        disputeId === params.id && createdAt <= readUntil;
      markRead(store, own(account).filter(isSeen));
      return { readUntil };
    });

    rest('POST', '/notifications/:id/read', { access: 'user' }, (call) => {
      const notice = notices.get(call.params.id ?? '');
      if (!notice || !isPerson(call.account, notice.userId)) {
        throw new Refusal(404, 'NOTIFICATION_NOT_FOUND', NO_SUCH_NOTICE);
      }
      markRead(store, [notice]);
    });

    rest('DELETE', '/notifications', { access: 'user' }, ({ account }) =>
      store.together(() => own(account).forEach(({ id }) => removeNotice(store, id))),
    );
  },
};

const NO_SUCH_NOTICE = {
  sw: 'Taarifa hii haijapatikana.',
  en: 'This notice was not found.',
  fr: 'Cet avis est introuvable.',
};
