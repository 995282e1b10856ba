import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { endOfDay, startOfDay, type DateRange } from '@/rules/periods';

import { ApiError, apiRequest } from './core/client';
import { withQuery } from './core/paging';

export type ReportPeriod = 'today' | 'week' | 'month' | 'custom';

/** What a report covers, and how people call that. */
export type ReportRange = DateRange & { label: string };

/** Amounts are whole TZS, rates are percentages. */
type Figures = {
  transactions: number;
  protectedAmount: number;
  averageTransaction: number;
  completed: number;
  disputed: number;
  successRate: number;
};

type Side = { transactions: number; protectedAmount: number };
type TrendPoint = { label: string; value: number };

/** How a person does as a party to protected transactions. */
export type UserAnalyticsReport = {
  range: ReportRange;
  summary: Figures;
  buying: Side;
  selling: Side;
  /** How many transactions began in each part of the range. */
  trend: TrendPoint[];
  insights: string[];
};

type Comparison = { changePercent: number };

/** How the whole service does. */
export type AdminAnalyticsReport = {
  range: ReportRange;
  /** What the comparisons measure against. */
  previousRange: ReportRange;
  summary: Figures & {
    protectionFees: number;
    payoutFees: number;
    pending: number;
    refunded: number;
    disputeRate: number;
    refundRate: number;
  };
  comparisons: Record<'transactions' | 'protectedAmount' | 'revenue' | 'disputes', Comparison>;
  totalUsers: number;
  /** The amount protected in each part of the range. */
  trend: TrendPoint[];
  insights: string[];
};

const DAY_MS = 86_400_000;

/** The range of a period on this device. Weeks and months reach back from this very moment. */
export function getReportRange(
  period: ReportPeriod,
  from?: number,
  to?: number,
  now = Date.now(),
): ReportRange {
  switch (period) {
    case 'today':
      return { from: startOfDay(now), to: endOfDay(now), label: localizedCopy('lit.cfaf50ac37') };
    case 'week':
      return { from: now - 7 * DAY_MS, to: now, label: localizedCopy('lit.1b81bdebfb') };
    case 'month':
      return { from: now - 30 * DAY_MS, to: now, label: localizedCopy('lit.b30812446b') };
    default:
      return {
        from: startOfDay(from ?? now),
        to: endOfDay(to ?? now),
        label: localizedCopy('lit.081ae3fdc4'),
      };
  }
}

/**
 * The person's own report, as a question for `useScreenQuery`. It is good for a minute. The period is no filter: the
 * figures of one must never stand under the name of another.
 */
export const userAnalyticsReport = (userId: string, period: ReportPeriod, range?: DateRange | null) => ({
  queryKey: ['analytics/me', userId, period, range?.from, range?.to],
  queryFn: () => getUserAnalyticsReport(period, range?.from, range?.to),
  staleTime: 60_000,
});

async function getUserAnalyticsReport(
  period: ReportPeriod,
  from?: number,
  to?: number,
): Promise<UserAnalyticsReport> {
  const dates = period === 'custom' ? asTexts(getReportRange(period, from, to)) : {};
  const report = await apiRequest(withQuery('/analytics/me/report', { period, ...dates }));
  return { ...report, range: readRange(report.range) };
}

/** Dates count for "custom" alone: the moments at which the first and the last day begin. */
export async function getAdminAnalyticsReport(
  period: ReportPeriod,
  from?: number,
  to?: number,
): Promise<AdminAnalyticsReport> {
  const chosen = period === 'custom' && from !== undefined && to !== undefined;
  const path = withQuery('/analytics/admin/report', { period, ...(chosen && asTexts({ from, to })) });
  try {
    const report = await apiRequest(path);
    return {
      ...report,
      range: readRange(report.range),
      previousRange: readRange(report.previousRange),
    };
  } catch (error) {
    const reason = refusalOf(error);
    throw reason ? new Error(localizedCopy(reason)) : error;
  }
}

export const adminReportQuery = (...question: Parameters<typeof getAdminAnalyticsReport>) => ({
  queryKey: ['adminReport', ...question],
  queryFn: () => getAdminAnalyticsReport(...question),
});

function refusalOf(error: unknown): CopyKey | null {
  if (!(error instanceof ApiError)) return null;
  const { code, status, message } = error;
  if (code === 'ADMIN_PANEL_SESSION_REQUIRED') return 'admin.report.panelClosed';
  if (code === 'ADMIN_PERMISSION_DENIED' || status === 403) return 'admin.report.notPermitted';
  // The service itself was turned away by its database.
  return /permission-denied/i.test(`${code} ${message}`) ? 'admin.report.unreadable' : null;
}

/** A report as it travels: its moments are ISO texts. */
export type Sent<Report> = {
  [Member in keyof Report]: Report[Member] extends ReportRange ? SentRange : Report[Member];
};
type SentRange = { from: string; to: string; label: string };

const readRange = ({ from, to, label }: SentRange): ReportRange => ({
  from: Date.parse(from),
  to: Date.parse(to),
  label,
});

const asTexts = ({ from, to }: DateRange) => ({
  from: new Date(from).toISOString(),
  to: new Date(to).toISOString(),
});
