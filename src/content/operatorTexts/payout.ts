/*
 * Holds the wording for payouts in Swahili and English, in two groups. One tells how a payout
 * stands, in progress or held for a review after it failed. The other labels the saved payment
 * details and leads through a change of them, with a PIN prompt to confirm who is asking.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The satisfies clause checks the shape of each entry and still keeps the exact keys in the type
 * of this object. A plain type annotation would put the declared type in their place.
 */
export const texts = {
  'payout.failed.message': {
    limit: 220,
    sw: 'Payout haijakamilika. Imeshikiliwa kwa ukaguzi salama.',
    en: 'The payout was not completed. It has been held for a secure review.',
  },
  'payout.processing.message': {
    limit: 220,
    sw: 'Payout inashughulikiwa kwa usalama.',
    en: 'The payout is being processed securely.',
  },
  'payout.profile.accountLabel': { limit: 40, sw: 'Akaunti', en: 'Account' },
  'payout.profile.bankLabel': { limit: 40, sw: 'Benki', en: 'Benki' },
  'payout.profile.cancelEdit': { limit: 60, sw: 'GHAIRI MABADILIKO', en: 'GHAIRI MABADILIKO' },
  'payout.profile.editButton': { limit: 60, sw: 'BADILISHA TAARIFA', en: 'EDIT DETAILS' },
  'payout.profile.loadError': {
    limit: 140,
    sw: 'Taarifa za malipo hazijapakia. Jaribu tena.',
    en: 'Payment details failed to load. Try again.',
  },
  'payout.profile.methodLabel': { limit: 40, sw: 'Njia', en: 'Method' },
  'payout.profile.nameLabel': { limit: 40, sw: 'Jina', en: 'Name' },
  'payout.profile.networkLabel': { limit: 40, sw: 'Mtandao', en: 'Mtandao' },
  'payout.profile.numberLabel': { limit: 40, sw: 'Namba', en: 'Number' },
  'payout.profile.pinMessage': {
    limit: 140,
    sw: 'Weka PIN yako kuthibitisha kuwa ni wewe.',
    en: 'Enter your PIN to confirm it is you.',
  },
  'payout.profile.pinTitle': { limit: 80, sw: 'Thibitisha PIN', en: 'Confirm PIN' },
  'payout.profile.savedTitle': {
    limit: 100,
    sw: 'TAARIFA ZAKO ZA MALIPO ZILIZOHIFADHIWA',
    en: 'YOUR SAVED PAYMENT DETAILS',
  },
} satisfies OperatorTexts;
