type Country = {
  /** One number may belong to two countries: the USA and Canada share theirs. */
  codes: string[];
  callingCode: string;
  nationalLength: number;
  name: string;
};

/** Where people can open an account. */
const COUNTRIES: Country[] = [
  { codes: ['TZ'], callingCode: '+255', nationalLength: 9, name: 'TANZANIA' },
  { codes: ['KE'], callingCode: '+254', nationalLength: 9, name: 'KENYA' },
  { codes: ['UG'], callingCode: '+256', nationalLength: 9, name: 'UGANDA' },
  { codes: ['CD'], callingCode: '+243', nationalLength: 9, name: 'DRC' },
  { codes: ['US', 'CA'], callingCode: '+1', nationalLength: 10, name: 'USA / CANADA' },
  { codes: ['GB'], callingCode: '+44', nationalLength: 10, name: 'UK' },
  { codes: ['ZA'], callingCode: '+27', nationalLength: 9, name: 'AFRIKA KUSINI' },
  { codes: ['BI'], callingCode: '+257', nationalLength: 8, name: 'BURUNDI' },
  { codes: ['RW'], callingCode: '+250', nationalLength: 9, name: 'RWANDA' },
  { codes: ['MW'], callingCode: '+265', nationalLength: 9, name: 'MALAWI' },
  { codes: ['ZM'], callingCode: '+260', nationalLength: 9, name: 'ZAMBIA' },
  { codes: ['MZ'], callingCode: '+258', nationalLength: 9, name: 'MOZAMBIQUE' },
  { codes: ['GH'], callingCode: '+233', nationalLength: 9, name: 'GHANA' },
  { codes: ['NG'], callingCode: '+234', nationalLength: 10, name: 'NIGERIA' },
  { codes: ['AU'], callingCode: '+61', nationalLength: 9, name: 'AUSTRALIA' },
  { codes: ['OM'], callingCode: '+968', nationalLength: 8, name: 'OMAN' },
];

/** The country of a whole number in international form. */
export function countryOf(phone: string): Country | undefined {
  return COUNTRIES.find(({ codes, callingCode, nationalLength }) => {
    const national = phone.slice(callingCode.length);
    const wellFormed =
      phone.startsWith(callingCode) && /^\d+$/.test(national) && national.length === nationalLength;
    return wellFormed && (codes[0] !== 'TZ' || /^[67]/.test(national));
  });
}

/** What typed digits without a country could mean: a whole number in each country where it has that length. */
export function readings(digits: string): { phone: string; country: Country }[] {
  const national = digits.replace(/^0/, '');
  return COUNTRIES.map((country) => ({ phone: country.callingCode + national, country })).filter(
    ({ phone, country }) => countryOf(phone) === country,
  );
}
