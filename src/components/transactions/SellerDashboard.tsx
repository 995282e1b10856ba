/*
 * Shows a seller one paid transaction and takes the report of how the goods are sent.
 * `CurrentTransaction` supplies the transaction, and `PaidTransaction` works out from its status,
 * its delivery and the shipment form which notices, cards and buttons appear. The form from
 * `useShipment` is shared: `ShipmentForm` fills it in, the footer reads it and sends the report. A
 * transaction that has another screen is sent there by an effect, after this one has rendered.
 */
import { useEffect } from 'react';

import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import AgentJobCard from '@/components/deliveries/AgentJobCard';
import { useTransactionUntilPickup } from '@/components/deliveries/useTransactionUntilPickup';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import TrustNotice from '@/components/TrustNotice';
import { deadlineText } from '@/content/deadlineText';
import { localizedCopy } from '@/content/localizedCopy';
import { wholesaleQuantity } from '@/content/saleUnits';
import { tzs, writtenMoment } from '@/content/written';
import { instantReplace } from '@/hooks/navigation';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { getDeadlineStatus } from '@/rules/deadlines';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { transactionRoute } from '@/rules/transactionRoutes';
import { getTransactionType, isTransactionSeller } from '@/rules/transactions';

import ChatButton from './ChatButton';
import CurrentTransaction from './CurrentTransaction';
import Intro from './Intro';
import Headline from './Headline';
import { stateName } from './StatePill';
import ShipmentForm from './ShipmentForm';
import { useOutcome } from './useOutcome';
import { useShipment } from './useShipment';
import { useTransactionChat } from './useTransactionChat';

/** Two addresses lead here: notices know one, the list of transactions the other. */
export default function SellerDashboard() {
  return (
    <CurrentTransaction>{(transaction) => <PaidTransaction transaction={transaction} />}</CurrentTransaction>
  );
}

/** The customer has paid: the seller says how the goods are sent, and so sets the transaction in motion. */
function PaidTransaction({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const form = useShipment(transaction.id);
  const { type, choosing, alone } = form.shipment;
  const { id, status, deliveryId, buyerName, product, amount } = transaction;
  const quantity = wholesaleQuantity(transaction);
  // Stands among the hooks and not behind a condition, since hooks must run in the same order at
  // each render. Which transactions it sends on is decided inside.
  useOtherScreen(transaction);
  const refresh = useTransactionUntilPickup(transaction);
  const outcome = useOutcome(transaction);
  const { opening, openChat } = useTransactionChat(transaction.id);
  // Being late changes just the notice, from the green one to a warning with the reason. The form
  // and the footer do not look at it, so the seller can still report the goods as sent.
  const { canBuyerRequestRefund: late, reason } = getDeadlineStatus(transaction, useDeadlineClock());
  const sendBy = localizedCopy('delivery.sendBy', {
    time: writtenMoment(transaction.sellerResponseDeadline),
  });

  // While the report is on its way, the transaction can already show as sent.
  const secured = status === 'payment_secured' || form.saving;
  // Another agent may not be found, so the seller can also send the goods alone.
  const sending = !deliveryId || transaction.deliveryStatus === 'awaiting_reassignment';
  // True once the questions are answered; whether the text fields are filled is not looked at
  // here. Physical goods count only when the seller sends them alone, so with `type` 'physical'
  // and `alone` false there is no report button. Opening the type question again sets `choosing`,
  // which hides the buttons even though a type is still held.
  const complete = !choosing && (type === 'digital' || (type === 'physical' && alone));

  // The footer has three forms: a way on when the transaction has left this stage, nothing while
  // questions are open or an agent has the job, and otherwise the report with the chat as the way
  // out. Both of these buttons are disabled while the report is being saved.
  function actions() {
    if (!secured) {
      return (
        <PrimaryButton
          title={t('common.actions.continue')}
          onPress={() => instantReplace(transactionRoute(transaction, currentUser))}
        />
      );
    }
    // A delivery normally closes this way, but one with the status 'awaiting_reassignment' still
    // counts as sending, and the buttons can show.
    if (!sending || !complete) return null;
    return (
      <>
        <PrimaryButton
          title={form.saving ? t('uiCopy.inahifadhiK622cd7') : t('uiCopy.nimetumaTayariKadc675')}
          disabled={form.saving}
          onPress={form.report}
        />
        <AppButton
          variant="ghost"
          size="sm"
          title={t('uiCopy.siweziKutumaK381fc8')}
          disabled={form.saving || opening}
          // The buyer must hear of it, and from the seller.
          onPress={openChat}
        />
      </>
    );
  }

  return (
    <Screen
      header={{}}
      refresh={{
        ...refresh,
        // Must come after the spread, or the `onRefresh` in `refresh` would replace it. Pulling
        // down then does both: it checks the agents and refreshes the transaction.
        onRefresh() {
          form.checkAgents();
          refresh.onRefresh();
        },
      }}
      footer={actions()}
    >
      {secured ? (
        <Intro
          title={normalizeHeadingCase(localizedCopy('deep.97047ffb7bd2'))}
          message={t('uiCopy.tunapendaKukujulishaKuwaMtejaWakoMtajwaHapoKd9fc27')}
        />
      ) : (
        <Headline icon="📦" title={stateName(status)} {...outcome} />
      )}
      {late ? (
        <TrustNotice tone="warning" title={localizedCopy('lit.7e1a60c303')} message={deadlineText(reason)} />
      ) : secured ? (
        <TrustNotice
          tone="success"
          title={`🟢 ${t('uiCopy.paymentSecuredK186eb4')}`}
          message={`${t('uiCopy.fanyaDeliveryHarakaIliUpokeeMalipoKccf434')} ${sendBy}`}
        />
      ) : null}
      <SummaryCard
        rows={[
          { label: t('uiCopy.jinaLaMtejaK489518'), value: buyerName || 'Buyer' },
          { label: t('uiCopy.productServiceK109783'), value: normalizeHeadingCase(product) },
          ...(quantity ? [{ label: t('shops.wholesale.quantityLabel'), value: quantity }] : []),
          { label: t('uiCopy.amountK43dc85'), value: tzs(amount), accent: true },
          { label: t('uiCopy.transactionIdK06d8ff'), value: id },
        ]}
      />
      <ChatButton transaction={transaction} />
      {secured && deliveryId ? <AgentJobCard transaction={transaction} /> : null}
      {secured && sending ? <ShipmentForm form={form} /> : null}
    </Screen>
  );
}

/** What needs no sending has screens of its own. */
function useOtherScreen(transaction: Transaction) {
  const { currentUser } = useAuth();
  // This is the product type kept with the transaction, not the 'digital' that a seller picks in
  // the form; that choice stays on this screen.
  const digital =
    transaction.productTypeSnapshot === 'DIGITAL' && isTransactionSeller(transaction, currentUser);
  const service = getTransactionType(transaction) === 'service' && transaction.sellerId === currentUser?.id;
  // Digital goods are tested first, so a transaction that meets both conditions goes to its
  // details. Null means that it belongs here.
  const route = digital ? '/transaction/details' : service ? '/service/provider' : null;
  // Depends on the route alone: a refreshed transaction that leads to the same route does not
  // navigate a second time.
  useEffect(() => {
    if (route) instantReplace(route);
  }, [route]);
}
