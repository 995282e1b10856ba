import { Text } from 'react-native';

import type { Transaction } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenPhone } from '@/content/written';
import { isPaymentBegun } from '@/rules/transactions';
import { themedStyles } from '@/theme/themedStyles';

/** Whoever waits in vain sees here that the number was mistyped, or, also from a bank, that nothing was sent yet. */
export default function AskedPhone({ transaction }: { transaction: Transaction }) {
  const styles = useStyles();
  const words = wordsFor(transaction);
  return words ? <Text style={styles.text}>{words}</Text> : null;
}

function wordsFor(transaction: Transaction) {
  const { paymentPhone } = transaction;
  // Only a request to a phone is sent again by itself.
  if (!isPaymentBegun(transaction)) return localizedCopy(paymentPhone ? 'payment.unsent' : 'kit.noNetwork');
  return paymentPhone && localizedCopy('payment.sentTo', { phone: writtenPhone(paymentPhone) });
}

const useStyles = themedStyles(({ colors, typography }) => ({
  text: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
