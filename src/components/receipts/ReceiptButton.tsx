/*
 * Offers the receipt and remembers only whether it is open. Its content is derived from the
 * transaction at each render, so a changed transaction changes an open receipt as well.
 */
import { useState } from 'react';

import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import { localizedCopy } from '@/content/localizedCopy';
import { useAuth } from '@/providers/AuthProvider';
import { isTransactionBuyer } from '@/rules/transactions';

import MvpReceiptModal from './MvpReceiptModal';
import { paymentReceipt } from './paymentReceipt';

/** The buyer's proof of what was paid, wherever the transaction has got to. None once the money went back. */
export default function ReceiptButton({ transaction }: { transaction: Transaction }) {
  const { currentUser } = useAuth();
  const [shown, show] = useState(false);
  const { paymentConfirmedAt, status } = transaction;
  // The time of confirmation, not the status, tells that the money came in, so a disputed deal
  // keeps its receipt. A refund hides it although that time may still be set.
  if (!isTransactionBuyer(transaction, currentUser) || !paymentConfirmedAt || status === 'refunded')
    return null;
  return (
    <>
      <AppButton title={localizedCopy('lang.receipt.view')} variant="secondary" onPress={() => show(true)} />
      <MvpReceiptModal
        visible={shown}
        data={paymentReceipt(transaction, currentUser?.fullName)}
        onClose={() => show(false)}
      />
    </>
  );
}
