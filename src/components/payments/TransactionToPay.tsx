import type { ReactNode } from 'react';

import type { Transaction } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { paymentResultRoute } from '@/rules/transactionRoutes';

import AppButton from '@/components/AppButton';

import CurrentDeal from '@/components/transactions/CurrentTransaction';
import { StateInPlace } from '@/components/transactions/MissingTransactionState';

type DealToPayProps = { children: (transaction: Transaction) => ReactNode };

/**
 * For the screens on the way to a payment. The phone's back button leads to them from the result too: a deal that
 * awaits no payment then says so, and leads on to where it stands.
 */
export default function DealToPay({ children }: DealToPayProps) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  return (
    <CurrentDeal>
      {(transaction) => {
        const result = paymentResultRoute(transaction, currentUser);
        if (!result || result.pathname === '/payment-failed') return children(transaction);
        return (
          <StateInPlace icon="🛡️" message={localizedCopy(whyNotToPay(transaction))}>
            <AppButton title={t('transaction.details.title')} onPress={() => instantReplace(result)} />
          </StateInPlace>
        );
      }}
    </CurrentDeal>
  );
}

function whyNotToPay({ status }: Transaction) {
  if (status === 'cancelled') return 'deal.state.cancelled';
  return status === 'refunded' ? 'deal.state.refunded' : 'deal.alreadyPaid';
}
