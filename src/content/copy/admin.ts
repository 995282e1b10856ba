import { SHORTEST_PANEL_PASSWORD, SHORTEST_REASON } from '@/rules/adminLimits';

import type { CopyTexts } from '../copyCatalogue';

/** The admin panel. */
export const copy = {
  // What all desks share
  'admin.reason': { sw: 'Sababu', en: 'Reason', fr: 'Motif' },
  'admin.reasonLength': {
    sw: 'Angalau herufi {{least}}.',
    en: 'At least {{least}} characters.',
    fr: 'Au moins {{least}} caractères.',
  },
  'admin.authenticatorCode': {
    sw: 'Code ya authenticator (tarakimu 6)',
    en: 'Authenticator code (6 digits)',
    fr: 'Code d’authentification (6 chiffres)',
  },

  // Performance reports
  'admin.report.panelClosed': {
    sw: 'Muda wa Admin Panel umekwisha. Fungua Admin Panel kwa password yako kisha ujaribu tena.',
    en: 'Admin session expired. Open the Admin Panel with your password and try again.',
    fr: 'La session admin a expiré. Ouvrez le panneau admin avec votre mot de passe et réessayez.',
  },
  'admin.report.notPermitted': {
    sw: 'Akaunti hii haina ruhusa ya kuona Ripoti za Utendaji.',
    en: 'This account does not have permission to view Performance Reports.',
    fr: 'Ce compte n’est pas autorisé à consulter les rapports de performance.',
  },
  'admin.report.unreadable': {
    sw: 'Server imeshindwa kusoma Ripoti ya Utendaji. Jaribu tena baada ya backend kusasishwa.',
    en: 'Performance Report could not be read by the server. Try again after backend deployment completes.',
    fr: 'Le serveur n’a pas pu lire le rapport de performance. Réessayez après la mise à jour du backend.',
  },

  // The panel's home and its bar
  'adminHome.mode': { sw: 'HALI YA ADMIN', en: 'ADMIN MODE', fr: 'MODE ADMIN' },
  'adminHome.superAdmin': { sw: 'Super Admin', en: 'Super Admin', fr: 'Super Admin' },
  'adminHome.control': { sw: 'Udhibiti wa Admin', en: 'Admin Control', fr: 'Contrôle admin' },
  'adminHome.leave': { sw: 'RUDI KWA USER', en: 'BACK TO USER', fr: 'RETOUR UTILISATEUR' },
  'adminHome.open': { sw: 'FUNGUA ›', en: 'OPEN ›', fr: 'OUVRIR ›' },
  'adminHome.transactions': { sw: 'Miamala', en: 'Transactions', fr: 'Transactions' },
  'adminHome.pending': { sw: 'Wazi / Inasubiri', en: 'Open / Pending', fr: 'Ouvertes / En attente' },
  'adminHome.users': { sw: 'Watumiaji', en: 'Watumiaji', fr: 'Watumiaji' },
  'adminNav.home': { sw: 'MWANZO', en: 'HOME', fr: 'ACCUEIL' },
  'adminNav.community': { sw: 'COMMUNITY', en: 'COMMUNITY', fr: 'COMMUNAUTÉ' },
  'adminNav.messages': { sw: 'UJUMBE', en: 'MESSAGES', fr: 'MESSAGES' },
  'adminNav.activity': { sw: 'ACTIVITY', en: 'ACTIVITY', fr: 'ACTIVITÉ' },
  'adminNav.more': { sw: 'ZAIDI', en: 'MORE', fr: 'PLUS' },

  // The users' desk
  'adminUsers.title': {
    sw: 'UDHIBITI WA WATUMIAJI',
    en: 'USER ACTIVITY CONTROLS',
    fr: 'CONTRÔLE DES ACTIVITÉS',
  },
  'adminUsers.empty': { sw: 'Bado hakuna watumiaji', en: 'No users yet', fr: 'Aucun utilisateur' },
  'adminUsers.count': {
    sw: 'Watumiaji {{v0}} Waliosajiliwa',
    en: '{{v0}} Registered Users',
    fr: '{{v0}} utilisateurs inscrits',
  },
  'adminUsers.noPhone': { sw: 'Hakuna simu', en: 'No phone', fr: 'Pas de téléphone' },
  'adminUsers.incomplete': { sw: 'HAIJAKAMILIKA', en: 'INCOMPLETE', fr: 'INCOMPLET' },
  'adminUsers.allActive': { sw: 'HAKUNA ZUIO', en: 'ALL ACTIVE', fr: 'TOUT ACTIF' },
  'adminUsers.manage': { sw: 'DHIBITI ACCESS', en: 'MANAGE ACCESS', fr: 'GÉRER L’ACCÈS' },
  'adminUsers.help': {
    sw: 'Zuia shughuli za mtu huyu tu bila kuzima huduma kwa watumiaji wote.',
    en: 'Block only this person’s activity without disabling the service for all users.',
    fr: 'Bloque seulement les activités de cette personne, sans désactiver le service pour tous.',
  },
  'adminUsers.payoutBlocked.title': { sw: 'ZUIA PAYOUT', en: 'BLOCK PAYOUT', fr: 'BLOQUER LES VERSEMENTS' },
  'adminUsers.payoutBlocked.text': {
    sw: 'Inazuia payout mpya za muuzaji, agent na partner. Refund za mnunuzi haziathiriki.',
    en: 'This blocks new seller, agent, and partner payouts. Buyer refunds are not affected.',
    fr: 'Bloque les nouveaux versements vendeur, agent et partenaire. Les remboursements ne sont pas touchés.',
  },
  'adminUsers.createOrderBlocked.title': {
    sw: 'ZUIA KUANZISHA ODA',
    en: 'ZUIA CREATING ORDERS',
    fr: 'BLOQUER LES COMMANDES',
  },
  'adminUsers.createOrderBlocked.text': {
    sw: 'Mtumiaji hataweza kuanzisha oda mpya kama mnunuzi.',
    en: 'The user will not be able to start a new order as a buyer.',
    fr: 'L’utilisateur ne pourra plus créer de commande comme acheteur.',
  },
  'adminUsers.shopCreationBlocked.title': {
    sw: 'ZUIA KUFUNGUA DUKA',
    en: 'ZUIA OPENING A SHOP',
    fr: 'BLOQUER L’OUVERTURE DE BOUTIQUE',
  },
  'adminUsers.shopCreationBlocked.text': {
    sw: 'Mtumiaji hataweza kutuma au kupokelewa ombi jipya la duka.',
    en: 'The user will not be able to submit or receive a new shop application.',
    fr: 'L’utilisateur ne pourra ni envoyer ni faire accepter une demande de boutique.',
  },
  'adminUsers.reason': { sw: 'Sababu ya Admin', en: 'Admin reason', fr: 'Motif de l’admin' },
  'adminUsers.reasonPlaceholder': {
    sw: 'Mfano: Ukiukaji wa Vigezo na Masharti.',
    en: 'Example: Violation of the Terms and Conditions.',
    fr: 'Exemple : non-respect des conditions d’utilisation.',
  },
  'adminUsers.reasonNote': {
    sw: 'Sababu inarekodiwa kwenye audit log.',
    en: 'Reason is recorded in audit log.',
    fr: 'Le motif est inscrit au journal d’audit.',
  },
  'adminUsers.reasonTitle': { sw: 'Sababu Inahitajika', en: 'Reason Required', fr: 'Motif requis' },
  'adminUsers.reasonShort': {
    sw: 'Andika sababu fupi ya kuzuia shughuli za mtumiaji huyu.',
    en: 'Enter a short reason for restricting this user’s activity.',
    fr: 'Indiquez brièvement pourquoi les activités de cet utilisateur sont restreintes.',
  },
  'adminUsers.save': { sw: 'HIFADHI ACCESS', en: 'SAVE ACCESS', fr: 'ENREGISTRER L’ACCÈS' },
  'adminUsers.savedTitle': { sw: 'Access Imehifadhiwa', en: 'Access Saved', fr: 'Accès enregistré' },
  'adminUsers.saved': {
    sw: 'Udhibiti wa shughuli za mtumiaji huyu umesasishwa.',
    en: 'This user’s activity controls were updated.',
    fr: 'Les activités de cet utilisateur ont été mises à jour.',
  },
  'adminUsers.access': { sw: 'Access ya Mtumiaji', en: 'User Access', fr: 'Accès de l’utilisateur' },
  'adminUsers.saveFailed': {
    sw: 'Access haijahifadhiwa.',
    en: 'Access was not saved.',
    fr: 'L’accès n’a pas été enregistré.',
  },

  // The transactions' desk
  'adminTransactions.chooseDays': {
    sw: 'Weka siku ya kuanzia na ya mwisho',
    en: 'Enter the first and the last day',
    fr: 'Saisissez le premier et le dernier jour',
  },
  'adminTransactions.title': { sw: 'Miamala', en: 'Transactions', fr: 'Transactions' },
  'adminTransactions.search': {
    sw: 'Tafuta ID, mtu au bidhaa',
    en: 'Search Transaction ID, buyer, seller or product',
    fr: 'Rechercher ID, acheteur, vendeur ou produit',
  },
  'adminTransactions.count': {
    sw: 'Miamala {{v0}}',
    en: '{{v0}} Transactions',
    fr: '{{v0}} transactions',
  },
  'adminTransactions.empty': {
    sw: 'Hakuna miamala katika kipindi hiki',
    en: 'No transactions in this period',
    fr: 'Aucune transaction sur cette période',
  },
  'adminTransactions.emptyHelp': {
    sw: 'Badilisha kipindi au tafuta kwa reference nyingine.',
    en: 'Change the period or search using another reference.',
    fr: 'Changez de période ou cherchez une autre référence.',
  },
  'adminTransactions.more': {
    sw: 'PAKIA MIAMALA ZAIDI',
    en: 'LOAD MORE TRANSACTIONS',
    fr: 'CHARGER PLUS DE TRANSACTIONS',
  },
  'adminTransactions.noProduct': { sw: 'Hakuna bidhaa', en: 'No product', fr: 'Aucun produit' },
  'adminTransactions.detail': {
    sw: 'Maelezo ya Muamala',
    en: 'Transaction Detail',
    fr: 'Détail de la transaction',
  },
  'adminTransactions.detailFailed': {
    sw: 'Muamala haujapakia.',
    en: 'Transaction failed to load.',
    fr: 'La transaction n’a pas pu être chargée.',
  },
  'adminTransactions.noId': {
    sw: 'Transaction ID haijapatikana.',
    en: 'Transaction ID was not found.',
    fr: 'L’ID de transaction est introuvable.',
  },
  'adminTransactions.reasonIsRead': {
    sw: 'Mnunuzi na muuzaji watasoma sababu hii. Uamuzi wa pesa utafanywa na admin mwingine.',
    en: 'The buyer and the seller will read this reason. Another admin decides about the money.',
    fr: 'L’acheteur et le vendeur liront ce motif. Un autre admin décidera de l’argent.',
  },
  'adminTransactions.created': { sw: 'Ilianzishwa', en: 'Created', fr: 'Créée' },
  'adminTransactions.total': { sw: 'Jumla', en: 'Total', fr: 'Total' },
  'adminTransactions.carrier': { sw: 'Msafirishaji', en: 'Carrier', fr: 'Transporteur' },
  'adminTransactions.instructions': {
    sw: 'Maelekezo ya awali',
    en: 'Previous instructions',
    fr: 'Instructions précédentes',
  },
  'adminTransactions.evidence': {
    sw: 'Ushahidi wa Kukamilika',
    en: 'Completion Evidence',
    fr: 'Preuve d’achèvement',
  },
  'adminTransactions.noEvidence': {
    sw: 'Mtoa huduma bado hajawasilisha ushahidi wa kukamilisha kazi.',
    en: 'The service provider has not yet submitted completion evidence.',
    fr: 'Le prestataire n’a pas encore fourni de preuve d’achèvement.',
  },

  // The team's desk
  'adminTeam.view.team': { sw: 'TIMU', en: 'TEAM', fr: 'ÉQUIPE' },
  'adminTeam.view.add': { sw: 'ONGEZA', en: 'ADD ADMIN', fr: 'AJOUTER' },
  'adminTeam.view.governance': { sw: 'USIMAMIZI', en: 'ADMINISTRATION', fr: 'ADMINISTRATION' },
  'adminTeam.empty': { sw: 'Hakuna wasifu wa Admin.', en: 'No Admin profiles.', fr: 'Aucun profil admin.' },
  'adminTeam.passwordSet': {
    sw: 'Password ya panel: IMEWEKWA',
    en: 'Panel password: SET',
    fr: 'Mot de passe du panneau : DÉFINI',
  },
  'adminTeam.passwordNotSet': {
    sw: 'Password ya panel: HAIJAWEKWA',
    en: 'Panel password: NOT SET',
    fr: 'Mot de passe du panneau : NON DÉFINI',
  },
  'adminTeam.rootOwner': {
    sw: 'ROOT OWNER — haiwezi kubadilishwa kupitia hatua za kawaida za Admin, recovery, kushushwa au kufutwa.',
    en: 'ROOT OWNER — immutable kupitia normal Admin actions, recovery, demotion and deletion.',
    fr: 'ROOT OWNER — inaltérable par les actions admin ordinaires, la récupération, la rétrogradation ou la suppression.',
  },
  'adminTeam.protected': {
    sw: 'Role hii inalindwa isibadilishwe wala kuondolewa.',
    en: 'This role is protected from editing and removal.',
    fr: 'Ce rôle est protégé contre la modification et le retrait.',
  },
  'adminTeam.rules': {
    sw: 'Admin ana access kamili ya uendeshaji. Editor anashughulikia support na migogoro bila kufanya maamuzi ya mwisho. Root Owner habadilishwi; Super Admin mpya anasubiri siku 7 na uthibitisho wa mwisho wa Root Owner.',
    en: 'Admin has full operational access. Editor handles support and disputes without making final decisions. Root Owner is immutable; a new Super Admin goes through a 7-day cooling period and final Root Owner confirmation.',
    fr: 'L’Admin a un accès opérationnel complet. L’Éditeur traite le support et les litiges sans décision finale. Le Root Owner est inaltérable ; un nouveau Super Admin attend 7 jours puis la confirmation du Root Owner.',
  },
  'adminTeam.noRootOwner': {
    sw: 'Usimamizi wa Root Owner bado haujawashwa kwenye deployment config. Promotions mpya zimezuiwa hadi VUMARO_ROOT_OWNER_AUTH_UID iwekwe.',
    en: 'Root Owner governance is not yet activated in the deployment config. New promotions are blocked until VUMARO_ROOT_OWNER_AUTH_UID is configured.',
    fr: 'La gouvernance du Root Owner n’est pas activée. Les promotions sont bloquées tant que VUMARO_ROOT_OWNER_AUTH_UID n’est pas configuré.',
  },
  'adminTeam.eligible': { sw: 'Tayari kuanzia', en: 'Eligible after', fr: 'Éligible après' },
  'adminTeam.successful': { sw: 'Imefanikiwa', en: 'Successful', fr: 'Réussi' },

  'adminTeam.hireTitle': {
    sw: 'Ajiri Admin au Editor',
    en: 'Hire Admin or Editor',
    fr: 'Recruter un Admin ou un Éditeur',
  },
  'adminTeam.phone': {
    sw: 'Mfano 0712345678',
    en: 'Registered number, e.g. 0712345678',
    fr: 'Numéro inscrit, p. ex. 0712345678',
  },
  'adminTeam.password.label': {
    sw: 'Password ya Admin Panel',
    en: 'Admin Panel password (letters + numbers)',
    fr: 'Mot de passe du panneau (lettres + chiffres)',
  },
  'adminTeam.hireReason': {
    sw: 'Sababu ya kumpa access',
    en: 'Reason for kumpa access',
    fr: 'Motif de l’accès',
  },
  'adminTeam.hire': { sw: 'AJIRI', en: 'HIRE STAFF', fr: 'RECRUTER' },
  'adminTeam.hired': { sw: '{{v0}} ameajiriwa.', en: '{{v0}} was hired.', fr: '{{v0}} a été recruté.' },
  'adminTeam.notAdded': { sw: 'Haijaongezwa', en: 'Not added', fr: 'Non ajouté' },
  'adminTeam.reasonShort': {
    sw: `Andika sababu yenye angalau herufi ${SHORTEST_REASON.team}.`,
    en: `Enter a reason with at least ${SHORTEST_REASON.team} characters.`,
    fr: `Indiquez un motif d’au moins ${SHORTEST_REASON.team} caractères.`,
  },
  'adminTeam.passwordMissing': {
    sw: 'Password inahitajika',
    en: 'Password is required',
    fr: 'Mot de passe requis',
  },
  'adminTeam.passwordShort': {
    sw: `Weka password ya Admin Panel yenye angalau herufi ${SHORTEST_PANEL_PASSWORD}.`,
    en: `Enter an Admin Panel password with at least ${SHORTEST_PANEL_PASSWORD} characters.`,
    fr: `Saisissez un mot de passe d’au moins ${SHORTEST_PANEL_PASSWORD} caractères.`,
  },
  'adminTeam.passwordChanged': {
    sw: 'Password ya Admin Panel imebadilishwa.',
    en: 'Admin Panel password changed.',
    fr: 'Mot de passe du panneau modifié.',
  },
  'adminTeam.pendingTitle': {
    sw: 'Promotion inasubiri',
    en: 'Promotion pending',
    fr: 'Promotion en attente',
  },
  'adminTeam.pending': {
    sw: 'Mamlaka ya Super Admin bado hayajatolewa. Tayari kuanzia: {{v0}}.',
    en: 'Super Admin authority has not been granted. Eligible: {{v0}}.',
    fr: 'L’autorité de Super Admin n’est pas encore accordée. Éligible : {{v0}}.',
  },

  'adminTeam.edit': { sw: 'BADILI ROLE', en: 'EDIT ROLE', fr: 'MODIFIER LE RÔLE' },
  'adminTeam.edit.ask': { sw: 'Badili role?', en: 'Change role?', fr: 'Changer le rôle ?' },
  'adminTeam.edit.message': {
    sw: '{{v0}} atakuwa {{v1}}. Session zake zitafungwa.',
    en: '{{v0}} will become {{v1}}. Session zake will be closed.',
    fr: '{{v0}} deviendra {{v1}}. Ses sessions seront fermées.',
  },
  'adminTeam.edit.failed': {
    sw: 'Role haijabadilishwa',
    en: 'Role was not changed',
    fr: 'Le rôle n’a pas été changé',
  },
  'adminTeam.remove': { sw: 'ONDOA KAZINI', en: 'REMOVE FROM STAFF', fr: 'RETIRER DE L’ÉQUIPE' },
  'adminTeam.remove.ask': {
    sw: 'Mwondoe mfanyakazi huyu?',
    en: 'Fire staff this?',
    fr: 'Retirer cette personne ?',
  },
  'adminTeam.remove.message': {
    sw: 'Akaunti ya kawaida haitafutwa. Access ya Admin/Editor na password ya panel vitaondolewa.',
    en: 'The normal account will not be deleted. Admin/Editor access and the panel password will be removed.',
    fr: 'Le compte ordinaire reste. L’accès Admin/Éditeur et le mot de passe du panneau seront retirés.',
  },
  'adminTeam.remove.failed': {
    sw: 'Access haijaondolewa',
    en: 'Access was not removed',
    fr: 'L’accès n’a pas été retiré',
  },
  'adminTeam.password': { sw: 'PASSWORD YA PANEL', en: 'PANEL PASSWORD', fr: 'MOT DE PASSE' },
  'adminTeam.password.ask': {
    sw: 'Badili password ya Admin Panel?',
    en: 'Change Admin Panel password?',
    fr: 'Changer le mot de passe du panneau ?',
  },
  'adminTeam.password.message': {
    sw: 'Session zote za {{v0}} zitafungwa mara moja.',
    en: 'All sessions for {{v0}} will be closed immediately.',
    fr: 'Toutes les sessions de {{v0}} seront fermées immédiatement.',
  },
  'adminTeam.password.failed': {
    sw: 'Password haijabadilishwa',
    en: 'Password was not changed',
    fr: 'Le mot de passe n’a pas été changé',
  },
  'adminTeam.schedule': {
    sw: 'PANGA SUPER ADMIN',
    en: 'SCHEDULE SUPER ADMIN',
    fr: 'PLANIFIER SUPER ADMIN',
  },
  'adminTeam.schedule.ask': {
    sw: 'Anza muda wa kusubiri wa Super Admin?',
    en: 'Start Super Admin cooling period?',
    fr: 'Lancer la période d’attente Super Admin ?',
  },
  'adminTeam.schedule.message': {
    sw: 'Hakuna mamlaka ya Super Admin yatakayotolewa sasa. {{v0}} atasubiri siku {{v1}}, kisha Root Owner atathibitisha tena kabla ya kuwasha.',
    en: 'No Super Admin authority will be granted now. {{v0}} will wait {{v1}} days, then the Root Owner must confirm again before activation.',
    fr: 'Aucune autorité n’est accordée maintenant. {{v0}} attendra {{v1}} jours, puis le Root Owner devra confirmer de nouveau.',
  },
  'adminTeam.schedule.failed': {
    sw: 'Promotion haijaanza',
    en: 'Promotion not started',
    fr: 'Promotion non lancée',
  },
  'adminTeam.cancel': { sw: 'GHAIRI PROMOTION', en: 'CANCEL PROMOTION', fr: 'ANNULER LA PROMOTION' },
  'adminTeam.cancel.ask': {
    sw: 'Ghairi promotion ya Super Admin?',
    en: 'Cancel Super Admin promotion?',
    fr: 'Annuler la promotion Super Admin ?',
  },
  'adminTeam.cancel.message': {
    sw: 'Mgombea hatapokea mamlaka ya Super Admin.',
    en: 'The candidate will not receive Super Admin authority.',
    fr: 'Le candidat ne recevra pas l’autorité de Super Admin.',
  },
  'adminTeam.cancel.failed': {
    sw: 'Promotion haijaghairiwa',
    en: 'Promotion not cancelled',
    fr: 'Promotion non annulée',
  },
  'adminTeam.activate': { sw: 'WASHA SUPER ADMIN', en: 'ACTIVATE SUPER ADMIN', fr: 'ACTIVER SUPER ADMIN' },
  'adminTeam.activate.ask': {
    sw: 'WASHA SUPER ADMIN?',
    en: 'ACTIVATE SUPER ADMIN?',
    fr: 'ACTIVER SUPER ADMIN ?',
  },
  'adminTeam.activate.message': {
    sw: 'Huu ni uthibitisho wa mwisho baada ya muda wa kusubiri. Mgombea atapokea mamlaka kamili ya Super Admin na session zake zitafungwa.',
    en: 'This is the final confirmation after the cooling period. The candidate will receive full Super Admin authority and their sessions will be revoked.',
    fr: 'Confirmation finale après la période d’attente. Le candidat recevra toute l’autorité de Super Admin et ses sessions seront fermées.',
  },
  'adminTeam.activate.failed': {
    sw: 'Kuwasha hakujakamilika',
    en: 'Activation is incomplete',
    fr: 'Activation incomplète',
  },
  'adminTeam.demote': { sw: 'SHUSHA KUWA ADMIN', en: 'DEMOTE TO ADMIN', fr: 'RÉTROGRADER EN ADMIN' },
  'adminTeam.demote.ask': {
    sw: 'Mshushe Super Admin?',
    en: 'Demote Super Admin?',
    fr: 'Rétrograder le Super Admin ?',
  },
  'adminTeam.demote.message': {
    sw: 'Root Owner pekee anaweza kufanya hatua hii. Mhusika atarudi kuwa Admin na session zake zitafungwa.',
    en: 'Only the Root Owner can perform this action. The target will return to Admin and their sessions will be revoked.',
    fr: 'Seul le Root Owner peut le faire. La personne redevient Admin et ses sessions seront fermées.',
  },
  'adminTeam.demote.failed': {
    sw: 'Kushusha hakujakamilika',
    en: 'Demotion is incomplete',
    fr: 'Rétrogradation incomplète',
  },
  'adminTeam.removeSuper': { sw: 'ONDOA ACCESS', en: 'REMOVE ACCESS', fr: 'RETIRER L’ACCÈS' },
  'adminTeam.removeSuper.ask': {
    sw: 'Ondoa access ya Super Admin?',
    en: 'Remove Super Admin access?',
    fr: 'Retirer l’accès Super Admin ?',
  },
  'adminTeam.removeSuper.message': {
    sw: 'Root Owner pekee anaweza kufanya hatua hii. Access ya Admin itaondolewa, lakini akaunti ya mtumiaji itabaki.',
    en: 'Only the Root Owner can perform this action. Admin access will be removed, but the user account will remain.',
    fr: 'Seul le Root Owner peut le faire. L’accès admin sera retiré, mais le compte reste.',
  },
  'adminTeam.removeSuper.failed': {
    sw: 'Kuondoa hakujakamilika',
    en: 'Removal is incomplete',
    fr: 'Retrait incomplet',
  },

  // The performance reports
  'adminReports.title': {
    sw: 'Ripoti za Utendaji',
    en: 'Performance Reports',
    fr: 'Rapports de performance',
  },
  'adminReports.fees': { sw: 'Mapato ya Ada', en: 'Fee Revenue', fr: 'Revenus des frais' },
  'adminReports.average': { sw: 'Wastani wa Muamala', en: 'Average Transaction', fr: 'Transaction moyenne' },
  'adminReports.completed': { sw: 'Imekamilika', en: 'Completed', fr: 'Terminées' },
  'adminReports.refunds': { sw: 'Refund', en: 'Refunds', fr: 'Remboursements' },
  'adminReports.generate': { sw: 'Tengeneza Ripoti', en: 'Generate Report', fr: 'Générer le rapport' },
  'adminReports.comparison': {
    sw: 'Ulinganisho wa Utendaji',
    en: 'Performance Comparison',
    fr: 'Comparaison des performances',
  },
  'adminReports.comparedWith': {
    sw: 'Ikilinganishwa na {{v0}}.',
    en: 'Ikilinganishwa and {{v0}}.',
    fr: 'Par rapport à : {{v0}}.',
  },
  'adminReports.health': { sw: 'Uaminifu na Afya', en: 'Trust & Health', fr: 'Confiance et santé' },
  'adminReports.successRate': { sw: 'Kiwango cha Mafanikio', en: 'Success Rate', fr: 'Taux de réussite' },
  'adminReports.disputeRate': { sw: 'Kiwango cha Migogoro', en: 'Dispute Rate', fr: 'Taux de litiges' },
  'adminReports.refundRate': { sw: 'Kiwango cha Refund', en: 'Refund Rate', fr: 'Taux de remboursement' },
  'adminReports.users': { sw: 'Watumiaji Wote', en: 'Total Users', fr: 'Total des utilisateurs' },
  'adminReports.trend': {
    sw: 'Mwenendo wa Kiasi Kilicholindwa',
    en: 'Protected Amount Trend',
    fr: 'Évolution du montant protégé',
  },
  'adminReports.peak': { sw: 'Kilele: {{v0}}', en: 'Peak: {{v0}}', fr: 'Pic : {{v0}}' },
  'adminReports.analysis': { sw: 'Uchambuzi', en: 'Analysis', fr: 'Analyse' },

  // The inbox
  'adminInbox.title': { sw: 'Ujumbe', en: 'Message', fr: 'Message' },
  'adminInbox.someMissing': {
    sw: 'Baadhi ya queues hazikupakia. Pull down kujaribu tena.',
    en: 'Baadhi ya queues hazikupakia. Pull down kujaribu tena.',
    fr: 'Baadhi ya queues hazikupakia. Pull down kujaribu tena.',
  },

  'lang.admin.access.notAdded': {
    sw: 'Admin access haijaongezwa.',
    en: 'Admin access has not been added.',
    fr: 'L’accès admin n’a pas été ajouté.',
  },
  'lang.admin.accountRecovery': {
    sw: 'Account Recovery',
    en: 'Account Recovery',
    fr: 'Récupération de compte',
  },
  'lang.admin.activity.empty': {
    sw: 'Hakuna matukio katika kipindi hiki',
    en: 'No activity in this period',
    fr: 'Aucune activité sur cette période',
  },
  'lang.admin.activity.helper': {
    sw: 'Matukio ya Admin yanayochujwa kulingana na ruhusa zako. Matukio ya usalama yanabaki kwenye Security Monitor.',
    en: 'Admin events filtered by your permissions. Security events remain in Security Monitor.',
    fr: 'Événements admin filtrés selon vos autorisations. Les événements de sécurité restent dans Security Monitor.',
  },
  'lang.admin.activity.loadFailed': {
    sw: 'Matukio hayajapakia',
    en: 'Activity failed to load',
    fr: 'L’activité n’a pas pu être chargée',
  },
  'lang.admin.activity.loadFailedSentence': {
    sw: 'Matukio hayajapakia.',
    en: 'Activity failed to load.',
    fr: 'L’activité n’a pas pu être chargée.',
  },
  'lang.admin.activity.permissionHelp': {
    sw: 'Ruhusa ya audit_logs.view inahitajika ili kuona mtiririko wa matukio.',
    en: 'The audit_logs.view permission is required to view the operational timeline.',
    fr: 'L’autorisation audit_logs.view est requise pour voir la chronologie opérationnelle.',
  },
  'lang.admin.activity.roleUnavailable': {
    sw: 'Matukio hayapatikani kwa role hii',
    en: 'Activity is unavailable for this role',
    fr: 'L’activité n’est pas disponible pour ce rôle',
  },
  'lang.admin.activity.systemEvent': { sw: 'Tukio la mfumo', en: 'System event', fr: 'Événement système' },
  'lang.admin.activity.timeline': {
    sw: 'MTIRIRIKO WA MATUKIO',
    en: 'OPERATIONAL TIMELINE',
    fr: 'CHRONOLOGIE OPÉRATIONNELLE',
  },
  'lang.admin.audit.decisionRecorded': {
    sw: 'Uamuzi huu utarekodiwa kwenye audit trail.',
    en: 'This decision will be recorded in the audit trail.',
    fr: 'Cette décision sera enregistrée dans le journal d’audit.',
  },
  'lang.admin.categories.loadFailed': {
    sw: 'Categories hazijapakia.',
    en: 'Categories failed to load.',
    fr: 'Les catégories n’ont pas pu être chargées.',
  },
  'lang.admin.cleanup.complete': {
    sw: 'Usafishaji Umekamilika',
    en: 'Cleanup Complete',
    fr: 'Nettoyage terminé',
  },
  'lang.admin.community.adminAccess': {
    sw: 'Access ya Admin na Editor',
    en: 'Admin and Editor access',
    fr: 'Accès Admin et Éditeur',
  },
  'lang.admin.community.agentsSubtitle': {
    sw: 'Agent wa delivery na access zao',
    en: 'Delivery agents and their access',
    fr: 'Agents de livraison et leurs accès',
  },
  'lang.admin.community.deliverySubtitle': {
    sw: 'Shughuli na rekodi za delivery',
    en: 'Delivery operations and records',
    fr: 'Opérations et historique des livraisons',
  },
  'lang.admin.community.eyebrow': {
    sw: 'WATU NA SOKO',
    en: 'PEOPLE & MARKETPLACE',
    fr: 'PERSONNES ET MARKETPLACE',
  },
  'lang.admin.community.helper': {
    sw: 'Watumiaji, maduka, agent na timu katika sehemu moja rahisi.',
    en: 'Users, shops, agents and the team in one simple place.',
    fr: 'Utilisateurs, boutiques, agents et équipe dans un seul endroit simple.',
  },
  'lang.admin.community.noAccess': {
    sw: 'Huna access ya Community',
    en: 'No Community access',
    fr: 'Aucun accès à Communauté',
  },
  'lang.admin.community.noAccessHelp': {
    sw: 'Ruhusa zako za Admin hazina sehemu ya kufungua hapa.',
    en: 'Your Admin permissions do not include a destination in this section.',
    fr: 'Vos autorisations admin ne comprennent aucune destination dans cette section.',
  },
  'lang.admin.community.shopsSubtitle': {
    sw: 'Maduka, maombi, bidhaa na categories',
    en: 'Shops, applications, products and categories',
    fr: 'Boutiques, demandes, produits et catégories',
  },
  'lang.admin.community.usersSubtitle': {
    sw: 'Akaunti na udhibiti wa access za watumiaji',
    en: 'Accounts and user access controls',
    fr: 'Comptes et contrôle des accès utilisateurs',
  },
  'lang.admin.controlCentre': {
    sw: 'Kituo cha Udhibiti cha Admin',
    en: 'Admin Control Centre',
    fr: 'Centre de contrôle admin',
  },
  'lang.admin.dispute.imageUploaded': {
    sw: 'Ushahidi wa picha umepakiwa.',
    en: 'Image evidence uploaded.',
    fr: 'Preuve en image envoyée.',
  },
  'lang.admin.home.navigationHelp': {
    sw: 'Tumia menu ya chini kwenda Community, Ujumbe, Activity au Zaidi kulingana na ruhusa zako.',
    en: 'Use the bottom navigation to go to Community, Messages, Activity or More according to your permissions.',
    fr: 'Utilisez la navigation du bas pour aller à Communauté, Messages, Activité ou Plus selon vos autorisations.',
  },
  'lang.admin.home.ready': { sw: 'Mwanzo uko tayari', en: 'Home is ready', fr: 'L’accueil est prêt' },
  'lang.admin.home.simple': { sw: 'Admin Rahisi', en: 'Simple Admin', fr: 'Admin simple' },
  'lang.admin.home.structureHelp': {
    sw: 'Community kwa watu na maduka · Ujumbe kwa mazungumzo · Activity kwa matukio · Zaidi kwa vidhibiti vya kina.',
    en: 'Community for people and shops · Messages for conversations · Activity for events · More for deep controls.',
    fr: 'Communauté pour les personnes et les boutiques · Messages pour les conversations · Activité pour les événements · Plus pour les contrôles avancés.',
  },
  'lang.admin.launch.offPricing': {
    sw: 'Launch Mode imezimwa. Bei za CMS zitatumika.',
    en: 'Launch Mode is OFF. CMS pricing will be used.',
    fr: 'Le mode lancement est DÉSACTIVÉ. Les tarifs du CMS seront utilisés.',
  },
  'lang.admin.launch.onZeroFees': {
    sw: 'Launch Mode imewashwa. Ada zote ni TZS 0.',
    en: 'Launch Mode is ON. All fees are TZS 0.',
    fr: 'Le mode lancement est ACTIVÉ. Tous les frais sont de TZS 0.',
  },
  'lang.admin.messages.centralInbox': {
    sw: 'INBOX KUU',
    en: 'CENTRAL INBOX',
    fr: 'BOÎTE DE RÉCEPTION CENTRALE',
  },
  'lang.admin.messages.empty': {
    sw: 'Hakuna ujumbe kwa sasa',
    en: 'No messages right now',
    fr: 'Aucun message pour le moment',
  },
  'lang.admin.messages.helper': {
    sw: 'Support, Doctor Help, pre-login na dispute katika inbox moja.',
    en: 'Support, Doctor Help, pre-login and disputes in one inbox.',
    fr: 'Support, aide médicale, avant connexion et litiges dans une seule boîte de réception.',
  },
  'lang.admin.messages.needsAttention': {
    sw: '• INAHITAJI UANGALIZI',
    en: '• NEEDS ATTENTION',
    fr: '• ATTENTION REQUISE',
  },
  'lang.admin.messages.noLatest': {
    sw: 'Hakuna ujumbe wa karibuni',
    en: 'No latest message',
    fr: 'Aucun message récent',
  },
  'lang.admin.messages.permissionHelp': {
    sw: 'Inbox hii inaonyesha tu mazungumzo ambayo role yako inaruhusiwa kushughulikia.',
    en: 'This inbox only shows conversations your role is allowed to manage.',
    fr: 'Cette boîte n’affiche que les conversations que votre rôle est autorisé à gérer.',
  },
  'lang.admin.messages.prelogin': { sw: 'PRE-LOGIN', en: 'PRE-LOGIN', fr: 'AVANT CONNEXION' },
  'lang.admin.more.deepControls': { sw: 'VIDHIBITI VYA KINA', en: 'DEEP CONTROLS', fr: 'CONTRÔLES AVANCÉS' },
  'lang.admin.more.helper': {
    sw: 'Pesa, ripoti na vidhibiti vya kina viko hapa ili Mwanzo wa Admin ubaki safi.',
    en: 'Finance, reports and advanced controls are here so Admin Home stays clean.',
    fr: 'Les finances, les rapports et les contrôles avancés sont ici pour que l’accueil admin reste clair.',
  },
  'lang.admin.more.noAccess': {
    sw: 'Hakuna vidhibiti vya kina kwa role hii',
    en: 'No deep controls for this role',
    fr: 'Aucun contrôle avancé pour ce rôle',
  },
  'lang.admin.more.partnersSubtitle': {
    sw: 'Shughuli za payout za partner',
    en: 'Partner payout operations',
    fr: 'Opérations de versement aux partenaires',
  },
  'lang.admin.more.payoutSubtitle': {
    sw: 'Ufuatiliaji wa payout na vidhibiti vya uendeshaji',
    en: 'Payout monitoring and operational controls',
    fr: 'Suivi des versements et contrôles opérationnels',
  },
  'lang.admin.more.recoverySubtitle': {
    sw: 'Kesi za recovery zinazohitaji idhini',
    en: 'Recovery cases requiring authorization',
    fr: 'Cas de récupération nécessitant une autorisation',
  },
  'lang.admin.more.reportsSubtitle': {
    sw: 'Ripoti za utendaji wa Admin na miamala',
    en: 'Admin performance and transaction reports',
    fr: 'Rapports sur les performances admin et les transactions',
  },
  'lang.admin.more.systemSubtitle': {
    sw: 'Launch mode na udhibiti wa mfumo',
    en: 'Launch mode and platform control',
    fr: 'Mode lancement et contrôle de la plateforme',
  },
  'lang.admin.more.transactionsSubtitle': {
    sw: 'Shughuli na maelezo ya miamala',
    en: 'Transaction operations and details',
    fr: 'Opérations et détails des transactions',
  },
  'lang.admin.payout.manualWithdrawals': {
    sw: 'Manual Withdrawals',
    en: 'Manual Withdrawals',
    fr: 'Retraits manuels',
  },
  'lang.admin.pinRecovery': { sw: 'PIN Recovery', en: 'PIN Recovery', fr: 'Récupération du code PIN' },
  'lang.admin.recovery.actionFailed': {
    sw: 'Hatua ya recovery imeshindikana.',
    en: 'Recovery action failed.',
    fr: 'L’action de récupération a échoué.',
  },
  'lang.admin.startKey.generateConfirm': {
    sw: 'Tengeneza Start Key?',
    en: 'Generate Start Key?',
    fr: 'Générer une Start Key ?',
  },
  'lang.admin.startKey.generateFailed': {
    sw: 'Start Key haijatengenezwa.',
    en: 'Start Key was not generated.',
    fr: 'La Start Key n’a pas été générée.',
  },
  'lang.admin.status.changeFailed': {
    sw: 'Status haijabadilishwa.',
    en: 'Status was not changed.',
    fr: 'Le statut n’a pas été modifié.',
  },
  'lang.admin.support.loadMoreFailed': {
    sw: 'Support case zaidi zimeshindwa kupakiwa.',
    en: 'More support cases failed to load.',
    fr: 'Impossible de charger plus de dossiers de support.',
  },
  'lang.admin.system.control': {
    sw: 'Vidhibiti vya Mfumo',
    en: 'System Controls',
    fr: 'Contrôles du système',
  },
  'lang.admin.system.marketplaceDelivery': {
    sw: 'Soko na Delivery',
    en: 'Marketplace & Delivery',
    fr: 'Marketplace et livraison',
  },
  'lang.admin.system.paymentProviders': {
    sw: 'Watoa Huduma wa Malipo',
    en: 'Payment Providers',
    fr: 'Prestataires de paiement',
  },
  'lang.admin.system.payoutControls': {
    sw: 'Vidhibiti vya Payout',
    en: 'Payout Controls',
    fr: 'Contrôles des versements',
  },
  'lang.admin.system.serviceAvailability': {
    sw: 'Upatikanaji wa Huduma',
    en: 'Service Availability',
    fr: 'Disponibilité des services',
  },
  'lang.admin.takeAction': { sw: 'Chukua Hatua', en: 'Take Action', fr: 'Prendre une mesure' },
  'lang.admin.team': { sw: 'TIMU YA ADMIN', en: 'ADMIN TEAM', fr: 'ÉQUIPE ADMIN' },
  'lang.admin.transactions.loadFailed': {
    sw: 'Imeshindikana kupakia miamala.',
    en: 'Failed to load transactions.',
    fr: 'Impossible de charger les transactions.',
  },
  'lang.admin.transactions.loadMoreFailed': {
    sw: 'Imeshindikana kupakia miamala zaidi.',
    en: 'Failed to load more transactions.',
    fr: 'Impossible de charger plus de transactions.',
  },
  'lang.admin.users.loadFailed': {
    sw: 'Watumiaji hawajapakia.',
    en: 'Users failed to load.',
    fr: 'Les utilisateurs n’ont pas pu être chargés.',
  },
  'lit.0fdceaaeba': { sw: 'WASHA', en: 'TURN ON', fr: 'ACTIVER' },
  'manual.restore': { sw: 'RUDISHA', en: 'RESTORE', fr: 'RÉTABLIR' },
  'manual.restoreClear': { sw: 'RUDISHA/ONDOA ZUIO', en: 'RESTORE/CLEAR', fr: 'RÉTABLIR/LEVER' },
  'manual.securityLive': {
    sw: 'Production Security imewashwa. Kurudi Preview kunahitaji MFA na idhini ya hatua mbili.',
    en: 'Production Security is active. Returning to Preview requires MFA and two-step approval.',
    fr: 'Production Security est active. Le retour à Preview exige la MFA et une approbation en deux étapes.',
  },
  'manual.settingsNotSaved': {
    sw: 'Mipangilio haijahifadhiwa.',
    en: 'Settings were not saved.',
    fr: 'Les paramètres n’ont pas été enregistrés.',
  },
  'tpl.ef13412298': {
    sw: 'Umiliki wa {{v0}} na bidhaa zake utahamishiwa kwa {{v1}}.\n\nEndelea?',
    en: 'Ownership of {{v0}} and its products will be transferred to {{v1}}. Continue?',
    fr: 'La propriété de {{v0}} et de ses produits sera transférée à {{v1}}. Continuer ?',
  },
} satisfies CopyTexts;
