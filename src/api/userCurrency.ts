import { localizedCopy } from '@/content/localizedCopy';
import { writtenAmount } from '@/content/written';
import { fractionDigitsForCurrency } from '@/rules/currencies';

import { apiRequest } from './core/client';

/** The currency in which a person sees amounts. The app itself counts in whole Tanzanian shillings. */
export type UserCurrencyContext = {
  country: string;
  currency: string;
  fractionDigits: number;
  /** What one shilling is worth; 0 while no rate is known. */
  localPerTzs: number;
  rateSource: string;
  quotedAt: string;
  expiresAt: string;
};

type Rate = Pick<UserCurrencyContext, 'fractionDigits' | 'localPerTzs'>;

let cached: { userKey: string; context: UserCurrencyContext } | null = null;

/** The rate that is still good for this person, if one is at hand. */
export function peekUserCurrencyContext(userKey: string): UserCurrencyContext | null {
  const isGood = cached?.userKey === userKey && Date.parse(cached.context.expiresAt) > Date.now();
  return isGood ? cached!.context : null;
}

export async function fetchUserCurrencyContext(userKey: string, force = false): Promise<UserCurrencyContext> {
  const known = force ? null : peekUserCurrencyContext(userKey);
  if (known) return known;
  const { context } = await apiRequest('/settings/user-currency');
  if (!context) throw new Error(localizedCopy('deep.e2e39a781273'));
  cached = { userKey, context };
  return context;
}

/** Without a rate the amount stays as it is, so check `localPerTzs` before anyone may take it for local money. */
export function toUserCurrency(amountTzs: number, { fractionDigits, localPerTzs }: Rate): number {
  const scale = 10 ** Math.max(0, Number(fractionDigits) || 0);
  return Math.round((amountTzs || 0) * (localPerTzs || 1) * scale) / scale;
}

/** Whole shillings; 0 without a rate. */
export function toCanonicalTzs(amountLocal: number, { localPerTzs }: Pick<Rate, 'localPerTzs'>): number {
  return localPerTzs > 0 ? Math.max(0, Math.round((amountLocal || 0) / localPerTzs)) : 0;
}

/** As banks write them: "200,000.00", "200 000,00", "TZS 500.00". */
const CENTS = /[.,]\d\d\D*$/;
/** What is typed so may become "200,000" or "1.200.000". */
const HALF_WAY = /^\d{1,3}([.,])(\d{3}\1)*\d\d$/;

/** Amounts whose commas can only part thousands, by the number of decimals: "25,000", "1,500.00", half-way "1,500,0". */
const THOUSANDS: Readonly<Record<number, RegExp>> = {
  2: /^[1-9]\d*(,\d{3,})+([.,]\d{0,2})?$/,
  // "1,500" rials are one and a half.
  3: /^[1-9]\d*(,\d{3,})+[.,]\d{0,3}$/,
};
/** Others write it so: "1.500,00". */
const THOUSANDS_BY_POINTS = /^[1-9]\d{0,2}(\.\d{3})+,/;

/** Cleans a typed price. Any other comma is a decimal mark, as people on either side of the border type it. */
export function sanitizeCurrencyInput(text: string, currency: string): string {
  const digits = fractionDigitsForCurrency(currency);
  if (digits === 0) return (HALF_WAY.test(text) ? text : text.replace(CENTS, '')).replace(/\D/g, '');
  let typed = text.replace(/[^\d.,]/g, '');
  if (THOUSANDS[digits]?.test(typed)) typed = typed.replace(/,(?=\d{3})/g, '');
  else if (THOUSANDS_BY_POINTS.test(typed)) typed = typed.replace(/\./g, '');
  const [whole = '', ...fractions] = typed.split(/[.,]/);
  return fractions.length > 0 ? `${whole}.${fractions.join('').slice(0, digits)}` : whole;
}

/** The same for a sum of up to 12 digits: the field's own limit would cut what is pasted before it was read. */
export const sanitizeShillings = (text: string): string => sanitizeCurrencyInput(text, 'TZS').slice(0, 12);

/** The currency's code and the amount, as the language of this moment writes numbers. */
export function formatCurrency(amount: unknown, currency = 'TZS', fractionDigits = 0): string {
  const digits = Math.min(3, Math.max(0, Number(fractionDigits) || 0));
  return `${(currency || 'TZS').toUpperCase()} ${writtenAmount(Number(amount) || 0, digits)}`;
}
