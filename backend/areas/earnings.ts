/*
 * Serves earnings and withdrawals for two sides, sellers and agents, with one set of handlers that
 * takes the side as a parameter. Records run from recordsBy, which merges and sorts them, through
 * earnedBy, which settles on one net amount, into summaryOf; the detailed screen and the short
 * stream both draw their totals from there. Withdrawals belong to the shared money code: the
 * handlers find one, check its side, call the shared step and write an audit line if something
 * changed. A listener on the store tries waiting payouts again when a payout account or the terms
 * change.
 */
import type { SellerEarningsOverview } from '@/api/earnings';
import { moneyOfDeal } from '@/rules/transactionStatus';
import { choice, number, text } from '../core/body';
import { requireKey, requireSameWish } from '../core/once';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { say } from '../core/words';
import {
  agentEarningsOf,
  payWaitingAgents,
  releaseAgentEarning,
  resumeAgentPayouts,
  waitsForDecision,
} from '../shared/money/agentEarnings';
import {
  approveWithdrawal,
  balanceOf,
  payOutBalances,
  processingWithdrawals,
  rejectWithdrawal,
  requestWithdrawal,
  resumeWithdrawals,
  sumOf,
  withdrawalsBy,
  withdrawalsOf,
  withdrawalStanding,
  type Withdrawal,
} from '../shared/money/balances';
import { booksOf } from '../shared/money/books';
import { partnerStream } from '../shared/money/commissions';
import { auditPayouts, payoutAuditsOf } from '../shared/money/payoutAudit';
import { WHY_NOT_SENT } from '../shared/money/payoutObstacles';
import {
  payoutTermsOf,
  transfersOf,
  transferWithProvider,
  type PayoutSide,
} from '../shared/money/payoutTransfers';
import { accountsOf, refuseOwnMatter } from '../shared/people/accounts';
import { proceedsOf, sellerEarningsOf, type SellerEarning } from '../shared/money/sellerEarnings';
import { agentPayoutsOf, sellerPayoutsOf } from '../shared/settingsRecords';
import { transactionsOf, type TransactionRecord } from '../shared/transactions/transactionRecords';

/**
 * Paths such as /seller-earnings and field names such as sellerId are built from this word, so a
 * new side changes what clients see. Partners are left out because their stream comes ready-made
 * from the commissions.
 */
type Side = Exclude<PayoutSide, 'partner'>;

/** The desk shows the newest hundred; those of years would not get through a slow line. */
const MOST_ATTEMPTS = 1000;

/** What sellers and delivery agents earn and withdraw, and the desk that watches over it. */
export const earnings: Area = {
  resume(service) {
    resumeAgentPayouts(service);
    resumeWithdrawals(service);
  },

  install(service) {
    serveSide(service, 'seller');
    serveSide(service, 'agent');

    // One person can have several streams at once. A side without earnings or withdrawals is null,
    // so a client has to expect null next to filled streams.
    service.rest('GET', '/earnings/me', { access: 'user' }, ({ account }) => ({
      streams: {
        seller: streamOf(service, 'seller', account.id, true),
        // The agents' own screen exists for nobody else.
        agent: streamOf(service, 'agent', account.id, account.role === 'agent'),
        partner: partnerStream(service, account.id),
      },
    }));

    service.rest(
      'POST',
      '/agent-earnings/admin/earnings/:id/release',
      { access: 'admin', permission: 'payouts.authorise' },
      (call) => releaseHeld(service, call),
    );

    service.control('GET', '/books', () => booksOf(service));

    // Money that waited for an account or for other terms is tried again by the change itself, so
    // whoever saves a profile or a setting need not know about payouts.
    service.store.onChange(({ collection, id, before, after }) => {
      // Only a change of an existing record goes on from here. A new or removed one lacks one of
      // the two states, and the comparisons below need both.
      if (!before || !after) return;
      const [was, is] = [before, after] as Record<string, unknown>[];
      const ofPerson = collection === 'users';
      // For a user only the step from not configured to configured counts. Later edits of that
      // user, with the field true before and after, do not set off another round.
      const saved =
        collection === 'payout_profiles' || (ofPerson && !was?.payoutConfigured && is?.payoutConfigured);
      // A changed role counts as changed terms because payoutTermsOf is asked per person, and the
      // role may move somebody to other terms.
      const termsChanged =
        ['settings', 'activity_controls'].includes(collection) || (ofPerson && was?.role !== is?.role);
      if (!saved && !termsChanged) return;
      // The id is handed on as the person's for both collections, so a payout profile has to be
      // stored under the id of its owner. If only the terms changed, as when a role moves from
      // user to agent, nobody is named and both calls get undefined.
      const withNewAccount = saved ? id : undefined;
      payWaitingAgents(service, withNewAccount);
      payOutBalances(service, withNewAccount);
    });
  },
};

