/*
 * Holds the booking of a delivery agent for a sale: the form entries, the agents found and the one
 * chosen. A search needs both places and fills the list, one agent is chosen from it, and the
 * order is then checked, sent and copied to the current transaction before a notice leads on.
 * Changing a place clears both list and choice, since they belong to the places searched. The
 * mapping from delivery to transaction is shared with useAssistedDelivery, so booking and
 * reassigning update the same fields.
 */
import { useState } from 'react';

import { sendSurely } from '@/api/core/sendSurely';
import {
  createAssistedDelivery,
  findDeliveryAgents,
  getAssistedDelivery,
  type AssistedDelivery,
  type AssistedDeliveryOrder,
  type DeliveryAgent,
} from '@/api/deliveries';
import { getVumaroDeliveryStatus } from '@/api/settings';
import { getTransaction, type Transaction } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { tell } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useServiceGate } from '@/hooks/useServiceGate';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { isDeliveryPhone } from '@/rules/phones';

import { useDeliveryTrouble } from './useDeliveryTrouble';

/**
 * Texts are held as typed and trimmed only when searched with or sent.
 */
export type OrderEntries = {
  pickupLocation: string;
  destination: string;
  sellerContactPhone: string;
  receiverName: string;
  receiverPhone: string;
  cargoType: string;
  deliveryInstructions: string;
  /**
   * Must be true before an order goes out. orderOf drops this key and sends
   * sellerAcknowledgedNoDirectPayment instead.
   */
  acknowledged: boolean;
};

/** From "where are you?" to an agent who has the job. */
export function useAgentBooking(transaction: Transaction) {
  const { currentUser } = useAuth();
  const { updateCurrentTransaction } = useTransaction();
  const { tellUnavailable, tellTrouble } = useDeliveryTrouble();
  const { on: available } = useServiceGate({
    // Back from the phone's contacts on a bad line, a half-written order must not be thrown away.
    isOn: (before = false) => getVumaroDeliveryStatus(true).catch(() => before),
    leave: tellUnavailable,
  });
  // Null means that no result is held for these places; an empty array means that a search found
  // nobody.
  const [agents, setAgents] = useState<DeliveryAgent[] | null>(null);
  const [agent, setAgent] = useState<DeliveryAgent | null>(null);
  // React takes these starting values on the first render only, so a later change to the
  // transaction or user does not overwrite what was typed.
  const [entries, setEntries] = useState<OrderEntries>({
    pickupLocation: transaction.pickupLocation ?? '',
    destination: transaction.deliveryDestination ?? '',
    sellerContactPhone: currentUser?.phone ?? '',
    receiverName: '',
    receiverPhone: '',
    cargoType: '',
    deliveryInstructions: '',
    acknowledged: false,
  });
  const { pickupLocation, destination } = entries;
  // The newline keeps the two places apart: "ab" with "c" and "a" with "bc" would otherwise give
  // the same text.
  const { busy, read, run } = useAction({ about: `${pickupLocation}\n${destination}` });

  const change = (fields: Partial<OrderEntries>) => setEntries((held) => ({ ...held, ...fields }));

  /** The agents found fit the places as they were, so another place asks for another search. */
  function changePlace(fields: Partial<OrderEntries>) {
    change(fields);
    setAgents(null);
    setAgent(null);
  }

  // Hands the state change back as a function instead of making it, so read decides when it is
  // applied.
  async function search() {
    const places = [pickupLocation.trim(), destination.trim()] as const;
    // Length counts after trimming, so " a " is refused and no request is made.
    if (places.some((place) => place.length < 2)) return tell('lit.9631af52c6', 'lit.0ca8312824');
    const found = await findDeliveryAgents(transaction.id, ...places);
    return () => setAgents(found);
  }

  async function order() {
    if (!agent) return;
    if (!entries.acknowledged) return tell('lit.673b5d1d53', 'lit.f7f336c839');
    const wanted = orderOf(transaction.id, agent, entries);
    if (!wanted) return tell('lit.2a786ec91f', 'lit.7c092b0b64');

    // The second function looks for a delivery that already stands: the transaction is read
    // afresh, and its deliveryId, if any, leads to the delivery. Null says that none was found.
    const delivery = await sendSurely(
      () => createAssistedDelivery(wanted),
      async () => {
        const { deliveryId } = await getTransaction(transaction.id);
        return deliveryId ? getAssistedDelivery(deliveryId) : null;
      },
    );
    // Throwing here keeps the transaction unchanged and skips the success notice.
    if (!delivery) throw new Error(localizedCopy('deep.6bae245fbb53'));
    updateCurrentTransaction({
      deliveryMode: 'vumaro_assisted',
      deliveryId: delivery.id,
      sellerAcknowledgedNoDirectPayment: true,
      ...deliveryFieldsOf(delivery),
    });
    return () =>
      showAlert(localizedCopy('lit.11d4c974b2'), localizedCopy('lit.c34b5e9702'), [
        {
          text: localizedCopy('lit.ba9cdf0ea6'),
          // A missing user is treated like one without a payout set up and goes to the payout
          // screen.
          onPress: () => instantReplace(currentUser?.payoutConfigured ? '/dashboard' : '/seller/payout'),
        },
      ]);
  }

  return {
    available,
    agents,
    agent,
    entries,
    change,
    changePlace,
    chooseAgent: setAgent,
    searching: busy === 'search',
    ordering: busy === 'order',
    search: () => read('search', search, tellTrouble('res.40fd5b36f77b')),
    // The text named here is told unless the error says that the delivery service is disabled;
    // then the unavailable notice appears instead.
    order: () => run('order', order, tellTrouble('deep.6bae245fbb53')),
  };
}

/** What a transaction shows of its delivery. */
export const deliveryFieldsOf = (delivery: AssistedDelivery): Partial<Transaction> => ({
  id: delivery.transactionId,
  deliveryStatus: delivery.status,
  assignedAgentId: delivery.agentId || undefined,
  assignedAgentName: delivery.agentName || undefined,
  assignedAgentPhone: delivery.agentPhone || undefined,
  pickupLocation: delivery.pickupLocation,
  deliveryDestination: delivery.destination,
  receiverPhone: delivery.receiverPhone,
});

/** The order as it is sent, or null while something is missing or is no phone number. */
function orderOf(
  transactionId: string,
  agent: DeliveryAgent,
  { acknowledged: _acknowledged, ...entries }: OrderEntries,
): AssistedDeliveryOrder | null {
  // Object.fromEntries loses the key names, hence the cast. Calling trim on each value works
  // because acknowledged, the one boolean, was taken out above.
  const texts = Object.fromEntries(
    Object.entries(entries).map(([name, text]) => [name, text.trim()]),
  ) as typeof entries;
  // Tested on the trimmed texts: a receiver name of " A " counts as one character and makes the
  // order null, while a single character is enough for the instructions.
  const complete =
    isDeliveryPhone(texts.sellerContactPhone) &&
    isDeliveryPhone(texts.receiverPhone) &&
    [texts.destination, texts.receiverName, texts.cargoType].every((text) => text.length >= 2) &&
    texts.deliveryInstructions.length >= 1;
  return complete
    ? { transactionId, agentId: agent.id, ...texts, sellerAcknowledgedNoDirectPayment: true }
    : null;
}
