import type { AssistedDelivery } from '@/api/deliveries';
import type { AgentPayoutControls } from '@/api/settings';

import type { DateRange } from './periods';
import { readTime } from './time';

export type JobSection = 'new' | 'in_transit' | 'history';

/** Too late to fetch the parcel: the job is the seller's again. Without a deadline it never is. */
export function isPickupOver({ status, pickupDeadline }: AssistedDelivery, now: number): boolean {
  const deadline = readTime(pickupDeadline);
  return status === 'new' && deadline !== null && deadline <= now;
}

/** An agent's jobs of one section: the most urgent new one first, the latest of the others. */
export function jobsOf(
  section: JobSection,
  deliveries: readonly AssistedDelivery[],
  now: number,
): AssistedDelivery[] {
  if (section === 'new') {
    const due = ({ pickupDeadline, createdAt }: AssistedDelivery) =>
      readTime(pickupDeadline) ?? readTime(createdAt) ?? 0;
    // What can no longer be fetched stands below what still can.
    const lost = (delivery: AssistedDelivery) => Number(isPickupOver(delivery, now));
    return deliveries
      .filter(({ status }) => status === 'new')
      .sort((a, b) => lost(a) - lost(b) || due(a) - due(b));
  }
  return deliveries
    .filter(({ status }) => (section === 'in_transit' ? status === 'in_transit' : hasEnded(status)))
    .sort((a, b) => lastStep(b) - lastStep(a));
}

export const hasEnded = (status: AssistedDelivery['status']) =>
  status === 'delivered' || status === 'rejected';

export const jobsWithin = (deliveries: readonly AssistedDelivery[], { from, to }: DateRange) =>
  deliveries.filter((delivery) => lastStep(delivery) >= from && lastStep(delivery) <= to);

/** When a parcel was taken over, or else handed over. */
function lastStep({ status, pickedUpAt, deliveredAt, rejectedAt, updatedAt }: AssistedDelivery): number {
  const step =
    status === 'in_transit' ? readTime(pickedUpAt) : (readTime(deliveredAt) ?? readTime(rejectedAt));
  return step ?? readTime(updatedAt) ?? 0;
}

export type CommissionTerms = Pick<
  AgentPayoutControls,
  'agentCommissionEnabled' | 'agentCommissionRate' | 'agentCommissionMinimum' | 'agentCommissionMaximum'
>;

/** Vumaro's share of a fare, which the agent pays. */
export function commissionOn(fare: number, terms: CommissionTerms): number {
  if (!terms.agentCommissionEnabled) return 0;
  const share = Math.max(terms.agentCommissionMinimum, (fare * terms.agentCommissionRate) / 100);
  return Math.round(Math.min(fare, share, terms.agentCommissionMaximum || Infinity));
}

export const sellerPhoneOf = ({ sellerContactPhone, sellerPhone }: AssistedDelivery): string =>
  sellerContactPhone || sellerPhone || '';

/** What the agent asks for the way, before or after the pickup. */
export const fareOf = ({ deliveryCharge, grossDeliveryCharge }: AssistedDelivery): number =>
  deliveryCharge || grossDeliveryCharge || 0;
