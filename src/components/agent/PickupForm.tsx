/*
 * Lets an agent enter the fare, the parcel photo and the days until arrival for one job, under the
 * time that is left to fetch it. What is entered goes into the job's pickup draft, which is held
 * outside the component, so the form can unmount without losing it. The form sends nothing itself:
 * `confirmPickup` of the same `pickup` object reads the draft when the agent confirms. While that
 * request runs for this job, the inputs are locked and the upload's progress comes back through
 * the draft.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';

import type { AssistedDelivery } from '@/api/deliveries';
import { sanitizeShillings } from '@/api/userCurrency';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import CachedImage from '@/components/CachedImage';
import ChoicePill from '@/components/ChoicePill';
import SummaryCard from '@/components/SummaryCard';
import { tzs } from '@/content/written';
import { useLatest } from '@/hooks/useLatest';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { commissionOn, fareOf } from '@/rules/agentJobs';
import { themedStyles } from '@/theme/themedStyles';

import { pickupTimeLeft } from './jobTimes';
import { changePickupDraft, usePickupDraft } from './pickupDrafts';
import { fareToSend, type usePickup } from './usePickup';

/**
 * The 3 that an untouched draft starts with must stay in this list, or no pill would be selected
 * at first.
 */
const DAYS = [1, 2, 3, 5];

type PickupFormProps = {
  delivery: AssistedDelivery;
  /**
   * The caller passes in the `usePickup` result that also confirms the job; with a separate one,
   * `busyId` would not lock this form during the sending.
   */
  pickup: ReturnType<typeof usePickup>;
  now: number;
};

/** What the agent enters while standing before the parcel. */
export default function PickupForm({ delivery, pickup, now }: PickupFormProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { id, commissionTerms } = delivery;
  const draft = usePickupDraft(id);
  const { days, fare, photo, progress } = draft;
  // Another job's pickup leaves this form open for changes, because `busyId` names just the one
  // job being sent.
  const locked = pickup.busyId === id;
  const latestPickup = useLatest(pickup);
  // Looks for a picture that was still pending for this job when the form mounts or the job
  // changes. `usePickup` returns a new object with each render, so it is read through a ref; as a
  // dependency it would run the search after each render.
  useEffect(() => {
    void latestPickup.current.findPhoto(id);
  }, [id, latestPickup]);
  // Fills the field while the draft's fare is null. A cleared field is an empty string, not null,
  // and therefore stays empty instead of jumping back to this fare.
  const known = fareOf(delivery);
  // This is the amount that would really be sent, so the summary agrees with the request. An empty
  // or zero entry falls back to the job's own fare: with 8000 on the job, typing 9500 gives 9500
  // and clearing the field gives 8000.
  const asked = fareToSend(delivery, draft);
  // The 0 for a job without terms is not shown, as the summary needs both a fare and terms. With a
  // fare of 10000 and a commission of 1000, its total row reads 9000.
  const commission = commissionTerms ? commissionOn(asked, commissionTerms) : 0;

  return (
    <View style={styles.form}>
      <View style={styles.deadline}>
        <Text style={styles.deadlineLabel}>{t('uiCopy.mudaWaKuchukuaK2dced4')}</Text>
        <Text style={styles.deadlineValue}>{pickupTimeLeft(delivery, now)}</Text>
      </View>
      <AppInput
        label={t('delivery.agent.fareLabel')}
        placeholder={t('delivery.agent.farePlaceholder')}
        helperText={t('delivery.agent.fareHelp')}
        value={fare ?? (known ? String(known) : '')}
        keyboardType="number-pad"
        editable={!locked}
        onChangeText={(typed) => changePickupDraft(id, { fare: sanitizeShillings(typed) })}
      />
      {asked && commissionTerms ? (
        <SummaryCard
          rows={[
            { label: t('uiCopy.adaYaVumaroKd91708'), value: tzs(commission) },
            { label: t('uiCopy.utapokeaKa363e4'), value: tzs(asked - commission), total: true },
          ]}
        />
      ) : null}
      <View style={styles.block}>
        <Text style={styles.title}>{t('uiCopy.pichaYaMzigoKb0a63f')}</Text>
        {photo ? (
          <CachedImage
            source={{ uri: photo.uri }}
            accessibilityLabel={t('uiCopy.pichaYaMzigoKb0a63f')}
            style={styles.photo}
          />
        ) : null}
        {locked && progress > 0 && progress < 100 ? (
          <Text accessibilityLiveRegion="polite" style={styles.progress}>
            {t('uiCopy.inatumaPichaK4967b4')} {progress}%
          </Text>
        ) : null}
        <AppButton
          title={`📷 ${t(photo ? 'uiCopy.badiliPichaKacbd2e' : 'uiCopy.wekaPichaYaMzigoKdb4bd7')}`}
          variant="secondary"
          disabled={locked}
          onPress={() => pickup.choosePhoto(id)}
        />
      </View>
      <View style={styles.block}>
        <Text style={styles.title}>{t('uiCopy.atapokeaLiniKa546af')}</Text>
        <View style={styles.days}>
          {DAYS.map((count) => (
            <View key={count} style={styles.day}>
              <ChoicePill
                title={count === 1 ? t('uiCopy.keshoK9ca0c7') : `${count} Days`}
                selected={count === days}
                onPress={() => {
                  // The pill is not disabled, so the lock is checked here. The days were read when
                  // the pickup was confirmed, and a later choice would no longer reach the
                  // request.
                  if (!locked) changePickupDraft(id, { days: count });
                }}
              />
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The photo's height follows from its width by the 4:3 ratio, so its place is reserved before the
 * image has loaded.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  form: { gap: spacing.lg },
  deadline: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.xs,
    padding: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: colors.warningSoft,
  },
  deadlineLabel: { fontSize: typography.fontSize.md, fontWeight: '700', color: colors.warning },
  deadlineValue: { fontSize: typography.fontSize.xl, fontWeight: '800', color: colors.warning },
  block: { gap: spacing.sm },
  title: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  photo: {
    width: '100%',
    aspectRatio: 4 / 3,
    borderRadius: radius.lg,
    backgroundColor: colors.surfaceAlt,
  },
  progress: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  days: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  day: { flexGrow: 1 },
}));
