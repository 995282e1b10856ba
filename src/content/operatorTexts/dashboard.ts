/*
 * Supplies the texts of the home screen: navigation, hero banner, search, shortcuts and the
 * welcome for new and returning people. Keys are grouped by their middle part, but operatorText
 * looks no further than the first dot to choose this table. The welcome titles take the person's
 * first name, while the rest are fixed texts. Some labels, such as "Home" and "ADMIN PANEL", read
 * the same in both languages; sw and en are both required by the type, so the text is written
 * twice.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The hero title and subtitle form one sentence, title first, although the subtitle stands above
 * it here: "Never Allow Yourself" and "To Be Scammed". Edit them together, or the sentence breaks.
 * The welcome titles need firstName: with "Asha" the returning title reads "Welcome back, Asha!",
 * and localizedCopy leaves "Welcome back, !" when the name is absent or null. The two keys under
 * dashboard.copy are plain identifiers, so a new wording changes the text and leaves the key
 * alone. Their limits equal the length of the Swahili text plus 80: 30 gives 110, and 10 gives 90.
 */
export const texts = {
  'dashboard.adminMode.label': { limit: 40, sw: 'ADMIN PANEL', en: 'ADMIN PANEL' },
  'dashboard.brand': { limit: 32, sw: 'Vumaro', en: 'Vumaro' },
  'dashboard.copy.klOCALFEATUREPREVIEWCONTROLSf1a503e7': {
    limit: 110,
    sw: 'LOCAL FEATURE PREVIEW CONTROLS',
    en: 'LOCAL FEATURE PREVIEW CONTROLS',
  },
  'dashboard.copy.kzUZORUZAV48e132c4': { limit: 90, sw: 'AFYA YANGU', en: 'MY HEALTH' },
  'dashboard.deliveryMode.label': { limit: 40, sw: 'DELIVERY AGENT', en: 'DELIVERY AGENT' },
  'dashboard.hero.message': {
    limit: 240,
    sw: 'Tutalinda muamala wako hadi utakapothibitisha kuwa umepokea huduma au bidhaa uliyoagiza.',
    en: 'We protect your transaction until you confirm that you received the service or product you ordered.',
  },
  'dashboard.hero.subtitle': { limit: 70, sw: 'Kutapeliwa Kizembe', en: 'To Be Scammed' },
  'dashboard.hero.title': { limit: 60, sw: 'Kamwe Usikubali', en: 'Never Allow Yourself' },
  'dashboard.history': { limit: 40, sw: 'Historia', en: 'History' },
  'dashboard.mainCta.label': { limit: 40, sw: 'TESOKA', en: 'PROTECT TRANSACTION' },
  'dashboard.nav.account': { limit: 24, sw: 'Account', en: 'Account' },
  'dashboard.nav.activity': { limit: 24, sw: 'Activity', en: 'Activity' },
  'dashboard.nav.home': { limit: 24, sw: 'Home', en: 'Home' },
  'dashboard.nav.messages': { limit: 24, sw: 'Ujumbe', en: 'Messages' },
  'dashboard.nav.profile': { limit: 24, sw: 'Profile', en: 'Profile' },
  'dashboard.nav.shops': { limit: 24, sw: 'Maduka', en: 'Shops' },
  'dashboard.search.placeholder': {
    limit: 80,
    sw: 'Tafuta bidhaa, maduka, kozi...',
    en: 'Search products, shops, courses...',
  },
  'dashboard.shops.label': { limit: 40, sw: 'MADUKA YETU', en: 'OUR SHOPS' },
  'dashboard.support.title': { limit: 60, sw: 'Unahitaji msaada?', en: 'Need help?' },
  'dashboard.transactions.label': { limit: 40, sw: 'MIAMALA YANGU', en: 'MY TRANSACTIONS' },
  'dashboard.welcome.firstTime.message': {
    limit: 220,
    sw: 'Sasa unaweza kulinda miamala yako kupitia Vumaro.',
    en: 'You can now protect your transactions through Vumaro.',
  },
  'dashboard.welcome.firstTime.title': {
    limit: 80,
    variables: ['firstName'],
    sw: 'Karibu sana {{firstName}}!',
    en: 'Welcome, {{firstName}}!',
  },
  'dashboard.welcome.returning.message': {
    limit: 220,
    sw: 'Tunafurahi kukuona tena Vumaro.',
    en: 'We are happy to see you again on Vumaro.',
  },
  'dashboard.welcome.returning.title': {
    limit: 80,
    variables: ['firstName'],
    sw: 'Karibu tena {{firstName}}!',
    en: 'Welcome back, {{firstName}}!',
  },
  'dashboard.welcome.skipButton': { limit: 24, sw: 'RUKA', en: 'SKIP' },
} satisfies OperatorTexts;
