/*
 * Runs purchases of a digital book through the test backend and moves its clock, to check what
 * becomes of the buyer's money and messages when the product or its shop is removed or suspended.
 * The helpers below do the buying and the calls of the admin panel.
 */
import { backendWithDeals, DAY, HOUR } from '../testDeals';

const { client, as, control, transaction, records, create, pay } = backendWithDeals();

const WHY = 'Faili ni la ulaghai';
const BOOK = { source: 'shop', product: 'Kitabu', productId: 'book', amount: 12_000, total: 12_500 };
const SHOP = '/shops/admin/shops/baraka-electronics';

const advance = (ms: number) => control('/clock', { advanceMs: ms });
/**
 * Signs in and opens a panel for each call, and expects a 200 itself, so a refused admin request
 * fails here and not in a later check.
 */
const admin = async (method: string, path: string, given?: object) => {
  const panel = await client.openPanel((await client.signInAll(['rehema'])).rehema);
  const { status, body } = await client.call(method, `/api${path}`, given, panel);
  expect(status).toBe(200);
  return body;
};
const buyBook = async () => {
  const id = await create(BOOK);
  await pay(id);
  return id;
};
const isHeld = async (id: string) => (await transaction(id)).status === 'awaiting_customer_confirmation';

// With a delay of 4000 the payment is secured only after the removal, so the case must also arise
// for money that was still on its way.
test.each([
  ['file that was paid for', 0, '/shops/admin/products/book'],
  ['file that is being paid for', 4000, '/shops/admin/products/book'],
  ['shop whose file was paid for', 0, SHOP],
  ['shop whose file is being paid for', 4000, SHOP],
])('a removed %s leaves one case, with the reason', async (_, delayMs, what) => {
  await control('/payments', { outcome: 'secured', delayMs });
  const id = await buyBook();
  // The second press must not open a second case.
  for (let press = 0; press < 2; press += 1) await admin('DELETE', what, { reason: WHY });
  // Goes past the delayed payment and past the seven days after which the seller would be paid:
  // the dispute has to keep the money held.
  await advance(delayMs + 8 * DAY);

  expect((await transaction(id)).status).toBe('disputed');
  const cases = (await records('disputes')).filter(({ transactionId }) => transactionId === id);
  expect(cases).toEqual([expect.objectContaining({ senderName: 'Vumaro', reason: WHY })]);
  const told = (await records('notifications')).filter(
    ({ transactionId, userId }) => transactionId === id && userId === 'amina',
  );
  // Nobody hears that a removed file is ready.
  expect(told.map(({ type }) => type).sort()).toEqual(
    delayMs ? ['dispute_opened'] : ['dispute_opened', 'payment_confirmed'],
  );
});

test.each(['/shops/admin/products/book', SHOP])(
  'whoever had complained before %s is removed reads the reason in the same case',
  async (what) => {
    const id = await buyBook();
    const claim = { transactionId: id, caseType: 'buyer_claim', reason: 'Halifunguki' };
    await as('amina', 'POST', '/disputes', claim);
    await admin('DELETE', what, { reason: WHY });

    const { messages } = (await as('amina', 'GET', `/disputes/${id}/messages`)).body;
    expect(messages.at(-1)).toMatchObject({ senderName: 'Vumaro', message: WHY });
    const told = (await records('notifications')).filter(
      ({ transactionId, type }) => transactionId === id && type === 'dispute_message',
    );
    // One message for the buyer and one for the seller, in this order.
    expect(told.map(({ userId }) => userId)).toEqual(['amina', 'baraka']);
    expect((await admin('GET', `/disputes/${id}`)).dispute.facts).toMatchObject({ removedFor: WHY });
  },
);

test('the time of a file stands still while its shop is suspended, but whoever is content can say so', async () => {
  // The second purchase is there to be confirmed during the suspension, while the first one waits.
  const [id, other] = [await buyBook(), await buyBook()];
  await advance(5 * DAY);
  await admin('PATCH', SHOP, { isActive: false, policyReason: WHY });
  await advance(5 * DAY);
  // A second reason does not begin a second suspension.
  await admin('PATCH', SHOP, { isActive: false, policyReason: 'Bidhaa bandia' });
  await advance(5 * DAY);
  expect(await isHeld(id)).toBe(true);
  const { amina } = await client.signInAll(['amina']);
  await client.call('POST', `/api/digital-products/purchases/${other}/confirm`, {}, amina);
  expect(await isHeld(other)).toBe(false);

  await admin('PATCH', SHOP, { isActive: true });
  // Five days passed before the suspension, and the ten days of it do not count. Two of the seven
  // remain, so the purchase is still held an hour before they end and completed an hour after.
  await advance(2 * DAY - HOUR);
  expect(await isHeld(id)).toBe(true);
  await advance(2 * HOUR);
  expect((await transaction(id)).status).toBe('completed');
});
