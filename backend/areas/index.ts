import type { Area } from '../core/service';
import { accounts } from './accounts';
import { adminPanel } from './adminPanel';
import { pinAuth } from './pinAuth';

/** Every area of the service. Seeds are written in this order: accounts first, the others refer to them. */
// prettier-ignore
export const areas: Area[] = [
  accounts,
  pinAuth,
  adminPanel,
];
