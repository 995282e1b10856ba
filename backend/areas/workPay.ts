/*
 * Works out what an employee earns in a month from pay terms, targets, verified overtime, pay
 * entries and loans, shows it to that employee, and lets a control route close, correct and pay
 * the month. The earnings route calculates afresh on each request, whereas closing stores a
 * snapshot of the same calculation, and correcting and paying work from that snapshot. The order
 * is freeze, adjust, pay; a paid record takes no more corrections. Months are "YYYY-MM" and days
 * "YYYY-MM-DD" texts, so comparing them as texts compares them in time.
 */
import type { EmployeeEarnings, EmployeePayrollEntry } from '@/api/work';
import { number, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { sayTo } from '../core/words';
import {
  dayKey,
  employeeOf,
  employeesOf,
  monthKey,
  overtimeOf,
  type Employee,
} from '../shared/people/employees';
import { payEntriesOf, loansOf, type PayEntry, type StaffLoan } from '../shared/people/staffPay';

/** What somebody is to reach in a period; its weight says how much of the performance pay hangs on it. */
type Target = StoredRecord & {
  employeeId: string;
  title: string;
  /**
   * Its month alone decides which month's pay the target counts towards: one running from
   * 2026-01-15 to 2026-02-15 belongs to 2026-01.
   */
  periodStart: string;
  periodEnd: string;
  /**
   * Divides the counted quantity wherever achievement is worked out, so it has to be above zero.
   */
  targetQuantity: number;
  /** Missing while nobody has counted. */
  actualQuantity?: number;
  unit: string;
  weightBps: number;
  source: string;
};

/**
 * One closed month of one employee. The amounts stay as they were at closing; corrections gather
 * in adjustmentTotalMinor beside them.
 */
type PayrollRecord = StoredRecord &
  EmployeePayrollEntry & { employeeId: string; amounts: Amounts; adjustmentTotalMinor: number };

const WHOLE_BPS = 10_000;
/**
 * The kinds that add to pay. Every other kind counts as already taken, so a new kind lowers the
 * balance unless it is listed here.
 */
const BONUSES: PayEntry['kind'][] = ['AUTOMATIC_BONUS', 'SPECIAL_BONUS'];

export const workPay: Area = {
  install(service) {
    const { rest, control } = service;

    rest('GET', '/hr/me/earnings', { access: 'user' }, (call) => {
      const employee = employeeOf(service, call);
      return earningsOf(service, employee, call.query.period ?? monthKey(service));
    });

    rest('GET', '/hr/me/payroll', { access: 'user' }, (call) => {
      const { id } = employeeOf(service, call);
      // A limit that is missing, zero or no number falls back to 12; others are held between 1 and
      // 24, so 100 gives 24 and -5 gives 1.
      const periods = Math.min(24, Math.max(1, Math.round(Number(call.query.limit)) || 12));
      return {
        payroll: payrollOf(service)
          .filter(({ employeeId }) => employeeId === id)
          .sort((a, b) => b.periodKey.localeCompare(a.periodKey))
          .slice(0, periods)
          .map(({ id: _id, employeeId: _employee, ...entry }) => entry),
      };
    });

    rest('GET', '/hr/me/targets', { access: 'user' }, (call) => {
      const { id } = employeeOf(service, call);
      return {
        targets: targetsOf(service)
          .filter(({ employeeId, periodEnd }) => employeeId === id && periodEnd >= dayKey(service))
          .map((target) => {
            // An uncounted target shows as 0 here, while the earnings keep it apart as null. What
            // remains stops at 0, but the percentage may pass 100: 120 of 100 leaves 0 and shows
            // 120.
            const { targetQuantity, actualQuantity = 0 } = target;
            return {
              id: target.id,
              title: target.title,
              periodStart: target.periodStart,
              periodEnd: target.periodEnd,
              unit: target.unit,
              targetQuantity,
              actualAsOfDate: actualQuantity,
              remainingQuantity: Math.max(0, targetQuantity - actualQuantity),
              achievementPercent: (100 * actualQuantity) / targetQuantity,
              displayStatus: sayTo(call.account, actualQuantity < targetQuantity ? GOING_ON : REACHED),
            };
          }),
      };
    });

    // Plays the employer, who closes a month, corrects it and pays it.
    control('POST', '/work/payroll/:userId', ({ params, body }) => {
      const employee = employeesOf(service).get(params.userId ?? '');
      if (!employee) throw new Refusal(404, 'NOT_FOUND', `"${params.userId}" is no employee.`);
      const period = text(body, 'period', 7);
      // Closing comes first because the other two steps need its record. For a month closed
      // earlier it just returns that record, so corrections and payment can follow in later calls;
      // each call that carries an adjustment adds it once more.
      let entry = freezePayroll(service, employee, period);
      if ('adjustment' in body)
        entry = adjustPayroll(service, entry, number(body, 'adjustment', { whole: true }));
      // Comes after the adjustment, so that a body with both pays the corrected balance.
      if ('source' in body) entry = payPayroll(service, entry, text(body, 'source'));
      return entry;
    });
  },
};

/** How an employee's pay stands in a month. All its figures come from the same records. */
function earningsOf(service: Service, employee: Employee, periodKey: string): EmployeeEarnings {
  if (!employee.pay) return { active: false };
  // Splits the entries just as takenMinor does, so the listed amounts add up to that figure.
  const taken = entriesOf(service, employee, periodKey).filter(({ kind }) => !BONUSES.includes(kind));
  return {
    active: true,
    periodKey,
    amounts: amountsOf(service, employee, employee.pay, periodKey),
    kpis: targetsIn(service, employee, periodKey).map((target) => ({
      key: target.id,
      label: target.title,
      rawAchievementBps: achievementOf(target),
      weightBps: target.weightBps,
      source: target.source,
      actualValue: target.actualQuantity,
      targetValue: target.targetQuantity,
      unit: target.unit,
    })),
    taken: taken.map(({ id, kind, amount, reason }) => ({
      id,
      type: kind,
      amountMinor: amount,
      reason,
      status: 'CONFIRMED',
    })),
    loans: loansOf(service)
      .filter(({ employeeId, outstandingMinor }) => employeeId === employee.id && outstandingMinor > 0)
      .map(({ id, outstandingMinor, installmentMinor }) => ({ id, outstandingMinor, installmentMinor })),
  };
}

/**
 * Derived from the calculation, so a field added there also changes what a payroll record is
 * expected to hold.
 */
type Amounts = ReturnType<typeof amountsOf>;

/**
 * Gives three views of the month: confirmed counts the basic pay accrued so far, projected the
 * whole basic pay, potential also the full performance pay. With basic 300,000, performance
 * 100,000 half achieved, no extras and half the month gone, they come to 200,000, 350,000 and
 * 400,000 before deductions.
 */
function amountsOf(
  service: Service,
  employee: Employee,
  pay: NonNullable<Employee['pay']>,
  periodKey: string,
) {
  const entries = entriesOf(service, employee, periodKey);
  const sumOf = (wanted: (entry: PayEntry) => boolean) =>
    entries.filter(wanted).reduce((sum, { amount }) => sum + amount, 0);
  // Only verified minutes count. Overtime that is merely requested or approved adds nothing.
  const verified = overtimeOf(service)
    .filter((overtime) => overtime.employeeId === employee.id && overtime.periodKey === periodKey)
    .reduce((minutes, { verifiedMinutes = 0 }) => minutes + verifiedMinutes, 0);

  const accruedBasicMinor = Math.round(pay.monthlyBasic * shareOfMonth(service, periodKey));
  // Rounded once, after the sum, so that several targets do not pile up rounding errors. Full pay
  // of 200,000, a weight of 5,000 and an achievement of 8,000 give 80,000.
  const confirmedPerformancePayMinor = Math.round(
    targetsIn(service, employee, periodKey).reduce((sum, target) => {
      // Going beyond a target pays no more than reaching it, and an uncounted one pays nothing.
      const achieved = Math.min(WHOLE_BPS, achievementOf(target) ?? 0);
      return sum + (pay.fullPerformance * target.weightBps * achieved) / WHOLE_BPS ** 2;
    }, 0),
  );
  const automaticBonusMinor = sumOf(({ kind }) => kind === 'AUTOMATIC_BONUS');
  const specialBonusMinor = sumOf(({ kind }) => kind === 'SPECIAL_BONUS');
  // The rate is for an hour and the time in minutes: 90 minutes at 4,000 make 6,000.
  const overtimeMinor = Math.round((pay.overtimeHour * verified) / 60);
  const takenMinor = sumOf(({ kind }) => !BONUSES.includes(kind));

  // It comes off when the month is closed, and then stands among the entries.
  const instalments =
    periodKey === monthKey(service)
      ? loansOf(service)
          .filter(({ employeeId }) => employeeId === employee.id)
          .reduce((sum, loan) => sum + instalmentOf(loan), 0)
      : 0;

  const extras = automaticBonusMinor + specialBonusMinor + overtimeMinor;
  const confirmedGrossMinor = accruedBasicMinor + confirmedPerformancePayMinor + extras;
  const projectedGrossMinor = pay.monthlyBasic + confirmedPerformancePayMinor + extras;
  return {
    accruedBasicMinor,
    confirmedPerformancePayMinor,
    automaticBonusMinor,
    specialBonusMinor,
    overtimeMinor,
    takenMinor,
    confirmedGrossMinor,
    projectedGrossMinor,
    currentBalanceMinor: confirmedGrossMinor - takenMinor,
    projectedBalanceMinor: projectedGrossMinor - takenMinor - instalments,
    potentialBalanceMinor: pay.monthlyBasic + pay.fullPerformance + extras - takenMinor - instalments,
  };
}

/** How much of a month's work lies behind the employee. */
function shareOfMonth(service: Service, periodKey: string): number {
  const today = dayKey(service);
  // A past month counts in full and a future one not at all; only the current month needs the
  // division below.
  if (periodKey !== today.slice(0, 7)) return periodKey < today ? 1 : 0;
  const [year, month, day] = today.split('-').map(Number) as [number, number, number];
  // Day 0 of the following month is the last day of this one, which gives the month's length. On
  // 2026-02-14 the share is 14 / 28, or 0.5, with today counted as a full day.
  return day / new Date(Date.UTC(year, month, 0)).getUTCDate();
}

/** Closes a month that is over: its loans are paid back by an instalment, and its figures no longer change. */
export function freezePayroll(service: Service, employee: Employee, periodKey: string): PayrollRecord {
  // One id for each employee and month. A repeated closing finds the record and returns before it
  // touches any loan, so no instalment is taken twice.
  const id = `${employee.id}_${periodKey}`;
  const frozen = payrollOf(service).get(id);
  if (frozen) return frozen;
  if (!employee.pay || periodKey >= monthKey(service)) {
    throw new Refusal(409, 'NOT_OVER', `${periodKey} cannot be closed for ${employee.id}.`);
  }
  for (const loan of loansOf(service).filter(({ employeeId }) => employeeId === employee.id)) {
    const amount = instalmentOf(loan);
    // A loan already paid back yields 0 and gets no entry. With 50,000 open and instalments of
    // 20,000, three closings take 20,000, 20,000 and 10,000.
    if (!amount) continue;
    loansOf(service).patch(loan.id, { outstandingMinor: loan.outstandingMinor - amount });
    payEntriesOf(service).put({
      id: `${loan.id}_${periodKey}`,
      employeeId: employee.id,
      periodKey,
      kind: 'LOAN_INSTALLMENT',
      amount,
      reason: loan.reason,
    });
  }
  // The instalment entries must be stored before this point: for a past month amountsOf plans no
  // instalments and finds them only among the entries, as part of takenMinor.
  return payrollOf(service).put({
    id,
    employeeId: employee.id,
    periodKey,
    paymentStatus: 'FROZEN',
    amounts: amountsOf(service, employee, employee.pay, periodKey),
    adjustmentTotalMinor: 0,
  });
}

/**
 * Adds to the running total and starts again from the frozen balance, so corrections never
 * compound. With 350,000 projected, -20,000 and then 5,000 leave a total of -15,000 and a balance
 * of 335,000.
 */
export function adjustPayroll(service: Service, entry: PayrollRecord, amount: number): PayrollRecord {
  if (entry.paymentStatus === 'PAID') throw new Refusal(409, 'PAID', `${entry.periodKey} is paid already.`);
  const adjustmentTotalMinor = entry.adjustmentTotalMinor + amount;
  return payrollOf(service).patch(entry.id, {
    adjustmentTotalMinor,
    adjustedBalanceMinor: entry.amounts.projectedBalanceMinor + adjustmentTotalMinor,
  });
}

/**
 * Paying again returns the paid record unchanged, even with another source. A month without
 * corrections pays the projected balance, and a negative balance pays 0.
 */
export function payPayroll(service: Service, entry: PayrollRecord, paymentSource: string): PayrollRecord {
  if (entry.paymentStatus === 'PAID') return entry;
  return payrollOf(service).patch(entry.id, {
    paymentStatus: 'PAID',
    paidAmountMinor: Math.max(0, entry.adjustedBalanceMinor ?? entry.amounts.projectedBalanceMinor),
    paymentSource,
    paymentReference: `VMP-${entry.periodKey}`,
  });
}

/** What a month's pay gives back of a loan. */
const instalmentOf = ({ outstandingMinor, installmentMinor }: StaffLoan) =>
  Math.min(outstandingMinor, installmentMinor);

/**
 * Null means that nobody has counted, which differs from a counted 0. The result is not capped:
 * 130 of 100 gives 13,000, and amountsOf sets the limit for pay.
 */
const achievementOf = ({ actualQuantity, targetQuantity }: Target) =>
  actualQuantity === undefined ? null : Math.round((WHOLE_BPS * actualQuantity) / targetQuantity);

const targetsIn = (service: Service, { id }: Employee, periodKey: string) =>
  targetsOf(service).filter(
    ({ employeeId, periodStart }) => employeeId === id && periodStart.startsWith(periodKey),
  );

const entriesOf = (service: Service, { id }: Employee, periodKey: string) =>
  payEntriesOf(service).filter((entry) => entry.employeeId === id && entry.periodKey === periodKey);
export const targetsOf = ({ store }: Service) => store.collection<Target>('work_targets');
const payrollOf = ({ store }: Service) => store.collection<PayrollRecord>('payroll');

const GOING_ON = { sw: 'Linaendelea', en: 'Going on', fr: 'En cours' };
const REACHED = { sw: 'Limefikiwa', en: 'Reached', fr: 'Atteint' };
