import type { Dispute } from '@/api/disputes';
import type { Service } from '../core/service';
import { transactionsOf } from '../shared/transactionRecords';
import { serviceBefore } from './past';

/** The transactions in dispute among the first ones are argued about by their buyers. */
export function seedDisputes(service: Service): void {
  for (const transaction of transactionsOf(service).filter(({ status }) => status === 'disputed')) {
    const { id: transactionId, buyerId = '', sellerId = '', buyerName = '', updatedAt } = transaction;
    const reason = 'Bidhaa imefika ikiwa na hitilafu';
    service.store.collection<Dispute>('disputes').put({
      id: transactionId,
      transactionId,
      buyerId,
      sellerId,
      openedBy: buyerId,
      openedByRole: 'buyer',
      senderName: buyerName,
      caseType: 'buyer_claim',
      reason,
      description: 'Kioo kina ufa upande wa kulia, na picha haionekani vizuri.',
      status: 'open',
      transactionType: transaction.transactionType,
      createdAt: String(updatedAt),
      updatedAt: String(updatedAt),
    });
    const age = service.clock.now() - Date.parse(String(updatedAt));
    serviceBefore(service, age).notify(sellerId, {
      type: 'dispute_opened',
      title: OPENED,
      message: reason,
      disputeId: transactionId,
      transactionId,
    });
  }
}

const OPENED = {
  sw: 'Mteja amefungua malalamiko',
  en: 'The customer has opened a dispute',
  fr: 'Le client a ouvert un litige',
};
