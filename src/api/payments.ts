import { ApiError, apiRequest, isTransientNetworkError, RequestTimeoutError } from './core/client';
import { send } from './core/send';

export type PaymentMethodOption = {
  /** "bank" is the one method that takes no phone. */
  key: string;
  title: string;
};

/** A country from which a buyer can pay. */
export type PaymentMarket = {
  country: string;
  countryName: string;
  callingCode: string;
  nationalNumberLength: number;
  phonePlaceholder: string;
  methods: PaymentMethodOption[];
};

export type PaymentQuote = {
  quoteId: string;
  currency: string;
  amount: number;
  expiresAt: string;
  /** Another transaction in which the buyer pays for the same goods, or has paid and may not think of it. */
  paidElsewhere?: string;
};

export type PaymentInitiationRequest = {
  transactionId: string;
  amount: number;
  phone?: string;
  method: string;
  paymentCountry: string;
  quoteId: string | null;
};

const WAITS_BEFORE_ATTEMPTS_MS = [0, 1_200, 2_500];

export async function getPaymentCapabilities(): Promise<PaymentMarket[]> {
  const { markets } = await apiRequest('/payments/capabilities');
  return Array.isArray(markets) ? markets : [];
}

export function getPaymentQuote(
  request: Pick<PaymentInitiationRequest, 'transactionId' | 'paymentCountry' | 'method'>,
): Promise<PaymentQuote> {
  return send('POST', '/payments/quote', request);
}

/**
 * Starts the collection on the buyer's phone. The key is the same for every attempt and every later restart
 * with this quote, so that the service makes one collection of them. The transaction's status tells the outcome.
 */
export async function initiatePayment(request: PaymentInitiationRequest): Promise<unknown> {
  const { transactionId, quoteId } = request;
  const key = quoteId ? `payment_${transactionId}_${quoteId}` : `payment_${transactionId}`;
  let failure: unknown;
  for (const wait of WAITS_BEFORE_ATTEMPTS_MS) {
    if (wait) await new Promise((resolve) => setTimeout(resolve, wait));
    try {
      return await send('POST', '/payments/initiate', request, key);
    } catch (error) {
      if (!isTransientNetworkError(error)) throw error;
      failure = error;
    }
  }
  throw failure;
}

/**
 * True when the money may be on its way, or has arrived, although a start failed: watch the transaction, don't start
 * anew.
 */
export function mayHaveStartedPayment(error: unknown): boolean {
  const paid = error instanceof ApiError && error.code === 'ALREADY_PAID';
  // Something on the way has answered in the place of the service, which always gives a code.
  const unheard = error instanceof ApiError && error.status >= 500 && !error.code;
  return paid || unheard || isTransientNetworkError(error) || error instanceof RequestTimeoutError;
}
