import type { CopyTexts } from '../copyCatalogue';

/** Home, dashboard, profile and personal reports. */
export const copy = {
  // Celebration service
  'final.6cfd4bcb544e': { sw: 'Maputo', en: 'Balloons', fr: 'Ballons' },
  'final.d0bba2c517fe': { sw: 'Mapovu', en: 'Bubbles', fr: 'Bulles' },
  'final.76c1feabddb1': { sw: 'Mafanikio ya Premium', en: 'Premium Success', fr: 'Succès Premium' },
  'final.ab9685bdec9a': { sw: 'Fade Ndogo', en: 'Minimal Fade', fr: 'Fondu discret' },

  // Celebration overlay
  'tpl.8f3f1e074b': { sw: '{{v0}}. {{v1}}', en: '{{v0}}. {{v1}}', fr: '{{v0}}. {{v1}}' },

  // Personal reports screen
  'lit.081ae3fdc4': { sw: 'Maalum', en: 'Special', fr: 'Spécial' },
  'lit.4f983a660e': { sw: 'Wiki', en: 'Week', fr: 'Semaine' },
  'lit.6fc3a07b5d': { sw: 'Mwezi', en: 'Month', fr: 'Mois' },
  'deep.81d36eacd090': {
    sw: 'Ripoti haijapatikana.',
    en: 'Report could not be found.',
    fr: 'Le rapport est introuvable.',
  },
  'lit.dec23e4360': { sw: 'Mwanachama Mpya', en: 'New Member', fr: 'Nouveau membre' },

  // Profile screen
  'lit.00e1cb1cf2': { sw: 'AFYA YANGU', en: 'MY HEALTH', fr: 'MA SANTÉ' },
  'lit.b23d382adc': { sw: 'ONLINE COURSE', en: 'ONLINE COURSE', fr: 'COURS EN LIGNE' },

  // My information hub
  'deep.4dd574d3975d': { sw: 'FUNGUA', en: 'OPEN', fr: 'OUVRIR' },
  'lit.351acaa267': { sw: 'DUKA LANGU', en: 'MY SHOP', fr: 'MA BOUTIQUE' },
  'lit.14600207b2': { sw: 'FUNGUA DUKA LANGU', en: 'OPEN MY SHOP', fr: 'OUVRIR MA BOUTIQUE' },
  'lit.e9f62b2032': {
    sw: 'Ufunguaji wa maduka kwa watumiaji bado haujaanza. Kwa sasa, maduka ya Vumaro yanaongezwa na timu yetu.',
    en: 'Shop opening for users has not started yet. For now, Vumaro Shops are added by our team.',
    fr: 'L’ouverture de boutiques par les utilisateurs n’a pas encore commencé. Pour l’instant, les boutiques Vumaro sont ajoutées par notre équipe.',
  },
  'deep.175fa2ae7690': {
    sw: 'Imeshindikana kuthibitisha huduma ya maduka.',
    en: 'Could not verify the shop service.',
    fr: 'Impossible de vérifier le service des boutiques.',
  },

  // Change PIN screen
  'lit.f9c2727372': {
    sw: 'Ingiza PIN mpya ya tarakimu 4.',
    en: 'Enter a new 4-digit PIN.',
    fr: 'Entrez un nouveau code PIN à 4 chiffres.',
  },
  'lit.3f424ac7dc': {
    sw: 'Ingiza PIN yako ya sasa kuthibitisha mabadiliko.',
    en: 'Enter your current PIN to confirm the changes.',
    fr: 'Entrez votre code PIN actuel pour confirmer les changements.',
  },
  'lit.7370579982': { sw: 'PIN ya sasa', en: 'Current PIN', fr: 'Code PIN actuel' },
  'lit.4308852198': {
    sw: 'Chagua PIN nyingine',
    en: 'Choose another PIN',
    fr: 'Choisissez un autre code PIN',
  },
  'lit.bfb7498232': {
    sw: 'PIN mpya lazima iwe tofauti na PIN yako ya sasa.',
    en: 'The new PIN must be different from your current PIN.',
    fr: 'Le nouveau code PIN doit être différent de votre code PIN actuel.',
  },
  'deep.0f6d79df4e8c': {
    sw: 'Session mpya hailingani na akaunti hii.',
    en: 'New session does not match this account.',
    fr: 'La nouvelle session ne correspond pas à ce compte.',
  },
  'lit.23a8d2289c': { sw: 'PIN imebadilishwa', en: 'PIN changed', fr: 'Code PIN changé' },
  'lit.d73e1b52a9': { sw: 'RUDI DASHBOARD', en: 'BACK TO DASHBOARD', fr: 'RETOUR AU TABLEAU DE BORD' },
  'lit.074645a9b5': {
    sw: 'PIN haijabadilishwa',
    en: 'PIN was not changed',
    fr: 'Le code PIN n’a pas été changé',
  },

  // Secondary phone screen
  'lit.57bd781b5a': {
    sw: 'Hakuna namba ya pili iliyosajiliwa',
    en: 'No secondary phone number is registered',
    fr: 'Aucun deuxième numéro de téléphone n’est enregistré',
  },
  'deep.ef4c9dd232ea': {
    sw: 'Imeshindikana kusoma taarifa.',
    en: 'Information could not be read.',
    fr: 'Impossible de lire les informations.',
  },
  'lit.c0b5717724': {
    sw: 'Ingiza PIN yako ya Vumaro ya tarakimu 4.',
    en: 'Enter your 4-digit Vumaro PIN.',
    fr: 'Entrez votre code PIN Vumaro à 4 chiffres.',
  },
  'lit.d605d6ff36': { sw: 'Imewekwa', en: 'Set', fr: 'Enregistré' },
  'deep.5578f38b0bcc': {
    sw: 'Namba haijawekwa.',
    en: 'Number not set.',
    fr: 'Le numéro n’a pas été enregistré.',
  },
  'lit.2a0a04b45a': {
    sw: 'Namba yako kuu itaendelea kufanya kazi. Namba ya pili haitaweza kutumika tena kuingia.',
    en: 'Your primary number will continue to work. The secondary number will no longer be usable for sign-in.',
    fr: 'Votre numéro principal continuera de fonctionner. Le deuxième numéro ne pourra plus servir à vous connecter.',
  },
  'lit.6b56f0de33': { sw: 'ONDOA', en: 'REMOVE', fr: 'SUPPRIMER' },
  'lit.f47108c2d3': {
    sw: 'ONDOA NAMBA YA PILI',
    en: 'REMOVE SECONDARY NUMBER',
    fr: 'SUPPRIMER LE DEUXIÈME NUMÉRO',
  },
  'lit.2aef4b7adc': {
    sw: 'Namba ya pili imeondolewa salama.',
    en: 'The secondary number was removed successfully.',
    fr: 'Le deuxième numéro a été supprimé avec succès.',
  },
  'lit.bd13dd127c': { sw: 'Imeondolewa', en: 'Removed', fr: 'Supprimé' },
  'lit.109c691255': { sw: 'Haijaondolewa', en: 'Not removed', fr: 'Non supprimé' },

  // Role workspaces
  'lit.b2296924d5': { sw: 'KAZI', en: 'WORK', fr: 'TRAVAIL' },
  'lit.34d4e4c718': { sw: 'DELIVERY', en: 'DELIVERY', fr: 'LIVRAISON' },
  'lit.6b062a445c': { sw: 'USAJILI', en: 'REGISTRATION', fr: 'INSCRIRE' },
  'lit.5e543d4ae8': { sw: 'Wakala wa Usajili', en: 'Registration Agent', fr: 'Agent d’inscription' },
  'lit.b521caa6e1': { sw: 'ADMIN', en: 'ADMIN', fr: 'ADMIN' },
  'lit.ebc6242725': { sw: 'KAZI', en: 'WORK', fr: 'TRAVAIL' },
  'lit.0bab2e80cf': {
    sw: 'Chagua eneo la kazi',
    en: 'Choose workspace',
    fr: 'Choisissez un espace de travail',
  },

  // Feature preview
  'lit.1c55113b5c': {
    sw: 'Dashibodi, kurasa za Afya na data za Afya za kifaa hiki.',
    en: 'Dashboard, Health routes, and local Health data.',
    fr: 'Tableau de bord, pages Santé et données Santé de cet appareil.',
  },
  'lit.b203de1a28': { sw: 'BIDHAA ZA KIDIJITALI', en: 'DIGITAL PRODUCTS', fr: 'PRODUITS NUMÉRIQUES' },
  'lit.709876cb43': {
    sw: 'Utafutaji wa Maktaba ya Afya pekee; utaratibu wa ruhusa hauathiriki.',
    en: 'Health Library discovery only; the entitlement flow is not affected.',
    fr: 'Découverte de la bibliothèque Santé uniquement ; les droits d’accès ne changent pas.',
  },
  'lit.ecfac5a66f': {
    sw: 'Kiingilio cha dashibodi kwa moduli nyingine isiyo ya kifedha.',
    en: 'Dashboard discovery entry for another non-financial module.',
    fr: 'Accès du tableau de bord à un autre module non financier.',
  },
} satisfies CopyTexts;
