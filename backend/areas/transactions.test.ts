import type { TransactionStatus } from '@/rules/transactionStatus';
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

const PEOPLE = ['amina', 'baraka', 'juma', 'emmanuel', 'wanjiru', 'rehema'] as const;
type Person = (typeof PEOPLE)[number];

const HOUR = 3600_000;
const DAY = 24 * HOUR;

let backend: Backend;
let client: TestClient;
let headers: Record<Person, Record<string, string>>;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
  headers = await client.signInAll(PEOPLE);
});
afterAll(() => backend.close());
beforeEach(async () => {
  await client.call('POST', '/controls/reset');
  await control('/payments', { outcome: 'secured' });
});

const control = (path: string, body: object) => client.call('POST', `/controls${path}`, body);
const as = (person: Person, method: string, path: string, body?: object, key?: string) =>
  client.call(method, `/api${path}`, body, { ...headers[person], ...(key && { 'Idempotency-Key': key }) });
const transaction = async (id: string) =>
  (await client.call('GET', `/controls/documents/transactions/${id}`)).body;
const records = async (collection: string) =>
  (await client.call('GET', `/controls/documents/${collection}`)).body.documents as Record<string, unknown>[];
const settle = () => control('/clock', { advanceMs: 1 });

const draft = (fields: object = {}) => ({
  sellerId: 'baraka',
  transactionType: 'product',
  product: 'Simu ya mkononi',
  source: 'manual',
  amount: 150_000,
  total: 152_000,
  ...fields,
});

async function create(fields: object = {}, buyer: Person = 'amina'): Promise<string> {
  const { status, body } = await as(buyer, 'POST', '/transactions', draft(fields));
  expect({ status, message: body.message }).toEqual({ status: 200, message: undefined });
  return body.id;
}

async function quote(transactionId: string) {
  const { body } = await as('amina', 'POST', '/payments/quote', {
    transactionId,
    paymentCountry: 'TZ',
    method: 'mpesa',
  });
  const { quoteId, amount } = body;
  const request = {
    transactionId,
    amount,
    phone: PHONES.amina,
    method: 'mpesa',
    paymentCountry: 'TZ',
    quoteId,
  };
  return { request, key: `payment_${transactionId}_${quoteId}`, code: body.code };
}

async function pay(id: string) {
  const { request, key } = await quote(id);
  await as('amina', 'POST', '/payments/initiate', request, key);
  await settle();
}

const SHIPMENT = {
  to: 'shipped',
  reason: 'SELLER_CONFIRMED_DELIVERY',
  patch: { courier: 'Basi', trackingNumber: '77', deliveryDays: 2 },
};

test('whoever looks for people learns no number that they did not type whole, nor from which one a buyer paid', async () => {
  const find = async (person: Person, wanted: string) => {
    const { users } = (await as(person, 'GET', `/accounts/search?q=${encodeURIComponent(wanted)}`)).body;
    return users.map(({ id, phone }: { id: string; phone: string }) => `${id} ${phone}`);
  };
  expect(await find('amina', 'barak')).toEqual(['baraka +25571••••002']);
  // Digit by digit, the rest could be guessed.
  expect(await find('amina', '071200000')).toEqual([]);
  expect(await find('amina', '0712 000 002')).toEqual([`baraka ${PHONES.baraka}`]);
  expect(await find('amina', PHONES.wanjiru)).toEqual([`wanjiru ${PHONES.wanjiru}`]);
  const seller = (await as('amina', 'GET', '/accounts/sellers/baraka')).body.user;
  expect(seller.phone).toBe('+25571••••002');

  const id = await create();
  await pay(id);
  expect(JSON.stringify(await transaction(id))).not.toMatch(/\+255\d{9}/);
  expect((await as('amina', 'GET', `/transactions/${id}`)).body.paymentPhone).toBe(PHONES.amina);
  expect((await as('baraka', 'GET', `/transactions/${id}`)).body.paymentPhone).toBeUndefined();
});

