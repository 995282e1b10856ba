import type { Transaction } from '@/api/transactions';
import MissingTransactionState from '@/components/deals/MissingTransactionState';
import BookAgent from '@/components/fulfilment/BookAgent';
import DeliveryOrder from '@/components/fulfilment/DeliveryOrder';
import { useDealUntilPickup } from '@/components/fulfilment/useDealUntilPickup';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';

export default function SellerAssistedDeliveryScreen() {
  useLocalizedCopyRevision();
  const { currentTransaction } = useTransaction();
  return currentTransaction ? (
    <AssistedDelivery key={currentTransaction.id} transaction={currentTransaction} />
  ) : (
    <MissingTransactionState />
  );
}

/** A delivery agent takes the parcel from the seller's door to the buyer's. */
function AssistedDelivery({ transaction }: { transaction: Transaction }) {
  useDealUntilPickup(transaction);
  const { deliveryId } = transaction;
  return deliveryId ? (
    <DeliveryOrder deliveryId={deliveryId} transaction={transaction} />
  ) : (
    <BookAgent transaction={transaction} />
  );
}
