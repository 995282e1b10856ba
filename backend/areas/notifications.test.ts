/*
 * Drives a test backend through its HTTP routes and checks notices, shop recommendations and
 * celebration offers. One backend and one set of signed-in headers are made before the first test
 * and shared by the tests, so the stored data is reset before each of them. Requests go through
 * `as`, which adds a person's headers, while `noticesOf` reads the stored records through a
 * control route and so shows anybody's notices without acting as that person.
 */
import type { CelebrationEligibility } from '@/api/celebrations';
import type { ShopProduct } from '@/api/shops';

import type { NotificationRecord } from '../core/notify';
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

const PEOPLE = ['amina', 'baraka', 'emmanuel', 'grace'] as const;
type Person = (typeof PEOPLE)[number];

const DAY = 24 * 3600_000;

let backend: Backend;
let client: TestClient;
let headers: Record<Person, Record<string, string>>;

beforeAll(async () => {
  // The client is split off and the rest stays in `backend`, whose `close` ends the run. The
  // parentheses are needed because a statement that starts with a brace would be read as a block.
  ({ client, ...backend } = await startForTest());
  headers = await client.signInAll(PEOPLE);
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

const as = (person: Person, method: string, path: string, body?: object) =>
  client.call(method, `/api${path}`, body, headers[person]);

async function noticesOf(person: Person): Promise<NotificationRecord[]> {
  const { body } = await client.call('GET', '/controls/documents/notifications');
  return (body.documents as NotificationRecord[]).filter(({ userId }) => userId === person);
}

test('people mark and delete their own notices, and nobody else’s', async () => {
  const [notice] = await noticesOf('baraka');
  // A notice of somebody else answers 404, not 403, so the reply does not give away that the id
  // exists.
  expect((await as('amina', 'POST', `/notifications/${notice?.id}/read`, {})).status).toBe(404);
  await as('amina', 'POST', '/notifications/read-all', {});
  expect((await noticesOf('amina')).every(({ read }) => read)).toBe(true);
  expect((await noticesOf('baraka')).some(({ read }) => !read)).toBe(true);
  await as('amina', 'DELETE', '/notifications');
  expect(await noticesOf('amina')).toEqual([]);
  expect((await noticesOf('baraka')).length).toBeGreaterThan(0);
});

test('earlier notices speak the language that their reader has chosen since', async () => {
  // Fetched anew at each call, so that the titles can be compared before and after the change of
  // language.
  const titles = async () => (await noticesOf('amina')).map(({ title }) => title);
  expect(await titles()).toContain('Mzigo wako umetumwa');
  await as('amina', 'PATCH', '/accounts/me/preferences', { preferredLanguage: 'fr' });
  expect(await titles()).toContain('Votre colis est en route');
  expect(await titles()).not.toContain('Mzigo wako umetumwa');

  await as('baraka', 'PATCH', '/accounts/me/preferences', { preferredLanguage: 'fr' });
  // "66,500 TZS" would be 66 shillings and a half.
  const messages = (await noticesOf('baraka')).map(({ message }) => message).join();
  // `\s` also matches no-break spaces, which French number formats put between groups of digits.
  expect(messages).toMatch(/\d\s\d{3} TZS/);
  expect(messages).not.toMatch(/\d,\d/);
});

test('recommendations leave out what was shown, and what the person sells', async () => {
  const recommended = async (person: Person, query = '') =>
    ((await as(person, 'GET', `/shops/recommendations?limit=8${query}`)).body.products as ShopProduct[]).map(
      ({ id }) => id,
    );
  const [first, second] = await recommended('amina');
  // The first answer feeds the second request: what has just been shown must not come back.
  const next = await recommended('amina', `&exclude=${first},${second}`);
  expect(next).not.toContain(first);
  expect(next).not.toContain(second);
  expect(await recommended('baraka')).not.toContain('phone');
});

test('a welcome comes at the first visit and after days away, and is offered until it has been shown', async () => {
  const ask = async (person: Person) => {
    const { body } = await as(person, 'POST', '/settings/celebrations/dashboard-eligibility', {
      platform: 'android',
    });
    return body as CelebrationEligibility;
  };
  const show = (person: Person, id = '') =>
    as(person, 'POST', `/settings/celebrations/events/${id}/acknowledge`, { status: 'shown' });

  const first = await ask('grace');
  expect(first).toMatchObject({ eligible: true, context: 'dashboard_first_time' });
  // Asking again does not use up the offer. The same event id returns until somebody acknowledges
  // it.
  expect((await ask('grace')).experienceEventId).toBe(first.experienceEventId);
  expect((await show('amina', first.experienceEventId)).status).toBe(404);
  await show('grace', first.experienceEventId);
  expect((await ask('grace')).eligible).toBe(false);

  // Moves the backend's clock on by three days without waiting. Grace then signs in again, and her
  // new headers replace the old ones for the calls that follow.
  await client.call('POST', '/controls/clock', { advanceMs: 3 * DAY });
  headers.grace = (await client.signIn(PHONES.grace)).headers;
  const back = await ask('grace');
  expect(back).toMatchObject({ eligible: true, context: 'dashboard_returning' });
  await show('grace', back.experienceEventId);
  expect((await ask('grace')).eligible).toBe(false);
});

test('a secured payment is celebrated once, with its buyer only', async () => {
  const ask = async (person: Person, transaction: string) =>
    (await as(person, 'POST', `/settings/celebrations/payment-eligibility/${transaction}`, {})).body;
  // As if it had been paid just now.
  await client.call('DELETE', '/controls/documents/celebrations/payment-VMDEMO001');
  const offered = await ask('amina', 'VMDEMO001');
  expect(offered).toMatchObject({ eligible: true, trustedPayment: true });
  // The same transaction is offered to Amina but not to Baraka, so what counts is who asks, not
  // only that the payment is secured.
  expect((await ask('baraka', 'VMDEMO001')).eligible).toBe(false);
  expect((await ask('amina', 'VMDEMO009')).trustedPayment).toBe(false);
  await as('amina', 'POST', `/settings/celebrations/events/${offered.experienceEventId}/acknowledge`, {
    status: 'shown',
  });
  expect((await ask('amina', 'VMDEMO001')).eligible).toBe(false);
});
