/*
 * Runs the app's own API functions against a backend started for this run, to check that both
 * sides still agree. The modules are loaded only after their platform parts are replaced, so that
 * they call the test server and keep their stored values in memory. A person signs in by redeeming
 * a handoff code from the test controls; then a call is made and its answer compared. The backend,
 * its records and the signed-in person are shared by the tests, so what one changes the next one
 * finds.
 */
import { DEMO_PANEL_PASSWORD } from './seeds/accounts';
import type { Backend } from './server';
import { startForTest, type TestClient } from './testClient';

/**
 * Types alone: these imports vanish when compiled, so they load no module before the replacements
 * are in place.
 */
type Calls = typeof import('@/api/adminShops') &
  typeof import('@/api/businessHandoff') &
  typeof import('@/api/courseModeration') &
  typeof import('@/api/courses') &
  typeof import('@/api/partners') &
  typeof import('@/api/shops') &
  typeof import('@/api/support');

let backend: Backend;
let client: TestClient;
let calls: Calls;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
  const items = new Map<string, string>();
  // Answers null for a key that was never set, and leaves the service name out of account.
  const secureStore = {
    get: async (key: string) => items.get(key) ?? null,
    set: async (key: string, _service: string, value: string) => void items.set(key, value),
    remove: async (key: string) => void items.delete(key),
  };
  // The address is known only once the server runs. doMock, unlike mock, is not hoisted, so it can
  // use that value, but it affects only modules required after it.
  jest.doMock('@/platform/backendAddress', () => ({ backendAddress: client.url }));
  jest.doMock('@/platform/secureStore', () => ({ secureStore }));
  jest.doMock('@/platform/appVersion', () => ({ appVersion: '1.0.0' }));
  jest.doMock('@/platform/uploadFile', () => ({}));
  jest.doMock('@/api/core/prepareImage', () => ({}));
  calls = {
    ...require('@/api/adminShops'),
    ...require('@/api/businessHandoff'),
    ...require('@/api/courseModeration'),
    ...require('@/api/courses'),
    ...require('@/api/partners'),
    ...require('@/api/shops'),
    ...require('@/api/support'),
  };
});
afterAll(() => backend.close());

const handoffTo = async (userId: string) =>
  (await client.call('POST', '/controls/handoffs', { userId })).body.code as string;

/** Signs in as that person, as somebody who comes from VUBusiness. */
const comeAs = async (userId: string) => calls.redeemVumaroBusinessWebHandoff(await handoffTo(userId));

/**
 * Passes when at least one entry has the member with a value other than null or undefined; an
 * empty list fails.
 */
const anyOf = (member: string) =>
  expect.arrayContaining([expect.objectContaining({ [member]: expect.anything() })]);

/** These have no screen, so nothing else would show that app and service no longer understand each other. */
test.each<[name: string, who: string, call: () => Promise<unknown>, answer: unknown]>([
  [
    'getShopsContent',
    'amina',
    () => calls.getShopsContent(),
    expect.objectContaining({ disabledDialogTitle: expect.stringMatching(/./) }),
  ],
  [
    'getCourseCategoryOverview',
    'amina',
    () => calls.getCourseCategoryOverview(),
    { categories: anyOf('courseCount') },
  ],
  ['attributeReferral', 'wanjiru', () => calls.attributeReferral('BEST1'), { attributed: true }],
  ['adminGetShops', 'rehema', () => calls.adminGetShops(), anyOf('storeType')],
  ['adminGetShopProducts', 'rehema', () => calls.adminGetShopProducts(), anyOf('price')],
  ['listPreloginSupportCases', 'rehema', () => calls.listPreloginSupportCases(), anyOf('ticketNumber')],
  [
    'adminGetCourseReview',
    'rehema',
    () => calls.adminGetCourseReview('upishi'),
    expect.objectContaining({ course: expect.objectContaining({ id: 'upishi', status: 'PUBLISHED' }) }),
  ],
  [
    'adminIssueCoursePlayback',
    'rehema',
    () => calls.adminIssueCoursePlayback('upishi', 'bei'),
    expect.objectContaining({ lessonId: 'bei', url: expect.stringContaining('http') }),
  ],
  [
    'adminUnpublishCourse',
    'rehema',
    async () => {
      // Changes the shared backend: the review row above expects PUBLISHED and must run before
      // this one. The course is read again, so the stored state is compared and not the reply to
      // the change.
      await calls.adminUnpublishCourse('upishi', 'Maudhui yanapotosha');
      return (await calls.adminGetCourseReview('upishi')).course;
    },
    expect.objectContaining({ status: 'DRAFT', policyReason: 'Maudhui yanapotosha' }),
  ],
])('%s is answered', async (_name, who, call, answer) => {
  await comeAs(who);
  if (who === 'rehema') {
    // Required here and not imported at the top, so that it shares the replaced modules and the
    // session with the calls under test.
    const { panelToken, expiresAt } = await require('@/api/adminPanel').unlockAdminPanel(DEMO_PANEL_PASSWORD);
    require('@/api/core/adminPanelSession').setAdminPanelSession(panelToken, expiresAt);
  }
  expect(await call()).toEqual(answer);
});

test('a link from VUBusiness signs in once, for five minutes, and nobody who needs more than it shows', async () => {
  const { cloudAuth } = require('@/platform/cloudAuth');
  // Turns both outcomes into a text to compare: the uid after success, else the error's code or
  // message.
  const redeem = (code?: string) =>
    calls.redeemVumaroBusinessWebHandoff(code).then(
      () => cloudAuth.currentUser().uid,
      (error) => error.code ?? error.message,
    );
  const code = await handoffTo('baraka');
  expect(await redeem(` ${code} `)).toBe('uid-baraka');
  expect(await redeem(code)).toBe('WEB_HANDOFF_INVALID');
  expect(await redeem(await handoffTo('rashidi'))).toBe('PIN_REQUIRED');
  // Issued before the clock moves: 5 * 60,000 ms later its time is already over.
  const late = await handoffTo('amina');
  await client.call('POST', '/controls/clock', { advanceMs: 5 * 60_000 });
  expect(await redeem(late)).toBe('WEB_HANDOFF_INVALID');

  const sent = async () =>
    (await client.call('GET', '/controls/calls?path=/internal/vumaro-identity')).body.calls.length;
  const before = await sent();
  // Without this, a path that matches no call would give 0 before and after, and the comparison
  // below would prove nothing.
  expect(before).toBeGreaterThan(0);
  // Missing, too short, too long, and 41 characters with a dot: these get a different code from
  // the service's refusal, and the unchanged count shows that they were never sent.
  for (const wrong of [undefined, 'x'.repeat(39), 'x'.repeat(121), `${'x'.repeat(40)}.`]) {
    expect(await redeem(wrong)).toBe('VUMARO_WEB_HANDOFF_INVALID');
  }
  expect(await sent()).toBe(before);
  // Refused codes leave the earlier sign-in as it was.
  expect(cloudAuth.currentUser().uid).toBe('uid-baraka');
});