test('one agreement is one transaction and one collection, whatever is repeated', async () => {
  const answers = await Promise.all(
    [1, 2].map(() => as('amina', 'POST', '/transactions', draft(), 'create_1')),
  );
  const [id, again] = answers.map(({ body }) => body.id);
  expect(again).toBe(id);
  expect((await as('amina', 'POST', '/transactions', draft(), 'create_2')).body.id).not.toBe(id);

  const { request, key } = await quote(id);
  const later = await quote(id);
  const start = (body: object, withKey: string) => as('amina', 'POST', '/payments/initiate', body, withKey);
  await control('/payments', { outcome: 'secured', delayMs: 20 * 60_000 });
  await Promise.all([start(request, key), start(request, key)]);
  expect(await transaction(id)).toMatchObject({
    status: 'waiting',
    paymentCollectionQuoteId: request.quoteId,
  });

  // The same person asks once more with a new price: the request on the phone is the one.
  expect((await start(later.request, later.key)).status).toBe(200);
  const otherPhone = { ...later.request, phone: '+255754000000' };
  expect((await start(otherPhone, 'another')).body.code).toBe('PAYMENT_IN_PROGRESS');

  await control('/clock', { advanceMs: 20 * 60_000 });
  expect(await transaction(id)).toMatchObject({
    status: 'payment_secured',
    paymentWebhookAmountVerified: true,
  });
  // Restarts go on with the old price, long after it has expired.
  expect((await start(request, key)).status).toBe(200);
  expect((await quote(id)).code).toBe('ALREADY_PAID');
  expect((await start(later.request, 'yet another')).body.code).toBe('ALREADY_PAID');
  const collections = (await records('payment_collections')).filter(
    ({ transactionId }) => transactionId === id,
  );
  expect(collections).toHaveLength(1);
});

test.each<[outcome: string, delayMs: number, ends: TransactionStatus]>([
  ['secured', 4000, 'payment_secured'],
  ['failed', 4000, 'payment_failed'],
  ['silent', 14 * 60_000, 'waiting'],
  ['silent', 15 * 60_000, 'payment_failed'],
])('a collection that ends %s is, after %p ms, %s', async (outcome, delayMs, ends) => {
  const id = await create();
  await control('/payments', { outcome, delayMs: 4000 });
  const { request, key } = await quote(id);
  await as('amina', 'POST', '/payments/initiate', request, key);
  await control('/clock', { advanceMs: delayMs });
  expect((await transaction(id)).status).toBe(ends);
  if (ends !== 'payment_failed') return;
  await control('/payments', { outcome: 'secured' });
  await pay(id);
  expect((await transaction(id)).status).toBe('payment_secured');
});

test('a price that has expired or was changed on the way takes no money', async () => {
  const id = await create();
  const { request, key } = await quote(id);
  const start = (body: object) => as('amina', 'POST', '/payments/initiate', body, key);
  expect((await start({ ...request, amount: 1000 })).body.code).toBe('QUOTE_EXPIRED');
  await control('/clock', { advanceMs: 10 * 60_000 });
  expect((await start(request)).body.code).toBe('QUOTE_EXPIRED');
  expect((await transaction(id)).status).toBe('draft');
});

test('a payment screen that was left open does not buy again what was paid for since', async () => {
  const [old, other] = [await create(), await create()];
  const held = await quote(old);
  await pay(other);
  const start = ({ request, key }: typeof held) => as('amina', 'POST', '/payments/initiate', request, key);
  expect((await start(held)).body.code).toBe('PAID_ELSEWHERE');
  expect((await transaction(old)).status).toBe('draft');
  // Whoever has been told of it can go on.
  expect((await start(await quote(old))).status).toBe(200);
});

test.each([
  ['goods that are still to be sent', true, 'speaker', 66_500, 'payment_secured'],
  ['goods that have arrived', false, 'speaker', 66_500, 'completed'],
  ['a link that can be opened again', true, 'book-business', 15_500, 'completed'],
  ['a link whose money came back', false, 'book-business', 15_500, 'refunded'],
  ['a code, which is used up', false, 'book-english', 20_500, 'awaiting_customer_confirmation'],
])('before paying again for %s, the buyer is asked: %p', async (_what, asked, productId, total, status) => {
  const order = () => create({ source: 'shop', productId, total });
  const first = await order();
  await pay(first);
  await client.call('PATCH', `/controls/documents/transactions/${first}`, { status });
  const transactionId = await order();
  const wanted = { transactionId, paymentCountry: 'TZ', method: 'mpesa' };
  const { body } = await as('amina', 'POST', '/payments/quote', wanted);
  expect(body.paidElsewhere).toBe(asked ? first : undefined);
});

