/*
 * Turns a registration body into an account record, and then into the records that hang on its id:
 * the identity number, the PIN, the bound device and perhaps a referral. The refusals for paused
 * registrations, a bad identity number, a short name and a taken phone come before the account is
 * put, so they leave no half-made account. The account has to be put first among the writes, since
 * the others take its id. An identity number is stored in the same country-prefixed form in which
 * it is looked up.
 */
import { randomUUID } from 'node:crypto';
import { readPhone } from '@/rules/phones';
import { NEW_ACCOUNT } from '../../core/account';
import { optionalText, text, type Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { newPin, setPin } from './credentials';
import { bindDevice, requireDevice } from './devices';
import { accountByPhone, accountsOf, identityNumbersOf, invalidPhone } from './accounts';
import { refuseMovedNumber } from './handBack';
import { refuseHouseName } from './houseName';
import { referralCodesOf, referralsOf } from './referrals';
import { controlsOf } from '../settingsRecords';

/** Opens an account for a phone number that has none, and trusts the device that asks for it. */
export function register(service: Service, body: Body): void {
  const { store, clock } = service;
  requireRegistrations(service);
  const deviceId = requireDevice(service, body);
  const phone = text(body, 'phone');
  const country = text(body, 'country', 2).toUpperCase();
  const fullName = text(body, 'fullName', 200);
  // The phone is accepted only when it is already in the form that readPhone returns. It is stored
  // and looked up exactly as sent, so a second spelling of one number could otherwise pass as
  // free.
  if (readPhone(phone, country).phone !== phone) throw invalidPhone();
  const identityNumber = identityNumberOf(body, country);
  // This has to come before canRegister, which treats an unreadable identity number as not held
  // and would then judge by the phone alone.
  if (!identityNumber) throw new Refusal(400, 'INVALID_IDENTITY_NUMBER', BAD_IDENTITY);
  if (fullName.length < 3) throw new Refusal(400, 'INVALID_NAME', BAD_NAME);
  const businessName = optionalText(body, 'businessName', 200) || undefined;
  const username = text(body, 'username', 100);
  refuseHouseName(fullName, businessName, username);
  if (!canRegister(service, body)) throw new Refusal(409, 'ACCOUNT_EXISTS', TAKEN);
  refuseMovedNumber(service, phone);
  // The PIN is read before anything is put but stored further down, because setPin needs the id of
  // the new account.
  const pin = newPin(body, 'pin');

  // The defaults are spread first so that the fields below them win. An empty business name or
  // email becomes undefined, and an empty language becomes 'sw'.
  const account = accountsOf(store).put({
    ...NEW_ACCOUNT,
    id: randomUUID(),
    authUid: randomUUID(),
    fullName,
    businessName,
    email: optionalText(body, 'email', 254) || undefined,
    username: freeUsername(service, username),
    country,
    preferredLanguage: optionalText(body, 'preferredLanguage', 10) || 'sw',
    phone,
    registrationComplete: true,
    pinConfigured: true,
    createdAt: clock.iso(),
  });
  // The number itself is the record's id, which is what lets canRegister find a holder with a
  // single get.
  identityNumbersOf(store).put({ id: identityNumber, accountId: account.id });
  setPin(service, account.id, pin);
  bindDevice(service, account, deviceId);
  // An unknown or inactive code is passed over without a refusal, so a mistyped code does not stop
  // the registration. The referral is kept under the account's id, which leaves room for one per
  // account.
  const code = optionalText(body, 'referralCode', 20).toUpperCase();
  if (referralCodesOf(store).get(code)?.active)
    referralsOf(store).put({ id: account.id, code, createdAt: account.createdAt });
}

export function requireRegistrations({ store }: Service): void {
  if (controlsOf(store).registrationsEnabled) return;
  throw new Refusal(503, 'REGISTRATIONS_DISABLED', REGISTRATIONS_PAUSED);
}

/** Whether the phone and the identity number are still free. */
export function canRegister(service: Service, body: Body): boolean {
  const identityNumber = identityNumberOf(body, text(body, 'country', 2).toUpperCase());
  const held = identityNumber !== null && identityNumbersOf(service.store).get(identityNumber);
  return !accountByPhone(service, text(body, 'phone')) && !held;
}

/**
 * Gives null for a number that fails its country's rule: exactly 20 digits for 'TZ', at least 2
 * characters elsewhere. The country goes in front so that equal numbers from two countries do not
 * collide: 'KE' with "ab12" gives "KE:AB12".
 */
function identityNumberOf(body: Body, country: string): string | null {
  const number = optionalText(body, country === 'TZ' ? 'nidaNumber' : 'identityNumber', 64);
  const valid = country === 'TZ' ? /^\d{20}$/.test(number) : number.length >= 2;
  return valid ? `${country}:${number.toUpperCase()}` : null;
}

/** Usernames are made from names, which many people share: the second "juma.ally" becomes "juma.ally2". */
export function freeUsername({ store }: Service, wanted: string): string {
  const taken = new Set(
    accountsOf(store)
      .all()
      .map((account) => account.username),
  );
  let username = wanted;
  // Counting starts at 2 and stops at the first free name: with "asha" and "asha2" taken, the
  // result is "asha3".
  for (let count = 2; taken.has(username); count += 1) username = `${wanted}${count}`;
  return username;
}

const REGISTRATIONS_PAUSED = {
  sw: 'Usajili mpya umesimamishwa kwa muda. Jaribu tena baadaye.',
  en: 'New registrations are paused for now. Try again later.',
  fr: 'Les inscriptions sont suspendues pour le moment. Réessayez plus tard.',
};

const BAD_IDENTITY = {
  sw: 'Weka namba sahihi ya kitambulisho.',
  en: 'Enter a valid identity number.',
  fr: "Saisissez un numéro d'identité valide.",
};

const BAD_NAME = {
  sw: 'Weka jina lako kamili.',
  en: 'Enter your full name.',
  fr: 'Saisissez votre nom complet.',
};

const TAKEN = {
  sw: 'Namba ya simu au kitambulisho tayari kina akaunti. Ingia, au wasiliana na msaada.',
  en: 'This phone or identity number already has an account. Sign in, or contact support.',
  fr: "Ce numéro de téléphone ou d'identité a déjà un compte. Connectez-vous ou contactez l'assistance.",
};
