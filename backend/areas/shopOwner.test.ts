/*
 * Exercises the shop owner's calls over HTTP against one running backend, which is reset before
 * each test. Requests made through `as` come from a signed-in person, while `/controls` calls
 * stand in for the world outside: they approve applications, set payment outcomes and rates, move
 * the clock and edit stored documents. A purchase takes three steps in order: an order, `pay`,
 * which leaves the payment pending, and `settle`, which moves the clock past its delay. Between
 * `pay` and `settle` a test can look at what a pending payment holds back.
 */
import type { ShopProduct } from '@/api/shops';
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

let backend: Backend;
let client: TestClient;
let headers: Record<'amina' | 'baraka' | 'wanjiru', Record<string, string>>;

beforeAll(async () => {
  // The parentheses are needed, because a statement that starts with a brace would be read as a
  // block. The client is split off, and everything else becomes the backend.
  ({ client, ...backend } = await startForTest());
  // People sign in once for the whole run, so the tests need these headers to stay valid across
  // the resets.
  headers = await client.signInAll(['amina', 'baraka', 'wanjiru']);
});
afterAll(() => backend.close());
// Tests change shared records such as products/speaker and baraka-electronics, so without this
// each would inherit what the last one did.
beforeEach(() => client.call('POST', '/controls/reset'));

type Person = keyof typeof headers;
/**
 * The idempotency header is added only when a key is given; spreading undefined adds nothing.
 */
const as = (person: Person, method: string, path: string, body?: object, key?: string) =>
  client.call(method, `/api${path}`, body, { ...headers[person], ...(key && { 'Idempotency-Key': key }) });
/**
 * Reads the stored document itself, which may hold more than the app's own calls show.
 */
const record = async (path: string) => (await client.call('GET', `/controls/documents/${path}`)).body;

const APPLICATION = {
  proposedShopName: 'Amina Vitenge',
  description: 'Vitenge',
  phone: '0712000001',
  location: 'Mwanza',
  storeType: 'RETAIL',
};
/**
 * The terms of a digital product, without its codes or link, so that each test adds its own.
 */
const CODES = {
  deliveryMethod: 'ACCESS_CODE',
  customerInstructions: '',
  downloadLimit: 2,
  updatePolicy: 'PURCHASED_VERSION_ONLY',
};
/**
 * A complete product that can be listed as it stands; tests overlay the fields they are about. The
 * price is in the seller's own currency.
 */
const PRODUCT = {
  categoryId: 'books',
  subcategoryId: 'ebooks',
  name: 'Kamusi',
  description: 'Maneno elfu kumi',
  price: 500,
  regularPrice: null,
  productType: 'PHYSICAL',
  isAvailable: true,
  freeShipping: false,
  isActive: true,
  imageUrls: [],
};

async function openShop(person: Person, fields: object = {}) {
  // A refused application has no id to read, so a failure here throws at once and does not leave
  // the test without a shop.
  const { application } = (await as(person, 'POST', '/shops/applications', { ...APPLICATION, ...fields }))
    .body;
  await client.call('POST', `/controls/shops/applications/${application.id}`, { status: 'approved' });
}

/**
 * The reply's status is not checked, so a refused listing comes back as undefined.
 */
const list = async (person: Person, fields: object = {}) =>
  (await as(person, 'POST', '/shops/owner/products', { ...PRODUCT, ...fields })).body.product as ShopProduct;

/** Orders a product of 25,000 shillings. */
const order = ({ id }: ShopProduct) =>
  as('amina', 'POST', '/transactions', {
    sellerId: 'baraka',
    productId: id,
    source: 'shop',
    transactionType: 'product',
    product: 'Kamusi',
    amount: 25_000,
    total: 26_000,
  });

/**
 * A refused quote is returned as it is, so that callers can read its code. Otherwise the outcome
 * is set just before the payment starts, and the amount is the one quoted. The number is amina's,
 * whoever pays.
 */
