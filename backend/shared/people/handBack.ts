import type { PreloginSupportCase } from '@/api/support';
import { NAMELESS } from '@/rules/accounts';
import { isTransactionBuyer } from '@/rules/transactions';
import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { forgetOtherPayoutProfile } from '../money/payoutProfiles';
import { endApprovals, latestMoveFrom } from '../supportRecords';
import { transactionsOf } from '../transactions/transactionRecords';
import { accountByPhone, accountsOf, identityNumbersOf, ownMatter, secondaryPhonesOf } from './accounts';
import { credentialsOf, saveCredentials, setPin } from './credentials';
import { bindDevice, releaseDevices } from './devices';
import { registrationsOf } from './fieldRegistrations';
import { isRootOwner } from './rootOwner';

const DAY_MS = 24 * 3600_000;
/** So long after a way in that others had opened was used, it may have been they, and the owner still to come. */
const HANDED_OVER_MS = 7 * DAY_MS;
/** So long the number that an account was moved off is its owner's alone. */
const KEPT_FOR_OWNER_MS = 30 * DAY_MS;

/**
 * Why this administrator may not give the account back, if anything. An administrator's account carries rights: whoever
 * could open it would have them, too.
 */
export function whyNotGiveBack(service: Service, admin: Account, account: Account): Refusal | undefined {
  if (isRootOwner(service, account)) return new Refusal(403, 'ROOT_OWNER_PROTECTED', ROOT_OWNER);
  // Else a panel that was left open would be enough to take its owner's account for good.
  if (account.id === admin.id) return ownMatter();
  if (account.adminRole && admin.adminRole !== 'super_admin') {
    return new Refusal(403, 'ADMIN_PERMISSION_DENIED', SUPER_ADMIN_ONLY);
  }
  return undefined;
}

/** Refuses a new number for the account if it opens another one. */
export function requireFreeNumber(service: Service, account: Account, phone: string): void {
  const holder = accountByPhone(service, phone);
  if (holder && holder.id !== account.id) throw new Refusal(409, 'PHONE_IN_USE', NUMBER_TAKEN);
  refuseMovedNumber(service, phone, account.id);
}

/**
 * The account that was last moved off a number which no other account has now. Its owner may have had no part in that,
 * and still hold the number.
 */
export function accountMovedFrom(service: Service, phone: string): Account | undefined {
  const account = accountsOf(service.store).get(latestMoveFrom(service, phone)?.accountId ?? '');
  const holder = accountByPhone(service, phone) ?? account;
  // Whoever took the account may keep the number as its second one.
  return account?.deleted || account?.phone === phone || holder !== account ? undefined : account;
}

/** Whoever has moved an account must not keep its owner out by taking the number for another one. */
export function refuseMovedNumber(service: Service, phone: string, accountId?: string): void {
  const moved = accountMovedFrom(service, phone);
  if (!moved || moved.id === accountId) return;
  const keptUntil = Date.parse(latestMoveFrom(service, phone)?.completedAt ?? '') + KEPT_FOR_OWNER_MS;
  const days = Math.ceil((keptUntil - service.clock.now()) / DAY_MS);
  if (days > 0) throw new Refusal(409, 'NUMBER_MOVED', movedLately(days));
}

/** From now on this number opens the account and no other does: those of before are in other hands. */
export function moveToNumber({ store }: Service, accountId: string, phone: string): void {
  accountsOf(store).patch(accountId, { phone });
  const secondPhones = secondaryPhonesOf(store);
  for (const { id } of secondPhones.filter((one) => one.accountId === accountId)) secondPhones.remove(id);
}

