import type { Account } from '@/api/accounts';
import { getAdminPanelToken, setAdminPanelSession } from '@/api/adminPanelSession';
import { loginWithPin } from '@/api/pinAuth';
import type { CloudUser } from '@/platform/cloudAuth';
import { keyValueStore } from '@/platform/keyValueStore';
import { toAppUser } from '@/rules/accounts';

import { AuthSession } from './authSession';

const HOUR = 3_600_000;
const account: Account = {
  id: 'asha',
  authUid: 'uid-asha',
  fullName: 'Asha Juma',
  profileName: 'Asha',
  username: 'asha.juma',
  country: 'KE',
  preferredLanguage: 'sw',
  phone: '+255712000001',
  role: 'user',
  registrationAgentActive: true,
  verified: true,
  trustScore: 4,
  payoutConfigured: false,
  registrationComplete: true,
  pinConfigured: true,
};

const baraka: Account = { ...account, id: 'baraka', authUid: 'uid-baraka', profileName: 'Baraka' };

const mockCloud: { user: CloudUser | null } = { user: null };
const mockSecrets = new Map<string, string>();
const mockMoves: string[] = [];

jest.mock('@/platform/backendAddress', () => ({ backendAddress: 'http://service' }));
jest.mock('@/platform/cloudAuth', () => ({
  cloudAuth: {
    currentUser: () => mockCloud.user,
    onStateChanged(listener: (user: CloudUser | null) => void) {
      listener(mockCloud.user);
      return () => {};
    },
    async signInWithCustomToken(token: string) {
      mockCloud.user = { uid: token, phoneNumber: null };
      return mockCloud.user;
    },
    getIdToken: async () => 'id-token',
    async signOut() {
      mockCloud.user = null;
    },
  },
}));
jest.mock('@/platform/push', () => ({
  push: { getToken: async () => 'this-phone', deleteToken: async () => {} },
}));
jest.mock('@/platform/secureStore', () => ({
  secureStore: {
    isAvailable: async () => true,
    get: async (key: string) => mockSecrets.get(key) ?? null,
    set: async (key: string, _service: string, value: string) => void mockSecrets.set(key, value),
    remove: async (key: string) => void mockSecrets.delete(key),
  },
}));
jest.mock('@/platform/randomHex', () => ({ randomHex: (bytes: number) => 'a7'.repeat(bytes) }));
jest.mock('expo-router', () => ({ router: { replace: (target: string) => mockMoves.push(target) } }));

type Reply = { status: number; body: unknown } | 'no network';

/** What the service answers, by path; each call is kept in `calls`. */
let replies: Record<string, Reply | (() => Promise<Reply>)>;
let calls: { path: string; body: Record<string, unknown> }[];
let stop = () => {};

const ok = (body: unknown = {}): Reply => ({ status: 200, body });
const refused = (code: string, status = 401): Reply => ({ status, body: { code, message: code } });
const pathsCalled = () => calls.map(({ path }) => path);

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date('2026-03-01T08:00:00Z') });
  mockCloud.user = null;
  mockSecrets.clear();
  mockMoves.length = 0;
  calls = [];
  replies = {
    '/accounts/session': ok(account),
    '/pin-auth/device/bootstrap': ok({
      deviceId: 'ab'.repeat(16),
      deviceKey: 'cd'.repeat(32),
      createdAt: 'now',
    }),
    '/pin-auth/reauthenticate': ok({ customToken: 'uid-asha' }),
  };
  await keyValueStore.removeMany(await keyValueStore.keys());
  global.fetch = jest.fn(async (address, options) => {
    const path = String(address).replace('http://service/api', '');
    calls.push({ path, body: JSON.parse((options?.body as string) || '{}') });
    const planned = replies[path] ?? ok();
    const reply = typeof planned === 'function' ? await planned() : planned;
    if (reply === 'no network') throw new TypeError('Network request failed');
    return { status: reply.status, text: async () => JSON.stringify(reply.body) } as Response;
  });
});

afterEach(() => {
  stop();
  jest.useRealTimers();
});

/** A new run of the app, which ends the one before. */
async function start() {
  stop();
  const session = new AuthSession();
  stop = session.start();
  await settle();
  return session;
}

async function settle(ms = 0) {
  await jest.advanceTimersByTimeAsync(ms);
  for (let turn = 0; turn < 20; turn++) await jest.advanceTimersByTimeAsync(0);
}

/** Signed in with the PIN 4821, which the device can check by itself afterwards. */
async function signedIn() {
  const session = await start();
  await signIn(session, account);
  return session;
}

async function signIn(session: AuthSession, person: Account) {
  replies['/pin-auth/login'] = ok({ customToken: person.authUid });
  replies['/accounts/session'] = ok(person);
  await loginWithPin({ phone: person.phone, pin: '4821' });
  await session.setCurrentUser(toAppUser(person));
}

