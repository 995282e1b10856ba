/*
 * Stores the default price tiers for buyers and sellers and a launch offer that is switched off,
 * all in one configuration collection.
 */
import { DEFAULT_BUYER_TIERS, DEFAULT_SELLER_TIERS } from '@/rules/pricing';
import type { Service } from '../core/service';
import type { StoredRecord } from '../core/store';

export function seedPricing({ store }: Service): void {
  const documents = store.collection('system_config');
  // The wider type lets each document carry fields of its own besides those of a stored record.
  const put = (document: StoredRecord & Record<string, unknown>) => documents.put(document);
  put({ id: 'buyer_pricing', currency: 'TZS', version: 1, tiers: DEFAULT_BUYER_TIERS });
  put({ id: 'seller_pricing', currency: 'TZS', version: 1, tiers: DEFAULT_SELLER_TIERS });
  // Without this record the app takes the service for free.
  put({
    id: 'launch_mode',
    enabled: false,
    showFreeBadge: true,
    showAnnouncement: true,
    title: 'Ofa ya Uzinduzi',
    message: 'Vumaro ni BURE katika kipindi cha uzinduzi.',
  });
}
