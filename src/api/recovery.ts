import { apiRequest } from './core/client';
import { send } from './core/send';

/** A transaction that stands still, with the minutes since. */
export type RecoveryAttentionItem = { id: string; product?: string; status: string; ageMinutes: number };

/** How the money of one transaction stands, and what is safe to do about it now. */
export type RecoveryTimeline = {
  transaction: {
    id: string;
    product?: string;
    status: string;
    buyerName?: string;
    seller?: string;
    sellerName?: string;
    paymentStatus?: string;
    paymentInitiationState?: string;
    payoutStatus?: string;
  };
  safetyNotice?: string;
  availableActions: RecoveryAction[];
  events: RecoveryEvent[];
};

export type RecoveryAction = {
  key: string;
  label: string;
  description: string;
  destructive: boolean;
  /** Only false makes it unavailable. */
  enabled: boolean;
  disabledReason?: string;
};

export type RecoveryEvent = {
  id: string;
  action?: string;
  from?: string;
  to?: string;
  reason?: string;
  targetId?: string;
  type?: string;
  createdAt: string;
};

export const getRecoveryAttention = (): Promise<{ items?: RecoveryAttentionItem[] }> =>
  apiRequest('/recovery/attention');

export const getRecoveryTimeline = (transactionId: string): Promise<RecoveryTimeline> =>
  apiRequest(`${pathOf(transactionId)}/timeline`);

export const runRecoveryAction = (transactionId: string, action: string, reason: string) =>
  send('POST', `${pathOf(transactionId)}/action`, { action, reason });

const pathOf = (transactionId: string) =>
  `/recovery/transactions/${encodeURIComponent(transactionId)}` as const;
