import type { CopyTexts } from '../copyCatalogue';

/** Disputes, refund requests, payment claims and ratings. */
export const copy = {
  // Dispute service
  'res.7482a5763682': {
    sw: 'Ujumbe au attachment inahitajika.',
    en: 'A message or attachment is required.',
    fr: 'Un message ou une pièce jointe est obligatoire.',
  },
  'deep.13729200370a': {
    sw: 'Dispute haijapatikana.',
    en: 'Dispute was not found.',
    fr: 'Litige introuvable.',
  },
  'deep.6f653f888070': {
    sw: 'Dispute hii imefungwa baada ya uamuzi wa admin.',
    en: 'This dispute was closed after the admin decision.',
    fr: 'Ce litige a été fermé après la décision de l’admin.',
  },

  // Open dispute screen
  'lit.7e950d1f69': {
    sw: 'Rudi kwenye Activity, fungua muamala husika, kisha jaribu tena.',
    en: 'Return to Activity, open the relevant transaction, then try again.',
    fr: 'Retournez dans Activité, ouvrez la transaction concernée, puis réessayez.',
  },
  'lit.e2d37f6326': {
    sw: 'Muamala haujapatikana',
    en: 'Transaction not found',
    fr: 'Transaction introuvable',
  },
  'lit.f71e8cd4de': {
    sw: 'Taarifa za mnunuzi au muuzaji wa muamala huu hazijakamilika.',
    en: 'Buyer or seller information for this transaction is incomplete.',
    fr: 'Les informations sur l’acheteur ou le vendeur de cette transaction sont incomplètes.',
  },
  'lit.99df7dafc8': {
    sw: 'Dispute bado hairuhusiwi',
    en: 'Dispute is not allowed yet',
    fr: 'Le litige n’est pas encore autorisé',
  },
  'lit.4606a3e73e': {
    sw: 'Ombi la malipo bado haliruhusiwi',
    en: 'Payment request is not allowed yet',
    fr: 'La demande de paiement n’est pas encore autorisée',
  },
  'lit.f736ee05e8': { sw: 'Sababu inahitajika', en: 'Reason is required', fr: 'Le motif est obligatoire' },
  'lit.fe430e36c0': {
    sw: 'Tafadhali andika sababu ya dispute.',
    en: 'Please enter the reason for the dispute.',
    fr: 'Veuillez saisir le motif du litige.',
  },
  'deep.ca307e556fdb': {
    sw: 'Imeshindikana kufungua dispute. Jaribu tena.',
    en: 'Could not open the dispute. Try again.',
    fr: 'Impossible d’ouvrir le litige. Réessayez.',
  },
  'lit.f2650d85f4': { sw: 'Tatizo la Dispute', en: 'Dispute Error', fr: 'Erreur de litige' },
  'dispute.partiesOnly': {
    sw: 'Ni mnunuzi, muuzaji au Admin tu wanaoweza kufungua malalamiko ya muamala huu.',
    en: 'Only the buyer, the seller or an Admin can open a dispute about this transaction.',
    fr: 'Seuls l’acheteur, le vendeur ou un admin peuvent ouvrir un litige sur cette transaction.',
  },

  // Refund request screen
  'manual.refundReason': {
    sw: 'Ombi la refund: Muuzaji hajafanya delivery',
    en: 'Refund request: Seller has not delivered',
    fr: 'Demande de remboursement : le vendeur n’a pas livré',
  },
  'manual.notSet': { sw: 'Haijawekwa', en: 'Not set', fr: 'Non défini' },
  'lit.35d5fe2960': {
    sw: 'Muda wa muuzaji haujawekwa',
    en: 'Seller deadline is not set',
    fr: 'Le délai du vendeur n’est pas défini',
  },
  'lit.7e1a60c303': {
    sw: 'Muda wa muuzaji umekwisha',
    en: 'Seller deadline has expired',
    fr: 'Le délai du vendeur a expiré',
  },
  'tpl.2fcb9126d0': {
    sw: 'Muuzaji bado ana {{v0}}',
    en: 'The seller still has {{v0}}',
    fr: 'Il reste {{v0}} au vendeur',
  },
  'lit.a0751acf00': {
    sw: 'Rudi kwenye Activity na ufungue muamala husika.',
    en: 'Return to Activity and open the relevant transaction.',
    fr: 'Retournez dans Activité et ouvrez la transaction concernée.',
  },
  'lit.c3c702fc71': {
    sw: 'Mnunuzi wa muamala huu pekee ndiye anayeweza kutuma ombi la refund.',
    en: 'Only the buyer for this transaction can submit a refund request.',
    fr: 'Seul l’acheteur de cette transaction peut envoyer une demande de remboursement.',
  },
  'lit.e03c17f345': { sw: 'Hairuhusiwi', en: 'Not allowed', fr: 'Non autorisé' },
  'lit.c98ac5d92f': { sw: 'Delivery imethibitishwa', en: 'Delivery confirmed', fr: 'Livraison confirmée' },
  'lit.dd29ef7bae': {
    sw: 'Muuzaji ameshathibitisha kutuma. Tumia Ripoti Tatizo kwenye taarifa za mzigo badala ya kuomba refund.',
    en: 'The seller has already confirmed shipment. Use Report a Problem in the shipment details instead of requesting a refund.',
    fr: 'Le vendeur a déjà confirmé l’expédition. Utilisez Signaler un problème dans les détails de l’expédition au lieu de demander un remboursement.',
  },
  'lit.8729923416': {
    sw: 'Refund bado haipatikani',
    en: 'Refund is not available yet',
    fr: 'Le remboursement n’est pas encore disponible',
  },
  'lit.48f09c946b': {
    sw: 'Taarifa za mnunuzi au muuzaji hazijakamilika.',
    en: 'Buyer or seller information is incomplete.',
    fr: 'Les informations sur l’acheteur ou le vendeur sont incomplètes.',
  },
  'lit.c5fedfe50a': {
    sw: 'Eleza kwa kifupi kwa nini unaomba refund.',
    en: 'Briefly explain why you are requesting a refund.',
    fr: 'Expliquez brièvement pourquoi vous demandez un remboursement.',
  },
  'deep.cb680eb5c507': {
    sw: 'Imeshindikana kutuma ombi la refund. Jaribu tena.',
    en: 'Could not send the refund request. Try again.',
    fr: 'Impossible d’envoyer la demande de remboursement. Réessayez.',
  },
  'lit.1a90cb65b5': {
    sw: 'Tatizo la Ombi la Refund',
    en: 'Refund Request Error',
    fr: 'Erreur de demande de remboursement',
  },

  // Seller payment claim screen
  'manual.sellerReasonNotConfirmed': {
    sw: 'Mteja hajathibitisha kupokea',
    en: 'Customer has not confirmed receipt',
    fr: 'Le client n’a pas confirmé la réception',
  },
  'manual.sellerReasonSilent': {
    sw: 'Mteja hasemi chochote',
    en: 'Customer is not responding',
    fr: 'Le client ne répond pas',
  },
  'manual.sellerReasonRefuses': {
    sw: 'Mteja anakataa kuthibitisha',
    en: 'Customer refuses to confirm',
    fr: 'Le client refuse de confirmer',
  },
  'manual.otherReason': { sw: 'Sababu Nyingine', en: 'Other reason', fr: 'Autre motif' },
  'lit.fe0e93a144': {
    sw: 'Rudi kwenye Activity, fungua muamala uliouza, kisha jaribu tena.',
    en: 'Return to Activity, open the transaction you sold, then try again.',
    fr: 'Retournez dans Activité, ouvrez la vente concernée, puis réessayez.',
  },
  'lit.34dc16d0a8': {
    sw: 'Huna ruhusa',
    en: 'You do not have permission',
    fr: 'Vous n’avez pas l’autorisation',
  },
  'lit.50700ee8b1': {
    sw: 'Muuzaji wa muamala huu pekee ndiye anayeweza kufungua malalamiko haya.',
    en: 'Only the seller for this transaction can open this complaint.',
    fr: 'Seul le vendeur de cette transaction peut ouvrir cette réclamation.',
  },
  'lit.270ffc43c8': { sw: 'Chagua Sababu', en: 'Choose Reason', fr: 'Choisir un motif' },
  'lit.6ef2537950': {
    sw: 'Tafadhali chagua sababu ya kufungua dispute.',
    en: 'Please choose a reason for opening the dispute.',
    fr: 'Veuillez choisir un motif pour ouvrir le litige.',
  },
  'lit.70ceba6541': {
    sw: 'Tafadhali eleza sababu yako kwa kifupi.',
    en: 'Please briefly explain your reason.',
    fr: 'Veuillez expliquer brièvement votre motif.',
  },
  'deep.b59cf1667b73': {
    sw: '{{v0}}. Tafadhali mwombe mnunuzi athibitishe kupokea au admin akague muamala huu.',
    en: '{{v0}}. Please ask the buyer to confirm receipt or have an admin review this transaction.',
    fr: '{{v0}}. Veuillez demander à l’acheteur de confirmer la réception ou faire examiner cette transaction par un admin.',
  },

  // Rating screen
  'lit.b7ae8c201b': {
    sw: 'Mtumiaji wa kupewa rating hajapatikana.',
    en: 'The user to rate was not found.',
    fr: 'L’utilisateur à noter est introuvable.',
  },
  'lit.fe192c044a': { sw: 'Tatizo la Rating', en: 'Rating Error', fr: 'Erreur de notation' },
  'lit.32b300e780': { sw: 'Rating inahitajika', en: 'Rating is required', fr: 'La note est obligatoire' },
  'lit.4cfad6c556': {
    sw: 'Tafadhali chagua rating ya nyota 1 hadi 5.',
    en: 'Please choose a rating from 1 to 5 stars.',
    fr: 'Veuillez choisir une note de 1 à 5 étoiles.',
  },
  'lit.488e8b3c4b': {
    sw: 'Rating yako imehifadhiwa salama.',
    en: 'Your rating was saved successfully.',
    fr: 'Votre note a bien été enregistrée.',
  },
  'lit.fb410b18aa': { sw: 'Asante', en: 'Thank you', fr: 'Merci' },
  'deep.5539ee2c33a0': {
    sw: 'Imeshindikana kuhifadhi rating.',
    en: 'Could not save the rating.',
    fr: 'Impossible d’enregistrer la note.',
  },

  // Admin dispute list
  'lit.cf9b77061f': { sw: 'Zilizo wazi', en: 'Open', fr: 'Ouverts' },
  'final.331551b0de41': { sw: 'Zinasubiri', en: 'Pending', fr: 'En attente' },
  'lit.d999aeb054': { sw: 'Zimetatuliwa', en: 'Resolved', fr: 'Résolus' },
  'res.227449411887': {
    sw: 'Imeshindikana kupakia disputes.',
    en: 'Could not load disputes.',
    fr: 'Impossible de charger les litiges.',
  },
  'lit.c3cf597264': { sw: 'PAKIA DISPUTES ZAIDI', en: 'LOAD MORE DISPUTES', fr: 'CHARGER PLUS DE LITIGES' },
  'lit.55d9ff0a80': { sw: 'MALALAMIKO', en: 'COMPLAINTS', fr: 'RÉCLAMATIONS' },
  'lit.363c0b494b': {
    sw: 'Disputes hazijapatikana',
    en: 'Disputes were not found',
    fr: 'Litiges introuvables',
  },
  'lit.5ea2716e4e': {
    sw: 'Inapakia disputes...',
    en: 'Loading disputes...',
    fr: 'Chargement des litiges...',
  },
  'lit.a4079cd940': {
    sw: 'Disputes zitaonekana hapa zikiwepo.',
    en: 'Disputes will appear here when available.',
    fr: 'Les litiges apparaîtront ici lorsqu’il y en aura.',
  },
  'lit.e73a316e65': { sw: 'Hakuna disputes hapa', en: 'No disputes here', fr: 'Aucun litige ici' },
  'final.881b27a96e9e': { sw: 'Muamala:', en: 'Transaction:', fr: 'Transaction :' },
  'lit.1f4fc2a409': { sw: 'Bado hakuna ujumbe', en: 'No message yet', fr: 'Pas encore de message' },
  'lit.2bf611a7d9': { sw: 'Imefunguliwa na:', en: 'Opened by:', fr: 'Ouvert par :' },
  'lit.3e05bb74e1': { sw: 'Malalamiko', en: 'Complaints', fr: 'Réclamations' },

  // Admin dispute case screen
  'lit.4e7afebcfb': { sw: 'Admin', en: 'Admin', fr: 'Admin' },
  'lit.2716ab8127': {
    sw: 'Mteja na muuzaji watajulishwa watume maelezo au ushahidi zaidi. Chat itaendelea kuwa wazi.',
    en: 'The customer and seller will be notified to submit more details or evidence. The chat will remain open.',
    fr: 'Le client et le vendeur seront invités à envoyer plus de détails ou de preuves. Le chat restera ouvert.',
  },
  'lit.3882fa8d96': { sw: 'OMBA TAARIFA', en: 'REQUEST INFORMATION', fr: 'DEMANDER DES INFORMATIONS' },
  'lit.665bd79fd3': {
    sw: 'Omba taarifa zaidi?',
    en: 'Request more information?',
    fr: 'Demander plus d’informations ?',
  },
  'lit.3badfb3826': {
    sw: 'Unaidhinisha refund kwa mnunuzi. Dispute itafungwa na uamuzi huu utaonekana kwa pande zote mbili.',
    en: 'You are approving a refund to the buyer. The dispute will be closed and this decision will be visible to both parties.',
    fr: 'Vous approuvez un remboursement à l’acheteur. Le litige sera fermé et cette décision sera visible par les deux parties.',
  },
  'lit.5d409e68ce': { sw: 'Thibitisha refund', en: 'Confirm refund', fr: 'Confirmer le remboursement' },
  'lit.8166b054c8': { sw: 'Idhinisha Refund', en: 'Approve Refund', fr: 'Approuver le remboursement' },
  'lit.2848a256e2': {
    sw: 'Thibitisha kutoa malipo',
    en: 'Confirm payment release',
    fr: 'Confirmer le déblocage du paiement',
  },
  'lit.615ff5a67e': { sw: 'Toa Malipo', en: 'Release Payment', fr: 'Débloquer le paiement' },
  'lit.a20bd33589': {
    sw: 'Unaidhinisha malipo yatolewe kwa Muuzaji. Dispute itafungwa baada ya uamuzi huu.',
    en: 'You are approving the release of payment to the Seller. The dispute will be closed after this decision.',
    fr: 'Vous approuvez le déblocage du paiement au vendeur. Le litige sera fermé après cette décision.',
  },
  'lit.8a352936da': { sw: 'Kataa dai hili?', en: 'Reject claim this?', fr: 'Rejeter cette demande ?' },
  'lit.de21e989fd': { sw: 'Kataa Dai', en: 'Reject Claim', fr: 'Rejeter la demande' },
  'lit.fe2db552e0': {
    sw: 'Dai litakataliwa, mnunuzi na muuzaji watajulishwa, na dispute itafungwa.',
    en: 'The claim will be rejected, the buyer and seller will be notified, and the dispute will be closed.',
    fr: 'La demande sera rejetée, l’acheteur et le vendeur seront informés et le litige sera fermé.',
  },
  'lit.320eb7a1c8': { sw: 'Funga dispute hii?', en: 'Close dispute this?', fr: 'Fermer ce litige ?' },
  'lit.9a11cf925d': {
    sw: 'Dispute itahesabiwa kuwa imetatuliwa. Historia itaendelea kuonekana lakini chat itafungwa.',
    en: 'Dispute will be considered resolved. History will remain visible but chat will be closed.',
    fr: 'Le litige sera considéré comme résolu. L’historique restera visible, mais le chat sera fermé.',
  },
  'lit.ca703e56ab': { sw: 'Tatua Case', en: 'Resolve Case', fr: 'Résoudre le dossier' },
  'lit.6d1d734246': { sw: 'Maelezo ya Dispute', en: 'Dispute Detail', fr: 'Détail du litige' },
  'lit.8bff53e31a': {
    sw: 'Dispute ID haijapatikana',
    en: 'Dispute ID was not found',
    fr: 'ID du litige introuvable',
  },
  'lit.4b751a9966': { sw: 'Inapakia dispute...', en: 'Loading dispute...', fr: 'Chargement du litige...' },
  'lit.ae67c6302b': { sw: 'Dispute haijapatikana', en: 'Dispute was not found', fr: 'Litige introuvable' },
  'lit.cb879dac9c': {
    sw: 'Hakikisha akaunti yako ya admin ina ruhusa ya disputes.',
    en: 'Make sure your admin account has dispute permission.',
    fr: 'Vérifiez que votre compte admin a l’autorisation de gérer les litiges.',
  },
  'tpl.f4af6ba997': { sw: '{{v0}} • {{v1}}', en: '{{v0}} • {{v1}}', fr: '{{v0}} • {{v1}}' },
  'lit.2897a7efa1': { sw: 'CHAT', en: 'CHAT', fr: 'CHAT' },
  'tpl.0d38fd7299': { sw: 'Ujumbe {{v0}}', en: '{{v0}} messages', fr: '{{v0}} messages' },
  'lit.c4418db3b9': { sw: 'USHAHIDI', en: 'EVIDENCE', fr: 'PREUVES' },
  'tpl.697d45c1b4': { sw: 'Attachments {{v0}}', en: '{{v0}} attachments', fr: '{{v0}} pièces jointes' },
  'lit.bac722ed74': { sw: 'MUAMALA', en: 'TRANSACTION', fr: 'TRANSACTION' },
  'lit.560b9e9133': {
    sw: 'Omba taarifa, refund, toa malipo, kataa au tatua',
    en: 'Request info, refund, release, reject or resolve',
    fr: 'Demander des infos, rembourser, débloquer, rejeter ou résoudre',
  },
  'lit.9f8d7a5e03': { sw: 'Case imetatuliwa', en: 'Case resolved', fr: 'Dossier résolu' },
  'final.c6fc4919b6c0': { sw: 'Makubaliano:', en: 'Agreement:', fr: 'Accord :' },
  'lit.136ebf4d81': { sw: 'Aina: HUDUMA', en: 'Type: SERVICE', fr: 'Type : SERVICE' },
  'lit.4d95ca6a91': {
    sw: 'Ushahidi wa kukamilika:',
    en: 'Completion evidence:',
    fr: 'Preuves d’achèvement :',
  },
  'lit.9d7ee101f4': { sw: 'picha', en: 'photo', fr: 'photo' },
  'lit.e735a098de': { sw: 'MUHTASARI WA DISPUTE', en: 'DISPUTE SUMMARY', fr: 'RÉSUMÉ DU LITIGE' },
  'lit.fd6a6ad896': { sw: 'Dispute Imefungwa', en: 'Dispute Closed', fr: 'Litige clos' },
  'res.2e3d719673c9': { sw: 'Huduma:', en: 'Service:', fr: 'Service :' },
  'res.c2017b0a2748': { sw: 'Muda:', en: 'Duration:', fr: 'Durée :' },
  'disputeCase.sent': { sw: 'Iliripotiwa kutumwa', en: 'Reported as sent', fr: 'Déclaré envoyé' },
  'disputeCase.notSent': { sw: 'Bado haijatumwa', en: 'Not sent yet', fr: 'Pas encore envoyé' },
  'disputeCase.firstOpened': {
    sw: 'Ilifunguliwa kwanza',
    en: 'First opened',
    fr: 'Première ouverture',
  },
  'disputeCase.notOpened': { sw: 'Bado haijafunguliwa', en: 'Not opened yet', fr: 'Pas encore ouvert' },
  'disputeCase.otherReceiver': {
    sw: '{{phone}}, si ya mnunuzi',
    en: '{{phone}}, not the buyer’s',
    fr: '{{phone}}, pas à l’acheteur',
  },
  'disputeCase.sellerPaid': { sw: 'Muuzaji alilipwa', en: 'Seller was paid', fr: 'Vendeur payé' },
  'disputeCase.buyerRefunds': {
    sw: 'Refund za mnunuzi',
    en: 'Buyer’s refunds',
    fr: 'Achats remboursés',
  },
  'disputeCase.sellerRefunds': {
    sw: 'Refund za muuzaji',
    en: 'Seller’s refunds',
    fr: 'Ventes remboursées',
  },
  'disputeCase.refundsOf': { sw: '{{v0}} kati ya {{v1}}', en: '{{v0}} of {{v1}}', fr: '{{v0}} sur {{v1}}' },
  'disputeCase.noAnswer': {
    sw: 'Bado hajaandika chochote kwenye kesi hii.',
    en: 'Has not written anything in this case yet.',
    fr: 'N’a encore rien écrit dans ce dossier.',
  },
  'disputeCase.hasBeenClosed': {
    sw: 'Kituo cha migogoro kimekuwa kimefungwa: huenda mnunuzi na muuzaji hawajaweza kujibu.',
    en: 'The dispute centre has been closed: the buyer and the seller may not have been able to answer.',
    fr: 'Le centre de litiges a été fermé : l’acheteur et le vendeur n’ont peut-être pas pu répondre.',
  },
  'disputeCase.decidedBefore': {
    sw: 'Uamuzi wa awali',
    en: 'Decided before',
    fr: 'Décision précédente',
  },
  'disputeCase.goesOn': {
    sw: 'Muamala utaendelea tu pale ulipokuwa. Ili muuzaji alipwe sasa, chagua “{{pay}}”.',
    en: 'The transaction only goes on where it stood. To pay the seller now, choose “{{pay}}”.',
    fr: 'La transaction reprend seulement où elle en était. Pour payer le vendeur maintenant, choisissez « {{pay}} ».',
  },
  'disputeCase.newerVersion': {
    sw: 'Muuzaji ameongeza file au link baada ya malipo, na huenda mnunuzi hajaiona. “{{look}}” inamwezesha kuiangalia kwanza.',
    en: 'The seller has added a file or link since the payment, and the buyer may not have seen it. “{{look}}” lets them look first.',
    fr: 'Le vendeur a ajouté un fichier ou un lien depuis le paiement, que l’acheteur n’a peut-être pas vu. « {{look}} » lui permet de regarder d’abord.',
  },
  'disputeCase.goodsFirst': {
    sw: 'Mnunuzi anaweza kurudisha bidhaa alizonazo kwanza: omba hilo kwenye kesi kabla ya kuamua.',
    en: 'The buyer can send back the goods first: ask for that in the case before you decide.',
    fr: 'L’acheteur peut d’abord renvoyer les articles reçus : demandez-le dans le dossier avant de décider.',
  },
  'lit.8edcd9faae': { sw: 'Bado hakuna ujumbe', en: 'No messages yet', fr: 'Pas encore de messages' },
  'lit.4a078068ae': {
    sw: 'Gusa kuona picha kamili',
    en: 'Tap to view full image',
    fr: 'Touchez pour voir l’image entière',
  },
  'lit.83a56249e5': { sw: 'Kiambatisho', en: 'Attachment', fr: 'Pièce jointe' },
  'lit.dc1f9a2ca6': { sw: 'Gusa kufungua', en: 'Tap to open', fr: 'Touchez pour ouvrir' },
  'lit.6e4bb6fd05': {
    sw: 'Imeshindikana kufungua attachment hii.',
    en: 'Could not open this attachment.',
    fr: 'Impossible d’ouvrir cette pièce jointe.',
  },
  'lit.b548199bc9': {
    sw: 'Hakuna attachment ya ushahidi.',
    en: 'No evidence attachment.',
    fr: 'Aucune pièce jointe de preuve.',
  },
  'lit.328e738682': {
    sw: 'ANGALIA CHAT YA MUAMALA',
    en: 'VIEW TRANSACTION CHAT',
    fr: 'VOIR LE CHAT DE LA TRANSACTION',
  },
  'lit.80d1a384a7': { sw: 'MUAMALA HUSIKA', en: 'RELATED TRANSACTION', fr: 'TRANSACTION CONCERNÉE' },
  'deep.89cc18ea1482': {
    sw: 'Imeshindikana kufungua historia ya chat.',
    en: 'Chat history could not be opened.',
    fr: 'Impossible d’ouvrir l’historique du chat.',
  },
  'lit.05fdf74ad3': { sw: 'Chat ya Muamala', en: 'Transaction Chat', fr: 'Chat de la transaction' },
  'lit.1c75445710': { sw: 'Omba Taarifa', en: 'Request Information', fr: 'Demander des informations' },
  'lit.ea04193f1a': { sw: 'FICHA HATUA', en: 'HIDE ACTIONS', fr: 'MASQUER LES MESURES' },
  'lit.643840bf5e': {
    sw: 'Editor anaweza kujibu na kushughulikia dispute, lakini hawezi kufanya uamuzi wa mwisho.',
    en: 'An Editor can reply to and handle a dispute, but cannot make the final decision.',
    fr: 'Un éditeur peut répondre à un litige et le traiter, mais ne peut pas prendre la décision finale.',
  },
  'lit.d8d94bb841': {
    sw: 'Uamuzi wa Admin unahitajika',
    en: 'Admin decision required',
    fr: 'Décision de l’admin requise',
  },
  'deep.7e1f4d96ea0e': {
    sw: 'Imeshindikana kuhifadhi uamuzi. Jaribu tena.',
    en: 'Could not save the decision. Try again.',
    fr: 'Impossible d’enregistrer la décision. Réessayez.',
  },
  'lit.3144f73396': {
    sw: 'Uamuzi haujahifadhiwa',
    en: 'Decision was not saved',
    fr: 'La décision n’a pas été enregistrée',
  },

  // Admin dispute replies
  'lit.895a77b095': { sw: 'Hati imepakiwa.', en: 'Document uploaded.', fr: 'Document envoyé.' },
  'lit.6f540990cb': {
    sw: 'Jibu la Admin — uamuzi rasmi wa dispute unabaki tofauti.',
    en: 'Admin reply — formal dispute decisions remain separate.',
    fr: 'Réponse de l’admin — les décisions officielles sur le litige restent séparées.',
  },
  'lit.a2854c2f87': {
    sw: 'Jibu la Editor — uamuzi wa mwisho unafanywa na Admin.',
    en: 'Editor reply — final decision inafanywa and Admin.',
    fr: 'Réponse de l’éditeur — la décision finale est prise par l’admin.',
  },
  'deep.72f8dd06983a': {
    sw: 'Imeshindikana kutuma ujumbe.',
    en: 'Could not send the message.',
    fr: 'Impossible d’envoyer le message.',
  },
  'lit.a5eaae77cd': { sw: 'Tatizo la Ujumbe', en: 'Message Error', fr: 'Erreur de message' },
  'lit.417e0a4a29': { sw: 'Weka Ushahidi', en: 'Upload Evidence', fr: 'Envoyer des preuves' },
  'res.fa332b7eea93': {
    sw: 'Imeshindikana ku-upload picha. Picha imebaki kwenye preview ili ujaribu tena.',
    en: 'Could not upload the image. The image remains in the preview so you can try again.',
    fr: 'Impossible d’envoyer l’image. Elle reste dans l’aperçu pour que vous puissiez réessayer.',
  },
  'deep.40c8f0412261': {
    sw: 'Hati haijapatikana.',
    en: 'Document was not found.',
    fr: 'Document introuvable.',
  },

  // Dispute room
  'dispute.evidenceKind': {
    sw: 'Chagua aina ya ushahidi',
    en: 'Choose evidence type',
    fr: 'Choisissez le type de preuve',
  },
  'dispute.receipt': { sw: 'Risiti / PDF', en: 'Receipt / PDF', fr: 'Reçu / PDF' },
  'res.2fc0d5ba9edc': { sw: 'Ushahidi wa picha.', en: 'Image evidence.', fr: 'Preuve en image.' },
  'lit.71b85eff90': {
    sw: 'Risiti / hati imepakiwa.',
    en: 'Receipt / document uploaded.',
    fr: 'Reçu / document envoyé.',
  },
} satisfies CopyTexts;
