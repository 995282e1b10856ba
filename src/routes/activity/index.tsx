/*
 * Renders the activity screen in one of two shapes, chosen by the `filter` route parameter: tabs
 * over transactions, courses and viewed products, or a single filtered list of transactions. Both
 * shapes read transactions through `useTransactionHistory` and pair them with a row counter from
 * `useShownRows`. `PagedRows` cuts the loaded list to that counter and asks for older entries once
 * the loaded ones run short. For "buying" and "selling", a chosen period also bounds what belongs
 * to the list. `Rows` ends both paths by drawing the entries, the loading state or the empty
 * message.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import CourseRow from '@/components/activity/CourseRow';
import PeriodCard, { usePeriod } from '@/components/activity/PeriodCard';
import TransactionRow from '@/components/activity/TransactionRow';
import { useCoursesAndViewed } from '@/components/activity/useCoursesAndViewed';
import AppButton from '@/components/AppButton';
import BackToDashboard from '@/components/BackToDashboard';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import Segments from '@/components/Segments';
import ProductCard from '@/components/shops/ProductCard';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { useTransactionHistory } from '@/hooks/useTransactionHistory';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { readTime } from '@/rules/time';
import { isTransactionBuyer, isTransactionSeller } from '@/rules/transactions';
import { themedStyles } from '@/theme/themedStyles';

type Tab = 'all' | 'transactions' | 'courses' | 'viewed';

/**
 * Rows a list starts with, and also how many each press for more adds.
 */
const STEP = 20;
/** How much of each list the "all" tab shows. */
const GLANCE = { transactions: 5, courses: 3, viewed: 4 };
/**
 * Whatever is not listed here counts as ongoing, so a new final status must be added or its
 * transactions stay under "ongoing".
 */
const ENDED = ['completed', 'cancelled', 'refunded'];

export default function ActivityScreen() {
  useLocalizedCopyRevision();
  const { filter } = useLocalSearchParams<{ filter?: string }>();
  // The key remounts the filtered view when the filter changes, so state such as the row count
  // starts afresh. A missing or empty filter leads to the whole activity.
  return filter ? <FilteredActivity key={filter} filter={filter} /> : <WholeActivity />;
}

/** Everything the person did here, at a glance and in tabs. */
function WholeActivity() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const [tab, setTab] = useState<Tab>('all');
  const history = useTransactionHistory();
  // Held here rather than in `PagedRows`, which unmounts with its tab, so the grown row count
  // survives a switch to another tab and back.
  const rows = useShownRows('all');
  const { courses, viewed, loading } = useCoursesAndViewed();
  // On the "all" tab sections carry titles and cut lists, and courses or viewed products appear
  // only when there are some. On its own tab a section has no title, shows its full list, and has
  // a spinner or a text for the empty case.
  const all = tab === 'all';
  // With courses or viewed products to show, the "all" tab leaves out the message about having no
  // transactions.
  const nothingElse = courses.length === 0 && viewed.length === 0;

  return (
    <Screen header={{ title: t('dashboard.nav.activity') }}>
      <Segments
        value={tab}
        onChange={setTab}
        options={(['all', 'transactions', 'courses', 'viewed'] as const).map((value) => ({
          value,
          label: t(`activity.tabs.${value}`),
        }))}
      />
      {all || tab === 'transactions' ? (
        <Section title={all ? t('activity.tabs.transactions') : null}>
          {all ? (
            <Rows
              transactions={history.transactions.slice(0, GLANCE.transactions)}
              loading={history.loading}
              mayBeEmpty={history.hasMore || !nothingElse}
            />
          ) : (
            <PagedRows history={history} rows={rows} />
          )}
        </Section>
      ) : null}
      {tab === 'courses' || (all && courses.length > 0) ? (
        <Section title={all ? t('activity.tabs.courses') : null}>
          {loading && courses.length === 0 ? <Spinner /> : null}
          {!loading && courses.length === 0 ? (
            <Text style={styles.empty}>{t('courses.my.empty')}</Text>
          ) : null}
          {(all ? courses.slice(0, GLANCE.courses) : courses).map((course) => (
            <CourseRow key={course.id} course={course} />
          ))}
        </Section>
      ) : null}
      {tab === 'viewed' || (all && viewed.length > 0) ? (
        <Section title={all ? t('activity.tabs.viewed') : null}>
          {loading && viewed.length === 0 ? <Spinner /> : null}
          {!loading && viewed.length === 0 ? (
            <Text style={styles.empty}>{t('activity.viewed.empty')}</Text>
          ) : null}
          <View style={styles.grid}>
            {(all ? viewed.slice(0, GLANCE.viewed) : viewed).map((product) => (
              <View key={product.id} style={styles.cell}>
                <ProductCard product={product} />
              </View>
            ))}
          </View>
        </Section>
      ) : null}
    </Screen>
  );
}

