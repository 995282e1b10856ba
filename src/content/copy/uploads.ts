import type { CopyTexts } from '../copyCatalogue';

/** Preparing and sending pictures and files. */
export const copy = {
  // Image preparation for upload
  'deep.85f57b440de6': {
    sw: 'Picha haijapatikana kwenye simu.',
    en: 'Image was not found on the device.',
    fr: 'L’image est introuvable sur l’appareil.',
  },
  'deep.b8a57c57fd30': {
    sw: 'Picha ya mwanzo ni kubwa sana. Chagua picha isiyozidi 30MB.',
    en: 'Original image is too large. Choose an image no larger than 30MB.',
    fr: 'L’image d’origine est trop volumineuse. Choisissez une image de 30 Mo maximum.',
  },
  'deep.7b3aff79a15a': {
    sw: 'Picha haijasomeka. Chagua picha nyingine kisha ujaribu tena.',
    en: 'Image could not be read. Choose another image and try again.',
    fr: 'L’image n’a pas pu être lue. Choisissez une autre image et réessayez.',
  },
  'res.82ffdf474ee3': {
    sw: 'Vipimo vya picha havijasomeka.',
    en: 'Image dimensions could not be read.',
    fr: 'Les dimensions de l’image n’ont pas pu être lues.',
  },
  'res.1953b339ceb4': {
    sw: 'GIF hii ni kubwa kuliko kiwango cha upload. Tumia JPG, PNG au WebP ili iweze kupunguzwa bila kuharibu picha.',
    en: 'This GIF exceeds the upload limit. Use JPG, PNG, or WebP so it can be compressed without damaging the image.',
    fr: 'Ce GIF dépasse la limite d’envoi. Utilisez un fichier JPG, PNG ou WebP afin qu’il puisse être compressé sans abîmer l’image.',
  },
  'deep.de386e0fda52': {
    sw: 'Picha haikuweza kupunguzwa chini ya kiwango salama cha upload. Chagua picha nyingine au piga picha kwa camera ya kawaida.',
    en: 'Image could not be reduced below the safe upload limit. Choose another image or take a photo with the normal camera.',
    fr: 'L’image n’a pas pu être réduite sous la limite d’envoi sûre. Choisissez une autre image ou prenez une photo avec l’appareil photo habituel.',
  },

  // Attachment upload pipeline
  'deep.1ec0591fe6fb': {
    sw: 'Voice note ni kubwa sana. Tafadhali rekodi sauti isiyozidi 5MB.',
    en: 'Voice note is too large. Please record audio no larger than 5MB.',
    fr: 'La note vocale est trop volumineuse. Veuillez enregistrer un audio de 5 Mo maximum.',
  },
  'deep.44b3c7f87ba3': {
    sw: 'Document ni kubwa sana. Tafadhali tumia file lisilozidi 20MB.',
    en: 'Document is too large. Please use a file no larger than 20MB.',
    fr: 'Le document est trop volumineux. Veuillez utiliser un fichier de 20 Mo maximum.',
  },
  'deep.48ba557d9c08': {
    sw: 'Picha ni kubwa sana au haikuweza kupunguzwa. Chagua picha nyingine.',
    en: 'Image is too large or could not be compressed. Choose another image.',
    fr: 'L’image est trop volumineuse ou n’a pas pu être compressée. Choisissez une autre image.',
  },
  'deep.064d540ad93e': {
    sw: 'Support case ID haijapatikana.',
    en: 'Support case ID was not found.',
    fr: 'L’identifiant du dossier d’assistance est introuvable.',
  },
  'deep.fff37fcff5b6': {
    sw: 'Dispute ID haijapatikana.',
    en: 'Dispute ID was not found.',
    fr: 'L’identifiant du litige est introuvable.',
  },
  'deep.9d39e9a3455e': {
    sw: 'User session haijapatikana.',
    en: 'User session was not found.',
    fr: 'La session de l’utilisateur est introuvable.',
  },
  'res.f68225f17d12': {
    sw: 'Server haijathibitisha attachment iliyotumwa.',
    en: 'The server did not confirm the uploaded attachment.',
    fr: 'Le serveur n’a pas confirmé la pièce jointe envoyée.',
  },
  'deep.66a93bee4809': {
    sw: 'Shop asset ID si sahihi.',
    en: 'Shop asset ID is invalid.',
    fr: 'L’identifiant du fichier de la boutique n’est pas valide.',
  },
  'deep.e4da3c56ad09': {
    sw: 'Picha haijapatikana.',
    en: 'Image was not found.',
    fr: 'L’image est introuvable.',
  },
  'res.0999abe5f5f4': {
    sw: 'Server haijathibitisha picha iliyotumwa.',
    en: 'The server did not confirm the uploaded image.',
    fr: 'Le serveur n’a pas confirmé l’image envoyée.',
  },
  'deep.ead07157ecae': {
    sw: 'Conversation ID si sahihi.',
    en: 'Conversation ID is invalid.',
    fr: 'L’identifiant de la conversation n’est pas valide.',
  },
  'deep.5e6bd04688e4': {
    sw: 'Delivery ID haijapatikana.',
    en: 'Delivery ID was not found.',
    fr: 'L’identifiant de livraison est introuvable.',
  },
  'deep.9aa9fac6deff': {
    sw: 'User ID haijapatikana.',
    en: 'User ID was not found.',
    fr: 'L’identifiant de l’utilisateur est introuvable.',
  },
  'deep.149d5c5fb485': {
    sw: 'Picha ya profile haijapatikana.',
    en: 'Profile image was not found.',
    fr: 'La photo de profil est introuvable.',
  },
  'deep.7d09d53cf083': {
    sw: 'Picha ya mzigo haijapatikana.',
    en: 'Image ya mzigo was not found.',
    fr: 'L’image du colis est introuvable.',
  },
  'deep.f97f9c06d27d': {
    sw: 'File la kutuma halijapatikana.',
    en: 'The file to send was not found.',
    fr: 'Le fichier à envoyer est introuvable.',
  },
  'deep.1738797487ff': {
    sw: 'Imeshindikana ku-upload file. Jaribu tena.',
    en: 'Could not upload the file. Try again.',
    fr: 'Impossible d’envoyer le fichier. Réessayez.',
  },
  'deep.c0a5c33acc2f': {
    sw: 'Huna ruhusa ya kuweka ushahidi kwenye dispute hii. Fungua upya muamala husika kisha ujaribu tena.',
    en: 'You do not have permission to add evidence to this dispute. Reopen the related transaction and try again.',
    fr: 'Vous n’avez pas l’autorisation d’ajouter des preuves à ce litige. Rouvrez la transaction concernée et réessayez.',
  },
  'res.bab7dbf3ba2d': {
    sw: 'Upload imeshindikana kwa sababu ya mtandao. Hakikisha internet ipo kisha ujaribu tena.',
    en: 'Upload failed because of the network. Check your internet connection and try again.',
    fr: 'L’envoi a échoué à cause du réseau. Vérifiez votre connexion internet et réessayez.',
  },
  'deep.16714434aa50': {
    sw: 'Huna ruhusa ya kuweka attachment kwenye support case hii. Fungua case upya kisha ujaribu tena.',
    en: 'You do not have permission to add an attachment to this support case. Reopen the case and try again.',
    fr: 'Vous n’avez pas l’autorisation d’ajouter une pièce jointe à ce dossier d’assistance. Rouvrez le dossier et réessayez.',
  },
  'deep.04497c48a691': {
    sw: 'Huna ruhusa ya ku-upload picha hii. Hakikisha umeingia kwenye duka lako au Admin panel sahihi.',
    en: 'You do not have permission to upload this image. Make sure you are signed in to your shop or the correct Admin panel.',
    fr: 'Vous n’avez pas l’autorisation d’envoyer cette image. Vérifiez que vous êtes connecté à votre boutique ou au bon panneau Admin.',
  },
  'deep.2ea279e2ea20': {
    sw: 'Upload ya picha imeshindikana kwa sababu ya mtandao. Jaribu tena.',
    en: 'Image upload failed because of the network. Try again.',
    fr: 'L’envoi de l’image a échoué à cause du réseau. Réessayez.',
  },
  'deep.c13fbb61e4b4': {
    sw: 'Picha haija-upload. Jaribu tena.',
    en: 'Image was not uploaded. Try again.',
    fr: 'L’image n’a pas été envoyée. Réessayez.',
  },
  'deep.58e23c79240e': {
    sw: 'Media haijatumwa kwa sababu ya mtandao. Jaribu tena.',
    en: 'Media was not sent because of the network. Try again.',
    fr: 'Le média n’a pas été envoyé à cause du réseau. Réessayez.',
  },
  'res.b0b9287d61fc': {
    sw: 'Huna ruhusa ya kuweka media kwenye chat hii.',
    en: 'You do not have permission to add media to this chat.',
    fr: 'Vous n’avez pas l’autorisation d’ajouter un média à cette discussion.',
  },
  'res.b13c15713da8': {
    sw: 'Imeshindikana ku-upload media.',
    en: 'Could not upload the media.',
    fr: 'Impossible d’envoyer le média.',
  },
  'deep.01bf7ec9c282': {
    sw: 'Picha haijatumwa kwa sababu ya mtandao. Jaribu tena.',
    en: 'Image was not sent because of the network. Try again.',
    fr: 'L’image n’a pas été envoyée à cause du réseau. Réessayez.',
  },
  'deep.573eec7c404c': {
    sw: 'Imeshindikana kutuma picha ya mzigo.',
    en: 'Could not send the package image.',
    fr: 'Impossible d’envoyer l’image du colis.',
  },
  'res.d2a8aee9dc86': {
    sw: 'Huna ruhusa ya kuweka picha kwenye delivery hii.',
    en: 'You do not have permission to add an image to this delivery.',
    fr: 'Vous n’avez pas l’autorisation d’ajouter une image à cette livraison.',
  },
  'res.696441fcd3cd': {
    sw: 'Imeshindikana kubadilisha picha ya profile.',
    en: 'Could not change the profile image.',
    fr: 'Impossible de changer la photo de profil.',
  },
  'res.b097c0642632': {
    sw: 'Huna ruhusa ya kubadilisha picha ya profile hii.',
    en: 'You do not have permission to change this profile image.',
    fr: 'Vous n’avez pas l’autorisation de changer cette photo de profil.',
  },
  'uploads.fileMissing': {
    sw: 'File la ku-upload halijapatikana.',
    en: 'The file to upload was not found.',
    fr: 'Le fichier à envoyer est introuvable.',
  },
} satisfies CopyTexts;
