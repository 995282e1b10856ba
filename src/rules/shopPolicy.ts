import type { Shop } from '@/api/shops';

/** An administrator has taken the shop down: its owner cannot open it again. */
export const isTakenDown = ({ policyStatus = '' }: Pick<Shop, 'policyStatus'>) =>
  ['suspended', 'removed'].includes(policyStatus);
