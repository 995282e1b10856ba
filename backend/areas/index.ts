import type { Area } from '../core/service';
import { accounts } from './accounts';
import { adminPanel } from './adminPanel';
import { languages } from './languages';
import { legalPages } from './legalPages';
import { pinAuth } from './pinAuth';
import { uploads } from './uploads';

/** Every area of the service. Seeds are written in this order: accounts first, the others refer to them. */
// prettier-ignore
export const areas: Area[] = [
  accounts,
  pinAuth,
  adminPanel,
  languages,
  legalPages,
  uploads,
];
