import type { PayoutMode } from '@/api/payoutProfiles';

/** Where money can be paid out to, in the order in which people are offered it. */
export const PAYOUT_PROVIDERS = {
  mobile: ['mpesa', 'airtel', 'mixx', 'halopesa'],
  bank: ['nmb', 'crdb', 'nbc', 'absa', 'stanbic', 'other'],
} as const satisfies Record<PayoutMode, readonly string[]>;
