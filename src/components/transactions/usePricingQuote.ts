import { pricingConfigQuery } from '@/api/pricing';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { calculatePricingQuote, type PricingQuote } from '@/rules/pricing';

const TRY_AGAIN_MS = 3_000;

/**
 * The fees on an amount while it is being typed; null until there is an amount and the fee tables are read. Tables that
 * have changed meanwhile come in when the service refuses the old ones.
 */
export function usePricingQuote(amountTzs: number): PricingQuote | null {
  const valid = Number.isSafeInteger(amountTzs) && amountTzs > 0;
  const { data: config } = useScreenQuery({
    ...pricingConfigQuery,
    enabled: valid,
    // Tables that could not be read promise nothing.
    pollMs: (known) => (known ? false : TRY_AGAIN_MS),
  });
  return valid && config ? calculatePricingQuote(amountTzs, config) : null;
}
