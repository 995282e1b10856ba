/*
 * Gives a buyer access to a digital purchase and then asks whether it worked. The id comes from
 * the address or from the current transaction, and useDigitalPurchase supplies the entitlement,
 * the transaction, the code and the actions. standingOf turns the server's states into flags, and
 * combinations of these decide which parts of the page appear. An open dispute takes away the
 * code, the access button and the question, and offers the dispute's chat instead.
 */
import { useLocalSearchParams } from 'expo-router';
import { Text, View } from 'react-native';

import type { DigitalEntitlement } from '@/api/digitalProducts';
import AppButton from '@/components/AppButton';
import BackToDashboard from '@/components/BackToDashboard';
import ButtonRow from '@/components/ButtonRow';
import Card from '@/components/Card';
import { useDigitalPurchase } from '@/components/digitalPurchase/useDigitalPurchase';
import LoadState from '@/components/LoadState';
import RateButton from '@/components/ratings/RateButton';
import ReceiptButton from '@/components/receipts/ReceiptButton';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import SummaryCard from '@/components/SummaryCard';
import ChatButton from '@/components/transactions/ChatButton';
import Headline from '@/components/transactions/Headline';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/** The buyer's door to something bought that needs no parcel: a code, a file or a link. */
export default function DigitalPurchaseScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { currentTransaction } = useTransaction();
  // The address wins over the current transaction. Using || and not ?? lets an empty parameter
  // fall through as well, and with neither source the hook receives an empty id.
  const purchaseId = firstParam(useLocalSearchParams().transactionId) || currentTransaction?.id || '';
  const purchase = useDigitalPurchase(purchaseId);
  // The entitlement can be there without the transaction. That is why the transaction is read with
  // ?. further down, and why rating, chat and receipt have a test of their own.
  const { entitlement, transaction, code, reading } = purchase;
  // Only these two serve pulling to refresh; the loading state below still gets reading whole.
  const { refreshing, reload } = reading;

  // Nothing below works without an entitlement, since both standingOf and accessLabel take it
  // apart. Waiting and failing are both left to LoadState, which gets the not-found title for the
  // second case.
  if (!entitlement) {
    return (
      <Screen header={{ title: t('digitalProducts.buyer.title'), fallbackHref: '/activity' }}>
        <LoadState
          {...reading}
          skeleton={<Skeleton shape="facts" />}
          failedTitle={t('digitalProducts.buyer.notFoundTitle')}
        />
      </Screen>
    );
  }
  // A refund outranks whatever the entitlement says, so it is tested before the flags are worked
  // out: a delivered purchase that was refunded shows neither its code nor the access button. As
  // long as there is no transaction this test doesn't hold, and the page goes by the entitlement
  // alone.
  if (transaction?.status === 'refunded') {
    return (
      <Screen
        header={{ title: t('digitalProducts.buyer.title'), fallbackHref: '/activity' }}
        footer={<BackToDashboard />}
      >
        <Headline
          icon="↩️"
          title={localizedCopy('transaction.state.refunded')}
          message={localizedCopy('transaction.refundedToYou')}
        />
      </Screen>
    );
  }
  const { delivered, completed, disputed, decided, accessed } = standingOf(entitlement);
  // True from the first access until the purchase is completed. With firstAccessAt set and a
  // status of neither CONFIRMED nor COMPLETED, the access button steps back to secondary and the
  // question appears under it; a confirmation makes this false again, and the question goes.
  const asked = accessed && !completed;
  // Delivered but not yet opened, the purchase shows a primary access button and the confirmation
  // deadline. Once completed, the deadline makes way for the done card, and access remains. Both
  // answers to the question are disabled while a confirmation is on its way, so a dispute can't be
  // started from there in the meantime. The dispute's chat gets purchaseId as its disputeId,
  // because a case has the id of its transaction.
  return (
    <Screen
      header={{ title: t('digitalProducts.buyer.title'), fallbackHref: '/activity' }}
      refresh={{ refreshing, onRefresh: reload }}
      footer={<BackToDashboard />}
    >
      <Headline
        icon={delivered ? '🎁' : '⏳'}
        title={t(delivered ? 'digitalProducts.buyer.readyTitle' : 'digitalProducts.buyer.pendingTitle')}
        message={delivered ? transaction?.product : t('digitalProducts.buyer.pendingMessage')}
      />

      {code && !disputed ? (
        <Card selected>
          <Text style={styles.label}>{t('digitalProducts.buyer.accessCodeLabel')}</Text>
          <Text selectable style={styles.code}>
            {code}
          </Text>
          <Text style={styles.text}>{t('digitalProducts.buyer.codePrivacyNotice')}</Text>
        </Card>
      ) : null}

      {delivered && !disputed ? (
        <View>
          <AppButton
            // Once it was opened, the question below is what comes next.
            variant={asked ? 'secondary' : 'primary'}
            title={t(purchase.accessing ? 'digitalProducts.buyer.opening' : accessLabel(entitlement))}
            disabled={purchase.accessing}
            onPress={purchase.access}
          />
          <Text style={styles.warning}>{localizedCopy('digitalPurchase.noPin')}</Text>
          {/* It stands there before the question: that is what makes a screen reader say it. */}
          <View accessibilityLiveRegion="polite">
            {asked ? (
              <Card style={styles.asked}>
                <Text accessibilityRole="header" style={styles.question}>
                  {t('digitalProducts.buyer.problemTitle')}
                </Text>
                <Text style={styles.text}>{t('digitalProducts.buyer.confirmDialogMessage')}</Text>
                <ButtonRow>
                  <AppButton
                    title={t('digitalProducts.buyer.cannotOpenButton')}
                    variant="secondary"
                    disabled={purchase.confirming}
                    onPress={() => instantPush('/dispute')}
                  />
                  <AppButton
                    title={t(
                      purchase.confirming
                        ? 'digitalProducts.buyer.confirming'
                        : 'digitalProducts.buyer.confirmButton',
                    )}
                    disabled={purchase.confirming}
                    onPress={purchase.confirm}
                  />
                </ButtonRow>
              </Card>
            ) : null}
          </View>
        </View>
      ) : null}

      {delivered && !disputed && entitlement.customerInstructions ? (
        <Card>
          <Text accessibilityRole="header" style={styles.heading}>
            {t('digitalProducts.buyer.instructions')}
          </Text>
          <Text selectable style={styles.instructions}>
            {entitlement.customerInstructions}
          </Text>
        </Card>
      ) : null}

      {completed ? (
        <Card style={styles.done}>
          <Text style={styles.doneTitle}>{t('digitalProducts.buyer.completedTitle')}</Text>
          <Text style={styles.text}>{t('digitalProducts.buyer.completedMessage')}</Text>
        </Card>
      ) : null}
      {completed && !disputed && !decided ? (
        // Many are completed by time alone, and opened later.
        <AppButton
          variant="ghost"
          title={t('digitalProducts.buyer.cannotOpenButton')}
          onPress={() => instantPush('/dispute')}
        />
      ) : null}

      {disputed ? (
        <AppButton
          title={t('digitalProducts.buyer.openDisputeButton')}
          onPress={() => instantPush({ pathname: '/dispute/chat', params: { disputeId: purchaseId } })}
        />
      ) : null}

      {delivered && !completed && !disputed ? (
        <SummaryCard
          rows={[
            {
              label: t('digitalProducts.buyer.confirmationDeadline'),
              value: writtenMoment(transaction?.buyerConfirmationDeadline),
            },
          ]}
        />
      ) : null}
      {transaction ? (
        <>
          {transaction.status === 'completed' ? <RateButton transaction={transaction} /> : null}
          <ChatButton transaction={transaction} />
          <ReceiptButton transaction={transaction} />
        </>
      ) : null}
    </Screen>
  );
}

