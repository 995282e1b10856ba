/*
 * Offers a buyer two ways on from a payment already covered by another transaction. Opening that
 * one fetches it by id, makes it the current transaction and hands its route to usePurchaseEnd.
 * Buying another is left wholly to the caller through onBuyAnother.
 */
import { getTransaction, type Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import { StateInPlace } from '@/components/transactions/MissingTransactionState';
import { localizedCopy } from '@/content/localizedCopy';
import { useAction } from '@/hooks/useAction';
import { useAuth } from '@/providers/AuthProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { transactionRoute } from '@/rules/transactionRoutes';

import { usePurchaseEnd } from './usePurchaseEnd';

type PaidElsewhereProps = { transaction: Transaction; otherId: string; onBuyAnother: () => void };

/** Stands before a payment for what the buyer has in another transaction already: an old notice may have led here. */
export default function PaidElsewhere({ transaction, otherId, onBuyAnother }: PaidElsewhereProps) {
  const { currentUser } = useAuth();
  const { setCurrentTransaction } = useTransaction();
  const showResult = usePurchaseEnd();
  const { busy, read } = useAction();

  const openOther = () =>
    read('open', async () => {
      // Only the id is known here, so the route is worked out from this fresh answer and not from
      // the transaction in the props.
      const other = await getTransaction(otherId);
      return () => {
        // This goes before the route is shown, because a page without parameters of its own shows
        // the current transaction.
        setCurrentTransaction(other);
        showResult(transactionRoute(other, currentUser));
      };
    });

  return (
    <StateInPlace
      icon="🛡️"
      message={localizedCopy('payment.elsewhere.message', { product: transaction.product ?? '' })}
    >
      <AppButton
        title={localizedCopy('payment.elsewhere.open')}
        loading={busy !== null}
        onPress={openOther}
      />
      <AppButton
        title={localizedCopy('payment.elsewhere.buyAnother')}
        variant="secondary"
        onPress={onBuyAnother}
      />
    </StateInPlace>
  );
}
