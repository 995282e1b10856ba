/*
 * Records a weight and explains it, with the explanation chosen by the kind of summary that is
 * loaded. A pregnancy weight gets clinic advice, another weight gets a BMI card, and a goal
 * follows when guidance can be worked out. Progress, the reminder switch and further offers wait
 * behind a disclosure. The weight form and the reminder share one busy state and put the returned
 * summary in the same place, so a save redraws the cards that are derived from it.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { updateHealthProfile, type HealthSummary } from '@/api/health';
import { ToggleField } from '@/components/FormKit';
import Disclosure from '@/components/health/Disclosure';
import DoctorButton from '@/components/health/DoctorButton';
import HealthBookDiscovery from '@/components/health/HealthBookDiscovery';
import HealthCard from '@/components/health/HealthCard';
import HealthMetric from '@/components/health/HealthMetric';
import HealthScaffold from '@/components/health/HealthScaffold';
import HealthSectionTitle from '@/components/health/HealthSectionTitle';
import LabelledValue from '@/components/health/LabelledValue';
import { useHealthSummary } from '@/components/health/useHealthSummary';
import WeightForm from '@/components/health/WeightForm';
import WeightProgressChart from '@/components/health/WeightProgressChart';
import WellnessProducts from '@/components/health/WellnessProducts';
import Row from '@/components/Row';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isPregnancyWeight, weightGuidanceOf, type WeightGuidance } from '@/rules/weightGuidance';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/** One weight a day, and what it means for somebody of this height. */
export default function WeightScreen() {
  const { t } = useContentConfig();
  const health = useHealthSummary();
  const { summary, setSummary } = health;
  const { busy, run } = useAction();
  // Kept on this screen alone and closed at first, so the chart and the reminder are not mounted
  // until somebody opens the details.
  const [detailsOpen, setDetailsOpen] = useState(false);
  // Guidance and ofPregnancy are worked out from the summary on each render instead of being
  // stored, so they cannot lag behind a newly saved weight.
  const guidance = summary && weightGuidanceOf(summary);
  const ofPregnancy = summary && isPregnancyWeight(summary);

  // Sends the whole set of preferences with one value replaced. The spread comes first so that
  // weightCheckIn wins: { weightCheckIn: false, x: true } with true becomes { weightCheckIn: true,
  // x: true }. The switch reads its value from the summary, so it moves when the reply is stored
  // and stays put if the request fails.
  const remind = (preferences: HealthSummary['profile']['notificationPreferences'], weightCheckIn: boolean) =>
    run(
      'reminder',
      async () =>
        setSummary(await updateHealthProfile({ notificationPreferences: { ...preferences, weightCheckIn } })),
      tellFailure('lit.cecb74383c', 'deep.7b9d52092277'),
    );

  // Nothing is drawn inside the scaffold until there is a summary, which lets the parts below take
  // it as present. Under the details, wellness products are left out for the goal 'lose' because
  // Goal has already shown them, and the doctor button is left out for a pregnancy weight because
  // ClinicAdvice has its own.
  return (
    <HealthScaffold title={t('health.copy.kuZITOd8e40052')} health={health}>
      {summary ? (
        <>
          <WeightForm summary={summary} setSummary={setSummary} busy={busy} run={run} />
          {ofPregnancy ? <ClinicAdvice /> : <BmiResult summary={summary} guidance={guidance} />}
          {guidance ? <Goal goal={guidance.goal} /> : null}
          <Disclosure
            title={localizedCopy(detailsOpen ? 'lit.f7ecc9a847' : 'lit.f187a5ffc2')}
            open={detailsOpen}
            onToggle={() => setDetailsOpen(!detailsOpen)}
          />
          {detailsOpen ? (
            <>
              <Progress summary={summary} towardGoal={guidance?.movingTowardGoal === true} />
              <HealthSectionTitle>{t('health.copy.kweightCheckInReminder453e1261')}</HealthSectionTitle>
              <HealthCard>
                <ToggleField
                  title={t('health.copy.knikumbusheKurekodiUzitoc8e205c9')}
                  value={summary.profile.notificationPreferences.weightCheckIn}
                  disabled={busy !== null}
                  onChange={(on) => void remind(summary.profile.notificationPreferences, on)}
                />
              </HealthCard>
              {ofPregnancy ? null : (
                <>
                  <HealthBookDiscovery topic="uzito" />
                  {guidance?.goal === 'lose' ? null : <WellnessProducts area="weight" />}
                  <DoctorButton />
                </>
              )}
            </>
          ) : null}
        </>
      ) : null}
    </HealthScaffold>
  );
}

