/*
 * Drives the administrator's endpoints for shops, products, categories and texts over a running
 * backend, and checks the outcome from several sides: what a buyer finds, what a seller's summary
 * and notices say, and what the administrator gets back. One backend serves all the tests. Its
 * data is reset before each of them, and the administrator's panel is opened again afterwards.
 * Requests go through two small helpers that add the path and the sign-in, while notices are read
 * straight from the stored records. The expected ids and prices rest on the data that a reset
 * leaves.
 */
import type { ShopProduct } from '@/api/shops';
import type { Backend } from '../server';
import { startForTest, type TestClient } from '../testClient';

let backend: Backend;
let client: TestClient;
/**
 * Sign-in headers by person, made once for the whole run; only the administrator's are replaced
 * before each test.
 */
let headers: Record<'amina' | 'baraka' | 'hamisi' | 'rehema', Record<string, string>>;

beforeAll(async () => {
  // Without the parentheses the opening brace would start a block, not an assignment. Whatever
  // comes back besides the client becomes backend, which afterAll needs for close.
  ({ client, ...backend } = await startForTest());
  headers = await client.signInAll(['amina', 'baraka', 'hamisi', 'rehema']);
});
afterAll(() => backend.close());
beforeEach(async () => {
  await client.call('POST', '/controls/reset');
  // Opened after the reset, so no test leans on the panel of the one before. From the second test
  // on, openPanel gets the headers that it returned last time.
  headers.rehema = await client.openPanel(headers.rehema);
});

const as = (person: keyof typeof headers, method: string, path: string, body?: object) =>
  client.call(method, `/api/shops${path}`, body, headers[person]);
/**
 * Adds the administrator's part of the path: '/shops/baraka-electronics' is sent to
 * /api/shops/admin/shops/baraka-electronics.
 */
const admin = (method: string, path: string, body?: object) => as('rehema', method, `/admin${path}`, body);

/**
 * A full body for an active shop. Creating one needs storeType besides; sent as a change, its
 * isActive: true also lifts a suspension.
 */
const SHOP = {
  name: 'Baraka Electronics',
  description: 'Simu',
  phone: '+255712000002',
  location: 'Kariakoo',
  isActive: true,
  isVerified: true,
  rentExempt: true,
  rentStatus: 'trial',
};
const WHY = { adminActionReason: 'Muuzaji ameomba', adminActionContext: 'seller_assistance' };

/**
 * Any status but 200 counts as not found, so a false alone does not tell why the product is
 * missing.
 */
const isFound = async (productId: string) =>
  (await as('amina', 'GET', `/products/${productId}`)).status === 200;
type Notice = { userId: string; type: string; message: string };
const noticesTo = async (userId: string): Promise<Notice[]> => {
  const documents = await client.records('notifications');
  return documents.filter((one: Notice) => one.userId === userId);
};
/**
 * Keeps the stored order and any duplicates, so a test can also notice a message that was sent
 * twice.
 */
const noticesOf = async (userId: string) => (await noticesTo(userId)).map(({ type }) => type);

test('a suspended shop leaves the market until it is given back, and its owner hears why', async () => {
  const suspend = (policyReason: string) =>
    admin('PATCH', '/shops/baraka-electronics', { ...SHOP, isActive: false, policyReason });
  // Three letters are too short for a reason. The product must still be found afterwards, which
  // shows that the refusal came before any change.
  expect((await suspend('Bei')).body.code).toBe('REASON_REQUIRED');
  expect(await isFound('lantern')).toBe(true);

  await suspend('Bidhaa bandia');
  // Saved again for another field, it is the same suspension.
  await suspend('Bidhaa bandia');
  expect(await isFound('lantern')).toBe(false);
  const { shop } = (await as('baraka', 'GET', '/owner/summary')).body;
  expect(shop).toMatchObject({ policyStatus: 'suspended', policyReason: 'Bidhaa bandia' });

  await admin('PATCH', '/shops/baraka-electronics', SHOP);
  expect(await isFound('lantern')).toBe(true);
  expect((await as('baraka', 'GET', '/owner/summary')).body.shop.policyReason).toBeUndefined();
  // Other notices may stand beside these two, in any order; the history below is compared exactly.
  expect(await noticesOf('baraka')).toEqual(expect.arrayContaining(['shop_suspended', 'shop_restored']));
  const { actions } = (await admin('GET', '/shops/baraka-electronics/policy-history')).body;
  // Newest first, and just two entries for three successful changes: the repeated suspension must
  // not add one of its own.
  expect(actions.map(({ action }: { action: string }) => action)).toEqual(['restored', 'suspended']);
});

