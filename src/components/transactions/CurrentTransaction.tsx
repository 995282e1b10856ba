import { Fragment, type ReactNode } from 'react';

import type { Transaction } from '@/api/transactions';
import { useOwnTransaction } from '@/hooks/useOwnTransaction';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

import MissingTransactionState from './MissingTransactionState';

type CurrentTransactionProps = {
  children: (transaction: Transaction) => ReactNode;
  /** Shown without one, where the screen has its own way back. */
  missing?: ReactNode;
};

/** For the screens that show the current transaction; without one, they lead back. */
export default function CurrentTransaction({
  children,
  missing = <MissingTransactionState />,
}: CurrentTransactionProps) {
  useLocalizedCopyRevision();
  const ownTransaction = useOwnTransaction();
  if (!ownTransaction) return missing;
  // What was typed or chosen for one transaction must never stand on the screen of another.
  return <Fragment key={ownTransaction.id}>{children(ownTransaction)}</Fragment>;
}
