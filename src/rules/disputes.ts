import type { Dispute, DisputeCaseType, DisputeRole } from '@/api/disputes';
import type { Transaction } from '@/api/transactions';

import { getDeadlineStatus, type DeadlineReason } from './deadlines';
import { purchaseKind } from './purchaseKind';
import { isTransactionBuyer, isTransactionSeller } from './transactions';

type Claim = {
  openedByRole: DisputeRole;
  caseType: DisputeCaseType;
  /** Why the person has to wait; null when they may complain now. */
  notYet: DeadlineReason | null;
};

type User = { id?: string; authUid?: string | null; adminRole?: string | null } | null;

/** As whom, and as what, somebody complains about a transaction; null when it is none of their business. */
export function disputeClaim(transaction: Transaction, user: User, now: Date | number): Claim | null {
  const { canBuyerOpenDispute, canSellerRequestPayment, reason } = getDeadlineStatus(transaction, now);
  const decided = transaction.disputeDecided === true;
  if (isTransactionBuyer(transaction, user)) {
    // What is digital arrives with the payment, so its buyer waits for nothing.
    const allowed = canBuyerOpenDispute || (purchaseKind(transaction).paid && !decided);
    return { openedByRole: 'buyer', caseType: 'buyer_claim', notYet: allowed ? null : reason };
  }
  if (isTransactionSeller(transaction, user)) {
    const notYet = canSellerRequestPayment ? null : reason;
    return { openedByRole: 'seller', caseType: 'seller_claim', notYet };
  }
  return user?.adminRole
    ? { openedByRole: 'admin', caseType: 'buyer_claim', notYet: decided ? reason : null }
    : null;
}

/** What was said last, for a list: a claim has its reason, which stands above it already, on a line of its own. */
export const disputePreview = ({ lastMessage, description }: Dispute): string =>
  (lastMessage || description || '').replace(/\s+/g, ' ');
