import type { Dispute } from '@/api/disputes';
import { Refusal } from '../core/refusal';
import type { Area } from '../core/service';
import { serviceBefore } from '../seeds/past';
import { transactionsOf } from '../shared/transactionRecords';

/** The cases about transactions, each under the id of its transaction. */
export const disputes: Area = {
  /** The transactions in dispute among the first ones are argued about by their buyers. */
  seed(service) {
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
  },

  install(service) {
    service.rest('GET', '/disputes/:id', { access: 'user' }, (call) => {
      const { account, params } = call;
      const dispute = service.store.collection<Dispute>('disputes').get(params.id ?? '');
      const mayRead =
        [dispute?.buyerId, dispute?.sellerId].includes(account.id) ||
        service.panels.permits(call, 'disputes.handle');
      // The app reads the Swahili words for "not found", so they stand in every language.
      if (!dispute || !mayRead) throw new Refusal(404, 'DISPUTE_NOT_FOUND', NOT_FOUND);
      return { dispute };
    });
  },
};

const OPENED = {
  sw: 'Mteja amefungua malalamiko',
  en: 'The customer has opened a dispute',
  fr: 'Le client a ouvert un litige',
};

const NOT_FOUND = 'Dispute haijapatikana.';
