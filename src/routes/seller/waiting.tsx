/*
 * Shows the seller a transaction that now waits for the buyer. The screen looks up the person's
 * own transaction and gives it to SellerWaiting, or offers the way to the sales list when there is
 * none. Within SellerWaiting the live transaction, its outcome and its payout rows come from
 * hooks, and the headline and summary are put together from them.
 */
import type { Transaction } from '@/api/transactions';
import EmptyList from '@/components/EmptyList';
import Screen from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import ChatButton from '@/components/transactions/ChatButton';
import Headline from '@/components/transactions/Headline';
import SilentBuyer from '@/components/transactions/SilentBuyer';
import StatePill from '@/components/transactions/StatePill';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { useOutcome } from '@/components/transactions/useOutcome';
import { usePayoutRows } from '@/components/transactions/usePayoutRows';
import WayHome from '@/components/transactions/WayHome';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs, writtenMoment } from '@/content/written';
import { instantReplace } from '@/hooks/navigation';
import { useOwnTransaction } from '@/hooks/useOwnTransaction';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

export default function SellerWaitingScreen() {
  useLocalizedCopyRevision();
  const ownTransaction = useOwnTransaction();
  // The key ties the view to one transaction: when the id changes, React builds SellerWaiting
  // anew, and no state of the former sale is carried over.
  return ownTransaction ? (
    <SellerWaiting key={ownTransaction.id} transaction={ownTransaction} />
  ) : (
    <NothingSold />
  );
}

/** The seller has done their part: what they will get, until when the buyer may take, and what became of it. */
function SellerWaiting({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const refresh = useLiveTransaction(transaction);
  // Spread last into the headline, so whatever it holds replaces the waiting icon, title or
  // message. Without an outcome the waiting text stands.
  const outcome = useOutcome(transaction);

  // A list of rows, placed right after the amount so that the sum and what is paid out of it are
  // read together.
  const payout = usePayoutRows(transaction);
  const { id, status } = transaction;

  // Missing values are filled in by two rules. A product that is null or undefined becomes an
  // empty string, while a buyer name, courier or tracking number that is merely empty is replaced
  // as well, by 'Buyer' or '-'. In the status row 'shipped' reads 'WAITING FOR BUYER', and another
  // status such as 'payout_failed' is shown as it is.
  return (
    <Screen refresh={refresh} footer={<WayHome transaction={transaction} />}>
      <Headline
        icon="⏳"
        title={t('uiCopy.waitingForBuyerK1ab28a')}
        message={t('uiCopy.utapokeaMalipoYakoMaraTuMtejaAtakapoK7718c2')}
        {...outcome}
      />
      <SilentBuyer transaction={transaction} />
      <ChatButton transaction={transaction} />
      <SummaryCard
        rows={[
          { label: t('uiCopy.productServiceK109783'), value: transaction.product ?? '' },
          { label: t('uiCopy.buyerK4186c9'), value: transaction.buyerName || 'Buyer' },
          { label: t('uiCopy.kiasiChaMuamalaK3da352'), value: tzs(transaction.amount) },
          ...payout,
          { label: t('uiCopy.deliveryMethodKfc01a7'), value: transaction.courier || '-' },
          { label: t('uiCopy.referenceKdb1c78'), value: transaction.trackingNumber || '-' },
          {
            label: t('uiCopy.statusKbae7d5'),
            // The service's own word, as in the list of transactions.
            value: <StatePill status={status} label={status === 'shipped' ? 'WAITING FOR BUYER' : status} />,
          },
          {
            label: t('uiCopy.confirmationDeadlineKba73cb'),
            value: writtenMoment(transaction.buyerConfirmationDeadline, localizedCopy('deep.6f47d343b653')),
          },
          { label: t('uiCopy.transactionIdK06d8ff'), value: id },
        ]}
      />
    </Screen>
  );
}

function NothingSold() {
  const { t } = useContentConfig();
  return (
    <Screen>
      <EmptyList
        icon="📦"
        title={t('uiCopy.muamalaHaujapatikanaKe2d37f')}
        message={t('uiCopy.rudiKwenyeActivityNaUfungueMuamalaUliouzaK0ff6e6')}
        action={{
          title: t('uiCopy.nendaKwenyeUlivyouzaKf39337'),
          // The filter travels as a route parameter, so the activity screen is asked for sales and
          // not for purchases.
          onPress: () => instantReplace({ pathname: '/activity', params: { filter: 'selling' } }),
        }}
      />
    </Screen>
  );
}
