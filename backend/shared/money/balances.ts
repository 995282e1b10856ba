/*
 * Works out what sellers, agents and partners can withdraw, and takes a withdrawal from request to
 * payout. The balance is not stored: it is computed from the person's credits, less what is owed
 * back and what is under way. A withdrawal therefore lowers it just by existing, and gives the
 * money back by ending unpaid. Small sums go straight to pay, larger ones wait for
 * approveWithdrawal. Once the transfer reports "paid", useUp books the amount on the credits, and
 * from then on these carry it instead of the withdrawal.
 */
import { randomUUID } from 'node:crypto';
import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import type { Words } from '../../core/words';
import { transactionsOf } from '../transactions/transactionRecords';
import { notifyPayee } from './payoutProfiles';
import {
  payoutObstacle,
  payoutTermsOf,
  transfer,
  type PayoutObstacle,
  type PayoutSide,
  type PayoutTerms,
} from './payoutTransfers';
import { sellerEarningsOf } from './sellerEarnings';
import { withdrawalNotice } from './withdrawalNotices';

/** Money that a person has asked for. What is neither paid nor given back has left their balance. */
export type Withdrawal = StoredRecord & {
  side: PayoutSide;
  personId: string;
  /**
   * What leaves the balance and is later taken from the credits; netPayoutAmount is what is sent.
   * They start out equal.
   */
  requestedAmount: number;
  netPayoutAmount: number;
  /** "requested" waits for administrators. */
  status: 'requested' | 'processing' | 'held' | 'paid' | 'failed' | 'reversed' | 'rejected';
  approvalTier: string;
  /**
   * Fixed when the withdrawal is made, so later changes to the tiers do not touch it.
   */
  requiredApprovals: number;
  /**
   * Ids of the administrators, each at most once, because the length is compared with
   * requiredApprovals.
   */
  approvedBy: string[];
  reason?: string;
  providerReference?: string;
  requestedAt: string;
  updatedAt: string;
  paidAt?: string;
};

/** Something earned that is withdrawn together with others: a sale, a delivery or a commission. */
type Credit = StoredRecord & {
  /**
   * Only "available" credits can be withdrawn; "recovery_required" ones count against the person
   * with what was already taken from them.
   */
  status: string;
  createdAt: string;
  updatedAt?: string;
  /** How much of it earlier withdrawals have taken. */
  withdrawn?: number;
  paidAt?: string;
  providerReference?: string;
};

/**
 * The three kinds of earnings name their owner and net amount differently. This table lets the
 * same code read them all.
 */
const CREDITS = {
  seller: { collection: 'seller_earnings', owner: 'sellerId', net: 'netSellerAmount' },
  agent: { collection: 'agent_earnings', owner: 'agentId', net: 'netAgentAmount' },
  partner: { collection: 'partner_commissions', owner: 'partnerId', net: 'amount' },
} as const;

/** Larger sums take more eyes. */
const APPROVAL_TIERS = [
  { approvalTier: 'standard', below: 100_000, requiredApprovals: 0 },
  { approvalTier: 'elevated', below: 500_000, requiredApprovals: 1 },
  { approvalTier: 'high', below: Infinity, requiredApprovals: 2 },
];

export const withdrawalsOf = ({ store }: Service) => store.collection<Withdrawal>('withdrawals');

/** A person's withdrawals on one side, the newest first. */
export const withdrawalsBy = (service: Service, side: PayoutSide, personId: string) =>
  withdrawalsOf(service)
    .filter((one) => one.side === side && one.personId === personId)
    .sort((one, other) => other.requestedAt.localeCompare(one.requestedAt));

/**
 * Money that has left the balance but is not booked on the credits yet. "paid" must stay out,
 * since useUp has already added it to their withdrawn amounts and it would count twice. "failed",
 * "reversed" and "rejected" stay out so that the money is back at once.
 */
const IN_PROGRESS = ['requested', 'processing', 'held'];

export const sumOf = <T>(list: readonly T[], amountOf: (one: T) => number) =>
  list.reduce((sum, one) => sum + amountOf(one), 0);

export const processingWithdrawals = (withdrawals: readonly Withdrawal[]) =>
  sumOf(
    withdrawals.filter(({ status }) => IN_PROGRESS.includes(status)),
    (one) => one.requestedAmount,
  );