/** What a weight means during and after a pregnancy, a clinic knows better than any formula. */
function ClinicAdvice() {
  const styles = useStyles();
  // The text uses the same copy key as the pregnancy screen's tip for 13 to 27 completed weeks, so
  // rewording that entry changes both places.
  return (
    <>
      <HealthCard>
        <Text style={styles.recommendation}>{localizedCopy('res.67f171fb6555')}</Text>
      </HealthCard>
      <DoctorButton />
    </>
  );
}

/**
 * Keyed by bmi.category, so a new category needs an entry here. The values are the finished texts,
 * unlike GOALS below, which holds copy keys.
 */
const STANDINGS = {
  below_common_range: 'Chini ya kiwango kinachopendekezwa',
  common_range: 'Kiwango kizuri',
  above_common_range: 'Juu ya kiwango kinachopendekezwa',
};

/**
 * A BMI can come without guidance; the card then shows the figure and its standing, and leaves out
 * the ranges and the recommendation.
 */
type BmiResultProps = { summary: HealthSummary; guidance: WeightGuidance | null };

function BmiResult({ summary: { weightInsights }, guidance }: BmiResultProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { bmi, currentWeightKg } = weightInsights;
  // Without a BMI the whole section disappears, heading included. The hooks stand above this
  // return so that they run in the same order whether or not there is a result.
  if (!bmi) return null;
  const kg = t('health.copy.kkg2fb8c75b');
  // The BMI range is fixed text, while the range in kilograms comes from guidance. Changing the
  // limits in the guidance rules does not change the text shown here.
  return (
    <>
      <HealthSectionTitle>{t('health.copy.kbMIResult14e2f87f')}</HealthSectionTitle>
      <HealthCard tone={bmi.category === 'common_range' ? 'green' : 'amber'}>
        <Text style={styles.bmi}>
          {t('health.copy.kbMI655df400')} {bmi.bmi}
        </Text>
        <Text style={styles.standing}>{STANDINGS[bmi.category]}</Text>
        {guidance ? (
          <View style={styles.guidance}>
            <LabelledValue label={t('health.weight.bmiRangeLabel')} value="18.5 – 24.9" />
            <LabelledValue
              label={t('health.weight.healthyWeightRangeLabel')}
              value={`${guidance.healthyMinKg} – ${guidance.healthyMaxKg} ${kg}`}
            />
            <LabelledValue label={t('health.weight.currentWeightLabel')} value={`${currentWeightKg} ${kg}`} />
            <Text style={styles.recommendation}>{recommendationOf(guidance)}</Text>
            <Text style={styles.note}>{t('health.weight.bmiDisclaimer')}</Text>
          </View>
        ) : null}
      </HealthCard>
    </>
  );
}

/**
 * Chooses the advice by goal, then by whether there is an amount to name. A goal of 'gain' with
 * changeNeededKg 3 gives the gain text with 3 filled in as v0; the same goal with 0 or no amount
 * gives the general text, so no sentence speaks of changing by nothing.
 */
function recommendationOf({ goal, changeNeededKg }: WeightGuidance): string {
  if (goal === 'maintain') return localizedCopy('res.cd72e1337b3a');
  if (!changeNeededKg) return localizedCopy('res.c41a8a05a77f');
  return localizedCopy(goal === 'gain' ? 'res.84ff71c68817' : 'res.7d10749c768b', { v0: changeNeededKg });
}

/**
 * The const assertion keeps these as exact key names instead of plain strings, so localizedCopy
 * can check them by type.
 */
const GOALS = { gain: 'lit.ff0fae4a96', lose: 'lit.7b00c28799', maintain: 'lit.74802703a2' } as const;

/**
 * Shows the goal as a badge and, for 'lose', puts products directly under it, outside the
 * disclosure.
 */
