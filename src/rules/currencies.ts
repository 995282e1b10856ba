import { getRegistrationCountry } from './countries';

/** Every other currency is counted in whole units. */
const FRACTION_DIGITS: Readonly<Record<string, number>> = {
  USD: 2,
  CAD: 2,
  GBP: 2,
  ZAR: 2,
  ZMW: 2,
  MZN: 2,
  GHS: 2,
  NGN: 2,
  AUD: 2,
  OMR: 3,
};

export const countryCode = (country: string | null | undefined) => (country || 'TZ').trim().toUpperCase();

/** The currency in which people of a country see prices. */
export const currencyForCountry = (country: string | null | undefined): string =>
  getRegistrationCountry(country)?.currency ?? 'TZS';

export const fractionDigitsForCurrency = (currency: string) => FRACTION_DIGITS[currency] ?? 0;