/** What a person may withdraw now; below nothing when more was taken back than they still had here. */
export function balanceOf(service: Service, side: PayoutSide, personId: string): number {
  // For example, credits with 50,000 and 40,000 left, 20,000 owed from a recovered one and 30,000
  // under way give 90,000 - 20,000 - 30,000 = 40,000.
  const earned = sumOf(availableCredits(service, side, personId), ({ left }) => left);
  // A credit to be recovered no longer adds to what is earned, but what was withdrawn from it has
  // to come out of the others.
  const owed = sumOf(
    creditsOf(service, side, personId, 'recovery_required'),
    ({ withdrawn = 0 }) => withdrawn,
  );
  return earned - owed - processingWithdrawals(withdrawalsBy(service, side, personId));
}

/** Whether a person may withdraw now, and what stands in the way. */
export function withdrawalStanding(service: Service, side: PayoutSide, personId: string) {
  const terms = payoutTermsOf(service.store, side, personId);
  const { payoutsEnabled, minimumWithdrawal } = terms;
  // At least 1 is required, so that an empty balance is not eligible where the minimum is 0.
  const short = balanceOf(service, side, personId) < Math.max(1, minimumWithdrawal);
  // Closed payouts are named before a low balance, because more earnings would not help there.
  const blockedReason = closedBy(terms) ?? (short ? 'BELOW_MINIMUM' : undefined);
  return { eligible: !blockedReason, minimumWithdrawal, blockedReason, payoutsEnabled };
}

/**
 * The first reason that applies is given. Each code is also a key of REFUSALS, where
 * requestWithdrawal looks up the words.
 */
function closedBy({ mode, payoutsEnabled, withdrawalsEnabled }: PayoutTerms) {
  if (mode !== 'manual') return 'AUTOMATIC_PAYOUTS';
  if (!payoutsEnabled) return 'PAYOUTS_PAUSED';
  return withdrawalsEnabled ? undefined : 'WITHDRAWALS_DISABLED';
}

export function requestWithdrawal(
  service: Service,
  side: PayoutSide,
  person: Account,
  amount: number,
  approvals?: number,
): Withdrawal {
  const terms = payoutTermsOf(service.store, side, person.id);
  const closed = closedBy(terms);
  if (closed) throw new Refusal(409, closed, REFUSALS[closed]);
  if (amount < terms.minimumWithdrawal) throw new Refusal(409, 'BELOW_MINIMUM', REFUSALS.BELOW_MINIMUM);
  // Requests that are still open are already out of this balance, so the same money cannot be
  // asked for twice.
  if (amount > balanceOf(service, side, person.id))
    throw new Refusal(409, 'INSUFFICIENT_BALANCE', REFUSALS.INSUFFICIENT_BALANCE);
  // The terms above say nothing about a missing payout profile; this does.
  refuseObstacle(payoutObstacle(service, side, person.id), REFUSALS);
  return withdraw(service, side, person.id, amount, approvals);
}

function withdraw(
  service: Service,
  side: PayoutSide,
  personId: string,
  amount: number,
  approvals?: number,
): Withdrawal {
  // The limits are exclusive and the first match wins, so the tiers must stay in rising order:
  // 99,999 is standard, 100,000 is elevated, and 500,000 is high and needs two approvals.
  const tier = APPROVAL_TIERS.find(({ below }) => amount < below) ?? APPROVAL_TIERS[0]!;
  // A number that is passed in goes before the tier's, even 0, but the tier's name is stored all
  // the same.
  const requiredApprovals = approvals ?? tier.requiredApprovals;
  const now = service.clock.iso();
  // Stored before paying, because pay finds the withdrawal by its id.
  const { id } = withdrawalsOf(service).put({
    id: `WD${randomUUID().slice(0, 8).toUpperCase()}`,
    side,
    personId,
    requestedAmount: amount,
    netPayoutAmount: amount,
    status: requiredApprovals ? 'requested' : 'processing',
    approvalTier: tier.approvalTier,
    requiredApprovals,
    approvedBy: [],
    requestedAt: now,
    updatedAt: now,
  });
  if (!requiredApprovals) pay(service, id);
  // Read again, as paying may have changed its status.
  return withdrawalOf(service, id);
}

