import { texts as activity } from './operatorTexts/activity';
import { texts as ai } from './operatorTexts/ai';
import { texts as auth } from './operatorTexts/auth';
import { texts as chat } from './operatorTexts/chat';
import { texts as cms } from './operatorTexts/cms';
import { texts as common } from './operatorTexts/common';
import { texts as courses } from './operatorTexts/courses';
import { texts as currency } from './operatorTexts/currency';
import { texts as dashboard } from './operatorTexts/dashboard';
import { texts as delivery } from './operatorTexts/delivery';
import { texts as demo } from './operatorTexts/demo';
import { texts as digitalProducts } from './operatorTexts/digitalProducts';
import { texts as dispute } from './operatorTexts/dispute';
import { texts as errors } from './operatorTexts/errors';
import { texts as featurePreview } from './operatorTexts/featurePreview';
import { texts as firstScreens } from './operatorTexts/firstScreens';
import { texts as health } from './operatorTexts/health';
import { texts as helpCenter } from './operatorTexts/helpCenter';
import { texts as hr } from './operatorTexts/work';
import { texts as legal } from './operatorTexts/legal';
import { texts as maintenance } from './operatorTexts/maintenance';
import { texts as messages } from './operatorTexts/messages';
import { texts as notifications } from './operatorTexts/notifications';
import { texts as partner } from './operatorTexts/partner';
import { texts as payment } from './operatorTexts/payment';
import { texts as payments } from './operatorTexts/payments';
import { texts as payout } from './operatorTexts/payout';
import { texts as profile } from './operatorTexts/profile';
import { texts as receipt } from './operatorTexts/receipt';
import { texts as refund } from './operatorTexts/refund';
import { texts as search } from './operatorTexts/search';
import { texts as security } from './operatorTexts/security';
import { texts as service } from './operatorTexts/service';
import { texts as shops } from './operatorTexts/shops';
import { texts as system } from './operatorTexts/system';
import { texts as transaction } from './operatorTexts/transaction';
import { texts as uiCopy } from './operatorTexts/uiCopy';
import { texts as webApp } from './operatorTexts/webApp';

/**
 * The texts that operators can change while the app runs, a file an area in `operatorTexts/`: for each key the
 * built-in Swahili and English text, the most characters that a published text may have, and the values that it
 * may name as `{{value}}`. The French texts are published, not built in.
 */
export type OperatorTexts = Record<string, OperatorText>;
export type OperatorText = { limit: number; variables?: readonly string[]; sw: string; en: string };

/**
 * The keys and their rules are a contract with the service, which publishes a text for every one of them. Whoever
 * changes the contract raises its version, so that nothing published for the old one is shown.
 */
export const CMS_CONTENT_SCHEMA_VERSION = 2;

/** A file is only read when its function is called: a screen pays for the areas that it shows. */
const AREAS = {
  activity: () => activity,
  ai: () => ai,
  auth: () => auth,
  chat: () => chat,
  cms: () => cms,
  common: () => common,
  courses: () => courses,
  currency: () => currency,
  dashboard: () => dashboard,
  delivery: () => delivery,
  demo: () => demo,
  digitalProducts: () => digitalProducts,
  dispute: () => dispute,
  errors: () => errors,
  featurePreview: () => featurePreview,
  firstScreens: () => firstScreens,
  health: () => health,
  helpCenter: () => helpCenter,
  hr: () => hr,
  legal: () => legal,
  maintenance: () => maintenance,
  messages: () => messages,
  notifications: () => notifications,
  partner: () => partner,
  payment: () => payment,
  payments: () => payments,
  payout: () => payout,
  profile: () => profile,
  refund: () => refund,
  search: () => search,
  security: () => security,
  service: () => service,
  shops: () => shops,
  system: () => system,
  transaction: () => transaction,
  uiCopy: () => uiCopy,
  webApp: () => webApp,
  receipt: () => receipt,
};

type KeysOf<Area> = Area extends unknown ? keyof Area : never;
export type OperatorTextKey = KeysOf<ReturnType<(typeof AREAS)[keyof typeof AREAS]>>;

/** What is built in for a key; nothing for a key that the contract lacks. */
export function operatorText(key: string): OperatorText | undefined {
  const area = Object.hasOwn(firstScreens, key) ? 'firstScreens' : key.slice(0, key.indexOf('.'));
  if (!Object.hasOwn(AREAS, area)) return undefined;
  const texts: OperatorTexts = AREAS[area as keyof typeof AREAS]();
  return Object.hasOwn(texts, key) ? texts[key] : undefined;
}

/** Every key with its rules: a long read, for the day when a new bundle has to be checked. */
export function allOperatorTexts(): [OperatorTextKey, OperatorText][] {
  return Object.values(AREAS).flatMap(
    (readArea) => Object.entries<OperatorText>(readArea()) as [OperatorTextKey, OperatorText][],
  );
}

/** Swahili speaks Swahili; every other language has the English texts until its own are published. */
export function builtInText(key: OperatorTextKey, locale: string): string {
  return operatorText(key)?.[locale === 'sw' ? 'sw' : 'en'] ?? '';
}
