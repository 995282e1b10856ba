/*
 * Tests what buyers see of the shops, through HTTP calls to one backend that starts once and is
 * reset before each test. The sign-in headers are fetched once and go on being used after the
 * resets. Tests arrange their state by changing records, payment outcomes and the clock through
 * the control routes, then look at the replies of the public routes. Lists are mostly read to
 * their end, so that order and completeness are checked over all pages together.
 */
import type { ShopProduct } from '@/api/shops';
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

let backend: Backend;
let client: TestClient;
let headers: Record<'amina' | 'baraka' | 'wanjiru', Record<string, string>>;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
  headers = await client.signInAll(['amina', 'baraka', 'wanjiru']);
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

/**
 * Calls the API as one of the signed-in people; the idempotency header is sent only when a key is
 * given.
 */
const as = (person: keyof typeof headers, method: string, path: string, body?: object, key?: string) =>
  client.call(method, `/api${path}`, body, { ...headers[person], ...(key && { 'Idempotency-Key': key }) });
const change = (path: string, fields: object) => client.call('PATCH', `/controls/documents/${path}`, fields);
const stock = async () =>
  (await client.call('GET', '/controls/documents/products/soap')).body.stock as number;

/**
 * Follows nextCursor until a page brings none, and joins the ids in the order received. The cursor
 * is added with an ampersand, so the path must already have a query.
 */
async function everyPage(path: string, person: keyof typeof headers = 'amina'): Promise<string[]> {
  const ids: string[] = [];
  let cursor: string | undefined;
  do {
    const { body } = await as(
      person,
      'GET',
      `${path}${cursor ? `&cursor=${encodeURIComponent(cursor)}` : ''}`,
    );
    ids.push(...(body.products as ShopProduct[]).map(({ id }) => id));
    cursor = body.nextCursor;
  } while (cursor);
  return ids;
}

test('the pages of a list join without a gap or a repeat, and each visit has an order of its own', async () => {
  const first = await everyPage('/shops/catalog/products?limit=24&rotationSeed=a');
  expect(new Set(first).size).toBe(first.length);
  expect(first.length).toBeGreaterThan(70);
  // Pages of 50 must give the same sequence as pages of 24: the order may depend on the seed, but
  // not on the page size.
  expect(await everyPage('/shops/catalog/products?limit=50&rotationSeed=a')).toEqual(first);
  const other = await everyPage('/shops/catalog/products?limit=24&rotationSeed=b');
  expect(other).not.toEqual(first);
  // Another seed changes only the order. Sorted, both lists hold the same products.
  expect([...other].sort()).toEqual([...first].sort());

  for (const path of [
    '/shops/categories/fashion/products?limit=24',
    '/shops/profile/neema-nyumbani?limit=48',
  ]) {
    const ids = await everyPage(path);
    expect(ids.length).toBeGreaterThan(24);
    expect(new Set(ids).size).toBe(ids.length);
  }
});

test('a shop is found by its name, after all that has the word itself', async () => {
  await change('shops/neema-nyumbani', { name: 'Simu Bora' });
  // Five to a page makes the ranking hold across several pages, not just within the first.
  const search = (words: string) => everyPage(`/shops/categories/fashion/products?limit=5&q=${words}`);
  const [first, ...others] = await search('simu');
  expect(first).toBe('handbag-red');
  expect(others.length).toBeGreaterThan(24);
  // General words for a shop must not narrow the search: each of these finds as many products as
  // the single word does.
  for (const words of ['duka+la+simu+bora', 'simu+bora+shop', 'boutique+simu+bora']) {
    expect(await search(words)).toHaveLength(others.length + 1);
  }
});

test('promoted products that can be ordered stand first, and recommendations change by person and hour', async () => {
  await change('products/powerbank', { isAvailable: false });
  // With two to a page, the three promoted products are split between the first page and the
  // second, so their rank must survive the cursor.
  const catalogue = await everyPage('/shops/catalog/products?limit=2&rotationSeed=a');
  expect(new Set(catalogue).size).toBe(catalogue.length);
  const promoted = ['honey', 'kanga', 'phone'];
  expect(catalogue.slice(0, 3).sort()).toEqual(promoted);
  expect((await everyPage('/shops/categories/electronics/products?limit=2'))[0]).toBe('phone');

  const recommended = () => everyPage('/shops/recommendations?limit=14');
  const before = await recommended();
  expect(before.slice(0, 3).sort()).toEqual(promoted);
  expect(await recommended()).toEqual(before);
  // The account is part of the shuffle, so another person gets another order within the same hour.
  expect(await everyPage('/shops/recommendations?limit=14', 'wanjiru')).not.toEqual(before);
  // A whole hour always leads into the next clock hour, whatever the minute was before.
  await client.call('POST', '/controls/clock', { advanceMs: 3600_000 });
  const after = await recommended();
  expect(after).not.toEqual(before);
  expect(after.slice(0, 3).sort()).toEqual(promoted);
});

