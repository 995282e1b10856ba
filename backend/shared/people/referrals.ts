import type { Service } from '../../core/service';
import type { Store, StoredRecord } from '../../core/store';

/** Somebody who brings others to Vumaro, under the code that these type. */
export type ReferralCode = StoredRecord & {
  accountId: string;
  displayName: string;
  active: boolean;
  /** Replaced by a newer one. It stays its owner's, so that who came by it still counts for them. */
  former?: boolean;
};

/** Somebody who registered with a code. Its id is the new account's. */
type Referral = StoredRecord & { code: string; createdAt: string };

/** A partner as administrators have decided; whom they never touched is active and earns. */
type Partner = StoredRecord & { status: 'active' | 'suspended'; commissionEligible: boolean };

export const partnersOf = ({ store }: Service) => store.collection<Partner>('partners');

export const standingOf = (service: Service, id: string): Partner =>
  partnersOf(service).get(id) ?? { id, status: 'active', commissionEligible: true };

/** What a suspended partner can no longer do, and whom to ask. */
export const PARTNER_SUSPENDED = {
  sw: 'Vumaro imekusimamisha kwenye Partner Program: code yako haifanyi kazi, na huwezi kutoa mapato yake. Wasiliana na Kituo cha Msaada.',
  en: 'Vumaro has suspended you from the Partner Program: your code does not work, and you cannot withdraw its earnings. Contact the Help Center.',
  fr: 'Vumaro vous a suspendu du programme partenaires : votre code ne marche plus et vous ne pouvez pas retirer ses gains. Contactez le centre d’aide.',
};

export const referralCodesOf = (store: Store) => store.collection<ReferralCode>('referral_codes');
export const referralsOf = (store: Store) => store.collection<Referral>('referrals');

export const currentCodeOf = (service: Service, accountId: string) =>
  referralCodesOf(service.store).find((code) => code.accountId === accountId && !code.former);
