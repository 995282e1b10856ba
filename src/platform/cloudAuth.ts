import { CloudError, cloudRequest } from './cloudRequest';
import { mobileSafeLogger } from './logger';
import { secureStore } from './secureStore';

export type CloudUser = { uid: string; phoneNumber: string | null };

type Session = CloudUser & {
  idToken: string;
  /** Buys new ID tokens for as long as the person stays signed in. */
  renewalToken: string;
  issuedAt: number;
  lifetimeMs: number;
};

type Grant = CloudUser & { idToken: string; renewalToken: string; expiresIn: number };
/** `refusal` is the cloud's reason when it ended the sign-in by itself. */
type Listener = (user: CloudUser | null, refusal?: string) => void;

const ITEM = 'vumaro.cloud-session.v1';
const SERVICE = 'vumaro.cloud-session-key.v1';

/** A token is renewed while it still has this long to live: a slow network must not carry it past its end. */
const MARGIN_MS = 5 * 60_000;

let session: Session | null = null;
let restoring: Promise<void> | null = null;
let renewing: Promise<Session> | null = null;
const listeners = new Set<Listener>();

/** The person's sign-in to the cloud, which outlives restarts. */
export const cloudAuth = {
  /** Null also until the stored sign-in has been read; `onStateChanged` tells when that is done. */
  currentUser: (): CloudUser | null => userOf(session),

  /** Reports once at the start, and then each time that another person, or nobody, is signed in. */
  onStateChanged(listener: Listener): () => void {
    let reported = false;
    const report: Listener = (user, refusal) => {
      reported = true;
      listener(user, refusal);
    };
    listeners.add(report);
    void restored().then(() => {
      if (!reported && listeners.has(report)) report(userOf(session));
    });
    return () => listeners.delete(report);
  },

  async signInWithCustomToken(customToken: string): Promise<CloudUser> {
    await restored();
    const grant = await cloudRequest<Grant>('/auth/sign-in', { body: { customToken } });
    await keep(fromGrant(grant));
    return { uid: grant.uid, phoneNumber: grant.phoneNumber };
  },

  /** The token that proves the person to the back end; null while nobody is signed in. */
  async getIdToken(force = false): Promise<string | null> {
    await restored();
    if (!session) return null;
    return (force || isWornOut(session) ? await renew(session) : session).idToken;
  },

  /** What the token says about the person. */
  async getClaims(force = false): Promise<Record<string, unknown>> {
    const token = await cloudAuth.getIdToken(force);
    const [, payload] = token?.split('.') ?? [];
    return payload ? (JSON.parse(decodeBase64Url(payload)) as Record<string, unknown>) : {};
  },

  async signOut(): Promise<void> {
    await restored();
    const { renewalToken } = session ?? {};
    // Nobody waits for it: on this device the sign-in is over in any case.
    if (renewalToken) cloudRequest('/auth/sign-out', { body: { renewalToken } }).catch(() => {});
    await keep(null);
  },
};

const userOf = (known: Session | null): CloudUser | null =>
  known && { uid: known.uid, phoneNumber: known.phoneNumber };

const restored = () => (restoring ??= restore());

async function restore(): Promise<void> {
  const read = () => secureStore.get(ITEM, SERVICE);
  try {
    // The key store of a busy phone fails now and then, and works a moment later.
    const stored = await read().catch(read);
    session = stored ? (JSON.parse(stored) as Session) : null;
  } catch {
    mobileSafeLogger.warn('CLOUD_SESSION_READ_FAILED');
  }
}

async function keep(next: Session | null, refusal?: string): Promise<void> {
  const changed = session?.uid !== next?.uid;
  session = next;
  if (changed) for (const listener of [...listeners]) listener(userOf(next), refusal);
  try {
    if (next) await secureStore.set(ITEM, SERVICE, JSON.stringify(next));
    else await secureStore.remove(ITEM, SERVICE);
  } catch {
    // The person stays signed in until the app closes.
    mobileSafeLogger.warn('CLOUD_SESSION_WRITE_FAILED');
  }
}

const fromGrant = ({ expiresIn, ...grant }: Grant): Session => ({
  ...grant,
  issuedAt: Date.now(),
  lifetimeMs: expiresIn * 1000,
});

function isWornOut({ issuedAt, lifetimeMs }: Session): boolean {
  const age = Date.now() - issuedAt;
  // A token from the future: the clock was set back, so its age says nothing.
  return age < 0 || age > lifetimeMs - MARGIN_MS;
}

/** Calls that need a new token at the same moment share one. */
function renew(old: Session): Promise<Session> {
  renewing ??= requestRenewal(old).finally(() => {
    renewing = null;
  });
  return renewing;
}

async function requestRenewal(old: Session): Promise<Session> {
  try {
    const renewed = fromGrant(
      await cloudRequest<Grant>('/auth/renew', { body: { renewalToken: old.renewalToken } }),
    );
    // Meanwhile the person may have signed out, or signed in anew.
    if (session === old) await keep(renewed);
    return renewed;
  } catch (error) {
    const refused = error instanceof CloudError && error.code.startsWith('auth/');
    if (refused && session === old) await keep(null, error.code);
    throw error;
  }
}

function decodeBase64Url(text: string): string {
  const bytes = atob(text.replace(/-/g, '+').replace(/_/g, '/'));
  return decodeURIComponent(
    Array.from(bytes, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join(''),
  );
}
