/*
 * Fills the store with a small warehouse team and its recent work, pay and requests. seedWork
 * stores the employees and the report templates, then hands over to three functions for reviewed
 * days, payroll and requests. They write plain facts straight into the store but let the work
 * functions open days, freeze payrolls and answer requests, so facts have to be stored before the
 * call that follows them. Dates are counted from the service's clock.
 */
import type { EmployeeRequest } from '@/api/work';
import { openDay, reportTemplatesOf, tasksOf, workdaysOf } from '../areas/work';
import { adjustPayroll, freezePayroll, payPayroll, targetsOf } from '../areas/workPay';
import { answerRequest } from '../areas/workRequests';
import type { Body } from '../core/body';
import type { Service } from '../core/service';
import {
  dayKey,
  employeesOf,
  monthKey,
  overtimeOf,
  requestsOf,
  type Employee,
} from '../shared/people/employees';
import { loansOf, payEntriesOf } from '../shared/people/staffPay';

/**
 * Shared by the routines of two employees, so a change here reaches both.
 */
const PARCELS = { title: 'Pokea na panga vifurushi', expectedQuantity: 40, unit: 'vifurushi' };

/**
 * The order matters: seedPay takes the second entry. Whoever has a supervisorId gets reviewed days
 * in seedReviews, which leaves out the supervisor.
 */
const EMPLOYEES: Employee[] = [
  {
    id: 'halima',
    active: true,
    jobTitle: 'Msimamizi wa ghala',
    role: 'supervisor',
    routine: [{ title: 'Kagua kazi za timu' }, { title: 'Tuma orodha ya safari za kesho' }],
    pay: { monthlyBasic: 900_000, fullPerformance: 250_000, overtimeHour: 6000 },
  },
  {
    id: 'emmanuel',
    active: true,
    jobTitle: 'Mhudumu wa ghala',
    supervisorId: 'halima',
    role: 'warehouse',
    routine: [
      PARCELS,
      { title: 'Piga simu kwa wateja wanaosubiri', expectedQuantity: 12, unit: 'simu' },
      { title: 'Safisha eneo la kupakia' },
    ],
    pay: { monthlyBasic: 480_000, fullPerformance: 150_000, overtimeHour: 3500 },
  },
  {
    id: 'joseph',
    active: true,
    jobTitle: 'Mhudumu wa ghala',
    supervisorId: 'halima',
    role: 'warehouse',
    routine: [PARCELS, { title: 'Hesabu vifaa vya kufungia', expectedQuantity: 3, unit: 'rafu' }],
  },
];

/**
 * Finished months before the current one, which gives five periods in all.
 */
const MONTHS_BACK = 4;

export function seedWork(service: Service): void {
  for (const employee of EMPLOYEES) employeesOf(service).put(employee);

  // Used in both templates and not required. `as const` keeps the type as the literal 'TEXT'
  // instead of any string.
  const problems = { id: 'problems', label: 'Changamoto', type: 'TEXT' } as const;
  // The ids of the two templates are the same words as the roles in EMPLOYEES.
  reportTemplatesOf(service).put({
    id: 'warehouse',
    fields: [
      { id: 'parcels', label: 'Vifurushi vilivyotoka', type: 'NUMBER', required: true, unit: 'vifurushi' },
      { id: 'summary', label: 'Kazi za leo', type: 'TEXT', required: true },
      problems,
    ],
  });
  reportTemplatesOf(service).put({
    id: 'supervisor',
    fields: [{ id: 'team', label: 'Timu ilifanya nini leo?', type: 'TEXT', required: true }, problems],
  });

  seedReviews(service);
  seedPay(service);
  seedRequests(service);
}

/** What the supervisor has thought of two days. Yesterday's would still go on for whoever looks in at night. */
function seedReviews(service: Service): void {
  for (const employee of EMPLOYEES.filter(({ supervisorId }) => supervisorId)) {
    for (const daysAgo of [3, 2]) {
      // The day must be opened first, because its tasks are looked up in the store right
      // afterwards.
      const { id } = openDay(service, employee, dayKey(service, -daysAgo));
      workdaysOf(service).patch(id, { state: 'CLOSED' });
      // The tasks of a day begin with its id and an underscore. Without the underscore, an id that
      // begins another one would match as well.
      for (const task of tasksOf(service).filter((one) => one.id.startsWith(`${id}_`))) {
        // Everything was done exactly as planned. A task without an expected quantity gets none
        // here either.
        const actualQuantity = task.expectedQuantity;
        tasksOf(service).patch(task.id, { status: 'DONE', actualQuantity, reviewStatus: 'ACCEPTED' });
      }
    }
  }
}