// Each row names a state, the record and fields that bring it about, the status expected and
// whether the product can be ordered. A 404 hides the product altogether; 200 with false still
// shows it, with a message in place of the order.
test.each<[string, string, object, number, boolean]>([
  ['open', 'shops/baraka-electronics', {}, 200, true],
  ['watched by an administrator', 'shops/baraka-electronics', { policyStatus: 'warned' }, 200, true],
  ['suspended', 'shops/baraka-electronics', { policyStatus: 'suspended' }, 404, false],
  ['paused by its owner', 'shops/baraka-electronics', { ownerPaused: true }, 404, false],
  ['without an owner', 'shops/baraka-electronics', { ownerUserId: 'nobody' }, 200, false],
  ['with the product switched off', 'products/speaker', { isActive: false }, 404, false],
  ['with the product out of stock', 'products/speaker', { isAvailable: false }, 200, false],
])('a product of a shop that is %s', async (_state, record, fields, status, orderable) => {
  // The view is recorded while the product is still on offer, so the check of recentlyViewed below
  // shows whether a hidden product drops out again.
  await as('amina', 'POST', '/shops/metrics', { eventType: 'PRODUCT_VIEWED', productId: 'speaker' }, 'v1');
  await change(record, fields);
  const reply = await as('amina', 'GET', '/shops/products/speaker');
  expect(reply.status).toBe(status);
  expect(reply.body.protectedOrder?.available ?? false).toBe(orderable);
  // The message is at the top of a refusal, or inside protectedOrder when the product is shown. It
  // must be there exactly when ordering is not possible.
  expect(Boolean(reply.body.message ?? reply.body.protectedOrder?.message)).toBe(!orderable);

  const found = status === 200;
  expect((await everyPage('/shops/catalog/products?limit=100')).includes('speaker')).toBe(found);
  const { recentlyViewed } = (await as('amina', 'GET', '/shops/recommendations?limit=8')).body;
  expect(recentlyViewed).toHaveLength(found ? 1 : 0);
  const link = await as('amina', 'POST', '/shops/products/speaker/public-link');
  expect(link.status).toBe(status);
  if (found) expect(link.body.url).toBe(`${client.url}/p/speaker`);
  expect((await as('amina', 'GET', '/shops/public-link/speaker')).status).toBe(status);
});

test('a payment holds its part of the stock until it fails; less than the smallest order is sold out', async () => {
  const order = async (buyer: 'amina' | 'wanjiru') => {
    const goods = { source: 'shop', productId: 'soap', quantity: 100, sellerId: 'hamisi' };
    const { body } = await as(buyer, 'POST', '/transactions', {
      ...goods,
      transactionType: 'product',
      product: 'Sabuni',
      amount: 3_250_000,
      total: 3_280_000,
    });
    return body.id as string;
  };
  const quote = (buyer: 'amina' | 'wanjiru', transactionId: string) =>
    as(buyer, 'POST', '/payments/quote', { transactionId, paymentCountry: 'TZ', method: 'mpesa' });
  // Takes the quote now and returns the payment as a function, so a test can let the stock change
  // between the two.
  const pay = async (buyer: 'amina' | 'wanjiru', transactionId: string) => {
    const { quoteId, amount } = (await quote(buyer, transactionId)).body;
    const request = { transactionId, paymentCountry: 'TZ', method: 'mpesa', phone: PHONES.amina };
    return () => as(buyer, 'POST', '/payments/initiate', { ...request, quoteId, amount });
  };
  const settle = () => client.call('POST', '/controls/clock', { advanceMs: 5000 });

  const [hers, other] = [await order('amina'), await order('wanjiru')];
  // This quote is taken while all 180 pieces are free, and is used only after the other payment
  // holds 100 of them.
  const payOther = await pay('wanjiru', other);
  await client.call('POST', '/controls/payments', { outcome: 'failed', delayMs: 4000 });
  await (
    await pay('amina', hers)
  )();
  expect(await stock()).toBe(80);
  // A buyer's own pending payment does not stand in the way of her own new quote, though only 80
  // are left for others.
  expect((await quote('amina', hers)).status).toBe(200);
  expect((await quote('wanjiru', other)).body.code).toBe('STOCK_TOO_LOW');
  // The older quote does not help either: the stock is checked again when the payment starts.
  expect((await payOther()).body.code).toBe('STOCK_TOO_LOW');

  // Five seconds pass the delay of four, the payment fails, and its 100 pieces return: 80 + 100 =
  // 180.
  await settle();
  expect(await stock()).toBe(180);
  await client.call('POST', '/controls/payments', { outcome: 'secured', delayMs: 4000 });
  await (
    await pay('wanjiru', other)
  )();
  await settle();
  expect(await stock()).toBe(80);
  expect((await quote('amina', hers)).body.code).toBe('STOCK_TOO_LOW');

  // Of the smallest order, five, one is missing then; but not while a payment for a hundred may still fail.
  await change('products/soap', { stock: 204 });
  await (
    await pay('wanjiru', await order('wanjiru'))
  )();
  // The second payment takes nine seconds. The first settle, at five, finds it still open; the
  // second, at ten, finds it secured.
  await client.call('POST', '/controls/payments', { outcome: 'secured', delayMs: 9000 });
  await (
    await pay('amina', hers)
  )();
  const told = async () => {
    const documents = await client.records('notifications');
    return documents.filter(({ type }: { type: string }) => type === 'shop_stock_sold_out').length;
  };
  await settle();
  // Both payments hold their part: 204 - 100 - 100 = 4. That is below the smallest order, yet the
  // seller is not told while one of them is pending.
  expect([await stock(), await told()]).toEqual([4, 0]);
  await settle();
  expect(await told()).toBe(1);
  expect((await as('wanjiru', 'GET', '/shops/products/soap')).body).toMatchObject({
    product: { isAvailable: false },
    protectedOrder: { available: false, sellerId: 'hamisi' },
  });
});
