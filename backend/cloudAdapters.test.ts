/*
 * Runs the app's own sign-in, live document and push modules against a backend from startForTest.
 * `device` plays the phone: its items outlive startApp, which loads the modules afresh, so a
 * second call within a test is a restart of the app. The order is to start the backend, put its
 * address in `device.address` and then call startApp, because the mocked address is read when the
 * modules load. The backend is steered through its `/controls` calls, and `until` waits for what
 * arrives by itself.
 */
import { startForTest } from './testClient';

/** What a phone gives to the app's cloud modules; the rest of them is the real thing. */
const device = { items: new Map<string, string>(), address: '' };
const read = {
  get: async (key: string) => device.items.get(key) ?? null,
  remove: async (key: string) => void device.items.delete(key),
};
/**
 * Both stores share one map, so a key set through either can be read through the other; the
 * service name is ignored.
 */
const secureStore = {
  ...read,
  set: async (key: string, _service: string, value: string) => void device.items.set(key, value),
};
const keyValueStore = {
  ...read,
  set: async (key: string, value: string) => void device.items.set(key, value),
};

/**
 * Types only, which load nothing: a plain import would run the modules before startApp has its
 * mocks in place.
 */
type Modules = {
  cloudAuth: typeof import('@/platform/cloudAuth').cloudAuth;
  liveDocuments: typeof import('@/platform/liveDocuments').liveDocuments;
  push: typeof import('@/platform/push').push;
};

/** The app as it is after a start: nothing in memory, the device's items as they were. */
function startApp(): Modules {
  // Reset, mock, then require, in this order. Without the reset, require would hand back the
  // modules of the last start, memory included. doMock is not hoisted as mock is, so its factories
  // can use `device` as it is now.
  jest.resetModules();
  jest.doMock('@/platform/backendAddress', () => ({ backendAddress: device.address }));
  jest.doMock('@/platform/appLifecycle', () => ({
    appLifecycle: { isActive: () => true, onChange: () => () => {} },
  }));
  jest.doMock('@/platform/secureStore', () => ({ secureStore }));
  jest.doMock('@/platform/keyValueStore', () => ({ keyValueStore }));
  jest.doMock('@/platform/randomHex', () => ({ randomHex: (bytes: number) => 'ab'.repeat(bytes) }));
  return {
    ...require('@/platform/cloudAuth'),
    ...require('@/platform/liveDocuments'),
    ...require('@/platform/push'),
  };
}

/**
 * Gives the first state told after subscribing. The callback uses `stop`, so it must come after
 * onStateChanged has returned: during that call, reading `stop` would throw.
 */
const nextState = ({ cloudAuth }: Modules) =>
  new Promise((resolve) => {
    const stop = cloudAuth.onStateChanged((user) => {
      stop();
      resolve(user);
    });
  });

/**
 * Looks before it sleeps, so a condition that already holds costs nothing. The limit counts
 * sleeps, not the clock, and a mocked Date.now does not disturb it: it gives up after 251 of them,
 * at 5020 ms.
 */