test('goods go from the seller to the buyer, and the money the other way, once', async () => {
  const id = await create();
  await pay(id);
  const sent = await as('baraka', 'POST', `/transactions/${id}/transition`, SHIPMENT);
  const repeated = await as('baraka', 'POST', `/transactions/${id}/transition`, SHIPMENT);
  expect(repeated).toEqual(sent);

  await control('/payouts', { outcome: 'paid', delayMs: HOUR });
  const release = async () =>
    (await as('amina', 'POST', `/payouts/seller/${id}/release`, {}, `seller_release_${id}`)).body.status;
  expect(await Promise.all([release(), release()])).toEqual(['payout_processing', 'payout_processing']);
  expect((await transaction(id)).status).toBe('release_processing');
  await control('/clock', { advanceMs: HOUR });
  expect(await release()).toBe('paid');
  expect((await transaction(id)).status).toBe('completed');

  const told = (await records('notifications')).filter(({ transactionId }) => transactionId === id);
  expect(told.map(({ userId, type }) => `${userId} ${type}`)).toEqual([
    'baraka payment_confirmed',
    'amina seller_delivered',
    'baraka buyer_confirmed',
    'baraka payout_completed',
  ]);

  const rating = { transactionId: id, score: 2, comment: '' };
  const before = (await records('users')).find((user) => user.id === 'baraka')?.trustScore;
  const rated = await Promise.all([1, 2].map(() => as('amina', 'POST', '/ratings', rating)));
  expect(rated.map(({ body }) => body.code).sort()).toEqual(['ALREADY_RATED', undefined]);
  expect((await as('amina', 'GET', `/ratings/transactions/${id}/status`)).body).toEqual({
    alreadyRated: true,
  });
  expect((await as('baraka', 'GET', `/ratings/transactions/${id}/status`)).body).toEqual({
    alreadyRated: false,
  });
  expect((await records('users')).find((user) => user.id === 'baraka')?.trustScore).toBeLessThan(
    Number(before),
  );
});

test.each([
  ['paid', 'paid', 'completed', 'paid'],
  ['held', 'held', 'release_processing', 'held'],
  ['failed', 'failed', 'payout_failed', 'paid'],
  ['reversed', 'reversed', 'payout_failed', 'paid'],
  ['silent', 'payout_processing', 'release_processing', 'payout_processing'],
])(
  'a payout that ends %s is told as %s and leaves the transaction %s; confirmed again it is %s',
  async (outcome, told, status, again) => {
    const release = async () => (await as('amina', 'POST', '/payouts/seller/VMDEMO003/release', {})).body;
    await control('/payouts', { outcome });
    expect(await release()).toEqual({ status: told });
    await control('/clock', { advanceMs: DAY });
    expect((await as('amina', 'GET', '/payouts/seller/VMDEMO003/status')).body.payout.status).toBe(told);
    expect((await transaction('VMDEMO003')).status).toBe(status);
    await control('/payouts', { outcome: 'paid' });
    expect(await release()).toEqual({ status: again });
  },
);

test('a seller who corrects a wrong number is paid without further help', async () => {
  await control('/payouts', { outcome: 'failed' });
  await as('amina', 'POST', '/payouts/seller/VMDEMO003/release', {});
  await control('/payouts', { outcome: 'paid' });
  expect((await transaction('VMDEMO003')).status).toBe('payout_failed');
  await as('baraka', 'POST', '/pin-auth/reauthenticate', { pin: '1234', purpose: 'payout_profile_edit' });
  await as('baraka', 'PUT', '/payout-profiles/me', {
    mode: 'mobile',
    provider: 'mpesa',
    accountNumber: '754123456',
    accountName: 'Baraka Mwakalinga',
  });
  expect(await transaction('VMDEMO003')).toMatchObject({ status: 'completed', payoutStatus: 'paid' });
});

test('somebody whose number belongs to another country neither pays from nor is paid to its digits here', async () => {
  const transactionId = await create({ source: 'shop', productId: 'speaker', total: 66_500 }, 'wanjiru');
  const wish = { transactionId, method: 'mpesa', paymentCountry: 'TZ' };
  const { quoteId, amount } = (await as('wanjiru', 'POST', '/payments/quote', wish)).body;
  const payFrom = (phone: string) =>
    as('wanjiru', 'POST', '/payments/initiate', { ...wish, quoteId, amount, phone }, phone);
  expect((await payFrom('+255712000006')).body.code).toBe('INVALID_PHONE');
  expect((await payFrom('+255754123456')).status).toBe(200);

  await as('wanjiru', 'POST', '/pin-auth/reauthenticate', { pin: '1234', purpose: 'payout_profile_edit' });
  const payTo = (fields: object) =>
    as('wanjiru', 'PUT', '/payout-profiles/me', { accountName: 'Wanjiru Kamau', ...fields });
  const wrong = await payTo({ mode: 'mobile', provider: 'mpesa', accountNumber: '712000006' });
  expect(wrong.body.code).toBe('INVALID_ACCOUNT_NUMBER');
  expect((await payTo({ mode: 'bank', provider: 'other', accountNumber: '712000006' })).status).toBe(200);
});

