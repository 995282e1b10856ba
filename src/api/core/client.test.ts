/*
 * Drives the request client against a fake fetch that answers only when a test says so, which lets
 * tests stage the order of answers, refusals and unlocks. A test starts requests, waits until they
 * reach the network, settles them by position and checks what the callers got. The client keeps
 * its shared reads, epochs and lock handler in module state that no hook resets here, so tests
 * clean up after themselves.
 */
import { cloudAuth } from '@/platform/cloudAuth';

import {
  ApiError,
  apiRequest,
  beginSessionUnlockRenewalGuard,
  endSessionUnlockRenewalGuard,
  isTransientNetworkError,
  registerSessionInactivityExpiredHandler,
  RequestTimeoutError,
  startRequestsAnew,
} from './client';

jest.mock('@/platform/cloudAuth');

type Answer = { status?: number; body?: string };

/**
 * One function per call of fetch, in the order of the calls. Settling a request twice changes
 * nothing, so a test may answer the whole list again to reach those still open.
 */
let answers: ((answer: Answer) => void)[];
const fetched = jest.fn();

beforeEach(() => {
  answers = [];
  fetched.mockReset().mockImplementation(
    (_address: string, { signal }: RequestInit) =>
      new Promise((resolve, reject) => {
        answers.push(({ status = 200, body = '' }) => resolve(new Response(body, { status })));
        // The client's time limit works by aborting this signal; without the rejection an
        // unanswered request would hang for ever.
        signal?.addEventListener('abort', () => reject(Object.assign(new Error(), { name: 'AbortError' })));
      }),
  );
  global.fetch = fetched;
});

/** Lets a request get as far as the network. */
const sent = () => new Promise((resolve) => setTimeout(resolve, 0));
const expired = { status: 401, body: JSON.stringify({ code: 'SESSION_INACTIVITY_EXPIRED' }) };

test.each<[string, Answer, Pick<ApiError, 'message' | 'code'>]>([
  [
    'a refusal',
    { status: 409, body: '{"message":"Umeshalipa.","code":"PAID"}' },
    { message: 'Umeshalipa.', code: 'PAID' },
  ],
  ['a failure without words', { status: 500 }, { message: 'Server Error (500)' }],
  [
    'a page of the gateway',
    { status: 502, body: '<html>' },
    { message: 'Huduma hii haipatikani kwa sasa. Tafadhali jaribu tena baadaye.' },
  ],
  ['a code that is no text', { status: 400, body: '{"code":7}' }, { message: 'Server Error (400)' }],
])('%s becomes an error that people and screens can read', async (_name, answer, expected) => {
  const request = apiRequest('/transactions', { method: 'POST' });
  await sent();
  answers[0]?.(answer);
  const failure: ApiError = await request.then(
    () => Promise.reject(new Error('It was taken for a success.')),
    (reason) => reason,
  );
  // toEqual takes an undefined field for a missing one, so the rows that expect no code prove that
  // none was set, even from the 7.
  expect({ message: failure.message, code: failure.code, status: failure.status }).toEqual({
    ...expected,
    status: answer.status,
  });
});

test('the same question of one person goes out once; another person asks for themselves', async () => {
  const first = apiRequest('/transactions');
  const second = apiRequest('/transactions');
  // The key of a shared read holds the uid and is made when apiRequest is called, so the first two
  // keep theirs.
  await cloudAuth.signInWithCustomToken('amina');
  const hers = apiRequest('/transactions');
  await sent();
  expect(fetched).toHaveBeenCalledTimes(2);
  answers.forEach((answer, position) => answer({ body: `{"of":${position}}` }));
  await expect(Promise.all([first, second, hers])).resolves.toEqual([{ of: 0 }, { of: 0 }, { of: 1 }]);

  // An answered question is no longer shared, and one that must be fresh never is.
  const again = [apiRequest('/transactions'), apiRequest('/transactions', { cache: 'no-store' })];
  await sent();
  expect(fetched).toHaveBeenCalledTimes(4);
  answers.forEach((answer) => answer({}));
  await Promise.all(again);
  await cloudAuth.signOut();
});

