/*
 * Turns pregnancy mode on from a single date and, once it is on, shows the week, the expected date
 * and a tip. The branch drawn depends on summary.pregnancyInsights: with insights the Week cards
 * and the stop button appear, without them the date form does. Starting and stopping both store
 * the summary that the server sends back, and that new summary is what flips the screen from one
 * branch to the other. Both go through one useAction, so its busy value holds back the buttons of
 * either branch.
 */
import { Text } from 'react-native';

import { activatePregnancy, deactivatePregnancy, type PregnancyInsights } from '@/api/health';
import AppButton from '@/components/AppButton';
import DoctorButton from '@/components/health/DoctorButton';
import EmergencyNote from '@/components/health/EmergencyNote';
import HealthCard from '@/components/health/HealthCard';
import HealthScaffold from '@/components/health/HealthScaffold';
import HealthSectionTitle from '@/components/health/HealthSectionTitle';
import LabelledValue from '@/components/health/LabelledValue';
import PastDateForm from '@/components/health/PastDateForm';
import { useHealthSummary } from '@/components/health/useHealthSummary';
import { localizedCopy } from '@/content/localizedCopy';
import { formatHealthDate } from '@/content/written';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** One date turns pregnancy mode on; from then on the screen tells the week. */
export default function PregnancyScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const health = useHealthSummary();
  // setSummary writes into the same health object that HealthScaffold receives, so the scaffold
  // and this screen work from one summary.
  const { summary, setSummary } = health;
  const { busy, run } = useAction();

  // The summary is replaced after the server has answered. If activatePregnancy rejects,
  // setSummary is never reached, the old summary stays and the date form remains on screen.
  const start = (date: string) =>
    run(
      'start',
      async () => setSummary(await activatePregnancy(date)),
      tellFailure('lit.51f85bb706', 'deep.7b9d52092277'),
    );
  // Mirrors start: the screen goes back to the date form when the returned summary has no
  // pregnancyInsights, not at the moment of the press.
  const stop = () =>
    run(
      'stop',
      async () => setSummary(await deactivatePregnancy()),
      tellFailure('lit.6e439c8b2b', 'deep.7b9d52092277'),
    );
  // Stopping needs a second tap. The cancel button has no handler, so choosing it leaves pregnancy
  // mode as it was; stop runs from the destructive button alone.
  const confirmStop = () =>
    showAlert(localizedCopy('lit.5456f4b54e'), localizedCopy('lit.9fe9262221'), [
      { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel' },
      { text: localizedCopy('lit.8efd450157'), style: 'destructive', onPress: () => void stop() },
    ]);

  // An absent summary takes the same branch as one without pregnancyInsights, hence the optional
  // chaining. The check also narrows the type, so Week can require insights that are present.
  return (
    <HealthScaffold title={t('health.copy.kmIMBADUEDATEec9f4d26')} health={health}>
      {summary?.pregnancyInsights ? (
        <>
          <Week insights={summary.pregnancyInsights} />
          <HealthSectionTitle>{t('health.copy.kmsaada366330a0')}</HealthSectionTitle>
          <DoctorButton />
          <AppButton
            variant="quietDanger"
            title={t('health.copy.ksITISHAPREGNANCYMODE0f8c6ead')}
            loading={busy !== null}
            onPress={confirmStop}
          />
        </>
      ) : (
        <>
          <HealthCard tone="amber" style={styles.invitation}>
            <Text style={styles.sign}>🤰</Text>
            <Text style={styles.invitationText}>{t('health.copy.ktareheMojaTu26fa02ed')}</Text>
          </HealthCard>
          <PastDateForm
            title={t('health.copy.kperiodYakoYaMwishoIlianzaLini7c9899a7')}
            action={localizedCopy('lit.6344f4a62f')}
            saving={busy !== null}
            disabled={busy !== null}
            onSave={(date) => void start(date)}
          />
        </>
      )}
      <EmergencyNote />
    </HealthScaffold>
  );
}

/**
 * Shows the figures as the server worked them out. Nothing is computed from the dates here; the
 * one choice made on this side is the tip, which follows completedWeeks and not displayWeek.
 */
function Week({ insights }: { insights: PregnancyInsights }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { displayWeek, completedWeeks, dayOfWeek, estimatedDueDate, lastPeriodStartDate } = insights;
  return (
    <>
      <HealthCard style={styles.week}>
        <Text style={styles.weekLabel}>{t('health.copy.keSTIMATEDPREGNANCYWEEK0d6b35da')}</Text>
        <Text style={styles.weekNumber}>
          {t('health.copy.kweek25df79a0')} {displayWeek}
        </Text>
        <Text style={styles.weekDays}>
          {completedWeeks} {t('health.copy.kweeks44496698')} {dayOfWeek} {t('health.copy.kdays8701d362')}
        </Text>
      </HealthCard>
      <HealthSectionTitle>{t('health.copy.kestimatedDueDated16f1c9a')}</HealthSectionTitle>
      <HealthCard tone="rose">
        <Text style={styles.dueDate}>{formatHealthDate(estimatedDueDate)}</Text>
        <Text style={styles.note}>{t('health.copy.keSTIMATEDSiClinicalConfirmation70533093')}</Text>
        <LabelledValue
          label={t('health.copy.klastPeriodStart5ff20c8e')}
          value={formatHealthDate(lastPeriodStartDate)}
        />
      </HealthCard>
      <HealthSectionTitle>{t('health.copy.ktipYaWikiHii9c168263')}</HealthSectionTitle>
      <HealthCard tone="green">
        <Text style={styles.tip}>{tipFor(completedWeeks)}</Text>
      </HealthCard>
    </>
  );
}

/**
 * Picks the tip by completed weeks, testing the highest threshold first. With the order reversed,
 * week 30 would already match the test for 13 and never reach its own text.
 */
function tipFor(completedWeeks: number): string {
  // Both limits are inclusive: 27 completed weeks still get the middle tip, 28 get this one.
  if (completedWeeks >= 28) return localizedCopy('res.840fce558f81');
  if (completedWeeks >= 13) return localizedCopy('res.67f171fb6555');
  // Reached for 12 completed weeks or fewer. This text is written out here, whereas the other two
  // are looked up by key.
  return 'Kula mlo wenye uwiano, pumzika na fuata miadi ya kliniki uliyopewa.';
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  invitation: { alignItems: 'center', paddingVertical: spacing.lg },
  sign: { fontSize: 48, lineHeight: 60 },
  invitationText: {
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  // Navy in light and dark, as everything that a screen is about.
  week: {
    alignItems: 'center',
    paddingVertical: spacing.lg,
    borderWidth: 0,
    backgroundColor: colors.elevated,
  },
  weekLabel: {
    textAlign: 'center',
    fontSize: typography.fontSize.caption,
    fontWeight: typography.fontWeight.bold,
    letterSpacing: 0.6,
    color: '#CBD5E1',
  },
  weekNumber: {
    fontSize: typography.fontSize.display,
    lineHeight: typography.lineHeight.display,
    fontWeight: typography.fontWeight.black,
    color: colors.textInverse,
  },
  weekDays: { fontSize: typography.fontSize.base, color: colors.textInverse },
  dueDate: {
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
  note: { fontSize: typography.fontSize.xs, color: colors.textSecondary },
  tip: { fontSize: typography.fontSize.md, lineHeight: typography.lineHeight.md, color: colors.text },
}));
