import type { CopyTexts } from '../copyCatalogue';

/** Conversations, wherever they are held: composing, voice notes, attachments. */
export const copy = {
  'lang.chat.productEnquiryTitle': {
    sw: 'KUULIZIA BIDHAA — BADO SI MUAMALA ULIOLINDWA',
    en: 'PRODUCT ENQUIRY — NOT YET A PROTECTED TRANSACTION',
    fr: 'QUESTION SUR UN PRODUIT — PAS ENCORE UNE TRANSACTION PROTÉGÉE',
  },
  'lang.chat.serviceTransactionTitle': {
    sw: 'CHAT YA MUAMALA WA HUDUMA WA VUMARO',
    en: 'VUMARO SERVICE TRANSACTION CHAT',
    fr: 'DISCUSSION DE TRANSACTION DE SERVICE VUMARO',
  },
  'lang.chat.transactionTitle': {
    sw: 'CHAT YA MUAMALA WA VUMARO',
    en: 'VUMARO TRANSACTION CHAT',
    fr: 'DISCUSSION DE TRANSACTION VUMARO',
  },
  'lit.23d825008b': { sw: 'Chat haipatikani', en: 'Chat unavailable', fr: 'Chat indisponible' },
  'manual.recordingKept': {
    sw: 'Rekodi imehifadhiwa ili uweze kujaribu tena.',
    en: 'The recording was kept so you can try again.',
    fr: 'L’enregistrement a été conservé pour que vous puissiez réessayer.',
  },

  // Admin dispute case screen
  'lit.1450844d24': { sw: 'MUHTASARI', en: 'SUMMARY', fr: 'RÉSUMÉ' },
  'lit.d52e927542': { sw: 'CHUKUA HATUA', en: 'TAKE ACTION', fr: 'PRENDRE UNE MESURE' },
  'lit.652536aff5': {
    sw: 'Link ya attachment haipatikani.',
    en: 'Attachment link unavailable.',
    fr: 'Lien de la pièce jointe indisponible.',
  },
  'lit.b1af1ecebf': { sw: 'Tatizo la Attachment', en: 'Attachment Error', fr: 'Erreur de pièce jointe' },

  // Admin dispute replies
  'lit.49e957ee49': { sw: 'Ujumbe wa sauti.', en: 'Voice message.', fr: 'Message vocal.' },
  'deep.217bbfc6894a': { sw: 'Tuma picha', en: 'Send image', fr: 'Envoyer l’image' },
  'lit.0d20c740f7': { sw: 'Picha kutoka gallery', en: 'Image from gallery', fr: 'Image de la galerie' },
  'lit.6609a08d2f': {
    sw: 'Chagua aina ya file',
    en: 'Choose file type',
    fr: 'Choisissez le type de fichier',
  },
  'lit.77dfd2135f': { sw: 'Ghairi', en: 'Cancel', fr: 'Annuler' },
  'lit.799de71313': { sw: 'Hati / PDF', en: 'Document / PDF', fr: 'Document / PDF' },
  'lit.19699254ac': { sw: 'Tatizo la Upload', en: 'Upload Error', fr: 'Erreur d’envoi' },
  'res.8fe0c07de3b5': {
    sw: 'Imeshindikana ku-upload hati.',
    en: 'Could not upload the document.',
    fr: 'Impossible d’envoyer le document.',
  },
  'deep.9c8f8db9285b': {
    sw: 'Subiri ujumbe unaotumwa umalizike.',
    en: 'Wait for the message being sent to finish.',
    fr: 'Attendez la fin de l’envoi du message en cours.',
  },
  'deep.776e5c8de987': {
    sw: 'Imeshindikana kutuma voice note.',
    en: 'Could not send the voice note.',
    fr: 'Impossible d’envoyer la note vocale.',
  },
  'lit.0a41d7a69f': { sw: 'Tatizo la Upload ya Sauti', en: 'Voice Upload Error', fr: 'Erreur d’envoi vocal' },
} satisfies CopyTexts;
