/*
 * Draws one transaction in full, or a not-found notice when useOwnTransaction yields nothing. A
 * transaction that is found goes down to Details, where hooks supply the fact rows, the refresh
 * handler and the outcome. The status and the viewer's side of the deal then decide which notices
 * and buttons appear. Details holds no state of its own: its flags are worked out again on each
 * render.
 */
import { Text, View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import EmptyList from '@/components/EmptyList';
import FailedPayout from '@/components/payouts/FailedPayout';
import MissingDestination from '@/components/payouts/MissingDestination';
import ReceiptButton from '@/components/receipts/ReceiptButton';
import Screen from '@/components/Screen';
import HandedOver from '@/components/service/HandedOver';
import SummaryCard from '@/components/SummaryCard';
import ChatButton from '@/components/transactions/ChatButton';
import StatePill from '@/components/transactions/StatePill';
import StatusBadge from '@/components/transactions/StatusBadge';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { useOutcome } from '@/components/transactions/useOutcome';
import { useTransactionFacts } from '@/components/transactions/useTransactionFacts';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useOwnTransaction } from '@/hooks/useOwnTransaction';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { purchaseKind } from '@/rules/purchaseKind';
import { isTransactionBuyer, isTransactionSeller } from '@/rules/transactions';
import { displayStatus, moneyOfDeal } from '@/rules/transactionStatus';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The hooks that need a transaction live in Details, because React wants the same hooks in the
 * same order on every render. The early return here comes after this component's own hooks, and
 * Details is not mounted until there is a transaction to give it.
 */
export default function TransactionDetailsScreen() {
  // The result is dropped, so the call matters for what it does as a hook. localizedCopy, used
  // further down, is a plain function and cannot by itself make a component render again.
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const ownTransaction = useOwnTransaction();
  if (ownTransaction) return <Details transaction={ownTransaction} />;
  return (
    <Screen header={{ title: t('transaction.details.title') }}>
      <EmptyList icon="📄" title={t('transaction.details.notFound')} />
    </Screen>
  );
}

function Details({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const styles = useStyles();
  const facts = useTransactionFacts(transaction);
  const refresh = useLiveTransaction(transaction);
  const outcome = useOutcome(transaction);
  const { id, product, status, amount, sellerNetAmount } = transaction;
  // With nobody signed in, both rules get an empty object instead of null or undefined.
  const buyer = isTransactionBuyer(transaction, currentUser ?? {});
  const seller = isTransactionSeller(transaction, currentUser ?? {});
  const { digital } = purchaseKind(transaction);
  const refunded = status === 'refunded';
  // All three must hold: the viewer is the seller, the payout is being released, and no payout
  // destination is set up. The sum shown is sellerNetAmount, and amount steps in when that is null
  // or undefined; a net of 0 stays 0.
  const waitsForDestination = seller && status === 'release_processing' && !currentUser?.payoutConfigured;

  // The status row has two forms. Money on its way to the seller, or a refund, gets a StatePill
  // worded by the outcome; other statuses go through displayStatus to a StatusBadge. The button to
  // a digital purchase needs a digital deal, the buyer as viewer, a verified amount that is
  // strictly true, and no refund.
  return (
    <Screen header={{ title: t('transaction.details.title') }} refresh={refresh}>
      <View style={styles.top}>
        <Text style={styles.title}>{product || localizedCopy('lit.ba73f19d0b')}</Text>
        <Text selectable style={styles.id}>
          {id}
        </Text>
      </View>
      {refunded ? (
        <TrustNotice
          title={localizedCopy('transaction.state.refunded')}
          message={localizedCopy(buyer ? 'transaction.refundedToYou' : 'transaction.refunded')}
        />
      ) : null}
      {seller && status === 'payout_failed' ? <FailedPayout /> : null}
      {waitsForDestination ? (
        <MissingDestination
          message={localizedCopy('payout.waitsForYou', { amount: tzs(sellerNetAmount ?? amount) })}
        />
      ) : null}
      <SummaryCard
        rows={[
          ...facts,
          {
            label: t('uiCopy.statusKbae7d5'),
            value:
              moneyOfDeal(status) === 'on its way to the seller' || refunded ? (
                <StatePill badge status={status} label={outcome?.title} />
              ) : (
                <StatusBadge status={displayStatus(status)} />
              ),
          },
        ]}
      />
      <ReceiptButton transaction={transaction} />
      {digital && buyer && transaction.paymentWebhookAmountVerified === true && !refunded ? (
        <AppButton
          title={t('digitalProducts.buyer.openPurchaseButton')}
          onPress={() => instantPush({ pathname: '/digital-purchase', params: { transactionId: id } })}
        />
      ) : null}
      <ChatButton transaction={transaction} />
      <HandedOver transaction={transaction} />
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  top: { gap: spacing.xxs },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '900', color: colors.text },
  id: { fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
