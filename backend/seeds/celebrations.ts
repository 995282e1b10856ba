/*
 * Records which celebrations people have already had, so that old events are not celebrated again.
 * It works from the accounts and transactions in the store at that moment, so it has to run after
 * the seeds that create them.
 */
import { builtInRuntime } from '@/rules/celebrations';
import { celebrationsOf, runtimeOf, visitsOf } from '../areas/celebrations';
import type { Service } from '../core/service';
import { accountsOf } from '../shared/people/accounts';
import { transactionsOf } from '../shared/transactions/transactionRecords';

const DAY_MS = 24 * 3600_000;

/** Everybody but Grace has been here before: she, and whoever registers, is welcomed. */
export function seedCelebrations(service: Service): void {
  runtimeOf(service).put({
    id: 'published',
    ...builtInRuntime({
      balloons: 'Maputo',
      bubbles: 'Mapovu',
      premium_success: 'Mafanikio',
      subtle: 'Tulivu',
    }),
  });
  for (const { id } of accountsOf(service.store).all()) {
    if (id === 'grace') continue;
    celebrationsOf(service).put({
      id: `first-${id}`,
      accountId: id,
      context: 'dashboard_first_time',
      status: 'completed',
    });
    // The visit is dated a day back, so that today's visit is a later one.
    visitsOf(service).put({ id, at: service.clock.iso(-DAY_MS) });
  }
  // Whoever paid before today has had the confetti.
  for (const { id, buyerId } of transactionsOf(service).filter((transaction) =>
    Boolean(transaction.paymentConfirmedAt),
  )) {
    // The transaction id is in the key, so a buyer with several paid transactions gets a record
    // for each.
    celebrationsOf(service).put({
      id: `payment-${id}`,
      accountId: buyerId,
      context: 'payment_protected_success',
      status: 'completed',
    });
  }
}
