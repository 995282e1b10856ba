/*
 * Checks how long the transaction that the screens share is held: patches are laid over it, a lock
 * leaves it alone, and a sign-out or another person drops it. The session is a variable that
 * useAuth reads at each render, so a test replaces it and renders again.
 */
import { act, renderHook } from '@testing-library/react-native';

import { TransactionProvider, useTransaction } from './TransactionProvider';

type Session = { currentUser: { id: string } | null; sessionLocked: boolean };
let mockSession: Session = { currentUser: { id: 'amina' }, sessionLocked: false };
jest.mock('./AuthProvider', () => ({ useAuth: () => mockSession }));

test.each<[string, Session]>([
  ['signed out', { currentUser: null, sessionLocked: false }],
  ['another person', { currentUser: { id: 'baraka' }, sessionLocked: false }],
])('the transaction on screen is gone once the session is: %s', (_what, next) => {
  mockSession = { currentUser: { id: 'amina' }, sessionLocked: false };
  const { result, rerender } = renderHook(() => useTransaction(), { wrapper: TransactionProvider });
  // Taken from the first render and used to the end, which works because the provider makes its
  // functions once.
  const { setCurrentTransaction, updateCurrentTransaction } = result.current;

  act(() => setCurrentTransaction({ id: 'T1', status: 'draft', paymentMethod: 'mpesa' }));
  act(() => {
    // Both patches run in one act, and the second builds on the result of the first because the
    // provider hands its state setter a function. The given updatedAt loses to the time of the
    // update.
    updateCurrentTransaction({ status: 'waiting', updatedAt: '2020-01-01T00:00:00Z' });
    updateCurrentTransaction({ paymentMethod: undefined });
  });
  expect(result.current.currentTransaction).toMatchObject({ status: 'waiting', transactionType: 'product' });
  expect(result.current.currentTransaction?.paymentMethod).toBeUndefined();
  expect(result.current.currentTransaction?.updatedAt).not.toBe('2020-01-01T00:00:00Z');

  // A lock covers the screens, which keep what they are about.
  mockSession = { ...mockSession, sessionLocked: true };
  rerender({});
  expect(result.current.currentTransaction).toMatchObject({ id: 'T1' });

  mockSession = next;
  rerender({});
  expect(result.current.currentTransaction).toBeNull();
  // An answer that comes late must not bring it back.
  act(() => updateCurrentTransaction({ id: 'T1', status: 'payment_secured' }));
  // With nothing held there is no base for the patch, so null stays although the patch names the
  // same T1.
  expect(result.current.currentTransaction).toBeNull();
  expect(result.current.setCurrentTransaction).toBe(setCurrentTransaction);
});

test('the late answer about one transaction leaves another alone', () => {
  const { result } = renderHook(() => useTransaction(), { wrapper: TransactionProvider });
  act(() => result.current.setCurrentTransaction({ id: 'T2', status: 'shipped' }));
  // T1 is not the held T2, so the updater returns what it was given.
  act(() => result.current.updateCurrentTransaction({ id: 'T1', status: 'completed' }));
  expect(result.current.currentTransaction).toMatchObject({ id: 'T2', status: 'shipped' });
});
