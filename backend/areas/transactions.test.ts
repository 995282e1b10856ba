/*
 * Plays deals against a running test backend and checks what each person can see and do, from
 * finding a seller through paying, sending and releasing the money to agents, reminders and
 * paging. `as` calls the API as a named person, while `control` moves the clock or fixes how a
 * payout ends. `transaction` and `records` read what is stored, so a test can compare it with what
 * the API answers. Calls to `/controls/documents` write records directly, to set up states that a
 * test needs. Deadlines pass by advancing the clock, so the order of payment, clock and shipment
 * matters.
 */
import type { RegisteredUser } from '@/api/registeredUsers';
import { PHONES } from '../testClient';
import { backendWithDeals, DAY, HOUR, SHIPMENT, type Person } from '../testDeals';

const { client, headers, as, control, transaction, records, draft, create, pay } = backendWithDeals();

/**
 * The encoding is needed for numbers in international form: a bare `+` in a query string would be
 * read as a space.
 */
const search = async (person: Person, wanted: string): Promise<RegisteredUser[]> =>
  (await as(person, 'GET', `/accounts/search?q=${encodeURIComponent(wanted)}`)).body.users;

test('whoever looks for people learns no number that they did not type whole, nor from which one a buyer paid', async () => {
  // Joins id and number, so that each expectation checks both who was found and whether the number
  // was masked.
  const find = async (person: Person, wanted: string) =>
    (await search(person, wanted)).map(({ id, phone }) => `${id} ${phone}`);
  expect(await find('amina', 'barak')).toEqual(['baraka +25571••••002']);
  // Digit by digit, the rest could be guessed.
  expect(await find('amina', '071200000')).toEqual([]);
  // Whoever types the whole number sees it whole, also in local form with spaces. The same person
  // found by name above shows only its first digits and the last three.
  expect(await find('amina', '0712 000 002')).toEqual([`baraka ${PHONES.baraka}`]);
  expect(await find('amina', PHONES.wanjiru)).toEqual([`wanjiru ${PHONES.wanjiru}`]);
  // A number pasted with invisible direction marks, a full stop and somebody else's name still
  // finds its holder alone: the number counts, not the name after it.
  expect(await find('amina', '\u202a0712000002.\u202c Wanjiru')).toEqual([`baraka ${PHONES.baraka}`]);
  const second = '+255755900222';
  // Baraka can be found by a second number, but the answer shows his main one masked. Otherwise
  // knowing one number would reveal the other.
  await client.call('PUT', `/controls/documents/secondary_phones/${second}`, { accountId: 'baraka' });
  expect(await find('amina', second)).toEqual(['baraka +25571••••002']);
  const seller = (await as('amina', 'GET', '/accounts/sellers/baraka')).body.user;
  expect(seller.phone).toBe('+25571••••002');

  const id = await create();
  await pay(id);
  // The stored transaction must hold no full number at all. The buyer still gets `paymentPhone`
  // from the API, and the seller's answer lacks the field.
  expect(JSON.stringify(await transaction(id))).not.toMatch(/\+255\d{9}/);
  expect((await as('amina', 'GET', `/transactions/${id}`)).body.paymentPhone).toBe(PHONES.amina);
  expect((await as('baraka', 'GET', `/transactions/${id}`)).body.paymentPhone).toBeUndefined();
});

test('people are found by the beginnings of their names, in any order', async () => {
  const find = async (wanted: string) => (await search('amina', wanted)).map(({ id }) => id);
  // The surname comes first and the first name is cut to 'bar', yet both words begin one of his
  // names.
  expect(await find('mwakalinga bar')).toEqual(['baraka']);
  // 'alima' sits inside Halima but begins no name. A search of apostrophes alone finds nobody,
  // where an empty search word could match everybody.
  expect([await find('alima'), await find('ʼʼ')]).toEqual([[], []]);
  // The stored name has a curly apostrophe and the search a straight one; they must count as the
  // same.
  await client.call('PATCH', '/controls/documents/users/halima', { fullName: 'Halima Ng’ombe' });
  expect(await find("ng'ombe")).toEqual(['halima']);
});

