/*
 * Takes the job of carrying a parcel back from an agent or ends it, and keeps three records in
 * step: the delivery, the copy of its state in the transaction, and the agent's earning.
 * `changeDelivery` writes the delivery alone and stamps its time, so its callers here update the
 * transaction themselves. A missed pickup goes through `returnJob`, which tells the seller and
 * plans the deadlines anew.
 */
import type { AssistedDelivery } from '@/api/deliveries';
import { sellerPhoneOf } from '@/rules/agentJobs';
import type { Service } from '../../core/service';
import { agentEarningsOf, releaseAgentEarning } from '../money/agentEarnings';
import { transactionNotice, type TransactionNoticeName } from './transactionNotices';
import {
  changeTransaction,
  planDeadlines,
  transactionOf,
  transactionsOf,
  type TransactionRecord,
} from './transactionRecords';

export type Delivery = AssistedDelivery & {
  agentId: string;
  createdAt: string;
  /** The agent stands before the parcel and may take it. */
  pickupAuthorized?: boolean;
  pickupImageFileName?: string;
};

/** Takes the job back from an agent who did not come. */
export function expirePickup(service: Service, delivery: Delivery): Delivery {
  const changed = returnJob(service, delivery);
  // `changed` no longer names an agent, so the notice goes by the delivery that was passed in.
  service.notify(delivery.agentId, jobNotice(delivery, 'pickupMissed'));
  return changed;
}

/** The seller chooses another agent. */
export function returnJob(service: Service, delivery: Delivery): Delivery {
  // The agent's id is read before the change empties it, and joins the list of those who had the
  // job before.
  const { agentId, previousAgentIds = [] } = delivery;
  const changed = changeDelivery(service, delivery.id, {
    status: 'awaiting_reassignment',
    agentId: '',
    agentName: '',
    agentPhone: '',
    previousAgentIds: [...previousAgentIds, agentId],
    pickupAuthorized: false,
  });
  mirrorDelivery(service, changed);
  const transaction = transactionOf(service, delivery.transactionId);
  service.notify(transaction.sellerId, transactionNotice(transaction, 'pickupExpired'));
  // While the agent was awaited, nobody was told that the time to send is over.
  planDeadlines(service, transaction, Date.parse(String(delivery.updatedAt)));
  return changed;
}

/** The transaction has ended, and with it the delivery. */
export function endDelivery(
  service: Service,
  transaction: TransactionRecord,
  status: 'delivered' | 'rejected',
): void {
  const delivery = transaction.deliveryId ? deliveriesOf(service).get(transaction.deliveryId) : undefined;
  if (!delivery) return;
  const now = service.clock.iso();
  changeDelivery(service, delivery.id, {
    status,
    ...(status === 'delivered' ? { deliveredAt: now } : { rejectedAt: now }),
  });
  changeTransaction(service, transaction.id, { deliveryStatus: status });
  const earning = agentEarningsOf(service).get(delivery.id);
  // An earning that is no longer pending stays as it is, so it is not released a second time here.
  // For a rejected parcel a pending one is held, because whether the fare is paid is still to be
  // decided.
  if (earning?.status === 'pending') {
    if (status === 'delivered') releaseAgentEarning(service, delivery.id);
    else agentEarningsOf(service).patch(delivery.id, { status: 'held', updatedAt: now });
  }
  // Where there is an earning, the agent is told to ask the seller where the parcel should go;
  // without one, just that the customer got the money back.
  if (status === 'rejected')
    service.notify(delivery.agentId, jobNotice(delivery, earning ? 'rejectedOnTheWay' : 'deliveryRejected'));
}

export function changeDelivery(service: Service, id: string, fields: Partial<Delivery>): Delivery {
  return deliveriesOf(service).patch(id, { ...fields, updatedAt: service.clock.iso() });
}

/** Both parties follow the transaction, so it shows who carries the goods. */
export function mirrorDelivery(
  service: Service,
  { transactionId, status, agentId, agentName, agentPhone }: Delivery,
): void {
  // Without a stored transaction there is nothing to copy to, and the delivery keeps its change.
  if (!transactionsOf(service).get(transactionId)) return;
  changeTransaction(service, transactionId, {
    deliveryStatus: status,
    assignedAgentId: agentId,
    assignedAgentName: agentName,
    assignedAgentPhone: agentPhone,
  });
}

/**
 * The phone goes along with each name, though `rejectedOnTheWay` alone has a place for it; the
 * others ignore it. No amount is passed, so a text with `{{amount}}` does not fit here.
 */
export const jobNotice = (delivery: Delivery, name: TransactionNoticeName) => {
  const { transactionId, cargoType, product } = delivery;
  const phone = sellerPhoneOf(delivery);
  return transactionNotice({ id: transactionId, product: cargoType ?? product }, name, { phone });
};

export const deliveriesOf = ({ store }: Service) => store.collection<Delivery>('deliveries');
