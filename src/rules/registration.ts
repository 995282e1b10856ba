/*
 * Takes a registration form from typing to sending. One function shapes the text of a single field
 * as it is typed, one names the first rule that the whole form breaks, and one builds the object
 * to send. The last two clean the identity number and the email with the same helpers, so the text
 * that was checked is the text that is sent. Building the object checks nothing, so the form has
 * to be without a problem before that.
 */
import type { CountryCode } from './countries';

export type RegistrationForm = {
  firstName: string;
  lastName: string;
  businessName: string;
  identityNumber: string;
  email: string;
  referralCode: string;
  pin: string;
  confirmPin: string;
};

export type RegistrationField = keyof RegistrationForm;

export const EMPTY_REGISTRATION: RegistrationForm = {
  firstName: '',
  lastName: '',
  businessName: '',
  identityNumber: '',
  email: '',
  referralCode: '',
  pin: '',
  confirmPin: '',
};

/** What a field holds after the person has typed this text into it. */
export function tidyRegistrationField(field: RegistrationField, text: string, country: CountryCode): string {
  switch (field) {
    case 'firstName':
    case 'lastName':
      return text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase();
    case 'identityNumber':
      // For TZ the other characters go before the cut, so hyphens use up none of the 20 places.
      // Elsewhere spaces stay while typing and are tidied by cleanIdentityNumber.
      return country === 'TZ' ? text.replace(/\D/g, '').slice(0, 20) : text.toUpperCase().slice(0, 64);
    case 'referralCode':
      return text
        .toUpperCase()
        .replace(/[^A-Z0-9]/g, '')
        .slice(0, 20);
    case 'pin':
    case 'confirmPin':
      return tidyPin(text);
    default:
      return text;
  }
}

/**
 * isEasyPin spells out four digits by itself, so another length has to be changed there as well.
 */
export const PIN_LENGTH = 4;

/** The PINs that a stranger tries first, on one number after another. */
export const isEasyPin = (pin: string) => /^(\d)\1{3}$|^(1234|1212|1122)$/.test(pin);

const tidyPin = (text: string) => text.replace(/\D/g, '').slice(0, PIN_LENGTH);

/** The first thing that keeps a form from being sent: where it stands, and the keys that say what is wrong. */
export function registrationProblem(form: RegistrationForm, country: CountryCode) {
  // Cleaned before it is measured, so that spaces at the ends do not count towards the two
  // characters.
  const identityNumber = cleanIdentityNumber(form.identityNumber);
  if (form.firstName.trim().length < 2) return wrong('firstName', 'lit.6beeb508c1', 'lit.b04233cd0c');
  if (form.lastName.trim().length < 2) return wrong('lastName', 'lit.6beeb508c1', 'lit.acc973eaa5');
  if (country === 'TZ' && !/^\d{20}$/.test(identityNumber)) {
    return wrong('identityNumber', 'lit.6beeb508c1', 'lit.9fdd9785f4');
  }
  if (identityNumber.length < 2 || identityNumber.length > 64) {
    return wrong('identityNumber', 'lit.6beeb508c1', 'lit.9f82ec89a8');
  }
  if (!isEmailOrEmpty(cleanEmail(form.email))) return wrong('email', 'lit.0f0eed3190', 'lit.04626162d9');
  if (form.pin.length !== PIN_LENGTH) return wrong('pin', 'lit.4e195da7c9', 'lit.41227900d9');
  if (isEasyPin(form.pin)) return wrong('pin', 'lit.4308852198', 'signIn.easyPin');
  // Comes after the checks of the PIN itself, so a refused PIN is reported before a repetition
  // that differs.
  if (form.confirmPin !== form.pin) return wrong('confirmPin', 'lit.95d2abb626', 'lit.b05053765a');
  return null;
}

/**
 * The type parameters keep the keys as literal types, so a caller sees the exact keys instead of
 * any string.
 */
const wrong = <Title extends string, Message extends string>(
  field: RegistrationField,
  title: Title,
  message: Message,
) => ({ field, title, message });

/** The form as the service takes it. */
export function registrationDetails(form: RegistrationForm, country: CountryCode) {
  const firstName = form.firstName.trim();
  const lastName = form.lastName.trim();
  const identityNumber = cleanIdentityNumber(form.identityNumber);
  // The number goes out under one of two names, chosen by country, and the other name is absent.
  const identity: { nidaNumber?: string; identityNumber?: string } =
    country === 'TZ' ? { nidaNumber: identityNumber } : { identityNumber };
  return {
    fullName: `${firstName} ${lastName}`,
    businessName: form.businessName.trim(),
    email: cleanEmail(form.email),
    username: `${firstName}.${lastName}`.toLowerCase().replace(/[^a-z0-9.]/g, ''),
    country,
    ...identity,
    referralCode: form.referralCode,
    pin: form.pin,
    confirmPin: form.confirmPin,
  };
}

const cleanIdentityNumber = (text: string) => text.trim().toUpperCase().replace(/\s+/g, ' ');
const cleanEmail = (text: string) => text.trim().toLowerCase();
/**
 * Expects cleaned text, as a space anywhere fails. A dot is needed after the @, so 'asha@example'
 * is refused.
 */
export const isEmailOrEmpty = (email: string) =>
  !email || (email.length <= 254 && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email));
