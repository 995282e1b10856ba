/*
 * Lists transactions for administrators, narrowed by a period and by search words. The pages are
 * read without either filter, and matching applies both on the device, so a search covers only
 * what was read so far. A whole transaction number takes another path: useNumbered finds that deal
 * among the loaded rows or asks for it singly, and its rows, reading state and empty text replace
 * those of the list.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { ApiError } from '@/api/core/client';
import { getAdminTransactions, getTransaction, type Transaction } from '@/api/transactions';
import Desk from '@/components/admin/Desk';
import ListRow from '@/components/ListRow';
import PeriodChoice from '@/components/PeriodChoice';
import SearchBox from '@/components/shops/SearchBox';
import { transactionState } from '@/components/transactions/StatePill';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs, writtenDay } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { reportRangeOf, usePeriodChoice } from '@/hooks/usePeriodChoice';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useSettled } from '@/hooks/useSettled';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { endOfDay, type DateRange } from '@/rules/periods';
import { readTime } from '@/rules/time';
import { getTransactionType, transactionNumberIn } from '@/rules/transactions';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The size of the pages asked for with a cursor; the first request names no limit.
 */
const PAGE = 100;

/** Every protected transaction, by the days and words that an administrator looks for. */
export default function AdminTransactionsScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  // One reading of the clock serves both the choice of period and the range worked out from it, so
  // the two agree within a render.
  const now = useDeadlineClock().getTime();
  const period = usePeriodChoice(now);
  const [search, setSearch] = useState('');
  const { rows, ...reading } = useScreenPages(
    { queryKey: ['adminTransactions'], queryFn: () => getAdminTransactions() },
    {
      ask: (cursor: string) => getAdminTransactions({ cursor, limit: PAGE }),
      // An answer that carries no pagination at all ends the list, just as hasMore being false
      // does.
      next: ({ pagination }) => (pagination?.hasMore ? pagination.nextCursor : null),
      rows: ({ transactions }) => transactions,
    },
  );
  // No range means that the days are not settled yet. The list is then empty, and its text asks
  // for days instead of reporting that nothing was found.
  const range = reportRangeOf(period, now);
  const shown = range ? matching(rows, range, search) : [];
  // While this is not null it takes precedence over the period. An empty array of rows is not
  // nullish, so a number that finds nothing shows its own empty text and does not fall back to the
  // filtered list.
  const numbered = useNumbered(search, rows);

  return (
    <Desk
      title={localizedCopy('adminTransactions.title')}
      rows={numbered?.rows ?? shown}
      reading={numbered?.reading ?? reading}
      empty={
        numbered?.empty ??
        (range
          ? {
              icon: '📄',
              title: localizedCopy('adminTransactions.empty'),
              message: localizedCopy('adminTransactions.emptyHelp'),
              // What is looked for may stand on a page that was not read yet.
              action: reading.hasMore
                ? {
                    title: localizedCopy('adminTransactions.more'),
                    loading: reading.loadingMore,
                    onPress: reading.showMore,
                  }
                : undefined,
            }
          : { icon: '📅', title: localizedCopy('adminTransactions.chooseDays') })
      }
      renderRow={(transaction) => <TransactionRow transaction={transaction} />}
    >
      <PeriodChoice period={period} />
      <SearchBox
        value={search}
        onChangeText={setSearch}
        placeholder={localizedCopy('adminTransactions.search')}
      />
      {range && !numbered ? (
        <Text style={styles.range}>
          {`${writtenDay(range.from)} — ${writtenDay(range.to)}`}
          {shown.length ? ` • ${localizedCopy('adminTransactions.count', { v0: shown.length })}` : ''}
        </Text>
      ) : null}
    </Desk>
  );
}

/** The deal whose number was typed whole, of whatever day; null while other words are looked for. */
function useNumbered(search: string, loaded: readonly Transaction[]) {
  // The number is read from the settled text, not from the raw search. All hooks here come before
  // the early return below, since their order may not depend on what was typed.
  const number = transactionNumberIn(useSettled(search));
  // A deal that is already among the loaded rows is used as it is, and the query stays disabled.
  const held = loaded.find(({ id }) => id === number);
  const {
    data: found,
    error,
    ...reading
  } = useScreenQuery({
    queryKey: ['adminTransaction', number],
    queryFn: () => getTransaction(number),
    enabled: number !== '' && !held,
  });
  if (!number) return null;
  const transaction = held ?? found;
  // A 404 is an answer, not a failure: its error is dropped, so the empty text about the number
  // can show. Other errors are passed on to the desk.
  const missing = error instanceof ApiError && error.status === 404;
  return {
    rows: transaction ? [transaction] : [],
    reading: { ...reading, error: missing ? null : error },
    empty: { icon: '📄', title: localizedCopy('lit.e2d37f6326') },
  };
}

function TransactionRow({ transaction }: { transaction: Transaction }) {
  // A missing product gets a text of its own and missing parties a hyphen, so the row can still be
  // recognised by the id on its second line.
  const { id, product, buyerName, seller, amount, status } = transaction;
  return (
    <ListRow
      icon={getTransactionType(transaction) === 'service' ? '🛠️' : '📦'}
      title={product || localizedCopy('adminTransactions.noProduct')}
      subtitle={`${buyerName || '-'} → ${seller || '-'}\n${id}`}
      wholeSubtitle
      state={transactionState(status)}
      value={tzs(amount)}
      onPress={() => instantPush({ pathname: '/admin/transaction-detail', params: { transactionId: id } })}
    />
  );
}

/**
 * The creation time counts first, then the time of the last change. With neither readable the date
 * is 0, the start of 1970, which sorts last and falls outside any range that begins later.
 */
const dateOf = ({ createdAt, updatedAt }: Transaction) => readTime(createdAt) ?? readTime(updatedAt) ?? 0;

/**
 * Keeps the deals whose date lies within the range, both end days included, and which contain the
 * wanted text in at least one field. Case and outer spaces do not matter: ' Ali ' becomes 'ali'
 * and finds a buyer named 'Salim'. Empty text lets the whole period through. The newest come
 * first; filter makes a new array, so sorting leaves the loaded rows in their own order.
 */
function matching(transactions: readonly Transaction[], { from, to }: DateRange, search: string) {
  const wanted = search.trim().toLowerCase();
  return transactions
    .filter((transaction) => {
      const date = dateOf(transaction);
      const { id, transactionType, product, serviceDetails, buyerName, seller, status } = transaction;
      // Fields may be missing; the optional call below makes such a field count as no match
      // instead of failing.
      const words = [id, transactionType, product, serviceDetails?.description, buyerName, seller, status];
      // One that was made a moment ago belongs to it, too.
      return (
        date >= from &&
        date <= endOfDay(to) &&
        (!wanted || words.some((word) => word?.toLowerCase().includes(wanted)))
      );
    })
    .sort((one, other) => dateOf(other) - dateOf(one));
}

const useStyles = themedStyles(({ colors, typography }) => ({
  range: { fontSize: typography.fontSize.sm, textAlign: 'center', color: colors.textMuted },
}));
