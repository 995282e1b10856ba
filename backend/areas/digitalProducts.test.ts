import { backendWithDeals, DAY } from '../testDeals';

const { client, control, transaction, records, create, pay } = backendWithDeals();

const WHY = 'Faili ni la ulaghai';
const BOOK = { source: 'shop', product: 'Kitabu', productId: 'book', amount: 12_000, total: 12_500 };

const advance = (ms: number) => control('/clock', { advanceMs: ms });
const admin = async (method: string, path: string, body: object) => {
  const panel = await client.openPanel((await client.signInAll(['rehema'])).rehema);
  const { status } = await client.call(method, `/api${path}`, body, panel);
  expect(status).toBe(200);
};

test.each([
  ['was paid for', 0],
  ['is being paid for', 4000],
])('a file that %s when it is removed becomes one case, with the reason', async (_, delayMs) => {
  await control('/payments', { outcome: 'secured', delayMs });
  const id = await create(BOOK);
  await pay(id);
  for (let press = 0; press < 2; press += 1)
    await admin('DELETE', '/shops/admin/products/book', { reason: WHY });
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
