import { Text } from 'react-native';

import type { Transaction } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenPhone } from '@/content/written';
import { isPaymentBegun } from '@/rules/transactions';
import { themedStyles } from '@/theme/themedStyles';

/** Whoever waits for a request that does not come sees here that its number was mistyped. A bank payment has none. */
export default function AskedPhone({ transaction }: { transaction: Transaction }) {
  const styles = useStyles();
  const { paymentPhone } = transaction;
  if (!paymentPhone) return null;
  return (
    <Text style={styles.text}>
      {isPaymentBegun(transaction)
        ? localizedCopy('payment.sentTo', { phone: writtenPhone(paymentPhone) })
        : localizedCopy('payment.unsent')}
    </Text>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  text: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