/**
 * Runs once for each side. The handlers keep the side from this call, so nothing in a request can
 * move it to the other side's records.
 */
function serveSide(service: Service, side: Side): void {
  const { rest } = service;
  const path = `/${side}-earnings` as const;

  rest('GET', `${path}/me`, { access: 'user' }, ({ account }) => {
    const { mode } = payoutTermsOf(service.store, side, account.id);
    const earned = earnedBy(service, side, account.id);
    const withdrawals = withdrawalsBy(service, side, account.id);
    // The name of the mode field depends on the side, sellerPayoutMode or agentPayoutMode.
    // TypeScript cannot follow a computed name, hence the cast; the earnings are cast to the
    // seller's type for both sides.
    return {
      controls: { [`${side}PayoutMode`]: mode } as SellerEarningsOverview['controls'],
      withdrawal: withdrawalStanding(service, side, account.id),
      summary: summaryOf(service, side, account.id, earned, withdrawals),
      earnings: earned as SellerEarningsOverview['earnings'],
      withdrawals: withdrawals.map(publicWithdrawal),
    };
  });

  rest('POST', `${path}/withdrawals`, { access: 'user' }, async (call) => {
    // Comes before the amount is read and before any money is touched: without a key, a repeated
    // request could not be told from a second withdrawal.
    requireKey(call);
    const requestedAmount = number(call.body, 'requestedAmount', { min: 1, whole: true });
    // The work is wrapped so that a repeat under the same key does not become a second request.
    // What comes back may therefore stem from an earlier call.
    const withdrawal = await service.once(call, () =>
      publicWithdrawal(requestWithdrawal(service, side, call.account, requestedAmount)),
    );
    // Compares the amount asked now with that of the withdrawal returned. If a key was first used
    // for 5000 and comes again with 7000, the two differ and the caller must not take the old
    // withdrawal for the new one.
    requireSameWish({ requestedAmount }, withdrawal);
    return withdrawal;
  });

  // Shows everybody's records of this side, so it needs payouts.view, while the steps that move
  // money need payouts.authorise. Attempts without a transactionId are left out of the payouts,
  // personId goes out as sellerId or agentId, and a failed or reversed attempt repeats its status
  // as its error.
  rest('GET', `${path}/admin`, { access: 'admin', permission: 'payouts.view' }, (call) => ({
    controls: side === 'seller' ? sellerPayoutsOf(service.store) : agentPayoutsOf(service.store),
    earnings: recordsBy(service, side).map((earning) => {
      // The reason is put into words for the caller here, not stored with the earning. An earning
      // without an obstacle goes out unchanged, without the field.
      const why = obstacleOf(service, earning);
      return why ? { ...earning, whyNotSent: say(call, WHY_NOT_SENT[why]) } : earning;
    }),
    withdrawals: withdrawalsOf(service)
      .filter((one) => one.side === side)
      .map((one) => ({ ...publicWithdrawal(one), ...contactOf(service, one.personId) })),
    payouts: transfersOf(service)
      .filter((one) => one.side === side && Boolean(one.transactionId))
      .slice(-MOST_ATTEMPTS)
      .map(({ personId, ...attempt }) => ({
        ...attempt,
        [`${side}Id`]: personId,
        ...(['failed', 'reversed'].includes(attempt.status) && { error: attempt.status }),
      })),
    auditLogs: payoutAuditsOf(service).filter((one) => one.side === side),
  }));

  const authorised = { access: 'admin', permission: 'payouts.authorise' } as const;

  rest('POST', `${path}/admin/withdrawals/:id/approve`, authorised, ({ account, params, body }) => {
    // How the person was reached is put in front of the note, so the audit line reads like
    // "PHONE_VERIFIED: " followed by what the administrator wrote.
    const method = choice(body, 'verificationMethod', ['PHONE_VERIFIED', 'TEXT_VERIFIED']);
    const note = `${method}: ${text(body, 'verificationNote', 500)}`;
    // Kept for the comparison below, which holds only while approveWithdrawal returns a new
    // record. If it added to this approvedBy list in place, both lengths would be equal and no
    // approval would reach the audit.
    const before = withdrawalOn(service, side, params.id);
    const withdrawal = approveWithdrawal(service, before.id, account);
    const { approvedBy, requiredApprovals, status } = withdrawal;
    // Going from 0 to 1 approvals is audited. A call that adds none, 1 before and 1 after, still
    // gets its answer but leaves no second line.
    if (approvedBy.length > before.approvedBy.length)
      auditPayouts(service, account, { side, action: 'withdrawal_approved', note });
    // releaseStarted only tells that the status has moved on from requested. With 1 of 2 approvals
    // and the status still requested it is false, and the client can show how many are missing.
    return { releaseStarted: status !== 'requested', approvalCount: approvedBy.length, requiredApprovals };
  });

  rest('POST', `${path}/admin/withdrawals/:id/reject`, authorised, ({ account, params, body }) => {
    const note = text(body, 'reason', 500);
    // Looked up by side first, so that an agent's withdrawal cannot be rejected through the
    // sellers' path. Its status also serves as the "before" of the audit check.
    const before = withdrawalOn(service, side, params.id);
    const rejected = rejectWithdrawal(service, before.id, note);
    // Only a change of status is audited; rejecting again what is already rejected adds no line.
    if (before.status !== rejected.status)
      auditPayouts(service, account, { side, action: 'withdrawal_rejected', note });
    return { withdrawal: publicWithdrawal(rejected) };
  });
}

