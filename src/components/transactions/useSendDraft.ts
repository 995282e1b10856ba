import { useRef } from 'react';

import { uniqueKey } from '@/api/core/uniqueKey';
import {
  createTransaction,
  getTransaction,
  type Transaction,
  type TransactionDraft,
} from '@/api/transactions';

type Sent = { key: string; content: string; transactionId?: string };

/** Nobody has paid, and nobody is being asked to. */
const UNPAID = ['draft', 'payment_failed'];
const UNDONE = ['cancelled', 'refunded'];

/**
 * Makes a transaction of what stands in a form. The same words sent again are the same transaction, as it stands by
 * then. Changed words make another one, but not while the first is being paid for, or once it was: nobody pays for a slip
 * of the pen and for its correction.
 */
export function useSendDraft(userId: string) {
  const sent = useRef<Sent | null>(null);

  return async (draft: TransactionDraft): Promise<{ transaction: Transaction; changed: boolean }> => {
    const content = contentOf(draft);
    const changed = sent.current?.content !== content;
    const earlierId = sent.current?.transactionId;
    if (earlierId) {
      const earlier = await getTransaction(earlierId);
      const ended = (changed ? [...UNPAID, ...UNDONE] : UNDONE).includes(earlier.status ?? '');
      if (!ended) return { transaction: earlier, changed };
    }
    // After a lost answer the same key brings the same transaction.
    const held = changed || earlierId || !sent.current ? newKey(userId, content) : sent.current;
    sent.current = held;
    const transaction = await createTransaction(draft, held.key);
    held.transactionId = transaction.id;
    return { transaction, changed };
  };
}

const newKey = (userId: string, content: string): Sent => ({ key: uniqueKey(`create_${userId}`), content });

function contentOf({ createdAt: _createdAt, updatedAt: _updatedAt, ...content }: TransactionDraft): string {
  const { expectedCompletionAt: _due, ...service } = content.serviceDetails ?? {};
  return JSON.stringify({ ...content, serviceDetails: service });
}
