/*
 * Loads one transaction by the id in the route and lays it out as summary cards, with a footer
 * that can open a dispute over it. The screen owns the query: Details and ServiceDetails only
 * display what it read, while OpenCase also receives its reload for the case in which opening
 * fails. Goods and services share the first card and then part ways, to a delivery card or to the
 * service's own facts.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { getTransaction, type Transaction } from '@/api/transactions';
import ReasonDialog from '@/components/admin/ReasonDialog';
import AppButton from '@/components/AppButton';
import { useOpenCase } from '@/components/disputes/useOpenCase';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import WorkEvidence from '@/components/service/WorkEvidence';
import { useServiceFacts } from '@/components/service/useServiceFacts';
import Skeleton from '@/components/Skeleton';
import SummaryCard from '@/components/SummaryCard';
import StatePill from '@/components/transactions/StatePill';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs, writtenMoment } from '@/content/written';
import { tellFailure } from '@/hooks/tell';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { hasAdminPermission } from '@/rules/routeGroups';
import { firstParam } from '@/rules/routeParams';
import { getTransactionType } from '@/rules/transactions';
import { moneyOfDeal } from '@/rules/transactionStatus';
import { themedStyles } from '@/theme/themedStyles';

/** One protected transaction as administrators see it, and the way to end one that neither party can end. */
export default function AdminTransactionDetailScreen() {
  // Without an id the query stays disabled and pulling to refresh is switched off. The screen then
  // has no transaction to show and passes LoadState the text about a missing id.
  const id = firstParam(useLocalSearchParams().transactionId);
  // useNumbered in the list of transactions uses the same key form, 'adminTransaction' and an id,
  // with the same getTransaction call. The two must go on reading the same kind of data under it.
  const { data: transaction, ...reading } = useScreenQuery({
    queryKey: ['adminTransaction', id],
    queryFn: () => getTransaction(id),
    enabled: Boolean(id),
  });
  const { currentUser } = useAuth();
  // Three conditions must hold together: the money is still held, no dispute is open yet, and this
  // administrator may handle disputes. The status is tested apart from the money, so held money
  // alone does not offer the button on a deal that is already disputed. The footer also waits for
  // the transaction itself.
  const mayOpenCase =
    moneyOfDeal(transaction?.status) === 'held' &&
    transaction?.status !== 'disputed' &&
    hasAdminPermission(currentUser, 'disputes.handle');
  return (
    <Screen
      header={{ title: localizedCopy('adminTransactions.detail'), fallbackHref: '/admin/transactions' }}
      refresh={id ? { refreshing: reading.refreshing, onRefresh: reading.reload } : undefined}
      footer={
        transaction && mayOpenCase ? <OpenCase transaction={transaction} reload={reading.reload} /> : null
      }
    >
      {transaction ? (
        <Details transaction={transaction} />
      ) : (
        <LoadState
          {...reading}
          skeleton={<Skeleton shape="facts" count={6} />}
          failedTitle={localizedCopy('adminTransactions.detailFailed')}
        >
          <EmptyList icon="📄" title={localizedCopy('adminTransactions.noId')} />
        </LoadState>
      )}
    </Screen>
  );
}

type OpenCaseProps = { transaction: Transaction; reload: () => Promise<unknown> };

/**
 * The button only raises the question; nothing is sent before a reason is confirmed in the dialog.
 * Cancelling is the one step here that closes the dialog again. Since the footer depends on
 * mayOpenCase, a reload that finds the deal disputed or its money no longer held takes away the
 * button and the dialog together.
 */
function OpenCase({ transaction, reload }: OpenCaseProps) {
  const { t } = useContentConfig();
  const [asked, setAsked] = useState(false);
  // The hook gets the transaction and the path of the administrators' dispute page; its opening
  // flag keeps the dialog busy while the request runs.
  const { opening, open } = useOpenCase(transaction, '/admin/dispute-detail');
  const title = t('uiCopy.funguaMalalamikoK5192cf');
  return (
    <>
      <AppButton title={title} variant="quietDanger" onPress={() => setAsked(true)} />
      {asked ? (
        <ReasonDialog
          title={title}
          message={localizedCopy('adminTransactions.reasonIsRead')}
          confirmLabel={title}
          least={SHORTEST_REASON.disputes}
          most={200}
          busy={opening}
          onCancel={() => setAsked(false)}
          onConfirm={({ reason }) =>
            open({ openedByRole: 'admin', caseType: 'buyer_claim', reason, description: '' }, (error) => {
              // tellFailure builds a handler from the two copy keys, and the second pair of
              // brackets calls it at once with this error. The reload is then handed back
              // uncalled, for open to use.
              tellFailure('lit.f2650d85f4', 'deep.ca307e556fdb')(error);
              // The parties may have gone on while the question stood.
              return reload;
            })
          }
        />
      ) : null}
    </>
  );
}

