import type { CopyTexts } from '../copyCatalogue';

/** Employee work. */
export const copy = {
  // The day
  'work.confirmStart': {
    sw: 'Una uhakika unataka kuanza kazi sasa?',
    en: 'Are you sure you want to start work now?',
    fr: 'Voulez-vous vraiment commencer le travail maintenant ?',
  },
  'work.startWork': { sw: 'ANZA KAZI', en: 'START WORK', fr: 'COMMENCER' },
  'work.confirmTaskStart': {
    sw: 'Thibitisha kuwa unaanza: {{v0}}',
    en: 'Confirm that you are starting: {{v0}}',
    fr: 'Confirmez que vous commencez : {{v0}}',
  },
  'work.confirmTaskDone': {
    sw: 'Thibitisha kuwa umekamilisha: {{v0}}',
    en: 'Confirm that you have completed: {{v0}}',
    fr: 'Confirmez que vous avez terminé : {{v0}}',
  },
  'work.confirmFinish': {
    sw: 'Ukithibitisha, siku yako ya kazi itafungwa. Una uhakika unataka kumaliza kazi?',
    en: 'If you confirm, your workday will be closed. Are you sure you want to finish work?',
    fr: 'Si vous confirmez, votre journée de travail sera clôturée. Voulez-vous vraiment terminer le travail ?',
  },
  'work.finishWork': { sw: 'MALIZA KAZI', en: 'FINISH WORK', fr: 'TERMINER LE TRAVAIL' },
  'work.locationMissing': {
    sw: 'Development Build hii haina Vumaro GPS. Sakinisha Development Build mpya kisha ujaribu tena.',
    en: 'This Development Build does not include Vumaro GPS. Install a new Development Build and try again.',
    fr: 'Ce Development Build ne contient pas Vumaro GPS. Installez un nouveau Development Build et réessayez.',
  },
  'work.locationOff': {
    sw: 'Hatujaweza kujua ulipo. Washa location ya simu yako, kisha jaribu tena.',
    en: 'We could not tell where you are. Turn on your phone’s location, then try again.',
    fr: 'Votre position est introuvable. Activez la localisation de votre téléphone, puis réessayez.',
  },
  'work.locationRefused': {
    sw: 'Ruhusu location ili kuthibitisha kuwa umefika eneo la kazi.',
    en: 'Allow location access to confirm that you reached the work location.',
    fr: 'Autorisez la localisation pour confirmer que vous êtes arrivé sur le lieu de travail.',
  },

  // The team
  'work.confirmAccept': {
    sw: 'Thibitisha kukubali kazi: {{v0}}',
    en: 'Confirm accepting the task: {{v0}}',
    fr: 'Confirmez l’acceptation de la tâche : {{v0}}',
  },
  'work.confirmRework': {
    sw: 'Thibitisha kurudisha kazi hii ifanyiwe marekebisho: {{v0}}',
    en: 'Confirm returning this task for revision: {{v0}}',
    fr: 'Confirmez le renvoi de cette tâche pour correction : {{v0}}',
  },

  // Requests
  'work.leave': { sw: 'Likizo', en: 'Leave', fr: 'Congé' },
  'work.leaveInvalid': {
    sw: 'Weka siku za likizo, tarehe ya kuanza (YYYY-MM-DD) na sababu.',
    en: 'Enter the leave days, start date (YYYY-MM-DD), and reason.',
    fr: 'Saisissez les jours de congé, la date de début (YYYY-MM-DD) et le motif.',
  },
  'lang.hr.requestLeave': { sw: 'OMBA LIKIZO', en: 'REQUEST LEAVE', fr: 'DEMANDER UN CONGÉ' },
  'work.confirmLeave': {
    sw: 'Thibitisha ombi la likizo: siku {{v0}} kuanzia {{v1}}.',
    en: 'Confirm the leave request: {{v0}} days starting {{v1}}.',
    fr: 'Confirmez la demande de congé : {{v0}} jours à partir du {{v1}}.',
  },
  'work.confirmRequest': {
    sw: 'Thibitisha kuwa unataka kutuma ombi hili.',
    en: 'Confirm that you want to send this request.',
    fr: 'Confirmez que vous voulez envoyer cette demande.',
  },
  'work.sendRequest': { sw: 'TUMA OMBI', en: 'SEND REQUEST', fr: 'ENVOYER LA DEMANDE' },
  'work.proposalRejected': { sw: 'PROPOSAL IMEKATALIWA', en: 'PROPOSAL REJECTED', fr: 'PROPOSITION REFUSÉE' },
  'work.acceptProposal': { sw: 'KUBALI PROPOSAL', en: 'ACCEPT PROPOSAL', fr: 'ACCEPTER LA PROPOSITION' },
  'work.rejectProposal': { sw: 'KATAA PROPOSAL', en: 'REJECT PROPOSAL', fr: 'REFUSER LA PROPOSITION' },
  'work.confirmAcceptProposal': {
    sw: 'Thibitisha kuwa unakubali proposal ya likizo ya siku {{v0}} kuanzia {{v1}}.',
    en: 'Confirm that you accept the {{v0}}-day leave proposal starting {{v1}}.',
    fr: 'Confirmez que vous acceptez la proposition de congé de {{v0}} jours à partir du {{v1}}.',
  },
  'work.confirmRejectProposal': {
    sw: 'Thibitisha kuwa unataka kukataa proposal hii ya likizo.',
    en: 'Confirm that you want to reject this leave proposal.',
    fr: 'Confirmez que vous voulez refuser cette proposition de congé.',
  },
  'work.confirmAcceptOffer': {
    sw: 'Thibitisha kuwa unakubali ofa hii.',
    en: 'Confirm that you accept this offer.',
    fr: 'Confirmez que vous acceptez cette offre.',
  },
  'work.confirmRejectOffer': {
    sw: 'Thibitisha kuwa unakataa ofa hii.',
    en: 'Confirm that you reject this offer.',
    fr: 'Confirmez que vous refusez cette offre.',
  },
  'work.confirmOvertime': {
    sw: 'Thibitisha kutuma ombi la overtime la dakika {{v0}} tarehe {{v1}}.',
    en: 'Confirm submitting an overtime request for {{v0}} minutes on {{v1}}.',
    fr: 'Confirmez l’envoi d’une demande d’heures supplémentaires de {{v0}} minutes le {{v1}}.',
  },
} satisfies CopyTexts;
