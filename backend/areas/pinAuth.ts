import { createHash, randomBytes, randomUUID } from 'node:crypto';
import { readLoginPhone, readPhone } from '@/rules/phones';
import { NEW_ACCOUNT, type Account } from '../core/account';
import { optionalText, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { say, sayTo } from '../core/words';
import {
  checkOwnPin,
  checkPanelPassword,
  checkPin,
  checkPinUsable,
  credentialsOf,
  saveCredentials,
  setPin,
} from './credentials';
import { admitDevice, bindDevice, createDevice, releaseDevices, requireDevice } from './devices';
import { accountByPhone, accountsOf, identityNumbersOf, secondaryPhonesOf } from './people';
import { controlsOf } from './settings';

type Body = Record<string, unknown>;

/** An administrator without a usable PIN may sign in with the panel password, once and on this device. */
type Challenge = StoredRecord & { accountId: string; deviceId: string; expiresAt: string; misses: number };

/** An approved claim to an account whose numbers are lost, under its ticket number. */
export type AccountRecovery = StoredRecord & {
  accountId: string;
  /** The number that the claim names for the time after. Ticket numbers are short enough to be guessed. */
  newPhone: string;
  status: 'approved' | 'completed';
};

const CHALLENGE_MS = 10 * 60_000;
const CHALLENGE_TRIES = 3;

export const pinAuth: Area = {
  install(service) {
    const { rest, identities, store } = service;

    rest('POST', '/pin-auth/device/bootstrap', { access: 'public' }, () => createDevice(service));

    rest('POST', '/pin-auth/register', { access: 'public' }, (call) => {
      if (!controlsOf(store).registrationsEnabled) {
        throw new Refusal(503, 'REGISTRATIONS_DISABLED', REGISTRATIONS_PAUSED);
      }
      const deviceId = requireDevice(service, call.body);
      const account = register(service, call.body);
      bindDevice(service, account, deviceId);
      return { registered: true };
    });

    rest('POST', '/pin-auth/login', { access: 'public' }, async ({ body }) => {
      const account = accountByPhone(service, text(body, 'phone'));
      if (!account) throw new Refusal(404, 'ACCOUNT_NOT_FOUND', UNKNOWN_NUMBER);
      const deviceId = requireDevice(service, body);
      const fromStranger = admitDevice(service, account, deviceId) === 'stranger';
      offerPanelPassword(service, account, deviceId);
      checkPin(service, account, text(body, 'pin'), fromStranger);
      bindDevice(service, account, deviceId);

      const temporaryPinExpiresAt = endOfTemporaryPin(service, account);
      if (!temporaryPinExpiresAt) return { customToken: await identities.issue(account) };
      return {
        customToken: await identities.issue(account, { temporaryPin: true }),
        requiresPinChange: true,
        temporaryPinExpiresAt,
      };
    });

    rest('POST', '/pin-auth/admin-emergency/complete', { access: 'public' }, async ({ body }) => {
      const account = takeChallenge(service, body);
      return { customToken: await identities.issue(account), ...service.panels.open(account) };
    });

    rest('POST', '/pin-auth/temporary/change', { access: 'user', temporaryPin: true }, async (call) => {
      const { account, claims, body } = call;
      admitDevice(service, account, requireDevice(service, body));
      if (!claims.pin_change_required) {
        throw new Refusal(403, 'PIN_CHANGE_NOT_REQUIRED', NO_TEMPORARY_PIN);
      }
      const pin = newPin(body, 'pin');
      // The session outlives the temporary PIN. It may repeat a change whose answer was lost, but make no other.
      if (endOfTemporaryPin(service, account)) setPin(service, account.id, pin);
      else checkPin(service, account, pin);
      identities.expireSessions(account.id, claims.sid);
      return {
        customToken: await identities.issue(account, { sid: claims.sid }),
        message: say(call, PIN_SET),
      };
    });

    rest('POST', '/pin-auth/reauthenticate', { access: 'user', idle: true }, async (call) => {
      const { account, claims, body } = call;
      checkOwnPin(service, account, text(body, 'pin'));
      if (body.purpose === 'payout_profile_edit') {
        const payoutPin = { sid: claims.sid, at: service.clock.iso() };
        saveCredentials(service, { ...credentialsOf(service, account.id), payoutPin });
      }
      return {
        customToken: await identities.issue(account, { sid: claims.sid }),
        message: say(call, PIN_RIGHT),
      };
    });

    rest('POST', '/pin-auth/change', { access: 'user' }, async (call) => {
      const { account, claims, body } = call;
      const pin = newPin(body, 'newPin');
      checkOwnPin(service, account, text(body, 'currentPin'));
      if (pin === body.currentPin) throw new Refusal(400, 'PIN_UNCHANGED', SAME_PIN);
      setPin(service, account.id, pin);
      // Whoever still uses the old PIN on another device has to show the new one.
      identities.expireSessions(account.id, claims.sid);
      return {
        customToken: await identities.issue(account, { sid: claims.sid }),
        message: say(call, PIN_CHANGED),
      };
    });

    rest('POST', '/pin-auth/secondary', { access: 'user' }, (call) => {
      const { account, body } = call;
      admitDevice(service, account, requireDevice(service, body));
      const phone = text(body, 'phone');
      if (readLoginPhone(phone).phone !== phone) throw new Refusal(400, 'INVALID_PHONE', BAD_NUMBER);
      checkOwnPin(service, account, text(body, 'pin'));
      if (accountByPhone(service, phone)) throw new Refusal(409, 'PHONE_IN_USE', NUMBER_TAKEN);
      const phones = secondaryPhonesOf(store);
      for (const earlier of phones.filter((one) => one.accountId === account.id)) phones.remove(earlier.id);
      phones.put({ id: phone, accountId: account.id });
      return { message: say(call, SECOND_NUMBER_SET) };
    });

    rest('POST', '/pin-auth/recovery/complete', { access: 'public' }, ({ body }) => {
      const deviceId = requireDevice(service, body);
      const account = recover(service, body, deviceId);
      return { message: sayTo(account, RECOVERED) };
    });

    rest('POST', '/pin-auth/session/activity', { access: 'user' }, ({ account, claims }) =>
      identities.recordActivity({ account, claims }),
    );

    service.control('POST', '/session-expired', ({ body }) => {
      const account = accountsOf(store).get(text(body, 'userId'));
      if (!account) throw new Refusal(404, 'NOT_FOUND', '"userId" must be the id of an account.');
      identities.expireSessions(account.id);
      return { expired: true };
    });
  },
};

/** Opens an account for a phone number that has none. */
export function register(service: Service, body: Body): Account {
  const { store, clock } = service;
  const language = { preferredLanguage: optionalText(body, 'preferredLanguage', 10) || 'sw' };
  const phone = text(body, 'phone');
  const country = text(body, 'country', 2).toUpperCase();
  const fullName = text(body, 'fullName', 200);
  if (readPhone(phone, country).phone !== phone) {
    throw new Refusal(400, 'INVALID_PHONE', BAD_NUMBER);
  }
  const identityNumber = identityNumberOf(body, country);
  if (!identityNumber) throw new Refusal(400, 'INVALID_IDENTITY_NUMBER', BAD_IDENTITY);
  if (fullName.length < 3) throw new Refusal(400, 'INVALID_NAME', BAD_NAME);
  if (!canRegister(service, body)) throw new Refusal(409, 'ACCOUNT_EXISTS', TAKEN);
  const pin = newPin(body, 'pin');

  const account = accountsOf(store).put({
    ...NEW_ACCOUNT,
    id: randomUUID(),
    authUid: randomUUID(),
    fullName,
    businessName: optionalText(body, 'businessName', 200) || undefined,
    email: optionalText(body, 'email', 254) || undefined,
    username: freeUsername(service, text(body, 'username', 100)),
    country,
    ...language,
    phone,
    registrationComplete: true,
    pinConfigured: true,
    createdAt: clock.iso(),
  });
  identityNumbersOf(store).put({ id: identityNumber, accountId: account.id });
  setPin(service, account.id, pin);
  const code = optionalText(body, 'referralCode', 20).toUpperCase();
  if (code)
    store.collection('referrals').put({ id: account.id, code, createdAt: account.createdAt } as StoredRecord);
  return account;
}

/** Whether the phone and the identity number are still free. */
export function canRegister(service: Service, body: Body): boolean {
  const identityNumber = identityNumberOf(body, text(body, 'country', 2).toUpperCase());
  const held = identityNumber !== null && identityNumbersOf(service.store).get(identityNumber);
  return !accountByPhone(service, text(body, 'phone')) && !held;
}

function identityNumberOf(body: Body, country: string): string | null {
  const number = optionalText(body, country === 'TZ' ? 'nidaNumber' : 'identityNumber', 64);
  const valid = country === 'TZ' ? /^\d{20}$/.test(number) : number.length >= 2;
  return valid ? `${country}:${number.toUpperCase()}` : null;
}

/** Usernames are made from names, which many people share: the second "juma.ally" becomes "juma.ally2". */
function freeUsername({ store }: Service, wanted: string): string {
  const taken = new Set(
    accountsOf(store)
      .all()
      .map((account) => account.username),
  );
  let username = wanted;
  for (let count = 2; taken.has(username); count += 1) username = `${wanted}${count}`;
  return username;
}

/** Until when the account's PIN is one from an operator; null for a PIN of one's own. Refuses one that is over. */
function endOfTemporaryPin(service: Service, account: Account): string | null {
  const { temporaryPinExpiresAt } = credentialsOf(service, account.id);
  if (temporaryPinExpiresAt && Date.parse(temporaryPinExpiresAt) <= service.clock.now()) {
    throw new Refusal(403, 'TEMPORARY_PIN_EXPIRED', TEMPORARY_PIN_OVER);
  }
  return temporaryPinExpiresAt ?? null;
}

function newPin(body: Body, name: string): string {
  const pin = text(body, name);
  if (!/^\d{4}$/.test(pin)) throw new Refusal(400, 'PIN_FORMAT', FOUR_DIGITS);
  if (pin !== body.confirmPin) throw new Refusal(400, 'PIN_MISMATCH', PINS_DIFFER);
  return pin;
}

const hashToken = (token: string) => createHash('sha256').update(token).digest('hex');
const challengesOf = ({ store }: Service) => store.collection<Challenge>('admin_challenges');

/**
 * An administrator whose PIN is locked or missing is asked for the panel password in its place. A stranger who has
 * used up the tries of strangers is not.
 */
function offerPanelPassword(service: Service, account: Account, deviceId: string): void {
  const mayPass = account.adminRole === 'super_admin' || account.adminRole === 'admin';
  if (!mayPass || !credentialsOf(service, account.id).panelPasswordHash) return;
  try {
    checkPinUsable(service, account);
  } catch {
    const challengeToken = randomBytes(32).toString('hex');
    challengesOf(service).put({
      id: hashToken(challengeToken),
      accountId: account.id,
      deviceId,
      expiresAt: service.clock.iso(CHALLENGE_MS),
      misses: 0,
    });
    throw new Refusal(403, 'ADMIN_PANEL_PASSWORD_REQUIRED', PASSWORD_INSTEAD, {
      challengeToken,
    });
  }
}

function takeChallenge(service: Service, body: Body): Account {
  const deviceId = requireDevice(service, body);
  const challenges = challengesOf(service);
  const challenge = challenges.get(hashToken(text(body, 'challengeToken')));
  const account = challenge && accountsOf(service.store).get(challenge.accountId);
  if (!account || Date.parse(challenge.expiresAt) <= service.clock.now()) {
    throw new Refusal(403, 'ADMIN_EMERGENCY_EXPIRED', CHALLENGE_OVER);
  }
  if (challenge.deviceId !== deviceId) {
    throw new Refusal(403, 'ADMIN_EMERGENCY_DEVICE_MISMATCH', OTHER_DEVICE);
  }
  if (account.adminRole !== 'super_admin' && account.adminRole !== 'admin') {
    throw new Refusal(403, 'ADMIN_ACCESS_REVOKED', NO_LONGER_ADMIN);
  }
  if (challenge.misses >= CHALLENGE_TRIES) {
    throw new Refusal(423, 'ADMIN_EMERGENCY_LOCKED', TOO_MANY_PASSWORDS);
  }
  try {
    checkPanelPassword(service, account, text(body, 'password'));
  } catch (error) {
    challenges.patch(challenge.id, { misses: challenge.misses + 1 });
    throw error;
  }
  challenges.remove(challenge.id);
  return account;
}

/** Gives the account back to its owner: a new number, a new PIN, and no device of before. */
function recover(service: Service, body: Body, deviceId: string): Account {
  const recoveries = service.store.collection<AccountRecovery>('account_recoveries');
  const recovery = recoveries.get(text(body, 'ticketNumber').toUpperCase());
  const account = recovery && accountsOf(service.store).get(recovery.accountId);
  const phone = text(body, 'phone');
  if (!account || recovery.status !== 'approved' || recovery.newPhone !== phone) {
    throw new Refusal(403, 'RECOVERY_NOT_APPROVED', NOT_APPROVED);
  }
  if (readLoginPhone(phone).phone !== phone) throw new Refusal(400, 'INVALID_PHONE', BAD_NUMBER);
  const holder = accountByPhone(service, phone);
  if (holder && holder.id !== account.id) throw new Refusal(409, 'PHONE_IN_USE', NUMBER_TAKEN);
  const pin = newPin(body, 'pin');
  const { onlyDeviceId, ...credentials } = credentialsOf(service, account.id);
  saveCredentials(service, { ...credentials, ...(onlyDeviceId && { onlyDeviceId: deviceId }) });
  accountsOf(service.store).patch(account.id, { phone });
  setPin(service, account.id, pin);
  service.identities.endSessions(account.id);
  service.push.unregisterAll(account.id);
  releaseDevices(service, account);
  bindDevice(service, account, deviceId);
  recoveries.patch(recovery.id, { status: 'completed' });
  return account;
}

const UNKNOWN_NUMBER = {
  sw: 'Namba hii haijasajiliwa Vumaro.',
  en: 'This number is not registered with Vumaro.',
  fr: "Ce numéro n'est pas inscrit chez Vumaro.",
};

const TEMPORARY_PIN_OVER = {
  sw: 'PIN ya muda imeisha. Omba PIN mpya kwa msaada wa Vumaro.',
  en: 'The temporary PIN has expired. Ask Vumaro support for a new one.',
  fr: "Le PIN temporaire a expiré. Demandez-en un nouveau à l'assistance Vumaro.",
};

const NO_TEMPORARY_PIN = {
  sw: 'PIN yako si ya muda. Ibadilishe kwenye Taarifa Zangu.',
  en: 'Your PIN is not a temporary one. Change it in My Information.',
  fr: "Votre PIN n'est pas temporaire. Modifiez-le dans Mes informations.",
};

const PIN_SET = {
  sw: 'PIN yako mpya imewekwa.',
  en: 'Your new PIN has been set.',
  fr: 'Votre nouveau PIN est défini.',
};

const PIN_RIGHT = {
  sw: 'PIN imethibitishwa.',
  en: 'PIN confirmed.',
  fr: 'PIN confirmé.',
};

const PIN_CHANGED = {
  sw: 'PIN yako imebadilishwa.',
  en: 'Your PIN has been changed.',
  fr: 'Votre PIN a été modifié.',
};

const SAME_PIN = {
  sw: 'PIN mpya lazima iwe tofauti na PIN ya sasa.',
  en: 'The new PIN must be different from your current PIN.',
  fr: 'Le nouveau PIN doit être différent du PIN actuel.',
};

const FOUR_DIGITS = {
  sw: 'PIN lazima iwe na tarakimu 4.',
  en: 'The PIN must have 4 digits.',
  fr: 'Le PIN doit comporter 4 chiffres.',
};

const PINS_DIFFER = {
  sw: 'PIN na uthibitisho wake havilingani.',
  en: 'The PIN and its confirmation do not match.',
  fr: 'Le PIN et sa confirmation ne correspondent pas.',
};

const BAD_NUMBER = {
  sw: 'Weka namba sahihi ya simu.',
  en: 'Enter a valid phone number.',
  fr: 'Saisissez un numéro de téléphone valide.',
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

const REGISTRATIONS_PAUSED = {
  sw: 'Usajili mpya umesimamishwa kwa muda. Jaribu tena baadaye.',
  en: 'New registrations are paused for now. Try again later.',
  fr: 'Les inscriptions sont suspendues pour le moment. Réessayez plus tard.',
};

const TAKEN = {
  sw: 'Namba ya simu au kitambulisho tayari kina akaunti. Ingia, au wasiliana na msaada.',
  en: 'This phone or identity number already has an account. Sign in, or contact support.',
  fr: "Ce numéro de téléphone ou d'identité a déjà un compte. Connectez-vous ou contactez l'assistance.",
};

const NUMBER_TAKEN = {
  sw: 'Namba hii tayari inatumika kwenye akaunti.',
  en: 'This number is already used by an account.',
  fr: 'Ce numéro est déjà utilisé par un compte.',
};

const SECOND_NUMBER_SET = {
  sw: 'Namba ya pili imewekwa. Unaweza kuitumia kuingia.',
  en: 'Your second number is set. You can sign in with it.',
  fr: 'Votre second numéro est enregistré. Vous pouvez vous connecter avec.',
};

const PASSWORD_INSTEAD = {
  sw: 'PIN yako haiwezi kutumika sasa. Thibitisha kwa password ya Admin Panel.',
  en: 'Your PIN cannot be used now. Confirm with your Admin Panel password.',
  fr: "Votre PIN est inutilisable pour le moment. Confirmez avec votre mot de passe d'administration.",
};

const CHALLENGE_OVER = {
  sw: 'Muda wa uthibitisho umeisha. Anza tena na PIN.',
  en: 'The time for this confirmation is over. Start again with your PIN.',
  fr: 'Le délai de confirmation est dépassé. Recommencez avec votre PIN.',
};

const OTHER_DEVICE = {
  sw: 'Uthibitisho huu ulianzishwa kwenye kifaa kingine.',
  en: 'This confirmation was started on another device.',
  fr: 'Cette confirmation a été lancée sur un autre appareil.',
};

const NO_LONGER_ADMIN = {
  sw: 'Akaunti hii haina tena ruhusa ya Admin.',
  en: 'This account is no longer an administrator.',
  fr: "Ce compte n'est plus administrateur.",
};

const TOO_MANY_PASSWORDS = {
  sw: 'Majaribio yamezidi. Anza tena baadaye.',
  en: 'Too many tries. Start again later.',
  fr: "Trop d'essais. Recommencez plus tard.",
};

const NOT_APPROVED = {
  sw: 'Admin bado hajaidhinisha urejeshaji huu, au taarifa hazilingani.',
  en: 'This recovery is not approved yet, or the details do not match.',
  fr: "Cette récupération n'est pas encore approuvée, ou les informations ne correspondent pas.",
};

const RECOVERED = {
  sw: 'Akaunti yako imerudishwa. Ingia kwa namba na PIN mpya.',
  en: 'Your account is yours again. Sign in with the new number and PIN.',
  fr: 'Votre compte est récupéré. Connectez-vous avec le nouveau numéro et le nouveau PIN.',
};
