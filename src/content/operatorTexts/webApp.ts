/*
 * Holds the wording of the web app's frame in Swahili and English: its menu, the switch of
 * workspace, the PIN prompts and the notices for a lost connection or an unavailable app. Two sets
 * of texts ask for a PIN. The sessionReauth ones do so before a user is signed out, and they tell
 * a PIN of the wrong form from one that could not be verified. The shell ones do so before
 * sensitive information is shown.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * Only the countdown declares a variable. validText takes {{seconds}} out of a copy, to see
 * whether stray braces remain, and returns the text with the placeholder still in it. The limit
 * counts the placeholder as written: it takes 11 of the 180 characters, whatever number replaces
 * it. The tightest limit is the 4 of brandCompact, where the full name VUMARO, with 6 letters,
 * would throw. The invalidPin text states a length of 4 digits, which has to agree with the PINs
 * in use.
 */
export const texts = {
  'webApp.nav.admin': { limit: 24, sw: 'ADMIN', en: 'ADMIN' },
  'webApp.nav.agent': { limit: 24, sw: 'AGENT', en: 'AGENT' },
  'webApp.nav.chooseWorkspace': { limit: 48, sw: 'Chagua sehemu ya kazi', en: 'Choose workspace' },
  'webApp.nav.collapse': { limit: 48, sw: 'Kunja menyu', en: 'Collapse menu' },
  'webApp.nav.deliveryAgent': { limit: 32, sw: 'DELIVERY AGENT', en: 'DELIVERY AGENT' },
  'webApp.nav.expand': { limit: 48, sw: 'Panua menyu', en: 'Expand menu' },
  'webApp.nav.helpCenter': { limit: 32, sw: 'KITUO CHA MSAADA', en: 'HELP CENTER' },
  'webApp.nav.home': { limit: 24, sw: 'NYUMBANI', en: 'HOME' },
  'webApp.nav.myWork': { limit: 32, sw: 'KAZI YANGU', en: 'MY WORK' },
  'webApp.nav.notifications': { limit: 32, sw: 'TAARIFA', en: 'NOTIFICATIONS' },
  'webApp.nav.work': { limit: 24, sw: 'KAZI', en: 'WORK' },
  'webApp.nav.workspaceSwitchError': {
    limit: 100,
    sw: 'Imeshindikana kubadilisha sehemu ya kazi. Jaribu tena.',
    en: 'Could not switch workspace. Try again.',
  },
  'webApp.sessionReauth.countdown': {
    limit: 180,
    variables: ['seconds'],
    sw: 'Una sekunde {{seconds}} za kuthibitisha kabla ya kutolewa kwenye akaunti.',
    en: 'You have {{seconds}} seconds to confirm before you are signed out.',
  },
  'webApp.sessionReauth.invalidPin': {
    limit: 120,
    sw: 'Weka PIN yako yenye tarakimu 4.',
    en: 'Enter your 4-digit PIN.',
  },
  'webApp.sessionReauth.message': {
    limit: 220,
    sw: 'Kwa usalama wa akaunti yako, weka PIN yako ili uendelee kutumia Vumaro.',
    en: 'To keep your account safe, enter your PIN to continue using Vumaro.',
  },
  'webApp.sessionReauth.title': { limit: 80, sw: 'Thibitisha ni wewe', en: "Confirm it's you" },
  'webApp.sessionReauth.verificationFailed': {
    limit: 140,
    sw: 'PIN haijathibitishwa. Jaribu tena.',
    en: 'PIN could not be verified. Try again.',
  },
  'webApp.sessionReauth.verifyButton': { limit: 40, sw: 'THIBITISHA', en: 'CONFIRM' },
  'webApp.shell.brandCompact': { limit: 4, sw: 'V', en: 'V' },
  'webApp.shell.brandTag': { limit: 24, sw: 'Pesa yako, salama', en: 'Your money, safe' },
  'webApp.shell.offlineMessage': {
    limit: 160,
    sw: 'Hakuna internet. Baadhi ya taarifa zinaweza kuwa za zamani hadi mtandao urudi.',
    en: 'You are offline. Some information may be out of date until you are connected again.',
  },
  'webApp.shell.pinMessage': {
    limit: 180,
    sw: 'Ingiza PIN yako ya Vumaro kufungua taarifa nyeti kwenye browser hii.',
    en: 'Enter your Vumaro PIN to open sensitive information in this browser.',
  },
  'webApp.shell.pinTitle': { limit: 60, sw: 'Thibitisha kwa PIN', en: 'Confirm with PIN' },
  'webApp.shell.sensitiveMessage': {
    limit: 140,
    sw: 'Thibitisha kwa PIN yako ya Vumaro ili kuona ukurasa huu.',
    en: 'Confirm with your Vumaro PIN to see this page.',
  },
  'webApp.shell.sensitiveTitle': {
    limit: 80,
    sw: 'Taarifa binafsi zimelindwa',
    en: 'Private information is protected',
  },
  'webApp.shell.userRole': { limit: 40, sw: 'Mtumiaji wa Vumaro', en: 'Vumaro user' },
  'webApp.unavailable.message': {
    limit: 180,
    sw: 'Tafadhali tumia app ya Vumaro kwenye simu yako au jaribu tena baadaye.',
    en: 'Please use the Vumaro app on your phone or try again later.',
  },
  'webApp.unavailable.title': {
    limit: 60,
    sw: 'Web app haipatikani kwa sasa',
    en: 'The web app is currently unavailable',
  },
} satisfies OperatorTexts;
