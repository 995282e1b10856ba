import { currencyForCountry, fractionDigitsForCurrency } from '@/rules/currencies';
import { number, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area } from '../core/service';
import type { Store, StoredRecord } from '../core/store';

/** A country's rate, where it differs from that of its currency; null when there is none. */
type Rate = StoredRecord & { localPerTzs: number | null };

const QUOTE_MS = 3_600_000;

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

/** In which money people see amounts. */
export const userCurrency: Area = {
  install({ rest, control, store, clock }) {
    rest('GET', '/settings/user-currency', { access: 'user' }, ({ account }) => {
      const money = moneyOf(store, account.country);
      return {
        context: {
          ...money,
          rateSource: money.currency === 'TZS' ? 'identity_tzs' : 'daily_reference',
          quotedAt: clock.iso(),
          expiresAt: clock.iso(QUOTE_MS),
        },
      };
    });

    control('POST', '/currency', ({ body }) => {
      const id = text(body, 'country').toUpperCase();
      const localPerTzs = body.localPerTzs === null ? null : number(body, 'localPerTzs', { min: 0 });
      return store.collection<Rate>('currency_rates').put({ id, localPerTzs });
    });
  },
};

/** The money of a country, and what one shilling of Tanzania is worth in it. */
export function moneyOf(store: Store, ofCountry: string) {
  const country = ofCountry.toUpperCase();
  const currency = currencyForCountry(country);
  const set = store.collection<Rate>('currency_rates').get(country);
  const localPerTzs = set ? set.localPerTzs : RATES[currency];
  if (!localPerTzs) throw new Refusal(503, 'CURRENCY_RATE_UNAVAILABLE', NO_RATE);
  return { country, currency, fractionDigits: fractionDigitsForCurrency(currency), localPerTzs };
}

const NO_RATE = {
  sw: 'Kiwango cha kubadilisha fedha hakipatikani kwa sasa.',
  en: 'The exchange rate is not available right now.',
  fr: "Le taux de change n'est pas disponible pour le moment.",
};
