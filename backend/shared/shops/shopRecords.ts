import type { Shop, ShopCategory, ShopProduct, ShopSubcategory } from '@/api/shops';
import { isRemoved, isTakenDown } from '@/rules/shopPolicy';
import { controlsOf } from '../settingsRecords';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { TransactionRecord } from '../transactions/transactionRecords';

const DAY_MS = 24 * 3600_000;

/** A product as the service keeps it. What lists add of its shop and category, they read anew each time. */
export type ProductRecord = ShopProduct & {
  createdAt?: string;
  /** The seller's own terms, kept while the price is one that administrators have set. */
  askedBySeller?: Pick<ShopProduct, 'regularPrice' | 'wholesalePriceTiers'>;
};

/** What an administrator took off the market, kept as it was in case somebody asks. */
type RemovedProduct = ProductRecord & { removedBy: string; removedAt: string; removalReason: string };

export type ShopRecord = Shop & {
  createdAt?: string;
  /** Since when administrators keep it closed. */
  suspendedAt?: string;
  /** The owner who knows that the shop is closed for its rent. */
  rentDueTold?: string;
};

export const shopsOf = ({ store }: Service) => store.collection<ShopRecord>('shops');
export const productsOf = ({ store }: Service) => store.collection<ProductRecord>('products');
export const removedOf = ({ store }: Service) => store.collection<RemovedProduct>('removed_products');
export const categoriesOf = ({ store }: Service) => store.collection<ShopCategory>('shop_categories');
export const subcategoriesOf = ({ store }: Service) =>
  store.collection<ShopSubcategory>('shop_subcategories');

/** The person's shop. A removed one is only shown to them while they have no other. */
export function shopOwnedBy(service: Service, accountId: string): ShopRecord | undefined {
  const own = shopsOf(service).filter(({ ownerUserId }) => ownerUserId === accountId);
  return own.find((shop) => !isRemoved(shop)) ?? own[0];
}

/** Whether buyers find the shop. */
export const isOpen = (service: Service, shop: Shop) =>
  shop.isActive !== false &&
  !shop.ownerPaused &&
  !isTakenDown(shop) &&
  !owesRent(service, shop) &&
  (shop.storeType !== 'WHOLESALE' || controlsOf(service.store).wholesaleMarketplaceEnabled);

/** Whether buyers find the product. */
export const isOffered = (service: Service, shop: Shop, product: ShopProduct) =>
  isOpen(service, shop) && product.isActive !== false;

/** Counts only while administrators enforce the rent. */
export function owesRent({ store, clock }: Service, shop: Shop): boolean {
  const { rentExempt, rentStatus = 'active' } = shop;
  if (!controlsOf(store).shopRentCollectionEnabled || rentExempt) return false;
  return rentEndOf(shop) <= clock.now() || ['expired', 'suspended'].includes(rentStatus);
}

/** The last day that is paid for counts to its end. */
export const rentEndOf = ({ rentPaidUntil }: Shop): number =>
  rentPaidUntil ? Date.parse(rentPaidUntil) + DAY_MS : Infinity;

type Order = Pick<TransactionRecord, 'productId' | 'quantity' | 'storeTypeAtOrder'>;

/** Only wholesale products are counted. */
const countedProduct = (service: Service, { productId = '', storeTypeAtOrder }: Order) =>
  storeTypeAtOrder === 'WHOLESALE' ? productsOf(service).get(productId) : undefined;

/** Nobody is asked to pay for more than there is. */
export function requireStock(service: Service, order: Order): void {
  const { stock = 0 } = countedProduct(service, order) ?? { stock: Infinity };
  if ((order.quantity ?? 0) > stock) throw new Refusal(409, 'STOCK_TOO_LOW', tooLittle(stock));
}

/** A payment holds its quantity from the start, so that two buyers never pay for the same goods. */
export const takeStock = (service: Service, order: Order) =>
  changeStock(service, order, -(order.quantity ?? 0));

/** The payment came to nothing. */
export const returnStock = (service: Service, order: Order) =>
  changeStock(service, order, order.quantity ?? 0);

function changeStock(service: Service, order: Order, by: number): void {
  const product = countedProduct(service, order);
  if (product) productsOf(service).patch(product.id, { stock: (product.stock ?? 0) + by });
}

const tooLittle = (stock: number) => ({
  sw: `Stock iliyobaki ni ${stock}. Fungua bidhaa tena uchague idadi nyingine.`,
  en: `Only ${stock} are left in stock. Open the product again and choose another quantity.`,
  fr: `Il n’en reste que ${stock} en stock. Rouvrez le produit et choisissez une autre quantité.`,
});
