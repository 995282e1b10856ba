/*
 * Shows the payout desk for one side, sellers or agents: withdrawals, earnings, payout attempts
 * and audit logs, under a period choice, the current modes and four counters. The overview arrives
 * already read; this screen narrows it to the chosen period and flattens the four sections into
 * one list of rows. What can be done to a withdrawal or an earning comes from usePayoutActs, which
 * is given the reload function. The side also picks the texts, as it is part of most copy keys.
 */
import type { ReactElement } from 'react';
import { Text, View } from 'react-native';

import type { PayoutAdminOverview } from '@/api/earnings';
import { EmptyState } from '@/components/FormKit';
import PeriodChoice from '@/components/PeriodChoice';
import RefreshList from '@/components/RefreshList';
import Metric from '@/components/reports/Metric';
import Row from '@/components/Row';
import Screen, { type Refresh } from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenShortDay } from '@/content/written';
import { reportRangeOf, type PeriodChoiceState } from '@/hooks/usePeriodChoice';
import { recordsToShow, recordsWithin } from '@/rules/payoutRecords';
import { themedStyles } from '@/theme/themedStyles';

import { AttemptRecord, AuditRecord, EarningRecord, WithdrawalRecord } from './records';
import { usePayoutActs, type PayoutSide } from './usePayoutActs';

/** Requests are never cut: somebody waits for each. */
const MOST_RECORDS = 100;

type PayoutSideDeskProps = {
  side: PayoutSide;
  overview: PayoutAdminOverview;
  /**
   * The period is worked out against this moment and not against the time of drawing, so redrawing
   * alone does not shift the range.
   */
  readAt: number;
  period: PeriodChoiceState;
  refresh: Refresh;
  reload: () => Promise<unknown>;
  onBack: () => void;
};

/** The money of all sellers, or of all agents, over a period. */
export default function PayoutSideDesk({
  side,
  overview,
  readAt,
  period,
  refresh,
  reload,
  onBack,
}: PayoutSideDeskProps) {
  const styles = useStyles();
  const acts = usePayoutActs(side, reload);
  // Empty while the chosen dates are incomplete; the header then shows a hint in place of the
  // dates.
  const range = reportRangeOf(period, readAt);
  // Kept whole, because the counters need every earning of the period while the list shows at most
  // MOST_RECORDS.
  const earnings = recordsWithin(overview.earnings, range);
  // Also kept whole for the footer: with 130 attempts the list shows 100 and the footer says 130.
  const attempts = recordsWithin(overview.payouts, range);

  // Headings carry no key, so the list falls back to their position for one.
  const heading = (name: 'withdrawals' | 'earnings' | 'attempts' | 'audits') => (
    <Text accessibilityRole="header" style={styles.heading}>
      {localizedCopy(`payoutDesk.${side}.${name}`)}
    </Text>
  );
  // One flat array lets the four sections scroll as a single list. The record keys start with
  // their kind, so a withdrawal and an earning with the same id do not clash. Withdrawals are the
  // one section without a slice. Agent earnings go through recordsToShow with 'held', as
  // withdrawals do with 'requested', while seller earnings are simply those of the period.
  const rows: ReactElement[] = [
    heading('withdrawals'),
    ...orEmpty(
      recordsToShow(overview.withdrawals, range, 'requested').map((one) => (
        <WithdrawalRecord key={`withdrawal ${one.id}`} side={side} withdrawal={one} acts={acts} />
      )),
      localizedCopy(`payoutDesk.${side}.noWithdrawals`),
    ),
    heading('earnings'),
    ...orEmpty(
      (side === 'agent' ? recordsToShow(overview.earnings, range, 'held') : earnings)
        .slice(0, MOST_RECORDS)
        .map((one) => <EarningRecord key={`earning ${one.id}`} side={side} earning={one} acts={acts} />),
      localizedCopy(`payoutDesk.${side}.noEarnings`),
    ),
    heading('attempts'),
    ...orEmpty(
      attempts
        .slice(0, MOST_RECORDS)
        .map((one) => <AttemptRecord key={`attempt ${one.id}`} side={side} attempt={one} />),
      localizedCopy(`payoutDesk.${side}.noAttempts`),
    ),
    heading('audits'),
    ...orEmpty(
      recordsWithin(overview.auditLogs, range)
        .slice(0, MOST_RECORDS)
        .map((one) => <AuditRecord key={`audit ${one.id}`} log={one} />),
      localizedCopy(`payoutDesk.${side}.noAudits`),
    ),
  ];

  // The screen's own scrolling is off because RefreshList scrolls; the period choice, controls and
  // counters move with it as its header.
  return (
    <Screen
      header={{ title: localizedCopy(`payoutDesk.${side}.title`), onBack }}
      refresh={refresh}
      scroll={false}
    >
      <RefreshList
        data={rows}
        keyExtractor={({ key }, position) => key ?? String(position)}
        renderItem={({ item }) => item}
        refresh={refresh}
        ListHeaderComponent={
          <View style={styles.top}>
            <PeriodChoice period={period} />
            {range ? (
              <Text style={styles.note}>
                {`${range.label} • ${writtenShortDay(range.from, '-')} — ${writtenShortDay(range.to, '-')}`}
              </Text>
            ) : (
              <EmptyState text={localizedCopy('payoutDesk.datesIncomplete')} />
            )}
            <Controls side={side} controls={overview.controls} />
            <Counters side={side} earnings={earnings} />
          </View>
        }
        after={
          <Text style={[styles.note, styles.footer]}>
            {localizedCopy(`payoutDesk.${side}.footer`, { count: attempts.length })}
          </Text>
        }
      />
    </Screen>
  );
}

