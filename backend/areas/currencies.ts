/*
 * Looks up a currency by country code in a fixed table, and gives the Tanzanian shilling for a
 * code the table lacks.
 */
import type { Service } from '../core/service';

export type Currency = { currency: string; fractionDigits: number; localPerTzs: number };

const CURRENCIES: Record<string, Currency> = {
  TZ: { currency: 'TZS', fractionDigits: 0, localPerTzs: 1 },
  KE: { currency: 'KES', fractionDigits: 0, localPerTzs: 0.05 },
  US: { currency: 'USD', fractionDigits: 2, localPerTzs: 0.0004 },
};

export function currencyOf(_service: Service, country: string): Currency {
  return CURRENCIES[country] ?? CURRENCIES.TZ!;
}
