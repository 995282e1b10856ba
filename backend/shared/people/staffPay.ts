import type { EmployeeRequest } from '@/api/work';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { monthKey } from './employees';

/** What goes on top of an employee's pay in a month, or was taken from it. Whole shillings. */
export type PayEntry = StoredRecord & {
  employeeId: string;
  periodKey: string;
  kind: 'AUTOMATIC_BONUS' | 'SPECIAL_BONUS' | 'SALARY_ADVANCE' | 'LOAN_INSTALLMENT' | 'OTHER_DEDUCTION';
  amount: number;
  reason: string;
};

export type StaffLoan = StoredRecord & {
  employeeId: string;
  reason: string;
  outstandingMinor: number;
  installmentMinor: number;
};

/** A paid advance comes off this month's pay; a paid loan is owed from now on. */
export function payOutRequest(service: Service, request: EmployeeRequest & { employeeId: string }): void {
  const { id, employeeId, type, reason = '', offeredAmountMinor = 0, offeredInstallmentMinor } = request;
  if (type === 'SALARY_ADVANCE') {
    const periodKey = monthKey(service);
    payEntriesOf(service).put({ id, employeeId, periodKey, kind: type, amount: offeredAmountMinor, reason });
  } else {
    loansOf(service).put({
      id,
      employeeId,
      reason,
      outstandingMinor: offeredAmountMinor,
      installmentMinor: offeredInstallmentMinor ?? offeredAmountMinor,
    });
  }
}

export const payEntriesOf = ({ store }: Service) => store.collection<PayEntry>('pay_entries');

export const loansOf = ({ store }: Service) => store.collection<StaffLoan>('staff_loans');
