import { readTime } from '@/rules/time';
import type { Service } from '../../core/service';
import { closingsOf, controlsOf, type Closing, type Door } from '../settingsRecords';
import { deliveriesOf } from './deliveryRecords';
import { disputesOf } from './disputeRecords';
import { endOfProtection, isProtected } from './protection';
import {
  isService,
  planDeadlines,
  RUNNING,
  runUntil,
  transactionsOf,
  type TransactionRecord,
} from './transactionRecords';

const DAY_MS = 24 * 3600_000;
/** Somebody who could not act for weeks needs no weeks afterwards, and the other side waits, too. */
const MOST_GIVEN_BACK_MS = 2 * DAY_MS;

/** Keeps since when administrators have closed a door, and gives back the time that was lost when they open it. */
export function noteClosings(service: Service): void {
  const { maintenanceMode, disputesEnabled, transactionChatEnabled } = controlsOf(service.store);
  const closings = closingsOf(service.store);
  const note = (id: Door, isOpen: boolean) => {
    const closing = closings.get(id);
    if (!isOpen && !closing) closings.put({ id, since: service.clock.iso() });
    if (!isOpen || !closing) return;
    closings.remove(id);
    if (id === 'complaints') excuseSilence(service, closing);
    giveTimeBack(service, closing);
  };
  note('complaints', disputesEnabled && !maintenanceMode);
  note('sending', transactionChatEnabled && !maintenanceMode);
}

/** Whoever had less than a day to write in a case has one now, or what was left of it at the next closing. */
function excuseSilence(service: Service, { since }: Closing): void {
  const closedAt = Date.parse(since);
  for (const { id, createdAt, excusedUntil } of disputesOf(service).all()) {
    const left = (readTime(excusedUntil) ?? (readTime(createdAt) ?? 0) + DAY_MS) - closedAt;
    if (left > 0)
      disputesOf(service).patch(id, { excusedUntil: service.clock.iso(excusedUntil ? left : DAY_MS) });
  }
}

function giveTimeBack(service: Service, { id, since }: Closing): void {
  const now = service.clock.now();
  const closedAt = Date.parse(since);
  for (const deal of transactionsOf(service).all()) {
    const running = RUNNING[deal.status];
    if (running?.door !== id) continue;
    if (id === 'sending' && isService(deal)) {
      // Work keeps its agreed day: who became late meanwhile hears so now.
      planDeadlines(service, deal, closedAt);
      continue;
    }
    // No seller is late before the agent has failed to come: that changed the delivery last.
    const delivery = deliveriesOf(service).get(deal.deliveryId ?? '');
    const end = isProtected(deal)
      ? endOfProtection(service, deal)
      : Math.max(...[deal[running.time], delivery?.updatedAt].map((time) => readTime(time) ?? 0));
    const lost = Math.min(end, now) - Math.max(closedAt, startOf(deal));
    if (lost > 0) runUntil(service, deal, Math.max(end, now) + Math.min(lost, MOST_GIVEN_BACK_MS));
  }
}

/** Since when the time runs: from the payment, the day on which the goods should arrive, or the report of the work. */
const startOf = ({ paymentConfirmedAt, expectedDeliveryDate, serviceCompletion }: TransactionRecord) =>
  Math.max(
    ...[paymentConfirmedAt, expectedDeliveryDate, serviceCompletion?.submittedAt].map(
      (time) => readTime(time) ?? 0,
    ),
  );
