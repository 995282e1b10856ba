import { isTransientSessionError, validateReferralCode } from '@/api/accounts';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useSettled } from '@/hooks/useSettled';

export type Referral = { status: 'none' | 'checking' | 'invalid' } | { status: 'valid'; name: string };

const PAUSE_MS = 500;
const TRY_AGAIN_MS = 3_000;

/**
 * Whose referral code this is, asked for when the person pauses. A code that could not be checked counts as
 * invalid, but only until the network gives an answer.
 */
export function useReferral(code: string): Referral {
  const settled = useSettled(code, PAUSE_MS);
  const { data, error } = useScreenQuery({
    queryKey: ['referral', settled],
    queryFn: () => check(settled),
    enabled: settled !== '',
    pollMs: (_answer, failure) => (isTransientSessionError(failure) ? TRY_AGAIN_MS : false),
  });
  if (!code) return { status: 'none' };
  if (code !== settled) return { status: 'checking' };
  return data ?? { status: error ? 'invalid' : 'checking' };
}

async function check(code: string): Promise<Referral> {
  const { valid, displayName } = await validateReferralCode(code);
  return valid === true ? { status: 'valid', name: displayName || 'Vumaro Partner' } : { status: 'invalid' };
}
