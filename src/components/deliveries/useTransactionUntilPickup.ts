import type { Transaction } from '@/api/transactions';
import type { Refresh } from '@/components/Screen';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { instantReplace } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';

/** Follows a transaction whose goods the seller still has; once an agent has fetched them, the seller goes on to wait. */
export function useTransactionUntilPickup(transaction: Transaction): Refresh {
  const { currentUser } = useAuth();
  return useLiveTransaction(transaction, ({ status, deliveryMode, deliveryStatus, sellerId }) => {
    const fetched =
      status === 'shipped' && deliveryMode === 'vumaro_assisted' && deliveryStatus === 'in_transit';
    if (fetched && sellerId === currentUser?.id) instantReplace('/seller/waiting');
  });
}
