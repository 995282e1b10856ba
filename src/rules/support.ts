/** What a question of somebody who is signed in is about. */
export const SUPPORT_CATEGORIES = [
  'Payment',
  'Account Access',
  'Transaction / Dispute',
  'Seller / Shop',
  'Delivery',
  'Digital Product',
  'Fraud / Abuse',
  'General Support',
] as const;

export type SupportCategory = (typeof SUPPORT_CATEGORIES)[number];

/** What keeps somebody out. The words are stored and sent as they stand, in every language of the app. */
export const PRELOGIN_CATEGORIES = [
  'Nimesahau PIN',
  'PIN imefungwa',
  'Nimeshindwa kuingia',
  'Namba imezuiwa',
  'App haifunguki',
  'Sina access na namba zangu',
  'Tatizo jingine',
] as const;

export type PreloginSupportCategory = (typeof PRELOGIN_CATEGORIES)[number];

/** Support answers it with a temporary PIN. */
export const FORGOT_PIN: PreloginSupportCategory = 'Nimesahau PIN';
/** Support answers it with a review of who the person is. */
export const LOST_NUMBERS: PreloginSupportCategory = 'Sina access na namba zangu';

const PIN_PHRASE = String.raw`(?:pin\s*ya\s*vumaro|sim\s*pin|payment\s*pin)`;
const STATED_SECRETS = [
  new RegExp(String.raw`(?:${PIN_PHRASE}|password|nenosiri)\s*(?:ni|is|[:=-])\s*[a-z0-9]{4}`, 'i'),
  new RegExp(String.raw`${PIN_PHRASE}\s+\d{4,8}(?!\w)`, 'i'),
];

/** Whether a text gives a PIN or password away, rather than only speaking of one. */
export const containsSecretCredential = (text: string): boolean =>
  STATED_SECRETS.some((stated) => stated.test(text));

/** A ticket as the person types it: in any letter case, with blanks around it; null for anything else. */
export function readTicketNumber(typed: string): string | null {
  const ticket = typed.trim().toUpperCase();
  return /^VMR-\d{6}$/.test(ticket) ? ticket : null;
}
