import { SHORTEST_REASON } from '@/rules/adminLimits';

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

  // Administrators review courses
  'courseDesk.entry': {
    sw: 'Kagua course na uondoe zisizofaa sokoni',
    en: 'Review courses and keep unsuitable ones from the market',
    fr: 'Examiner les cours et retirer ceux qui ne conviennent pas',
  },
  'courseDesk.intro': {
    sw: 'Kagua maudhui halisi ya course, isitishe wakati wa uchunguzi, itenge kwa hatari ya usalama, au iondoe baada ya uamuzi. Ukaguzi ni wa kusoma tu na unabaki kwenye audit.',
    en: 'Review the actual Course content, suspend it during investigation, quarantine it for safety risk, or remove it after a decision. Review is read-only and has an audit trail.',
    fr: 'Examinez le contenu réel du cours, suspendez-le pendant l’enquête, mettez-le en quarantaine en cas de risque, ou supprimez-le après décision. L’examen est en lecture seule et reste dans l’audit.',
  },
  'courseDesk.title': { sw: 'UKAGUZI WA COURSE', en: 'COURSE MODERATION', fr: 'MODÉRATION DES COURS' },
  'courseDesk.review': { sw: 'KAGUA', en: 'REVIEW COURSE', fr: 'EXAMINER LE COURS' },
  'courseDesk.decide': { sw: 'HATUA', en: 'TAKE ACTION', fr: 'AGIR' },
  'courseDesk.scan': { sw: 'AI RESCAN', en: 'AI RESCAN', fr: 'SCAN IA' },
  'courseDesk.scanAsked': {
    sw: 'Course imewekwa kwenye foleni ya moderation. Kama AI imezimwa, ukaguzi wa mtu bado unahitajika.',
    en: 'The course was added to the moderation queue. If AI is disabled, human review is still required.',
    fr: 'Le cours a été ajouté à la file de modération. Si l’IA est désactivée, un examen humain reste nécessaire.',
  },
  'courseDesk.reason': { sw: 'Sababu ya uamuzi', en: 'Moderation reason', fr: 'Motif de la décision' },
  'courseDesk.reasonForClear': {
    sw: 'HAKUNA TATIZO inaweza kutumia sababu ya kawaida.',
    en: 'NO ISSUE / CLEAR may use the default reason.',
    fr: 'AUCUN PROBLÈME peut utiliser le motif par défaut.',
  },
  'courseDesk.codeHelp': {
    sw: 'Inahitajika kutenga na kuondoa course.',
    en: 'Needed to quarantine and to remove a course.',
    fr: 'Nécessaire pour la quarantaine et la suppression.',
  },
  'courseDesk.decided': {
    sw: 'Uamuzi umehifadhiwa, na unafanya kazi sokoni tangu sasa.',
    en: 'The decision has been saved and holds on the market from now on.',
    fr: 'La décision est enregistrée et s’applique dès maintenant sur le marché.',
  },
  'courseDesk.reasonShort': {
    sw: `Andika sababu yenye angalau herufi ${SHORTEST_REASON.courses} kabla ya hatua hii.`,
    en: `Enter a reason with at least ${SHORTEST_REASON.courses} characters before this action.`,
    fr: `Indiquez un motif d’au moins ${SHORTEST_REASON.courses} caractères avant cette action.`,
  },
  'courseDesk.CLEAR': { sw: 'HAKUNA TATIZO', en: 'NO ISSUE / CLEAR', fr: 'AUCUN PROBLÈME' },
  'courseDesk.SUSPEND': { sw: 'SITISHA', en: 'SUSPEND', fr: 'SUSPENDRE' },
  'courseDesk.QUARANTINE': { sw: 'TENGA', en: 'QUARANTINE', fr: 'QUARANTAINE' },
  'courseDesk.REMOVE': { sw: 'ONDOA', en: 'REMOVE', fr: 'SUPPRIMER' },
  'courseDesk.verdict': {
    sw: 'UAMUZI BAADA YA UKAGUZI',
    en: 'DECISION AFTER REVIEW',
    fr: 'DÉCISION APRÈS EXAMEN',
  },
  'courseDesk.verdictHelp': {
    sw: 'Course inaweza kuwa live bila idhini ya awali. Chukua hatua pale ushahidi unapohitaji.',
    en: 'A course can be live without pre-approval. Use an action when the evidence requires intervention.',
    fr: 'Un cours peut être en ligne sans approbation préalable. Agissez lorsque les preuves l’exigent.',
  },
  'courseDesk.complaints': { sw: 'MALALAMIKO', en: 'COMPLAINTS', fr: 'RÉCLAMATIONS' },
  'courseDesk.purchases': {
    sw: 'Imenunuliwa mara {{count}}. Malalamiko: {{complaints}}.',
    en: 'Purchases: {{count}}. Complaints: {{complaints}}.',
    fr: 'Achats : {{count}}. Réclamations : {{complaints}}.',
  },
  'courseDesk.context': { sw: 'Ukaguzi', en: 'Review', fr: 'Examen' },
  'courseDesk.aiFlags': { sw: 'AI imeona', en: 'AI flags', fr: 'Alertes IA' },
  'courseDesk.play': { sw: 'CHEZA VIDEO', en: 'PLAY VIDEO', fr: 'LIRE LA VIDÉO' },
  'courseDesk.noVideo': { sw: 'Haina video', en: 'No video', fr: 'Sans vidéo' },
  'courseDesk.videoOnly': {
    sw: 'Somo hili halina notes, files wala quiz.',
    en: 'This lesson has no notes, files or quiz.',
    fr: 'Cette leçon n’a ni notes, ni fichiers, ni quiz.',
  },
  'courseDesk.noCourse': {
    sw: 'Hakuna course iliyochaguliwa',
    en: 'No course was chosen',
    fr: 'Aucun cours n’a été choisi',
  },
  'courseDesk.backToList': { sw: 'RUDI KWENYE COURSE', en: 'BACK TO THE COURSES', fr: 'RETOUR AUX COURS' },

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

  // Course player
  'courses.progressUnsent': {
    sw: 'Umemaliza somo hili. Maendeleo yako yanatumwa tena; baki kwenye ukurasa huu.',
    en: 'You have finished this lesson. Your progress is being sent again; stay on this page.',
    fr: 'Vous avez terminé cette leçon. Votre progression est renvoyée ; restez sur cette page.',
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
  'courses.video.notShownYet': {
    sw: 'Wanafunzi hawalioni somo hili mpaka lipate video.',
    en: 'Students do not see this lesson until it has a video.',
    fr: 'Les élèves ne voient pas cette leçon tant qu’elle n’a pas de vidéo.',
  },
  'courses.moduleLoss': {
    sw: 'Masomo yatakayofutwa nayo: {{v0}}. Wanafunzi wa course hii: {{v1}}.',
    en: 'Lessons deleted with it: {{v0}}. Students of this course: {{v1}}.',
    fr: 'Leçons supprimées avec lui : {{v0}}. Élèves de ce cours : {{v1}}.',
  },
  'courses.certificate.nameStays': {
    sw: 'Halibadiliki tena baadaye.',
    en: 'It cannot be changed later.',
    fr: 'Il ne pourra plus être modifié.',
  },
  'courses.video.types': {
    sw: 'Tumia video ya MP4, WEBM, MOV au M4V.',
    en: 'Use an MP4, WEBM, MOV or M4V video.',
    fr: 'Utilisez une vidéo MP4, WEBM, MOV ou M4V.',
  },
  'courses.video.unplayable': {
    sw: 'faili hili halichezeki kama video. Chagua lingine.',
    en: 'this file does not play as a video. Choose another one.',
    fr: 'ce fichier ne se lit pas comme une vidéo. Choisissez-en un autre.',
  },
  'courses.video.brokenOff': {
    sw: 'haikufika yote. Itume tena.',
    en: 'it did not arrive whole. Send it again.',
    fr: 'elle n’est pas arrivée en entier. Envoyez-la à nouveau.',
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
  'courses.titles.ownName': {
    sw: 'Andika jina linaloeleza maudhui badala ya "{{v0}}".',
    en: 'Write a name that tells the content in place of "{{v0}}".',
    fr: 'Écrivez un nom qui décrit le contenu à la place de « {{v0}} ».',
  },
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
