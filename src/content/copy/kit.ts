import type { CopyTexts } from '../copyCatalogue';

/** Parts of every screen: dialogs, buttons, trust notices. */
export const copy = {
  // Confirmation dialog
  'deep.778ee87c753f': { sw: 'Thibitisha', en: 'Confirm', fr: 'Confirmer' },
  'lit.fb5baf591a': { sw: 'Ghairi', en: 'Cancel', fr: 'Annuler' },

  // Header, lists and sheets
  'lit.86ea566630': { sw: 'VUMARO', en: 'VUMARO', fr: 'VUMARO' },
  'lit.befd3afff4': { sw: 'RUDI DASHBOARD', en: 'BACK TO DASHBOARD', fr: 'RETOUR AU TABLEAU DE BORD' },
  'kit.back': { sw: 'Rudi', en: 'Back', fr: 'Retour' },
  'kit.close': { sw: 'Funga', en: 'Close', fr: 'Fermer' },
  'kit.new': { sw: 'mpya', en: 'new', fr: 'nouveau' },
  'kit.refresh': { sw: 'Onyesha upya', en: 'Refresh', fr: 'Actualiser' },
  'kit.retry': { sw: 'JARIBU TENA', en: 'TRY AGAIN', fr: 'RÉESSAYER' },
  'kit.actionFailed': { sw: 'Imeshindikana', en: 'It did not work', fr: 'L’opération a échoué' },
  'kit.noNetwork': {
    sw: 'Mtandao haupatikani au ni dhaifu. Angalia data au Wi-Fi yako, kisha jaribu tena.',
    en: 'There is no network, or a weak one. Check your data or Wi-Fi, then try again.',
    fr: 'Le réseau est absent ou trop faible. Vérifiez vos données mobiles ou le Wi-Fi, puis réessayez.',
  },
  'kit.longWait': {
    sw: 'Mtandao haupatikani au ni dhaifu. Endelea kusubiri, au jaribu tena.',
    en: 'There is no network, or a weak one. Keep waiting, or try again.',
    fr: 'Le réseau est absent ou trop faible. Patientez encore, ou réessayez.',
  },
  'kit.storeFull': {
    sw: 'Simu yako haina nafasi ya kutosha. Futa vitu usivyohitaji, kisha jaribu tena.',
    en: 'Your phone is out of space. Delete things you don’t need, then try again.',
    fr: 'Votre téléphone n’a plus assez d’espace. Supprimez ce qui ne vous sert plus, puis réessayez.',
  },
  'kit.offline': { sw: 'Hakuna mtandao', en: 'No network', fr: 'Pas de réseau' },
  'kit.stillWorking': { sw: 'Inaendelea…', en: 'Still working…', fr: 'En cours…' },
  'kit.slowNetwork': {
    sw: 'Mtandao ni wa polepole. Subiri kidogo, inaendelea.',
    en: 'Your network is slow. Please wait, it is still working.',
    fr: 'Votre réseau est lent. Patientez, cela continue.',
  },
  'kit.loading': { sw: 'Inapakia', en: 'Loading', fr: 'Chargement' },
  'kit.loadFailed': {
    sw: 'Taarifa hazijapatikana',
    en: 'This could not be loaded',
    fr: 'Chargement impossible',
  },

  'kit.permissionInBrowser': {
    sw: 'Bonyeza alama iliyo kando ya anwani ya ukurasa huu, ruhusu, kisha jaribu tena.',
    en: 'Press the sign beside this page’s address, allow it there, then try again.',
    fr: 'Touchez le signe à côté de l’adresse de cette page, autorisez l’accès, puis réessayez.',
  },

  // Buttons and inputs
  'manual.continue': { sw: 'ENDELEA', en: 'CONTINUE', fr: 'CONTINUER' },

  // Trust notices and trust language
  'lit.3270ddf49c': {
    sw: 'Hifadhi njia ya malipo',
    en: 'Save payment method',
    fr: 'Enregistrer le moyen de paiement',
  },
  'lit.51f831f118': {
    sw: 'Hakikisha jina na namba ya akaunti ni sahihi kabla ya kuhifadhi.',
    en: 'Make sure the account name and number are correct before saving.',
    fr: 'Vérifiez que le nom et le numéro du compte sont corrects avant d’enregistrer.',
  },
  'lit.f73c16545c': { sw: 'Dispute Imefunguliwa', en: 'Dispute Opened', fr: 'Litige ouvert' },
  'lit.0412a84235': {
    sw: 'Mteja, muuzaji na admin wanaweza kuwasilisha maelezo na ushahidi katika chumba hiki.',
    en: 'The customer, seller, and admin can submit details and evidence in this room.',
    fr: 'Le client, le vendeur et l’administrateur peuvent fournir des explications et des preuves dans cette salle.',
  },
  'lit.044f95de66': { sw: 'Uamuzi umehifadhiwa', en: 'Decision saved', fr: 'Décision enregistrée' },
  'lit.0fd7ae0dc6': {
    sw: 'Mteja na Muuzaji wataona uamuzi huu kwenye Dispute Room.',
    en: 'The customer and seller will see this decision in the Dispute Room.',
    fr: 'Le client et le vendeur verront cette décision dans la salle de litige.',
  },
  'lit.df98397aa9': {
    sw: 'Hatua hii ni ya mwisho na haiwezi kutenguliwa baada ya kuthibitishwa.',
    en: 'This is the final step and cannot be undone after confirmation.',
    fr: 'Cette étape est définitive et ne peut pas être annulée après confirmation.',
  },
  'deep.4323b158f148': {
    sw: 'Malalamiko haya yamefungwa baada ya uamuzi wa mwisho wa admin.',
    en: 'These complaints were closed after the final admin decision.',
    fr: 'Ces réclamations ont été closes après la décision finale de l’administrateur.',
  },

  // Admin form kit
  'lit.9ffd603732': { sw: 'HARIRI', en: 'EDIT', fr: 'MODIFIER' },
} satisfies CopyTexts;
