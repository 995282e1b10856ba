/*
 * Checks when two equal requests, sent from two forms one after the other, share a key. Each case
 * sends once with a given outcome, may change the cached list, then sends again and compares the
 * two keys.
 */
import { renderHook } from '@testing-library/react-native';

import { ApiError } from '@/api/core/client';
import { queryClient } from '@/api/core/queryClient';
import type { EmployeeRequestInput } from '@/api/work';

import { ASKED, useSentOnce, type AskedFor } from './useSentOnce';

/**
 * The name has to begin with mock: Jest lifts jest.mock above this line and lets its factory use
 * outer variables only when they are named so.
 */
let mockPerson = 0;
jest.mock('@/providers/AuthProvider', () => ({
  useAuth: () => ({ currentUser: { id: `person-${mockPerson}` } }),
}));

const WISH = { type: 'SALARY_ADVANCE', requestedAmountMinor: 60_000, reason: 'Dawa' } as const;
const listed = (...ids: string[]): AskedFor[] => ids.map((id) => ({ request: { ...WISH, id } }));
const LOST = new ApiError('Server Error (502)', 502, {});
const REFUSED = new ApiError('Not now', 409, {});

afterEach(() => queryClient.clear());

type Case = { who: string; fails?: Error; then?: AskedFor[]; same: boolean };

test.each<Case>([
  { who: 'hears nothing', fails: LOST, same: true },
  { who: 'finds only last month’s in the list', fails: LOST, then: listed('last month'), same: true },
  { who: 'finds it in the list', fails: LOST, then: listed('last month', 'new'), same: false },
  { who: 'was refused', fails: REFUSED, same: false },
  { who: 'was answered', same: false },
])('who $who and asks anew sends the same key: $same', async ({ fails, then, same }) => {
  // A new person for each case, because the unanswered attempts are kept for the whole module and
  // would outlive it.
  mockPerson += 1;
  queryClient.setQueryData(ASKED, listed('last month'));
  const keys: string[] = [];
  const ask = async (failure?: Error) => {
    const send = async ({ requestId }: EmployeeRequestInput) => {
      keys.push(requestId);
      if (failure) throw failure;
    };
    // A fresh hook for each send, so that the first key can come back only from the module's map
    // and not from the ref.
    const { result, unmount } = renderHook(() => useSentOnce('employee-request', send));
    await result.current(WISH).catch(() => {});
    unmount();
  };
  await ask(fails);
  if (then) queryClient.setQueryData(ASKED, then);
  await ask();
  expect(keys[1] === keys[0]).toBe(same);
});
