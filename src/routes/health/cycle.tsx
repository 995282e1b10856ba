/*
 * Records the start or end of a period and shows the figures, calendar, estimates and history that
 * come with the health summary. useHealthSummary holds that one summary, and the screen does no
 * cycle arithmetic itself. A new start first passes isMeant, then run carries out the request, and
 * the summary in the answer replaces the old one, so every part of the page changes together. Past
 * dates take the same path as the button for today.
 */
import { Text, View } from 'react-native';

import {
  endPeriodToday,
  saveHistoricalPeriodStart,
  startPeriodToday,
  type CycleInsights,
  type HealthCycle,
} from '@/api/health';
import AppButton from '@/components/AppButton';
import CycleCalendar from '@/components/health/CycleCalendar';
import DoctorButton from '@/components/health/DoctorButton';
import HealthCard from '@/components/health/HealthCard';
import HealthMetric from '@/components/health/HealthMetric';
import HealthScaffold from '@/components/health/HealthScaffold';
import HealthSectionTitle from '@/components/health/HealthSectionTitle';
import PastDateForm from '@/components/health/PastDateForm';
import { useHealthSummary } from '@/components/health/useHealthSummary';
import Row from '@/components/Row';
import { localizedCopy } from '@/content/localizedCopy';
import { formatHealthDate, writtenDays } from '@/content/written';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { startNear } from '@/rules/cycleCalendar';
import { isBleedingInPregnancy } from '@/rules/health';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Shared by record and addPast. Its title is the one that isMeant uses for a refusal, so a start
 * that was not recorded carries the same heading in either case.
 */
const notSaved = tellFailure('lit.51f85bb706', 'deep.7b9d52092277');

/** The cycle at a glance: one press records a period, the rest is worked out. */
export default function CycleTrackerScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const health = useHealthSummary();
  // The save calls answer with a complete summary, so setSummary brings the page up to date
  // without another reading.
  const { summary, setSummary } = health;
  // busy holds the name of the running action: 'start', 'end' or 'historical'. Whichever it is,
  // both buttons and the form for past dates are disabled, but only the control with that name
  // shows progress.
  const { busy, run } = useAction();
  const { confirm } = useConfirmation();
  const insights = summary?.cycleInsights;

  /** Each start moves the fertile days, and none can be taken back. */
  async function isMeant(day = '') {
    // She reads this without a line, too.
    if (summary && isBleedingInPregnancy(summary, day)) {
      // This check comes before the question about nearby starts, because it is a plain refusal:
      // the person is told why and gets no way to go on.
      tell('lit.51f85bb706', 'health.bleedingInPregnancy');
      return false;
    }
    // startNear compares the day with the cycles already in the summary. When it finds nothing,
    // !near is true and the start goes ahead without a question; otherwise the answer to the
    // dialog decides, with v0 as the recorded start and v1 as the new one.
    const near = startNear(day, summary?.cycles ?? []);
    return (
      !near ||
      confirm({
        title: localizedCopy('health.nearbyStart.title'),
        message: localizedCopy('health.nearbyStart.message', {
          v0: formatHealthDate(near),
          v1: formatHealthDate(day),
        }),
      })
    );
  }

  // Serves both buttons. The action is also the name given to run, so it has to match the strings
  // that the buttons compare with busy.
  async function record(action: 'start' | 'end') {
    // Only a start is questioned; an end goes straight to the request. Asking before run means
    // that a declined question never makes the screen busy. Without a summary the day falls back
    // to '' through the default of isMeant.
    if (action === 'start' && !(await isMeant(summary?.today))) return;
    await run(
      action,
      async () => {
        // The two calls answer in the same shape, so everything after this line is common to both.
        const { summary: saved, idempotent } = await (action === 'start'
          ? startPeriodToday()
          : endPeriodToday());
        setSummary(saved);
        // The message is returned to run as a follow-up. idempotent changes only its second text;
        // the summary is stored in both cases.
        return () =>
          tell(
            action === 'start' ? 'manual.periodSaved' : 'deep.cce519174810',
            idempotent ? 'deep.20547b27dfb4' : 'deep.4e65381e9176',
          );
      },
      notSaved,
    );
  }

  // clear comes from the form and empties it, so it must be called only once the date has been
  // saved.
  async function addPast(date: string, clear: () => void) {
    // The chosen date is checked here, not today's, so a past start can also be refused or
    // questioned.
    if (!(await isMeant(date))) return;
    await run(
      'historical',
      async () => {
        const { summary: saved, idempotent } = await saveHistoricalPeriodStart(date);
        setSummary(saved);
        // Reached only if the request succeeded. When it fails, the await above throws, and the
        // date stays in the form for another try.
        clear();
        return () =>
          tell('lit.95477f7e6f', idempotent ? 'lang.health.cycle.dateAlreadyRecorded' : 'deep.6466c4dd119e');
      },
      notSaved,
    );
  }

  // The page has two stages. Until latestCycleStart has a value, the figures, calendar, estimates
  // and history are left out, and the form for past dates asks for the last period with its other
  // title. A currentCycleDay of 0 is shown as a dash, because 0 is falsy.
  return (
    <HealthScaffold title={t('health.copy.kmZUNGUKOc24b46d2')} health={health}>
      {summary && insights ? (
        <>
          <HealthCard tone="rose" style={styles.record}>
            <Text accessibilityRole="header" style={styles.recordTitle}>
              {t('health.cycle.periodTitle')}
            </Text>
            <AppButton
              title={
                busy === 'start' ? localizedCopy('manual.saving') : `🩸 ${localizedCopy('lit.beadd95f32')}`
              }
              loading={busy === 'start'}
              disabled={busy !== null || insights.periodActive}
              onPress={() => void record('start')}
            />
            <AppButton
              title={localizedCopy(busy === 'end' ? 'manual.saving' : 'lit.919343fdbb')}
              loading={busy === 'end'}
              disabled={busy !== null || !insights.periodActive}
              onPress={() => void record('end')}
            />
          </HealthCard>
          {insights.latestCycleStart ? (
            <>
              <Row>
                <HealthMetric
                  label={t('health.copy.kcycleDayb315c0bf')}
                  value={String(insights.currentCycleDay || '—')}
                />
                <HealthMetric
                  label={t('uiCopy.averageK15f86c')}
                  value={`${insights.averageCycleDays} ${t('health.copy.kdays8701d362')}`}
                />
                <HealthMetric
                  label={t('health.copy.kcycles47b771f0')}
                  value={String(insights.recordedCycles)}
                />
              </Row>
              <HealthSectionTitle>{t('health.copy.kcalendarebaa1d06')}</HealthSectionTitle>
              <CycleCalendar today={summary.today} cycles={summary.cycles} insights={insights} />
              <Estimates insights={insights} />
              <HealthSectionTitle>{t('health.copy.kcycleHistoryc2c2278b')}</HealthSectionTitle>
              <History cycles={summary.cycles} />
            </>
          ) : null}
          <PastDateForm
            quiet
            title={t(
              insights.latestCycleStart
                ? 'health.copy.kongezaRecordYaZamani23f8b7fa'
                : 'health.copy.kperiodYakoYaMwishoIlianzaLini7c9899a7',
            )}
            action={localizedCopy(insights.latestCycleStart ? 'lit.099b6c7443' : 'lit.740e941f7b')}
            saving={busy === 'historical'}
            disabled={busy !== null}
            onSave={(date, clear) => void addPast(date, clear)}
          />
          <DoctorButton />
        </>
      ) : null}
    </HealthScaffold>
  );
}