/** One slice of the history: sales or purchases of a period, or the transactions in one state. */
function FilteredActivity({ filter }: { filter: string }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const period = usePeriod();
  const byPeriod = filter === 'buying' || filter === 'selling';
  const { range } = period;

  // Tests one transaction against the filter. A filter name that none of the branches knows lets
  // every transaction through.
  const belongs = (transaction: Transaction) => {
    // A missing status becomes an empty string, which is not in `ENDED`, so such a transaction
    // counts as ongoing.
    const { status = '' } = transaction;
    if (filter === 'completed') return status === 'completed';
    if (filter === 'ongoing') return !ENDED.includes(status);
    if (!byPeriod) return true;
    const isParty = filter === 'buying' ? isTransactionBuyer : isTransactionSeller;
    // An unreadable creation time counts as 0, the start of 1970, and so falls before any period
    // that begins later.
    const created = readTime(transaction.createdAt) ?? 0;
    // Both ends of the period are included. Without a chosen range nothing belongs, and the empty
    // object stands in when nobody is signed in.
    return isParty(transaction, currentUser ?? {}) && !!range && created >= range.from && created <= range.to;
  };
  // For a period filter the lower bound is the start of the range, or Infinity while none is
  // chosen, which no real date reaches. The other filters pass no bound.
  const history = useTransactionHistory({ belongs, since: byPeriod ? (range?.from ?? Infinity) : undefined });
  // Putting the range in the list's name makes a newly chosen period start at 20 rows again.
  const rows = useShownRows(`${range?.from}|${range?.to}`);

  return (
    <Screen header={{ title: titleOf(filter) }}>
      {byPeriod ? <PeriodCard value={period} count={countOf(history)} /> : null}
      {byPeriod && !range ? (
        <EmptyList
          icon="📅"
          title={t('uiCopy.chaguaTareheZakoK90e42f')}
          message={t('uiCopy.wekaTareheYaKuanzaNaTareheYaK3b99cb')}
        />
      ) : (
        <PagedRows history={history} rows={rows} />
      )}
      <BackToDashboard />
    </Screen>
  );
}

function titleOf(filter: string): string {
  // These two lists go by one name in every language.
  if (filter === 'selling') return 'ULIVYOUZA';
  if (filter === 'buying') return 'ULIVYONUNUA';
  if (filter === 'completed') return localizedCopy('deep.03b1a3bea102');
  // An unknown filter gets the last title, in step with `belongs`, which accepts everything for
  // it.
  return localizedCopy(filter === 'ongoing' ? 'deep.cb3713a9ba3c' : 'deep.4dc462ad5767');
}

type History = ReturnType<typeof useTransactionHistory>;

/** "80+" while older ones may follow, and nothing before the first are here. */
const countOf = ({ loading, transactions, hasMore }: History) =>
  loading ? '' : `${transactions.length}${hasMore ? '+' : ''}`;

