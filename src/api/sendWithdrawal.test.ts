/*
 * Checks when a repeated withdrawal goes out under its old key and when under a new one. A helper
 * plays a series of tries through `sendWithdrawal` with a made-up sender and list, and the tests
 * compare the keys it collected.
 */
import { ApiError } from './core/client';
import { sendWithdrawal, type ListedWithdrawal } from './sendWithdrawal';

const LOST = new ApiError('Server Error (502)', 502, {});
const REFUSED = new ApiError('Too much', 409, {});

/** Sends the same amount several times, each with its own end, and gives back the keys that went out. */
async function keysOf(
  ...tries: { fails?: Error; again?: boolean; listed?: ListedWithdrawal[]; then?: ListedWithdrawal[] }[]
) {
  const keys: string[] = [];
  // A new person for each series keeps its tries apart from those of other cases.
  const personId = `person-${Math.random()}`;
  for (const { fails, again, listed = [], then } of tries) {
    // Fake time stands still by itself, and keys made at the same moment could not be told apart.
    jest.advanceTimersByTime(1000);
    await sendWithdrawal({
      prefix: 'seller_withdrawal_',
      personId,
      amount: 7000,
      again,
      listed,
      send: async (key) => {
        keys.push(key);
        if (fails) throw fails;
        return {};
      },
      list: async () => {
        // Without `then` the list fails as well, so a lost request stays undecided.
        if (!then) throw LOST;
        return then;
      },
    }).catch(() => {});
  }
  return keys;
}

beforeAll(() => jest.useFakeTimers());

const made = { id: 'new', amount: 7000 };

test.each([
  ['its answer was lost', true, [{ fails: LOST }, {}]],
  ['it was refused', false, [{ fails: REFUSED }, {}]],
  ['it was accepted', false, [{}, {}]],
  ['the overview lists it', false, [{ fails: LOST }, { listed: [made] }]],
  ['the overview lists another amount', true, [{ fails: LOST }, { listed: [{ id: 'x', amount: 9000 }] }]],
  ['its answer was lost, but it was found', false, [{ fails: LOST, then: [made] }, {}]],
])('after %s, the next request has the same key: %s', async (_case, same, tries) => {
  const [first, second] = await keysOf(...tries);
  expect(first).toMatch(/^seller_withdrawal_\d+_7000$/);
  expect(second === first).toBe(same);
});

test('pressed again after a failure that was none, it is not sent a second time', async () => {
  // The second try finds 7000 listed and sends nothing; the third is a new withdrawal with its own
  // key, so three tries give two keys.
  const keys = await keysOf({ fails: LOST }, { again: true, listed: [made] }, { listed: [made] });
  expect(new Set(keys).size).toBe(2);
  expect(keys).toHaveLength(2);
});
