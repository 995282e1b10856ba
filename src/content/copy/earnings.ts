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

  // Payout profile
  'payout.mobile': { sw: 'Mitandao ya Simu', en: 'Mobile Networks', fr: 'Réseaux mobiles' },
  'payout.bank': { sw: 'Akaunti ya Benki', en: 'Bank Account', fr: 'Compte bancaire' },
  'payout.accountNumber': { sw: 'Namba ya Akaunti', en: 'Account Number', fr: 'Numéro de compte' },
  'payout.numberMissing': {
    sw: 'Tafadhali andika namba ya akaunti au ya simu.',
    en: 'Please enter an account or phone number.',
    fr: 'Veuillez saisir un numéro de compte ou de téléphone.',
  },
  'payout.accountName': { sw: 'Jina la Akaunti', en: 'Account Name', fr: 'Nom du compte' },
  'payout.nameMissing': {
    sw: 'Tafadhali andika jina la akaunti.',
    en: 'Please enter the account name.',
    fr: 'Veuillez saisir le nom du compte.',
  },
  'payout.confirm': { sw: 'NDIYO, ENDELEA', en: 'YES, CONTINUE', fr: 'OUI, CONTINUER' },
  'payout.saved': { sw: 'Njia ya Malipo Imehifadhiwa', en: 'Payout Saved', fr: 'Coordonnées enregistrées' },
  'payout.savedMessage': {
    sw: 'Taarifa zako za kupokea malipo zimehifadhiwa.',
    en: 'Payout details were saved successfully.',
    fr: 'Vos coordonnées de versement ont été enregistrées.',
  },
  'payout.pinAgain': {
    sw: 'PIN inahitajika tena',
    en: 'PIN is required again',
    fr: 'Code PIN requis à nouveau',
  },
  'payout.pinExpired': {
    sw: 'Muda wa uthibitisho umeisha. Weka PIN yako tena.',
    en: 'The verification session has expired. Enter your PIN again.',
    fr: 'La vérification a expiré. Saisissez à nouveau votre code PIN.',
  },
  'payout.failed': { sw: 'Tatizo la Njia ya Malipo', en: 'Payout Error', fr: 'Coordonnées non enregistrées' },
  'payout.notSaved': {
    sw: 'Taarifa za kupokea malipo hazijahifadhiwa.',
    en: 'Could not save payout details.',
    fr: 'Impossible d’enregistrer les coordonnées de versement.',
  },

  // The networks and banks through which money moves
  'channel.mpesa': { sw: 'M-Pesa', en: 'M-Pesa', fr: 'M-Pesa' },
  'channel.airtel': { sw: 'Airtel Money', en: 'Airtel Money', fr: 'Airtel Money' },
  'channel.mixx': { sw: 'Mixx by Yas', en: 'Mixx by Yas', fr: 'Mixx by Yas' },
  'channel.halopesa': { sw: 'HaloPesa', en: 'HaloPesa', fr: 'HaloPesa' },
  'channel.nmb': { sw: 'NMB Bank', en: 'NMB Bank', fr: 'NMB Bank' },
  'channel.crdb': { sw: 'CRDB Bank', en: 'CRDB Bank', fr: 'CRDB Bank' },
  'channel.nbc': { sw: 'NBC Bank', en: 'NBC Bank', fr: 'NBC Bank' },
  'channel.absa': { sw: 'Absa Bank', en: 'Absa Bank', fr: 'Absa Bank' },
  'channel.stanbic': { sw: 'Stanbic Bank', en: 'Stanbic Bank', fr: 'Stanbic Bank' },
  'channel.bank': { sw: 'Benki', en: 'Bank', fr: 'Banque' },
  'channel.other': { sw: 'Benki nyingine', en: 'Other Bank', fr: 'Autre banque' },
} satisfies CopyTexts;
