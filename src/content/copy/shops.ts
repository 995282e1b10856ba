import type { CopyTexts } from '../copyCatalogue';

/** The marketplace as buyers see it. */
export const copy = {
  'manual.unit': { sw: 'Kipimo', en: 'Unit', fr: 'Unité' },

  // Shop service and records
  'deep.2c57cd187662': {
    sw: 'Huduma hii haipatikani kwa sasa. Tafadhali jaribu tena baadaye.',
    en: 'This service is currently unavailable. Please try again later.',
    fr: 'Ce service est actuellement indisponible. Veuillez réessayer plus tard.',
  },
  'deep.8061fe3103a8': {
    sw: 'Bidhaa haipatikani kwa sasa.',
    en: 'Product is currently unavailable.',
    fr: 'Le produit est indisponible pour le moment.',
  },

  // Wholesale and sale-price rules
  'lit.20bf6a1c93': { sw: 'Kipande', en: 'Piece', fr: 'Pièce' },
  'lit.c0df30c457': { sw: 'Pakiti', en: 'Pack', fr: 'Paquet' },
  'lit.255d3bd058': { sw: 'Dazeni', en: 'Dazeni', fr: 'Douzaine' },
  'lit.239ca5767a': { sw: 'Boksi', en: 'Box', fr: 'Boîte' },
  'lit.d05f6988e4': { sw: 'Katoni', en: 'Carton', fr: 'Carton' },
  'lit.aee5f633d5': { sw: 'Kg', en: 'Kg', fr: 'Kg' },
  'lit.b50043e8e2': { sw: 'Lita', en: 'Liter', fr: 'Litre' },
  'lit.3487fdc7e2': { sw: 'Gunia', en: 'Sack', fr: 'Sac' },
  'lit.0f119223c2': { sw: 'Nyingine', en: 'Other', fr: 'Autre' },

  // Category icon and shop bottom bar
  'lit.2772b4dce5': {
    sw: 'Rudi Dashboard Kuu',
    en: 'Return to Main Dashboard',
    fr: 'Retour au tableau de bord principal',
  },

  // What all screens of the marketplace say
  'mall.all': { sw: 'Zote', en: 'All', fr: 'Tous' },
  'mall.change': { sw: 'Badili', en: 'Change', fr: 'Changer' },
  'mall.retail': { sw: 'Rejareja', en: 'Retail', fr: 'Détail' },
  'mall.wholesale': { sw: 'Jumla', en: 'Wholesale', fr: 'Gros' },

  // Marketplace feed
  'lang.shops.discovery.smartHint': {
    sw: 'Orodha kamili ya bidhaa kwa filter uliyochagua.',
    en: 'Complete catalog for the selected filter.',
    fr: 'Catalogue complet pour le filtre sélectionné.',
  },
  'lang.shops.discovery.empty': {
    sw: 'Hakuna bidhaa zinazopatikana kwa sasa.',
    en: 'No products are available right now.',
    fr: 'Aucun produit n’est disponible pour le moment.',
  },
  'lit.37dff9a904': { sw: 'Duka la Vumaro', en: 'Vumaro Shop', fr: 'Boutique Vumaro' },
  'deep.990bd7a3e5fc': {
    sw: 'Bidhaa hazijapakia.',
    en: 'Products failed to load.',
    fr: 'Les produits n’ont pas pu être chargés.',
  },

  // Product details loading and actions
  'lit.50fcf897a1': { sw: 'Ununuzi haujapatikana', en: 'Purchase not found', fr: 'Achat introuvable' },
  'deep.252b025226fb': {
    sw: 'Muuzaji wa duka hili bado hajaunganisha akaunti yake ya Vumaro.',
    en: 'This shop’s seller has not linked their Vumaro account.',
    fr: 'Le vendeur de cette boutique n’a pas relié son compte Vumaro.',
  },
  'manual.chatUnavailable': {
    sw: 'Chat haipatikani kwa sasa.',
    en: 'Chat is unavailable right now.',
    fr: 'Le chat est indisponible pour le moment.',
  },
  'deep.882e422ff223': {
    sw: 'Kiasi cha chini cha oda ni {{v0}}.',
    en: 'The minimum order quantity is {{v0}}.',
    fr: 'La quantité minimale de commande est de {{v0}}.',
  },
  'deep.b30f5f16cfb0': {
    sw: 'Quantity lazima ifuate order multiple ya {{v0}}.',
    en: 'Quantity must ifuate order multiple ya {{v0}}.',
    fr: 'La quantité doit respecter le multiple de commande de {{v0}}.',
  },
  'lit.4b12db347b': {
    sw: 'Kiasi cha oda si sahihi',
    en: 'Invalid order amount',
    fr: 'Quantité de commande non valide',
  },
  'lit.0fae680d19': {
    sw: 'Tier ya bei kwa idadi hii haijapatikana. Fungua bidhaa upya.',
    en: 'The price tier for this quantity was not found. Reopen the product.',
    fr: 'Le palier de prix pour cette quantité est introuvable. Rouvrez le produit.',
  },
  'lit.db063e9706': { sw: 'Bei haipatikani', en: 'Price unavailable', fr: 'Prix indisponible' },
  'lit.4542346973': {
    sw: 'Oda bado haipatikani',
    en: 'Order is not available yet',
    fr: 'La commande n’est pas encore disponible',
  },
  'lit.14a17bdd99': { sw: 'Oda haipatikani', en: 'Order unavailable', fr: 'Commande indisponible' },

  // Product details view
  'lit.49679b1838': {
    sw: 'Tafadhali rudi uchague bidhaa nyingine.',
    en: 'Please go back and choose another product.',
    fr: 'Veuillez revenir en arrière et choisir un autre produit.',
  },
  'lit.49529a8d80': { sw: 'Inapatikana', en: 'Available', fr: 'Disponible' },
  'lit.bc67a8aefa': { sw: 'STOCK IMEISHA', en: 'OUT OF STOCK', fr: 'RUPTURE DE STOCK' },
  'tpl.1d83bd5350': { sw: 'Bei/{{v0}}', en: 'Price/{{v0}}', fr: 'Prix/{{v0}}' },

  'product.overview': { sw: 'MUHTASARI', en: 'OVERVIEW', fr: 'APERÇU' },
  'product.protection': { sw: 'ULINZI', en: 'PROTECTION', fr: 'PROTECTION' },
  'product.description': { sw: 'MAELEZO', en: 'DESCRIPTION', fr: 'DESCRIPTION' },
  'product.recommendations': { sw: 'ZAIDI', en: 'MORE', fr: 'PLUS' },
  'product.buy': { sw: 'NUNUA SASA', en: 'BUY NOW', fr: 'ACHETER MAINTENANT' },
  'product.preparing': { sw: 'INAANDAA...', en: 'PREPARING...', fr: 'PRÉPARATION...' },
  'product.descriptionChanged': {
    sw: 'Muuzaji amebadilisha maelezo ya bidhaa hii. Yasome tena kabla ya kununua.',
    en: 'The seller has changed the description of this product. Read it again before you buy.',
    fr: 'Le vendeur a modifié la description de ce produit. Relisez-la avant d’acheter.',
  },
  'product.freeShipping': { sw: 'USAFIRISHAJI BURE', en: 'FREE SHIPPING', fr: 'LIVRAISON GRATUITE' },
  'product.stockLeft': {
    sw: 'Stock iliyopo ni {{v0}}.',
    en: 'There are {{v0}} in stock.',
    fr: 'Il en reste {{v0}} en stock.',
  },

  // Products of a category
  'category.back': { sw: 'Rudi kwenye makundi', en: 'Back to categories', fr: 'Retour aux catégories' },
  'category.search': {
    sw: 'Tafuta bidhaa ndani ya {{v0}}...',
    en: 'Search products within {{v0}}...',
    fr: 'Rechercher des produits dans {{v0}}...',
  },
  'category.clearSearch': {
    sw: 'Futa maneno ya utafutaji',
    en: 'Clear search text',
    fr: 'Effacer la recherche',
  },
  'category.noMatch': {
    sw: 'Hakuna matokeo ya “{{v0}}”',
    en: 'No results for “{{v0}}”',
    fr: 'Aucun résultat pour « {{v0}} »',
  },
  'category.tryAnother': {
    sw: 'Jaribu jina lingine la bidhaa ndani ya {{v0}}.',
    en: 'Try another product name within {{v0}}.',
    fr: 'Essayez un autre nom de produit dans {{v0}}.',
  },
  'category.protected': { sw: 'LINDA ODA', en: 'PROTECT ORDER', fr: 'COMMANDE PROTÉGÉE' },
  'category.notFound': {
    sw: 'Kundi la bidhaa halijapatikana.',
    en: 'Category not found.',
    fr: 'Catégorie introuvable.',
  },

  // Public shop page
  'deep.45103df85562': { sw: 'BIDHAA ZAIDI', en: 'MORE PRODUCTS', fr: 'PLUS DE PRODUITS' },
  'lit.0df98f47a5': { sw: 'Jaribu tena baadaye.', en: 'Try again later.', fr: 'Réessayez plus tard.' },
  'tpl.4687847d43': { sw: 'Cover ya {{v0}}', en: 'Cover for {{v0}}', fr: 'Couverture de {{v0}}' },
  'lit.6cc0a4e79a': { sw: 'Eneo halijawekwa', en: 'Location not set', fr: 'Emplacement non défini' },
  'tpl.bda6063302': { sw: 'Logo ya {{v0}}', en: 'Logo for {{v0}}', fr: 'Logo de {{v0}}' },

  // Opening something digital
  'digitalPurchase.noPin': {
    sw: 'Bidhaa haihitaji PIN yako ya Vumaro. Usiiandike nje ya app hii, hata ukurasa ukifanana na Vumaro.',
    en: 'The product does not need your Vumaro PIN. Never type it outside this app, even on a page that looks like Vumaro.',
    fr: 'Le produit n’a pas besoin de votre code PIN Vumaro. Ne le saisissez jamais hors de cette application, même sur une page qui ressemble à Vumaro.',
  },

  // Share links and shared-product gateway
  'deep.dfa8ff6efaf2': {
    sw: 'Product ID si sahihi.',
    en: 'Product ID is invalid.',
    fr: 'L’identifiant du produit n’est pas valide.',
  },
} satisfies CopyTexts;
