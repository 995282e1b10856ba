/*
 * Composes what a person reads in Swahili, English and French once a withdrawal of theirs is over.
 * The amount is turned into words first, the texts for all four ends are built around it, and the
 * end then picks one title and message. Nothing is sent or stored here: the caller gets a notice
 * and has to deliver it.
 */
import type { Notice } from '../../core/notify';
import { amountWords, type Words } from '../../core/words';

type End = 'paid' | 'failed' | 'returnedAutomatic' | 'rejected';

/** Tells a person how their withdrawal has ended. */
export function withdrawalNotice(end: End, amount: number): Notice {
  // No currency is passed along, because the sentences write TZS themselves: before the number in
  // Swahili and English, after it in French.
  const sum = amountWords(amount);
  // Three of the four ends share the type payout_failed, so only the words tell a rejected
  // withdrawal from one that did not arrive.
  return { type: end === 'paid' ? 'payout_completed' : 'payout_failed', ...wordsOf(sum)[end] };
}

/**
 * Shared by both ends in which the money came back unasked; their messages differ in what to do
 * next.
 */
const NOT_ARRIVED = { sw: 'Malipo hayajakufikia', en: 'Your payout failed', fr: 'Votre versement a échoué' };

const wordsOf = (sum: Words) => ({
  paid: {
    title: { sw: 'Umelipwa', en: 'You have been paid', fr: 'Vous avez été payé' },
    message: {
      sw: `TZS ${sum.sw} zimetumwa kwako.`,
      en: `TZS ${sum.en} has been sent to you.`,
      fr: `${sum.fr} TZS vous ont été envoyés.`,
    },
  },
  failed: {
    title: NOT_ARRIVED,
    message: {
      sw: `TZS ${sum.sw} zimerudi kwenye mapato yako. Kagua njia yako ya kupokea malipo, kisha omba tena.`,
      en: `TZS ${sum.en} went back to your earnings. Check your payout details, then ask again.`,
      fr: `${sum.fr} TZS sont revenus à vos gains. Vérifiez vos coordonnées de versement, puis redemandez.`,
    },
  },
  // Whoever is paid without asking has nowhere to ask.
  returnedAutomatic: {
    title: NOT_ARRIVED,
    message: {
      sw: `TZS ${sum.sw} zimerudi kwenye mapato yako. Kagua njia yako ya kupokea malipo na uihifadhi upya; kisha tutatuma tena.`,
      en: `TZS ${sum.en} went back to your earnings. Check your payout details and save them again, and we will resend the money.`,
      fr: `${sum.fr} TZS sont revenus à vos gains. Vérifiez vos coordonnées de versement et enregistrez-les à nouveau ; nous les renverrons.`,
    },
  },
  rejected: {
    title: {
      sw: 'Ombi la kutoa pesa limekataliwa',
      en: 'Your withdrawal was rejected',
      fr: 'Votre retrait a été refusé',
    },
    message: {
      sw: `TZS ${sum.sw} zimerudi kwenye mapato yako. Wasiliana na huduma kwa wateja kama una swali.`,
      en: `TZS ${sum.en} went back to your earnings. Ask customer support if you have a question.`,
      fr: `${sum.fr} TZS sont revenus à vos gains. Pour toute question, contactez l’assistance.`,
    },
  },
});
