import { NUMBER_LIMITS, SHORTEST_REASON } from '@/rules/adminLimits';

import type { CopyTexts } from '../copyCatalogue';

/** The switches and settings of the whole platform. */
export const copy = {
  'systemControls.loadFailed': {
    sw: 'Vidhibiti havijapakia.',
    en: 'Could not load controls.',
    fr: 'Impossible de charger les contrôles.',
  },
  'systemControls.yes': { sw: 'Ndiyo', en: 'Yes', fr: 'Oui' },
  'systemControls.sure': {
    sw: 'Una uhakika unataka {{v0}} {{v1}}?',
    en: 'Are you sure you want to {{v0}} {{v1}}?',
    fr: 'Voulez-vous vraiment {{v0}} {{v1}} ?',
  },
  'systemControls.toTurnOn': { sw: 'kuwasha', en: 'kuwasha', fr: 'kuwasha' },
  'systemControls.toTurnOff': { sw: 'kuzima', en: 'kuzima', fr: 'kuzima' },
  'systemControls.switchFailed': {
    sw: 'Kidhibiti hakijahifadhiwa.',
    en: 'Could not save the control.',
    fr: 'Impossible d’enregistrer le contrôle.',
  },

  // The menu
  'systemControls.service.title': {
    sw: 'UPATIKANAJI WA HUDUMA',
    en: 'SERVICE AVAILABILITY',
    fr: 'DISPONIBILITÉ DES SERVICES',
  },
  'systemControls.service.text': {
    sw: 'Launch Mode na swichi za kusimamisha huduma',
    en: 'Launch Mode and operational kill switches',
    fr: 'Mode lancement et interrupteurs d’arrêt',
  },
  'systemControls.visibility.title': { sw: 'MUONEKANO', en: 'VISIBILITY', fr: 'VISIBILITÉ' },
  'systemControls.visibility.text': {
    sw: 'Kufungua sehemu za watumiaji hatua kwa hatua',
    en: 'Progressive rollout and user-facing entries',
    fr: 'Déploiement progressif et entrées visibles',
  },
  'systemControls.payments.title': { sw: 'MALIPO', en: 'PAYMENTS', fr: 'PAIEMENTS' },
  'systemControls.payments.text': {
    sw: 'Kuchagua watoa huduma wa kupokea na kutuma pesa',
    en: 'Collection and payout provider selection',
    fr: 'Choix des prestataires d’encaissement et de versement',
  },
  'systemControls.payouts.title': {
    sw: 'MALIPO YA MAPATO',
    en: 'EARNINGS PAYMENTS',
    fr: 'VERSEMENT DES GAINS',
  },
  'systemControls.payouts.text': {
    sw: 'Njia za payout na mipangilio ya pesa ya muuzaji na agent',
    en: 'Seller and Agent payout modes and financial settings',
    fr: 'Modes de versement et réglages financiers des vendeurs et agents',
  },
  'systemControls.marketplace.title': {
    sw: 'SOKO NA DELIVERY',
    en: 'MARKETPLACE & DELIVERY',
    fr: 'MARKETPLACE ET LIVRAISON',
  },
  'systemControls.marketplace.text': {
    sw: 'Maeneo ya agent na mipangilio ya majaribio ya Maduka',
    en: 'Delivery matching and Shops pilot settings',
    fr: 'Affectation des livraisons et réglages pilotes des boutiques',
  },
  'systemControls.data.title': {
    sw: 'UHIFADHI WA DATA',
    en: 'DATA RETENTION',
    fr: 'CONSERVATION DES DONNÉES',
  },
  'systemControls.data.text': {
    sw: 'Sera ya uhifadhi, usafishaji na historia ya nafasi',
    en: 'Retention policy, cleanup and storage history',
    fr: 'Politique de conservation, nettoyage et historique du stockage',
  },
  'systemControls.health.title': { sw: 'AFYA YA MFUMO', en: 'SYSTEM HEALTH', fr: 'SANTÉ DU SYSTÈME' },
  'systemControls.health.text': {
    sw: 'Hali ya watoa huduma na huduma',
    en: 'Provider and service health',
    fr: 'État des prestataires et des services',
  },
  'systemControls.security.title': { sw: 'USALAMA', en: 'SECURITY', fr: 'SÉCURITÉ' },
  'systemControls.security.text': {
    sw: 'Mazingira ya usalama ya sasa',
    en: 'Current security environment',
    fr: 'Environnement de sécurité actuel',
  },

  // Launch mode and the services
  'systemControls.price': { sw: 'Bei', en: 'Price', fr: 'Prix' },
  'systemControls.launch.title': {
    sw: 'Launch Mode — Huduma BURE',
    en: 'Launch Mode — FREE Service',
    fr: 'Mode lancement — Service GRATUIT',
  },
  'systemControls.launch.text': {
    sw: 'Ikiwashwa, ada ya mnunuzi na ada ya payout ya muuzaji zote ni TZS 0.',
    en: 'When ON, buyer fee and seller payout fee all ni TZS 0.',
    fr: 'Activé, les frais de l’acheteur et du versement au vendeur sont de TZS 0.',
  },
  'systemControls.launch.failed': {
    sw: 'Launch Mode haijabadilishwa.',
    en: 'Could not change Launch Mode.',
    fr: 'Impossible de changer le mode lancement.',
  },
  'systemControls.killSwitches': {
    sw: 'Swichi za Kusimamisha',
    en: 'Kill Switches',
    fr: 'Interrupteurs d’arrêt',
  },
  'systemControls.maintenanceMode.title': {
    sw: 'Hali ya Matengenezo',
    en: 'Maintenance Mode',
    fr: 'Mode maintenance',
  },
  'systemControls.maintenanceMode.text': {
    sw: 'Zuia huduma zote za watumiaji wakati wa matengenezo. Admin itaendelea kufanya kazi.',
    en: 'Block all user services during maintenance. Admin will continue to work.',
    fr: 'Bloque tous les services utilisateurs pendant la maintenance. L’admin continue de fonctionner.',
  },
  'systemControls.tesokaEnabled.title': {
    sw: 'TESOKA (CTA Kuu)',
    en: 'Protect Transaction (Main CTA)',
    fr: 'Protéger la transaction (action principale)',
  },
  'systemControls.tesokaEnabled.text': {
    sw: 'Ruhusu watumiaji kufungua Create Order na kuanza malipo mapya. Wakati wa majaribio ni OFF.',
    en: 'Allow users to open Create Order and start new payments. Testing default is OFF.',
    fr: 'Permet d’ouvrir la création de commande et de lancer de nouveaux paiements. Désactivé par défaut en test.',
  },
  'systemControls.zuzoRuzavEnabled.title': { sw: 'AFYA YANGU', en: 'MY HEALTH', fr: 'MA SANTÉ' },
  'systemControls.zuzoRuzavEnabled.text': {
    sw: 'Onyesha Afya, ruhusu Health API na vikumbusho. OFF inahifadhi data lakini inazuia access na taarifa mpya.',
    en: 'Show Health, allow the Health API and reminders. OFF keeps data but blocks access and new notifications.',
    fr: 'Affiche Santé, autorise son API et les rappels. Désactivé, les données restent mais l’accès et les nouvelles notifications sont bloqués.',
  },
  'systemControls.paymentsEnabled.title': { sw: 'Malipo', en: 'Payments', fr: 'Paiements' },
  'systemControls.paymentsEnabled.text': {
    sw: 'Ruhusu mnunuzi kuanzisha malipo mapya.',
    en: 'Allow buyer kuanzisha payment mapya.',
    fr: 'Permet à l’acheteur de lancer de nouveaux paiements.',
  },
  'systemControls.payoutsEnabled.title': {
    sw: 'Malipo ya mapato',
    en: 'Earnings payments',
    fr: 'Versement des gains',
  },
  'systemControls.payoutsEnabled.text': {
    sw: 'Ruhusu muuzaji na partner kutumiwa pesa.',
    en: 'Allow the seller and partner kutumiwa funds.',
    fr: 'Permet de verser les fonds au vendeur et au partenaire.',
  },
  'systemControls.partnerProgramEnabled.title': {
    sw: 'Programu ya Partner',
    en: 'Partner Program',
    fr: 'Programme partenaire',
  },
  'systemControls.partnerProgramEnabled.text': {
    sw: 'Ruhusu dashboard ya partner, referrals na kutoa pesa.',
    en: 'Allow partner dashboard, referrals, and withdrawals.',
    fr: 'Autorise le tableau de bord partenaire, les parrainages et les retraits.',
  },
  'systemControls.registrationsEnabled.title': {
    sw: 'Usajili Mpya',
    en: 'New Registrations',
    fr: 'Nouvelles inscriptions',
  },
  'systemControls.registrationsEnabled.text': {
    sw: 'Ruhusu watumiaji wapya kufungua akaunti.',
    en: 'Allow new users to create accounts.',
    fr: 'Permet aux nouveaux utilisateurs de créer un compte.',
  },
  'systemControls.vumaroDeliveryEnabled.title': {
    sw: 'Delivery kwa Msaada wa Vumaro',
    en: 'Vumaro Assisted Delivery',
    fr: 'Livraison assistée Vumaro',
  },
  'systemControls.vumaroDeliveryEnabled.text': {
    sw: 'Ruhusu maombi mapya ya VUMARO NISAIDIE KUTUMA. Ikizimwa, delivery zilizopo zinaendelea.',
    en: 'Allow new VUMARO HELP ME SEND requests. When OFF, existing deliveries continue.',
    fr: 'Autorise les nouvelles demandes VUMARO AIDEZ-MOI À ENVOYER. Désactivé, les livraisons en cours continuent.',
  },
  'systemControls.vumaroShopsEnabled.title': {
    sw: 'Maduka ya Vumaro',
    en: 'Vumaro Shops',
    fr: 'Boutiques Vumaro',
  },
  'systemControls.vumaroShopsEnabled.text': {
    sw: 'Ruhusu watumiaji kufungua MADUKA YETU na kuona aina za bidhaa.',
    en: 'Allow users to open OUR SHOPS and view product categories.',
    fr: 'Permet d’ouvrir NOS BOUTIQUES et de voir les catégories de produits.',
  },
  'systemControls.wholesaleMarketplaceEnabled.title': {
    sw: 'Soko la Jumla',
    en: 'Wholesale Marketplace',
    fr: 'Marché de gros',
  },
  'systemControls.wholesaleMarketplaceEnabled.text': {
    sw: 'Ruhusu Jumla kuonekana ndani ya MADUKA YETU. Inatumia kidhibiti kimoja na CMS/Web.',
    en: 'Allow Wholesale to appear inside OUR SHOPS. It uses the same service control as CMS/Web.',
    fr: 'Affiche le marché de gros dans NOS BOUTIQUES. Même contrôle que pour le CMS et le Web.',
  },
  'systemControls.onlineCourseMarketplaceEnabled.title': {
    sw: 'Soko la Online Course',
    en: 'Online Course Marketplace',
    fr: 'Marché des cours en ligne',
  },
  'systemControls.onlineCourseMarketplaceEnabled.text': {
    sw: 'Ruhusu ONLINE COURSE kuonekana ndani ya MADUKA YETU. Inatumia kidhibiti kimoja na CMS/Web.',
    en: 'Allow ONLINE COURSE to appear inside OUR SHOPS. It uses the same service control as CMS/Web.',
    fr: 'Affiche les cours en ligne dans NOS BOUTIQUES. Même contrôle que pour le CMS et le Web.',
  },
  'systemControls.productEnquiryChatEnabled.title': {
    sw: 'Chat ya Kuulizia Bidhaa',
    en: 'Product Enquiry Chat',
    fr: 'Discussion sur un produit',
  },
  'systemControls.productEnquiryChatEnabled.text': {
    sw: 'Ruhusu Mteja kumuuliza Muuzaji kuhusu bidhaa ndani ya Vumaro.',
    en: 'Allow a Customer to ask a Seller about a product inside Vumaro.',
    fr: 'Permet au client d’interroger le vendeur sur un produit dans Vumaro.',
  },
  'systemControls.transactionChatEnabled.title': {
    sw: 'Chat ya Muamala',
    en: 'Transaction Chat',
    fr: 'Discussion de transaction',
  },
  'systemControls.transactionChatEnabled.text': {
    sw: 'Ruhusu Mteja na Muuzaji kuwasiliana ndani ya muamala husika.',
    en: 'Allow the Customer and Seller to communicate inside the relevant transaction.',
    fr: 'Permet au client et au vendeur d’échanger dans leur transaction.',
  },
  'systemControls.usersCanCreateShops.title': {
    sw: 'Maombi ya Maduka ya Watumiaji',
    en: 'User Shop Applications',
    fr: 'Demandes de boutique',
  },
  'systemControls.usersCanCreateShops.text': {
    sw: 'Ruhusu watumiaji waliosajiliwa kutuma maombi ya kufungua maduka. Wakati wa majaribio ni OFF.',
    en: 'Allow registered users to submit applications to open shops. Pilot default is OFF.',
    fr: 'Permet aux inscrits de demander l’ouverture d’une boutique. Désactivé par défaut en pilote.',
  },
  'systemControls.shopRentCollectionEnabled.title': {
    sw: 'Usimamizi wa Kodi ya Duka',
    en: 'Shop Rent Enforcement',
    fr: 'Application du loyer des boutiques',
  },
  'systemControls.shopRentCollectionEnabled.text': {
    sw: 'Tumia hali ya kodi katika kuonekana kwa wanunuzi. Wakati wa majaribio ni OFF.',
    en: 'Use rent status in buyer visibility. Pilot default ni OFF.',
    fr: 'Le loyer décide de la visibilité pour les acheteurs. Désactivé par défaut en pilote.',
  },
  'systemControls.disputesEnabled.title': {
    sw: 'Kituo cha Migogoro',
    en: 'Dispute Center',
    fr: 'Centre de litiges',
  },
  'systemControls.disputesEnabled.text': {
    sw: 'Ruhusu kufungua migogoro na kutuma ujumbe mpya.',
    en: 'Allow opening disputes and sending new messages.',
    fr: 'Permet d’ouvrir des litiges et d’envoyer de nouveaux messages.',
  },
  'systemControls.supportEnabled.title': {
    sw: 'Kituo cha Msaada',
    en: 'Support Center',
    fr: 'Centre d’assistance',
  },
  'systemControls.supportEnabled.text': {
    sw: 'Ruhusu kufungua na kuendeleza kesi za support.',
    en: 'Allow opening and continuing support cases.',
    fr: 'Permet d’ouvrir et de poursuivre des dossiers de support.',
  },
  'systemControls.notificationsEnabled.title': {
    sw: 'Push Notifications',
    en: 'Push Notifications',
    fr: 'Notifications push',
  },
  'systemControls.notificationsEnabled.text': {
    sw: 'Ruhusu usajili wa push token na huduma za taarifa.',
    en: 'Allow push-token registration and notification services.',
    fr: 'Autorise l’enregistrement des jetons push et les notifications.',
  },

  // What people see
  'systemControls.rollout': {
    sw: 'Muonekano wa Hatua kwa Hatua',
    en: 'Progressive Rollout Visibility',
    fr: 'Visibilité du déploiement progressif',
  },
  'systemControls.rolloutNote': {
    sw: 'OFF inaficha sehemu au maandishi kwa mtumiaji bila kufuta historia, rekodi au wajibu unaoendelea. Hizi ni swichi za kufungua huduma kwa hatua.',
    en: 'OFF hides the entry/copy from the user without deleting history, records, or active obligations. These are the switches for staged marketing rollout.',
    fr: 'Désactivé, l’entrée ou le texte est masqué sans supprimer l’historique, les dossiers ni les obligations en cours. Ces interrupteurs servent au déploiement par étapes.',
  },
  'systemControls.tesokaVisible.title': {
    sw: 'TESOKA',
    en: 'PROTECT TRANSACTION',
    fr: 'PROTÉGER LA TRANSACTION',
  },
  'systemControls.tesokaVisible.text': {
    sw: 'Ficha/onyesha kitufe cha TESOKA bila kuzima mfumo wake au historia.',
    en: 'Hide/show the Protect Transaction CTA/entry without disabling the engine or history.',
    fr: 'Masque ou affiche l’entrée sans désactiver le moteur ni l’historique.',
  },
  'systemControls.zuzoRuzavVisible.title': { sw: 'AFYA YANGU', en: 'MY HEALTH', fr: 'MA SANTÉ' },
  'systemControls.zuzoRuzavVisible.text': {
    sw: 'Ficha/onyesha AFYA YANGU bila kufuta data ya afya.',
    en: 'Hide/show the MY HEALTH entry without deleting health data.',
    fr: 'Masque ou affiche MA SANTÉ sans supprimer les données de santé.',
  },
  'systemControls.vumaroShopsVisible.title': { sw: 'MADUKA YETU', en: 'OUR SHOPS', fr: 'NOS BOUTIQUES' },
  'systemControls.vumaroShopsVisible.text': {
    sw: 'Ficha/onyesha MADUKA YETU bila kuzima mfumo wa maduka na oda.',
    en: 'Hide/show the OUR SHOPS entry without disabling the shop/order engine.',
    fr: 'Masque ou affiche NOS BOUTIQUES sans désactiver les boutiques ni les commandes.',
  },
  'systemControls.retailMarketplaceVisible.title': {
    sw: 'Rejareja',
    en: 'Retail / Rejareja',
    fr: 'Détail / Rejareja',
  },
  'systemControls.retailMarketplaceVisible.text': {
    sw: 'Ficha/onyesha REJAREJA ndani ya MADUKA YETU bila kufuta bidhaa au oda.',
    en: 'Hide/show REJAREJA in OUR SHOPS without deleting products or order.',
    fr: 'Masque ou affiche REJAREJA dans NOS BOUTIQUES sans supprimer produits ni commandes.',
  },
  'systemControls.wholesaleMarketplaceVisible.title': { sw: 'Jumla', en: 'Total', fr: 'Gros' },
  'systemControls.wholesaleMarketplaceVisible.text': {
    sw: 'Ficha/onyesha JUMLA kwenye chaguo bila kuzima mfumo wa jumla.',
    en: 'Hide/show WHOLESALE in selector without disabling wholesale engine.',
    fr: 'Masque ou affiche le GROS dans le sélecteur sans désactiver son moteur.',
  },
  'systemControls.onlineCourseMarketplaceVisible.title': {
    sw: 'ONLINE COURSE',
    en: 'ONLINE COURSE',
    fr: 'COURS EN LIGNE',
  },
  'systemControls.onlineCourseMarketplaceVisible.text': {
    sw: 'Ficha/onyesha ONLINE COURSE kwenye chaguo bila kuondoa course walizonunua.',
    en: 'Hide/show ONLINE COURSE in selector without removing course walizonunua.',
    fr: 'Masque ou affiche les cours en ligne sans retirer les cours achetés.',
  },
  'systemControls.myTransactionsVisible.title': {
    sw: 'MIAMALA YANGU',
    en: 'MY TRANSACTIONS',
    fr: 'MES TRANSACTIONS',
  },
  'systemControls.myTransactionsVisible.text': {
    sw: 'Ficha/onyesha Miamala Yangu. Historia iliyopo haifutwi.',
    en: 'Hide/show the My Transactions entry. Existing history is not deleted.',
    fr: 'Masque ou affiche Mes transactions. L’historique n’est pas supprimé.',
  },
  'systemControls.myInformationVisible.title': {
    sw: 'TAARIFA ZANGU',
    en: 'MY INFORMATION',
    fr: 'MES INFORMATIONS',
  },
  'systemControls.myInformationVisible.text': {
    sw: 'Ficha/onyesha TAARIFA ZANGU ndani ya Profile bila kufuta data ya akaunti.',
    en: 'Hide/show MY INFORMATION within Profile without deleting account data.',
    fr: 'Masque ou affiche MES INFORMATIONS dans le profil sans supprimer les données du compte.',
  },
  'systemControls.myShopVisible.title': { sw: 'DUKA LANGU', en: 'MY SHOP', fr: 'MA BOUTIQUE' },
  'systemControls.myShopVisible.text': {
    sw: 'Ficha/onyesha DUKA LANGU kwa mtumiaji; data ya duka inabaki salama.',
    en: 'Hide/show the user-facing MY SHOP entry; shop data remains safe.',
    fr: 'Masque ou affiche MA BOUTIQUE ; les données de la boutique restent en sécurité.',
  },
  'systemControls.reportsVisible.title': { sw: 'RIPOTI YANGU', en: 'MY REPORT', fr: 'MON RAPPORT' },
  'systemControls.reportsVisible.text': {
    sw: 'Ficha/onyesha RIPOTI YANGU ndani ya Taarifa Zangu.',
    en: 'Hide/show the MY REPORT entry inside My Information.',
    fr: 'Masque ou affiche MON RAPPORT dans Mes informations.',
  },
  'systemControls.earningsVisible.title': { sw: 'MAPATO YANGU', en: 'MY EARNINGS', fr: 'MES GAINS' },
  'systemControls.earningsVisible.text': {
    sw: 'Ficha/onyesha MAPATO YANGU; ledger na historia hazifutwi.',
    en: 'Hide/show the MY EARNINGS entry; ledger/history is not deleted.',
    fr: 'Masque ou affiche MES GAINS ; le registre et l’historique restent.',
  },
  'systemControls.payoutDetailsVisible.title': {
    sw: 'TAARIFA ZA KUPOKELEA MALIPO',
    en: 'PAYMENT RECEIVING DETAILS',
    fr: 'COORDONNÉES DE RÉCEPTION',
  },
  'systemControls.payoutDetailsVisible.text': {
    sw: 'Ficha/onyesha sehemu ya payout profile bila kufuta mahali pa kutumiwa pesa.',
    en: 'Hide/show payout profile entry without deleting payout destination.',
    fr: 'Masque ou affiche le profil de versement sans supprimer la destination.',
  },
  'systemControls.secondaryPhoneVisible.title': {
    sw: 'NAMBA YA PILI',
    en: 'SECONDARY NUMBER',
    fr: 'NUMÉRO SECONDAIRE',
  },
  'systemControls.secondaryPhoneVisible.text': {
    sw: 'Ficha/onyesha namba ya pili; data ya recovery iliyopo haifutwi.',
    en: 'Hide/show secondary-phone entry; recovery data existing is not deleted.',
    fr: 'Masque ou affiche le numéro secondaire ; les données de récupération restent.',
  },
  'systemControls.notificationsVisible.title': { sw: 'TAARIFA', en: 'NOTIFICATION', fr: 'NOTIFICATION' },
  'systemControls.notificationsVisible.text': {
    sw: 'Ficha/onyesha kengele; utumaji wa taarifa una swichi yake.',
    en: 'Hide/show the bell/navigation; notification delivery has its own operational switch.',
    fr: 'Masque ou affiche la cloche ; l’envoi des notifications a son propre interrupteur.',
  },
  'systemControls.supportVisible.title': { sw: 'HELP CENTER', en: 'HELP CENTER', fr: 'CENTRE D’AIDE' },
  'systemControls.supportVisible.text': {
    sw: 'Ficha/onyesha Help Center ya kawaida; kesi za support zinazoendelea hazifutwi.',
    en: 'Hide/show normal Help Center entry; active support records are not deleted.',
    fr: 'Masque ou affiche le centre d’aide ; les dossiers actifs restent.',
  },
  'systemControls.partnerProgramVisible.title': {
    sw: 'PROGRAMU YA PARTNER',
    en: 'PARTNER PROGRAM',
    fr: 'PROGRAMME PARTENAIRE',
  },
  'systemControls.partnerProgramVisible.text': {
    sw: 'Ficha/onyesha Partner bila kuzima ledger na shughuli za partner.',
    en: 'Hide/show Partner entry without disabling partner ledger/operations.',
    fr: 'Masque ou affiche Partenaire sans désactiver son registre ni ses opérations.',
  },
  'systemControls.vumaroDeliveryVisible.title': {
    sw: 'DELIVERY AGENT',
    en: 'DELIVERY AGENT',
    fr: 'AGENT DE LIVRAISON',
  },
  'systemControls.vumaroDeliveryVisible.text': {
    sw: 'Ficha/onyesha Delivery Agent bila kufuta kazi zinazoendelea.',
    en: 'Hide/show Delivery Agent entry/mode switch without deleting active jobs.',
    fr: 'Masque ou affiche l’agent de livraison sans supprimer les missions en cours.',
  },
  'systemControls.dashboardTesokaHeroVisible.title': {
    sw: 'TESOKA — Maelezo ya Juu',
    en: 'Protect Transaction — Top Description',
    fr: 'Protéger la transaction — texte du haut',
  },
  'systemControls.dashboardTesokaHeroVisible.text': {
    sw: 'Ficha/onyesha maandishi ya juu kwenye Dashboard.',
    en: 'Hide/show the top hero copy on the Dashboard.',
    fr: 'Masque ou affiche le texte du haut sur le tableau de bord.',
  },
  'systemControls.dashboardTesokaSafetyVisible.title': {
    sw: 'TESOKA — Maelezo ya Chini',
    en: 'Protect Transaction — Bottom Description',
    fr: 'Protéger la transaction — texte du bas',
  },
  'systemControls.dashboardTesokaSafetyVisible.text': {
    sw: 'Ficha/onyesha kadi ya usalama ya chini kwenye Dashboard.',
    en: 'Hide/show the bottom safety/info card on the Dashboard.',
    fr: 'Masque ou affiche la carte de sécurité en bas du tableau de bord.',
  },

  // Who carries the money
  'systemControls.collection.title': {
    sw: 'Mtoa Huduma wa Malipo',
    en: 'Payment Provider',
    fr: 'Prestataire de paiement',
  },
  'systemControls.collection.note': {
    sw: 'Swichi inabadilisha malipo mapya tu. Miamala inayosubiri na webhooks zinaendelea na provider aliyeanzisha muamala.',
    en: 'Switch inabadilisha payment attempts new only. Pending transactions and webhooks continue and provider aliyeanzisha transaction.',
    fr: 'Ne change que les nouveaux paiements. Les transactions en attente et les webhooks restent chez le prestataire d’origine.',
  },
  'systemControls.collection.ask': {
    sw: 'Tumia {{v0}} kwa malipo mapya? Miamala inayosubiri itaendelea na provider aliyeianzisha.',
    en: 'Use {{v0}} for new payment attempts? Pending transactions will continue using the provider that started them.',
    fr: 'Utiliser {{v0}} pour les nouveaux paiements ? Les transactions en attente restent chez leur prestataire.',
  },
  'systemControls.collection.chooseOther': {
    sw: 'Chagua provider mwingine ili kubadilisha. Tumia swichi ya Malipo kama unataka kusimamisha malipo mapya.',
    en: 'Choose another provider to switch. Use the Payments kill switch if you want to stop new payments.',
    fr: 'Choisissez un autre prestataire pour changer. Pour arrêter les nouveaux paiements, utilisez l’interrupteur Paiements.',
  },
  'systemControls.collection.failed': {
    sw: 'Mtoa huduma wa malipo hajabadilishwa.',
    en: 'Could not change the payment provider.',
    fr: 'Impossible de changer de prestataire de paiement.',
  },
  'systemControls.payout.title': {
    sw: 'Mtoa Huduma wa Payout',
    en: 'Payout Provider',
    fr: 'Prestataire de versement',
  },
  'systemControls.payout.note': {
    sw: 'Swichi ya payout haitegemei swichi ya kupokea. Payout zilizopo zinaendelea na processor aliye kwenye rekodi yake.',
    en: 'The payout switch is independent of the collection switch. Existing/pending payouts continue with the processor stored on their record.',
    fr: 'Indépendant de l’encaissement. Les versements existants continuent chez le prestataire inscrit à leur dossier.',
  },
  'systemControls.payout.ask': {
    sw: 'Tumia {{v0}} kwa payout mpya? Payout iliyoanza itaendelea na provider wake wa awali.',
    en: 'Use {{v0}} for new payouts? A payout already started will continue with its original provider.',
    fr: 'Utiliser {{v0}} pour les nouveaux versements ? Un versement déjà lancé reste chez son prestataire.',
  },
  'systemControls.payout.failed': {
    sw: 'Mtoa huduma wa payout hajabadilishwa.',
    en: 'Could not change the payout provider.',
    fr: 'Impossible de changer de prestataire de versement.',
  },
  'systemControls.backup': {
    sw: 'Mtoa Huduma wa Akiba',
    en: 'Backup Payment Provider',
    fr: 'Prestataire de secours',
  },
  'systemControls.activeMark': { sw: 'ANATUMIKA', en: 'ACTIVE', fr: 'ACTIF' },

  // How earnings are paid out
  'systemControls.seller.title': {
    sw: 'Vidhibiti vya Payout ya Muuzaji',
    en: 'Seller Payout Controls',
    fr: 'Versements aux vendeurs',
  },
  'systemControls.agent.title': {
    sw: 'Vidhibiti vya Payout ya Agent',
    en: 'Agent Payout Controls',
    fr: 'Versements aux agents',
  },
  'systemControls.seller.failed': {
    sw: 'Vidhibiti vya payout ya muuzaji havijahifadhiwa.',
    en: 'Could not save seller payout controls.',
    fr: 'Impossible d’enregistrer les versements aux vendeurs.',
  },
  'systemControls.agent.failed': {
    sw: 'Vidhibiti vya payout ya agent havijahifadhiwa.',
    en: 'Could not save agent payout controls.',
    fr: 'Impossible d’enregistrer les versements aux agents.',
  },
  'systemControls.automatic': {
    sw: 'PAYOUT YA MOJA KWA MOJA',
    en: 'AUTOMATIC PAYOUT',
    fr: 'VERSEMENT AUTOMATIQUE',
  },
  'systemControls.manual': { sw: 'KUTOA MWENYEWE', en: 'MANUAL WITHDRAWAL', fr: 'RETRAIT MANUEL' },
  'systemControls.seller.automatic': {
    sw: 'Mapato mapya yanatumwa moja kwa moja kupitia ClickPesa muamala ukikamilika.',
    en: 'New earnings are sent directly through ClickPesa after the transaction is completed.',
    fr: 'Les nouveaux gains sont envoyés par ClickPesa une fois la transaction terminée.',
  },
  'systemControls.seller.manual': {
    sw: 'Mapato mapya yanapatikana kwenye MAPATO YANGU. Njia hii haitumiki wakati wa uzinduzi.',
    en: 'New earnings become available in MY EARNINGS. This mode is not active for launch.',
    fr: 'Les nouveaux gains apparaissent dans MES GAINS. Ce mode n’est pas actif au lancement.',
  },
  'systemControls.agent.automatic': {
    sw: 'Mapato ya delivery yanatumwa kupitia ClickPesa delivery na muamala vikikamilika.',
    en: 'Delivery earnings are sent through ClickPesa after the delivery and transaction are completed.',
    fr: 'Les gains de livraison sont envoyés par ClickPesa une fois livraison et transaction terminées.',
  },
  'systemControls.agent.manual': {
    sw: 'Mapato mapya ya agent yanapatikana kwenye MAPATO YANGU. Njia hii haitumiki wakati wa uzinduzi.',
    en: 'New agent earnings become available in MY EARNINGS. This mode is not active for launch.',
    fr: 'Les nouveaux gains des agents apparaissent dans MES GAINS. Ce mode n’est pas actif au lancement.',
  },
  'systemControls.seller.mode': {
    sw: 'NJIA YA PAYOUT YA MUUZAJI',
    en: 'SELLER PAYOUT MODE',
    fr: 'MODE DE VERSEMENT VENDEUR',
  },
  'systemControls.agent.mode': {
    sw: 'NJIA YA PAYOUT YA AGENT',
    en: 'AGENT PAYOUT MODE',
    fr: 'MODE DE VERSEMENT AGENT',
  },
  'systemControls.seller.askAutomatic': {
    sw: 'Washa PAYOUT YA MOJA KWA MOJA kwa mapato mapya? Mapato ya manual yaliyopo hayatalazimishwa.',
    en: 'Enable AUTOMATIC PAYOUT for new earnings? Existing manual earnings will not be forced through.',
    fr: 'Activer le VERSEMENT AUTOMATIQUE pour les nouveaux gains ? Les gains manuels existants ne seront pas forcés.',
  },
  'systemControls.seller.askManual': {
    sw: 'Washa KUTOA MWENYEWE kwa mapato mapya? Payout zinazoendelea hazitasimamishwa.',
    en: 'Enable MANUAL WITHDRAWAL for new earnings? Ongoing automatic payouts will not be stopped.',
    fr: 'Activer le RETRAIT MANUEL pour les nouveaux gains ? Les versements en cours ne seront pas arrêtés.',
  },
  'systemControls.agent.askAutomatic': {
    sw: 'Washa PAYOUT YA MOJA KWA MOJA kwa mapato mapya ya agent? Mapato ya manual yaliyopo hayatalazimishwa.',
    en: 'Enable AUTOMATIC PAYOUT for new agent earnings? Existing manual earnings will not be forced through.',
    fr: 'Activer le VERSEMENT AUTOMATIQUE pour les nouveaux gains des agents ? Les gains manuels existants ne seront pas forcés.',
  },
  'systemControls.agent.askManual': {
    sw: 'Washa KUTOA MWENYEWE kwa mapato mapya ya agent? Payout zinazoendelea hazitasimamishwa.',
    en: 'Enable MANUAL WITHDRAWAL for new agent earnings? Ongoing automatic payouts will not be stopped.',
    fr: 'Activer le RETRAIT MANUEL pour les nouveaux gains des agents ? Les versements en cours ne seront pas arrêtés.',
  },
  'systemControls.oneMode': {
    sw: 'Chagua njia nyingine. PAYOUT YA MOJA KWA MOJA na KUTOA MWENYEWE haziwezi kuzimwa au kuwashwa zote.',
    en: 'Choose another mode. AUTOMATIC PAYOUT and MANUAL WITHDRAWAL cannot both be OFF or both be ON.',
    fr: 'Choisissez l’autre mode. Les deux modes ne peuvent être ni désactivés ni activés ensemble.',
  },
  'systemControls.turnOn': { sw: 'Washa {{v0}}?', en: 'Washa {{v0}}?', fr: 'Washa {{v0}}?' },
  'systemControls.suspend': {
    sw: 'Simamisha {{v0}}? Rekodi zilizopo hazitafutwa.',
    en: 'Simamisha {{v0}}? Rekodi zilizopo hazitafutwa.',
    fr: 'Simamisha {{v0}}? Rekodi zilizopo hazitafutwa.',
  },
  'systemControls.sellerPayoutsEnabled.title': {
    sw: 'Payout za Muuzaji — Swichi ya Dharura',
    en: 'Seller Payouts — Emergency Switch',
    fr: 'Versements aux vendeurs — arrêt d’urgence',
  },
  'systemControls.sellerPayoutsEnabled.text': {
    sw: 'Zuia payout mpya za muuzaji bila kupoteza mapato, callbacks au payout zilizotumwa tayari.',
    en: 'Block new seller payouts without losing earnings, callbacks, or payouts already submitted.',
    fr: 'Bloque les nouveaux versements sans perdre gains, retours ni versements déjà transmis.',
  },
  'systemControls.sellerManualWithdrawalsEnabled.title': {
    sw: 'Upatikanaji wa Kutoa Mwenyewe',
    en: 'Manual Withdrawal Availability',
    fr: 'Disponibilité du retrait manuel',
  },
  'systemControls.sellerManualWithdrawalsEnabled.text': {
    sw: 'Ruhusu muuzaji kutumia TOA PESA payout ikiwa MANUAL tu.',
    en: 'Allow the seller to use WITHDRAW MONEY only when payout mode is MANUAL.',
    fr: 'Le vendeur peut utiliser RETIRER seulement en mode MANUEL.',
  },
  'systemControls.agentPayoutsEnabled.title': {
    sw: 'Payout za Agent — Swichi ya Dharura',
    en: 'Agent Payouts — Emergency Switch',
    fr: 'Versements aux agents — arrêt d’urgence',
  },
  'systemControls.agentPayoutsEnabled.text': {
    sw: 'Zuia payout mpya za agent bila kupoteza mapato au callbacks za provider.',
    en: 'Block new agent payouts without losing earnings or existing provider callbacks.',
    fr: 'Bloque les nouveaux versements sans perdre gains ni retours du prestataire.',
  },
  'systemControls.agentManualWithdrawalsEnabled.title': {
    sw: 'Agent Kutoa Mwenyewe',
    en: 'Agent Manual Withdrawals',
    fr: 'Retraits manuels des agents',
  },
  'systemControls.agentManualWithdrawalsEnabled.text': {
    sw: 'Ruhusu agent kutumia TOA PESA payout ikiwa MANUAL tu.',
    en: 'Allow the agent to use WITHDRAW MONEY only when payout mode is MANUAL.',
    fr: 'L’agent peut utiliser RETIRER seulement en mode MANUEL.',
  },
  'systemControls.agentCommissionEnabled.title': {
    sw: 'Kamisheni ya Agent',
    en: 'Agent Commission',
    fr: 'Commission des agents',
  },
  'systemControls.agentCommissionEnabled.text': {
    sw: 'Ikiwashwa, backend inatumia kiwango/chini/juu hapa na kuhifadhi snapshot kwenye kila mapato.',
    en: 'When ON, the backend uses these rate/minimum/maximum values and stores a snapshot on every earning.',
    fr: 'Activée, le serveur applique ce taux, ce minimum et ce maximum, et les conserve avec chaque gain.',
  },
  'systemControls.seller.minimum': {
    sw: 'Kiwango cha Chini cha Kutoa',
    en: 'Minimum Withdrawal',
    fr: 'Retrait minimum',
  },
  'systemControls.seller.minimumText': {
    sw: 'Kiasi hiki kimehifadhiwa kwenye backend; app haina kiasi chake.',
    en: 'This amount is stored in the backend; the app does not use a hardcoded value.',
    fr: 'Ce montant est conservé sur le serveur ; l’app n’en a pas d’autre.',
  },
  'systemControls.seller.minimumInvalid': {
    sw: 'Weka kiasi sahihi kuanzia TZS 1,000.',
    en: 'Enter a valid amount starting from TZS 1,000.',
    fr: 'Saisissez un montant valable à partir de TZS 1 000.',
  },
  'systemControls.seller.note': {
    sw: 'Wakati wa uzinduzi: PAYOUT YA MOJA KWA MOJA ON, payout za muuzaji ON, kutoa mwenyewe OFF. ClickPesa ndiyo hutuma pesa halisi.',
    en: 'Launch default: AUTOMATIC PAYOUT ON, seller payouts ON, manual withdrawals OFF. ClickPesa ndiyo hutekeleza funds actual.',
    fr: 'Au lancement : VERSEMENT AUTOMATIQUE activé, versements vendeurs activés, retraits manuels désactivés. ClickPesa envoie les fonds.',
  },
  'systemControls.agent.money': {
    sw: 'Mipangilio ya Pesa ya Agent',
    en: 'Agent Financial Settings',
    fr: 'Réglages financiers des agents',
  },
  'systemControls.agent.moneyText': {
    sw: 'Kiwango cha chini cha kutoa na kamisheni vimehifadhiwa kwenye backend. Kiwango cha uzinduzi hakijawekwa; ni 0 hadi admin akiweke.',
    en: 'Minimum withdrawal and commission are stored in the backend. The launch rate has not been set; the default is 0 until an admin sets it.',
    fr: 'Le retrait minimum et la commission sont conservés sur le serveur. Le taux est de 0 tant qu’un admin ne l’a pas fixé.',
  },
  'systemControls.agentMinimumWithdrawal': {
    sw: 'Kiwango cha chini cha kutoa',
    en: 'Minimum withdrawal',
    fr: 'Retrait minimum',
  },
  'systemControls.agentCommissionRate': {
    sw: 'Kamisheni %',
    en: 'Commission rate %',
    fr: 'Taux de commission %',
  },
  'systemControls.agentCommissionMinimum': {
    sw: 'Kamisheni ya chini',
    en: 'Commission minimum',
    fr: 'Commission minimum',
  },
  'systemControls.agentCommissionMaximum': {
    sw: 'Kamisheni ya juu (0 = bila kikomo)',
    en: 'Commission maximum (0 = no cap)',
    fr: 'Commission maximum (0 = sans plafond)',
  },
  'systemControls.agent.minimumInvalid': {
    sw: 'Kiwango cha chini cha kutoa lazima kiwe angalau TZS 1,000.',
    en: 'Minimum withdrawal must be at least TZS 1,000.',
    fr: 'Le retrait minimum doit être d’au moins TZS 1 000.',
  },
  'systemControls.agent.rateInvalid': {
    sw: 'Kamisheni lazima iwe kati ya 0 na 100.',
    en: 'Commission rate must be between 0 and 100.',
    fr: 'Le taux de commission doit être entre 0 et 100.',
  },
  'systemControls.agent.boundsInvalid': {
    sw: 'Kamisheni ya chini/juu si sahihi.',
    en: 'Commission minimum/maximum is invalid.',
    fr: 'Le minimum ou le maximum de commission est invalide.',
  },
  'systemControls.agent.note': {
    sw: 'Wakati wa uzinduzi: PAYOUT YA AGENT ON, payout za agent ON, kutoa mwenyewe OFF. Mipangilio ya Muuzaji na Agent haitegemeani.',
    en: 'Launch default: AGENT AUTOMATIC PAYOUT ON, agent payouts ON, manual withdrawals OFF. Seller and Agent settings ni independent.',
    fr: 'Au lancement : versement automatique des agents activé, retraits manuels désactivés. Réglages vendeurs et agents indépendants.',
  },

  // Delivery and shops
  'systemControls.delivery.heading': {
    sw: 'Mipangilio ya Delivery',
    en: 'Delivery Matching Settings',
    fr: 'Affectation des livraisons',
  },
  'systemControls.delivery.limit': {
    sw: 'Kikomo cha Maeneo ya Agent',
    en: 'Agent Destination Limit',
    fr: 'Limite de destinations par agent',
  },
  'systemControls.delivery.limitText': {
    sw: 'Kikomo cha maeneo ambayo Agent anaweza kuweka kama destination za delivery.',
    en: 'Server-side configurable limit for the areas an Agent can set as delivery destinations.',
    fr: 'Nombre de zones qu’un agent peut choisir comme destinations de livraison.',
  },
  'systemControls.delivery.save': {
    sw: 'HIFADHI MPANGILIO WA DELIVERY',
    en: 'SAVE DELIVERY SETTING',
    fr: 'ENREGISTRER LA LIVRAISON',
  },
  'systemControls.delivery.invalid': {
    sw: `Kikomo lazima kiwe kati ya 1 na ${NUMBER_LIMITS.deliveryAgentDestinationLimit.max}.`,
    en: `Destination limit must must be between 1 and ${NUMBER_LIMITS.deliveryAgentDestinationLimit.max}.`,
    fr: `La limite doit être entre 1 et ${NUMBER_LIMITS.deliveryAgentDestinationLimit.max}.`,
  },
  'systemControls.delivery.saved': {
    sw: 'Kikomo cha maeneo ya agent kimehifadhiwa.',
    en: 'Agent destination limit saved.',
    fr: 'Limite de destinations enregistrée.',
  },
  'systemControls.delivery.failed': {
    sw: 'Kikomo cha maeneo hakijahifadhiwa.',
    en: 'Destination limit was not saved.',
    fr: 'La limite n’a pas été enregistrée.',
  },
  'systemControls.shops.heading': {
    sw: 'Mipangilio ya Majaribio ya Maduka',
    en: 'Vumaro Shops Pilot Settings',
    fr: 'Réglages pilotes des boutiques',
  },
  'systemControls.shops.fee': { sw: 'Ada ya Duka kwa Mwezi', en: 'Shop Monthly Fee', fr: 'Frais mensuels' },
  'systemControls.shops.feeText': {
    sw: 'Wakati wa majaribio ni TZS 0. Hii haianzishi malipo mapya ya kodi.',
    en: 'Pilot default is TZS 0. This does not start a new rent payment flow.',
    fr: 'TZS 0 par défaut en pilote. Ne lance aucun paiement de loyer.',
  },
  'systemControls.shops.trial': {
    sw: 'Siku za Majaribio ya Duka',
    en: 'Shop Trial Days',
    fr: 'Jours d’essai',
  },
  'systemControls.shops.trialText': {
    sw: 'Wakati wa majaribio ni siku 0. Tumia pamoja na usimamizi wa kodi baadaye.',
    en: 'Pilot default ni days 0. Use pamoja and rent enforcement baadaye.',
    fr: '0 jour par défaut en pilote. À utiliser plus tard avec l’application du loyer.',
  },
  'systemControls.shops.save': {
    sw: 'HIFADHI MIPANGILIO YA MADUKA',
    en: 'SAVE SHOP SETTINGS',
    fr: 'ENREGISTRER LES BOUTIQUES',
  },
  'systemControls.shops.trialInvalid': {
    sw: `Siku za majaribio lazima ziwe kati ya 0 na ${NUMBER_LIMITS.shopTrialDays.max}.`,
    en: `Shop trial days must must be between 0 and ${NUMBER_LIMITS.shopTrialDays.max}.`,
    fr: `Les jours d’essai doivent être entre 0 et ${NUMBER_LIMITS.shopTrialDays.max}.`,
  },
  'systemControls.shops.saved': {
    sw: 'Mipangilio ya majaribio ya Maduka imehifadhiwa.',
    en: 'Vumaro Shops pilot settings were saved.',
    fr: 'Réglages pilotes des boutiques enregistrés.',
  },

  // What is kept, and for how long
  'systemControls.data.dispute': {
    sw: 'Uhifadhi wa Media za Migogoro',
    en: 'Dispute Media Retention',
    fr: 'Médias des litiges',
  },
  'systemControls.data.support': {
    sw: 'Uhifadhi wa Media za Support',
    en: 'Support Media Retention',
    fr: 'Médias du support',
  },
  'systemControls.data.days': { sw: 'Siku {{v0}}', en: '{{v0}} Days', fr: '{{v0}} jours' },
  'systemControls.data.automatic': {
    sw: 'Usafishaji wa Moja kwa Moja',
    en: 'Automatic Cleanup',
    fr: 'Nettoyage automatique',
  },
  'systemControls.data.automaticText': {
    sw: 'Kila siku, futa media za kesi zilizofungwa zaidi ya siku 90; rekodi na audit trail zinabaki.',
    en: 'Every day, delete media from cases closed for more than 90 days; keep records and the audit trail.',
    fr: 'Chaque jour, supprime les médias des dossiers clos depuis plus de 90 jours ; dossiers et journal d’audit restent.',
  },
  'systemControls.data.askOn': {
    sw: 'Washa usafishaji wa kila siku kwa media zilizofikisha siku 90?',
    en: 'Enable daily cleanup for media that has reached 90 days?',
    fr: 'Activer le nettoyage quotidien des médias de 90 jours ?',
  },
  'systemControls.data.askOff': {
    sw: 'Zima usafishaji wa kila siku? Viambatisho havitaondolewa hadi huduma iwashwe tena.',
    en: 'Disable daily cleanup? Attachments will not be removed until the service is enabled again.',
    fr: 'Désactiver le nettoyage quotidien ? Les pièces jointes resteront jusqu’à la réactivation.',
  },
  'systemControls.data.saveFailed': {
    sw: 'Vidhibiti vya usafishaji havijahifadhiwa.',
    en: 'Could not save cleanup controls.',
    fr: 'Impossible d’enregistrer le nettoyage.',
  },
  'systemControls.data.last': { sw: 'Usafishaji wa Mwisho', en: 'Last Cleanup', fr: 'Dernier nettoyage' },
  'systemControls.data.never': { sw: 'Bado haujafanyika', en: 'Not run yet', fr: 'Jamais exécuté' },
  'systemControls.data.reclaimed': {
    sw: 'Nafasi Iliyookolewa',
    en: 'Storage Reclaimed',
    fr: 'Espace libéré',
  },
  'systemControls.data.status': { sw: 'Hali ya Usafishaji', en: 'Cleanup Status', fr: 'État du nettoyage' },
  'systemControls.data.version': {
    sw: 'Toleo la Usafishaji',
    en: 'Cleanup Version',
    fr: 'Version du nettoyage',
  },
  'systemControls.data.run': { sw: 'Safisha Sasa', en: 'Run Cleanup Now', fr: 'Nettoyer maintenant' },
  'systemControls.data.runConfirm': { sw: 'Safisha', en: 'Run Cleanup', fr: 'Nettoyer' },
  'systemControls.data.running': {
    sw: 'Inasafisha...',
    en: 'Cleanup Running...',
    fr: 'Nettoyage en cours...',
  },
  'systemControls.data.runAsk': {
    sw: 'Mfumo utafuta media za kesi za migogoro/support zilizofungwa zaidi ya siku 90 tu. Rekodi na audit trail hazitafutwa. Endelea?',
    en: 'The system will delete only media from dispute/support cases closed for more than 90 days. Records and the audit trail will not be deleted. Continue?',
    fr: 'Seuls les médias des dossiers clos depuis plus de 90 jours seront supprimés. Les dossiers et le journal d’audit restent. Continuer ?',
  },
  'systemControls.data.runFailed': {
    sw: 'Usafishaji haujakamilika.',
    en: 'Cleanup was not completed.',
    fr: 'Le nettoyage n’est pas terminé.',
  },
  'systemControls.data.result': {
    sw: 'Kesi: {{cases}}\nViambatisho: {{attachments}}\nNafasi: {{storage}}\nMakosa: {{errors}}',
    en: 'Cases: {{cases}}\nAttachments: {{attachments}}\nStorage: {{storage}}\nErrors: {{errors}}',
    fr: 'Dossiers : {{cases}}\nPièces jointes : {{attachments}}\nStockage : {{storage}}\nErreurs : {{errors}}',
  },

  // How the services are
  'systemControls.health.overall': { sw: 'Hali ya Jumla', en: 'Overall Status', fr: 'État général' },
  'systemControls.health.measured': { sw: 'Kipimo', en: 'Measured', fr: 'Mesure' },
  'systemControls.health.notMeasured': { sw: 'Haijapimwa', en: 'Not measured', fr: 'Non mesuré' },
  'systemControls.health.unknown': { sw: 'haijulikani', en: 'haijulikani', fr: 'inconnu' },
  'systemControls.health.refresh': {
    sw: 'Pima Tena',
    en: 'Refresh Health Check',
    fr: 'Actualiser le contrôle',
  },
  'systemControls.health.note': {
    sw: 'Webhooks za malipo na payout hazizimwi na swichi hizi, ili uthibitisho wa provider yeyote usipotee.',
    en: 'Payment and payout webhooks are not disabled by kill switches so confirmations from any provider are not lost.',
    fr: 'Les webhooks de paiement et de versement restent actifs : aucune confirmation n’est perdue.',
  },

  // The security environment
  'security.title': {
    sw: 'MAZINGIRA YA USALAMA',
    en: 'SECURITY ENVIRONMENT',
    fr: 'ENVIRONNEMENT DE SÉCURITÉ',
  },
  'security.statusMissing': {
    sw: 'Hali ya usalama haijapatikana.',
    en: 'Status was not found.',
    fr: 'L’état est introuvable.',
  },
  'security.tokenMissing': {
    sw: 'MFA step-up token haijapatikana.',
    en: 'MFA step-up token was not found.',
    fr: 'Le jeton MFA est introuvable.',
  },
  'security.notReady': { sw: 'HAIJAWA TAYARI', en: 'NOT READY', fr: 'PAS PRÊT' },
  'security.locked.title': { sw: 'LIVE LOCKED', en: 'LIVE LOCKED', fr: 'LIVE LOCKED' },
  'security.locked.text': {
    sw: 'Production Security imewashwa. Kurudi Preview kunahitaji MFA na idhini ya hatua mbili.',
    en: 'Production Security is active. Returning to Preview requires MFA and two-step approval.',
    fr: 'Production Security est active. Le retour à Preview exige la MFA et une approbation en deux étapes.',
  },
  'security.pending.title': { sw: 'LIVE PENDING', en: 'LIVE PENDING', fr: 'LIVE PENDING' },
  'security.pending.text': {
    sw: 'Ombi la kuwasha au kurudi nyuma linakaguliwa. Ulinzi wa awali unaendelea kikamilifu.',
    en: 'Activation/downgrade is under review. The previous enforcement state remains fully in effect.',
    fr: 'L’activation ou le retour est à l’étude. Le régime précédent reste pleinement en vigueur.',
  },
  'security.verify.title': { sw: 'VERIFY', en: 'VERIFY', fr: 'VERIFY' },
  'security.verify.text': {
    sw: 'PIN Authentication na Malipo vinafanya kazi. Ulinzi wa production pekee haujawashwa.',
    en: 'PIN Authentication and Payment are active. Production-only enforcement is not enabled.',
    fr: 'L’authentification par PIN et le paiement sont actifs. Les règles de production ne sont pas activées.',
  },
  'security.emergencyUntil': {
    sw: 'EMERGENCY LIMITED mpaka {{v0}}',
    en: 'EMERGENCY LIMITED mpaka {{v0}}',
    fr: 'EMERGENCY LIMITED jusqu’à {{v0}}',
  },
  'security.reason': { sw: 'Sababu ya hatua', en: 'Reason for action', fr: 'Motif de l’action' },
  'security.reasonPlaceholder': {
    sw: `Eleza sababu (herufi ${SHORTEST_REASON.securityEnvironment}+)`,
    en: `Explain the reason (${SHORTEST_REASON.securityEnvironment}+ characters)`,
    fr: `Expliquez le motif (${SHORTEST_REASON.securityEnvironment} caractères ou plus)`,
  },
  'security.reasonShort': {
    sw: `Andika sababu yenye herufi ${SHORTEST_REASON.securityEnvironment} au zaidi.`,
    en: `Enter a reason with ${SHORTEST_REASON.securityEnvironment} or more characters.`,
    fr: `Indiquez un motif d’au moins ${SHORTEST_REASON.securityEnvironment} caractères.`,
  },
  'security.codeShort': {
    sw: 'Weka code ya authenticator yenye tarakimu 6.',
    en: 'Enter a 6-digit authenticator code.',
    fr: 'Saisissez un code d’authentification à 6 chiffres.',
  },
  'security.preflight': { sw: 'KAGUA KWANZA', en: 'RUN PREFLIGHT', fr: 'LANCER LE CONTRÔLE' },
  'security.preflight.done': {
    sw: 'Ukaguzi umekamilika.',
    en: 'Preflight completed.',
    fr: 'Contrôle préalable terminé.',
  },
  'security.activate': { sw: 'WASHA LIVE', en: 'ACTIVATE LIVE', fr: 'ACTIVER LIVE' },
  'security.activate.ask': {
    sw: 'Thibitisha kuwasha Production Security?',
    en: 'Confirm enabling Production Security?',
    fr: 'Confirmer l’activation de Production Security ?',
  },
  'security.activate.message': {
    sw: 'Mfumo utafanya ukaguzi unaohitajika kabla ya kuwasha ulinzi. PIN Authentication na Malipo vitaendelea kufanya kazi.',
    en: 'The system will run required checks before enabling enforcement. PIN Authentication and Payment will continue to work.',
    fr: 'Le système fera les contrôles requis avant d’appliquer les règles. Le PIN et le paiement continuent de fonctionner.',
  },
  'security.activate.done': {
    sw: 'Ombi la kuwasha limekamilika.',
    en: 'Activation request completed.',
    fr: 'Demande d’activation terminée.',
  },
  'security.request': { sw: 'OMBA KURUDI PREVIEW', en: 'REQUEST DOWNGRADE', fr: 'DEMANDER LE RETOUR' },
  'security.request.ask': { sw: 'Onyo la usalama', en: 'Security warning', fr: 'Avertissement de sécurité' },
  'security.request.message': {
    sw: 'Hili ni ombi la kwanza. Ulinzi wa live utaendelea hadi idhini ya pili yenye MFA.',
    en: 'This is the first request. Live enforcement will remain active until a second approval with MFA.',
    fr: 'Première demande. Les règles live restent actives jusqu’à une seconde approbation avec MFA.',
  },
  'security.request.done': {
    sw: 'Ombi la kurudi limehifadhiwa; ulinzi wa live bado unaendelea.',
    en: 'The downgrade request was saved; live enforcement is still active.',
    fr: 'Demande enregistrée ; les règles live restent actives.',
  },
  'security.emergency': { sw: 'DHARURA DAKIKA 30', en: 'EMERGENCY 30 MIN', fr: 'URGENCE 30 MIN' },
  'security.emergency.done': {
    sw: 'Emergency Limited iko active kwa dakika 30.',
    en: 'Emergency Limited iko active kwa dakika 30.',
    fr: 'Emergency Limited iko active kwa dakika 30.',
  },
  'security.approve': { sw: 'IDHINISHA KURUDI PREVIEW', en: 'APPROVE DOWNGRADE', fr: 'APPROUVER LE RETOUR' },
  'security.approve.done': {
    sw: 'Kurudi Preview kumeidhinishwa na kurekodiwa.',
    en: 'Downgrade approved and recorded.',
    fr: 'Retour approuvé et enregistré.',
  },
  'security.end': { sw: 'MALIZA DHARURA', en: 'END EMERGENCY', fr: 'TERMINER L’URGENCE' },
  'security.end.done': {
    sw: 'Emergency Limited imekamilishwa.',
    en: 'Emergency Limited imekamilishwa.',
    fr: 'Emergency Limited imekamilishwa.',
  },
} satisfies CopyTexts;