async function pay(buyer: Person, transactionId: string, outcome = 'secured') {
  const request = { transactionId, paymentCountry: 'TZ', method: 'mpesa', phone: PHONES.amina };
  const quote = await as(buyer, 'POST', '/payments/quote', request);
  if (quote.status !== 200) return quote;
  const { quoteId, amount } = quote.body;
  await client.call('POST', '/controls/payments', { outcome, delayMs: 4000 });
  return as(buyer, 'POST', '/payments/initiate', { ...request, quoteId, amount });
}
/**
 * Five seconds go past the four that pay sets as the delay, so each pending payment gets its
 * outcome.
 */
const settle = () => client.call('POST', '/controls/clock', { advanceMs: 5000 });

test('an application that is sent twice is one, and its approval opens one shop', async () => {
  // Other capitals and a doubled space do not get a reserved name through.
  const posing = { ...APPLICATION, proposedShopName: 'VUMARO  Msaada' };
  expect((await as('amina', 'POST', '/shops/applications', posing)).body.code).toBe('RESERVED_NAME');
  const first = await as('amina', 'POST', '/shops/applications', APPLICATION);
  const again = await as('amina', 'POST', '/shops/applications', APPLICATION);
  expect(again.body.application.id).toBe(first.body.application.id);
  // A different location makes this another application, and a second one is refused while the
  // first is pending.
  const other = await as('amina', 'POST', '/shops/applications', { ...APPLICATION, location: 'Tanga' });
  expect(other.status).toBe(409);

  const decide = (body: object) =>
    client.call('POST', `/controls/shops/applications/${first.body.application.id}`, body);
  expect((await decide({ status: 'approved' })).body.shopId).toBeTruthy();
  // Repeating the same decision is accepted; only the opposite one conflicts with it.
  expect((await decide({ status: 'approved' })).status).toBe(200);
  expect((await decide({ status: 'rejected', rejectionReason: 'x' })).status).toBe(409);
  const { shop, application } = (await as('amina', 'GET', '/shops/owner/summary')).body;
  expect([shop.name, application.status]).toEqual(['Amina Vitenge', 'approved']);

  const second = { ...APPLICATION, proposedShopName: 'Duka la pili' };
  expect((await as('amina', 'POST', '/shops/applications', second)).body.code).toBe('OWNER_HAS_SHOP');
  // An owner whose shop was removed may apply again, and the summary then shows the new shop in
  // place of the removed one.
  await client.call('PATCH', `/controls/documents/shops/${shop.id}`, { policyStatus: 'removed' });
  await openShop('amina', second);
  expect((await as('amina', 'GET', '/shops/owner/summary')).body.shop.name).toBe('Duka la pili');
});

test('pictures are those that were sent here; a former owner takes none away that a shop still shows', async () => {
  // Calls fetch directly, because the body is raw bytes with an image type and a file name header.
  const sent = async (name: string) => {
    const reply = await fetch(`${client.url}/api/shops/owner/assets/shops/baraka-electronics`, {
      method: 'POST',
      headers: { ...headers.baraka, 'Content-Type': 'image/webp', 'X-Vumaro-File-Name': name },
      body: new Uint8Array(10),
    });
    return (await reply.json()).url as string;
  };
  const save = (logoUrl: string) => as('baraka', 'PATCH', '/shops/owner/shop', { logoUrl });
  // Both pictures are uploaded, but only the first is ever saved to the shop, so the clean-up has
  // one to spare and one to take.
  const [logo, unused] = [await sent('logo.webp'), await sent('unused.webp')];
  expect((await save('https://example.com/logo.webp')).body.code).toBe('UNKNOWN_PICTURE');
  expect((await save(logo)).status).toBe(200);
  // The shop changes hands while it still shows baraka's logo, and baraka then asks for the
  // clean-up.
  await client.call('PATCH', '/controls/documents/shops/baraka-electronics', { ownerUserId: 'amina' });

  // The first address ends in a broken percent escape and must not fail the whole request. The
  // second is the logo without its query string, which has to be recognised as the picture that
  // the shop shows.
  const urls = ['/cloud/files/%E0%A4%A', logo.replace(/[?].*/, ''), unused];
  expect((await as('baraka', 'POST', '/shops/owner/assets/shops/x/cleanup', { urls })).status).toBe(200);
  expect([(await fetch(logo)).status, (await fetch(unused)).status]).toEqual([200, 404]);
});

