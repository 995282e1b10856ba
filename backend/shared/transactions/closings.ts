import { readTime } from '@/rules/time';
import type { Service } from '../../core/service';
import { closingsOf, controlsOf, isAllClosed, type Closing, type Door } from '../settingsRecords';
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
  const isRunning = !maintenanceMode && !isAllClosed(service.store);
  const closings = closingsOf(service.store);
  const note = (id: Door, isOpen: boolean) => {
    const closing = closings.get(id);
    if (!isOpen && !closing) closings.put({ id, since: service.clock.iso() });
    if (!isOpen || !closing) return;
    closings.remove(id);
    if (id === 'complaints') excuseSilence(service, closing);
    giveTimeBack(service, closing);
  };
  note('complaints', disputesEnabled && isRunning);
  note('sending', transactionChatEnabled && isRunning);
}

/** Whoever had less than a day to answer in a case has one now, or what was left of it at the next closing. */
function excuseSilence(service: Service, { since }: Closing): void {
  for (const { id, lastMessageAt, excusedUntil = '' } of disputesOf(service).all()) {
    const left =
      Math.max(readTime(excusedUntil) ?? 0, (readTime(lastMessageAt) ?? 0) + DAY_MS) - Date.parse(since);
    const time = excusedUntil > since ? left : DAY_MS;
    if (left > 0) disputesOf(service).patch(id, { excusedUntil: service.clock.iso(time) });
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
    const end = isProtected(deal)
      ? endOfProtection(service, deal)
      : Math.max(readTime(deal[running.time]) ?? 0, agentFailedAt(service, deal));
    const lost = Math.min(end, now) - Math.max(closedAt, startOf(deal));
    if (lost > 0) runUntil(service, deal, Math.max(end, now) + Math.min(lost, MOST_GIVEN_BACK_MS));
  }
}

/** No seller is late before the agent has failed to come; 0 where none has. */
function agentFailedAt(service: Service, { deliveryId = '' }: TransactionRecord): number {
  const delivery = deliveriesOf(service).get(deliveryId);
  return delivery?.status === 'awaiting_reassignment' ? (readTime(delivery.updatedAt) ?? 0) : 0;
}

/** Since when the time runs: from the payment, the day on which the goods should arrive, or the report of the work. */
const startOf = ({ paymentConfirmedAt, expectedDeliveryDate, serviceCompletion }: TransactionRecord) =>
  Math.max(
    ...[paymentConfirmedAt, expectedDeliveryDate, serviceCompletion?.submittedAt].map(
      (time) => readTime(time) ?? 0,
    ),
  );