test.each<[string, string, object, object]>([
  [
    'shop',
    '/shops/baraka-electronics',
    { isActive: false, policyReason: 'Simu za wizi' },
    { location: 'Posta' },
  ],
  ['category', '/categories/home', { isActive: false }, { name: 'Nyumbani' }],
  ['subcategory', '/subcategories/phones', { sortOrder: 7 }, { name: 'Simu tu' }],
  ['product', '/products/lantern', { price: 65_000, ...WHY }, { description: 'Taa ya jua', ...WHY }],
])('what two administrators change of the same %s stands afterwards', async (kind, path, one, other) => {
  // The two changes name different fields, and the second does not repeat the first. If a change
  // wrote back the whole record from its own body, the first one would be lost here.
  await admin('PATCH', path, one);
  const { body } = await admin('PATCH', path, other);
  // Only the reason is left out of the comparison. The product row therefore also expects
  // adminActionContext on the answer, and the shop row expects policyReason.
  const { adminActionReason: _why, ...changed } = { ...one, ...other } as Record<string, unknown>;
  expect(body[kind]).toMatchObject(changed);
});

test('a removed shop is gone for buyers and administrators, and its owner may get another', async () => {
  const remove = () => admin('DELETE', '/shops/baraka-electronics', { reason: 'Ulaghai mara tatu' });
  await remove();
  // Sent again because the answer got lost, it is told as done.
  expect((await remove()).status).toBe(200);
  expect(await isFound('lantern')).toBe(false);
  const ids = (list: { id: string }[]) => list.map(({ id }) => id);
  expect(ids((await admin('GET', '/shops')).body.shops)).not.toContain('baraka-electronics');
  // The large limit keeps the product from being absent merely because it stands on a later page.
  expect(ids((await admin('GET', '/products?limit=200')).body.products)).not.toContain('lantern');
  // For its former owner the removed shop is still there, with the reason, until another one takes
  // its place in the summary.
  expect((await as('baraka', 'GET', '/owner/summary')).body.shop.policyReason).toBe('Ulaghai mara tatu');

  // This would fail with OWNER_HAS_SHOP if a removed shop still counted as held.
  const created = await admin('POST', '/shops', { ...SHOP, storeType: 'RETAIL', ownerUserId: 'baraka' });
  expect((await as('baraka', 'GET', '/owner/summary')).body.shop.id).toBe(created.body.shop.id);
});

test('a shop changes hands with its products, but nobody has two', async () => {
  const transfer = (newOwnerUserId: string) =>
    admin('POST', '/shops/baraka-electronics/transfer-owner', { newOwnerUserId, reason: 'Ameuza biashara' });
  // Both refusals must leave the shop where it is, or the third transfer would no longer start
  // from its first owner.
  expect((await transfer('nobody')).body.code).toBe('USER_NOT_FOUND');
  expect((await transfer('hamisi')).body.code).toBe('OWNER_HAS_SHOP');
  expect((await transfer('amina')).body).toMatchObject({
    shop: { ownerUserId: 'amina' },
    transferredProducts: expect.any(Number),
  });
  expect((await as('amina', 'GET', '/owner/products')).body.products.length).toBeGreaterThan(0);
  // Null, unlike after a removal: a shop that was handed over leaves nothing behind in the summary
  // of the person who had it.
  expect((await as('baraka', 'GET', '/owner/summary')).body.shop).toBeNull();
  expect(await noticesOf('baraka')).toContain('shop_handed_over');
  expect(await noticesOf('amina')).toContain('shop_transferred');
});

