import type { Dispute } from '@/api/disputes';
import { hasAdminPermission } from '@/rules/routeGroups';
import { Refusal } from '../core/refusal';
import type { Area } from '../core/service';
import { say } from '../core/words';

/** The cases about deals, each under the id of its deal. */
export const disputes: Area = {
  install(service) {
    service.rest('GET', '/disputes/:id', { access: 'user' }, (call) => {
      const { account, params, headers } = call;
      const dispute = service.store.collection<Dispute>('disputes').get(params.id ?? '');
      const mayRead =
        [dispute?.buyerId, dispute?.sellerId].includes(account.id) ||
        (hasAdminPermission(account, 'disputes.handle') &&
          service.panels.isOpen(account, headers['x-vumaro-admin-panel']));
      // The app reads the Swahili words for "not found", so they stand in every language.
      if (!dispute || !mayRead) throw new Refusal(404, 'DISPUTE_NOT_FOUND', say(call, NOT_FOUND));
      return { dispute };
    });
  },
};

const NOT_FOUND = 'Dispute haijapatikana.';
