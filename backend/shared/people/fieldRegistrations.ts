import type { RegisteredProduct } from '@/api/agentRegistration';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

/** Whom an agent has brought, under the id of the account that was opened. */
export type FieldRegistration = StoredRecord & {
  agentId: string;
  product: RegisteredProduct;
  createdAt: string;
  address?: string;
  industryId?: string;
  businessCategory?: string;
};

export const registrationsOf = ({ store }: Service) =>
  store.collection<FieldRegistration>('field_registrations');
