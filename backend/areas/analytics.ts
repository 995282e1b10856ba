/*
 * Answers two report requests, one about a member's own transactions and one for the panel, by
 * reading the stored records anew each time. Both settle the asked period first, take the
 * transactions that began within it, and reduce that list to sums, rates, bars and sentences. The
 * member's report narrows the list to the caller before anything is summed. The panel's report
 * makes the same summary for the period just before and compares the two. Nothing is stored here,
 * and the texts are picked with the request's accept-language header.
 */
import type { AdminAnalyticsReport, UserAnalyticsReport } from '@/api/analytics';
import type { DateRange } from '@/rules/periods';
import { isTransactionBuyer, isTransactionParticipant, isTransactionSeller } from '@/rules/transactions';
import { isVisibleInUserTransactionHistory, type TransactionStatus } from '@/rules/transactionStatus';
import { choice, text } from '../core/body';
import { startOfDay } from '../core/clock';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { sayIn, type Words } from '../core/words';
import { accountsOf } from '../shared/people/accounts';
import { disputesOf } from '../shared/transactions/disputeRecords';
import { transactionsOf, type TransactionRecord } from '../shared/transactions/transactionRecords';

const HOUR_MS = 3600_000;
const DAY_MS = 24 * HOUR_MS;
/** A chart on a phone has room for so many bars. */
const MOST_BARS = 8;

/** Reports: what the transactions of a period add up to. */
export const analytics: Area = {
  install(service) {
    const { rest } = service;

    rest('GET', '/analytics/me/report', { access: 'user' }, (call) => {
      const { period, range } = askedRange(service, call);
      // The summary, the bars and the sentences are all made from this narrowed list, so other
      // people's transactions cannot enter them. Buying and selling cut it once more, by the role
      // of the caller.
      const own = countedIn(service, range).filter((one) => isTransactionParticipant(one, call.account));
      const summary = summarize(own);
      return {
        range: written(call, range, LABELS[period]),
        summary,
        buying: sumUp(own.filter((one) => isTransactionBuyer(one, call.account))),
        selling: sumUp(own.filter((one) => isTransactionSeller(one, call.account))),
        trend: trendOf(range, own, (part) => part.length),
        insights: insightsOf(call, summary),
      } satisfies Written<UserAnalyticsReport>;
    });

    rest('GET', '/analytics/admin/report', { access: 'admin', permission: 'transactions.view' }, (call) => {
      const { period, range: asked } = askedRange(service, call);
      // The panel names the last day by the moment at which it begins.
      const range = period === 'custom' ? { ...asked, to: asked.to + DAY_MS - 1 } : asked;
      // As long as the range itself and ending one millisecond before it, so that no transaction
      // falls into both or between them. If today runs from 0 to 86,399,999, this runs from
      // -86,400,000 to -1, exactly the day before. It must be made from the widened range, or a
      // custom period would be compared with one almost a day shorter.
      const previousRange = { from: range.from - (range.to - range.from) - 1, to: range.from - 1 };
      // This list feeds the bars; summarizeForAdmin filters the same range again for itself.
      const counted = countedIn(service, range);
      const summary = summarizeForAdmin(service, range);
      const previous = summarizeForAdmin(service, previousRange);
      const revenue = ({ protectionFees, payoutFees }: typeof summary) => protectionFees + payoutFees;
      const comparisons = {
        transactions: changeOf(previous.transactions, summary.transactions),
        protectedAmount: changeOf(previous.protectedAmount, summary.protectedAmount),
        revenue: changeOf(revenue(previous), revenue(summary)),
        disputes: changeOf(previous.disputed, summary.disputed),
      };
      // Unlike the other figures, totalUsers does not depend on the period: it counts the accounts
      // that are not deleted at the time of the request.
      return {
        range: written(call, range, LABELS[period]),
        previousRange: written(call, previousRange, PREVIOUS_LABELS[period]),
        summary,
        comparisons,
        totalUsers: accountsOf(service.store).filter(({ deleted }) => !deleted).length,
        trend: trendOf(range, counted, (part) => sumUp(part).protectedAmount),
        insights: insightsOf(call, summary),
      } satisfies Written<AdminAnalyticsReport>;
    });
  },
};

/** A report as it travels: its moments are ISO texts. */
type Written<Report> = {
  /**
   * The two ranges take the shape that written returns, and the other members keep their type.
   * With "satisfies", a reply that lacks a member of the API type does not compile.
   */
  [Member in keyof Report]: Member extends 'range' | 'previousRange'
    ? ReturnType<typeof written>
    : Report[Member];
};

/**
 * toISOString throws on an invalid date, so askedRange has to refuse such input before this runs.
 */
const written = ({ headers }: Call, { from, to }: DateRange, label: Words) => ({
  from: new Date(from).toISOString(),
  to: new Date(to).toISOString(),
  label: sayIn(headers['accept-language'], label),
});

/**
 * Both reports get their range here, with both ends included. A custom range may begin and end at
 * the same moment; the panel's report stretches that to a whole day, the member's report takes it
 * as it is.
 */
