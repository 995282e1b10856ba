/*
 * Draws the screen of one booked delivery from what useAssistedDelivery returns, and keeps no
 * state of its own. Until a delivery has been read there is only a loading state or an empty list
 * with a retry. After that come the facts in three cards, and below them the choice of another
 * agent once the hook calls the order reassignable. That choice runs from a card that starts the
 * search, through the agents found, to order.reassign, which puts the changed delivery in place
 * and clears the list again.
 */
import { Text } from 'react-native';

import type { AssistedDelivery } from '@/api/deliveries';
import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Pill from '@/components/Pill';
import PrimaryButton from '@/components/PrimaryButton';
import Revealed from '@/components/Revealed';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import SummaryCard from '@/components/SummaryCard';
import Intro from '@/components/transactions/Intro';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs } from '@/content/written';
import { instantReplace } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { formatRemainingTime } from '@/rules/deadlines';
import { themedStyles } from '@/theme/themedStyles';

import AgentList from './AgentList';
import { DELIVERY_TONES } from './deliveryTones';
import { useAssistedDelivery } from './useAssistedDelivery';
import { sendAlone } from './useDeliveryTrouble';

type DeliveryOrderProps = { deliveryId: string; transaction: Transaction };

/** Who carries the parcel, by when they must fetch it, and another agent when they do not. */
export default function DeliveryOrder({ deliveryId, transaction }: DeliveryOrderProps) {
  const { t } = useContentConfig();
  // The hook needs the transaction as well as the id: it reads the delivery again when the two
  // disagree on status or agent, and lets another agent be chosen only while the transaction is
  // payment_secured.
  const order = useAssistedDelivery(deliveryId, transaction);
  const styles = useStyles();
  const { delivery, agents, reassignable } = order;
  const header = { title: t('uiCopy.vumaroDeliveryKbe72a8') };

  // React needs the same hooks in the same order on each render, so the hooks of this component
  // stand above this return. One placed below it would first be called when the delivery arrives,
  // and React would throw.
  if (!delivery) {
    // Refreshing is joined to loading here, so a retry from the empty list is passed on as loading
    // too.
    return (
      <Screen header={header}>
        <LoadState
          loading={order.loading || order.refresh.refreshing}
          reload={order.refresh.onRefresh}
          skeleton={<Skeleton shape="facts" count={6} />}
        >
          <EmptyList
            icon="🛵"
            title={t('uiCopy.deliveryHaijapatikanaK9fbec5')}
            action={{ title: t('common.actions.retry'), onPress: order.refresh.onRefresh }}
          />
        </LoadState>
      </Screen>
    );
  }

  // Shared by both footers: the second, ghost button beside sending alone while the order is
  // reassignable, otherwise the one primary button.
  const home = {
    title: t('uiCopy.rudiDashboardKd73e1b'),
    onPress: () => instantReplace('/dashboard'),
  };
  // Under the facts, agents decides what is offered: null while reassignable gives the card that
  // starts a search, a filled list gives AgentList, and an empty array gives the notice with a
  // retry. Null and empty must therefore stay distinct. The text given to Revealed changes with
  // the result, from "another agent undefined" before a search to "another agent 3" when three
  // were found, and is false while nothing may be reassigned.
  return (
    <Screen
      header={header}
      refresh={order.refresh}
      footer={
        reassignable ? (
          <>
            <AppButton title={t('uiCopy.tumaMwenyeweK4a6e42')} variant="secondary" onPress={sendAlone} />
            <AppButton variant="ghost" {...home} />
          </>
        ) : (
          <PrimaryButton {...home} />
        )
      }
    >
      <Intro
        title={t('uiCopy.odaYakoYaDeliveryK2f1d4d')}
        message={t('uiCopy.agentNaStatusYaMzigoWakoVinaonekanaK87d0c2')}
      />
      <DeliveryFacts delivery={delivery} remainingMs={order.remainingMs} />
      <Revealed when={reassignable && `another agent ${agents?.length}`}>
        {reassignable && !agents ? (
          <Card style={styles.expired}>
            <Text style={styles.expiredTitle}>{t('uiCopy.agentHajachukuaMzigoNdaniYaSaa3K34a72e')}</Text>
            <Text style={styles.message}>{t('uiCopy.unawezaKuchaguaAgentMwingineBilaKujazaOdaKdde4ce')}</Text>
            <AppButton
              title={t('uiCopy.chaguaAgentMwingineK8fd2ea')}
              loading={order.searching}
              onPress={order.searchAgain}
            />
          </Card>
        ) : null}
        {agents?.length ? (
          <AgentList
            title={t('uiCopy.chaguaAgentMwingineK79b453')}
            agents={agents}
            formerAgents={order.formerAgents}
            pickupLocation={delivery.pickupLocation ?? ''}
            destination={delivery.destination ?? ''}
            busyAgentId={order.busyAgentId}
            onChoose={order.reassign}
          />
        ) : null}
        {agents?.length === 0 ? (
          <EmptyList
            icon="🛵"
            title={t('delivery.seller.noMatchingAgentTitle')}
            message={t('delivery.seller.noMatchingReassignMessage')}
            action={{ title: t('common.actions.retry'), onPress: () => void order.searchAgain() }}
          />
        ) : null}
      </Revealed>
    </Screen>
  );
}

