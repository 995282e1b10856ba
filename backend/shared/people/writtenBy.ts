import type { DisputeRole } from '@/api/disputes';
import { normalizeUser } from '@/rules/accounts';
import type { Account } from '../../core/account';
import { followed, quoted, sayIn, shortened, type Words } from '../../core/words';

/**
 * What somebody writes to the other side of a deal, as a notice tells it. Who writes stands first, in our words: a name can
 * be any text, such as "TZS 85,000 zimepokelewa".
 */
export function writtenBy(
  role: DisputeRole,
  person: Pick<Account, 'fullName'>,
  words: Words | string,
): Words {
  const name = normalizeUser(person).fullName;
  const writer = WRITERS[role];
  const who = /\p{Number}/u.test(name) ? writer : followed(writer, quoted(shortened(name, 25)));
  const told = (language: keyof Words) => quoted(sayIn(language, words))[language];
  return {
    sw: `${who.sw} ameandika: ${told('sw')}`,
    en: `${who.en} wrote: ${told('en')}`,
    fr: `${who.fr} a écrit : ${told('fr')}`,
  };
}

const WRITERS: Record<DisputeRole, Words> = {
  buyer: { sw: 'Mteja', en: 'The customer', fr: 'Le client' },
  seller: { sw: 'Muuzaji', en: 'The seller', fr: 'Le vendeur' },
  admin: { sw: 'Admin', en: 'The admin', fr: 'L’admin' },
};
