/*
 * Turns the filled-in form, the order that led to it, the fee quote and the two parties into the
 * draft of a transaction. Nothing is sent or checked here: the caller must already have found the
 * seller and worked out the quote. Optional facts are left out of the draft rather than written as
 * empty texts, and a service gets an extra block with its place and time.
 */
import type { AppUser } from '@/api/accounts';
import type { RegisteredUser } from '@/api/registeredUsers';
import type { ServiceDetails, TransactionDraft, TransactionType } from '@/api/transactions';
import type { PricingQuote } from '@/rules/pricing';
import { durationDays, expectedCompletionFromDays } from '@/rules/serviceDuration';

import { completionLabel } from './agreedTime';
import type { Duration } from './DurationField';
import type { Place } from './PlaceField';
import { sellerDisplayName } from './useCounterpart';

/** What the screen that led to the form knows of the transaction; empty texts for a transaction typed by hand. */
export type Order = {
  source: 'shop' | 'manual';
  transactionType?: TransactionType;
  productName: string;
  /** Whole TZS. */
  listedPrice: string;
  /** The same price in the buyer's currency. */
  displayPrice: string;
  /**
   * Kept as text like the other fields, so that an empty one can mean "not given"; it becomes a
   * number only in the draft.
   */
  quantity: string;
  sellerId: string;
  sellerName: string;
  sellerPhone: string;
  shopId: string;
  productId: string;
  productEnquiryId: string;
};

/** What stands in the form; the last three are asked for services only. */
export type TransactionEntries = {
  name: string;
  amount: string;
  description: string;
  place: Place;
  duration: Duration;
};

type Agreement = {
  order: Order;
  service: boolean;
  entries: TransactionEntries;
  /**
   * Reaches the draft as `amount` for shop orders only. For manual ones `entries.amount` goes
   * through `Number`, which makes NaN of '1,000', so it has to be a plain number by then.
   */
  amountTzs: number;
  fees: PricingQuote;
  buyer: AppUser | null;
  seller: RegisteredUser;
};

export function transactionDraft({
  order,
  service,
  entries,
  amountTzs,
  fees,
  buyer,
  seller,
}: Agreement): TransactionDraft {
  const { source, shopId, productId, quantity, productEnquiryId } = order;
  const ordered = source === 'shop';
  // Taken once, so that `createdAt` and `updatedAt` of a new draft are equal.
  const now = new Date().toISOString();
  return {
    buyerId: buyer?.id,
    buyerName: buyer?.profileName || buyer?.fullName,
    sellerId: seller.id,
    seller: sellerDisplayName(seller),
    sellerPhone: seller.phone,
    sellerTrustScore: seller.trustScore,
    sellerVerified: seller.verified,
    transactionType: service ? 'service' : 'product',
    product: entries.name.trim(),
    ...(service && { serviceDetails: serviceDetailsOf(entries, seller) }),
    source,
    ...(shopId && { shopId }),
    ...(productId && { productId }),
    ...(ordered && quantity && { quantity: Number(quantity) }),
    ...(productEnquiryId && { productEnquiryId }),
    // A transaction typed by hand carries the number as typed; the service knows the buyer's currency.
    amount: ordered ? amountTzs : Number(entries.amount),
    fee: fees.buyerProtectionFee,
    total: fees.buyerTotal,
    sellerPayoutFee: fees.sellerPayoutFee,
    sellerNetAmount: fees.sellerNetAmount,
    pricingVersion: fees.pricingVersion,
    launchMode: fees.launchMode.enabled,
    buyerFeeWouldHaveBeen: fees.buyerFeeWouldHaveBeen,
    sellerFeeWouldHaveBeen: fees.sellerFeeWouldHaveBeen,
    status: 'draft',
    createdAt: now,
    updatedAt: now,
  };
}

/**
 * The number of days drives both the label and the expected completion: 3 custom days give the
 * label for 3 and a completion reckoned from 3.
 */
function serviceDetailsOf(entries: TransactionEntries, provider: RegisteredUser): ServiceDetails {
  const { option, customDays } = entries.duration;
  // With no usable duration the days fall to 0, and a missing option is then labelled as 'custom'
  // with 0 days, which reads the same as 'today'.
  const days = durationDays(option, customDays) ?? 0;
  const location = entries.place.location.trim();
  return {
    serviceName: entries.name.trim(),
    description: entries.description.trim(),
    providerName: sellerDisplayName(provider),
    providerPhone: provider.phone,
    serviceLocationType: entries.place.type,
    ...(location && { location }),
    completionDurationDays: days,
    completionDurationLabel: completionLabel(option ?? 'custom', days),
    expectedCompletionAt: expectedCompletionFromDays(days),
  };
}
