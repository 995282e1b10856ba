/*
 * Checks that a late price cannot bring back a method the buyer has left. The mocked quote call
 * keeps each promise open until the test answers it, so the test decides what happens in between.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { PaymentMarket, PaymentQuote } from '@/api/payments';

import { usePaymentChoice } from './usePaymentChoice';

/**
 * Jest lets a hoisted mock factory use an outer variable only if its name begins with mock.
 */
const mockAnswers: Record<string, (quote: PaymentQuote) => void> = {};
jest.mock('@/api/payments', () => ({
  getPaymentQuote: ({ method }: { method: string }) =>
    new Promise((resolve) => {
      mockAnswers[method] = resolve;
    }),
}));
jest.mock('expo-router', () => ({ useNavigation: () => ({ isFocused: () => true }) }));

const market = { country: 'TZ', callingCode: '+255', nationalNumberLength: 9 } as PaymentMarket;

test('the price of a way to pay that was left again does not count', async () => {
  // The mpesa answer arrives after reopenMethods replaced the held choice, so whileChosen drops
  // it.
  const { result } = renderHook(() => usePaymentChoice('T1', () => {}));
  act(() => result.current.selectCountry(market));
  act(() => result.current.selectMethod('mpesa'));
  act(() => result.current.reopenMethods());
  await act(async () => mockAnswers.mpesa?.({ quoteId: 'mpesa' } as PaymentQuote));
  expect(result.current).toMatchObject({ method: null, quote: null });

  act(() => result.current.selectMethod('bank'));
  await act(async () => mockAnswers.bank?.({ quoteId: 'bank' } as PaymentQuote));
  expect(result.current).toMatchObject({ method: 'bank', quote: { quoteId: 'bank' } });
});
