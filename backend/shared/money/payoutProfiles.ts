import type { PayoutProfile } from '@/api/payoutProfiles';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { accountsOf } from '../people/accounts';

/** Where a person wants their money. Its id is the account's; the whole number never leaves the service. */
export type StoredPayoutProfile = StoredRecord &
  Omit<PayoutProfile, 'accountNumberMasked'> & { accountNumber: string };

export const payoutProfilesOf = ({ store }: Service) =>
  store.collection<StoredPayoutProfile>('payout_profiles');

/**
 * Whoever was in the account before its owner may have said where its money goes. What does not go to the number that
 * signs in waits until the owner says anew where to.
 */
export function forgetOtherPayoutProfile(service: Service, accountId: string): void {
  const profile = payoutProfilesOf(service).get(accountId);
  const phone = accountsOf(service.store).get(accountId)?.phone;
  if (profile?.mode === 'mobile' && phone === `+255${profile.accountNumber}`) return;
  payoutProfilesOf(service).remove(accountId);
  accountsOf(service.store).patch(accountId, { payoutConfigured: false });
}