/**
 * Gives back an array in both cases so that the caller can spread it. The text serves as key,
 * which works as long as the sections have different empty texts.
 */
const orEmpty = (records: ReactElement[], text: string) =>
  records.length > 0 ? records : [<EmptyState key={text} text={text} />];

/**
 * Picks the three settings of the side once, so the rows below need not ask again which side they
 * are for.
 */
function Controls({ side, controls }: { side: PayoutSide; controls: PayoutAdminOverview['controls'] }) {
  const [mode, payouts, withdrawals] =
    side === 'seller'
      ? [controls.sellerPayoutMode, controls.sellerPayoutsEnabled, controls.sellerManualWithdrawalsEnabled]
      : [controls.agentPayoutMode, controls.agentPayoutsEnabled, controls.agentManualWithdrawalsEnabled];
  // The default makes a setting that is undefined read as off.
  const onOrOff = (on = false) => localizedCopy(on ? 'payoutDesk.on' : 'payoutDesk.off');
  return (
    <SummaryCard
      rows={[
        {
          label: localizedCopy(`payoutDesk.${side}.mode`),
          value: mode?.toUpperCase() || '-',
          accent: true,
        },
        { label: localizedCopy(`payoutDesk.${side}.payouts`), value: onOrOff(payouts) },
        { label: localizedCopy('payoutDesk.manualWithdrawals'), value: onOrOff(withdrawals) },
      ]}
    />
  );
}

/**
 * Each inner pair becomes one row of two figures. The name completes the copy key for its side,
 * and one figure may gather several statuses: 'failed' counts reversed earnings too.
 */
const COUNTERS = [
  [
    { name: 'processing', statuses: ['payout_processing'] },
    { name: 'paid', statuses: ['paid'] },
  ],
  [
    { name: 'failed', statuses: ['failed', 'reversed'] },
    { name: 'held', statuses: ['held'] },
  ],
] as const;

function Counters({ side, earnings }: { side: PayoutSide; earnings: { status?: string }[] }) {
  // Spaces around a status are ignored and a missing status counts nowhere: 'paid', ' paid ' and
  // undefined give 2 paid. A status outside the table appears in no counter, so the four need not
  // add up to the number of earnings.
  const count = (statuses: readonly string[]) =>
    earnings.filter(({ status }) => typeof status === 'string' && statuses.includes(status.trim())).length;
  return COUNTERS.map((pair) => (
    <Row key={pair[0].name}>
      {pair.map(({ name, statuses }) => (
        <Metric key={name} title={localizedCopy(`payoutDesk.${side}.${name}`)} value={count(statuses)} />
      ))}
    </Row>
  ));
}

/**
 * The footer text is drawn with note and footer together; footer comes later, so its muted colour
 * replaces the one from note.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  top: { gap: spacing.md },
  heading: { marginTop: spacing.sm, fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  note: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  footer: { marginTop: spacing.sm, textAlign: 'center', color: colors.textMuted },
}));
