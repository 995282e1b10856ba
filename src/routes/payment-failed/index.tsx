/*
 * Tells the person that a payment failed, what to check, and lets them try again. The texts come
 * partly from the content config and partly from translation keys, and the product name is added
 * when the transaction is known. Retrying puts the current transaction back to a draft in the
 * shared provider and then moves to the payment route, so both screens work on the same
 * transaction.
 */
import { Text, View } from 'react-native';

import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import { instantReplace } from '@/hooks/navigation';
import { useOwnTransaction } from '@/hooks/useOwnTransaction';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { themedStyles } from '@/theme/themedStyles';

export default function PaymentFailedScreen() {
  const { content, t } = useContentConfig();
  const { updateCurrentTransaction } = useTransaction();
  const ownTransaction = useOwnTransaction();
  const styles = useStyles();

  // The transaction is reset before the move, so the payment route does not open on the failed
  // attempt. Method and phone are named with undefined on purpose: leaving them out of the update
  // would not ask for them to be cleared. The route is replaced, not pushed, so going back does
  // not return to this failure.
  function retry() {
    updateCurrentTransaction({ status: 'draft', paymentMethod: undefined, paymentPhone: undefined });
    instantReplace('/payment');
  }

  // The product line is left out when there is no transaction or it has no product, and the rest
  // of the screen does not depend on it.
  return (
    <Screen footer={<PrimaryButton title={t('common.actions.retry')} onPress={retry} />}>
      <View style={styles.center}>
        <View style={styles.circle}>
          <Text style={styles.cross}>✕</Text>
        </View>
        <Text accessibilityRole="header" style={styles.title}>
          {content.payment.failedTitle}
        </Text>
        {ownTransaction?.product ? <Text style={styles.goods}>{ownTransaction.product}</Text> : null}
        <Text style={styles.message}>{content.payment.failedMessage}</Text>
        <View style={styles.card}>
          <Text style={styles.cardTitle}>{t('uiCopy.niniChaKufanyaK015302')}</Text>
          <Text style={styles.cardText}>{t('uiCopy.hakikishaNambaYakoNiSahihiNaUnaK720d0f')}</Text>
        </View>
      </View>
    </Screen>
  );
}

/**
 * The centre block grows to fill the free height so that its content sits in the middle. It also
 * centres its children across, which would shrink the advice card to its text, so the card sets
 * alignSelf to stretch to take the full width.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  center: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  circle: {
    width: 96,
    height: 96,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.dangerSoft,
  },
  cross: { fontSize: 42, fontWeight: '900', color: colors.danger },
  title: { fontSize: 26, lineHeight: 34, fontWeight: '900', textAlign: 'center', color: colors.text },
  goods: {
    fontSize: typography.fontSize.lg,
    fontWeight: '800',
    textAlign: 'center',
    color: colors.text,
  },
  message: {
    fontSize: typography.fontSize.base,
    lineHeight: 24,
    textAlign: 'center',
    color: colors.textSecondary,
  },
  card: {
    alignSelf: 'stretch',
    gap: spacing.xxs,
    marginTop: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.danger,
    backgroundColor: colors.dangerSoft,
  },
  cardTitle: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.danger },
  cardText: { fontSize: typography.fontSize.sm, lineHeight: 20, color: colors.textSecondary },
}));