test('nobody passes for somebody else by a name made of numbers, or of several lines', async () => {
  const change = (path: string, name: object) => client.call('PATCH', `/controls/documents/${path}`, name);
  // Baraka's profile name now contains Neema's number. Searching for that number must still give
  // Neema alone, so numbers are compared with phones and not with names.
  await change('users/baraka', { profileName: `Neema Kimaro ${PHONES.neema}` });
  expect((await search('amina', PHONES.neema)).map(({ id }) => id)).toEqual(['neema']);
  // A line break could make the second line look like a label of the app. Breaks and runs of
  // spaces come out as one space, in names of people and of shops.
  await change('users/baraka', { profileName: 'Neema Kimaro\n@neema' });
  await change('shops/baraka-electronics', { name: 'Neema Nyumbani   \n ★ 5 / 5' });
  // The empty default makes an empty result fail in the expectation below, with both values
  // undefined, and not while it is taken apart.
  const [{ displayName, shopName } = {}] = await search('amina', PHONES.baraka);
  expect([displayName, shopName]).toEqual(['Neema Kimaro @neema', 'Neema Nyumbani ★ 5 / 5']);
});

test('a shop tells its owner from whoever has taken its name, until it is taken down', async () => {
  const find = async () =>
    (await search('amina', 'neema nyumbani')).map(({ id, shopName }) => [id, shopName]);
  // Juma now bears the name of Neema's shop. Both are found, but only the owner's row carries
  // `shopName`, which is how a buyer can tell them apart.
  await client.call('PATCH', '/controls/documents/users/juma', { fullName: 'Neema Nyumbani' });
  expect(await find()).toEqual([
    ['juma', undefined],
    ['neema', 'Neema Nyumbani'],
  ]);
  // With the shop suspended, Neema is no longer found by its name, while Juma still is by his own.
  await client.call('PATCH', '/controls/documents/shops/neema-nyumbani', { policyStatus: 'suspended' });
  expect(await find()).toEqual([['juma', undefined]]);
});

test('goods go from the seller to the buyer, and the money the other way, once', async () => {
  const id = await create();
  await pay(id);
  const sent = await as('baraka', 'POST', `/transactions/${id}/transition`, SHIPMENT);
  const repeated = await as('baraka', 'POST', `/transactions/${id}/transition`, SHIPMENT);
  expect(repeated).toEqual(sent);

  // Holds the payout back for an hour, so that the states between release and payment can be seen.
  await control('/payouts', { outcome: 'paid', delayMs: HOUR });
  const release = async () =>
    (await as('amina', 'POST', `/payouts/seller/${id}/release`, {}, `seller_release_${id}`)).body.status;
  // Two releases at the same moment with the same key: both are told that the payout is under way,
  // and the notices at the end show a single payout.
  expect(await Promise.all([release(), release()])).toEqual(['payout_processing', 'payout_processing']);
  expect((await transaction(id)).status).toBe('release_processing');
  await control('/clock', { advanceMs: HOUR });
  // The same key now answers 'paid': a repeated release reports the present state of the payout,
  // not the first reply.
  expect(await release()).toBe('paid');
  expect((await transaction(id)).status).toBe('completed');

  const told = (await records('notifications')).filter(({ transactionId }) => transactionId === id);
  // The order counts here, and a repeated shipment or release that took effect twice would add a
  // line.
  expect(told.map(({ userId, type }) => `${userId} ${type}`)).toEqual([
    'baraka payment_confirmed',
    'amina seller_delivered',
    'baraka buyer_confirmed',
    'baraka payout_completed',
  ]);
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
])('refused: %s', async (_what, who, path, body, code, id) => {
  // A refusal must also leave the record as it was, so the whole transaction is compared and not
  // just its status.
  const before = await transaction(id);
  expect((await as(who, 'POST', path, body)).body.code).toBe(code);
  expect(await transaction(id)).toEqual(before);
});

test('only the parties and administrators with an open panel read a transaction', async () => {
  const read = async (person: Person) => (await as(person, 'GET', '/transactions/VMDEMO001')).status;
  // Rehema is an administrator, but without an open panel she gets the same 404 as Wanjiru, who
  // has no part in the deal.
  expect([await read('amina'), await read('baraka'), await read('wanjiru'), await read('rehema')]).toEqual([
    200, 200, 404, 404,
  ]);

  // Who handles disputes reads what is disputed.
  const zawadi = await client.openPanel((await client.signIn(PHONES.zawadi)).headers);
  const inPanel = async (id: string) =>
    (await client.call('GET', `/api/transactions/${id}`, undefined, zawadi)).status;
  // Zawadi's panel opens the disputed VMDEMO008 but not VMDEMO001, so an open panel alone is not
  // enough.
  expect([await inPanel('VMDEMO008'), await inPanel('VMDEMO001')]).toEqual([200, 404]);
});

