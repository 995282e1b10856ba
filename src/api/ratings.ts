import { apiRequest } from './core/client';

export function createRating(rating: {
  transactionId: string;
  score: number;
  comment: string;
}): Promise<unknown> {
  const { transactionId, score, comment } = rating;
  return apiRequest('/ratings', { method: 'POST', body: JSON.stringify({ transactionId, score, comment }) });
}

export async function hasUserRatedTransaction(transactionId: string): Promise<boolean> {
  const path = `/ratings/transactions/${encodeURIComponent(transactionId)}/status`;
  const { alreadyRated } = await apiRequest<{ alreadyRated?: unknown }>(path, { cache: 'no-store' });
  return alreadyRated === true;
}
