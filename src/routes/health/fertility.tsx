/*
 * Shows what the health summary says about fertility and lets the person choose the purpose and
 * the reminders. Choices and reminders both go through save, which sends a part of the profile and
 * puts the returned summary in place of the old one. Nothing chosen is kept locally: what is
 * selected or switched on is read from that summary, so it changes only when a save has succeeded.
 * The blocks with figures and estimates appear once a cycle start is recorded.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import {
  updateHealthProfile,
  type CycleInsights,
  type HealthProfile,
  type HealthReminderPreferences,
} from '@/api/health';
import { ToggleField } from '@/components/FormKit';
import Disclosure from '@/components/health/Disclosure';
import DoctorButton from '@/components/health/DoctorButton';
import HealthBookDiscovery from '@/components/health/HealthBookDiscovery';
import HealthCard from '@/components/health/HealthCard';
import HealthChoice from '@/components/health/HealthChoice';
import HealthMetric from '@/components/health/HealthMetric';
import HealthRouteCard from '@/components/health/HealthRouteCard';
import HealthScaffold from '@/components/health/HealthScaffold';
import HealthSectionTitle from '@/components/health/HealthSectionTitle';
import LabelledValue from '@/components/health/LabelledValue';
import { useHealthSummary } from '@/components/health/useHealthSummary';
import WellnessProducts from '@/components/health/WellnessProducts';
import Row from '@/components/Row';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { formatHealthDate, writtenDays } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/**
 * as const keeps the copy keys as literal types instead of plain strings. The names on the left
 * are the values stored in profile.fertilityMode, so they are compared and sent exactly as written
 * here.
 */
const MODES = {
  trying_to_conceive: 'health.copy.knATAFUTAUJAUZITOf346f96b',
  family_planning: 'health.copy.knAPANGAUZAZI57195638',
} as const;

/**
 * Each pair joins a field of the stored preferences with its label, and the order is that of the
 * toggles. The field name reads the value, identifies the row and is written back on a change, so
 * the type ties it to HealthReminderPreferences.
 */
const REMINDERS: [keyof HealthReminderPreferences, CopyKey][] = [
  ['fertileWindow', 'manual.fertileWindowStarts'],
  ['ovulation', 'manual.ovulationApproaching'],
  ['expectedPeriod', 'manual.expectedPeriodApproaching'],
  ['pregnancyWeek', 'manual.pregnancyWeekReminder'],
];

/** Everything about fertility: what it is followed for, what is estimated, and what to be reminded of. */
export default function FertilityHubScreen() {
  const { t } = useContentConfig();
  const health = useHealthSummary();
  const { summary, setSummary } = health;
  const { busy, run } = useAction();
  // Starts closed and is not stored. It governs more than the toggles: the books, the products and
  // the doctor button sit in the same block, so they are not mounted until the section is opened.
  const [remindersOpen, setRemindersOpen] = useState(false);

  // Takes only the fields to change, as Partial<HealthProfile> allows. The failure title comes
  // from the caller, so that a failed choice and a failed reminder can be told apart. Success gets
  // no message here; the changed summary shows it.
  const save = (partial: Partial<HealthProfile>, failureTitle: CopyKey) =>
    run(
      'save',
      async () => setSummary(await updateHealthProfile(partial)),
      tellFailure(failureTitle, 'deep.7b9d52092277'),
    );

  return (
    <HealthScaffold title={t('health.copy.kuZAZI46dfc83d')} health={health}>
      {summary ? (
        <>
          {summary.cycleInsights.latestCycleStart ? <Figures insights={summary.cycleInsights} /> : null}
          <HealthSectionTitle>
            {t('health.copy.kunatumiaMakadirioHayaKwaLengoGani8eae3bb2')}
          </HealthSectionTitle>
          <Row>
            {(['trying_to_conceive', 'family_planning'] as const).map((fertilityMode) => (
              <HealthChoice
                key={fertilityMode}
                label={t(MODES[fertilityMode])}
                selected={summary.profile.fertilityMode === fertilityMode}
                onPress={() => {
                  // Pressing the choice that is already selected sends nothing, as it would change
                  // nothing.
                  if (summary.profile.fertilityMode !== fertilityMode)
                    void save({ fertilityMode }, 'lit.51f85bb706');
                }}
              />
            ))}
          </Row>
          <HealthRouteCard
            icon="🩸"
            title={t('health.copy.kmZUNGUKOc24b46d2')}
            onPress={() => instantPush('/health/cycle')}
            tone="rose"
          />
          <HealthRouteCard
            icon="🤰"
            title={t('health.copy.kmIMBADUEDATEec9f4d26')}
            onPress={() => instantPush('/health/pregnancy')}
            tone="amber"
          />
          {summary.cycleInsights.latestCycleStart ? <Estimates insights={summary.cycleInsights} /> : null}
          <Disclosure
            title={t('health.copy.kreminders71cbdd2a')}
            open={remindersOpen}
            onToggle={() => setRemindersOpen(!remindersOpen)}
          />
          {remindersOpen ? (
            <>
              <HealthCard>
                {REMINDERS.map(([name, label]) => (
                  <ToggleField
                    key={name}
                    title={localizedCopy(label)}
                    value={summary.profile.notificationPreferences[name]}
                    disabled={busy !== null}
                    onChange={(on) => {
                      // Partial reaches only the top level of the profile, so
                      // notificationPreferences has to be given whole. Turning on ovulation while
                      // fertileWindow is already on sends both as true, along with the other two
                      // as they were. The copy is made from the summary on screen, which is why
                      // the toggles are disabled while a save runs: a second change built from the
                      // old summary would undo the first.
                      const notificationPreferences = {
                        ...summary.profile.notificationPreferences,
                        [name]: on,
                      };
                      void save({ notificationPreferences }, 'lit.cecb74383c');
                    }}
                  />
                ))}
              </HealthCard>
              <HealthBookDiscovery topic="uzazi" />
              <WellnessProducts area="fertility" />
              <DoctorButton />
            </>
          ) : null}
        </>
      ) : null}
    </HealthScaffold>
  );
}

