/*
 * Prices paid promotions and checks them again while their transaction waits. promotionPrice
 * multiplies the daily price from the settings by the days, after making sure that buyers can
 * order the product. requireStillPromotable repeats that calculation for the promotion stored
 * under the transaction's id and compares it with the agreed amount.
 */
import type { ShopSettings } from '@/api/shops';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { priceChanged, requireForSale } from '../transactions/transactionPrices';
import type { TransactionRecord } from '../transactions/transactionRecords';
import { requireDigitalGoods } from './digitalRecords';
import { requireStock } from './shopRecords';

/** What a paid promotion is for, under the id of its transaction. */
export type Promotion = StoredRecord & { productId: string; days: number; startedAt?: string };

export const promotionsOf = ({ store }: Service) => store.collection<Promotion>('promotions');

/** What so many days cost now. Nobody pays to show first what buyers cannot order. */
export function promotionPrice(
  service: Service,
  ownerId: string,
  { productId, days }: Pick<Promotion, 'productId' | 'days'>,
): number {
  const { productPromotionEnabled, productPromotionDailyPrice = 0 } =
    service.store.collection<StoredRecord & ShopSettings>('settings').get('product_promotion') ?? {};
  // Missing settings count as switched off, and so does a daily price of 0: no promotion is free.
  if (!productPromotionEnabled || !productPromotionDailyPrice) {
    throw new Refusal(409, 'PROMOTION_UNAVAILABLE', NOT_NOW);
  }
  if (!canBeOrdered(service, ownerId, productId)) {
    throw new Refusal(409, 'PROMOTION_UNAVAILABLE', NOT_FOR_SALE);
  }
  return productPromotionDailyPrice * days;
}

/**
 * Turns each refusal of the order checks into a plain false, so that the seller reads one message
 * about promotion. Other errors pass on, or a fault would look like an unsellable product.
 */
function canBeOrdered(service: Service, ownerId: string, productId: string): boolean {
  try {
    const { product, shop } = requireForSale(service, productId);
    requireDigitalGoods(service, { productId });
    requireStock(service, { productId, quantity: product?.wholesaleMoq, storeTypeAtOrder: shop?.storeType });
    // Sellers can promote only what their own shop sells.
    return shop?.ownerUserId === ownerId;
  } catch (error) {
    if (error instanceof Refusal) return false;
    throw error;
  }
}

export const isPromotion = ({ commerceTypeAtOrder }: TransactionRecord) =>
  commerceTypeAtOrder === 'PROMOTION';

/** An offer may wait for its payment until its product is gone, or its price another. */
export function requireStillPromotable(service: Service, { id, buyerId, amount }: TransactionRecord): void {
  const promotion = promotionsOf(service).get(id);
  if (!promotion) throw new Refusal(409, 'PROMOTION_UNAVAILABLE', NOT_NOW);
  // The buyer of a promotion is the shop's owner. Seven days agreed at 1000 are 7000; if the daily
  // price is now 1200, the result is 8400 and the payment is refused.
  if (promotionPrice(service, buyerId, promotion) !== amount) throw priceChanged();
}

const NOT_FOR_SALE = {
  sw: 'Wanunuzi hawawezi kuagiza bidhaa hii kwa sasa. Irudishe sokoni kwanza, kisha uitangaze.',
  en: 'Buyers cannot order this product at the moment. Put it back on sale first, then promote it.',
  fr: 'Les acheteurs ne peuvent pas commander ce produit pour le moment. Remettez-le en vente, puis faites-en la promotion.',
};

const NOT_NOW = {
  sw: 'Huduma ya kutangaza bidhaa haipatikani kwa sasa.',
  en: 'Product promotion is currently unavailable.',
  fr: 'La promotion des produits est actuellement indisponible.',
};
