/*
 * Sells a seller some days at the front of the product lists. A call creates a transaction and,
 * under the same id, a promotion record. Every stored change of a transaction then passes through
 * serve, which begins the promotion once the payment is secured and completes the transaction a
 * minute later. The end date is kept on the product, where a clock task reads it and switches the
 * promotion off. The same two steps run again in resume, over the stored records.
 */
import { normalizeUser } from '@/rules/accounts';
import { choice } from '../core/body';
import type { Area, Call, Service } from '../core/service';
import { sayTo } from '../core/words';
import { ownProduct } from '../shared/shops/ownShop';
import { promotionsOf, promotionPrice, type Promotion } from '../shared/shops/promotions';
import { shopCalls } from '../shared/shops/shopCalls';
import { productsOf } from '../shared/shops/shopRecords';
import {
  createTransaction,
  moveTransaction,
  transactionsOf,
  type TransactionRecord,
} from '../shared/transactions/transactionRecords';

const DAY_MS = 24 * 3600_000;
/** The buyer first sees that the payment has arrived. */
const SETTLE_MS = 60_000;

/** Sellers pay to have a product shown first. The money is Vumaro's own, so nobody is paid out. */
export const shopPromotions: Area = {
  // Sets the clock tasks again from what is stored. Repeating serve does no harm: a promotion that
  // has startedAt is not begun twice, and a transaction in another status is passed over.
  resume(service) {
    for (const { id } of promotionsOf(service).all()) {
      const transaction = transactionsOf(service).get(id);
      if (transaction) serve(service, transaction);
    }
    for (const { id } of productsOf(service).filter(({ promotionActive }) => promotionActive === true)) {
      endInTime(service, id);
    }
  },

  install(service) {
    shopCalls(service)('POST', '/owner/products/:id/promote', (call) =>
      service.once(call, () => ({ transaction: offerPromotion(service, call) })),
    );
    service.store.onChange(({ collection, after }) => {
      if (collection === 'transactions' && after) serve(service, after as TransactionRecord);
    });
  },
};

function offerPromotion(service: Service, call: Call<'user'>): TransactionRecord {
  const { account, body } = call;
  const product = ownProduct(service, call);
  const days = choice(body, 'days', [1, 3, 7]);
  const amount = promotionPrice(service, account.id, { productId: product.id, days });
  const transaction = createTransaction(service, {
    buyerId: account.id,
    buyerAuthUid: account.authUid,
    buyerName: normalizeUser(account).fullName,
    sellerId: 'vumaro',
    seller: 'Vumaro',
    sellerName: 'Vumaro',
    transactionType: 'product',
    source: 'manual',
    commerceTypeAtOrder: 'PROMOTION',
    product: sayTo(account, promotionOf(product.name)),
    amount,
    fee: 0,
    total: amount,
    sellerPayoutFee: 0,
    sellerNetAmount: amount,
  });
  // Sharing the id of the transaction lets serve tell by one lookup whether a transaction pays for
  // a promotion.
  promotionsOf(service).put({ id: transaction.id, productId: product.id, days });
  return transaction;
}

/** A paid promotion begins at once, and its transaction ends a little later. */
function serve(service: Service, { id, status }: TransactionRecord): void {
  const promotion = status === 'payment_secured' ? promotionsOf(service).get(id) : undefined;
  if (!promotion) return;
  // Without this mark, each later change of the transaction and each resume would add the days
  // again.
  if (!promotion.startedAt) begin(service, promotion);
  service.clock.after(SETTLE_MS, `promotion/${id}`, () => {
    // The status is read afresh, since it may have changed during the minute.
    if (transactionsOf(service).get(id)?.status === 'payment_secured')
      moveTransaction(service, id, 'completed');
  });
}

function begin(service: Service, { id, productId, days }: Promotion): void {
  // Marked before the product is looked up, so a promotion whose product is gone is not tried
  // again.
  promotionsOf(service).patch(id, { startedAt: service.clock.iso() });
  const product = productsOf(service).get(productId);
  if (!product) return;
  const { promotionActiveUntil = '' } = product;
  // Days bought during a running promotion are added to its end: with two days left, three more
  // make five from now. A missing date gives NaN, then 0, so the present time wins.
  const from = Math.max(service.clock.now(), Date.parse(promotionActiveUntil) || 0);
  productsOf(service).patch(productId, {
    promotionActive: true,
    promotionActiveUntil: new Date(from + days * DAY_MS).toISOString(),
  });
  endInTime(service, productId);
}

function endInTime(service: Service, productId: string): void {
  const end = Date.parse(productsOf(service).get(productId)?.promotionActiveUntil ?? '');
  if (!end) return;
  service.clock.after(end - service.clock.now(), `promotion-end/${productId}`, () => {
    const { promotionActiveUntil = '' } = productsOf(service).get(productId) ?? {};
    // The end may have been moved since this task was set; a product promoted for longer is left
    // alone.
    if (!promotionActiveUntil || Date.parse(promotionActiveUntil) > service.clock.now()) return;
    productsOf(service).patch(productId, { promotionActive: false, promotionActiveUntil: undefined });
  });
}

const promotionOf = (name: string) => ({
  sw: `Tangazo: ${name}`,
  en: `Promotion: ${name}`,
  fr: `Promotion : ${name}`,
});
