import type { ReactNode } from 'react';

import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import CurrentTransaction from '@/components/transactions/CurrentTransaction';
import { StateInPlace } from '@/components/transactions/MissingTransactionState';
import { localizedCopy } from '@/content/localizedCopy';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { paymentResultRoute } from '@/rules/transactionRoutes';

import { usePurchaseEnd } from './usePurchaseEnd';

type TransactionToPayProps = { children: (transaction: Transaction) => ReactNode };

/**
 * For the screens on the way to a payment. The phone's back button leads to them from the result too: a transaction that
 * awaits no payment then says so, and leads on to where it stands.
 */
export default function TransactionToPay({ children }: TransactionToPayProps) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const showResult = usePurchaseEnd();
  return (
    <CurrentTransaction>
      {(transaction) => {
        const result = paymentResultRoute(transaction, currentUser);
        if (!result || result.pathname === '/payment-failed') return children(transaction);
        return (
          <StateInPlace icon="🛡️" message={localizedCopy(whyNotToPay(transaction))}>
            <AppButton title={t('transaction.details.title')} onPress={() => showResult(result)} />
          </StateInPlace>
        );
      }}
    </CurrentTransaction>
  );
}

function whyNotToPay({ status }: Transaction) {
  if (status === 'cancelled') return 'transaction.state.cancelled';
  return status === 'refunded' ? 'transaction.state.refunded' : 'transaction.alreadyPaid';
}