/** How many rows of a list are shown. Another list starts with its first rows again. */
function useShownRows(list: string) {
  // The count is stored together with the list it was grown for, so a count can be recognised as
  // belonging to another list.
  const [held, hold] = useState({ list, count: STEP });
  // Comparing during render resets the count without an effect, so the old count is never drawn
  // for a new list. If list A has grown to 60 and B arrives, B shows 20 and its first `grow`
  // stores 40 for B. Should A return before that, its 60 still applies.
  const count = held.list === list ? held.count : STEP;
  return { count, grow: () => hold({ list, count: count + STEP }) };
}

type PagedRowsProps = { history: History; rows: ReturnType<typeof useShownRows> };

function PagedRows({ history, rows: { count, grow } }: PagedRowsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { transactions, loading, loadingOlder, hasMore, loadOlder } = history;
  const shown = transactions.slice(0, count);

  // Reveals rows already loaded first and requests older ones only when the next step would pass
  // the end of them.
  function showMore() {
    grow();
    // `count` is still the value of this render, so the new total is added up by hand. With 45
    // loaded and 20 shown, 40 fits and nothing is requested; the next press wants 60 and calls
    // `loadOlder` if more exist.
    if (count + STEP > transactions.length && hasMore) void loadOlder();
  }

  // The button stays while loaded rows are hidden or older ones may exist. The line below it gives
  // "20+" in the open case, and otherwise the shown number beside the loaded total.
  return (
    <>
      <Rows transactions={shown} loading={loading} mayBeEmpty={hasMore} />
      {!loading && (shown.length < transactions.length || hasMore) ? (
        <View style={styles.more}>
          <AppButton
            title={t('uiCopy.onyeshaZaidiKea4e68')}
            variant="secondary"
            loading={loadingOlder}
            onPress={showMore}
          />
          <Text style={styles.hint}>
            {t('uiCopy.inaonyeshaK6176c6')} {shown.length}
            {hasMore ? '+' : ` ${t('uiCopy.katiYaKfc1e92')} ${transactions.length}`}
          </Text>
        </View>
      ) : null}
    </>
  );
}

type RowsProps = { transactions: readonly Transaction[]; loading: boolean; mayBeEmpty: boolean };

function Rows({ transactions, loading, mayBeEmpty }: RowsProps) {
  const { t } = useContentConfig();
  // Loading matters only for an empty list; rows that are already here stay visible during a
  // reading.
  if (transactions.length === 0) {
    // Nothing is drawn when the caller knows that older entries or other sections may still have
    // something, because the empty message would then mislead.
    if (mayBeEmpty && !loading) return null;
    return (
      <LoadState loading={loading}>
        <EmptyList
          icon="🛡️"
          title={t('uiCopy.hakunaMiamalaKatikaKipindiHikiK452a0c')}
          message={t('uiCopy.chaguaKipindiKingineAuRudiDashboardKuendeleaK3b8686')}
        />
      </LoadState>
    );
  }
  return transactions.map((transaction) => <TransactionRow key={transaction.id} transaction={transaction} />);
}

/**
 * A null title is for a tab of its own, where the selected segment already names the list.
 */
function Section({ title, children }: { title: string | null; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      {title ? (
        <Text accessibilityRole="header" style={styles.sectionTitle}>
          {title}
        </Text>
      ) : null}
      {children}
    </View>
  );
}

/**
 * Two cells of 48.5% take 97% of the width, and `space-between` leaves the remaining 3% as the gap
 * between them.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  section: { gap: spacing.sm },
  sectionTitle: {
    marginTop: spacing.xs,
    fontSize: typography.fontSize.lg,
    fontWeight: '800',
    color: colors.text,
  },
  empty: { paddingVertical: spacing.lg, textAlign: 'center', color: colors.textMuted },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing.sm },
  cell: { width: '48.5%' },
  more: { gap: spacing.xs },
  hint: { textAlign: 'center', fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
