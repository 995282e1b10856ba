/*
 * Takes employees' requests for money, leave or a hearing, and their overtime, and moves them on
 * as employer and employee answer. New records pass through keepOnce, which stores them as
 * REQUESTED under a key from the sender, so sending twice makes one record. Employer steps are
 * looked up in EMPLOYER_MOVES and employee answers in DECISIONS, and a step missing there is
 * refused. Money goes from REQUESTED through OFFERED and ACCEPTED to PAID; leave goes through
 * PROPOSED, PROPOSAL_ACCEPTED and PENDING_FINAL_APPROVAL to APPROVED. Overtime uses neither table,
 * as its control route sets the status directly.
 */
import { randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import type { EmployeeRequest } from '@/api/work';
import { choice, number, optionalText, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import type { Collection } from '../core/store';
import {
  dayKey,
  employeeOf,
  monthKey,
  overtimeOf,
  requestsOf,
  type Asked,
  type RequestRecord,
} from '../shared/people/employees';
import { accountsOf } from '../shared/people/accounts';
import { payOutRequest } from '../shared/people/staffPay';

/**
 * A type added here also needs a place in one of the groups below, or requestFrom will read it as
 * leave.
 */
const TYPES = ['SALARY_ADVANCE', 'STAFF_LOAN', 'LEAVE', 'COMPLAINT', 'SUGGESTION'] as const;
const MONEY: readonly EmployeeRequest['type'][] = ['SALARY_ADVANCE', 'STAFF_LOAN'];
const LEAVE: readonly EmployeeRequest['type'][] = ['LEAVE'];
const WORDS: readonly EmployeeRequest['type'][] = ['COMPLAINT', 'SUGGESTION'];

/**
 * One permitted step: the statuses it may start from, the types it applies to, and the fields it
 * reads from the body to store along with the new status.
 */
type Move = {
  from: string[];
  types: readonly EmployeeRequest['type'][];
  fields(body: Body): Partial<RequestRecord>;
};

/** What the employer can answer, to which requests, and what goes with it. */
const EMPLOYER_MOVES: Record<string, Move> = {
  OFFERED: {
    from: ['REQUESTED'],
    types: MONEY,
    // Without an instalment in the body the spread adds nothing, so the field stays off the record
    // instead of being set to undefined.
    fields: (body) => ({
      offeredAmountMinor: number(body, 'amount', { min: 1, whole: true }),
      ...('installment' in body && {
        offeredInstallmentMinor: number(body, 'installment', { min: 1, whole: true }),
      }),
      offerNote: optionalText(body, 'note'),
    }),
  },
  PROPOSED: {
    from: ['REQUESTED'],
    types: LEAVE,
    // The end is worked out from start and length, so the three cannot disagree: 3 days from
    // 2026-01-30 end on 2026-02-01.
    fields: (body) => {
      const proposedDays = number(body, 'days', { min: 1, max: 366, whole: true });
      const proposedStartDateKey = text(body, 'start', 10);
      return {
        proposedDays,
        proposedStartDateKey,
        proposedEndDateKey: lastDay(proposedStartDateKey, proposedDays),
        proposalNote: optionalText(body, 'note'),
      };
    },
  },
  PENDING_FINAL_APPROVAL: { from: ['PROPOSAL_ACCEPTED'], types: LEAVE, fields: () => ({}) },
  APPROVED: { from: ['PENDING_FINAL_APPROVAL'], types: LEAVE, fields: () => ({}) },
  REJECTED: {
    from: ['REQUESTED', 'PENDING_FINAL_APPROVAL'],
    types: TYPES,
    fields: (body) => ({ rejectionReason: text(body, 'note') }),
  },
  PAID: {
    from: ['ACCEPTED'],
    types: MONEY,
    // An empty source takes the default as well, which ?? would not do.
    fields: (body) => ({ paymentSource: optionalText(body, 'source') || 'M-Pesa' }),
  },
  RESPONDED: { from: ['REQUESTED'], types: WORDS, fields: (body) => ({ adminResponse: text(body, 'note') }) },
};

/** What an answer of the employee makes of an offer or a proposal. */
const DECISIONS: Record<string, Record<'ACCEPT' | 'REJECT', string>> = {
  OFFERED: { ACCEPT: 'ACCEPTED', REJECT: 'DECLINED' },
  PROPOSED: { ACCEPT: 'PROPOSAL_ACCEPTED', REJECT: 'PROPOSAL_DECLINED' },
};

/** Late work may be asked for afterwards, but not long afterwards. */
const OVERTIME_DAYS_BACK = 7;
const OVERTIME_DAYS_AHEAD = 60;
const LEAVE_DAYS_AHEAD = 366;

export const workRequests: Area = {
  install(service) {
    const { rest, control } = service;

    // Everything not dropped here reaches the employee, so a new internal field on the record has
    // to be taken out here too.
    rest('GET', '/hr/me/requests', { access: 'user' }, (call) => ({
      requests: askedBy(requestsOf(service), employeeOf(service, call).id).map(
        ({ requestKey: _key, decision: _decision, employeeId: _employee, ...request }) => request,
      ),
    }));

    rest('POST', '/hr/me/requests', { access: 'user' }, (call) => {
      // The content is checked before keepOnce runs, so a refused request leaves no record and
      // does not use up its key.
      keepOnce(service, call, requestsOf(service), requestFrom(service, call.body));
      return {};
    });

    rest('POST', '/hr/me/requests/:id/decision', { access: 'user' }, (call) => {
      const employee = employeeOf(service, call);
      const request = requestsOf(service).get(call.params.id ?? '');
      // Somebody else's request gets the same answer as one that does not exist, so nobody learns
      // which ids are in use.
      if (request?.employeeId !== employee.id) throw new Refusal(404, 'REQUEST_NOT_FOUND', NO_REQUEST);
      const decision = choice(call.body, 'action', ['ACCEPT', 'REJECT']);
      // The answer to the first press may have been lost.
      if (request.decision === decision) return {};
      // The repeat has to be caught before this lookup: after a first ACCEPT the status is
      // ACCEPTED, which has no entry in DECISIONS, and the same press would end in a 409. The
      // opposite answer does end there, so a decision is final.
      const status = DECISIONS[request.status ?? '']?.[decision];
      if (!status) throw new Refusal(409, 'NOTHING_TO_DECIDE', NOTHING_TO_DECIDE);
      requestsOf(service).patch(request.id, { status, decision });
      return {};
    });

    // The period is matched as the beginning of the day worked, so "2026-01" keeps January and no
    // period keeps everything. The month in which it is paid plays no part here.
    rest('GET', '/hr/me/overtime', { access: 'user' }, (call) => ({
      overtime: askedBy(overtimeOf(service), employeeOf(service, call).id)
        .filter(({ dateKey }) => dateKey.startsWith(call.query.period ?? ''))
        .map(({ requestKey: _key, employeeId: _employee, periodKey: _period, ...request }) => request),
    }));

    rest('POST', '/hr/me/overtime', { access: 'user' }, (call) => {
      const overtime = {
        dateKey: dateWithin(service, call.body, 'dateKey', -OVERTIME_DAYS_BACK, OVERTIME_DAYS_AHEAD),
        requestedMinutes: number(call.body, 'requestedMinutes', { min: 1, max: 24 * 60, whole: true }),
        reason: text(call.body, 'reason'),
      };
      keepOnce(service, call, overtimeOf(service), overtime);
      return {};
    });

    // These two play the employer, who answers.
    control('POST', '/work/requests/:id', ({ params, body }) => {
      const request = requestsOf(service).get(params.id ?? '');
      if (!request) throw new Refusal(404, 'NOT_FOUND', `There is no request "${params.id}".`);
      const status = choice(body, 'status', Object.keys(EMPLOYER_MOVES));
      return answerRequest(service, request, status, body);
    });
    control('POST', '/work/overtime/:id', ({ params, body }) => {
      const overtime = overtimeOf(service).get(params.id ?? '');
      if (!overtime) throw new Refusal(404, 'NOT_FOUND', `There is no overtime "${params.id}".`);
      const status = choice(body, 'status', ['APPROVED', 'VERIFIED', 'REJECTED']);
      // A rejection needs no minutes in the body and stores 0 as approved.
      const minutes = status === 'REJECTED' ? 0 : number(body, 'minutes', { min: 0, whole: true });
      // Verifying also sets the month of pay, which is the current one and not that of the work:
      // overtime of 30 January verified on 2 February counts in February's earnings. An approval
      // leaves the month alone, so it does not reach the pay yet.
      return overtimeOf(service).patch(overtime.id, {
        status,
        ...(status === 'VERIFIED'
          ? { verifiedMinutes: minutes, periodKey: monthKey(service) }
          : { approvedMinutes: minutes }),
      });
    });
  },
};

/**
 * Carries out one employer step, or refuses it with the record unchanged. Its status may be any
 * text, since one that is not in the table is refused like a forbidden step.
 */
export function answerRequest(
  service: Service,
  request: RequestRecord,
  status: string,
  body: Body,
): RequestRecord {
  const move = EMPLOYER_MOVES[status];
  // Status and type must both fit: a leave request that is REQUESTED cannot become OFFERED,
  // because offers are for money only.
  if (!move?.from.includes(request.status ?? '') || !move.types.includes(request.type)) {
    const message = `A ${request.type} that is ${request.status} cannot become ${status}.`;
    throw new Refusal(409, 'ILLEGAL_MOVE', message);
  }
  // The fields are read before the patch is made, so a body that is refused changes nothing.
  const answered = requestsOf(service).patch(request.id, { status, ...move.fields(body) });
  // Comes after the patch so that the payout gets the record with its payment source. PAID can
  // only follow ACCEPTED, so a second attempt is refused above and does not pay out again.
  if (status === 'PAID') payOutRequest(service, answered);
  return answered;
}

/**
 * Keeps what was asked, once for each key. A refusal keeps nothing, so its key is free for the corrected version;
 * an accepted one cannot be changed by sending something else under the same key.
 */
function keepOnce<T extends Asked>(
  service: Service,
  call: Call<'user'>,
  records: Collection<T>,
  content: Partial<T>,
): void {
  const { id: employeeId, supervisorId } = employeeOf(service, call);
  const requestKey = text(call.body, 'requestId', 200);
  // The key sent with the call and the one in the body must be the same, so that a retry can be
  // recognised by either.
  if (call.idempotencyKey !== requestKey) throw new Refusal(400, 'KEY_MISSING', KEY_MISSING);
  // Keys count for each employee separately; two people may use the same one without getting in
  // each other's way.
  const known = records.find(
    (record) => record.employeeId === employeeId && record.requestKey === requestKey,
  );
  if (known) {
    // Compares only what the employee sent. Status and answers may have changed since, and a late
    // repeat of a request that already has an offer still counts as the same.
    const same = Object.entries(content).every(([name, value]) =>
      isDeepStrictEqual(known[name as keyof T], value),
    );
    if (same) return;
    throw new Refusal(409, 'ALREADY_RECEIVED', ALREADY_RECEIVED);
  }
  // Without a supervisor, or without an account for them, the request is shown as going to the
  // final approver.
  const supervisor = supervisorId ? accountsOf(service.store).get(supervisorId) : undefined;
  // The content is spread first, so the fields set here win over any of the same name.
  records.put({
    ...content,
    status: 'REQUESTED',
    id: randomUUID(),
    employeeId,
    requestKey,
    createdAt: service.clock.iso(),
    routedToName: supervisor?.fullName ?? FINAL_APPROVER,
  } as unknown as T);
}

/**
 * Picks the fields that belong to the type and drops whatever else the body holds. These are also
 * the fields that keepOnce compares on a repeat.
 */
function requestFrom(service: Service, body: Body) {
  const type = choice(body, 'type', TYPES);
  if (WORDS.includes(type)) return { type, message: text(body, 'message') };
  const reason = text(body, 'reason');
  if (MONEY.includes(type)) {
    return {
      type,
      requestedAmountMinor: number(body, 'requestedAmountMinor', { min: 1, whole: true }),
      reason,
    };
  }
  // Only leave gets this far, as the other types have returned above.
  const requestedDays = number(body, 'requestedDays', { min: 1, max: 366, whole: true });
  const requestedStartDateKey = dateWithin(service, body, 'requestedStartDateKey', 0, LEAVE_DAYS_AHEAD);
  const requestedEndDateKey = lastDay(requestedStartDateKey, requestedDays);
  const finalApproverName = FINAL_APPROVER;
  return { type, requestedDays, requestedStartDateKey, requestedEndDateKey, reason, finalApproverName };
}

/** A day that exists, and lies so many days from today at the earliest and at the latest. */
function dateWithin(service: Service, body: Body, name: string, earliest: number, latest: number): string {
  const date = optionalText(body, name, 40);
  // The pattern checks the form, and the way through lastDay checks the calendar: 2026-02-30 is
  // either unreadable or rolls over into March, and in both cases differs from what was typed.
  const exists = /^\d{4}-\d\d-\d\d$/.test(date) && lastDay(date, 1) === date;
  if (!exists) throw new Refusal(400, 'INVALID_DATE', NO_SUCH_DAY);
  // Both limits are themselves allowed. With 7 days back on 2026-01-20, 2026-01-13 passes and
  // 2026-01-12 is too early. Comparing texts works because the pattern has fixed the width of each
  // part.
  if (date < dayKey(service, earliest)) throw new Refusal(400, 'DATE_TOO_EARLY', TOO_EARLY);
  if (date > dayKey(service, latest)) throw new Refusal(400, 'DATE_TOO_LATE', TOO_LATE);
  return date;
}

/** The last of so many days; an empty text for a first day that does not exist. */
function lastDay(first: string, days: number): string {
  // Reckons in UTC, where each day has 24 hours, so no clock change can shift the result.
  const time = Date.parse(`${first}T00:00:00Z`);
  // The first day counts as one of the days, hence one less is added; a single day ends where it
  // starts.
  return Number.isNaN(time) ? '' : new Date(time + (days - 1) * 24 * 3600_000).toISOString().slice(0, 10);
}

/**
 * Newest first. Both lists shown to the employee come from here, so they share this order.
 */
const askedBy = <T extends Asked>(records: Collection<T>, employeeId: string) =>
  records
    .filter((record) => record.employeeId === employeeId)
    .sort((a, b) => b.createdAt.localeCompare(a.createdAt));

/**
 * Copied into each record as text, so a change here affects new requests only.
 */
const FINAL_APPROVER = 'Rehema Shirima';

const NO_REQUEST = {
  sw: 'Ombi hili halijapatikana.',
  en: 'This request was not found.',
  fr: 'Cette demande est introuvable.',
};

/**
 * Also what an employee reads who tries to turn an earlier answer into its opposite.
 */
const NOTHING_TO_DECIDE = {
  sw: 'Ombi hili halisubiri uamuzi wako tena.',
  en: 'This request no longer waits for your decision.',
  fr: 'Cette demande n’attend plus votre décision.',
};

const KEY_MISSING = {
  sw: 'Ombi halijakamilika. Fungua fomu upya, kisha jaribu tena.',
  en: 'The request is not complete. Open the form anew, then try again.',
  fr: 'La demande est incomplète. Rouvrez le formulaire, puis réessayez.',
};

/**
 * Given when a known key comes back with different content; the stored version stays as it was.
 */
const ALREADY_RECEIVED = {
  sw: 'Ombi lako la kwanza limeshafika na liko kwenye MAOMBI YANGU. Kwa ombi jingine, fungua fomu upya.',
  en: 'Your first version has arrived and stands under MY REQUESTS. For another one, open the form anew.',
  fr: 'Votre première version est arrivée et se trouve sous MES DEMANDES. Pour une autre, rouvrez le formulaire.',
};

const NO_SUCH_DAY = {
  sw: 'Tarehe hii haipo. Iandike hivi: 2026-01-31.',
  en: 'This date does not exist. Write it like this: 2026-01-31.',
  fr: 'Cette date n’existe pas. Écrivez-la ainsi : 2026-01-31.',
};

const TOO_EARLY = {
  sw: 'Tarehe hii imeshapita. Weka tarehe ya karibu zaidi.',
  en: 'This date is too long ago. Enter a later one.',
  fr: 'Cette date est trop ancienne. Saisissez une date plus récente.',
};

const TOO_LATE = {
  sw: 'Tarehe hii iko mbali sana. Weka tarehe ya karibu zaidi.',
  en: 'This date is too far ahead. Enter an earlier one.',
  fr: 'Cette date est trop lointaine. Saisissez une date plus proche.',
};
