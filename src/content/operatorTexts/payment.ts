/*
 * Holds what a payer reads while a payment is being confirmed, once it succeeds and when it fails,
 * in Swahili and English. Each key pairs the two wordings with the limit that validText sets on
 * the trimmed length of a text. The pending message tells the payer not to pay again, and a
 * rewording has to keep that warning, as the first payment may still be confirmed.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * Only the two celebration texts declare variables, the names that a wording may hold in double
 * braces. They are allowed, not required, so wordings without them pass validText. Names must
 * match in case: for the celebration title {{firstName}} passes, while {{firstname}} and
 * {{amount}} throw.
 */
export const texts = {
  'payment.failed.message': {
    limit: 220,
    sw: 'Jaribu tena au tumia njia nyingine ya malipo.',
    en: 'Try again or use another payment method.',
  },
  'payment.failed.title': { limit: 70, sw: 'Malipo Hayajakamilika', en: 'Payment Not Completed' },
  'payment.processing.backToTransactions': {
    limit: 50,
    sw: 'RUDI MIAMALA YANGU',
    en: 'BACK TO MY TRANSACTIONS',
  },
  'payment.processing.checkAgain': { limit: 40, sw: 'ANGALIA TENA', en: 'CHECK AGAIN' },
  'payment.processing.instructions': {
    limit: 180,
    sw: 'Weka PIN yako kukamilisha malipo.',
    en: 'Enter your PIN to complete payment.',
  },
  'payment.processing.pendingMessage': {
    limit: 260,
    sw: 'Usilipe tena. Unaweza kuangalia tena sasa au kurudi MIAMALA YANGU; muamala utasasishwa uthibitisho ukifika.',
    en: 'Do not pay again. You can check again now or return to MY TRANSACTIONS; the transaction will update when confirmation arrives.',
  },
  'payment.processing.pendingTitle': {
    limit: 80,
    sw: 'Bado tunathibitisha malipo yako',
    en: "We're still confirming your payment",
  },
  'payment.processing.title': { limit: 70, sw: 'Angalia Simu Yako', en: 'Check Your Phone' },
  'payment.success.celebration.continueButton': { limit: 32, sw: 'ENDELEA', en: 'CONTINUE' },
  'payment.success.celebration.message': {
    limit: 260,
    variables: ['firstName', 'amount', 'transactionReference'],
    sw: 'Muamala wako sasa umelindwa na Vumaro.',
    en: 'Your transaction is now protected by Vumaro.',
  },
  'payment.success.celebration.title': {
    limit: 90,
    variables: ['firstName'],
    sw: 'Malipo Yamelindwa!',
    en: 'Payment Protected!',
  },
  'payment.success.message': {
    limit: 240,
    sw: 'Muamala wako umelindwa kwa sasa. Asante kwa kuchagua huduma yetu.',
    en: 'Your transaction is currently protected. Thank you for choosing our service.',
  },
  'payment.success.title': { limit: 70, sw: 'Malipo Yamelindwa', en: 'Payment Protected' },
} satisfies OperatorTexts;
