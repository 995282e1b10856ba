import { randomUUID } from 'node:crypto';
import type { Account } from './account';
import type { Clock } from './clock';
import { Refusal } from './refusal';
import type { Store, StoredRecord } from './store';
import type { Claims, Tokens } from './tokens';

const IDLE_LIMIT_MS = 8 * 3600_000;

/** One signed-in device of a person. Its id is the `sid` of the tokens. */
type Session = StoredRecord & {
  accountId: string;
  lastActivityAt: string;
  /** The PIN has to be shown again: the person got another one elsewhere, or the session was ended for a test. */
  expired?: 'pin-changed' | 'by-control';
  /** Over for good: not even the PIN opens it. */
  ended?: boolean;
};

export type Identity = { account: Account; claims: Claims };

/** Who is calling, told from the token alone, and whether their session is still awake. */
export class Identities {
  constructor(
    private readonly store: Store,
    private readonly clock: Clock,
    private readonly tokens: Tokens,
  ) {}

  private get sessions() {
    return this.store.collection<Session>('sessions');
  }

  private byUid(uid: string): Account | undefined {
    return this.store.collection<Account>('users').find((account) => account.authUid === uid);
  }

  /** Whom a token speaks of, while it counts: not once the account is gone or the session was ended. */
  personOf({ sub, sid }: Claims): Account | null {
    const account = this.byUid(sub);
    return account && !account.deleted && !this.sessions.get(sid)?.ended ? account : null;
  }

  /** The account itself is gone, not just this sign-in to it. */
  isDeleted = ({ sub }: Claims): boolean => Boolean(this.byUid(sub)?.deleted);

  /** The person behind a "Bearer" header; refuses what is missing, forged, expired or no longer counts. */
  async require(authorization: string | undefined): Promise<Identity> {
    const token = authorization?.replace(/^Bearer /, '');
    if (!token) throw new Refusal(401, 'AUTH_REQUIRED', SIGN_IN_FIRST);
    const { claims, expired } = await this.tokens.read('id', token);
    if (!claims) {
      throw new Refusal(401, expired ? 'AUTH_TOKEN_EXPIRED' : 'AUTH_TOKEN_INVALID', SIGN_IN_AGAIN);
    }
    const account = this.personOf(claims);
    if (!account && this.isDeleted(claims)) throw new Refusal(401, 'ACCOUNT_DELETED', ACCOUNT_GONE);
    if (!account) throw new Refusal(401, 'AUTH_TOKEN_REVOKED', SIGN_IN_AGAIN);
    return { account, claims };
  }

  /** The same without a refusal, for what is open to everyone. A temporary PIN does not count as signed in. */
  async optional(authorization: string | undefined): Promise<Identity | null> {
    const identity = await this.require(authorization).catch(() => null);
    return identity?.claims.pin_change_required ? null : identity;
  }

  /** False while the PIN has to be shown again: until then the device learns nothing more. */
  isAwake({ sid }: Claims): boolean {
    const session = this.sessions.get(sid);
    // After a reset to the seed the devices that were signed in carry on.
    if (!session) return true;
    return !session.expired && this.clock.now() - Date.parse(session.lastActivityAt) < IDLE_LIMIT_MS;
  }

  /** What a session that is not awake hears. The device may hold the old PIN: only this tells it of another. */
  pinWanted({ sid, pin_change_required }: Claims): Refusal {
    // A temporary PIN is shown at the sign-in alone.
    if (pin_change_required) return new Refusal(401, 'AUTH_TOKEN_REVOKED', SIGN_IN_AGAIN);
    const pinChanged = this.sessions.get(sid)?.expired === 'pin-changed';
    return new Refusal(401, 'SESSION_INACTIVITY_EXPIRED', ENTER_PIN, pinChanged ? { pinChanged } : {});
  }

  /** When somebody last used the account, on whatever device; undefined if nobody ever has. */
  lastActivityOf(id: string): string | undefined {
    const times = this.sessions
      .filter(({ accountId }) => accountId === id)
      .map(({ lastActivityAt }) => lastActivityAt);
    return times.sort().at(-1);
  }

  recordActivity({ account, claims }: Identity): void {
    this.sessions.put({ id: claims.sid, accountId: account.id, lastActivityAt: this.clock.iso() });
  }

  /** A token with which the device signs in to the cloud. The PIN was right just now, so the session is awake. */
  async issue(
    account: Account,
    { sid, temporaryPin = false }: { sid?: string; temporaryPin?: boolean } = {},
  ): Promise<string> {
    const claims: Claims = {
      sub: account.authUid,
      sid: sid ?? randomUUID(),
      ...(temporaryPin && { pin_change_required: true }),
    };
    this.recordActivity({ account, claims });
    return this.tokens.sign('custom', claims);
  }

  /** The person's devices must ask for the PIN again: all of them, or all but the one on which it was changed. */
  expireSessions(accountId: string, exceptSid?: string, expired: Session['expired'] = 'pin-changed'): void {
    for (const session of this.sessions.filter(
      (one) => one.accountId === accountId && one.id !== exceptSid,
    )) {
      this.sessions.patch(session.id, { expired });
    }
  }

  /** The person has signed out on this device. */
  endSession({ sub, sid }: Claims): void {
    const accountId = this.byUid(sub)?.id;
    if (accountId) this.sessions.put({ id: sid, accountId, lastActivityAt: this.clock.iso(), ended: true });
  }

  /** Whoever is signed in to the account is so no longer, except in this session. */
  endSessions(accountId: string, exceptSid?: string): void {
    for (const { id } of this.sessions.filter((one) => one.accountId === accountId && one.id !== exceptSid)) {
      this.sessions.patch(id, { ended: true });
    }
  }
}

const SIGN_IN_FIRST = {
  sw: 'Ingia kwenye akaunti yako kwanza.',
  en: 'Sign in to your account first.',
  fr: "Connectez-vous d'abord à votre compte.",
};

const ENTER_PIN = {
  sw: 'Hujatumia Vumaro kwa muda mrefu. Ingiza PIN yako kuendelea.',
  en: 'You have not used Vumaro for a long time. Enter your PIN to continue.',
  fr: "Vous n'avez pas utilisé Vumaro depuis longtemps. Saisissez votre PIN pour continuer.",
};

export const ACCOUNT_GONE = {
  sw: 'Akaunti hii imefutwa.',
  en: 'This account has been deleted.',
  fr: 'Ce compte a été supprimé.',
};

const SIGN_IN_AGAIN = {
  sw: 'Muda wa kuingia umeisha. Ingia tena.',
  en: 'Your sign-in has ended. Sign in again.',
  fr: 'Votre connexion a pris fin. Reconnectez-vous.',
};
