import { useEffect, useState } from 'react';

import { getPricingConfig } from '@/api/pricing';
import { calculatePricingQuote, type PricingConfig, type PricingQuote } from '@/rules/pricing';

/** The fees on an amount while it is being typed; null until there is an amount and the fee tables are read. */
export function usePricingQuote(amountTzs: number): PricingQuote | null {
  const [config, setConfig] = useState<PricingConfig | null>(null);
  const valid = Number.isSafeInteger(amountTzs) && amountTzs > 0;

  useEffect(() => {
    if (!valid) return;
    let open = true;
    // Tables that could not be read are asked for again with the next amount.
    void getPricingConfig().then((answer) => {
      if (open) setConfig(answer);
    });
    return () => {
      open = false;
    };
  }, [amountTzs, valid]);

  return valid && config ? calculatePricingQuote(amountTzs, config) : null;
}
