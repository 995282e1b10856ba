import type { CopyTexts } from '../copyCatalogue';

/** Notices and where a tapped one leads. */
export const copy = {
  'deep.60e114eface8': {
    sw: 'Chagua picha ya JPG, PNG, WEBP, GIF, HEIC au HEIF.',
    en: 'Choose a JPG, PNG, WEBP, GIF, HEIC or HEIF image.',
    fr: 'Choisissez une image JPG, PNG, WEBP, GIF, HEIC ou HEIF.',
  },
  'deep.cc2a61f3f76c': {
    sw: 'Picha imezidi kiwango cha {{v0}}MB.',
    en: 'Image exceeds kiwango cha {{v0}}MB.',
    fr: 'L’image dépasse la limite de {{v0}} Mo.',
  },
  'lit.5ab3f04308': { sw: 'Picha haijakubaliwa', en: 'Image not accepted', fr: 'Image refusée' },
  'lit.be60d36649': {
    sw: 'Ruhusa ya Kamera',
    en: 'Camera Permission',
    fr: 'Autorisation de l’appareil photo',
  },
  'lit.e54c706380': { sw: 'FUNGUA SETTINGS', en: 'OPEN SETTINGS', fr: 'OUVRIR LES PARAMÈTRES' },
  'res.3624b852fe3c': {
    sw: 'Aina ya picha uliyochagua hairuhusiwi.',
    en: 'The selected image type is not allowed.',
    fr: 'Le type d’image choisi n’est pas autorisé.',
  },

  // Push messaging
  'lit.8e6a124f3a': {
    sw: 'Taarifa za malipo, delivery, dispute na msaada.',
    en: 'Payment, delivery, dispute, and support updates.',
    fr: 'Nouvelles des paiements, livraisons, litiges et de l’assistance.',
  },
  'deep.f71715e36aa4': {
    sw: 'Una taarifa mpya.',
    en: 'You have a new notification.',
    fr: 'Vous avez une nouvelle notification.',
  },

  // Notification provider
  'lit.a2fc2863a0': {
    sw: 'Taarifa haijafunguka',
    en: 'Information could not be opened',
    fr: 'Impossible d’ouvrir l’information',
  },

  // Notification routing
  'deep.5bb91bfb7ed2': {
    sw: 'Taarifa hii ni ya akaunti nyingine iliyotumia kifaa hiki awali.',
    en: 'This notification belongs to another account that previously used this device.',
    fr: 'Cette notification appartient à un autre compte qui a utilisé cet appareil auparavant.',
  },
  'deep.722d1fc5008e': {
    sw: 'Akaunti imebadilika kabla taarifa haijafunguka.',
    en: 'The account changed before the notification opened.',
    fr: 'Le compte a changé avant l’ouverture de la notification.',
  },
  'deep.72527938cb59': {
    sw: 'Dispute hii haipatikani tena.',
    en: 'This dispute is no longer available.',
    fr: 'Ce litige n’est plus disponible.',
  },
  'deep.9a5cf0db9be9': {
    sw: 'Muamala wa delivery hii haujaambatanishwa kwenye taarifa.',
    en: 'The transaction for this delivery is not attached to the notification.',
    fr: 'La transaction de cette livraison n’est pas jointe à la notification.',
  },
  'deep.bfe8ed32f94f': {
    sw: 'Muamala wa delivery hii haujapatikana.',
    en: 'The transaction for this delivery was not found.',
    fr: 'La transaction de cette livraison est introuvable.',
  },
  'deep.a02bbfa820d7': {
    sw: 'Muamala wa taarifa hii haujapatikana.',
    en: 'The transaction for this notification was not found.',
    fr: 'La transaction de cette notification est introuvable.',
  },
  'deep.5243b0907880': {
    sw: 'Taarifa hii si ya akaunti iliyoingia sasa au ruhusa yake imebadilika.',
    en: 'This notification is not for the currently signed-in account or its permission has changed.',
    fr: 'Cette notification ne concerne pas le compte connecté ou son autorisation a changé.',
  },
  'deep.2c42d792efa6': {
    sw: 'Taarifa hii haipatikani tena. Huenda muamala au ujumbe umefungwa.',
    en: 'This notification is no longer available. The transaction or message may have been closed.',
    fr: 'Cette notification n’est plus disponible. La transaction ou le message a peut-être été fermé.',
  },
  'deep.9e076f09341f': {
    sw: 'Imeshindikana kufungua taarifa hii kwa sasa.',
    en: 'Could not open this notification right now.',
    fr: 'Impossible d’ouvrir cette notification pour le moment.',
  },

  // Notifications screen
  'deep.87d5c1c202b1': {
    sw: 'Imeshindikana kusoma taarifa zote.',
    en: 'Could not read all information.',
    fr: 'Impossible de tout marquer comme lu.',
  },
  'lit.d1512dc1ee': { sw: 'Taarifa', en: 'Information', fr: 'Informations' },
  'deep.bee4d6a05e91': {
    sw: 'Taarifa za malipo, delivery, uthibitisho na malalamiko zitaonekana hapa.',
    en: 'Payment, delivery, confirmation and complaint updates will appear here.',
    fr: 'Les informations sur les paiements, les livraisons, les confirmations et les réclamations apparaîtront ici.',
  },
  'deep.0072b0960c83': {
    sw: 'Imeshindikana kufuta taarifa.',
    en: 'Could not delete the information.',
    fr: 'Impossible de supprimer les informations.',
  },
  'lit.2ed943cce3': {
    sw: 'Futa Taarifa Zote',
    en: 'Delete All Information',
    fr: 'Supprimer toutes les informations',
  },
  'lit.8fd76038ab': {
    sw: 'Rekodi zote kwenye orodha hii zitaondolewa. Hatua hii haiwezi kutenguliwa.',
    en: 'All records in this list will be removed. This action cannot be undone.',
    fr: 'Tous les éléments de cette liste seront supprimés. Cette action est irréversible.',
  },
  'lit.eebcae5d59': { sw: 'Futa', en: 'Delete', fr: 'Supprimer' },

  'notifications.adminMode': {
    sw: 'Taarifa hii hufunguliwa ukiwa kwenye akaunti ya kawaida, si kwenye Admin Panel.',
    en: 'This notice opens in your normal account, not in the Admin Panel.',
    fr: 'Cette notification s’ouvre dans votre compte habituel, pas dans le panneau Admin.',
  },
} satisfies CopyTexts;
