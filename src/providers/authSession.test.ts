/*
 * Runs whole sessions against a scripted service and a fake clock: signing in, idling until the
 * lock, unlocking, restarting and logging out. A restart is a new AuthSession over the same
 * storage and cloud sign-in, so what survives it must have been kept there. Replies are looked up
 * by path and can be swapped during a test, and late replies let an old answer arrive after the
 * person or the lock has changed. Time moves only when a test moves it, and pending work is given
 * its turns by settle, so the order of these steps is part of each case.
 */
import type { Account } from '@/api/accounts';
import { getAdminPanelToken, setAdminPanelSession } from '@/api/core/adminPanelSession';
import { apiRequest } from '@/api/core/client';
import { verifyLocalTrustedDeviceUnlock } from '@/api/localUnlock';
import { changeAccountPin, loginWithPin } from '@/api/pinAuth';
import { localizedCopy } from '@/content/localizedCopy';
import { cloudAuth } from '@/platform/cloudAuth';
import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import { toAppUser } from '@/rules/accounts';
import { asha, baraka } from '@/testing/accounts';
import { fakeService, lateReply, ok, refused, type Reply } from '@/testing/fakeService';

import { AuthSession } from './authSession';

jest.mock('@/platform/cloudAuth');
jest.mock('@/platform/push');
jest.mock('@/platform/randomHex');
jest.mock('@/platform/secureStore');
/**
 * Collects where the router was sent. The name has to start with "mock" to be allowed inside the
 * hoisted factory.
 */
const mockMoves: string[] = [];
jest.mock('expo-router', () => ({ router: { replace: (target: string) => mockMoves.push(target) } }));

const HOUR = 3_600_000;
/**
 * The entry against which the device checks a PIN by itself. Tests remove it, or compare it, to
 * see who decides about an unlock.
 */
const LOCAL_UNLOCK = 'secret:vumaro.local-trusted-device-unlock.v1';

let service: ReturnType<typeof fakeService>;
/**
 * Does nothing at first, so that start and afterEach can call it before a session exists.
 */
let stop = () => {};

beforeEach(async () => {
  // Also fakes Date, so eight idle hours pass at once and have exact limits.
  jest.useFakeTimers({ now: new Date('2026-03-01T08:00:00Z') });
  // The storage and the cloud sign-in outlast a test, so both are emptied; otherwise the next
  // session would begin with the person of the last one.
  await keyValueStore.removeMany(await keyValueStore.keys());
  await cloudAuth.signOut();
  mockMoves.length = 0;
  service = fakeService({
    '/pin-auth/device/bootstrap': ok({
      deviceId: 'ab'.repeat(16),
      deviceKey: 'cd'.repeat(32),
      createdAt: 'now',
    }),
    '/pin-auth/reauthenticate': ok({ customToken: asha.authUid }),
  });
});

afterEach(() => {
  // Comes before the real timers return, so whatever the session clears on stopping is still on
  // the clock where it was set.
  stop();
  jest.useRealTimers();
});

/** A new run of the app, which ends the one before. */
async function start() {
  // Ends the earlier session but leaves storage and cloud sign-in as they are; the new one has to
  // find its person there.
  stop();
  const session = new AuthSession();
  stop = session.start();
  await settle();
  return session;
}

/**
 * Moves the clock by the given time, then takes 20 turns of zero length. Work that goes from one
 * answer to the next request needs several turns, and these let it finish without any time
 * passing.
 */
async function settle(ms = 0) {
  await jest.advanceTimersByTimeAsync(ms);
  for (let turn = 0; turn < 20; turn++) await jest.advanceTimersByTimeAsync(0);
}

/** Signed in with the PIN 4821, which the device can check by itself afterwards. */
async function signedIn() {
  const session = await start();
  await signIn(session, asha);
  return session;
}

/**
 * Login and account have to answer for the same person: a restart signs out when the account turns
 * out to be somebody else's. Both replies stay in place afterwards, until a test swaps them.
 */
async function signIn(session: AuthSession, person: Account) {
  service.replies['/pin-auth/login'] = ok({ customToken: person.authUid });
  service.replies['/accounts/session'] = ok(person);
  await loginWithPin({ phone: person.phone, pin: '4821' });
  await session.setCurrentUser(toAppUser(person));
}

async function lockedAfterIdling() {
  const session = await signedIn();
  // Thirty seconds past the limit of eight hours, with no touch in between.
  await settle(8 * HOUR + 30_000);
  expect(who(session)).toBe('locked');
  // Emptied so that a test sees only the requests made after the lock.
  service.calls.length = 0;
  return session;
}

