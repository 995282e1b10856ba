/*
 * Runs the partner programme: people attach themselves to a referral code, and its owner sees what
 * was earned and asks for withdrawals. Balances and commissions are worked out by the shared money
 * modules; the approval rule is the only collection defined here. A withdrawal that is still
 * waiting for approval gets a timer when it is made and again in `resume`, which rebuilds the
 * timers from stored records. Control routes set how many approvals are needed and decide on
 * single withdrawals.
 */
import type { PartnerCommission } from '@/api/partners';
import { choice, number, text } from '../core/body';
import { requireKey, requireSameWish } from '../core/once';
import { Refusal } from '../core/refusal';
import type { Account } from '../core/account';
import type { Area, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import {
  approveWithdrawal,
  balanceOf,
  rejectWithdrawal,
  requestWithdrawal,
  sumOf,
  withdrawalsBy,
  withdrawalsOf,
  withdrawalStanding,
  type Withdrawal,
} from '../shared/money/balances';
import {
  amountOf,
  commissionsIn,
  commissionsOf,
  endPendingInTime,
  isEarned,
  type Commission,
} from '../shared/money/commissions';
import { accountsOf } from '../shared/people/accounts';
import {
  currentCodeOf,
  PARTNER_SUSPENDED,
  referralCodesOf,
  referralsOf,
  standingOf,
  type ReferralCode,
} from '../shared/people/referrals';
import { controlsOf } from '../shared/settingsRecords';

/** How many administrators have to agree to a partner's withdrawal. */
type ApprovalRule = StoredRecord & { requiredApprovals: number };

/** The app shows the newest ten. */
const MOST_COMMISSIONS = 50;
const DAY_MS = 24 * 3600_000;
/**
 * How far back a business's last commission may lie for it to count as paying. The span is longer
 * than any calendar month, so a business that brings one commission a month does not drop out
 * between two of them.
 */
const PAYING_MS = 35 * DAY_MS;
/** No desk decides on partners' withdrawals: what nobody has approved by then goes back to the balance. */
const DECISION_MS = 7 * DAY_MS;

/** People who bring others, and what they earn with it. */
export const partners: Area = {
  // Passes on stored records whatever their state. `awaitDecision` itself skips withdrawals that
  // need no timer.
  resume(service) {
    for (const withdrawal of withdrawalsOf(service).all()) awaitDecision(service, withdrawal);
    for (const commission of commissionsIn(service).all()) endPendingInTime(service, commission);
  },

  install(service) {
    const { rest, store } = service;

    // Not behind `requireProgramme`: partners still see their balance while the programme is
    // closed, and `config.enabled` tells the app that it is.
    rest('GET', '/partners/me', { access: 'user' }, ({ account }) => dashboardOf(service, account));

    rest('POST', '/partners/withdrawals', { access: 'user' }, async (call) => {
      requireKey(call);
      requireProgramme(service);
      const amount = number(call.body, 'amount', { min: 1, whole: true });
      // A repeated call with the same key gets the first answer back without running this function
      // again, so one request cannot take the amount twice. The check for suspension is inside for
      // that reason: a repeat of a withdrawal already made is still answered if the partner has
      // been suspended since.
      const answer = await service.once(call, () => {
        if (standingOf(service, call.account.id).status === 'suspended')
          throw new Refusal(403, 'PARTNER_SUSPENDED', PARTNER_SUSPENDED);
        // Without a stored rule the number of approvals is 0. The status that comes back decides
        // whether a timer is needed, because `awaitDecision` ignores whatever is not 'requested'.
        const approvals = rulesOf(service).get('partners')?.requiredApprovals ?? 0;
        const withdrawal = requestWithdrawal(service, 'partner', call.account, amount, approvals);
        awaitDecision(service, withdrawal);
        const { id, status, requiredApprovals } = withdrawal;
        return { id, amount, status, requiredApprovals };
      });
      // Has to come after `once`, since a repeat receives the earlier answer. If a key was first
      // used for 3,000 and comes back with 5,000, the answer still says 3,000, and the difference
      // shows only here.
      requireSameWish({ amount }, answer);
      return answer;
    });

    rest('POST', '/partners/attribute', { access: 'user' }, ({ account, body }) => {
      requireProgramme(service);
      // `codeOf` makes codes in capitals, so whatever case the person types has to be raised
      // before the lookup.
      const code = text(body, 'referralCode', 20).toUpperCase();
      const owner = referralCodesOf(service.store).get(code);
      // Unknown codes, inactive ones and one's own share a single answer.
      if (!owner?.active || owner.accountId === account.id)
        throw new Refusal(404, 'UNKNOWN_REFERRAL_CODE', NO_CODE);
      // The referral is stored under the id of the person who was brought, so there is one at most
      // for each account. Sending the same code again succeeds without a write and keeps the first
      // `createdAt`; a different code is refused.
      const known = referralsOf(service.store).get(account.id);
      if (known && known.code !== code) throw new Refusal(409, 'ALREADY_REFERRED', REFERRED);
      if (!known) referralsOf(service.store).put({ id: account.id, code, createdAt: service.clock.iso() });
      return { attributed: true };
    });

    service.control('POST', '/partners', ({ body }) =>
      store.collection<ApprovalRule>('approval_rules').put({
        id: 'partners',
        requiredApprovals: choice(body, 'requiredApprovals', [0, 1, 2]),
      }),
    );

    service.control('POST', '/partners/withdrawals/:id', ({ params, body }) => {
      const { id = '' } = params;
      if (choice(body, 'decision', ['approve', 'reject']) === 'reject')
        return rejectWithdrawal(service, id, 'Rejected by authorized admin.');
      const administrators = accountsOf(store).filter(({ adminRole }) => adminRole === 'super_admin');
      // Reads the status anew before each approval. With two approvals needed and three
      // administrators, the third is left out once the second has moved the withdrawal on from
      // 'requested'.
      for (const administrator of administrators)
        if (withdrawalsOf(service).get(id)?.status === 'requested')
          approveWithdrawal(service, id, administrator);
      return withdrawalsOf(service).get(id);
    });
  },
};

function awaitDecision(service: Service, { id, side, status, requestedAt }: Withdrawal): void {
  if (side !== 'partner' || status !== 'requested') return;
  // Counted from the time of the request, not from now, so that a restart does not lengthen the
  // wait: a withdrawal that is five days old has two days left.
  const left = Date.parse(requestedAt) + DECISION_MS - service.clock.now();
  service.clock.after(left, `partner-withdrawal/${id}`, () => {
    // The withdrawal may have been decided while the timer ran, so the stored status is asked
    // again instead of the one that was passed in.
    if (withdrawalsOf(service).get(id)?.status === 'requested')
      rejectWithdrawal(service, id, 'Nobody approved it in time.');
  });
}

/** Nobody wins others or takes money out while administrators have closed the programme. */
function requireProgramme({ store }: Service): void {
  if (!controlsOf(store).partnerProgramEnabled) {
    throw new Refusal(503, 'PARTNER_PROGRAM_DISABLED', PROGRAMME_CLOSED);
  }
}

function dashboardOf(service: Service, account: Account) {
  // Reading the dashboard can write: a partner who has no code yet gets one here.
  const { id: referralCode } = codeOf(service, account);
  // Holds commissions of any status, for the list that the app shows. The earnings and product
  // figures below use only the earned ones, and the pending balance asks for its own.
  const everything = commissionsOf(service, account.id);
  const commissions = everything.filter(isEarned);
  // Compares owners, not codes, so people who came through an earlier code of this partner still
  // count.
  const people = referralsOf(service.store).filter(
    ({ code }) => referralCodesOf(service.store).get(code)?.accountId === account.id,
  ).length;
  // Splits the earned commissions in two. The other product's amount is whatever is not in this
  // list, so both amounts together make `lifetimeEarnings`.
  const business = commissions.filter(({ sourceProduct }) => sourceProduct === 'VUMARO_BUSINESS');
  // Counts names, not commissions: three commissions from shops A, A and B make two businesses.
  const businesses = (list: Commission[]) => new Set(list.map(({ businessName }) => businessName)).size;
  // Compared with `createdAt` as text, which works because ISO times in one format sort in the
  // order of time.
  const lately = service.clock.iso(-PAYING_MS);
  return {
    partner: {
      referralCode,
      availableBalance: balanceOf(service, 'partner', account.id),
      pendingBalance: sumOf(commissionsOf(service, account.id, 'pending'), amountOf),
      lifetimeEarnings: sumOf(commissions, amountOf),
    },
    stats: {
      referrals: people + businesses(business),
      byProduct: {
        VUMARO_MVP: {
          referrals: people,
          amount: sumOf(
            commissions.filter((one) => !business.includes(one)),
            amountOf,
          ),
        },
        VUMARO_BUSINESS: {
          referrals: businesses(business),
          paying: businesses(business.filter(({ createdAt }) => createdAt > lately)),
          amount: sumOf(business, amountOf),
        },
      },
    },
    config: { enabled: controlsOf(service.store).partnerProgramEnabled },
    withdrawal: withdrawalStanding(service, 'partner', account.id),
    withdrawals: withdrawalsBy(service, 'partner', account.id).map(({ id, requestedAmount, status }) => ({
      id,
      amount: requestedAmount,
      status,
    })),
    commissions: everything.slice(0, MOST_COMMISSIONS).map(publicCommission),
  };
}

/** Neither the deal nor the person that it comes from. */
const publicCommission = (commission: Commission): PartnerCommission => {
  // Names the fields that may leave the backend one by one, so a field added to `Commission` later
  // stays inside until it is added here too.
  const { id, sourceProduct, businessName, commissionMonth, rateBps, amount, status } = commission;
  return { id, sourceProduct, businessName, commissionMonth, rateBps, amount, status };
};

/** A person's code, made the first time that it is asked for. */
function codeOf(service: Service, { id: accountId, ...account }: Account): ReferralCode {
  const codes = referralCodesOf(service.store);
  const known = currentCodeOf(service, accountId);
  if (known) return known;
  const displayName = account.businessName || account.profileName || account.fullName;
  // Keeps at most five letters from a to z: 'amina_22' gives 'AMINA'. A username without any such
  // letter leaves an empty string, and the fixed word takes its place.
  const letters =
    account.username
      .replace(/[^a-z]/gi, '')
      .slice(0, 5)
      .toUpperCase() || 'VUMARO';
  let number = 1;
  // Takes the first free number. If AMINA1 and AMINA2 belong to others, the new code is AMINA3.
  // The lookup finds inactive codes as well, so an old code is not handed to a new owner.
  while (codes.get(`${letters}${number}`)) number += 1;
  return codes.put({ id: `${letters}${number}`, accountId, displayName, active: true });
}
const rulesOf = ({ store }: Service) => store.collection<ApprovalRule>('approval_rules');

const PROGRAMME_CLOSED = {
  sw: 'Partner Program imesimamishwa kwa muda. Mapato yako yako salama.',
  en: 'The partner programme is paused. Your earnings are safe.',
  fr: 'Le programme partenaire est suspendu. Vos gains sont en sécurité.',
};
const NO_CODE = {
  sw: 'Code hii haipo.',
  en: 'This code does not exist.',
  fr: 'Ce code n’existe pas.',
};

const REFERRED = {
  sw: 'Umeshatumia code ya mtu mwingine.',
  en: 'You have already used another code.',
  fr: 'Vous avez déjà utilisé un autre code.',
};
