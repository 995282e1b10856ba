import { randomBytes } from 'node:crypto';
import type { Account } from '../../core/account';
import { text, type Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { sha256 } from '../../core/sha256';
import type { StoredRecord } from '../../core/store';
import { checkPanelPassword, checkPinUsable, credentialsOf, mustChoosePin } from './credentials';
import { requireDevice } from './devices';
import { accountsOf } from './accounts';

/** An administrator without a usable PIN may sign in with the panel password, once and on this device. */
type Challenge = StoredRecord & { accountId: string; deviceId: string; expiresAt: string; misses: number };

const CHALLENGE_MS = 10 * 60_000;
const CHALLENGE_TRIES = 3;

const challengesOf = ({ store }: Service) => store.collection<Challenge>('admin_challenges');

/**
 * An administrator whose PIN is missing, or locked on the phone that asks, is asked for the panel password in its place.
 * A stranger who has used up the tries of strangers is not, nor where a new PIN is due: others would stay in the account.
 */
export function offerPanelPassword(service: Service, account: Account, deviceId: string): void {
  const mayPass = account.adminRole === 'super_admin' || account.adminRole === 'admin';
  if (!mayPass || !hasOwnPassword(service, account) || mustChoosePin(service, account.id, deviceId)) return;
  try {
    checkPinUsable(service, account, deviceId);
  } catch {
    const challengeToken = randomBytes(32).toString('hex');
    challengesOf(service).put({
      id: sha256(challengeToken),
      accountId: account.id,
      deviceId,
      expiresAt: service.clock.iso(CHALLENGE_MS),
      misses: 0,
    });
    throw new Refusal(403, 'ADMIN_PANEL_PASSWORD_REQUIRED', PASSWORD_INSTEAD, { challengeToken });
  }
}

/** Whoever has set a panel password for somebody else must not get into their account with it. */
function hasOwnPassword(service: Service, { id }: Account): boolean {
  const { panelPasswordHash, panelPasswordGiven } = credentialsOf(service, id);
  return panelPasswordHash !== undefined && !panelPasswordGiven;
}

/** The administrator who answers that question with the right password. */
export function passWithPanelPassword(service: Service, body: Body): Account {
  const deviceId = requireDevice(service, body);
  const challenges = challengesOf(service);
  const challenge = challenges.get(sha256(text(body, 'challengeToken')));
  const account = challenge && accountsOf(service.store).get(challenge.accountId);
  const isOpen = account && Date.parse(challenge.expiresAt) > service.clock.now();
  if (!isOpen || !hasOwnPassword(service, account)) {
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
    checkPanelPassword(service, account, body);
  } catch (error) {
    challenges.patch(challenge.id, { misses: challenge.misses + 1 });
    throw error;
  }
  challenges.remove(challenge.id);
  return account;
}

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
