import { apiRequest } from './core/client';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';

export type PayoutMode = 'mobile' | 'bank';

export type PayoutProfile = {
  /** A `PayoutMode`, or one that the service has learned since. */
  mode: string;
  provider: string;
  accountName: string;
  accountNumberMasked: string;
};

export type PayoutProfileInput = {
  mode: PayoutMode;
  provider: string;
  /** Mobile: the nine digits after +255. Bank: the account number. */
  accountNumber: string;
  accountName: string;
};

/** Null when the user has not said yet where to be paid. */
export function getMyPayoutProfile(): Promise<PayoutProfile | null> {
  return apiRequest('/payout-profiles/me', { cache: 'no-store' });
}

export function savePayout({
  mode,
  provider,
  accountNumber,
  accountName,
}: PayoutProfileInput): Promise<PayoutProfile> {
  const put = () => send('PUT', '/payout-profiles/me', { mode, provider, accountNumber, accountName });
  // Put twice, the same details are one change; the number that comes back is masked and could not prove it.
  return sendSurely(put);
}
