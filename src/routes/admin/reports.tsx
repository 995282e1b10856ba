/*
 * Shows the service's figures for a chosen period, with their change against the previous one. Two
 * things are kept apart: the period picked on screen, and `asked`, the question whose report is
 * shown. A preset period becomes the question at once, while a custom range waits for the generate
 * button. The report that comes back goes to Report, which only lays it out through Metric, Change
 * and Section.
 */
import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';

import { adminReportQuery, type AdminAnalyticsReport } from '@/api/analytics';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import LoadState from '@/components/LoadState';
import PeriodChoice from '@/components/PeriodChoice';
import Metric from '@/components/reports/Metric';
import Row from '@/components/Row';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import SummaryCard from '@/components/SummaryCard';
import TrendChart from '@/components/TrendChart';
import { localizedCopy } from '@/content/localizedCopy';
import { wholeTzs, writtenDay } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useToldFailure } from '@/hooks/tell';
import { usePeriodChoice } from '@/hooks/usePeriodChoice';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { startOfDay, type DateRange } from '@/rules/periods';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The argument list of adminReportQuery as a tuple, so a stored question can be spread back into
 * the call and is checked against its signature.
 */
type Question = Parameters<typeof adminReportQuery>;

/** How the whole service does, against the period before. */
export default function AdminReportsScreen() {
  // Date.now is passed, not called, so React runs it once on mount. The moment then stays the same
  // across renders, and the periods counted from it don't drift while the screen is open.
  const [openedAt] = useState(Date.now);
  const choice = usePeriodChoice(openedAt);
  // The period picker says 'day' where the report query says 'today'. The other names pass through
  // unchanged.
  const period = choice.period === 'day' ? 'today' : choice.period;
  // Starts as a question of its own and is brought in line during render, just below. React allows
  // setting state there because the condition ends it: once asked[0] equals the period, the next
  // pass sets nothing. Dropping that comparison would make the screen render without end.
  const [asked, setAsked] = useState<Question>(['today']);
  // For days of one's own the last report stays until theirs is asked for.
  if (period !== 'custom' && period !== asked[0]) setAsked([period]);
  // Follows `asked` and not the picker, so editing the dates of a custom range sends no request.
  const { data: report, ...reading } = useScreenQuery(adminReportQuery(...asked));
  // A failure is told this way only while an earlier report is still on screen. Without one,
  // LoadState receives the error.
  useToldFailure(report ? reading.error : null, 'kit.loadFailed', 'kit.noNetwork');

  // Runs only from the button, which is disabled and does nothing until both ends of the range are
  // known.
  function generate({ from, to }: DateRange) {
    // The service takes the last day by its beginning, and counts all of it.
    const question: Question = ['custom', from, startOfDay(to)];
    // Arrays are compared by reference, so the questions are compared as text: ['custom', 1, 2]
    // becomes "custom,1,2". The same range asked again would not change the query, so it is
    // reloaded by hand; a different one is stored and read as a new question.
    if (String(question) === String(asked)) void reading.reload();
    else setAsked(question);
  }

  return (
    <Screen
      header={{ title: localizedCopy('adminReports.title'), fallbackHref: '/admin' }}
      refresh={{ refreshing: reading.refreshing, onRefresh: reading.reload }}
    >
      <PeriodChoice period={choice} />
      {period === 'custom' ? (
        <AppButton
          title={localizedCopy('adminReports.generate')}
          loading={reading.refreshing}
          disabled={!choice.range}
          onPress={() => choice.range && generate(choice.range)}
        />
      ) : null}
      {report ? (
        <Report report={report} />
      ) : (
        <LoadState
          {...reading}
          skeleton={<Skeleton shape="facts" count={6} />}
          failedTitle={localizedCopy('deep.81d36eacd090')}
        />
      )}
    </Screen>
  );
}

/**
 * Draws a finished report and asks for nothing itself. The peak under the chart is the highest
 * trend value with 0 as its floor, because Math.max over an empty list would give -Infinity.
 * Insights use their own text as React key, so they are expected to differ from one another.
 */