/**
 * Puts the state into one word to compare: "nobody", "locked" or the profile name. The lock is
 * looked at only when there is a person.
 */
function who(session: AuthSession) {
  const { currentUser, sessionLocked } = session.snapshot();
  if (!currentUser) return 'nobody';
  return sessionLocked ? 'locked' : currentUser.profileName;
}

describe('a restart', () => {
  // Each row gives the account's answer at the restart and who is there afterwards. No network,
  // 503 and 429 say nothing about the account, so the person stays; a refusal, a foreign account
  // or a deleted one ends the session.
  test.each<[string, Reply, string]>([
    ['keeps the person without a network', 'no network', 'Asha'],
    ['keeps the person while the service is broken', { status: 503, body: {} }, 'Asha'],
    ['keeps the person while the service is asked too much', { status: 429, body: {} }, 'Asha'],
    ['takes over what the account says now', ok({ ...asha, profileName: 'Asha J.' }), 'Asha J.'],
    ['signs out whom the service refuses', refused('ACCOUNT_DISABLED', 403), 'nobody'],
    ['signs out when the account is of somebody else', ok(baraka), 'nobody'],
    ['signs out a deleted account', ok({ ...asha, deleted: true }), 'nobody'],
  ])('%s', async (_case, reply, expected) => {
    await signedIn();
    // Swapped between the two runs: the first sign-in succeeds, and the restart meets this answer.
    service.replies['/accounts/session'] = reply;
    const session = await start();
    expect(who(session)).toBe(expected);
    const isIn = expected !== 'nobody';
    // The cloud and the stored person have to agree with the snapshot, or the next restart would
    // begin from halves that do not match.
    expect(Boolean(cloudAuth.currentUser())).toBe(isIn);
    expect(Boolean(await keyValueStore.get('vumaro_current_user'))).toBe(isIn);
  });

  test('forgets a stored person who is not the one known to the cloud, whose sign-in stays', async () => {
    await signedIn();
    // Changes the cloud's person behind the back of the stored one, so the restart finds Asha in
    // storage and Baraka in the cloud.
    await cloudAuth.signInWithCustomToken('uid-baraka');
    expect(who(await start())).toBe('nobody');
    expect(cloudAuth.currentUser()).not.toBeNull();
    expect(await keyValueStore.get(LOCAL_UNLOCK)).toBeNull();
    // What lets the device check Asha's PIN is gone, while the entry of the trusted device itself
    // stays.
    expect(await keyValueStore.get('secret:vumaro.trusted-device.v1')).not.toBeNull();
  });

  test('a forced sign-out takes this phone off the list for push messages while it still may', async () => {
    await signedIn();
    service.replies['/accounts/session'] = refused('ACCOUNT_DISABLED', 403);
    await start();
    expect(service.calls).toContainEqual({
      path: '/notifications/remove-token',
      body: { token: 'push-token' },
    });
  });
});

describe('idling', () => {
  test('locks after 8 hours without a touch, ends the panel session, and the lock survives a restart', async () => {
    const session = await signedIn();
    // Valid for 24 hours, so when it is gone after 15 the lock has ended it and not its own
    // expiry.
    setAdminPanelSession('panel', new Date(Date.now() + 24 * HOUR).toISOString());
    await settle(7 * HOUR);
    // The touch at hour 7 starts the count again: at hour 14 only 7 hours have been idle, and at
    // hour 15 the limit of 8 is reached. False means that the touch goes through to the app.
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
    // Moves the date without running timers, so the touch is the first to meet the passed limit.
    // True means that it is withheld from the screen beneath.
    jest.setSystemTime(Date.now() + 8 * HOUR);
    expect(session.handleTouchStart()).toBe(true);
    expect(who(session)).toBe('locked');
  });

  test('a clock that was set back does not lock', async () => {
    const session = await signedIn();
    // The last touch now lies 24 hours in the future, and such a negative idle time must not count
    // as too long.
    jest.setSystemTime(Date.now() - 24 * HOUR);
    expect(session.handleTouchStart()).toBe(false);
  });

  test('ten minutes of touching write to the device once a minute, and tell the service every five', async () => {
    const session = await signedIn();
    const write = jest.spyOn(keyValueStore, 'set');
    service.calls.length = 0;
    // Sixty touches, from second 0 to second 590. The two reports fit seconds 0 and 300; the nine
    // writes fit seconds 60 to 540, as the sign-in has only just happened at second 0.
    for (let second = 0; second < 600; second += 10) {
      session.handleTouchStart();
      await settle(10_000);
    }
    expect(service.calls.map(({ path }) => path)).toEqual(Array(2).fill('/pin-auth/session/activity'));
    expect(write).toHaveBeenCalledTimes(9);
    write.mockRestore();
  });

  test('the service may lock the session, too', async () => {
    const session = await signedIn();
    // Hardly any time has passed on the device, so the lock can come only from this refusal.
    service.replies['/pin-auth/session/activity'] = refused('SESSION_INACTIVITY_EXPIRED');
    session.handleTouchStart();
    await settle();
    expect(who(session)).toBe('locked');
  });
});