/**
 * Missing names become a dash, so each row keeps its place. The buyer's id stands in when there is
 * no name: a buyerName of '' with a buyerId of 'u7' shows 'u7', and the dash appears only when
 * both are empty.
 */
function Details({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { id, product, status, buyerName, buyerId, seller, amount, fee, total, createdAt } = transaction;
  const { deliveryMode, courier, trackingNumber } = transaction;
  // This one answer picks the wording of the type, the label of the other party and the card that
  // follows. A service shows no delivery card even if a deliveryMode is set, and goods show one
  // only when it is set.
  const service = getTransactionType(transaction) === 'service';
  return (
    <>
      <View style={styles.heading}>
        <Text selectable style={styles.small}>
          {id}
        </Text>
        <Text accessibilityRole="header" style={styles.title}>
          {product}
        </Text>
      </View>
      <SummaryCard
        rows={[
          {
            label: t('uiCopy.ainaK1ed0dc'),
            value: localizedCopy(service ? 'lit.8c5ba26b62' : 'lit.5084c8c2de'),
          },
          { label: t('uiCopy.haliK6677a1'), value: <StatePill status={status} /> },
          { label: t('uiCopy.buyerK4186c9'), value: buyerName || buyerId || '—' },
          {
            label: t(service ? 'uiCopy.mtoaHudumaK433051' : 'uiCopy.muuzajiK1ca09f'),
            value: seller || '—',
          },
          { label: t('uiCopy.kiasiKd46042'), value: tzs(amount) },
          { label: t('uiCopy.adaYaUlinziK16657f'), value: tzs(fee) },
          { label: localizedCopy('adminTransactions.created'), value: writtenMoment(createdAt) },
          { label: localizedCopy('adminTransactions.total'), value: tzs(total), total: true },
        ]}
      />
      {service ? <ServiceDetails transaction={transaction} /> : null}
      {!service && deliveryMode ? (
        <SummaryCard
          title={t('uiCopy.deliveryK9631af')}
          rows={[
            { label: t('uiCopy.haliK6677a1'), value: deliveryMode },
            { label: localizedCopy('adminTransactions.carrier'), value: courier || '—' },
            { label: t('uiCopy.referenceKdb1c78'), value: trackingNumber || '—' },
          ]}
        />
      ) : null}
    </>
  );
}

/**
 * The card of agreed details and the evidence of the work are independent: without serviceDetails
 * the card is left out, but WorkEvidence still receives whatever completion report there is.
 */
function ServiceDetails({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  // Called before any choice about what to draw, because hooks must run in the same order on each
  // render. The place is a single row, while time is a list that is spread into the card.
  const { place, time } = useServiceFacts(transaction);
  const { serviceDetails, serviceCompletion } = transaction;
  // The empty object lets the names be taken apart when there are no details; they are then
  // undefined, and the card that would use them is not drawn. Instructions get a row only when
  // there is text, unlike the name and description, which fall back to a dash.
  const { serviceName, description, additionalInstructions } = serviceDetails ?? {};
  return (
    <>
      {serviceDetails ? (
        <SummaryCard
          title={t('uiCopy.makubalianoYaHudumaKa3996a')}
          rows={[
            { label: t('uiCopy.jinaK60d317'), value: serviceName || '—' },
            { label: t('uiCopy.maelezoK918148'), value: description || '—', long: true },
            place,
            ...time,
            ...(additionalInstructions
              ? [{ label: localizedCopy('adminTransactions.instructions'), value: additionalInstructions }]
              : []),
          ]}
        />
      ) : null}
      <WorkEvidence report={serviceCompletion} />
    </>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  heading: { gap: spacing.xxs },
  title: {
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: '800',
    color: colors.text,
  },
  small: { fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
