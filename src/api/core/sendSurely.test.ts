/*
 * Runs sendSurely with a send that fails, and checks whether it ends with the looked-up result,
 * the first error or the lock.
 */
import { ApiError } from './client';
import { sendSurely } from './sendSurely';

const LOST = new TypeError('Failed to fetch');
const REFUSED = new ApiError('Too much', 409, {});
const LOCKED = new ApiError('Enter your PIN', 401, { code: 'SESSION_INACTIVITY_EXPIRED' });

const failing = (error: Error) => async () => Promise.reject(error);

test.each([
  ['a lost answer is looked up', LOST, async () => 'done', 'done'],
  ['what is not found has failed', LOST, async () => null, LOST],
  ['a look-up without a network tells of the first failure', LOST, failing(new Error('later')), LOST],
  ['a refusal holds', REFUSED, async () => 'done', REFUSED],
  ['a lock in between leaves open what became of it', LOST, failing(LOCKED), LOCKED],
])('%s', async (_name, failure, find, outcome) => {
  // Turns a rejection into a plain value, so that one toBe covers results and errors alike; errors
  // must be the very same object.
  const end = await sendSurely<string>(failing(failure), find).catch((error) => error);
  expect(end).toBe(outcome);
});