/** Emmanuel has worked here for some months: one advance, one loan, one mistake in the sums. */
function seedPay(service: Service): void {
  // The cast tells the type check that three entries exist; the second one is taken by its place.
  const [, emmanuel] = EMPLOYEES as [Employee, Employee, Employee];
  const employeeId = emmanuel.id;
  // At 50 000 a time, 600 000 is twelve instalments. It is stored before the first payroll is
  // frozen.
  loansOf(service).put({
    id: 'loan-roof',
    employeeId,
    reason: 'Mkopo wa paa la nyumba',
    outstandingMinor: 600_000,
    installmentMinor: 50_000,
  });
  // Oldest month first: in May 2024 this gives 2024-01 up to 2024-05.
  const months = Array.from({ length: MONTHS_BACK + 1 }, (_, back) => monthsAgo(service, MONTHS_BACK - back));
  months.forEach((periodKey, position) => {
    const period = { employeeId, periodStart: `${periodKey}-01`, periodEnd: lastDayOf(periodKey) };
    const current = periodKey === monthKey(service);
    // The finished months rise from 900 over 940 and 980 to 1020, so the last one passes its
    // target of 1000. This weight of 7000 and the 3000 of the next target make 10 000 basis
    // points, the whole.
    targetsOf(service).put({
      ...period,
      id: `parcels-${periodKey}`,
      title: 'Vifurushi vilivyotumwa kwa wakati',
      targetQuantity: 1000,
      actualQuantity: current ? 640 : 900 + 40 * position,
      unit: 'vifurushi',
      weightBps: 7000,
      source: 'Mfumo wa ghala',
    });
    targetsOf(service).put({
      ...period,
      id: `customers-${periodKey}`,
      title: 'Maoni mazuri ya wateja',
      targetQuantity: 50,
      // Nobody has counted this month's yet.
      actualQuantity: current ? undefined : 40,
      unit: 'maoni',
      weightBps: 3000,
      source: 'Msimamizi',
    });
    payEntriesOf(service).put({
      id: `attendance-${periodKey}`,
      employeeId,
      periodKey,
      kind: 'AUTOMATIC_BONUS',
      amount: 15_000,
      reason: 'Mahudhurio kamili',
    });
    // The current month keeps its targets and bonus but has no frozen payroll yet.
    if (current) return;
    // Comes after the targets and the bonus of the same month. Positions 0 to 2 are then paid, and
    // position 3 is only adjusted by -12 500.
    const entry = freezePayroll(service, emmanuel, periodKey);
    // The last month still waits for its payment.
    if (position === MONTHS_BACK - 1) adjustPayroll(service, entry, -12_500);
    else payPayroll(service, entry, 'BANK_TRANSFER');
  });
}

/**
 * Only the type is required; seedRequests adds the id, the employee, the state and the times.
 */
type Told = Partial<EmployeeRequest> & Pick<EmployeeRequest, 'type'>;
type Answer = [status: string, body: Body];

/** What Emmanuel has asked for, how many days ago, and what was answered. */
function seedRequests(service: Service): void {
  // The leave runs from day 20 to day 29, both included, which makes the ten days requested. The
  // answer offers seven from the same start.
  const start = dayKey(service, 20);
  const requests: [id: string, daysAgo: number, request: Told, ...answers: Answer[]][] = [
    [
      'advance-school',
      1,
      { type: 'SALARY_ADVANCE', requestedAmountMinor: 120_000, reason: 'Ada ya shule' },
      ['OFFERED', { amount: 80_000, note: 'Tunaweza kutoa kiasi hiki mwezi huu.' }],
    ],
    [
      'leave-home',
      2,
      {
        type: 'LEAVE',
        requestedDays: 10,
        requestedStartDateKey: start,
        requestedEndDateKey: dayKey(service, 29),
        reason: 'Kwenda nyumbani Moshi',
        finalApproverName: 'Rehema Shirima',
      },
      ['PROPOSED', { days: 7, start, note: 'Wiki ya pili tuna mizigo mingi.' }],
    ],
    [
      'scale-broken',
      6,
      { type: 'COMPLAINT', message: 'Mizani ya ghala haifanyi kazi vizuri.' },
      ['RESPONDED', { note: 'Asante. Fundi anakuja Jumatatu.' }],
    ],
  ];
  for (const [id, daysAgo, request, ...answers] of requests) {
    // The fields after the spread win, so a request cannot bring its own id or state.
    const asked = {
      ...request,
      id,
      employeeId: 'emmanuel',
      requestKey: id,
      status: 'REQUESTED',
      routedToName: 'Halima Ngowi',
      createdAt: service.clock.iso(-daysAgo * 24 * 3600_000),
    };
    // Stores the request, then gives each answer to the record that the one before returned.
    // Without answers the request would simply stay REQUESTED.
    answers.reduce(
      (record, [status, body]) => answerRequest(service, record, status, body),
      requestsOf(service).put(asked),
    );
  }
  // Written in its final state without passing through answerRequest: 120 minutes asked and
  // approved, 90 verified.
  overtimeOf(service).put({
    id: 'overtime-loading',
    employeeId: 'emmanuel',
    requestKey: 'overtime-loading',
    dateKey: dayKey(service, -3),
    requestedMinutes: 120,
    approvedMinutes: 120,
    verifiedMinutes: 90,
    periodKey: monthKey(service),
    status: 'VERIFIED',
    reason: 'Kupakia lori la Dodoma',
    routedToName: 'Halima Ngowi',
    createdAt: service.clock.iso(-4 * 24 * 3600_000),
  });
}

/**
 * Date.UTC carries a month below zero over into the year before: three months before 2024-02 is
 * month -2 of 2024, which gives 2023-11. Day 1 exists in every month, and UTC at both ends keeps
 * the local time zone from shifting the result.
 */
function monthsAgo(service: Service, months: number): string {
  const [year, month] = monthKey(service).split('-').map(Number) as [number, number];
  return new Date(Date.UTC(year, month - 1 - months, 1)).toISOString().slice(0, 7);
}

/**
 * The month counted from 1 is the index of the following month, and its day 0 is the last day of
 * the one wanted: 2024-02 gives 2024-02-29.
 */
function lastDayOf(periodKey: string): string {
  const [year, month] = periodKey.split('-').map(Number) as [number, number];
  return new Date(Date.UTC(year, month, 0)).toISOString().slice(0, 10);
}
