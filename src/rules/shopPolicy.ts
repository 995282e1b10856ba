import type { Shop } from '@/api/shops';

/** Nobody gets a removed shop back, but its owner may ask for another. Its deals and its history stay. */
export const isRemoved = ({ policyStatus }: Pick<Shop, 'policyStatus'>) => policyStatus === 'removed';

/** An administrator has taken the shop down: its owner cannot open it again. */
export const isTakenDown = ({ policyStatus = '' }: Pick<Shop, 'policyStatus'>) =>
  ['suspended', 'removed'].includes(policyStatus);
