import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { Account } from '../../core/account';
import { text, type Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

/** What proves a person: kept apart from the account, salted and slow-hashed. The id is the account's. */
type Credentials = StoredRecord &
  Tries & {
    pinHash?: string;
    /** Set while the PIN is one that an operator gave out, to be replaced at the first sign-in. */
    temporaryPinExpiresAt?: string;
    /** Tries from devices that never opened the account: who knows its number must not lock its owner out. */
    strangers?: Tries;
    panelPasswordHash?: string;
    /** Somebody else chose the panel password, and may still know it: it opens the panel and nothing more. */
    panelPasswordGiven?: boolean;
    panelMisses?: number;
    panelLockedUntil?: string;
    /** The one device that may sign in; every other is refused. */
    onlyDeviceId?: string;
    /** Where and when the PIN was last typed to change how the person is paid. */
    payoutPin?: { sid: string; at: string };
  };

type Tries = {
  misses: number;
  lockedUntil?: string;
  /** Too many misses of the owner's own devices: only support opens it again. */
  locked?: boolean;
};

const MISSES_BEFORE_PAUSE = 3;
const MISSES_BEFORE_LOCK = 9;
const PAUSE_MS = 15 * 60_000;
/** Whoever knows a number can use up the tries of strangers; its owner may be one of them, with a new phone. */
const STRANGERS_PAUSE_MS = 24 * 3600_000;

/** About ten milliseconds of work: slow for whoever tries all PINs, quick for a test. */
const COST = { N: 4096, r: 8, p: 1 };

export function hashSecret(secret: string): string {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${scryptSync(secret, salt, 32, COST).toString('hex')}`;
}

function matches(secret: string, hash: string | undefined): boolean {
  const [salt, expected] = (hash ?? '').split(':');
  if (!salt || !expected) return false;
  return timingSafeEqual(
    scryptSync(secret, Buffer.from(salt, 'hex'), 32, COST),
    Buffer.from(expected, 'hex'),
  );
}

export const credentialsOf = (service: Service, accountId: string): Credentials =>
  service.store.collection<Credentials>('credentials').get(accountId) ?? { id: accountId, misses: 0 };

export const saveCredentials = (service: Service, credentials: Credentials) =>
  service.store.collection<Credentials>('credentials').put(credentials);

/** The PIN that somebody has chosen and typed twice. */
export function newPin(body: Body, name: string): string {
  const pin = text(body, name);
  if (!/^\d{4}$/.test(pin)) throw new Refusal(400, 'PIN_FORMAT', FOUR_DIGITS);
  if (pin !== body.confirmPin) throw new Refusal(400, 'PIN_MISMATCH', PINS_DIFFER);
  return pin;
}

/** A new PIN of the person's own: earlier misses and locks are over. */
export function setPin(service: Service, accountId: string, pin: string): void {
  const { onlyDeviceId, panelPasswordHash, panelPasswordGiven } = credentialsOf(service, accountId);
  saveCredentials(service, {
    id: accountId,
    pinHash: hashSecret(pin),
    misses: 0,
    onlyDeviceId,
    panelPasswordHash,
    panelPasswordGiven,
  });
  service.store.collection<Account>('users').patch(accountId, { pinConfigured: true });
}

/** How long a PIN that somebody else has made opens the way to one's own. */
export const TEMPORARY_PIN_MS = 7 * 24 * 3600_000;

/**
 * A PIN from an operator: it opens nothing but the way to a PIN of one's own, and only for a while. Whoever is
 * signed in has to show it, too.
 */
export function setTemporaryPin(service: Service, accountId: string, pin: string, validMs: number): string {
  const temporaryPinExpiresAt = service.clock.iso(validMs);
  const { onlyDeviceId, panelPasswordHash, panelPasswordGiven } = credentialsOf(service, accountId);
  saveCredentials(service, {
    id: accountId,
    pinHash: hashSecret(pin),
    temporaryPinExpiresAt,
    misses: 0,
    onlyDeviceId,
    panelPasswordHash,
    panelPasswordGiven,
  });
  service.identities.expireSessions(accountId);
  return temporaryPinExpiresAt;
}

/** Refuses while the PIN is locked or missing; a PIN that is tried then is not even looked at. */
export function checkPinUsable(service: Service, account: Account, fromStranger = false): void {
  const { pinHash, strangers, ...own } = credentialsOf(service, account.id);
  if (!pinHash) throw new Refusal(403, 'PIN_SETUP_REQUIRED', NO_PIN);
  for (const { locked, lockedUntil } of fromStranger && strangers ? [own, strangers] : [own]) {
    if (locked) throw new Refusal(423, 'PIN_LOCKED', LOCKED);
    const waitMs = Date.parse(lockedUntil ?? '') - service.clock.now();
    if (waitMs > 0) throw paused(Math.ceil(waitMs / 60_000));
  }
}

/** Returns when the PIN is right; else counts the miss, locks when there were too many, and refuses. */
export function checkPin(service: Service, account: Account, pin: string, fromStranger = false): void {
  checkPinUsable(service, account, fromStranger);
  const credentials = credentialsOf(service, account.id);
  const tries = fromStranger ? credentials.strangers : credentials;
  const save = (next: Tries) =>
    saveCredentials(service, { ...credentials, ...(fromStranger ? { strangers: next } : next) });
  if (matches(pin, credentials.pinHash)) {
    if (tries?.misses) save({ misses: 0, lockedUntil: undefined });
    return;
  }
  const misses = (tries?.misses ?? 0) + 1;
  const tooMany = misses >= MISSES_BEFORE_LOCK;
  if (tooMany && !fromStranger) {
    save({ misses, locked: true });
    throw new Refusal(423, 'PIN_LOCKED', LOCKED);
  }
  if (misses % MISSES_BEFORE_PAUSE === 0) {
    const pauseMs = tooMany ? STRANGERS_PAUSE_MS : PAUSE_MS;
    save({ misses: tooMany ? 0 : misses, lockedUntil: service.clock.iso(pauseMs) });
    throw paused(pauseMs / 60_000);
  }
  save({ misses, lockedUntil: undefined });
  throw new Refusal(401, 'INVALID_PIN', wrongPin(MISSES_BEFORE_PAUSE - (misses % MISSES_BEFORE_PAUSE)));
}

/** The same where a PIN from an operator does not do. */
export function checkOwnPin(service: Service, account: Account, pin: string): void {
  checkPin(service, account, pin);
  if (credentialsOf(service, account.id).temporaryPinExpiresAt) {
    throw new Refusal(403, 'PIN_CHANGE_REQUIRED', SIGN_IN_WITH_IT);
  }
}

const SHORTEST_PASSWORD = 8;

/** A new password for the administrators' panel, as typed: blanks count. */
export function newPanelPassword({ password }: Body): string {
  if (typeof password === 'string' && password.length >= SHORTEST_PASSWORD) return password;
  throw new Refusal(400, 'PASSWORD_TOO_SHORT', SHORT_PASSWORD);
}

export function setPanelPassword(
  service: Service,
  accountId: string,
  password: string,
  { chosenBy }: { chosenBy: Account },
): void {
  const { panelMisses: _misses, panelLockedUntil: _until, ...kept } = credentialsOf(service, accountId);
  const panelPasswordGiven = chosenBy.id !== accountId || undefined;
  saveCredentials(service, { ...kept, panelPasswordHash: hashSecret(password), panelPasswordGiven });
}

/** Checks the password of the administrators' panel like a PIN, with a count of its own. */
export function checkPanelPassword(service: Service, account: Account, body: Body): void {
  const password = typeof body.password === 'string' ? body.password : '';
  const credentials = credentialsOf(service, account.id);
  const waitMs = Date.parse(credentials.panelLockedUntil ?? '') - service.clock.now();
  if (waitMs > 0) {
    throw new Refusal(423, 'ADMIN_PANEL_LOCKED', waitForPanel(Math.ceil(waitMs / 60_000)));
  }
  // Keyboards like to put a blank after a word.
  if (
    [...new Set([password, password.trim()])].some((typed) => matches(typed, credentials.panelPasswordHash))
  ) {
    if (credentials.panelMisses) saveCredentials(service, { ...credentials, panelMisses: 0 });
    return;
  }
  const panelMisses = (credentials.panelMisses ?? 0) + 1;
  const pause = panelMisses % 5 === 0;
  saveCredentials(service, {
    ...credentials,
    panelMisses,
    panelLockedUntil: pause ? service.clock.iso(PAUSE_MS) : undefined,
  });
  throw new Refusal(403, 'ADMIN_PANEL_PASSWORD_INVALID', WRONG_PASSWORD);
}

function paused(minutes: number): Refusal {
  const hours = Math.ceil(minutes / 60);
  const [sw, en, fr] =
    minutes > 60
      ? [`saa ${hours}`, `${hours} hours`, `${hours} heures`]
      : [`dakika ${minutes}`, `${minutes} minutes`, `${minutes} minutes`];
  return new Refusal(423, 'PIN_TEMPORARILY_LOCKED', {
    sw: `PIN imefungwa kwa muda. Jaribu tena baada ya ${sw}.`,
    en: `Your PIN is locked for now. Try again in ${en}.`,
    fr: `Votre PIN est bloqué pour le moment. Réessayez dans ${fr}.`,
  });
}

const wrongPin = (left: number) => ({
  sw: `PIN si sahihi. Umebakiza majaribio ${left}.`,
  en: `That PIN is not right. You have ${left} more ${left === 1 ? 'try' : 'tries'}.`,
  fr: `Ce PIN est incorrect. Il vous reste ${left} ${left === 1 ? 'essai' : 'essais'}.`,
});

const waitForPanel = (minutes: number) => ({
  sw: `Majaribio yamezidi. Jaribu tena baada ya dakika ${minutes}.`,
  en: `Too many tries. Try again in ${minutes} minutes.`,
  fr: `Trop d'essais. Réessayez dans ${minutes} minutes.`,
});

