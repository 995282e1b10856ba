import { phonesMeantBy } from '@/rules/phones';

import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { Store, StoredRecord } from '../../core/store';

/** A second number that opens an account, under the number itself. */
type SecondaryPhone = StoredRecord & { accountId: string };

/** Who holds an identity number, under country and number, so that nobody registers twice. */
type IdentityNumber = StoredRecord & { accountId: string };

export const accountsOf = (store: Store) => store.collection<Account>('users');
export const secondaryPhonesOf = (store: Store) => store.collection<SecondaryPhone>('secondary_phones');
export const identityNumbersOf = (store: Store) => store.collection<IdentityNumber>('identity_numbers');

/** The account that a phone number opens: as its first number or as its second. */
export function accountByPhone({ store }: Service, phone: string): Account | undefined {
  const id = secondaryPhonesOf(store).get(phone)?.accountId;
  return accountsOf(store).find(
    (account) => !account.deleted && (account.phone === phone || account.id === id),
  );
}

/** The same for a number as an administrator typed it, with or without a calling code. */
export function accountByTypedPhone(service: Service, typed: string): Account | undefined {
  const [international, national] = phonesMeantBy(typed);
  return accountByPhone(service, international) ?? accountByPhone(service, national);
}

/** The numbers that open an account. */
export const phonesOf = ({ store }: Service, { id, phone }: Account): string[] => [
  phone,
  ...secondaryPhonesOf(store)
    .filter(({ accountId }) => accountId === id)
    .map((second) => second.id),
];

export const unknownPerson = () => new Refusal(404, 'USER_NOT_FOUND', NOBODY);

/** Administrators decide about others: refuses one whom the matter itself concerns. */
export function refuseOwnMatter({ id }: Account, ...concerned: (string | undefined)[]): void {
  if (concerned.includes(id)) throw ownMatter();
}

export const ownMatter = () => new Refusal(403, 'OWN_CASE', YOURS);

export const maskPhone = (phone: string) =>
  phone.slice(0, 6) + '•'.repeat(Math.max(0, phone.length - 9)) + phone.slice(-3);

export const invalidPhone = () => new Refusal(400, 'INVALID_PHONE', BAD_NUMBER, { field: 'phone' });

const YOURS = {
  sw: 'Jambo hili linakuhusu wewe mwenyewe. Admin mwingine aliamue.',
  en: 'This concerns you yourself. Another administrator must decide it.',
  fr: 'Cette affaire vous concerne. Un autre administrateur doit la trancher.',
};

const BAD_NUMBER = {
  sw: 'Weka namba sahihi ya simu.',
  en: 'Enter a valid phone number.',
  fr: 'Saisissez un numéro de téléphone valide.',
};

const NOBODY = {
  sw: 'Hakuna mtumiaji mwenye namba hiyo.',
  en: 'No user has that number.',
  fr: 'Aucun utilisateur n’a ce numéro.',
};
