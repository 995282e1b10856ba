import { hasUserRatedTransaction } from '@/api/ratings';
import type { Transaction } from '@/api/transactions';
import { useLoad } from '@/hooks/useLoad';
import { mobileSafeLogger } from '@/platform/logger';
import { useAuth } from '@/providers/AuthProvider';

/** Whom the signed-in person rates for a transaction, and whether they have done so. */
export function useRatingCheck({ id, buyerId, sellerId }: Transaction, failureEvent: string) {
  const { currentUser } = useAuth();
  const userId = currentUser?.id;
  const ratedId = userId === buyerId ? sellerId : buyerId;

  const { data, loading, setData } = useLoad(
    async () => {
      try {
        return await hasUserRatedTransaction(id);
      } catch (error) {
        // Rating stays possible: the service refuses a second one.
        mobileSafeLogger.warn(failureEvent, { error });
        throw error;
      }
    },
    [id, userId, ratedId],
    { enabled: Boolean(userId && id && ratedId) },
  );

  return { ratedId, checking: loading, alreadyRated: data === true, markRated: () => setData(true) };
}
