import type { TimeValue } from '@/rules/time';

import { apiRequest } from './core/client';
import { send } from './core/send';
import type { PayoutMode } from './settings';

/** What sellers' and agents' earnings have in common. Amounts are whole TZS. */
type Earning = {
  id: string;
  transactionId?: string;
  otherAuthorizedDeductions?: number;
  payoutModeSnapshot?: string;
  /** An `EarningStatus`, or one that the service has learned since. */
  status?: string;
  providerReference?: string;
  providerTransferAmount?: number;
  beneficiaryExpectedAmount?: number;
  paidAt?: TimeValue;
  createdAt?: TimeValue;
  updatedAt?: TimeValue;
};

/** What a seller earns with one transaction. */
export type SellerEarning = Earning & {
  sellerId: string;
  product?: string;
  grossTransactionAmount: number;
  sellerProcessingFee?: number;
  deliveryDeduction?: number;
  netSellerAmount?: number;
};

/** What an agent earns with one delivery. */
export type AgentEarning = Earning & {
  agentId: string;
  deliveryId?: string;
  grossDeliveryCharge?: number;
  vumaroCommissionAmount?: number;
  netAgentAmount?: number;
};

export type Withdrawal = {
  id: string;
  requestedAmount: number;
  netPayoutAmount?: number;
  status?: string;
  approvalCount?: number;
  requiredApprovals?: number;
  providerReference?: string;
  requestedAt?: TimeValue;
  paidAt?: TimeValue;
  updatedAt?: TimeValue;
};

type Overview<E> = {
  withdrawal: {
    eligible: boolean;
    minimumWithdrawal: number;
    /** "BELOW_MINIMUM" when only the balance is too small. */
    blockedReason?: string;
    payoutsEnabled: boolean;
  };
  summary: {
    pendingEarnings: number;
    availableEarnings: number;
    processingWithdrawals: number;
    totalWithdrawn: number;
    payoutProcessing: number;
    totalPaid: number;
  };
  earnings: E[];
  withdrawals: Withdrawal[];
};

export type SellerEarningsOverview = Overview<SellerEarning> & { controls: { sellerPayoutMode: PayoutMode } };
export type AgentEarningsOverview = Overview<AgentEarning> & { controls: { agentPayoutMode: PayoutMode } };

/** 0 or nothing: the payout has begun. Otherwise it waits for so many administrators. */
export type WithdrawalReply = { requiredApprovals?: number };

export const getMySellerEarnings = (): Promise<SellerEarningsOverview> => apiRequest('/seller-earnings/me');

export const getMyAgentEarnings = (): Promise<AgentEarningsOverview> => apiRequest('/agent-earnings/me');

export const requestSellerWithdrawal = (requestedAmount: number, key: string): Promise<WithdrawalReply> =>
  requestWithdrawal('/seller-earnings', requestedAmount, key);

export const requestAgentWithdrawal = (requestedAmount: number, key: string): Promise<WithdrawalReply> =>
  requestWithdrawal('/agent-earnings', requestedAmount, key);

const requestWithdrawal = (
  family: '/seller-earnings' | '/agent-earnings',
  requestedAmount: number,
  key: string,
): Promise<WithdrawalReply> => send('POST', `${family}/withdrawals`, { requestedAmount }, key);

/** What administrators see of one side's payouts. Whoever is paid stands under the id of their side. */
export type PayoutAdminOverview = {
  controls: {
    sellerPayoutMode?: string;
    sellerPayoutsEnabled?: boolean;
    sellerManualWithdrawalsEnabled?: boolean;
    agentPayoutMode?: string;
    agentPayoutsEnabled?: boolean;
    agentManualWithdrawalsEnabled?: boolean;
  };
  earnings: (Partial<SellerEarning & AgentEarning> & {
    id: string;
    /** Says what a held one waits for, unless that is an administrator's decision. */
    whyNotSent?: string;
  })[];
  withdrawals: AdminWithdrawal[];
  payouts: PayoutAttempt[];
  auditLogs: PayoutAuditLog[];
};

/** Its person's name and number are there for the call that precedes an approval. */
export type AdminWithdrawal = Withdrawal & {
  sellerId?: string;
  agentId?: string;
  personName?: string;
  personPhone?: string;
  approvalTier: string;
};

/** One try to send an earning to whoever earned it. */
export type PayoutAttempt = {
  id: string;
  sellerId?: string;
  agentId?: string;
  transactionId?: string;
  deliveryId?: string;
  amount: number;
  status: string;
  /** Counted from 1. */
  attempt: number;
  orderReference: string;
  error?: string;
};

export type PayoutAuditLog = {
  id: string;
  /** Such as "withdrawal_approved". */
  action: string;
  changedBy: string;
  actorId: string;
  previousMode?: string;
  newMode?: string;
  transactionId?: string;
};

/** How an administrator made sure of whose money it is. */
export type VerificationMethod = 'PHONE_VERIFIED' | 'TEXT_VERIFIED';

export type ApprovalReply = {
  /** False: others have to approve, too. */
  releaseStarted: boolean;
  approvalCount: number;
  requiredApprovals: number;
};

export const getAdminSellerPayoutOverview = (): Promise<PayoutAdminOverview> =>
  apiRequest('/seller-earnings/admin');

export const getAdminAgentPayoutOverview = (): Promise<PayoutAdminOverview> =>
  apiRequest('/agent-earnings/admin');

export const approveSellerWithdrawal = (
  id: string,
  verificationMethod: VerificationMethod,
  verificationNote: string,
): Promise<ApprovalReply> =>
  administer('seller', `withdrawals/${encodeURIComponent(id)}/approve`, {
    verificationMethod,
    verificationNote,
  });

export const approveAgentWithdrawal = (
  id: string,
  verificationMethod: VerificationMethod,
  verificationNote: string,
): Promise<ApprovalReply> =>
  administer('agent', `withdrawals/${encodeURIComponent(id)}/approve`, {
    verificationMethod,
    verificationNote,
  });

export const rejectSellerWithdrawal = (id: string, reason: string) =>
  administer('seller', `withdrawals/${encodeURIComponent(id)}/reject`, { reason });

export const rejectAgentWithdrawal = (id: string, reason: string) =>
  administer('agent', `withdrawals/${encodeURIComponent(id)}/reject`, { reason });

export const releaseHeldAgentEarning = (id: string, transactionId: string, reason: string) =>
  administer('agent', `earnings/${encodeURIComponent(id)}/release`, { transactionId, reason });

const administer = <Path extends string>(side: 'seller' | 'agent', path: Path, body: object) =>
  send('POST', `/${side}-earnings/admin/${path}`, body);

/** One of the ways in which a person earns. */
export type EarningStream = {
  stream: 'seller' | 'agent' | 'partner';
  /** "error": the service could not read this one. */
  state?: string;
  summary?: { pendingEarnings?: number | string; availableEarnings?: number | string };
  withdrawal?: { minimumWithdrawal?: number };
  /** Whether the stream has a screen of its own for this person. */
  detailAvailable?: boolean;
};

export type EarningStreams = Record<EarningStream['stream'], EarningStream | null>;

/** How the answer below is named among all that was read. */
export const EARNINGS_OVERVIEW = 'earnings overview';

/** The ways in which the person earns, always in the same order. */
export async function getMyEarningsOverview(): Promise<EarningStream[]> {
  const { streams = {} }: { streams?: Partial<EarningStreams> } = await apiRequest('/earnings/me');
  return [streams.seller, streams.agent, streams.partner].filter((stream) => !!stream);
}
