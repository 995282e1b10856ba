/*
 * Holds the seller's answers about a shipment and carries them to the service. Screens write
 * through `change` and `chooseType`; `report` then checks the entries, asks for confirmation and
 * has `send` move the transaction to 'shipped'. Booking an agent is a separate path that does not
 * touch the report: it checks availability first and falls back to `alone` when the seller agrees.
 * Both paths end in a function that does the navigation or shows the alert, so the work is
 * finished before the screen changes.
 */
import { useState } from 'react';

import { sendSurely } from '@/api/core/sendSurely';
import { getVumaroDeliveryStatus } from '@/api/settings';
import { getTransaction, transitionTransaction, type ShipmentReport } from '@/api/transactions';
import type { HandOver } from '@/components/deliveries/useHandOvers';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { instantPush } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useOnReturn } from '@/hooks/useOnReturn';
import { isStillOn } from '@/hooks/useServiceGate';
import { showAlert } from '@/platform/alerts';
import { mobileSafeLogger } from '@/platform/logger';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';

import { useConfirmedAction } from './useConfirmedAction';

export type Shipment = {
  type: 'digital' | 'physical' | null;
  /** The type is being chosen anew; until then the entries stay. */
  choosing: boolean;
  /** Physical goods: the seller sees to the transport. */
  alone: boolean;
  handOver: HandOver | null;
  company: string;
  /** The number of the parcel, or where a digital item was handed over. */
  reference: string;
  days: number;
};

/**
 * Lacks `days`, so merging this into the state clears the other entries and leaves the number of
 * days as it was.
 */
const NOTHING_CHOSEN = {
  type: null,
  choosing: false,
  alone: false,
  handOver: null,
  company: '',
  reference: '',
} as const;

/** How the seller sends what was paid for, from the first question to the report that moves the transaction on. */
export function useShipment(transactionId: string) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { updateCurrentTransaction } = useTransaction();
  const sending = useConfirmedAction();
  const { busy, read } = useAction();
  const fields = useFieldFocus<ShipmentField>();
  const [shipment, setShipment] = useState<Shipment>({ ...NOTHING_CHOSEN, days: 3 });
  // Merges into the state as it is at that moment, so two changes made in one event do not undo
  // each other.
  const change = (fields: Partial<Shipment>) => setShipment((held) => ({ ...held, ...fields }));

  function report() {
    // Nothing is asked or sent while an entry is missing; the field at fault is pointed out
    // instead.
    const missing = missingDetail(shipment);
    if (missing) return fields.refuse(missing.field, missing.title, ...missing.sentences);
    const { title, message } = TRUST_LANGUAGE.sellerDelivery;
    const confirmLabel = localizedCopy('lit.5ca749fb44');
    void sending.start(
      { title, message, confirmLabel, tone: 'success' },
      send,
      tellFailure('lit.e0e3366664', 'deep.0d192c44d051'),
    );
  }

  async function send() {
    // The second callback finds out whether the report has already taken effect. A transaction
    // that reads 'shipped' stands in for the reply, and anything else gives null, so a lost answer
    // need not look like a failed report.
    const { transaction } = await sendSurely(
      () => transitionTransaction(transactionId, 'shipped', 'SELLER_CONFIRMED_DELIVERY', reportOf(shipment)),
      async () => {
        const held = await getTransaction(transactionId);
        return held.status === 'shipped' ? { transaction: held } : null;
      },
    );
    // A reply without a transaction counts as a failure, so the held one is not overwritten with
    // nothing and the seller is not moved on.
    if (!transaction) throw new Error(localizedCopy('deep.cba296638ce3'));
    updateCurrentTransaction(transaction);
    // A seller whose payout is configured goes on to wait; any other is first taken to the payout
    // screen, with `from` telling it where they came from.
    return () =>
      instantPush(
        currentUser?.payoutConfigured
          ? '/seller/waiting'
          : { pathname: '/seller/payout', params: { from: 'shipment' } },
      );
  }

  /** Keeps the answer fresh of whether agents can be booked. */
  function checkAgents() {
    // A failure is only logged, because the seller did not ask for this check and can carry on
    // without it.
    getVumaroDeliveryStatus(true).catch((error: unknown) =>
      mobileSafeLogger.warn('SELLER_DELIVERY_STATUS_REFRESH_FAILED', { error }),
    );
  }
  useOnReturn(checkAgents);

  /** Leaves the transport to an agent, as long as there are agents to be had. */
  async function askForAgent() {
    // Asks again at the moment of the tap, since the answer may have changed while the form was
    // open.
    const available = await isStillOn(getVumaroDeliveryStatus, 'SELLER_DELIVERY_STATUS_CHECK_FAILED');
    if (available) return () => instantPush('/seller/delivery');
    return () =>
      showAlert(localizedCopy('lit.eaf165208c'), t('delivery.unavailable.message'), [
        { text: localizedCopy('lit.ba9cdf0ea6'), style: 'cancel' },
        { text: localizedCopy('lit.4a6e429898'), onPress: () => change({ alone: true }) },
      ]);
  }

  return {
    shipment,
    change,
    fields,
    /** Another type starts the form anew, but for the days. */
    chooseType: (type: Shipment['type']) => change({ ...NOTHING_CHOSEN, type }),
    saving: sending.running,
    askingForAgent: busy !== null,
    report,
    checkAgents,
    askForAgent: () => read('agent', askForAgent),
  };
}

type ShipmentField = 'company' | 'reference';

/**
 * Names the first missing entry only, or null when the report can go out. Entries are trimmed
 * first, so one made of spaces counts as empty.
 */
function missingDetail(
  shipment: Shipment,
): { field: ShipmentField; title: CopyKey; sentences: CopyKey[] } | null {
  const { type } = shipment;
  const company = shipment.company.trim();
  const reference = shipment.reference.trim();
  // The type has no field of its own among `ShipmentField`, so its absence is reported at
  // 'reference'.
  if (!type) return { field: 'reference', title: 'lit.a112fccb26', sentences: ['lit.0403199f9d'] };
  if (type === 'digital') {
    return reference ? null : { field: 'reference', title: 'lit.741d01310e', sentences: ['lit.b5772b34fb'] };
  }
  // The company comes before the number: a parcel lacking both is refused for the company first,
  // and for the number on the next try.
  if (!company) return { field: 'company', title: 'lit.741d01310e', sentences: ['lit.186d3e2d47'] };
  if (reference) return null;
  return { field: 'reference', title: 'lit.a6171a9386', sentences: ['lit.ab62e0c2ee', 'delivery.noNumber'] };
}

function reportOf({ type, company, reference, days }: Shipment): ShipmentReport {
  const trackingNumber = reference.trim();
  // With `days` at 3, a digital item is still reported with 0 days and a fixed courier text, while
  // a parcel by " Basi " goes out as "Basi" with 3 days.
  return type === 'digital'
    ? { courier: 'Digital Delivery / Service', trackingNumber, deliveryDays: 0 }
    : { courier: company.trim(), trackingNumber, deliveryDays: days };
}