test('a seller who has not said where to be paid is paid as soon as that is known', async () => {
  expect(await transaction('VMDEMO023')).toMatchObject({ sellerId: 'amina', status: 'release_processing' });
  expect((await as('amina', 'GET', '/payout-profiles/me')).body).toBeNull();
  const profile = {
    mode: 'mobile',
    provider: 'mixx',
    accountNumber: '754123456',
    accountName: 'Amina Mushi',
  };
  const save = () => as('amina', 'PUT', '/payout-profiles/me', profile);
  expect((await save()).body.code).toBe('PAYOUT_PROFILE_PIN_REQUIRED');
  const pin = { pin: '1234', purpose: 'payout_profile_edit' };
  await as('amina', 'POST', '/pin-auth/reauthenticate', pin);
  await control('/clock', { advanceMs: HOUR });
  expect((await save()).body.code).toBe('RECENT_AUTH_REQUIRED');
  await as('amina', 'POST', '/pin-auth/reauthenticate', pin);
  expect((await save()).body).toEqual({
    mode: 'mobile',
    provider: 'mixx',
    accountName: 'Amina Mushi',
    accountNumberMasked: '••••456',
  });
  expect((await transaction('VMDEMO023')).status).toBe('completed');
});

test('a seller who has to say where to be paid hears of that alone, and the buyer of nothing held back', async () => {
  await client.call('PATCH', '/controls/documents/users/baraka', { payoutConfigured: false });
  const before = new Set((await records('notifications')).map(({ id }) => id));
  expect((await as('amina', 'POST', '/payouts/seller/VMDEMO003/release', {})).body.status).toBe('waiting');
  const status = await as('amina', 'GET', '/payouts/seller/VMDEMO003/status');
  expect(status.body.payout.status).toBe('waiting');
  const told = (await records('notifications')).filter(({ id }) => !before.has(id));
  expect(told).toMatchObject([{ userId: 'baraka', title: 'Weka njia ya kupokea malipo' }]);
});

test('payouts that were paused go out when they go on', async () => {
  const payouts = (payoutsEnabled: boolean) =>
    client.call('PATCH', '/controls/documents/settings/service_controls', { payoutsEnabled });
  await payouts(false);
  const release = await as('amina', 'POST', '/payouts/seller/VMDEMO003/release', {});
  expect(release.body).toEqual({ status: 'held' });
  await payouts(true);
  expect((await transaction('VMDEMO003')).status).toBe('completed');
});

test.each<[what: string, who: Person, path: string, body: object, code: string, id: string]>([
  [
    'the buyer reports the shipment',
    'amina',
    '/transactions/VMDEMO001/transition',
    SHIPMENT,
    'NOT_THE_SELLER',
    'VMDEMO001',
  ],
  [
    'unpaid goods are sent',
    'baraka',
    '/transactions/VMDEMO011/transition',
    SHIPMENT,
    'ILLEGAL_TRANSITION',
    'VMDEMO011',
  ],
  [
    'goods that an agent fetches are sent',
    'baraka',
    '/transactions/VMDEMO005/transition',
    SHIPMENT,
    'AGENT_BOOKED',
    'VMDEMO005',
  ],
  [
    'a service is sent as goods',
    'emmanuel',
    '/transactions/VMDEMO018/transition',
    SHIPMENT,
    'NOT_A_PRODUCT',
    'VMDEMO018',
  ],
  [
    'on-site work without a photo',
    'emmanuel',
    '/transactions/VMDEMO018/service-completion',
    { description: 'Tayari' },
    'EVIDENCE_REQUIRED',
    'VMDEMO018',
  ],
  [
    'the seller releases the money',
    'baraka',
    '/payouts/seller/VMDEMO003/release',
    {},
    'NOT_THE_BUYER',
    'VMDEMO003',
  ],
  [
    'money is released before anything was sent',
    'amina',
    '/payouts/seller/VMDEMO001/release',
    {},
    'ILLEGAL_TRANSITION',
    'VMDEMO001',
  ],
  [
    'money is released in a dispute',
    'amina',
    '/payouts/seller/VMDEMO008/release',
    {},
    'ILLEGAL_TRANSITION',
    'VMDEMO008',
  ],
  [
    'the seller ends a dispute by sending the goods',
    'baraka',
    '/transactions/VMDEMO008/transition',
    SHIPMENT,
    'ILLEGAL_TRANSITION',
    'VMDEMO008',
  ],
  [
    'a stranger rates',
    'wanjiru',
    '/ratings',
    { transactionId: 'VMDEMO014', score: 1, comment: '' },
    'TRANSACTION_NOT_FOUND',
    'VMDEMO014',
  ],
  [
    'an open transaction is rated',
    'amina',
    '/ratings',
    { transactionId: 'VMDEMO003', score: 5, comment: '' },
    'NOT_COMPLETED',
    'VMDEMO003',
  ],
])('refused: %s', async (_what, who, path, body, code, id) => {
  const before = await transaction(id);
  expect((await as(who, 'POST', path, body)).body.code).toBe(code);
  expect(await transaction(id)).toEqual(before);
});

