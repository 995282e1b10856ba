/*
 * Lets the seller book a delivery agent for the current transaction, or follow the order once
 * there is one. The transaction's deliveryId decides, so the screen moves from booking to order
 * when a transaction with that id is handed in.
 */
import type { Transaction } from '@/api/transactions';
import BookAgent from '@/components/deliveries/BookAgent';
import DeliveryOrder from '@/components/deliveries/DeliveryOrder';
import { useTransactionUntilPickup } from '@/components/deliveries/useTransactionUntilPickup';
import CurrentTransaction from '@/components/transactions/CurrentTransaction';

export default function SellerAssistedDeliveryScreen() {
  return (
    <CurrentTransaction>{(transaction) => <AssistedDelivery transaction={transaction} />}</CurrentTransaction>
  );
}

/** A delivery agent takes the parcel from the seller's door to the buyer's. */
function AssistedDelivery({ transaction }: { transaction: Transaction }) {
  // Stands above the choice, so it runs before and after the booking alike.
  useTransactionUntilPickup(transaction);
  const { deliveryId } = transaction;
  return deliveryId ? (
    <DeliveryOrder deliveryId={deliveryId} transaction={transaction} />
  ) : (
    <BookAgent transaction={transaction} />
  );
}
