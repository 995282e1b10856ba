/*
 * Tells the buyer that a payment is already on its way and offers to follow it on the processing
 * screen. Meanwhile it listens for changes to the transaction, and a result that belongs to this
 * payment leads to its screen through usePurchaseEnd.
 */
import type { Transaction } from '@/api/transactions';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import Headline from '@/components/transactions/Headline';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { paymentResultRoute } from '@/rules/transactionRoutes';
import { isPaymentBegun } from '@/rules/transactions';

import AskedPhone from './AskedPhone';
import { isOldFailure } from './usePaymentResult';
import { usePurchaseEnd } from './usePurchaseEnd';

/** Stands in place of the payment's form while the money is on its way: it must not be asked for twice. */
export default function PaymentUnderWay({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const showResult = usePurchaseEnd();
  const begun = isPaymentBegun(transaction);
  // Used only while the payment has not begun: with a phone number on record the request counts as
  // unsent, without one the general network message stands.
  const unsent = transaction.paymentPhone ? 'payment.underWay.unsent' : 'kit.noNetwork';
  // A failure that carries another quote than the held one is passed over. With Q2 held, a
  // payment_failed answer for Q1 changes nothing here, while one for Q2 leads to the failure
  // screen.
  const refresh = useLiveTransaction(transaction, (fresh) => {
    const result = paymentResultRoute(fresh, currentUser);
    if (result && !isOldFailure(fresh, transaction)) showResult(result);
  });
  return (
    <Screen
      header={{ title: t('uiCopy.njiaZaMalipoK56f080') }}
      refresh={refresh}
      footer={
        <PrimaryButton
          title={localizedCopy('payment.underWay.follow')}
          onPress={() => instantPush('/payment-processing')}
        />
      }
    >
      <Headline
        icon="📲"
        title={localizedCopy('payment.underWay.title')}
        message={localizedCopy(begun ? 'payment.underWay.message' : unsent)}
      />
      {begun ? <AskedPhone transaction={transaction} /> : null}
    </Screen>
  );
}