describe('unlocking', () => {
  test('works without a network, and stays unlocked after a restart', async () => {
    const session = await lockedAfterIdling();
    // With neither path reachable, the PIN can be checked on the device alone.
    service.replies['/pin-auth/reauthenticate'] = 'no network';
    service.replies['/accounts/session'] = 'no network';
    await session.unlockInactiveSession('4821');
    await settle();
    expect(who(session)).toBe('Asha');
    expect(who(await start())).toBe('Asha');
  });

  test('an hour without a network later, the first press waits until the service knows of the PIN', async () => {
    const session = await lockedAfterIdling();
    service.replies['/pin-auth/reauthenticate'] = 'no network';
    await session.unlockInactiveSession('4821');
    await settle(HOUR);

    const confirmation = lateReply();
    service.replies['/pin-auth/reauthenticate'] = confirmation.reply;
    service.replies['/transactions'] = refused('SESSION_INACTIVITY_EXPIRED');
    const pressed = apiRequest('/transactions');
    // The service already refuses as idle, but the confirmation of the PIN is still under way. For
    // these three seconds the request stays pending and the session open.
    await settle(3_000);
    expect(who(session)).toBe('Asha');
    // Set before the confirmation is answered, because the waiting request goes on as soon as that
    // answer is there.
    service.replies['/transactions'] = ok({ done: true });
    confirmation.answer(ok({ customToken: asha.authUid }));
    await expect(pressed).resolves.toEqual({ done: true });
  });

  test('wrong PINs are counted on the device, and the third closes it for 15 minutes', async () => {
    const session = await lockedAfterIdling();
    // Turns the outcome into text, "open" or the error's message, so that hits and misses are
    // compared alike.
    const attempt = (pin: string) => session.unlockInactiveSession(pin).then(() => 'open', String);
    expect(await attempt('1111')).toMatch(/Umebakiza majaribio 2\./);
    expect(await attempt('1112')).toMatch(/Umebakiza majaribio 1\./);
    expect(await attempt('1113')).toMatch(/imefungwa kwa dakika 15/);
    // The right PIN is refused as well: while the device is closed, nothing typed counts.
    expect(await attempt('4821')).toMatch(/baada ya dakika 15\./);
    // Setting the clock back by 30 days neither shortens nor lengthens the wait, which is still
    // told as 15 minutes.
    jest.setSystemTime(Date.now() - 30 * 24 * HOUR);
    expect(await attempt('4821')).toMatch(/baada ya dakika 15\./);
    // After 14 minutes and 1 second, 59 seconds are left, told as 1 minute. Another 60 seconds end
    // the wait, and the count starts afresh with 2 tries left after a miss.
    await settle(14 * 60_000 + 1000);
    expect(await attempt('4821')).toMatch(/baada ya dakika 1\./);
    await settle(60_000);
    expect(await attempt('1111')).toMatch(/Umebakiza majaribio 2\./);
    // The service is asked whether the PIN is still the same one, but never hears what was typed.
    expect(JSON.stringify(service.calls)).not.toMatch(/111[123]|4821/);
    expect(await attempt('4821')).toBe('open');
  });

  test('a PIN that was changed on another phone opens this one too, where the old one counts for nothing', async () => {
    const session = await lockedAfterIdling();
    const attempt = (pin: string) => session.unlockInactiveSession(pin).then(() => 'open', String);
    // pinChanged tells the device that its own check is out of date, so from here on the service
    // decides.
    const locked = { code: 'SESSION_INACTIVITY_EXPIRED', pinChanged: true };
    service.replies['/accounts/session'] = { status: 401, body: locked };
    service.replies['/pin-auth/reauthenticate'] = refused('INVALID_PIN');
    // Four misses, one more than the device's own count allows, and still the service's answer
    // comes back: that count does not apply here.
    for (let miss = 0; miss < 4; miss++) expect(await attempt('1111')).toMatch(/INVALID_PIN/);

    service.replies['/pin-auth/reauthenticate'] = ok({ customToken: asha.authUid });
    service.replies['/accounts/session'] = ok(asha);
    expect(await attempt('5678')).toBe('open');
    // The unlock has also taught the device the new PIN, which it can now check by itself.
    expect((await verifyLocalTrustedDeviceUnlock('5678', asha.id)).status).toBe('verified');
  });

  // The last parameter of the test hides the outer start: it is signedIn or lockedAfterIdling, so
  // the news of the changed PIN reaches an open session or a locked one.
  test.each([
    ['locks by it', signedIn],
    ['was locked before', lockedAfterIdling],
  ])('without a line, the old PIN opens no phone that has heard of a new one and %s', async (_, start) => {
    const session = await start();
    const changed = { code: 'SESSION_INACTIVITY_EXPIRED', pinChanged: true };
    service.replies['/accounts/session'] = { status: 401, body: changed };
    await session.refreshCurrentUser();
    await settle();
    service.replies['/pin-auth/reauthenticate'] = 'no network';
    // Without that news the device would have accepted 4821 offline. Now the network error comes
    // through and the lock stays.
    await expect(session.unlockInactiveSession('4821')).rejects.toThrow('Network request failed');
    expect(who(session)).toBe('locked');
  });

  test('a key store that cannot write now does not keep out whoever knows the PIN', async () => {
    const session = await lockedAfterIdling();
    // One miss first, so the right PIN comes when an attempt has already failed.
    await expect(session.unlockInactiveSession('1111')).rejects.toThrow();
    const broken = jest.spyOn(secureStore, 'set').mockRejectedValue(new Error('Keystore busy'));
    await session.unlockInactiveSession('4821');
    await settle();
    broken.mockRestore();
    expect(who(session)).toBe('Asha');
  });

  test('asks the service when the device holds nothing to check against', async () => {
    const session = await lockedAfterIdling();
    // Nothing is left to check against, so the service's answer decides, and the unlock that
    // succeeds writes the entry anew.
    await keyValueStore.remove(LOCAL_UNLOCK);
    service.replies['/pin-auth/reauthenticate'] = refused('INVALID_PIN');
    await expect(session.unlockInactiveSession('1111')).rejects.toThrow('INVALID_PIN');
    expect(who(session)).toBe('locked');
    service.replies['/pin-auth/reauthenticate'] = ok({ customToken: asha.authUid });
    await session.unlockInactiveSession('4821');
    expect(who(session)).toBe('Asha');
    expect(await keyValueStore.get(LOCAL_UNLOCK)).not.toBeNull();
  });

  test('locks again for good when the service no longer knows the PIN', async () => {
    const session = await lockedAfterIdling();
    service.replies['/pin-auth/reauthenticate'] = refused('INVALID_PIN');
    // The device accepts the PIN and opens at once; the service's refusal comes afterwards and
    // takes that back. The next try with 4821 then fails with the service's own answer.
    await session.unlockInactiveSession('4821');
    await settle();
    expect(who(session)).toBe('locked');
    expect(who(await start())).toBe('locked');
    await expect(session.unlockInactiveSession('4821')).rejects.toThrow('INVALID_PIN');
  });

  test('what the service refuses as idle does not lock again while it is still being told of the PIN', async () => {
    const session = await lockedAfterIdling();
    const confirmation = lateReply();
    service.replies['/pin-auth/reauthenticate'] = confirmation.reply;
    service.replies['/accounts/session'] = refused('SESSION_INACTIVITY_EXPIRED');
    await session.unlockInactiveSession('4821');
    void session.refreshCurrentUser();
    // The refused refresh has arrived by now, but the confirmation is still open, so the refusal
    // does not lock.
    await settle();
    expect(who(session)).toBe('Asha');

    // It fails once, and is told again.
    const secondConfirmation = lateReply();
    // In place before the first confirmation fails, so that the repeat meets this one and waits
    // too.
    service.replies['/pin-auth/reauthenticate'] = secondConfirmation.reply;
    confirmation.answer({ status: 503, body: {} });
    await settle();
    expect(who(session)).toBe('Asha');
    service.replies['/accounts/session'] = ok(asha);
    secondConfirmation.answer(ok({ customToken: asha.authUid }));
    await settle();
    expect(who(session)).toBe('Asha');
  });

  test.each([
    ['accepts', ok({ customToken: asha.authUid })],
    ['refuses', refused('INVALID_PIN')],
  ])(
    'a service that %s the PIN after the next person has signed in does nothing to them',
    async (_, answer) => {
      const session = await lockedAfterIdling();
      const confirmation = lateReply();
      service.replies['/pin-auth/reauthenticate'] = confirmation.reply;
      await session.unlockInactiveSession('4821');
      // Leaves while the confirmation is still open; its answer comes only after Baraka has signed
      // in.
      await session.signOut();
      expect(mockMoves).toEqual(['/auth/login']);

      await signIn(session, baraka);
      // Kept for comparison: the late answer must neither replace nor remove Baraka's entry. An
      // accepted one carries Asha's token, so the cloud's person is checked as well.
      const verifier = await keyValueStore.get(LOCAL_UNLOCK);
      confirmation.answer(answer);
      await settle();
      expect(who(session)).toBe('Baraka');
      expect(cloudAuth.currentUser()?.uid).toBe(baraka.authUid);
      expect(await keyValueStore.get(LOCAL_UNLOCK)).toBe(verifier);
    },
  );
});

