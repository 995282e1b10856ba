import type { PayoutProfile } from '@/api/payoutProfiles';
import { isOwnPhoneElsewhere } from '@/rules/phones';
import type { Account } from '../../core/account';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { accountsOf, phonesOf } from '../people/accounts';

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
  forgetPayoutProfile(service, accountId);
}

/**
 * Money for a phone goes to Tanzania. Whoever has a number in another country may type its digits, which are a stranger's
 * here.
 */
export const isNumberOfElsewhere = (service: Service, account: Account, accountNumber: string) =>
  isOwnPhoneElsewhere(`+255${accountNumber}`, phonesOf(service, account));

/** Such numbers were once accepted. The money now waits until the seller says anew where to. */
export function forgetNumbersOfElsewhere(service: Service): void {
  for (const { id, mode, accountNumber } of payoutProfilesOf(service).all()) {
    const account = accountsOf(service.store).get(id);
    if (account && mode === 'mobile' && isNumberOfElsewhere(service, account, accountNumber)) {
      forgetPayoutProfile(service, id);
    }
  }
}

function forgetPayoutProfile(service: Service, accountId: string): void {
  payoutProfilesOf(service).remove(accountId);
  accountsOf(service.store).patch(accountId, { payoutConfigured: false });
}
