import { useState } from 'react';

import { sanitizeCurrencyInput } from '@/api/userCurrency';

import { useUserCurrency } from './useUserCurrency';

/** The text of a field for a price in the person's own money. */
export function usePriceField(price: string, onChange: (price: string) => void) {
  const { currency, fractionDigits } = useUserCurrency();
  // What a comma means shows only in the digits after it, so commas stay until the person leaves the field.
  const [typed, setTyped] = useState('');
  const clean = (text: string) => sanitizeCurrencyInput(text, currency);
  const value = clean(typed) === price ? typed : price;

  function onChangeText(text: string) {
    const next = clean(text);
    // A key too many, as in "1,500.000", must not make cents of thousands.
    if (text.startsWith(value) && Number(next) < Number(price)) return;
    const withoutCommas = text.replace(/,/g, '');
    setTyped(fractionDigits > 0 && clean(withoutCommas) === withoutCommas ? text : next);
    onChange(next);
  }

  return { value, onChangeText, onBlur: () => setTyped('') };
}
