import type { PreloginSupportCase } from '@/api/support';
import { normalizeUser } from '@/rules/accounts';
import { isTransactionParticipant } from '@/rules/transactions';
import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { forgetOtherPayoutProfile } from '../money/payoutProfiles';
import { endApprovals } from '../supportRecords';
import { transactionsOf } from '../transactions/transactionRecords';
import { identityNumbersOf, ownMatter } from './accounts';
import { credentialsOf, saveCredentials, setPin } from './credentials';
import { bindDevice, releaseDevices } from './devices';
import { isRootOwner } from './rootOwner';

/** So long after a way in that others had opened was used, it may have been they, and the owner still to come. */
const HANDED_OVER_MS = 7 * 24 * 3600_000;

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

/** By what an administrator tells the account's owner from somebody who only has its number now. */
export function ownerMarksOf(
  service: Service,
  account: Account,
): NonNullable<PreloginSupportCase['claimedAccount']> {
  const identity = identityNumbersOf(service.store).find(({ accountId }) => accountId === account.id);
  // Not one that nobody has paid for: everybody can offer the owner something, and then speak of it.
  const [latest] = transactionsOf(service)
    .filter((deal) => Boolean(deal.paymentConfirmedAt) && isTransactionParticipant(deal, account))
    .sort((one, other) => other.createdAt.localeCompare(one.createdAt));
  return {
    name: normalizeUser(account).fullName,
    lastActivityAt: service.identities.lastActivityOf(account.id),
    ...(identity
      ? { identityEnding: identity.id.slice('TZ:'.length).slice(-4) }
      : latest && { lastDeal: { product: latest.product, createdAt: latest.createdAt } }),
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
