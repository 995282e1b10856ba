/*
 * Gives administrators one overview of the partner programme and five ways to change it. The
 * changes are registered through the local helper change, which demands a step-up proof before the
 * handler runs and answers with an empty object, so a client reads the new state from the
 * overview. A partner is found by account through codeOfPartner; codes given up stay stored,
 * marked as former. Commission policies begin as drafts and start to count when they are
 * published.
 */
import { randomUUID } from 'node:crypto';
import { choice, flag, number, records, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { sumOf } from '../shared/money/balances';
import {
  amountOf,
  commissionsOf,
  isEarned,
  commissionsIn,
  reverseCommission,
  type Commission,
} from '../shared/money/commissions';
import { refuseOwnMatter } from '../shared/people/accounts';
import {
  currentCodeOf,
  PARTNER_SUSPENDED,
  partnersOf,
  referralCodesOf,
  standingOf,
} from '../shared/people/referrals';
import { requireStepUp } from '../shared/people/stepUp';
import { tellStopped } from '../shared/people/stoppedNotices';

/** What a partner gets for a business in each month after it joined. */
export type CommissionPolicy = StoredRecord & {
  /**
   * Counts up over drafts and published policies together.
   */
  version: number;
  status: 'draft' | 'published';
  /**
   * Stored in the form of toISOString, which lets publishing compare it with the clock as plain
   * text.
   */
  activeFrom: string;
  /**
   * Days count from 0, and both ends belong to the month. The rate is in hundredths of a percent:
   * 4000 is 40 percent.
   */
  commissionMonths: { monthNumber: number; fromDay: number; toDay: number; rateBps: number }[];
};

/**
 * The part of the path after /admin/partners/, which change puts in front.
 */
type ChangePath =
  | ':id/status'
  | ':id/referral-code'
  | 'commission-policies/drafts'
  | 'commission-policies/:id/publish'
  | 'commissions/:id/reverse';

/** The administrators' side of the partner programme. */
export const adminPartners: Area = {
  install(service) {
    const { rest, clock } = service;
    const rules = { access: 'admin', permission: 'payouts.view' } as const;

    // Former codes are left out, or a partner who changed codes would appear twice. The figures
    // count earned commissions only, while the history lists those of businesses whatever their
    // status.
    rest('GET', '/admin/partners', rules, () => ({
      partners: referralCodesOf(service.store)
        .filter(({ former }) => !former)
        .map(({ id: referralCode, accountId, displayName }) => ({
          ...standingOf(service, accountId),
          displayName,
          referralCode,
          ...figuresOf(commissionsOf(service, accountId).filter(isEarned)),
        }))
        .sort((one, other) => other.lifetimeEarnings - one.lifetimeEarnings),
      policies: policiesOf(service)
        .all()
        .sort((one, other) => other.version - one.version),
      businessCommissionHistory: commissionsIn(service)
        .filter(isOfBusiness)
        .sort((one, other) => other.createdAt.localeCompare(one.createdAt)),
    }));

    /** Each change takes a fresh proof of who makes it. */
    const change = (method: 'POST' | 'PATCH', path: ChangePath, make: (call: Call<'admin'>) => void) =>
      rest(method, `/admin/partners/${path}`, rules, (call) => {
        requireStepUp(service, call);
        make(call);
        return {};
      });

    change('PATCH', ':id/status', ({ account, params, body }) => {
      text(body, 'reason', 500);
      const code = codeOfPartner(service, params.id);
      // Comes before anything is written, so a refused administrator has changed nothing about
      // their own standing.
      refuseOwnMatter(account, code.accountId);
      const before = standingOf(service, code.accountId);
      // Starts from the present standing and replaces only what the body names. Pausing
      // commissions alone leaves the status, and with it the code, active.
      const partner = partnersOf(service).put({
        ...before,
        ...('status' in body && { status: choice(body, 'status', ['active', 'suspended']) }),
        ...('commissionEligible' in body && { commissionEligible: flag(body, 'commissionEligible') }),
      });
      // Nobody registers with the code of a suspended partner.
      referralCodesOf(service.store).patch(code.id, { active: partner.status === 'active' });
      // Only the step from active to suspended sends the notice; suspending a second time stays
      // silent.
      if (partner.status === 'suspended' && before.status === 'active')
        tellStopped(service, partner.id, PARTNER_SUSPENDED);
    });

    change('PATCH', ':id/referral-code', ({ params, body }) => {
      text(body, 'reason', 500);
      const { id: current, accountId, displayName, active } = codeOfPartner(service, params.id);
      // Anything but a string becomes empty and fails the pattern below, so it gets the same 400
      // as a badly formed code.
      const id = typeof body.referralCode === 'string' ? body.referralCode : '';
      if (!/^[A-Z0-9]{1,20}$/.test(id)) throw new Refusal(400, 'REFERRAL_CODE_INVALID', CODE_INVALID);
      const taken = referralCodesOf(service.store).get(id);
      // A partner may return to a code of their own. Former codes stay taken for others, so a code
      // cannot pass to another account.
      if (taken && taken.accountId !== accountId) throw new Refusal(409, 'REFERRAL_CODE_TAKEN', CODE_TAKEN);
      // Retires the old code before the new one is written. If the same code is sent again, the
      // put comes last and sets it anew; the other way round, the patch would retire the code just
      // set. The active flag is carried over, so a new code does not lift a suspension.
      referralCodesOf(service.store).patch(current, { active: false, former: true });
      referralCodesOf(service.store).put({ id, accountId, displayName, active });
    });

    change('POST', 'commission-policies/drafts', ({ body }) => {
      const policies = policiesOf(service);
      const activeFrom = Date.parse(text(body, 'activeFrom', 40));
      if (Number.isNaN(activeFrom)) throw new Refusal(400, 'ACTIVE_FROM_INVALID', DATE_INVALID);
      policies.put({
        id: randomUUID(),
        version: Math.max(0, ...policies.all().map(({ version }) => version)) + 1,
        status: 'draft',
        activeFrom: new Date(activeFrom).toISOString(),
        commissionMonths: monthsOf(body),
      });
    });

    change('POST', 'commission-policies/:id/publish', ({ params }) => {
      const policy = policiesOf(service).get(params.id ?? '');
      if (!policy) throw new Refusal(404, 'POLICY_NOT_FOUND', NO_POLICY);
      // A repeat must stop here: otherwise it would move a start that has passed to the present
      // and leave the time in between without this policy.
      if (policy.status === 'published') return;
      // It never counts for the time before it was published.
      const activeFrom = policy.activeFrom > clock.iso() ? policy.activeFrom : clock.iso();
      policiesOf(service).patch(policy.id, { status: 'published', activeFrom });
    });

    change('POST', 'commissions/:id/reverse', ({ params, body }) => {
      const reason = text(body, 'reason', 500);
      const commission = commissionsIn(service).get(params.id ?? '');
      if (!commission) throw new Refusal(404, 'COMMISSION_NOT_FOUND', NO_COMMISSION);
      // Reversal reports false when the money is tied up in a withdrawal, and the administrator is
      // asked to wait.
      if (!reverseCommission(service, commission, reason))
        throw new Refusal(409, 'WITHDRAWAL_UNDER_WAY', UNDER_WAY);
    });
  },
};

/**
 * Expects the caller to have filtered the commissions. Of five, with three from businesses under
 * two names, it gives 2 mvpCommissions, 2 businessReferrals and 3 businessCommissions; the
 * lifetime sum covers all five.
 */
function figuresOf(commissions: readonly Commission[]) {
  const business = commissions.filter(isOfBusiness);
  return {
    mvpCommissions: commissions.length - business.length,
    businessReferrals: new Set(business.map(({ businessName }) => businessName)).size,
    businessCommissions: business.length,
    businessCommissionAmount: sumOf(business, amountOf),
    lifetimeEarnings: sumOf(commissions, amountOf),
  };
}

/** Without a gap, so that every day of a business has one rate. */
function monthsOf(body: Body): CommissionPolicy['commissionMonths'] {
  const months = records(body, 'commissionMonths').map((month) => ({
    monthNumber: number(month, 'monthNumber', { min: 1, whole: true }),
    fromDay: number(month, 'fromDay', { min: 0, whole: true }),
    toDay: number(month, 'toDay', { min: 0, whole: true }),
    rateBps: number(month, 'rateBps', { min: 0, max: 10_000, whole: true }),
  }));
  // The month before the first counts as ending on day -1, so the first must begin on day 0. After
  // a month that ends on day 30, the next must begin on day 31: day 30 would overlap and day 40
  // leave a gap. A month of a single day is allowed.
  const sound = months.every(
    ({ monthNumber, fromDay, toDay }, position) =>
      monthNumber === position + 1 && fromDay === (months[position - 1]?.toDay ?? -1) + 1 && toDay >= fromDay,
  );
  // The length is checked apart because every is true for an empty list.
  if (!sound || !months.length) throw new Refusal(400, 'COMMISSION_MONTHS_INVALID', MONTHS_INVALID);
  return months;
}

/**
 * The way from an account to its current code. A missing id becomes empty and is looked up like
 * any other; without a code the answer is 404.
 */
function codeOfPartner(service: Service, accountId = '') {
  const code = currentCodeOf(service, accountId);
  if (!code) throw new Refusal(404, 'PARTNER_NOT_FOUND', NO_PARTNER);
  return code;
}

const isOfBusiness = ({ sourceProduct }: Commission) => sourceProduct === 'VUMARO_BUSINESS';

export const policiesOf = ({ store }: Service) => store.collection<CommissionPolicy>('commission_policies');

/**
 * States the same rule as the pattern in the referral-code route; the two must change together.
 */
const CODE_INVALID = {
  sw: 'Code iwe na herufi A-Z na namba 0-9 pekee, kati ya 1 na 20.',
  en: 'A code has 1 to 20 signs: only the letters A to Z and digits.',
  fr: 'Un code compte 1 à 20 signes : lettres A à Z et chiffres seulement.',
};

const CODE_TAKEN = {
  sw: 'Code hii tayari ni ya partner mwingine.',
  en: 'This code belongs to another partner already.',
  fr: 'Ce code appartient déjà à un autre partenaire.',
};

/**
 * Shows a full timestamp, but a plain day such as 2020-01-01 is accepted too and read as midnight
 * UTC.
 */
const DATE_INVALID = {
  sw: 'Weka tarehe ya kuanza kwa muundo kama 2026-03-01T09:30:00Z.',
  en: 'Enter the starting date like 2026-03-01T09:30:00Z.',
  fr: 'Saisissez la date de début comme 2026-03-01T09:30:00Z.',
};

const MONTHS_INVALID = {
  sw: 'Miezi ya commission ifuatane bila pengo.',
  en: 'The commission months must follow each other without a gap.',
  fr: 'Les mois de commission doivent se suivre sans interruption.',
};

const UNDER_WAY = {
  sw: 'Partner anatoa pesa hii sasa. Subiri ombi lake lifike mwisho, kisha urudishe commission.',
  en: 'The partner is withdrawing this money right now. Wait until that has ended, then reverse the commission.',
  fr: 'Le partenaire retire cet argent en ce moment. Attendez la fin du retrait, puis annulez la commission.',
};

const NO_PARTNER = {
  sw: 'Partner hajapatikana.',
  en: 'The partner was not found.',
  fr: 'Partenaire introuvable.',
};

const NO_POLICY = {
  sw: 'Sera ya commission haijapatikana.',
  en: 'The commission policy was not found.',
  fr: 'Politique de commission introuvable.',
};

const NO_COMMISSION = {
  sw: 'Commission haijapatikana.',
  en: 'The commission was not found.',
  fr: 'Commission introuvable.',
};
