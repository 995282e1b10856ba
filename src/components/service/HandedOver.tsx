import type { Transaction } from '@/api/transactions';
import { useAuth } from '@/providers/AuthProvider';
import { isTransactionBuyer } from '@/rules/transactions';

import ReportedWork from './ReportedWork';

/** What came of the work, to be found by both as long as the deal stands; not by a customer who got the money back. */
export default function HandedOver({ transaction }: { transaction: Transaction }) {
  const { currentUser } = useAuth();
  const { serviceCompletion, status } = transaction;
  const givenBack = status === 'refunded' && isTransactionBuyer(transaction, currentUser);
  return serviceCompletion && !givenBack ? <ReportedWork report={serviceCompletion} /> : null;
}
