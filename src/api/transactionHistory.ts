import { cloudAuth } from '@/platform/cloudAuth';
import { liveDocuments } from '@/platform/liveDocuments';
import { mobileSafeLogger } from '@/platform/logger';
import { readTime } from '@/rules/time';

import { inSession } from './core/client';
import { fromDocument, type Transaction } from './transactions';

const LIVE_LIMIT = 80;
const PAGE_LIMIT = 60;

type User = { id?: string | null; authUid?: string | null };
type Condition = [field: string, value: string];

export type HistoryPage = {
  /** Transactions of every state, those that a history hides too, in no order. */
  transactions: Transaction[];
  /** Older transactions may lie before this moment; null when there are none. */
  olderBefore: number | null;
};

/**
 * Follows a person's newest transactions. One live query runs for each way in which a transaction can name the person, and
 * the first pages come before all of them have answered: `complete` says when they have.
 */
export function listenUserTransactions(
  user: User,
  onChange: (history: HistoryPage & { complete: boolean }) => void,
): () => void {
  const conditions = historyConditions(user);
  // A transaction that newer ones push out of its query stays known here.
  const known = new Map<string, Transaction>();
  const ends = new Map<Condition, number | null>();

  const tell = () => {
    const complete = ends.size === conditions.length;
    onChange({
      transactions: [...known.values()],
      olderBefore: complete ? newest([...ends.values()]) : null,
      complete,
    });
  };
  if (conditions.length === 0) tell();

  const stops = conditions.map((condition) =>
    liveDocuments.watchQuery(
      { collection: 'transactions', where: [condition], orderBy: ['createdAt', 'desc'], limit: LIVE_LIMIT },
      (documents) => {
        const transactions = documents.map(fromDocument);
        for (const transaction of transactions) known.set(transaction.id, transaction);
        ends.set(condition, endOfFullPage(transactions, LIVE_LIMIT));
        tell();
      },
      (error) => {
        mobileSafeLogger.error('user_transactions_listener_failed', { error, field: condition[0] });
        ends.set(condition, null);
        tell();
      },
    ),
  );
  return () => stops.forEach((stop) => stop());
}

export async function getOlderUserTransactions(user: User, before: number): Promise<HistoryPage> {
  const conditions = historyConditions(user);
  const answers = await Promise.allSettled(
    conditions.map((condition) =>
      inSession(() =>
        liveDocuments.query({
          collection: 'transactions',
          where: [condition],
          orderBy: ['createdAt', 'desc'],
          before: new Date(before).toISOString(),
          limit: PAGE_LIMIT,
        }),
      ),
    ),
  );
  const pages: Transaction[][] = [];
  answers.forEach((answer, index) => {
    if (answer.status === 'fulfilled') return pages.push(answer.value.map(fromDocument));
    const details = { error: answer.reason, field: conditions[index]?.[0] };
    mobileSafeLogger.error('user_transactions_archive_query_failed', details);
  });
  if (answers.length > 0 && pages.length === 0) throw new Error('No older page could be read.');
  return {
    transactions: pages.flat(),
    olderBefore: newest(pages.map((page) => endOfFullPage(page, PAGE_LIMIT))),
  };
}

/** A transaction names its parties by account id or by sign-in uid, and old ones hold the one in the other's field. */
function historyConditions(user: User): Condition[] {
  const uids = distinct([user.authUid, cloudAuth.currentUser()?.uid]);
  const ids = distinct([user.id, ...uids]);
  const naming = (fields: string[], values: string[]) =>
    values.flatMap((value) => fields.map((field): Condition => [field, value]));
  return [...naming(['buyerId', 'sellerId'], ids), ...naming(['buyerAuthUid', 'sellerAuthUid'], uids)];
}

function distinct(values: (string | null | undefined)[]): string[] {
  return [...new Set(values.map((value) => value?.trim() ?? '').filter(Boolean))];
}

/** Just after the oldest transaction of a full page, so that transactions of the same moment are not skipped. */
function endOfFullPage(page: Transaction[], limit: number): number | null {
  const oldest = page.length >= limit ? readTime(page.at(-1)?.createdAt) : null;
  return oldest === null ? null : oldest + 1;
}

/** Each query is known down to its own end: going on from the newest end leaves no gap in any of them. */
function newest(ends: (number | null)[]): number | null {
  const open = ends.filter((end) => end !== null);
  return open.length > 0 ? Math.max(...open) : null;
}