/** Counts an administrator once; the last one that is needed starts the payout. */
export function approveWithdrawal(service: Service, id: string, { id: adminId }: Account): Withdrawal {
  const { side, personId, status, approvedBy, requiredApprovals } = withdrawalOf(service, id);
  if (personId === adminId) throw new Refusal(403, 'OWN_WITHDRAWAL', REFUSALS.OWN_WITHDRAWAL);
  // Whoever asks again did not hear the answer; of a rejection they have yet to hear.
  if (approvedBy.includes(adminId) && status !== 'rejected') return withdrawalOf(service, id);
  if (status !== 'requested') throw new Refusal(409, 'NOT_REQUESTED', REFUSALS.NOT_REQUESTED);
  const approvals = [...approvedBy, adminId];
  const enough = approvals.length >= requiredApprovals;
  // Checked before anything is written. If something is in the way, this last approval is not
  // counted and the same administrator can give it again later.
  if (enough) refuseObstacle(payoutObstacle(service, side, personId), TOLD_TO_ADMINISTRATORS);
  // The last approval and the new status go into one write, so no withdrawal has enough approvals
  // and still says "requested".
  change(service, id, { approvedBy: approvals, ...(enough && { status: 'processing' }) });
  if (enough) pay(service, id);
  return withdrawalOf(service, id);
}

/** Gives the amount back to the balance. */
export function rejectWithdrawal(service: Service, id: string, reason: string): Withdrawal {
  const { status } = withdrawalOf(service, id);
  // A repeated rejection changes nothing: the first reason stays and no second notice goes out.
  if (status === 'rejected') return withdrawalOf(service, id);
  if (status !== 'requested') throw new Refusal(409, 'NOT_REQUESTED', REFUSALS.NOT_REQUESTED);
  // The new status alone returns the money, since balanceOf no longer counts this withdrawal.
  const rejected = change(service, id, { status: 'rejected', reason });
  tell(service, id, 'rejected');
  return rejected;
}

/** Pays what was started before the service stopped. */
export function resumeWithdrawals(service: Service): void {
  // Sales of earlier versions go on saying that their money is ready.
  for (const { id, payoutStatus } of transactionsOf(service).all())
    if (payoutStatus === 'available' && sellerEarningsOf(service).get(id)?.status === 'paid')
      noteInDeal(service, id);
  // Held ones are tried again, too; those still "requested" need administrators, not a restart.
  for (const { id, status } of withdrawalsOf(service).all())
    if (status === 'processing' || status === 'held') pay(service, id);
}

/**
 * Whoever is paid automatically has no form to withdraw with, so what they could withdraw is sent to them. What was
 * rejected stays until its owner has said anew where to be paid.
 */
export function payOutBalances(service: Service, withNewAccount?: string): void {
  // Partners are not paid out here.
  for (const side of ['seller', 'agent'] as const) {
    const { collection, owner } = CREDITS[side];
    // Only people with an available credit are looked at, each once however many credits they
    // have.
    const available = service.store
      .collection<Credit & Record<string, unknown>>(collection)
      .filter(({ status }) => status === 'available');
    for (const personId of new Set(available.map((credit) => String(credit[owner])))) {
      const automatic = payoutTermsOf(service.store, side, personId).mode !== 'manual';
      if (!automatic || payoutObstacle(service, side, personId)) continue;
      // The list has the newest first, so this is the latest withdrawal; an older rejection no
      // longer stops anything.
      const [last] = withdrawalsBy(service, side, personId);
      if (last?.status === 'rejected' && personId !== withNewAccount) continue;
      const balance = balanceOf(service, side, personId);
      // Goes past requestWithdrawal, which would refuse whoever is paid automatically. The tiers
      // still apply: a balance of 600,000 waits for two approvals. While that withdrawal is open
      // the balance is down by it, so another run does not send the money twice.
      if (balance > 0) withdraw(service, side, personId, balance);
    }
  }
}

