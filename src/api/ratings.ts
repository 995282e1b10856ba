/*
 * Sends the rating of one transaction, and asks past any cache whether the user has already given
 * one.
 */
import { apiRequest } from './core/client';
import { send } from './core/send';

export function createRating(rating: {
  transactionId: string;
  score: number;
  comment: string;
}): Promise<unknown> {
  const { transactionId, score, comment } = rating;
  return send('POST', '/ratings', { transactionId, score, comment });
}

export async function hasUserRatedTransaction(transactionId: string): Promise<boolean> {
  const path = `/ratings/transactions/${encodeURIComponent(transactionId)}/status` as const;
  const { alreadyRated } = await apiRequest(path, { cache: 'no-store' });
  // Anything but a plain true counts as not yet rated.
  return alreadyRated === true;
}
