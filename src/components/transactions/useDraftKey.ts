import { useRef } from 'react';

import type { Transaction, TransactionDraft } from '@/api/transactions';
import { useTransaction } from '@/providers/TransactionProvider';

type Held = { key: string; content: string; dealId?: string };

/**
 * The key under which a draft is sent. The same words sent twice are one deal, so the key stays while the
 * draft says the same and its deal is still a draft; a change of mind, or a deal that has moved on, needs
 * another one, else the service would answer with the old deal.
 */
export function useDraftKey(userId: string) {
  const { currentTransaction } = useTransaction();
  const held = useRef<Held | null>(null);

  function keyFor(draft: TransactionDraft): string {
    const content = contentOf(draft);
    const last = held.current;
    const stillDraft = currentTransaction?.id === last?.dealId && currentTransaction?.status === 'draft';
    if (last?.content === content && (!last.dealId || stillDraft)) return last.key;
    const key = `create_${userId}_${Date.now()}_${Math.random().toString(36).slice(2, 12)}`;
    held.current = { key, content };
    return key;
  }

  function remember({ id }: Transaction) {
    if (held.current) held.current.dealId = id;
  }

  return { keyFor, remember };
}

function contentOf({ createdAt: _createdAt, updatedAt: _updatedAt, ...content }: TransactionDraft): string {
  const { expectedCompletionAt: _due, ...service } = content.serviceDetails ?? {};
  return JSON.stringify({ ...content, serviceDetails: service });
}