function pay(service: Service, id: string): void {
  const { side, personId, netPayoutAmount } = withdrawalOf(service, id);
  const order = { side, personId, subjectId: id, amount: netPayoutAmount };
  // The outcome becomes the withdrawal's status as it is. "held" is not an end, so nobody is told
  // of it.
  transfer(service, order, (end, providerReference, destination) => {
    const paid = end === 'paid';
    change(service, id, { status: end, ...(paid && { paidAt: service.clock.iso(), providerReference }) });
    // Read again, because useUp copies the providerReference that was stored just above onto the
    // credits.
    if (paid) useUp(service, withdrawalOf(service, id));
    if (end !== 'held') tell(service, id, paid ? 'paid' : 'failed', destination);
  });
}

/**
 * The notice leads to the earnings of sellers and agents. A partner's leads to the payout details if those may be wrong,
 * else to the person's own information, where the way to the partners' page begins.
 */
function tell(service: Service, id: string, end: 'paid' | 'failed' | 'rejected', destination?: Words): void {
  const { side, personId, requestedAmount } = withdrawalOf(service, id);
  const automatic = payoutTermsOf(service.store, side, personId).mode !== 'manual';
  // Whoever is paid automatically did not ask for the money, so a failure or rejection has its own
  // words for them.
  const told = end !== 'paid' && automatic ? 'returnedAutomatic' : end;
  const notice = withdrawalNotice(told, requestedAmount);
  const partnerType = end === 'failed' ? 'payout_profile_changed' : 'system';
  const type = side === 'partner' ? partnerType : notice.type;
  notifyPayee(service, personId, { ...notice, type }, destination);
}

/** A paid withdrawal takes from the oldest earnings first; one that is used up counts as paid. */
function useUp(service: Service, { side, personId, requestedAmount, providerReference }: Withdrawal): void {
  // Taking 50,000 from credits with 30,000 and 40,000 left uses up the first, which becomes
  // "paid". The second gets 20,000 added to withdrawn and stays "available" with 20,000 left.
  let rest = requestedAmount;
  const now = service.clock.iso();
  const credits = service.store.collection<Credit>(CREDITS[side].collection);
  for (const { id, withdrawn, left } of availableCredits(service, side, personId)) {
    if (!rest) return;
    // Nothing, where the commission took all of a small fare.
    const taken = Math.min(left, rest);
    rest -= taken;
    // withdrawn grows by what is taken now, on top of what earlier withdrawals took.
    credits.patch(id, {
      withdrawn: withdrawn + taken,
      ...(taken === left && { status: 'paid', paidAt: now, updatedAt: now, providerReference }),
    });
    // A seller's earning has the same id as its sale, so that id finds the sale. Other sides have
    // no such note.
    if (side === 'seller' && taken === left) noteInDeal(service, id);
  }
}

/** Who looks at the sale reads there, too, that its money has left. Nothing has happened to the sale itself. */
const noteInDeal = (service: Service, id: string) =>
  transactionsOf(service).patch(id, { payoutStatus: 'paid' });

function creditsOf(service: Service, side: PayoutSide, personId: string, status: string) {
  const { collection, owner } = CREDITS[side];
  return service.store
    .collection<Credit & Record<string, unknown>>(collection)
    .filter((credit) => credit[owner] === personId && credit.status === status);
}

/**
 * The oldest come first, which useUp relies on; the dates are compared as text. left is the net
 * amount less what earlier withdrawals took, so a credit of 40,000 with 15,000 withdrawn has
 * 25,000.
 */
function availableCredits(service: Service, side: PayoutSide, personId: string) {
  const { net } = CREDITS[side];
  return creditsOf(service, side, personId, 'available')
    .sort((one, other) => one.createdAt.localeCompare(other.createdAt))
    .map((credit) => {
      const withdrawn = credit.withdrawn ?? 0;
      return { id: credit.id, withdrawn, left: Number(credit[net]) - withdrawn };
    });
}

/**
 * Throws instead of returning nothing, so callers can read the fields right away.
 */
function withdrawalOf(service: Service, id: string): Withdrawal {
  const withdrawal = withdrawalsOf(service).get(id);
  if (!withdrawal) throw new Refusal(404, 'WITHDRAWAL_NOT_FOUND', REFUSALS.NO_WITHDRAWAL);
  return withdrawal;
}

/**
 * Stamps updatedAt itself, after the given fields, so callers need not pass it.
 */
