import { copy as accounts } from './copy/accounts';
import { copy as admin } from './copy/admin';
import { copy as adminShops } from './copy/adminShops';
import { copy as agents } from './copy/agents';
import { copy as chat } from './copy/chat';
import { copy as countries } from './copy/countries';
import { copy as courses } from './copy/courses';
import { copy as transactions } from './copy/transactions';
import { copy as defaultContent } from './copy/defaultContent';
import { copy as delivery } from './copy/delivery';
import { copy as disputes } from './copy/disputes';
import { copy as earnings } from './copy/earnings';
import { copy as health } from './copy/health';
import { copy as home } from './copy/dashboard';
import { copy as kit } from './copy/kit';
import { copy as moneyDesks } from './copy/moneyDesks';
import { copy as notifications } from './copy/notifications';
import { copy as payments } from './copy/payments';
import { copy as shared } from './copy/shared';
import { copy as shopOwner } from './copy/shopOwner';
import { copy as shops } from './copy/shops';
import { copy as support } from './copy/support';
import { copy as systemControls } from './copy/systemControls';
import { copy as uploads } from './copy/uploads';
import { copy as work } from './copy/work';

/**
 * The app's fixed texts, a file an area in `copy/`.
 *
 * To add one, write a line into its area's file, Swahili first:
 *   'signIn.forgotPin': { sw: 'Umesahau PIN?', en: 'Forgot your PIN?', fr: 'Code PIN oublié ?' },
 * and show it with `localizedCopy('signIn.forgotPin')`. Nothing else has to be told. `{{name}}` stands for a
 * value, under the same name in all three languages. Keys made of digits came with their texts and stay.
 */
export type CopyTexts = Record<string, { sw: string; en: string; fr: string }>;

/**
 * In the order in which people meet them. A file is only read when its function is called, so the start of the
 * app does not pay for the texts of screens that nobody has opened.
 */
const AREAS = [
  () => shared,
  () => kit,
  () => defaultContent,
  () => accounts,
  () => countries,
  () => home,
  () => notifications,
  () => transactions,
  () => payments,
  () => delivery,
  () => shops,
  () => courses,
  () => chat,
  () => uploads,
  () => earnings,
  () => health,
  () => disputes,
  () => support,
  () => shopOwner,
  () => agents,
  () => work,
  () => admin,
  () => adminShops,
  () => systemControls,
  () => moneyDesks,
];

type KeysOf<Area> = Area extends unknown ? keyof Area : never;
export type CopyKey = KeysOf<ReturnType<(typeof AREAS)[number]>>;

const texts: CopyTexts = {};
let areasRead = 0;

/** Reads on through the areas until one has the key. */
export function copyTextsOf(key: CopyKey): CopyTexts[string] {
  let found = texts[key];
  while (!found) {
    const readArea = AREAS[areasRead++];
    if (!readArea) throw new Error(`No copy text is called "${key}".`);
    Object.assign(texts, readArea());
    found = texts[key];
  }
  return found;
}
