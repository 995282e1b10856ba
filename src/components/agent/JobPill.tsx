import type { AssistedDelivery } from '@/api/deliveries';
import Pill from '@/components/Pill';

import { arrivalTimeLeft, pickupTimeLeft } from './jobTimes';

/** The time that is left for a job, or how it has ended. */
export default function JobPill({ delivery, now }: { delivery: AssistedDelivery; now: number }) {
  const { status } = delivery;
  if (status === 'new') return <Pill tone="warning" label={`⏱ ${pickupTimeLeft(delivery, now)}`} />;
  if (status === 'in_transit') return <Pill tone="info" label={`⏱ ${arrivalTimeLeft(delivery, now)}`} />;
  return <Pill tone={status === 'rejected' ? 'danger' : 'success'} label={status.toUpperCase()} />;
}
