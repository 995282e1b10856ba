import { errors, jwtVerify, SignJWT, type JWTPayload } from 'jose';

/**
 * custom: what the REST service hands out after a PIN, to be exchanged for the other two.
 * id: goes with every call. renewal: stays on the device and buys new id tokens.
 */
type Kind = 'custom' | 'id' | 'renewal';

const LIFETIME: Record<Kind, string | null> = { custom: '15m', id: '1h', renewal: null };
export const ID_TOKEN_SECONDS = 3600;

export type Claims = {
  /** The cloud uid. */
  sub: string;
  /** The device's session, which runs out after hours without activity. */
  sid: string;
  /** Only the way to a PIN of one's own is open. */
  pin_change_required?: true;
};

/**
 * Signed sign-in tokens. They live by the machine's clock, not by the service's: a phone's clock does not
 * move when a test moves the service's time.
 */
export class Tokens {
  constructor(private readonly key: Uint8Array) {}

  sign(kind: Kind, claims: Claims): Promise<string> {
    const { sub, ...rest } = claims;
    const token = new SignJWT(rest)
      .setProtectedHeader({ alg: 'HS256' })
      .setSubject(sub)
      .setAudience(kind)
      .setIssuedAt();
    const lifetime = LIFETIME[kind];
    return (lifetime ? token.setExpirationTime(lifetime) : token).sign(this.key);
  }

  /** The claims of a token that is ours, of that kind, and alive; else null, with `expired` for an old one. */
  async read(kind: Kind, token: string): Promise<{ claims: Claims | null; expired: boolean }> {
    try {
      const { payload } = await jwtVerify(token, this.key, { audience: kind, algorithms: ['HS256'] });
      return { claims: payload as JWTPayload & Claims, expired: false };
    } catch (error) {
      return { claims: null, expired: error instanceof errors.JWTExpired };
    }
  }
}
