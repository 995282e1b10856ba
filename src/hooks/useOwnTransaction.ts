import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import type { Transaction } from '@/api/transactions';
import { useTransaction } from '@/providers/TransactionProvider';

import { useLatest } from './useLatest';

/**
 * The transaction that this screen opened with. A tapped notice opens another one on top and makes it the current
 * transaction; this screen keeps its own, with what was typed for it, and makes it current again on return.
 */
export function useOwnTransaction(): Transaction | null {
  const { currentTransaction, setCurrentTransaction } = useTransaction();
  const [own, setOwn] = useState(currentTransaction);
  const anotherIsCurrent = own !== null && currentTransaction !== null && own.id !== currentTransaction.id;
  // Of its own transaction, the screen always shows the latest state.
  if (!anotherIsCurrent && own !== currentTransaction) setOwn(currentTransaction);

  const makeOwnCurrent = useLatest(() => {
    if (anotherIsCurrent) setCurrentTransaction(own);
  });
  useFocusEffect(useCallback(() => makeOwnCurrent.current(), [makeOwnCurrent]));
  return anotherIsCurrent ? own : currentTransaction;
}
