/*
 * Shows one delivery from top to bottom: its state, any notice, the two people to call, the money,
 * and then either the pickup form or what has happened since. The status decides nearly
 * everything: a new job can end in a pickup, any other shows its journey instead. The pickup form
 * and the confirm button in the footer do not pass values to each other; both work on the job's
 * pickup draft and the shared pickup object. The current time comes in as a prop, so all time
 * limits on the screen are judged by the same moment.
 */
import { Text, View } from 'react-native';

import type { AssistedDelivery } from '@/api/deliveries';
import AppButton from '@/components/AppButton';
import CachedImage from '@/components/CachedImage';
import Pill from '@/components/Pill';
import PrimaryButton from '@/components/PrimaryButton';
import Screen, { type Refresh } from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs, writtenMoment } from '@/content/written';
import { tell } from '@/hooks/tell';
import { openDialer } from '@/platform/openAddress';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { fareOf, isPickupOver, sellerPhoneOf } from '@/rules/agentJobs';
import { themedStyles } from '@/theme/themedStyles';

import { dateOf } from './JobList';
import { arrivalTimeLeft, jobState } from './jobTimes';
import { usePickupDraft } from './pickupDrafts';
import PickupForm from './PickupForm';
import { fareToSend, type usePickup } from './usePickup';

type JobDetailsProps = {
  title: string;
  delivery: AssistedDelivery;
  now: number;
  /**
   * Its busyId names the delivery whose pickup is being sent, or is null when none is.
   */
  pickup: ReturnType<typeof usePickup>;
  /**
   * Typed from the second parameter of confirmPickup and passed through untouched, so a change
   * there shows up here as a type error.
   */
  steps: Parameters<ReturnType<typeof usePickup>['confirmPickup']>[1];
  refresh: Refresh;
  onBack: () => void;
};

/** All that an agent has to know of one parcel; a new job ends with its pickup. */
export default function JobDetails({
  title,
  delivery,
  now,
  pickup,
  steps,
  refresh,
  onBack,
}: JobDetailsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const isNew = delivery.status === 'new';
  // The service takes a pickup that was begun in time.
  const tooLate = isPickupOver(delivery, now) && pickup.busyId !== delivery.id;
  // One condition governs both the form and the footer button, so they come and go together. A
  // pickup under way keeps them on screen even when the time runs out during the sending, because
  // tooLate is then held back.
  const canPickUp = isNew && !delivery.disputed && !tooLate;
  // Left empty when neither is given: the headline then falls back to a general word, while the
  // row in the receiver's card shows a dash.
  const cargo = delivery.cargoType || delivery.product;

  // The dispute notice and the one for lateness are judged apart, so a disputed job whose time has
  // run out shows both. A dispute is worded differently for a new job than for one already picked
  // up.
  return (
    <Screen
      header={{ title, onBack, backLabel: t('common.actions.back') }}
      refresh={refresh}
      footer={canPickUp ? <ConfirmPickup delivery={delivery} pickup={pickup} steps={steps} /> : undefined}
    >
      <View style={styles.headline}>
        <Text accessibilityRole="header" style={styles.cargo}>
          {cargo || t('uiCopy.mzigoK8bc2cc')}
        </Text>
        <Pill {...jobState(delivery, now)} />
      </View>
      {delivery.disputed ? (
        <TrustNotice
          tone="warning"
          title={localizedCopy(isNew ? 'pickup.disputed' : 'transaction.state.disputed')}
          message={localizedCopy(isNew ? 'pickup.disputedMessage' : 'transaction.disputed')}
        />
      ) : null}
      {tooLate ? (
        <TrustNotice
          tone="danger"
          title={t('uiCopy.sellerSasaAnawezaKuchaguaAgentMwingineK0348b1')}
          message={localizedCopy('agentWork.askAgain', { phone: sellerPhoneOf(delivery) })}
        />
      ) : null}
      <SummaryCard
        title={t('uiCopy.aliyetumaK5cef15')}
        rows={[
          {
            label: t('uiCopy.jinaK60d317'),
            value: delivery.sellerNameSnapshot || delivery.sellerName || t('uiCopy.sellerKec3ef0'),
          },
          { label: t('uiCopy.simuKdea150'), value: sellerPhoneOf(delivery) || '-' },
          { label: t('uiCopy.chukuaK6ee8c3'), value: delivery.pickupLocation || '-' },
        ]}
      />
      <CallButton title={t('uiCopy.pigaSellerKefef86')} phone={sellerPhoneOf(delivery)} />
      <SummaryCard
        title={t('uiCopy.mpokeajiK29b06f')}
        rows={[
          { label: t('uiCopy.jinaK60d317'), value: delivery.receiverName || '-' },
          { label: t('uiCopy.simuKdea150'), value: delivery.receiverPhone || '-' },
          { label: t('uiCopy.mzigoK8bc2cc'), value: cargo || '-' },
          { label: t('uiCopy.pelekaKa23615'), value: delivery.destination || '-' },
          { label: t('uiCopy.maelekezoKd05481'), value: delivery.deliveryInstructions || '-' },
          { label: 'ID', value: delivery.id },
        ]}
      />
      <CallButton title={t('uiCopy.pigaMpokeajiK63c46c')} phone={delivery.receiverPhone} />
      <Payment delivery={delivery} />
      {canPickUp ? <PickupForm delivery={delivery} pickup={pickup} now={now} /> : null}
      {isNew ? null : <Journey delivery={delivery} now={now} />}
    </Screen>
  );
}

