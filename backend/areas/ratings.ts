/*
 * Lets the buyer and the seller of a completed transaction rate each other once, and keeps a trust
 * score on the rated account. The route settles who may rate whom, and rate then stores the rating
 * and works out the score anew from the stored ratings. The id built by ratingId ties one rating
 * to one rater and transaction, and both the refusal of a second rating and the status route rely
 * on it.
 */
import { isTransactionBuyer, isTransactionParticipant } from '@/rules/transactions';
import type { Account } from '../core/account';
import { number, optionalText } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { transactionOf, noSuchTransaction } from '../shared/transactions/transactionRecords';
import { accountsOf } from '../shared/people/accounts';

/** What one party of a transaction thinks of the other. */
type Rating = StoredRecord & {
  transactionId: string;
  raterId: string;
  ratedId: string;
  score: number;
  comment: string;
  createdAt: string;
};

export const ratings: Area = {
  install(service) {
    const { rest } = service;

    rest('POST', '/ratings', { access: 'user' }, (call) => {
      const { account, body } = call;
      const transaction = transactionOf(service, body.transactionId);
      // A stranger gets the refusal for a missing transaction, which does not reveal that there is
      // one.
      if (!isTransactionParticipant(transaction, account)) throw noSuchTransaction();
      if (transaction.status !== 'completed') throw new Refusal(409, 'NOT_COMPLETED', NOT_YET);
      // This check and the storing in rate run without an await between them, so two calls at once
      // cannot both pass. An await added in between would open that gap.
      if (ratingsOf(service).get(ratingId(transaction.id, account))) {
        throw new Refusal(409, 'ALREADY_RATED', ONCE_ONLY);
      }
      const ratedId = isTransactionBuyer(transaction, account) ? transaction.sellerId : transaction.buyerId;
      // The other side may have no account, as with purchases from Vumaro itself, and then there
      // is nobody whose score could change.
      if (!accountsOf(service.store).get(ratedId)) throw new Refusal(409, 'NOT_RATED', NOT_VUMARO);
      return rate(service, {
        id: ratingId(transaction.id, account),
        transactionId: transaction.id,
        raterId: account.id,
        ratedId,
        score: number(body, 'score', { min: 1, max: 5, whole: true }),
        comment: optionalText(body, 'comment'),
        createdAt: service.clock.iso(),
      });
    });

    rest('GET', '/ratings/transactions/:id/status', { access: 'user' }, ({ account, params }) => ({
      alreadyRated: Boolean(ratingsOf(service).get(ratingId(params.id ?? '', account))),
    }));
  },
};

/** Keeps the rating, and makes the person's trust score the mean of all that they were given. */
export function rate(service: Service, rating: Rating): Rating {
  // Stored before the scores are collected, so the new one is part of the mean and the division is
  // by at least one. The checks on who may rate are the caller's task.
  const kept = ratingsOf(service).put(rating);
  const scores = ratingsOf(service)
    .filter(({ ratedId }) => ratedId === rating.ratedId)
    .map(({ score }) => score);
  const mean = scores.reduce((sum, score) => sum + score, 0) / scores.length;
  // Rounded to one decimal: scores of 5, 4 and 2 have a mean of 3.667, which becomes 36.67, then
  // 37, then 3.7.
  accountsOf(service.store).patch(rating.ratedId, { trustScore: Math.round(mean * 10) / 10 });
  return kept;
}

/**
 * The rater is part of the id, so the two parties of one transaction have separate ratings.
 */
export const ratingId = (transactionId: string, rater: Pick<Account, 'id'>) => `${transactionId}_${rater.id}`;
const ratingsOf = ({ store }: Service) => store.collection<Rating>('ratings');

const NOT_YET = {
  sw: 'Unaweza kutoa maoni muamala ukikamilika.',
  en: 'You can give feedback once the transaction is completed.',
  fr: 'Vous pourrez donner votre avis une fois la transaction terminée.',
};

const ONCE_ONLY = {
  sw: 'Umeshatoa maoni kwa muamala huu.',
  en: 'You have already rated this transaction.',
  fr: 'Vous avez déjà évalué cette transaction.',
};

const NOT_VUMARO = {
  sw: 'Ununuzi kutoka Vumaro yenyewe hautolewi maoni.',
  en: 'Purchases from Vumaro itself are not rated.',
  fr: 'Les achats auprès de Vumaro ne sont pas évalués.',
};
