/*
 * Sums up a deal at its end, for goods and services alike, and offers the buyer's rating when one
 * is still due. The transaction comes from CurrentTransaction and is kept live, so the headline
 * and the status row can follow a payout that is still running. One flag, running, decides both
 * how the status is drawn and whether rating is offered. A second, service, picks the rows that
 * differ between the two kinds of deal.
 */
import { View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import { useRatingCheck } from '@/components/ratings/useRatingCheck';
import ReceiptButton from '@/components/receipts/ReceiptButton';
import Screen from '@/components/Screen';
import HandedOver from '@/components/service/HandedOver';
import SummaryCard from '@/components/SummaryCard';
import ChatButton from '@/components/transactions/ChatButton';
import CurrentTransaction from '@/components/transactions/CurrentTransaction';
import Headline from '@/components/transactions/Headline';
import StatePill from '@/components/transactions/StatePill';
import StatusBadge from '@/components/transactions/StatusBadge';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { useOutcome } from '@/components/transactions/useOutcome';
import WayHome from '@/components/transactions/WayHome';
import { tzs, writtenMoment } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { purchaseKind } from '@/rules/purchaseKind';
import { getTransactionType } from '@/rules/transactions';
import { moneyOfDeal, STATUS } from '@/rules/transactionStatus';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The hooks of Completed need a transaction as their argument. Keeping them in an inner component
 * lets them run unconditionally once there is one.
 */
export default function CompletedScreen() {
  return <CurrentTransaction>{(transaction) => <Completed transaction={transaction} />}</CurrentTransaction>;
}

/** The end of a transaction. A seller can come here before the payout has ended, and then reads how it stands. */
function Completed({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  useLiveTransaction(transaction);
  // May be undefined. Spreading it after the default title in Headline lets an outcome replace
  // that title, while undefined changes nothing and leaves the default standing.
  const outcome = useOutcome(transaction);
  const { alreadyRated } = useRatingCheck(transaction, 'COMPLETED_RATING_CHECK_FAILED');
  const styles = useStyles();
  // These defaults step in for undefined but not for null. Courier and tracking number are handled
  // with || further down, so an empty string there also becomes '-'.
  const { status, product = '', seller = '', courier, trackingNumber, serviceCompletion } = transaction;
  // moneyOfDeal answers in words, so this must match its phrase to the letter. While it is true
  // the status row shows the real status with the outcome's title; otherwise it shows the fixed
  // COMPLETED badge, whatever the exact status is.
  const running = moneyOfDeal(status) === 'on its way to the seller';
  // A service is listed with its provider and the moment its completion was submitted, goods with
  // seller, courier and reference. Amount and status are common to both.
  const service = getTransactionType(transaction) === 'service';
  // What Vumaro itself sells has nobody to rate.
  const mayRate = !alreadyRated && !running && !purchaseKind(transaction).promotion;
  // Built on every render but handed to WayHome as its first action only if mayRate holds.
  const rate = { title: t('uiCopy.toaMaoniK78ad54'), onPress: () => instantPush('/rating') };

  return (
    <Screen footer={<WayHome transaction={transaction} first={mayRate ? rate : undefined} />}>
      <View style={styles.center}>
        <Headline icon="🎉" title={t('uiCopy.transactionCompletedK3d5c94')} {...outcome} />
        <ChatButton transaction={transaction} />
        <SummaryCard
          rows={[
            ...(service
              ? [
                  { label: t('uiCopy.hudumaKc3cd56'), value: product },
                  { label: normalizeHeadingCase(t('uiCopy.mtoaHudumaK433051')), value: seller },
                ]
              : [
                  { label: t('uiCopy.productKdd3b86'), value: product },
                  { label: t('uiCopy.sellerKec3ef0'), value: seller },
                ]),
            { label: t('uiCopy.amountK43dc85'), value: tzs(transaction.amount) },
            ...(service
              ? [
                  {
                    label: t('uiCopy.completionK2ff255'),
                    value: writtenMoment(serviceCompletion?.submittedAt, '-'),
                  },
                ]
              : [
                  { label: t('uiCopy.deliveryK9631af'), value: courier || '-' },
                  { label: t('uiCopy.referenceKdb1c78'), value: trackingNumber || '-' },
                ]),
            {
              label: t('uiCopy.statusKbae7d5'),
              value: running ? (
                <StatePill badge status={status} label={outcome?.title} />
              ) : (
                <StatusBadge status={STATUS.COMPLETED} />
              ),
            },
          ]}
        />
        <ReceiptButton transaction={transaction} />
        <HandedOver transaction={transaction} />
      </View>
    </Screen>
  );
}

const useStyles = themedStyles(({ spacing }) => ({
  center: { flexGrow: 1, justifyContent: 'center', gap: spacing.md },
}));
