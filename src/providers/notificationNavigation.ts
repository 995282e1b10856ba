import { router } from 'expo-router';

import { getChatConversation } from '@/api/chats';
import { isInactivityExpired } from '@/api/core/client';
import { forgetUnboughtCourse } from '@/api/courseCache';
import { getDispute } from '@/api/disputes';
import { readSupportCase } from '@/api/support';
import { getTransaction, type Transaction } from '@/api/transactions';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { messageOf } from '@/hooks/useAction';
import { userKeyOf } from '@/rules/accounts';
import {
  noticeTarget,
  normalizeNotificationNavigationData,
  notificationBelongsToCurrentUser,
  supportCaseRoute,
  transactionNoticeRoute,
  type NoticeRoute,
  type NoticeTarget,
  type NoticeType,
  type NotificationDestination,
} from '@/rules/notificationRoutes';
import type { Viewer } from '@/rules/routeGroups';

type FailureCode =
  | 'NOT_FOR_CURRENT_USER'
  | 'SESSION_CHANGED'
  | 'NOT_AWAITED'
  | 'RESOURCE_NOT_FOUND'
  | 'ACCESS_DENIED'
  | 'OPEN_FAILED';

/** Why a notice did not open: the message is for the person, the code for the app. */
export class NotificationNavigationError extends Error {
  constructor(
    readonly code: FailureCode,
    message: string,
  ) {
    super(message);
    this.name = 'NotificationNavigationError';
  }
}

export type NotificationOpenResult = { opened: true; destination: NotificationDestination };

type OpenOptions = {
  rawData: object | null | undefined;
  viewer: Viewer & { user: Person };
  setCurrentTransaction(transaction: Transaction): void;
  /** False once somebody else has signed in, or nobody is signed in any more. */
  isSessionStillCurrent(): boolean;
  /** False once the person no longer waits where the notice was tapped. */
  isAwaited(): boolean;
  isOnScreen(route: NoticeRoute): boolean;
};

type Person = NonNullable<Viewer['user']>;
type ReadOptions = Pick<OpenOptions, 'viewer' | 'setCurrentTransaction'> & { checkStillWanted(): void };

/**
 * Reads what a notice speaks of, and opens the screen on which the person goes on with it. Where the lock keeps it from
 * being read, that refusal is thrown as it is.
 */
export async function openNotificationDestination(options: OpenOptions): Promise<NotificationOpenResult> {
  const { rawData, viewer, isSessionStillCurrent, isAwaited, isOnScreen } = options;
  const checkStillWanted = () => {
    if (!isSessionStillCurrent()) throw failure('SESSION_CHANGED', 'deep.722d1fc5008e');
    if (!isAwaited()) throw failure('NOT_AWAITED', 'deep.9e076f09341f');
  };
  const data = normalizeNotificationNavigationData(rawData);
  if (!notificationBelongsToCurrentUser(data, viewer.user)) {
    throw failure('NOT_FOR_CURRENT_USER', 'deep.5bb91bfb7ed2');
  }
  checkStillWanted();
  try {
    const target = noticeTarget(data, viewer);
    if (!target) throw failure('OPEN_FAILED', 'notifications.adminMode');
    const route = await readTarget(target, data.type, { ...options, checkStillWanted });
    const { destination, pathname, params } = route;
    // A second copy on top of the same screen would only cost a press on the way back.
    const move = route.replace || isOnScreen(route) ? router.replace : router.push;
    move({ pathname, params });
    return { opened: true, destination };
  } catch (error) {
    throw isInactivityExpired(error) ? error : toNavigationError(error);
  }
}

/** Why a notice did not open, in words for the person. */
export const friendlyNotificationOpenMessage = (error: unknown): string => toNavigationError(error).message;

async function readTarget(
  target: NoticeTarget,
  type: NoticeType,
  { viewer, setCurrentTransaction, checkStillWanted }: ReadOptions,
): Promise<NoticeRoute> {
  switch (target.read) {
    case 'nothing':
      return target.route;

    case 'conversation':
      await getChatConversation(target.type, target.id);
      checkStillWanted();
      return target.route;

    case 'dispute':
      if (!(await getDispute(target.id))) throw failure('RESOURCE_NOT_FOUND', 'deep.72527938cb59');
      checkStillWanted();
      return target.route;

    case 'supportCase': {
      const { case: supportCase } = await readSupportCase(target.id);
      checkStillWanted();
      return supportCaseRoute(target.id, supportCase.caseType);
    }

    case 'transaction': {
      if (!target.id) throw failure('RESOURCE_NOT_FOUND', 'deep.9a5cf0db9be9');
      const transaction = await getTransaction(target.id);
      if (!transaction.id) {
        const ofDelivery = type === 'delivery_pickup_expired';
        throw failure('RESOURCE_NOT_FOUND', ofDelivery ? 'deep.bfe8ed32f94f' : 'deep.a02bbfa820d7');
      }
      checkStillWanted();
      // The screens of a transaction show the current one.
      setCurrentTransaction(transaction);
      const route = transactionNoticeRoute(type, transaction, viewer.user);
      if (route.destination === 'course') {
        forgetUnboughtCourse(userKeyOf(viewer.user), transaction.productId ?? '');
      }
      return route;
    }
  }
}

function toNavigationError(error: unknown): NotificationNavigationError {
  if (error instanceof NotificationNavigationError) return error;
  const { code, status, message } = (error ?? {}) as { code?: string; status?: number; message?: string };
  const says = (...parts: string[]) => parts.some((part) => message?.toLowerCase().includes(part));

  const refused =
    status === 403 ||
    code?.toLowerCase().includes('permission-denied') ||
    says('access denied', 'permission denied', 'missing or insufficient permissions');
  if (refused) return failure('ACCESS_DENIED', 'deep.5243b0907880');
  if (status === 404 || says('not found', 'haijapatikana')) {
    return failure('RESOURCE_NOT_FOUND', 'deep.2c42d792efa6');
  }
  const words = messageOf(error).trim();
  return words
    ? new NotificationNavigationError('OPEN_FAILED', words)
    : failure('OPEN_FAILED', 'deep.9e076f09341f');
}

const failure = (code: FailureCode, message: CopyKey) =>
  new NotificationNavigationError(code, localizedCopy(message));
