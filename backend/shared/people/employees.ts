import type { EmployeeOvertimeRequest, EmployeeRequest, EmployeeTask } from '@/api/work';
import { Refusal } from '../../core/refusal';
import type { Call, Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

/** Who works for Vumaro, under the account id. */
export type Employee = StoredRecord & {
  active: boolean;
  jobTitle: string;
  supervisorId?: string;
  /** Names the report that everybody in this role hands in at the end of a day. */
  role: string;
  /** What there is to do each day. */
  routine: Pick<EmployeeTask, 'title' | 'expectedQuantity' | 'unit'>[];
  /** Where they must be to start work; anywhere when there is none. */
  workPlace?: { latitude: number; longitude: number; radiusMeters: number };
  /** In whole shillings. */
  pay?: { monthlyBasic: number; fullPerformance: number; overtimeHour: number };
};

/** Who asked for something, when, and under which key. */
export type Asked = StoredRecord & { employeeId: string; requestKey: string; createdAt: string };

export type RequestRecord = EmployeeRequest & Asked & { decision?: 'ACCEPT' | 'REJECT' };

/** Once it was verified it is paid with the month of its `periodKey`. */
type Overtime = EmployeeOvertimeRequest & Asked & { periodKey?: string };

export const employeesOf = ({ store }: Service) => store.collection<Employee>('employees');
export const overtimeOf = ({ store }: Service) => store.collection<Overtime>('work_overtime');
export const requestsOf = ({ store }: Service) => store.collection<RequestRecord>('work_requests');

/** Whether a day lies in a leave that was approved. */
export const isOnLeave = (service: Service, employeeId: string, day: string): boolean =>
  requestsOf(service)
    .filter((request) => request.employeeId === employeeId && request.status === 'APPROVED')
    .some(
      ({ proposedStartDateKey: first = '', proposedEndDateKey: last = '' }) => first <= day && day <= last,
    );

/** The caller, who must be at work here. */
export function employeeOf(service: Service, { account }: Call<'user'>): Employee {
  const employee = employeesOf(service).get(account.id);
  if (employee?.active) return employee;
  throw new Refusal(403, 'NOT_AN_EMPLOYEE', NOT_EMPLOYED);
}

/** Tanzania is three hours ahead all year. */
const LOCAL_AHEAD_MS = 3 * 3600_000;

/** The local day, as in "2026-12-23", some days from now. */
export const dayKey = ({ clock }: Service, afterDays = 0) =>
  new Date(clock.now() + LOCAL_AHEAD_MS + afterDays * 24 * 3600_000).toISOString().slice(0, 10);

/** The local month, as in "2026-12". */
export const monthKey = (service: Service) => dayKey(service).slice(0, 7);

const NOT_EMPLOYED = {
  sw: 'Akaunti hii haina kazi inayoendelea Vumaro. Wasiliana na msimamizi wako.',
  en: 'This account has no active job at Vumaro. Ask your supervisor.',
  fr: 'Ce compte n’a pas d’emploi actif chez Vumaro. Contactez votre responsable.',
};