async function lockedAfterIdling() {
  const session = await signedIn();
  await settle(8 * HOUR + 30_000);
  expect(session.snapshot().sessionLocked).toBe(true);
  calls.length = 0;
  return session;
}

const who = (session: AuthSession) => {
  const { currentUser, sessionLocked } = session.snapshot();
  if (!currentUser) return 'nobody';
  return sessionLocked ? 'locked' : currentUser.profileName;
};

describe('a restart', () => {
  test.each<[string, Reply, string, CloudUser | null]>([
    ['keeps the person without a network', 'no network', 'Asha', { uid: 'uid-asha', phoneNumber: null }],
    ['keeps the person while the service is broken', { status: 503, body: {} }, 'Asha', expect.anything()],
    [
      'keeps the person while the service is asked too much',
      { status: 429, body: {} },
      'Asha',
      expect.anything(),
    ],
    [
      'takes over what the account says now',
      ok({ ...account, profileName: 'Asha J.' }),
      'Asha J.',
      expect.anything(),
    ],
    ['signs out whom the service refuses', refused('ACCOUNT_DISABLED', 403), 'nobody', null],
    ['signs out when the account is of somebody else', ok(baraka), 'nobody', null],
    ['signs out a deleted account', ok({ ...account, deleted: true }), 'nobody', null],
  ])('%s', async (_case, reply, expected, cloudUser) => {
    await signedIn();
    replies['/accounts/session'] = reply;
    const session = await start();
    expect(who(session)).toBe(expected);
    expect(mockCloud.user).toEqual(cloudUser);
    expect(await keyValueStore.get('vumaro_current_user')).toEqual(
      expected === 'nobody' ? null : expect.anything(),
    );
  });

  test('forgets a stored person who is not the one known to the cloud, whose sign-in stays', async () => {
    await signedIn();
    mockCloud.user = { uid: 'uid-baraka', phoneNumber: null };
    expect(who(await start())).toBe('nobody');
    expect(mockCloud.user).not.toBeNull();
    expect(mockSecrets.has('vumaro.trusted-device.v1')).toBe(true);
    expect(mockSecrets.has('vumaro.local-trusted-device-unlock.v1')).toBe(false);
  });

  test('a forced sign-out takes this phone off the list for push messages while it still may', async () => {
    await signedIn();
    replies['/accounts/session'] = refused('ACCOUNT_DISABLED', 403);
    calls.length = 0;
    await start();
    expect(calls).toContainEqual({ path: '/notifications/remove-token', body: { token: 'this-phone' } });
  });
});

describe('idling', () => {
  test('locks after 8 hours without a touch, ends the panel session, and the lock survives a restart', async () => {
    const session = await signedIn();
    setAdminPanelSession('panel', new Date(Date.now() + 24 * HOUR).toISOString());
    await settle(7 * HOUR);
    expect(session.handleTouchStart()).toBe(false);
    await settle(7 * HOUR);
    expect(who(session)).toBe('Asha');
    await settle(HOUR);
    expect(who(session)).toBe('locked');
    expect(getAdminPanelToken()).toBe('');
    expect(who(await start())).toBe('locked');
  });

  test('a touch that comes too late locks and is withheld', async () => {
    const session = await signedIn();
    jest.setSystemTime(Date.now() + 8 * HOUR);
    expect(session.handleTouchStart()).toBe(true);
    expect(who(session)).toBe('locked');
  });

  test('ten minutes of touching write to the device once a minute, and tell the service every five', async () => {
    const session = await signedIn();
    const write = jest.spyOn(keyValueStore, 'set');
    calls.length = 0;
    for (let second = 0; second < 600; second += 10) {
      session.handleTouchStart();
      await settle(10_000);
    }
    expect(pathsCalled()).toEqual(['/pin-auth/session/activity', '/pin-auth/session/activity']);
    expect(write).toHaveBeenCalledTimes(9);
    write.mockRestore();
  });

  test('the service may lock the session, too', async () => {
    const session = await signedIn();
    replies['/pin-auth/session/activity'] = refused('SESSION_INACTIVITY_EXPIRED');
    session.handleTouchStart();
    await settle();
    expect(who(session)).toBe('locked');
  });
});

