import type { CopyTexts } from '../copyCatalogue';

/** What a seller does after the payment: shipping, assisted delivery, completing a service. */
export const copy = {
  // Review screen and transaction summary
  'lang.delivery.remoteDigital': {
    sw: 'Mbali / Digital',
    en: 'Remote / Digital',
    fr: 'À distance / Numérique',
  },

  // A parcel on its way, as its buyer sees it
  'delivery.arrives': {
    sw: 'Unatarajiwa kukufikia {{time}}. Ukithibitisha, muuzaji atalipwa. Kukiwa na tatizo usithibitishe: liripoti kuanzia wakati huo.',
    en: 'It should reach you by {{time}}. If you confirm, the seller is paid. If something is wrong, do not confirm: report it from then on.',
    fr: 'Il devrait arriver d’ici le {{time}}. Si vous confirmez, le vendeur est payé. En cas de problème, ne confirmez pas : signalez-le à partir de ce moment.',
  },
  'delivery.wasToArrive': {
    sw: 'Ulitarajiwa kukufikia {{time}}. Ukithibitisha, muuzaji atalipwa. Kukiwa na tatizo usithibitishe: liripoti sasa.',
    en: 'It should have reached you by {{time}}. If you confirm, the seller is paid. If something is wrong, do not confirm: report it now.',
    fr: 'Il aurait dû arriver avant le {{time}}. Si vous confirmez, le vendeur est payé. En cas de problème, ne confirmez pas : signalez-le maintenant.',
  },
  'delivery.farePaid': {
    sw: 'Nauli imeshalipwa: usimpe agent pesa.',
    en: 'The fare is paid: give the agent no money.',
    fr: 'Le transport est déjà payé : ne donnez pas d’argent à l’agent.',
  },
  'delivery.confirmPays': {
    sw: 'Ukithibitisha, muuzaji atalipwa.',
    en: 'If you confirm, the seller is paid.',
    fr: 'Si vous confirmez, le vendeur est payé.',
  },

  // Seller dashboard and shipment
  'delivery.sendBy': {
    sw: 'Mwisho wa kutuma: {{time}}.',
    en: 'To be sent by {{time}}.',
    fr: 'À envoyer avant le {{time}}.',
  },
  'lit.b336fc5587': { sw: 'WhatsApp', en: 'WhatsApp', fr: 'WhatsApp' },
  'lit.84add5b295': { sw: 'Email', en: 'Email', fr: 'E-mail' },
  'lit.c25c1dfeea': {
    sw: 'Weka email utakayotumia kufikisha huduma au access.',
    en: 'Enter the email you will use to deliver the service or access.',
    fr: 'Saisissez l’e-mail que vous utiliserez pour fournir le service ou l’accès.',
  },
  'lit.6740a96fd8': {
    sw: 'Weka link ya delivery au ya access.',
    en: 'Enter the delivery or access link.',
    fr: 'Saisissez le lien de livraison ou d’accès.',
  },
  'lit.d0517071aa': { sw: 'Link', en: 'Link', fr: 'Lien' },
  'lit.1d4679e5a5': { sw: 'Reference / Maelezo', en: 'Reference / Details', fr: 'Référence / Détails' },
  'lit.6e6a6f2086': { sw: 'Nyingine', en: 'Other', fr: 'Autre' },
  'lit.99f9f18ba7': {
    sw: 'Weka uthibitisho au taarifa muhimu za delivery.',
    en: 'Enter proof or important delivery details.',
    fr: 'Saisissez une preuve ou des informations importantes sur la livraison.',
  },
  'lit.b6322974f9': {
    sw: 'Weka taarifa za delivery',
    en: 'Enter delivery details',
    fr: 'Saisissez les informations de livraison',
  },
  'deep.97047ffb7bd2': { sw: 'MTEJA WAKO AMELIPA', en: 'YOUR CUSTOMER HAS PAID', fr: 'Votre client a payé' },
  'lit.543905ac77': { sw: 'HAJAPANGIWA', en: 'NOT ASSIGNED', fr: 'NON ATTRIBUÉ' },
  'lit.88a286bc76': { sw: 'Agent wa Vumaro', en: 'Vumaro Agent', fr: 'Agent Vumaro' },
  'lit.82fbe3615a': {
    sw: 'Inafungua oda ya delivery na hatua inayofuata.',
    en: 'Opening the delivery order and the next step.',
    fr: 'Ouvre la commande de livraison et l’étape suivante.',
  },
  'tpl.30121bb456': { sw: '{{v0}}. {{v1}}', en: '{{v0}}. {{v1}}', fr: '{{v0}}. {{v1}}' },
  'lang.seller.delivery.digitalService': {
    sw: 'Digital / Huduma',
    en: 'Digital / Service',
    fr: 'Numérique / Service',
  },
  'lang.seller.delivery.physicalGoods': {
    sw: 'Bidhaa za Kushikika',
    en: 'Physical Goods',
    fr: 'Biens physiques',
  },
  'lit.4a6e429898': { sw: 'TUMA MWENYEWE', en: 'SEND IT YOURSELF', fr: 'ENVOYEZ-LE VOUS-MÊME' },
  'lit.eaf165208c': {
    sw: 'Delivery kwa Msaada wa Vumaro',
    en: 'Vumaro Assisted Delivery',
    fr: 'Livraison assistée par Vumaro',
  },
  'lit.0403199f9d': {
    sw: 'Tafadhali chagua aina ya delivery.',
    en: 'Please choose a delivery type.',
    fr: 'Veuillez choisir un type de livraison.',
  },
  'lit.a112fccb26': { sw: 'Aina ya Delivery', en: 'Delivery Type', fr: 'Type de livraison' },
  'lit.186d3e2d47': {
    sw: 'Tafadhali andika kampuni au njia ya delivery.',
    en: 'Please enter the company or delivery method.',
    fr: 'Veuillez saisir l’entreprise ou le mode de livraison.',
  },
  'lit.741d01310e': { sw: 'Taarifa za Delivery', en: 'Delivery Details', fr: 'Détails de livraison' },
  'lit.a6171a9386': { sw: 'Namba ya Ufuatiliaji', en: 'Tracking Number', fr: 'Numéro de suivi' },
  'lit.ab62e0c2ee': {
    sw: 'Tafadhali weka tracking number au reference.',
    en: 'Please enter a tracking number or reference.',
    fr: 'Veuillez saisir un numéro de suivi ou une référence.',
  },
  'delivery.noNumber': {
    sw: 'Hakuna namba? Andika namba ya simu ya anayeleta mzigo.',
    en: 'No number? Enter the phone number of the person who brings it.',
    fr: 'Pas de numéro ? Saisissez le numéro de téléphone de la personne qui l’apporte.',
  },
  'lit.b5772b34fb': {
    sw: 'Tafadhali weka link, email, code au reference ya huduma.',
    en: 'Please enter the link, email, code, or service reference.',
    fr: 'Veuillez saisir le lien, l’e-mail, le code ou la référence du service.',
  },
  'lit.5ca749fb44': { sw: 'Thibitisha Kutuma', en: 'Confirm Shipment', fr: 'Confirmer l’envoi' },
  'lit.7ca525ef8d': {
    sw: 'Hakikisha taarifa za delivery ni sahihi. Mteja atajulishwa mara moja.',
    en: 'Make sure the delivery details are correct. The customer will be notified immediately.',
    fr: 'Vérifiez que les informations de livraison sont correctes. Le client sera informé immédiatement.',
  },
  'lit.b431682d8d': { sw: 'Thibitisha kutuma', en: 'Confirm shipment', fr: 'Confirmer l’expédition' },
  'deep.cba296638ce3': {
    sw: 'Server haikurudisha taarifa kamili za mzigo.',
    en: 'Server did not return complete shipment information.',
    fr: 'Le serveur n’a pas renvoyé les informations complètes sur l’envoi.',
  },
  'deep.0d192c44d051': {
    sw: 'Imeshindwa kuhifadhi taarifa za delivery.',
    en: 'Could not save delivery details.',
    fr: 'Impossible d’enregistrer les informations de livraison.',
  },
  'lit.e0e3366664': { sw: 'Tatizo la Delivery', en: 'Delivery Error', fr: 'Erreur de livraison' },

  // Seller waiting screen
  'deep.6f47d343b653': {
    sw: 'Muda wa uthibitisho haujawekwa',
    en: 'Confirmation time is not set',
    fr: 'Le délai de confirmation n’est pas défini',
  },

  'payout.sent': {
    sw: 'Umelipwa {{amount}}. Pesa zimetumwa kwenye akaunti yako ya malipo.',
    en: 'You were paid {{amount}}. The money was sent to your payout account.',
    fr: 'Vous avez reçu {{amount}}. L’argent a été envoyé sur votre compte de versement.',
  },
  'payout.ready': {
    sw: '{{amount}} ziko tayari. Zitoe kwenye Mapato yako.',
    en: '{{amount}} is ready. Withdraw it from your earnings.',
    fr: '{{amount}} est disponible. Retirez cette somme depuis vos revenus.',
  },
  'payout.noDestination': {
    sw: 'Tuambie wapi tutume {{amount}}: weka njia yako ya kupokea malipo.',
    en: 'Tell us where to send {{amount}}: add your payout details.',
    fr: 'Dites-nous où envoyer {{amount}} : ajoutez vos coordonnées de versement.',
  },
  'payout.waitsForYou': {
    sw: '{{amount}} zinakusubiri.',
    en: '{{amount}} is waiting for you.',
    fr: '{{amount}} vous attendent.',
  },
  'payout.addDestination': {
    sw: 'WEKA NJIA YA KUPOKEA MALIPO',
    en: 'ADD PAYOUT DETAILS',
    fr: 'AJOUTER MES COORDONNÉES',
  },
  'payout.checkDestination': {
    sw: 'KAGUA NJIA YA KUPOKEA MALIPO',
    en: 'CHECK PAYOUT DETAILS',
    fr: 'VÉRIFIER MES COORDONNÉES',
  },
  'payout.sentAgain': {
    sw: 'Malipo hayakukufikia. Hakikisha namba yako ni sahihi na uihifadhi upya; kisha tutatuma tena.',
    en: 'A payout did not reach you. Make sure that your number is right and save it again, and we will resend the payout.',
    fr: 'Un versement ne vous est pas parvenu. Vérifiez votre numéro et enregistrez-le à nouveau ; nous le renverrons.',
  },

  'transaction.disputed': {
    sw: 'Pesa zinabaki kwenye ulinzi mpaka malalamiko yaamuliwe.',
    en: 'The money stays protected until the dispute is decided.',
    fr: 'L’argent reste protégé jusqu’à la décision du litige.',
  },

  // Assisted delivery booking
  'lit.0ca8312824': {
    sw: 'Tafadhali tuambie upo wapi na mzigo unaenda wapi.',
    en: 'Please tell us where you are and where the package is going.',
    fr: 'Veuillez nous indiquer où vous êtes et où va le colis.',
  },
  'res.40fd5b36f77b': {
    sw: 'Imeshindwa kupata agent.',
    en: 'Could not find an agent.',
    fr: 'Impossible de trouver un agent.',
  },
  'lit.673b5d1d53': {
    sw: 'UTHIBITISHO UNAHITAJIKA',
    en: 'CONFIRMATION REQUIRED',
    fr: 'CONFIRMATION REQUISE',
  },
  'lit.f7f336c839': {
    sw: 'Tafadhali thibitisha kuwa hutamlipa agent moja kwa moja. Agent atalipwa kupitia Vumaro baada ya muamala kukamilika.',
    en: 'Please confirm that you will not pay the agent directly. The agent will be paid through Vumaro after the transaction is completed.',
    fr: 'Veuillez confirmer que vous ne paierez pas l’agent directement. L’agent sera payé par l’intermédiaire de Vumaro une fois la transaction terminée.',
  },
  'lit.2a786ec91f': { sw: 'Oda', en: 'Order', fr: 'Commande' },
  'lit.7c092b0b64': {
    sw: 'Tafadhali jaza taarifa zote za oda kwa usahihi.',
    en: 'Please complete all order information correctly.',
    fr: 'Veuillez remplir correctement toutes les informations de la commande.',
  },
  'lit.11d4c974b2': { sw: 'Oda Imetumwa', en: 'Order Sent', fr: 'Commande envoyée' },
  'lit.c34b5e9702': {
    sw: 'Agent amepokea taarifa ya KAZI MPYA.',
    en: 'The agent has received a NEW JOB notification.',
    fr: 'L’agent a reçu une notification NOUVELLE MISSION.',
  },
  'deep.6bae245fbb53': {
    sw: 'Imeshindwa kutuma oda.',
    en: 'Could not send the order.',
    fr: 'Impossible d’envoyer la commande.',
  },
  'deep.2d650e7b3c03': { sw: 'MUDA UMEISHA', en: 'TIME EXPIRED', fr: 'DÉLAI EXPIRÉ' },
  'lit.006071954a': { sw: 'Agent Amebadilishwa', en: 'Agent Changed', fr: 'Agent changé' },
  'lit.fd720f85a7': {
    sw: 'Agent mpya amearifiwa na ana saa 3 za kuchukua mzigo.',
    en: 'The new agent has been notified and has 3 hours to pick up the package.',
    fr: 'Le nouvel agent a été informé et dispose de 3 heures pour récupérer le colis.',
  },
  'delivery.formerAgent': {
    sw: 'Alikuwa na kazi hii, lakini hakuchukua mzigo kwa wakati.',
    en: 'Had this job, but did not pick up the package in time.',
    fr: 'Avait cette mission, mais n’a pas récupéré le colis à temps.',
  },
  'res.8f4eda9b8be2': {
    sw: 'Imeshindwa kubadilisha agent.',
    en: 'Could not change the agent.',
    fr: 'Impossible de changer d’agent.',
  },
  'res.c86752bddc2f': {
    sw: 'Imeshindwa kupakia delivery.',
    en: 'Could not load the delivery.',
    fr: 'Impossible de charger la livraison.',
  },
  'deep.8fd2ea6c8d96': {
    sw: 'CHAGUA AGENT MWINGINE',
    en: 'CHOOSE ANOTHER AGENT',
    fr: 'CHOISIR UN AUTRE AGENT',
  },
  'deep.b9f04e852bb6': { sw: 'KAZI MPYA', en: 'NEW WORK', fr: 'NOUVELLE MISSION' },

  // Service completion by the provider
  'lit.1e5e4f6ed4': { sw: 'PIGA PICHA', en: 'TAKE PHOTO', fr: 'PRENDRE UNE PHOTO' },
  'lit.54e9fd3146': { sw: 'Ushahidi wa Kazi', en: 'Work Evidence', fr: 'Preuves du travail' },
  'lit.86f5675a2f': {
    sw: 'Chagua picha zisizozidi 5.',
    en: 'Choose no more than 5 images.',
    fr: 'Choisissez 5 images au maximum.',
  },
  'lit.9dd66688a1': { sw: 'CHAGUA KWENYE SIMU', en: 'CHOOSE FROM PHONE', fr: 'CHOISIR DANS LE TÉLÉPHONE' },
  'lit.3c441212eb': {
    sw: 'Ruhusu camera ili kupiga picha ya uthibitisho.',
    en: 'Allow camera access to take a proof photo.',
    fr: 'Autorisez l’accès à l’appareil photo pour prendre une photo de preuve.',
  },
  'lit.4da9c9af96': { sw: 'Kamera', en: 'Camera', fr: 'Appareil photo' },
  'lit.83d57f14c9': {
    sw: 'Picha haikufunguka',
    en: 'Image could not be opened',
    fr: 'Impossible d’ouvrir l’image',
  },
  'lit.7443068ffe': {
    sw: 'Picha imezidi kikomo',
    en: 'Image exceeds the limit',
    fr: 'L’image dépasse la limite',
  },
  'tpl.2ac6c52b7d': { sw: '{{v0}} inazidi MB 30.', en: '{{v0}} exceeds 30 MB.', fr: '{{v0}} dépasse 30 Mo.' },
  'lit.c2f28120fc': {
    sw: 'Eleza kazi uliyokamilisha.',
    en: 'Describe the work you completed.',
    fr: 'Décrivez le travail que vous avez terminé.',
  },
  'lit.1c409f6174': {
    sw: 'Huduma ya eneo halisi inahitaji angalau picha 1.',
    en: 'An on-site service requires at least 1 image.',
    fr: 'Un service sur place nécessite au moins 1 image.',
  },
  'service.cannotBeDone': {
    sw: 'Kama kazi hii haiwezi kufanyika, andikia Kituo cha Msaada na utaje namba {{v0}}.',
    en: 'If this work cannot be done, write to the Help Center and give the number {{v0}}.',
    fr: 'Si ce travail ne peut pas être fait, écrivez au centre d’aide en donnant le numéro {{v0}}.',
  },
  'service.doNotReport': {
    sw: 'Usiseme kwamba imekamilika.',
    en: 'Do not report it as done.',
    fr: 'Ne le déclarez pas comme terminé.',
  },
  'lit.2682fb8019': { sw: 'Picha inahitajika', en: 'Image is required', fr: 'Image obligatoire' },
  'lit.2b21747d17': {
    sw: 'Ushahidi utahifadhiwa bila kubadilishwa na mteja ataombwa kuukagua. Hatua hii haiachilii payout.',
    en: 'The evidence will be stored unchanged and the customer will be asked to review it. This step does not release payout.',
    fr: 'Les preuves seront conservées sans modification et le client sera invité à les vérifier. Cette étape ne débloque pas le versement.',
  },
  'lit.b4784bb06d': { sw: 'WASILISHA', en: 'SUBMIT', fr: 'SOUMETTRE' },
  'lit.f9b2333964': {
    sw: 'Umemaliza kazi?',
    en: 'Have you finished the work?',
    fr: 'Avez-vous terminé le travail ?',
  },
  'lit.7df0f16b76': { sw: 'KAZI IMEWASILISHWA', en: 'WORK SUBMITTED', fr: 'TRAVAIL SOUMIS' },
  'lit.d75b3d360f': {
    sw: 'Mteja ameombwa kukagua ushahidi. Malipo bado hayajaachiliwa.',
    en: 'The customer has been asked to review the evidence. Payment has not been released yet.',
    fr: 'Le client a été invité à vérifier les preuves. Le paiement n’a pas encore été débloqué.',
  },
  'deep.7f93f1ed4da1': {
    sw: 'Jaribu tena; picha zilizopakiwa hazitarudiwa.',
    en: 'Try again; uploaded images will not be repeated.',
    fr: 'Réessayez ; les images déjà envoyées ne seront pas renvoyées.',
  },
  'lit.10b0ca5fea': {
    sw: 'Ushahidi haujawasilishwa',
    en: 'Evidence not submitted',
    fr: 'Preuves non soumises',
  },
  'deep.912dda7b602c': { sw: 'Mteja', en: 'Customer', fr: 'Client' },
  'lit.1575d75a6b': {
    sw: 'Inasubiri mteja akague na akubali kazi. Payout haijatolewa bado.',
    en: 'The customer must review and accept the work. The payout has not been released.',
    fr: 'Le client doit examiner et accepter le travail. Le versement n’a pas encore été effectué.',
  },
  'lit.315ea931b5': { sw: 'KAZI IMEWASILISHWA', en: 'WORK SUBMITTED', fr: 'TRAVAIL SOUMIS' },
  'lit.b723be068f': { sw: 'TAYARI', en: 'READY', fr: 'PRÊT' },
  'lit.926ee93a00': { sw: 'NIMEMALIZA KAZI', en: 'I HAVE COMPLETED THE WORK', fr: 'J’AI TERMINÉ LE TRAVAIL' },

  // Service completion review by the customer
  'lit.cff6dc21e0': {
    sw: 'Ukithibitisha, uamuzi utahifadhiwa na payout ya mtoa huduma itaanza.',
    en: 'If you confirm, the decision will be saved and the service provider payout will begin.',
    fr: 'Si vous confirmez, la décision sera enregistrée et le versement au prestataire commencera.',
  },
  'lit.eb820a8a66': {
    sw: 'Umekagua na kukubali kazi?',
    en: 'Have you reviewed and accepted the work?',
    fr: 'Avez-vous vérifié et accepté le travail ?',
  },
  'lit.3693961769': {
    sw: 'Uthibitisho umehifadhiwa',
    en: 'Confirmation saved',
    fr: 'Confirmation enregistrée',
  },
  'lit.713aab9b67': {
    sw: 'Taarifa hazikupakia',
    en: 'Information failed to load',
    fr: 'Échec du chargement des informations',
  },
  'lit.ebcd6d2139': {
    sw: 'Uthibitisho haujakamilika',
    en: 'Confirmation incomplete',
    fr: 'Confirmation incomplète',
  },
} satisfies CopyTexts;
