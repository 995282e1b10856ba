/*
 * Runs the history hook against a map of transactions in place of the live documents, with the
 * same person signed in throughout. What a test puts in before it opens the history comes with the
 * first read; what it puts in later reaches the live list once the listeners are told. The map is
 * emptied before each test, but the list that the hook's module remembers passes from one test to
 * the next.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { Transaction } from '@/api/transactions';
import type { DocumentQuery } from '@/platform/liveDocuments';

import { useTransactionHistory } from './useTransactionHistory';

/**
 * Jest lifts the factories below above the imports, and lets them use outer variables like these
 * only when the name begins with `mock`.
 */
const mockTransactions = new Map<string, Transaction>();
const mockListeners = new Set<() => void>();

jest.mock('@/providers/AuthProvider', () => ({
  useAuth: () => ({ currentUser: { id: 'asha', authUid: 'uid-asha' } }),
}));
jest.mock('@/platform/cloudAuth', () => ({ cloudAuth: { currentUser: () => ({ uid: 'uid-asha' }) } }));
jest.mock('@/platform/liveDocuments', () => {
  // Only the first condition counts here, and a query without one finds nothing, since no `id` is
  // null.
  const read = ({ where: [[field, value] = ['id', null]], before, limit }: DocumentQuery) =>
    [...mockTransactions.values()]
      .filter((transaction) => transaction[field as keyof Transaction] === value)
      .filter(({ createdAt }) => !before || String(createdAt) < String(before))
      .sort((a, b) => (String(a.createdAt) < String(b.createdAt) ? 1 : -1))
      .slice(0, limit);
  return {
    liveDocuments: {
      query: async (query: DocumentQuery) => read(query),
      watchQuery: (query: DocumentQuery, onNext: (transactions: Transaction[]) => void) => {
        const tell = () => onNext(read(query));
        mockListeners.add(tell);
        tell();
        return () => mockListeners.delete(tell);
      },
    },
  };
});

const DAY = 24 * 3600_000;
const put = (id: string, daysAgo: number, fields: Partial<Transaction>) => {
  const createdAt = new Date(Date.UTC(2026, 0, 1) - daysAgo * DAY).toISOString();
  mockTransactions.set(id, { id, status: 'completed', createdAt, ...fields });
};

beforeEach(() => mockTransactions.clear());

async function openHistory() {
  const { result } = renderHook(() => useTransactionHistory());
  // A remembered list can end `loading` before anything is listened to, so the listener is waited
  // for too.
  await waitFor(() => expect([mockListeners.size > 0, result.current.loading]).toEqual([true, false]));
  return result;
}

test('somebody with 200 purchases and one old sale finds every one of them', async () => {
  for (let day = 1; day <= 200; day += 1)
    put(`purchase-${day}`, day, { buyerId: 'asha', buyerAuthUid: 'uid-asha' });
  put('sale', 900, { sellerId: 'asha', sellerAuthUid: 'uid-asha' });

  const history = await openHistory();
  // The 80 newest purchases and the sale: each side is read by a query of its own, so the
  // purchases do not crowd it out.
  expect(history.current.transactions).toHaveLength(81);
  while (history.current.hasMore) await act(() => history.current.loadOlder());

  const ids = history.current.transactions.map(({ id }) => id);
  expect(ids).toHaveLength(201);
  expect(ids.slice(0, 2)).toEqual(['purchase-1', 'purchase-2']);
  expect(ids.at(-1)).toBe('sale');
});

test('a list without a single row looks on behind the unpaid transactions, however many pages they fill', async () => {
  for (let day = 1; day <= 300; day += 1) put(`draft-${day}`, day, { buyerId: 'asha', status: 'draft' });
  put('old', 400, { buyerId: 'asha' });

  const history = await openHistory();
  // The test never calls `loadOlder`: the hook looks on by itself while its complete live list
  // shows no row.
  await waitFor(() => expect(history.current.transactions.map(({ id }) => id)).toEqual(['old']));
});

test('a transaction that newer ones push out of the live list stays, and a change to it shows', async () => {
  for (let day = 1; day <= 80; day += 1) put(`transaction-${day}`, day, { buyerId: 'asha' });
  const history = await openHistory();

  put('new', 0, { buyerId: 'asha', status: 'waiting' });
  act(() => mockListeners.forEach((tell) => tell()));
  // The 80 and the new one. The hook replaces its live part whole, so it is
  // `listenUserTransactions` that holds on to `transaction-80`.
  expect(history.current.transactions).toHaveLength(81);

  put('new', 0, { buyerId: 'asha', status: 'payment_failed' });
  act(() => mockListeners.forEach((tell) => tell()));
  expect(history.current.transactions).toHaveLength(80);
});

test('a list that is opened again starts with what it held, and drops what is gone', async () => {
  put('kept', 1, { buyerId: 'asha' });
  put('gone', 2, { buyerId: 'asha' });
  await openHistory();

  mockTransactions.delete('gone');
  const ids = () => result.current.transactions.map(({ id }) => id);
  const { result } = renderHook(() => useTransactionHistory());
  // Read before the new listener has answered, so this is still the list that the first hook left
  // behind.
  expect(ids()).toEqual(['kept', 'gone']);
  await waitFor(() => expect(ids()).toEqual(['kept']));
});
