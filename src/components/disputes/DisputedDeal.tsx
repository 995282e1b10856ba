import type { Dispute, RefundCount } from '@/api/disputes';
import { getTransaction, type Transaction } from '@/api/transactions';
import LoadState from '@/components/LoadState';
import WorkEvidence from '@/components/service/WorkEvidence';
import Skeleton from '@/components/Skeleton';
import SummaryCard, { type SummaryRow } from '@/components/SummaryCard';
import { useTransactionFacts } from '@/components/transactions/useTransactionFacts';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { purchaseKind } from '@/rules/purchaseKind';

/** What was agreed and handed over, and how often either party was in a refund: neither of them says all of it. */
export default function DisputedDeal({ dispute }: { dispute: Dispute }) {
  const { transactionId: id } = dispute;
  const { data: transaction, ...reading } = useScreenQuery({
    queryKey: ['adminTransaction', id],
    queryFn: () => getTransaction(id),
  });
  return transaction ? (
    <Deal dispute={dispute} transaction={transaction} />
  ) : (
    <LoadState {...reading} skeleton={<Skeleton shape="facts" count={8} />} />
  );
}

function Deal({ dispute: { facts }, transaction }: { dispute: Dispute; transaction: Transaction }) {
  const { t } = useContentConfig();
  const agreed = useTransactionFacts(transaction);
  const { id, product, courier, trackingNumber, serviceCompletion } = transaction;
  const { service, digital } = purchaseKind(transaction);
  const moment = (time: string | undefined, none: CopyKey) =>
    time ? writtenMoment(time) : localizedCopy(none);

  function handedOver(): SummaryRow[] {
    if (service) return [];
    if (digital) {
      const value = moment(facts?.firstAccessAt, 'disputeCase.notOpened');
      return [{ label: localizedCopy('disputeCase.firstOpened'), value }];
    }
    return [
      { label: localizedCopy('adminTransactions.carrier'), value: courier || '—' },
      { label: t('uiCopy.referenceKdb1c78'), value: trackingNumber || '—' },
      { label: localizedCopy('disputeCase.sent'), value: moment(facts?.sentAt, 'disputeCase.notSent') },
    ];
  }

  return (
    <>
      <SummaryCard
        title={localizedCopy('lit.80d1a384a7')}
        rows={[
          { label: t('uiCopy.transactionIdK06d8ff'), value: id },
          { label: t('uiCopy.productServiceK109783'), value: product || '—' },
          ...agreed,
          ...handedOver(),
          ...(facts
            ? [
                { label: localizedCopy('disputeCase.buyerRefunds'), value: share(facts.purchases) },
                { label: localizedCopy('disputeCase.sellerRefunds'), value: share(facts.sales) },
              ]
            : []),
        ]}
      />
      {service ? <WorkEvidence report={serviceCompletion} /> : null}
    </>
  );
}

const share = ({ refunded, paid }: RefundCount) =>
  localizedCopy('disputeCase.refundsOf', { v0: refunded, v1: paid });
