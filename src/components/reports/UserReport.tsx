/*
 * Lays out a user's report from top to bottom: the period, the trust score, six figures in pairs,
 * buying beside selling, the trend and the insights. It fetches nothing and keeps no state, so
 * what shows follows from the report and the score passed in. Amounts go through wholeTzs before
 * they reach Metric, which sizes a value by the length of its text. Section gives each of the
 * lower blocks a heading and a card, and Side fills the buying and selling halves.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import type { UserAnalyticsReport } from '@/api/analytics';
import Card from '@/components/Card';
import Row from '@/components/Row';
import TrendChart from '@/components/TrendChart';
import { localizedCopy } from '@/content/localizedCopy';
import { wholeTzs, writtenDay } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import Metric from './Metric';

/**
 * The score comes separately because it is not read from the report; it is written as a figure out
 * of 5.
 */
type UserReportProps = { report: UserAnalyticsReport; trustScore: number };

export default function UserReport({ report, trustScore }: UserReportProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The success rate must already be a percentage: 87.6 is rounded and shown as "88%", whereas a
  // fraction such as 0.876 would show as "1%".
  const { range, summary, buying, selling, trend, insights } = report;

  // Only a score above zero is written as a number, so 4 reads "4.0 / 5", while 0 shows the
  // localized words instead. Each insight serves as its own React key, so the texts in the list
  // have to differ from one another.
  return (
    <>
      <Text style={styles.range}>
        {range.label} • {writtenDay(range.from)} — {writtenDay(range.to)}
      </Text>
      <Card style={styles.trust}>
        <View style={styles.trustWords}>
          <Text style={styles.name}>{t('uiCopy.trustScoreK2c7902')}</Text>
          <Text style={styles.help}>{t('uiCopy.jengaHistoriaNzuriKwaKukamilishaMiamalaKwaKe28e88')}</Text>
        </View>
        <Text style={styles.score}>
          {trustScore > 0 ? `${trustScore.toFixed(1)} / 5` : localizedCopy('lit.dec23e4360')}
        </Text>
      </Card>

      <View style={styles.grid}>
        <Row>
          <Metric title={t('uiCopy.miamalaK126033')} value={summary.transactions} />
          <Metric title={t('uiCopy.kiasiKilicholindwaK4679ea')} value={wholeTzs(summary.protectedAmount)} />
        </Row>
        <Row>
          <Metric title={t('uiCopy.completedK1798b3')} value={summary.completed} />
          <Metric title={t('uiCopy.successRateKa6db4a')} value={`${Math.round(summary.successRate)}%`} />
        </Row>
        <Row>
          <Metric title={t('uiCopy.disputesK078fb3')} value={summary.disputed} />
          <Metric title={t('uiCopy.averageK15f86c')} value={wholeTzs(summary.averageTransaction)} />
        </Row>
      </View>

      <Section title={t('uiCopy.buyingVsSellingKf29090')}>
        <Row>
          <Side title={t('uiCopy.nilivyonunuaKb88934')} {...buying} />
          <Side title={t('uiCopy.nilivyouzaK9384d6')} {...selling} />
        </Row>
      </Section>
      <Section title={t('uiCopy.trendYaMiamalaK94916f')}>
        <TrendChart points={trend} />
      </Section>
      <Section title={t('uiCopy.performanceInsightsKd780c3')}>
        {insights.map((insight) => (
          <Text key={insight} style={styles.insight}>
            • {insight}
          </Text>
        ))}
      </Section>
    </>
  );
}

/**
 * Apart from the title, these names must match the fields of the report's buying and selling
 * parts, which are spread straight into the props.
 */
type SideProps = { title: string; transactions: number; protectedAmount: number };

/**
 * Shows the count above the amount without a card of its own, since the surrounding Section
 * already draws one.
 */
function Side({ title, transactions, protectedAmount }: SideProps) {
  const styles = useStyles();
  return (
    <View style={styles.side}>
      <Text style={styles.help}>{title}</Text>
      <Text style={styles.count}>{transactions}</Text>
      <Text style={styles.sideAmount}>{wholeTzs(protectedAmount)}</Text>
    </View>
  );
}

/**
 * The title carries the header role, so a screen reader can announce it as a heading; it stands
 * outside the card that holds the children.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.name}>
        {title}
      </Text>
      <Card>{children}</Card>
    </View>
  );
}

/**
 * The score is held to 45% of the row so that a long text in its place wraps instead of squeezing
 * the explanation, which takes the remaining width through flex.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  range: { fontSize: typography.fontSize.caption, textAlign: 'center', color: colors.textMuted },
  trust: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  trustWords: { flex: 1, gap: spacing.xxs },
  name: {
    fontSize: typography.fontSize.base,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  help: { fontSize: typography.fontSize.xs, lineHeight: typography.lineHeight.xs, color: colors.textMuted },
  score: {
    maxWidth: '45%',
    textAlign: 'right',
    fontSize: typography.fontSize.xl,
    fontWeight: typography.fontWeight.black,
    color: colors.success,
  },
  grid: { gap: spacing.sm },
  count: {
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
  side: { gap: 2 },
  sideAmount: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  section: { gap: spacing.xs },
  insight: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