test.each([200, 500])(
  'a list that is read after an act, answered with %d, is not the one from before it',
  async (status) => {
    const before = apiRequest('/deliveries/mine');
    await sent();
    const act = apiRequest('/deliveries/1/pickup', { method: 'POST' }).catch(() => {});
    await sent();
    // The earlier read is still open as answers[0]. The end of the act, good or bad, empties the
    // shared reads, so the next read becomes answers[2].
    answers[1]?.({ status });
    await act;
    const after = apiRequest('/deliveries/mine');
    await sent();
    answers[0]?.({ body: '{"status":"new"}' });
    answers[2]?.({ body: '{"status":"in_transit"}' });
    await expect(Promise.all([before, after])).resolves.toEqual([
      { status: 'new' },
      { status: 'in_transit' },
    ]);
  },
);

test('what the old session is refused after an unlock does not lock the app, and is asked again', async () => {
  const lock = jest.fn();
  const remove = registerSessionInactivityExpiredHandler(lock);
  const asked: Promise<unknown>[] = [apiRequest('/before', { method: 'POST' })];
  await sent();
  // The guard takes epoch 1: /before began in 0, the next two begin in 1, and refusals of requests
  // from epochs up to 1 may not lock.
  const guard = beginSessionUnlockRenewalGuard();
  asked.push(apiRequest('/during'), apiRequest('/slow'));
  await sent();
  answers.slice(0, 2).forEach((answer) => answer(expired));
  await sent();
  expect(fetched).toHaveBeenCalledTimes(3);
  endSessionUnlockRenewalGuard(guard);
  answers[2]?.(expired);
  await sent();
  // Three first attempts and three repeats: two had waited for the guard, while /slow is refused
  // after it closed and repeated at once.
  expect(fetched).toHaveBeenCalledTimes(6);
  answers.forEach((answer) => answer({ body: '{"done":true}' }));
  await expect(Promise.all(asked)).resolves.toEqual(Array(3).fill({ done: true }));
  expect(lock).not.toHaveBeenCalled();

  const after = apiRequest('/after');
  await sent();
  answers.at(-1)?.(expired);
  await expect(after).rejects.toThrow();
  expect(lock).toHaveBeenCalledTimes(1);

  // Whoever has left gets nothing done in the name of the next person.
  const ofLastPerson = apiRequest('/pay', { method: 'POST' });
  await sent();
  // The request began in epoch 2. This call guards 3 and makes 4 the first epoch of the next
  // person, so the refusal neither locks nor leads to a repeat.
  startRequestsAnew();
  answers.at(-1)?.(expired);
  await expect(ofLastPerson).rejects.toThrow();
  expect(lock).toHaveBeenCalledTimes(1);
  remove();
});

test('a line that breaks is told as that in every browser', async () => {
  // Lowercased, this text holds none of the client's transient phrases, as "networkerror" is one
  // word. It is recognised only because fetchInTime rewraps the fault in words of its own.
  fetched.mockRejectedValue(new TypeError('NetworkError when attempting to fetch resource.'));
  const failure = await apiRequest('/accounts/session').catch((reason: unknown) => reason);
  expect(isTransientNetworkError(failure)).toBe(true);
});

test('a service that says nothing for 30 seconds is given up, in words and not as a refusal', async () => {
  jest.useFakeTimers();
  const request = apiRequest('/slow', { method: 'POST' }).catch((reason: unknown) => reason);
  await jest.advanceTimersByTimeAsync(30_000);
  const failure = await request;
  jest.useRealTimers();
  expect(failure).toBeInstanceOf(RequestTimeoutError);
  // A bare AbortError would count as transient by its name, so the client has to replace it.
  expect(isTransientNetworkError(failure)).toBe(false);
});