test('a price stays what its seller typed, in their own money, whatever the rate does', async () => {
  await openShop('wanjiru');
  const product = await list('wanjiru');
  // 500 shillings of Kenya are stored as 10,000 of Tanzania, a rate of 0.05, and the typed amount
  // is kept beside them.
  expect(product).toMatchObject({ price: 10_000, listingAmount: 500, listingCurrency: 'KES' });
  const setRate = (localPerTzs: number | null) =>
    client.call('POST', '/controls/currency', { country: 'KE', localPerTzs });
  // Without a rate nothing can be converted, yet the rename passes, because the price that it
  // repeats is the stored one.
  await setRate(null);
  const path = `/shops/owner/products/${product.id}`;
  const renamed = await as('wanjiru', 'PATCH', path, {
    name: 'Kamusi ya Vumaro',
    price: 500,
    regularPrice: null,
  });
  expect(renamed.body.product).toMatchObject({ name: 'Kamusi ya Vumaro', price: 10_000, listingAmount: 500 });
  // At 0.04 the typed 400 becomes 400 / 0.04 = 10,000, and the regular 500 becomes 12,500.
  await setRate(0.04);
  const sale = await as('wanjiru', 'PATCH', path, { price: 400, regularPrice: 500 });
  expect(sale.body.product).toMatchObject({ price: 10_000, regularPrice: 12_500, listingAmount: 400 });
  // Somebody else's product is answered as not found, not as forbidden.
  expect((await as('baraka', 'PATCH', path, { price: 1 })).status).toBe(404);
});

test.each([
  ['a sale above the price', { price: 600, regularPrice: 500 }],
  ['a price of nothing', { price: 0 }],
  ['a foreign picture', { imageUrls: ['https://example.com/a.png'] }],
  ['a subcategory of another category', { subcategoryId: 'phones' }],
  [
    'a link that is not https',
    {
      productType: 'DIGITAL',
      digitalConfig: { ...CODES, deliveryMethod: 'PRIVATE_LINK', privateLink: 'http://example.com/a' },
    },
  ],
])('%s is refused, and lists nothing', async (_what, fields) => {
  // The seller may have products already, so the total is compared with its earlier value and not
  // with zero.
  const before = (await as('baraka', 'GET', '/shops/owner/summary')).body.counts.total;
  expect((await as('baraka', 'POST', '/shops/owner/products', { ...PRODUCT, ...fields })).status).toBe(400);
  expect((await as('baraka', 'GET', '/shops/owner/summary')).body.counts.total).toBe(before);
});

