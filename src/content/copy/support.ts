import type { CopyTexts } from '../copyCatalogue';

/** Help centre, support cases, the assistant and account recovery. */
export const copy = {
  'manual.aiLabel': { sw: 'AI:', en: 'AI:', fr: 'IA :' },

  // Support case service
  'lit.e0c6806e2e': { sw: 'MSAADA WA DAKTARI', en: 'DOCTOR HELP', fr: 'AIDE MÉDICALE' },
  'deep.0a96251b71a5': {
    sw: 'Screenshot haijapatikana kwenye simu.',
    en: 'Screenshot was not found on the phone.',
    fr: 'La capture d’écran est introuvable sur le téléphone.',
  },

  // Support case conversation
  'lit.5254ebd203': {
    sw: 'Imeshindikana kufungua attachment.',
    en: 'Could not open the attachment.',
    fr: 'Impossible d’ouvrir la pièce jointe.',
  },
  'lang.help.center': { sw: 'Kituo cha Msaada', en: 'Help Center', fr: 'Centre d’aide' },
  'lit.37f67c6f43': { sw: 'Help Center ya Daktari', en: 'Doctor Help Center', fr: 'Centre d’aide médicale' },
  'lit.94377b9978': {
    sw: 'Mazungumzo haya hayapatikani kwenye sehemu hii.',
    en: 'This conversation is not available in this section.',
    fr: 'Cette conversation n’est pas disponible dans cette section.',
  },
  'deep.f5e6dae14723': {
    sw: 'Imeshindikana kufungua case.',
    en: 'Could not load the case.',
    fr: 'Impossible de charger le dossier.',
  },
  'lit.455825cd07': { sw: 'Msaada wa Daktari ·', en: 'Doctor Help ·', fr: 'Aide médicale ·' },
  'lit.b5ac0ff7cd': {
    sw: 'End support session',
    en: 'End support session',
    fr: 'Terminer la session de support',
  },
  'lit.2c1a2b79b7': { sw: 'Document ya support', en: 'Support document', fr: 'Document pour le support' },
  'lit.40b2b04d97': {
    sw: 'Ujumbe wako unaonekana kwa Help Center ya Daktari.',
    en: 'Your message is visible to the Doctor Help Center.',
    fr: 'Votre message est visible par le Centre d’aide médicale.',
  },
  'deep.9521bc08a607': { sw: 'Imeshindikana kutuma.', en: 'Could not send.', fr: 'Envoi impossible.' },
  'lit.e370a3470f': { sw: 'Ujumbe', en: 'Message', fr: 'Message' },
  'lit.76f8d37b94': {
    sw: 'Attachment ya Support',
    en: 'Support Attachment',
    fr: 'Pièce jointe pour le support',
  },
  'deep.7b73ad544df0': { sw: 'Picha ya support.', en: 'Support image.', fr: 'Image pour le support.' },
  'deep.edbd92f16c69': {
    sw: 'Imeshindikana kutuma picha. Picha imebaki kwenye preview ili ujaribu tena.',
    en: 'Could not send the image. The image remains in the preview so you can try again.',
    fr: 'Impossible d’envoyer l’image. Elle reste dans l’aperçu pour que vous puissiez réessayer.',
  },
  'lit.9b00b2bb44': {
    sw: 'Document ya support imepakiwa.',
    en: 'Support document uploaded.',
    fr: 'Document pour le support envoyé.',
  },
  'lit.04761bb6c0': {
    sw: 'End Support Session',
    en: 'End Support Session',
    fr: 'Terminer la session de support',
  },
  'lit.64f0631d3f': {
    sw: 'Ticket hii itafungwa na mtumiaji hataweza kutuma ujumbe zaidi. Uendelee?',
    en: 'This ticket will be closed and the user will not be able to send more messages. Continue?',
    fr: 'Ce ticket sera fermé et l’utilisateur ne pourra plus envoyer de messages. Continuer ?',
  },
  'lit.fb2e788b67': { sw: 'End Session', en: 'End Session', fr: 'Terminer la session' },
  'lit.4013d7c2fa': {
    sw: 'Ticket ya support imefungwa kwa usalama.',
    en: 'The support ticket was closed securely.',
    fr: 'Le ticket de support a été fermé en toute sécurité.',
  },
  'lit.8c5e8ddcb1': { sw: 'Session imefungwa', en: 'Session closed', fr: 'Session fermée' },
  'lit.fe655aa514': {
    sw: 'Session haijafungwa',
    en: 'Session was not closed',
    fr: 'La session n’a pas été fermée',
  },
  'res.5618077e056c': {
    sw: 'Imeshindikana kufunga ticket ya support.',
    en: 'Could not close the support ticket.',
    fr: 'Impossible de fermer le ticket de support.',
  },

  // Help centre and AI hand-off
  'lit.73d5480ed6': { sw: 'Malipo', en: 'Payments', fr: 'Paiements' },
  'lit.8794b54272': { sw: 'Kuingia / Akaunti', en: 'Sign-in / Account', fr: 'Connexion / Compte' },
  'lit.d15ae68ca7': { sw: 'Muamala / Dispute', en: 'Transaction / Dispute', fr: 'Transaction / Litige' },
  'lit.43697195a5': { sw: 'Muuzaji / Duka', en: 'Seller / Shop', fr: 'Vendeur / Boutique' },
  'lit.3d1511ae9a': { sw: 'BIDHAA YA KIDIGITALI', en: 'DIGITAL PRODUCT', fr: 'PRODUIT NUMÉRIQUE' },
  'lit.728885220e': { sw: 'Utapeli / Matumizi Mabaya', en: 'Fraud / Abuse', fr: 'Fraude / Abus' },
  'lit.4dece50b69': { sw: 'Msaada Mwingine', en: 'Other Support', fr: 'Autre assistance' },
  'lit.4985e3d009': {
    sw: 'Fungua kuona maelezo ya ombi.',
    en: 'Open to view request details.',
    fr: 'Ouvrez pour voir les détails de la demande.',
  },
  'deep.5e04d247efe2': { sw: 'INAENDELEA', en: 'IN PROGRESS', fr: 'EN COURS' },
  'deep.ac2350d1b7b5': { sw: 'IMEFUNGWA', en: 'CLOSED', fr: 'FERMÉ' },
  'manual.new': { sw: 'MPYA', en: 'NEW', fr: 'NOUVEAU' },
  'deep.a0c799416dbf': {
    sw: 'Screenshot haijatumwa.',
    en: 'Screenshot was not sent.',
    fr: 'La capture d’écran n’a pas été envoyée.',
  },
  'lit.400c4efc5f': {
    sw: 'Screenshot ya tatizo.',
    en: 'Screenshot of the issue.',
    fr: 'Capture d’écran du problème.',
  },
  'deep.80410961eba2': {
    sw: 'Imeshindikana kupakia maombi yako.',
    en: 'Could not load your applications.',
    fr: 'Impossible de charger vos demandes.',
  },
  'lit.60c152d92d': { sw: 'Screenshot', en: 'Screenshot', fr: 'Capture d’écran' },
  'lit.db512cf157': {
    sw: 'Chagua file la picha pekee.',
    en: 'Choose an image file only.',
    fr: 'Choisissez uniquement un fichier image.',
  },
  'lit.c097f66f3d': {
    sw: 'Picha ni kubwa sana. Tumia picha isiyozidi 30MB.',
    en: 'The image is too large. Use an image no larger than 30MB.',
    fr: 'L’image est trop volumineuse. Utilisez une image de 30 Mo au maximum.',
  },
  'res.238e666e19b4': {
    sw: 'Imeshindikana kuchagua picha.',
    en: 'Could not select the image.',
    fr: 'Impossible de sélectionner l’image.',
  },
  'lit.97f50eed06': {
    sw: 'Eleza changamoto unayokutana nayo.',
    en: 'Describe the challenge you are experiencing.',
    fr: 'Décrivez la difficulté que vous rencontrez.',
  },
  'lit.2357127ec4': { sw: 'Imeshindikana', en: 'Failed', fr: 'Échec' },
  'lit.791990826b': {
    sw: 'Screenshot haijatumwa',
    en: 'Screenshot not sent',
    fr: 'Capture d’écran non envoyée',
  },
  'tpl.c6440d76db': {
    sw: 'Ticket: {{v0}}\n{{v1}}\n\nScreenshot bado ipo hapa. Bonyeza Tuma Ombi tena kujaribu bila kutengeneza ticket nyingine.',
    en: 'Ticket: {{v0}}\n{{v1}}\n\nThe screenshot is still here. Tap Submit Request again to retry without creating another ticket.',
    fr: 'Ticket : {{v0}}\n{{v1}}\n\nLa capture d’écran est toujours là. Touchez à nouveau Envoyer la demande pour réessayer sans créer un autre ticket.',
  },

  // AI support assistant
  'deep.25c1678c6a7d': {
    sw: 'Nataka kuongea na support',
    en: 'I want to speak with support',
    fr: 'Je veux parler au support',
  },
  'deep.d89b67a020f6': {
    sw: 'Mteja ameomba kuongea na support agent kupitia VUMARO Assistant.',
    en: 'The customer asked to speak with a support agent through VUMARO Assistant.',
    fr: 'Le client a demandé à parler à un agent du support via l’assistant VUMARO.',
  },

  // Public support before sign-in
  'manual.supportForgotPin': { sw: 'Nimesahau PIN', en: 'I forgot my PIN', fr: 'J’ai oublié mon code PIN' },
  'manual.supportPinLocked': { sw: 'PIN imefungwa', en: 'PIN is locked', fr: 'Le code PIN est bloqué' },
  'manual.supportCannotLogin': {
    sw: 'Nimeshindwa kuingia',
    en: 'I cannot sign in',
    fr: 'Je n’arrive pas à me connecter',
  },
  'manual.supportNumberBlocked': {
    sw: 'Namba imezuiwa',
    en: 'Phone number is blocked',
    fr: 'Le numéro de téléphone est bloqué',
  },
  'manual.supportAppNotOpening': {
    sw: 'App haifunguki',
    en: 'App will not open',
    fr: 'L’application ne s’ouvre pas',
  },
  'manual.supportNoNumbers': {
    sw: 'Sina access na namba zangu',
    en: 'I no longer have access to my phone numbers',
    fr: 'Je n’ai plus accès à mes numéros de téléphone',
  },
  'manual.supportOther': { sw: 'Tatizo jingine', en: 'Other issue', fr: 'Autre problème' },
  'lit.0d6a137530': {
    sw: 'Picha uliyochagua haijasomeka. Chagua picha nyingine.',
    en: 'The selected image could not be read. Choose another image.',
    fr: 'L’image choisie n’a pas pu être lue. Choisissez une autre image.',
  },
  'lit.25b0976f59': {
    sw: 'Tumia screenshot isiyozidi 30MB.',
    en: 'Use a screenshot no larger than 30MB.',
    fr: 'Utilisez une capture d’écran de 30 Mo au maximum.',
  },
  'lit.c98c8b21bf': {
    sw: 'Picha ni kubwa sana',
    en: 'Image is too large',
    fr: 'L’image est trop volumineuse',
  },
  'deep.8a46f1236487': {
    sw: 'Imeshindikana kufungua picha. Jaribu tena.',
    en: 'Could not open the image. Try again.',
    fr: 'Impossible d’ouvrir l’image. Réessayez.',
  },
  'lit.f900221769': {
    sw: 'Andika namba ya Tanzania yenye tarakimu 9 baada ya +255.',
    en: 'Enter a Tanzanian number with 9 digits after +255.',
    fr: 'Saisissez un numéro tanzanien avec 9 chiffres après +255.',
  },
  'support.phoneNeeded': {
    sw: 'Andika namba sahihi ya simu. Nje ya Tanzania, anza na code ya nchi, mfano +254.',
    en: 'Enter a valid phone number. Outside Tanzania, start with your country code, such as +254.',
    fr: 'Saisissez un numéro de téléphone valide. Hors de Tanzanie, commencez par l’indicatif du pays, par exemple +254.',
  },
  'lit.c840c6b601': {
    sw: 'Eleza tatizo lako vizuri.',
    en: 'Describe your issue clearly.',
    fr: 'Décrivez clairement votre problème.',
  },
  'lit.b49e4e74c9': { sw: 'Jina linahitajika', en: 'Name is required', fr: 'Le nom est obligatoire' },
  'lit.e3b3d5fd6e': {
    sw: 'Andika jina kamili kwa ajili ya uhakiki wa utambulisho.',
    en: 'Enter the full name for identity review.',
    fr: 'Saisissez le nom complet pour la vérification d’identité.',
  },
  'lit.2fb969dc8f': { sw: 'Namba mpya', en: 'New number', fr: 'Nouveau numéro' },
  'lit.d08d358833': {
    sw: 'Andika namba mpya tofauti utakayotumia kuingia baada ya recovery.',
    en: 'Enter a different new number you will use to sign in after recovery.',
    fr: 'Saisissez un nouveau numéro différent que vous utiliserez pour vous connecter après la récupération.',
  },
  'support.numberKept': {
    sw: 'Hii ndiyo namba ya zamani. Kama bado unayo, chagua “Nimesahau PIN”. Kama huna, andika namba nyingine.',
    en: 'This is the old number. If you still have it, choose “I forgot my PIN”. If not, enter another one.',
    fr: 'C’est l’ancien numéro. Si vous l’avez encore, choisissez « J’ai oublié mon code PIN ». Sinon, saisissez-en un autre.',
  },
  'lit.444db7be06': {
    sw: 'Namba ya pili ya zamani si sahihi.',
    en: 'The old secondary number is invalid.',
    fr: 'L’ancien numéro secondaire n’est pas valide.',
  },
  'lit.f02158a0e5': {
    sw: 'Ondoa taarifa za siri',
    en: 'Remove sensitive information',
    fr: 'Retirez les informations sensibles',
  },
  'lit.f9cc18db53': {
    sw: 'Usiweke PIN, nenosiri, SIM PIN au PIN ya malipo kwenye ujumbe wa support.',
    en: 'Do not include your PIN, password, SIM PIN, or payment PIN in support messages.',
    fr: 'N’indiquez jamais votre code PIN, mot de passe, PIN de la SIM ou PIN de paiement dans les messages au support.',
  },
  'res.2de70d147958': {
    sw: 'Server haijatoa ruhusa ya upload. Jaribu tena.',
    en: 'The server did not grant upload permission. Try again.',
    fr: 'Le serveur n’a pas autorisé l’envoi du fichier. Réessayez.',
  },
  'tpl.90eaea46d4': {
    sw: 'Ticket {{v0}} imepokelewa, lakini screenshot haijatumwa. {{v1}}\n\nScreenshot bado ipo hapa. Bonyeza kitufe tena kujaribu upload bila kutengeneza ticket nyingine.',
    en: 'Ticket {{v0}} was received, but the screenshot was not sent. {{v1}}\n\nThe screenshot is still here. Tap the button again to retry the upload without creating another ticket.',
    fr: 'Le ticket {{v0}} a été reçu, mais la capture d’écran n’a pas été envoyée. {{v1}}\n\nLa capture d’écran est toujours là. Touchez à nouveau le bouton pour réessayer l’envoi sans créer un autre ticket.',
  },
  'deep.cc20461273b6': {
    sw: 'Ujumbe haujatumwa. Jaribu tena.',
    en: 'Message was not sent. Try again.',
    fr: 'Le message n’a pas été envoyé. Réessayez.',
  },

  // Account recovery completion
  'lit.598be4f2ae': {
    sw: 'Andika namba sahihi ya ticket, kwa mfano VMR-123456.',
    en: 'Enter a valid ticket number, for example VMR-123456.',
    fr: 'Saisissez un numéro de ticket valide, par exemple VMR-123456.',
  },
  'lit.a7677e84b6': { sw: 'Tiketi', en: 'Tiketi', fr: 'Ticket' },
  'lit.944befca9f': {
    sw: 'PIN mpya na uthibitisho wake hazifanani.',
    en: 'The new PIN and its confirmation do not match.',
    fr: 'Le nouveau code PIN et sa confirmation ne correspondent pas.',
  },
  'lit.3c1db47380': { sw: 'Recovery imekamilika', en: 'Recovery completed', fr: 'Récupération terminée' },
  'lit.3ea9ab19cd': { sw: 'RUDI KWENYE LOGIN', en: 'RETURN TO LOGIN', fr: 'RETOUR À LA CONNEXION' },
  'deep.0a5c728c96c8': {
    sw: 'Admin bado hajaidhinisha recovery au taarifa hazilingani.',
    en: 'Admin has not approved recovery yet or the information does not match.',
    fr: 'L’administrateur n’a pas encore approuvé la récupération ou les informations ne correspondent pas.',
  },
  'lit.bd9f902448': {
    sw: 'Recovery haijakamilika',
    en: 'Recovery is incomplete',
    fr: 'La récupération n’est pas terminée',
  },

  // Pre-login support inbox
  'lit.66aabd91fc': { sw: 'MPYA', en: 'NEW', fr: 'NOUVEAU' },
  'lit.8af0b6d82d': { sw: 'INAHITAJI UANGALIZI', en: 'NEED ATTENTION', fr: 'ATTENTION REQUISE' },
  'lit.bf81443bfc': { sw: 'INAENDELEA', en: 'IN PROGRESS', fr: 'EN COURS' },
  'lit.2497e29ef1': { sw: 'IMETATULIWA', en: 'RESOLVED', fr: 'RÉSOLU' },
  'deep.a1cac71497bd': { sw: 'Inaendelea', en: 'In progress', fr: 'En cours' },
  'deep.ec089d74909c': { sw: 'Imefungwa', en: 'Closed', fr: 'Fermé' },
  'lit.5f85f36fd7': { sw: 'Fungua foleni husika', en: 'Open exact queue', fr: 'Ouvrir la file exacte' },
  'lit.4330faa8e3': { sw: 'SASISHA ORODHA', en: 'REFRESH LIST', fr: 'ACTUALISER LA LISTE' },
  'lit.509d71ade8': {
    sw: 'Malalamiko Kabla ya Kuingia',
    en: 'Pre-login Complaints',
    fr: 'Réclamations avant connexion',
  },
  'lit.1d8a49feff': { sw: 'Inahitaji Uangalizi', en: 'Need Attention', fr: 'Attention requise' },
  'lit.685becd8e3': {
    sw: 'ONYESHA MALALAMIKO ZAIDI',
    en: 'LOAD MORE COMPLAINTS',
    fr: 'CHARGER PLUS DE RÉCLAMATIONS',
  },
  'lit.a7978a457f': {
    sw: 'Hakuna case kwenye foleni hii.',
    en: 'No cases in this queue.',
    fr: 'Aucun dossier dans cette file.',
  },
  'lit.21b3708ac8': { sw: 'KAWAIDA', en: 'NORMAL', fr: 'NORMAL' },
  'lit.f953a0448b': { sw: 'AI ASSISTED', en: 'AI ASSISTED', fr: 'ASSISTÉ PAR IA' },
  'lit.b2a3e9fa0d': { sw: 'SCREENSHOT', en: 'SCREENSHOT', fr: 'CAPTURE D’ÉCRAN' },
  'deep.899513783605': {
    sw: 'Imeshindikana kusoma malalamiko.',
    en: 'Could not read complaints.',
    fr: 'Impossible de lire les réclamations.',
  },
  'lit.f32d5a3b17': { sw: 'Msaada', en: 'Help', fr: 'Aide' },
  'deep.778a5984d0ae': {
    sw: 'Malalamiko zaidi yameshindwa kupakiwa.',
    en: 'More complaints failed to load.',
    fr: 'Impossible de charger plus de réclamations.',
  },

  // Pre-login support case detail
  'lit.a1cac71497': { sw: 'Inaendelea', en: 'In progress', fr: 'En cours' },
  'lit.d71f9ebe61': { sw: 'Imejibiwa', en: 'Answered', fr: 'Répondu' },
  'lit.ec089d7490': { sw: 'Imefungwa', en: 'Closed', fr: 'Fermé' },
  'deep.a08d0b96359b': {
    sw: 'Malalamiko hayakuweza kusomwa.',
    en: 'Complaints could not be read.',
    fr: 'Les réclamations n’ont pas pu être lues.',
  },
  'lit.11797b4a55': { sw: 'Malalamiko', en: 'Complaints', fr: 'Réclamations' },
  'lit.17b08c3aca': {
    sw: 'Ticket ID haijapatikana. Rudi kwenye orodha ya malalamiko.',
    en: 'Ticket ID was not found. Return to the complaints list.',
    fr: 'L’ID du ticket est introuvable. Revenez à la liste des réclamations.',
  },
  'lit.ad78a43639': {
    sw: 'Lalamiko halijapatikana.',
    en: 'Complaint not found.',
    fr: 'Réclamation introuvable.',
  },
  'tpl.a6428ebafc': { sw: '{{v0}} • {{v1}}', en: '{{v0}} • {{v1}}', fr: '{{v0}} • {{v1}}' },
  'lit.0388293089': { sw: 'UREJESHAJI WA AKAUNTI', en: 'ACCOUNT RECOVERY', fr: 'RÉCUPÉRATION DE COMPTE' },
  'lit.c7b2281134': {
    sw: 'Uhakiki wa utambulisho na uamuzi wa recovery',
    en: 'Identity review and recovery decision',
    fr: 'Vérification d’identité et décision de récupération',
  },
  'lit.5f1bb81448': { sw: 'PIN RECOVERY', en: 'PIN RECOVERY', fr: 'RÉCUPÉRATION DU CODE PIN' },
  'lit.f14e36d1aa': {
    sw: 'Kutoa / kubadilisha Start Key',
    en: 'Start Key issue / rotate workflow',
    fr: 'Émission / renouvellement de la Start Key',
  },
  'lit.1fd2901492': {
    sw: 'Hakuna screenshot iliyopakiwa',
    en: 'No screenshot uploaded',
    fr: 'Aucune capture d’écran envoyée',
  },
  'lit.4fe157fa10': { sw: 'Screenshot ipo', en: 'Screenshot available', fr: 'Capture d’écran disponible' },
  'lit.b8aca65ca4': { sw: 'VIAMBATISHO', en: 'ATTACHMENTS', fr: 'PIÈCES JOINTES' },
  'lit.9b5fbfde78': {
    sw: 'Status na notes za ndani za support',
    en: 'Status and internal support notes',
    fr: 'Statut et notes internes du support',
  },
  'final.3425d1086921': { sw: 'Sababu:', en: 'Reason:', fr: 'Motif :' },
  'final.9be826a28dc4': { sw: 'Status zilizokaguliwa:', en: 'Statuses:', fr: 'Statuts :' },
  'lit.3da2e3fa16': { sw: 'AI Assisted Handoff', en: 'AI Assisted Handoff', fr: 'Transfert assisté par IA' },
  'lit.497a1bac65': { sw: 'tools ·', en: 'tools ·', fr: 'outils ·' },
  'lit.72e4f263d2': {
    sw: 'AI Assistant ame-escalate case hii kwa human support.',
    en: 'AI Assistant escalated this case to human support.',
    fr: 'L’assistant IA a transmis ce dossier à un agent du support.',
  },
  'lit.7c05cb9619': { sw: 'AI work:', en: 'AI work:', fr: 'Travail de l’IA :' },
  'lit.d8c64aa087': { sw: 'turns ·', en: 'turns ·', fr: 'échanges ·' },
  'lit.da87cec77d': { sw: 'verified lookups', en: 'verified lookups', fr: 'recherches vérifiées' },
  'lit.507c4c3b43': { sw: 'Namba ya ticket', en: 'Ticket number', fr: 'Numéro du ticket' },
  'lit.9511a0029d': { sw: 'Namba ya Simu', en: 'Phone Number', fr: 'Numéro de téléphone' },
  'deep.f555f70e0ad2': { sw: 'Jina halijawekwa', en: 'No name provided', fr: 'Aucun nom fourni' },
  'lit.60d31705c7': { sw: 'Jina', en: 'Name', fr: 'Nom' },
  'lit.82589dcb4d': { sw: 'Tatizo', en: 'Issue', fr: 'Problème' },
  'lit.d829fa2c1a': { sw: 'Tarehe', en: 'Date', fr: 'Date' },
  'lit.bae7d5be70': { sw: 'Status', en: 'Status', fr: 'Statut' },
  'lit.a1242712c4': { sw: 'Status ilibadilishwa', en: 'Status changed', fr: 'Statut modifié' },
  'lit.5bfc82667a': { sw: 'Ilifungwa', en: 'Closed', fr: 'Fermé le' },
  'lit.40bdd5abe2': { sw: 'Ilifungwa na', en: 'Ilifungwa and', fr: 'Fermé par' },
  'lit.e7e3343f66': { sw: 'Hali ya recovery', en: 'Recovery state', fr: 'État de la récupération' },
  'lit.07d6a96550': {
    sw: 'Namba kuu ya zamani',
    en: 'Previous primary number',
    fr: 'Ancien numéro principal',
  },
  'deep.49a875428b2e': { sw: 'Hakuna', en: 'None', fr: 'Aucun' },
  'lit.e48522b83c': {
    sw: 'Namba ya pili ya zamani',
    en: 'Previous secondary number',
    fr: 'Ancien numéro secondaire',
  },
  'lit.0e76292794': { sw: 'picha', en: 'photo', fr: 'photo' },
  'lit.315b39a0fc': { sw: 'KB', en: 'KB', fr: 'Ko' },
  'lit.4dd574d397': { sw: 'FUNGUA', en: 'OPEN', fr: 'OUVRIR' },
  'lit.9f994067f8': { sw: 'Hakuna screenshot.', en: 'No screenshot.', fr: 'Aucune capture d’écran.' },
  'lit.e60bf3120b': {
    sw: 'Upload ya screenshot haijakamilika.',
    en: 'Screenshot upload is incomplete.',
    fr: 'L’envoi de la capture d’écran n’est pas terminé.',
  },
  'lit.323c9b64eb': {
    sw: 'Screenshot haijapatikana au link imeisha muda. Refresh ukurasa.',
    en: 'Screenshot not found or the link has expired. Refresh the page.',
    fr: 'Capture d’écran introuvable ou lien expiré. Actualisez la page.',
  },
  'lit.89191b450e': {
    sw: 'Imeshindikana kufungua screenshot.',
    en: 'Could not open the screenshot.',
    fr: 'Impossible d’ouvrir la capture d’écran.',
  },
  'lit.28ef706e4c': { sw: 'FUNGA TICKET', en: 'CLOSE TICKET', fr: 'FERMER LE TICKET' },
  'lit.38ce7b66fd': {
    sw: 'Ukishaifunga, status na notes haziwezi kubadilishwa tena.',
    en: 'After closing it, the status and notes can no longer be edited.',
    fr: 'Après la fermeture, le statut et les notes ne peuvent plus être modifiés.',
  },
  'lit.573df60d30': { sw: 'Funga ticket?', en: 'Close ticket?', fr: 'Fermer le ticket ?' },
  'lit.b0a659fb2b': {
    sw: 'Ticket hii ni ya kusoma tu. Status na notes haziwezi kubadilishwa tena.',
    en: 'This ticket is read-only. Status and notes can no longer be edited.',
    fr: 'Ce ticket est en lecture seule. Le statut et les notes ne peuvent plus être modifiés.',
  },
  'lit.e173877b3e': { sw: 'TICKET IMEFUNGWA', en: 'TICKET CLOSED', fr: 'TICKET FERMÉ' },
  'lit.10f35af614': { sw: 'Notes za Support', en: 'Support Notes', fr: 'Notes du support' },
  'lit.df98a2706c': {
    sw: 'Andika hatua zilizochukuliwa, mawasiliano na matokeo...',
    en: 'Enter the actions taken, communications, and results...',
    fr: 'Saisissez les actions menées, les échanges et les résultats...',
  },
  'lit.a748e38b1f': { sw: 'HIFADHI NOTES', en: 'SAVE NOTES', fr: 'ENREGISTRER LES NOTES' },
  'lit.266dfcfca8': {
    sw: 'Notes za support zimehifadhiwa.',
    en: 'Support notes saved.',
    fr: 'Notes du support enregistrées.',
  },
  'lit.70440046a3': { sw: 'Maelezo', en: 'Description', fr: 'Description' },
  'manual.notesNotSaved': {
    sw: 'Notes hazijahifadhiwa.',
    en: 'Notes were not saved.',
    fr: 'Les notes n’ont pas été enregistrées.',
  },

  // Admin support desk
  'deep.98b0b4e3fc1a': {
    sw: 'Imeshindikana kupakia case.',
    en: 'Could not load cases.',
    fr: 'Impossible de charger les dossiers.',
  },
  'lit.3ef1cbf0d9': { sw: 'Foleni za Support', en: 'Support Queues', fr: 'Files du support' },
  'lit.036ce0f0b6': { sw: 'Watumiaji Walioingia', en: 'Logged-in Users', fr: 'Utilisateurs connectés' },
  'lit.366f7d4b5a': { sw: 'Inapakia foleni...', en: 'Loading queue...', fr: 'Chargement de la file...' },
  'tpl.52faa13728': {
    sw: 'Case {{v0}} • {{v1}} zinahitaji uangalizi',
    en: '{{v0}} cases • {{v1}} need attention',
    fr: '{{v0}} dossiers • {{v1}} demandent une attention',
  },
  'lit.0d37f62da4': {
    sw: 'PIN, login, recovery na app kutofunguka',
    en: 'PIN, login, recovery, and app not opening',
    fr: 'PIN, connexion, récupération et application qui ne s’ouvre pas',
  },
  'lit.b8ddfd1c14': { sw: 'Kabla ya kuingia', en: 'Before login', fr: 'Avant la connexion' },
  'lit.34ca1f6d98': { sw: 'Msaada wa Daktari', en: 'Doctor Help', fr: 'Aide médicale' },
  'lit.d17af80415': {
    sw: 'Mazungumzo ya AFYA YANGU',
    en: 'MY HEALTH Conversations',
    fr: 'Conversations MA SANTÉ',
  },
  'lit.cc42fd633d': {
    sw: 'Support ya Walioingia',
    en: 'Logged-in Support',
    fr: 'Support des utilisateurs connectés',
  },
  'lit.eccd8c22c7': { sw: 'Case', en: 'Case', fr: 'Dossier' },
  'lit.9bfebe833f': {
    sw: 'Hakuna support case kwa sasa.',
    en: 'No support case currently.',
    fr: 'Aucun dossier de support pour le moment.',
  },
  'lit.f540bf3781': { sw: 'ONYESHA CASE ZAIDI', en: 'LOAD MORE CASES', fr: 'CHARGER PLUS DE DOSSIERS' },

  // Admin doctor help queue
  'deep.4093cd2dd04a': {
    sw: 'Orodha imeshindwa kupakiwa.',
    en: 'The list failed to load.',
    fr: 'La liste n’a pas pu être chargée.',
  },
  'lit.a57264b7c0': { sw: 'Hakuna ujumbe mpya.', en: 'No new messages.', fr: 'Aucun nouveau message.' },

  // Account recovery review and Start Key issue
  'lit.b0cf2332b0': {
    sw: 'Ukaguzi Salama wa Account Recovery',
    en: 'Secure Account Recovery Review',
    fr: 'Examen sécurisé de la récupération de compte',
  },
  'lit.2c6a44539c': {
    sw: 'HUNA RUHUSA YA ACCOUNT RECOVERY',
    en: 'YOU DO NOT HAVE ACCOUNT RECOVERY PERMISSION',
    fr: 'VOUS N’AVEZ PAS L’AUTORISATION DE RÉCUPÉRATION DE COMPTE',
  },
  'lit.dcc8b9e279': {
    sw: 'Unaweza kushughulikia support, lakini kuidhinisha mabadiliko ya namba ya kuingia kunahitaji accountRecovery.manage.',
    en: 'You can handle support, but approving a login-number change requires accountRecovery.manage.',
    fr: 'Vous pouvez traiter le support, mais l’approbation d’un changement de numéro de connexion exige accountRecovery.manage.',
  },
  'lit.1cc3704250': { sw: 'Canonical Account ID', en: 'Canonical Account ID', fr: 'ID de compte canonique' },
  'lit.2ff5be1787': { sw: 'IDHINISHA RECOVERY', en: 'APPROVE RECOVERY', fr: 'APPROUVER LA RÉCUPÉRATION' },
  'lit.40c5a5dedb': { sw: 'KATAA', en: 'REJECT', fr: 'REJETER' },
  'lit.85f86e19ee': { sw: 'INAHITAJI TAARIFA', en: 'NEEDS INFO', fr: 'INFORMATIONS REQUISES' },
  'lit.b0f806e879': {
    sw: 'Uhakiki wa utambulisho, moja kila mstari',
    en: 'Identity checks, one per line',
    fr: 'Vérifications d’identité, une par ligne',
  },
  'lit.c063ce207f': {
    sw: 'Hakikisha anayedai ndiye mwenye akaunti. Vumaro haitumii umiliki wa SIM kama uthibitisho. Mhakiki anayedai kwa taarifa za akaunti na miamala kabla ya kuidhinisha kifaa kipya.',
    en: 'Make sure the claimant is the account owner. Vumaro does not use SIM ownership as proof. Verify the claimant using account and transaction information before approving a new device.',
    fr: 'Assurez-vous que le demandeur est le titulaire du compte. Vumaro n’accepte pas la possession de la SIM comme preuve. Vérifiez le demandeur à l’aide des informations du compte et des transactions avant d’approuver un nouvel appareil.',
  },
  'lit.e6c9fb24c1': { sw: 'Sababu ya uamuzi', en: 'Reason for decision', fr: 'Motif de la décision' },
  'lit.7f4a443160': { sw: 'Uhakiki wa utambulisho', en: 'Identity review', fr: 'Vérification d’identité' },
  'lit.d2a6b5899b': {
    sw: 'Andika uhakiki wa utambulisho uliofanyika na sababu ya uamuzi.',
    en: 'Enter the identity checks performed and the reason for the decision.',
    fr: 'Saisissez les vérifications d’identité effectuées et le motif de la décision.',
  },
  'lit.038cc42177': {
    sw: 'Weka canonical Account ID iliyothibitishwa.',
    en: 'Enter canonical Account ID iliyothibitishwa.',
    fr: 'Saisissez l’ID de compte canonique vérifié.',
  },
  'lit.c5e0db2882': { sw: 'Namba ya Akaunti', en: 'Account ID', fr: 'ID du compte' },
  'deep.72157fdca3c1': {
    sw: 'Idhini hii itamruhusu mteja kusajili kifaa kipya kinachoaminika na kutengeneza PIN mpya kupitia Account Recovery.',
    en: 'This approval lets the customer register a new trusted device and create a new PIN through Account Recovery.',
    fr: 'Cette approbation permet au client d’enregistrer un nouvel appareil de confiance et de créer un nouveau code PIN par la récupération de compte.',
  },
  'lit.d84ff4418e': {
    sw: 'Thibitisha account recovery',
    en: 'Confirm account recovery',
    fr: 'Confirmer la récupération de compte',
  },
  'deep.f9a75fef6363': {
    sw: 'Mteja sasa anaweza kukamilisha Account Recovery kwa namba mpya, kifaa kinachoaminika na PIN mpya.',
    en: 'The customer can now complete Account Recovery with the new number, trusted device and new PIN.',
    fr: 'Le client peut maintenant terminer la récupération de compte avec le nouveau numéro, l’appareil de confiance et le nouveau code PIN.',
  },
  'lit.b0d618d59e': {
    sw: 'Ukaguzi wa recovery umehifadhiwa',
    en: 'Recovery review was saved',
    fr: 'L’examen de la récupération a été enregistré',
  },
  'manual.decisionSavedAudit': {
    sw: 'Uamuzi umehifadhiwa kwenye audit trail.',
    en: 'Decision was saved to the audit trail.',
    fr: 'La décision a été enregistrée dans le journal d’audit.',
  },
  'deep.2266e11e2e60': {
    sw: 'Ukaguzi haujakamilika.',
    en: 'Review was not completed.',
    fr: 'L’examen n’a pas été terminé.',
  },
  'lit.15497c21c1': { sw: 'Ukaguzi wa recovery', en: 'Recovery review', fr: 'Examen de la récupération' },
  'support.recoveryOpens': {
    sw: 'Saa 24 baada ya idhini, mteja anaweza kukamilisha Account Recovery kwa namba mpya, kifaa kinachoaminika na PIN mpya.',
    en: '24 hours after the approval, the customer can complete Account Recovery with the new number, trusted device and new PIN.',
    fr: '24 heures après l’approbation, le client pourra terminer la récupération de compte avec le nouveau numéro, l’appareil de confiance et le nouveau code PIN.',
  },
  'support.noSuchNumbers': {
    sw: 'Hakuna akaunti yenye namba za zamani za ticket hii. Mteja aandike tena kwa namba sahihi ya zamani.',
    en: 'No account has the old numbers of this ticket. The customer should write again with the right old number.',
    fr: 'Aucun compte n’a les anciens numéros de ce ticket. Le client doit réécrire avec le bon ancien numéro.',
  },
  'support.recoveryDecided': {
    sw: 'Uamuzi wa ombi hili umebadilika tangu ulipolifungua. Angalia hali yake kwenye Muhtasari kabla ya kuamua.',
    en: 'The decision on this claim has changed since you opened it. See its state in the summary before you decide.',
    fr: 'La décision sur cette demande a changé depuis que vous l’avez ouverte. Voyez son état dans le résumé avant de décider.',
  },
  'lit.f777af19fd': {
    sw: 'PIN Recovery — Start Key',
    en: 'PIN Recovery — Start Key',
    fr: 'Récupération du code PIN — Start Key',
  },
  'lit.7c9219f923': {
    sw: 'Start Key inaweza kutengenezwa na admin mwenye accountRecovery.manage pekee.',
    en: 'Start Key can be created and admin account ownerRecovery.manage only.',
    fr: 'Seul un administrateur disposant de accountRecovery.manage peut créer une Start Key.',
  },
  'lit.fdeb80320a': {
    sw: 'Hakiki utambulisho kabla ya kutoa Start Key. Key inaonyeshwa kwa admin mara moja tu, inaisha ndani ya saa 24, na mteja atatakiwa kuweka PIN mpya.',
    en: 'Verify identity before issuing a Start Key. The key is shown to the admin only once, expires within 24 hours, and the customer will be required to set a new PIN.',
    fr: 'Vérifiez l’identité avant d’émettre une Start Key. La clé n’est affichée qu’une seule fois à l’administrateur, expire sous 24 heures, et le client devra définir un nouveau code PIN.',
  },
  'support.lastUsed': { sw: 'Ilitumika mwisho', en: 'Last used', fr: 'Dernière utilisation' },
  'support.identityNumber': {
    sw: 'Namba ya kitambulisho',
    en: 'Identity number',
    fr: 'Numéro d’identité',
  },
  'support.lastDeal': {
    sw: 'Muamala wa mwisho aliolipia',
    en: 'Latest deal that they paid for',
    fr: 'Dernière transaction payée',
  },
  'support.registeredBy': { sw: 'Alisajiliwa na', en: 'Registered by', fr: 'Inscription par' },
  'support.movedOff': {
    sw: 'Ilihamishwa kutoka namba hii',
    en: 'Moved off this number',
    fr: 'Retiré de ce numéro',
  },
  'support.movesFrom': {
    sw: 'Akaunti itaondoka kwenye namba hii; uliza huko pia',
    en: 'The account will leave this number; ask there, too',
    fr: 'Le compte quittera ce numéro ; demandez-y aussi',
  },
  'support.askOwner': {
    sw: 'Mteja aseme haya mwenyewe. Jina halitoshi: yeyote hulipata kwa namba.',
    en: 'Let the customer tell you these. The name is not enough: anybody can find it by the number.',
    fr: 'C’est au client de vous dire tout cela. Le nom ne suffit pas : n’importe qui peut le trouver avec le numéro.',
  },
  'support.newHolder': {
    sw: 'Aliyepata namba hii karibuni hapewi key; ajisajili kwa namba nyingine.',
    en: 'Somebody who has only just got this number gets no key; they register with another one.',
    fr: 'Une personne qui vient d’obtenir ce numéro ne reçoit pas de clé ; elle s’inscrit avec un autre.',
  },
  'final.2b7dcdb1716b': { sw: 'Ilitolewa:', en: 'Issued:', fr: 'Émise :' },
  'final.43e8aae70ff9': { sw: 'Admin:', en: 'Admin:', fr: 'Admin :' },
  'final.44dd5f163cba': { sw: 'Role:', en: 'Role:', fr: 'Rôle :' },
  'final.740b553ca3cf': { sw: 'Signature:', en: 'Signature:', fr: 'Signature :' },
  'final.8353d67bd934': { sw: 'Itaisha:', en: 'Expires:', fr: 'Expire :' },
  'lit.6178932c9f': {
    sw: 'SIGNATURE YA START KEY YA MWISHO',
    en: 'LAST START KEY SIGNATURE',
    fr: 'DERNIÈRE SIGNATURE DE START KEY',
  },
  'final.179e09eeaaad': { sw: 'Itaisha:', en: 'Expire:', fr: 'Expire :' },
  'lit.54555246e4': { sw: '• Signature:', en: '• Signature:', fr: '• Signature :' },
  'lit.c9c1d24793': {
    sw: 'START KEY — INAONYESHWA MARA HII TU',
    en: 'START KEY — SHOWN ONLY THIS TIME',
    fr: 'START KEY — AFFICHÉE UNIQUEMENT CETTE FOIS',
  },
  'lit.27de3c5ed4': {
    sw: 'Uhakiki wa utambulisho — angalau mbili, moja kila mstari',
    en: 'Identity checks — at least two, one per line',
    fr: 'Vérifications d’identité — au moins deux, une par ligne',
  },
  'lit.56e6d42666': {
    sw: 'Sababu ya kutengeneza Start Key',
    en: 'Reason for kutengeneza Start Key',
    fr: 'Motif de création de la Start Key',
  },
  'lit.5b77896196': { sw: 'BADILISHA START KEY', en: 'ROTATE START KEY', fr: 'RENOUVELER LA START KEY' },
  'lit.c8ef307c1d': { sw: 'TENGENEZA START KEY', en: 'CREATE START KEY', fr: 'CRÉER UNE START KEY' },
  'lit.23d445d8cd': { sw: 'Start Key', en: 'Start Key', fr: 'Start Key' },
  'lit.d83ed8683d': {
    sw: 'Andika angalau uhakiki wa utambulisho mara mbili na sababu ya recovery kabla ya kutengeneza Start Key.',
    en: 'Enter at least two identity checks and the recovery reason before creating a Start Key.',
    fr: 'Saisissez au moins deux vérifications d’identité et le motif de récupération avant de créer une Start Key.',
  },
  'lit.517fa0e8a5': {
    sw: 'Hatua hii itabadilisha PIN ya sasa kwa Start Key ya muda, itafuta session za zamani na kumtaka mteja atengeneze PIN mpya baada ya kuingia. Admin anayefanya hatua hii atarekodiwa kwenye audit signature.',
    en: 'This action will replace the current PIN credential with a temporary Start Key, revoke old sessions, and require the customer to create a new PIN after signing in. The admin performing this action will be recorded in the audit signature.',
    fr: 'Cette action remplacera le code PIN actuel par une Start Key temporaire, révoquera les anciennes sessions et demandera au client de créer un nouveau code PIN après la connexion. L’administrateur sera enregistré dans la signature d’audit.',
  },
  'res.f4b422c9e882': {
    sw: 'Badilisha Start Key?',
    en: 'Rotate the Start Key?',
    fr: 'Renouveler la Start Key ?',
  },
} satisfies CopyTexts;