// Each row gives the product, the price to set and the fields expected at the end. At 40,000 the
// lantern stays on sale against 45,000; at 50,000 it is dearer than before the sale, so
// regularPrice becomes null. The soap's first step takes the new price, and the later ones may not
// rise above it: 33,000, 33,000, 32,500.
test.each<[string, string, number, Partial<ShopProduct>]>([
  ['on sale', 'lantern', 40_000, { price: 40_000, listingAmount: 40_000, regularPrice: 45_000 }],
  ['above the price before the sale', 'lantern', 50_000, { price: 50_000, regularPrice: null }],
  [
    'of a wholesale product',
    'soap',
    33_000,
    {
      price: 33_000,
      listingWholesalePriceTiers: [
        { minQuantity: 5, unitPrice: 33_000 },
        { minQuantity: 20, unitPrice: 33_000 },
        { minQuantity: 50, unitPrice: 32_500 },
      ],
    },
  ],
])(
  'a price %s that an administrator sets, after two slips, is also the one that the seller edits',
  async (_name, id, price, stored) => {
    expect((await admin('PATCH', `/products/${id}`, { price })).body.code).toBe('REASON_REQUIRED');
    // For 40,000 the slips are 400,000 and then 4,000. The first could end the sale for good and
    // the second could press the wholesale steps down, so the final result must not be worked out
    // from what a slip left behind.
    await admin('PATCH', `/products/${id}`, { price: price * 10, ...WHY });
    await admin('PATCH', `/products/${id}`, { price: price / 10, ...WHY });
    expect((await admin('PATCH', `/products/${id}`, { price, ...WHY })).body.product).toMatchObject(stored);
  },
);

test('a sale that the seller has ended stays over, whatever an administrator changes later', async () => {
  await admin('PATCH', '/products/lantern', { price: 400_000, ...WHY });
  // The seller's own change comes after the slip and ends the sale. The 45,000 from before the
  // slip must not return when the administrator sets 31,000.
  await as('baraka', 'PATCH', '/owner/products/lantern', { price: 30_000, regularPrice: null });
  const { product } = (await admin('PATCH', '/products/lantern', { price: 31_000, ...WHY })).body;
  expect(product).toMatchObject({ price: 31_000, regularPrice: null });
});

test('after a slip, a wholesale price is worked out from the new steps that its seller asks', async () => {
  // A tenth of the usual size, to leave a trace that the seller's new steps have to replace.
  await admin('PATCH', '/products/soap', { price: 3_600, ...WHY });
  const few = { minQuantity: 10, unitPrice: 35_000 };
  const many = { minQuantity: 40, unitPrice: 31_000 };
  const steps = { wholesaleMoq: 10, wholesaleSaleUnit: 'CARTON', wholesalePriceTiers: [few, many] };
  await as('hamisi', 'PATCH', '/owner/products/soap', steps);
  // From 10 pieces the price becomes 34,000 instead of 35,000. From 40 it stays at 31,000, since
  // that is below the new price already.
  const { product } = (await admin('PATCH', '/products/soap', { price: 34_000, ...WHY })).body;
  expect(product.wholesalePriceTiers).toEqual([{ ...few, unitPrice: 34_000 }, many]);
});

