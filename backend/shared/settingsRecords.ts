import type {
  AgentPayoutControls,
  PaymentProviderControls,
  SellerPayoutControls,
  ServiceControls,
} from '@/api/settings';
import { isAppBlocked, type FeatureAvailability } from '@/rules/featureSwitches';
import type { Store, StoredRecord } from '../core/store';

export type Settings = StoredRecord & Record<string, unknown>;

/** One record stands behind every switch: what administrators set is what people are told. */
export const controlsOf = (store: Store) =>
  settingsOf(store, 'service_controls') as StoredRecord & FeatureAvailability & ServiceControls;

export const sellerPayoutsOf = (store: Store) =>
  settingsOf(store, 'seller_payouts') as StoredRecord & SellerPayoutControls;

export const agentPayoutsOf = (store: Store) =>
  settingsOf(store, 'agent_payouts') as StoredRecord & AgentPayoutControls;

export const providersOf = (store: Store) =>
  settingsOf(store, 'payment_providers') as Settings & PaymentProviderControls;

/** Whether people can open nothing at all now. */
export function isAllClosed(store: Store): boolean {
  const document = (id: string) => store.collection<Settings>('system_config').get(id) ?? {};
  return isAppBlocked(document('maintenance_notice'), document('feature_flags'));
}

/** What people need in order to keep to a time: to complain, or to hear by chat where to send something. */
export type Door = 'complaints' | 'sending';

/** Stands while administrators keep the door closed. */
export type Closing = StoredRecord & { id: Door; since: string };

export const closingsOf = (store: Store) => store.collection<Closing>('closings');

export const settingsRecordsOf = (store: Store) => store.collection<Settings>('settings');

export function settingsOf(store: Store, id: string): Settings {
  const found = settingsRecordsOf(store).get(id);
  if (!found) throw new Error(`The settings "${id}" have not been seeded.`);
  return found;
}
