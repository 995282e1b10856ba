import type { Transaction, TransactionType } from '@/api/transactions';

type Identity = { id?: string | null; authUid?: string | null } | null | undefined;

export function getTransactionType(
  transaction: { transactionType?: unknown } | null | undefined,
): TransactionType {
  return transaction?.transactionType === 'service' ? 'service' : 'product';
}

export function normalizeTransaction<T extends object>(
  transaction: T,
): T & { transactionType: TransactionType } {
  return { ...transaction, transactionType: getTransactionType(transaction) };
}

/** A user answers to both the account id and the sign-in uid; a deal may name either. */
export function userIdentityValues(user: Identity): string[] {
  const values = [user?.id, user?.authUid].map(trimmed).filter(Boolean);
  return [...new Set(values)];
}

export function isTransactionBuyer(transaction: Partial<Transaction>, user: Identity): boolean {
  return names(user, transaction.buyerId, transaction.buyerAuthUid);
}

export function isTransactionSeller(transaction: Partial<Transaction>, user: Identity): boolean {
  return names(user, transaction.sellerId, transaction.sellerAuthUid);
}

export function isTransactionParticipant(transaction: Partial<Transaction>, user: Identity): boolean {
  return isTransactionBuyer(transaction, user) || isTransactionSeller(transaction, user);
}

function names(user: Identity, ...party: unknown[]): boolean {
  const identity = userIdentityValues(user);
  return party.some((value) => identity.includes(trimmed(value)));
}

function trimmed(value: unknown): string {
  return typeof value === 'string' ? value.trim() : '';
}
