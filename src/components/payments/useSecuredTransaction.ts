import { useEffect, useRef } from 'react';

import { getTransaction, type Transaction } from '@/api/transactions';
import { instantReplace, runAfterNavigationTransition } from '@/hooks/navigation';
import { useLatest } from '@/hooks/useLatest';
import { useTransaction } from '@/providers/TransactionProvider';
import { purchaseKind } from '@/rules/purchaseKind';

const POLL_MS = 2_000;
const MOST_READS = 15;

/**
 * Keeps the held transaction true while its buyer looks at the success screen: sends a payment that is not secured
 * back to its waiting, fetches the seller's deadline, and follows the delivery of a digital purchase.
 */
export function useSecuredTransaction(transaction: Transaction) {
  const { updateCurrentTransaction } = useTransaction();
  const synced = useRef(false);
  const latest = useLatest(transaction);
  const { id, status, sellerResponseDeadline } = transaction;
  const { digital, paid } = purchaseKind(transaction);

  useEffect(() => {
    if (synced.current) return;
    synced.current = true;
    if (status !== 'payment_secured' && !paid) return instantReplace('/payment-processing');
    if (digital || latest.current.sellerResponseDeadline) return;
    let open = true;
    const withdraw = runAfterNavigationTransition(() => {
      getTransaction(id).then(
        (fresh) => {
          if (open) updateCurrentTransaction(fresh);
        },
        () => {
          synced.current = false;
        },
      );
    });
    return () => {
      open = false;
      withdraw();
    };
  }, [id, status, paid, digital, sellerResponseDeadline, latest, updateCurrentTransaction]);

  const delivering = digital && status === 'payment_secured';
  useEffect(() => {
    if (!delivering) return;
    let open = true;
    let reads = 0;
    let timer: ReturnType<typeof setInterval> | undefined;
    const read = () => {
      if (++reads > MOST_READS) return clearInterval(timer);
      getTransaction(id).then(
        (fresh) => {
          if (open) updateCurrentTransaction(fresh);
        },
        () => {},
      );
    };
    const withdraw = runAfterNavigationTransition(() => {
      read();
      timer = setInterval(read, POLL_MS);
    });
    return () => {
      open = false;
      withdraw();
      clearInterval(timer);
    };
  }, [id, delivering, updateCurrentTransaction]);
}
