import { Text } from 'react-native';

import type { Transaction } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenPhone } from '@/content/written';
import { themedStyles } from '@/theme/themedStyles';

/** Whoever waits for a request that does not come sees here that its number was mistyped. A bank payment has none. */
export default function AskedPhone({ transaction: { paymentPhone } }: { transaction: Transaction }) {
  const styles = useStyles();
  if (!paymentPhone) return null;
  return (
    <Text style={styles.text}>{localizedCopy('payment.sentTo', { phone: writtenPhone(paymentPhone) })}</Text>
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
