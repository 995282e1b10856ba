import { randomUUID } from 'node:crypto';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { accountsOf } from '../people/accounts';
import { referralCodesOf, referralsOf, standingOf } from '../people/referrals';
import { controlsOf } from '../settingsRecords';
import { eventsOf, type TransactionRecord } from '../transactions/transactionRecords';
import { balanceOf, processingWithdrawals, sumOf, withdrawalsBy, withdrawalStanding } from './balances';

/** What a partner earned with one person or business whom they brought. */
export type Commission = StoredRecord & {
  partnerId: string;
  sourceProduct: 'VUMARO_MVP' | 'VUMARO_BUSINESS';
  businessName?: string;
  commissionMonth?: number;
  rateBps: number;
  amount: number;
  /** "recovery_required" was taken back after it had been paid out, in part at least. */
  status: 'pending' | 'available' | 'paid' | 'reversed' | 'recovery_required';
  withdrawn?: number;
  /** Why an administrator took it back. */
  reason?: string;
  /** The deal that it comes from; none where a business pays. */
  transactionId?: string;
  createdAt: string;
};

/** Of what Vumaro earns with a deal, for each of its parties whom the partner brought. */
const DEAL_RATE_BPS = 1000;
/** How long a commission waits, for the case that its deal is undone. */
const PENDING_MS = 7 * 24 * 3600_000;

/** A deal is completed: whoever brought its buyer or its seller gets a share of Vumaro's fees. */
export function earnCommissions(service: Service, deal: TransactionRecord): void {
  const { id, buyerId, sellerId, total, amount, sellerPayoutFee = 0 } = deal;
  const share = Math.floor(((total - amount + sellerPayoutFee) * DEAL_RATE_BPS) / 10_000);
  if (!share || !controlsOf(service.store).partnerProgramEnabled) return;
  // After a dispute a deal is completed again, which earns nothing anew.
  if (eventsOf(service).find(({ transactionId, from }) => transactionId === id && from === 'completed'))
    return;
  for (const personId of [buyerId, sellerId]) {
    const partnerId = partnerOf(service, personId);
    if (!partnerId) continue;
    const commission = commissionsIn(service).put({
      id: randomUUID(),
      partnerId,
      sourceProduct: 'VUMARO_MVP',
      rateBps: DEAL_RATE_BPS,
      amount: share,
      status: 'pending',
      transactionId: id,
      createdAt: service.clock.iso(),
    });
    endPendingInTime(service, commission);
  }
}

/** By whose code somebody came, if that partner still earns. */
function partnerOf(service: Service, personId: string): string | undefined {
  const { code = '' } = referralsOf(service.store).get(personId) ?? {};
  const partner = accountsOf(service.store).get(referralCodesOf(service.store).get(code)?.accountId ?? '');
  if (!partner || partner.deleted) return undefined;
  const { status, commissionEligible } = standingOf(service, partner.id);
  return status === 'active' && commissionEligible ? partner.id : undefined;
}

export function endPendingInTime(service: Service, { id, status, createdAt }: Commission): void {
  if (status !== 'pending') return;
  const left = Date.parse(createdAt) + PENDING_MS - service.clock.now();
  service.clock.after(left, `commission/${id}`, () => {
    if (commissionsIn(service).get(id)?.status === 'pending')
      commissionsIn(service).patch(id, { status: 'available' });
  });
}

/** The buyer got all the money back, Vumaro's fees too. What the partner is withdrawing right now stays theirs. */
export function reverseCommissionsOf(service: Service, dealId: string): void {
  for (const commission of commissionsIn(service).filter(({ transactionId }) => transactionId === dealId))
    reverseCommission(service, commission);
}

/**
 * Takes a commission off the partner's balance, also after it was paid out: the next ones make up for it. Gives false,
 * and does nothing, while a withdrawal counts on it.
 */
export function reverseCommission(service: Service, commission: Commission, reason?: string): boolean {
  // Whoever asks again did not hear the answer.
  if (!isEarned(commission)) return true;
  const { id, partnerId, amount, status, withdrawn = 0 } = commission;
  const underWay = processingWithdrawals(withdrawalsBy(service, 'partner', partnerId));
  const reserved = status === 'available' && amount - withdrawn > balanceOf(service, 'partner', partnerId);
  if (underWay && reserved) return false;
  commissionsIn(service).patch(id, { status: withdrawn ? 'recovery_required' : 'reversed', reason });
  return true;
}

/** A partner's share of the overview of all earnings; null for whoever has never been one. */
export function partnerStream(service: Service, partnerId: string) {
  if (!referralCodesOf(service.store).find(({ accountId }) => accountId === partnerId)) return null;
  return {
    stream: 'partner' as const,
    state: 'ready',
    summary: {
      pendingEarnings:
        sumOf(commissionsOf(service, partnerId, 'pending'), amountOf) +
        processingWithdrawals(withdrawalsBy(service, 'partner', partnerId)),
      availableEarnings: balanceOf(service, 'partner', partnerId),
    },
    withdrawal: { minimumWithdrawal: withdrawalStanding(service, 'partner', partnerId).minimumWithdrawal },
    detailAvailable: true,
  };
}

export const commissionsIn = ({ store }: Service) => store.collection<Commission>('partner_commissions');

/** One partner's, the newest first. */
export const commissionsOf = (service: Service, partnerId: string, status?: Commission['status']) =>
  commissionsIn(service)
    .filter((one) => one.partnerId === partnerId && (!status || one.status === status))
    .sort((one, other) => other.createdAt.localeCompare(one.createdAt));

/** Was not taken back. */
export const isEarned = ({ status }: Commission) => status !== 'reversed' && status !== 'recovery_required';

export const amountOf = ({ amount }: Commission) => amount;