/** The deal was refunded, but the agent did the work: the platform pays it. */
function releaseHeld(service: Service, { account, params, body }: Call<'admin'>) {
  const transactionId = text(body, 'transactionId', 80);
  const note = text(body, 'reason', 500);
  const earning = agentEarningsOf(service).get(params.id ?? '');
  // The id in the path and the transaction in the body must point to the same earning. An unknown
  // id gives undefined, which equals no text, so both mistakes end in the same 404 and the earning
  // surely exists below.
  if (earning?.transactionId !== transactionId) throw new Refusal(404, 'EARNING_NOT_FOUND', NO_EARNING);
  // Stands before the answer to a repeated call too, so no outcome is told or changed until the
  // administrator has been checked against the agent who gets the money.
  refuseOwnMatter(account, earning.agentId);
  // Whoever asks again did not hear the answer.
  if (earning.paidByPlatform) return { released: true };
  // Has to follow the check of paidByPlatform. An earning that was released is no longer waiting,
  // and a repeated call would get a 409 instead of the answer it missed.
  if (!waitsForDecision(service, earning)) throw new Refusal(409, 'NOT_HELD', NOT_HELD);
  releaseAgentEarning(service, earning.id, { paidByPlatform: true });
  // Written after the release, so a release that throws leaves no line claiming that money was let
  // go.
  auditPayouts(service, account, { side: 'agent', action: 'earning_released', transactionId, note });
  return { released: true };
}

/** What a held earning waits for, unless that is somebody's decision. */
function obstacleOf(service: Service, { id, status, waitsFor }: ReturnType<typeof recordsBy>[number]) {
  // A dispute is ended by somebody's decision, so no reason is given for it, nor for an earning
  // that is not held.
  if (status !== 'held' || waitsFor === 'dispute') return undefined;
  // A reason stored with the earning wins. Only without one are the transfers asked, and a held
  // earning with no transfer at the provider gets no reason at all.
  return waitsFor ?? (transferWithProvider(service, id) ? 'withProvider' : undefined);
}

