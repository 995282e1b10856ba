/*
 * Drives the provider through its hook, with the service, the document feed and the phone's
 * notices replaced by test doubles, and checks what becomes of a tapped notice: a screen, a read
 * mark, an alert or nothing. The mocked session is one mutable object, so a test changes the
 * person or the lock by writing to it and rendering again. Replies are set by path before the call
 * that needs them, and a late reply holds a request open while something else happens. The router,
 * the alert and the transaction setter are spies that show how far an opening got.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { showAlert } from '@/platform/alerts';
import { push } from '@/platform/push';
import { asha } from '@/testing/accounts';
import { write } from '@/testing/fakeDocuments';
import { fakeService, lateReply, ok, refused } from '@/testing/fakeService';

import { NotificationProvider, useNotifications } from './NotificationProvider';

/**
 * Names that start with "mock" may be used inside the jest.mock factories, which are hoisted above
 * the imports.
 */
const mockSession = { currentUser: asha, sessionLocked: false };
const mockSetCurrentTransaction = jest.fn();
const mockPush = { open: (_message: object) => {} };

jest.mock('expo-router', () => ({
  router: { push: jest.fn(), replace: jest.fn() },
  // With getCurrentRoute undefined, isSameScreen compares "/undefined" with the path, so no screen
  // counts as open already. isReady answers true, so navigatorReady does not wait.
  useNavigationContainerRef: () => ({
    isReady: () => true,
    getCurrentRoute: () => undefined,
    addListener: () => () => {},
  }),
}));
// Copied at each call: the next render sees a change of mockSession, while an opening under way
// keeps the person it began with.
jest.mock('./AuthProvider', () => ({ useAuth: () => ({ ...mockSession }) }));
jest.mock('./AdminPanelProvider', () => ({ useAdminPanel: () => ({ mode: 'user', unlocked: false }) }));
jest.mock('./TransactionProvider', () => ({
  useTransaction: () => ({ setCurrentTransaction: mockSetCurrentTransaction }),
}));
jest.mock('@/components/notifications/OpeningNotice', () => () => null);
jest.mock('@/platform/alerts', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/liveDocuments', () => jest.requireActual('@/testing/fakeDocuments'));
jest.mock('@/platform/cloudAuth', () => ({
  cloudAuth: { currentUser: () => ({ uid: 'uid-asha' }), getIdToken: async () => null },
}));
jest.mock('@/platform/localNotifications', () => ({
  localNotifications: {
    requestPermission: async () => false,
    ensureChannel: async () => {},
    setBadge: async () => {},
    onTap: () => () => {},
    takeLastTap: () => null,
  },
}));
jest.mock('@/platform/push', () => ({
  push: {
    onTokenRefresh: () => () => {},
    onMessage: () => () => {},
    onOpened: jest.fn((listener: typeof mockPush.open) => {
      mockPush.open = listener;
      return () => {};
    }),
    takeInitialMessage: async () => null,
  },
}));

const paid = { id: 'n1', type: 'payment_confirmed', transactionId: 't1', userId: 'uid-asha' };
const transaction = { id: 't1', sellerId: 'asha', status: 'payment_secured' };

beforeEach(() => {
  // Forgets the calls but keeps the implementations, so onOpened still stores its listener.
  jest.clearAllMocks();
  Object.assign(mockSession, { currentUser: asha, sessionLocked: false });
});

const open = () => renderHook(() => useNotifications(), { wrapper: NotificationProvider });

test('a notice opens its screen with its transaction, once, and is marked as read', async () => {
  const { calls } = fakeService({ '/transactions/t1': ok(transaction) });
  write([{ ...paid, read: false, createdAt: '2026-01-01T00:00:00.000Z' }]);
  const { result } = open();
  await act(() => result.current.openNotification(paid));
  // The same key, n1, within 5 seconds and from a push message: openNotification returns before
  // the read mark, hence one request to /read as well as one move.
  await act(() => result.current.openNotification({ ...paid, notificationId: 'n1' }, { source: 'push' }));
  expect(mockSetCurrentTransaction).toHaveBeenCalledWith(transaction);
  expect(router.push).toHaveBeenCalledTimes(1);
  expect(router.push).toHaveBeenCalledWith({ pathname: '/seller', params: undefined });
  expect(calls.filter(({ path }) => path === '/notifications/n1/read')).toHaveLength(1);
  // At once: a notice of an older page hears nothing from the service.
  expect(result.current.notifications).toEqual([expect.objectContaining({ id: 'n1', read: true })]);
});

test('a notice that did not open, or was only looked at, opens at the next tap in the feed', async () => {
  fakeService({ '/transactions/t1': refused('BUSY', 503) });
  const { result } = open();
  await act(() => result.current.openNotification(paid));
  expect(showAlert).toHaveBeenCalledTimes(1);
  fakeService({ '/transactions/t1': ok(transaction) });
  // A tap in the feed has the source in_app, which the 5 second rule does not hold back. Neither
  // the failed tap nor one that has just opened the screen stands in the way.
  await act(() => result.current.openNotification(paid));
  await act(() => result.current.openNotification(paid));
  expect(router.push).toHaveBeenCalledTimes(2);
});

test('deleting all looks what became of it when the answer got lost, and leaves what has come since', async () => {
  const notice = (day: number) => ({ ...paid, id: `day ${day}`, createdAt: `2026-01-0${day}T00:00:00.000Z` });
  write([notice(1), notice(2)], ['n1']);
  const { calls, replies } = fakeService({ '/notifications': 'no network' });
  const { result } = open();
  // The notices are still there after the lost request, so the error reaches the caller and the
  // list stays as it was.
  await expect(result.current.clearNotifications()).rejects.toThrow();
  expect(result.current.notifications).toHaveLength(2);

  const late = lateReply();
  replies['/notifications'] = late.reply;
  const clearing = result.current.clearNotifications();
  const deletions = () => calls.filter(({ path }) => path === '/notifications');
  // The request has to be out before the documents change. By then clearNotifications has taken
  // its boundary, the newest notice it held, which is the one of January 2.
  await waitFor(() => expect(deletions()).toHaveLength(2));
  act(() => write([notice(3)], ['day 1', 'day 2']));
  late.answer('no network');
  await act(() => clearing);
  // One request from the failed call and one from this call: the lost answer led to no repeat. The
  // notice of January 3 is newer than the boundary and stays.
  expect(deletions()).toHaveLength(2);
  expect(result.current.notifications).toEqual([notice(3)]);
});

test('nothing opens when somebody else has signed in meanwhile, or the app is locked', async () => {
  const late = lateReply();
  const { calls } = fakeService({ '/transactions/t1': late.reply });
  const { result, rerender } = open();
  const opening = result.current.openNotification(paid);
  await waitFor(() => expect(calls.map(({ path }) => path)).toContain('/transactions/t1'));
  // The new id runs the cleanup that moves the epoch on, so the answer below arrives for an
  // opening whose session is over.
  mockSession.currentUser = { ...asha, id: 'baraka' };
  rerender({});
  late.answer(ok(transaction));
  await act(() => opening);

  mockSession.sessionLocked = true;
  rerender({});
  // Addressed to the person now signed in, so it is the lock that stops it. openNotification
  // returns before markAsRead, which is why no read request goes out.
  await act(() => result.current.openNotification({ ...paid, id: 'n2', userId: 'baraka' }));
  expect(calls.map(({ path }) => path)).not.toContain('/notifications/n2/read');

  expect(mockSetCurrentTransaction).not.toHaveBeenCalled();
  expect(router.push).not.toHaveBeenCalled();
  expect(showAlert).not.toHaveBeenCalled();
});

test('a notice that was tapped just before the lock opens after it, for the same person, and is marked as read', async () => {
  const locked = refused('SESSION_INACTIVITY_EXPIRED');
  const { result, rerender } = open();
  const tapAndLock = async () => {
    // Both requests are refused as idle, and each refusal keeps the same tap. There is room for
    // one, so it opens once after the lock.
    fakeService({ '/transactions/t1': locked, '/notifications/n1/read': locked });
    await act(() => result.current.openNotification(paid, { source: 'push' }));
    mockSession.sessionLocked = true;
    rerender({});
  };
  const unlockAs = async (id: string) => {
    const { calls } = fakeService({ '/transactions/t1': ok(transaction) });
    Object.assign(mockSession, { currentUser: { ...asha, id }, sessionLocked: false });
    await act(async () => rerender({}));
    return calls.map(({ path }) => path);
  };
  await tapAndLock();
  // The id is unchanged, so the kept tap outlives the lock and is replayed as a push. That works
  // within the 5 seconds because keepForUnlock has reset lastOpened; otherwise the replay would be
  // dropped as a twin.
  expect(await unlockAs('asha')).toContain('/notifications/n1/read');
  await waitFor(() => expect(router.push).toHaveBeenCalledTimes(1));

  await tapAndLock();
  expect(await unlockAs('baraka')).not.toContain('/notifications/n1/read');
  expect(router.push).toHaveBeenCalledTimes(1);
  expect(showAlert).not.toHaveBeenCalled();
  expect(router.replace).not.toHaveBeenCalled();
});

test('a push message whose transaction is gone leads to the notices, and says why', async () => {
  fakeService({ '/transactions/t1': refused('GONE', 404) });
  open();
  // The provider attaches its listener after the navigation transition, so mockPush.open must not
  // be called before.
  await waitFor(() => expect(push.onOpened).toHaveBeenCalled());
  await act(async () => mockPush.open({ data: { ...paid, notificationId: 'n3' } }));
  // tellFailure moves to the notices before it shows the alert, so once the alert is seen the move
  // can be checked without waiting.
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  expect(router.replace).toHaveBeenCalledWith('/notifications');
  expect(jest.mocked(showAlert).mock.calls[0]?.[1]).toContain('haipatikani tena');
});
