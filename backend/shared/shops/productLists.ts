import { createHash } from 'node:crypto';
import { isInStock } from '@/rules/productStock';
import type { Service } from '../../core/service';
import {
  categoriesOf,
  isOffered,
  productsOf,
  shopsOf,
  subcategoriesOf,
  type ProductRecord,
} from './shopRecords';

export type Query = Record<string, string | undefined>;

/** Every product that buyers can see, of one market or of both. */
export function offered(service: Service, market?: string): ProductRecord[] {
  return productsOf(service)
    .filter((product) => {
      const shop = shopsOf(service).get(product.shopId);
      return (
        shop !== undefined && isOffered(service, shop, product) && (!market || shop.storeType === market)
      );
    })
    .map((product) => forBuyers(service, product));
}

export const forBuyers = (service: Service, product: ProductRecord): ProductRecord => ({
  ...published(service, product),
  isAvailable: isInStock(product),
});

/** A product as lists show it: with what they need to know of its shop and its place in the catalogue. */
export function published(service: Service, product: ProductRecord): ProductRecord {
  const shop = shopsOf(service).get(product.shopId);
  const subcategory = subcategoriesOf(service).get(product.subcategoryId ?? '');
  return {
    ...product,
    // What administrators changed, and why, is no buyer's business.
    adminActionContext: undefined,
    askedBySeller: undefined,
    shopName: shop?.name,
    shopLocation: shop?.location,
    shopStoreType: shop?.storeType,
    subcategoryName: subcategory?.name,
    categorySortOrder: categoriesOf(service).get(product.categoryId)?.sortOrder,
    subcategorySortOrder: subcategory?.sortOrder,
  };
}

/** Where a product stands in a list, as a text that sorts. */
type Place = (product: ProductRecord) => string;

/**
 * One page of products. The cursor names the place of the last one shown, so that products which come or go in
 * between neither repeat nor hide others.
 */
export function page(products: ProductRecord[], query: Query, size: number, placeOf: Place) {
  const limit = Math.min(100, Math.max(1, Math.round(Number(query.limit)) || size));
  const { cursor = '' } = query;
  const rest = products
    .map((product) => ({ product, place: `${placeOf(product)}~${product.id}` }))
    .filter(({ place }) => place > cursor)
    .sort((one, other) => (one.place < other.place ? -1 : 1));
  const shown = rest.slice(0, limit);
  return {
    products: shown.map(({ product }) => product),
    ...(rest.length > limit && { nextCursor: shown.at(-1)?.place }),
  };
}

const LATEST = 8.64e15;
const inOrder = (position: number) => String(position).padStart(16, '0');

export const newestFirst: Place = ({ createdAt }) => inOrder(LATEST - (Date.parse(createdAt ?? '') || 0));

export const bySortOrder = (one: { sortOrder: number }, other: { sortOrder: number }) =>
  one.sortOrder - other.sortOrder;

/** As in a shop: one category after the other, and what has no subcategory at the end. */
export const byShelf: Place = (product) =>
  [product.categorySortOrder, product.subcategorySortOrder]
    .map((position = LATEST) => inOrder(position))
    .concat(newestFirst(product))
    .join();

/** Another order for each visit, the same one on all its pages. */
export const shuffledBy =
  (seed = ''): Place =>
  ({ id }) =>
    createHash('md5').update(`${seed}/${id}`).digest('hex');

/** A shop "Simu Bora" must not hide the phones. */
export const foundByShopLast =
  (placeOf: Place): Place =>
  (product) =>
    `${product.foundByShop ? 1 : 0}${placeOf(product)}`;

/** Sellers pay for this place; what nobody can order has no use for it. */
export const promotedFirst =
  (placeOf: Place): Place =>
  (product) =>
    `${product.promotionActive && product.isAvailable !== false ? 0 : 1}${placeOf(product)}`;