type Earned = ReturnType<typeof earnedBy>[number];

/** One person's earnings with the sums of their receipts, the newest first. */
const earnedBy = (service: Service, side: Side, personId: string) =>
  recordsBy(service, side, personId).map((earning) => {
    // Agents' and sellers' records name their net amount differently. Which field is there tells
    // the two apart, and from here on both are read as beneficiaryExpectedAmount: a net of 9000
    // becomes 9000 expected, and also 9000 transferred once the status is paid.
    const net = 'netAgentAmount' in earning ? earning.netAgentAmount : earning.netSellerAmount;
    return {
      ...earning,
      otherAuthorizedDeductions: 0,
      beneficiaryExpectedAmount: net,
      ...(earning.status === 'paid' && { providerTransferAmount: net }),
    };
  });

/** One person's earnings, or everybody's, the newest first. */
function recordsBy(service: Service, side: Side, personId?: string) {
  // Without a personId the filter lets everything through, which is what the desk uses. Every
  // personal route therefore has to pass the id of its account.
  const stored =
    side === 'agent'
      ? agentEarningsOf(service).filter(({ agentId }) => !personId || agentId === personId)
      : salesOf(service, personId);
  // Sorts a copy, so the list it came from keeps its order. The times are compared as text, which
  // gives the newest first only while every createdAt is written in the same sortable form.
  return [...stored].sort((one, other) => other.createdAt.localeCompare(one.createdAt));
}

/**
 * The two added statuses are set by expectedSale for deals that have no earning record yet.
 */
type Sale = Omit<SellerEarning, 'status'> & { status: SellerEarning['status'] | 'pending' | 'cancelled' };

/** What was released is a record of its own; until then the deal itself says what its seller will earn. */
function salesOf(service: Service, sellerId?: string): Sale[] {
  // Released earnings are looked up by the id of their deal. That is what keeps a sale from
  // showing twice, once as a deal and once as an earning.
  const released = sellerEarningsOf(service);
  // A deal counts while its money is held, or when it was refunded, so that the seller still sees
  // what became of it. The others stay out until an earning is recorded.
  const deals = transactionsOf(service).filter(
    (deal) =>
      (!sellerId || deal.sellerId === sellerId) &&
      !released.get(deal.id) &&
      (moneyOfDeal(deal.status) === 'held' || deal.status === 'refunded'),
  );
  return [
    ...released.filter((earning) => !sellerId || earning.sellerId === sellerId),
    ...deals.map((deal) => expectedSale(service, deal)),
  ];
}

function expectedSale({ store }: Service, deal: TransactionRecord): Sale {
  const { status, createdAt, updatedAt } = deal;
  // The spread comes first, so the fields below it win. The payout mode is the one in force now
  // and can still change until release. The sale is dated by the confirmed payment, or by the
  // creation of the deal if there is none.
  return {
    ...proceedsOf(deal),
    payoutModeSnapshot: sellerPayoutsOf(store).sellerPayoutMode,
    status: status === 'refunded' ? 'cancelled' : 'pending',
    createdAt: String(deal.paymentConfirmedAt ?? createdAt),
    updatedAt: String(updatedAt ?? createdAt),
  };
}

