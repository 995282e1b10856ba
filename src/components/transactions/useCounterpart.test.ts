/*
 * Runs the counterpart hook against a mocked registry to check whom it selects, when it gives up
 * and when it keeps asking. The tests steer the mocks through shared variables and read the hook's
 * result after each step. Several of them wait for a real polling interval, which is why they
 * allow more time than usual.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/api/core/queryClient';
import type { RegisteredUser } from '@/api/registeredUsers';

import { useCounterpart } from './useCounterpart';

const person = (id: string, phone: string): RegisteredUser => ({
  id,
  phone,
  username: id,
  displayName: id,
  trustScore: 0,
  verified: false,
});

/**
 * The mocks read these variables at each call, so a test can change the registry's answer or cut
 * the line while the hook is mounted. The `mock` prefix is what lets Jest's hoisted factories
 * refer to them.
 */
let mockFoundById: RegisteredUser | null = null;
let mockFoundByText: RegisteredUser[] = [];
let mockOffline = false;
jest.mock('@/api/registeredUsers', () => ({
  getRegisteredUserById: async () => {
    if (mockOffline) throw new TypeError('Failed to fetch');
    return mockFoundById;
  },
  searchRegisteredUsers: async () => {
    if (mockOffline) throw new TypeError('Failed to fetch');
    return mockFoundByText;
  },
}));
jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock('@/providers/AuthProvider', () => ({
  useAuth: () => ({ currentUser: { id: 'amina', phone: '+255712000001', country: 'TZ' } }),
}));

/**
 * Waits until the lookup is over, so it suits only orders that get an answer; a lost line would
 * keep `searching` true.
 */
async function openOrder(given: { sellerId?: string; sellerPhone?: string }) {
  const order = { sellerId: '', sellerName: '', sellerPhone: '', ...given };
  const { result } = renderHook(() => useCounterpart(order));
  await waitFor(() => expect(result.current.searching).toBe(false));
  return result;
}

// Without this a cached answer could reach the next test. The variables above are not reset, so a
// test that goes offline has to switch back itself.
afterEach(() => queryClient.clear());

// The first row lists a wrong person first, so taking the first hit would fail. The last row finds
// the signed-in user, who must not become their own seller.
test.each([
  ['0712 000 002', [person('juma', '+255713000002'), person('baraka', '+255712000002')], 'baraka'],
  ['+255 0712 000 002', [person('baraka', '+255712000002')], 'baraka'],
  ['+254712000006', [person('grace', '+12025550107'), person('wanjiru', '+254712000006')], 'wanjiru'],
  ['+254712000006', [person('grace', '+12025550107')], undefined],
  ['0712000001', [person('amina', '+255712000001')], undefined],
])('an order whose seller has the number %s finds nobody else', async (sellerPhone, found, id) => {
  // The id leads to nobody, which forces the lookup by phone.
  mockFoundById = null;
  mockFoundByText = found;
  const { current } = await openOrder({ sellerId: 'gone', sellerPhone });
  expect(current.selected?.id).toBe(id);
});

test('a seller whom the buyer took away does not come back by himself', async () => {
  mockFoundById = person('baraka', '+255712000002');
  const counterpart = await openOrder({ sellerId: 'baraka' });
  expect(counterpart.current.selected?.id).toBe('baraka');
  // From here `chosen` is null instead of undefined, so `resolve` answers null without looking up
  // the named seller again.
  act(() => counterpart.current.change());
  await act(async () => expect(await counterpart.current.resolve()).toBeNull());
});

test.each([
  ['0712 000 001', true],
  ['+255712000001', true],
  ['0712 000 002', false],
])('whoever searches %s looks for oneself: %s', async (typed, own) => {
  const counterpart = await openOrder({});
  act(() => counterpart.current.type(typed));
  expect(counterpart.current.isOwnNumber).toBe(own);
});

test('a seller whom the two agreed with is not lost with the line', async () => {
  mockFoundById = person('hamisi', '+255712000011');
  mockOffline = true;
  const order = { sellerId: 'hamisi', sellerName: 'Hamisi', sellerPhone: '' };
  const { result } = renderHook(() => useCounterpart(order));
  // `resolve` passes the error on instead of answering null, which would mean that there is no
  // such seller.
  await act(() => expect(result.current.resolve()).rejects.toThrow());
  expect(result.current).toMatchObject({ selected: null, searching: true });
  mockOffline = false;
  await waitFor(() => expect(result.current.selected?.id).toBe('hamisi'), { timeout: 10_000 });
});

test('a search without a network does not say that nobody has that name', async () => {
  const counterpart = await openOrder({});
  mockFoundByText = [];
  mockOffline = true;
  act(() => counterpart.current.type('baraka'));
  await waitFor(() => expect(counterpart.current.failure).toContain('Mtandao'));
  expect(counterpart.current.nobodyFound).toBe(false);
  // It goes on asking by itself.
  mockOffline = false;
  // The next try comes after 3 seconds, beyond the default patience of `waitFor`.
  await waitFor(() => expect(counterpart.current.nobodyFound).toBe(true), { timeout: 10_000 });
  expect(counterpart.current.failure).toBe('');
  // Also for whoever registers meanwhile.
  mockFoundByText = [person('baraka', '+255712000002')];
  await waitFor(() => expect(counterpart.current.results).toHaveLength(1), { timeout: 10_000 });
});
