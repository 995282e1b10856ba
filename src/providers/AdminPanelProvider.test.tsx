/*
 * Checks what renewals, locking, late answers and the loss of the role do to the mode and the lock
 * of the admin panel. The tests start from `openPanel`, then swap single entries of
 * `service.replies` and move the fake clock to bring the next request or timer about. `lateReply`
 * holds an answer back until the state it belongs to has changed.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { apiRequest } from '@/api/core/client';
import { cloudAuth } from '@/platform/cloudAuth';
import { keyValueStore } from '@/platform/keyValueStore';
import { toAppUser } from '@/rules/accounts';
import { asha } from '@/testing/accounts';
import { fakeService, lateReply, ok, refused, type Reply } from '@/testing/fakeService';

import { AdminPanelProvider, useAdminPanel } from './AdminPanelProvider';
import { AuthProvider, useAuth } from './AuthProvider';

jest.mock('@/platform/cloudAuth');
jest.mock('@/platform/push');
jest.mock('@/platform/randomHex');
jest.mock('@/platform/secureStore');

const REFRESH = '/admin/panel/refresh';
const administrator = toAppUser({ ...asha, adminRole: 'admin', permissions: ['users.view'] });
const inOneHour = () => new Date(Date.now() + 3_600_000).toISOString();

let service: ReturnType<typeof fakeService>;

beforeEach(async () => {
  jest.useFakeTimers();
  // The provider stores its mode here, so a mode left by one test would be restored in the next.
  await keyValueStore.removeMany(await keyValueStore.keys());
  await cloudAuth.signInWithCustomToken('uid-asha');
  service = fakeService({
    '/admin/panel/unlock': ok({ panelToken: 'panel', expiresAt: inOneHour() }),
    [REFRESH]: ok({ expiresAt: inOneHour() }),
  });
});

afterEach(() => jest.useRealTimers());

/** An administrator who has just opened the panel. */
async function openPanel() {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthProvider>
      <AdminPanelProvider>{children}</AdminPanelProvider>
    </AuthProvider>
  );
  const { result } = renderHook(() => ({ auth: useAuth(), panel: useAdminPanel() }), { wrapper });
  // Lets the stored mode be read first; a read that ended after the unlock would put its own mode
  // over "admin".
  await act(() => jest.advanceTimersByTimeAsync(10));
  await act(() => result.current.auth.setCurrentUser(administrator));
  await act(() => result.current.panel.unlock('panel password', () => true));
  const stands = () => `${result.current.panel.mode}, ${result.current.panel.unlocked ? 'open' : 'locked'}`;
  expect(stands()).toBe('admin, open');
  return { result, stands };
}

// Only a refusal locks the panel; a lost line or a 500 leaves the session as it was. The mode
// stays "admin" in all rows, because ending the session does not change it. The provider's own
// check covers 401 and 403, so the row with 428 relies on the session being ended outside that
// check.
test.each<[string, Reply, string]>([
  ['a new expiry', ok({ expiresAt: inOneHour() }), 'admin, open'],
  ['no network', 'no network', 'admin, open'],
  ['a broken service', { status: 500, body: {} }, 'admin, open'],
  ['a refusal', refused('FORBIDDEN', 403), 'admin, locked'],
  ['the end of the panel session', refused('ADMIN_PANEL_SESSION_REQUIRED', 428), 'admin, locked'],
])('after five minutes the panel is renewed: %s', async (_case, reply, expected) => {
  const { stands } = await openPanel();
  service.replies[REFRESH] = reply;
  // Exactly one renewal interval, hence the single call expected below.
  await act(() => jest.advanceTimersByTimeAsync(300_000));
  expect(service.calls.filter(({ path }) => path === REFRESH)).toHaveLength(1);
  expect(stands()).toBe(expected);
});

test('a renewal that comes back after the panel was locked does not open it again', async () => {
  const { result, stands } = await openPanel();
  const renewal = lateReply();
  service.replies[REFRESH] = renewal.reply;
  await act(() => jest.advanceTimersByTimeAsync(300_000));
  // Locking fails on the network too, yet the provider clears its session and mode before the
  // error reaches the caller.
  service.replies['/admin/panel/lock'] = 'no network';
  await act(() => expect(result.current.panel.lock()).rejects.toThrow('Network request failed'));
  // The renewal succeeds, but its token is no longer the one held, so the new expiry is dropped.
  renewal.answer(ok({ expiresAt: inOneHour() }));
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(stands()).toBe('user, locked');
});

test('a slow answer about the last panel session does not end the present one', async () => {
  const { result, stands } = await openPanel();
  const answer = lateReply();
  service.replies['/analytics'] = answer.reply;
  // The failure is caught at once and becomes a plain value, so it cannot surface as an unhandled
  // rejection before it is awaited.
  const asked = apiRequest('/analytics').catch((error: unknown) => error);
  // The second unlock replaces the token "panel" with "next"; the refusal that follows answers a
  // request made under the first.
  service.replies['/admin/panel/unlock'] = ok({ panelToken: 'next', expiresAt: inOneHour() });
  await act(() => result.current.panel.unlock('panel password', () => true));
  answer.answer(refused('ADMIN_PANEL_SESSION_REQUIRED', 403));
  await act(async () => void (await asked));
  expect(stands()).toBe('admin, open');
});

test('who loses the role is back among their own screens at once, and stays there', async () => {
  const { result, stands } = await openPanel();
  const seen: string[] = [];
  await act(async () => {
    void result.current.auth.updateCurrentUser({ adminRole: undefined });
  });
  // Read before the clock moves: the mode is derived from the role and needs no timer to fall
  // back.
  seen.push(stands());
  // Lets the provider's zero-delay timer reset the chosen mode. Otherwise the role given back
  // below would bring "admin" with it.
  await act(() => jest.advanceTimersByTimeAsync(10));
  await act(() => result.current.auth.setCurrentUser(administrator));
  expect([...seen, stands()]).toEqual(['user, locked', 'user, locked']);
});
