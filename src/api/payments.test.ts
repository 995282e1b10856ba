/*
 * Checks how a payment start is repeated and which failures leave open whether money is moving.
 * `apiRequest` is replaced, so each test decides how the attempts fail and reads back the
 * idempotency keys they carried.
 */
import { ApiError, apiRequest, RequestTimeoutError } from './core/client';
import { initiatePayment, mayHaveStartedPayment } from './payments';

// The real error classes stay, since `payments.ts` tells failures apart by them.
jest.mock('./core/client', () => ({ ...jest.requireActual('./core/client'), apiRequest: jest.fn() }));

const REQUEST = { transactionId: 'T1', amount: 1520, method: 'mpesa', paymentCountry: 'TZ', quoteId: 'Q1' };
const sent = () =>
  jest.mocked(apiRequest).mock.calls.map(([, options]) => options?.headers?.['Idempotency-Key']);
const noNetwork = () => new TypeError('Network request failed');

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(apiRequest).mockReset();
});
afterEach(() => jest.useRealTimers());

async function start(request = REQUEST as Parameters<typeof initiatePayment>[0]) {
  // Caught before the clock moves, so that a rejection during the waits is handled; the error
  // becomes the result.
  const outcome = initiatePayment(request).catch((error) => error);
  // The waits of 0, 1,200 and 2,500 ms together.
  await jest.advanceTimersByTimeAsync(3_700);
  return outcome;
}

test('a lost start is tried three times as one and the same collection', async () => {
  jest.mocked(apiRequest).mockRejectedValue(noNetwork());
  const failure = await start();
  expect(sent()).toEqual(['payment_T1_Q1', 'payment_T1_Q1', 'payment_T1_Q1']);
  expect(mayHaveStartedPayment(failure)).toBe(true);
});

test('a start without an answer is not repeated, yet may have gone through', async () => {
  jest.mocked(apiRequest).mockRejectedValue(new RequestTimeoutError('The request took too long.'));
  // Without a quote the key is made of the transaction id alone.
  expect(mayHaveStartedPayment(await start({ ...REQUEST, quoteId: null }))).toBe(true);
  expect(sent()).toEqual(['payment_T1']);
});

// Both are 5xx; the missing code marks the first as not coming from the service.
test.each([
  ['a gateway that has lost the service', 504, {}, true],
  ['the service, which has paused payments', 503, { code: 'PAYMENTS_DISABLED' }, false],
])('what %s answers tells whether money may be on its way', (_who, status, reply, may) => {
  expect(mayHaveStartedPayment(new ApiError('Later', status, reply))).toBe(may);
});

test('a refusal ends the start', async () => {
  jest.mocked(apiRequest).mockRejectedValueOnce(noNetwork()).mockRejectedValue(new Error('Not possible'));
  expect(mayHaveStartedPayment(await start())).toBe(false);
  // The refusal comes at the second attempt, so the third is never sent.
  expect(sent()).toHaveLength(2);
});
