import { useEffect, useState } from 'react';

import { getPricingQuote } from '@/api/pricing';
import type { PricingQuote } from '@/rules/pricing';

/** The fees on an amount while it is being typed; null until there is an amount and its quote. */
export function usePricingQuote(amountTzs: number): PricingQuote | null {
  const [quote, setQuote] = useState<PricingQuote | null>(null);
  const valid = Number.isSafeInteger(amountTzs) && amountTzs > 0;

  useEffect(() => {
    if (!valid) return;
    let wanted = true;
    getPricingQuote(amountTzs).then(
      (answer) => {
        if (wanted) setQuote(answer);
      },
      () => {},
    );
    return () => {
      wanted = false;
    };
  }, [amountTzs, valid]);

  return valid && quote?.amount === amountTzs ? quote : null;
}
