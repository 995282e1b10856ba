import type { CopyTexts } from '../copyCatalogue';

/** Earnings, withdrawals, payouts and partners. */
export const copy = {
  'res.19c2fddabc30': {
    sw: 'Ombi la kutoa {{v0}} linasubiri {{v1}} kabla ya payout.',
    en: 'The withdrawal request for {{v0}} is waiting for {{v1}} before payout.',
    fr: 'La demande de retrait de {{v0}} attend {{v1}} avant le versement.',
  },
  'tpl.2076fa3c1b': {
    sw: 'Muamala: {{v0}}\n\n{{v1}}\n\nEndelea?',
    en: 'Transaction: {{v0}} {{v1}} Continue?',
    fr: 'Transaction : {{v0}} {{v1}} Continuer ?',
  },

  // Seller earnings screen and withdrawal request
  'lang.withdrawal.historyTitle': {
    sw: 'HISTORIA YA KUTOA PESA',
    en: 'WITHDRAWAL HISTORY',
    fr: 'HISTORIQUE DES RETRAITS',
  },

  // Earning and withdrawal cards
  'lang.withdrawal.id': { sw: 'Namba ya Kutoa Pesa', en: 'Withdrawal ID', fr: 'ID du retrait' },
} satisfies CopyTexts;
