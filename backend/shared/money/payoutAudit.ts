import { randomUUID } from 'node:crypto';
import type { Account } from '../../core/account';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

/** What an administrator has changed about the payouts of one side. */
type PayoutAudit = StoredRecord & {
  side: 'seller' | 'agent';
  action: string;
  changedBy: string;
  actorId: string;
  previousMode?: string;
  newMode?: string;
  transactionId?: string;
  /** Why, or how the person's identity was confirmed. */
  note?: string;
  createdAt: string;
};

export const payoutAuditsOf = ({ store }: Service) => store.collection<PayoutAudit>('payout_audits');

export function auditPayouts(
  service: Service,
  { id: actorId, fullName: changedBy }: Account,
  change: Pick<PayoutAudit, 'side' | 'action'> & Partial<PayoutAudit>,
): void {
  payoutAuditsOf(service).put({
    id: randomUUID(),
    ...change,
    actorId,
    changedBy,
    createdAt: service.clock.iso(),
  });
}
