/*
 * Shows a buyer an order on its way and lets them confirm that the goods came or report a problem.
 * CurrentTransaction supplies the transaction, and the inner component derives a few flags from
 * its status, its delivery status and the deadline instead of keeping state of its own. From these
 * flags arrival() builds the headline's message and actions() builds the footer. Confirming runs
 * through useConfirmReceipt, whose confirming flag locks the button while the work goes on.
 */
import { Text } from 'react-native';

import type { Transaction } from '@/api/transactions';
import PrimaryButton from '@/components/PrimaryButton';
import ReceiptButton from '@/components/receipts/ReceiptButton';
import Screen from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import ChatButton from '@/components/transactions/ChatButton';
import CurrentTransaction from '@/components/transactions/CurrentTransaction';
import Headline from '@/components/transactions/Headline';
import ProblemButton from '@/components/transactions/ProblemButton';
import SellersWords from '@/components/transactions/SellersWords';
import StatePill, { statusWords } from '@/components/transactions/StatePill';
import { useConfirmReceipt } from '@/components/transactions/useConfirmReceipt';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import WayHome from '@/components/transactions/WayHome';
import { localizedCopy } from '@/content/localizedCopy';
import { wholesaleQuantity } from '@/content/saleUnits';
import { tzs, writtenMoment } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { formatRemainingTime, getDeadlineStatus } from '@/rules/deadlines';
import { themedStyles } from '@/theme/themedStyles';

export default function BuyerShipmentScreen() {
  // The render prop receives a transaction already in hand, so BuyerShipment and its hooks can
  // take one as given and need no check for null.
  return (
    <CurrentTransaction>{(transaction) => <BuyerShipment transaction={transaction} />}</CurrentTransaction>
  );
}

/** The goods are on their way: the buyer confirms them, or says what is wrong. */
function BuyerShipment({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const refresh = useLiveTransaction(transaction);
  const { confirming, confirmReceipt } = useConfirmReceipt(transaction);
  // The clock's value is the second argument, so both results are worked out again on every render
  // and no countdown is stored here. canBuyerOpenDispute steers three places: the wording of the
  // arrival time, the problem button and the row with the remaining time.
  const { canBuyerOpenDispute, remainingMs } = getDeadlineStatus(transaction, useDeadlineClock());
  const styles = useStyles();
  const { status, courier, trackingNumber, deliveryMode } = transaction;
  const shipped = status === 'shipped';
  // Read from deliveryStatus, not from status. The two are separate fields, so 'shipped' alone
  // brings neither the sentence about the fare nor the rows for the receiver's phone and the
  // destination.
  const carried = transaction.deliveryStatus === 'in_transit';
  // When this is empty the whole row is left out, unlike courier and tracking number, which keep
  // their rows and show '-'.
  const quantity = wholesaleQuantity(transaction);
  // A new confirmation starts the seller's payout anew.
  const toConfirm = shipped || status === 'payout_failed';

  function arrival() {
    const time = writtenMoment(transaction.expectedDeliveryDate, '');
    const sentences = [
      time && localizedCopy(canBuyerOpenDispute ? 'delivery.wasToArrive' : 'delivery.arrives', { time }),
      carried && localizedCopy('delivery.farePaid'),
    ];
    // Drops the parts whose condition failed, so no blank line is left behind. With a time but
    // nothing carried the result is one line, with both it is two, and with neither it is an empty
    // string.
    return sentences.filter(Boolean).join('\n');
  }

  function actions() {
    // confirming is tested beside the status because the live transaction may leave 'shipped'
    // while the confirmation still runs. Without it the footer would switch to WayHome in the
    // middle of the work. A problem cannot be reported during that time either, since its button
    // is hidden while confirming.
    if (confirming || toConfirm) {
      return (
        <>
          {confirming ? <Text style={styles.note}>{t('payout.processing.message')}</Text> : null}
          <PrimaryButton
            title={confirming ? localizedCopy('manual.saving') : t('uiCopy.thibitishaKupokeaKabafd5')}
            disabled={confirming}
            onPress={confirmReceipt}
          />
          {canBuyerOpenDispute && !confirming ? (
            <ProblemButton
              title={
                deliveryMode === 'vumaro_assisted'
                  ? t('uiCopy.sijaridhikaK1cc91e')
                  : t('uiCopy.ripotiTatizoK66acd3')
              }
              onPress={() => instantPush('/dispute')}
            />
          ) : null}
        </>
      );
    }
    return <WayHome transaction={transaction} />;
  }

  return (
    <Screen header={{}} refresh={refresh} footer={actions()}>
      <Headline
        icon="📦"
        title={t('uiCopy.taarifaZaMzigoK458e7a')}
        message={shipped ? arrival() : undefined}
      />
      <ChatButton transaction={transaction} />
      <SummaryCard
        rows={[
          { label: t('uiCopy.productServiceK109783'), value: transaction.product ?? '' },
          ...(quantity ? [{ label: t('shops.wholesale.quantityLabel'), value: quantity }] : []),
          { label: t('uiCopy.sellerKec3ef0'), value: transaction.seller ?? '' },
          { label: t('uiCopy.amountK43dc85'), value: tzs(transaction.amount) },
          { label: t('uiCopy.deliveryMethodKfc01a7'), value: courier || '-' },
          { label: t('uiCopy.trackingReferenceK24bf58'), value: trackingNumber || '-' },
          // The buyer alone can tell that the parcel goes to somebody else.
          ...(carried
            ? [
                { label: t('uiCopy.simuYaMpokeajiK0167b5'), value: transaction.receiverPhone || '-' },
                { label: t('uiCopy.destinationKd42713'), value: transaction.deliveryDestination || '-' },
              ]
            : []),
          {
            label: t('uiCopy.statusKbae7d5'),
            value: <StatePill status={status} label={statusWords(status)} />,
          },
          ...(shipped && !canBuyerOpenDispute && remainingMs > 0
            ? [{ label: t('uiCopy.mudaWaKufikaK6bcc11'), value: formatRemainingTime(remainingMs, '') }]
            : []),
        ]}
      />
      <ReceiptButton transaction={transaction} />
      <SellersWords transaction={transaction} />
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  note: { textAlign: 'center', fontSize: typography.fontSize.sm, color: colors.textSecondary },
}));
