import { useEffect, useState } from 'react';

import { isTransientSessionError, validateReferralCode } from '@/api/accounts';

export type Referral = { status: 'none' | 'checking' | 'invalid' } | { status: 'valid'; name: string };

const PAUSE_MS = 500;
const TRY_AGAIN_MS = 3_000;

/**
 * Whose referral code this is, asked for when the person pauses. A code that could not be checked counts as
 * invalid, but only until the network gives an answer.
 */
export function useReferral(code: string): Referral {
  const [answer, setAnswer] = useState<{ code: string; referral: Referral }>();

  useEffect(() => {
    if (!code) return;
    let wanted = true;
    let timer = setTimeout(ask, PAUSE_MS);

    async function ask() {
      const referral = await check(code).catch((error: unknown): Referral => {
        if (wanted && isTransientSessionError(error)) timer = setTimeout(ask, TRY_AGAIN_MS);
        return { status: 'invalid' };
      });
      if (wanted) setAnswer({ code, referral });
    }

    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [code]);

  if (!code) return { status: 'none' };
  return answer?.code === code ? answer.referral : { status: 'checking' };
}

async function check(code: string): Promise<Referral> {
  const { valid, displayName } = await validateReferralCode(code);
  return valid === true ? { status: 'valid', name: displayName || 'Vumaro Partner' } : { status: 'invalid' };
}
