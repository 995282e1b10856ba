/*
 * Compares an account's id with the rootOwnerId in the governance record 'current'; while that
 * record is absent, no account counts as root owner.
 */
import type { Account } from '../../core/account';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

/** The one whom no other administrator can touch. */
type Governance = StoredRecord & { rootOwnerId: string };

export const governanceOf = ({ store }: Service) => store.collection<Governance>('admin_governance');

export const isRootOwner = (service: Service, { id }: Account) =>
  governanceOf(service).get('current')?.rootOwnerId === id;
