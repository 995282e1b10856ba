import { useRef } from 'react';

import { uniqueKey } from '@/api/core/uniqueKey';
import type { Transaction, TransactionDraft } from '@/api/transactions';
import { useTransaction } from '@/providers/TransactionProvider';

type Held = { key: string; content: string; transactionId?: string };

/**
 * The key under which a draft is sent. The same words sent twice are one transaction, so the key stays while the
 * draft says the same and its transaction is still a draft; a change of mind, or a transaction that has moved on, needs
 * another one, else the service would answer with the old transaction.
 */
export function useDraftKey(userId: string) {
  const { currentTransaction } = useTransaction();
  const held = useRef<Held | null>(null);

  function keyFor(draft: TransactionDraft): string {
    const content = contentOf(draft);
    const last = held.current;
    const stillDraft =
      currentTransaction?.id === last?.transactionId && currentTransaction?.status === 'draft';
    if (last?.content === content && (!last.transactionId || stillDraft)) return last.key;
    const key = uniqueKey(`create_${userId}`);
    held.current = { key, content };
    return key;
  }

  function remember({ id }: Transaction) {
    if (held.current) held.current.transactionId = id;
  }

  return { keyFor, remember };
}

function contentOf({ createdAt: _createdAt, updatedAt: _updatedAt, ...content }: TransactionDraft): string {
  const { expectedCompletionAt: _due, ...service } = content.serviceDetails ?? {};
  return JSON.stringify({ ...content, serviceDetails: service });
}