describe('unlocking', () => {
  test('works without a network, and stays unlocked after a restart', async () => {
    const session = await lockedAfterIdling();
    replies = { '/pin-auth/reauthenticate': 'no network', '/accounts/session': 'no network' };
    await session.unlockInactiveSession('4821');
    await settle();
    expect(who(session)).toBe('Asha');
    expect(who(await start())).toBe('Asha');
  });

  test('wrong PINs are counted on the device, and the third closes it for 15 minutes', async () => {
    const session = await lockedAfterIdling();
    const attempt = (pin: string) => session.unlockInactiveSession(pin).then(() => 'open', String);
    expect(await attempt('1111')).toMatch(/Umebakiza majaribio 2\./);
    expect(await attempt('1112')).toMatch(/Umebakiza majaribio 1\./);
    expect(await attempt('1113')).toMatch(/imefungwa kwa dakika 15/);
    expect(await attempt('4821')).toMatch(/baada ya dakika 15\./);
    await settle(14 * 60_000 + 1000);
    expect(await attempt('4821')).toMatch(/baada ya dakika 1\./);
    await settle(60_000);
    expect(await attempt('1111')).toMatch(/Umebakiza majaribio 2\./);
    expect(calls).toEqual([]);
    expect(await attempt('4821')).toBe('open');
  });

  test('asks the service when the device holds nothing to check against', async () => {
    const session = await lockedAfterIdling();
    mockSecrets.delete('vumaro.local-trusted-device-unlock.v1');
    replies['/pin-auth/reauthenticate'] = refused('INVALID_PIN');
    await expect(session.unlockInactiveSession('1111')).rejects.toThrow('INVALID_PIN');
    expect(who(session)).toBe('locked');
    replies['/pin-auth/reauthenticate'] = ok({ customToken: 'uid-asha' });
    await session.unlockInactiveSession('4821');
    expect(who(session)).toBe('Asha');
    expect(mockSecrets.has('vumaro.local-trusted-device-unlock.v1')).toBe(true);
  });

  test('locks again for good when the service no longer knows the PIN', async () => {
    const session = await lockedAfterIdling();
    replies['/pin-auth/reauthenticate'] = refused('INVALID_PIN');
    await session.unlockInactiveSession('4821');
    await settle();
    expect(who(session)).toBe('locked');
    expect(who(await start())).toBe('locked');
    await expect(session.unlockInactiveSession('4821')).rejects.toThrow('INVALID_PIN');
  });

  test('requests that the service still refuses as idle do not lock again while it is being told', async () => {
    const session = await lockedAfterIdling();
    const service = waiting();
    replies['/pin-auth/reauthenticate'] = service.reply;
    replies['/accounts/session'] = refused('SESSION_INACTIVITY_EXPIRED');
    await session.unlockInactiveSession('4821');
    await session.refreshCurrentUser();
    expect(who(session)).toBe('Asha');
    replies['/accounts/session'] = ok(account);
    service.answer(ok({ customToken: 'uid-asha' }));
    await settle();
    expect(who(session)).toBe('Asha');
  });

  test.each([
    ['accepts', ok({ customToken: 'uid-asha' })],
    ['refuses', refused('INVALID_PIN')],
  ])(
    'when the service %s the PIN only after the next person has signed in, nothing happens to them',
    async (_case, answer) => {
      const session = await lockedAfterIdling();
      const service = waiting();
      replies['/pin-auth/reauthenticate'] = service.reply;
      await session.unlockInactiveSession('4821');
      await session.signOut();
      expect(mockMoves).toEqual(['/auth/login']);

      await signIn(session, baraka);
      const verifier = mockSecrets.get('vumaro.local-trusted-device-unlock.v1');
      service.answer(answer);
      await settle();
      expect(who(session)).toBe('Baraka');
      expect(mockCloud.user?.uid).toBe('uid-baraka');
      expect(mockSecrets.get('vumaro.local-trusted-device-unlock.v1')).toBe(verifier);
    },
  );
});

test('logging out while the lock is still being written leaves no lock behind for the next person', async () => {
  const session = await signedIn();
  jest.setSystemTime(Date.now() + 8 * HOUR);
  const { set } = keyValueStore;
  const slowStore = jest.spyOn(keyValueStore, 'set').mockImplementation(async (key, value) => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    await set(key, value);
  });
  session.handleTouchStart();
  const leaving = session.signOut();
  await settle(1000);
  await leaving;
  slowStore.mockRestore();
  expect(who(session)).toBe('nobody');
  expect(await keyValueStore.get('vumaro.auth.session-lock.v1')).toBeNull();
});

test('neither a PIN nor a token is stored in the clear', async () => {
  const session = await lockedAfterIdling();
  await session.unlockInactiveSession('4821');
  await settle();
  const stored = [
    ...(await keyValueStore.getMany(await keyValueStore.keys())).flat(),
    ...mockSecrets.values(),
  ];
  expect(stored.join('\n')).not.toMatch(/4821|id-token/);
});

/** A reply that the test gives when it likes. */
function waiting() {
  let answer: (reply: Reply) => void = () => {};
  const promise = new Promise<Reply>((resolve) => (answer = resolve));
  return { reply: () => promise, answer: (reply: Reply) => answer(reply) };
}
