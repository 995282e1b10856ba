/*
 * Runs the settings routes against a running test backend and checks that what an administrator
 * sets shows in what people get. One backend serves all the tests and is reset before each, so a
 * test may change stored records freely. The /controls paths prepare a state by editing documents,
 * moving the clock or resetting the service, while the /api paths are what is tested. The checks
 * cover service switches, shop rent, refused changes, launch mode, text bundles, currency and the
 * clean-up of old files.
 */
import { cmsText, validateBundle } from '@/content/cmsBundle';
import { allOperatorTexts } from '@/content/operatorTexts';
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

// Jest lifts this above the imports, so the modules they load already get a digest that resolves
// to null.
jest.mock('@/platform/nativeSha256', () => ({ nativeSha256: async () => null }));

let backend: Backend;
let client: TestClient;
beforeAll(async () => {
  // client is taken out and the rest of the result becomes backend. The outer parentheses are
  // needed, as a statement cannot begin with a destructuring brace.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

const administrator = async () => client.openPanel((await client.signIn(PHONES.rehema)).headers);

test('what an administrator switches off is off wherever the app asks', async () => {
  const admin = await administrator();
  // The trial of 0 days matters: it must be stored as a value and not taken for a missing one.
  const off = { vumaroShopsEnabled: false, wholesaleMarketplaceVisible: false, shopTrialDays: 0 };
  const { body } = await client.call('PATCH', '/api/settings/service-controls', off, admin);
  expect(body.controls).toMatchObject({ ...off, tesokaEnabled: true });
  expect(body.controls).not.toHaveProperty('digitalProductsEnabled');

  const ask = async (path: string) => (await client.call('GET', `/api/settings/${path}`)).body;
  expect(await ask('shops-service-status')).toEqual({ vumaroShopsEnabled: false });
  expect(await ask('marketplace-feature-status')).toMatchObject({ wholesaleMarketplaceVisible: false });
  const availability = await ask('feature-availability');
  expect(availability).toMatchObject({ vumaroShopsEnabled: false, wholesaleMarketplaceVisible: false });
});

test('a service that an administrator switches off refuses people at once, and serves them again after', async () => {
  const admin = await administrator();
  const { headers: amina } = await client.signIn(PHONES.amina);
  const { headers: baraka } = await client.signIn(PHONES.baraka);
  const set = (name: string, on: boolean) =>
    client.call('PATCH', '/api/settings/service-controls', { [name]: on }, admin);
  // Set on the stored document, since the service-controls route refuses sellerPayoutMode, as a
  // case further down shows.
  await client.call('PATCH', '/controls/documents/settings/seller_payouts', { sellerPayoutMode: 'manual' });
  // Read while the wholesale market is still on, because one row below needs the id of a product
  // from it.
  const { products } = (
    await client.call('GET', '/api/shops/catalog/products?marketType=WHOLESALE', undefined, amina)
  ).body;

  const ENQUIRY = '/chats/product-enquiries/enquiry-basket-amina';
  const order = { source: 'manual', transactionType: 'product', amount: 20_000, total: 1 };
  // Each row holds a switch, the code expected while it is off, and a request that should run into
  // it. The bodies need not be complete, since the test looks for the switch's own code and
  // nothing more.
  const uses: [name: string, code: string, method: string, path: string, body?: object][] = [
    ['tesokaEnabled', 'SERVICE_DISABLED', 'POST', '/transactions', order],
    ['zuzoRuzavEnabled', 'HEALTH_DISABLED', 'GET', '/health/summary'],
    ['paymentsEnabled', 'PAYMENTS_DISABLED', 'POST', '/payments/initiate', { transactionId: 'VMDEMO011' }],
    ['payoutsEnabled', 'PAYOUTS_PAUSED', 'POST', '/seller-earnings/withdrawals', { requestedAmount: 1 }],
    ['partnerProgramEnabled', 'PARTNER_PROGRAM_DISABLED', 'POST', '/partners/withdrawals', { amount: 1 }],
    ['registrationsEnabled', 'REGISTRATIONS_DISABLED', 'POST', '/pin-auth/register', {}],
    [
      'vumaroDeliveryEnabled',
      'DELIVERY_SERVICE_DISABLED',
      'POST',
      '/deliveries',
      { transactionId: 'VMDEMO002' },
    ],
    ['vumaroShopsEnabled', 'VUMARO_SHOPS_DISABLED', 'GET', '/shops/categories'],
    ['wholesaleMarketplaceEnabled', 'PRODUCT_NOT_FOUND', 'GET', `/shops/products/${products[0].id}`],
    ['onlineCourseMarketplaceEnabled', 'ONLINE_COURSES_DISABLED', 'GET', '/courses/market'],
    [
      'transactionChatEnabled',
      'CHAT_CLOSED',
      'POST',
      '/chats/transactions/VMDEMO001/messages',
      { body: 'Habari' },
    ],
    ['productEnquiryChatEnabled', 'CHAT_CLOSED', 'POST', `${ENQUIRY}/messages`, { body: 'Habari' }],
    ['usersCanCreateShops', 'SHOPS_NOT_OPEN', 'POST', '/shops/applications', {}],
    ['disputesEnabled', 'SERVICE_DISABLED', 'POST', '/disputes', {}],
    ['supportEnabled', 'SERVICE_DISABLED', 'POST', '/support/cases', {}],
    ['notificationsEnabled', 'SERVICE_DISABLED', 'POST', '/notifications/register-token', {}],
  ];
  // A switch that closes nothing would be a button without an effect.
  const { controls } = (await client.call('GET', '/api/settings/service-controls', undefined, admin)).body;
  // Taken from the service's answer and not from a fixed list, so a new boolean switch fails this
  // test until it gets a row or is named in triedElsewhere. Names ending in Visible or OnDashboard
  // are left out, and so are settings that are not booleans, such as shopTrialDays.
  const closing = Object.keys(controls).filter(
    (name) => typeof controls[name] === 'boolean' && !/Visible$|OnDashboard$/.test(name),
  );
  const triedElsewhere = ['maintenanceMode', 'shopRentCollectionEnabled'];
  expect([...uses.map(([name]) => name), ...triedElsewhere].sort()).toEqual(closing.sort());
  for (const [name, code, method, path, body] of uses) {
    const who = ['payoutsEnabled', 'vumaroDeliveryEnabled'].includes(name) ? baraka : amina;
    const use = async () => {
      // A new key each time, so that the second use is not taken for a repeat of the first and
      // answered with its refusal.
      const headers = { ...who, 'Idempotency-Key': `${Math.random()}` };
      return (await client.call(method, `/api${path}`, body, headers)).body.code;
    };
    await set(name, false);
    expect([name, await use()]).toEqual([name, code]);
    await set(name, true);
    // Another refusal is fine here, for instance of an empty body; it only must not be the switch
    // that speaks.
    expect([name, await use()]).not.toEqual([name, code]);
  }
});

test('enforced rent keeps a shop that owes it from buyers, and tells its owner', async () => {
  const [amina, baraka] = [await client.signIn(PHONES.amina), await client.signIn(PHONES.baraka)];
  const found = async () =>
    (await client.call('GET', '/api/shops/profile/baraka-electronics', undefined, amina.headers)).status;
  const enforce = async (shopRentCollectionEnabled: boolean) => {
    const open = await administrator();
    await client.call('PATCH', '/api/settings/service-controls', { shopRentCollectionEnabled }, open);
  };
  const shop = '/controls/documents/shops/baraka-electronics';

  const paidUntil = (hoursAgo: number) =>
    client.call('PATCH', shop, { rentPaidUntil: new Date(Date.now() - hoursAgo * 3600_000).toISOString() });

  await enforce(true);
  // Rent has a day's grace: when it ended 23 hours ago the shop is still found, at 24 hours it is
  // gone.
  await paidUntil(23);
  expect(await found()).toBe(200);
  await paidUntil(24);
  expect(await found()).toBe(404);
  const { body } = await client.call('GET', '/api/shops/owner/summary', undefined, baraka.headers);
  expect(body.shop.policyReason).toContain('kodi');
  await client.call('PATCH', shop, { rentExempt: true });
  expect(await found()).toBe(200);
  // With the exemption gone the rent is 24 hours overdue again, so the 200 that follows comes from
  // the end of enforcement.
  await client.call('PATCH', shop, { rentExempt: false });
  await enforce(false);
  expect(await found()).toBe(200);

  // Each closing is told once: when the time ends, and when the rent is collected anew.
  const told = async () => {
    const documents = await client.records('notifications');
    return documents.filter(({ type }: { type: string }) => type === 'shop_suspended').length;
  };
  const pass = (hours: number) => client.call('POST', '/controls/clock', { advanceMs: hours * 3600_000 });
  await enforce(true);
  // One hour after the rent ends the shop is within its grace, so before holds only earlier
  // notices. At 25 hours it has closed and its owner is told; the change of name and another day
  // must not tell it again.
  await paidUntil(0);
  await pass(1);
  const before = await told();
  await pass(24);
  await client.call('PATCH', shop, { name: 'Baraka Electronics & Sons' });
  await pass(24);
  expect(await told()).toBe(before + 1);
  // Switching enforcement off and on again begins a new closing, which is told a second time. The
  // hour in between gives the service time to see the shop open.
  await enforce(false);
  await pass(1);
  await enforce(true);
  await pass(1);
  expect(await told()).toBe(before + 2);
});

// A case without a third entry expects 400. The mode 'manual' is one that a test above stores
// itself, so in that case the route is wrong and not the value.
test.each<[path: string, change: object, expected?: number]>([
  ['/settings/service-controls', { shopTrialDays: 4000 }],
  ['/settings/service-controls', { tesokaEnabled: 'no' }],
  ['/settings/service-controls', { unheardOf: true }],
  ['/settings/service-controls', { sellerPayoutMode: 'manual' }],
  ['/settings/seller-payout-controls', { sellerPayoutMode: 'sometimes' }],
  ['/settings/payment-provider-controls', { activeProvider: 'backup' }, 409],
])('%s refuses %j', async (path, change, expected = 400) => {
  const { status } = await client.call('PATCH', `/api${path}`, change, await administrator());
  expect(status).toBe(expected);
});

test('a launch without a record is free, as the app reads it, until an administrator ends it', async () => {
  const admin = await administrator();
  await client.call('DELETE', '/controls/documents/system_config/launch_mode');
  const path = '/api/settings/launch-mode';
  expect((await client.call('GET', path, undefined, admin)).body.launchMode.enabled).toBe(true);
  await client.call('PATCH', path, { enabled: false }, admin);
  const { body } = await client.call('GET', '/controls/documents/system_config/launch_mode');
  expect(body).toMatchObject({ enabled: false });
});

test('the app accepts the first French texts, and they name the same values as the built-in ones', async () => {
  const { body } = await client.call(
    'GET',
    '/api/v1/settings/cms-content/bundle?locale=fr&version=0&schema=2',
  );
  const bundle = await validateBundle(body, 'fr');
  expect(cmsText(bundle, 'common.actions.continue')).toBe('CONTINUER');

  // Collects the {{...}} names in sorted order, so a translation may place them differently:
  // '{{b}} {{a}}' and '{{a}} {{b}}' both give '{{a}},{{b}}'. A text without any, or a missing one,
  // gives undefined, and two of those compare as equal.
  const values = (text = '') =>
    text
      .match(/\{\{\w+\}\}/g)
      ?.sort()
      .join();
  const different = allOperatorTexts().filter(
    ([key, { sw, en }]) => values(sw) !== values(en) || values(bundle.content[key]) !== values(en),
  );
  expect(different).toEqual([]);
});

test('the texts of a service that began anew are news to whoever holds those of before', async () => {
  const ask = async (held: number) =>
    (await client.call('GET', `/api/v1/settings/cms-content/bundle?locale=fr&version=${held}&schema=2`)).body;
  const { version } = await ask(0);
  expect(await ask(version)).toEqual({ notModified: true });
  await client.call('POST', '/controls/reset');
  // With the same number the service would answer notModified to a holder of the old texts, who
  // would then keep them.
  expect((await ask(version)).version).toBeGreaterThan(version);
});

test('people get the rate of their own country, or a refusal instead of a wrong one', async () => {
  const { headers } = await client.signIn(PHONES.wanjiru);
  const quote = () => client.call('GET', '/api/settings/user-currency', undefined, headers);
  expect((await quote()).body.context).toMatchObject({ country: 'KE', currency: 'KES', fractionDigits: 0 });
  // A null rate leaves the country known but its rate missing, and the quote must then fail with
  // 503 and not give a figure.
  await client.call('POST', '/controls/currency', { country: 'KE', localPerTzs: null });
  expect((await quote()).status).toBe(503);
});

test('a clean-up removes files 90 days after the end of their case, however old they are', async () => {
  const admin = await administrator();
  const day = (daysAgo: number) => new Date(Date.now() - daysAgo * 24 * 3600_000).toISOString();
  const put = (collection: string, id: string, record: object) =>
    client.call('PUT', `/controls/documents/${collection}/${encodeURIComponent(id)}`, record);
  // The ended cases lie on both sides of the limit: 91 days goes, 70 and 1 stay. The open case is
  // the oldest at 200 days and must still keep its file, because the days count only once a case
  // is over.
  const cases = [
    ['disputes', 'disputes', 'long-over', { status: 'resolved', updatedAt: day(91) }],
    ['disputes', 'disputes', 'just-over', { status: 'resolved', updatedAt: day(1) }],
    ['disputes', 'disputes', 'open', { status: 'open', updatedAt: day(200) }],
    ['support/cases', 'support_cases', 'long-over', { status: 'closed', updatedAt: day(91) }],
    ['support/cases', 'support_cases', 'just-over', { status: 'closed', updatedAt: day(70) }],
  ] as const;
  for (const [folder, collection, id, record] of cases) {
    await put(collection, id, record);
    await put('files', `attachments/${folder}/${id}/1000_receipt.png`, { size: 300 });
  }

  const { body } = await client.call('POST', '/api/settings/data-retention/run', {}, admin);
  // One case of each kind is past 90 days, so two files of 300 bytes go, 600 in all.
  expect(body.result).toMatchObject({
    disputesProcessed: 1,
    supportCasesProcessed: 1,
    attachmentsArchived: 2,
    storageReclaimedBytes: 600,
  });
  expect(body.retention.lastCleanupAt).toBeTruthy();
  const documents = await client.records('files');
  const left = documents.flatMap(
    ({ id }: { id: string }) => id.match(/^attachments\/(.*)\/1000_/)?.[1] ?? [],
  );
  expect(left.sort()).toEqual(['disputes/just-over', 'disputes/open', 'support/cases/just-over']);
});