/**
 * remainingMs is null when the delivery has no readable pickup deadline, and zero or less once
 * that deadline has passed.
 */
type DeliveryFactsProps = { delivery: AssistedDelivery; remainingMs: number | null };

/**
 * Missing values become "-" through || rather than ??, because an empty string must count as
 * missing too.
 */
function DeliveryFacts({ delivery, remainingMs }: DeliveryFactsProps) {
  const { t } = useContentConfig();
  const { status } = delivery;
  // In this status the agent's name and phone are withheld even if the delivery still carries
  // them, so a former agent is not shown as the present one.
  const unassigned = status === 'awaiting_reassignment';
  // A charge of 0 falls through to the gross one: deliveryCharge 0 with grossDeliveryCharge 5000
  // gives 5000. With neither the fare is 0, which the card shows as pending rather than as a
  // price.
  const fare = delivery.deliveryCharge || delivery.grossDeliveryCharge || 0;

  // Two statuses have wording of their own; the others are shown as their raw value in capitals,
  // so in_transit reads IN_TRANSIT.
  function state() {
    if (unassigned) return localizedCopy('deep.8fd2ea6c8d96');
    return status === 'new' ? localizedCopy('deep.b9f04e852bb6') : status.toUpperCase();
  }

  // Called only while the status is new; otherwise the whole row is left out.
  function timeLeft() {
    // An order that names no deadline was given the usual one.
    if (remainingMs === null) return 'Saa 3';
    return formatRemainingTime(remainingMs, localizedCopy('deep.2d650e7b3c03'));
  }

  return (
    <>
      <SummaryCard
        rows={[
          { label: t('uiCopy.agentK5ce2e6'), value: unassigned ? 'HAJAPANGIWA' : delivery.agentName || '-' },
          { label: t('uiCopy.simuKdea150'), value: (!unassigned && delivery.agentPhone) || '-' },
          {
            label: t('uiCopy.aliyetumaK83f909'),
            value: delivery.sellerNameSnapshot || delivery.sellerName || '-',
          },
          {
            label: t('uiCopy.simuYaSellerKaa1a5c'),
            value: delivery.sellerContactPhone || delivery.sellerPhone || '-',
          },
          { label: t('uiCopy.pickupKa51122'), value: delivery.pickupLocation || '-' },
        ]}
      />
      <SummaryCard
        rows={[
          { label: t('uiCopy.mpokeajiK573c45'), value: delivery.receiverName || '-' },
          { label: t('uiCopy.simuYaMpokeajiK0167b5'), value: delivery.receiverPhone || '-' },
          { label: t('uiCopy.mzigoK8bc2cc'), value: delivery.cargoType || delivery.product || '-' },
          { label: t('uiCopy.destinationKd42713'), value: delivery.destination || '-' },
          {
            label: t('delivery.seller.fareLabel'),
            value: fare > 0 ? tzs(fare) : t('delivery.seller.farePendingValue'),
          },
        ]}
      />
      <SummaryCard
        rows={[
          { label: t('uiCopy.statusKbae7d5'), value: <Pill tone={DELIVERY_TONES[status]} label={state()} /> },
          ...(status === 'new'
            ? [{ label: t('uiCopy.mudaWaPickupKd508b5'), value: timeLeft(), total: true }]
            : []),
        ]}
      />
    </>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  message: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  expired: { gap: spacing.sm, borderColor: colors.danger },
  expiredTitle: {
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    fontWeight: '800',
    color: colors.danger,
  },
}));
