/*
 * Prices a transaction in the money of the buyer's country and collects the payment for it. The
 * client first asks for a quote, which is stored; starting a payment holds the request against
 * that quote, opens a pending collection, moves the transaction to 'waiting' and takes the goods.
 * A timer then settles the collection with the outcome that was planned at the start: the payment
 * is secured, or the transaction ends unpaid. `resume` sets these timers again from the stored
 * times, so a restart does not lose a running payment.
 */
import { randomUUID } from 'node:crypto';
import type { PaymentMarket } from '@/api/payments';
import { copy as countryNames } from '@/content/copy/countries';
import { countryNameKey, type CountryCode } from '@/rules/countries';
import { isOwnPhoneElsewhere, readPhone } from '@/rules/phones';
import type { Account } from '../core/account';
import { choice, optionalText, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { say } from '../core/words';
import {
  endUnpaid,
  openCollection,
  collectionsOf,
  type Collection,
} from '../shared/money/paymentCollections';
import { phonesOf } from '../shared/people/accounts';
import { isPromotion, requireStillPromotable } from '../shared/shops/promotions';
import { disputeRemoved, whyRemoved } from '../shared/transactions/protection';
import {
  boughtBy,
  transactionsOf,
  moveTransaction,
  securePayment,
  type TransactionRecord,
} from '../shared/transactions/transactionRecords';
import { refuseSecondPurchase } from '../shared/courses/coursePurchases';
import { holdCode, keepTermsOf } from '../shared/shops/digitalRecords';
import { outcomePlan } from '../shared/money/outcomePlan';
import { requireStock, takeStock } from '../shared/shops/shopRecords';
import { tellSoldOut } from '../shared/shops/soldOut';
import { requireStillAgreed } from '../shared/transactions/transactionPrices';
import { controlsOf } from '../shared/settingsRecords';
import { moneyOf } from '../shared/money/currencyRates';

/**
 * What the buyer was shown, kept so that the start of the payment can be compared with it. The
 * amounts are in `currency`, not necessarily in shillings.
 */
type Quote = StoredRecord & {
  transactionId: string;
  country: string;
  method: string;
  currency: string;
  /** With the fee. */
  amount: number;
  /** Without it. */
  price: number;
  expiresAt: string;
  /** Another transaction of which the buyer was told: these goods are paid for in it. */
  paidElsewhere?: string;
};

/**
 * Decides how the next collections end. Unless a control call says otherwise, they are secured
 * after four seconds.
 */
const plan = outcomePlan('payments', ['secured', 'failed', 'silent'], { outcome: 'secured', delayMs: 4000 });

const QUOTE_MS = 10 * 60_000;
/** Nobody can confirm a request any more after this time. */
const COLLECTION_MS = 15 * 60_000;

/**
 * The keys are what quotes and collections store. Brand names read the same in each language, so
 * only the bank needs translations.
 */
const METHODS = {
  mpesa: 'M-Pesa',
  airtel: 'Airtel Money',
  mixx: 'Mixx by Yas',
  halopesa: 'HaloPesa',
  bank: { sw: 'Benki', en: 'Bank', fr: 'Banque' },
};

/**
 * The API's market without what depends on the reader's language; the capabilities route adds the
 * names for each caller. Methods are limited to the keys of `METHODS`, so none can lack a title.
 */
type Market = Omit<PaymentMarket, 'countryName' | 'methods'> & {
  country: CountryCode;
  methods: (keyof typeof METHODS)[];
};

/**
 * The order matters: `quoteFor` falls back to the first market when it does not know the country.
 */
const MARKETS: Market[] = [
  {
    country: 'TZ',
    callingCode: '+255',
    nationalNumberLength: 9,
    phonePlaceholder: '712345678',
    methods: ['mpesa', 'airtel', 'mixx', 'halopesa', 'bank'],
  },
  {
    country: 'KE',
    callingCode: '+254',
    nationalNumberLength: 9,
    phonePlaceholder: '712345678',
    methods: ['mpesa', 'airtel'],
  },
  {
    country: 'US',
    callingCode: '+1',
    nationalNumberLength: 10,
    phonePlaceholder: '2025550100',
    methods: ['bank'],
  },
];

export const payments: Area = {
  resume(service) {
    for (const collection of collectionsOf(service).all()) awaitAnswer(service, collection);
  },

  install(service) {
    const { rest } = service;

    rest('GET', '/payments/capabilities', { access: 'user' }, (call) => ({
      markets: MARKETS.map((market): PaymentMarket => ({
        ...market,
        countryName: say(call, countryNames[countryNameKey(market.country)]),
        methods: market.methods.map((key) => ({ key, title: say(call, METHODS[key]) })),
      })),
    }));

    rest('POST', '/payments/quote', { access: 'user' }, (call) => {
      const transaction = boughtBy(service, call, call.body.transactionId);
      refuseIfPaid(service, transaction, call.account);
      // A payment that runs holds its goods already.
      if (transaction.status !== 'waiting') requirePayable(service, transaction);
      return quoteFor(service, transaction, call);
    });

    rest('POST', '/payments/initiate', { access: 'user' }, (call) =>
      service.once(call, () => {
        // Inside `once`, so a repeat with the same key gets the first answer even after the quote
        // has expired or the transaction has been paid. Only a new key reaches the checks again.
        const transaction = boughtBy(service, call, call.body.transactionId);
        refuseIfPaid(service, transaction, call.account);
        const { id, status } = startCollection(service, transaction, call);
        return { collectionId: id, status };
      }),
    );

    plan.addControl(service);
  },
};

/** A price in the money of the country from which the buyer pays. Each is new, and holds for some minutes. */
function quoteFor(
  service: Service,
  transaction: TransactionRecord,
  { body }: Call,
): Omit<Quote, 'id'> & { quoteId: string } {
  // An unknown country gets the first market. The quote then names that market's country, and
  // `startCollection` compares it with the country the client sends.
  const market = MARKETS.find(({ country }) => country === body.paymentCountry) ?? MARKETS[0]!;
  const method = choice(body, 'method', market.methods);
  const { currency, fractionDigits, localPerTzs } = moneyOf(service.store, market.country);
  // Rounds to the smallest unit of the currency. With two fraction digits and a rate of 0.000385,
  // 66,500 TZS is 25.6025, which becomes 2560 hundredths, so 25.6. Without fraction digits the
  // scale is 1 and the result is whole.
  const scale = 10 ** fractionDigits;
  const inThatMoney = (tzs: number) => Math.round(tzs * localPerTzs * scale) / scale;
  const { id: quoteId, ...quote } = quotesOf(service).put({
    id: randomUUID(),
    transactionId: transaction.id,
    country: market.country,
    method,
    currency,
    amount: inThatMoney(transaction.total),
    price: inThatMoney(transaction.amount),
    expiresAt: service.clock.iso(QUOTE_MS),
    paidElsewhere: paidElsewhere(service, transaction),
  });
  return { quoteId, ...quote };
}

/**
 * Checks first and writes afterwards, so that a refusal by these checks leaves the transaction as
 * it was. The order of the checks matters too: a running collection is looked for before the
 * quote, because a buyer who asks again may hold a newer or expired one.
 */
function startCollection(
  service: Service,
  transaction: TransactionRecord,
  { account, body }: Call<'user'>,
): Collection {
  // Either switch stops new payments. Collections that already run are still settled, since
  // `settleCollection` does not look at the switches.
  const { paymentsEnabled, tesokaEnabled } = controlsOf(service.store);
  if (!paymentsEnabled || !tesokaEnabled) {
    throw new Refusal(503, 'PAYMENTS_DISABLED', PAYMENTS_PAUSED);
  }
  const method = text(body, 'method', 40);
  const phone = optionalText(body, 'phone', 20);

  const running = openCollection(service, transaction.id);
  if (running) {
    // Asking again with the same method and phone returns the running collection, whatever the
    // quote. Anything else would put a second request beside the first.
    if (running.method === method && running.phone === phone) return running;
    throw new Refusal(409, 'PAYMENT_IN_PROGRESS', ASKED_ALREADY);
  }

  const quote = quotesOf(service).get(optionalText(body, 'quoteId', 80));
  // The quote must belong to this transaction and agree with the method, country and amount that
  // the client sends. It must also end later than now: one that expires at 12:10 no longer holds
  // at 12:10 sharp.
  const holds =
    quote?.transactionId === transaction.id &&
    quote.method === method &&
    quote.country === body.paymentCountry &&
    quote.amount === body.amount &&
    Date.parse(quote.expiresAt) > service.clock.now();
  if (!quote || !holds) throw new Refusal(409, 'QUOTE_EXPIRED', QUOTE_OVER);
  // A bank payment needs no phone, so the number is neither checked nor required for it.
  if (method !== 'bank') {
    // A number that `readPhone` would write differently is refused, not corrected. It is stored as
    // sent, and a repeated request is compared with it as text.
    if (readPhone(phone, quote.country).phone !== phone) {
      throw new Refusal(400, 'INVALID_PHONE', WRONG_PHONE);
    }
    if (isOwnPhoneElsewhere(phone, phonesOf(service, account))) {
      throw new Refusal(400, 'INVALID_PHONE', PHONE_OF_ELSEWHERE);
    }
  }

  // Looked up again, because the buyer may have paid in another transaction since the quote was
  // made. If the quote already named that transaction, the buyer has been told and may go on; if
  // not, a new quote is needed to name it.
  const other = paidElsewhere(service, transaction);
  if (other && other !== quote.paidElsewhere) throw new Refusal(409, 'PAID_ELSEWHERE', BOUGHT_MEANWHILE);
  requirePayable(service, transaction);
  // Taken only after the checks, so that a refused start does not ask the plan for an outcome.
  const { outcome, delayMs } = plan.next(service);
  // The outcome and the time of settling are stored with the collection, so a restart leads to the
  // same end. A silent collection ignores the planned delay and lapses after `COLLECTION_MS`.
  const collection = collectionsOf(service).put({
    id: `PAY${randomUUID().slice(0, 8).toUpperCase()}`,
    transactionId: transaction.id,
    method,
    phone,
    status: 'pending',
    outcome,
    settlesAt: service.clock.iso(outcome === 'silent' ? COLLECTION_MS : delayMs),
  });
  // Copies the quote's figures to the transaction, which then keeps what was asked for, in which
  // money and by which quote.
  moveTransaction(service, transaction.id, 'waiting', {
    paymentMethod: method,
    paymentCollectionCountry: quote.country,
    paymentCollectionCurrency: quote.currency,
    paymentCollectionAmount: quote.amount,
    paymentCollectionQuoteId: quote.id,
    // At the rate that was paid, which the buyer's receipt goes by.
    ...(quote.currency !== 'TZS' && { buyerInputAmount: quote.price, buyerInputCurrency: quote.currency }),
    paymentOrderReference: collection.id,
    paymentStatus: 'pending',
  });
  // Taken while the payment is still pending, so that the goods are held for this buyer. The quote
  // route relies on it when it skips `requirePayable` for a waiting transaction.
  takeStock(service, transaction);
  holdCode(service, transaction);
  awaitAnswer(service, collection);
  return collection;
}

/**
 * Does nothing for a collection that is already settled, so `resume` can pass each stored one. The
 * wait is worked out from the stored time: a collection due at 12:15 that is resumed at 12:10 has
 * five minutes left.
 */
export function awaitAnswer(service: Service, { id, status, settlesAt }: Collection): void {
  if (status !== 'pending') return;
  const wait = Date.parse(settlesAt) - service.clock.now();
  service.clock.after(wait, `collection/${id}`, () => settleCollection(service, id));
}

function settleCollection(service: Service, id: string): void {
  // A collection that is gone leaves an empty transaction id, and the status check below is there
  // to end the matter.
  const { transactionId = '', outcome } = collectionsOf(service).get(id) ?? {};
  const transaction = transactionsOf(service).get(transactionId);
  // Only a waiting transaction can be settled. If it has moved on by other means, neither it nor
  // the collection is touched.
  if (transaction?.status !== 'waiting') return;
  const secured = outcome === 'secured';
  // Both 'failed' and 'silent' end as a failed collection.
  collectionsOf(service).patch(id, { status: secured ? 'secured' : 'failed' });
  if (secured) {
    const reference = randomUUID().slice(-10).toUpperCase();
    const removedFor = whyRemoved(service, transaction);
    // Compared with undefined, not merely tested for truth, so any reason that `whyRemoved` gives
    // counts. The money is then secured in doubt and a dispute is opened, instead of the ordinary
    // purchase below.
    if (removedFor !== undefined) {
      // As one change: the screen that waits for the payment would take the purchase for ready.
      return service.store.together(() => {
        const paid = securePayment(service, transactionId, reference, { inDoubt: true });
        keepTermsOf(service, paid);
        disputeRemoved(service, [paid], removedFor);
      });
    }
    const paid = securePayment(service, transactionId, reference);
    keepTermsOf(service, paid);
    tellSoldOut(service, paid);
    return;
  }
  endUnpaid(service, transactionId);
}

/** Another transaction in which the buyer pays for the same goods, or has paid and may not think of it. */
function paidElsewhere(service: Service, transaction: TransactionRecord): string | undefined {
  const { id, buyerId, sellerId, productId, product, createdAt } = transaction;
  // With a product id, the id alone decides. Without one, both transactions must lack it and share
  // the seller and the same product text.
  const isSame = (other: TransactionRecord) =>
    productId
      ? other.productId === productId
      : !other.productId && other.sellerId === sellerId && other.product === product;
  // A running payment counts at once; a refunded or unpaid one does not. For a transaction created
  // at 10:00, another that was paid at 10:05 counts whatever has become of it since, because the
  // buyer may have this one still open. One that was paid at 9:00 counts only for a product with
  // an id, and only if `isEnough` says so.
  const mayBeForgotten = (other: TransactionRecord) => {
    const { status, paymentConfirmedAt } = other;
    if (status === 'waiting') return true;
    if (status === 'refunded' || !paymentConfirmedAt) return false;
    return String(paymentConfirmedAt) > createdAt || (Boolean(productId) && isEnough(other));
  };
  return transactionsOf(service).find(
    (other) => other.id !== id && other.buyerId === buyerId && isSame(other) && mayBeForgotten(other),
  )?.id;
}

/** Hardly anybody wants another one yet: the first is still on its way, or opens as often as one likes. */
const isEnough = ({ status, productTypeSnapshot, digitalDeliveryMethodSnapshot }: TransactionRecord) =>
  productTypeSnapshot === 'DIGITAL'
    ? digitalDeliveryMethodSnapshot !== 'ACCESS_CODE'
    : status === 'payment_secured' || status === 'shipped';

/** Nobody pays for what could not be ordered any more. */
function requirePayable(service: Service, transaction: TransactionRecord): void {
  // A promotion has its own conditions and returns here, without the checks of stock and agreed
  // price.
  if (isPromotion(transaction)) return requireStillPromotable(service, transaction);
  requireStock(service, transaction);
  requireStillAgreed(service, transaction);
}

/** The payment screen stays open beneath the ones that follow: nothing there may take money twice. */
function refuseIfPaid(service: Service, transaction: TransactionRecord, buyer: Account): void {
  // 'waiting' passes on purpose: `startCollection` finds the running collection and returns it or
  // refuses.
  if (!['draft', 'payment_failed', 'waiting'].includes(transaction.status)) {
    throw new Refusal(409, 'ALREADY_PAID', PAID_ALREADY);
  }
  refuseSecondPurchase(service, buyer, transaction);
}

const quotesOf = ({ store }: Service) => store.collection<Quote>('payment_quotes');

const PAID_ALREADY = {
  sw: 'Muamala huu umeshalipwa. Usilipe tena.',
  en: 'This transaction has been paid. Do not pay again.',
  fr: 'Cette transaction est déjà payée. Ne payez pas à nouveau.',
};

const ASKED_ALREADY = {
  sw: 'Ombi la malipo limeshatumwa kwenye simu yako. Lithibitishe, au subiri liishe muda.',
  en: 'A payment request is already on your phone. Confirm it, or wait until it lapses.',
  fr: 'Une demande de paiement est déjà sur votre téléphone. Confirmez-la ou attendez son expiration.',
};

/**
 * Also the answer when the amount, method or country differs from the quote, as a new quote is the
 * way on in each of these cases.
 */
const QUOTE_OVER = {
  sw: 'Muda wa bei hii umeisha. Chagua njia ya malipo tena.',
  en: 'This price has expired. Choose the payment method again.',
  fr: 'Ce prix a expiré. Choisissez à nouveau le mode de paiement.',
};

const BOUGHT_MEANWHILE = {
  sw: 'Tayari umelipia hiki, au malipo yake yanaendelea, katika muamala mwingine.',
  en: 'This has been paid for, or is being paid for, in another of your transactions.',
  fr: 'Ceci est déjà payé, ou en cours de paiement, dans une autre de vos transactions.',
};

const WRONG_PHONE = {
  sw: 'Weka namba sahihi ya simu ya kulipia.',
  en: 'Enter a valid phone number to pay with.',
  fr: 'Saisissez un numéro de téléphone valide pour payer.',
};

const PHONE_OF_ELSEWHERE = {
  sw: 'Namba yako si ya nchi uliyochagua: ombi lingemfikia mtu mwingine. Weka namba ya nchi hiyo, au chagua nchi nyingine.',
  en: 'Your number is not from the country you chose: the request would reach somebody else. Enter a number from there, or choose another country.',
  fr: 'Votre numéro n’est pas du pays choisi : la demande arriverait chez quelqu’un d’autre. Saisissez un numéro de ce pays ou choisissez un autre pays.',
};

const PAYMENTS_PAUSED = {
  sw: 'Malipo yamesimamishwa kwa muda. Jaribu tena baadaye.',
  en: 'Payments are paused for now. Try again later.',
  fr: 'Les paiements sont suspendus pour le moment. Réessayez plus tard.',
};
