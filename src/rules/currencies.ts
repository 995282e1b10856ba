/** The currency in which people of a country see prices. */
const CURRENCY_OF_COUNTRY: Readonly<Record<string, string>> = {
  TZ: 'TZS',
  KE: 'KES',
  UG: 'UGX',
  CD: 'CDF',
  US: 'USD',
  CA: 'CAD',
  GB: 'GBP',
  ZA: 'ZAR',
  BI: 'BIF',
  RW: 'RWF',
  MW: 'MWK',
  ZM: 'ZMW',
  MZ: 'MZN',
  GH: 'GHS',
  NG: 'NGN',
  AU: 'AUD',
  OM: 'OMR',
};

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

export const currencyForCountry = (country: string | null | undefined) =>
  CURRENCY_OF_COUNTRY[countryCode(country)] ?? 'TZS';

export const fractionDigitsForCurrency = (currency: string) => FRACTION_DIGITS[currency] ?? 0;
