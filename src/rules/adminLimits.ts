/*
 * Holds the bounds for what administrators type: the length of reasons and passwords, and the
 * range of each numeric setting. `NumberName` is derived from the settings types, so a numeric
 * setting added there without limits here fails to compile.
 */
import type { AgentPayoutControls, SellerPayoutControls, ServiceControls } from '@/api/settings';

/** In how few characters an administrator may say why, by what is decided. */
export const SHORTEST_REASON = {
  userAccess: 3,
  shopApplication: 3,
  disputes: 3,
  shopsAndProducts: 5,
  accountRecovery: 5,
  courses: 8,
  partners: 8,
  team: 8,
  paymentRecovery: 12,
  securityEnvironment: 12,
} as const;

export const SHORTEST_PANEL_PASSWORD = 8;

type Limits = { min: number; max?: number; whole?: boolean };
/**
 * Gives the names of the members that are numbers; the others turn into `never`, which vanishes
 * from a union.
 */
type NumbersIn<Controls> = {
  [Name in keyof Controls]: Controls[Name] extends number ? Name : never;
}[keyof Controls];
type NumberName =
  NumbersIn<ServiceControls> | NumbersIn<SellerPayoutControls> | NumbersIn<AgentPayoutControls>;

/** How far each number that administrators set may go. */
export const NUMBER_LIMITS = {
  deliveryAgentDestinationLimit: { min: 1, max: 500, whole: true },
  shopMonthlyFee: { min: 0, whole: true },
  shopTrialDays: { min: 0, max: 3650, whole: true },
  sellerMinimumWithdrawal: { min: 1000, whole: true },
  agentMinimumWithdrawal: { min: 1000, whole: true },
  agentCommissionRate: { min: 0, max: 100 },
  agentCommissionMinimum: { min: 0, whole: true },
  agentCommissionMaximum: { min: 0, whole: true },
} satisfies Record<NumberName, Limits>;

/**
 * Looks at own members only: with `in`, an inherited name such as 'toString' would pass too.
 */
export const hasNumberLimits = (name: string): name is NumberName => Object.hasOwn(NUMBER_LIMITS, name);
