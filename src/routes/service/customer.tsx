/*
 * Lets the buyer of a service follow the work and accept or dispute it. The outer screen lets
 * through only a service bought by the signed-in person. OrderedService then has the transaction
 * read anew, and until that ends it shows neither buttons nor the work handed over. After that,
 * status, completion report and deadline choose both the message and the buttons, in state and
 * actions, which test the same conditions in the same order.
 */
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';

import { getTransaction, type Transaction } from '@/api/transactions';
import Card from '@/components/Card';
import HelpBar from '@/components/HelpBar';
import PrimaryButton from '@/components/PrimaryButton';
import ReceiptButton from '@/components/receipts/ReceiptButton';
import Screen from '@/components/Screen';
import Agreement from '@/components/service/Agreement';
import HandedOver from '@/components/service/HandedOver';
import ServiceMissing from '@/components/service/ServiceMissing';
import WorkState from '@/components/service/WorkState';
import { useAcceptWork } from '@/components/service/useAcceptWork';
import { useServiceFacts } from '@/components/service/useServiceFacts';
import Spinner from '@/components/Spinner';
import SummaryCard from '@/components/SummaryCard';
import ChatButton from '@/components/transactions/ChatButton';
import ProblemButton from '@/components/transactions/ProblemButton';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { useOutcome } from '@/components/transactions/useOutcome';
import WayHome from '@/components/transactions/WayHome';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useToldFailure } from '@/hooks/tell';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useOwnTransaction } from '@/hooks/useOwnTransaction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { getDeadlineStatus } from '@/rules/deadlines';
import { getTransactionType } from '@/rules/transactions';
import { themedStyles } from '@/theme/themedStyles';

export default function ServiceCustomerScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const ownTransaction = useOwnTransaction();
  // Both must hold: the deal is of the 'service' type and the signed-in person is its buyer. The
  // provider of the same service gets ServiceMissing here.
  const mine =
    getTransactionType(ownTransaction) === 'service' && ownTransaction?.buyerId === currentUser?.id;
  // The second test is for the type checker, which does not learn from mine that the transaction
  // is there. The key makes React start afresh for another transaction.
  return mine && ownTransaction ? (
    <OrderedService key={ownTransaction.id} transaction={ownTransaction} />
  ) : (
    <ServiceMissing title={t('service.customer.title')} />
  );
}

