/*
 * Types into `usePriceField` key by key and checks both the text shown and the price handed to the
 * form. The price lives in a state that `open` sets up around the hook. Each key sequence runs
 * twice: once with the field's own text fed back before the next key, once with the raw text kept.
 * The last table replaces the whole text in one change.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';

import { fractionDigitsForCurrency } from '@/rules/currencies';

import { usePriceField } from './usePriceField';

let mockMoney: { currency: string; fractionDigits: number };
jest.mock('@/api/core/client', () => ({}));
jest.mock('./useUserCurrency', () => ({ useUserCurrency: () => mockMoney }));

function open(currency: string) {
  mockMoney = { currency, fractionDigits: fractionDigitsForCurrency(currency) };
  return renderHook(() => {
    const [price, setPrice] = useState('');
    return { price, field: usePriceField(price, setPrice) };
  }).result;
}

describe.each([
  ['shows at once what the app made of it', true],
  ['is behind the keys', false],
])('a phone that %s', (_, atOnce) => {
  test.each([
    ['25,000', 'USD', '25,000', '25000'],
    ['1,500,000.50', 'USD', '1,500,000.50', '1500000.50'],
    ['25,000<', 'USD', '2500', '2500'],
    ['1,500,50', 'USD', '1,500,50', '1500.50'],
    ['1,500.50<<75', 'USD', '1,500.75', '1500.75'],
    ['12,50', 'USD', '12,50', '12.50'],
    ['12.505', 'USD', '12.50', '12.50'],
    ['1,500.000', 'USD', '1500.00', '1500.00'],
    ['1,500', 'OMR', '1,500', '1.500'],
    ['25,000', 'KES', '25000', '25000'],
  ])('takes the keys %s in %s', (keys, currency, shown, price) => {
    const form = open(currency);
    let text = '';
    for (const key of keys) {
      // `<` is the backspace: after `25,000` it sends `25,00`, which must show as `2500`, not as a
      // decimal.
      text = key === '<' ? text.slice(0, -1) : text + key;
      act(() => form.current.field.onChangeText(text));
      if (atOnce) text = form.current.field.value;
    }
    expect(form.current).toMatchObject({ price, field: { value: shown } });
    // Leaving the field shows the bare price: `1,500,50` becomes `1500.50`.
    act(() => form.current.field.onBlur());
    expect(form.current.field.value).toBe(price);
  });
});

test.each([
  ['USD', '12,50', '12.50'],
  ['USD', '1.500,00', '1500.00'],
  ['TZS', '200 000,00', '200000'],
])('in %s, "%s" pasted over "150,000" is read by itself', (currency, pasted, price) => {
  const form = open(currency);
  // The first text leaves a grouped number behind, whose separators must not sway how the pasted
  // one is read.
  for (const text of ['150,000', pasted]) act(() => form.current.field.onChangeText(text));
  expect(form.current.price).toBe(price);
});
