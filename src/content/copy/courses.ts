import type { CopyTexts } from '../copyCatalogue';

/** Courses: finding, learning, building and publishing. */
export const copy = {
  'manual.courseLabel': { sw: 'COURSE:', en: 'COURSE:', fr: 'COURS :' },

  // Course service: catalogue and learner calls
  'deep.65c0debd87d1': {
    sw: 'Course haipatikani kwa sasa.',
    en: 'Course is currently unavailable.',
    fr: 'Le cours est indisponible pour le moment.',
  },

  // Course service: admin moderation calls
  'deep.7d5d09db68ca': {
    sw: 'Admin amekagua course; hakuna tatizo lililothibitishwa.',
    en: 'Admin reviewed the course; no confirmed issue was found.',
    fr: 'L’administrateur a examiné le cours ; aucun problème confirmé n’a été trouvé.',
  },
  'deep.a658677cbb75': {
    sw: 'Hatua hii inahitaji MFA. Weka code ya authenticator yenye tarakimu 6 kisha ujaribu tena.',
    en: 'This action requires MFA. Enter the 6-digit authenticator code and try again.',
    fr: 'Cette action exige la MFA. Saisissez le code à 6 chiffres de votre application d’authentification et réessayez.',
  },

  // Course share link and shared course gateway
  'deep.62d0fd6d6dbb': {
    sw: 'Course ID si sahihi.',
    en: 'Course ID is invalid.',
    fr: 'L’identifiant du cours n’est pas valide.',
  },

  // The bar of the course screens
  'courses.nav.discover': { sw: 'GUNDUA', en: 'DISCOVER', fr: 'DÉCOUVRIR' },
  'courses.nav.search': { sw: 'TAFUTA', en: 'SEARCH', fr: 'RECHERCHER' },
  'courses.nav.mine': { sw: 'COURSE ZANGU', en: 'MY COURSES', fr: 'MES COURS' },
  'courses.nav.dashboard': { sw: 'DASHBOARD', en: 'DASHBOARD', fr: 'ACCUEIL' },

  // Course details
  'courses.buyNow': { sw: 'NUNUA SASA', en: 'BUY NOW', fr: 'ACHETER MAINTENANT' },
  'courses.related': {
    sw: 'COURSE NYINGINE ZA KUGUNDUA',
    en: 'MORE COURSES TO DISCOVER',
    fr: 'AUTRES COURS À DÉCOUVRIR',
  },

  // Course category marketplace
  'tpl.382db9d1b6': {
    sw: 'Fungua category {{v0}}',
    en: 'Open category {{v0}}',
    fr: 'Ouvrir la catégorie {{v0}}',
  },

  // Course list and search
  'lit.fa87e64b4f': {
    sw: 'Hakuna course kwenye category hii bado.',
    en: 'There are no courses in this category yet.',
    fr: 'Il n’y a pas encore de cours dans cette catégorie.',
  },

  // Public course demo
  'lit.a6712016c6': {
    sw: 'Demo Course haipatikani.',
    en: 'Demo Course is unavailable.',
    fr: 'Le cours de démo est indisponible.',
  },
  'lit.86ea566630': { sw: 'VUMARO', en: 'VUMARO', fr: 'VUMARO' },
  'deep.3ab265c5b306': {
    sw: 'Video imesimama bila kutarajiwa. Jaribu tena.',
    en: 'Video paused unexpectedly. Try again.',
    fr: 'La vidéo s’est arrêtée de manière inattendue. Réessayez.',
  },
  'lit.e3ded149eb': { sw: 'INAFUNGUA...', en: 'OPENING...', fr: 'OUVERTURE...' },
  'lit.846d32e596': { sw: 'Inakagua...', en: 'Checking...', fr: 'Vérification...' },
  'lit.9ab3badde0': { sw: 'PAKUA CHETI', en: 'DOWNLOAD CERTIFICATE', fr: 'TÉLÉCHARGER LE CERTIFICAT' },
  'lit.92b7dc5e69': { sw: 'PATA CHETI CHANGU', en: 'GET MY CERTIFICATE', fr: 'OBTENIR MON CERTIFICAT' },
  'lit.b7e01097d6': { sw: 'INATENGENEZA...', en: 'CREATING...', fr: 'CRÉATION...' },
  'deep.8c1333da6b61': {
    sw: 'Course Demo haipatikani kwa sasa.',
    en: 'Course Demo is currently unavailable.',
    fr: 'La démo du cours est indisponible pour le moment.',
  },
  'deep.36f8da17443c': {
    sw: 'Demo Course haikuweza kufunguliwa.',
    en: 'Demo Course could not be opened.',
    fr: 'Impossible d’ouvrir le cours de démo.',
  },
  'deep.4d03082dc7e9': {
    sw: 'Lesson haikuweza kufunguliwa.',
    en: 'Lesson could not be opened.',
    fr: 'Impossible d’ouvrir la leçon.',
  },
  'deep.e4925280b682': {
    sw: 'Support file haikuweza kufunguliwa.',
    en: 'Support file could not be opened.',
    fr: 'Impossible d’ouvrir le support de cours.',
  },
  'lit.3a3776f960': {
    sw: 'Jibu maswali yote kwanza.',
    en: 'Answer all questions first.',
    fr: 'Répondez d’abord à toutes les questions.',
  },
  'res.01885596d4c6': { sw: 'Quiz imeshindikana.', en: 'The quiz failed.', fr: 'Le quiz a échoué.' },
  'lit.1460d1674d': {
    sw: 'Andika jina litakaloonekana kwenye cheti.',
    en: 'Enter the name that will appear on the certificate.',
    fr: 'Saisissez le nom qui figurera sur le certificat.',
  },
  'lang.course.certificate.generateFailed': {
    sw: 'Cheti hakikuweza kutengenezwa.',
    en: 'Certificate could not be generated.',
    fr: 'Impossible de générer le certificat.',
  },
  'lang.course.certificate.openFailed': {
    sw: 'Cheti hakikuweza kufunguliwa.',
    en: 'Certificate could not be opened.',
    fr: 'Impossible d’ouvrir le certificat.',
  },

  // Public book demo
  'lit.63a503a2c5': {
    sw: 'Inathibitisha Demo E-Book iliyochaguliwa na Admin.',
    en: 'Verifying the Demo E-Book selected by Admin.',
    fr: 'Vérification de l’e-book de démo sélectionné par l’administrateur.',
  },
  'lit.c13f04ff81': { sw: 'Demo Book', en: 'Demo Book', fr: 'Livre de démo' },
  'lit.160fea29bb': {
    sw: 'E-Book iliyochaguliwa kupitia VUMARO Web Admin.',
    en: 'E-Book selected through VUMARO Web Admin.',
    fr: 'E-book sélectionné via VUMARO Web Admin.',
  },
  'lit.7b157e7f8d': { sw: 'E-Book Demo', en: 'E-Book Demo', fr: 'E-book de démo' },
  'lit.09ed22966b': { sw: 'DEMO HAIPATIKANI', en: 'DEMO UNAVAILABLE', fr: 'DÉMO INDISPONIBLE' },
  'lit.584632591c': { sw: 'INAANDAA DEMO...', en: 'PREPARING DEMO...', fr: 'PRÉPARATION DE LA DÉMO...' },
  'lit.acdccb2599': { sw: 'FUNGUA DEMO BOOK', en: 'OPEN DEMO BOOK', fr: 'OUVRIR LE LIVRE DE DÉMO' },
  'deep.887f32763289': {
    sw: 'Demo Book haipatikani kwa sasa.',
    en: 'Demo Book is currently unavailable.',
    fr: 'Le livre de démo est indisponible pour le moment.',
  },
  'deep.226afb326d69': {
    sw: 'Demo Book haikuweza kufunguliwa.',
    en: 'Demo Book could not be opened.',
    fr: 'Impossible d’ouvrir le livre de démo.',
  },

  // Lesson video direct upload
  'deep.a3dcdafc4db2': { sw: '{{v0}} si sahihi.', en: '{{v0}} si valid.', fr: '{{v0}} n’est pas valide.' },
  'deep.4a7336a90f32': { sw: 'Video haijapatikana.', en: 'Video was not found.', fr: 'Vidéo introuvable.' },
  'deep.bdc7d53f19ef': {
    sw: 'Ukubwa wa video haujathibitishwa. Chagua video tena.',
    en: 'Video size was not verified. Choose the video again.',
    fr: 'La taille de la vidéo n’a pas été vérifiée. Choisissez de nouveau la vidéo.',
  },
  'deep.e5ffb6cb1fee': {
    sw: 'Native Direct Upload haijakamilika.',
    en: 'Native Direct Upload was not completed.',
    fr: 'L’envoi direct natif n’a pas abouti.',
  },
  'deep.fa9a07e6c7ac': {
    sw: 'Upload ya video imesimama bila kuendelea kwa zaidi ya dakika 2. Vumaro imeisitisha kwa usalama; jaribu tena.',
    en: 'Video upload stopped without progress for more than 2 minutes. Vumaro stopped it safely; try again.',
    fr: 'L’envoi de la vidéo est resté sans progression pendant plus de 2 minutes. Vumaro l’a arrêté en toute sécurité ; réessayez.',
  },
  'courses.video.types': {
    sw: 'Tumia video ya MP4, WEBM, MOV au M4V.',
    en: 'Use an MP4, WEBM, MOV or M4V video.',
    fr: 'Utilisez une vidéo MP4, WEBM, MOV ou M4V.',
  },
  'courses.video.notArrived': {
    sw: 'Video haijafika. Chagua video tena ili kuianza upya.',
    en: 'The video has not arrived. Choose it again to start over.',
    fr: 'La vidéo n’est pas arrivée. Choisissez-la à nouveau pour recommencer.',
  },

  // Course editor: lesson videos
  'tpl.11b082fcd5': { sw: '{{v0}} {{v1}}%', en: '{{v0}} {{v1}}%', fr: '{{v0}} {{v1}}%' },

  // Course editor: modules and lessons
  'tpl.07a82b4198': { sw: 'Module {{v0}}', en: 'Module {{v0}}', fr: 'Module {{v0}}' },
  'tpl.f8bd1b6b0f': { sw: 'Lesson {{v0}}', en: 'Lesson {{v0}}', fr: 'Leçon {{v0}}' },
  'lit.1507c40f04': { sw: 'GHAIRI', en: 'CANCEL', fr: 'ANNULER' },

  // New course form
  'deep.8e49e37fcfb2': {
    sw: 'Andika jina la Course lenye angalau herufi 2.',
    en: 'Enter a Course name with at least 2 characters.',
    fr: 'Saisissez un nom de cours d’au moins 2 caractères.',
  },
  'deep.3d4c433c82bc': {
    sw: 'Chagua category ya Course.',
    en: 'Choose a Course category.',
    fr: 'Choisissez une catégorie de cours.',
  },
  'res.b8944860cef3': {
    sw: 'Maelezo ya course lazima yawe na angalau herufi 20.',
    en: 'The course description must contain at least 20 characters.',
    fr: 'La description du cours doit contenir au moins 20 caractères.',
  },
  'deep.971b6dde7a45': {
    sw: 'Andika bei sahihi ya Course iliyo kubwa kuliko sifuri.',
    en: 'Enter a valid Course price greater than zero.',
    fr: 'Saisissez un prix de cours valide supérieur à zéro.',
  },

  // Tutor profile
  'tpl.bf13e66865': { sw: 'v{{v0}}', en: 'v{{v0}}', fr: 'v{{v0}}' },
} satisfies CopyTexts;