function CallButton({ title, phone }: { title: string; phone?: string }) {
  // No number means no button at all; the card above it still shows a dash in the phone row.
  if (!phone) return null;
  // A dialer that does not open is told to the agent here, which also keeps the rejected promise
  // from going unhandled.
  const call = () => openDialer(phone).catch(() => tell('agentWork.phone', 'agentWork.nobodyAnswers'));
  return <AppButton title={`📞 ${title}`} variant="secondary" onPress={call} />;
}

/** What the agent earns, once the fare is known, and what it waits for. */
function Payment({ delivery }: { delivery: AssistedDelivery }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // A gross charge that is missing or zero falls through to the fare worked out from the delivery.
  const cost = delivery.grossDeliveryCharge || fareOf(delivery);
  // Without a known price the whole block goes, its warning text included, so no row can show a
  // price of zero.
  if (cost <= 0) return null;
  // For a rejected delivery the row with the agent's own share is left out, and a line below says
  // that the fare is undecided.
  const undecided = delivery.status === 'rejected';
  // A dispute takes away the line about being paid after the check, though the amounts stay.
  const waits = delivery.status === 'in_transit' && !delivery.disputed;
  // The share uses ?? and not ||, so a net amount of 0 is shown as 0. With a cost of 5000 and a
  // net of 4500 the total reads 4500; with no net given it reads the full 5000.
  return (
    <View style={styles.payment}>
      <SummaryCard
        title={t('uiCopy.malipoYaDeliveryKdbbc34')}
        rows={[
          { label: t('uiCopy.gharamaYaDeliveryKd7afd0'), value: tzs(cost) },
          { label: t('uiCopy.adaYaVumaroKd91708'), value: tzs(delivery.vumaroCommissionAmount) },
          ...(undecided
            ? []
            : [
                {
                  label: t('uiCopy.utapokeaKa363e4'),
                  value: tzs(delivery.netAgentAmount ?? cost),
                  total: true,
                },
              ]),
        ]}
      />
      {undecided || waits ? (
        <Text style={styles.terms}>
          {localizedCopy(undecided ? 'agentWork.fareUndecided' : 'agentWork.paidAfterCheck')}
        </Text>
      ) : null}
      <Text style={styles.warning}>{t('uiCopy.usipokeeMalipoMojaKwaMojaKutokaKwaKa0d245')}</Text>
    </View>
  );
}

/** What has happened to a parcel since it was picked up. */
function Journey({ delivery, now }: { delivery: AssistedDelivery; now: number }) {
  // The first row uses the same dateOf as the list, so a job carries the same moment in both
  // places: the pickup while in transit, the delivery or rejection afterwards.
  const { t } = useContentConfig();
  const styles = useStyles();
  const { status, pickupImageUrl } = delivery;
  // The time left until arrival is shown only in transit, as it has no meaning once the job is
  // over. The photo stays for finished jobs as well, wherever an address for it exists.
  return (
    <>
      <SummaryCard
        rows={[
          { label: t('uiCopy.tareheKd829fa'), value: writtenMoment(dateOf(delivery), '-') },
          ...(status === 'in_transit'
            ? [
                {
                  label: t('uiCopy.mudaWaKufikaK6bcc11'),
                  value: arrivalTimeLeft(delivery, now),
                  accent: true,
                },
              ]
            : []),
        ]}
      />
      {pickupImageUrl ? (
        <View style={styles.proof}>
          <Text style={styles.label}>{t('uiCopy.pichaWakatiWaPickupKff2d4d')}</Text>
          <CachedImage
            source={{ uri: pickupImageUrl }}
            accessibilityLabel={t('uiCopy.pichaWakatiWaPickupKff2d4d')}
            style={styles.photo}
          />
        </View>
      ) : null}
    </>
  );
}

type ConfirmPickupProps = Pick<JobDetailsProps, 'delivery' | 'pickup' | 'steps'>;

/** Off until the photo and the fare are there, and says which of them is missing. */
function ConfirmPickup({ delivery, pickup, steps }: ConfirmPickupProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Read by the delivery's id, the draft belongs to this job alone, and what is entered in the
  // form reaches this button through it.
  const draft = usePickupDraft(delivery.id);
  // The fare is asked for first: with both missing the text names the fare, and once that is there
  // it names the photo. The empty string stands for nothing missing and is what unlocks the
  // button.
  const missing = !fareToSend(delivery, draft)
    ? localizedCopy('pickup.fareMissing')
    : draft.photo
      ? ''
      : localizedCopy('pickup.photoMissing');
  // Only the job being sent changes the button's title, while a pickup under way for another job
  // still disables it, so two cannot be confirmed at once from here.
  const running = pickup.busyId === delivery.id;
  return (
    <>
      {missing ? <Text style={styles.missing}>{missing}</Text> : null}
      <PrimaryButton
        title={running ? t('uiCopy.inasasishaKa672a7') : t('uiCopy.nimeshachukuaMzigoK42f341')}
        disabled={missing !== '' || pickup.busyId !== null}
        onPress={() => pickup.confirmPickup(delivery, steps)}
      />
    </>
  );
}

/**
 * The photo has a fixed shape of 4 to 3 and a ground colour, so its room is kept before the
 * picture has loaded and the page does not jump.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  headline: { alignItems: 'flex-start', gap: spacing.xs },
  cargo: {
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: '800',
    color: colors.text,
  },
  payment: { gap: spacing.xs },
  terms: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  warning: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.danger },
  proof: { gap: spacing.xs },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  photo: {
    width: '100%',
    aspectRatio: 4 / 3,
    borderRadius: radius.lg,
    backgroundColor: colors.surfaceAlt,
  },
  missing: { textAlign: 'center', fontSize: typography.fontSize.sm, color: colors.textMuted },
}));