function Report({ report }: { report: AdminAnalyticsReport }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { range, previousRange, summary, comparisons, totalUsers, trend, insights } = report;
  // Shared by several figures. It opens the transaction list without any filter, whichever figure
  // was pressed.
  const openTransactions = () => instantPush('/admin/transactions');
  // This label and the one for complaints are kept in constants because each names both a figure
  // in the grid and its row in the comparison.
  const protectedAmount = t('uiCopy.kiasiKilicholindwaK4679ea');
  const complaints = localizedCopy('lit.11797b4a55');
  // The value is taken as a percentage already and is not multiplied: 12.34 becomes "12.3%" and 5
  // becomes "5.0%".
  const rate = (value: number) => `${value.toFixed(1)}%`;

  // The fees figure adds protection and payout fees together, and the comparison row with the same
  // label takes its change from `comparisons.revenue`.
  return (
    <>
      <Text style={styles.range}>
        {`${range.label} • ${writtenDay(range.from)} — ${writtenDay(range.to)}`}
      </Text>
      <View style={styles.grid}>
        <Row>
          <Metric
            title={localizedCopy('adminHome.transactions')}
            value={summary.transactions}
            onPress={openTransactions}
          />
          <Metric title={protectedAmount} value={wholeTzs(summary.protectedAmount)} />
        </Row>
        <Row>
          <Metric
            title={localizedCopy('adminReports.fees')}
            value={wholeTzs(summary.protectionFees + summary.payoutFees)}
          />
          <Metric
            title={localizedCopy('adminReports.average')}
            value={wholeTzs(summary.averageTransaction)}
          />
        </Row>
        <Row>
          <Metric
            title={localizedCopy('adminReports.completed')}
            value={summary.completed}
            onPress={openTransactions}
          />
          <Metric
            title={localizedCopy('adminHome.pending')}
            value={summary.pending}
            onPress={openTransactions}
          />
        </Row>
        <Row>
          <Metric
            title={complaints}
            value={summary.disputed}
            onPress={() => instantPush('/admin/disputes')}
          />
          <Metric
            title={localizedCopy('adminReports.refunds')}
            value={summary.refunded}
            onPress={openTransactions}
          />
        </Row>
      </View>
      <SummaryCard
        title={localizedCopy('adminReports.comparison')}
        rows={[
          {
            label: localizedCopy('adminHome.transactions'),
            value: <Change percent={comparisons.transactions.changePercent} />,
          },
          { label: protectedAmount, value: <Change percent={comparisons.protectedAmount.changePercent} /> },
          {
            label: localizedCopy('adminReports.fees'),
            value: <Change percent={comparisons.revenue.changePercent} />,
          },
          { label: complaints, value: <Change percent={comparisons.disputes.changePercent} fewerIsBetter /> },
        ]}
      />
      <Text style={styles.range}>
        {localizedCopy('adminReports.comparedWith', { v0: previousRange.label.toLowerCase() })}
      </Text>
      <View style={styles.grid}>
        <Text accessibilityRole="header" style={styles.title}>
          {localizedCopy('adminReports.health')}
        </Text>
        <Row>
          <Metric title={localizedCopy('adminReports.successRate')} value={rate(summary.successRate)} />
          <Metric title={localizedCopy('adminReports.disputeRate')} value={rate(summary.disputeRate)} />
        </Row>
        <Row>
          <Metric title={localizedCopy('adminReports.refundRate')} value={rate(summary.refundRate)} />
          <Metric
            title={localizedCopy('adminReports.users')}
            value={totalUsers}
            onPress={() => instantPush('/admin/users')}
          />
        </Row>
      </View>
      <Section title={localizedCopy('adminReports.trend')}>
        <TrendChart points={trend} />
        <Text style={styles.text}>
          {localizedCopy('adminReports.peak', {
            v0: wholeTzs(Math.max(0, ...trend.map(({ value }) => value))),
          })}
        </Text>
      </Section>
      <Section title={localizedCopy('adminReports.analysis')}>
        {insights.map((insight) => (
          <Text key={insight} style={styles.text}>
            {`• ${insight}`}
          </Text>
        ))}
      </Section>
    </>
  );
}

/**
 * The arrow follows the direction and the colour follows whether that direction is welcome. 12.4
 * gives "▲ +12%" and -3.6 gives "▼ -4%", the minus coming from the number itself. With
 * fewerIsBetter, that same fall keeps the colour of success.
 */
function Change({ percent, fewerIsBetter = false }: { percent: number; fewerIsBetter?: boolean }) {
  const styles = useStyles();
  // No change counts as good either way, since both comparisons include zero.
  const good = fewerIsBetter ? percent <= 0 : percent >= 0;
  return (
    <Text style={[styles.change, !good && styles.worse]}>
      {`${percent >= 0 ? '▲ +' : '▼ '}${Math.round(percent)}%`}
    </Text>
  );
}

/**
 * A card with a heading that screen readers announce as one. The hook is called inside the JSX but
 * still runs once on every render, as hooks must.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Card>
      <Text accessibilityRole="header" style={useStyles().title}>
        {title}
      </Text>
      {children}
    </Card>
  );
}

/**
 * `worse` holds nothing but a colour. It works because Change puts it after `change` in the style
 * array, where the later entry wins.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  range: { fontSize: typography.fontSize.sm, textAlign: 'center', color: colors.textMuted },
  grid: { gap: spacing.sm },
  change: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.success },
  worse: { color: colors.danger },
  title: { fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
  text: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
