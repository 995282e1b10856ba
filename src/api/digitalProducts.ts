import { apiRequest } from './client';
import type { Transaction } from './transactions';

/** The buyer says that a digital purchase works: its protection ends, and the seller is paid. */
export async function confirmDigitalPurchase(transactionId: string): Promise<Transaction> {
  const path = `/digital-products/purchases/${encodeURIComponent(transactionId)}/confirm`;
  return (await apiRequest<{ transaction: Transaction }>(path, { method: 'POST', body: '{}' })).transaction;
}
