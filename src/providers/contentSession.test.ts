/*
 * Plays whole runs of the app against one ContentSession at a time and checks what it then shows.
 * Service, sign-in and live documents are doubles that read the variables below at each call, so a
 * test steers them by assignment, even in the middle of a run. The key-value store is emptied
 * before each test but not between two starts within one, which is what makes a second start a
 * restart. Built-in Swahili shows ENDELEA for the key, English CONTINUE; other words come from a
 * published bundle.
 */
import { markExplicitCmsLocaleSelection } from '@/api/content';
import { cmsText } from '@/content/cmsBundle';
import { localizedCopy, setLocalizedCopyLocale } from '@/content/localizedCopy';
import type { CloudUser } from '@/platform/cloudAuth';
import { keyValueStore } from '@/platform/keyValueStore';
import { publishedBundle } from '@/testing/publishedBundle';

import { ContentSession } from './contentSession';

const KEY = 'common.actions.continue';

/**
 * Jest lifts the mock factories above the imports and lets them name only outer variables that
 * begin with "mock". They touch these objects inside functions, because the objects do not exist
 * yet when the factories run.
 */
const mockService: { answer(path: string, options?: { body?: string }): unknown } = { answer: () => ({}) };
const mockSignIn: { user: CloudUser | null; listener(user: CloudUser | null): void } = {
  user: null,
  listener: () => {},
};
const mockDocuments: Record<string, object> = {};

jest.mock('@/platform/nativeSha256', () => ({ nativeSha256: async () => null }));
jest.mock('@/api/core/client', () => ({
  apiRequest: async (path: string, options?: { body?: string }) => mockService.answer(path, options),
}));
jest.mock('@/platform/liveDocuments', () => ({
  liveDocuments: { get: async (_collection: string, id: string) => mockDocuments[id] ?? null },
}));
jest.mock('@/platform/cloudAuth', () => ({
  cloudAuth: {
    currentUser: () => mockSignIn.user,
    onStateChanged(listener: (user: CloudUser | null) => void) {
      // Only the latest listener is kept, so a sign-in reaches the session that was started last.
      // It is called at once, so each start already passes through the sign-in path, with null
      // when nobody is signed in.
      mockSignIn.listener = listener;
      listener(mockSignIn.user);
      return () => {};
    },
  },
}));

/** The service's side: what is published in each language, and the account of whoever is signed in. */
let published: Record<string, unknown>;
let account: { preferredLanguage: string };
let offline: boolean;
let stop = () => {};

beforeEach(async () => {
  published = {};
  account = { preferredLanguage: 'sw' };
  offline = false;
  mockSignIn.user = null;
  setLocalizedCopyLocale('sw');
  await keyValueStore.removeMany(await keyValueStore.keys());
  mockService.answer = (path, options) => {
    if (offline) throw new Error('network error');
    if (path === '/accounts/session') return account;
    // The reply is the changed account itself, so the session finds its choice confirmed and may
    // clear it.
    if (path === '/accounts/me/preferences') return Object.assign(account, JSON.parse(options?.body ?? '{}'));
    const locale = new URLSearchParams(path.split('?')[1]).get('locale') ?? '';
    // Every other path counts as a request for texts. A promise put into published is awaited by
    // the async apiRequest, which lets a test hold an answer back.
    return published[locale] ?? { notModified: true };
  };
});

afterEach(() => stop());

/** Starts the app anew and waits until it has settled. */
async function start() {
  stop();
  const session = new ContentSession();
  stop = session.start();
  await settled();
  return session;
}

async function signIn(uid: string) {
  // The user is set before the listener hears of it, so that currentUser() gives the same answer.
  mockSignIn.user = { uid, phoneNumber: null };
  mockSignIn.listener(mockSignIn.user);
  await settled();
}

/**
 * Needs real timers: under fake ones this promise stays open until somebody advances the clock.
 */
const settled = () => new Promise((done) => setTimeout(done, 30));
const shown = (session: ContentSession) => cmsText(session.snapshot().bundle, KEY);

test('a published text replaces the built-in one and is still there offline after a restart', async () => {
  published.sw = publishedBundle('sw', 2, { [KEY]: 'TWENDE' });
  expect(shown(await start())).toBe('TWENDE');
  offline = true;
  expect(shown(await start())).toBe('TWENDE');
});

test('news does not wait for a slow answer about the account', async () => {
  published.sw = publishedBundle('sw', 2, { [KEY]: 'TWENDE' });
  mockSignIn.user = { uid: 'amina', phoneNumber: null };
  const { answer } = mockService;
  // The account's answer never comes, so this passes only because the session also refreshes
  // before it asks the account.
  mockService.answer = (path, options) =>
    path === '/accounts/session' ? new Promise(() => {}) : answer(path, options);
  expect(shown(await start())).toBe('TWENDE');
});

