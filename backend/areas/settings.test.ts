import { cmsText, validateBundle } from '@/content/cmsBundle';
import { allOperatorTexts } from '@/content/operatorTexts';
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

jest.mock('@/platform/nativeSha256', () => ({ nativeSha256: async () => null }));

let backend: Backend;
let client: TestClient;
beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

const administrator = async () => client.openPanel((await client.signIn(PHONES.rehema)).headers);

test('what an administrator switches off is off wherever the app asks', async () => {
  const admin = await administrator();
  const off = { vumaroShopsEnabled: false, wholesaleMarketplaceVisible: false, shopTrialDays: 0 };
  const { body } = await client.call('PATCH', '/api/settings/service-controls', off, admin);
  expect(body.controls).toMatchObject({ ...off, tesokaEnabled: true });
  expect(body.controls).not.toHaveProperty('digitalProductsEnabled');

  const ask = async (path: string) => (await client.call('GET', `/api/settings/${path}`)).body;
  expect(await ask('shops-service-status')).toEqual({ vumaroShopsEnabled: false });
  expect(await ask('marketplace-feature-status')).toMatchObject({ wholesaleMarketplaceVisible: false });
  const availability = await ask('feature-availability');
  expect(availability).toMatchObject({ vumaroShopsEnabled: false, wholesaleMarketplaceVisible: false });
  expect(Object.keys(availability)).toHaveLength(33);
});

test.each<[path: string, change: object, expected?: number]>([
  ['/settings/service-controls', { shopTrialDays: 4000 }],
  ['/settings/service-controls', { tesokaEnabled: 'no' }],
  ['/settings/service-controls', { unheardOf: true }],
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

test('people get the rate of their own country, or a refusal instead of a wrong one', async () => {
  const { headers } = await client.signIn(PHONES.wanjiru);
  const quote = () => client.call('GET', '/api/settings/user-currency', undefined, headers);
  expect((await quote()).body.context).toMatchObject({ country: 'KE', currency: 'KES', fractionDigits: 0 });
  await client.call('POST', '/controls/currency', { country: 'KE', localPerTzs: null });
  expect((await quote()).status).toBe(503);
});

test('a clean-up removes the old files of finished cases only', async () => {
  const admin = await administrator();
  const old = 'attachments/disputes/done/1000_receipt.png';
  const needed = 'attachments/disputes/open/1000_receipt.png';
  const put = (collection: string, id: string, record: object) =>
    client.call('PUT', `/controls/documents/${collection}/${encodeURIComponent(id)}`, record);
  await put('disputes', 'done', { status: 'resolved' });
  await put('disputes', 'open', { status: 'open' });
  for (const file of [old, needed]) await put('files', file, { size: 300 });

  const { body } = await client.call('POST', '/api/settings/data-retention/run', {}, admin);
  expect(body.result).toMatchObject({
    disputesProcessed: 1,
    attachmentsArchived: 1,
    storageReclaimedBytes: 300,
  });
  expect(body.retention.lastCleanupAt).toBeTruthy();
  const { documents } = (await client.call('GET', '/controls/documents/files')).body;
  const left = documents.map(({ id }: { id: string }) => id);
  expect([left.includes(old), left.includes(needed)]).toEqual([false, true]);
});