test('a slow answer that the last person was idle does not lock the next one', async () => {
  const session = await signedIn();
  const answer = lateReply();
  service.replies['/shops/categories'] = answer.reply;
  // Sent in Asha's time and not awaited yet; its refusal has to be tied to her session and not to
  // the one open when it arrives.
  const asked = apiRequest('/shops/categories');
  await session.signOut();
  await signIn(session, baraka);
  answer.answer(refused('SESSION_INACTIVITY_EXPIRED'));
  await expect(asked).rejects.toThrow();
  expect(who(session)).toBe('Baraka');
});

// The columns are the answer to the change, the answer when the new PIN is tried, the message told
// and the PIN that the device accepts. A lost change is settled by trying 5678: accepted means
// changed, refused means that 4821 still holds. If that gets lost too, the device keeps neither,
// and the person is told that it is unknown.
test.each<[string, change: Reply, newPin: Reply, told: string | null, opensDevice: string | null]>([
  ['was changed', ok({ customToken: asha.authUid }), 'no network', null, '5678'],
  ['was changed, but the answer got lost', 'no network', ok({ customToken: asha.authUid }), null, '5678'],
  ['never reached the service', 'no network', refused('INVALID_PIN'), 'Network request failed', '4821'],
  ['may have changed', 'no network', 'no network', localizedCopy('session.pinChangeUnknown'), null],
  ['was refused', refused('INVALID_PIN'), ok(), 'INVALID_PIN', '4821'],
])(
  'a PIN that %s: the person hears so, stays, and the device knows',
  async (_, change, newPin, told, pin) => {
    const session = await signedIn();
    service.replies['/pin-auth/change'] = change;
    service.replies['/pin-auth/reauthenticate'] = newPin;
    const pins = { currentPin: '4821', newPin: '5678', confirmPin: '5678' };
    const changed = changeAccountPin(pins, asha).then(
      () => null,
      (error: Error) => error.message,
    );
    expect(await changed).toBe(told);
    expect(who(session)).toBe('Asha');
    // Where no PIN is expected to open, the new one is tried, and "missing" shows that there is
    // nothing to check against.
    const opened = await verifyLocalTrustedDeviceUnlock(pin ?? '5678', asha.id);
    expect(opened.status).toBe(pin ? 'verified' : 'missing');
  },
);

