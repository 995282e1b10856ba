import { localizedCopy } from '@/content/localizedCopy';
import { keyValueStore } from '@/platform/keyValueStore';
import { currentLocation, loadLocation, requestLocationPermission } from '@/platform/location';
import { PermissionMissing } from '@/platform/permissionMissing';

import { apiRequest } from './core/client';
import { withQuery } from './core/paging';
import { sendSurely } from './core/sendSurely';

/** The employee workspace is offered only while `active` is exactly true. */
export type EmployeeStatus = { active: boolean };

export type WorkdayState =
  'OFF_DAY' | 'BEFORE_START' | 'READY_TO_START' | 'WORKING' | 'READY_TO_CHECK_OUT' | 'CLOSED' | 'ENDED';

export type EmployeeWorkday = {
  state: WorkdayState;
  canCheckIn: boolean;
  canCheckOut: boolean;
  /** As the service writes it. */
  startTime: string;
};

export type EmployeeTask = {
  id: string;
  title: string;
  status: 'TODO' | 'IN_PROGRESS' | 'DONE';
  /** A quantity is asked for only when more than 0 is expected. */
  expectedQuantity?: number;
  actualQuantity?: number | null;
  unit?: string;
  note?: string;
  reviewStatus?: 'UNREVIEWED' | 'ACCEPTED' | 'REWORK';
  /** A review names the revision that the reviewer saw. */
  qualityRevision?: number;
};

export type EmployeeReportField = {
  id: string;
  label: string;
  type: 'NUMBER' | 'TEXT';
  required?: boolean;
  unit?: string;
};

export type ReportMetrics = Record<string, number | string>;

/** What an employee hands in at the end of the day. */
export type EmployeeReportInput = { metrics: ReportMetrics; extraNote?: string };

export type EmployeeToday = {
  workday: EmployeeWorkday;
  tasks: EmployeeTask[];
  reportTemplate: EmployeeReportField[];
  /** There once it has been handed in. */
  dailyReport?: { metrics: ReportMetrics; templateSnapshot: EmployeeReportField[] };
  /** What the system itself saw the employee do today. */
  systemActivitySummary?: { total: number; lines: string[] };
};

export type EmployeeTeamMember = {
  employee: { userId: string; displayName?: string; jobTitle: string };
  performance: { score: number | null };
};

/** Where the phone is, as proof for checking in and out; the service judges it. */
export type LocationEvidence = {
  latitude: number;
  longitude: number;
  accuracyMeters: number;
  mocked: boolean;
};

/** Amounts of the work area are whole TZS, whatever their names say. */
export type EmployeeEarnings = {
  /** Without a compensation plan there is nothing else to show. */
  active: boolean;
  periodKey?: string;
  amounts?: Partial<Record<EarningsAmount, number>>;
  kpis?: {
    key: string;
    label: string;
    /** Ten thousandths; null while the figure is pending. */
    rawAchievementBps: number | null;
    weightBps: number;
    source: string;
    actualValue?: number | string;
    targetValue: number | string;
    unit?: string;
  }[];
  taken?: { id: string | number; type: string; amountMinor: number; reason?: string; status?: string }[];
  loans?: { id: string | number; outstandingMinor: number; installmentMinor: number }[];
};

type EarningsAmount =
  | 'confirmedGrossMinor'
  | 'takenMinor'
  | 'currentBalanceMinor'
  | 'projectedBalanceMinor'
  | 'potentialBalanceMinor'
  | 'accruedBasicMinor'
  | 'confirmedPerformancePayMinor'
  | 'automaticBonusMinor'
  | 'specialBonusMinor'
  | 'overtimeMinor';

export type EmployeePayrollEntry = {
  periodKey: string;
  /** "PAID" in any letter case; everything else means that the period is frozen. */
  paymentStatus?: string;
  paidAmountMinor?: number;
  adjustedBalanceMinor?: number | null;
  amounts?: {
    projectedBalanceMinor: number;
    currentBalanceMinor: number;
    projectedGrossMinor?: number;
    takenMinor?: number;
  };
  adjustmentTotalMinor?: number;
  paymentSource?: string;
  paymentReference?: string;
};

export type EmployeeTarget = {
  id: string;
  title: string;
  achievementPercent: number;
  periodStart: string;
  periodEnd: string;
  actualAsOfDate: number;
  targetQuantity: number;
  remainingQuantity: number;
  unit: string;
  displayStatus: string;
};

export type EmployeeOvertimeRequest = {
  id: string | number;
  status?: string;
  dateKey: string;
  requestedMinutes: number;
  approvedMinutes?: number;
  verifiedMinutes?: number;
  reason?: string;
  routedToName: string;
};

export type EmployeeRequest = {
  id: string;
  type: 'SALARY_ADVANCE' | 'STAFF_LOAN' | 'LEAVE' | 'COMPLAINT' | 'SUGGESTION';
  status?: string;
  requestedAmountMinor?: number;
  requestedDays?: number;
  requestedStartDateKey?: string;
  requestedEndDateKey?: string;
  reason?: string;
  message?: string;
  routedToName?: string;
  finalApproverName?: string;
  offeredAmountMinor?: number;
  offeredInstallmentMinor?: number;
  offerNote?: string;
  proposedDays?: number;
  proposedStartDateKey?: string;
  proposedEndDateKey?: string;
  proposalNote?: string;
  rejectionReason?: string;
  adminResponse?: string;
  paymentSource?: string;
};

/** `requestId` is made by whoever asks, and kept until the request has gone through. */
export type EmployeeRequestInput = Pick<
  EmployeeRequest,
  'type' | 'requestedAmountMinor' | 'requestedDays' | 'requestedStartDateKey' | 'reason' | 'message'
> & { requestId: string };