test('each code is sold once: held by a payment, freed by its failure, and the buyer always sees the same', async () => {
  // The same code is given twice here and once more below, and still counts as one.
  const config = { ...CODES, accessCodes: ['A-1', 'A-1'] };
  const product = await list('baraka', { price: 25_000, productType: 'DIGITAL', digitalConfig: config });
  const addCodes = (codes: string[]) =>
    as('baraka', 'POST', `/digital-products/owner/products/${product.id}/codes`, { ...CODES, codes });
  await addCodes(['A-1']);
  expect(await record(`products/${product.id}`)).toMatchObject({ digitalTotalCodeCount: 1 });

  // Two orders stand for one code, since an order holds nothing; the code is held once a payment
  // starts.
  const [first, second] = [(await order(product)).body.id, (await order(product)).body.id];
  // This payment will fail, but until settle it holds A-1, so the second buyer's attempt is
  // refused.
  await pay('amina', first, 'failed');
  expect((await pay('amina', second)).body.code).toBe('DIGITAL_PRODUCT_UNAVAILABLE');
  await settle();
  await pay('amina', second);
  await settle();
  // With the code sold and not merely held, even a new order is refused.
  expect((await order(product)).body.code).toBe('DIGITAL_PRODUCT_UNAVAILABLE');
  const offer = (await as('amina', 'GET', `/shops/products/${product.id}`)).body;
  expect(offer).toMatchObject({ product: { isAvailable: false }, protectedOrder: { available: false } });
  // Its seller hears of it once, and still offers it: new codes are all it takes.
  const documents = await client.records('notifications');
  expect(documents.filter(({ type }: { type: string }) => type === 'shop_codes_sold_out')).toHaveLength(1);
  await addCodes(['A-2']);
  expect((await order(product)).status).toBe(200);

  const purchase = `/digital-products/purchases/${second}`;
  // Everything below about this purchase happens after its product is gone: the buyer can still
  // open and confirm it.
  await as('baraka', 'DELETE', `/shops/owner/products/${product.id}`);
  // Listed again, the product has only those of its codes that nobody has bought yet.
  const listAgain = (accessCodes: string[]) => {
    const digitalConfig = { ...config, accessCodes };
    return as('baraka', 'POST', '/shops/owner/products', {
      ...PRODUCT,
      productType: 'DIGITAL',
      digitalConfig,
    });
  };
  // A-1 alone leaves nothing to sell, so the listing is refused; with A-2 beside it the listing
  // passes and counts only A-2.
  expect((await listAgain(['A-1'])).body.code).toBe('CODES_SOLD');
  const { product: again } = (await listAgain(['A-1', 'A-2'])).body;
  expect(again.digitalTotalCodeCount).toBe(1);
  const added = `/digital-products/owner/products/${again.id}/codes`;
  expect((await as('baraka', 'POST', added, { ...CODES, codes: ['A-1'] })).body.code).toBe('CODES_SOLD');
  // Another seller's codes may look the same.
  await openShop('wanjiru');
  const alike = await list('wanjiru', { price: 500, productType: 'DIGITAL', digitalConfig: config });
  expect(alike.digitalTotalCodeCount).toBe(1);

  // Each press has a key of its own, so none is a repeat of an earlier request, and still all
  // three show A-1.
  for (const press of ['1', '2', '3']) {
    const { body } = await as('amina', 'POST', `${purchase}/access`, {}, press);
    expect(body).toEqual({ kind: 'ACCESS_CODE', code: 'A-1' });
  }
  expect((await as('wanjiru', 'POST', `${purchase}/access`, {}, '1')).status).toBe(403);
  expect((await as('amina', 'POST', `${purchase}/confirm`, {})).body.transaction.status).toBe('completed');
  const { entitlement } = (await as('amina', 'GET', purchase)).body;
  expect(entitlement).toMatchObject({ deliveryStatus: 'DELIVERED', entitlementStatus: 'CONFIRMED' });
});

test('a code that stands in two products of a shop is sold once', async () => {
  const listed = (accessCodes: string[]) =>
    list('baraka', { price: 25_000, productType: 'DIGITAL', digitalConfig: { ...CODES, accessCodes } });
  // C-1 stands in both products, C-2 only in the other one.
  const [one, other] = [await listed(['C-1']), await listed(['C-1', 'C-2'])];
  const [first, second, third] = [
    (await order(one)).body.id,
    (await order(other)).body.id,
    (await order(other)).body.id,
  ];
  const codeOf = async (id: string) =>
    (await as('amina', 'POST', `/digital-products/purchases/${id}/access`, {})).body.code;

  // While somebody tries to pay for it, it is nobody else's; after that it is free in both.
  await pay('amina', first, 'failed');
  // C-1 is held by the first payment, through the other product, so this one has to take C-2, and
  // the third finds nothing.
  await pay('amina', second);
  expect((await pay('amina', third)).body.code).toBe('DIGITAL_PRODUCT_UNAVAILABLE');
  // The first payment fails and frees C-1; the second succeeds and keeps C-2.
  await settle();
  expect(await codeOf(second)).toBe('C-2');
  // Now C-1 is held through the other product, which blocks the first order although that is for a
  // different one.
  await pay('amina', third);
  expect((await pay('amina', first)).body.code).toBe('DIGITAL_PRODUCT_UNAVAILABLE');
  await settle();
  expect(await codeOf(third)).toBe('C-1');
  // Neither has a code left now, and the seller hears it of both.
  const notices = await client.records('notifications');
  expect(notices.filter(({ type }: { type: string }) => type === 'shop_codes_sold_out')).toHaveLength(2);
});

