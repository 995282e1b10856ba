import type { PayoutMode } from '@/api/payoutProfiles';

export const PAYOUT_MODES = ['mobile', 'bank'] as const satisfies readonly PayoutMode[];

export const PAYOUT_ICONS: Record<PayoutMode, string> = { mobile: '📱', bank: '🏦' };

/** Where money can be paid out to, in the order in which people are offered it. */
export const PAYOUT_PROVIDERS = {
  mobile: ['mpesa', 'airtel', 'mixx', 'halopesa'],
  bank: ['nmb', 'crdb', 'nbc', 'absa', 'stanbic', 'other'],
} as const satisfies Record<PayoutMode, readonly string[]>;
