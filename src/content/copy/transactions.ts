import type { CopyTexts } from '../copyCatalogue';

/** Protected transactions: creating, following and receiving them, and their receipts. */
export const copy = {
  'lang.receipt.fees': { sw: 'Ada', en: 'Fees', fr: 'Frais' },
  'lang.receipt.netPaid': { sw: 'Kiasi Halisi Kilicholipwa', en: 'Net Paid', fr: 'Net payé' },
  'lang.receipt.receiptUpper': { sw: 'RISITI', en: 'RECEIPT', fr: 'REÇU' },
  'lang.receipt.view': { sw: 'ANGALIA RISITI', en: 'VIEW RECEIPT', fr: 'VOIR LE REÇU' },

  // Pricing configuration and quotes
  'lit.3df94e03a4': {
    sw: 'Vumaro ni BURE katika kipindi cha uzinduzi.',
    en: 'Vumaro is FREE during the launch period.',
    fr: 'Vumaro est GRATUIT pendant la période de lancement.',
  },
  'lit.b4d4d5c592': { sw: 'Ofa ya Uzinduzi', en: 'Launch Offer', fr: 'Offre de lancement' },

  // Create transaction screen
  'transactions.wayToShop': {
    sw: 'Unataka kuuza bidhaa kwa watu wote? Fungua duka: {{way}}.',
    en: 'Do you want to sell to everybody? Open a shop: {{way}}.',
    fr: 'Vous voulez vendre à tout le monde ? Ouvrez une boutique : {{way}}.',
  },
  'transactions.otherPrice': {
    sw: 'Mmekubaliana bei au idadi nyingine? Andika muamala mwenyewe.',
    en: 'Agreed on another price or number? Type the deal yourself.',
    fr: 'Un autre prix ou une autre quantité ? Saisissez la transaction vous-même.',
  },
  'lit.09bad3f62f': { sw: 'LEO', en: 'TODAY', fr: 'AUJOURD’HUI' },
  'lit.f96c7445c9': { sw: 'KESHO', en: 'TOMORROW', fr: 'DEMAIN' },
  'lit.4cca265548': { sw: 'SIKU 2', en: '2 DAYS', fr: '2 JOURS' },
  'lit.bf0f228608': { sw: 'SIKU 3', en: '3 DAYS', fr: '3 JOURS' },
  'lit.c7d4078208': { sw: 'SIKU 5', en: '5 DAYS', fr: '5 JOURS' },
  'lit.2ddd3cf0fd': {
    sw: 'CHAGUA IDADI NYINGINE',
    en: 'CHOOSE ANOTHER NUMBER',
    fr: 'CHOISIR UN AUTRE NOMBRE',
  },
  'lit.cfaf50ac37': { sw: 'Leo', en: 'Today', fr: 'Aujourd’hui' },
  'res.7926475e68a0': { sw: 'Siku {{v0}}', en: '{{v0}} days', fr: '{{v0}} jours' },
  'res.c5c3bad0e61c': { sw: 'Siku 1', en: '1 day', fr: '1 jour' },
  'deep.41fdcf5981ef': {
    sw: 'Tafadhali ingia kwenye akaunti yako kwanza.',
    en: 'Please sign in to your account first.',
    fr: 'Veuillez d’abord vous connecter à votre compte.',
  },
  'lit.2c57cd1876': {
    sw: 'Huduma hii haipatikani kwa sasa. Tafadhali jaribu tena baadaye.',
    en: 'This service is currently unavailable. Please try again later.',
    fr: 'Ce service est actuellement indisponible. Veuillez réessayer plus tard.',
  },
  'lit.ec4ca53f04': { sw: 'Huduma haipatikani', en: 'Service unavailable', fr: 'Service indisponible' },
  'lit.113ab35b4a': {
    sw: 'Tafadhali ingia tena.',
    en: 'Please sign in again.',
    fr: 'Veuillez vous reconnecter.',
  },
  'lit.c5f32b84e2': { sw: 'Tatizo la Session', en: 'Session Error', fr: 'Erreur de session' },
  'deep.4bd318c811dd': {
    sw: 'Tafadhali andika jina la huduma.',
    en: 'Please enter the service name.',
    fr: 'Veuillez saisir le nom du service.',
  },
  'deep.5d6413ddf3a1': {
    sw: 'Tafadhali andika jina la bidhaa.',
    en: 'Please enter the product name.',
    fr: 'Veuillez saisir le nom du produit.',
  },
  'deep.86f2847f75fc': { sw: 'Huduma inahitajika', en: 'Service is required', fr: 'Service obligatoire' },
  'deep.e38031e4c67f': { sw: 'Bidhaa inahitajika', en: 'Product is required', fr: 'Produit obligatoire' },
  'lit.2799d0e84f': { sw: 'Kiasi si sahihi', en: 'Invalid amount', fr: 'Montant non valide' },
  'lit.9f88922c17': {
    sw: 'Tafadhali andika kiasi sahihi cha muamala.',
    en: 'Please enter a valid transaction amount.',
    fr: 'Veuillez saisir un montant de transaction valide.',
  },
  'deep.c9bc6080c08f': { sw: 'Muuzaji anahitajika', en: 'Seller is required', fr: 'Vendeur obligatoire' },
  'deep.e61cd4295503': {
    sw: 'Mtoa huduma anahitajika',
    en: 'Service provider is required',
    fr: 'Prestataire obligatoire',
  },
  'lit.ed09b7d0dc': {
    sw: 'Tafadhali tafuta na uchague mtumiaji aliyesajiliwa.',
    en: 'Please search for and choose a registered user.',
    fr: 'Veuillez rechercher et choisir un utilisateur inscrit.',
  },
  'transaction.ownGoods': {
    sw: 'Unaiuza wewe mwenyewe, kwa hiyo huwezi kuinunua.',
    en: 'You sell this yourself, so you cannot buy it.',
    fr: 'C’est vous qui le vendez : vous ne pouvez pas l’acheter.',
  },
  'lit.3c30524b18': {
    sw: 'Andika maelezo ya huduma yenye angalau herufi 10.',
    en: 'Enter a service description with at least 10 characters.',
    fr: 'Saisissez une description du service d’au moins 10 caractères.',
  },
  'lit.dcf54f2130': {
    sw: 'Andika eneo ambalo huduma itafanyika.',
    en: 'Enter the location where the service will be performed.',
    fr: 'Saisissez le lieu où le service sera réalisé.',
  },
  'lit.eb161f851f': { sw: 'Eneo linahitajika', en: 'Location is required', fr: 'Lieu obligatoire' },
  'lit.a595513d2d': {
    sw: 'Muda wa kukamilisha unahitajika',
    en: 'Completion time is required',
    fr: 'Délai d’achèvement obligatoire',
  },
  'lit.ae95d2affb': {
    sw: 'Chagua huduma itachukua muda gani kukamilika.',
    en: 'Choose how long the service will take to complete.',
    fr: 'Choisissez le temps nécessaire pour terminer le service.',
  },
  'lit.51488f419d': {
    sw: 'Chagua muda wa kukamilisha kuanzia leo na kuendelea.',
    en: 'Choose a completion time starting from today onward.',
    fr: 'Choisissez un délai d’achèvement à partir d’aujourd’hui.',
  },
  'lit.66ea55ddd3': { sw: 'Muda si sahihi', en: 'Invalid duration', fr: 'Durée non valide' },
  'deep.cac884992162': {
    sw: 'Ubadilishaji wa sarafu haujawa tayari. Tafadhali jaribu tena.',
    en: 'Currency conversion is not ready. Please try again.',
    fr: 'La conversion de devise n’est pas prête. Veuillez réessayer.',
  },
  'deep.4caeab50550b': {
    sw: 'Imeshindwa kuanzisha muamala.',
    en: 'Could not start the transaction.',
    fr: 'Impossible de démarrer la transaction.',
  },
  'lit.ea784d425d': { sw: 'Tatizo la Muamala', en: 'Transaction Error', fr: 'Erreur de transaction' },
  'lit.0eb24a5d18': {
    sw: 'Chagua muamala wa bidhaa',
    en: 'Choose a product transaction',
    fr: 'Choisir une transaction de produit',
  },
  'lit.498fef7a89': {
    sw: 'Chagua muamala wa huduma',
    en: 'Choose a service transaction',
    fr: 'Choisir une transaction de service',
  },
  'lit.4d893a00ed': { sw: 'RUDI DASHBOARD', en: 'BACK TO DASHBOARD', fr: 'RETOUR AU TABLEAU DE BORD' },
  'deep.bd3598688131': { sw: 'Idadi si sahihi', en: 'Invalid quantity', fr: 'Quantité non valide' },
  'lit.8aa5a8c369': {
    sw: 'Chagua muda wa kukamilisha huduma',
    en: 'Choose the service completion time',
    fr: 'Choisir le délai d’achèvement du service',
  },
  'lit.df2dee36cd': {
    sw: 'CHAGUA IDADI YA SIKU',
    en: 'CHOOSE NUMBER OF DAYS',
    fr: 'CHOISIR LE NOMBRE DE JOURS',
  },
  'lit.ea518a8efc': { sw: 'CHAGUA MUDA', en: 'CHOOSE DURATION', fr: 'CHOISIR LA DURÉE' },
  'res.26c8240ca455': {
    sw: 'Andika idadi ya siku kati ya 1 na 365.',
    en: 'Enter a number of days between 1 and 365.',
    fr: 'Saisissez un nombre de jours compris entre 1 et 365.',
  },

  // Deadline rules
  'deadline.disputeOpen': { sw: 'Dispute ipo wazi.', en: 'Dispute ipo wazi.', fr: 'Dispute ipo wazi.' },
  'deadline.sellerDeadlineMissing': {
    sw: 'Seller deadline haijawekwa.',
    en: 'Seller deadline haijawekwa.',
    fr: 'Seller deadline haijawekwa.',
  },
  'deadline.deliveryTimeMissing': {
    sw: 'Expected delivery time haijawekwa.',
    en: 'Expected delivery time haijawekwa.',
    fr: 'Expected delivery time haijawekwa.',
  },
  'deep.7694638ac27d': {
    sw: 'Muamala umefungwa.',
    en: 'Transaction is closed.',
    fr: 'La transaction est clôturée.',
  },
  'deep.fb91aab8a2e4': {
    sw: 'Muda wa mwisho wa kukamilisha huduma haujawekwa.',
    en: 'Service completion deadline is not set.',
    fr: 'La date limite d’achèvement du service n’est pas définie.',
  },
  'deep.ff088e8fda83': {
    sw: 'Muda wa mwisho wa kukamilisha huduma umepita. Mteja anaweza kufungua dispute; hakuna refund ya moja kwa moja.',
    en: 'The service completion deadline has passed. The customer can open a dispute; there is no automatic refund.',
    fr: 'La date limite d’achèvement du service est dépassée. Le client peut ouvrir un litige ; il n’y a pas de remboursement automatique.',
  },
  'deep.892d6b4c1968': {
    sw: 'Mtoa huduma bado ana muda wa kukamilisha kazi.',
    en: 'The service provider still has time to complete the work.',
    fr: 'Le prestataire a encore le temps de terminer le travail.',
  },
  'deep.9809b5d98fce': {
    sw: 'Mteja anaweza kukagua kazi, kuikubali au kufungua dispute.',
    en: 'The customer can review the work, accept it or open a dispute.',
    fr: 'Le client peut vérifier le travail, l’accepter ou ouvrir un litige.',
  },
  'deep.8857343711af': {
    sw: 'Muda wa mteja kukagua umepita. Pande zote mbili zinaweza kutumia mfumo wa dispute; hakuna payout inayotolewa kwa timer.',
    en: 'The customer review period has passed. Both sides can use the dispute flow; there is no timer-based payout.',
    fr: 'Le délai de vérification du client est dépassé. Les deux parties peuvent passer par la procédure de litige ; aucun versement n’est déclenché par un minuteur.',
  },
  'deep.7fef4e6eadca': {
    sw: 'Mteja anaweza kukubali kazi au kufungua dispute.',
    en: 'The customer can accept the work or open a dispute.',
    fr: 'Le client peut accepter le travail ou ouvrir un litige.',
  },
  'deep.5adfc4400ce0': {
    sw: 'Muuzaji hakuthibitisha delivery kwa wakati. Mnunuzi anaweza kuomba refund.',
    en: 'Seller did not confirm delivery in time. Buyer can request a refund.',
    fr: 'Le vendeur n’a pas confirmé la livraison à temps. L’acheteur peut demander un remboursement.',
  },
  'deadline.agentComing': {
    sw: 'Muda wa kutuma umeisha, lakini agent yuko njiani kuchukua mzigo.',
    en: 'The time to send is over, but an agent is on the way to fetch the parcel.',
    fr: 'Le délai d’envoi est dépassé, mais un agent va chercher le colis.',
  },
  'deep.fda59fba6db0': {
    sw: 'Muuzaji bado ana muda wa kuthibitisha delivery.',
    en: 'Seller still has time to confirm delivery.',
    fr: 'Le vendeur a encore le temps de confirmer la livraison.',
  },
  'deep.4a3373087ec5': {
    sw: 'Hakuna hatua inayohitajika.',
    en: 'No action is required.',
    fr: 'Aucune action n’est requise.',
  },
  'res.755b270616e5': {
    sw: 'Muda uliotarajiwa wa delivery bado haujapita.',
    en: 'The expected delivery time has not passed yet.',
    fr: 'Le délai de livraison prévu n’est pas encore dépassé.',
  },
  'deep.567a98351e79': {
    sw: 'Muda uliotarajiwa wa delivery umepita. Mnunuzi anaweza kuripoti tatizo.',
    en: 'Expected delivery time has passed. Buyer can report a problem.',
    fr: 'Le délai de livraison prévu est dépassé. L’acheteur peut signaler un problème.',
  },
  'deep.fca7241e4b40': {
    sw: 'Muda wa ziada wa mnunuzi kuthibitisha umepita. Mnunuzi anaweza kufungua dispute na muuzaji anaweza kuomba malipo yaachiliwe.',
    en: 'Buyer confirmation grace period has passed. Buyer can open a dispute and seller can request payment release.',
    fr: 'Le délai de grâce pour la confirmation de l’acheteur est dépassé. L’acheteur peut ouvrir un litige et le vendeur peut demander le déblocage du paiement.',
  },
  'deep.a355c0208c40': {
    sw: 'Muda uliotarajiwa wa delivery umepita. Mnunuzi anaweza kuripoti tatizo; muuzaji bado anasubiri muda wa ziada wa uthibitisho.',
    en: 'Expected delivery time has passed. Buyer can report a problem; seller is still waiting for the confirmation grace period.',
    fr: 'Le délai de livraison prévu est dépassé. L’acheteur peut signaler un problème ; le vendeur attend encore la fin du délai de grâce pour la confirmation.',
  },
  'deep.00fbfe047734': { sw: 'Muda umeisha', en: 'Time expired', fr: 'Délai expiré' },

  // Buyer shipment and seller payout release
  'lit.2d5834bf7d': { sw: 'Thibitisha kupokea', en: 'Confirm receipt', fr: 'Confirmer la réception' },
  'lit.bde92b1a77': {
    sw: 'Thibitisha tu baada ya kupokea na kukagua bidhaa au huduma.',
    en: 'Confirm only after receiving and checking the product or service.',
    fr: 'Confirmez uniquement après avoir reçu et vérifié le produit ou le service.',
  },
  'deep.d3927fcf793e': {
    sw: 'Malipo ya muuzaji hayajakamilika. Mfumo umehifadhi muamala kwa ukaguzi salama.',
    en: 'Seller payment is incomplete. The system saved the transaction for safe review.',
    fr: 'Le paiement du vendeur est incomplet. Le système a enregistré la transaction pour une vérification sécurisée.',
  },
  'lit.778a3cd446': {
    sw: 'Uthibitisho haujahifadhiwa',
    en: 'Confirmation was not saved',
    fr: 'La confirmation n’a pas été enregistrée',
  },
  'lit.6bf9b21da8': {
    sw: 'Muamala umethibitishwa. Malipo ya muuzaji yataendelea baada ya ukaguzi wa mfumo; taarifa zote zimehifadhiwa salama.',
    en: 'The transaction has been confirmed. Seller payment will continue after system review; all information has been stored securely.',
    fr: 'La transaction a été confirmée. Le paiement du vendeur se poursuivra après la vérification du système ; toutes les informations ont été enregistrées en toute sécurité.',
  },
  'lit.794000b21d': {
    sw: 'Malipo yamesitishwa kwa muda',
    en: 'Payments are temporarily paused',
    fr: 'Les paiements sont temporairement suspendus',
  },
  'lit.228bb31ed1': { sw: 'Malipo yanaendelea', en: 'Payment in progress', fr: 'Paiement en cours' },
  'lit.8b7db34ec3': {
    sw: 'ClickPesa bado inashughulikia payout ya muuzaji. Muamala utakamilika wenyewe baada ya mtoa huduma za malipo kuthibitisha.',
    en: 'ClickPesa is still processing the seller payout. The transaction will complete automatically after provider confirmation.',
    fr: 'ClickPesa traite encore le versement au vendeur. La transaction se terminera automatiquement après la confirmation du prestataire de paiement.',
  },
  'deep.3839ac0786b6': {
    sw: 'Imeshindwa kuthibitisha kupokea.',
    en: 'Could not confirm receipt.',
    fr: 'Impossible de confirmer la réception.',
  },

  // Where a transaction stands, in a word or two
  'transaction.state.draft': { sw: 'Rasimu', en: 'Draft', fr: 'Brouillon' },
  'transaction.state.waiting': {
    sw: 'Inasubiri malipo',
    en: 'Waiting for payment',
    fr: 'En attente du paiement',
  },
  'transaction.state.paymentFailed': {
    sw: 'Malipo yameshindikana',
    en: 'Payment failed',
    fr: 'Échec du paiement',
  },
  'transaction.state.paymentSecured': {
    sw: 'Malipo yamelindwa',
    en: 'Payment secured',
    fr: 'Paiement protégé',
  },
  'transaction.state.shipped': { sw: 'Imetumwa', en: 'Shipped', fr: 'Expédié' },
  'transaction.state.toConfirm': {
    sw: 'Inasubiri uthibitisho',
    en: 'Awaiting confirmation',
    fr: 'En attente de confirmation',
  },
  'transaction.state.release': { sw: 'Payout inaendelea', en: 'Payout under way', fr: 'Versement en cours' },
  'transaction.state.toPayOut': {
    sw: 'Inasubiri taarifa zako',
    en: 'Waiting for your details',
    fr: 'En attente de vos coordonnées',
  },
  'transaction.state.completed': { sw: 'Imekamilika', en: 'Completed', fr: 'Terminé' },
  'transaction.state.cancelled': { sw: 'Imeghairiwa', en: 'Cancelled', fr: 'Annulé' },
  'transaction.state.refunded': { sw: 'Pesa zimerudishwa', en: 'Refunded', fr: 'Remboursé' },
  'transaction.refunded': {
    sw: 'Pesa zote alizolipa mnunuzi zimerudi kwake.',
    en: 'The buyer got back everything they paid.',
    fr: 'L’acheteur a récupéré tout ce qu’il avait payé.',
  },
  'transaction.refundedToYou': {
    sw: 'Pesa zote ulizolipa zimerudi kwako.',
    en: 'You got back everything you paid.',
    fr: 'Vous avez récupéré tout ce que vous aviez payé.',
  },
  'transaction.state.disputed': { sw: 'Ina malalamiko', en: 'In dispute', fr: 'En litige' },
  'transaction.state.payoutFailed': {
    sw: 'Payout haijakamilika',
    en: 'Payout not completed',
    fr: 'Versement non effectué',
  },

  // Below the promise that the seller is paid last, for what is opened in the app
  'transaction.paidAfterSevenDays': {
    sw: 'Usiposema lolote, atalipwa siku 7 baada ya malipo yako.',
    en: 'If you say nothing, the seller is paid 7 days after your payment.',
    fr: 'Sans réponse de votre part, il est payé 7 jours après votre paiement.',
  },

  // Back at the payment of a transaction that has been paid
  'transaction.alreadyPaid': {
    sw: 'Muamala huu umeshalipwa. Usilipe tena.',
    en: 'This transaction has been paid. Do not pay again.',
    fr: 'Cette transaction est déjà payée. Ne payez pas à nouveau.',
  },

  // Rating the other party
  'rating.stars': { sw: 'Nyota {{count}}', en: 'Stars: {{count}}', fr: 'Étoiles : {{count}}' },
  'rating.alreadyGiven': {
    sw: 'Umeshatoa maoni kwa muamala huu.',
    en: 'You have already rated this transaction.',
    fr: 'Vous avez déjà évalué cette transaction.',
  },

  // Activity screen
  'lit.1b81bdebfb': { sw: 'Siku 7 zilizopita', en: 'Last 7 days', fr: '7 derniers jours' },
  'lit.b30812446b': { sw: 'Siku 30 zilizopita', en: 'Last 30 days', fr: '30 derniers jours' },
  'deep.03b1a3bea102': {
    sw: 'MIAMALA ILIYOKAMILIKA',
    en: 'COMPLETED TRANSACTIONS',
    fr: 'Transactions finies',
  },
  'deep.cb3713a9ba3c': {
    sw: 'MIAMALA INAYOENDELEA',
    en: 'ONGOING TRANSACTIONS',
    fr: 'Transactions en cours',
  },
  'deep.4dc462ad5767': { sw: 'MIAMALA YANGU', en: 'MY TRANSACTIONS', fr: 'Mes transactions' },
  'lit.63d55e50dd': { sw: 'MAALUM', en: 'SPECIAL', fr: 'SPÉCIAL' },
  'lit.9680509283': { sw: 'SIKU', en: 'DAY', fr: 'JOUR' },
  'lit.9927dcf094': { sw: 'WIKI', en: 'WEEK', fr: 'SEMAINE' },
  'lit.b3e7afb174': { sw: 'MWEZI', en: 'MONTH', fr: 'MOIS' },
  'deep.640976cee2af': { sw: 'HUDUMA • {{v0}}', en: 'SERVICE • {{v0}}', fr: 'SERVICE • {{v0}}' },
  'lit.ba73f19d0b': { sw: 'Muamala', en: 'Transaction', fr: 'Transaction' },
  'lit.e665e447c4': { sw: 'TZS', en: 'TZS', fr: 'TZS' },
  'res.53f600eb21a7': {
    sw: 'Weka tarehe zote kwa muundo DD/MM/YYYY.',
    en: 'Enter all dates in DD/MM/YYYY format.',
    fr: 'Saisissez toutes les dates au format JJ/MM/AAAA.',
  },
  'deep.ca76640ccf48': {
    sw: 'Tarehe ya kuanza haiwezi kuwa baada ya tarehe ya mwisho.',
    en: 'The start date cannot be after the end date.',
    fr: 'La date de début ne peut pas être postérieure à la date de fin.',
  },
  'tpl.ff3e532536': { sw: '{{v0}} — {{v1}}', en: '{{v0}} — {{v1}}', fr: '{{v0}} — {{v1}}' },

  // Receipt modal
  'lang.receipt.number': { sw: 'Namba ya Risiti', en: 'Receipt No.', fr: 'N° de reçu' },
  'lang.receipt.transactionId': { sw: 'Namba ya Muamala', en: 'Transaction ID', fr: 'ID de transaction' },
  'lang.receipt.dateTime': { sw: 'Tarehe / Muda', en: 'Date / Time', fr: 'Date / Heure' },
  'lang.receipt.paidBy': { sw: 'Imelipwa na', en: 'Paid By', fr: 'Payé par' },
  'lang.receipt.paidTo': { sw: 'Imelipwa kwa', en: 'Paid To', fr: 'Payé à' },
  'lit.4999528efe': { sw: 'Njia', en: 'Method', fr: 'Méthode' },
  'lit.d42713493c': { sw: 'Ilikotumwa', en: 'Destination', fr: 'Destination' },
  'lit.db1c784524': { sw: 'Kumbukumbu', en: 'Reference', fr: 'Référence' },
  'lang.receipt.amountUpper': { sw: 'KIASI', en: 'AMOUNT', fr: 'MONTANT' },
  'lang.receipt.feesUpper': { sw: 'ADA', en: 'FEES', fr: 'FRAIS' },
  'lang.receipt.netPaidUpper': { sw: 'MALIPO HALISI', en: 'NET PAID', fr: 'NET PAYÉ' },
  'lang.receipt.totalPaid': { sw: 'JUMLA ILIYOLIPWA', en: 'TOTAL PAID', fr: 'TOTAL PAYÉ' },
  'lang.receipt.paymentTitle': { sw: 'RISITI YA MALIPO', en: 'PAYMENT RECEIPT', fr: 'REÇU DE PAIEMENT' },
  'lang.receipt.held': {
    sw: 'Imelipwa Vumaro, bado haijamfikia muuzaji.',
    en: 'Paid to Vumaro, not yet to the seller.',
    fr: 'Payé à Vumaro, pas encore au vendeur.',
  },
  'lang.receipt.sellersSee': {
    sw: 'Muuzaji huona kila mauzo kwenye Vumaro yake.',
    en: 'Sellers see each sale in their own Vumaro.',
    fr: 'Chaque vendeur voit ses ventes dans son propre Vumaro.',
  },
  'lang.receipt.payoutTitle': {
    sw: 'RISITI YA MALIPO YALIYOPOKELEWA',
    en: 'RECEIVED PAYMENT RECEIPT',
    fr: 'REÇU DE PAIEMENT ENCAISSÉ',
  },
  'lang.receipt.withdrawalTitle': {
    sw: 'RISITI YA KUTOA PESA',
    en: 'WITHDRAWAL RECEIPT',
    fr: 'REÇU DE RETRAIT',
  },

  // Transaction details and old routes
  'transaction.sellersWords': {
    sw: 'Maelezo ya muuzaji',
    en: 'Seller’s description',
    fr: 'Description du vendeur',
  },
  'deep.5084c8c2de1e': { sw: 'BIDHAA', en: 'PRODUCTS', fr: 'PRODUITS' },
  'deep.8c5ba26b6270': { sw: 'HUDUMA', en: 'SERVICES', fr: 'SERVICES' },
  'tpl.684268ee0e': { sw: 'Bei / {{v0}}', en: 'Price / {{v0}}', fr: 'Prix / {{v0}}' },
  'manual.remoteDigital': { sw: 'MBALI / DIGITAL', en: 'REMOTE / DIGITAL', fr: 'À DISTANCE / NUMÉRIQUE' },
  'res.7c8e3e7312be': {
    sw: 'Picha {{v0}} • {{v1}}',
    en: '{{v0}} images • {{v1}}',
    fr: '{{v0}} images • {{v1}}',
  },
  'manual.sellerSelfDelivery': {
    sw: 'DELIVERY YA MUUZAJI',
    en: 'SELLER DELIVERY',
    fr: 'LIVRAISON PAR LE VENDEUR',
  },
  'manual.vumaroAssisted': { sw: 'INASAIDIWA NA VUMARO', en: 'VUMARO ASSISTED', fr: 'ASSISTÉE PAR VUMARO' },
  'lit.2701e2e263': {
    sw: 'CHAT NA MTOA HUDUMA',
    en: 'CHAT WITH SERVICE PROVIDER',
    fr: 'DISCUTER AVEC LE PRESTATAIRE',
  },
  'manual.chatSeller': { sw: 'CHAT NA MUUZAJI', en: 'CHAT WITH SELLER', fr: 'DISCUTER AVEC LE VENDEUR' },
  'lit.5edefdf2d5': { sw: 'CHAT NA MTEJA', en: 'CHAT WITH CUSTOMER', fr: 'DISCUTER AVEC LE CLIENT' },
  'manual.chatBuyer': { sw: 'CHAT NA MNUNUZI', en: 'CHAT WITH BUYER', fr: 'DISCUTER AVEC L’ACHETEUR' },
  'manual.chatHistory': {
    sw: 'ANGALIA HISTORIA YA CHAT',
    en: 'VIEW CHAT HISTORY',
    fr: 'VOIR L’HISTORIQUE DU CHAT',
  },

  // Finding the other party
  'transaction.buyerPays': {
    sw: 'Hapa mnunuzi ndiye anayelipa. Ukiuza au kufanya kazi, mwambie mteja wako abonyeze {{v0}} kwenye simu yake na atafute {{v1}}.',
    en: 'Here the buyer pays. If you are selling or working, ask your customer to press {{v0}} on their phone and search for {{v1}}.',
    fr: 'Ici, c’est l’acheteur qui paie. Si vous vendez ou travaillez, votre client doit appuyer sur {{v0}} sur son téléphone et chercher {{v1}}.',
  },
  'transaction.registersFirst': {
    sw: 'Andika namba nzima. Kama bado hayuko Vumaro, mwambie ajisajili; ataonekana hapa.',
    en: 'Type the whole number. If they are not on Vumaro yet, ask them to register; they will then show up here.',
    fr: 'Saisissez le numéro entier. Si la personne n’est pas encore sur Vumaro, demandez-lui de s’inscrire : elle apparaîtra ici.',
  },

  // Transaction status badge
  'lit.c8aca3c1a6': { sw: 'Malipo Yanasubiri', en: 'Pending Payment', fr: 'Paiement en attente' },
  'lit.eaf5e99c99': { sw: 'Malipo Yamepokelewa', en: 'Payment Received', fr: 'Paiement reçu' },
  'lit.a2323c795f': {
    sw: 'Inasubiri Uthibitisho wa Mnunuzi',
    en: 'Waiting Buyer Confirmation',
    fr: 'En attente de confirmation de l’acheteur',
  },
  'final.22a970d2e5b1': { sw: 'Imekamilika', en: 'Completed', fr: 'Terminé' },
  'lit.a1bf92eff4': { sw: 'Imeghairiwa', en: 'Cancelled', fr: 'Annulé' },
  'lit.465681c687': { sw: 'Ina malalamiko', en: 'Has complaints', fr: 'Réclamation en cours' },
  'lit.d3437ac9da': { sw: 'Malipo Yameshindikana', en: 'Payment Failed', fr: 'Échec du paiement' },
} satisfies CopyTexts;
