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

  // Agent availability, service areas and destinations
  'lang.agent.matching.sellerVisibility': {
    sw: 'Sasa seller atakuona tu pale eneo la pickup na destination vyote vinapolingana.',
    en: 'The seller will now see you only when both the pickup area and destination match.',
    fr: 'Le vendeur ne vous verra désormais que si la zone de prise en charge et la destination correspondent toutes les deux.',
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

  // Admin deliveries desk
  'manual.awaitingNewAgent': {
    sw: 'INASUBIRI AGENT MPYA',
    en: 'WAITING FOR NEW AGENT',
    fr: 'EN ATTENTE D’UN NOUVEL AGENT',
  },
  'manual.onTransit': { sw: 'IPO NJIANI', en: 'IN TRANSIT', fr: 'EN TRANSIT' },
  'manual.delivered': { sw: 'IMEFIKISHWA', en: 'DELIVERED', fr: 'LIVRÉ' },
  'manual.rejected': { sw: 'IMEKATALIWA', en: 'REJECTED', fr: 'REJETÉ' },
} satisfies CopyTexts;
