import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { referralCodesOf } from '../people/referrals';
import { balanceOf, sumOf, withdrawalStanding } from './balances';

/** What a partner earned with one person or business whom they brought. */
export type Commission = StoredRecord & {
  partnerId: string;
  sourceProduct: 'VUMARO_MVP' | 'VUMARO_BUSINESS';
  businessName?: string;
  commissionMonth?: number;
  rateBps: number;
  amount: number;
  /** "recovery_required" was taken back after it had been paid out, in part at least. */
  status: 'pending' | 'available' | 'paid' | 'reversed' | 'recovery_required';
  withdrawn?: number;
  /** Why an administrator took it back. */
  reason?: string;
  createdAt: string;
};

/** A partner's share of the overview of all earnings; null for whoever has never been one. */
export function partnerStream(service: Service, partnerId: string) {
  if (!referralCodesOf(service.store).find(({ accountId }) => accountId === partnerId)) return null;
  return {
    stream: 'partner',
    state: 'ready',
    summary: {
      pendingEarnings: sumOf(commissionsOf(service, partnerId, 'pending'), amountOf),
      availableEarnings: balanceOf(service, 'partner', partnerId),
    },
    withdrawal: { minimumWithdrawal: withdrawalStanding(service, 'partner', partnerId).minimumWithdrawal },
    detailAvailable: true,
  };
}

export const commissionsIn = ({ store }: Service) => store.collection<Commission>('partner_commissions');

/** One partner's, the newest first. */
export const commissionsOf = (service: Service, partnerId: string, status?: Commission['status']) =>
  commissionsIn(service)
    .filter((one) => one.partnerId === partnerId && (!status || one.status === status))
    .sort((one, other) => other.createdAt.localeCompare(one.createdAt));

/** Was not taken back. */
export const isEarned = ({ status }: Commission) => status !== 'reversed' && status !== 'recovery_required';

export const amountOf = ({ amount }: Commission) => amount;
