import { readPricingConfig, type LaunchMode, type PricingConfig } from '@/rules/pricing';
import { flag } from '../core/body';
import type { Area, Service } from '../core/service';
import type { StoredRecord } from '../core/store';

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

/** What the records say at this moment, read as the app reads them. */
export function pricingOf({ store }: Service): PricingConfig {
  const document = (id: string) => store.collection('system_config').get(id);
  return readPricingConfig({
    buyerPricing: document('buyer_pricing'),
    sellerPricing: document('seller_pricing'),
    launchMode: document('launch_mode'),
  });
}