const until = async (isTrue: () => boolean) => {
  for (let waited = 0; !isTrue(); waited += 20) {
    if (waited > 5000) throw new Error('This did not happen in time.');
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
};

beforeAll(() => {
  const Socket = require('ws');
  // Unlike a browser's, this one brings the process down when nobody listens for a failed connection.
  globalThis.WebSocket = class extends Socket {
    constructor(address: string) {
      super(address);
      this.on('error', () => {});
    }
  } as unknown as typeof WebSocket;
});
// Otherwise the sign-in kept by one test would greet the next.
beforeEach(() => device.items.clear());

/**
 * The client's sign-in yields the device's credential; the PIN login turns it into the custom
 * token that cloudAuth takes.
 */
async function signIn({ cloudAuth }: Modules, client: Awaited<ReturnType<typeof startForTest>>['client']) {
  const { device: credential } = await client.signIn('+255712000001');
  const body = { ...credential, phone: '+255712000001', pin: '1234' };
  const { customToken } = (await client.call('POST', '/api/pin-auth/login', body)).body;
  return cloudAuth.signInWithCustomToken(customToken);
}

test('the sign-in survives a restart, also without a network, and ends when the service refuses it', async () => {
  const backend = await startForTest();
  device.address = backend.url;
  let app = startApp();
  expect(await nextState(app)).toBeNull();
  await signIn(app, backend.client);

  app = startApp();
  await backend.client.call('POST', '/controls/next', { path: '/cloud/auth/renew', status: 503 });
  expect(await nextState(app)).toEqual({ uid: 'uid-amina', phoneNumber: '+255712000001' });
  // A 503 is no refusal: the renewal fails like a lost network, and the person stays signed in.
  await expect(app.cloudAuth.getIdToken(true)).rejects.toThrow('network error');
  expect(await app.cloudAuth.getClaims()).toMatchObject({ sub: 'uid-amina' });

  // With the account gone, the renewal is refused for good. That ends the sign-in in memory and,
  // as the new start shows, among the device's items too.
  await backend.client.call('DELETE', '/controls/documents/users/amina');
  await expect(app.cloudAuth.getIdToken(true)).rejects.toMatchObject({ code: 'auth/user-not-found' });
  expect(app.cloudAuth.currentUser()).toBeNull();
  expect(await nextState(startApp())).toBeNull();
  await backend.close();
  await expect(app.liveDocuments.get('system_config', 'feature_flags')).rejects.toThrow('network error');
});

test('a token is renewed before it ends, once for all who need it', async () => {
  const backend = await startForTest();
  device.address = backend.url;
  const app = startApp();
  await signIn(app, backend.client);
  // Date.now stands still from here, 56 minutes ahead, which is close enough to the token's end
  // for a renewal. The two calls at once must share it, and the third must be content with the
  // token it brought.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 56 * 60_000);
  await Promise.all([app.cloudAuth.getIdToken(), app.cloudAuth.getIdToken()]);
  await app.cloudAuth.getIdToken();
  now.mockRestore();
  const { calls } = (await backend.client.call('GET', '/controls/calls?path=/cloud/auth/renew')).body;
  expect(calls).toHaveLength(1);
  await backend.close();
});

test('what is watched says nothing to an idle session, and goes on once the PIN was given', async () => {
  const backend = await startForTest();
  const { call } = backend.client;
  device.address = backend.url;
  const app = startApp();
  await signIn(app, backend.client);
  const scores: unknown[] = [];
  const follow = () =>
    app.liveDocuments.watch('users', 'amina', (user) => scores.push(user?.trustScore), fail);
  const stops = [follow()];
  await until(() => scores.length === 1);

  await call('POST', '/controls/clock', { advanceMs: 9 * 3_600_000 });
  await call('PATCH', '/controls/documents/users/amina', { trustScore: 5 });
  stops.push(follow());
  await expect(app.liveDocuments.get('users', 'amina')).rejects.toMatchObject({
    code: 'SESSION_INACTIVITY_EXPIRED',
  });
  // The score is 5 by now, yet neither the open watch nor the new one has told it. After the PIN
  // each of the two tells it once, hence 4, 5, 5.
  expect(scores).toEqual([4]);
  const headers = { Authorization: `Bearer ${await app.cloudAuth.getIdToken()}` };
  await call('POST', '/api/pin-auth/reauthenticate', { pin: '1234' }, headers);
  await until(() => scores.length === 3);
  expect(scores).toEqual([4, 5, 5]);
  for (const stop of stops) stop();
  await backend.close();
});

test('watched documents and push messages come back after the connection was lost', async () => {
  let backend = await startForTest();
  // The app took its address at the start, so the second backend must listen on the same port.
  const port = Number(new URL(backend.url).port);
  device.address = backend.url;
  const app = startApp();
  await signIn(app, backend.client);

  const scores: unknown[] = [];
  const refusals: string[] = [];
  const messages: unknown[] = [];
  const stop = app.liveDocuments.watch('users', 'amina', (user) => scores.push(user?.trustScore), fail);
  const refuse = (error: Error) => refusals.push((error as Error & { code: string }).code);
  // Here a document would be the surprise and the refusal is expected, so `fail` takes the first
  // place.
  app.liveDocuments.watch('users', 'baraka', fail, refuse);
  app.push.onMessage(({ data }) => messages.push(data.type));
  const token = await app.push.getToken();
  await until(() => scores.length === 1 && refusals.length === 1);
  expect(refusals).toEqual(['permission-denied']);

  await backend.client.call('PATCH', '/controls/documents/users/amina', { trustScore: 5 });
  await until(() => scores.length === 2);
  await backend.close();

  backend = await startForTest({ port });
  // Back at the seed: the watch must notice by itself.
  await until(() => scores.length === 3);
  expect(scores).toEqual([4, 5, 4]);

  await backend.client.call('PUT', `/controls/documents/push_tokens/${token}`, { accountId: 'amina' });
  await backend.client.call('POST', '/controls/push', {
    userId: 'amina',
    title: 'Hi',
    data: { type: 'system' },
  });
  await until(() => messages.length === 1);
  expect(messages).toEqual(['system']);

  stop();
  await app.push.deleteToken();
  await backend.close();
});

test('a reminder about health says nothing to whoever sees the phone', async () => {
  const backend = await startForTest();
  device.address = backend.url;
  const app = startApp();
  await signIn(app, backend.client);
  const pushed: string[] = [];
  app.push.onMessage((message) => pushed.push(JSON.stringify(message)));
  const token = await app.push.getToken();
  await backend.client.call('PUT', `/controls/documents/push_tokens/${token}`, { accountId: 'amina' });
  const { headers } = await backend.client.signIn('+255712000001');
  const notificationPreferences = {
    fertileWindow: false,
    ovulation: false,
    expectedPeriod: false,
    pregnancyWeek: false,
    weightCheckIn: true,
  };
  await backend.client.call('PATCH', '/api/health/profile', { notificationPreferences }, headers);
  await backend.client.call('POST', '/controls/clock', { advanceMs: 8 * 86_400_000 });

  // Other messages may come during these eight days, so the type picks out this one. It says
  // "weight" in English, which the Swahili words refused below do not match.
  const reminders = () => pushed.filter((message) => message.includes('health_weight_checkin'));
  await until(() => reminders().length > 0);
  expect(reminders()[0]).toContain('Una taarifa mpya.');
  expect(reminders()[0]).not.toMatch(/afya|uzito/i);
  const documents = await backend.client.records('notifications');
  const kept = documents.find(({ type }: { type: string }) => type === 'health_weight_checkin');
  expect(kept.message).toBe('Ni wakati wa kurekodi uzito wako.');

  await app.push.deleteToken();
  await backend.close();
});

test('a phone that a start key signs out still hears of it', async () => {
  const backend = await startForTest();
  const { call, openPanel, signIn: signInAs } = backend.client;
  device.address = backend.url;
  const app = startApp();
  const heard: unknown[] = [];
  // The app is not signed in here: its push token, entered for the account by hand, is what lets
  // it hear.
  app.push.onMessage(({ data }) => heard.push(data.title));
  const token = await app.push.getToken();
  await call('PUT', `/controls/documents/push_tokens/${token}`, { accountId: 'asha' });

  const headers = await openPanel((await signInAs('+255712000008')).headers);
  const review = { reason: 'Amejibu maswali yote', verificationChecks: ['NIDA', 'Muamala wa mwisho'] };
  await call('POST', '/api/phone-aliases/admin/start-key/VMR-310552/issue', review, headers);
  await until(() => heard.length > 0);
  expect(heard).toEqual(['Urejeshaji wa akaunti']);

  await app.push.deleteToken();
  await backend.close();
});

/**
 * For callbacks that must not be called: it throws whatever it was given, an error or a document.
 */
function fail(unexpected: unknown): void {
  throw unexpected;
}
