/*
 * Tells the buyer where a transaction stands after paying, with a summary, a receipt button,
 * suggested products and at times a celebration. PaymentSuccess receives the transaction from
 * CurrentTransaction and derives the rest from it on each render. The central test is isHeld: it
 * picks the heading, the status in the summary and the kind of footer. The flags of purchaseKind
 * decide which text useKindMessage returns and which button useNextStep describes. Whether a
 * refund is offered depends on getDeadlineStatus and the current clock value.
 */
import type { Href } from 'expo-router';
import { Text, View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import CelebrationOverlay from '@/components/celebrations/CelebrationOverlay';
import { paymentSum } from '@/components/payments/paymentSum';
import { usePaymentCelebration } from '@/components/payments/usePaymentCelebration';
import { useSecuredTransaction } from '@/components/payments/useSecuredTransaction';
import { useSuggestions } from '@/components/payments/useSuggestions';
import PrimaryButton from '@/components/PrimaryButton';
import ReceiptButton from '@/components/receipts/ReceiptButton';
import Screen from '@/components/Screen';
import ProductCard from '@/components/shops/ProductCard';
import SummaryCard from '@/components/SummaryCard';
import ChatButton from '@/components/transactions/ChatButton';
import CurrentTransaction from '@/components/transactions/CurrentTransaction';
import Headline from '@/components/transactions/Headline';
import StatePill, { stateName } from '@/components/transactions/StatePill';
import StatusBadge from '@/components/transactions/StatusBadge';
import { useOutcome } from '@/components/transactions/useOutcome';
import WayHome from '@/components/transactions/WayHome';
import TrustNotice from '@/components/TrustNotice';
import { deadlineText } from '@/content/deadlineText';
import { localizedCopy } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { tzs, writtenMoment } from '@/content/written';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { firstNameOf } from '@/rules/accounts';
import { getDeadlineStatus } from '@/rules/deadlines';
import { purchaseKind } from '@/rules/purchaseKind';
import { transactionRoute } from '@/rules/transactionRoutes';
import { STATUS } from '@/rules/transactionStatus';
import { themedStyles } from '@/theme/themedStyles';

export default function PaymentSuccessScreen() {
  return (
    <CurrentTransaction>{(transaction) => <PaymentSuccess transaction={transaction} />}</CurrentTransaction>
  );
}

function PaymentSuccess({ transaction }: { transaction: Transaction }) {
  const { content, t } = useContentConfig();
  const { currentUser } = useAuth();
  const now = useDeadlineClock();
  const styles = useStyles();
  const refresh = useSecuredTransaction(transaction);
  const outcome = useOutcome(transaction);
  // The markup slices this list from 0 and from 2, so at most four products show: five give two
  // rows of two, three give a row of two and a row of one.
  const suggestions = useSuggestions(transaction.id, transaction.productId);
  const { celebration, dismissCelebration } = usePaymentCelebration(transaction);

  const kind = purchaseKind(transaction);
  const { amount = 0, fee = 0 } = transaction;
  // One text serves both the total row and the celebration message, so the two cannot name
  // different sums.
  const paidAmount = paymentSum(transaction);
  const title = content.payment.successTitle || TRUST_LANGUAGE.paymentProtected.title;
  const held = isHeld(transaction);
  // Worked out anew on each render with the clock's value, so the refund offer can appear or go
  // while the screen stands open.
  const { canBuyerRequestRefund, reason } = getDeadlineStatus(transaction, now);
  // Digital purchases get no refund offer here, whatever their deadline says. When this is true,
  // the warning takes the place of the success notice and of kindMessage, even while the money is
  // held.
  const mayAskRefund = !kind.digital && canBuyerRequestRefund;
  // An agent who is on the way would be sent back.
  const refundIsNext = mayAskRefund && reason !== 'agentComing';
  const refund = { title: t('refund.request.title'), onPress: () => instantPush('/refund-request') };
  // True for ordinary goods alone, and only in the status payment_secured. For these the footer
  // offers the chat beside a second button.
  const toBeSent =
    transaction.status === 'payment_secured' && !kind.service && !kind.digital && !kind.promotion;
  const firstName = firstNameOf(currentUser);
  // This hook and useNextStep run on each render, even when their results are not shown: React
  // needs the same hooks in the same order every time. The choosing happens later, in actions and
  // in the markup.
  const kindMessage = useKindMessage(transaction);
  const next = useNextStep(transaction);

  // Not held: WayHome, given the next step. Held, but nothing to be sent: the next step alone.
  // Goods to be sent: the chat and one more button. If a refund may be asked for, it gets the
  // primary button and the chat is not first; with the reason agentComing the chat is first and
  // the refund drops to a ghost button; with no refund allowed the ghost button carries the next
  // step.
  function actions() {
    if (!held) return <WayHome transaction={transaction} first={next} />;
    if (!toBeSent) return <PrimaryButton {...next} />;
    return (
      <>
        <ChatButton transaction={transaction} first={!refundIsNext} />
        {refundIsNext ? (
          <PrimaryButton {...refund} />
        ) : (
          <AppButton variant="ghost" {...(mayAskRefund ? refund : next)} />
        )}
      </>
    );
  }

  // While held, the summary shows STATUS.PAID and not the transaction's own status. A digital
  // purchase in awaiting_customer_confirmation therefore reads as paid here; what is not held
  // shows its real state through StatePill.
  return (
    <Screen refresh={refresh} footer={actions()}>
      {held ? (
        <View style={styles.top}>
          <View style={styles.circle}>
            <Text style={styles.check}>✓</Text>
          </View>
          <Text accessibilityRole="header" style={styles.title}>
            {title.toUpperCase()}
          </Text>
        </View>
      ) : (
        <Headline icon="📦" title={stateName(transaction.status)} {...outcome} />
      )}
      {mayAskRefund ? (
        <TrustNotice tone="warning" title={localizedCopy('lit.7e1a60c303')} message={deadlineText(reason)} />
      ) : held ? (
        <>
          <TrustNotice
            tone="success"
            title={title}
            message={content.payment.successMessage || TRUST_LANGUAGE.paymentProtected.message}
          />
          <Text style={styles.message}>{kindMessage}</Text>
        </>
      ) : null}

      <SummaryCard
        rows={[
          {
            label: kind.service
              ? t('uiCopy.hudumaKc3cd56')
              : kind.digital
                ? t('digitalProducts.buyer.digitalProductType')
                : t('uiCopy.productKdd3b86'),
            value: transaction.product ?? '',
          },
          {
            label: kind.service ? t('uiCopy.mtoaHudumaK433051') : t('uiCopy.sellerKec3ef0'),
            value: transaction.seller ?? '',
          },
          { label: t('uiCopy.amountK43dc85'), value: tzs(amount) },
          { label: t('uiCopy.protectionFeeK037cf5'), value: tzs(fee) },
          { label: t('uiCopy.totalPaidK6a151d'), value: paidAmount, total: true },
          { label: t('uiCopy.transactionIdK06d8ff'), value: transaction.id },
          {
            label: t('uiCopy.statusKbae7d5'),
            value: held ? (
              <StatusBadge status={STATUS.PAID} />
            ) : (
              <StatePill badge status={transaction.status} />
            ),
          },
        ]}
      />

      <ReceiptButton transaction={transaction} />

      {suggestions.length > 0 ? (
        <View style={styles.suggestions}>
          <Text style={styles.suggestionsTitle}>{t('shops.products.crossCategoryTitle')}</Text>
          {[0, 2].map((start) => (
            <View key={start} style={styles.pair}>
              {suggestions.slice(start, start + 2).map((product) => (
                <ProductCard key={product.id} product={product} />
              ))}
            </View>
          ))}
        </View>
      ) : null}

      {celebration ? (
        <CelebrationOverlay
          visible
          {...celebration}
          context="payment_protected_success"
          title={t('payment.success.celebration.title', { firstName })}
          message={t('payment.success.celebration.message', {
            firstName,
            amount: paidAmount,
            transactionReference: transaction.id,
          })}
          skipLabel={t('dashboard.welcome.skipButton')}
          continueLabel={t('payment.success.celebration.continueButton')}
          onDismiss={dismissCelebration}
        />
      ) : null}
    </Screen>
  );
}

/**
 * The order of the tests matters. A promotion wins over every other flag, and readiness is asked
 * before the plain digital case, so a digital purchase that is not ready falls through to the
 * "preparing" text. What passes all tests is treated as goods to be delivered, and its text names
 * the seller's response deadline.
 */
function useKindMessage(transaction: Transaction): string {
  const { t } = useContentConfig();
  const { service, digital, course, promotion, ready } = purchaseKind(transaction);
  if (promotion) return localizedCopy('payment.promotionBegun');
  if (course && ready) return t('courses.details.start');
  if (digital && ready) return t('digitalProducts.buyer.readyMessage');
  if (digital) return t('digitalProducts.buyer.paymentVerifiedPreparing');
  if (service) return t('uiCopy.mtoaHudumaAmearifiwaNaAnawezaKuanzaKutekelezaK0699b6');
  const time = writtenMoment(transaction.sellerResponseDeadline);
  return `${t('uiCopy.muuzajiAmearifiwaNaAnawezaKuendeleaNaDeliveryK0d4a04')} ${localizedCopy('payment.tellWhere', { time })}`;
}

/**
 * Gives title and handler together, so that the result can be spread into a button as it is.
 * Course is asked before digital: a purchase with both flags opens the course, found by its
 * product id, and not the digital page, which takes the transaction id.
 */
function useNextStep(transaction: Transaction): { title: string; onPress: () => void } {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { id, productId } = transaction;
  const { service, digital, course, promotion, ready } = purchaseKind(transaction);
  // Only builds the handler; nothing navigates until the press.
  const replaceWith = (href: Href) => () => instantReplace(href);
  if (course) {
    return {
      title: ready ? t('courses.details.start') : t('digitalProducts.buyer.checkPurchaseButton'),
      onPress: replaceWith({ pathname: '/courses/details', params: { courseId: productId } }),
    };
  }
  if (digital) {
    return {
      title: ready
        ? t('digitalProducts.buyer.openPurchaseButton')
        : t('digitalProducts.buyer.checkPurchaseButton'),
      onPress: replaceWith({ pathname: '/digital-purchase', params: { transactionId: id } }),
    };
  }
  if (service) return { title: t('uiCopy.fuatiliaHudumaK4949ad'), onPress: replaceWith('/service/customer') };
  if (promotion) {
    return { title: t('shops.owner.myProductsTitle'), onPress: replaceWith('/shops/manage/products') };
  }
  // Services, digital purchases and promotions have returned by now, so isHeld comes down to
  // status === 'payment_secured' at this point. In any other status transactionRoute picks the
  // place.
  if (!isHeld(transaction)) {
    return {
      title: t('common.actions.continue'),
      onPress: replaceWith(transactionRoute(transaction, currentUser)),
    };
  }
  // Pushed where the other steps replace, so the shops open on top of this screen.
  return { title: t('dashboard.shops.label'), onPress: () => instantPush('/shops') };
}

/** Nobody has decided about the money yet. What the buyer has of Vumaro itself needs no more decision. */
function isHeld(transaction: Transaction): boolean {
  // A promotion counts as held in every status. In awaiting_customer_confirmation a digital
  // purchase gives true, while ordinary goods give false and get the Headline and WayHome.
  const { status } = transaction;
  const { digital, promotion } = purchaseKind(transaction);
  return (
    status === 'payment_secured' || promotion || (digital && status === 'awaiting_customer_confirmation')
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  top: { alignItems: 'center', gap: spacing.sm, paddingTop: spacing.lg },
  circle: {
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.primary,
  },
  check: { fontSize: 46, lineHeight: 56, fontWeight: '900', color: colors.onPrimary },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '900', textAlign: 'center', color: colors.text },
  message: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  suggestions: { gap: spacing.sm, marginTop: spacing.xs },
  suggestionsTitle: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  pair: { flexDirection: 'row', gap: spacing.sm },
}));
