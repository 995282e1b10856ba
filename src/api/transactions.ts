import { liveDocuments } from '@/platform/liveDocuments';
import { mobileSafeLogger } from '@/platform/logger';
import type { TimeValue } from '@/rules/time';
import { normalizeTransaction } from '@/rules/transactions';
import type { TransactionStatus } from '@/rules/transactionStatus';

import { ApiError, apiRequest, inSession } from './core/client';
import { withQuery } from './core/paging';
import { send } from './core/send';
import { getPricingConfig } from './pricing';

export type TransactionType = 'product' | 'service';

export type ServiceDetails = {
  serviceName?: string;
  description?: string;
  providerName?: string;
  providerPhone?: string;
  serviceLocationType?: 'physical_location' | 'remote_digital';
  location?: string;
  /** Days after the start by which the work is due; 0 is the same day. */
  completionDurationDays?: number;
  completionDurationLabel?: string;
  expectedCompletionAt?: TimeValue;
  additionalInstructions?: string;
};

export type ServiceCompletionAttachment = { storagePath: string; fileName: string; url?: string };

/** The provider's report that the work is done. */
export type ServiceCompletion = {
  description?: string;
  submittedAt?: TimeValue;
  attachments?: ServiceCompletionAttachment[];
};

/** A protected transaction. Amounts are whole TZS unless a field names another currency. */
export type Transaction = {
  id: string;
  transactionType?: TransactionType;
  status?: TransactionStatus;
  createdAt?: TimeValue;
  updatedAt?: TimeValue;
  autoAction?: string;
  autoCompleted?: boolean;

  buyerId?: string;
  buyerAuthUid?: string;
  buyerName?: string;
  sellerId?: string;
  sellerAuthUid?: string;
  seller?: string;
  sellerName?: string;
  sellerPhone?: string;
  sellerTrustScore?: number;
  sellerVerified?: boolean;

  /** "shop" for an order from a shop, an enquiry chat or a course; "manual" for a transaction typed by the buyer. */
  source?: 'shop' | 'manual';
  shopId?: string;
  /** For a course purchase this is the course's id. */
  productId?: string;
  productEnquiryId?: string;
  quantity?: number;

  /** What is sold: the name of the product or service. */
  product?: string;
  amount?: number;
  fee?: number;
  total?: number;
  sellerPayoutFee?: number;
  sellerNetAmount?: number;
  pricingVersion?: number;
  launchMode?: boolean;
  buyerFeeWouldHaveBeen?: number;
  sellerFeeWouldHaveBeen?: number;
  /** The amount as the buyer typed it, and later the one in the money in which it was paid, when that was not TZS. */
  buyerInputAmount?: number;
  buyerInputCurrency?: string;

  sellerResponseDeadline?: TimeValue;
  expectedDeliveryDate?: TimeValue;
  buyerConfirmationDeadline?: TimeValue;
  /** An administrator has paid the seller or refunded the buyer: that is not disputed once more. */
  disputeDecided?: boolean;

  paymentMethod?: string;
  paymentPhone?: string;
  paymentCollectionCountry?: string;
  paymentCollectionCurrency?: string;
  paymentCollectionAmount?: number;
  paymentCollectionQuoteId?: string;
  paymentReference?: string;
  paymentProviderId?: string;
  paymentOrderReference?: string;
  paymentConfirmedAt?: TimeValue;
  paymentWebhookAmountVerified?: boolean;
  paymentStatus?: string;
  paymentInitiationState?: string;
  payoutStatus?: string;

  /** "vumaro_assisted" when a delivery agent carries the goods. */
  deliveryMode?: string;
  courier?: string;
  trackingNumber?: string;
  deliveryId?: string;
  deliveryStatus?: string;
  assignedAgentId?: string;
  assignedAgentName?: string;
  assignedAgentPhone?: string;
  pickupLocation?: string;
  deliveryDestination?: string;
  /** Whom the agent calls there, as the seller gave it. */
  receiverPhone?: string;
  sellerAcknowledgedNoDirectPayment?: boolean;

  productTypeSnapshot?: string;
  commerceTypeAtOrder?: string;
  /** What the seller said, showed and promised of it when it was ordered. Lists go without these three. */
  descriptionAtOrder?: string;
  imageAtOrder?: string;
  freeShippingAtOrder?: boolean;
  storeTypeAtOrder?: string;
  saleUnitAtOrder?: string;
  saleUnitOtherAtOrder?: string;
  unitPriceAtOrder?: number;
  moqAtOrder?: number;
  priceTierMinQuantityAtOrder?: number;
  packSizeAtOrder?: string;
  subtotalAtOrder?: number;

  digitalDeliveryMethodSnapshot?: string;
  digitalProductVersionSnapshot?: number;
  digitalDeliveryStatus?: string;

  serviceDetails?: ServiceDetails;
  serviceCompletion?: ServiceCompletion;
};

export type TransactionDraft = Omit<Transaction, 'id'>;

export type ShipmentReport = { courier: string; trackingNumber: string; deliveryDays: number };

export type TransactionPage = {
  transactions: Transaction[];
  pagination: { nextCursor?: string | null; hasMore?: boolean };
};

export async function createTransaction(
  draft: TransactionDraft,
  idempotencyKey?: string,
): Promise<Transaction> {
  try {
    return await send('POST', '/transactions', draft, idempotencyKey);
  } catch (error) {
    // The fees held in this run are out of date: the person's next try is quoted anew.
    if (error instanceof ApiError && error.code === 'PRICE_CHANGED') await getPricingConfig(true);
    throw error;
  }
}

export function getTransaction(id: string): Promise<Transaction> {
  return apiRequest(transactionPath(id));
}

export function getAdminTransactions({
  cursor,
  limit,
}: { cursor?: string; limit?: number } = {}): Promise<TransactionPage> {
  return apiRequest(withQuery('/transactions/admin', { cursor, limit }));
}

/** The one state that the app asks for by name: the seller has handed the goods over. */
export function transitionTransaction(
  id: string,
  to: 'shipped',
  reason: 'SELLER_CONFIRMED_DELIVERY',
  patch: ShipmentReport,
): Promise<{ transaction?: Transaction }> {
  return send(
    'POST',
    `${transactionPath(id)}/transition`,
    { to, reason, patch },
    `${id}_${to}_${Date.now()}`,
  );
}

/** Follows one transaction. Null means that nothing new is known: keep what is held. */
export function listenTransactionById(
  id: string,
  onChange: (transaction: Transaction | null) => void,
): () => void {
  return liveDocuments.watch(
    'transactions',
    id,
    (document) => onChange(document && fromDocument(document)),
    (error) => {
      mobileSafeLogger.error('transaction_listener_failed', { error });
      onChange(null);
    },
  );
}

export async function getTransactionById(id: string): Promise<Transaction | null> {
  const document = await inSession(() => liveDocuments.get('transactions', id));
  return document && fromDocument(document);
}

export function fromDocument(document: { id: string }): Transaction {
  return normalizeTransaction(document);
}

function transactionPath(id: string) {
  return `/transactions/${encodeURIComponent(id)}` as const;
}
