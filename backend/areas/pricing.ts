import type { LaunchMode } from '@/rules/pricing';
import { flag } from '../core/body';
import type { Area } from '../core/service';
import type { StoredRecord } from '../core/store';
import { pricingOf } from '../shared/transactions/transactionPrices';

/** The fee tables and the switch that makes the service free, as live documents that the app reads. */
export const pricing: Area = {
  install(service) {
    const { rest } = service;
    const launchMode = () => pricingOf(service).launchMode;
    rest('GET', '/settings/launch-mode', { access: 'user' }, () => ({ launchMode: launchMode() }));
    rest(
      'PATCH',
      '/settings/launch-mode',
      { access: 'admin', permission: 'system_controls.edit' },
      ({ body }) => {
        const changed = { id: 'launch_mode', ...launchMode(), enabled: flag(body, 'enabled') };
        service.store.collection<StoredRecord & LaunchMode>('system_config').put(changed);
        return { launchMode: launchMode() };
      },
    );
  },
};