/**
 * Shown only once a start is recorded. The dates are formatted as they arrive; the confidence and
 * the number of cycles beneath them tell how much the estimate rests on.
 */
function Estimates({ insights }: { insights: CycleInsights }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { confidence, recordedCycles, fertileWindowStart, fertileWindowEnd, ovulationDate } = insights;
  // Here cycles is the noun that follows the number in the sentence below, not a list of cycles.
  const cycles = `${t('health.copy.krecordedCyclec9e084dd')}${recordedCycles === 1 ? '' : 's'}`;
  return (
    <>
      <HealthSectionTitle>{t('health.copy.kmakadirio6790463b')}</HealthSectionTitle>
      <HealthCard tone="green">
        <Text style={styles.label}>{t('health.copy.kestimatedFertileWindowefb839ac')}</Text>
        <Text style={styles.estimate}>{writtenDays(fertileWindowStart, fertileWindowEnd)}</Text>
      </HealthCard>
      <HealthCard tone="rose">
        <Text style={styles.label}>{t('health.copy.kestimatedOvulationed8238f7')}</Text>
        <Text style={styles.estimate}>{formatHealthDate(ovulationDate)}</Text>
        <Text style={styles.basis}>
          {t('health.copy.kconfidencee9c5c81d')} {confidence.toUpperCase()}{' '}
          {t('health.copy.kbasedOn4576ddc0')} {recordedCycles} {cycles}
        </Text>
      </HealthCard>
    </>
  );
}

/**
 * Keeps the order of the list it is given, and the last entry is treated as the latest. A recorded
 * end is shown wherever there is one. With three cycles that all lack an end, positions 0 and 1
 * stay blank, since false renders nothing, and only position 2 gets the text for a period without
 * an end.
 */
function History({ cycles }: { cycles: HealthCycle[] }) {
  const styles = useStyles();
  return (
    <View style={styles.history}>
      {cycles.map(({ id, startDate, endDate, source }, position, { length }) => (
        <View key={id} style={[styles.cycle, position > 0 && styles.divided]}>
          <View style={styles.cycleStart}>
            <Text style={styles.cycleDate}>{formatHealthDate(startDate)}</Text>
            <Text style={styles.basis}>
              {localizedCopy(source === 'today_click' ? 'lit.cbb12fd5b1' : 'lit.c95a8b94d3')}
            </Text>
          </View>
          <Text style={styles.cycleEnd}>
            {endDate
              ? localizedCopy('health.periodEnded', { v0: formatHealthDate(endDate) })
              : // Whatever came before another period is over, though nobody recorded its end.
                position === length - 1 && localizedCopy('lit.7a5aa84ae2')}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Used by all three components above. divided draws a line on top of a row and is left off the
 * first, which already has the border of the box. cycleEnd has an automatic left margin, so the
 * end stays on the right even when the row wraps and it gets a line of its own.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  record: { gap: spacing.sm },
  recordTitle: {
    fontSize: typography.fontSize.base,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  label: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  estimate: {
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  basis: {
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textMuted,
  },
  history: {
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  cycle: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.sm,
    paddingVertical: spacing.sm,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.divider },
  cycleStart: { gap: 2 },
  cycleDate: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
  cycleEnd: { marginLeft: 'auto', fontSize: typography.fontSize.sm, color: colors.textSecondary },
}));