/** By what an administrator tells the account's owner from somebody who only has the ticket's number now. */
export function ownerMarksOf(
  service: Service,
  account: Account,
  { phone, newPhone }: PreloginSupportCase,
): NonNullable<PreloginSupportCase['claimedAccount']> {
  const identity = identityNumbersOf(service.store).find(({ accountId }) => accountId === account.id);
  const move = account.phone === phone ? undefined : latestMoveFrom(service, phone);
  const movedAt = move?.accountId === account.id ? move.completedAt : undefined;
  // Only what the owner paid for: everybody can offer them something, or buy from them, and then speak of it. Since the
  // account was moved, it may have been somebody else who paid.
  const [latest] = transactionsOf(service)
    .filter(
      (deal) =>
        Boolean(deal.paymentConfirmedAt) &&
        isTransactionBuyer(deal, account) &&
        !(movedAt && deal.createdAt > movedAt),
    )
    .sort((one, other) => other.createdAt.localeCompare(one.createdAt));
  const registration = registrationsOf(service).get(account.id);
  const agent = registration && accountsOf(service.store).get(registration.agentId);
  return {
    name: account.fullName || NAMELESS,
    businessName: account.businessName,
    lastActivityAt: service.identities.lastActivityOf(account.id),
    identityEnding: identity?.id.slice('TZ:'.length).slice(-4),
    lastDeal: latest && { product: latest.product, createdAt: latest.createdAt },
    registered: registration && { by: agent?.fullName || NAMELESS, createdAt: registration.createdAt },
    movedAt,
    // Whole, to be called: it may be the owner who has moved the account there.
    movesFrom: movedAt && account.phone !== newPhone ? account.phone : undefined,
  };
}

/**
 * Somebody chooses the account's PIN on this phone, and nobody else is in it any more. `isFirst` where others had opened
 * the way in: whoever comes after that, on another phone, may be the owner, and chooses a PIN as well.
 */
export function takeOver(
  service: Service,
  account: Account,
  pin: string,
  { deviceId, sid, isFirst }: { deviceId: string; sid?: string; isFirst: boolean },
): void {
  const { onlyDeviceId, handedOver } = credentialsOf(service, account.id);
  const { until, chosenOn } =
    handedOver && !isFirst ? handedOver : { until: service.clock.iso(HANDED_OVER_MS), chosenOn: [] };
  setPin(service, account.id, pin);
  shutOutOthers(service, account.id, sid);
  saveCredentials(service, {
    ...credentialsOf(service, account.id),
    handedOver: { until, chosenOn: [...chosenOn, deviceId] },
    onlyDeviceId: onlyDeviceId && deviceId,
  });
  bindDevice(service, account, deviceId);
}

/**
 * The account is its owner's again: whoever was in it before sees, hears and is paid nothing any more, and whoever
 * else has claimed it must ask anew.
 */
export function shutOutOthers(service: Service, accountId: string, exceptSid?: string): void {
  service.identities.endSessions(accountId, exceptSid);
  service.push.unregisterAll(accountId);
  releaseDevices(service, accountId);
  forgetOtherPayoutProfile(service, accountId);
  endApprovals(service, accountId);
}

const NUMBER_TAKEN = {
  sw: 'Namba mpya tayari ina akaunti nyingine. Ifutwe kwanza, au ombi liandikwe tena kwa namba nyingine mpya.',
  en: 'The new number already has another account. Delete that account first, or write again with another new number.',
  fr: 'Le nouveau numéro a déjà un autre compte. Supprimez d’abord ce compte, ou réécrivez avec un autre nouveau numéro.',
};
const movedLately = (days: number) => ({
  sw: `Akaunti ya namba hii imehamia kwenye namba nyingine karibuni. Kama ni yako, andika kwa support. Kama si yako, jaribu tena baada ya siku ${days}.`,
  en: `The account of this number was moved to another number lately. If it is yours, write to support. If not, try again in ${days} days.`,
  fr: `Le compte de ce numéro est passé récemment à un autre numéro. S’il est à vous, écrivez au support. Sinon, réessayez dans ${days} jours.`,
});
const ROOT_OWNER = {
  sw: 'Akaunti ya Root Owner hairudishwi kwa ticket. PIN yake ikifungwa, anaingia kwa password ya Admin Panel.',
  en: 'The Root Owner’s account is not given back by a ticket. With a locked PIN, its owner signs in with the Admin Panel password.',
  fr: 'Le compte du Root Owner n’est pas rendu par un ticket. Si son PIN est bloqué, son propriétaire se connecte avec le mot de passe du panneau d’administration.',
};
const SUPER_ADMIN_ONLY = {
  sw: 'Akaunti ya admin inarudishwa na Super Admin pekee.',
  en: 'Only a Super Admin can give back an administrator’s account.',
  fr: 'Seul un super administrateur peut rendre le compte d’un administrateur.',
};
