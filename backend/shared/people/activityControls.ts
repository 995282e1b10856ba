/*
 * Answers what administrators have taken from an account, and refuses an act that is among it.
 * Each account has at most one record, under its own id, and having none means that nothing is
 * blocked. One path fills the gaps with defaults to give the whole picture, the other looks at a
 * single block and throws. This code only reads the records.
 */
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

/** What can be taken from a person, and where the reason for it stands. */
export const BLOCKS = {
  payoutBlocked: 'payoutBlockReason',
  createOrderBlocked: 'createOrderBlockReason',
  shopCreationBlocked: 'shopCreationBlockReason',
} as const;
export type Block = keyof typeof BLOCKS;

/**
 * Flat, with two fields for each block: payoutBlocked holds the boolean, and payoutBlockReason
 * beside it the text.
 */
export type Blocks = Record<Block, boolean> & Record<(typeof BLOCKS)[Block], string>;

/** What administrators have taken from one person, under the account's id. */
type ActivityControls = StoredRecord & Blocks;

export const activityControlsOf = ({ store }: Service) =>
  store.collection<ActivityControls>('activity_controls');

export function blocksOf(service: Service, accountId: string): Blocks {
  // Later spreads win, so stored fields replace the defaults: a record with only payoutBlocked set
  // to true still yields false for the other two blocks. The id is taken out, since callers get
  // blocks alone.
  const { id: _id, ...blocks } = { ...NO_BLOCKS, id: '', ...activityControlsOf(service).get(accountId) };
  return blocks;
}

/**
 * Comparing with true makes a missing record or field count as not blocked.
 */
export const isBlocked = (service: Service, accountId: string, block: Block): boolean =>
  activityControlsOf(service).get(accountId)?.[block] === true;

export function refuseBlocked(service: Service, accountId: string, block: Block): void {
  // The stored reason is not part of the refusal; the person reads the general text for this
  // block.
  if (isBlocked(service, accountId, block)) throw new Refusal(403, 'ACTIVITY_BLOCKED', BLOCKED[block]);
}

const NO_BLOCKS: Blocks = {
  payoutBlocked: false,
  payoutBlockReason: '',
  createOrderBlocked: false,
  createOrderBlockReason: '',
  shopCreationBlocked: false,
  shopCreationBlockReason: '',
};

/** What is blocked, and whom to ask. */
export const BLOCKED = {
  payoutBlocked: {
    sw: 'Malipo ya mapato yako yamezuiwa na Admin. Wasiliana na Kituo cha Msaada.',
    en: 'Payouts to you have been blocked by an administrator. Contact the Help Center.',
    fr: 'Vos versements ont été bloqués par un administrateur. Contactez le centre d’aide.',
  },
  createOrderBlocked: {
    sw: 'Huwezi kuanzisha oda mpya: akaunti yako imezuiwa na Admin. Wasiliana na Kituo cha Msaada.',
    en: 'You cannot start a new order: an administrator has blocked this for your account. Contact the Help Center.',
    fr: 'Vous ne pouvez pas créer de commande : un administrateur l’a bloqué. Contactez le centre d’aide.',
  },
  shopCreationBlocked: {
    sw: 'Kufungua duka kumezuiwa na Admin kwa akaunti hii. Wasiliana na Kituo cha Msaada.',
    en: 'Opening a shop has been blocked for this account by an administrator. Contact the Help Center.',
    fr: 'L’ouverture d’une boutique a été bloquée pour ce compte. Contactez le centre d’aide.',
  },
};
