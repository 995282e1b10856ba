import type { Words } from '../../core/words';

/** Why somebody's money has not been sent, in words for administrators. */
export const WHY_NOT_SENT = {
  withProvider: {
    sw: 'Mtoa huduma bado anayo malipo haya na anaweza kuyafikisha. Anaulizwa tena kila saa; ukituma sasa yanaweza kulipwa mara mbili.',
    en: 'The provider still has this payout and may deliver it. It is asked again every hour; if you send it now, it could be paid twice.',
    fr: 'Le prestataire détient encore ce versement et peut le livrer. Il est interrogé chaque heure ; renvoyé maintenant, il pourrait être payé deux fois.',
  },
  profile: {
    sw: 'Mpokeaji bado hajaweka njia ya kupokea malipo. Malipo yatatumwa yenyewe akishaiweka.',
    en: 'The receiver has not added payout details yet. The payout goes out by itself once they have.',
    fr: 'Le bénéficiaire n’a pas encore ajouté ses coordonnées de versement. L’argent partira dès qu’il l’aura fait.',
  },
  payouts: {
    sw: 'Payout zimezimwa kwa mpokeaji huyu. Malipo yatatumwa yenyewe zikiwashwa.',
    en: 'Payouts are switched off for this receiver. The money goes out by itself once they are on again.',
    fr: 'Les versements sont désactivés pour ce bénéficiaire. L’argent partira dès leur réactivation.',
  },
} satisfies Record<string, Words>;
