import type { CopyTexts } from '../copyCatalogue';

/** Delivery agents and registration agents. */
export const copy = {
  'manual.registerIndustryAgent': {
    sw: 'WAKALA WA MOBILE MONEY',
    en: 'MOBILE MONEY AGENT',
    fr: 'AGENT MOBILE MONEY',
  },
  'manual.registerIndustryConstruction': { sw: 'UJENZI', en: 'CONSTRUCTION', fr: 'CONSTRUCTION' },
  'manual.registerIndustryHospital': {
    sw: 'HOSPITALI / KLINIKI',
    en: 'HOSPITAL / CLINIC',
    fr: 'HÔPITAL / CLINIQUE',
  },
  'manual.registerIndustryHotel': { sw: 'HOTELI / LODGE', en: 'HOTEL / LODGE', fr: 'HÔTEL / LODGE' },
  'manual.registerIndustryManufacturing': { sw: 'KIWANDA', en: 'MANUFACTURING', fr: 'INDUSTRIE' },
  'manual.registerIndustryMicrofinance': { sw: 'KUTOA MIKOPO', en: 'MICROFINANCE', fr: 'MICROFINANCE' },
  'manual.registerIndustryPharmacy': { sw: 'DUKA LA DAWA / PHARMACY', en: 'PHARMACY', fr: 'PHARMACIE' },
  'manual.registerIndustryProfessional': {
    sw: 'HUDUMA ZA KITAALAMU',
    en: 'PROFESSIONAL SERVICES',
    fr: 'SERVICES PROFESSIONNELS',
  },
  'manual.registerIndustryRetail': {
    sw: 'JUMLA NA REJAREJA',
    en: 'WHOLESALE AND RETAIL',
    fr: 'GROS ET DÉTAIL',
  },
  'manual.registerIndustrySchool': { sw: 'SHULE', en: 'SCHOOL', fr: 'ÉCOLE' },
  'manual.registerIndustrySecurity': { sw: 'ULINZI', en: 'SECURITY', fr: 'SÉCURITÉ' },
  'manual.registerIndustryServices': { sw: 'HUDUMA', en: 'SERVICES', fr: 'SERVICES' },
  'manual.registerIndustryTransport': { sw: 'USAFIRISHAJI', en: 'TRANSPORT', fr: 'TRANSPORT' },
  'tpl.f03a21e8cd': {
    sw: 'Unaweza kuhifadhi hadi destination {{v0}}.',
    en: 'You can save up to {{v0}} destinations.',
    fr: 'Vous pouvez enregistrer jusqu’à {{v0}} destinations.',
  },

  // The delivery agent's workspace
  'agentWork.loadFailed': {
    sw: 'Imeshindikana kupakia kazi zako.',
    en: 'Could not load your work.',
    fr: 'Impossible de charger votre travail.',
  },
  'agentWork.phone': { sw: 'Simu', en: 'Phone', fr: 'Téléphone' },
  'agentWork.nobodyAnswers': {
    sw: 'Simu hii imeshindwa kufungua dialer.',
    en: 'Could not open the phone dialer.',
    fr: 'Impossible d’ouvrir le composeur téléphonique.',
  },
  'agentWork.timeMissing': { sw: 'Muda haujawekwa', en: 'Time not set', fr: 'Délai non défini' },
  'agentWork.usualTime': { sw: 'Saa 3', en: '3 hours', fr: '3 heures' },
  'agentWork.tooLateTitle': { sw: 'Muda Umeisha', en: 'Time Expired', fr: 'Délai expiré' },
  'agentWork.tooLate': {
    sw: 'Kazi imeondolewa kwenye list yako na kurudishwa kwa seller.',
    en: 'The job was removed from your list and returned to the seller.',
    fr: 'La mission a été retirée de votre liste et rendue au vendeur.',
  },
  'agentWork.askAgain': {
    sw: 'Kama unao mzigo, mpigie {{phone}} na umwombe akuchague tena.',
    en: 'If you have the parcel, call {{phone}} and ask to be chosen again.',
    fr: 'Si vous avez le colis, appelez le {{phone}} et demandez à être choisi à nouveau.',
  },
  'agentWork.paidAfterCheck': {
    sw: 'Utalipwa mteja akishakagua mzigo na kuthibitisha kwenye Vumaro.',
    en: 'You are paid once the buyer has checked the package and confirmed it in Vumaro.',
    fr: 'Vous serez payé dès que l’acheteur aura vérifié le colis et confirmé sa réception dans Vumaro.',
  },
  'agentWork.fareUndecided': {
    sw: 'Vumaro itaamua kama nauli hii italipwa. Utaona uamuzi kwenye mapato yako.',
    en: 'Vumaro will decide whether this fare is paid. You will see it in your earnings.',
    fr: 'Vumaro décidera si ces frais vous sont payés. Vous le verrez dans vos revenus.',
  },

  // Agent pickup
  'pickup.disputed': {
    sw: 'Usichukue mzigo huu',
    en: 'Do not take this package',
    fr: 'Ne prenez pas ce colis',
  },
  'pickup.disputedMessage': {
    sw: 'Subiri mpaka malalamiko yaamuliwe.',
    en: 'Wait until the dispute is decided.',
    fr: 'Attendez la décision du litige.',
  },
  'pickup.photoTitle': { sw: 'Picha ya mzigo', en: 'Package photo', fr: 'Photo du colis' },
  'pickup.photoMessage': {
    sw: 'Weka picha ya mzigo uliochukua.',
    en: 'Add a photo of the package you picked up.',
    fr: 'Ajoutez une photo du colis que vous avez récupéré.',
  },
  'pickup.chooseImage': { sw: 'CHAGUA PICHA', en: 'CHOOSE IMAGE', fr: 'CHOISIR UNE IMAGE' },
  'pickup.allowCamera': {
    sw: 'Ruhusu camera ili kupiga picha ya mzigo.',
    en: 'Allow camera access to take a photo of the package.',
    fr: 'Autorisez l’accès à l’appareil photo pour photographier le colis.',
  },
  'pickup.imageFailed': {
    sw: 'Imeshindikana kufungua picha.',
    en: 'Could not open the image.',
    fr: 'Impossible d’ouvrir l’image.',
  },
  'pickup.photoMissing': {
    sw: 'Weka picha ya mzigo kabla ya kuthibitisha pickup.',
    en: 'Add a package photo before confirming pickup.',
    fr: 'Ajoutez une photo du colis avant de confirmer la prise en charge.',
  },
  'pickup.fareMissing': {
    sw: 'Weka nauli ya delivery kabla ya kuthibitisha pickup.',
    en: 'Enter the delivery fee before confirming pickup.',
    fr: 'Saisissez les frais de livraison avant de confirmer la prise en charge.',
  },
  'pickup.question': {
    sw: 'Umechukua mzigo?',
    en: 'Have you picked up the package?',
    fr: 'Avez-vous récupéré le colis ?',
  },
  'pickup.questionMessage': {
    sw: 'Thibitisha baada ya mzigo kuwa mikononi mwako. Nauli ya delivery ni TZS {{v0}} na unatarajiwa kufikisha ndani ya siku {{v1}}.',
    en: 'Confirm after the package is in your possession. The delivery fee is TZS {{v0}} and you are expected to deliver within {{v1}} days.',
    fr: 'Confirmez une fois le colis en votre possession. Les frais de livraison sont de TZS {{v0}} et vous devez livrer sous {{v1}} jour(s).',
  },
  'pickup.yes': { sw: 'NDIYO', en: 'YES', fr: 'OUI' },
  'pickup.failed': {
    sw: 'Imeshindikana kusasisha kazi.',
    en: 'Could not update the work.',
    fr: 'Impossible de mettre à jour la mission.',
  },

  // Agent availability, service areas and destinations
  'lang.agent.matching.sellerVisibility': {
    sw: 'Sasa seller atakuona tu pale eneo la pickup na destination vyote vinapolingana.',
    en: 'The seller will now see you only when both the pickup area and destination match.',
    fr: 'Le vendeur ne vous verra désormais que si la zone de prise en charge et la destination correspondent toutes les deux.',
  },
  'agentPlaces.addArea': {
    sw: 'Ongeza eneo la huduma',
    en: 'Add a service area',
    fr: 'Ajouter une zone desservie',
  },
  'agentPlaces.addDestination': {
    sw: 'Ongeza maeneo unayopeleka mizigo',
    en: 'Add your delivery areas',
    fr: 'Ajouter vos zones de livraison',
  },
  'agentPlaces.removeArea': {
    sw: 'Ondoa eneo {{v0}}',
    en: 'Remove area {{v0}}',
    fr: 'Retirer la zone {{v0}}',
  },
  'agentPlaces.removeDestination': {
    sw: 'Ondoa destination {{v0}}',
    en: 'Remove destination {{v0}}',
    fr: 'Retirer la destination {{v0}}',
  },
  'agentPlaces.areas': { sw: 'Maeneo', en: 'Areas', fr: 'Zones' },
  'agentPlaces.known': {
    sw: 'Eneo hili tayari lipo au halijaandikwa sahihi.',
    en: 'This location already exists or was entered incorrectly.',
    fr: 'Ce lieu existe déjà ou a été mal saisi.',
  },
  'agentPlaces.mostAreas': {
    sw: 'Unaweza kuhifadhi hadi maeneo {{v0}}.',
    en: 'You can save up to {{v0}} service areas.',
    fr: 'Vous pouvez enregistrer jusqu’à {{v0}} zones desservies.',
  },
  'agentPlaces.areaMissing': {
    sw: 'Ongeza angalau eneo moja unaloweza kuhudumia.',
    en: 'Add at least one area you can serve.',
    fr: 'Ajoutez au moins une zone que vous pouvez desservir.',
  },
  'agentPlaces.areasSaved': { sw: 'Maeneo Yamehifadhiwa', en: 'Areas Saved', fr: 'Zones enregistrées' },
  'agentPlaces.areasSavedMessage': {
    sw: 'Sasa unaweza kuonekana kwenye utafutaji wa maeneo {{v0}}.',
    en: 'You can now appear in searches for {{v0}} areas.',
    fr: 'Vous pouvez désormais apparaître dans les recherches pour {{v0}} zones.',
  },
  'agentPlaces.areasFailed': {
    sw: 'Imeshindikana kuhifadhi maeneo yako.',
    en: 'Could not save your areas.',
    fr: 'Impossible d’enregistrer vos zones.',
  },
  'agentPlaces.destinationsSaved': {
    sw: 'Destination Zimehifadhiwa',
    en: 'Destinations Saved',
    fr: 'Destinations enregistrées',
  },
  'agentPlaces.noDestinations': {
    sw: 'Hutaonekana kwenye utafutaji wa destination mpaka uweke maeneo unayopeleka mizigo.',
    en: 'You will not appear in destination search until you add the areas where you deliver packages.',
    fr: 'Vous n’apparaîtrez pas dans la recherche de destinations tant que vous n’aurez pas ajouté vos zones de livraison.',
  },
  'agentPlaces.destinationsFailed': {
    sw: 'Imeshindikana kuhifadhi destination zako.',
    en: 'Could not save your destinations.',
    fr: 'Impossible d’enregistrer vos destinations.',
  },
  'agentPlaces.availability': { sw: 'Upatikanaji', en: 'Availability', fr: 'Disponibilité' },
  'agentPlaces.turnedOff': {
    sw: 'Vumaro imesimamisha kazi zako: seller hawezi kukuchagua. Wasiliana na Kituo cha Msaada.',
    en: 'Vumaro has paused your work: sellers cannot choose you. Contact the Help Center.',
    fr: 'Vumaro a suspendu votre activité : les vendeurs ne peuvent pas vous choisir. Contactez le centre d’aide.',
  },
  'agentPlaces.availabilityFailed': {
    sw: 'Imeshindikana kubadili upatikanaji wako.',
    en: 'Could not change your availability.',
    fr: 'Impossible de modifier votre disponibilité.',
  },

  // Registration agents
  'fieldRegistration.agent': {
    sw: 'Registration Agent',
    en: 'Registration Agent',
    fr: 'Agent d’inscription',
  },
  'fieldRegistration.loadFailed': {
    sw: 'Imeshindikana kupakia Registration Agent workspace.',
    en: 'Could not load the Registration Agent workspace.',
    fr: 'Impossible de charger l’espace de travail de l’agent d’inscription.',
  },
  'fieldRegistration.user': { sw: 'SAJILI VUMARO', en: 'REGISTER VUMARO', fr: 'INSCRIRE VUMARO' },
  'fieldRegistration.business': {
    sw: 'SAJILI VUMARO BUSINESS',
    en: 'REGISTER VUMARO BUSINESS',
    fr: 'INSCRIRE VUMARO BUSINESS',
  },
  'fieldRegistration.submit': { sw: 'SAJILI', en: 'REGISTER', fr: 'INSCRIRE' },
  'fieldRegistration.title': { sw: 'Usajili', en: 'Registration', fr: 'Inscription' },
  'fieldRegistration.failed': {
    sw: 'Usajili haujakamilika.',
    en: 'Registration was not completed.',
    fr: 'L’inscription n’a pas été terminée.',
  },

  // Admin agents desk
  'manual.adminAgentsSaving': { sw: 'INAHIFADHI...', en: 'SAVING...', fr: 'ENREGISTREMENT...' },
  'manual.deliveryAgentsCount': {
    sw: 'Delivery Agents ({{count}})',
    en: 'Delivery Agents ({{count}})',
    fr: 'Agents de livraison ({{count}})',
  },
  'manual.registrationAgentsCount': {
    sw: 'Registration Agents ({{count}})',
    en: 'Registration Agents ({{count}})',
    fr: 'Agents d’inscription ({{count}})',
  },
  'adminAgents.title': { sw: 'Agents', en: 'Agents', fr: 'Agents' },
  'adminAgents.turnOff': { sw: 'ZIMA', en: 'TURN OFF', fr: 'DÉSACTIVER' },
  'adminAgents.removeRole': { sw: 'ONDOA ROLE', en: 'REMOVE ROLE', fr: 'RETIRER LE RÔLE' },
  'adminAgents.statusFailed': {
    sw: 'Imeshindikana kubadili status.',
    en: 'Could not change the status.',
    fr: 'Impossible de modifier le statut.',
  },
  'adminAgents.removeFailed': {
    sw: 'Imeshindikana kuondoa role.',
    en: 'Could not remove the role.',
    fr: 'Impossible de retirer le rôle.',
  },
  'adminAgents.delivery.alert': {
    sw: 'DELIVERY AGENT',
    en: 'DELIVERY AGENT',
    fr: 'AGENT DE LIVRAISON',
  },
  'adminAgents.delivery.tab': { sw: 'DELIVERY AGENTS', en: 'DELIVERY AGENTS', fr: 'AGENTS DE LIVRAISON' },
  'adminAgents.delivery.form': {
    sw: 'Sajili Delivery Agent',
    en: 'Register Delivery Agent',
    fr: 'Inscrire un agent de livraison',
  },
  'adminAgents.delivery.explanation': {
    sw: 'Delivery Agent anahusika na pickup, delivery, upatikanaji na mapato ya delivery tu.',
    en: 'A Delivery Agent handles pickup, delivery, availability, and delivery earnings only.',
    fr: 'Un agent de livraison ne gère que la prise en charge, la livraison, sa disponibilité et ses revenus de livraison.',
  },
  'adminAgents.delivery.places': {
    sw: 'Maeneo ya Huduma ya Delivery',
    en: 'Delivery Service Areas',
    fr: 'Zones de livraison desservies',
  },
  'adminAgents.delivery.register': {
    sw: 'SAJILI DELIVERY AGENT',
    en: 'REGISTER DELIVERY AGENT',
    fr: 'INSCRIRE L’AGENT DE LIVRAISON',
  },
  'adminAgents.delivery.empty': {
    sw: 'Hakuna Delivery Agent bado.',
    en: 'There is no Delivery Agent yet.',
    fr: 'Il n’y a pas encore d’agent de livraison.',
  },
  'adminAgents.delivery.removeTitle': {
    sw: 'Ondoa Role ya Delivery Agent',
    en: 'Remove Delivery Agent Role',
    fr: 'Retirer le rôle d’agent de livraison',
  },
  'adminAgents.delivery.removeMessage': {
    sw: 'Uondoe role ya Delivery Agent kwa {{v0}}? Role yake ya Registration Agent, kama ipo, haitaguswa.',
    en: 'Remove the Delivery Agent role from {{v0}}? Their Registration Agent role, if any, will not be affected.',
    fr: 'Retirer le rôle d’agent de livraison à {{v0}} ? Son éventuel rôle d’agent d’inscription ne sera pas modifié.',
  },
  'adminAgents.delivery.incomplete': {
    sw: 'Weka namba ya simu na maeneo anayohudumia.',
    en: 'Enter the phone number and the areas they serve.',
    fr: 'Saisissez le numéro de téléphone et les zones desservies.',
  },
  'adminAgents.delivery.savedTitle': {
    sw: 'Delivery Agent Amesajiliwa',
    en: 'Delivery Agent Registered',
    fr: 'Agent de livraison inscrit',
  },
  'adminAgents.delivery.saved': {
    sw: '{{v0}} sasa ana role ya Delivery Agent.',
    en: '{{v0}} now has the Delivery Agent role.',
    fr: '{{v0}} a désormais le rôle d’agent de livraison.',
  },
  'adminAgents.delivery.saveFailed': {
    sw: 'Imeshindikana kusajili Delivery Agent.',
    en: 'Could not register the Delivery Agent.',
    fr: 'Impossible d’inscrire l’agent de livraison.',
  },
  'adminAgents.registration.tab': {
    sw: 'REGISTRATION AGENTS',
    en: 'REGISTRATION AGENTS',
    fr: 'AGENTS D’INSCRIPTION',
  },
  'adminAgents.registration.form': {
    sw: 'Sajili Registration Agent',
    en: 'Register Registration Agent',
    fr: 'Inscrire un agent d’inscription',
  },
  'adminAgents.registration.explanation': {
    sw: 'Registration Agent anasajili users/biashara za VUMARO tu. Usajili huu haumpi role ya Delivery Agent.',
    en: 'A Registration Agent registers VUMARO users/businesses only. This registration does not grant the Delivery Agent role.',
    fr: 'Un agent d’inscription n’inscrit que des utilisateurs et entreprises VUMARO. Cette inscription ne donne pas le rôle d’agent de livraison.',
  },
  'adminAgents.registration.places': {
    sw: 'Eneo / Territory ya Usajili',
    en: 'Registration Area / Territory',
    fr: 'Zone / territoire d’inscription',
  },
  'adminAgents.registration.register': {
    sw: 'SAJILI REGISTRATION AGENT',
    en: 'REGISTER REGISTRATION AGENT',
    fr: 'INSCRIRE L’AGENT D’INSCRIPTION',
  },
  'adminAgents.registration.empty': {
    sw: 'Hakuna Registration Agent bado.',
    en: 'There is no Registration Agent yet.',
    fr: 'Il n’y a pas encore d’agent d’inscription.',
  },
  'adminAgents.registration.removeTitle': {
    sw: 'Ondoa Role ya Registration Agent',
    en: 'Remove Registration Agent Role',
    fr: 'Retirer le rôle d’agent d’inscription',
  },
  'adminAgents.registration.removeMessage': {
    sw: 'Uondoe role ya Registration Agent kwa {{v0}}? Role yake ya Delivery Agent, kama ipo, haitaguswa.',
    en: 'Remove the Registration Agent role from {{v0}}? Their Delivery Agent role, if any, will not be affected.',
    fr: 'Retirer le rôle d’agent d’inscription à {{v0}} ? Son éventuel rôle d’agent de livraison ne sera pas modifié.',
  },
  'adminAgents.registration.incomplete': {
    sw: 'Weka namba ya simu na eneo/territory.',
    en: 'Enter phone number and area/territory.',
    fr: 'Saisissez le numéro de téléphone et la zone ou le territoire.',
  },
  'adminAgents.registration.savedTitle': {
    sw: 'Registration Agent Amesajiliwa',
    en: 'Registration Agent Registered',
    fr: 'Agent d’inscription inscrit',
  },
  'adminAgents.registration.saved': {
    sw: '{{v0}} sasa ana role ya Registration Agent.',
    en: '{{v0}} now has the Registration Agent role.',
    fr: '{{v0}} a désormais le rôle d’agent d’inscription.',
  },
  'adminAgents.registration.saveFailed': {
    sw: 'Imeshindikana kusajili Registration Agent.',
    en: 'Could not register the Registration Agent.',
    fr: 'Impossible d’inscrire l’agent d’inscription.',
  },

  // Admin deliveries desk
  'manual.awaitingNewAgent': {
    sw: 'INASUBIRI AGENT MPYA',
    en: 'WAITING FOR NEW AGENT',
    fr: 'EN ATTENTE D’UN NOUVEL AGENT',
  },
  'manual.onTransit': { sw: 'IPO NJIANI', en: 'IN TRANSIT', fr: 'EN TRANSIT' },
  'manual.delivered': { sw: 'IMEFIKISHWA', en: 'DELIVERED', fr: 'LIVRÉ' },
  'manual.rejected': { sw: 'IMEKATALIWA', en: 'REJECTED', fr: 'REJETÉ' },
  'adminDeliveries.title': { sw: 'Deliveries', en: 'Deliveries', fr: 'Livraisons' },
  'adminDeliveries.empty': {
    sw: 'Hakuna delivery ya Vumaro bado.',
    en: 'There is no Vumaro delivery yet.',
    fr: 'Il n’y a pas encore de livraison Vumaro.',
  },
  'adminDeliveries.unassigned': {
    sw: 'Hajapangiwa • Seller achague agent mwingine',
    en: 'Not assigned • The seller must choose another agent',
    fr: 'Non attribué • Le vendeur doit choisir un autre agent',
  },
} satisfies CopyTexts;
