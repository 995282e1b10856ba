import {
  getRegistrationCountry,
  REGISTRATION_COUNTRIES,
  type CountryCode,
  type RegistrationCountry,
} from './countries';

/** Why a text is no phone number, and the country it speaks of. */
export type PhoneProblem = {
  reason: 'unknownCountry' | 'unreadable' | 'otherCountry' | 'wrongLength' | 'notMobile';
  country?: CountryCode;
};

/** The number in international form ("+255712345678"), or what is wrong with the text. */
export type PhoneReading =
  { phone: string; problem?: undefined } | { phone?: undefined; problem: PhoneProblem };

const PHONE_CHARACTERS = /^[\d+\s()-]+$/;

/** They stand around numbers that are copied from contacts or chats, and nobody sees them. */
const HIDDEN_SIGNS = /[\u200b-\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

const visible = (text: string | null | undefined) => (text ?? '').replace(HIDDEN_SIGNS, '');

/** Reads what a person typed as a number of one country, with or without the country's calling code. */
export function readPhone(text: string | null | undefined, countryCode: string): PhoneReading {
  const country = getRegistrationCountry(countryCode);
  if (!country) return { problem: { reason: 'unknownCountry' } };
  const input = visible(text).trim();
  if (!PHONE_CHARACTERS.test(input)) return { problem: { reason: 'unreadable' } };

  const { code, callingCode, nationalDigits } = country;
  const national = nationalNumber(input, country);
  if (national === null) return { problem: { reason: 'otherCountry', country: code } };
  if (national.length !== nationalDigits) return { problem: { reason: 'wrongLength', country: code } };
  if (code === 'TZ' && !/^[67]/.test(national)) return { problem: { reason: 'notMobile' } };
  return { phone: callingCode + national };
}

/**
 * Reads a number at sign-in, where no country has been chosen: Tanzanian unless it is typed with a calling
 * code, and then of any country.
 */
export function readLoginPhone(text: string | null | undefined): PhoneReading {
  const input = visible(text).trim();
  if (!isInternational(input)) return readPhone(input, 'TZ');
  const digits = internationalDigits(input);
  if (!/^[1-9]\d{7,14}$/.test(digits)) return { problem: { reason: 'unreadable' } };
  return digits.startsWith('255') ? readPhone(`+${digits}`, 'TZ') : { phone: `+${digits}` };
}

/** Reads somebody's further number: Tanzanian when it says so, else of the country in which they registered. */
export function readOwnPhone(text: string, ownCountry: string): PhoneReading {
  const input = visible(text).trim();
  const saysTanzania = isInternational(input) && internationalDigits(input).startsWith('255');
  return readPhone(input, saysTanzania ? 'TZ' : ownCountry);
}

/** As Tanzania and its neighbours write them, with or without the calling code. */
const NUMBER = String.raw`((?:(?:\+|00)?2\d\d0?|0)?[1-9]\d{8})`;
const TWO_NUMBERS = new RegExp(`^${NUMBER}${NUMBER}$`);

/**
 * The numbers that a text may mean. People pass one on with its owner's name ("0712 000 002 Baraka"), or both that a
 * seller has. Of a longer list, nobody shall learn who is registered.
 */
export function phonesIn(text: string, ownCountry: string): string[] {
  const digits = text.replace(/[^\d+]/g, '');
  const [, ...two] = TWO_NUMBERS.exec(digits) ?? [];
  return (two.length > 0 ? two : [digits])
    .flatMap((number) => [readLoginPhone(number), readPhone(number, ownCountry)])
    .flatMap(({ phone }) => phone ?? []);
}

/** The two numbers that an administrator may mean: typed with a calling code, or as in Tanzania. */
export function phonesMeantBy(typed: string): [string, string] {
  const digits = typed.replace(/\D/g, '');
  return [`+${internationalDigits(digits)}`, `+255${digits.replace(/^0/, '')}`];
}

/** Whether a text that is no Tanzanian number can still be the number of another country. */
export function couldBeForeignPhone(text: string): boolean {
  const { length } = text.replace(/\D/g, '');
  return PHONE_CHARACTERS.test(visible(text).trim()) && length >= 8 && length <= 15;
}

const LONGEST_WRITTEN = 16;

/** What a field for a phone number keeps of the text that was put in. */
export const phoneInput = (typed: string) => visible(typed).trimStart().slice(0, LONGEST_WRITTEN);

/** Whom a delivery agent may call: nine digits, with or without what stands before them at home (0) or abroad (255). */
export const isDeliveryPhone = (typed: string) =>
  PHONE_CHARACTERS.test(typed) && /^[1-9]\d{8}$/.test(typed.replace(/\D/g, '').replace(/^(255|0)/, ''));

/**
 * Whether somebody has typed one of their own numbers as if it were another country's: with that country's calling code,
 * the same digits are a stranger's.
 */
export const isOwnPhoneElsewhere = (phone: string, own: readonly string[]) =>
  // A field cuts digits to the length that its country has, so the own number may be the longer one.
  !own.includes(phone) && own.some((one) => withoutCallingCode(one).startsWith(withoutCallingCode(phone)));

function withoutCallingCode(phone: string): string {
  const country = REGISTRATION_COUNTRIES.find(({ callingCode }) => phone.startsWith(callingCode));
  return phone.slice(country?.callingCode.length);
}

const isInternational = (input: string) => /^(\+|00)/.test(input);

const CODES = REGISTRATION_COUNTRIES.map(({ callingCode }) => callingCode.slice(1)).join('|');
const KEPT_ZERO = new RegExp(`^(${CODES})0`);

/** People keep the 0 of their number after the calling code. In none of our countries does it belong there. */
const internationalDigits = (input: string) =>
  input.replace(/\D/g, '').replace(/^00/, '').replace(KEPT_ZERO, '$1');

/** What follows the calling code, or null when the calling code is another country's. */
function nationalNumber(input: string, { callingCode, nationalDigits }: RegistrationCountry): string | null {
  const code = callingCode.slice(1);
  if (isInternational(input)) {
    const digits = internationalDigits(input);
    return digits.startsWith(code) ? digits.slice(code.length) : null;
  }
  const digits = input.replace(/\D/g, '');
  const withoutCode = internationalDigits(digits).slice(code.length);
  if (digits.startsWith(code) && withoutCode.length === nationalDigits) return withoutCode;
  return digits.replace(/^0/, '');
}

/**
 * The national digits of a number typed behind a fixed calling code. People type or paste it with a 0 or with
 * the code all the same; cut to length like that, it would be somebody else's number.
 */
export function nationalDigits(typed: string, callingCode: string, length: number): string {
  const code = callingCode.replace(/\D/g, '');
  const digits = typed.replace(/\D/g, '').replace(/^0+/, '');
  const national = digits.length > length && digits.startsWith(code) ? digits.slice(code.length) : digits;
  return national.replace(/^0+/, '').slice(0, length);
}
