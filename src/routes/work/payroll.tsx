/*
 * Lists an employee's past payroll, one card for each period. The query's answer fills the list,
 * and the rest of its result goes to WorkList as the reading state. Each card takes its balance
 * and paid state from the work rules and does no arithmetic itself.
 */
import { getEmployeePayrollHistory, type EmployeePayrollEntry } from '@/api/work';
import EmptyList from '@/components/EmptyList';
import Pill from '@/components/Pill';
import FactCard from '@/components/work/FactCard';
import { useWorkQuery } from '@/components/work/useWorkQuery';
import WorkList from '@/components/work/WorkList';
import { wholeTzs } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isPaid, payrollBalance } from '@/rules/work';

export default function EmployeePayrollScreen() {
  const { t } = useContentConfig();
  const title = t('hr.compensation.payrollHistory');
  const { data, ...reading } = useWorkQuery(
    { queryKey: ['payroll'], queryFn: () => getEmployeePayrollHistory() },
    { title, failed: t('hr.compensation.payrollHistoryLoadError') },
  );
  // Before an answer arrives the list is empty, not undefined. Entries are keyed by periodKey, so
  // a period should appear once.
  return (
    <WorkList
      title={title}
      data={data?.payroll ?? []}
      keyExtractor={({ periodKey }) => periodKey}
      reading={reading}
      empty={<EmptyList icon="📄" title={t('hr.compensation.noFrozenPayroll')} />}
      renderItem={({ item }) => <Month entry={item} />}
    />
  );
}

function Month({ entry }: { entry: EmployeePayrollEntry }) {
  const { t } = useContentConfig();
  const { periodKey, amounts, adjustmentTotalMinor, paymentSource, paymentReference } = entry;
  const paid = isPaid(entry);
  const method = `${t('hr.compensation.paymentMethod')}: ${paymentSource?.replaceAll('_', ' ') || '-'}`;
  // Stays empty when there is no reference, and the filter below then drops it, so the line does
  // not end in a loose separator.
  const reference = paymentReference && `${t('hr.compensation.paymentReference')}: ${paymentReference}`;
  // Entries of lines may be false: an adjustment of 0 or none gives no text, and neither does the
  // payment line of an unpaid month. The pill and the closing hint both follow paid, so they
  // agree.
  return (
    <FactCard
      title={periodKey}
      value={
        <Pill
          label={t(paid ? 'hr.compensation.paid' : 'hr.compensation.frozen')}
          tone={paid ? 'success' : 'info'}
        />
      }
      figure={wholeTzs(payrollBalance(entry))}
      lines={[
        `${t('hr.compensation.gross')} ${wholeTzs(amounts?.projectedGrossMinor)} · ${t('hr.compensation.takenLabel')} ${wholeTzs(amounts?.takenMinor)}`,
        Boolean(adjustmentTotalMinor) &&
          `${t('hr.compensation.postFreezeAdjustment')}: ${wholeTzs(adjustmentTotalMinor)}`,
        paid && [method, reference].filter(Boolean).join(' · '),
        t(paid ? 'hr.compensation.paidPayrollHint' : 'hr.compensation.historicalSnapshotHint'),
      ]}
    />
  );
}
