import type { CopyTexts } from '../copyCatalogue';

/** The health area. */
export const copy = {
  // Health service and summary
  'manual.fertileWindowStarts': {
    sw: 'Fertile window inaanza',
    en: 'Fertile window starts',
    fr: 'La période fertile commence',
  },
  'manual.ovulationApproaching': {
    sw: 'Ovulation inakaribia',
    en: 'Ovulation is approaching',
    fr: 'L’ovulation approche',
  },
  'manual.expectedPeriodApproaching': {
    sw: 'Period inayofuata inakaribia',
    en: 'Next period is approaching',
    fr: 'Les prochaines règles approchent',
  },
  'manual.pregnancyWeekReminder': {
    sw: 'Wiki ya ujauzito',
    en: 'Pregnancy week',
    fr: 'Semaine de grossesse',
  },
  'lit.5d3691d089': {
    sw: 'Andika tarehe kama 20/08/2026 au 2026-08-20.',
    en: 'Enter the date as 20/08/2026 or 2026-08-20.',
    fr: 'Saisissez la date sous la forme 20/08/2026 ou 2026-08-20.',
  },
  'deep.8b127d120a91': {
    sw: 'Taarifa za afya zimeshindwa kupakiwa.',
    en: 'Health information failed to load.',
    fr: 'Les informations de santé n’ont pas pu être chargées.',
  },
  'lit.4c38634341': {
    sw: 'Taarifa zimeshindwa kupakiwa.',
    en: 'Information failed to load.',
    fr: 'Les informations n’ont pas pu être chargées.',
  },

  'health.dateToCome': {
    sw: 'Tarehe ya period haiwezi kuwa ya mbele.',
    en: 'A period cannot have started in the future.',
    fr: 'Les règles ne peuvent pas avoir commencé un jour à venir.',
  },
  'health.heightOutOfRange': {
    sw: 'Urefu uwe kati ya cm 100 na 250.',
    en: 'The height must be between 100 and 250 cm.',
    fr: 'La taille doit être comprise entre 100 et 250 cm.',
  },
  'health.weightOutOfRange': {
    sw: 'Uzito uwe kati ya kg 20 na 400.',
    en: 'The weight must be between 20 and 400 kg.',
    fr: 'Le poids doit être compris entre 20 et 400 kg.',
  },

  // Health screen kit
  'deep.5e6ff5f89ec0': {
    sw: 'MAKTABA YA AFYA NA MAISHA',
    en: 'HEALTH & WELLNESS LIBRARY',
    fr: 'BIBLIOTHÈQUE SANTÉ ET BIEN-ÊTRE',
  },
  'lang.health.library.relatedBooks': {
    sw: 'Vitabu vinavyohusiana',
    en: 'Related books',
    fr: 'Livres associés',
  },
  'deep.19b5874a4641': {
    sw: 'Bidhaa za Uzito na Wellness',
    en: 'Weight & Wellness Products',
    fr: 'Produits poids et bien-être',
  },

  // Health home
  'lit.b522aad88d': {
    sw: 'FUTA REKODI ZANGU ZA AFYA',
    en: 'DELETE MY HEALTH RECORDS',
    fr: 'SUPPRIMER MES DONNÉES DE SANTÉ',
  },
  'manual.deleting': { sw: 'INAFUTA...', en: 'DELETING...', fr: 'SUPPRESSION...' },
  'lit.9275c6fd02': {
    sw: 'Historia ya mzunguko, ujauzito, uzito na reminders itafutwa. Hatua hii haiwezi kurudishwa.',
    en: 'Cycle, pregnancy, weight, and reminder history will be deleted. This cannot be undone.',
    fr: 'L’historique du cycle, de la grossesse, du poids et des rappels sera supprimé. Cette action est irréversible.',
  },
  'lit.c5b5c7a78c': {
    sw: 'Futa rekodi za AFYA YANGU?',
    en: 'Delete MY HEALTH records?',
    fr: 'Supprimer les données MA SANTÉ ?',
  },
  'lit.ffb6fcef79': { sw: 'FUTA', en: 'DELETE', fr: 'SUPPRIMER' },
  'health.recordsDeleted': {
    sw: 'Rekodi zako zote za afya zimefutwa.',
    en: 'All your health records are deleted.',
    fr: 'Toutes vos données de santé sont supprimées.',
  },
  'lit.3118ea6e93': { sw: 'Haijafutwa', en: 'Not deleted', fr: 'Non supprimé' },

  // Cycle tracker
  'lit.beadd95f32': { sw: 'PERIOD YANGU IMEANZA', en: 'MY PERIOD STARTED', fr: 'MES RÈGLES ONT COMMENCÉ' },
  'lit.919343fdbb': { sw: 'PERIOD YANGU IMEISHA', en: 'MY PERIOD ENDED', fr: 'MES RÈGLES SONT TERMINÉES' },
  'lit.7a5aa84ae2': { sw: 'Inaendelea', en: 'Ongoing', fr: 'En cours' },
  'lit.c95a8b94d3': { sw: 'Rekodi ya awali', en: 'Historical setup', fr: 'Saisie de l’historique' },
  'lit.cbb12fd5b1': { sw: 'Rekodi ya click moja', en: 'One-click record', fr: 'Relevé en un clic' },
  'lit.099b6c7443': { sw: 'ONGEZA KWENYE HISTORIA', en: 'ADD TO HISTORY', fr: 'AJOUTER À L’HISTORIQUE' },
  'lit.740e941f7b': { sw: 'HIFADHI TAREHE', en: 'SAVE DATE', fr: 'ENREGISTRER LA DATE' },
  'deep.20547b27dfb4': {
    sw: 'Rekodi ya leo ilikuwa imeshahifadhiwa; hakuna nakala ya pili iliyotengenezwa.',
    en: 'Today’s record was already saved; no duplicate was created.',
    fr: 'Le relevé du jour était déjà enregistré ; aucun doublon n’a été créé.',
  },
  'deep.4e65381e9176': {
    sw: 'Tarehe na muda wa leo vimehifadhiwa moja kwa moja.',
    en: 'Today’s date and time were saved automatically.',
    fr: 'La date et l’heure du jour ont été enregistrées automatiquement.',
  },
  'deep.cce519174810': { sw: 'Period imefungwa', en: 'Period saved', fr: 'Fin des règles enregistrée' },
  'manual.periodSaved': { sw: 'Period imehifadhiwa', en: 'Period saved', fr: 'Règles enregistrées' },
  'lit.51f85bb706': { sw: 'Haijahifadhiwa', en: 'Not saved', fr: 'Non enregistré' },
  'lit.480e1eb010': { sw: 'Tarehe si sahihi', en: 'Invalid date', fr: 'Date non valide' },
  'deep.6466c4dd119e': {
    sw: 'Tarehe ya kuanza period imeongezwa.',
    en: 'The period start date was added.',
    fr: 'La date de début des règles a été ajoutée.',
  },
  'lang.health.cycle.dateAlreadyRecorded': {
    sw: 'Tarehe hiyo tayari ilikuwa kwenye historia.',
    en: 'That date was already in the history.',
    fr: 'Cette date figurait déjà dans l’historique.',
  },

  'health.nearbyStart.title': {
    sw: 'Ni period nyingine?',
    en: 'Is this another period?',
    fr: 'Est-ce d’autres règles ?',
  },
  'health.nearbyStart.message': {
    sw: 'Tayari umeandika period iliyoanza {{v0}}. Ukiongeza iliyoanza {{v1}}, siku zako za rutuba zitahesabiwa upya.',
    en: 'You already recorded a period that began on {{v0}}. If you add one from {{v1}}, your fertile days will be recalculated.',
    fr: 'Vous avez déjà noté des règles commencées le {{v0}}. Si vous en ajoutez le {{v1}}, vos jours fertiles seront recalculés.',
  },
  'health.bleedingInPregnancy': {
    sw: 'Kutokwa na damu wakati wa ujauzito si period. Nenda kituo cha afya leo. Ikiwa ujauzito umeisha, sitisha kwanza PREGNANCY MODE kwenye MIMBA / DUE DATE.',
    en: 'Bleeding in a pregnancy is not a period. Go to a health facility today. If the pregnancy is over, stop PREGNANCY MODE first, under PREGNANCY / DUE DATE.',
    fr: 'Un saignement pendant une grossesse n’est pas des règles. Allez au centre de santé aujourd’hui. Si la grossesse est terminée, arrêtez d’abord le MODE GROSSESSE, sous GROSSESSE / DATE PRÉVUE.',
  },

  // Cycle calendar
  'health.estimatedUntil': { sw: '(hadi {{v0}})', en: '(until {{v0}})', fr: '(jusqu’au {{v0}})' },
  /** Of its columns, from Sunday on. The platform has no short Swahili names. */
  'health.weekdays': {
    sw: 'Jpl Jtt Jnn Jtn Alh Ijm Jms',
    en: 'Sun Mon Tue Wed Thu Fri Sat',
    fr: 'Dim Lun Mar Mer Jeu Ven Sam',
  },
  'health.periodEnded': { sw: 'Iliisha {{v0}}', en: 'Ended {{v0}}', fr: 'Terminées le {{v0}}' },
  'health.today': { sw: 'Leo', en: 'Today', fr: 'Aujourd’hui' },
  'lit.13389d945f': { sw: 'Mwezi ujao', en: 'Next month', fr: 'Mois suivant' },
  'lit.42b96dea9b': { sw: 'Mwezi uliopita', en: 'Previous month', fr: 'Mois précédent' },

  // Fertility hub
  'lit.cecb74383c': {
    sw: 'Reminder haijahifadhiwa',
    en: 'Reminder was not saved',
    fr: 'Le rappel n’a pas été enregistré',
  },

  // Pregnancy
  'res.67f171fb6555': {
    sw: 'Endelea na clinic check-up zako na muulize mtaalamu wa afya kuhusu dalili yoyote inayokusumbua.',
    en: 'Continue your clinic check-ups and ask a healthcare professional about any symptom that concerns you.',
    fr: 'Poursuivez vos visites à la clinique et interrogez un professionnel de santé sur tout symptôme qui vous inquiète.',
  },
  'res.840fce558f81': {
    sw: 'Jiandae kwa miadi ya mwisho ya ujauzito na fuata maelekezo ya mtaalamu wa afya anayekuhudumia.',
    en: 'Prepare for your final pregnancy appointments and follow the guidance of the healthcare professional caring for you.',
    fr: 'Préparez vos derniers rendez-vous de grossesse et suivez les conseils du professionnel de santé qui vous accompagne.',
  },
  'lit.6344f4a62f': {
    sw: 'KOKOTOA ESTIMATED DUE DATE',
    en: 'CALCULATE ESTIMATED DUE DATE',
    fr: 'CALCULER LA DATE PRÉVUE D’ACCOUCHEMENT',
  },
  'lit.5456f4b54e': {
    sw: 'SITISHA PREGNANCY MODE',
    en: 'STOP PREGNANCY MODE',
    fr: 'ARRÊTER LE MODE GROSSESSE',
  },
  'lit.8efd450157': { sw: 'SITISHA', en: 'PAUSE', fr: 'SUSPENDRE' },
  'lit.9fe9262221': {
    sw: 'Hii itaondoa makadirio ya ujauzito yanayotumika na reminders zake. Haitathibitisha hali yoyote ya kitabibu.',
    en: 'This will remove the active pregnancy estimate and its reminders. It will not confirm any medical condition.',
    fr: 'Cela supprimera l’estimation de grossesse active et ses rappels. Cela ne confirme aucun état de santé.',
  },
  'lit.6e439c8b2b': { sw: 'Haijasitishwa', en: 'Not paused', fr: 'Non suspendu' },

  // Weight and BMI
  'lang.health.bmi.firstUse': {
    sw: 'BMI — Matumizi ya Kwanza',
    en: 'BMI — First Use',
    fr: 'IMC — Première utilisation',
  },
  'res.150e355a45bb': { sw: 'Uzito wa leo', en: "Today's weight", fr: 'Poids du jour' },
  'lit.8f318bb7cb': { sw: 'Bado hakuna', en: 'None yet', fr: 'Aucun pour l’instant' },
  'lit.15da6d6e24': { sw: 'Uzito wako (kg)', en: 'Your weight (kg)', fr: 'Votre poids (kg)' },
  'lit.d0eab778fc': { sw: 'Uzito wa leo (kg)', en: "Today's weight (kg)", fr: 'Poids du jour (kg)' },
  'lit.508156a39b': { sw: 'HIFADHI', en: 'SAVE', fr: 'ENREGISTRER' },
  'lit.6c95c37337': { sw: 'KOKOTOA BMI', en: 'CALCULATE BMI', fr: 'CALCULER L’IMC' },
  'lit.f86ae5f0d0': { sw: 'HIFADHI UREFU', en: 'SAVE HEIGHT', fr: 'ENREGISTRER LA TAILLE' },
  'tpl.b5c003ac12': {
    sw: 'Lengo la mfumo: {{v0}}',
    en: 'System target: {{v0}}',
    fr: 'Objectif du système : {{v0}}',
  },
  'lit.f187a5ffc2': {
    sw: 'ONA PROGRESS NA MAELEZO',
    en: 'VIEW PROGRESS AND DETAILS',
    fr: 'VOIR LES PROGRÈS ET LES DÉTAILS',
  },
  'lit.f7ecc9a847': {
    sw: 'FICHA PROGRESS NA MAELEZO',
    en: 'HIDE PROGRESS AND DETAILS',
    fr: 'MASQUER LES PROGRÈS ET LES DÉTAILS',
  },
  'lit.65d3186246': {
    sw: 'Andika urefu kati ya cm 100 na 250.',
    en: 'Enter a height between 100 and 250 cm.',
    fr: 'Saisissez une taille entre 100 et 250 cm.',
  },
  'lit.9509baa7e8': { sw: 'Urefu si sahihi', en: 'Invalid height', fr: 'Taille non valide' },
  'lit.185424d3d3': {
    sw: 'Andika uzito kati ya kg 20 na 400.',
    en: 'Enter a weight between 20 and 400 kg.',
    fr: 'Saisissez un poids entre 20 et 400 kg.',
  },
  'lit.2decb2c736': { sw: 'Uzito si sahihi', en: 'Invalid weight', fr: 'Poids non valide' },
  'lang.health.bmi.progressUpdated': {
    sw: 'BMI na progress yako vimesasishwa.',
    en: 'Your BMI and progress have been updated.',
    fr: 'Votre IMC et vos progrès ont été mis à jour.',
  },
  'lit.a88a10163a': { sw: 'Uzito umehifadhiwa', en: 'Weight saved', fr: 'Poids enregistré' },
  'res.38c4f9b52a20': {
    sw: 'Rekodi hii ya leo ilikuwa imeshahifadhiwa.',
    en: 'The same record for today had already been saved.',
    fr: 'Le même relevé du jour était déjà enregistré.',
  },
  'lit.8963aa27a8': { sw: 'Urefu umesasishwa', en: 'Height updated', fr: 'Taille mise à jour' },
  'lit.9267e9f4c3': {
    sw: 'BMI yako imekokotolewa upya kwa urefu mpya. Rekodi zako za uzito hazijafutwa.',
    en: 'Your BMI was recalculated using the new height. Your weight records were not deleted.',
    fr: 'Votre IMC a été recalculé avec la nouvelle taille. Vos relevés de poids n’ont pas été supprimés.',
  },
  'lit.ce97342871': {
    sw: 'Urefu haujabadilishwa',
    en: 'Height was not changed',
    fr: 'La taille n’a pas été modifiée',
  },
  'lit.ff0fae4a96': { sw: 'ONGEZA UZITO', en: 'GAIN WEIGHT', fr: 'PRENDRE DU POIDS' },
  'res.84ff71c68817': {
    sw: 'Kwa urefu wako, ongeza takriban kg {{v0}} kufikia mwisho wa chini wa kiwango hiki cha BMI.',
    en: 'For your height, gain about {{v0}} kg to reach the lower end of this BMI range.',
    fr: 'Pour votre taille, prenez environ {{v0}} kg pour atteindre le bas de cette plage d’IMC.',
  },
  'res.c41a8a05a77f': {
    sw: 'Endelea kufuatilia uzito wako mara kwa mara.',
    en: 'Continue monitoring your weight regularly.',
    fr: 'Continuez à surveiller votre poids régulièrement.',
  },
  'lit.7b00c28799': { sw: 'PUNGUZA UZITO', en: 'LOSE WEIGHT', fr: 'PERDRE DU POIDS' },
  'res.7d10749c768b': {
    sw: 'Kwa urefu wako, punguza takriban kg {{v0}} kufikia mwisho wa juu wa kiwango hiki cha BMI.',
    en: 'For your height, lose about {{v0}} kg to reach the upper end of this BMI range.',
    fr: 'Pour votre taille, perdez environ {{v0}} kg pour atteindre le haut de cette plage d’IMC.',
  },
  'lit.74802703a2': { sw: 'DUMISHA UZITO', en: 'MAINTAIN WEIGHT', fr: 'MAINTENIR LE POIDS' },
  'res.cd72e1337b3a': {
    sw: 'Uzito wako uko ndani ya kiwango hiki cha BMI. Endelea na utaratibu wako wa sasa.',
    en: 'Your weight is within this BMI range. Continue maintaining your current routine.',
    fr: 'Votre poids est dans cette plage d’IMC. Continuez vos habitudes actuelles.',
  },

  // Health library
  'deep.fcb0a1bd53da': {
    sw: 'Maktaba imeshindwa kupakiwa.',
    en: 'Library failed to load.',
    fr: 'La bibliothèque n’a pas pu être chargée.',
  },
  'lang.health.library.availableBooks': {
    sw: 'Vitabu vilivyopo',
    en: 'Available books',
    fr: 'Livres disponibles',
  },
  'lang.health.library.topicResults': {
    sw: 'Matokeo ya mada',
    en: 'Topic results',
    fr: 'Résultats du thème',
  },

  // Contact a doctor
  'lit.96d9cfd7aa': { sw: 'TUMA UJUMBE', en: 'SEND MESSAGE', fr: 'ENVOYER LE MESSAGE' },
  'manual.sending': { sw: 'INATUMA...', en: 'SENDING...', fr: 'ENVOI...' },
  'lit.f1a4e084d6': { sw: 'Ujumbe haujatumwa', en: 'Message not sent', fr: 'Message non envoyé' },

  // On-device health preview
  'final.975d4ef639c4': { sw: 'Afya ya Uzazi', en: 'Reproductive Health', fr: 'Santé reproductive' },
  'final.a40ceb52bdcb': { sw: 'Uzito', en: 'Weight', fr: 'Poids' },
  'final.5f1364479a5c': { sw: 'Afya ya Mwanamke', en: "Women's Health", fr: 'Santé de la femme' },
  'final.a145fc53e1f2': { sw: 'Afya ya Mwanaume', en: "Men's Health", fr: 'Santé de l’homme' },
  'final.46818007e0e6': { sw: 'Lishe', en: 'Nutrition', fr: 'Nutrition' },
  'final.1f0d9a4a9e42': { sw: 'Tiba Asilia', en: 'Natural Remedies', fr: 'Remèdes naturels' },
  'final.861757ec2cd7': {
    sw: 'Ndoa & Mahusiano',
    en: 'Marriage & Relationships',
    fr: 'Mariage et relations',
  },
  'lit.e6672731cd': { sw: 'Wellness ya Kila Siku', en: 'Daily Wellness', fr: 'Bien-être au quotidien' },
  'deep.08b462022591': {
    sw: 'Ingia kwenye akaunti kutumia preview ya AFYA YANGU.',
    en: 'Sign in to use the MY HEALTH preview.',
    fr: 'Connectez-vous pour utiliser l’aperçu MA SANTÉ.',
  },
  'deep.5337cbc0a8d4': {
    sw: 'Tarehe ya period si sahihi.',
    en: 'Period date is invalid.',
    fr: 'La date des règles n’est pas valide.',
  },
  'deep.addbc219ebba': {
    sw: 'Chagua tarehe ndani ya miaka miwili iliyopita.',
    en: 'Choose a date within the last two years.',
    fr: 'Choisissez une date dans les deux dernières années.',
  },
} satisfies CopyTexts;