/** The customer follows the work, and judges it once it is reported done. */
function OrderedService({ transaction }: { transaction: Transaction }) {
  const { content, t } = useContentConfig();
  const refresh = useLiveTransaction(transaction);
  const outcome = useOutcome(transaction);
  const { accepting, accept } = useAcceptWork(transaction);
  const { place, time } = useServiceFacts(transaction);
  const loading = useFreshTransaction(transaction.id);
  // The clock value comes from a hook, so the deadline is judged again on each render and not only
  // on arrival.
  const overdue = getDeadlineStatus(transaction, useDeadlineClock()).canBuyerOpenDispute;
  const { status, serviceCompletion } = transaction;
  const texts = content.serviceTransaction;
  const styles = useStyles();

  // Accepted again, work whose payout has failed is paid for anew.
  const payoutFailed = status === 'payout_failed';
  // Holds the completion report only while there is something to judge, and is empty otherwise.
  // Counting accepting as well keeps the notice and the buttons in place if the status moves on
  // before the acceptance has ended. A status that fits is not enough: without a report the screen
  // goes on to the branches for other states.
  const toReview =
    accepting || payoutFailed || status === 'awaiting_customer_confirmation' ? serviceCompletion : undefined;
  const underWay = status === 'payment_secured';
  // Nothing can be asked of the provider yet: only Vumaro could end the deal.
  const inTime = underWay && !overdue && !loading;
  // Nobody pays for work before its photos have passed by: the buttons stand below them.
  const photosFirst = Boolean(toReview?.attachments?.length);
  const openDispute = () => instantPush('/dispute');

  // The order matters. Loading comes first, so that no button acts on an old state; then work to
  // review; then deals that are no longer under way. For example, 'awaiting_customer_confirmation'
  // with a report gives accept and problem buttons, 'payout_failed' with a report gives accept
  // alone, and 'payment_secured' gives the help bar until the deadline has passed.
  function actions() {
    if (loading) return null;
    if (toReview) {
      return (
        <>
          <PrimaryButton
            title={accepting ? localizedCopy('manual.saving') : texts.customerAcceptLabel}
            disabled={accepting}
            onPress={accept}
          />
          {payoutFailed ? null : (
            <ProblemButton title={texts.customerDisputeLabel} disabled={accepting} onPress={openDispute} />
          )}
        </>
      );
    }
    if (!underWay) return <WayHome transaction={transaction} />;
    // Loading and the other states have returned by now, so a false inTime can only mean that the
    // deadline has passed, and the problem button appears.
    return inTime ? (
      <HelpBar />
    ) : (
      <ProblemButton title={t('uiCopy.funguaMalalamikoK5192cf')} onPress={openDispute} />
    );
  }

  // Follows the order of actions, so that message and buttons speak of the same state. A new
  // branch in one needs its match in the other.
  function state() {
    if (loading) return <Loading />;
    if (toReview) {
      return (
        <TrustNotice tone="success" title={texts.customerReviewTitle} message={texts.customerReviewMessage} />
      );
    }
    // The bare status is only the fallback title: outcome is spread last and replaces whatever it
    // brings.
    if (!underWay) {
      return (
        <WorkState
          icon="ℹ️"
          title={`${t('uiCopy.statusK11dc9e')} ${status}`}
          message={t('uiCopy.funguaActivityKuonaHatuaYaSasaYaK066a8e')}
          {...outcome}
        />
      );
    }
    return overdue ? (
      <WorkState
        icon="🛠️"
        tone="warning"
        title={t('uiCopy.hudumaImechelewaK7b7ed5')}
        message={t('uiCopy.mudaUliokubaliwaUmepitaHakunaRefundYaMojaKb17307')}
      />
    ) : (
      <WorkState
        icon="🛠️"
        title={t('uiCopy.kaziInaendeleaK10f8f0')}
        message={t('uiCopy.mtoaHudumaBadoHajawasilishaUthibitishoWaKukamilishaK207bc8')}
      />
    );
  }

  // The buttons are drawn once, in one of two places. A report with two photos leaves the footer
  // empty and puts them after HandedOver; a report without photos, or no report, puts them in the
  // footer. Both places use the same condition, so they cannot show twice.
  return (
    <Screen
      header={{ title: t('service.customer.title') }}
      refresh={refresh}
      footer={photosFirst ? null : actions()}
      bareFooter={inTime}
    >
      <SummaryCard
        title={transaction.product}
        rows={[
          { label: t('uiCopy.mtoaHudumaK433051'), value: transaction.seller ?? '' },
          { label: t('uiCopy.kiasiKd46042'), value: tzs(transaction.amount) },
          place,
          ...time,
        ]}
      />
      {state()}
      <ChatButton transaction={transaction} />
      {inTime ? (
        <Text selectable style={styles.text}>
          {localizedCopy('service.cannotBeDone', { v0: transaction.id })}
        </Text>
      ) : null}
      <Agreement serviceDetails={transaction.serviceDetails} />
      {loading ? null : <HandedOver transaction={transaction} />}
      {photosFirst ? actions() : null}
      <ReceiptButton transaction={transaction} />
    </Screen>
  );
}

/** Reads the transaction anew on arrival, so that nobody judges work by what was held before. True until that ended. */
function useFreshTransaction(id: string): boolean {
  const { updateCurrentTransaction } = useTransaction();
  // The id is part of the key, so each transaction has a read of its own and does not take the
  // answer of another.
  const { data, loading, error } = useScreenQuery({
    queryKey: ['transaction on arrival', id],
    queryFn: () => getTransaction(id),
    onReturn: 'stay',
    keep: false,
  });
  // Before anything is painted: the buttons must not show for a moment what the old state allowed.
  useLayoutEffect(() => {
    // The answer goes to the transaction provider and is not returned: OrderedService goes on
    // drawing the transaction it is given. After a failed read there is nothing to pass on, and
    // what the provider holds is left alone.
    if (data) updateCurrentTransaction(data);
  }, [data, updateCurrentTransaction]);
  useToldFailure(error, 'lit.713aab9b67', 'deep.7b9d52092277');
  return loading;
}

/**
 * Takes the place of the state message during the read on arrival, so the gap left by the buttons
 * is explained.
 */
function Loading() {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <Card style={styles.loading}>
      <Spinner />
      <Text style={styles.text}>{t('uiCopy.inapakiaTaarifaZaUthibitishoKf0eb52')}</Text>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  loading: { flexDirection: 'row', alignItems: 'center' },
  text: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
