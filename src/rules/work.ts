import type {
  EmployeePayrollEntry,
  EmployeeReportField,
  EmployeeRequest,
  EmployeeRequestInput,
  EmployeeTask,
  EmployeeToday,
  EmployeeWorkday,
  ReportMetrics,
} from '@/api/work';

const NUMBER = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** A typed text as a whole, or null: "4 boxes" and "1,500" are no numbers. */
export function typedNumber(text: string): number | null {
  const value = NUMBER.test(text.trim()) ? Number(text) : NaN;
  return Number.isFinite(value) ? value : null;
}

/** While the day is under way its tasks can be worked. */
export const isDayOpen = (workday: EmployeeWorkday | undefined) =>
  workday?.state === 'WORKING' || workday?.state === 'READY_TO_CHECK_OUT';

/** These two states change by themselves, or by the hand of the supervisor. */
export const changesByItself = (today: EmployeeToday | undefined) =>
  today?.workday?.state === 'BEFORE_START' || today?.workday?.state === 'WORKING';

/** What was done of a task: what is typed, else what the service holds. Null when it is no amount. */
export function quantityOf({ actualQuantity }: EmployeeTask, typed = ''): number | null {
  const quantity = typed.trim() ? typedNumber(typed) : (actualQuantity ?? null);
  return quantity !== null && quantity >= 0 ? quantity : null;
}

export const expectsQuantity = ({ expectedQuantity = 0 }: EmployeeTask) => expectedQuantity > 0;

/** What the person's fields come to, or the first field that is missing or no number. */
export function reportFrom(
  template: readonly EmployeeReportField[],
  values: Readonly<Record<string, string>>,
): { metrics: ReportMetrics } | { wrong: EmployeeReportField; missing: boolean } {
  const metrics: ReportMetrics = {};
  for (const field of template) {
    const value = values[field.id]?.trim() ?? '';
    const number = typedNumber(value);
    if (!value) {
      if (field.required) return { wrong: field, missing: true };
    } else if (field.type !== 'NUMBER') metrics[field.id] = value;
    else if (number !== null && number >= 0) metrics[field.id] = number;
    else return { wrong: field, missing: false };
  }
  return { metrics };
}

export type RequestType = EmployeeRequest['type'];
export type RequestTexts = Record<'amount' | 'reason' | 'message' | 'days' | 'start', string>;

export const isMoneyRequest = (type: RequestType) => type === 'SALARY_ADVANCE' || type === 'STAFF_LOAN';

const SHORTEST_REASON = 3;
const LONGEST_LEAVE = 366;

/** What the texts of a form ask for, or the first field that does not hold what it must. */
export function requestFrom(
  type: RequestType,
  texts: RequestTexts,
): { request: Omit<EmployeeRequestInput, 'requestId'> } | { wrong: keyof RequestTexts } {
  const reason = texts.reason.trim();
  if (isMoneyRequest(type)) {
    // "200,000" and "200.000" are the same money.
    const requestedAmountMinor = wholeAmount(texts.amount.replace(/[\s.,](?=\d{3}(?!\d))/g, ''));
    if (!requestedAmountMinor) return { wrong: 'amount' };
    return isReason(reason) ? { request: { type, requestedAmountMinor, reason } } : { wrong: 'reason' };
  }
  if (type === 'LEAVE') {
    const requestedDays = typedNumber(texts.days) ?? 0;
    const requestedStartDateKey = texts.start.trim();
    const days = Number.isInteger(requestedDays) && requestedDays >= 1 && requestedDays <= LONGEST_LEAVE;
    if (!days) return { wrong: 'days' };
    if (!/^\d{4}-\d\d-\d\d$/.test(requestedStartDateKey)) return { wrong: 'start' };
    return isReason(reason)
      ? { request: { type, requestedDays, requestedStartDateKey, reason } }
      : { wrong: 'reason' };
  }
  const message = texts.message.trim();
  return isReason(message) ? { request: { type, message } } : { wrong: 'message' };
}

/** A typed amount or number of minutes as it is sent: whole, and 0 for whatever is no such thing. */
export const wholeAmount = (text: string) => Math.max(0, Math.round(typedNumber(text) ?? 0));

export const isReason = (text: string) => text.trim().length >= SHORTEST_REASON;

/** Whether the employee has to answer what came back. */
export function awaitsDecision({ type, status }: EmployeeRequest): boolean {
  const state = status?.toUpperCase();
  return state === 'OFFERED' || (type === 'LEAVE' && state === 'PROPOSED');
}

export const isPaid = ({ paymentStatus }: EmployeePayrollEntry) => paymentStatus?.toUpperCase() === 'PAID';

/** What a month came to: what was paid, else the newest balance that was worked out; 0 is a balance too. */
export function payrollBalance(entry: EmployeePayrollEntry): number {
  if (isPaid(entry)) return entry.paidAmountMinor ?? 0;
  const { adjustedBalanceMinor, amounts } = entry;
  return adjustedBalanceMinor ?? amounts?.projectedBalanceMinor ?? amounts?.currentBalanceMinor ?? 0;
}
