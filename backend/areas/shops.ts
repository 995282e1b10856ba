import { createHash, randomUUID } from 'node:crypto';
import type { PublicShopProfile, Shop, ShopProduct, ShopProductDetails } from '@/api/shops';
import { normalizeUser } from '@/rules/accounts';
import { isInStock } from '@/rules/productStock';
import type { Account } from '../core/account';
import { choice, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Method, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { say } from '../core/words';
import { accountsOf, maskPhone } from '../shared/people/accounts';
import {
  categoriesOf,
  isOffered,
  isOpen,
  productsOf,
  shopsOf,
  subcategoriesOf,
  type ProductRecord,
} from '../shared/shops/shopRecords';
import { controlsOf } from '../shared/settingsRecords';
import { sharedLink } from '../shared/sharedLinks';
import { shopsContentFor } from './shopsContent';

const EVENTS = ['PRODUCT_VIEWED', 'PRODUCT_SHARED', 'CHAT_SELLER_CLICKED', 'CONTINUE_ORDER_CLICKED'] as const;

/** Something that a buyer did with a product. */
type ShopEvent = StoredRecord & {
  eventType: (typeof EVENTS)[number];
  accountId: string;
  shopId: string;
  productId: string;
  at: string;
};

export const eventsOf = ({ store }: Service) => store.collection<ShopEvent>('shop_events');

/** Nothing of the marketplace is answered while the operators have switched it off. */
export const shopCalls =
  (service: Service) => (method: Method, path: string, handler: (call: Call<'user'>) => unknown) =>
    service.rest(method, `/shops${path}`, { access: 'user' }, (call) => {
      if (!controlsOf(service.store).vumaroShopsEnabled) {
        throw new Refusal(503, 'VUMARO_SHOPS_DISABLED', SWITCHED_OFF);
      }
      return handler(call);
    });

/** What buyers see of the marketplace. */
export const shops: Area = {
  install(service) {
    const { clock, store } = service;

    const serve = shopCalls(service);

    // The texts also say that the shops are off.
    service.rest('GET', '/shops/content', { access: 'user' }, (call) => ({
      content: shopsContentFor(service, call.account),
    }));

    serve('GET', '/categories', () => ({
      categories: categoriesOf(service)
        .filter(({ isActive }) => isActive !== false)
        .sort(bySortOrder),
    }));

    serve('GET', '/categories/:id/subcategories', ({ params }) => ({
      subcategories: subcategoriesOf(service)
        .filter(({ categoryId, isActive }) => categoryId === params.id && isActive !== false)
        .sort(bySortOrder),
    }));

    serve('GET', '/categories/:id/products', ({ params, query }) => {
      const words = (query.q ?? '').toLowerCase().split(/\s+/);
      const found = offered(service, query.marketType ?? 'RETAIL').filter(
        ({ categoryId, subcategoryId, name, description = '' }) =>
          categoryId === params.id &&
          (!query.subcategoryId || subcategoryId === query.subcategoryId) &&
          words.every((word) => `${name} ${description}`.toLowerCase().includes(word)),
      );
      return page(found, query, 24, newestFirst);
    });

    serve('GET', '/catalog/products', ({ query }) =>
      page(offered(service, query.marketType), query, 24, shuffledBy(query.rotationSeed)),
    );

    serve('GET', '/recommendations', ({ account, query }) => {
      const limit = Number(query.limit) || 14;
      return {
        products: recommend(service, account, query).slice(0, limit),
        recentlyViewed: viewedBy(service, account).slice(0, limit),
      };
    });

    serve('GET', '/products/:id', (call): ShopProductDetails => {
      const { product, shop } = offerOf(service, call);
      const seller = accountsOf(service.store).get(shop.ownerUserId ?? '');
      const obstacle = whyNotForSale(
        call.account,
        seller,
        isOffered(service, shop, product) && isInStock(product),
      );
      return {
        product: forBuyers(service, product),
        shop: { id: shop.id, name: shop.name, phone: shop.phone, storeType: shop.storeType },
        protectedOrder: {
          available: !obstacle,
          ...(seller && {
            sellerId: seller.id,
            sellerName: normalizeUser(seller).fullName,
            sellerPhone: maskPhone(seller.phone),
          }),
          ...(obstacle && { message: say(call, obstacle) }),
        },
      };
    });

    serve('POST', '/products/:id/public-link', (call) => {
      const { product } = offerOf(service, call);
      return { url: sharedLink(call, `/p/${product.id}`) };
    });

    serve('GET', '/public-link/:id', (call) => ({ productId: offerOf(service, call).product.id }));

    serve('GET', '/profile/:id', (call): PublicShopProfile => {
      const shop = shopsOf(service).get(call.params.id ?? '');
      if (!shop || !isOpen(service, shop)) throw new Refusal(404, 'SHOP_NOT_FOUND', NO_SUCH_SHOP);
      const { name, description, location, logoUrl, coverImageUrl, storeType } = shop;
      const products = offered(service).filter(({ shopId }) => shopId === shop.id);
      return {
        shop: { name, description, location, logoUrl, coverImageUrl, storeType },
        ...page(products, call.query, 48, byShelf),
      };
    });

    serve('POST', '/metrics', (call) =>
      service.once(call, () => {
        const eventType = choice(call.body, 'eventType', EVENTS);
        const product = productsOf(service).get(text(call.body, 'productId'));
        if (!product) return {};
        eventsOf(service).put({
          id: randomUUID(),
          eventType,
          accountId: call.account.id,
          shopId: product.shopId,
          productId: product.id,
          at: clock.iso(),
        });
        return {};
      }),
    );

    serve('GET', '/settings', () => ({
      ...store.collection('settings').get('product_promotion'),
      usersCanCreateShops: controlsOf(store).usersCanCreateShops,
    }));
  },
};

type Query = Record<string, string | undefined>;

/** Promoted products first, then the newest; what the person sells is left out. */
function recommend(service: Service, account: Account, query: Query): ShopProduct[] {
  const excluded = new Set(query.exclude?.split(','));
  const context = productsOf(service).get(query.contextProductId ?? '');
  const rank = ({ promotionActive, categoryId }: ShopProduct) =>
    (categoryId === context?.categoryId ? 2 : 0) + (promotionActive ? 1 : 0);
  return offered(service, query.marketType)
    .filter(
      ({ id, shopId, categoryId, isAvailable }) =>
        !excluded.has(id) &&
        id !== context?.id &&
        isAvailable !== false &&
        (!query.categoryId || categoryId === query.categoryId) &&
        shopsOf(service).get(shopId)?.ownerUserId !== account.id,
    )
    .sort((one, other) => rank(other) - rank(one));
}

/** What the person looked at, the last first; what buyers no longer see is left out. */
function viewedBy(service: Service, account: Account): ShopProduct[] {
  const views = eventsOf(service)
    .filter(({ accountId, eventType }) => accountId === account.id && eventType === 'PRODUCT_VIEWED')
    .sort((one, other) => (one.at < other.at ? 1 : -1));
  const seen = new Set(views.map(({ productId }) => productId));
  const products = new Map(offered(service).map((product) => [product.id, product]));
  return [...seen].flatMap((id) => products.get(id) ?? []);
}

/** The product that a call names, with its shop. Whoever sells it also finds it while buyers do not. */
function offerOf(
  service: Service,
  { params, account }: Call<'user'>,
): { product: ProductRecord; shop: Shop } {
  const product = productsOf(service).get(params.id ?? '');
  const shop = product && shopsOf(service).get(product.shopId);
  if (!shop || !(isOffered(service, shop, product) || shop.ownerUserId === account.id)) {
    throw new Refusal(404, 'PRODUCT_NOT_FOUND', NO_SUCH_PRODUCT);
  }
  return { product, shop };
}

function whyNotForSale(buyer: Account, seller: Account | undefined, available = true) {
  if (!seller) return NO_SELLER;
  if (seller.id === buyer.id) return OWN_PRODUCT;
  return available ? null : NOT_FOR_SALE;
}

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

const forBuyers = (service: Service, product: ProductRecord): ProductRecord => ({
  ...published(service, product),
  isAvailable: isInStock(product),
});

/** A product as lists show it: with what they need to know of its shop and its place in the catalogue. */
export function published(service: Service, product: ProductRecord): ProductRecord {
  const shop = shopsOf(service).get(product.shopId);
  const subcategory = subcategoriesOf(service).get(product.subcategoryId ?? '');
  return {
    ...product,
    // Why an administrator changed it is no buyer's business.
    adminActionContext: undefined,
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

/** As in a shop: one category after the other, and what has no subcategory at the end. */
const byShelf: Place = (product) =>
  [product.categorySortOrder, product.subcategorySortOrder]
    .map((position = LATEST) => inOrder(position))
    .concat(newestFirst(product))
    .join();

/** Another order for each visit, the same one on all its pages. */
const shuffledBy =
  (seed = ''): Place =>
  ({ id }) =>
    createHash('md5').update(`${seed}/${id}`).digest('hex');

export const bySortOrder = (one: { sortOrder: number }, other: { sortOrder: number }) =>
  one.sortOrder - other.sortOrder;

const SWITCHED_OFF = {
  sw: 'Huduma ya maduka haipatikani kwa sasa.',
  en: 'The shops are currently unavailable.',
  fr: 'Les boutiques sont actuellement indisponibles.',
};
const NO_SUCH_PRODUCT = {
  sw: 'Bidhaa hii haijapatikana.',
  en: 'This product was not found.',
  fr: 'Ce produit est introuvable.',
};
const NO_SUCH_SHOP = {
  sw: 'Duka hili halijapatikana.',
  en: 'This shop was not found.',
  fr: 'Cette boutique est introuvable.',
};
const NO_SELLER = {
  sw: 'Muuzaji wa duka hili bado hajaunganisha akaunti yake ya Vumaro.',
  en: 'This shop’s seller has not linked their Vumaro account.',
  fr: 'Le vendeur de cette boutique n’a pas relié son compte Vumaro.',
};
const OWN_PRODUCT = {
  sw: 'Hii ni bidhaa ya duka lako.',
  en: 'This product is from your own shop.',
  fr: 'Ce produit vient de votre propre boutique.',
};
const NOT_FOR_SALE = {
  sw: 'Bidhaa hii haiwezi kuagizwa kwa sasa.',
  en: 'This product cannot be ordered at the moment.',
  fr: 'Ce produit ne peut pas être commandé actuellement.',
};
