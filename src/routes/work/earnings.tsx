/*
 * Shows an employee's earnings for a period: the confirmed sum, the balances, the parts of the
 * pay, the measures behind it, deductions and loans. One query feeds the whole screen, and its
 * answer goes down to Earnings when it is marked active. An answer that is not active gives a
 * notice that pay is not configured, and no answer at all gives the loading or error state. The
 * cards below do no adding up; they format the amounts they are given.
 */
import { Text, View } from 'react-native';

import { getEmployeeEarnings, type EmployeeEarnings } from '@/api/work';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import OneLine from '@/components/OneLine';
import Screen from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import EmployeeWorkspaceHeader from '@/components/work/EmployeeWorkspaceHeader';
import FactCard from '@/components/work/FactCard';
import { useWorkQuery } from '@/components/work/useWorkQuery';
import { wholeTzs } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

export default function EmployeeEarningsScreen() {
  const { t } = useContentConfig();
  const failed = t('hr.compensation.earningsLoadError');
  // If the words were "Pay —", a periodKey of "2026-01" would make the header "Pay — 2026-01", and
  // without one the dash and the space before it are cut, leaving "Pay".
  const title = t('hr.compensation.earningsTitle');
  const { data, loading, error, refreshing, reload } = useWorkQuery(
    { queryKey: ['work-earnings'], queryFn: () => getEmployeeEarnings() },
    { title, failed },
  );
  // Shared by the screen and its header, so both start the same reload and show the same progress.
  const refresh = { refreshing, onRefresh: reload };
  return (
    <Screen refresh={refresh}>
      <EmployeeWorkspaceHeader
        // The words end in a dash, which waits for its month.
        title={data?.periodKey ? `${title} ${data.periodKey}` : title.replace(/\s*—$/, '')}
        refresh={refresh}
      />
      {data?.active ? (
        <Earnings earnings={data} />
      ) : data ? (
        <EmptyList icon="💰" title={t('hr.compensation.notConfigured')} />
      ) : (
        <LoadState
          loading={loading}
          error={error}
          refreshing={refreshing}
          reload={reload}
          failedTitle={failed}
        />
      )}
    </Screen>
  );
}

/**
 * Expects earnings already found active. Money fields end in Minor and go to wholeTzs as they are,
 * so any conversion belongs there and not here.
 */