test('a transaction typed in shillings of Kenya is held in those of Tanzania', async () => {
  // 7500 Kenyan shillings become 150,000 Tanzanian ones, a rate of 20, and 2,000 on top make the
  // total 152,000. What the buyer typed is kept beside it.
  const id = await create({ amount: 7500 }, 'wanjiru');
  expect(await transaction(id)).toMatchObject({
    amount: 150_000,
    total: 152_000,
    buyerInputAmount: 7500,
    buyerInputCurrency: 'KES',
  });
  // 7600 times 20 would be the same 152,000, yet a total sent this way is refused as a changed
  // price.
  const wrong = await as('wanjiru', 'POST', '/transactions', draft({ amount: 7500, total: 7600 }));
  expect(wrong.body.code).toBe('PRICE_CHANGED');
});

test('a shop order costs what the shop asks, whatever a link says', async () => {
  const put = (path: string, record: object) => client.call('PUT', `/controls/documents/${path}`, record);
  await put('shops/s1', { ownerUserId: 'baraka', storeType: 'WHOLESALE' });
  // Sold from 10 pieces in steps of 5, at 2000 each, or 1800 from 50 on. The `$&` in the name is a
  // replacement pattern of `String.replace`: if the name were put into a text that way, the
  // matched text would appear in its place.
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

  // 55 pieces reach the second tier: 55 × 1800 = 99,000, and 1,500 on top give 100,500. The
  // product name in the call is overruled by the shop's.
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
  const { id: enquiry } = (await as('amina', 'POST', '/chats/product-enquiries/open', { productId: 'p1' }))
    .body.conversation;
  const enquiryOf = async (person: Person) =>
    (await as(person, 'GET', '/shops/products/p1')).body.protectedOrder.productEnquiryId;
  // Opening an enquiry is not enough to tie it to an order; the first message does that, and only
  // for the buyer who wrote it.
  expect(await enquiryOf('amina')).toBeUndefined();
  await as('amina', 'POST', `/chats/product-enquiries/${enquiry}/messages`, { body: 'Bei ya mwisho?' });
  expect([await enquiryOf('amina'), await enquiryOf('wanjiru')]).toEqual([enquiry, undefined]);
  expect((await order(55, 100_500, { productEnquiryId: enquiry })).body.productEnquiryId).toBe(enquiry);

  await pay(ordered.id);
  const told = (await records('notifications')).find(({ transactionId }) => transactionId === ordered.id);
  // The name must arrive in the notice with its `$&` unharmed.
  expect(told?.message).toContain('Sabuni, $& ya katoni');

  // In turn: an invented price of 1000; 12 pieces, which is not 10 plus steps of 5; 600 pieces
  // with 500 in stock; a seller who does not own the shop; a product that does not exist.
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

test.each([
  ['goods', 'products/speaker', { total: 66_500 }],
  ['a file', 'products/book-business', { total: 15_500 }],
  ['wholesale', 'products/soap', { sellerId: 'hamisi', quantity: 100, total: 3_280_000 }],
  ['a course', 'courses/uza-kwa-simu', { total: 26_000 }],
])('an order keeps what was promised of %s, without which lists go', async (_what, path, fields) => {
  // Sets both picture fields, so that one helper serves products and courses alike.
  const promise = (description: string, picture: string) =>
    client.call('PATCH', `/controls/documents/${path}`, {
      description,
      imageUrls: [picture],
      coverImageUrl: picture,
    });
  await promise('Warranty ya mwaka mmoja', 'mpya.webp');
  const [, productId] = path.split('/');
  // What the buyer's call claims: another description, and a service where the shop sells
  // something else. None of it may get into the order, which the search for 'Miaka kumi' below
  // checks.
  const typed = {
    descriptionAtOrder: 'Miaka kumi',
    transactionType: 'service',
    serviceDetails: {
      description: 'Miaka kumi',
      serviceLocationType: 'remote_digital',
      completionDurationDays: 1,
      expectedCompletionAt: new Date().toISOString(),
    },
  };
  const id = await create({ source: 'shop', productId, ...typed, ...fields });
  // The seller changes the text and picture between order and payment. The order must keep what
  // was shown when it was made.
  await promise('Imetumika, haina warranty', 'kuukuu.webp');
  await pay(id);
  const order = (await as('amina', 'GET', `/transactions/${id}`)).body;
  expect(order.status).not.toBe('draft');
  expect(order).toMatchObject({
    descriptionAtOrder: 'Warranty ya mwaka mmoja',
    imageAtOrder: 'mpya.webp',
  });
  expect(JSON.stringify(order)).not.toContain('Miaka kumi');

  const bought = { collection: 'transactions', where: [['buyerId', 'amina']] };
  const administrator = await client.openPanel(headers.rehema);
  // Two ways to a list, the buyer's document query and the administrators' route. Both must
  // contain the order but leave out its promised description and picture.
  for (const list of [
    await client.call('POST', '/cloud/documents/query', bought, headers.amina),
    await client.call('GET', '/api/transactions/admin', undefined, administrator),
  ]) {
    expect(JSON.stringify(list.body)).toContain(id);
    expect(JSON.stringify(list.body)).not.toMatch(/mwaka mmoja|mpya.webp/);
  }
});

test('chats show the goods as they were ordered, also when their seller takes the picture away', async () => {
  const own = '/shops/owner/products/speaker';
  // Uploads a picture, makes it the product's only one and returns its address. It also turns free
  // shipping on, which the order below must record.
  const show = async (name: string) => {
    const reply = await fetch(`${client.url}/api/shops/owner/assets/products/speaker`, {
      method: 'POST',
      headers: { ...headers.baraka, 'Content-Type': 'image/webp', 'X-Vumaro-File-Name': name },
      body: new Uint8Array(10),
    });
    const { url } = await reply.json();
    await as('baraka', 'PATCH', own, { imageUrls: [url], freeShipping: true });
    return url as string;
  };
  const picture = await show('redio-kubwa.webp');
  const { id: enquiry } = (
    await as('amina', 'POST', '/chats/product-enquiries/open', { productId: 'speaker' })
  ).body.conversation;
  const id = await create({ source: 'shop', productId: 'speaker', total: 66_500 });
  await pay(id);
  expect((await transaction(id)).freeShippingAtOrder).toBe(true);

  // Now everything the order was made with changes: a new picture, a new name, and a request to
  // delete the old picture file.
  await show('redio-ndogo.webp');
  await as('baraka', 'PATCH', own, { name: 'Redio ndogo' });
  await as('baraka', 'POST', '/shops/owner/assets/products/speaker/cleanup', { urls: [picture] });
  const shown = async () => {
    // Looks at the goods from two sides, the seller's talk about the paid deal and the buyer's
    // earlier enquiry. Both must show the name and picture of the order.
    const deal = await as('baraka', 'POST', `/chats/transactions/${id}/open`);
    const talk = await as('amina', 'GET', `/chats/product-enquiries/${enquiry}`);
    return [deal, talk].map(({ body }) => [body.conversation.productName, body.conversation.productImage]);
  };
  const ordered = ['Redio ya Bluetooth', picture];
  expect(await shown()).toEqual([ordered, ordered]);
  await as('baraka', 'DELETE', own);
  expect(await shown()).toEqual([ordered, ordered]);
  // The old picture still loads after the cleanup and after the product is deleted, since the
  // talks go on pointing to it.
  expect((await fetch(picture)).status).toBe(200);
});

test('a deal typed by hand takes no code from a shop, whatever product a call names', async () => {
  // Puts a code behind the product, so that a deal which wrongly kept the `productId` would have
  // one to use up on payment.
  const goods = {
    downloadLimit: 5,
    updatePolicy: 'PURCHASED_VERSION',
    versions: [],
    codes: [{ code: 'A1' }],
  };
  await client.call('PUT', '/controls/documents/digital_goods/speaker', goods);
  const id = await create({
    productId: 'speaker',
    productEnquiryId: 'enquiry-basket-grace',
    descriptionAtOrder: 'Warranty ya miaka kumi',
  });
  await pay(id);
  const paid = await transaction(id);
  expect(paid.status).toBe('payment_secured');
  // Without `source: 'shop'` these fields are dropped, not refused: the deal goes through as if
  // they had not been sent.
  for (const field of ['productId', 'productEnquiryId', 'descriptionAtOrder']) {
    expect(paid).not.toHaveProperty(field);
  }
  expect((await records('digital_goods')).find((one) => one.id === 'speaker')?.codes).toEqual(goods.codes);
});

test('a key that has made one deal makes no other, and is not answered with the first', async () => {
  // Each call uses the key 'create_1', so just the fields decide whether it counts as a
  // repetition.
  const send = (fields: object) => as('amina', 'POST', '/transactions', draft(fields), 'create_1');
  const first = await send({ createdAt: '2026-01-01' });
  // Another `createdAt` does not make it another deal, and the first answer comes back. Another
  // amount or seller does, and is refused under the used key.
  expect((await send({ createdAt: '2026-01-02' })).body).toEqual(first.body);
  expect((await send({ amount: 10_000, total: 10_500 })).body.code).toBe('IDEMPOTENCY_KEY_REUSED');
  expect((await send({ sellerId: 'juma' })).body.code).toBe('IDEMPOTENCY_KEY_REUSED');
});

// Zero, a negative sum, less than one shilling, and a sum far too large. The total repeats the
// amount with nothing added, yet the answer is about the amount.
test.each([0, -5000, 0.4, 1e13])('a deal over TZS %p is refused', async (amount) => {
  const { body } = await as('amina', 'POST', '/transactions', draft({ amount, total: amount }));
  expect(body.code).toBe('INVALID_AMOUNT');
});

test('what a buyer typed reaches the seller after its price, as a short quotation, and to be checked', async () => {
  // The closing quotation mark after 'Redio' would end the quotation early and let the rest pass
  // for the app's own words.
  const product = 'Redio” iko tayari. Umeshinda zawadi, piga 0755 123 456 ukaichukue';
  const id = await create({ product, amount: 1000, total: 1500 });
  await pay(id);
  const told = (await records('notifications')).find(({ transactionId }) => transactionId === id);
  // The mark has become ’ and the text is cut to 40 characters with its ellipsis, which ends it
  // before the phone number. The price stands first, ahead of anything the buyer wrote.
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
  // Ten days pass before payment, so a deadline counted from the making of the deal would be long
  // over.
  await control('/clock', { advanceMs: 10 * DAY });
  await pay(id);
  const paid = await transaction(id);
  const due = Date.parse(paid.serviceDetails.expectedCompletionAt) - Date.parse(paid.paymentConfirmedAt);
  // One day from payment, then on to the end of that day, which makes more than one day and less
  // than two. 20:59:59.999 UTC is the last moment of the day in East Africa, three hours ahead.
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
  // Sorted, so that the expectations do not depend on the order in which notices due in one step
  // are written.
  const reminded = async () =>
    (await records('notifications'))
      .filter(({ type, transactionId }) => transactionId === id && /reminder|overdue/.test(String(type)))
      .map(({ type, userId }) => `${type} ${userId}`)
      .sort();
  expect(await reminded()).toEqual([]);
  // Three days to the end of the day come to less than four, so this single step passes both the
  // reminder and the deadline. Each notice must still appear once.
  await control('/clock', { advanceMs: 4 * DAY });
  expect(await reminded()).toEqual([
    'service_due_reminder baraka',
    'service_overdue amina',
    'service_overdue baraka',
  ]);
  await as('baraka', 'POST', `/transactions/${id}/service-completion`, { description: 'Kazi imekamilika' });
  // With the work reported, it is the buyer who keeps the other waiting, and after three days the
  // reminder goes to her.
  await control('/clock', { advanceMs: 3 * DAY });
  expect(await reminded()).toContain('service_review_reminder amina');
});

test('whoever keeps the other side of a parcel waiting is reminded, and both learn when a time is over', async () => {
  const id = await create();
  await pay(id);
  // Returns the deal's notices written while the clock moves. It cuts off those that were there
  // before by their number, so it needs new ones to come at the end.
  const told = async (hours: number) => {
    const before = await records('notifications');
    await control('/clock', { advanceMs: hours * HOUR });
    return (await records('notifications'))
      .slice(before.length)
      .filter(({ transactionId }) => transactionId === id)
      .map(({ type, userId, title }) => `${type} ${userId}: ${title}`)
      .sort();
  };
  // The steps add up from payment: nothing by hour 35, a warning to the seller by 37, and by 49
  // both are told that the time is over.
  expect(await told(35)).toEqual([]);
  expect(await told(2)).toEqual(['system baraka: Muda unakaribia kuisha']);
  expect(await told(12)).toEqual([
    'system amina: Muuzaji amechelewa',
    'system baraka: Muda wa kutuma umeisha',
  ]);
  await as('baraka', 'POST', `/transactions/${id}/transition`, SHIPMENT);
  // Counted anew from the shipment: nothing by hour 48, a question to the buyer by 73, and a word
  // to the seller by 97.
  expect(await told(2 * 24)).toEqual([]);
  expect(await told(25)).toEqual(['system amina: Umepokea mzigo wako?']);
  expect(await told(24)).toEqual(['system baraka: Mteja hajathibitisha']);
});

test('what falls due in a deal that was there from the start carries the time of that moment', async () => {
  const { expectedCompletionAt } = (await transaction('VMDEMO040')).serviceDetails;
  // One jump passes the deadline by a good while, so a notice stamped with the clock's final time
  // would be far off.
  await control('/clock', { advanceMs: 5 * DAY });
  const late = (await records('notifications')).filter(
    ({ type, transactionId }) => type === 'service_overdue' && transactionId === 'VMDEMO040',
  );
  const minutesLater = ({ createdAt }: Record<string, unknown>) =>
    Math.round((Date.parse(String(createdAt)) - Date.parse(expectedCompletionAt)) / 60_000);
  // Two notices, both within half a minute of the deadline itself.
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
  // A dialling code in place of a phone number: whoever called it could set off something other
  // than a call, so it must not reach the agent.
  const code = { ...order, receiverPhone: '*150*123456#' };
  expect((await as('baraka', 'POST', '/deliveries', code)).body.code).toBe('INVALID_PHONE');
  const { delivery } = (await as('baraka', 'POST', '/deliveries', order)).body;
  // Booking again with the same data gives back the same delivery and sends no second agent.
  expect((await as('baraka', 'POST', '/deliveries', order)).body.delivery.id).toBe(delivery.id);
  expect(await transaction('VMDEMO001')).toMatchObject({
    status: 'payment_secured',
    deliveryStatus: 'new',
    assignedAgentId: 'musa',
    // The buyer sees to whom the seller has the parcel brought.
    receiverPhone: '0712000001',
    deliveryDestination: 'Mwanza mjini',
  });

  // Musa has let three hours pass without a response. The job is taken from him and the
  // transaction's agent is emptied.
  await control('/clock', { advanceMs: 3 * HOUR });
  expect(await transaction('VMDEMO001')).toMatchObject({
    deliveryStatus: 'awaiting_reassignment',
    assignedAgentId: '',
  });
  // The same delivery goes to the next agent: the assignment number rises to 2 and Musa is
  // remembered among the previous ones.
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
  // The photo is there but the pickup has not been authorized yet, so this step must be refused
  // before the same call can succeed below.
  expect((await pickUp()).body.code).toBe('PICKUP_NOT_AUTHORIZED');
  await as('juma', 'POST', `/deliveries/${delivery.id}/pickup-authorization`);
  // One address outside the storage, and one in the right folder whose file was never uploaded.
  // Neither can prove a pickup.
  for (const other of ['https://example.org/p.webp', photo.replace('1_p', '2_p')]) {
    expect((await pickUp(other)).body.code).toBe('UNKNOWN_ATTACHMENT');
  }
  // The second call repeats the first and is answered with success too, as happens when a reply
  // gets lost on the way.
  expect([(await pickUp()).status, (await pickUp()).status]).toEqual([200, 200]);
  // What proves the pickup cannot be exchanged afterwards.
  expect(await sendPhoto()).toBe(403);
  expect(await transaction('VMDEMO001')).toMatchObject({
    status: 'shipped',
    deliveryStatus: 'in_transit',
    sellerNetAmount: 53_375,
  });

  // The buyer's release settles both sides: the charge of 10,000 comes off the seller's share,
  // leaving 53,375, and the agent gets 9,000 of it.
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
  // Ends the agent's time directly, without moving the clock for the other deals.
  await control('/deliveries/DLEMO005', { move: 'expire' });
  const { id } = (await records('transactions')).find(({ deliveryId }) => deliveryId === 'DLEMO005')!;
  const sent = await as('baraka', 'POST', `/transactions/${id}/transition`, SHIPMENT, 'alone');
  expect(sent.body.transaction.status).toBe('shipped');
  await as('amina', 'POST', `/payouts/seller/${id}/release`, {});
  // The deduction must be 0: the agent who was booked brought nothing, so the booking leaves no
  // cost behind.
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
  // Comes after the first page was read. With pages counted by position, the newcomer would push
  // each row down by one, and the last row of one page would open the next.
  await create();
  for (;;) {
    ids.push(...page.transactions.map(({ id }: { id: string }) => id));
    if (!page.pagination.hasMore) break;
    page = await read(page.pagination.nextCursor);
  }
  // The count leaves out the new transaction and shows that none was lost; the set below shows
  // that none came twice.
  expect(ids).toHaveLength(before);
  expect(new Set(ids).size).toBe(before);
});