export type EmployeeOvertimeInput = Pick<EmployeeOvertimeRequest, 'dateKey' | 'requestedMinutes'> & {
  reason: string;
  requestId: string;
};

export type EmployeeTaskPatch = { status: EmployeeTask['status']; actualQuantity?: number; note: string };

const UNKNOWN_ACCURACY_METERS = 9999;

export const getEmployeeStatus = () => read('/hr/me/status');
export const getEmployeeToday = () => read('/hr/me/today');

export async function checkInEmployee(): Promise<void> {
  await write('POST', '/hr/me/check-in', { location: await locationEvidence() });
}

export async function checkOutEmployee({ metrics, extraNote }: EmployeeReportInput): Promise<void> {
  const report = { metrics, ...(extraNote && { extraNote }) };
  await write('POST', '/hr/me/check-out', { location: await locationEvidence(), report });
}

/** Hands the report in by itself; checking out brings it along. */
export async function submitEmployeeDailyReport(report: EmployeeReportInput): Promise<void> {
  await write('POST', '/hr/me/daily-report', report);
}

export async function updateEmployeeTask(taskId: string, patch: EmployeeTaskPatch): Promise<void> {
  await write('PATCH', `/hr/me/tasks/${encodeURIComponent(taskId)}`, patch);
}

export const getEmployeePerformance = (days = 7) => read(`/hr/me/performance?days=${days}`);

export const getEmployeeTeam = (days = 7) => read(`/hr/me/team?days=${days}`);

export const employeeTeamQuery = { queryKey: ['work-team'], queryFn: () => getEmployeeTeam() };

export const getDirectReportToday = (userId: string) =>
  read(`/hr/me/team/${encodeURIComponent(userId)}/today`);

export async function reviewDirectReportTask(
  userId: string,
  taskId: string,
  {
    note = '',
    ...review
  }: { reviewStatus: 'ACCEPTED' | 'REWORK'; expectedQualityRevision: number; note?: string },
): Promise<void> {
  const path = `/hr/admin/tasks/${encodeURIComponent(userId)}/${encodeURIComponent(taskId)}/review` as const;
  await write('POST', path, { ...review, note });
}

export const getEmployeeEarnings = (period?: string) => read(withQuery('/hr/me/earnings', { period }));

export const getEmployeeOvertime = (period?: string) => read(withQuery('/hr/me/overtime', { period }));

export async function requestEmployeeOvertime(input: EmployeeOvertimeInput): Promise<void> {
  await write('POST', '/hr/me/overtime', input, input.requestId);
}

export const getEmployeePayrollHistory = (periods = 12) =>
  read(`/hr/me/payroll?limit=${Math.min(24, Math.max(1, Math.round(periods)))}`);

export const getEmployeeRequests = () => read('/hr/me/requests');

export async function createEmployeeRequest(input: EmployeeRequestInput): Promise<void> {
  const { requestId } = input;
  await write('POST', '/hr/me/requests', { ...input, idempotencyKey: requestId }, requestId);
}

export async function decideEmployeeRequest(requestId: string, action: 'ACCEPT' | 'REJECT'): Promise<void> {
  await write('POST', `/hr/me/requests/${encodeURIComponent(requestId)}/decision`, { action });
}

export const getEmployeeTargets = () => read('/hr/me/targets');

async function locationEvidence(): Promise<LocationEvidence> {
  await loadLocation().catch(() => {
    throw new Error(localizedCopy('work.locationMissing'));
  });
  if (!(await requestLocationPermission()))
    throw new PermissionMissing(localizedCopy('work.locationRefused'));
  const { latitude, longitude, accuracy, mocked } = await currentLocation().catch(() => {
    throw new Error(localizedCopy('work.locationOff'));
  });
  return { latitude, longitude, accuracyMeters: accuracy ?? UNKNOWN_ACCURACY_METERS, mocked };
}

/** Work data changes under other hands: every read goes to the service. */
function read<Path extends string>(path: Path) {
  return apiRequest(path, { cache: 'no-store' });
}

/** All of these count once, however often they are sent: when an answer is lost, it is asked for again. */
function write(method: 'POST' | 'PATCH', path: string, body: object, requestId?: string) {
  const send = () =>
    apiRequest(path, {
      method,
      body: JSON.stringify(body),
      ...(requestId && { headers: { 'X-Idempotency-Key': requestId } }),
    });
  return sendSurely(send);
}

/** Which workspace somebody with several roles chose last, on this phone. */
export type AgentAppMode = 'agent' | 'user';
export type EmployeeAppMode = 'employee' | 'user';

export const getAgentAppMode = (userId?: string) => readMode(AGENT_MODE, userId, 'agent');
export const setAgentAppMode = (userId: string | undefined, mode: AgentAppMode) =>
  storeMode(AGENT_MODE, userId, mode);
export const getEmployeeAppMode = (userId?: string) => readMode(EMPLOYEE_MODE, userId, 'employee');
export const setEmployeeAppMode = (userId: string | undefined, mode: EmployeeAppMode) =>
  storeMode(EMPLOYEE_MODE, userId, mode);

const AGENT_MODE = 'vumaro:agent-app-mode';
const EMPLOYEE_MODE = 'vumaro:employee-app-mode';

async function readMode<Role extends string>(
  name: string,
  userId: string | undefined,
  role: Role,
): Promise<Role | 'user'> {
  if (!userId) return 'user';
  // Without an answer from the device the person lands where everybody does.
  const stored = await keyValueStore.get(`${name}:${userId}`).catch(() => null);
  return stored === role ? role : 'user';
}

async function storeMode(name: string, userId: string | undefined, mode: string): Promise<void> {
  if (userId) await keyValueStore.set(`${name}:${userId}`, mode);
}
