import { useEffect, useState } from 'react';

import { getOlderUserTransactions, listenUserTransactions } from '@/api/transactionHistory';
import type { HistoryPage } from '@/api/transactionHistory';
import type { Transaction } from '@/api/transactions';
import { runAfterNavigationTransition } from '@/hooks/navigation';
import { mobileSafeLogger } from '@/platform/logger';
import { useAuth } from '@/providers/AuthProvider';
import { readTime } from '@/rules/time';
import { isVisibleInUserTransactionHistory } from '@/rules/transactionStatus';

type History = { owner: string; live: HistoryPage & { complete: boolean }; older: HistoryPage | null };

const NOTHING: History['live'] = { transactions: [], olderBefore: null, complete: false };

/** The signed-in person's deals, newest first: the recent ones live, older ones a page at a time. */
export function useTransactionHistory(): {
  transactions: Transaction[];
  /** True until the recent deals are there. */
  loading: boolean;
  hasMore: boolean;
  loadingOlder: boolean;
  loadOlder(): Promise<void>;
} {
  const { currentUser } = useAuth();
  const id = currentUser?.id;
  const authUid = currentUser?.authUid;
  const owner = `${id ?? ''}|${authUid ?? ''}`;
  const [state, setState] = useState<History>({ owner, live: NOTHING, older: null });
  const [loadingOlder, setLoadingOlder] = useState(false);

  useEffect(() => {
    if (!id) return;
    let stop = () => {};
    const cancel = runAfterNavigationTransition(() => {
      stop = listenUserTransactions({ id, authUid }, (live) =>
        setState((held) => ({ owner, live, older: held.owner === owner ? held.older : null })),
      );
    });
    return () => {
      cancel();
      stop();
    };
  }, [id, authUid, owner]);

  // What another person's queries brought is never shown, not even for one frame.
  const { live, older } = state.owner === owner ? state : { live: NOTHING, older: null };
  const next = older ? older.olderBefore : live.olderBefore;

  // The live copy of a deal comes last, and wins.
  const known = [...(older?.transactions ?? []), ...live.transactions];
  const transactions = [...new Map(known.map((transaction) => [transaction.id, transaction])).values()]
    .filter(isVisibleInUserTransactionHistory)
    .sort((a, b) => (readTime(b.createdAt) ?? 0) - (readTime(a.createdAt) ?? 0));

  const loadOlder = async () => {
    if (next === null || loadingOlder) return;
    setLoadingOlder(true);
    try {
      const shown = new Set(transactions.map((transaction) => transaction.id));
      const found: Transaction[] = [];
      let before: number | null = next;
      // A page of deals that nobody is shown is no answer to "show more".
      while (
        before !== null &&
        !found.some((deal) => isVisibleInUserTransactionHistory(deal) && !shown.has(deal.id))
      ) {
        const page: HistoryPage = await getOlderUserTransactions({ id, authUid }, before);
        found.push(...page.transactions);
        before = page.olderBefore;
      }
      setState((held) =>
        held.owner === owner
          ? {
              ...held,
              older: { transactions: [...(held.older?.transactions ?? []), ...found], olderBefore: before },
            }
          : held,
      );
    } catch (error) {
      // The button stays, and with it the way to try again.
      mobileSafeLogger.warn('OLDER_TRANSACTIONS_FAILED', { error });
    } finally {
      setLoadingOlder(false);
    }
  };

  return {
    transactions,
    loading: Boolean(id) && !live.complete,
    hasMore: next !== null,
    loadingOlder,
    loadOlder,
  };
}