function askedRange({ clock }: Service, { query }: Call) {
  const period = choice(query, 'period', ['today', 'week', 'month', 'custom']);
  const now = clock.now();
  const today = startOfDay(now);
  // Each range is a function, so that "from" and "to" are read from the query for a custom period
  // alone. Today reaches to the last millisecond of its day, while week and month end now and go
  // back by 24-hour steps, which usually lands in the middle of a day.
  const ranges = {
    today: () => ({ from: today, to: today + DAY_MS - 1 }),
    week: () => ({ from: now - 7 * DAY_MS, to: now }),
    month: () => ({ from: now - 30 * DAY_MS, to: now }),
    custom: () => ({ from: Date.parse(text(query, 'from')), to: Date.parse(text(query, 'to')) }),
  };
  const range = ranges[period]();
  // What is no date compares as false.
  if (!(range.from <= range.to)) throw new Refusal(400, 'INVALID_RANGE', NO_RANGE);
  return { period, range };
}

/** The transactions that people see in their history, by the moment at which they began. */
const countedIn = (service: Service, { from, to }: DateRange) =>
  transactionsOf(service).filter((transaction) => {
    // Both bounds count, which is why ranges of whole days end at DAY_MS - 1: with a plain DAY_MS,
    // a transaction of the next midnight would belong to two days.
    const began = Date.parse(transaction.createdAt);
    return began >= from && began <= to && isVisibleInUserTransactionHistory(transaction);
  });

/**
 * A record without the amount adds 0, since a single undefined would turn the whole sum into NaN.
 */
const sumOf = (transactions: TransactionRecord[], amount: (one: TransactionRecord) => number | undefined) =>
  transactions.reduce((sum, transaction) => sum + (amount(transaction) ?? 0), 0);

const sumUp = (transactions: TransactionRecord[]) => ({
  transactions: transactions.length,
  protectedAmount: sumOf(transactions, ({ amount }) => amount),
});

const countOf = (transactions: TransactionRecord[], wanted: TransactionStatus) =>
  transactions.filter(({ status }) => status === wanted).length;

function summarize(transactions: TransactionRecord[]) {
  const sums = sumUp(transactions);
  const completed = countOf(transactions, 'completed');
  // What is still under way has neither succeeded nor failed.
  const ended = completed + countOf(transactions, 'refunded') + countOf(transactions, 'cancelled');
  // Without transactions the average is 0 / 1 = 0 instead of NaN. With 3 completed, 1 refunded and
  // 6 still under way, the success rate is 3 of 4, so 75, and not 3 of 10.
  return {
    ...sums,
    averageTransaction: Math.round(sums.protectedAmount / (sums.transactions || 1)),
    completed,
    disputed: countOf(transactions, 'disputed'),
    successRate: percent(completed, ended),
  };
}

/**
 * Extends the summary of summarize by fees and rates. It takes the range and not a list, because
 * the cases are looked up by their own opening day.
 */
function summarizeForAdmin(service: Service, range: DateRange) {
  const transactions = countedIn(service, range);
  const summary = summarize(transactions);
  const refunded = countOf(transactions, 'refunded');
  const cancelled = countOf(transactions, 'cancelled');
  // A fee is earned once it was paid: the buyer's with the payment, unless it went back, the seller's with the payout.
  const paid = transactions.filter(
    ({ paymentConfirmedAt, status }) => paymentConfirmedAt && status !== 'refunded',
  );
  const paidOut = transactions.filter(({ status }) => status === 'completed');
  // The later "disputed" replaces the one from the spread: the report shows open cases, while
  // "pending" and "disputeRate" still use the number of transactions whose status is disputed. So
  // "pending" is what remains of the total after the four counted statuses are taken off.
  return {
    ...summary,
    disputed: openCasesOf(service, range),
    protectionFees: sumOf(paid, ({ fee }) => fee),
    payoutFees: sumOf(paidOut, ({ sellerPayoutFee }) => sellerPayoutFee),
    pending: summary.transactions - summary.completed - summary.disputed - refunded - cancelled,
    refunded,
    disputeRate: percent(summary.disputed, summary.transactions),
    refundRate: percent(refunded, summary.transactions),
  };
}

/** People complain days after they paid: a case counts from the day on which it was opened, so that nobody misses it. */
const openCasesOf = (service: Service, { from, to }: DateRange) =>
  disputesOf(service).filter(({ status, createdAt = 0 }) => {
    // A case without a creation time is placed at the start of 1970, and so stays out of every
    // range that begins later.
    const opened = new Date(createdAt).getTime();
    return status !== 'resolved' && opened >= from && opened <= to;
  }).length;

/** With one decimal. */
const percent = (part: number, whole: number) => (whole ? Math.round((1000 * part) / whole) / 10 : 0);

/**
 * From 8 to 6 gives -2 of 8, so -25. Growth from nothing has no percentage and is shown as 100,
 * and nothing after nothing as 0.
 */