test('each purchase of a licence key has a key of its own, and keeps it', async () => {
  const config = { ...CODES, accessCodes: ['B-1', 'B-2'] };
  const product = await list('baraka', { price: 25_000, productType: 'DIGITAL', digitalConfig: config });
  const keyOf = async (id: string) =>
    (await as('amina', 'POST', `/digital-products/purchases/${id}/access`, {})).body.code;
  const bought: string[] = [];
  for (const key of ['B-1', 'B-2']) {
    const { id } = (await order(product)).body;
    await pay('amina', id);
    await settle();
    bought.push(id);
    // The first purchase is opened again in each round. In the second the answers must be B-1 and
    // B-2, so a later sale has not changed the earlier key.
    expect([await keyOf(bought[0]!), await keyOf(id)]).toEqual(['B-1', key]);
  }
});

test('a buyer keeps what was there at the payment or gets the newest, on so many phones a day, and is content after a week', async () => {
  const link = { ...CODES, deliveryMethod: 'PRIVATE_LINK', privateLink: 'https://a.example/broken' };
  const product = await list('baraka', { price: 25_000, productType: 'DIGITAL', digitalConfig: link });
  const { id } = (await order(product)).body;
  const renew = (privateLink: string, terms: object = {}) =>
    as('baraka', 'POST', `/digital-products/owner/products/${product.id}/private-link-version`, {
      privateLink,
      ...terms,
    });
  // Each further sign-in of the same buyer counts as another phone. `access` numbers them from 1.
  const phones = [headers.amina];
  const addPhone = async () => phones.push((await client.signIn(PHONES.amina)).headers);
  while (phones.length < 4) await addPhone();
  const access = async (phone: number) =>
    (await client.call('POST', `/api/digital-products/purchases/${id}/access`, {}, phones[phone - 1])).body;

  // Renewed between order and payment: the buyer is owed the link as it was when paying, not when
  // ordering.
  await renew('https://a.example/mended');
  await pay('amina', id);
  await settle();
  const fewer = { ...CODES, downloadLimit: 1, customerInstructions: 'Neno la siri: kamusi' };
  await renew('https://a.example/2', fewer);
  // The terms of the purchase allow only the purchased version, so a newer link does not reach
  // this buyer.
  expect((await access(1)).url).toBe('https://a.example/mended');
  await renew('https://a.example/3', { ...fewer, updatePolicy: 'LATEST_VERSION' });
  // Two phones open it five times. The limit of 2 from the purchase holds although the seller has
  // since offered 1, and a phone that comes back is not counted again.
  for (const phone of [1, 1, 2, 1, 2]) expect((await access(phone)).url).toBe('https://a.example/3');
  expect((await access(3)).code).toBe('DOWNLOAD_LIMIT');
  // A raised limit does reach an earlier purchase: the third phone now gets in, and the fourth is
  // the one refused.
  await as('baraka', 'PATCH', `/shops/owner/products/${product.id}`, {
    digitalCustomerInstructions: 'Neno la siri: kamusi',
    digitalDownloadLimit: 3,
    digitalUpdatePolicy: 'LATEST_VERSION',
  });
  expect((await access(3)).url).toBeTruthy();
  expect((await access(4)).code).toBe('DOWNLOAD_LIMIT');
  // A day later the count starts afresh, so a fifth phone is let in.
  await client.call('POST', '/controls/clock', { advanceMs: 24 * 3600_000 });
  await addPhone();
  expect((await access(5)).url).toBeTruthy();

  // Nobody confirms this purchase; the week alone completes it, hence COMPLETED below and not
  // CONFIRMED.
  await client.call('POST', '/controls/clock', { advanceMs: 7 * 24 * 3600_000 });
  expect((await record(`transactions/${id}`)).status).toBe('completed');
  await as('baraka', 'DELETE', `/shops/owner/products/${product.id}`);
  const { entitlement } = (await as('amina', 'GET', `/digital-products/purchases/${id}`)).body;
  expect(entitlement).toMatchObject({
    entitlementStatus: 'COMPLETED',
    customerInstructions: 'Neno la siri: kamusi',
  });
});