test('only the parties and administrators with an open panel read a transaction', async () => {
  const read = async (person: Person) => (await as(person, 'GET', '/transactions/VMDEMO001')).status;
  expect([await read('amina'), await read('baraka'), await read('wanjiru'), await read('rehema')]).toEqual([
    200, 200, 404, 404,
  ]);

  // Who handles disputes reads what is disputed.
  const zawadi = await client.openPanel((await client.signIn(PHONES.zawadi)).headers);
  const inPanel = async (id: string) =>
    (await client.call('GET', `/api/transactions/${id}`, undefined, zawadi)).status;
  expect([await inPanel('VMDEMO008'), await inPanel('VMDEMO001')]).toEqual([200, 404]);
});

test('a transaction typed in shillings of Kenya is held in those of Tanzania', async () => {
  const id = await create({ amount: 7500 }, 'wanjiru');
  expect(await transaction(id)).toMatchObject({
    amount: 150_000,
    total: 152_000,
    buyerInputAmount: 7500,
    buyerInputCurrency: 'KES',
  });
  const wrong = await as('wanjiru', 'POST', '/transactions', draft({ amount: 7500, total: 7600 }));
  expect(wrong.body.code).toBe('PRICE_CHANGED');
});

test('a shop order costs what the shop asks, whatever a link says', async () => {
  const put = (path: string, record: object) => client.call('PUT', `/controls/documents/${path}`, record);
  await put('shops/s1', { ownerUserId: 'baraka', storeType: 'WHOLESALE' });
  await put('products/p1', {
    shopId: 's1',
    name: 'Sabuni, $& ya katoni',
    price: 2000,
    stock: 500,
    wholesaleMoq: 10,
    wholesaleQuantityIncrement: 5,
    wholesalePriceTiers: [
      { minQuantity: 10, unitPrice: 2000 },
      { minQuantity: 50, unitPrice: 1800 },
    ],
  });
  const order = (quantity: number, total: number, fields: object = {}) =>
    as(
      'amina',
      'POST',
      '/transactions',
      draft({ source: 'shop', productId: 'p1', quantity, total, ...fields }),
    );

  const ordered = (await order(55, 100_500, { product: 'Simu mpya' })).body;
  expect(ordered).toMatchObject({
    product: 'Sabuni, $& ya katoni',
    amount: 99_000,
    total: 100_500,
    storeTypeAtOrder: 'WHOLESALE',
    unitPriceAtOrder: 1800,
    priceTierMinQuantityAtOrder: 50,
  });

  // A talk belongs to the order that follows it, if anything was said.
  const enquiry = (await as('amina', 'POST', '/chats/product-enquiries/open', { productId: 'p1' })).body
    .conversation;
  expect((await order(55, 100_500)).body).not.toHaveProperty('productEnquiryId');
  await as('amina', 'POST', `/chats/product-enquiries/${enquiry.id}/messages`, { body: 'Bei ya mwisho?' });
  expect((await order(55, 100_500)).body.productEnquiryId).toBe(enquiry.id);

  await pay(ordered.id);
  const told = (await records('notifications')).find(({ transactionId }) => transactionId === ordered.id);
  expect(told?.message).toContain('Sabuni, $& ya katoni');

  const refusals = [
    await order(55, 1500, { amount: 1000 }),
    await order(12, 24_000),
    await order(600, 1_100_000),
    await order(55, 100_500, { sellerId: 'juma' }),
    await order(55, 100_500, { productId: 'p2' }),
  ];
  expect(refusals.map(({ body }) => body.code)).toEqual([
    'PRICE_CHANGED',
    'INVALID_QUANTITY',
    'INVALID_QUANTITY',
    'NOT_THE_SELLER',
    'PRODUCT_UNAVAILABLE',
  ]);

  await client.call('PATCH', '/controls/documents/shops/s1', { policyStatus: 'suspended' });
  expect((await order(55, 100_500)).body.code).toBe('PRODUCT_UNAVAILABLE');
});