const change = (service: Service, id: string, fields: Partial<Withdrawal>) =>
  withdrawalsOf(service).patch(id, { ...fields, updatedAt: service.clock.iso() });

/**
 * The caller picks the wording: one for the person who withdraws, one for the administrator who
 * approves. An obstacle other than "payouts" is told as missing payout details.
 */
function refuseObstacle(
  obstacle: PayoutObstacle | undefined,
  words: Record<'PAYOUTS_PAUSED' | 'PROFILE_MISSING', Words>,
): void {
  if (obstacle === 'payouts') throw new Refusal(409, 'PAYOUTS_PAUSED', words.PAYOUTS_PAUSED);
  if (obstacle) throw new Refusal(409, 'PAYOUT_PROFILE_MISSING', words.PROFILE_MISSING);
}

const REFUSALS = {
  AUTOMATIC_PAYOUTS: {
    sw: 'Malipo yako hutumwa yenyewe; hakuna cha kutoa.',
    en: 'You are paid automatically; there is nothing to withdraw.',
    fr: 'Vous êtes payé automatiquement ; il n’y a rien à retirer.',
  },
  PAYOUTS_PAUSED: {
    sw: 'Malipo yamesimamishwa kwa muda. Pesa yako iko salama; jaribu tena baadaye.',
    en: 'Payouts are paused for now. Your money is safe; try again later.',
    fr: 'Les versements sont suspendus. Votre argent est en sécurité ; réessayez plus tard.',
  },
  WITHDRAWALS_DISABLED: {
    sw: 'Huduma ya kutoa pesa haijawashwa.',
    en: 'Withdrawals are switched off.',
    fr: 'Les retraits sont désactivés.',
  },
  BELOW_MINIMUM: {
    sw: 'Kiasi hiki ni chini ya kiwango cha chini cha kutoa.',
    en: 'This amount is below the smallest withdrawal.',
    fr: 'Ce montant est inférieur au retrait minimum.',
  },
  INSUFFICIENT_BALANCE: {
    sw: 'Kiasi hiki ni kikubwa kuliko salio lako.',
    en: 'This amount is more than your balance.',
    fr: 'Ce montant dépasse votre solde.',
  },
  PROFILE_MISSING: {
    sw: 'Weka kwanza njia ya kupokea malipo: TAARIFA ZANGU › TAARIFA ZA KUPOKELEA MALIPO.',
    en: 'First say where to be paid: MY INFORMATION › PAYMENT RECEIVING DETAILS.',
    fr: 'Indiquez d’abord où vous payer : MES INFORMATIONS › COORDONNÉES DE RÉCEPTION DES PAIEMENTS.',
  },
  OWN_WITHDRAWAL: {
    sw: 'Huwezi kuidhinisha ombi lako mwenyewe.',
    en: 'You cannot approve your own request.',
    fr: 'Vous ne pouvez pas approuver votre propre demande.',
  },
  NOT_REQUESTED: {
    sw: 'Ombi hili limeshaamuliwa.',
    en: 'This request has been decided already.',
    fr: 'Cette demande a déjà été traitée.',
  },
  NO_WITHDRAWAL: {
    sw: 'Ombi la kutoa pesa halijapatikana.',
    en: 'The withdrawal was not found.',
    fr: 'Le retrait est introuvable.',
  },
} as const;

/**
 * Has the same keys as the entries in REFUSALS that refuseObstacle reads, but speaks of the person
 * instead of to them.
 */
const TOLD_TO_ADMINISTRATORS = {
  PAYOUTS_PAUSED: {
    sw: 'Payout zimezimwa kwa mtu huyu. Ziwashe kwanza, kisha idhinisha tena.',
    en: 'Payouts are switched off for this person. Switch them on first, then approve again.',
    fr: 'Les versements sont désactivés pour cette personne. Réactivez-les d’abord, puis approuvez à nouveau.',
  },
  PROFILE_MISSING: {
    sw: 'Mtu huyu bado hajaweka njia ya kupokea malipo. Mwombe aiweke, kisha idhinisha tena.',
    en: 'This person has not added payout details yet. Ask them to, then approve again.',
    fr: 'Cette personne n’a pas encore ajouté ses coordonnées de versement. Demandez-le-lui, puis approuvez à nouveau.',
  },
};