function Goal({ goal }: Pick<WeightGuidance, 'goal'>) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const label = localizedCopy(GOALS[goal]);
  // Marking the View as accessible makes a screen reader treat the caption and badge as one
  // element, read with the label built from the goal's own wording.
  return (
    <>
      <View
        accessible
        accessibilityLabel={localizedCopy('tpl.b5c003ac12', { v0: label })}
        style={styles.goal}
      >
        <Text style={styles.goalCaption}>{t('health.weight.systemGoalLabel')}</Text>
        <Text style={[styles.badge, goal === 'maintain' ? styles.calm : styles.attentive]}>{label}</Text>
      </View>
      {goal === 'lose' ? (
        <>
          <HealthCard tone="green">
            <Text accessibilityRole="header" style={styles.offerTitle}>
              {t('health.weight.recommendedProductsTitle')}
            </Text>
            <Text style={styles.offerText}>{t('health.weight.aboveRangeProductMessage')}</Text>
          </HealthCard>
          <WellnessProducts area="weight" />
        </>
      ) : null}
    </>
  );
}

/**
 * towardGoal is a plain boolean: the caller compares with true, so missing guidance counts as not
 * moving toward the goal.
 */
type ProgressProps = { summary: HealthSummary; towardGoal: boolean };

function Progress({ summary: { weights, weightInsights }, towardGoal }: ProgressProps) {
  const { t } = useContentConfig();
  const { colors } = useTheme().theme;
  const styles = useStyles();
  const { startingWeightKg, currentWeightKg, changeKg } = weightInsights;
  // A missing current weight and a weight of 0 both hide the section, so the metrics and the chart
  // are drawn only once there is a weight to compare.
  if (!currentWeightKg) return null;
  // A plus sign is added by hand for a gain, since a number prints its own minus: 1.5 becomes
  // "+1.5 kg", -2 becomes "-2 kg" and 0 stays "0 kg". The accent follows towardGoal and not the
  // sign, so a loss and a gain can both appear in the success colour.
  return (
    <>
      <HealthSectionTitle>{t('health.copy.kpROGRESSYAKOb81c16a6')}</HealthSectionTitle>
      <Row>
        <HealthMetric label={t('health.copy.kstartingWeight14c3a399')} value={`${startingWeightKg} kg`} />
        <HealthMetric label={t('health.copy.kcurrentWeight96588904')} value={`${currentWeightKg} kg`} />
        <HealthMetric
          label={t('health.copy.kchange10848e0f')}
          value={`${changeKg > 0 ? '+' : ''}${changeKg} kg`}
          accent={towardGoal ? colors.success : undefined}
        />
      </Row>
      <HealthCard>
        <WeightProgressChart records={weights} />
      </HealthCard>
      {towardGoal ? (
        <HealthCard tone="green">
          <Text style={styles.praise}>
            {t('health.copy.khongeraUnaendeleaVizuriEndeleaKuwaConsistent040fd251')}
          </Text>
        </HealthCard>
      ) : null}
    </>
  );
}

/**
 * badge carries the shape and lettering, and Goal lays calm or attentive over it for the colours.
 * Both variants set border, background and text, so neither leaves a colour unset.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  bmi: {
    fontSize: typography.fontSize.title,
    lineHeight: typography.lineHeight.title,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
  standing: {
    fontSize: typography.fontSize.base,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  guidance: {
    gap: spacing.xxs,
    marginTop: spacing.xs,
    paddingTop: spacing.xs,
    borderTopWidth: 1,
    borderTopColor: colors.borderStrong,
  },
  recommendation: {
    marginTop: spacing.xs,
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  note: {
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textSecondary,
  },
  goal: { alignItems: 'center', gap: spacing.xs },
  goalCaption: {
    fontSize: typography.fontSize.caption,
    fontWeight: typography.fontWeight.bold,
    color: colors.textMuted,
  },
  badge: {
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.pill,
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.black,
  },
  calm: { borderColor: colors.primary, backgroundColor: colors.primarySoft, color: colors.success },
  attentive: { borderColor: colors.warning, backgroundColor: colors.warningSoft, color: colors.warning },
  offerTitle: {
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  offerText: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  praise: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.success,
  },
}));
