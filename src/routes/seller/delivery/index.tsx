import type { Transaction } from '@/api/transactions';
import CurrentDeal from '@/components/transactions/CurrentTransaction';
import BookAgent from '@/components/deliveries/BookAgent';
import DeliveryOrder from '@/components/deliveries/DeliveryOrder';
import { useDealUntilPickup } from '@/components/deliveries/useTransactionUntilPickup';

export default function SellerAssistedDeliveryScreen() {
  return <CurrentDeal>{(transaction) => <AssistedDelivery transaction={transaction} />}</CurrentDeal>;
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
