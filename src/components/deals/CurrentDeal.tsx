import type { ReactNode } from 'react';

import type { Transaction } from '@/api/transactions';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';

import MissingTransactionState from './MissingTransactionState';

type CurrentDealProps = { children: (transaction: Transaction) => ReactNode };

/** For the screens that show the current deal; without one, they lead back. */
export default function CurrentDeal({ children }: CurrentDealProps) {
  useLocalizedCopyRevision();
  const { currentTransaction } = useTransaction();
  return currentTransaction ? children(currentTransaction) : <MissingTransactionState />;
}
