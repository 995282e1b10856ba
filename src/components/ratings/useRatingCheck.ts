import { hasUserRatedTransaction } from '@/api/ratings';
import type { Transaction } from '@/api/transactions';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { mobileSafeLogger } from '@/platform/logger';
import { useAuth } from '@/providers/AuthProvider';

/** Whom the signed-in person rates for a transaction, and whether they have done so. */
export function useRatingCheck({ id, buyerId, sellerId }: Transaction, failureEvent: string) {
  const { currentUser } = useAuth();
  const userId = currentUser?.id;
  const ratedId = userId === buyerId ? sellerId : buyerId;

  const { data, loading, setData } = useScreenQuery({
    queryKey: ['rated', id, userId],
    queryFn: async () => {
      try {
        return await hasUserRatedTransaction(id);
      } catch (error) {
        // Rating stays possible: the service refuses a second one.
        mobileSafeLogger.warn(failureEvent, { error });
        throw error;
      }
    },
    enabled: Boolean(userId && id && ratedId),
  });

  return { ratedId, checking: loading, alreadyRated: data === true, markRated: () => setData(true) };
}