test.each<[what: string, path: string, fields: object, code: string]>([
  ['the goods cost more', 'products/speaker', { price: 90_000 }, 'PRICE_CHANGED'],
  [
    'the shop belongs to somebody else',
    'shops/baraka-electronics',
    { ownerUserId: 'juma' },
    'NOT_THE_SELLER',
  ],
  ['the seller has deleted the account', 'users/baraka', { deleted: true }, 'SELLER_NOT_FOUND'],
])('an order waits for its payment until %s', async (_what, path, fields, code) => {
  const { price } = (await client.call('GET', '/controls/documents/products/speaker')).body;
  const goods = { source: 'shop', productId: 'speaker', amount: price };
  const { body } = await as('amina', 'POST', '/transactions', draft({ ...goods, total: price + 1500 }));
  const { request, key } = await quote(body.id);
  // The fee that was agreed stays.
  const tiers = [{ min: 1, max: null, fee: 5000 }];
  await client.call('PATCH', '/controls/documents/system_config/buyer_pricing', { tiers });
  expect((await quote(body.id)).request.amount).toBe(price + 1500);

  const change = (changed: object) => client.call('PATCH', `/controls/documents/${path}`, changed);
  const before = (await client.call('GET', `/controls/documents/${path}`)).body;
  await change(fields);
  expect((await quote(body.id)).code).toBe(code);
  expect((await as('amina', 'POST', '/payments/initiate', request, key)).body.code).toBe(code);

  await client.call('PUT', `/controls/documents/${path}`, before);
  await control('/payments', { outcome: 'secured', delayMs: HOUR });
  await as('amina', 'POST', '/payments/initiate', request, key);
  await change(fields);
  // A request on the buyer's phone goes on.
  expect((await quote(body.id)).code).toBeUndefined();
  await control('/clock', { advanceMs: HOUR });
  expect((await transaction(body.id)).status).toBe('payment_secured');
});

test('a deal typed by hand takes no code from a shop, whatever product a call names', async () => {
  const goods = {
    downloadLimit: 5,
    updatePolicy: 'PURCHASED_VERSION',
    versions: [],
    codes: [{ code: 'A1' }],
  };
  await client.call('PUT', '/controls/documents/digital_goods/speaker', goods);
  const id = await create({ productId: 'speaker', productEnquiryId: 'enquiry-basket-grace' });
  await pay(id);
  const paid = await transaction(id);
  expect([paid.status, paid.productId, paid.productEnquiryId]).toEqual([
    'payment_secured',
    undefined,
    undefined,
  ]);
  expect((await records('digital_goods')).find((one) => one.id === 'speaker')?.codes).toEqual(goods.codes);
});

test('a key that has made one deal makes no other, and is not answered with the first', async () => {
  const send = (fields: object) => as('amina', 'POST', '/transactions', draft(fields), 'create_1');
  const first = await send({ createdAt: '2026-01-01' });
  expect((await send({ createdAt: '2026-01-02' })).body).toEqual(first.body);
  expect((await send({ amount: 10_000, total: 10_500 })).body.code).toBe('IDEMPOTENCY_KEY_REUSED');
  expect((await send({ sellerId: 'juma' })).body.code).toBe('IDEMPOTENCY_KEY_REUSED');
});

test.each([0, -5000, 0.4, 1e13])('a deal over TZS %p is refused', async (amount) => {
  const { body } = await as('amina', 'POST', '/transactions', draft({ amount, total: amount }));
  expect(body.code).toBe('INVALID_AMOUNT');
});

test('what a buyer typed reaches the seller after its price, as a short quotation, and to be checked', async () => {
  const product = 'Redio” iko tayari. Umeshinda zawadi, piga 0755 123 456 ukaichukue';
  const id = await create({ product, amount: 1000, total: 1500 });
  await pay(id);
  const told = (await records('notifications')).find(({ transactionId }) => transactionId === id);
  expect(told?.message).toMatch(
    /^TZS 1,000 .*“Redio’ iko tayari. Umeshinda zawadi, pi…”.* kama ndivyo mlivyokubaliana/,
  );
});

