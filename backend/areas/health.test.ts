/*
 * Drives the health routes over a running test backend as two signed-in people, and checks that
 * records stay apart, bad input is refused, the switch closes the area, reminders keep their days
 * and the shop lists follow the products. The backend is shared by all tests; before each one its
 * data is reset and both people sign in again, so no test builds on another. Settings, products
 * and the clock are changed through the control routes.
 */
import type { HealthSummary } from '@/api/health';
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

let backend: Backend;
let client: TestClient;
let amina: Record<string, string>;
let wanjiru: Record<string, string>;

beforeAll(async () => {
  // Takes the client out and leaves the rest, with its close method, as the backend. The outer
  // parentheses are needed, or the brace would open a block.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(async () => {
  // The reset goes first, so that the sign-ins below belong to the fresh data.
  await client.call('POST', '/controls/reset');
  ({ amina, wanjiru } = await client.signInAll(['amina', 'wanjiru']));
});

const call = (who: Record<string, string>, method: string, path: string, body?: object) =>
  client.call(method, `/api/health${path}`, body, who);
const summaryOf = async (who: Record<string, string>): Promise<HealthSummary> =>
  (await call(who, 'GET', '/summary')).body.summary;

test('everybody has a record of their own, and deletes nobody else’s', async () => {
  await call(wanjiru, 'POST', '/cycles/start', {});
  // Weights keep one decimal, so 61.25 is read back as 61.3.
  await call(wanjiru, 'POST', '/weights', { weightKg: 61.25 });
  const aminas = await summaryOf(amina);
  // This person has several cycles from the start. A mix-up with the other record, which holds a
  // single one, would show in either direction.
  expect(aminas.cycles.length).toBeGreaterThan(3);
  expect(await summaryOf(wanjiru)).toMatchObject({
    cycleInsights: { currentCycleDay: 1 },
    weights: [{ weightKg: 61.3 }],
  });

  // After deletion the summary still answers, empty and with a null height, and the other person's
  // cycle is untouched.
  await call(amina, 'DELETE', '/data');
  expect(await summaryOf(amina)).toMatchObject({ cycles: [], weights: [], profile: { heightCm: null } });
  expect((await summaryOf(wanjiru)).cycles).toHaveLength(1);
});

test('what cannot be is refused, and changes nothing', async () => {
  // Each call has one fault of its own: a day that February lacks, a weight sent as text, a height
  // below the range, an unknown mode, a set of switches with four missing, and an unknown area.
  const refusals = await Promise.all([
    call(wanjiru, 'POST', '/cycles/historical', { startDate: '2026-02-30' }),
    call(wanjiru, 'POST', '/weights', { weightKg: '61' }),
    call(wanjiru, 'PATCH', '/profile', { heightCm: 90 }),
    call(wanjiru, 'PATCH', '/profile', { fertilityMode: 'none' }),
    call(wanjiru, 'PATCH', '/profile', { notificationPreferences: { ovulation: true } }),
    call(wanjiru, 'GET', '/wellness-products?area=all'),
  ]);
  expect(refusals.map(({ status }) => status)).toEqual([400, 400, 400, 400, 400, 400]);
  // Index 2 is the height of 90, which falls below the lower bound of 100.
  expect(refusals[2]?.body.message).toBe('Urefu uwe kati ya cm 100 na 250.');
  // The 404 shows that the refused calls did not even leave an empty record behind.
  expect((await client.call('GET', '/controls/documents/health_records/wanjiru')).status).toBe(404);
});

test('nothing of the area is answered while it is switched off', async () => {
  await client.call('PATCH', '/controls/documents/settings/service_controls', { zuzoRuzavEnabled: false });
  const answers = await Promise.all([
    call(amina, 'GET', '/summary'),
    call(amina, 'POST', '/cycles/start', {}),
    call(amina, 'GET', '/library'),
  ]);
  // Reading, writing and the library are refused alike.
  expect(answers.map(({ body }) => body.code)).toEqual(Array(3).fill('HEALTH_DISABLED'));
});

test('reminders come on their day, to those who want them, and are gone with the record', async () => {
  // The five switches have to be sent together, so each test person starts from all off and turns
  // on only the named ones.
  const off = {
    fertileWindow: false,
    ovulation: false,
    expectedPeriod: false,
    pregnancyWeek: false,
    weightCheckIn: false,
  };
  const remindOf = (who: Record<string, string>, ...names: string[]) =>
    call(who, 'PATCH', '/profile', {
      notificationPreferences: { ...off, ...Object.fromEntries(names.map((name) => [name, true])) },
    });
  // A day is 86,400,000 milliseconds; days(8) moves the backend's clock and waits for nothing.
  const days = (count: number) => client.call('POST', '/controls/clock', { advanceMs: count * 86_400_000 });
  const notices = async () =>
    (await client.records('notifications'))
      .filter(({ type }: { type: string }) => type.startsWith('health_'))
      .map(({ userId, type }: { userId: string; type: string }) => `${userId} ${type}`);

  await call(wanjiru, 'POST', '/cycles/start', {});
  await remindOf(wanjiru, 'fertileWindow', 'expectedPeriod');
  await remindOf(amina, 'weightCheckIn');
  // Eight days in, the weekly weighing is due, but the cycle begun at the start is not yet at its
  // fertile window.
  await days(8);
  expect(await notices()).toEqual(['amina health_weight_checkin']);
  // Now 28 days have passed since the period began, so both notices of the cycle have come, in
  // this order.
  await days(20);
  expect((await notices()).filter((one: string) => one.startsWith('wanjiru'))).toEqual([
    'wanjiru health_fertile_window',
    'wanjiru health_expected_period',
  ]);

  // By now the PIN would be asked for.
  await call((await client.signIn(PHONES.amina)).headers, 'DELETE', '/data');
  // Two more weeks would bring new weight reminders if the wish for them had outlived the record.
  // The empty list covers those and the deleted old ones.
  await days(14);
  expect((await notices()).filter((one: string) => one.startsWith('amina'))).toEqual([]);
});

test('the library holds what buyers can have now, and recommendations are what administrators have placed', async () => {
  const names = async (path: string) =>
    (await call(amina, 'GET', path)).body.products.map(({ id }: { id: string }) => id);
  const change = (id: string, fields: object) =>
    client.call('PATCH', `/controls/documents/products/${id}`, fields);

  expect(await names('/library?limit=2&topic=uzazi')).toEqual(['book-cycle', 'book-pregnancy']);
  // The two books drop out for different reasons: one is switched off, the other has its digital
  // setup unfinished.
  await change('book-cycle', { isActive: false });
  await change('book-pregnancy', { digitalConfigurationStatus: 'PENDING' });
  expect(await names('/library?topic=uzazi')).toEqual([]);
  const { topics } = (await call(amina, 'GET', '/library')).body;
  expect(topics).toContainEqual({ id: 'uzito', label: 'Uzito' });
  // A topic without a book left disappears from the choice as well.
  expect(topics).not.toContainEqual(expect.objectContaining({ id: 'uzazi' }));

  expect(await names('/wellness-products?area=weight')).toEqual(['scale', 'rope']);
  // The new list replaces the old placement, so the rope leaves the weight area.
  await change('rope', { healthPromotionPlacements: ['fertility_wellness'] });
  expect(await names('/wellness-products?area=weight')).toEqual(['scale']);

  await client.call('PATCH', '/controls/documents/settings/digital_products', { featureEnabled: false });
  // A closed library is answered with empty lists, not refused like the switched-off area.
  expect((await call(amina, 'GET', '/library')).body).toMatchObject({
    commerceEnabled: false,
    topics: [],
    products: [],
  });
});
