/*
 * Checks the analytics reports over HTTP against deals written straight into the store of a test
 * backend. One group covers a person's own report: which deals count, where its days begin and
 * end, and how the trend is divided. The last test covers the administrators' report, with its
 * fees, its comparison with the day before and its access rules. The backend is reset before each
 * test, so each writes the deals it needs.
 */
import type { Backend } from '../server';
import { startForTest, type TestClient } from '../testClient';

const DAY = 24 * 3600_000;

let backend: Backend;
let client: TestClient;
let headers: Record<'amina' | 'rehema' | 'zawadi', Record<string, string>>;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
  headers = await client.signInAll(['amina', 'rehema', 'zawadi']);
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

/**
 * Not reset between tests, so every deal gets an id of its own.
 */
let count = 0;
/**
 * The given fields come last and override the defaults. Unless they name others, the deal is
 * completed and amina is its buyer, so it shows in her report.
 */
const deal = (createdAt: string, fields: object) =>
  client.call('PUT', `/controls/documents/transactions/deal${++count}`, {
    ...{ createdAt, status: 'completed', buyerId: 'amina', sellerId: 'baraka', amount: 1000 },
    ...fields,
  });
/**
 * The default for `as` is evaluated at each call, so it finds the headers that beforeAll has set
 * by then.
 */
const report = async (query: object, whose: 'me' | 'admin' = 'me', as = headers.amina) =>
  client.call('GET', `/api/analytics/${whose}/report?${new URLSearchParams({ ...query })}`, undefined, as);

// The tenth of May 2024 in East Africa.
const FIRST_MOMENT = '2024-05-09T21:00:00.000Z';
/**
 * East Africa is three hours ahead of UTC, so its day runs from 21:00 UTC to one millisecond
 * before the next 21:00.
 */
const LAST_MOMENT = '2024-05-10T20:59:59.999Z';

test('a report adds up what the person sees in their history of those days, and nothing else', async () => {
  await deal(FIRST_MOMENT, { amount: 3000 });
  await deal(LAST_MOMENT, { amount: 1000, status: 'disputed', buyerId: 'juma', sellerId: 'amina' });
  // These two lie one millisecond outside the day, before and after. The next three lie inside it
  // but are a draft, a failed payment and a deal of other people.
  await deal('2024-05-09T20:59:59.999Z', {});
  await deal('2024-05-10T21:00:00.000Z', {});
  await deal(FIRST_MOMENT, { status: 'draft' });
  await deal(FIRST_MOMENT, { status: 'payment_failed' });
  await deal(FIRST_MOMENT, { buyerId: 'juma' });

  const { body } = await report({ period: 'custom', from: FIRST_MOMENT, to: LAST_MOMENT });
  expect(body).toMatchObject({
    range: { from: FIRST_MOMENT, to: LAST_MOMENT },
    summary: {
      ...{ transactions: 2, protectedAmount: 4000, averageTransaction: 2000 },
      ...{ completed: 1, disputed: 1, successRate: 100 },
    },
    buying: { transactions: 1, protectedAmount: 3000 },
    selling: { transactions: 1, protectedAmount: 1000 },
  });
  // One day is cut into six bars; the deals at its first and last moment fall into the outer two.
  expect(body.trend.map(({ value }: { value: number }) => value)).toEqual([1, 0, 0, 0, 0, 1]);
});

test.each([
  ['week', 7],
  ['month', 30],
])('a %s reaches back %i times 24 hours, and every deal of it stands in the trend', async (period, days) => {
  // Counted beforehand, because the reset data may already hold deals of hers in this period.
  const before = (await report({ period })).body.summary.transactions;
  // A minute on either side of the border leaves room for the time that the requests take.
  const begin = Date.now() - days * DAY;
  await deal(new Date(begin + 60_000).toISOString(), {});
  await deal(new Date(begin - 60_000).toISOString(), {});
  const { summary, trend } = (await report({ period })).body;
  expect(summary.transactions).toBe(before + 1);
  const inTrend = trend.reduce((sum: number, { value }: { value: number }) => sum + value, 0);
  expect(inTrend).toBe(summary.transactions);
});

test('the bars of years are told apart', async () => {
  const { body } = await report({
    period: 'custom',
    from: '2022-05-10T00:00:00Z',
    to: '2024-05-10T00:00:00Z',
  });
  const labels = body.trend.map(({ label }: { label: string }) => label);
  expect(labels[0]).toBe('05/22');
  // The range holds three Mays, so labels without the year would repeat.
  expect(new Set(labels).size).toBe(labels.length);
});

test.each([
  { period: 'year' },
  { period: 'custom', from: FIRST_MOMENT },
  { period: 'custom', from: 'yesterday', to: LAST_MOMENT },
  { period: 'custom', from: LAST_MOMENT, to: FIRST_MOMENT },
])('no report is made for %j', async (query) => {
  expect((await report(query)).status).toBe(400);
});

test("the administrators' report counts its whole last day, and only the fees that were earned", async () => {
  // Deals belong to the day of createdAt, not of payment: the first one, created an hour before
  // midnight, counts for the previous day.
  const paid = { paymentConfirmedAt: LAST_MOMENT, fee: 100, sellerPayoutFee: 10 };
  await deal('2024-05-09T20:00:00.000Z', { ...paid, amount: 2000 });
  await deal(FIRST_MOMENT, { ...paid, amount: 1000 });
  await deal(LAST_MOMENT, { ...paid, amount: 4000, status: 'shipped' });
  await deal(LAST_MOMENT, { ...paid, amount: 5000, status: 'refunded' });
  // Paid and not refunded are two deals, so protection fees are 200; the payout fee of 10 is
  // earned on the completed one alone. That makes 210 against 110 the day before, a rise of 90.9
  // percent. Amounts add up to 12,000 against 2,000, a rise of 500.
  await deal(LAST_MOMENT, { fee: 100, amount: 2000, status: 'waiting' });

  // Both ends name the first moment, yet deals at the last moment count, as the end is stretched
  // to the close of its day.
  const day = { period: 'custom', from: FIRST_MOMENT, to: FIRST_MOMENT };
  const { body } = await report(day, 'admin', await client.openPanel(headers.rehema));
  expect(body).toMatchObject({
    previousRange: { from: '2024-05-08T21:00:00.000Z', to: '2024-05-09T20:59:59.999Z' },
    summary: {
      ...{ transactions: 4, protectedAmount: 12_000, protectionFees: 200, payoutFees: 10 },
      ...{ completed: 1, pending: 2, disputed: 0, refunded: 1, successRate: 50, refundRate: 25 },
    },
    comparisons: {
      transactions: { changePercent: 300 },
      protectedAmount: { changePercent: 500 },
      revenue: { changePercent: 90.9 },
      disputes: { changePercent: 0 },
    },
  });

  // Rehema is refused without the opened panel, and zawadi even with it.
  expect((await report(day, 'admin', headers.rehema)).status).toBe(403);
  expect((await report(day, 'admin', await client.openPanel(headers.zawadi))).status).toBe(403);
});
