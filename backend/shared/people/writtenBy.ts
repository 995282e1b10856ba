import type { DisputeRole } from '@/api/disputes';
import { normalizeUser } from '@/rules/accounts';
import type { Account } from '../../core/account';
import { inOneLine, quoted, sayIn, shortened, type Words } from '../../core/words';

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
  const named = /\p{Number}/u.test(name) ? '' : ` ${shortened(inOneLine(name), 25)}`;
  const told = (language: keyof Words) => quoted(sayIn(language, words))[language];
  const who = WRITERS[role];
  return {
    sw: `${who.sw}${named} ameandika: ${told('sw')}`,
    en: `${who.en}${named} wrote: ${told('en')}`,
    fr: `${who.fr}${named} a écrit : ${told('fr')}`,
  };
}

const WRITERS: Record<DisputeRole, Words> = {
  buyer: { sw: 'Mteja', en: 'The customer', fr: 'Le client' },
  seller: { sw: 'Muuzaji', en: 'The seller', fr: 'Le vendeur' },
  admin: { sw: 'Admin', en: 'The admin', fr: 'L’admin' },
};