const SHORT_PASSWORD = {
  sw: 'Weka password yenye angalau herufi 8.',
  en: 'Enter a password with at least 8 characters.',
  fr: 'Saisissez un mot de passe d’au moins 8 caractères.',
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

const NO_PIN = {
  sw: 'Akaunti hii haina PIN bado. Wasiliana na Vumaro upate PIN ya muda.',
  en: 'This account has no PIN yet. Contact Vumaro to get a temporary PIN.',
  fr: "Ce compte n'a pas encore de PIN. Contactez Vumaro pour obtenir un PIN temporaire.",
};

const LOCKED = {
  sw: 'PIN imefungwa baada ya majaribio mengi yasiyo sahihi. Wasiliana na msaada wa Vumaro.',
  en: 'Your PIN is locked after too many wrong tries. Contact Vumaro support.',
  fr: "Votre PIN est bloqué après trop d'essais incorrects. Contactez l'assistance Vumaro.",
};

const SIGN_IN_WITH_IT = {
  sw: 'Hii ni PIN ya muda. Ondoka kwenye akaunti, kisha ingia nayo uweke PIN yako binafsi.',
  en: 'This is a temporary PIN. Log out, then sign in with it and set a PIN of your own.',
  fr: 'Ce PIN est temporaire. Déconnectez-vous, puis connectez-vous avec lui pour définir le vôtre.',
};

const WRONG_PASSWORD = {
  sw: 'Password ya Admin Panel si sahihi.',
  en: 'The Admin Panel password is not right.',
  fr: "Le mot de passe du panneau d'administration est incorrect.",
};
