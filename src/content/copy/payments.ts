import type { CopyTexts } from '../copyCatalogue';

/** Reviewing a transaction and paying for it. */
export const copy = {
  // Review screen and transaction summary
  'lit.3527e05194': { sw: 'Hakuna muamala', en: 'No transaction', fr: 'Aucune transaction' },
  'lit.a5d78b9c8a': {
    sw: 'Tafadhali anzisha muamala kwanza.',
    en: 'Please start a transaction first.',
    fr: 'Veuillez d’abord démarrer une transaction.',
  },
  'res.62c578eaaf4b': { sw: 'Eneo halisi', en: 'Actual location', fr: 'Lieu physique' },

  // Back at the payment screen while the money is on its way
  'payment.underWay.title': {
    sw: 'Malipo yanaendelea',
    en: 'Your payment is under way',
    fr: 'Votre paiement est en cours',
  },
  'payment.underWay.message': {
    sw: 'Ombi la malipo limeshatumwa. Lithibitishe kwenye simu yako; usilipe tena.',
    en: 'The payment request has been sent. Confirm it on your phone; do not pay again.',
    fr: 'La demande de paiement a été envoyée. Confirmez-la sur votre téléphone ; ne payez pas à nouveau.',
  },
  'payment.underWay.unsent': {
    sw: 'Kama simu yako imeomba PIN, ombi limefika: usilipe tena. Kama bado, litatumwa lenyewe ukifuatilia malipo.',
    en: 'If your phone has asked for your PIN, the request has arrived: do not pay again. If not, it goes out by itself while you follow the payment.',
    fr: 'Si votre téléphone a demandé votre code PIN, la demande est arrivée : ne payez pas à nouveau. Sinon, elle partira d’elle-même si vous suivez le paiement.',
  },
  'payment.willBeSentTo': {
    sw: 'Ombi litatumwa kwa {{phone}}.',
    en: 'The request will be sent to {{phone}}.',
    fr: 'La demande sera envoyée au {{phone}}.',
  },
  'payment.sellersPhone': {
    sw: 'Kama hiyo ni namba ya muuzaji, usilipe hivi: ukirudishiwa pesa, zinaweza kwenda kwake.',
    en: 'If that is the seller’s number, do not pay this way: a refund could go to them.',
    fr: 'Si c’est le numéro du vendeur, ne payez pas ainsi : un remboursement pourrait lui revenir.',
  },
  'payment.sentTo': {
    sw: 'Ombi limetumwa kwa {{phone}}. Kama namba si sahihi, subiri ombi liishe muda, kisha ulipe upya.',
    en: 'The request was sent to {{phone}}. If that number is wrong, wait until the request expires, then pay again.',
    fr: 'La demande a été envoyée au {{phone}}. Si ce numéro est faux, attendez qu’elle expire, puis payez à nouveau.',
  },
  'payment.unsent': {
    sw: 'Hakuna mtandao kwa sasa. Kama simu yako imeomba PIN, ombi limefika. Kama bado, litatumwa lenyewe ukibaki hapa.',
    en: 'There is no network right now. If your phone has asked for your PIN, the request has arrived. If not, it goes out by itself if you stay here.',
    fr: 'Il n’y a pas de réseau pour le moment. Si votre téléphone a demandé votre code PIN, la demande est arrivée. Sinon, elle partira d’elle-même si vous restez ici.',
  },
  'payment.askedFor': {
    sw: 'Ombi la {{sum}} liko kwenye simu yako kwa muamala uliouandika mwanzo. Lithibitishe, au subiri liishe muda kabla ya kubadili muamala.',
    en: 'Your phone is asking you to pay {{sum}} for the transaction as you first wrote it. Confirm, or wait until the request expires before you change the transaction.',
    fr: 'Votre téléphone vous demande de payer {{sum}} pour la transaction telle que vous l’aviez saisie au départ. Confirmez, ou attendez que la demande expire avant de modifier la transaction.',
  },
  'payment.underWay.follow': { sw: 'FUATILIA MALIPO', en: 'FOLLOW THE PAYMENT', fr: 'SUIVRE LE PAIEMENT' },

  // The same goods, in another transaction
  'payment.elsewhere.message': {
    sw: '“{{product}}”: tayari umeilipia, au malipo yake yanaendelea, katika muamala mwingine.',
    en: '“{{product}}” has been paid for, or is being paid for, in another of your transactions.',
    fr: '« {{product}} » est déjà payé, ou en cours de paiement, dans une autre de vos transactions.',
  },
  'payment.elsewhere.open': {
    sw: 'FUNGUA MUAMALA HUO',
    en: 'OPEN THAT TRANSACTION',
    fr: 'OUVRIR CETTE TRANSACTION',
  },
  'payment.elsewhere.buyAnother': {
    sw: 'NUNUA NYINGINE',
    en: 'BUY ANOTHER ONE',
    fr: 'EN ACHETER UN AUTRE',
  },

  // What checking again has found
  'payment.stillWaiting': {
    sw: 'Saa {{time}}: malipo bado hayajathibitishwa.',
    en: '{{time}}: the payment is not confirmed yet.',
    fr: '{{time}} : le paiement n’est pas encore confirmé.',
  },
  'payment.promotionBegun': {
    sw: 'Tangazo limeanza. Bidhaa yako sasa inaonekana mbele ya nyingine.',
    en: 'The promotion has begun. Your product is now shown ahead of others.',
    fr: 'La promotion a commencé. Votre produit apparaît désormais avant les autres.',
  },
  'payment.tellWhere': {
    sw: 'Mwandikie mahali pa kukuletea mzigo. Usipotumwa kufikia {{time}}, unaweza kuomba urudishiwe pesa.',
    en: 'Tell them where to deliver. If nothing is sent by {{time}}, you can ask for a refund.',
    fr: 'Indiquez-lui où vous livrer. Sans envoi d’ici le {{time}}, vous pourrez demander un remboursement.',
  },
  'payment.notStarted.title': {
    sw: 'Malipo hayakuanza',
    en: 'No payment was started',
    fr: 'Aucun paiement n’a commencé',
  },
  'payment.notStarted.message': {
    sw: 'Ombi lako halikufika, na hakuna pesa iliyokatwa. Chagua njia ya malipo ulipe tena.',
    en: 'Your request did not arrive, and no money was taken. Choose how to pay and try again.',
    fr: 'Votre demande n’est pas arrivée et aucun montant n’a été débité. Choisissez un moyen de paiement et réessayez.',
  },

  // Payment screen
  'tpl.84b6a2fa16': { sw: 'LIPA {{v0}} {{v1}}', en: 'PAY {{v0}} {{v1}}', fr: 'PAYER {{v0}} {{v1}}' },
  'lit.e3e424e9ee': {
    sw: 'Malipo hayajawa tayari',
    en: 'Payment is not ready',
    fr: 'Le paiement n’est pas prêt',
  },
  'lit.3b6f5d4af9': {
    sw: 'Tafadhali chagua nchi unakolipia.',
    en: 'Please choose the country you are paying from.',
    fr: 'Veuillez choisir le pays depuis lequel vous payez.',
  },
  'payment.ownCountryMissing': {
    sw: 'Nchi yako haipo kwenye orodha. Chagua nchi ambako una namba ya simu au akaunti.',
    en: 'Your country is not in the list. Choose one where you have a phone number or an account.',
    fr: 'Votre pays n’est pas dans la liste. Choisissez-en un où vous avez un numéro de téléphone ou un compte.',
  },
  'lit.f73bc0ba05': { sw: 'Chagua nchi', en: 'Choose country', fr: 'Choisir le pays' },
  'lit.644a9eb93b': {
    sw: 'Tafadhali chagua njia ya malipo.',
    en: 'Please choose a payment method.',
    fr: 'Veuillez choisir un moyen de paiement.',
  },
  'lit.7bbfa6060d': {
    sw: 'Chagua Njia ya Malipo',
    en: 'Choose Payment Method',
    fr: 'Choisir le moyen de paiement',
  },
  'lit.38e781fd02': {
    sw: 'Tafadhali andika namba sahihi ya simu.',
    en: 'Please enter a valid phone number.',
    fr: 'Veuillez saisir un numéro de téléphone valide.',
  },
  'lit.c9d3340926': { sw: 'Namba Si Sahihi', en: 'Invalid Number', fr: 'Numéro non valide' },
  'lit.39c2c17ee8': { sw: 'Thibitisha malipo', en: 'Confirm payment', fr: 'Confirmer le paiement' },
  'lit.a382061673': { sw: 'Endelea Kulipa', en: 'Continue to Pay', fr: 'Continuer vers le paiement' },
  'lit.b5689b9287': {
    sw: 'Baada ya kuendelea, utapokea ombi la kuthibitisha malipo kwenye simu yako.',
    en: 'After continuing, you will receive a payment confirmation request on your phone.',
    fr: 'Après avoir continué, vous recevrez une demande de confirmation du paiement sur votre téléphone.',
  },
  'tpl.f8e57da001': {
    sw: '{{v0}}\n\nJumla: {{v1}} {{v2}}',
    en: '{{v0}}\n\nTotal: {{v1}} {{v2}}',
    fr: '{{v0}}\n\nTotal : {{v1}} {{v2}}',
  },
  'lit.ccc6881a4d': {
    sw: 'Malipo hayajaanza',
    en: 'Payment has not started',
    fr: 'Le paiement n’a pas démarré',
  },

  // Payment success
  'lit.3ec85c16b5': {
    sw: 'Malipo yako yamelindwa',
    en: 'Your payment is protected',
    fr: 'Votre paiement est protégé',
  },
  'lit.3fbea44e38': {
    sw: 'Muamala wako upo salama; subiri muuzaji afanye delivery.',
    en: 'Your transaction is protected; wait for the seller to complete delivery.',
    fr: 'Votre transaction est protégée ; attendez que le vendeur effectue la livraison.',
  },
} satisfies CopyTexts;
