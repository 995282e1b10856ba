import { apiRequest } from './core/client';
import { send } from './core/send';
import type { WithdrawalReply } from './earnings';

export type PartnerCommission = {
  id: string;
  /** "VUMARO_BUSINESS", or else the app itself. */
  sourceProduct: string;
  businessName?: string;
  /** Which month of the business's schedule it is for. */
  commissionMonth?: number;
  /** In hundredths of a percent. */
  rateBps: number;
  amount: number;
  status: string;
};

export type PartnerDashboard = {
  partner: {
    referralCode: string;
    availableBalance: number;
    pendingBalance: number;
    lifetimeEarnings: number;
  };
  stats: {
    referrals: number;
    byProduct: {
      VUMARO_MVP: { referrals: number; amount: number };
      VUMARO_BUSINESS: { referrals: number; paying: number; amount: number };
    };
  };
  config: { enabled: boolean };
  withdrawal: { minimumWithdrawal: number; eligible: boolean };
  withdrawals: { id: string; amount: number; status: string }[];
  commissions: PartnerCommission[];
};

export const getPartnerDashboard = (): Promise<PartnerDashboard> => apiRequest('/partners/me');

/** Counts the signed-in person as brought by the partner with this code. No screen asks for it: registration does. */
export const attributeReferral = (referralCode: string) =>
  send('POST', '/partners/attribute', { referralCode });

export const requestPartnerWithdrawal = (amount: number, idempotencyKey: string): Promise<WithdrawalReply> =>
  send('POST', '/partners/withdrawals', { amount, idempotencyKey }, idempotencyKey);