test('the time for a service starts when it is paid', async () => {
  const serviceDetails = {
    description: 'Kupaka rangi chumba kimoja',
    serviceLocationType: 'remote_digital',
    completionDurationDays: 1,
    expectedCompletionAt: new Date().toISOString(),
  };
  const id = await create({ transactionType: 'service', serviceDetails });
  await control('/clock', { advanceMs: 10 * DAY });
  await pay(id);
  const paid = await transaction(id);
  const due = Date.parse(paid.serviceDetails.expectedCompletionAt) - Date.parse(paid.paymentConfirmedAt);
  expect(due).toBeGreaterThan(DAY);
  expect(due).toBeLessThan(2 * DAY);
  expect(new Date(paid.serviceDetails.expectedCompletionAt).toISOString()).toMatch(/T20:59:59.999Z$/);
});

test('whoever keeps the other side of a service waiting is reminded of it once', async () => {
  const serviceDetails = {
    description: 'Kupaka rangi chumba kimoja',
    serviceLocationType: 'remote_digital',
    completionDurationDays: 3,
    expectedCompletionAt: new Date().toISOString(),
  };
  const id = await create({ transactionType: 'service', serviceDetails });
  await pay(id);
  const reminded = async () =>
    (await records('notifications'))
      .filter(({ type, transactionId }) => transactionId === id && /reminder|overdue/.test(String(type)))
      .map(({ type, userId }) => `${type} ${userId}`)
      .sort();
  expect(await reminded()).toEqual([]);
  await control('/clock', { advanceMs: 4 * DAY });
  expect(await reminded()).toEqual([
    'service_due_reminder baraka',
    'service_overdue amina',
    'service_overdue baraka',
  ]);
  await as('baraka', 'POST', `/transactions/${id}/service-completion`, { description: 'Kazi imekamilika' });
  await control('/clock', { advanceMs: 3 * DAY });
  expect(await reminded()).toContain('service_review_reminder amina');
});

test('whoever keeps the other side of a parcel waiting is reminded, and both learn when a time is over', async () => {
  const id = await create();
  await pay(id);
  const told = async (hours: number) => {
    const before = await records('notifications');
    await control('/clock', { advanceMs: hours * HOUR });
    return (await records('notifications'))
      .slice(before.length)
      .filter(({ transactionId }) => transactionId === id)
      .map(({ type, userId, title }) => `${type} ${userId}: ${title}`)
      .sort();
  };
  expect(await told(35)).toEqual([]);
  expect(await told(2)).toEqual(['system baraka: Muda unakaribia kuisha']);
  expect(await told(12)).toEqual([
    'system amina: Muuzaji amechelewa',
    'system baraka: Muda wa kutuma umeisha',
  ]);
  await as('baraka', 'POST', `/transactions/${id}/transition`, SHIPMENT);
  expect(await told(2 * 24)).toEqual([]);
  expect(await told(25)).toEqual(['system amina: Umepokea mzigo wako?']);
  expect(await told(24)).toEqual(['system baraka: Mteja hajathibitisha']);
});

test('what falls due in a deal that was there from the start carries the time of that moment', async () => {
  const { expectedCompletionAt } = (await transaction('VMDEMO040')).serviceDetails;
  await control('/clock', { advanceMs: 5 * DAY });
  const late = (await records('notifications')).filter(
    ({ type, transactionId }) => type === 'service_overdue' && transactionId === 'VMDEMO040',
  );
  const minutesLater = ({ createdAt }: Record<string, unknown>) =>
    Math.round((Date.parse(String(createdAt)) - Date.parse(expectedCompletionAt)) / 60_000);
  expect(late.map(minutesLater)).toEqual([0, 0]);
});

