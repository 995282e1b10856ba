import type { PayoutProfile } from '@/api/payoutProfiles';
import { copyTextsOf } from '@/content/copyCatalogue';
import type { PAYOUT_PROVIDERS } from '@/rules/payoutProviders';
import { isOwnPhoneElsewhere } from '@/rules/phones';
import type { Account } from '../../core/account';
import type { Notice } from '../../core/notify';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { followed, type Words } from '../../core/words';
import { accountsOf, phonesOf } from '../people/accounts';

/** Where a person wants their money. Its id is the account's; the whole number never leaves the service. */
export type StoredPayoutProfile = StoredRecord &
  Omit<PayoutProfile, 'provider' | 'accountNumberMasked'> & {
    provider: (typeof PAYOUT_PROVIDERS)['mobile' | 'bank'][number];
    accountNumber: string;
  };

export const payoutProfilesOf = ({ store }: Service) =>
  store.collection<StoredPayoutProfile>('payout_profiles');

/** As much of the number as people are shown. */
export const maskAccount = (accountNumber: string) => `••••${accountNumber.slice(-3)}`;

/**
 * Tells somebody of their money, and where it goes: a slip, or whoever opened the account for them, may have named a
 * stranger's number.
 */
export function notifyPayee(
  service: Service,
  accountId: string,
  notice: Notice,
  destination = destinationOf(service, accountId),
): void {
  const message = destination ? followed(notice.message, destination) : notice.message;
  service.notify(accountId, { ...notice, message });
}

/** Where somebody's money goes, as they read it. */
export function destinationOf(service: Service, accountId: string): Words | undefined {
  const account = accountsOf(service.store).get(accountId);
  const profile = payoutProfilesOf(service).get(accountId);
  if (!account || !profile) return undefined;
  const { provider, accountNumber } = profile;
  const destination = paidTo(copyTextsOf(`channel.${provider}`), maskAccount(accountNumber));
  return followed(destination, ...whoseNumber(service, account, profile));
}

function whoseNumber(service: Service, account: Account, profile: StoredPayoutProfile): Words[] {
  const phone = `+255${profile.accountNumber}`;
  if (profile.mode !== 'mobile' || phone === account.phone) return [];
  // Whoever knows the PIN can add a second number, too.
  return [phonesOf(service, account).includes(phone) ? YOUR_SECOND : NOT_YOURS];
}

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

const paidTo = (channel: Words, account: string): Words => ({
  sw: `Akaunti ya malipo: ${channel.sw} ${account}.`,
  en: `Payout account: ${channel.en} ${account}.`,
  fr: `Compte de versement : ${channel.fr} ${account}.`,
});

const YOUR_SECOND = {
  sw: 'Hiyo ni namba ya pili ya akaunti yako.',
  en: 'That is the second number of your account.',
  fr: 'C’est le second numéro de votre compte.',
};

const NOT_YOURS = {
  sw: 'Hiyo si namba yako ya Vumaro.',
  en: 'That is not your Vumaro number.',
  fr: 'Ce n’est pas votre numéro Vumaro.',
};
