/*
 * Walks a buyer and a seller of the same deal through its states and checks which screen each of
 * them gets. The rows name only the fields that matter; a helper lays them over one base
 * transaction. The first two tests ask transactionRoute by role, the last asks paymentResultRoute
 * for the buyer alone.
 */
import type { Transaction } from '@/api/transactions';

import { paymentResultRoute, transactionRoute } from './transactionRoutes';

const BUYER = { id: 'amina', authUid: 'uid-amina' };
const SELLER = { id: 'baraka', authUid: 'uid-baraka' };
/**
 * The buyer can be matched by id, while the seller is named only by an auth uid with spaces around
 * it. The seller's column therefore also proves that such spaces do not hide the role.
 */
const transaction = (fields: Partial<Transaction>): Transaction => ({
  id: 'T1',
  buyerId: 'amina',
  sellerAuthUid: ' uid-baraka ',
  ...fields,
});
const service = { transactionType: 'service' } as const;
const digital = { productTypeSnapshot: 'DIGITAL' };

// Within a state the kind of deal decides: a secured service payment opens the two service
// screens, and a completed digital sale shows the purchase to the buyer but the plain end screen
// to the seller. A dispute goes before both kinds.
test.each<[fields: Partial<Transaction>, buyer: string, seller: string]>([
  [{ status: 'waiting' }, '/payment-processing', '/transaction/details'],
  [{ status: 'payment_secured' }, '/payment-success', '/seller-view'],
  [{ status: 'shipped' }, '/buyer-shipment', '/seller/waiting'],
  [{ status: 'release_processing' }, '/transaction/details', '/transaction/details'],
  [{ status: 'completed' }, '/completed', '/completed'],
  [{ status: 'disputed' }, '/dispute/chat', '/dispute/chat'],
  [{ ...service, status: 'payment_secured' }, '/service/customer', '/service/provider'],
  [{ ...service, status: 'awaiting_customer_confirmation' }, '/service/customer', '/service/provider'],
  [{ ...digital, status: 'completed' }, '/digital-purchase', '/completed'],
  [{ ...digital, status: 'awaiting_customer_confirmation' }, '/digital-purchase', '/transaction/details'],
  [{ ...digital, status: 'disputed' }, '/dispute/chat', '/dispute/chat'],
  [{ ...digital, status: 'refunded' }, '/transaction/details', '/transaction/details'],
])('%p opens %s for the buyer and %s for the seller', (fields, buyer, seller) => {
  expect(transactionRoute(transaction(fields), BUYER).pathname).toBe(buyer);
  expect(transactionRoute(transaction(fields), SELLER).pathname).toBe(seller);
});

test('a stranger sees the details only', () => {
  // Empty ids stand on both sides here. They must not count as equal, or somebody without an
  // identity would pass for the buyer or the seller.
  const nobody = { id: '', authUid: undefined };
  const nameless = { id: 'T1', status: 'payment_secured', buyerId: '', sellerId: '' } as const;
  expect(transactionRoute(nameless, nobody).pathname).toBe('/transaction/details');
});

test.each<[fields: Partial<Transaction>, next: string | undefined]>([
  [{ status: 'draft' }, undefined],
  [{ status: 'waiting' }, undefined],
  [{ status: 'payment_failed' }, '/payment-failed'],
  [{ status: 'payment_secured' }, '/payment-success'],
  [{ status: 'shipped' }, '/buyer-shipment'],
  [{ status: 'cancelled' }, '/transaction/details'],
  [{ ...service, status: 'awaiting_customer_confirmation' }, '/service/customer'],
  [{ ...digital, status: 'awaiting_customer_confirmation' }, undefined],
  [{ ...digital, status: 'completed', paymentWebhookAmountVerified: true }, '/digital-purchase'],
  [{ ...digital, status: 'disputed', paymentWebhookAmountVerified: true }, '/dispute/chat'],
  [
    {
      ...digital,
      status: 'awaiting_customer_confirmation',
      paymentWebhookAmountVerified: true,
      commerceTypeAtOrder: 'COURSE',
      productId: 'C1',
    },
    '/courses/details',
  ],
])('whoever waits for the payment of %p goes on to %p', (fields, next) => {
  // The route is null while the wait goes on, and the optional chaining turns that into the
  // undefined of the rows.
  expect(paymentResultRoute(transaction(fields), BUYER)?.pathname).toBe(next);
});
