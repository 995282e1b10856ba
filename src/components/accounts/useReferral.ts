import { useEffect, useState } from 'react';

import { validateReferralCode, type ReferralCheck } from '@/api/accounts';

export type Referral = { status: 'none' | 'checking' | 'invalid' } | { status: 'valid'; name: string };

const PAUSE_MS = 500;

/** Whose referral code this is, asked for when the person pauses. */
export function useReferral(code: string): Referral {
  const [answer, setAnswer] = useState<{ code: string; referral: Referral }>();

  useEffect(() => {
    if (!code) return;
    let wanted = true;
    const timer = setTimeout(async () => {
      const { valid, displayName } = await validateReferralCode(code).catch((): ReferralCheck => ({
        valid: false,
      }));
      const referral: Referral =
        valid === true ? { status: 'valid', name: displayName || 'Vumaro Partner' } : { status: 'invalid' };
      if (wanted) setAnswer({ code, referral });
    }, PAUSE_MS);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [code]);

  if (!code) return { status: 'none' };
  return answer?.code === code ? answer.referral : { status: 'checking' };
}
