/*
 * Shows the buyer what is about to be paid for and leads on to the payment screen.
 * TransactionToPay hands the transaction to a render function, and Review draws it. A press locks
 * the button, and the lock opens when the screen gains focus again, which is also when the
 * currency rate is renewed.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

import type { Transaction } from '@/api/transactions';
import ContinueButton from '@/components/ContinueButton';
import ImportantNotice from '@/components/ImportantNotice';
import TransactionToPay from '@/components/payments/TransactionToPay';
import { useTransactionSummary } from '@/components/payments/useTransactionSummary';
import Screen from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import SellersWords from '@/components/transactions/SellersWords';
import { instantPush } from '@/hooks/navigation';
import { useLatest } from '@/hooks/useLatest';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { purchaseKind } from '@/rules/purchaseKind';

export default function ReviewScreen() {
  return <TransactionToPay>{(transaction) => <Review transaction={transaction} />}</TransactionToPay>;
}

/** The buyer's last look at a transaction before paying for it. */
function Review({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const rows = useTransactionSummary(transaction);
  const [leaving, setLeaving] = useState(false);
  // Kept beside the state because a second tap can come before the render that shows the button as
  // loading. The ref has changed by then, so only one push is made.
  const pressed = useRef(false);
  // The focus effect takes the function from .current when it runs, and so lists the holder as its
  // dependency, not the function.
  const renewRate = useLatest(useUserCurrency().renewRate);

  // Back from the payment screen, the button works again.
  useFocusEffect(
    useCallback(() => {
      // Runs on the first focus as well, when both flags are already false.
      pressed.current = false;
      setLeaving(false);
      // The payment will go by the rate of this moment.
      void renewRate.current();
    }, [renewRate]),
  );

  function pay() {
    if (pressed.current) return;
    pressed.current = true;
    setLeaving(true);
    instantPush('/payment');
  }

  return (
    <Screen
      header={{ title: t('transaction.confirmation.title') }}
      footer={<ContinueButton title={t('uiCopy.fanyaMalipoK0e35f3')} loading={leaving} onPress={pay} />}
    >
      <SummaryCard rows={rows} />
      <ImportantNotice digital={purchaseKind(transaction).digital} />
      <SellersWords transaction={transaction} />
    </Screen>
  );
}
