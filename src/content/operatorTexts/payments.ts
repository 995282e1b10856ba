/*
 * Asks which country a payer pays from and says when no payment method is available, in Swahili
 * and English.
 */
import type { OperatorTexts } from '../operatorTexts';

export const texts = {
  'payments.market.countryPrompt': {
    limit: 100,
    sw: 'UNALIPA KUTOKA NCHI GANI?',
    en: 'WHICH COUNTRY ARE YOU PAYING FROM?',
  },
  'payments.market.noMethodsAvailable': {
    limit: 160,
    sw: 'Njia za malipo hazipatikani kwa sasa.',
    en: 'Payment methods are not available right now.',
  },
} satisfies OperatorTexts;
