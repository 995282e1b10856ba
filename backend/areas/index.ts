import type { Area } from '../core/service';
import { accounts } from './accounts';
import { adminPanel } from './adminPanel';
import { content } from './content';
import { languages } from './languages';
import { deliveries } from './deliveries';
import { legalPages } from './legalPages';
import { payments } from './payments';
import { payoutProfiles } from './payoutProfiles';
import { payouts } from './payouts';
import { pinAuth } from './pinAuth';
import { pricing } from './pricing';
import { ratings } from './ratings';
import { transactions } from './transactions';
import { settings } from './settings';
import { uploads } from './uploads';

/** Every area of the service. Seeds are written in this order: accounts first, the others refer to them. */
// prettier-ignore
export const areas: Area[] = [
  accounts,
  pinAuth,
  adminPanel,
  settings,
  content,
  languages,
  legalPages,
  uploads,
  pricing,
  transactions,
  payments,
  payouts,
  payoutProfiles,
  deliveries,
  ratings,
];
