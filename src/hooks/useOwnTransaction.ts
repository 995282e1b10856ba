import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import type { Transaction } from '@/api/transactions';
import { useTransaction } from '@/providers/TransactionProvider';

import { useLatest } from './useLatest';

/**
 * The current transaction, as the screen that calls this opened with it. A notice that is tapped makes another transaction the
 * current one while its own screen lies on top; what was typed below belongs to the first, and stays with it.
 */
export function useOwnTransaction(): Transaction | null {
  const { currentTransaction, setCurrentTransaction } = useTransaction();
  const [held, hold] = useState(currentTransaction);
  const covered = held && currentTransaction && held.id !== currentTransaction.id;
  if (!covered && held !== currentTransaction) hold(currentTransaction);

  // What is done here must be done to the transaction that is shown here.
  const takeBack = useLatest(() => {
    if (covered) setCurrentTransaction(held);
  });
  useFocusEffect(useCallback(() => takeBack.current(), [takeBack]));
  return covered ? held : currentTransaction;
}
