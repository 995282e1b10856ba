import { useEffect, useRef, useState } from 'react';

import { sendSurely } from '@/api/core/sendSurely';
import {
  findDeliveryAgents,
  getAssistedDelivery,
  reassignAssistedDelivery,
  type AssistedDelivery,
  type DeliveryAgent,
} from '@/api/deliveries';
import type { Transaction } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, useToldFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useTransaction } from '@/providers/TransactionProvider';
import { readTime } from '@/rules/time';

import { deliveryFieldsOf } from './useAgentBooking';
import { useDeliveryTrouble } from './useDeliveryTrouble';

/** A booked parcel until its agent has it, and the search for another agent when the first does not come. */
export function useAssistedDelivery(
  deliveryId: string,
  { status, deliveryStatus, assignedAgentId }: Transaction,
) {
  const { updateCurrentTransaction } = useTransaction();
  const { busy, read, run } = useAction();
  const { tellTrouble } = useDeliveryTrouble();
  const now = useDeadlineClock();
  const [agents, setAgents] = useState<DeliveryAgent[] | null>(null);

  const {
    data: delivery,
    error,
    loading,
    refreshing,
    reload,
    setData,
  } = useScreenQuery({
    queryKey: ['assisted delivery', deliveryId],
    queryFn: () => getAssistedDelivery(deliveryId),
    // The transaction takes over what is found, which must not be of yesterday.
    keep: false,
  });
  useEffect(() => {
    if (delivery) updateCurrentTransaction(deliveryFieldsOf(delivery));
  }, [delivery, updateCurrentTransaction]);

  useToldFailure(error, 'lit.9631af52c6', 'res.c86752bddc2f');

  // The transaction is followed live and tells of each change; the rest of the delivery is then read again.
  const outdated =
    delivery !== undefined &&
    (deliveryStatus !== delivery.status || (assignedAgentId || '') !== (delivery.agentId || ''));
  const deadline = readTime(delivery?.pickupDeadline);
  const remainingMs = deadline === null ? null : deadline - now.getTime();
  const expired = delivery?.status === 'new' && remainingMs !== null && remainingMs <= 0;
  const reason = outdated
    ? `${deliveryStatus}/${assignedAgentId}`
    : expired
      ? `expired/${delivery.assignmentNumber ?? 1}`
      : null;
  const lastReason = useRef<string | null>(null);
  useEffect(() => {
    if (reason === lastReason.current) return;
    lastReason.current = reason;
    if (reason) void reload();
  }, [reason, reload]);

  async function searchAgain(current: AssistedDelivery) {
    const { transactionId, pickupLocation = '', destination = '' } = current;
    const found = await findDeliveryAgents(transactionId, pickupLocation.trim(), destination.trim());
    const hadTheirChance = ({ id }: DeliveryAgent) => formerAgentsOf(current).includes(id);
    return () =>
      setAgents([...found.filter((agent) => !hadTheirChance(agent)), ...found.filter(hadTheirChance)]);
  }

  async function reassign({ id: agentId }: DeliveryAgent) {
    const changed = await sendSurely(
      () => reassignAssistedDelivery({ deliveryId, agentId }),
      async () => {
        const held = await getAssistedDelivery(deliveryId);
        return held?.agentId === agentId ? held : null;
      },
    );
    if (!changed) throw new Error(localizedCopy('res.8f4eda9b8be2'));
    setData(changed);
    setAgents(null);
    updateCurrentTransaction(deliveryFieldsOf(changed));
    return () => tell('lit.006071954a', 'lit.fd720f85a7');
  }

  return {
    delivery,
    loading,
    refresh: { refreshing, onRefresh: () => void reload() },
    remainingMs,
    /** The agent has not come and the seller still has the goods, so another may be chosen. */
    reassignable: status === 'payment_secured' && (delivery?.status === 'awaiting_reassignment' || expired),
    /** Null until another agent is looked for. */
    agents,
    /** Those who did not come in time. One of them may have the parcel all the same, without a line to say so. */
    formerAgents: delivery ? formerAgentsOf(delivery) : [],
    searching: busy === 'search',
    busyAgentId: busy === 'search' ? null : busy,
    searchAgain: () =>
      delivery && read('search', () => searchAgain(delivery), tellTrouble('res.40fd5b36f77b')),
    reassign: (agent: DeliveryAgent) => run(agent.id, () => reassign(agent), tellTrouble('res.8f4eda9b8be2')),
  };
}

const formerAgentsOf = ({ agentId = '', previousAgentIds = [] }: AssistedDelivery) => [
  agentId,
  ...previousAgentIds,
];