test.each([
  ['older', publishedBundle('sw', 1, { [KEY]: 'BAYA' })],
  ['damaged', { ...publishedBundle('sw', 3, { [KEY]: 'BAYA' }), checksum: '0' }],
  ['foreign', publishedBundle('en', 3, { [KEY]: 'BAYA' })],
])('a %s bundle changes nothing, now or after a restart', async (_kind, bundle) => {
  // Version 2 is stored first. Version 1 then fails by age, while the other two carry version 3
  // and can fail only by checksum or language.
  published.sw = publishedBundle('sw', 2, { [KEY]: 'TWENDE' });
  await start();
  published.sw = bundle;
  expect(shown(await start())).toBe('TWENDE');
  // The second restart would show a bundle that had been refused on screen but stored all the
  // same.
  expect(shown(await start())).toBe('TWENDE');
});

test('texts that were damaged on the device give way to the built-in ones', async () => {
  published.sw = publishedBundle('sw', 2, { [KEY]: 'TWENDE' });
  await start();
  const stored = 'vumaro:cms:bundle:v2:sw';
  // One letter changes and the length stays, so only a check of the content can notice it. Being
  // offline keeps a fresh copy from hiding the damage.
  await keyValueStore.set(stored, (await keyValueStore.get(stored))!.replace('TWENDE', 'TWENDX'));
  offline = true;
  expect(shown(await start())).toBe('ENDELEA');
});

test('only the last of two quick choices speaks, and the next start speaks it too', async () => {
  published.fr = publishedBundle('fr', 1, { [KEY]: 'ALLER' });
  const session = await start();
  // Both calls raise the epoch before either waits: English holds 1, French 2. English then finds
  // 2, and neither speaks nor saves its locale.
  await Promise.all([session.setLocale('en'), session.setLocale('fr')]);
  expect([session.snapshot().locale, shown(session), localizedCopy('country.TZ')]).toEqual([
    'fr',
    'ALLER',
    'TANZANIE',
  ]);
  expect((await start()).snapshot().locale).toBe('fr');
});

test('the first switch to French waits for its texts, but not for ever', async () => {
  const session = await start();
  const spoken = () => [localizedCopy('country.TZ'), shown(session)];
  let answer = (_reply: unknown) => {};
  published.fr = new Promise((resolve) => (answer = resolve));
  // Only now, since start() waits in real time.
  jest.useFakeTimers();
  try {
    // Awaiting this would hang, as the switch needs the clock that is advanced below.
    void session.setLocale('fr');
    await jest.advanceTimersByTimeAsync(2_900);
    expect(spoken()).toEqual(['TANZANIA', 'ENDELEA']);
    await jest.advanceTimersByTimeAsync(200);
    expect(spoken()).toEqual(['TANZANIE', 'CONTINUE']);
    answer(publishedBundle('fr', 1, { [KEY]: 'ALLER' }));
    await jest.advanceTimersByTimeAsync(0);
    expect(spoken()).toEqual(['TANZANIE', 'ALLER']);
  } finally {
    jest.useRealTimers();
  }
});

test('an answer for the old language that comes after the switch is dropped', async () => {
  let answerLate = (_reply: unknown) => {};
  published.sw = new Promise((answer) => (answerLate = answer));
  const session = await start();
  await session.setLocale('en');
  // Version 9 rules out age as the reason for dropping it: the refresh was begun for the Swahili
  // bundle, which is no longer the one shown.
  answerLate(publishedBundle('sw', 9, { [KEY]: 'TWENDE' }));
  await settled();
  expect(shown(session)).toBe('CONTINUE');
});

test('a language chosen while signed out goes to the account; else the account decides', async () => {
  const session = await start();
  await markExplicitCmsLocaleSelection('fr');
  await session.setLocale('fr');
  await signIn('amina');
  expect(account.preferredLanguage).toBe('fr');

  // Signing in as amina cleared the stored choice, so this account's language is followed. The app
  // does not speak Portuguese and takes English instead.
  account = { preferredLanguage: 'pt' };
  await signIn('baraka');
  expect(session.snapshot().locale).toBe('en');
});

test('a choice that the account has not taken is offered again at the next sign-in', async () => {
  await markExplicitCmsLocaleSelection('fr');
  const session = await start();
  await session.setLocale('fr');
  // The handover fails here, and the choice is cleared only after the account confirms it, so the
  // second sign-in finds it again.
  offline = true;
  await signIn('amina');
  expect(session.snapshot().locale).toBe('fr');
  offline = false;
  await signIn('amina');
  expect(account.preferredLanguage).toBe('fr');
});

test('switches that were written wrongly stand at their defaults; the notice speaks the language', async () => {
  // Only true booleans count as switches: 'yes' leaves blockApp false and the text 'false' leaves
  // disputes true, while the real true of maintenanceMode is taken.
  mockDocuments.maintenance_notice = { enabled: true, blockApp: 'yes', severity: 'critical', title: 'Hi' };
  mockDocuments.feature_flags = { maintenanceMode: true, disputes: 'false' };
  const { maintenance, featureFlags } = (await start()).snapshot().content;
  expect({ ...maintenance }).toMatchObject({
    enabled: true,
    blockApp: false,
    severity: 'warning',
    title: 'Matengenezo ya Mfumo',
  });
  expect(featureFlags).toMatchObject({ maintenanceMode: true, disputes: true, webAppEnabled: false });
});
