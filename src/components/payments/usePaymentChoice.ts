import { useState } from 'react';

import { getPaymentQuote, type PaymentMarket, type PaymentQuote } from '@/api/payments';
import { useAction, type FailureTeller } from '@/hooks/useAction';
import { nationalDigits } from '@/rules/phones';

/** A quote that ends sooner than this is asked for anew. */
const QUOTE_MARGIN_MS = 5_000;

type Choice = {
  market: PaymentMarket | null;
  method: string | null;
  quote: PaymentQuote | null;
  digits: string;
};

const NOTHING: Choice = { market: null, method: null, quote: null, digits: '' };

/** Country, then method, then what it costs there: each choice drops what hung on the one before. */
export function usePaymentChoice(transactionId: string, tellNoPrice: FailureTeller) {
  const [choice, setChoice] = useState<Choice>(NOTHING);
  const [choosingCountry, setChoosingCountry] = useState(true);
  const { busy, read } = useAction();
  const quoting = busy !== null;
  const { market, method, quote, digits } = choice;

  function selectCountry(chosen: PaymentMarket) {
    setChoice({ ...NOTHING, market: chosen });
    setChoosingCountry(false);
  }

  function reopenCountries() {
    setChoice({ ...NOTHING, market });
    setChoosingCountry(true);
  }

  function reopenMethods() {
    setChoice({ ...NOTHING, market });
  }

  function selectMethod(key: string) {
    if (!market || quoting) return;
    const chosen: Choice = { ...NOTHING, market, method: key };
    setChoice(chosen);
    // By the time the answer is here another country may be chosen: it counts only for its own choice.
    const whileChosen = (next: Choice) => (held: Choice) => (held === chosen ? next : held);
    const askPrice = async () => {
      try {
        const answer = await askQuote(market, key);
        setChoice(whileChosen({ ...chosen, quote: answer }));
      } catch (error) {
        setChoice(whileChosen({ ...NOTHING, market }));
        throw error;
      }
    };
    void read('quote', askPrice, tellNoPrice);
  }

  function typeDigits(typed: string) {
    if (!market) return;
    const digits = nationalDigits(typed, market.callingCode, market.nationalNumberLength);
    setChoice({ ...choice, digits });
  }

  /** The held quote, or a new one when it is about to end or has had its payment. */
  async function ensureFreshQuote(spentQuoteId: string | null): Promise<PaymentQuote> {
    return quote && quote.quoteId !== spentQuoteId && !endsSoon(quote) ? quote : renewQuote();
  }

  async function renewQuote(): Promise<PaymentQuote> {
    if (!market || !method) throw new Error('Payment market is not selected.');
    const fresh = await askQuote(market, method);
    setChoice((held) => ({ ...held, quote: fresh }));
    return fresh;
  }

  const askQuote = ({ country }: PaymentMarket, key: string) =>
    getPaymentQuote({ transactionId, paymentCountry: country, method: key });

  return {
    market,
    method,
    quote,
    digits,
    choosingCountry,
    quoting,
    selectCountry,
    reopenCountries,
    selectMethod,
    reopenMethods,
    typeDigits,
    ensureFreshQuote,
    renewQuote,
  };
}

/** A quote without a readable end does not end. */
const endsSoon = ({ expiresAt = '' }: PaymentQuote) => Date.parse(expiresAt) <= Date.now() + QUOTE_MARGIN_MS;
