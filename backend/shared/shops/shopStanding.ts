/*
 * Carries out what administrators decide about a shop: closing and reopening, removal, and handing
 * it to another owner. Each path patches the shop first and then passes the patched record to
 * `note`, which writes the history and tells whoever owns the shop by then. A handover checks the
 * new owner before its first write, so a refusal leaves the shop as it was. The notice titles are
 * shared with the rent watch.
 */
import { randomUUID } from 'node:crypto';
import type { ShopPolicyAction } from '@/api/adminShops';
import type { Shop } from '@/api/shops';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { isRemoved } from '@/rules/shopPolicy';
import type { Account } from '../../core/account';
import { optionalText, type Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { sayIn, type Words } from '../../core/words';
import { refuseBlocked } from '../people/activityControls';
import { accountsOf } from '../people/accounts';
import { disputeRemoved, filesSoldBy, resumeProtection } from '../transactions/protection';
import { productsOf, shopOwnedBy, shopsOf, type ShopRecord } from './shopRecords';

/**
 * Each name is also a key of `TITLES` and the end of a notice type, as in `shop_suspended`.
 */
type Act = 'suspended' | 'restored' | 'transferred' | 'removed';

const actionsOf = ({ store }: Service) =>
  store.collection<ShopPolicyAction & { shopId: string }>('shop_policy_actions');

/** What administrators did about a shop, the last first. */
export const policyHistoryOf = (service: Service, shop: Shop) =>
  actionsOf(service)
    .filter(({ shopId }) => shopId === shop.id)
    .reverse();

/** Changes a shop for an administrator. Its owner hears when it is taken down, or given back. */
export function changeShop(
  service: Service,
  actor: Account,
  shop: ShopRecord,
  changes: Partial<Shop>,
): ShopRecord {
  const { isActive, policyReason } = changes;
  const policyStatus = isActive === false ? 'suspended' : undefined;
  // A shop that is suspended again keeps the time of its first suspension; reopening leaves this
  // undefined.
  const suspendedAt = policyStatus && (shop.suspendedAt ?? service.clock.iso());
  // Changes that do not mention `isActive` leave the standing alone. Otherwise all three fields
  // are written, and they come last in the patch, so they win over the same fields in `changes`.
  const standing = isActive === undefined ? {} : { policyStatus, policyReason, suspendedAt };
  const changed = shopsOf(service).patch(shop.id, { ...changes, ...standing });
  // `shop` must be the record as it was before the patch: only a shop that was closed counts as
  // restored, so sending `isActive: true` for an open one is neither noted nor told.
  if (isActive && shop.isActive === false) {
    resumeProtection(service, shop);
    note(service, actor, changed, 'restored');
  }
  // Suspending again for the same reason adds nothing to the history and sends no second notice; a
  // different reason does both.
  if (policyStatus && policyReason !== shop.policyReason) {
    note(service, actor, changed, 'suspended', policyReason);
  }
  return changed;
}

/** Nobody finds the shop or its products any more; its deals stay, and those about files become cases. */
export function removeShop(service: Service, actor: Account, shop: ShopRecord, reason: string): void {
  // The record stays in the collection, marked as removed. That is how `shopOwnedBy` can still
  // show it to an owner without another shop, and why it does not keep them from receiving one.
  const removed = shopsOf(service).patch(shop.id, { policyStatus: 'removed', policyReason: reason });
  disputeRemoved(service, filesSoldBy(service, shop), reason);
  note(service, actor, removed, 'removed', reason);
}

/** Hands the shop over with all its products; tells how many these are. */
export function transferShop(
  service: Service,
  actor: Account,
  shop: ShopRecord,
  { ownerUserId, reason }: { ownerUserId: string; reason: string },
): { shop: ShopRecord; transferredProducts: number } {
  // Counted before the early return, so that a repeated request gets the number too. Products
  // point to the shop and not to its owner, so none of them has to be rewritten.
  const products = productsOf(service).filter(({ shopId }) => shopId === shop.id);
  // Whoever never got the answer sends the same once more.
  if (shop.ownerUserId === ownerUserId) return { shop, transferredProducts: products.length };
  // Must stay ahead of the patch, because it throws.
  requireFreeOwner(service, ownerUserId);
  const transferred = shopsOf(service).patch(shop.id, { ownerUserId });
  // Whoever had the shop must no longer be able to prove it elsewhere.
  service.store.collection('business_links').remove(shop.id);
  // `transferred` names the new owner, so this notice goes to them. The former owner is read from
  // `shop` below and gets a notice of their own.
  note(service, actor, transferred, 'transferred', reason);
  if (shop.ownerUserId) {
    service.notify(shop.ownerUserId, { type: 'shop_handed_over', ...handedOver(shop.name, reason) });
  }
  return { shop: transferred, transferredProducts: products.length };
}

/** Somebody registered who has no shop yet. */
export function requireFreeOwner(service: Service, accountId: string): void {
  const account = accountsOf(service.store).get(accountId);
  // A deleted account is answered just like an unknown id.
  if (!account || account.deleted) throw new Refusal(404, 'USER_NOT_FOUND', NO_USER);
  const own = shopOwnedBy(service, accountId);
  // `shopOwnedBy` returns a removed shop only when there is no other, so a removed one here means
  // that the person is free.
  if (own && !isRemoved(own)) throw new Refusal(409, 'OWNER_HAS_SHOP', hasShop(own.name));
  refuseBlocked(service, accountId, 'shopCreationBlocked');
}

/** Why an administrator does something that the seller will ask about. */
export function reasonIn(body: Body, name = 'reason'): string {
  const reason = optionalText(body, name, 500);
  if (reason.length < SHORTEST_REASON.shopsAndProducts)
    throw new Refusal(400, 'REASON_REQUIRED', SAY_WHY, { field: name });
  return reason;
}

/**
 * Expects the shop as it stands after the change, since its `ownerUserId` decides who is told.
 */
function note(service: Service, actor: Account, shop: Shop, action: Act, reason?: string): void {
  actionsOf(service).put({
    id: randomUUID(),
    shopId: shop.id,
    action,
    ...(reason && { reason }),
    actorId: actor.id,
    createdAt: service.clock.iso(),
  });
  // The history entry is already written: a shop without an owner has its actions recorded, but
  // nobody is notified.
  if (!shop.ownerUserId) return;
  service.notify(shop.ownerUserId, {
    type: `shop_${action}`,
    title: TITLES[action],
    message: reason ? withReason(shop.name, reason) : shop.name,
    shopId: shop.id,
  });
}

export const TITLES: Record<Act, Words> = {
  suspended: {
    sw: 'Duka lako limesimamishwa',
    en: 'Your shop has been suspended',
    fr: 'Votre boutique est suspendue',
  },
  restored: {
    sw: 'Duka lako limerudishwa',
    en: 'Your shop is open again',
    fr: 'Votre boutique est rouverte',
  },
  transferred: {
    sw: 'Umekabidhiwa duka',
    en: 'A shop has been handed over to you',
    fr: 'Une boutique vous a été confiée',
  },
  removed: {
    sw: 'Duka lako limeondolewa',
    en: 'Your shop has been removed',
    fr: 'Votre boutique a été retirée',
  },
};

/** Names what an administrator has taken from somebody, and why. */
export const withReason = (what: Words | string, reason: string): Words => ({
  sw: `${sayIn('sw', what)}. Sababu: ${reason}`,
  en: `${sayIn('en', what)}. Reason: ${reason}`,
  fr: `${sayIn('fr', what)}. Motif : ${reason}`,
});

/**
 * Carries no `shopId`, unlike the notices from `note`: the reader no longer owns the shop.
 */
const handedOver = (name: string, reason: string): { title: Words; message: Words } => ({
  title: {
    sw: 'Duka lako lina mmiliki mpya',
    en: 'Your shop has a new owner',
    fr: 'Votre boutique a un nouveau propriétaire',
  },
  message: withReason(name, reason),
});

const hasShop = (name: string) => ({
  sw: `Mtumiaji huyu tayari ana duka: ${name}.`,
  en: `This user already has a shop: ${name}.`,
  fr: `Cet utilisateur a déjà une boutique : ${name}.`,
});
const NO_USER = {
  sw: 'Hakuna mtumiaji mwenye User ID hiyo.',
  en: 'No user has that User ID.',
  fr: 'Aucun utilisateur n’a cet identifiant.',
};
/**
 * Takes the minimum from the constant that `reasonIn` checks, so text and rule change together.
 */
const SAY_WHY = {
  sw: `Andika sababu (angalau herufi ${SHORTEST_REASON.shopsAndProducts}).`,
  en: `Enter a reason (at least ${SHORTEST_REASON.shopsAndProducts} characters).`,
  fr: `Indiquez un motif (au moins ${SHORTEST_REASON.shopsAndProducts} caractères).`,
};
