import type { Transaction, TransactionType } from '@/api/transactions';

import { samePerson } from './accounts';

type User = { id?: string | null; authUid?: string | null } | null | undefined;

export function getTransactionType(
  transaction: { transactionType?: unknown } | null | undefined,
): TransactionType {
  return transaction?.transactionType === 'service' ? 'service' : 'product';
}

/** The service has asked for the money. Until then, only the buyer's own phone knows of the payment. */
export const isPaymentBegun = ({ paymentStatus }: Partial<Transaction>) => paymentStatus === 'pending';

/** The number of a deal, if somebody has typed it whole or as its receipt has it ("VM-PAY-VM…"); empty for other words. */
export function transactionNumberIn(typed: string): string {
  const signs = typed.toUpperCase().replace(/[^A-Z0-9]/g, '');
  return /^(?:VMPAY)?(VM[A-Z0-9]{7,9})$/.exec(signs)?.[1] ?? '';
}

export function normalizeTransaction<T extends object>(
  transaction: T,
): T & { transactionType: TransactionType } {
  return { ...transaction, transactionType: getTransactionType(transaction) };
}

export function isTransactionBuyer(transaction: Partial<Transaction>, user: User): boolean {
  return samePerson(user, { id: transaction.buyerId, authUid: transaction.buyerAuthUid });
}

export function isTransactionSeller(transaction: Partial<Transaction>, user: User): boolean {
  return samePerson(user, { id: transaction.sellerId, authUid: transaction.sellerAuthUid });
}

export function isTransactionParticipant(transaction: Partial<Transaction>, user: User): boolean {
  return isTransactionBuyer(transaction, user) || isTransactionSeller(transaction, user);
}