test.each(['agent-work', 'messages-inbox'])(
  'logging out takes what the device keeps as %s with it',
  async (name) => {
    const session = await signedIn();
    const key = `@vumaro/${name}/v1/${asha.id}`;
    await keyValueStore.set(key, '{}');
    await session.signOut();
    expect(await keyValueStore.get(key)).toBeNull();
  },
);

test('logging out while the lock is still being written leaves no lock behind for the next person', async () => {
  const session = await signedIn();
  jest.setSystemTime(Date.now() + 8 * HOUR);
  // Taken before the spy replaces it, so that the slow version can still write; calling
  // keyValueStore.set there would call itself.
  const { set } = keyValueStore;
  const slowStore = jest.spyOn(keyValueStore, 'set').mockImplementation(async (key, value) => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    await set(key, value);
  });
  session.handleTouchStart();
  // Not awaited yet: the slow writes wait on the fake clock, which moves only with the settle
  // below.
  const leaving = session.signOut();
  await settle(1000);
  await leaving;
  slowStore.mockRestore();
  expect(who(session)).toBe('nobody');
  expect(await keyValueStore.get('vumaro.auth.session-lock.v1')).toBeNull();
});

test('neither a PIN nor a token is kept in the clear', async () => {
  const session = await lockedAfterIdling();
  await session.unlockInactiveSession('4821');
  await settle();
  const kept = await keyValueStore.getMany(await keyValueStore.keys());
  // Guards the check below, which an empty storage would pass as well.
  expect(kept.length).toBeGreaterThan(3);
  // The word boundaries keep a 4821 inside a longer run of letters or digits from counting as the
  // PIN.
  expect(kept.join('\n')).not.toMatch(/\b4821\b|token-of/);
});
