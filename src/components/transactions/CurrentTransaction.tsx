import { Fragment, type ReactNode } from 'react';

import type { Transaction } from '@/api/transactions';
import { useOwnDeal } from '@/hooks/useOwnTransaction';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

import MissingTransactionState from './MissingTransactionState';

type CurrentDealProps = { children: (transaction: Transaction) => ReactNode };

/** For the screens that show the current deal; without one, they lead back. */
export default function CurrentDeal({ children }: CurrentDealProps) {
  useLocalizedCopyRevision();
  const ownDeal = useOwnDeal();
  if (!ownDeal) return <MissingTransactionState />;
  // What was typed or chosen for one deal must never stand on the screen of another.
  return <Fragment key={ownDeal.id}>{children(ownDeal)}</Fragment>;
}
