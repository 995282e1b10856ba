import type { Transaction } from '@/api/transactions';

import { getTransactionType } from './transactions';
import { isPaidFor } from './transactionStatus';

const DELIVERED = ['awaiting_customer_confirmation', 'release_processing', 'completed'];

/** What was bought, as far as it changes the buyer's next step. */
export function purchaseKind(transaction: Transaction) {
  const {
    status = '',
    productTypeSnapshot,
    commerceTypeAtOrder,
    productId,
    digitalDeliveryStatus,
  } = transaction;
  const verified = transaction.paymentWebhookAmountVerified === true;
  const service = getTransactionType(transaction) === 'service';
  const digital = !service && productTypeSnapshot === 'DIGITAL';
  return {
    service,
    digital,
    course: digital && commerceTypeAtOrder === 'COURSE' && Boolean(productId),
    /** A shop owner has paid Vumaro to show a product first: nothing is delivered. */
    promotion: commerceTypeAtOrder === 'PROMOTION',
    /** The buyer can open it now. */
    ready: digital && verified && (digitalDeliveryStatus === 'DELIVERED' || DELIVERED.includes(status)),
    /** A digital purchase whose payment counts, wherever it has got to. */
    paid: digital && verified && isPaidFor(status),
    /** Worth a celebration: the money is safe and nobody disagrees. */
    celebrated: status === 'payment_secured' || (digital && verified && DELIVERED.includes(status)),
  };
}
