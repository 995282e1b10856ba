import type { CopyTexts } from '../copyCatalogue';

/** A shop and its products as their owner sees them. */
export const copy = {
  'manual.ownerUnlinked': {
    sw: 'Mmiliki hajaunganishwa',
    en: 'Owner not linked',
    fr: 'Propriétaire non lié',
  },
  'manual.rentExempt': { sw: 'IMESAMEHEWA KODI', en: 'RENT EXEMPT', fr: 'EXEMPTÉ DE LOYER' },
  'manual.rentLabel': { sw: 'Kodi', en: 'Rent', fr: 'Loyer' },
  'manual.retail': { sw: 'REJAREJA', en: 'RETAIL', fr: 'DÉTAIL' },

  // Shop application
  'lit.89a2e30bd0': { sw: '07XXXXXXXX', en: '07XXXXXXXX', fr: '07XXXXXXXX' },
  'lit.937bc3baab': { sw: 'Duka la Jumla', en: 'Wholesale Shop', fr: 'Boutique de gros' },
  'lit.bf3bf71d55': { sw: 'Duka la Rejareja', en: 'Retail Shop', fr: 'Boutique de détail' },
  'deep.befed7ea7d57': {
    sw: 'Imeshindikana kupakia maombi.',
    en: 'Could not load applications.',
    fr: 'Impossible de charger les demandes.',
  },
  'lit.b831bb3a42': { sw: 'DUKA LANGU', en: 'MY SHOP', fr: 'MA BOUTIQUE' },
  'lit.5bcd552316': { sw: 'Aina ya Duka', en: 'Shop Type', fr: 'Type de boutique' },
  'lit.756869b19f': {
    sw: 'Chagua kama duka ni la Rejareja au la Jumla.',
    en: 'Choose whether the shop is Retail or Wholesale.',
    fr: 'Choisissez si la boutique est de détail ou de gros.',
  },
  'lit.13088d1e80': {
    sw: 'Ombi lako limehifadhiwa na linaanza na status ya pending.',
    en: 'Your request has been saved and starts with a pending status.',
    fr: 'Votre demande a été enregistrée et commence avec le statut en attente.',
  },
  'lit.b0c22a2d0c': { sw: 'Ombi limepokelewa', en: 'Request received', fr: 'Demande reçue' },
  'lit.8f5b16a414': { sw: 'Ombi halijatumwa', en: 'Request not sent', fr: 'Demande non envoyée' },

  // Owner's shop
  'lit.f56646607b': { sw: 'COVER YA DUKA', en: 'SHOP COVER', fr: 'COUVERTURE DE LA BOUTIQUE' },
  'lit.40351d20a0': {
    sw: 'BADILISHA COVER YA DUKA',
    en: 'CHANGE SHOP COVER',
    fr: 'CHANGER LA COUVERTURE DE LA BOUTIQUE',
  },
  'lit.a1022ab8e3': {
    sw: 'CHAGUA COVER YA DUKA',
    en: 'CHOOSE SHOP COVER',
    fr: 'CHOISIR LA COUVERTURE DE LA BOUTIQUE',
  },
  'deep.852003c78b96': {
    sw: 'Duka lako halijapakia.',
    en: 'Your shop failed to load.',
    fr: 'Votre boutique n’a pas pu être chargée.',
  },
  'deep.3fa15ca4e6e7': {
    sw: 'Gallery haijafunguka.',
    en: 'Gallery could not be opened.',
    fr: 'La galerie n’a pas pu être ouverte.',
  },
  'lit.7f99dcc3e7': { sw: 'Logo ya Duka', en: 'Shop Logo', fr: 'Logo de la boutique' },
  'lit.f947fc3a29': { sw: 'COVER YA DUKA', en: 'SHOP COVER', fr: 'COUVERTURE DE LA BOUTIQUE' },
  'lit.9215fe6eda': {
    sw: 'Andika namba sahihi ya simu.',
    en: 'Enter a valid phone number.',
    fr: 'Saisissez un numéro de téléphone valide.',
  },
  'lit.ab1216be88': {
    sw: 'Andika jina la duka, maelezo na eneo kwa usahihi.',
    en: 'Enter the shop name, description, and location correctly.',
    fr: 'Saisissez correctement le nom, la description et l’emplacement de la boutique.',
  },
  'lit.8b3aab38f6': {
    sw: 'Taarifa za duka lako zimesasishwa vizuri.',
    en: 'Your shop details were updated successfully.',
    fr: 'Les informations de votre boutique ont bien été mises à jour.',
  },
  'deep.460de79c6c62': {
    sw: 'Duka halijasasishwa.',
    en: 'Shop was not updated.',
    fr: 'La boutique n’a pas été mise à jour.',
  },
  'deep.8ff91f2d94e8': { sw: 'Fungua Duka Tena', en: 'Reopen Shop', fr: 'Rouvrir la boutique' },
  'deep.bef4ded47d5b': {
    sw: 'Duka lako na bidhaa zake hazitaonekana kwa wateja hadi utakapolifungua tena. Data haitafutwa.',
    en: 'Your shop and products will be hidden from customers until you reopen it. Data will not be deleted.',
    fr: 'Votre boutique et vos produits seront masqués aux clients jusqu’à ce que vous la rouvriez. Les données ne seront pas supprimées.',
  },
  'deep.d1dd0c9e0694': { sw: 'Simamisha Duka', en: 'Pause Shop', fr: 'Mettre la boutique en pause' },
  'deep.d868f82b6810': {
    sw: 'Duka litaonekana tena kama bado ni Active na halijasimamishwa na Admin.',
    en: 'The shop will become visible again if it is still Active and not suspended by Admin.',
    fr: 'La boutique redeviendra visible si elle est toujours active et n’est pas suspendue par l’admin.',
  },
  'deep.697f7fd22f42': { sw: 'Duka limefunguliwa tena.', en: 'Shop reopened.', fr: 'Boutique rouverte.' },
  'deep.6d73ea175b34': {
    sw: 'Duka limesimamishwa kwa muda.',
    en: 'Shop paused.',
    fr: 'Boutique mise en pause.',
  },
  'deep.ee02131e1f4f': {
    sw: 'Hatua haijakamilika.',
    en: 'Action was not completed.',
    fr: 'L’action n’a pas été effectuée.',
  },

  // Product editor form
  'tpl.40314631f7': { sw: 'Badili {{v0}}', en: 'Change {{v0}}', fr: 'Changer {{v0}}' },
  'lit.75ec38496c': { sw: 'ONGEZA BIDHAA', en: 'ADD PRODUCT', fr: 'AJOUTER UN PRODUIT' },
  'lit.84e3bd7209': { sw: 'Hariri Bidhaa', en: 'Edit Product', fr: 'Modifier le produit' },
  'lit.f31ab5ec0f': { sw: 'JARIBU TENA', en: 'TRY AGAIN', fr: 'RÉESSAYER' },
  'res.82d705eb4322': {
    sw: 'Category hii bado haina subcategory iliyowashwa.',
    en: 'This category does not yet have an active subcategory.',
    fr: 'Cette catégorie n’a pas encore de sous-catégorie active.',
  },
  'deep.c00bbfe4afae': {
    sw: 'Subcategories hazijapakia. Jaribu tena.',
    en: 'Subcategories failed to load. Try again.',
    fr: 'Les sous-catégories n’ont pas pu être chargées. Réessayez.',
  },
  'deep.ea7f67a01ada': {
    sw: 'Settings za bidhaa za kidigitali hazijapakia.',
    en: 'Digital product settings failed to load.',
    fr: 'Les paramètres des produits numériques n’ont pas pu être chargés.',
  },

  // Product saving
  'lit.0bc4c940db': {
    sw: 'Bidhaa inaweza kuwa na picha hadi 5.',
    en: 'A product can have up to 5 images.',
    fr: 'Un produit peut avoir jusqu’à 5 images.',
  },
  'lit.86bfbd2c66': { sw: 'Picha', en: 'Image', fr: 'Image' },
  'deep.536185af0172': {
    sw: 'Subcategories bado zinapakia. Subiri kidogo, kisha bonyeza Publish tena.',
    en: 'Subcategories are still loading. Wait a moment, then tap Publish again.',
    fr: 'Les sous-catégories sont encore en cours de chargement. Patientez un instant, puis appuyez de nouveau sur Publier.',
  },
  'deep.3017983a001c': {
    sw: 'Chagua Category na Subcategory sahihi.',
    en: 'Choose a valid Category and Subcategory.',
    fr: 'Choisissez une catégorie et une sous-catégorie valides.',
  },
  'deep.3f1b67b581d2': {
    sw: 'Andika jina la bidhaa na maelezo yake.',
    en: 'Enter the product name and description.',
    fr: 'Saisissez le nom et la description du produit.',
  },
  'lit.6d334b3759': {
    sw: 'Andika bei kubwa kuliko sifuri.',
    en: 'Enter a price greater than zero.',
    fr: 'Saisissez un prix supérieur à zéro.',
  },
  'deep.683f8d7f8169': {
    sw: 'Duka la Jumla kwa sasa linapokea bidhaa za kushikika.',
    en: 'The Wholesale Shop currently accepts physical products.',
    fr: 'La boutique de gros accepte actuellement les produits physiques.',
  },
  'manual.reviewWholesale': {
    sw: 'Kagua MOQ, stock na tiers za bei ya jumla.',
    en: 'Review MOQ, stock and wholesale price tiers.',
    fr: 'Vérifiez le MOQ, le stock et les paliers de prix de gros.',
  },
  'deep.46a600811188': {
    sw: 'Order multiple/increment si sahihi.',
    en: 'Order multiple/increment is invalid.',
    fr: 'Le multiple/incrément de commande n’est pas valide.',
  },
  'deep.65c0ec2fd009': {
    sw: 'Tier ya kwanza lazima ianze kwenye MOQ.',
    en: 'The first tier must start at the MOQ.',
    fr: 'Le premier palier doit commencer au MOQ.',
  },
  'deep.adcb5b4ff32e': {
    sw: 'Tier {{v0}} si sahihi.',
    en: 'Tier {{v0}} si valid.',
    fr: 'Le palier {{v0}} n’est pas valide.',
  },
  'deep.f22fe0bc8af7': {
    sw: 'Idadi za tiers lazima ziongezeke bila kujirudia.',
    en: 'Tier quantities must increase without duplicates.',
    fr: 'Les quantités des paliers doivent augmenter sans doublons.',
  },
  'deep.31ebfa8aad77': {
    sw: 'Settings za bidhaa za kidigitali hazijapakia. Bonyeza JARIBU TENA, kisha endelea.',
    en: 'Digital product settings failed to load. Tap TRY AGAIN, then continue.',
    fr: 'Les paramètres des produits numériques n’ont pas pu être chargés. Appuyez sur RÉESSAYER, puis continuez.',
  },
  'lit.6b3e5d9fa6': {
    sw: 'Bidhaa imehifadhiwa vizuri.',
    en: 'Product saved successfully.',
    fr: 'Le produit a bien été enregistré.',
  },
  'deep.67014f8b2b08': {
    sw: 'Bidhaa haijahifadhiwa.',
    en: 'Product was not saved.',
    fr: 'Le produit n’a pas été enregistré.',
  },
  'lit.d4675d0ed6': { sw: 'Bidhaa', en: 'Product', fr: 'Produit' },

  // Owner product list and promotion
  'lit.bbe5befacf': { sw: 'Kidigitali', en: 'Digital', fr: 'Numérique' },
  'lit.d2632c253d': { sw: 'BIDHAA ZANGU', en: 'MY PRODUCTS', fr: 'MES PRODUITS' },
  'deep.1ed63b921111': {
    sw: 'Bidhaa zaidi hazijapakia.',
    en: 'More products failed to load.',
    fr: 'Les produits suivants n’ont pas pu être chargés.',
  },
  'manual.availableBadge': { sw: 'INAPATIKANA', en: 'AVAILABLE', fr: 'DISPONIBLE' },
  'manual.outOfStock': { sw: 'STOCK IMEISHA', en: 'OUT OF STOCK', fr: 'RUPTURE DE STOCK' },
  'manual.wholesale': { sw: 'JUMLA', en: 'WHOLESALE', fr: 'GROS' },
  'manual.digital': { sw: 'YA KIDIGITALI', en: 'DIGITAL', fr: 'NUMÉRIQUE' },
  'manual.physical': { sw: 'YA KUSHIKIKA', en: 'PHYSICAL', fr: 'PHYSIQUE' },
  'lit.cfd2fbe22c': { sw: 'FUTA BIDHAA', en: 'DELETE PRODUCT', fr: 'SUPPRIMER LE PRODUIT' },
  'lit.e3aa725d71': { sw: 'FUTA BIDHAA', en: 'DELETE PRODUCT', fr: 'SUPPRIMER LE PRODUIT' },
  'lit.ebf77f37e3': {
    sw: 'Una uhakika unataka kufuta bidhaa hii? Hatua hii haiwezi kutenguliwa.',
    en: 'Are you sure you want to delete this product? This action cannot be undone.',
    fr: 'Voulez-vous vraiment supprimer ce produit ? Cette action est irréversible.',
  },
  'deep.b9fcbde65b35': {
    sw: 'Bidhaa "{{v0}}" imefutwa salama.',
    en: 'Product "{{v0}}" was deleted successfully.',
    fr: 'Le produit « {{v0}} » a été supprimé avec succès.',
  },
  'lit.ad8ec02794': {
    sw: 'Bidhaa na picha zake zisizotumika zimefutwa.',
    en: 'The product and its unused images have been deleted.',
    fr: 'Le produit et ses images inutilisées ont été supprimés.',
  },
  'lit.b2737da877': { sw: 'Imefutwa', en: 'Deleted', fr: 'Supprimé' },
  'res.ec36efa298e7': {
    sw: 'Bidhaa haijafutwa.',
    en: 'Product was not deleted.',
    fr: 'Le produit n’a pas été supprimé.',
  },

  // Product details and digital delivery steps
  'tpl.f40a237ee2': { sw: '{{v0}} / {{v1}}', en: '{{v0}} / {{v1}}', fr: '{{v0}} / {{v1}}' },
  'deep.449465b61569': {
    sw: 'MOQ lazima iwe namba kamili isiyopungua 1.',
    en: 'MOQ must be a whole number of at least 1.',
    fr: 'Le MOQ doit être un nombre entier d’au moins 1.',
  },
  'deep.6389c952d85d': {
    sw: 'Andika jina la unit nyingine.',
    en: 'Enter the name of the other unit.',
    fr: 'Saisissez le nom de l’autre unité.',
  },
  'deep.0c6bbcab7be5': {
    sw: 'Stock lazima iwe namba kamili kuanzia sifuri.',
    en: 'Stock must be a whole number of zero or more.',
    fr: 'Le stock doit être un nombre entier égal ou supérieur à zéro.',
  },
  'deep.026416d2efeb': {
    sw: 'Order multiple/increment lazima iwe namba kamili isiyopungua 1.',
    en: 'Order multiple/increment must be a whole number of at least 1.',
    fr: 'Le multiple/incrément de commande doit être un nombre entier d’au moins 1.',
  },
  'res.fc04f92b946b': {
    sw: 'Weka tiers 1 hadi {{v0}} za bei ya jumla.',
    en: 'Enter 1 to {{v0}} wholesale price tiers.',
    fr: 'Saisissez de 1 à {{v0}} paliers de prix de gros.',
  },
  'deep.abf29bf6cfb4': {
    sw: 'Tier {{v0}} ina quantity au bei isiyo sahihi.',
    en: 'Tier {{v0}} ina quantity au bei isiyo valid.',
    fr: 'Le palier {{v0}} a une quantité ou un prix non valide.',
  },
  'lit.c354510c91': {
    sw: 'Inapakia settings za Secure File, Private Link na Access Code...',
    en: 'Loading Secure File, Private Link, and Access Code settings...',
    fr: 'Chargement des paramètres Fichier sécurisé, Lien privé et Code d’accès...',
  },
  'lit.ea7f67a01a': {
    sw: 'Settings za bidhaa za kidigitali hazijapakia.',
    en: 'Digital product settings failed to load.',
    fr: 'Les paramètres des produits numériques n’ont pas pu être chargés.',
  },
  'deep.bb158e900af0': {
    sw: 'Settings za bidhaa za kidigitali hazijapakia. Bonyeza JARIBU TENA.',
    en: 'Digital product settings failed to load. Tap TRY AGAIN.',
    fr: 'Les paramètres des produits numériques n’ont pas pu être chargés. Appuyez sur RÉESSAYER.',
  },
  'deep.2daa3c249960': {
    sw: 'Taarifa za bidhaa',
    en: 'Product information',
    fr: 'Informations sur le produit',
  },
  'deep.a602ef57c562': {
    sw: 'Taarifa za bidhaa ya jumla',
    en: 'Wholesale product information',
    fr: 'Informations sur le produit de gros',
  },
  'digital.earlierBuyers': {
    sw: '“{{kept}}”: wanunuzi wa awali hubaki hata na file lisilo sahihi au link iliyokufa. “{{renewed}}” huwarekebishia.',
    en: '“{{kept}}”: earlier buyers keep even a wrong file or a dead link. “{{renewed}}” fixes it for them.',
    fr: '« {{kept}} » : les anciens acheteurs gardent même un mauvais fichier ou un lien mort. « {{renewed}} » le corrige pour eux.',
  },
  'digital.fileTypes': {
    sw: 'PDF, EPUB, ZIP, MP3, MP4, JPG au PNG. File la Word lihifadhi kwanza kama PDF.',
    en: 'PDF, EPUB, ZIP, MP3, MP4, JPG or PNG. Save a Word file as PDF first.',
    fr: 'PDF, EPUB, ZIP, MP3, MP4, JPG ou PNG. Enregistrez d’abord un fichier Word en PDF.',
  },
  'digital.phones': {
    sw: 'Kwenye simu ngapi ndani ya saa 24. Kwenye kila simu mnunuzi anafungua mara nyingi apendavyo.',
    en: 'On how many phones within 24 hours. On each of them the buyer can open it as often as they like.',
    fr: 'Sur combien de téléphones en 24 heures. Sur chacun, l’acheteur peut l’ouvrir autant de fois qu’il veut.',
  },
  'lang.digital.privateLink': { sw: 'Private Link', en: 'Private Link', fr: 'Lien privé' },
  'lang.digital.secureFile': { sw: 'Secure File', en: 'Secure File', fr: 'Fichier sécurisé' },
} satisfies CopyTexts;