test('a paid promotion runs for its days, is added to one that runs, and pays nobody out', async () => {
  const promote = async (key: string) => {
    const { transaction } = (
      await as('baraka', 'POST', '/shops/owner/products/speaker/promote', { days: 3 }, key)
    ).body;
    // Three days cost 6000, so 2000 a day, and the transaction stays a draft until it is paid.
    expect(transaction).toMatchObject({ amount: 6000, total: 6000, status: 'draft' });
    await pay('baraka', transaction.id);
    await settle();
    return transaction.id as string;
  };
  // The comparisons allow 0.05 of a day, about 72 minutes, which covers the seconds that settle
  // adds to the clock.
  const daysLeft = async () => {
    const { promotionActiveUntil } = await record('products/speaker');
    return (Date.parse(promotionActiveUntil) - Date.now()) / (24 * 3600_000);
  };
  const id = await promote('1');
  expect(await record(`transactions/${id}`)).toMatchObject({ status: 'payment_secured' });
  expect(await daysLeft()).toBeCloseTo(3, 1);
  // A key of its own makes this a second promotion. Its three days follow the three that still
  // run, which gives six.
  await promote('2');
  expect(await daysLeft()).toBeCloseTo(6, 1);

  // Seven days pass the end of the six, so the promotion is off and its transaction completes.
  await client.call('POST', '/controls/clock', { advanceMs: 7 * 24 * 3600_000 });
  expect((await record('products/speaker')).promotionActive).toBe(false);
  expect((await record(`transactions/${id}`)).status).toBe('completed');
  const { body } = await client.call('GET', '/controls/documents/seller_earnings');
  // An ordinary sale would owe a seller money; a promotion is paid by the seller and must leave no
  // earnings.
  expect(
    body.documents.filter(({ transactionId }: { transactionId: string }) => transactionId === id),
  ).toEqual([]);
  const rating = { transactionId: id, score: 5, comment: '' };
  expect((await as('baraka', 'POST', '/ratings', rating)).body.code).toBe('NOT_RATED');
});

test.each<[string, string, object]>([
  ['was switched off', 'products/speaker', { isActive: false }],
  ['is sold out', 'products/speaker', { isAvailable: false }],
  ['belongs to a paused shop', 'shops/baraka-electronics', { ownerPaused: true }],
  ['belongs to a suspended shop', 'shops/baraka-electronics', { policyStatus: 'suspended' }],
])('nobody pays to promote what %s, before or after the offer', async (_what, path, fields) => {
  // Called twice: the first offer is made while all is well and refused at payment, the second is
  // refused outright once the record has changed.
  const promote = () => as('baraka', 'POST', '/shops/owner/products/speaker/promote', { days: 1 });
  const offered = (await promote()).body.transaction;
  await client.call('PATCH', `/controls/documents/${path}`, fields);
  expect((await pay('baraka', offered.id)).body.code).toBe('PROMOTION_UNAVAILABLE');
  expect((await promote()).status).toBe(409);
});

test('a promotion of a product that was deleted meanwhile takes no money', async () => {
  const { transaction } = (await as('baraka', 'POST', '/shops/owner/products/speaker/promote', { days: 1 }))
    .body;
  await as('baraka', 'DELETE', '/shops/owner/products/speaker');
  // The draft outlives its product, so the check has to happen again when payment is attempted.
  expect((await pay('baraka', transaction.id)).body.code).toBe('PROMOTION_UNAVAILABLE');
});
