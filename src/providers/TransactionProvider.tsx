import { createContext, use, useState, type PropsWithChildren } from 'react';

import type { Transaction } from '@/api/transactions';
import { normalizeTransaction } from '@/rules/transactions';

import { useAuth } from './AuthProvider';

type CurrentTransaction = {
  /** The one transaction that the screens hand to each other. It lives in memory only. */
  currentTransaction: Transaction | null;
  setCurrentTransaction(transaction: Transaction): void;
  /**
   * Lays fields over the held transaction; a field given as undefined is removed. Does nothing when none is held, or
   * when the fields name another transaction: a late answer must not mix two.
   */
  updateCurrentTransaction(patch: Partial<Transaction>): void;
  clearCurrentTransaction(): void;
};

const TransactionContext = createContext<CurrentTransaction | null>(null);

export function TransactionProvider({ children }: PropsWithChildren) {
  const { currentUser } = useAuth();
  const [currentTransaction, hold] = useState<Transaction | null>(null);
  // Made once: effects of the screens depend on these functions and must not start again with every transaction.
  const [operations] = useState(() => ({
    setCurrentTransaction: (transaction: Transaction) => hold(normalizeTransaction(transaction)),
    updateCurrentTransaction: (patch: Partial<Transaction>) =>
      hold((held) => {
        if (!held || (patch.id && patch.id !== held.id)) return held;
        return normalizeTransaction({ ...held, ...patch, updatedAt: new Date().toISOString() });
      }),
    clearCurrentTransaction: () => hold(null),
  }));

  // Another person's transaction is not theirs to see. A lock changes nothing: it covers the screens beneath, which
  // still need their transaction, and what was typed for it, afterwards.
  const holder = currentUser?.id ?? '';
  const [heldFor, setHeldFor] = useState(holder);
  if (heldFor !== holder) {
    setHeldFor(holder);
    hold(null);
  }

  return <TransactionContext value={{ currentTransaction, ...operations }}>{children}</TransactionContext>;
}

export function useTransaction(): CurrentTransaction {
  const value = use(TransactionContext);
  if (!value) throw new Error('useTransaction must be used inside TransactionProvider.');
  return value;
}
