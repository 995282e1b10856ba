import { createHmac, randomBytes } from 'node:crypto';
import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Call, Service } from '../../core/service';
import { sha256 } from '../../core/sha256';
import type { StoredRecord } from '../../core/store';

/** The secret that an administrator's authenticator app shares with the service. */
type Authenticator = StoredRecord & { secret: string; misses: number; pausedUntil?: string };

/** Lets one protected act through; kept under the hash of the token. */
type StepUp = StoredRecord & { accountId: string; expiresAt: string };

const STEP_MS = 30_000;
const TOKEN_LIFE_MS = 2 * 60_000;
const MOST_MISSES = 5;
const PAUSE_MS = 15 * 60_000;

const authenticatorsOf = ({ store }: Service) => store.collection<Authenticator>('authenticators');
const stepUpsOf = ({ store }: Service) => store.collection<StepUp>('step_ups');

function authenticatorOf(service: Service, id: string): Authenticator {
  const known = authenticatorsOf(service).get(id);
  if (known) return known;
  const made = { id, secret: randomBytes(20).toString('hex'), misses: 0 };
  authenticatorsOf(service).put(made);
  return made;
}

/** What the authenticator app of this administrator shows; `stepsAgo` counts back in half minutes. */
export function authenticatorCode(service: Service, accountId: string, stepsAgo = 0): string {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(Math.floor(service.clock.now() / STEP_MS) - stepsAgo));
  const { secret } = authenticatorOf(service, accountId);
  const digest = createHmac('sha1', Buffer.from(secret, 'hex')).update(counter).digest();
  const offset = digest[digest.length - 1]! & 0xf;
  return String((digest.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0');
}

/** Exchanges the code for a token that opens one protected act. */
export function openStepUp(service: Service, { id }: Account, code: string): string {
  const held = authenticatorOf(service, id);
  const now = service.clock.now();
  if (held.pausedUntil && Date.parse(held.pausedUntil) > now) {
    throw new Refusal(429, 'MFA_PAUSED', TOO_MANY);
  }
  // The code may have changed while it was being typed.
  if (![0, 1].some((stepsAgo) => authenticatorCode(service, id, stepsAgo) === code)) {
    const misses = held.misses + 1;
    const paused = misses >= MOST_MISSES;
    authenticatorsOf(service).patch(id, {
      misses: paused ? 0 : misses,
      pausedUntil: paused ? service.clock.iso(PAUSE_MS) : undefined,
    });
    throw new Refusal(403, 'MFA_CODE_INVALID', WRONG_CODE);
  }
  authenticatorsOf(service).patch(id, { misses: 0, pausedUntil: undefined });
  const token = randomBytes(32).toString('hex');
  stepUpsOf(service).put({ id: sha256(token), accountId: id, expiresAt: service.clock.iso(TOKEN_LIFE_MS) });
  return token;
}

/** Refuses an act whose administrator has not just proved who they are. The token is used up with it. */
export function requireStepUp(service: Service, { account, headers }: Call<'admin'>): void {
  const id = sha256(headers['x-vumaro-admin-step-up'] ?? '');
  const stepUp = stepUpsOf(service).get(id);
  if (stepUp) stepUpsOf(service).remove(id);
  if (stepUp?.accountId !== account.id || Date.parse(stepUp.expiresAt) <= service.clock.now()) {
    throw new Refusal(403, 'ADMIN_MFA_REQUIRED', CODE_NEEDED);
  }
}

const WRONG_CODE = {
  sw: 'Code ya authenticator si sahihi au imeisha muda.',
  en: 'The authenticator code is wrong or has expired.',
  fr: 'Le code d’authentification est faux ou a expiré.',
};

const TOO_MANY = {
  sw: 'Umekosea code mara nyingi. Jaribu tena baada ya dakika 15.',
  en: 'Too many wrong codes. Try again in 15 minutes.',
  fr: 'Trop de codes faux. Réessayez dans 15 minutes.',
};

const CODE_NEEDED = {
  sw: 'Hatua hii inahitaji code ya authenticator.',
  en: 'This action needs an authenticator code.',
  fr: 'Cette action exige un code d’authentification.',
};
