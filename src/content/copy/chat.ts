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

  // Chat of a buyer and a seller
  'chat.history': { sw: 'HISTORIA YA CHAT', en: 'CHAT HISTORY', fr: 'HISTORIQUE DE LA DISCUSSION' },
  'chat.participant': { sw: 'Mshiriki', en: 'Participant', fr: 'Participant' },
  'chat.serviceRules': {
    sw: 'Tumia chat hii kufuatilia huduma na makubaliano. Ujumbe hauwezi kubadilisha malipo, payout, refund, hali ya muamala wala uamuzi wa dispute.',
    en: 'Use this chat to follow up on the service and agreements. Messages cannot change payments, payouts, refunds, transaction status, or dispute outcomes.',
    fr: 'Utilisez cette discussion pour suivre le service et les accords. Les messages ne changent ni les paiements, ni les versements, ni les remboursements, ni l’état de la transaction, ni l’issue des litiges.',
  },
  'chat.transactionRules': {
    sw: 'Tumia chat hii kufuatilia oda, delivery na taarifa za muamala. Ujumbe hauwezi kubadilisha malipo, payout, refund, delivery, hali ya muamala wala uamuzi wa dispute.',
    en: 'Use this chat to follow up on the order, delivery, and transaction details. Messages cannot change payments, payouts, refunds, delivery, transaction status, or dispute outcomes.',
    fr: 'Utilisez cette discussion pour suivre la commande, la livraison et les détails de la transaction. Les messages ne changent ni les paiements, ni les versements, ni les remboursements, ni la livraison, ni l’état de la transaction, ni l’issue des litiges.',
  },
  'chat.read': { sw: '• Imesomwa', en: '• Read', fr: '• Lu' },
  'chat.sent': { sw: '• Imetumwa', en: '• Sent', fr: '• Envoyé' },
  'chat.messagesFailed': {
    sw: 'Imeshindikana kupakia ujumbe.',
    en: 'Messages failed to load.',
    fr: 'Impossible de charger les messages.',
  },
  'chat.safetyReminder': { sw: 'Kumbusho la Usalama', en: 'Security Reminder', fr: 'Rappel de sécurité' },
  'chat.voiceNotSent': {
    sw: 'Voice note haijatumwa',
    en: 'Voice note not sent',
    fr: 'Note vocale non envoyée',
  },
  'chat.imageNotSent': { sw: 'Picha haijatumwa', en: 'Image not sent', fr: 'Image non envoyée' },
  'chat.imageKept': {
    sw: 'Picha imebaki kwenye preview ili ujaribu tena.',
    en: 'The image remains in the preview so you can try again.',
    fr: 'L’image reste dans l’aperçu pour que vous puissiez réessayer.',
  },
  'chat.mediaFailed': {
    sw: 'Media haikufunguka',
    en: 'Media could not be opened',
    fr: 'Impossible d’ouvrir le média',
  },
  'chat.imageNotOpened': {
    sw: 'Imeshindikana kufungua picha.',
    en: 'Could not open the image.',
    fr: 'Impossible d’ouvrir l’image.',
  },

  // Messages
  'chat.picture': { sw: 'Picha', en: 'Picture', fr: 'Photo' },
  'chat.file': { sw: 'Faili', en: 'Attachment', fr: 'Pièce jointe' },

  // Composer
  'chat.message': { sw: 'Ujumbe', en: 'Message', fr: 'Message' },
  'chat.send': { sw: 'Tuma ujumbe', en: 'Send message', fr: 'Envoyer le message' },
  'chat.openEmoji': { sw: 'Fungua emoji', en: 'Open emoji picker', fr: 'Ouvrir les émojis' },
  'chat.emojiPicker': { sw: 'Chagua emoji', en: 'Emoji picker', fr: 'Choix d’émojis' },
  'chat.emoji': { sw: 'Emoji {{v0}}', en: 'Emoji {{v0}}', fr: 'Émoji {{v0}}' },
  'chat.attach': { sw: 'Ambatisha faili', en: 'Attach file', fr: 'Joindre un fichier' },
  'chat.sendingFile': {
    sw: 'Inatuma faili… {{v0}}%',
    en: 'Sending the file… {{v0}}%',
    fr: 'Envoi du fichier… {{v0}}%',
  },
  'chat.openCamera': { sw: 'Fungua kamera', en: 'Open camera', fr: 'Ouvrir l’appareil photo' },

  // Voice notes
  'chat.startRecording': { sw: 'Anza kurekodi', en: 'Start recording', fr: 'Commencer l’enregistrement' },
  'chat.stopRecording': { sw: 'Maliza kurekodi', en: 'Stop recording', fr: 'Arrêter l’enregistrement' },
  'chat.cancelRecording': { sw: 'Futa rekodi', en: 'Cancel recording', fr: 'Annuler l’enregistrement' },
  'chat.voicePreview': {
    sw: 'Sikiliza voice note kabla ya kutuma',
    en: 'Voice note preview',
    fr: 'Aperçu de la note vocale',
  },
  'chat.play': { sw: 'Cheza', en: 'Play', fr: 'Lire' },
  'chat.pause': { sw: 'Simamisha', en: 'Pause', fr: 'Pause' },
  'chat.soundFailed': {
    sw: 'Sauti haikufunguka',
    en: 'The sound could not be played',
    fr: 'Lecture du son impossible',
  },
  'chat.microphone': { sw: 'Ruhusa ya Maikrofoni', en: 'Microphone Permission', fr: 'Accès au microphone' },
  'chat.microphoneUse': {
    sw: 'Ruhusu Vumaro kutumia maikrofoni ili uweze kutuma voice note.',
    en: 'Allow Vumaro to use the microphone so you can send a voice note.',
    fr: 'Autorisez Vumaro à utiliser le microphone pour envoyer une note vocale.',
  },
  'chat.recordingError': { sw: 'Tatizo la Kurekodi', en: 'Recording Error', fr: 'Erreur d’enregistrement' },
  'chat.recordingNotStarted': {
    sw: 'Imeshindikana kuanza kurekodi sauti.',
    en: 'Could not start recording audio.',
    fr: 'Impossible de commencer l’enregistrement.',
  },
  'chat.recordingNotStopped': {
    sw: 'Imeshindikana kumaliza kurekodi.',
    en: 'Could not stop the recording.',
    fr: 'Impossible d’arrêter l’enregistrement.',
  },
  'chat.recordingMissing': {
    sw: 'Faili la rekodi halijapatikana.',
    en: 'Recording file was not found.',
    fr: 'Le fichier de l’enregistrement est introuvable.',
  },
  'chat.voiceTooShort': {
    sw: 'Voice note ni fupi sana',
    en: 'Voice note is too short',
    fr: 'La note vocale est trop courte',
  },
  'chat.voiceLeast': {
    sw: 'Tafadhali rekodi angalau sekunde 1.',
    en: 'Please record at least 1 second.',
    fr: 'Enregistrez au moins 1 seconde.',
  },
  'chat.voiceTooLarge': {
    sw: 'Voice note ni kubwa sana',
    en: 'Voice note is too large',
    fr: 'La note vocale est trop volumineuse',
  },
  'chat.voiceMost': {
    sw: 'Voice note imezidi kiwango cha {{v0}} MB.',
    en: 'The voice note exceeds the {{v0}} MB limit.',
    fr: 'La note vocale dépasse la limite de {{v0}} Mo.',
  },

  // Picture before it is sent
  'chat.cameraUse': {
    sw: 'Ruhusu Vumaro kutumia kamera ili uweze kupiga picha.',
    en: 'Allow Vumaro to use the camera so you can take photos.',
    fr: 'Autorisez Vumaro à utiliser l’appareil photo pour prendre des photos.',
  },
  'chat.cameraFailed': {
    sw: 'Kamera haikufunguka',
    en: 'Camera could not be opened',
    fr: 'Impossible d’ouvrir l’appareil photo',
  },
  'chat.picturePreview': {
    sw: 'Picha iliyochaguliwa kabla ya kutuma',
    en: 'Selected image before upload',
    fr: 'Image choisie avant l’envoi',
  },
  'chat.removePicture': { sw: 'Ondoa picha', en: 'Remove attachment', fr: 'Retirer la pièce jointe' },
  'chat.caption': { sw: 'Maelezo ya picha', en: 'Image description', fr: 'Description de l’image' },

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
