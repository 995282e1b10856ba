/*
 * Follows payments from the agreement through quote and collection to the end, against a backend
 * whose clock and payment outcomes are set by control calls. No test waits in real time: it
 * chooses an outcome and a delay, starts a payment, and then moves the clock. The cases cover
 * repeated requests, expired or altered prices, goods already bought elsewhere, goods that changed
 * after the order, and phone numbers from another country.
 */
import type { TransactionStatus } from '@/rules/transactionStatus';
import { backendWithDeals, HOUR } from '../testDeals';

const { client, as, control, transaction, records, draft, create, quote, pay } = backendWithDeals();

test('one agreement is one transaction and one collection, whatever is repeated', async () => {
  // Both calls carry the same key and run at the same time, so they must end in one transaction.
  // The same draft under another key is a new wish and gets its own id.
  const answers = await Promise.all(
    [1, 2].map(() => as('amina', 'POST', '/transactions', draft(), 'create_1')),
  );
  const [id, again] = answers.map(({ body }) => body.id);
  expect(again).toBe(id);
  expect((await as('amina', 'POST', '/transactions', draft(), 'create_2')).body.id).not.toBe(id);

  // Two quotes for one transaction. The first starts the payment; the second shows what happens
  // when a buyer comes back with a newer price.
  const { request, key } = await quote(id);
  const later = await quote(id);
  const start = (body: object, withKey: string) => as('amina', 'POST', '/payments/initiate', body, withKey);
  // The long delay keeps the collection pending during the checks that follow, until the clock is
  // moved by the same twenty minutes.
  await control('/payments', { outcome: 'secured', delayMs: 20 * 60_000 });
  await Promise.all([start(request, key), start(request, key)]);
  expect(await transaction(id)).toMatchObject({
    status: 'waiting',
    paymentCollectionQuoteId: request.quoteId,
  });

  // The same person asks once more with a new price: the request on the phone is the one.
  expect((await start(later.request, later.key)).status).toBe(200);
  // Another phone would mean a second request for the same goods, so it is refused while the first
  // one runs.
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
  // The key is new, so no earlier answer is replayed and the paid transaction itself has to
  // refuse.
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
  // The delay in the table is only how far the clock moves; the collection's own is 4000 ms in
  // each row. A silent collection does not use it and lapses after fifteen minutes, hence still
  // 'waiting' at 14 and failed at 15.
  await control('/payments', { outcome, delayMs: 4000 });
  const { request, key } = await quote(id);
  await as('amina', 'POST', '/payments/initiate', request, key);
  await control('/clock', { advanceMs: delayMs });
  expect((await transaction(id)).status).toBe(ends);
  // A failed payment is not the end of the transaction: the rows that fail go on to pay a second
  // time and must succeed.
  if (ends !== 'payment_failed') return;
  await control('/payments', { outcome: 'secured' });
  await pay(id);
  expect((await transaction(id)).status).toBe('payment_secured');
});

test('a price that has expired or was changed on the way takes no money', async () => {
  const id = await create();
  const { request, key } = await quote(id);
  const start = (body: object) => as('amina', 'POST', '/payments/initiate', body, key);
  // The backend holds the amount against its own quote. An altered one gets the same code as an
  // expired one.
  expect((await start({ ...request, amount: 1000 })).body.code).toBe('QUOTE_EXPIRED');
  // Exactly the life of a quote. It has to end later than now to hold, so at ten minutes sharp it
  // is already over.
  await control('/clock', { advanceMs: 10 * 60_000 });
  expect((await start(request)).body.code).toBe('QUOTE_EXPIRED');
  expect((await transaction(id)).status).toBe('draft');
});

test('a payment screen that was left open does not buy again what was paid for since', async () => {
  const [old, other] = [await create(), await create()];
  // Fetched before the other transaction is paid, so this quote says nothing of that payment. It
  // is what makes the start below fail, and a fresh quote is what lets it go on.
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
  // Writes the status straight into the stored record, so that each row reaches its state without
  // going through delivery or refund.
  await client.call('PATCH', `/controls/documents/transactions/${first}`, { status });
  // Ordered only after the first was paid. What decides now is the state of the first purchase and
  // the kind of goods, not that it was paid in the meantime.
  const transactionId = await order();
  const wanted = { transactionId, paymentCountry: 'TZ', method: 'mpesa' };
  const { body } = await as('amina', 'POST', '/payments/quote', wanted);
  expect(body.paidElsewhere).toBe(asked ? first : undefined);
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
  // Taken while the order is still good. It is used again further down, so the clock must not move
  // by ten minutes before then.
  const { request, key } = await quote(body.id);
  // The fee that was agreed stays.
  const tiers = [{ min: 1, max: null, fee: 5000 }];
  await client.call('PATCH', '/controls/documents/system_config/buyer_pricing', { tiers });
  // The new tier would make the fee 5000, but the quote still adds 1500, as agreed when the order
  // was made.
  expect((await quote(body.id)).request.amount).toBe(price + 1500);

  const change = (changed: object) => client.call('PATCH', `/controls/documents/${path}`, changed);
  // Keeps the record as it was, because the second half of the test needs an order that can be
  // paid again.
  const before = (await client.call('GET', `/controls/documents/${path}`)).body;
  await change(fields);
  expect((await quote(body.id)).code).toBe(code);
  // Having a quote from before the change does not help: the goods are checked again when the
  // payment starts.
  expect((await as('amina', 'POST', '/payments/initiate', request, key)).body.code).toBe(code);

  // With the record put back, the same request and key go through. The refusal before was not kept
  // as the key's answer.
  await client.call('PUT', `/controls/documents/${path}`, before);
  // An hour's delay leaves time to change the goods while the request is still on the phone.
  await control('/payments', { outcome: 'secured', delayMs: HOUR });
  await as('amina', 'POST', '/payments/initiate', request, key);
  await change(fields);
  // A request on the buyer's phone goes on.
  expect((await quote(body.id)).code).toBeUndefined();
  await control('/clock', { advanceMs: HOUR });
  expect((await transaction(body.id)).status).toBe('payment_secured');
});

test('somebody whose number belongs to another country does not pay from its digits here', async () => {
  const transactionId = await create({ source: 'shop', productId: 'speaker', total: 66_500 }, 'wanjiru');
  const wish = { transactionId, method: 'mpesa', paymentCountry: 'TZ' };
  const { quoteId, amount } = (await as('wanjiru', 'POST', '/payments/quote', wish)).body;
  // The phone number doubles as the key, so that the two attempts count as different requests.
  const payFrom = (phone: string) =>
    as('wanjiru', 'POST', '/payments/initiate', { ...wish, quoteId, amount, phone }, phone);
  // The number is well formed for the chosen country, yet its digits are those of the buyer's own
  // number abroad, so the request would reach a stranger. Another number from that country is
  // accepted with the same quote.
  expect((await payFrom('+255712000006')).body.code).toBe('INVALID_PHONE');
  expect((await payFrom('+255754123456')).status).toBe(200);
});
