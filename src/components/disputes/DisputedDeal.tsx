/*
 * Shows the deal behind a dispute to the staff. DisputedDeal loads the transaction by its id and
 * shows a loading state until it is there; Deal then builds one table out of the agreed terms, the
 * delivery and the facts that came with the dispute. Which rows appear depends on whether the
 * purchase is a service, digital or a parcel. For a service, the evidence of the work follows
 * below.
 */
import type { Dispute, DisputeFacts, RefundCount } from '@/api/disputes';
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
  // What is left of the query result besides the data goes to LoadState, which is drawn only while
  // no transaction is held.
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

/**
 * A component of its own, because useTransactionFacts needs a loaded transaction and a hook cannot
 * be called behind a condition.
 */
function Deal({ dispute: { facts }, transaction }: { dispute: Dispute; transaction: Transaction }) {
  const { t } = useContentConfig();
  const agreed = useTransactionFacts(transaction);
  const { id, product, courier, trackingNumber, serviceCompletion } = transaction;
  const { service, digital } = purchaseKind(transaction);

  function handedOver(): SummaryRow[] {
    // Services and digital goods have no carrier, so these rows are left out altogether. For a
    // parcel, a missing carrier or number shows as '—': the gap itself tells the staff something.
    if (service || digital) return [];
    return [
      { label: localizedCopy('adminTransactions.carrier'), value: courier || '—' },
      { label: t('uiCopy.referenceKdb1c78'), value: trackingNumber || '—' },
      ...broughtByAgent(),
    ];
  }

  function broughtByAgent(): SummaryRow[] {
    const { assignedAgentName, deliveryDestination, receiverPhone: phone } = transaction;
    // Without an assigned agent there was no such delivery to describe, so destination and phone
    // are left out too.
    if (!assignedAgentName) return [];
    return [
      { label: t('uiCopy.agentK5ce2e6'), value: assignedAgentName },
      { label: t('uiCopy.destinationKd42713'), value: deliveryDestination || '—' },
      {
        label: t('uiCopy.simuYaMpokeajiK0167b5'),
        value: facts?.hasOtherReceiver ? localizedCopy('disputeCase.otherReceiver', { phone }) : phone || '—',
      },
    ];
  }

  /** What neither party may say of itself. */
  function known(facts: DisputeFacts): SummaryRow[] {
    // For removedFor, undefined and empty differ: undefined leaves the row out, while an empty
    // value keeps it with '—'.
    const { removedFor, sentAt, firstAccessAt, sellerPaidAt, purchases, sales } = facts;
    // A missing time is spelled out with the copy of none, so that "not sent" is read as a finding
    // and not as a gap.
    const moment = (label: CopyKey, time: string | undefined, none: CopyKey) => ({
      label: localizedCopy(label),
      value: time ? writtenMoment(time) : localizedCopy(none),
    });
    // A service has no row for sending or opening, a digital purchase has the first opening, and a
    // parcel the sending. The payment to the seller is listed only once it has happened. A parcel
    // neither sent nor paid out, with removedFor undefined, thus gives three rows: not sent, and
    // the refunds of buyer and seller.
    return [
      ...(removedFor === undefined
        ? []
        : [{ label: localizedCopy('lit.bd13dd127c'), value: removedFor || '—', long: true }]),
      ...(service
        ? []
        : digital
          ? [moment('disputeCase.firstOpened', firstAccessAt, 'disputeCase.notOpened')]
          : [moment('disputeCase.sent', sentAt, 'disputeCase.notSent')]),
      ...(sellerPaidAt
        ? [{ label: localizedCopy('disputeCase.sellerPaid'), value: writtenMoment(sellerPaidAt) }]
        : []),
      { label: localizedCopy('disputeCase.buyerRefunds'), value: share(purchases) },
      { label: localizedCopy('disputeCase.sellerRefunds'), value: share(sales) },
    ];
  }

  // Facts are optional on a dispute: without them the table ends after the delivery rows.
  return (
    <>
      <SummaryCard
        title={localizedCopy('lit.80d1a384a7')}
        rows={[
          { label: t('uiCopy.transactionIdK06d8ff'), value: id },
          { label: t('uiCopy.productServiceK109783'), value: product || '—' },
          ...agreed,
          ...handedOver(),
          ...(facts ? known(facts) : []),
        ]}
      />
      {service ? <WorkEvidence report={serviceCompletion} /> : null}
    </>
  );
}

/**
 * Gives both counts and no percentage: 2 refunded of 3 paid weighs differently from 20 of 30.
 */
const share = ({ refunded, paid }: RefundCount) =>
  localizedCopy('disputeCase.refundsOf', { v0: refunded, v1: paid });
