import { useEffect, useState } from 'react';

import { getOlderUserTransactions, listenUserTransactions, type HistoryPage } from '@/api/transactionHistory';
import type { Transaction } from '@/api/transactions';
import { mobileSafeLogger } from '@/platform/logger';
import { useAuth } from '@/providers/AuthProvider';
import { readTime } from '@/rules/time';
import { isVisibleInUserTransactionHistory } from '@/rules/transactionStatus';

import { runAfterNavigationTransition } from './navigation';
import { useLatest } from './useLatest';

type History = { owner: string; live: HistoryPage & { complete: boolean }; older: HistoryPage | null };

const NOTHING: History['live'] = { transactions: [], olderBefore: null, complete: false };

/** What the last open list ended with: the next one starts with it, until the service has answered. */
let remembered: { owner: string; transactions: Transaction[] } = { owner: '', transactions: [] };

/** Which of a person's transactions are wanted; all of them when left out. */
type Slice = {
  belongs?: (transaction: Transaction) => boolean;
  /** No wanted transaction is older than this moment. */
  since?: number;
};

/** The signed-in person's transactions, newest first: the recent ones live, older ones a page at a time. */
export function useTransactionHistory({ belongs = () => true, since = 0 }: Slice = {}): {
  transactions: Transaction[];
  /** True while there is nothing to show yet, but may be in a moment. */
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
  const [before] = useState(() => remembered);
  const [loadingOlder, setLoadingOlder] = useState(false);

  useEffect(() => {
    if (!id) return;
    let stop = () => {};
    const cancel = runAfterNavigationTransition(() => {
      stop = listenUserTransactions({ id, authUid }, (live) => {
        if (live.complete) remembered = { owner, transactions: live.transactions };
        setState((held) => ({ owner, live, older: held.owner === owner ? held.older : null }));
      });
    });
    return () => {
      cancel();
      stop();
    };
  }, [id, authUid, owner]);

  // What another person's queries brought is never shown, not even for one frame.
  const { live, older } = state.owner === owner ? state : { live: NOTHING, older: null };
  const next = older ? older.olderBefore : live.olderBefore;
  const hasMore = next !== null && next > since;

  const isWanted = (transaction: Transaction) =>
    isVisibleInUserTransactionHistory(transaction) && belongs(transaction);
  // The live copy of a transaction comes last, and wins.
  const seenBefore = !live.complete && before.owner === owner ? before.transactions : [];
  const known = [...seenBefore, ...(older?.transactions ?? []), ...live.transactions];
  const transactions = [...new Map(known.map((transaction) => [transaction.id, transaction])).values()]
    .filter(isWanted)
    .sort((a, b) => (readTime(b.createdAt) ?? 0) - (readTime(a.createdAt) ?? 0));

  const loadOlder = async () => {
    if (!hasMore || loadingOlder) return;
    setLoadingOlder(true);
    const shown = new Set(transactions.map((transaction) => transaction.id));
    const isNew = (transaction: Transaction) => isWanted(transaction) && !shown.has(transaction.id);
    const page = await findOlder({ id, authUid }, { before: next, since, isNew });
    setLoadingOlder(false);
    // Without an answer the button stays, and with it the way to try again.
    if (!page) return;
    setState((held) => {
      if (held.owner !== owner) return held;
      const known = held.older?.transactions ?? [];
      return { ...held, older: { ...page, transactions: [...known, ...page.transactions] } };
    });
  };

  // Somebody who asked for a slice of long ago does not have to ask again for its first rows.
  const mustLookOn = live.complete && transactions.length === 0 && hasMore;
  const latestLoadOlder = useLatest(loadOlder);
  useEffect(() => {
    if (mustLookOn) void latestLoadOlder.current();
  }, [mustLookOn, since, latestLoadOlder]);

  return {
    transactions,
    loading: transactions.length === 0 && Boolean(id) && (!live.complete || loadingOlder),
    hasMore,
    loadingOlder,
    loadOlder,
  };
}

type Search = { before: number; since: number; isNew: (transaction: Transaction) => boolean };

/** Reads page after page until a wanted transaction turns up: one without any is no answer to "show more". */
async function findOlder(
  user: { id?: string; authUid?: string | null },
  { before, since, isNew }: Search,
): Promise<HistoryPage | null> {
  const transactions: Transaction[] = [];
  let olderBefore: number | null = before;
  try {
    while (olderBefore !== null && olderBefore > since && !transactions.some(isNew)) {
      const page: HistoryPage = await getOlderUserTransactions(user, olderBefore);
      transactions.push(...page.transactions);
      olderBefore = page.olderBefore;
    }
    return { transactions, olderBefore };
  } catch (error) {
    mobileSafeLogger.warn('OLDER_TRANSACTIONS_FAILED', { error });
    return null;
  }
}
