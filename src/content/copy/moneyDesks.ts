import { SHORTEST_REASON } from '@/rules/adminLimits';

import type { CopyTexts } from '../copyCatalogue';

/** The administrators' desks for payouts, for partners and for deals whose money is stuck. */
export const copy = {
  // Payouts
  'payoutDesk.title': { sw: 'Malipo ya mapato', en: 'Earnings payments', fr: 'Versement des gains' },
  'payoutDesk.notLoaded': {
    sw: 'Imeshindikana kupakia rekodi za payout.',
    en: 'Could not load payout records.',
    fr: 'Impossible de charger les versements.',
  },
  'payoutDesk.waiting': { sw: 'Yanasubiri: {{v0}}', en: 'Waiting: {{v0}}', fr: 'En attente : {{v0}}' },
  'payoutDesk.seller.menu': { sw: 'SELLER', en: 'SELLER', fr: 'VENDEURS' },
  'payoutDesk.agent.menu': { sw: 'AGENTS', en: 'AGENTS', fr: 'AGENTS' },
  'payoutDesk.seller.menuHint': {
    sw: 'Maombi ya kutoa pesa, mapato, payout za moja kwa moja na audit',
    en: 'Withdrawals, earnings, automatic payouts and audit',
    fr: 'Retraits, gains, versements automatiques et audit',
  },
  'payoutDesk.agent.menuHint': {
    sw: 'Maombi ya kutoa pesa, mapato yaliyozuiliwa, payout na audit',
    en: 'Withdrawals, held earnings, payouts and audit',
    fr: 'Retraits, gains retenus, versements et audit',
  },
  'payoutDesk.seller.title': { sw: 'Payout za Seller', en: 'Seller Payouts', fr: 'Versements aux vendeurs' },
  'payoutDesk.agent.title': { sw: 'Payout za Agent', en: 'Agent Payouts', fr: 'Versements aux agents' },
  'payoutDesk.datesIncomplete': {
    sw: 'Tarehe maalum hazijakamilika.',
    en: 'Custom dates are incomplete.',
    fr: 'Les dates choisies sont incomplètes.',
  },
  'payoutDesk.seller.mode': { sw: 'Mode ya Sasa', en: 'Current Mode', fr: 'Mode actuel' },
  'payoutDesk.agent.mode': { sw: 'Mode ya Sasa ya Agent', en: 'Agent Current Mode', fr: 'Mode actuel' },
  'payoutDesk.seller.payouts': {
    sw: 'Payout za seller:',
    en: 'Seller payouts:',
    fr: 'Versements aux vendeurs :',
  },
  'payoutDesk.agent.payouts': {
    sw: 'Payout za agent:',
    en: 'Agent payouts:',
    fr: 'Versements aux agents :',
  },
  'payoutDesk.manualWithdrawals': {
    sw: 'Kutoa pesa kwa ombi:',
    en: 'Manual withdrawals:',
    fr: 'Retraits manuels :',
  },
  'payoutDesk.on': { sw: 'IMEWASHWA', en: 'TURN ON', fr: 'ACTIVÉ' },
  'payoutDesk.off': { sw: 'IMEZIMWA', en: 'TURN OFF', fr: 'DÉSACTIVÉ' },
  'payoutDesk.seller.processing': { sw: 'Inashughulikiwa', en: 'Processing', fr: 'En cours' },
  'payoutDesk.seller.paid': { sw: 'Imelipwa', en: 'Paid', fr: 'Payés' },
  'payoutDesk.seller.failed': {
    sw: 'Imeshindikana / Imerudishwa',
    en: 'Failed/Reversed',
    fr: 'Échoués / annulés',
  },
  'payoutDesk.seller.held': { sw: 'Imezuiliwa', en: 'Held', fr: 'Retenus' },
  'payoutDesk.agent.processing': {
    sw: 'Agent: Inashughulikiwa',
    en: 'Agent Processing',
    fr: 'Agents : en cours',
  },
  'payoutDesk.agent.paid': { sw: 'Agent: Imelipwa', en: 'Agent Paid', fr: 'Agents : payés' },
  'payoutDesk.agent.failed': {
    sw: 'Agent: Imeshindikana / Imerudishwa',
    en: 'Agent Failed/Reversed',
    fr: 'Agents : échoués / annulés',
  },
  'payoutDesk.agent.held': { sw: 'Agent: Imezuiliwa', en: 'Agent Held', fr: 'Agents : retenus' },
  'payoutDesk.seller.withdrawals': {
    sw: 'Maombi ya Kutoa Pesa',
    en: 'Manual Withdrawal Requests',
    fr: 'Demandes de retrait',
  },
  'payoutDesk.agent.withdrawals': {
    sw: 'Maombi ya Agent ya Kutoa Pesa',
    en: 'Agent Manual Withdrawal Requests',
    fr: 'Demandes de retrait des agents',
  },
  'payoutDesk.seller.noWithdrawals': {
    sw: 'Hakuna ombi la kutoa pesa.',
    en: 'No manual withdrawal request.',
    fr: 'Aucune demande de retrait.',
  },
  'payoutDesk.agent.noWithdrawals': {
    sw: 'Hakuna ombi la agent la kutoa pesa.',
    en: 'No agent manual withdrawal request.',
    fr: 'Aucune demande de retrait d’un agent.',
  },
  'payoutDesk.seller.earnings': { sw: 'Mapato ya Seller', en: 'Seller Earnings', fr: 'Gains des vendeurs' },
  'payoutDesk.agent.earnings': { sw: 'Mapato ya Agent', en: 'Agent Earnings', fr: 'Gains des agents' },
  'payoutDesk.seller.noEarnings': {
    sw: 'Hakuna rekodi ya mapato ya seller.',
    en: 'No seller earning record.',
    fr: 'Aucun gain de vendeur.',
  },
  'payoutDesk.agent.noEarnings': {
    sw: 'Hakuna rekodi ya mapato ya agent.',
    en: 'No agent earning record.',
    fr: 'Aucun gain d’agent.',
  },
  'payoutDesk.seller.attempts': {
    sw: 'Majaribio ya Payout ya Moja kwa Moja',
    en: 'Automatic Payout Attempts',
    fr: 'Versements automatiques',
  },
  'payoutDesk.agent.attempts': {
    sw: 'Majaribio ya Payout ya Agent ya Moja kwa Moja',
    en: 'Agent Automatic Payout Attempts',
    fr: 'Versements automatiques aux agents',
  },
  'payoutDesk.seller.noAttempts': {
    sw: 'Hakuna jaribio la payout la moja kwa moja.',
    en: 'No automatic payout attempt.',
    fr: 'Aucun versement automatique.',
  },
  'payoutDesk.agent.noAttempts': {
    sw: 'Hakuna jaribio la payout ya agent la moja kwa moja.',
    en: 'No agent automatic payout attempt.',
    fr: 'Aucun versement automatique à un agent.',
  },
  'payoutDesk.seller.audits': {
    sw: 'Historia ya Audit ya Payout za Seller',
    en: 'Seller Payout Audit History',
    fr: 'Audit des versements aux vendeurs',
  },
  'payoutDesk.agent.audits': {
    sw: 'Historia ya Audit ya Payout za Agent',
    en: 'Agent Payout Audit History',
    fr: 'Audit des versements aux agents',
  },
  'payoutDesk.seller.noAudits': {
    sw: 'Hakuna tukio la audit ya payout.',
    en: 'No payout audit event.',
    fr: 'Aucun événement d’audit.',
  },
  'payoutDesk.agent.noAudits': {
    sw: 'Hakuna tukio la audit ya payout ya agent.',
    en: 'No agent payout audit event.',
    fr: 'Aucun événement d’audit des agents.',
  },
  'payoutDesk.seller.footer': {
    sw: 'Rekodi za mtoa huduma za seller: {{count}}. Salio haliwezi kuhaririwa hapa.',
    en: 'Seller provider records: {{count}}. Balances cannot be edited from this screen.',
    fr: 'Opérations du prestataire pour les vendeurs : {{count}}. Les soldes ne se modifient pas ici.',
  },
  'payoutDesk.agent.footer': {
    sw: 'Rekodi za mtoa huduma za agent: {{count}}. Salio haliwezi kuhaririwa hapa.',
    en: 'Agent provider records: {{count}}. Balances cannot be edited from this screen.',
    fr: 'Opérations du prestataire pour les agents : {{count}}. Les soldes ne se modifient pas ici.',
  },

  // What the records say
  'payoutDesk.approval': { sw: 'Idhini', en: 'Approval', fr: 'Approbation' },
  'payoutDesk.reference': { sw: 'Provider Ref', en: 'Provider Ref', fr: 'Réf. prestataire' },
  'payoutDesk.gross': { sw: 'Jumla ghafi', en: 'Gross total', fr: 'Total brut' },
  'payoutDesk.grossDelivery': { sw: 'Nauli ghafi', en: 'Gross Delivery', fr: 'Livraison brute' },
  'payoutDesk.commission': {
    sw: 'Kamisheni ya Vumaro',
    en: 'Vumaro Commission',
    fr: 'Commission de Vumaro',
  },
  'payoutDesk.mode': { sw: 'Mode', en: 'Mode', fr: 'Mode' },
  'payoutDesk.attempt': { sw: 'Jaribio', en: 'Test', fr: 'Essai' },
  'payoutDesk.failure': { sw: 'Kosa:', en: 'Failure:', fr: 'Échec :' },
  'payoutDesk.actor': { sw: 'Aliyefanya', en: 'Changed/Acted By', fr: 'Par' },
  'payoutDesk.previousMode': { sw: 'Mode ya Awali', en: 'Previous Mode', fr: 'Ancien mode' },
  'payoutDesk.newMode': { sw: 'Mode Mpya', en: 'New Mode', fr: 'Nouveau mode' },

  // What is done with them
  'payoutDesk.approve': { sw: 'HAKIKI NA UIDHINISHE', en: 'VERIFY & APPROVE', fr: 'VÉRIFIER ET APPROUVER' },
  'payoutDesk.byPhone': { sw: 'SIMU', en: 'PHONE', fr: 'TÉLÉPHONE' },
  'payoutDesk.seller.approveTitle': {
    sw: 'Thibitisha Kutoa Pesa',
    en: 'Confirm Withdrawal',
    fr: 'Confirmer le retrait',
  },
  'payoutDesk.agent.approveTitle': {
    sw: 'Thibitisha Agent Kutoa Pesa',
    en: 'Confirm Agent Withdrawal',
    fr: 'Confirmer le retrait de l’agent',
  },
  'payoutDesk.seller.approveMessage': {
    sw: 'Chagua njia uliyotumia kumhakiki mteja. Idhini haimaanishi payout imefanikiwa; backend inaamua kama idhini nyingine inahitajika kabla ya ClickPesa.',
    en: 'Choose the method you used to verify the customer. Approval does not mean payout success; the backend decides whether another approval is required before ClickPesa.',
    fr: 'Choisissez comment vous avez vérifié l’identité du client. Approuver ne veut pas dire que le versement a réussi ; le backend décide si une autre approbation est requise avant ClickPesa.',
  },
  'payoutDesk.agent.approveMessage': {
    sw: 'Chagua njia uliyotumia kumhakiki agent kabla ya idhini.',
    en: 'Choose the method you used to verify the agent before approval.',
    fr: 'Choisissez comment vous avez vérifié l’identité de l’agent avant l’approbation.',
  },
  'payoutDesk.approvalSaved': {
    sw: 'Idhini imehifadhiwa',
    en: 'Approval saved',
    fr: 'Approbation enregistrée',
  },
  'payoutDesk.approvalSavedMessage': {
    sw: 'Idhini {{v0}}/{{v1}} imehifadhiwa. Payout bado haijaachiliwa.',
    en: 'Approval {{v0}}/{{v1}} was saved. The payout has not been released yet.',
    fr: 'L’approbation {{v0}}/{{v1}} est enregistrée. Le versement n’est pas encore lancé.',
  },
  'payoutDesk.seller.approveFailed': {
    sw: 'Idhinisha Kutoa Pesa',
    en: 'Approve Withdrawal',
    fr: 'Approuver le retrait',
  },
  'payoutDesk.agent.approveFailed': {
    sw: 'Agent Kutoa Pesa',
    en: 'Agent Withdrawal',
    fr: 'Retrait de l’agent',
  },
  'payoutDesk.seller.notApproved': {
    sw: 'Idhini haijakamilika.',
    en: 'Approval was not completed.',
    fr: 'L’approbation n’a pas abouti.',
  },
  'payoutDesk.agent.notApproved': {
    sw: 'Hatua ya agent kutoa pesa haijakamilika.',
    en: 'Agent withdrawal action was not completed.',
    fr: 'L’action sur le retrait de l’agent n’a pas abouti.',
  },
  'payoutDesk.reject': { sw: 'Kataa', en: 'Reject', fr: 'Refuser' },
  'payoutDesk.seller.rejectTitle': {
    sw: 'Kataa Kutoa Pesa',
    en: 'Reject Withdrawal',
    fr: 'Refuser le retrait',
  },
  'payoutDesk.agent.rejectTitle': {
    sw: 'Kataa Agent Kutoa Pesa',
    en: 'Reject Agent Withdrawal',
    fr: 'Refuser le retrait de l’agent',
  },
  'payoutDesk.seller.rejectMessage': {
    sw: 'Kiasi kilichotengwa kitarudi kwenye mapato yanayopatikana. Endelea?',
    en: 'The reserved amount will be returned to available earnings. Continue?',
    fr: 'Le montant réservé reviendra aux gains disponibles. Continuer ?',
  },
  'payoutDesk.agent.rejectMessage': {
    sw: 'Kiasi kilichotengwa kitarudi kwenye mapato yanayopatikana ya agent. Endelea?',
    en: 'The reserved amount will be returned to the agent’s available earnings. Continue?',
    fr: 'Le montant réservé reviendra aux gains disponibles de l’agent. Continuer ?',
  },
  'payoutDesk.seller.notRejected': {
    sw: 'Kukataa hakujakamilika.',
    en: 'Rejection was not completed.',
    fr: 'Le refus n’a pas abouti.',
  },
  'payoutDesk.releaseHeld': {
    sw: 'ACHILIA BAADA YA UKAGUZI',
    en: 'RELEASE AFTER REVIEW',
    fr: 'LIBÉRER APRÈS VÉRIFICATION',
  },
  'payoutDesk.releaseTitle': {
    sw: 'Achilia Mapato ya Agent Yaliyozuiliwa',
    en: 'Release Held Agent Earning',
    fr: 'Libérer le gain retenu de l’agent',
  },
  'payoutDesk.releaseMessage': {
    sw: 'Tumia hii tu baada ya kuthibitisha kwamba agent alikamilisha delivery ipasavyo. Endelea?',
    en: 'Use this only after confirming that the agent completed the delivery correctly. Continue?',
    fr: 'À n’utiliser qu’après avoir vérifié que l’agent a bien effectué la livraison. Continuer ?',
  },
  'payoutDesk.release': { sw: 'Achilia', en: 'Release', fr: 'Libérer' },
  'payoutDesk.releaseFailed': {
    sw: 'Achilia Mapato ya Agent',
    en: 'Release Agent Earning',
    fr: 'Libérer le gain de l’agent',
  },
  'payoutDesk.notReleased': {
    sw: 'Kuachilia mapato ya agent hakujakamilika.',
    en: 'Agent earning release was not completed.',
    fr: 'La libération du gain n’a pas abouti.',
  },

  // Recovery
  'recovery.center': { sw: 'Kituo cha Recovery', en: 'Recovery Center', fr: 'Centre de récupération' },
  'recovery.attention': { sw: 'Inahitaji Uangalizi', en: 'Needs Attention', fr: 'À surveiller' },
  'recovery.attentionHint': {
    sw: 'Miamala iliyochelewa au yenye failure. Kila recovery action itawekwa kwenye audit trail.',
    en: 'Transactions zilizochelewa or zenye failure. Kila recovery action will be recorded audit trail.',
    fr: 'Transactions en retard ou en échec. Chaque action de récupération est inscrite dans l’audit.',
  },
  'recovery.none': {
    sw: 'Hakuna muamala uliokwama',
    en: 'No stuck transactions',
    fr: 'Aucune transaction bloquée',
  },
  'recovery.noneHint': {
    sw: 'Mfumo hauoni tatizo linalohitaji admin kwa sasa.',
    en: 'The system does not currently detect an issue that requires an admin.',
    fr: 'Le système ne détecte aucun problème qui demande un administrateur.',
  },
  'recovery.minutes': { sw: 'dakika', en: 'dakika', fr: 'minutes' },
  'recovery.detail': { sw: 'Maelezo ya Recovery', en: 'Recovery Detail', fr: 'Détail de la récupération' },
  'recovery.title': { sw: 'Recovery', en: 'Recovery', fr: 'Récupération' },
  'recovery.notFound': {
    sw: 'Taarifa za recovery hazijapatikana.',
    en: 'Recovery information was not found.',
    fr: 'Les informations de récupération sont introuvables.',
  },
  'recovery.timelineNotLoaded': {
    sw: 'Imeshindikana kupakia timeline.',
    en: 'Could not load the timeline.',
    fr: 'Impossible de charger l’historique.',
  },
  'recovery.buyer': { sw: 'Mnunuzi:', en: 'Buyer:', fr: 'Acheteur :' },
  'recovery.payment': { sw: 'Malipo:', en: 'Payment:', fr: 'Paiement :' },
  'recovery.payout': { sw: 'Payout:', en: 'Payout:', fr: 'Versement :' },
  'recovery.reason': { sw: 'Sababu ya Admin', en: 'Admin reason', fr: 'Motif de l’administrateur' },
  'recovery.reasonExample': {
    sw: 'Mfano: ClickPesa dashboard inathibitisha success',
    en: 'Example: ClickPesa dashboard confirms success',
    fr: 'Exemple : le tableau ClickPesa confirme le succès',
  },
  'recovery.actions': { sw: 'Hatua za Recovery', en: 'Recovery Actions', fr: 'Actions de récupération' },
  'recovery.noAction': {
    sw: 'Hakuna hatua salama kwa status hii',
    en: 'No action safely for status this',
    fr: 'Aucune action sûre pour ce statut',
  },
  'recovery.noActionHint': {
    sw: 'Recovery haipaswi kulazimisha release au refund bila uthibitisho wa mtoa huduma. Kagua timeline na ClickPesa kwanza.',
    en: 'Recovery must not force a release or refund without provider confirmation. Review the timeline and ClickPesa first.',
    fr: 'La récupération ne doit forcer ni versement ni remboursement sans confirmation du prestataire. Consultez d’abord l’historique et ClickPesa.',
  },
  'recovery.timeline': {
    sw: 'Timeline ya Muamala',
    en: 'Transaction Timeline',
    fr: 'Historique de la transaction',
  },
  'recovery.noEvents': {
    sw: 'Hakuna matukio yaliyorekodiwa.',
    en: 'No recorded events.',
    fr: 'Aucun événement enregistré.',
  },
  'recovery.notAllowed': {
    sw: 'Hatua hii bado hairuhusiwi',
    en: 'Action is not allowed yet',
    fr: 'Action pas encore autorisée',
  },
  'recovery.notAllowedHint': {
    sw: 'Onyesha upya Maelezo ya Recovery, kisha kagua uthibitisho wa mtoa huduma.',
    en: 'Refresh Recovery Detail, then review the provider confirmation.',
    fr: 'Actualisez le détail, puis vérifiez la confirmation du prestataire.',
  },
  'recovery.reasonShort': {
    sw: `Andika sababu ya recovery yenye angalau herufi ${SHORTEST_REASON.paymentRecovery}.`,
    en: `Enter a recovery reason with at least ${SHORTEST_REASON.paymentRecovery} characters.`,
    fr: `Saisissez un motif d’au moins ${SHORTEST_REASON.paymentRecovery} caractères.`,
  },
  'recovery.done': { sw: 'Imefanikiwa', en: 'Successful', fr: 'Réussi' },
  'recovery.doneMessage': {
    sw: '{{v0}} imekamilika.',
    en: '{{v0}} completed.',
    fr: '{{v0}} : terminé.',
  },
  'recovery.notDone': { sw: 'Haijafanyika', en: 'Not done', fr: 'Non effectué' },
  'recovery.sessionOver': {
    sw: 'Muda wa admin session umeisha. Rudi Admin Panel, weka password yako, kisha jaribu tena.',
    en: 'Admin session expired. Return to the Admin Panel, enter your password, then try again.',
    fr: 'La session d’administration a expiré. Revenez au panneau, saisissez votre mot de passe, puis réessayez.',
  },
  'recovery.notPermitted': {
    sw: 'Akaunti hii haina ruhusa ya kufanya uamuzi wa Recovery.',
    en: 'This account does not have permission to make a Recovery decision.',
    fr: 'Ce compte n’est pas autorisé à prendre une décision de récupération.',
  },

  // Partners
  'adminPartners.title': { sw: 'Partner Program', en: 'Partner Program', fr: 'Programme partenaires' },
  'adminPartners.alert': { sw: 'Partner Admin', en: 'Partner Admin', fr: 'Admin partenaires' },
  'adminPartners.notLoaded': {
    sw: 'Imeshindikana kupakia.',
    en: 'Could not load.',
    fr: 'Chargement impossible.',
  },
  'adminPartners.failed': { sw: 'Hatua imeshindikana.', en: 'The action failed.', fr: 'L’action a échoué.' },
  'adminPartners.codeNeeded': {
    sw: 'Hatua hii inahitaji MFA. Weka authenticator code sahihi.',
    en: 'This action requires MFA. Enter a valid authenticator code.',
    fr: 'Cette action exige la MFA. Saisissez un code d’authentification valide.',
  },
  'adminPartners.proof': {
    sw: 'Uthibitisho wa Hatua Nyeti',
    en: 'Sensitive Action Proof',
    fr: 'Preuve pour les actions sensibles',
  },
  'adminPartners.proofHint': {
    sw: 'Mabadiliko ya Partner yanahitaji sababu + authenticator MFA. Historia ya zamani haibadilishwi.',
    en: 'Partner changes require a reason + authenticator MFA. Old history is not changed.',
    fr: 'Chaque changement exige un motif et la MFA. L’historique n’est pas modifié.',
  },
  'adminPartners.network': { sw: 'Mtandao wa Partner', en: 'Partner Network', fr: 'Réseau de partenaires' },
  'adminPartners.mvpCommissions': {
    sw: 'Commission za MVP',
    en: 'MVP commissions',
    fr: 'Commissions MVP',
  },
  'adminPartners.businessReferrals': {
    sw: 'Biashara alizoleta',
    en: 'Business referrals',
    fr: 'Entreprises parrainées',
  },
  'adminPartners.businessCommissions': {
    sw: 'Commission za biashara',
    en: 'Business commissions',
    fr: 'Commissions d’entreprise',
  },
  'adminPartners.business': { sw: 'Biashara', en: 'Business', fr: 'Entreprises' },
  'adminPartners.lifetime': { sw: 'Jumla ya wakati wote', en: 'Lifetime', fr: 'Depuis le début' },
  'adminPartners.code': { sw: 'Referral code', en: 'Referral code', fr: 'Code de parrainage' },
  'adminPartners.codeOf': {
    sw: 'Referral code: {{name}}',
    en: 'Referral code: {{name}}',
    fr: 'Code de parrainage : {{name}}',
  },
  'adminPartners.saveCode': { sw: 'HIFADHI CODE', en: 'SAVE CODE', fr: 'ENREGISTRER LE CODE' },
  'adminPartners.suspend': { sw: 'SITISHA', en: 'SITISHA', fr: 'SUSPENDRE' },
  'adminPartners.pause': {
    sw: 'SIMAMISHA COMMISSION',
    en: 'PAUSE COMMISSION',
    fr: 'SUSPENDRE LA COMMISSION',
  },
  'adminPartners.allow': {
    sw: 'RUHUSU COMMISSION',
    en: 'ALLOW COMMISSION',
    fr: 'AUTORISER LA COMMISSION',
  },
  'adminPartners.askCode': {
    sw: 'Badilisha referral code ya {{v0}}',
    en: 'Change referral code for {{v0}}',
    fr: 'Changer le code de parrainage de {{v0}}',
  },
  'adminPartners.askSuspend': { sw: 'Sitisha {{v0}}', en: 'Suspend {{v0}}', fr: 'Suspendre {{v0}}' },
  'adminPartners.askActivate': { sw: 'Washa {{v0}}', en: 'Activate {{v0}}', fr: 'Activer {{v0}}' },
  'adminPartners.askPause': {
    sw: 'Simamisha commission ya {{v0}}',
    en: 'Pause commission for {{v0}}',
    fr: 'Suspendre la commission de {{v0}}',
  },
  'adminPartners.askAllow': {
    sw: 'Ruhusu commission ya {{v0}}',
    en: 'Allow commission for {{v0}}',
    fr: 'Autoriser la commission de {{v0}}',
  },
  'adminPartners.policy': {
    sw: 'Sera ya Commission',
    en: 'Commission Policy',
    fr: 'Politique de commission',
  },
  'adminPartners.activeFrom': {
    sw: 'Tarehe ya kuanza (ISO)',
    en: 'Effective ISO date',
    fr: 'Date d’effet (ISO)',
  },
  'adminPartners.month': {
    sw: 'Mwezi {{month}} · siku {{from}}-{{to}}',
    en: 'Month {{month}} · days {{from}}-{{to}}',
    fr: 'Mois {{month}} · jours {{from}}-{{to}}',
  },
  'adminPartners.addMonth': { sw: '+ ONGEZA MWEZI', en: '+ ADD MONTH', fr: '+ AJOUTER UN MOIS' },
  'adminPartners.saveDraft': { sw: 'HIFADHI DRAFT', en: 'SAVE DRAFT', fr: 'ENREGISTRER LE BROUILLON' },
  'adminPartners.askDraft': {
    sw: 'Hifadhi draft ya sera ya commission ya Partner',
    en: 'Save Partner commission policy draft',
    fr: 'Enregistrer le brouillon de la politique de commission',
  },
  'adminPartners.starts': { sw: 'Inaanza', en: 'Starts', fr: 'Débute' },
  'adminPartners.publish': { sw: 'CHAPISHA', en: 'PRINT', fr: 'PUBLIER' },
  'adminPartners.askPublish': {
    sw: 'Chapisha sera ya commission v{{v0}}',
    en: 'Publish commission policy v{{v0}}',
    fr: 'Publier la politique de commission v{{v0}}',
  },
  'adminPartners.history': {
    sw: 'Historia ya Commission za VUMARO BUSINESS',
    en: 'VUMARO BUSINESS Commission History',
    fr: 'Commissions VUMARO BUSINESS',
  },
  'adminPartners.noHistory': {
    sw: 'Bado hakuna historia ya commission za biashara.',
    en: 'No Business commission history yet.',
    fr: 'Aucune commission d’entreprise pour le moment.',
  },
  'adminPartners.askReverse': {
    sw: 'Rudisha commission {{v0}} ya {{v1}}',
    en: 'Reverse commission {{v0}} for {{v1}}',
    fr: 'Annuler la commission {{v0}} pour {{v1}}',
  },
} satisfies CopyTexts;
