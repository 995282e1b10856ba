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
    const isPoint = clean(text).startsWith(`${text.split(',')[0]}.`);
    // Commas that have parted thousands go on doing so, whatever digit comes or goes.
    const parted = text.includes(',') && (!isPoint || (typed.parted && isOneKeyFrom(typed.text, text)));
    setTyped({ text, parted });
    onChange(clean(parted && isPoint ? withoutCommas(text) : text));
  }

  const digits = withoutCommas(typed.text);
  const isTrue = fractionDigits > 0 && clean(typed.text) === price && clean(digits) === digits;
  return { value: isTrue ? typed.text : price, onChangeText, onBlur: () => setTyped(NOTHING) };
}

const NOTHING = { text: '', parted: false };

const withoutCommas = (text: string) => text.replace(/,/g, '');

const isOneKeyFrom = (one: string, other: string) =>
  withoutOne(one).includes(other) || withoutOne(other).includes(one);

const withoutOne = (text: string) => Array.from(text, (_, at) => text.slice(0, at) + text.slice(at + 1));