test('owners hear once, with the reason, when an administrator changes price, sale or shop', async () => {
  // Written straight into the stored record, so that the message below can start from exactly
  // 45,000.
  await client.call('PATCH', '/controls/documents/products/lantern', { price: 45_000 });
  const told = async (userId: string) =>
    (await noticesTo(userId))
      .filter(({ type }) => type === 'shop_product_changed')
      .map(({ message }) => message);
  const because = (what: string) => `${what}. Sababu: Muuzaji ameomba`;
  // Three fields change, but only the price and the end of the sale are told; the new description
  // brings no notice.
  const slip = { price: 4_500, isActive: false, description: 'Taa ya jua', ...WHY };
  await admin('PATCH', '/products/lantern', slip);
  // The same change again alters nothing, so the list of messages must not grow.
  await admin('PATCH', '/products/lantern', slip);
  const [price, sale] = ['Taa ya sola: TZS 45,000 → TZS 4,500', 'Taa ya sola'].map(because);
  expect(await told('baraka')).toEqual([price, sale]);

  // A move concerns two owners, and both get the same sentence.
  await admin('PATCH', '/products/lantern', { shopId: 'neema-nyumbani', ...WHY });
  const move = because('Taa ya sola: Baraka Electronics → Neema Nyumbani');
  expect(await told('baraka')).toEqual([price, sale, move]);
  expect(await told('neema')).toEqual([move]);
});

test('a product listed for a wholesale seller can be ordered once there is stock, until it is removed', async () => {
  const listed = await admin('POST', '/products', {
    ...WHY,
    shopId: 'hamisi-jumla',
    categoryId: 'food',
    subcategoryId: 'staples',
    name: 'Sukari kilo 50',
    description: 'Kutoka Kilombero',
    price: 140_000,
    isAvailable: true,
    isActive: true,
    healthPromotionPlacements: ['weight_management'],
  });
  const { product } = listed.body;
  // Neither a least quantity nor steps were sent. The shop sells wholesale, so one step is
  // expected, from 1 piece at the full price.
  expect(product).toMatchObject({
    wholesaleMoq: 1,
    stock: 0,
    wholesalePriceTiers: [{ minQuantity: 1, unitPrice: 140_000 }],
    healthPromotionPlacements: ['weight_management'],
  });
  // Buyers find it although its stock is 0.
  expect(await isFound(product.id)).toBe(true);
  await admin('DELETE', `/products/${product.id}`, { reason: 'Bei si ya kweli' });
  expect(await isFound(product.id)).toBe(false);
  expect(await noticesOf('hamisi')).toContain('shop_product_removed');
});

test('a text that every app would refuse is refused at once, and a sound one is published', async () => {
  const texts = (await admin('GET', '/content')).body.content;
  // One character over the limit of 50, a placeholder, and markup.
  for (const screenTitle of ['x'.repeat(51), 'Maduka {{name}}', '<b>Maduka</b>']) {
    expect((await admin('PATCH', '/content', { ...texts, screenTitle })).body.code).toBe('INVALID_TEXT');
  }
  await admin('PATCH', '/content', { ...texts, screenTitle: 'SOKO LETU' });
  // Comparing the whole set also shows that no other text changed with the title.
  expect((await as('amina', 'GET', '/content')).body.content).toEqual({ ...texts, screenTitle: 'SOKO LETU' });
  // The same title has to arrive in the general bundle of texts, under a key of its own there.
  const bundle = await client.call('GET', '/api/v1/settings/cms-content/bundle?locale=sw&version=0&schema=2');
  expect(bundle.body.content['shops.title']).toBe('SOKO LETU');
});

test('a category without its picture gets a new version, and the older picture stays away', async () => {
  // Puts an older picture into the stored category, which the change below does not mention.
  await client.call('PATCH', '/controls/documents/shop_categories/home', {
    imageUrl: 'https://example.com/home.png',
  });
  const { category } = (await admin('PATCH', '/categories/home', { iconLightUrl: null, iconDarkUrl: null }))
    .body;
  expect(category).toMatchObject({ iconVersion: 2, iconLightUrl: null });
  // The field has to be gone altogether; a null would fail here.
  expect(category.imageUrl).toBeUndefined();
});
