import { SHORTEST_REASON } from '@/rules/adminLimits';

import type { CopyTexts } from '../copyCatalogue';

/** The administrators' desks for shops, categories and products. */
export const copy = {
  // The desk's home and the operators' texts about shops
  'adminShops.title': { sw: 'MADUKA', en: 'SHOPS', fr: 'BOUTIQUES' },
  'adminShops.overview.title': {
    sw: 'Muhtasari wa Maduka',
    en: 'Shops Overview',
    fr: 'Aperçu des boutiques',
  },
  'adminShops.overview.open': {
    sw: 'FUNGUA KATALOGI NA MADUKA ›',
    en: 'OPEN CATALOG & STORES ›',
    fr: 'OUVRIR CATALOGUE ET BOUTIQUES ›',
  },
  'adminShops.overview.period': { sw: 'Siku 30', en: '30 Days', fr: '30 jours' },
  'adminShops.overview.views': { sw: 'Mionekano', en: 'Mionekano', fr: 'Vues' },
  'adminShops.overview.calls': { sw: 'Simu', en: 'Phone', fr: 'Appels' },
  'adminShops.overview.ordersStarted': {
    sw: 'Oda Zilizoanzishwa',
    en: 'Orders Started',
    fr: 'Commandes commencées',
  },
  'adminShops.overview.ordersCompleted': {
    sw: 'Oda Zilizokamilika',
    en: 'Orders Completed',
    fr: 'Commandes terminées',
  },
  'adminShops.menu.overview': { sw: 'MUHTASARI', en: 'SUMMARY', fr: 'RÉSUMÉ' },
  'adminShops.menu.overviewHelp': {
    sw: 'Mionekano, simu na oda za siku 30',
    en: '30-day views, calls, and order activity',
    fr: 'Vues, appels et commandes sur 30 jours',
  },
  'adminShops.menu.management': {
    sw: 'KATALOGI NA MADUKA',
    en: 'CATALOG & STORES',
    fr: 'CATALOGUE ET BOUTIQUES',
  },
  'adminShops.menu.managementHelp': {
    sw: 'Categories, maduka, bidhaa, kozi na maombi',
    en: 'Categories, shops, products, courses, and applications',
    fr: 'Catégories, boutiques, produits, cours et demandes',
  },
  'adminShops.menu.content': {
    sw: 'MAANDISHI NA MIPANGILIO',
    en: 'CONTENT & SETTINGS',
    fr: 'TEXTES ET PARAMÈTRES',
  },
  'adminShops.menu.contentHelp': {
    sw: 'Jina kwenye dashboard na ujumbe maduka yakiwa OFF',
    en: 'Dashboard label and Shops OFF messaging',
    fr: 'Nom sur l’accueil et message quand les boutiques sont OFF',
  },
  'adminShops.management.title': {
    sw: 'Katalogi na Maduka',
    en: 'Catalog & Stores',
    fr: 'Catalogue et boutiques',
  },
  'adminShops.management.categories': { sw: 'CATEGORIES', en: 'CATEGORIES', fr: 'CATÉGORIES' },
  'adminShops.management.categoriesHelp': {
    sw: 'Ongeza, panga na washa categories',
    en: 'Add, panga and washa categories',
    fr: 'Ajouter, classer et activer les catégories',
  },
  'adminShops.management.subcategories': { sw: 'SUBCATEGORIES', en: 'SUBCATEGORIES', fr: 'SOUS-CATÉGORIES' },
  'adminShops.management.subcategoriesHelp': {
    sw: 'Unganisha subcategory na Category sahihi',
    en: 'Link subcategory and Category valid',
    fr: 'Relier une sous-catégorie à sa catégorie',
  },
  'adminShops.management.shopsHelp': {
    sw: 'Sajili na simamia maduka ya pilot',
    en: 'Register and manage pilot shops',
    fr: 'Enregistrer et gérer les boutiques pilotes',
  },
  'adminShops.management.productsHelp': {
    sw: 'Ongeza na simamia bidhaa za maduka',
    en: 'Add and manage shop products',
    fr: 'Ajouter et gérer les produits des boutiques',
  },
  'adminShops.management.courses': { sw: 'KOZI ZA MTANDAONI', en: 'ONLINE COURSES', fr: 'COURS EN LIGNE' },
  'adminShops.management.coursesHelp': {
    sw: 'Kagua na ondoa kozi zinazokiuka sera',
    en: 'Review and remove courses that violate policy',
    fr: 'Examiner et retirer les cours contraires aux règles',
  },
  'adminShops.management.applications': {
    sw: 'MAOMBI YA MADUKA',
    en: 'SHOP APPLICATIONS',
    fr: 'DEMANDES DE BOUTIQUE',
  },
  'adminShops.management.applicationsHelp': {
    sw: 'Kagua maombi ya watumiaji',
    en: 'Review user applications',
    fr: 'Examiner les demandes des utilisateurs',
  },
  'adminShops.content.title': { sw: 'Maandishi', en: 'Content & Settings', fr: 'Textes et paramètres' },
  'adminShops.content.heading': { sw: 'CMS ya Maduka', en: 'Shops CMS', fr: 'CMS des boutiques' },
  'adminShops.content.help': {
    sw: 'Badilisha maandishi ya Maduka bila kuyachanganya na usimamizi wa katalogi.',
    en: 'Change the Shops entry copy without mixing it with catalog management.',
    fr: 'Modifiez les textes des boutiques sans toucher à la gestion du catalogue.',
  },
  'adminShops.content.dashboardButtonLabel': {
    sw: 'Jina la kitufe kwenye dashboard',
    en: 'Dashboard button name',
    fr: 'Nom du bouton de l’accueil',
  },
  'adminShops.content.screenTitle': {
    sw: 'Kichwa cha ukurasa wa categories',
    en: 'Categories screen title',
    fr: 'Titre de l’écran des catégories',
  },
  'adminShops.content.disabledDialogTitle': {
    sw: 'Kichwa cha ujumbe Maduka yakiwa OFF',
    en: 'Message title when Shops are OFF',
    fr: 'Titre du message quand les boutiques sont OFF',
  },
  'adminShops.content.disabledMessage': {
    sw: 'Ujumbe Maduka yakiwa OFF',
    en: 'Message when Shops are OFF',
    fr: 'Message quand les boutiques sont OFF',
  },
  'adminShops.content.save': { sw: 'HIFADHI MAANDISHI', en: 'SAVE CONTENT', fr: 'ENREGISTRER LES TEXTES' },
  'adminShops.content.incomplete': {
    sw: 'Jaza maandishi yote kabla ya kuhifadhi.',
    en: 'Complete all content before saving.',
    fr: 'Remplissez tous les textes avant d’enregistrer.',
  },
  'adminShops.content.saved': {
    sw: 'Maandishi ya Maduka yamehifadhiwa bila APK/AAB mpya.',
    en: 'Shop content was saved without a new APK/AAB.',
    fr: 'Les textes des boutiques sont enregistrés sans nouvel APK/AAB.',
  },
  'adminShops.content.notSaved': {
    sw: 'Maandishi hayajahifadhiwa.',
    en: 'Content was not saved.',
    fr: 'Les textes n’ont pas été enregistrés.',
  },

  // Applications
  'adminShops.applications.note': {
    sw: 'Mtumiaji hawezi kujikubalia, kujithibitisha au kuwasha duka mwenyewe.',
    en: 'The user cannot approve or verify themselves or activate a shop directly.',
    fr: 'L’utilisateur ne peut ni s’approuver, ni se vérifier, ni activer une boutique lui-même.',
  },
  'adminShops.applications.approved': { sw: 'YALIYOKUBALIWA', en: 'APPROVED', fr: 'APPROUVÉES' },
  'adminShops.applications.rejected': { sw: 'YALIYOKATALIWA', en: 'REJECTED', fr: 'REFUSÉES' },
  'adminShops.applications.pending': { sw: 'YANAYOSUBIRI', en: 'PENDING', fr: 'EN ATTENTE' },
  'adminShops.applications.all': { sw: 'YOTE', en: 'ALL', fr: 'TOUTES' },
  'adminShops.applications.empty': {
    sw: 'Hakuna maombi yanayolingana na status hii.',
    en: 'No applications yanayolingana and status this.',
    fr: 'Aucune demande avec ce statut.',
  },
  'adminShops.applications.applicant': { sw: 'Mwombaji:', en: 'Applicant:', fr: 'Demandeur :' },
  'adminShops.applications.type': { sw: 'Aina ya Duka:', en: 'Shop Type:', fr: 'Type de boutique :' },
  'adminShops.applications.phone': { sw: 'Simu:', en: 'Phone:', fr: 'Téléphone :' },
  'adminShops.applications.location': { sw: 'Eneo:', en: 'Location:', fr: 'Lieu :' },
  'adminShops.applications.date': { sw: 'Tarehe:', en: 'Date:', fr: 'Date :' },
  'adminShops.applications.approve': { sw: 'KUBALI', en: 'APPROVE', fr: 'APPROUVER' },
  'adminShops.applications.approveTitle': {
    sw: 'Kubali Duka',
    en: 'Approve Shop',
    fr: 'Approuver la boutique',
  },
  'adminShops.applications.approveMessage': {
    sw: 'Kubali ombi la {{v0}}? Mfumo utafungua au kuunganisha duka bila kulirudia.',
    en: 'Approve {{v0}}’s application? The backend will create or link the shop without creating a duplicate.',
    fr: 'Approuver la demande de {{v0}} ? La boutique sera créée ou reliée, sans doublon.',
  },
  'adminShops.applications.approveAnswer': { sw: 'Kubali', en: 'Approve', fr: 'Approuver' },
  'adminShops.applications.reject': { sw: 'KATAA', en: 'REJECT', fr: 'REFUSER' },
  'adminShops.applications.rejectTitle': { sw: 'Kataa Ombi', en: 'Reject Request', fr: 'Refuser la demande' },
  'adminShops.applications.confirmRejection': {
    sw: 'THIBITISHA KUKATAA',
    en: 'CONFIRM REJECTION',
    fr: 'CONFIRMER LE REFUS',
  },
  'adminShops.applications.requests': { sw: 'Maombi', en: 'Requests', fr: 'Demandes' },
  'adminShops.applications.isApproved': {
    sw: 'Ombi limekubaliwa.',
    en: 'Request approved.',
    fr: 'Demande approuvée.',
  },
  'adminShops.applications.isRejected': {
    sw: 'Ombi limekataliwa.',
    en: 'Request rejected.',
    fr: 'Demande refusée.',
  },
  'adminShops.applications.notReviewed': {
    sw: 'Ombi halijakaguliwa.',
    en: 'Request was not reviewed.',
    fr: 'La demande n’a pas été traitée.',
  },

  // Categories
  'adminShops.categories.title': { sw: 'Category CMS', en: 'CATEGORY CMS', fr: 'CMS DES CATÉGORIES' },
  'adminShops.categories.category': { sw: 'Category', en: 'Category', fr: 'Catégorie' },
  'adminShops.categories.edit': { sw: 'Hariri Category', en: 'Edit Category', fr: 'Modifier la catégorie' },
  'adminShops.categories.add': { sw: 'Ongeza Category', en: 'Add Category', fr: 'Ajouter une catégorie' },
  'adminShops.categories.namePlaceholder': {
    sw: 'Mfano: ELECTRONICS',
    en: 'Example: ELECTRONICS',
    fr: 'Exemple : ÉLECTRONIQUE',
  },
  'adminShops.categories.icon': {
    sw: 'Icon ya zamani (si lazima)',
    en: 'Legacy Icon (optional)',
    fr: 'Ancienne icône (facultatif)',
  },
  'adminShops.categories.iconPlaceholder': {
    sw: 'Acha wazi kutumia icon ya picha',
    en: 'Leave blank for the premium image icon',
    fr: 'Laisser vide pour l’icône en image',
  },
  'adminShops.categories.sortOrder': { sw: 'Mpangilio', en: 'Sort Order', fr: 'Ordre' },
  'adminShops.categories.active': { sw: 'Category Imewashwa', en: 'Category Active', fr: 'Catégorie active' },
  'adminShops.categories.activeHelp': {
    sw: 'Category iliyozimwa haitaonekana kwa watumiaji.',
    en: 'Inactive category will not appear for users.',
    fr: 'Une catégorie désactivée n’apparaît pas aux utilisateurs.',
  },
  'adminShops.categories.products': {
    sw: 'Bidhaa za Rejareja/Jumla',
    en: 'Retail/Wholesale Products',
    fr: 'Produits au détail/en gros',
  },
  'adminShops.categories.productsHelp': {
    sw: 'Category itaonekana kwenye masoko ya bidhaa.',
    en: 'The category will appear in product markets.',
    fr: 'La catégorie apparaîtra dans les marchés de produits.',
  },
  'adminShops.categories.coursesHelp': {
    sw: 'Category itaonekana kwenye soko la Online Course.',
    en: 'The category will appear in the Online Course marketplace.',
    fr: 'La catégorie apparaîtra sur le marché des cours en ligne.',
  },
  'adminShops.categories.remoteIcon': {
    sw: 'Icon ya Mtandaoni Imewashwa',
    en: 'Remote Icon Enabled',
    fr: 'Icône distante activée',
  },
  'adminShops.categories.remoteIconHelp': {
    sw: 'Ikiwa OFF, app itatumia icon yake yenyewe.',
    en: 'When OFF, The app will use premium local fallback icon.',
    fr: 'Si OFF, l’application utilise sa propre icône.',
  },
  'adminShops.categories.lightIcon': {
    sw: 'ICON YA LIGHT MODE',
    en: 'LIGHT MODE ICON',
    fr: 'ICÔNE DU MODE CLAIR',
  },
  'adminShops.categories.lightIconHelp': {
    sw: 'Picha ya mraba ya PNG/WebP inapendekezwa. App huhifadhi icon na kupakia toleo jipya yenyewe.',
    en: 'Square PNG/WebP inapendekezwa. App ita-cache icon and ku-refresh version new.',
    fr: 'PNG/WebP carré recommandé. L’application garde l’icône et charge toute nouvelle version.',
  },
  'adminShops.categories.darkIcon': {
    sw: 'ICON YA DARK MODE',
    en: 'DARK MODE ICON',
    fr: 'ICÔNE DU MODE SOMBRE',
  },
  'adminShops.categories.darkIconHelp': {
    sw: 'Acha wazi kama icon ya light inaonekana vizuri kote.',
    en: 'Leave blank if the light icon looks good in all modes.',
    fr: 'Laisser vide si l’icône claire convient partout.',
  },
  'adminShops.categories.localFallback': {
    sw: 'ICON YA APP',
    en: 'LOCAL FALLBACK',
    fr: 'ICÔNE DE L’APPLICATION',
  },
  'adminShops.categories.lightFallback': {
    sw: 'TUMIA YA LIGHT',
    en: 'USE LIGHT/\u200BFALLBACK',
    fr: 'UTILISER LA CLAIRE',
  },
  'adminShops.categories.upload': { sw: 'PAKIA', en: 'UPLOAD', fr: 'ENVOYER' },
  'adminShops.categories.restoreDefault': {
    sw: 'RUDISHA YA AWALI',
    en: 'RESTORE DEFAULT',
    fr: 'RÉTABLIR L’ORIGINALE',
  },
  'adminShops.categories.submit': { sw: 'ONGEZA CATEGORY', en: 'ADD CATEGORY', fr: 'AJOUTER LA CATÉGORIE' },
  'adminShops.categories.existing': {
    sw: 'Categories Zilizopo',
    en: 'Existing Categories',
    fr: 'Catégories existantes',
  },
  'adminShops.categories.empty': {
    sw: 'Hakuna category iliyoongezwa bado.',
    en: 'No category iliyoongezwa yet.',
    fr: 'Aucune catégorie pour l’instant.',
  },
  'adminShops.categories.iconTitle': { sw: 'Icon', en: 'Icon', fr: 'Icône' },
  'adminShops.categories.galleryFailed': {
    sw: 'Gallery haijafunguka. Jaribu tena.',
    en: 'Gallery could not be opened. Try again.',
    fr: 'La galerie ne s’est pas ouverte. Réessayez.',
  },
  'adminShops.categories.nameMissing': {
    sw: 'Andika jina sahihi la category.',
    en: 'Enter a valid category name.',
    fr: 'Saisissez un nom de catégorie valide.',
  },
  'adminShops.categories.noUsage': {
    sw: 'Chagua Bidhaa, Online Course, au vyote viwili.',
    en: 'Choose Products, Online Course, or both.',
    fr: 'Choisissez Produits, Cours en ligne, ou les deux.',
  },
  'adminShops.categories.saved': {
    sw: 'Category na icon zake zimehifadhiwa vizuri.',
    en: 'The category and its icons were saved successfully.',
    fr: 'La catégorie et ses icônes sont enregistrées.',
  },
  'adminShops.categories.notSaved': {
    sw: 'Category haijahifadhiwa.',
    en: 'Category was not saved.',
    fr: 'La catégorie n’a pas été enregistrée.',
  },

  // Subcategories
  'adminShops.subcategories.one': { sw: 'Subcategory', en: 'Subcategory', fr: 'Sous-catégorie' },
  'adminShops.subcategories.edit': {
    sw: 'Hariri Subcategory',
    en: 'Edit Subcategory',
    fr: 'Modifier la sous-catégorie',
  },
  'adminShops.subcategories.add': {
    sw: 'Ongeza Subcategory',
    en: 'Add Subcategory',
    fr: 'Ajouter une sous-catégorie',
  },
  'adminShops.subcategories.locked': {
    sw: 'Category imefungwa wakati wa kuhariri ili bidhaa zilizopo zisiunganishwe vibaya.',
    en: 'The category is locked during editing so existing products are not linked incorrectly.',
    fr: 'La catégorie est verrouillée pendant la modification pour ne pas mal relier les produits existants.',
  },
  'adminShops.subcategories.noCategory': {
    sw: 'Ongeza Category kwanza.',
    en: 'Add Category kwanza.',
    fr: 'Ajoutez d’abord une catégorie.',
  },
  'adminShops.subcategories.name': {
    sw: 'Jina la Subcategory',
    en: 'Subcategory Name',
    fr: 'Nom de la sous-catégorie',
  },
  'adminShops.subcategories.sortOrder': {
    sw: 'Mpangilio (Sort Order)',
    en: 'Order (Sort Order)',
    fr: 'Ordre (Sort Order)',
  },
  'adminShops.subcategories.active': {
    sw: 'SUBCATEGORY IMEWASHWA',
    en: 'SUBCATEGORY ACTIVE',
    fr: 'SOUS-CATÉGORIE ACTIVE',
  },
  'adminShops.subcategories.activeHelp': {
    sw: 'Iliyozimwa haitaonekana kwa wateja wala kwenye fomu ya bidhaa mpya.',
    en: 'Inactive items will not be visible to customers or in the new-product form.',
    fr: 'Une fois désactivée, elle est invisible aux clients et dans le formulaire de produit.',
  },
  'adminShops.subcategories.submit': {
    sw: 'ONGEZA SUBCATEGORY',
    en: 'ADD SUBCATEGORY',
    fr: 'AJOUTER LA SOUS-CATÉGORIE',
  },
  'adminShops.subcategories.allCategories': {
    sw: 'CATEGORIES ZOTE',
    en: 'ALL CATEGORIES',
    fr: 'TOUTES LES CATÉGORIES',
  },
  'adminShops.subcategories.existing': { sw: 'Subcategories', en: 'Subcategories', fr: 'Sous-catégories' },
  'adminShops.subcategories.empty': {
    sw: 'Hakuna Subcategory kwenye chaguo hili.',
    en: 'No Subcategory in selection this.',
    fr: 'Aucune sous-catégorie pour ce choix.',
  },
  'adminShops.subcategories.categoryMissing': {
    sw: 'Category haijapatikana',
    en: 'Category was not found',
    fr: 'Catégorie introuvable',
  },
  'adminShops.subcategories.incomplete': {
    sw: 'Chagua Category, kisha andika jina na mpangilio sahihi.',
    en: 'Choose a Category, then enter a valid name and sort order.',
    fr: 'Choisissez une catégorie, puis un nom et un ordre valides.',
  },
  'adminShops.subcategories.saved': {
    sw: 'Subcategory imehifadhiwa vizuri.',
    en: 'Subcategory saved successfully.',
    fr: 'La sous-catégorie est enregistrée.',
  },
  'adminShops.subcategories.notSaved': {
    sw: 'Subcategory haijahifadhiwa.',
    en: 'Subcategory was not saved.',
    fr: 'La sous-catégorie n’a pas été enregistrée.',
  },

  // Shops
  'adminShops.shops.shop': { sw: 'Duka', en: 'Shop', fr: 'Boutique' },
  'adminShops.shops.add': {
    sw: 'Ongeza Duka la Pilot',
    en: 'Add Shop la Pilot',
    fr: 'Ajouter une boutique pilote',
  },
  'adminShops.shops.edit': { sw: 'Hariri Duka', en: 'Edit Shop', fr: 'Modifier la boutique' },
  'adminShops.shops.typeLocked': {
    sw: 'Aina ya duka haibadilishwi hapa baada ya duka kuanza kazi.',
    en: 'The shop type cannot be changed here after the shop becomes operational.',
    fr: 'Le type ne change plus ici une fois la boutique ouverte.',
  },
  'adminShops.shops.ownerOptional': {
    sw: 'User ID ya Mmiliki (si lazima)',
    en: 'Owner User ID (optional)',
    fr: 'User ID du propriétaire (facultatif)',
  },
  'adminShops.shops.ownerNote': {
    sw: 'Protected Order inahitaji muuzaji aliyesajiliwa Vumaro aliyeunganishwa hapa.',
    en: 'Protected Order requires registered Vumaro seller aliyeunganishwa hapa.',
    fr: 'Une commande protégée exige un vendeur Vumaro relié ici.',
  },
  'adminShops.shops.ownerPlaceholder': {
    sw: 'User ID au namba ya simu',
    en: 'User ID or phone number',
    fr: 'User ID ou numéro de téléphone',
  },
  'adminShops.shops.nobody': {
    sw: 'Hakuna mtumiaji mwenye User ID au namba hii.',
    en: 'No user has this User ID or number.',
    fr: 'Aucun utilisateur n’a ce User ID ou ce numéro.',
  },
  'adminShops.shops.owner': { sw: 'User ID ya Mmiliki', en: 'Owner User ID', fr: 'User ID du propriétaire' },
  'adminShops.shops.ownerLocked': {
    sw: 'Mmiliki habadilishwi hapa. Tumia HAMISHA UMILIKI chini ili bidhaa na audit trail zibaki sahihi.',
    en: 'Ownership is not changed during a normal edit. Use TRANSFER OWNERSHIP below so products and the audit trail remain consistent.',
    fr: 'Le propriétaire ne change pas ici. Utilisez TRANSFÉRER LA PROPRIÉTÉ ci-dessous pour que les produits et le journal restent cohérents.',
  },
  'adminShops.shops.rentUntil': {
    sw: 'Kodi Imelipwa Hadi (si lazima)',
    en: 'Rent Paid Until (optional)',
    fr: 'Loyer payé jusqu’au (facultatif)',
  },
  'adminShops.shops.rentStatus': { sw: 'Hali ya Kodi', en: 'Rent Status', fr: 'Statut du loyer' },
  'adminShops.shops.rent.trial': { sw: 'MAJARIBIO', en: 'MAJARIBIO', fr: 'ESSAI' },
  'adminShops.shops.rent.active': { sw: 'HAI', en: 'ACTIVE', fr: 'ACTIF' },
  'adminShops.shops.rent.expired': { sw: 'IMEISHA', en: 'EXPIRED', fr: 'EXPIRÉ' },
  'adminShops.shops.rent.suspended': { sw: 'IMESIMAMISHWA', en: 'SUSPENDED', fr: 'SUSPENDU' },
  'adminShops.shops.active': { sw: 'DUKA LIMEWASHWA', en: 'SHOP ACTIVE', fr: 'BOUTIQUE ACTIVE' },
  'adminShops.shops.activeHelp': {
    sw: 'Ukizima, lazima uandike sababu ya kisera.',
    en: 'When turning this OFF, you must enter a policy reason.',
    fr: 'Pour désactiver, un motif est obligatoire.',
  },
  'adminShops.shops.policyReason': {
    sw: 'Sababu ya Kusimamisha Duka',
    en: 'Reason for Kusimamisha Shop',
    fr: 'Motif de la suspension',
  },
  'adminShops.shops.policyReasonHelp': {
    sw: 'Sababu itaandikwa kwenye audit history na kwenye taarifa ya mmiliki wa duka.',
    en: 'The reason will be recorded in audit history and in the shop owner’s notification.',
    fr: 'Le motif figurera dans l’historique et dans l’avis au propriétaire.',
  },
  'adminShops.shops.verified': { sw: 'Duka Limethibitishwa', en: 'Shop Verified', fr: 'Boutique vérifiée' },
  'adminShops.shops.rentExempt': { sw: 'Limesamehewa Kodi', en: 'Rent Exempt', fr: 'Exemptée de loyer' },
  'adminShops.shops.rentExemptHelp': {
    sw: 'Kawaida ya pilot ni ON.',
    en: 'Pilot default is ON.',
    fr: 'ON par défaut pendant le pilote.',
  },
  'adminShops.shops.submit': { sw: 'ONGEZA DUKA', en: 'ADD SHOP', fr: 'AJOUTER LA BOUTIQUE' },
  'adminShops.shops.transfer': {
    sw: 'Kuhamisha Umiliki',
    en: 'Ownership Transfer',
    fr: 'Transfert de propriété',
  },
  'adminShops.shops.transferHelp': {
    sw: 'Admin anaweza kumkabidhi muuzaji mwingine duka bila kuomba PIN. Bidhaa zote zinahamia kwake, na hatua inaandikwa kwenye audit log.',
    en: 'Admin can transfer a shop to another seller without requesting credentials. The transfer also updates ownership of all products and is recorded in the audit log.',
    fr: 'Un administrateur peut confier la boutique à un autre vendeur sans demander ses identifiants. Tous les produits suivent, et l’acte est inscrit au journal.',
  },
  'adminShops.shops.newOwner': {
    sw: 'User ID ya Mmiliki mpya',
    en: 'Owner new User ID',
    fr: 'User ID du nouveau propriétaire',
  },
  'adminShops.shops.transferReason': {
    sw: 'Sababu ya kuhamisha',
    en: 'Reason for transfer',
    fr: 'Motif du transfert',
  },
  'adminShops.shops.transferPlaceholder': {
    sw: 'Mfano: Muuzaji ameidhinisha kuhamisha umiliki.',
    en: 'Mfano: Ownership transfer iliyoidhinishwa and seller.',
    fr: 'Exemple : transfert approuvé par le vendeur.',
  },
  'adminShops.shops.transferButton': {
    sw: 'HAMISHA UMILIKI',
    en: 'TRANSFER OWNERSHIP',
    fr: 'TRANSFÉRER LA PROPRIÉTÉ',
  },
  'adminShops.shops.transferTitle': {
    sw: 'Hamisha Umiliki',
    en: 'Transfer Ownership',
    fr: 'Transférer la propriété',
  },
  'adminShops.shops.transferQuestion': {
    sw: 'Hamisha Umiliki wa Duka',
    en: 'Transfer Shop Ownership',
    fr: 'Transférer la boutique',
  },
  'adminShops.shops.transferAnswer': { sw: 'HAMISHA', en: 'TRANSFER', fr: 'TRANSFÉRER' },
  'adminShops.shops.newOwnerMissing': {
    sw: 'Andika User ID au namba ya simu ya mmiliki mpya.',
    en: 'Enter the new owner’s User ID or phone number.',
    fr: 'Saisissez le User ID ou le numéro de téléphone du nouveau propriétaire.',
  },
  'adminShops.shops.sameOwner': {
    sw: 'Mmiliki mpya ni yule yule wa sasa.',
    en: 'The new owner is the same as the current owner.',
    fr: 'Le nouveau propriétaire est déjà le propriétaire actuel.',
  },
  'adminShops.shops.transferReasonShort': {
    sw: `Andika sababu ya kuhamisha umiliki (angalau herufi ${SHORTEST_REASON.shopsAndProducts}).`,
    en: `Enter the ownership transfer reason (at least ${SHORTEST_REASON.shopsAndProducts} characters).`,
    fr: `Indiquez le motif du transfert (au moins ${SHORTEST_REASON.shopsAndProducts} caractères).`,
  },
  'adminShops.shops.logo': { sw: 'Logo', en: 'Logo', fr: 'Logo' },
  'adminShops.shops.transferred': {
    sw: 'Umiliki Umehamishwa',
    en: 'Ownership Transferred',
    fr: 'Propriété transférée',
  },
  'adminShops.shops.transferredProducts': {
    sw: 'Bidhaa {{v0}} zimeunganishwa na mmiliki mpya.',
    en: '{{v0}} products were linked to the new owner.',
    fr: '{{v0}} produits ont été reliés au nouveau propriétaire.',
  },
  'adminShops.shops.notTransferred': {
    sw: 'Umiliki haujahamishwa.',
    en: 'Ownership transfer was not completed.',
    fr: 'Le transfert n’a pas abouti.',
  },
  'adminShops.shops.history': {
    sw: 'Historia ya Kisera:',
    en: 'Policy History:',
    fr: 'Historique des mesures :',
  },
  'adminShops.shops.noHistory': {
    sw: 'Hakuna hatua ya kisera iliyorekodiwa.',
    en: 'No policy action iliyorekodiwa.',
    fr: 'Aucune mesure enregistrée.',
  },
  'adminShops.shops.noReason': {
    sw: 'Hakuna sababu iliyoandikwa.',
    en: 'No reason has been provided.',
    fr: 'Aucun motif indiqué.',
  },
  'adminShops.shops.noDate': { sw: 'Tarehe haijapatikana', en: 'Date was not found', fr: 'Date inconnue' },
  'adminShops.shops.existing': { sw: 'Maduka Yaliyopo', en: 'Shops Yaliyopo', fr: 'Boutiques existantes' },
  'adminShops.shops.empty': {
    sw: 'Hakuna duka la pilot lililoongezwa bado.',
    en: 'No shop la pilot lililoongezwa yet.',
    fr: 'Aucune boutique pilote pour l’instant.',
  },
  'adminShops.shops.more': {
    sw: 'ONYESHA MADUKA ZAIDI',
    en: 'LOAD MORE SHOPS',
    fr: 'AFFICHER PLUS DE BOUTIQUES',
  },
  'adminShops.shops.until': { sw: 'hadi', en: 'until', fr: 'jusqu’au' },
  'adminShops.shops.incomplete': {
    sw: 'Jaza jina, maelezo na eneo la duka.',
    en: 'Fill in name, description and area la shop.',
    fr: 'Indiquez le nom, la description et le lieu de la boutique.',
  },
  'adminShops.shops.invalidDate': {
    sw: 'Tarehe iwe YYYY-MM-DD au iachwe wazi.',
    en: 'Date must be YYYY-MM-DD or iachwe wazi.',
    fr: 'La date doit être YYYY-MM-DD, ou rester vide.',
  },
  'adminShops.shops.policyReasonShort': {
    sw: `Andika sababu ya kisera ya kusimamisha duka (angalau herufi ${SHORTEST_REASON.shopsAndProducts}).`,
    en: `Enter the policy reason for suspending the shop (at least ${SHORTEST_REASON.shopsAndProducts} characters).`,
    fr: `Indiquez le motif de la suspension (au moins ${SHORTEST_REASON.shopsAndProducts} caractères).`,
  },
  'adminShops.shops.saved': {
    sw: 'Duka limehifadhiwa vizuri.',
    en: 'Shop lwas saved successfully.',
    fr: 'La boutique est enregistrée.',
  },
  'adminShops.shops.notSaved': {
    sw: 'Duka halijahifadhiwa.',
    en: 'Shop was not saved.',
    fr: 'La boutique n’a pas été enregistrée.',
  },
  'adminShops.shops.delete': { sw: 'ONDOA DUKA', en: 'DELETE SHOP', fr: 'SUPPRIMER LA BOUTIQUE' },
  'adminShops.shops.deleteTitle': { sw: 'Ondoa Duka', en: 'Delete Shop', fr: 'Supprimer la boutique' },
  'adminShops.shops.deleteMessage': {
    sw: 'Una uhakika unataka kuondoa {{v0}}? Duka na bidhaa zake hazitaonekana tena kwa watumiaji, lakini historia ya miamala na audit logs hazitafutwa.',
    en: 'Are you sure you want to remove {{v0}}? The shop and its products will no longer be visible to users, but transaction history and audit logs will not be deleted.',
    fr: 'Voulez-vous vraiment retirer {{v0}} ? La boutique et ses produits ne seront plus visibles, mais l’historique des transactions et le journal resteront.',
  },
  'adminShops.shops.deleted': { sw: 'Duka Limeondolewa', en: 'Shop Removed', fr: 'Boutique retirée' },
  'adminShops.shops.notDeleted': {
    sw: 'Duka halijaondolewa.',
    en: 'Shop was not deleted.',
    fr: 'La boutique n’a pas été supprimée.',
  },

  // Products on behalf of sellers
  'adminShops.products.context.seller_assistance': {
    sw: 'MSAADA KWA MUUZAJI',
    en: 'SELLER SUPPORT',
    fr: 'AIDE AU VENDEUR',
  },
  'adminShops.products.context.platform_moderation': {
    sw: 'USIMAMIZI WA SOKO',
    en: 'PLATFORM MODERATION',
    fr: 'MODÉRATION',
  },
  'adminShops.products.context.admin_catalog': {
    sw: 'KATALOGI YA ADMIN',
    en: 'ADMIN CATALOG',
    fr: 'CATALOGUE ADMIN',
  },
  'adminShops.products.noShop': {
    sw: 'Ongeza duka lililowashwa kwanza.',
    en: 'Add shop active kwanza.',
    fr: 'Ajoutez d’abord une boutique active.',
  },
  'adminShops.products.noCategory': {
    sw: 'Ongeza category iliyowashwa kwanza.',
    en: 'Add category active kwanza.',
    fr: 'Ajoutez d’abord une catégorie active.',
  },
  'adminShops.products.noSubcategory': {
    sw: 'Ongeza Subcategory iliyowashwa kwenye Category hii.',
    en: 'Add Subcategory active in Category this.',
    fr: 'Ajoutez une sous-catégorie active à cette catégorie.',
  },
  'adminShops.products.legacy': {
    sw: 'Bidhaa ya zamani: haina Subcategory. Inaweza kuhaririwa bila Subcategory au kupangiwa sasa.',
    en: 'Legacy product: Unassigned. It can be edited without a Subcategory or assigned now.',
    fr: 'Ancien produit sans sous-catégorie. Il peut être modifié ainsi, ou classé maintenant.',
  },
  'adminShops.products.price': { sw: 'Bei (TZS)', en: 'Price (TZS)', fr: 'Prix (TZS)' },
  'adminShops.products.contextTitle': {
    sw: 'Aina ya hatua ya Admin',
    en: 'Admin action type',
    fr: 'Type d’action admin',
  },
  'adminShops.products.reason': {
    sw: 'Sababu ya hatua ya Admin',
    en: 'Reason for Admin action',
    fr: 'Motif de l’action admin',
  },
  'adminShops.products.reasonPlaceholder': {
    sw: 'Mfano: Muuzaji ameomba msaada wa kubadilisha bei.',
    en: 'Example: Seller requested help changing a price.',
    fr: 'Exemple : le vendeur a demandé de l’aide pour changer un prix.',
  },
  'adminShops.products.reasonHelp': {
    sw: 'Inaandikwa kwenye audit trail. Admin anaweza kumsaidia muuzaji au kusimamia maudhui bila kuchukua umiliki wa bidhaa.',
    en: 'This is recorded in the audit trail. An admin can assist the seller or moderate content without taking ownership of the product.',
    fr: 'C’est inscrit au journal. Un administrateur peut aider le vendeur ou modérer sans devenir propriétaire du produit.',
  },
  'adminShops.products.health': {
    sw: 'AFYA YANGU • KATALOGI YETU',
    en: 'MY HEALTH • OUR CATALOG',
    fr: 'MA SANTÉ • NOTRE CATALOGUE',
  },
  'adminShops.products.healthHelp': {
    sw: 'Swichi hizi ni za Admin pekee. AFYA YANGU itaonyesha bidhaa au vitabu vilivyochaguliwa hapa tu; muuzaji hawezi kujiongeza.',
    en: 'These switches are for Admin only. MY HEALTH will show only the products or books selected here; a seller cannot add themselves.',
    fr: 'Réservé aux administrateurs. MA SANTÉ ne montre que les produits ou livres choisis ici ; un vendeur ne peut pas s’y ajouter.',
  },
  'adminShops.products.health.weight_management': {
    sw: 'KUDHIBITI UZITO',
    en: 'WEIGHT MANAGEMENT',
    fr: 'GESTION DU POIDS',
  },
  'adminShops.products.health.weight_managementHelp': {
    sw: 'Onyesha bidhaa hii kwa watumiaji walioshauriwa na mfumo kupunguza uzito.',
    en: 'Show this product to users whom the system has advised to lose weight.',
    fr: 'Montrer ce produit aux personnes à qui le système conseille de perdre du poids.',
  },
  'adminShops.products.health.fertility_wellness': {
    sw: 'UZAZI / AFYA YA WANAWAKE',
    en: 'REPRODUCTIVE / WOMEN WELLNESS',
    fr: 'FERTILITÉ / SANTÉ DES FEMMES',
  },
  'adminShops.products.health.fertility_wellnessHelp': {
    sw: 'Onyesha bidhaa hii kwenye sehemu ya Uzazi ndani ya AFYA YANGU.',
    en: 'Show this product in the Fertility section inside MY HEALTH.',
    fr: 'Montrer ce produit dans la partie Fertilité de MA SANTÉ.',
  },
  'adminShops.products.health.health_books': { sw: 'VITABU VYETU', en: 'OUR BOOKS', fr: 'NOS LIVRES' },
  'adminShops.products.health.health_booksHelp': {
    sw: 'Kwa eBook ya DIGITAL iliyo READY: iongeze kwenye Maktaba ya AFYA YANGU kwa chaguo la Vitabu Vyetu.',
    en: 'For a DIGITAL READY eBook: add it to the MY HEALTH Library with the Our Books option.',
    fr: 'Pour un eBook DIGITAL READY : l’ajouter à la bibliothèque de MA SANTÉ, option Nos livres.',
  },
  'adminShops.products.availableHelp': {
    sw: 'OFF maana yake HAIPATIKANI; idadi ya stock haitumiki.',
    en: 'OFF means UNAVAILABLE; stock quantity is not used.',
    fr: 'OFF signifie INDISPONIBLE ; le stock n’est pas utilisé.',
  },
  'adminShops.products.images': { sw: 'picha', en: 'images', fr: 'images' },
  'adminShops.products.unavailable': { sw: 'HAIPATIKANI', en: 'UNAVAILABLE', fr: 'INDISPONIBLE' },
  'adminShops.products.all': { sw: 'ZOTE', en: 'ALL', fr: 'TOUS' },
  'adminShops.products.existing': {
    sw: 'Bidhaa Zilizopo',
    en: 'Existing Products',
    fr: 'Produits existants',
  },
  'adminShops.products.empty': {
    sw: 'Hakuna bidhaa inayolingana na vichujio hivi.',
    en: 'No products inayolingana and filters these.',
    fr: 'Aucun produit ne correspond à ces filtres.',
  },
  'adminShops.products.more': {
    sw: 'ONYESHA BIDHAA ZAIDI',
    en: 'LOAD MORE PRODUCTS',
    fr: 'AFFICHER PLUS DE PRODUITS',
  },
  'adminShops.products.placeMissing': {
    sw: 'Chagua duka, Category na Subcategory.',
    en: 'Choose a shop, Category, and Subcategory.',
    fr: 'Choisissez une boutique, une catégorie et une sous-catégorie.',
  },
  'adminShops.products.action': { sw: 'Hatua ya Admin', en: 'Admin Action', fr: 'Action admin' },
  'adminShops.products.reasonShort': {
    sw: `Andika sababu ya hatua ya Admin (angalau herufi ${SHORTEST_REASON.shopsAndProducts}) kwa audit trail.`,
    en: `Enter the Admin action reason (at least ${SHORTEST_REASON.shopsAndProducts} characters) for the audit trail.`,
    fr: `Indiquez le motif de l’action admin (au moins ${SHORTEST_REASON.shopsAndProducts} caractères) pour le journal.`,
  },
  'adminShops.products.remove': { sw: 'ONDOA BIDHAA', en: 'REMOVE PRODUCT', fr: 'RETIRER LE PRODUIT' },
  'adminShops.products.removeTitle': { sw: 'Ondoa Bidhaa', en: 'Remove Products', fr: 'Retirer le produit' },
  'adminShops.products.removeMessage': {
    sw: 'Una uhakika unataka kuondoa {{v0}}? Ushahidi wa audit utahifadhiwa.',
    en: 'Are you sure you want to remove {{v0}}? Audit evidence will be preserved.',
    fr: 'Voulez-vous vraiment retirer {{v0}} ? Les preuves d’audit seront conservées.',
  },
  'adminShops.products.removed': { sw: 'Bidhaa Imeondolewa', en: 'Product Removed', fr: 'Produit retiré' },
  'adminShops.products.notRemoved': {
    sw: 'Bidhaa haijaondolewa.',
    en: 'Product was not removed.',
    fr: 'Le produit n’a pas été retiré.',
  },
} satisfies CopyTexts;
