/*
 * Opens a case for each transaction that is already in dispute, with the buyer as the one who
 * complains. Transactions and accounts must be in the store beforehand.
 */
import { openCase } from '../areas/disputes';
import type { Service } from '../core/service';
import { accountsOf } from '../shared/people';
import { transactionsOf } from '../shared/transactionRecords';
import { serviceBefore } from './past';

/** The transactions in dispute among the first ones are argued about by their buyers. */
export function seedDisputes(service: Service): void {
  for (const transaction of transactionsOf(service).filter(({ status }) => status === 'disputed')) {
    // Sets the clock back to the transaction's last update, so the case opens at that moment.
    const age = service.clock.now() - Date.parse(String(transaction.updatedAt));
    openCase(serviceBefore(service, age), transaction, accountsOf(service.store).get(transaction.buyerId)!, {
      caseType: 'buyer_claim',
      reason: 'Bidhaa imefika ikiwa na hitilafu',
      description: 'Kioo kina ufa upande wa kulia, na picha haionekani vizuri.',
    });
  }
}
