import { useEffect, useState } from 'react';

import {
  fetchUserCurrencyContext,
  formatCurrency,
  peekUserCurrencyContext,
  toCanonicalTzs,
  toUserCurrency,
  type UserCurrencyContext,
} from '@/api/userCurrency';
import { useAuth } from '@/providers/AuthProvider';
import { userKeyOf } from '@/rules/accounts';
import { countryCode, currencyForCountry, fractionDigitsForCurrency } from '@/rules/currencies';

/** Amounts in the currency of the person's country. Every amount that goes in or out in TZS is whole. */
export function useUserCurrency() {
  const { currentUser } = useAuth();
  const userKey = userKeyOf(currentUser);
  const country = countryCode(currentUser?.country);
  const currency = currencyForCountry(country);
  const rateNeeded = Boolean(userKey) && currency !== 'TZS';
  const requestKey = `${userKey}:${country}`;

  // The outcome of a request belongs to the person and country it was made for; null stands for a failure.
  const [outcome, setOutcome] = useState<{ requestKey: string; context: UserCurrencyContext | null }>();

  useEffect(() => {
    if (!rateNeeded) return;
    let wanted = true;
    const settle = (context: UserCurrencyContext | null) => {
      if (wanted) setOutcome({ requestKey, context });
    };
    // Without a rate no amount is shown, which says enough.
    fetchUserCurrencyContext(userKey).then(settle, () => settle(null));
    return () => {
      wanted = false;
    };
  }, [rateNeeded, requestKey, userKey]);

  const settled = outcome?.requestKey === requestKey;
  const quoted = settled ? outcome.context : peekUserCurrencyContext(userKey);
  const context = (rateNeeded && quoted) || withoutQuote(country, currency);

  /** For a person who tries again: the rate at hand may be missing or out of date. */
  async function renewRate(): Promise<void> {
    if (!rateNeeded) return;
    try {
      setOutcome({ requestKey, context: await fetchUserCurrencyContext(userKey, true) });
    } catch {
      // What was known of the rate stays, and the next try asks again.
    }
  }

  return {
    ...context,
    renewRate,
    loading: rateNeeded && !settled && !quoted,
    /** An amount in TZS as text; "…" while no rate is known. */
    format: (amountTzs: unknown) =>
      context.localPerTzs > 0
        ? formatCurrency(
            toUserCurrency(Number(amountTzs) || 0, context),
            context.currency,
            context.fractionDigits,
          )
        : '…',
    /** Without a rate this gives the shillings themselves: fill no price field before `localPerTzs` is above 0. */
    toLocal: (amountTzs: unknown) => toUserCurrency(Number(amountTzs) || 0, context),
    toCanonicalTzs: (amountLocal: unknown) => toCanonicalTzs(Number(amountLocal) || 0, context),
  };
}

function withoutQuote(country: string, currency: string): UserCurrencyContext {
  const isShilling = currency === 'TZS';
  const never = new Date(0).toISOString();
  return {
    country,
    currency,
    fractionDigits: fractionDigitsForCurrency(currency),
    localPerTzs: isShilling ? 1 : 0,
    rateSource: isShilling ? 'identity_tzs' : 'pending',
    quotedAt: never,
    expiresAt: never,
  };
}
