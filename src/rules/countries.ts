/** Where people can open an account, in the order in which the countries are offered. */
export const REGISTRATION_COUNTRIES = [
  { code: 'TZ', callingCode: '+255', nationalDigits: 9, currency: 'TZS' },
  { code: 'KE', callingCode: '+254', nationalDigits: 9, currency: 'KES' },
  { code: 'UG', callingCode: '+256', nationalDigits: 9, currency: 'UGX' },
  { code: 'CD', callingCode: '+243', nationalDigits: 9, currency: 'CDF' },
  { code: 'US', callingCode: '+1', nationalDigits: 10, currency: 'USD' },
  { code: 'CA', callingCode: '+1', nationalDigits: 10, currency: 'CAD' },
  { code: 'GB', callingCode: '+44', nationalDigits: 10, currency: 'GBP' },
  { code: 'ZA', callingCode: '+27', nationalDigits: 9, currency: 'ZAR' },
  { code: 'BI', callingCode: '+257', nationalDigits: 8, currency: 'BIF' },
  { code: 'RW', callingCode: '+250', nationalDigits: 9, currency: 'RWF' },
  { code: 'MW', callingCode: '+265', nationalDigits: 9, currency: 'MWK' },
  { code: 'ZM', callingCode: '+260', nationalDigits: 9, currency: 'ZMW' },
  { code: 'MZ', callingCode: '+258', nationalDigits: 9, currency: 'MZN' },
  { code: 'GH', callingCode: '+233', nationalDigits: 9, currency: 'GHS' },
  { code: 'NG', callingCode: '+234', nationalDigits: 10, currency: 'NGN' },
  { code: 'AU', callingCode: '+61', nationalDigits: 9, currency: 'AUD' },
  { code: 'OM', callingCode: '+968', nationalDigits: 8, currency: 'OMR' },
] as const;

/**
 * Both types are read off the table, so a new row there widens them by itself. This works because
 * the table is declared as const; otherwise a code would be any string.
 */
export type RegistrationCountry = (typeof REGISTRATION_COUNTRIES)[number];
export type CountryCode = RegistrationCountry['code'];

/**
 * The order of the table is kept, so this list begins with Kenya.
 */
export const INTERNATIONAL_REGISTRATION_COUNTRIES = REGISTRATION_COUNTRIES.filter(
  ({ code }) => code !== 'TZ',
);

/**
 * Null stands for a country that is not on offer as well as for a code that is not given.
 */
export function getRegistrationCountry(code: string | null | undefined): RegistrationCountry | null {
  // Case and outer spaces do not matter: " tz " finds Tanzania. A missing code turns into a text
  // that no row has.
  const wanted = (code ?? '').trim().toUpperCase();
  return REGISTRATION_COUNTRIES.find((country) => country.code === wanted) ?? null;
}

/** The key of the country's name in the copy catalogue. */
export const countryNameKey = (code: CountryCode) => `country.${code}` as const;

/** A flag is written as the country's two letters in the alphabet of regional indicators. */
export function countryFlag(code: string): string {
  // The code point of the regional indicator for A; 65 below is the code of the plain letter A.
  const REGIONAL_A = 0x1f1e6;
  // For "TZ", T is 19 letters after A and gives 0x1f1f9, and Z is 25 after it and gives 0x1f1ff;
  // the two side by side are drawn as one flag. The code has to be in capitals, since small
  // letters lie 32 places further on and miss that alphabet. These code points do not fit into 16
  // bits, hence fromCodePoint.
  return [...code].map((letter) => String.fromCodePoint(REGIONAL_A + letter.charCodeAt(0) - 65)).join('');
}
