import { currencyForCountry, fractionDigitsForCurrency } from '@/rules/currencies';
import { Refusal } from '../../core/refusal';
import type { Store, StoredRecord } from '../../core/store';

/** A country's rate, where it differs from that of its currency; null when there is none. */
type Rate = StoredRecord & { localPerTzs: number | null };

/** What one Tanzanian shilling is worth in each currency. */
const RATES: Record<string, number> = {
  TZS: 1,
  KES: 0.05,
  UGX: 1.4,
  CDF: 1.1,
  USD: 0.0004,
  CAD: 0.00055,
  GBP: 0.0003,
  ZAR: 0.007,
  BIF: 1.15,
  RWF: 0.56,
  MWK: 0.68,
  ZMW: 0.0095,
  MZN: 0.025,
  GHS: 0.0045,
  NGN: 0.6,
  AUD: 0.0006,
  OMR: 0.00015,
};

export const ratesOf = (store: Store) => store.collection<Rate>('currency_rates');

/** The money of a country, and what one shilling of Tanzania is worth in it. */
export function moneyOf(store: Store, ofCountry: string) {
  const country = ofCountry.toUpperCase();
  const currency = currencyForCountry(country);
  const set = ratesOf(store).get(country);
  const localPerTzs = set ? set.localPerTzs : RATES[currency];
  if (!localPerTzs) throw new Refusal(503, 'CURRENCY_RATE_UNAVAILABLE', NO_RATE);
  return { country, currency, fractionDigits: fractionDigitsForCurrency(currency), localPerTzs };
}

const NO_RATE = {
  sw: 'Kiwango cha kubadilisha fedha hakipatikani kwa sasa.',
  en: 'The exchange rate is not available right now.',
  fr: "Le taux de change n'est pas disponible pour le moment.",
};
