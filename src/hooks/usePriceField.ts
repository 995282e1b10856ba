import { useState } from 'react';

import { sanitizeCurrencyInput } from '@/api/userCurrency';

import { useUserCurrency } from './useUserCurrency';

/** The text of a field for a price in the person's own money. */
export function usePriceField(price: string, onChange: (price: string) => void) {
  const { currency, fractionDigits } = useUserCurrency();
  // What a comma means shows only in the digits after it, so commas stay until the person leaves the field.
  const [typed, setTyped] = useState(NOTHING);
  const clean = (text: string) => sanitizeCurrencyInput(text, currency);

  function onChangeText(text: string) {
    const withoutCommas = text.replace(/,/g, '');
    // Commas that have parted thousands go on doing so, whatever digit comes or goes.
    const parted = text !== withoutCommas && (typed.parted || clean(text) === clean(withoutCommas));
    const next = clean(parted ? withoutCommas : text);
    const isWhole = fractionDigits > 0 && clean(withoutCommas) === withoutCommas;
    setTyped({ text: isWhole ? text : next, price: next, parted });
    onChange(next);
  }

  const value = typed.price === price ? typed.text : price;
  return { value, onChangeText, onBlur: () => setTyped(NOTHING) };
}

const NOTHING = { text: '', price: '', parted: false };
