import { router } from 'expo-router';

import { getChatConversation } from '@/api/chats';
import { getDispute } from '@/api/disputes';
import { readSupportCase } from '@/api/support';
import { getTransaction, type Transaction } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import {
  noticeBelongsTo,
  noticeTarget,
  supportCaseRoute,
  transactionNoticeRoute,
  type NoticeData,
  type NoticeRoute,
  type NoticeTarget,
} from '@/rules/notificationRoutes';
import type { Viewer } from '@/rules/routeGroups';

type Person = NonNullable<Viewer['user']> & { id: string; authUid?: string | null };

type OpenOptions = {
  viewer: Viewer & { user: Person };
  setCurrentTransaction(transaction: Transaction): void;
  isOnScreen(route: NoticeRoute): boolean;
  /** False once somebody else has signed in, or nobody is signed in any more. */
  isSessionCurrent(): boolean;
};

/** The notice is for another account than the one in front of it: nobody is told, nothing opens. */
export class WrongAccountError extends Error {}

/** Reads what the notice speaks of, and opens the screen on which the person goes on with it. */
export async function openNotice(data: NoticeData, options: OpenOptions): Promise<void> {
  const { viewer, isSessionCurrent } = options;
  const checkSession = () => {
    if (!isSessionCurrent()) throw new WrongAccountError('SESSION_CHANGED');
  };
  if (!noticeBelongsTo(viewer.user, data)) throw new WrongAccountError('NOT_FOR_CURRENT_USER');
  checkSession();

  const target = noticeTarget(data, viewer);
  if (!target) throw new Error(localizedCopy('notifications.adminMode'));
  const route = await readTarget(target, data, { ...options, checkSession });
  const { pathname, params } = route;
  // A second copy on top of the same screen would only cost a press on the way back.
  const move = route.replace || options.isOnScreen(route) ? router.replace : router.push;
  move({ pathname, params });
}

async function readTarget(
  target: NoticeTarget,
  { type }: NoticeData,
  { viewer, setCurrentTransaction, checkSession }: OpenOptions & { checkSession(): void },
): Promise<NoticeRoute> {
  switch (target.read) {
    case 'nothing':
      return target.route;

    case 'conversation':
      await getChatConversation(target.type, target.id);
      checkSession();
      return target.route;

    case 'dispute': {
      const dispute = await getDispute(target.id);
      checkSession();
      if (!dispute) throw new Error(localizedCopy('deep.72527938cb59'));
      return target.route;
    }

    case 'supportCase': {
      const { case: supportCase } = await readSupportCase(target.id);
      checkSession();
      return supportCaseRoute(target.id, supportCase.caseType);
    }

    case 'transaction': {
      const delivery = type === 'delivery_pickup_expired';
      if (!target.id) throw new Error(localizedCopy('deep.9a5cf0db9be9'));
      const transaction = await getTransaction(target.id);
      checkSession();
      if (!transaction.id) {
        throw new Error(localizedCopy(delivery ? 'deep.bfe8ed32f94f' : 'deep.a02bbfa820d7'));
      }
      // The screens of a deal show the current one.
      setCurrentTransaction(transaction);
      return transactionNoticeRoute(type, transaction, viewer.user);
    }
  }
}

/** Why a notice did not open, in words for the person. */
export function noticeFailureMessage(error: unknown): string {
  const { code, status, message } = (error ?? {}) as { code?: string; status?: number; message?: string };
  const words = (message ?? '').trim();
  const says = (...parts: string[]) => parts.some((part) => words.toLowerCase().includes(part));

  const refused =
    status === 403 ||
    code?.toLowerCase().includes('permission-denied') ||
    says('access denied', 'permission denied', 'missing or insufficient permissions');
  if (refused) return localizedCopy('deep.5243b0907880');
  if (status === 404 || says('not found', 'haijapatikana')) return localizedCopy('deep.2c42d792efa6');
  return words || localizedCopy('deep.9e076f09341f');
}
