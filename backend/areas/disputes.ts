import type { Dispute } from '@/api/disputes';
import { Refusal } from '../core/refusal';
import type { Area } from '../core/service';

/** The cases about transactions, each under the id of its transaction. */
export const disputes: Area = {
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

const NOT_FOUND = 'Dispute haijapatikana.';
