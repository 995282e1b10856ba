/*
 * Checks how an agent's jobs are sorted into sections, ordered and limited to a period, all
 * against one fixed moment.
 */
import type { AssistedDelivery } from '@/api/deliveries';

import { isPickupOver, jobsOf, jobsWithin, type JobSection } from './agentJobs';
import { periodRange } from './periods';

/**
 * Noon in local time (month 6 is July), so an hour either way stays within the same day.
 */
const NOW = new Date(2026, 6, 10, 12, 0).getTime();
const at = (minutes: number) => new Date(NOW + minutes * 60_000).toISOString();
const job = (id: string, fields: Partial<AssistedDelivery>): AssistedDelivery => ({
  id,
  transactionId: 't',
  status: 'new',
  ...fields,
});

const JOBS = [
  job('later', { pickupDeadline: at(120) }),
  job('soon', { pickupDeadline: at(1) }),
  // The service takes it back: on the phone it stays until that has answered.
  job('over', { pickupDeadline: at(0) }),
  job('without deadline', { createdAt: at(-300) }),
  job('nobody’s', { status: 'awaiting_reassignment' }),
  job('just picked up', { status: 'in_transit', pickedUpAt: at(1) }),
  job('yesterday', { status: 'delivered', deliveredAt: at(-24 * 60), updatedAt: at(0) }),
  job('sent back', { status: 'rejected', rejectedAt: at(-60) }),
];

// 'without deadline' goes by its creation five hours earlier and so leads. 'over' is due before
// 'soon' but comes last, as a deadline equal to now has already passed.
test.each<[JobSection, string[]]>([
  ['new', ['without deadline', 'soon', 'later', 'over']],
  ['in_transit', ['just picked up']],
  ['history', ['sent back', 'yesterday']],
])('the section "%s" holds its jobs in order', (section, ids) => {
  expect(jobsOf(section, JOBS, NOW).map(({ id }) => id)).toEqual(ids);
});

test('a pickup that is newer than the clock of the screen belongs to today', () => {
  const today = periodRange('day', new Date(NOW));
  // The slice keeps the last three jobs. 'yesterday' was updated today, yet its delivery time
  // decides.
  expect(jobsWithin(JOBS.slice(5), today).map(({ id }) => id)).toEqual(['just picked up', 'sent back']);
});

test('only a deadline that was read can pass', () => {
  // Any deadline that could be read would lie before Infinity, so false proves that 'soon' was not
  // read as a time.
  expect(isPickupOver(job('a', { pickupDeadline: 'soon' }), Infinity)).toBe(false);
});
