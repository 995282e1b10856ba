import type { Href } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import CelebrationOverlay from '@/components/celebrations/CelebrationOverlay';
import { usePaymentCelebration } from '@/components/payments/usePaymentCelebration';
import { useSecuredTransaction } from '@/components/payments/useSecuredTransaction';
import { useSuggestions } from '@/components/payments/useSuggestions';
import PrimaryButton from '@/components/PrimaryButton';
import MvpReceiptModal from '@/components/receipts/MvpReceiptModal';
import { paymentReceipt } from '@/components/receipts/paymentReceipt';
import Screen from '@/components/Screen';
import ProductCard from '@/components/shops/ProductCard';
import SummaryCard from '@/components/SummaryCard';
import CurrentTransaction from '@/components/transactions/CurrentTransaction';
import StatusBadge from '@/components/transactions/StatusBadge';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { tzs, writtenAmount } from '@/content/written';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { firstNameOf } from '@/rules/accounts';
import { getDeadlineStatus } from '@/rules/deadlines';
import { purchaseKind } from '@/rules/purchaseKind';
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
  useSecuredTransaction(transaction);
  const suggestions = useSuggestions(transaction.id, transaction.productId);
  const { celebration, dismissCelebration } = usePaymentCelebration(transaction);
  const [receiptShown, showReceipt] = useState(false);

  const kind = purchaseKind(transaction);
  const { amount = 0, fee = 0, total = 0, paymentCollectionCurrency, paymentCollectionAmount } = transaction;
  const paidAmount = `${paymentCollectionCurrency || 'TZS'} ${writtenAmount(paymentCollectionAmount || total)}`;
  const title = content.payment.successTitle || TRUST_LANGUAGE.paymentProtected.title;
  const mayAskRefund = !kind.digital && getDeadlineStatus(transaction, now).canBuyerRequestRefund;
  const firstName = firstNameOf(currentUser);
  const next = useNextStep(transaction);

  return (
    <Screen footer={<PrimaryButton title={next.title} onPress={next.go} />}>
      <View style={styles.top}>
        <View style={styles.circle}>
          <Text style={styles.check}>✓</Text>
        </View>
        <Text accessibilityRole="header" style={styles.title}>
          {title.toUpperCase()}
        </Text>
      </View>
      <TrustNotice
        tone="success"
        title={title}
        message={content.payment.successMessage || TRUST_LANGUAGE.paymentProtected.message}
      />
      <Text style={styles.message}>{useKindMessage(transaction)}</Text>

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
          { label: t('uiCopy.statusKbae7d5'), value: <StatusBadge status={STATUS.PAID} /> },
        ]}
      />

      <AppButton
        title={localizedCopy('lang.receipt.view')}
        variant="secondary"
        onPress={() => showReceipt(true)}
      />
      {mayAskRefund ? (
        <AppButton
          title={t('refund.request.title')}
          variant="secondary"
          onPress={() => instantPush('/refund-request')}
        />
      ) : null}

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

      <MvpReceiptModal
        visible={receiptShown}
        data={paymentReceipt(transaction, currentUser?.fullName)}
        onClose={() => showReceipt(false)}
      />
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

function useKindMessage(transaction: Transaction): string {
  const { t } = useContentConfig();
  const { service, digital, course, promotion, ready } = purchaseKind(transaction);
  if (promotion) return localizedCopy('payment.promotionBegun');
  if (course && ready) return t('courses.details.start');
  if (digital && ready) return t('digitalProducts.buyer.readyMessage');
  if (digital) return t('digitalProducts.buyer.paymentVerifiedPreparing');
  if (service) return t('uiCopy.mtoaHudumaAmearifiwaNaAnawezaKuanzaKutekelezaK0699b6');
  return t('uiCopy.muuzajiAmearifiwaNaAnawezaKuendeleaNaDeliveryK0d4a04');
}

function useNextStep({ id, productId, ...rest }: Transaction): { title: string; go: () => void } {
  const { t } = useContentConfig();
  const { service, digital, course, promotion, ready } = purchaseKind({ id, productId, ...rest });
  const replaceWith = (href: Href) => () => instantReplace(href);
  if (course) {
    return {
      title: ready ? t('courses.details.start') : t('digitalProducts.buyer.checkPurchaseButton'),
      go: replaceWith({ pathname: '/courses/details', params: { courseId: productId } }),
    };
  }
  if (digital) {
    return {
      title: ready
        ? t('digitalProducts.buyer.openPurchaseButton')
        : t('digitalProducts.buyer.checkPurchaseButton'),
      go: replaceWith({ pathname: '/digital-purchase', params: { transactionId: id } }),
    };
  }
  if (service) return { title: t('uiCopy.fuatiliaHudumaK4949ad'), go: replaceWith('/service/customer') };
  if (promotion) {
    return { title: t('shops.owner.myProductsTitle'), go: replaceWith('/shops/manage/products') };
  }
  return { title: t('dashboard.shops.label'), go: () => instantPush('/shops') };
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
