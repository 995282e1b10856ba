import { useEffect, useState } from 'react';

import { getPricingConfig, peekPricingConfig } from '@/api/pricing';
import { calculatePricingQuote, type PricingConfig, type PricingQuote } from '@/rules/pricing';

/**
 * The fees on an amount while it is being typed; null until there is an amount and the fee tables are read.
 * They are looked up again after each submission, which the service refuses when they have changed.
 */
export function usePricingQuote(amountTzs: number, submitting: boolean): PricingQuote | null {
  const [config, setConfig] = useState<PricingConfig | null>(null);
  const valid = Number.isSafeInteger(amountTzs) && amountTzs > 0;

  useEffect(() => {
    if (!valid || submitting) return;
    let open = true;
    // Tables that could not be read promise nothing, and are asked for again with the next amount.
    void getPricingConfig().then(() => {
      if (open) setConfig(peekPricingConfig());
    });
    return () => {
      open = false;
    };
  }, [amountTzs, valid, submitting]);

  return valid && config ? calculatePricingQuote(amountTzs, config) : null;
}
