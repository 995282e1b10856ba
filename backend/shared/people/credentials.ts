import { randomBytes, randomInt, scryptSync, timingSafeEqual } from 'node:crypto';
import { copyTextsOf } from '@/content/copyCatalogue';
import { SHORTEST_PANEL_PASSWORD } from '@/rules/adminLimits';
import { isEasyPin } from '@/rules/registration';
import type { Account } from '../../core/account';
import { text, type Body } from '../../core/body';
import type { Identity } from '../../core/identity';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

/** What proves a person: kept apart from the account, salted and slow-hashed. The id is the account's. */
type Credentials = StoredRecord & {
  pinHash?: string;
  /** Set while the PIN is one that an operator gave out, to be replaced at the first sign-in. */
  temporaryPinExpiresAt?: string;
  /**
   * Others opened the account for its owner, or gave it back, and may have been in it first. Until then, a new PIN is
   * chosen on each phone that signs in, once; on these it was.
   */
  handedOver?: { until: string; chosenOn: string[] };
  /**
   * Wrong tries, under the device that signs in, or the session that was asked for the PIN: a stolen phone must not lock
   * the owner's other ones. Whoever has shown the PIN stays here, with none.
   */
  tries?: Record<string, Tries>;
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

type Tries = { misses: number; lockedUntil?: string };

/** Devices that never opened the account count together: who knows its number must not lock its owner out. */
export const STRANGERS = 'strangers';

/**
 * Nobody mistypes on so many phones. Whoever knew an earlier PIN may have signed in on hundreds: beyond these they count
 * as strangers, else each would bring new tries. Not so where the PIN of now was shown, for that is the owner.
 */
const MOST_GUESSERS = 10;

const MISSES_BEFORE_PAUSE = 3;
const MISSES_BEFORE_LOCK = 9;
const PAUSE_MS = 15 * 60_000;
const LOCK_MS = 24 * 3600_000;
/**
 * The owner comes to a temporary PIN as a stranger, too, so a few wrong tries of others must not lock it. But so many
 * end it, for it has only four digits; support gives another one.
 */
const MISSES_OF_TEMPORARY_PIN = 30;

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
  service.store.collection<Credentials>('credentials').get(accountId) ?? { id: accountId };

export const saveCredentials = (service: Service, credentials: Credentials) =>
  service.store.collection<Credentials>('credentials').put(credentials);

/** The PIN that somebody has chosen and typed twice. */
export function newPin(body: Body, name: string): string {
  const pin = text(body, name);
  if (!/^\d{4}$/.test(pin)) throw new Refusal(400, 'PIN_FORMAT', FOUR_DIGITS);
  if (pin !== body.confirmPin) throw new Refusal(400, 'PIN_MISMATCH', PINS_DIFFER);
  if (isEasyPin(pin)) throw new Refusal(400, 'PIN_EASY', copyTextsOf('signIn.easyPin'));
  return pin;
}

/** Whether this is the PIN that the account has now. Only for whoever has just shown it: wrong tries are not counted. */
export const hasPin = (service: Service, accountId: string, pin: string): boolean =>
  matches(pin, credentialsOf(service, accountId).pinHash);

/** A new PIN of the person's own: earlier misses and locks are over. */
export function setPin(service: Service, accountId: string, pin: string): void {
  replacePin(service, accountId, pin);
  service.store.collection<Account>('users').patch(accountId, { pinConfigured: true });
}

/** Whether whoever signs in on this phone chooses a new PIN first, for others may know the one of now. */
export function mustChoosePin(service: Service, accountId: string, deviceId?: string): boolean {
  const { until = '' } = credentialsOf(service, accountId).handedOver ?? {};
  return Date.parse(until) > service.clock.now() && !hasChosenPin(service, accountId, deviceId);
}

/** False on a phone where no PIN was chosen since the account was handed over. */
export const hasChosenPin = (service: Service, accountId: string, deviceId = ''): boolean =>
  credentialsOf(service, accountId).handedOver?.chosenOn.includes(deviceId) ?? true;

/** A PIN to give out: none that a stranger tries first. */
export function randomPin(): string {
  const pin = String(randomInt(10_000)).padStart(4, '0');
  return isEasyPin(pin) ? randomPin() : pin;
}

/** How long a PIN that somebody else has made opens the way to one's own. */
export const TEMPORARY_PIN_MS = 7 * 24 * 3600_000;

/**
 * A PIN from an operator: it opens nothing but the way to a PIN of one's own, and only for a while. Whoever is
 * signed in has to show it, too.
 */
export function setTemporaryPin(service: Service, accountId: string, pin: string, validMs: number): string {
  const temporaryPinExpiresAt = service.clock.iso(validMs);
  replacePin(service, accountId, pin, temporaryPinExpiresAt);
  service.identities.expireSessions(accountId);
  return temporaryPinExpiresAt;
}

/** Wrong tries, and where it was shown, belonged to the earlier PIN; all else stays. */
function replacePin(service: Service, id: string, pin: string, temporaryPinExpiresAt?: string): void {
  const { tries: _tries, payoutPin: _shown, ...kept } = credentialsOf(service, id);
  saveCredentials(service, { ...kept, pinHash: hashSecret(pin), temporaryPinExpiresAt });
}

/** Whether a PIN from an operator still opens the way to one's own. */
export function isTemporaryPinLive(service: Service, accountId: string): boolean {
  const { temporaryPinExpiresAt = '', tries } = credentialsOf(service, accountId);
  const guessed = (tries?.[STRANGERS]?.misses ?? 0) >= MISSES_OF_TEMPORARY_PIN;
  return Date.parse(temporaryPinExpiresAt) > service.clock.now() && !guessed;
}

/** Refuses while the PIN is locked or missing; a PIN that is tried then is not even looked at. */
export function checkPinUsable(service: Service, account: Account, triedBy: string): void {
  const { pinHash, temporaryPinExpiresAt, tries = {} } = credentialsOf(service, account.id);
  if (!pinHash) throw new Refusal(403, 'PIN_SETUP_REQUIRED', NO_PIN);
  const guesser = guesserOf(tries, triedBy);
  const { misses = 0, lockedUntil = '' }: Partial<Tries> = tries[guesser] ?? {};
  const isStranger = guesser === STRANGERS;
  if (isStranger && temporaryPinExpiresAt && misses >= MISSES_OF_TEMPORARY_PIN) throw temporaryPinOver();
  const minutes = Math.ceil((Date.parse(lockedUntil) - service.clock.now()) / 60_000);
  if (minutes > 0) throw misses === MISSES_BEFORE_LOCK && !isStranger ? locked(minutes) : paused(minutes);
}

/** Returns when the PIN is right; else counts the miss, locks when there were too many, and refuses. */
export function checkPin(service: Service, account: Account, pin: string, triedBy: string): void {
  checkPinUsable(service, account, triedBy);
  const credentials = credentialsOf(service, account.id);
  const { tries = {}, temporaryPinExpiresAt } = credentials;
  const guesser = guesserOf(tries, triedBy);
  const before = tries[guesser]?.misses ?? 0;
  const note = (name: string, now: Tries) =>
    saveCredentials(service, { ...credentials, tries: { ...tries, [name]: now } });
  const isTemporary = guesser === STRANGERS && temporaryPinExpiresAt !== undefined;
  if (matches(pin, credentials.pinHash)) {
    if (!isTemporary) note(triedBy, { misses: 0 });
    return;
  }
  const next = isTemporary ? { misses: before + 1 } : afterMiss(service, before);
  note(guesser, next);
  // Says so when this was one too many.
  checkPinUsable(service, account, triedBy);
  const most = isTemporary ? MISSES_OF_TEMPORARY_PIN : MISSES_BEFORE_PAUSE;
  throw new Refusal(401, 'INVALID_PIN', wrongPin(most - (next.misses % most)));
}

/** Under which name the tries are counted. */
function guesserOf(tries: Record<string, Tries>, triedBy: string): string {
  const guessers = Object.values(tries).filter(({ misses }) => misses > 0);
  return triedBy in tries || guessers.length < MOST_GUESSERS ? triedBy : STRANGERS;
}

/** Every third miss pauses, the ninth locks for a day; then the count begins anew. */
function afterMiss({ clock }: Service, before: number): Tries {
  const misses = (before % MISSES_BEFORE_LOCK) + 1;
  if (misses % MISSES_BEFORE_PAUSE) return { misses };
  return { misses, lockedUntil: clock.iso(misses === MISSES_BEFORE_LOCK ? LOCK_MS : PAUSE_MS) };
}

/** The same where a PIN from an operator does not do. */
export function checkOwnPin(service: Service, { account, claims }: Identity, pin: string): void {
  checkPin(service, account, pin, claims.sid);
  if (credentialsOf(service, account.id).temporaryPinExpiresAt) {
    throw new Refusal(403, 'PIN_CHANGE_REQUIRED', SIGN_IN_WITH_IT);
  }
}

/** A new password for the administrators' panel, as typed: blanks count. */
export function newPanelPassword({ password }: Body): string {
  if (typeof password === 'string' && password.length >= SHORTEST_PANEL_PASSWORD) return password;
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

/** A temporary PIN that nobody can sign in with any more. */
export const temporaryPinOver = () => new Refusal(403, 'TEMPORARY_PIN_EXPIRED', TEMPORARY_PIN_OVER);

function paused(minutes: number): Refusal {
  const { sw, en, fr } = duration(minutes);
  return new Refusal(423, 'PIN_TEMPORARILY_LOCKED', {
    sw: `PIN imefungwa kwa muda. Jaribu tena baada ya ${sw}.`,
    en: `Your PIN is locked for now. Try again in ${en}.`,
    fr: `Votre PIN est bloqué pour le moment. Réessayez dans ${fr}.`,
  });
}

function locked(minutes: number): Refusal {
  const { sw, en, fr } = duration(minutes);
  return new Refusal(423, 'PIN_LOCKED', {
    sw: `PIN imefungwa baada ya majaribio mengi yasiyo sahihi. Jaribu tena baada ya ${sw}, au wasiliana na msaada wa Vumaro.`,
    en: `Your PIN is locked after too many wrong tries. Try again in ${en}, or contact Vumaro support.`,
    fr: `Votre PIN est bloqué après trop d'essais incorrects. Réessayez dans ${fr}, ou contactez l'assistance Vumaro.`,
  });
}

/** As people say how long something lasts. */
export function duration(minutes: number) {
  const hours = Math.ceil(minutes / 60);
  return minutes > 60
    ? { sw: `saa ${hours}`, en: `${hours} hours`, fr: `${hours} heures` }
    : { sw: `dakika ${minutes}`, en: `${minutes} minutes`, fr: `${minutes} minutes` };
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
  sw: `Weka password yenye angalau herufi ${SHORTEST_PANEL_PASSWORD}.`,
  en: `Enter a password with at least ${SHORTEST_PANEL_PASSWORD} characters.`,
  fr: `Saisissez un mot de passe d’au moins ${SHORTEST_PANEL_PASSWORD} caractères.`,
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

const TEMPORARY_PIN_OVER = {
  sw: 'PIN ya muda imeisha. Omba PIN mpya kwa msaada wa Vumaro.',
  en: 'The temporary PIN has expired. Ask Vumaro support for a new one.',
  fr: "Le PIN temporaire a expiré. Demandez-en un nouveau à l'assistance Vumaro.",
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
