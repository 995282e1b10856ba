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

import { useScreenQuery } from './useScreenQuery';

/** Amounts in the currency of the person's country. Every amount that goes in or out in TZS is whole. */
export function useUserCurrency() {
  const { currentUser } = useAuth();
  const userKey = userKeyOf(currentUser);
  const country = countryCode(currentUser?.country);
  const currency = currencyForCountry(country);
  const rateNeeded = Boolean(userKey) && currency !== 'TZS';

  const { data, error, loading, setData } = useScreenQuery({
    queryKey: ['user currency', userKey, country],
    queryFn: () => fetchUserCurrencyContext(userKey),
    enabled: rateNeeded,
    staleTime: 60_000,
  });
  // Without a rate that is still good no amount is shown, which says enough.
  const quoted = error ? null : (data ?? peekUserCurrencyContext(userKey));
  const context = (rateNeeded && quoted) || withoutQuote(country, currency);

  /** For a person who tries again: the rate at hand may be missing or out of date. */
  async function renewRate(): Promise<void> {
    if (!rateNeeded) return;
    // What was known of the rate stays when there is none, and the next try asks again.
    const renewed = await fetchUserCurrencyContext(userKey, true).catch(() => null);
    if (renewed) setData(renewed);
  }

  return {
    ...context,
    renewRate,
    loading: loading && !quoted,
    /** An amount in TZS as text; "…" while the rate that it takes is not known. */
    format: (amountTzs: unknown) =>
      context.currency === 'TZS' || context.localPerTzs > 0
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