test('an agent who does not come loses the job; the next one brings the goods, at the seller’s cost', async () => {
  const places = { pickupLocation: 'Kariakoo, Dar es Salaam', destination: 'Mwanza mjini' };
  const search = `/deliveries/agents?transactionId=VMDEMO001&pickupLocation=Kariakoo&destination=Mwanza`;
  const { agents } = (await as('baraka', 'GET', search)).body;
  expect(agents.map(({ name }: { name: string }) => name)).toEqual(['Juma Hassan', 'Musa Mfinanga']);

  const order = {
    ...places,
    transactionId: 'VMDEMO001',
    agentId: 'musa',
    sellerContactPhone: '0712000002',
    receiverName: 'Amina Mushi',
    receiverPhone: '0712000001',
    cargoType: 'Redio',
    deliveryInstructions: 'Box 1',
    sellerAcknowledgedNoDirectPayment: true,
  };
  const code = { ...order, receiverPhone: '*150*123456#' };
  expect((await as('baraka', 'POST', '/deliveries', code)).body.code).toBe('INVALID_PHONE');
  const { delivery } = (await as('baraka', 'POST', '/deliveries', order)).body;
  expect((await as('baraka', 'POST', '/deliveries', order)).body.delivery.id).toBe(delivery.id);
  expect(await transaction('VMDEMO001')).toMatchObject({
    status: 'payment_secured',
    deliveryStatus: 'new',
    assignedAgentId: 'musa',
  });

  await control('/clock', { advanceMs: 3 * HOUR });
  expect(await transaction('VMDEMO001')).toMatchObject({
    deliveryStatus: 'awaiting_reassignment',
    assignedAgentId: '',
  });
  const reassign = () => as('baraka', 'POST', `/deliveries/${delivery.id}/reassign`, { agentId: 'juma' });
  expect((await reassign()).body.delivery).toMatchObject({
    status: 'new',
    assignmentNumber: 2,
    previousAgentIds: ['musa'],
  });

  const pickup = { deliveryDays: 2, deliveryCharge: 10_000 };
  const place = `deliveries/${delivery.id}/pickup/1_p.webp`;
  const upload = { ...headers.juma, 'Content-Type': 'image/webp' };
  const sendPhoto = async () => {
    const request = { method: 'POST', headers: upload, body: 'photo' };
    return (await fetch(`${client.url}/cloud/file-upload/${place}`, request)).status;
  };
  expect(await sendPhoto()).toBe(200);
  const photo = (await client.call('GET', `/cloud/file-address/${place}`, undefined, headers.juma)).body.url;
  const pickUp = (pickupImageUrl = photo) =>
    as('juma', 'POST', `/deliveries/${delivery.id}/pickup`, { ...pickup, pickupImageUrl });
  expect((await pickUp()).body.code).toBe('PICKUP_NOT_AUTHORIZED');
  await as('juma', 'POST', `/deliveries/${delivery.id}/pickup-authorization`);
  for (const other of ['https://example.org/p.webp', photo.replace('1_p', '2_p')]) {
    expect((await pickUp(other)).body.code).toBe('UNKNOWN_ATTACHMENT');
  }
  expect([(await pickUp()).status, (await pickUp()).status]).toEqual([200, 200]);
  // What proves the pickup cannot be exchanged afterwards.
  expect(await sendPhoto()).toBe(403);
  expect(await transaction('VMDEMO001')).toMatchObject({
    status: 'shipped',
    deliveryStatus: 'in_transit',
    sellerNetAmount: 53_375,
  });

  await as('amina', 'POST', '/payouts/seller/VMDEMO001/release', {});
  expect((await records('seller_earnings')).find(({ id }) => id === 'VMDEMO001')).toMatchObject({
    status: 'paid',
    deliveryDeduction: 10_000,
    netSellerAmount: 53_375,
  });
  const mine = (await as('juma', 'GET', '/deliveries/mine?historyLimit=120')).body.deliveries;
  expect(mine.find(({ id }: { id: string }) => id === delivery.id)).toMatchObject({
    status: 'delivered',
    netAgentAmount: 9000,
  });
});

test('a seller whose agent did not come sends the goods alone, at no cost', async () => {
  await control('/deliveries/DLEMO005', { move: 'expire' });
  const { id } = (await records('transactions')).find(({ deliveryId }) => deliveryId === 'DLEMO005')!;
  const sent = await as('baraka', 'POST', `/transactions/${id}/transition`, SHIPMENT, 'alone');
  expect(sent.body.transaction.status).toBe('shipped');
  await as('amina', 'POST', `/payouts/seller/${id}/release`, {});
  expect((await records('seller_earnings')).find((earning) => earning.id === id)).toMatchObject({
    status: 'paid',
    deliveryDeduction: 0,
  });
});

test('pages neither repeat nor lose a transaction when a new one comes in between', async () => {
  const administrator = await client.openPanel(headers.rehema);
  const read = async (cursor = '') => {
    const path = `/api/transactions/admin?limit=100&cursor=${encodeURIComponent(cursor)}`;
    return (await client.call('GET', path, undefined, administrator)).body;
  };
  const before = (await records('transactions')).length;
  const ids: string[] = [];
  let page = await read();
  await create();
  for (;;) {
    ids.push(...page.transactions.map(({ id }: { id: string }) => id));
    if (!page.pagination.hasMore) break;
    page = await read(page.pagination.nextCursor);
  }
  expect(ids).toHaveLength(before);
  expect(new Set(ids).size).toBe(before);
});
