/*
 * Sends one order three times through the hook while the mocked service records each key and then
 * fails, and compares the keys.
 */
import { renderHook } from '@testing-library/react-native';

import type { TransactionDraft } from '@/api/transactions';

import { useSendDraft } from './useSendDraft';

const mockKeys: string[] = [];
let mockLost = false;
jest.mock('@/api/transactions', () => ({
  createTransaction: async (_draft: unknown, key: string) => {
    mockKeys.push(key);
    if (mockLost) throw new TypeError('Failed to fetch');
    return { id: key, status: 'draft' };
  },
}));

const ORDER = { source: 'shop', productId: 'p', product: 'Sabuni', amount: 900 } as TransactionDraft;

test('an order whose answer got lost is sent again as the same, and a changed one as another', async () => {
  const { result } = renderHook(() => useSendDraft('amina'));
  // `createdAt` becomes "0", "1", "2" over the three sends, so equal keys also show that the time
  // is not part of the content. The catch lets the test go on after each failure.
  const send = (fields: Partial<TransactionDraft> = {}) =>
    result.current({ ...ORDER, createdAt: String(mockKeys.length), ...fields }).catch(() => {});
  mockLost = true;
  await send();
  await send();
  await send({ quantity: 2 });
  const [first, again, changed] = mockKeys;
  expect(again).toBe(first);
  expect(changed).not.toBe(first);
});
