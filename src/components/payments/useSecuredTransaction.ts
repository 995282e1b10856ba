import { useEffect, useRef } from 'react';

import { getTransaction, type Transaction } from '@/api/transactions';
import type { Refresh } from '@/components/Screen';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { instantReplace, runAfterNavigationTransition } from '@/hooks/navigation';
import { useTransaction } from '@/providers/TransactionProvider';
import { purchaseKind } from '@/rules/purchaseKind';

const POLL_MS = 2_000;
const MOST_READS = 15;

/**
 * Keeps the held transaction true while its buyer looks at the success screen: sends a payment that is not secured
 * back to its waiting, and follows what the seller does, also by asking while a digital purchase is being delivered.
 */
export function useSecuredTransaction(transaction: Transaction): Refresh {
  const { updateCurrentTransaction } = useTransaction();
  const refresh = useLiveTransaction(transaction);
  const opened = useRef(false);
  const { id, status } = transaction;
  const { digital, paid } = purchaseKind(transaction);

  useEffect(() => {
    // Later the screen shows what became of the money.
    if (opened.current) return;
    opened.current = true;
    if (status !== 'payment_secured' && !paid) instantReplace('/payment-processing');
  }, [status, paid]);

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

  return refresh;
}