/** Every shilling that a person has earned is in exactly one of the totals; what is not decided is in none. */
function summaryOf(
  service: Service,
  side: Side,
  personId: string,
  earned: readonly Earned[],
  withdrawals: readonly Withdrawal[],
) {
  // Sellers' records have no agentId and always pass. Only an agent's earning can be left out, as
  // long as it is open whether it will be paid at all.
  const sure = earned.filter((one) => !('agentId' in one && waitsForDecision(service, one)));
  // What was already withdrawn from an earning is taken off, because the withdrawals have totals
  // of their own. An earning of 10000 with 4000 withdrawn adds 6000 here.
  const total = (...statuses: string[]) =>
    sumOf(
      sure.filter(({ status }) => statuses.includes(status)),
      (one) => one.beneficiaryExpectedAmount - (one.withdrawn ?? 0),
    );
  // A status missing from these lists is counted nowhere, as with cancelled sales, so a new status
  // has to be added to one of them. The available sum is not added up from the earnings here but
  // asked of balanceOf.
  return {
    pendingEarnings: total('pending'),
    availableEarnings: balanceOf(service, side, personId),
    processingWithdrawals: processingWithdrawals(withdrawals),
    totalWithdrawn: sumOf(
      withdrawals.filter(({ status }) => status === 'paid'),
      (one) => one.netPayoutAmount,
    ),
    // What is held or has failed is still on its way to the person.
    payoutProcessing: total('payout_processing', 'held', 'failed', 'reversed'),
    totalPaid: total('paid'),
  };
}

function streamOf(service: Service, side: Side, personId: string, detailAvailable: boolean) {
  const earned = earnedBy(service, side, personId);
  const withdrawals = withdrawalsBy(service, side, personId);
  // An agent gets a stream even when it is empty, since the agents' screen exists from the start.
  // A seller without earnings and withdrawals gets null, although detailAvailable is true there as
  // well.
  if (!earned.length && !withdrawals.length && !(side === 'agent' && detailAvailable)) return null;
  const summary = summaryOf(service, side, personId, earned, withdrawals);
  // Renamed to leaving, because processingWithdrawals is also the name of the imported function.
  // The three sums are shown as one: 2000 pending, 3000 in processing and 1000 leaving appear as
  // 6000.
  const { pendingEarnings, payoutProcessing, processingWithdrawals: leaving, availableEarnings } = summary;
  const { mode, minimumWithdrawal } = payoutTermsOf(service.store, side, personId);
  return {
    stream: side,
    state: 'ready',
    // What is on its way has no figure of its own here: left out, the person would miss it.
    summary: { pendingEarnings: pendingEarnings + payoutProcessing + leaving, availableEarnings },
    // Whoever is paid without asking is paid any amount.
    withdrawal: { minimumWithdrawal: mode === 'manual' ? minimumWithdrawal : 0 },
    detailAvailable,
  };
}

function withdrawalOn(service: Service, side: Side, id = ''): Withdrawal {
  const withdrawal = withdrawalsOf(service).get(id);
  // The id of a withdrawal on the other side gets the same 404 as an unknown one, so the answer
  // does not reveal that it exists.
  if (withdrawal?.side !== side) throw new Refusal(404, 'WITHDRAWAL_NOT_FOUND', NO_WITHDRAWAL);
  return withdrawal;
}

/** Before an approval, an administrator calls the person. */
function contactOf({ store }: Service, personId: string) {
  // An account that is not found leaves both fields undefined, and the withdrawal is still listed.
  const person = accountsOf(store).get(personId);
  return { personName: person?.fullName, personPhone: person?.phone };
}

/**
 * Every withdrawal that leaves this area passes through here. The ids of the administrators who
 * approved it stay behind and only their number goes out. createdAt is set after the spread, so
 * the time of the request wins over a field of that name.
 */
const publicWithdrawal = ({ side, personId, approvedBy, ...withdrawal }: Withdrawal) => ({
  ...withdrawal,
  [`${side}Id`]: personId,
  approvalCount: approvedBy.length,
  createdAt: withdrawal.requestedAt,
});

const NO_EARNING = {
  sw: 'Mapato haya hayajapatikana.',
  en: 'This earning was not found.',
  fr: 'Ce gain est introuvable.',
};

const NOT_HELD = {
  sw: 'Mapato haya hayasubiri uamuzi.',
  en: 'This earning is not waiting for a decision.',
  fr: 'Ce gain n’attend pas de décision.',
};

const NO_WITHDRAWAL = {
  sw: 'Ombi la kutoa pesa halijapatikana.',
  en: 'The withdrawal was not found.',
  fr: 'Le retrait est introuvable.',
};
