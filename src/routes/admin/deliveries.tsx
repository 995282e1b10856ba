/*
 * Lists assisted deliveries for administrators, one page after another. `useScreenPages` receives
 * the first query and a recipe for the following pages, and the rows it gathers go to `Desk`.
 * `DeliveryRecord` then draws each one, letting the status decide its label, its tone and some of
 * its facts.
 */
import { View } from 'react-native';

import { getAdminDeliveries, type AssistedDelivery } from '@/api/deliveries';
import Desk from '@/components/admin/Desk';
import DeskRecord from '@/components/admin/DeskRecord';
import CachedImage from '@/components/CachedImage';
import { DELIVERY_TONES } from '@/components/deliveries/deliveryTones';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Sent with the first request and with the later ones, so the limit stays the same from page to
 * page.
 */
const PAGE = 100;

/**
 * The `Record` type demands a label for each status the API type knows, so adding a status there
 * fails the type check until it is named here.
 */
const STATES: Record<AssistedDelivery['status'], CopyKey> = {
  new: 'deep.b9f04e852bb6',
  awaiting_reassignment: 'manual.awaitingNewAgent',
  in_transit: 'manual.onTransit',
  delivered: 'manual.delivered',
  rejected: 'manual.rejected',
};

/** Every parcel that an agent carries or carried. Nothing is changed from here. */
export default function AdminDeliveriesScreen() {
  // The first request carries no cursor and so asks for the beginning of the list.
  const { rows, ...reading } = useScreenPages(
    { queryKey: ['adminDeliveries'], queryFn: () => getAdminDeliveries({ limit: PAGE }) },
    {
      ask: (cursor: string) => getAdminDeliveries({ cursor, limit: PAGE }),
      // Null means there is no further page. `hasMore` is asked first, so a cursor that comes
      // along with the last page is not followed.
      next: ({ pagination }) => (pagination.hasMore ? pagination.nextCursor : null),
      rows: ({ deliveries }) => deliveries,
    },
  );
  return (
    <Desk
      title={localizedCopy('adminDeliveries.title')}
      rows={rows}
      reading={reading}
      empty={{ icon: '🛵', title: localizedCopy('adminDeliveries.empty') }}
      renderRow={(delivery) => <DeliveryRecord delivery={delivery} />}
    />
  );
}

function DeliveryRecord({ delivery }: { delivery: AssistedDelivery }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The status also shapes the facts: a delivery awaiting reassignment reads as unassigned even if
  // it still carries an agent's name, and the pickup deadline has a value only while the status is
  // "new".
  const { status, pickupImageUrl } = delivery;
  // Types are not checked at run time, so a status unknown to this app can still arrive; it then
  // gets no state label. Looking at own properties only keeps a word such as "toString" from
  // matching something inherited.
  const known = Object.hasOwn(STATES, status);
  // Fallbacks use `||`, so empty strings give way as well as missing values. For the seller, the
  // name snapshot and the contact phone come before the general name and phone, and each falls
  // back separately.
  return (
    <DeskRecord
      title={delivery.cargoType || delivery.product || t('uiCopy.mzigoK8bc2cc')}
      subtitle={`${delivery.pickupLocation || '-'} → ${delivery.destination || '-'}`}
      state={known ? { label: localizedCopy(STATES[status]), tone: DELIVERY_TONES[status] } : undefined}
      facts={[
        {
          label: t('uiCopy.agentK5ce2e6'),
          value:
            status === 'awaiting_reassignment'
              ? localizedCopy('adminDeliveries.unassigned')
              : person(delivery.agentName, delivery.agentPhone),
        },
        {
          label: t('uiCopy.muuzajiK1ca09f'),
          value: person(
            delivery.sellerNameSnapshot || delivery.sellerName,
            delivery.sellerContactPhone || delivery.sellerPhone,
          ),
        },
        { label: t('uiCopy.mpokeajiK573c45'), value: person(delivery.receiverName, delivery.receiverPhone) },
        { label: t('uiCopy.maelekezoKd05481'), value: delivery.deliveryInstructions || '-' },
        {
          label: t('uiCopy.mudaWaPickupKd508b5'),
          value: status === 'new' ? writtenMoment(delivery.pickupDeadline, '-') : null,
        },
        { label: 'ID', value: delivery.transactionId },
      ]}
    >
      {pickupImageUrl ? (
        <View style={styles.frame}>
          <CachedImage
            source={{ uri: pickupImageUrl }}
            accessibilityLabel={t('uiCopy.pichaWakatiWaPickupKff2d4d')}
            style={styles.photo}
          />
        </View>
      ) : null}
    </DeskRecord>
  );
}

/**
 * Each half is filled on its own: a name without a phone gives "Name • -", and with neither the
 * result is "- • -".
 */
const person = (name?: string, phone?: string) => `${name || '-'} • ${phone || '-'}`;

/**
 * The frame clips the photo to its rounded corners, and the fixed height of 180 keeps the record
 * from jumping when the image arrives.
 */
const useStyles = themedStyles(({ colors, radius }) => ({
  frame: { overflow: 'hidden', borderRadius: radius.sm, backgroundColor: colors.surfaceAlt },
  photo: { width: '100%', height: 180 },
}));