/**
 * The flags aren't exclusive, so the page has to combine them. An entitlement that is CONFIRMED
 * while its disputeState is OPEN comes out both completed and disputed: the done card stays, but
 * the code and the access button go. A status of DISPUTED also counts as disputed when
 * disputeState is already DECIDED. The decided flag has one use, to withhold the late "cannot
 * open" button once a case has been settled.
 */
const standingOf = ({
  deliveryStatus,
  entitlementStatus,
  disputeState,
  firstAccessAt,
}: DigitalEntitlement) => ({
  delivered: deliveryStatus === 'DELIVERED',
  completed: ['CONFIRMED', 'COMPLETED'].includes(entitlementStatus),
  disputed: entitlementStatus === 'DISPUTED' || disputeState === 'OPEN',
  decided: disputeState === 'DECIDED',
  accessed: Boolean(firstAccessAt),
});

/**
 * Returns a copy key, not a text, so the caller can pass it to t together with the "opening" key.
 */
function accessLabel({ deliveryMethod }: DigitalEntitlement) {
  if (deliveryMethod === 'PRIVATE_LINK') return 'digitalProducts.buyer.openButton';
  if (deliveryMethod === 'ACCESS_CODE') return 'digitalProducts.buyer.codeButton';
  // Files end up here, and so does any delivery method not named above, so a new method would be
  // offered as a download until it gets a line of its own.
  return 'digitalProducts.buyer.downloadButton';
}

/**
 * The access code has a fixed size of 24 on a line of 32, so a change to the theme's type scale
 * leaves it as it is.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  text: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  label: {
    textAlign: 'center',
    fontSize: typography.fontSize.caption,
    fontWeight: '700',
    color: colors.textMuted,
  },
  code: {
    marginVertical: spacing.xs,
    textAlign: 'center',
    fontSize: 24,
    lineHeight: 32,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
  heading: { fontSize: typography.fontSize.caption, fontWeight: '700', color: colors.textMuted },
  instructions: {
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    color: colors.text,
  },
  warning: {
    marginTop: spacing.sm,
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.warning,
  },
  asked: { marginTop: spacing.md },
  question: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  done: { alignItems: 'center', backgroundColor: colors.successSoft },
  doneTitle: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.success },
}));
