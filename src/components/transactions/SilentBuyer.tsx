/*
 * Shows a warning card with a button to the seller's dispute screen, or nothing at all. It decides
 * this itself from the deadline and from who is signed in, so a screen that buyer and seller share
 * can place it without a condition of its own.
 */
import { Text } from 'react-native';

import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import { instantPush } from '@/hooks/navigation';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { getDeadlineStatus } from '@/rules/deadlines';
import { isTransactionSeller } from '@/rules/transactions';
import { themedStyles } from '@/theme/themedStyles';

/** Once the buyer's time to confirm is over, leads the seller to where they ask for their money. */
export default function SilentBuyer({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  // Worked out anew at each render from the transaction and the clock, with nothing stored, so the
  // card goes as soon as a render finds that the seller may no longer ask.
  const { canSellerRequestPayment } = getDeadlineStatus(transaction, useDeadlineClock());
  const styles = useStyles();
  // Stands below all the hooks, because returning before one of them would change how many hooks
  // run once the deadline passes, which React does not allow.
  if (!canSellerRequestPayment || !isTransactionSeller(transaction, currentUser)) return null;
  return (
    <Card style={styles.card}>
      <Text style={styles.title}>⚠️ {t('uiCopy.buyerHajathibitishaKwaMudaKe9a5ed')}</Text>
      <Text style={styles.text}>{t('uiCopy.baadaYaConfirmationGracePeriodKuishaUnawezaKabd80f')}</Text>
      <AppButton
        variant="danger"
        title={t('uiCopy.requestPaymentK784113')}
        onPress={() => instantPush('/seller/dispute')}
      />
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  card: { borderColor: colors.danger, backgroundColor: colors.dangerSoft },
  title: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.danger },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
