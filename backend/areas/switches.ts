/*
 * Tells whether a service is switched on: a missing record or field counts as on, and only a
 * stored `false` turns it off.
 */
import type { Service } from '../core/service';
import type { StoredRecord } from '../core/store';

type Switch = 'vumaroDeliveryEnabled' | 'tesokaEnabled' | 'paymentsEnabled' | 'payoutsEnabled';

export function isOn({ store }: Service, name: Switch): boolean {
  const controls = store.collection<StoredRecord & Partial<Record<Switch, boolean>>>('settings');
  return controls.get('service_controls')?.[name] !== false;
}
