/*
 * Keeps the person informed while a payment is being confirmed. CurrentTransaction supplies the
 * transaction, and usePaymentResult follows it and reports whether the result is pending, when it
 * was last checked and how to check again. Two facts decide what is drawn: pending chooses between
 * the waiting view with its buttons and the spinner, and begun tells whether the payment has
 * started at all. This code has no branch for a finished payment and does not navigate on a result
 * by itself.
 */
import { Text, View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import HelpBar from '@/components/HelpBar';
import AskedPhone from '@/components/payments/AskedPhone';
import { usePaymentResult } from '@/components/payments/usePaymentResult';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import CurrentTransaction from '@/components/transactions/CurrentTransaction';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenTime } from '@/content/written';
import { instantReplace } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isPaymentBegun } from '@/rules/transactions';
import { themedStyles } from '@/theme/themedStyles';

/**
 * After a reload no transaction is held, but its payment goes on: the way leads back to the transactions, never to a
 * new one that would be paid for again.
 */
export default function PaymentProcessingScreen() {
  // The child is a function, so PaymentProcessing mounts with a transaction in hand and its hooks
  // need no check for a missing one.
  return (
    <CurrentTransaction>
      {(transaction) => <PaymentProcessing transaction={transaction} />}
    </CurrentTransaction>
  );
}

function PaymentProcessing({ transaction }: { transaction: Transaction }) {
  const { content, t } = useContentConfig();
  // The checking flag puts the check button into its loading state, and checkedAt stays out of
  // view until it has a value. Its time is then written into the still-waiting note.
  const { pending, checking, checkAgain, checkedAt } = usePaymentResult(transaction);
  const styles = useStyles();
  // While nothing was sent, there is nothing to confirm, and whoever leaves stops the request from going out.
  const begun = isPaymentBegun(transaction);

  // Pending and begun combine independently. Pending and begun shows the hourglass, the pending
  // message, the check button and the way back to the transactions. Pending but not begun keeps
  // the title and the check button, and drops both the message and the way back. When not pending,
  // the spinner and the note about keeping the screen open take the place of the buttons, and the
  // processing message again needs begun.
  return (
    <Screen bareFooter footer={<HelpBar />}>
      <View style={styles.center}>
        <View style={styles.card}>
          {pending ? <Text style={styles.icon}>⏳</Text> : <Spinner large />}
          {/* It stays while its words change: that is what makes a screen reader say them. */}
          <View accessibilityLiveRegion="polite" style={styles.words}>
            <Text accessibilityRole="header" style={styles.title}>
              {pending ? t('payment.processing.pendingTitle') : content.payment.processingTitle}
            </Text>
            {begun ? (
              <Text style={styles.message}>
                {pending ? t('payment.processing.pendingMessage') : content.payment.processingMessage}
              </Text>
            ) : null}
          </View>
          <AskedPhone transaction={transaction} />
          {pending ? (
            <>
              {checkedAt ? (
                <Text accessibilityLiveRegion="polite" style={styles.note}>
                  {localizedCopy('payment.stillWaiting', { time: writtenTime(checkedAt) })}
                </Text>
              ) : null}
              <AppButton title={t('payment.processing.checkAgain')} loading={checking} onPress={checkAgain} />
              {begun ? (
                <AppButton
                  title={t('payment.processing.backToTransactions')}
                  variant="secondary"
                  onPress={() => instantReplace('/my-transactions')}
                />
              ) : null}
            </>
          ) : (
            <Text style={styles.note}>{t('uiCopy.usifungeScreenHiiMpakaClickpesaNaMtandaoKf3dcf4')}</Text>
          )}
        </View>
      </View>
    </Screen>
  );
}

/**
 * The note sets overflow to hidden because a Text on iOS does not clip its background to the
 * rounded corners without it. The words block repeats the card's gap, so wrapping title and
 * message in one live region leaves the spacing as it would be without the wrapper.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  center: { flexGrow: 1, justifyContent: 'center' },
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.xl,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  words: { gap: spacing.md },
  icon: { fontSize: 44, lineHeight: 56, textAlign: 'center' },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '900', textAlign: 'center', color: colors.text },
  message: {
    textAlign: 'center',
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    color: colors.textSecondary,
  },
  note: {
    padding: spacing.sm,
    borderRadius: radius.sm,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: typography.fontSize.xs,
    lineHeight: 18,
    backgroundColor: colors.warningSoft,
    color: colors.warning,
  },
}));
