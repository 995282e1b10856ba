/*
 * Reads the partners, their commission policies and the commission history in one request, and
 * sends the changes that an administrator makes to them. Every change goes through `send`, which
 * puts the path under `PATH` and adds the header made from the step-up token, so the caller must
 * have such a token first. Ids are encoded before they enter a path.
 */
import { apiRequest } from './core/client';
import type { PartnerCommission } from './partners';
import { stepUpHeader } from './securityEnvironment';

export type PartnerRow = {
  id: string;
  displayName: string;
  referralCode: string;
  mvpCommissions: number;
  businessReferrals: number;
  businessCommissions: number;
  businessCommissionAmount: number;
  lifetimeEarnings: number;
  /** Anything but "active" is not. */
  status: string;
  commissionEligible: boolean;
};

/**
 * A `rateBps` of 250 stands for 2.5 percent.
 */
export type CommissionMonth = {
  monthNumber: number;
  /** Counted from the day on which the business joined, which is 0. */
  fromDay: number;
  toDay: number;
  /** In hundredths of a percent. */
  rateBps: number;
};

export type CommissionPolicy = {
  id: string;
  version: number;
  /** Only a "draft" can be published. */
  status: string;
  activeFrom: string;
  commissionMonths: CommissionMonth[];
};

export type PartnerAdminOverview = {
  partners: PartnerRow[];
  policies: CommissionPolicy[];
  businessCommissionHistory: PartnerCommission[];
};

const PATH = '/admin/partners';

export const getPartnerAdminOverview = (): Promise<PartnerAdminOverview> => apiRequest(PATH);

/**
 * Switches either the status or the right to commissions. Both go to the same path, and the type
 * demands a reason with either.
 */
export const updatePartnerStatus = (
  id: string,
  change: { reason: string } & ({ status: string } | { commissionEligible: boolean }),
  stepUpToken: string,
) => send('PATCH', `${encodeURIComponent(id)}/status`, change, stepUpToken);

export const updatePartnerReferralCode = (
  id: string,
  change: { referralCode: string; reason: string },
  stepUpToken: string,
) => send('PATCH', `${encodeURIComponent(id)}/referral-code`, change, stepUpToken);

export const createPartnerPolicy = (
  draft: { activeFrom: string; commissionMonths: CommissionMonth[] },
  stepUpToken: string,
) => send('POST', 'commission-policies/drafts', draft, stepUpToken);

/**
 * The id in the path says it all; the empty object is there because `send` writes a body every
 * time.
 */
export const publishPartnerPolicy = (id: string, stepUpToken: string) =>
  send('POST', `commission-policies/${encodeURIComponent(id)}/publish`, {}, stepUpToken);

export const reversePartnerBusinessCommission = (id: string, reason: string, stepUpToken: string) =>
  send('POST', `commissions/${encodeURIComponent(id)}/reverse`, { reason }, stepUpToken);

/**
 * The token travels in the headers and stays out of the body.
 */
const send = (method: 'POST' | 'PATCH', path: string, body: object, stepUpToken: string) =>
  apiRequest(`${PATH}/${path}`, { method, headers: stepUpHeader(stepUpToken), body: JSON.stringify(body) });
