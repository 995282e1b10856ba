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

  'earnings.notLoaded': {
    sw: 'Imeshindikana kupakia mapato.',
    en: 'Could not load earnings.',
    fr: 'Impossible de charger les gains.',
  },
  'earnings.withdraw': { sw: 'Toa Pesa', en: 'Withdraw Money', fr: 'Retirer de l’argent' },
  'earnings.belowMinimum': {
    sw: 'Kiasi cha chini ni {{v0}}.',
    en: 'The minimum amount is {{v0}}.',
    fr: 'Le montant minimum est de {{v0}}.',
  },
  'earnings.aboveBalance': {
    sw: 'Kiasi ulichoomba ni kikubwa kuliko mapato yanayopatikana.',
    en: 'The amount you requested is greater than the available earnings.',
    fr: 'Le montant demandé dépasse les gains disponibles.',
  },
  'earnings.requestWaits': {
    sw: 'Ombi lako limehifadhiwa salama na litasubiri {{v1}} kabla ya malipo.',
    en: 'Your request was saved securely and will wait {{v1}} before payout.',
    fr: 'Votre demande est enregistrée en toute sécurité et attendra {{v1}} avant le versement.',
  },
  'earnings.requestApproved': {
    sw: 'Ombi lako limeidhinishwa na malipo yanaendelea kupitia mfumo wa kawaida.',
    en: 'Your request was approved and payout is proceeding through the normal system.',
    fr: 'Votre demande est approuvée et le versement suit son cours normal.',
  },
  'earnings.requestFailed': {
    sw: 'Ombi halijakamilika.',
    en: 'Request was not completed.',
    fr: 'La demande n’a pas abouti.',
  },
  'earnings.twoApprovals': { sw: 'idhini mbili', en: 'two approvals', fr: 'deux approbations' },
  'earnings.adminApproval': {
    sw: 'idhini ya Admin',
    en: 'Admin approval',
    fr: 'l’approbation de l’administrateur',
  },

  // Partner centre
  'partner.notLoaded': {
    sw: 'Imeshindikana kupakia taarifa za Partner Center.',
    en: 'Could not load Partner Center information.',
    fr: 'Impossible de charger l’espace partenaire.',
  },
  'partner.belowMinimum': {
    sw: 'Kiwango cha chini cha kutoa ni {{v0}}.',
    en: 'The minimum withdrawal is {{v0}}.',
    fr: 'Le retrait minimum est de {{v0}}.',
  },
  'partner.balanceShort': { sw: 'Salio halitoshi', en: 'Insufficient balance', fr: 'Solde insuffisant' },
  'partner.aboveBalance': {
    sw: 'Salio available ni {{v0}}.',
    en: 'Salio available ni {{v0}}.',
    fr: 'Le solde disponible est de {{v0}}.',
  },
  'partner.requestApproved': {
    sw: 'Ombi lako la kutoa {{v0}} limeidhinishwa na malipo yanashughulikiwa.',
    en: 'Your request to withdraw {{v0}} was approved and the payout is processing.',
    fr: 'Votre demande de retrait de {{v0}} est approuvée et le versement est en cours.',
  },
  'partner.withdrawalError': { sw: 'Tatizo la Kutoa Pesa', en: 'Withdrawal Error', fr: 'Erreur de retrait' },
  'partner.requestFailed': {
    sw: 'Imeshindikana kutuma ombi la kutoa pesa.',
    en: 'Could not send the withdrawal request.',
    fr: 'Impossible d’envoyer la demande de retrait.',
  },

  // Earning and withdrawal cards
  'earnings.amount': { sw: 'Kiasi', en: 'Amount', fr: 'Montant' },
  'earnings.state.pending': {
    sw: 'Muamala unasubiri kukamilika',
    en: 'Transaction is waiting for completion',
    fr: 'La transaction n’est pas encore terminée',
  },
  'earnings.state.available': {
    sw: 'Mapato yanapatikana',
    en: 'Earnings available',
    fr: 'Gains disponibles',
  },
  'earnings.state.processing': {
    sw: 'Malipo yanashughulikiwa',
    en: 'Payment is processing',
    fr: 'Paiement en cours',
  },
  'earnings.state.failed': { sw: 'Malipo yameshindikana', en: 'Payment failed', fr: 'Échec du paiement' },
  'earnings.state.reversed': { sw: 'Malipo yamerudishwa', en: 'Payment reversed', fr: 'Paiement annulé' },
  'earnings.state.held': { sw: 'Mapato yamezuiliwa', en: 'Earnings are on hold', fr: 'Gains en attente' },
  'earnings.state.cancelled': { sw: 'Mapato yameghairiwa', en: 'Earnings cancelled', fr: 'Gains annulés' },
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
  'payout.onlyTanzanian': {
    sw: 'Malipo ya simu hutumwa kwa namba za Tanzania pekee. Kama huna, chagua akaunti ya benki.',
    en: 'Payouts to phones go to Tanzanian numbers only. If you have none, choose a bank account.',
    fr: 'Les versements sur téléphone ne vont qu’à des numéros tanzaniens. Si vous n’en avez pas, choisissez un compte bancaire.',
  },
  'payout.holderAndBank': {
    sw: 'Jina la Mwenye Akaunti na la Benki',
    en: 'Names of Account Holder and Bank',
    fr: 'Noms du titulaire et de la banque',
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
