import { useEffect, useState } from 'react';

import { isTransientSessionError, validateReferralCode } from '@/api/accounts';

export type Referral = { status: 'none' | 'checking' | 'invalid' } | { status: 'valid'; name: string };

const PAUSE_MS = 500;
const TRY_AGAIN_MS = 3_000;

/** Whose referral code this is, asked for when the person pauses, and again until the network gives an answer. */
export function useReferral(code: string): Referral {
  const [answer, setAnswer] = useState<{ code: string; referral: Referral }>();

  useEffect(() => {
    if (!code) return;
    let wanted = true;
    let timer = setTimeout(ask, PAUSE_MS);
    async function ask() {
      try {
        const { valid, displayName } = await validateReferralCode(code);
        tell(
          valid === true ? { status: 'valid', name: displayName || 'Vumaro Partner' } : { status: 'invalid' },
        );
      } catch (error) {
        if (!isTransientSessionError(error)) tell({ status: 'invalid' });
        else if (wanted) timer = setTimeout(ask, TRY_AGAIN_MS);
      }
    }
    function tell(referral: Referral) {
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
