import type { AssistedDelivery } from '@/api/deliveries';
import type { PillProps } from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { formatRemainingTime } from '@/rules/deadlines';
import { readTime } from '@/rules/time';

/** The time that is left for a job, or how it has ended. */
export function jobState(delivery: AssistedDelivery, now: number): PillProps {
  const { status, disputed } = delivery;
  if (status === 'new' && disputed) {
    return { tone: 'danger', label: localizedCopy('transaction.state.disputed') };
  }
  if (status === 'new') return { tone: 'warning', label: `⏱ ${pickupTimeLeft(delivery, now)}` };
  if (status === 'in_transit') return { tone: 'info', label: `⏱ ${arrivalTimeLeft(delivery, now)}` };
  return { tone: status === 'rejected' ? 'danger' : 'success', label: status.toUpperCase() };
}

/** How long the agent has to fetch a new job's parcel. */
export function pickupTimeLeft({ pickupDeadline }: AssistedDelivery, now: number): string {
  const deadline = readTime(pickupDeadline);
  // A job that names no deadline was given the usual one.
  if (deadline === null) return localizedCopy('agentWork.usualTime');
  return formatRemainingTime(deadline - now, localizedCopy('deep.2d650e7b3c03'));
}

/** How long the agent has to bring a parcel that is under way. */
export function arrivalTimeLeft({ expectedDeliveryDate }: AssistedDelivery, now: number): string {
  const arrival = readTime(expectedDeliveryDate);
  if (arrival === null) return localizedCopy('agentWork.timeMissing');
  return formatRemainingTime(arrival - now, localizedCopy('deep.00fbfe047734'));
}