function Earnings({ earnings }: { earnings: EmployeeEarnings }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The defaults stand in for undefined, not for null. Empty lists are treated differently below:
  // no measures leaves the heading alone, no deductions shows a card saying so, and no loans drops
  // the whole section.
  const { amounts = {}, kpis = [], taken = [], loans = [] } = earnings;
  // The minus before taken amounts is written here as text and does not come from the number, so a
  // positive amountMinor reads as a deduction. The current balance is the one row marked as a
  // total.
  return (
    <>
      <Card style={styles.earned}>
        <Text style={styles.label}>{t('hr.compensation.confirmedEarned')}</Text>
        <OneLine selectable style={styles.amount}>
          {wholeTzs(amounts.confirmedGrossMinor)}
        </OneLine>
      </Card>
      <SummaryCard
        rows={[
          { label: t('hr.compensation.takenLabel'), value: `- ${wholeTzs(amounts.takenMinor)}` },
          {
            label: t('hr.compensation.currentBalance'),
            value: wholeTzs(amounts.currentBalanceMinor),
            total: true,
          },
          { label: t('hr.compensation.projectedMonthEnd'), value: wholeTzs(amounts.projectedBalanceMinor) },
          { label: t('hr.compensation.potential'), value: wholeTzs(amounts.potentialBalanceMinor) },
        ]}
      />
      <Text style={styles.hint}>{t('hr.compensation.notFinalHint')}</Text>

      <SummaryCard
        title={t('hr.compensation.payBreakdown')}
        rows={[
          { label: t('hr.compensation.basicAccrued'), value: wholeTzs(amounts.accruedBasicMinor) },
          {
            label: t('hr.compensation.performancePayToDate'),
            value: wholeTzs(amounts.confirmedPerformancePayMinor),
          },
          { label: t('hr.compensation.automaticBonus'), value: wholeTzs(amounts.automaticBonusMinor) },
          { label: t('hr.compensation.specialBonus'), value: wholeTzs(amounts.specialBonusMinor) },
          { label: t('hr.compensation.approvedOvertime'), value: wholeTzs(amounts.overtimeMinor) },
        ]}
      />

      <Section title={t('hr.compensation.kpiEvidence')}>
        {kpis.map((kpi) => (
          <Measure key={kpi.key} kpi={kpi} />
        ))}
      </Section>

      <Section title={t('hr.compensation.takenDeductions')}>
        {taken.length ? null : (
          <Card>
            <Text style={styles.hint}>{t('hr.compensation.noTaken')}</Text>
          </Card>
        )}
        {taken.map(({ id, type, amountMinor, reason, status }) => (
          <FactCard
            key={id}
            title={type?.replaceAll('_', ' ') || '-'}
            value={`- ${wholeTzs(amountMinor)}`}
            lines={[`${reason || '-'} · ${status || '-'}`]}
          />
        ))}
      </Section>

      {loans.length ? (
        <Section title={t('hr.compensation.staffLoan')}>
          {loans.map(({ id, outstandingMinor, installmentMinor }) => (
            <FactCard
              key={id}
              title={t('hr.compensation.outstanding')}
              value={wholeTzs(outstandingMinor)}
              lines={[`${t('hr.compensation.installment')}: ${wholeTzs(installmentMinor)}`]}
            />
          ))}
        </Section>
      ) : null}
    </>
  );
}

/**
 * Turns one measure into a card. Achievement and weight come in basis points, where 100 make one
 * percent: 8750 is written as "87.5%" with one decimal, and a weight of 2500 as "25%", rounded to
 * a whole number.
 */
function Measure({ kpi }: { kpi: NonNullable<EmployeeEarnings['kpis']>[number] }) {
  const { t } = useContentConfig();
  const { label, rawAchievementBps, weightBps, source = '', actualValue, targetValue, unit = '' } = kpi;
  // A measured 0 is a real result and must be shown, which a plain truth test would miss.
  const counted = actualValue !== undefined && actualValue !== null;
  // A null achievement reads as pending. For percent, && passes null or 0 through unchanged and
  // divides other values, so 8750 gives 87.5. When nothing was counted, the second entry of lines
  // is false instead of text; when there is a count but no target, a dash takes the target's
  // place.
  return (
    <FactCard
      title={label}
      value={
        rawAchievementBps === null ? t('hr.compensation.pending') : `${(rawAchievementBps / 100).toFixed(1)}%`
      }
      percent={rawAchievementBps && rawAchievementBps / 100}
      lines={[
        `${t('hr.compensation.weight')} ${Math.round(weightBps / 100)}% · ${t('hr.compensation.source')} ${source}`,
        counted &&
          `${t('hr.compensation.actual')} ${actualValue} / ${t('hr.compensation.target')} ${targetValue ?? '-'} ${unit}`,
      ]}
    />
  );
}

/**
 * Groups cards under one heading. The header role lets screen readers announce it as a heading and
 * jump between sections.
 */
function Section({ title, children }: { title: string; children: React.ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.heading}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * The earned card's border has the same colour as its background, so no outline shows.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  earned: { alignItems: 'center', backgroundColor: colors.primarySoft, borderColor: colors.primarySoft },
  label: {
    textAlign: 'center',
    fontSize: typography.fontSize.xs,
    fontWeight: '800',
    color: colors.textSecondary,
  },
  amount: {
    fontSize: typography.fontSize.title,
    lineHeight: typography.lineHeight.title,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
  hint: { fontSize: typography.fontSize.xs, lineHeight: typography.lineHeight.xs, color: colors.textMuted },
  section: { gap: spacing.xs },
  heading: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
}));
