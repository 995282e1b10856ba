import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { getTransaction, listenTransactionById, type Transaction } from '@/api/transactions';
import type { Refresh } from '@/components/Screen';
import { runAfterNavigationTransition } from '@/hooks/navigation';
import { useAction } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { useTransaction } from '@/providers/TransactionProvider';

/**
 * Keeps the held transaction as the service has it while its screen is in view, so that the other party's steps show
 * by themselves. Returns what `Screen` needs to let the person ask for the latest, should the line be down.
 */
export function useLiveTransaction(
  { id }: Pick<Transaction, 'id'>,
  onChange?: (transaction: Transaction) => void,
): Refresh {
  const { updateCurrentTransaction } = useTransaction();
  const latestOnChange = useLatest(onChange);
  const { busy, read } = useAction();

  const receive = useCallback(
    (transaction: Transaction | null) => {
      if (!transaction) return;
      updateCurrentTransaction(transaction);
      latestOnChange.current?.(transaction);
    },
    [latestOnChange, updateCurrentTransaction],
  );

  useFocusEffect(
    useCallback(() => {
      if (!id) return;
      let stop = () => {};
      const withdraw = runAfterNavigationTransition(() => {
        stop = listenTransactionById(id, receive);
      });
      return () => {
        withdraw();
        stop();
      };
    }, [id, receive]),
  );

  return {
    refreshing: busy !== null,
    onRefresh: () => void read('refresh', async () => receive(await getTransaction(id))),
  };
}