/**
 * Expects insights with a recorded start; the screen checks latestCycleStart before rendering it.
 */
function Figures({ insights }: { insights: CycleInsights }) {
  const { t } = useContentConfig();
  const { colors } = useTheme().theme;
  // confidence serves twice: in capitals as the text, and as it is to pick the accent, where high
  // gives the success colour, medium the info colour and low the warning colour. A currentCycleDay
  // of 0 becomes a dash, while 12 is shown as "12".
  const { currentCycleDay, averageCycleDays, confidence } = insights;
  return (
    <Row>
      <HealthMetric label={t('health.copy.kcycleDayb315c0bf')} value={String(currentCycleDay || '—')} />
      <HealthMetric
        label={t('health.copy.kaverageCycle120b27d9')}
        value={`${averageCycleDays} ${t('health.copy.kdays8701d362')}`}
      />
      <HealthMetric
        label={t('health.copy.kconfidence7b47ada1')}
        value={confidence.toUpperCase()}
        accent={{ high: colors.success, medium: colors.info, low: colors.warning }[confidence]}
      />
    </Row>
  );
}

/**
 * Stands under the same condition as Figures but further down, after the links to the cycle and
 * pregnancy pages. Unlike the estimates on the cycle page, it includes the next period and leaves
 * out the confidence, which Figures already shows.
 */
function Estimates({ insights }: { insights: CycleInsights }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The window is written as one span from its two ends; the other two dates are written singly.
  const { fertileWindowStart, fertileWindowEnd, ovulationDate, nextPeriodDate } = insights;
  return (
    <>
      <HealthSectionTitle>{t('health.copy.kmakadirioYaSasaf30640f6')}</HealthSectionTitle>
      <HealthCard tone="green">
        <LabelledValue
          label={t('health.copy.kfertileWindow24358a19')}
          value={writtenDays(fertileWindowStart, fertileWindowEnd)}
        />
        <LabelledValue
          label={t('health.copy.kovulationEstimate11a51a5d')}
          value={formatHealthDate(ovulationDate)}
        />
        <LabelledValue
          label={t('health.copy.knextPeriodEstimateae3eb0c4')}
          value={formatHealthDate(nextPeriodDate)}
        />
        <Text style={styles.note}>{t('health.fertility.shortEstimate')}</Text>
      </HealthCard>
    </>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  note: { fontSize: typography.fontSize.xs, color: colors.textSecondary },
}));