const changeOf = (before: number, now: number) => ({
  changePercent: before ? percent(now - before, before) : now ? 100 : 0,
});

/** One value for every few hours of a day, or for every few days of a longer range, by the days of East Africa. */
function trendOf(
  range: DateRange,
  transactions: TransactionRecord[],
  valueOf: (part: TransactionRecord[]) => number,
) {
  // Bars begin at the start of a day even if the range begins later that day. This adds nothing to
  // the first bar, because the transactions were already cut to the range.
  const first = startOfDay(range.from);
  // Counts calendar days, including both the first and the last: the 7 days back from now touch 8
  // of them.
  const days = Math.round((startOfDay(range.to) - first) / DAY_MS) + 1;
  // One day gives six bars of 4 hours. The 31 days that "month" touches give ceil(31 / 8) = 4 days
  // a bar, and so ceil(31 / 4) = 8 bars, the last of which reaches beyond the range.
  const step = days === 1 ? 4 * HOUR_MS : Math.ceil(days / MOST_BARS) * DAY_MS;
  const count = Math.ceil((days * DAY_MS) / step);
  const nameOf = days === 1 ? hourOf : days > 366 ? monthOf : dayOf;
  return Array.from({ length: count }, (_, index) => {
    const from = first + index * step;
    // The end is left out here, so a transaction on the border of two bars is counted in the later
    // one alone.
    const part = transactions.filter(({ createdAt }) => {
      const began = Date.parse(createdAt);
      return began >= from && began < from + step;
    });
    return { label: nameOf(from), value: valueOf(part) };
  });
}

/**
 * The zone is fixed, so the labels do not change with the time zone of the server.
 */
const inEastAfrica = (options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat('en-GB', { timeZone: 'Africa/Dar_es_Salaam', ...options });
const hours = inEastAfrica({ hour: '2-digit', minute: '2-digit' });
const dates = inEastAfrica({ day: 'numeric', month: 'numeric' });
const months = inEastAfrica({ month: '2-digit', year: '2-digit' });
const hourOf = (time: number) => hours.format(time);
const dayOf = (time: number) => dates.format(time);
const monthOf = (time: number) => months.format(time);

/**
 * The panel passes its own summary, so its sentence about disputes gives the open cases, whereas a
 * member's gives the transactions with that status.
 */
function insightsOf({ headers }: Call, summary: ReturnType<typeof summarize>): string[] {
  const { transactions, completed, disputed } = summary;
  const sentences: Words[] = [transactions ? COMPLETED : NOTHING_YET];
  if (disputed) sentences.push(DISPUTED);
  // A placeholder in the sentences must be one of these names, or the text would show "undefined".
  const numbers: Record<string, number> = { transactions, completed, disputed };
  return sentences.map((words) =>
    sayIn(headers['accept-language'], words).replace(/\{\{(\w+)\}\}/g, (_, name: string) =>
      String(numbers[name]),
    ),
  );
}

/**
 * The keys are the periods that askedRange accepts. A new period needs an entry here, in
 * PREVIOUS_LABELS and among the ranges.
 */
const LABELS = {
  today: { sw: 'Leo', en: 'Today', fr: 'Aujourd’hui' },
  week: { sw: 'Siku 7 zilizopita', en: 'Last 7 days', fr: '7 derniers jours' },
  month: { sw: 'Siku 30 zilizopita', en: 'Last 30 days', fr: '30 derniers jours' },
  custom: { sw: 'Maalum', en: 'Special', fr: 'Spécial' },
};

const PREVIOUS_LABELS = {
  today: { sw: 'Jana', en: 'Yesterday', fr: 'Hier' },
  week: { sw: 'Siku 7 za kabla', en: 'The 7 days before', fr: 'Les 7 jours précédents' },
  month: { sw: 'Siku 30 za kabla', en: 'The 30 days before', fr: 'Les 30 jours précédents' },
  custom: { sw: 'Kipindi kilichotangulia', en: 'The period before', fr: 'La période précédente' },
};

const NOTHING_YET = {
  sw: 'Hakuna miamala katika kipindi hiki.',
  en: 'There are no transactions in this period.',
  fr: 'Aucune transaction pendant cette période.',
};

const COMPLETED = {
  sw: 'Miamala iliyokamilika: {{completed}} kati ya {{transactions}}.',
  en: 'Completed transactions: {{completed}} of {{transactions}}.',
  fr: 'Transactions terminées : {{completed}} sur {{transactions}}.',
};

const DISPUTED = {
  sw: 'Miamala yenye malalamiko yanayosubiri uamuzi: {{disputed}}.',
  en: 'Transactions with a dispute that awaits its decision: {{disputed}}.',
  fr: 'Transactions avec un litige en attente de décision : {{disputed}}.',
};

const NO_RANGE = {
  sw: 'Chagua tarehe ya mwanzo isiyo baada ya tarehe ya mwisho.',
  en: 'Choose a start date that is not after the end date.',
  fr: 'Choisissez une date de début qui ne suit pas la date de fin.',
};
