/*
 * Exercises `answersOnce` with a counter or a throwing function as the work, each test on a new
 * store, so that no answer carries over.
 */
import { answersOnce } from './once';
import { Refusal } from './refusal';
import type { Call } from './service';
import { Store } from './store';

/**
 * Holds just the fields from which `once` builds its id, hence the cast.
 */
const call = (accountId: string, idempotencyKey: string | null, path = '/transactions', body = {}) =>
  ({ account: { id: accountId }, idempotencyKey, path, method: 'POST', body }) as Call;

test('one key makes one record for one caller and path, also when calls overlap', async () => {
  const once = answersOnce(new Store());
  let made = 0;
  const create = async () => ({ id: (made += 1) });

  // Neither call has an answer yet when the second one starts, so it joins the promise of the
  // first; the third, after both, reads the stored reply.
  const together = await Promise.all([once(call('amina', 'k1'), create), once(call('amina', 'k1'), create)]);
  expect([...together, await once(call('amina', 'k1'), create)]).toEqual([{ id: 1 }, { id: 1 }, { id: 1 }]);

  await once(call('baraka', 'k1'), create);
  await once(call('amina', 'k2'), create);
  await once(call('amina', 'k1', '/payments'), create);
  // The transaction may be named in the body alone.
  await once(call('amina', 'k1', '/payments', { transactionId: 'VM1' }), create);
  await once(call('amina', null), create);
  await once(call('amina', null), create);
  // One for the three calls above, then one each for another caller, key, path and transaction: 5.
  // A call without a key is never remembered, so the last two add 2.
  expect(made).toBe(7);
});

test('what was refused may be tried again with the same key', async () => {
  const once = answersOnce(new Store());
  const refuse = () => {
    throw new Refusal(409, 'NOT_YET', 'Not yet.');
  };
  await expect(once(call('amina', 'k1'), refuse)).rejects.toThrow('Not yet.');
  expect(await once(call('amina', 'k1'), () => 'done')).toBe('done');
});
