import type {
  MyShopSummary,
  PublicShopProfile,
  Shop,
  ShopCategory,
  ShopProduct,
  ShopProductDetails,
  ShopSubcategory,
} from '@/api/shops';
import { normalizeUser } from '@/rules/accounts';
import type { Account } from '../core/account';
import { choice, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { say } from '../core/words';
import { accountsOf } from '../shared/people';
import { controlsOf } from './settings';

/** When somebody last looked at a product. */
type View = StoredRecord & { accountId: string; productId: string; at: string };

export const shopsOf = ({ store }: Service) => store.collection<Shop>('shops');
export const productsOf = ({ store }: Service) => store.collection<ShopProduct>('products');
export const categoriesOf = ({ store }: Service) => store.collection<ShopCategory>('shop_categories');
export const subcategoriesOf = ({ store }: Service) =>
  store.collection<ShopSubcategory>('shop_subcategories');
const viewsOf = ({ store }: Service) => store.collection<View>('product_views');

const EVENTS = ['PRODUCT_VIEWED', 'PRODUCT_SHARED', 'CHAT_SELLER_CLICKED', 'CONTINUE_ORDER_CLICKED'] as const;

/** What buyers see of the marketplace. */
export const shops: Area = {
  install(service) {
    const { clock, store } = service;

    /** Nothing of the marketplace is answered while the operators have switched it off. */
    const serve = (method: 'GET' | 'POST', path: string, handler: (call: Call<'user'>) => unknown) =>
      service.rest(method, `/shops${path}`, { access: 'user' }, (call) => {
        if (!controlsOf(store).vumaroShopsEnabled) {
          throw new Refusal(503, 'VUMARO_SHOPS_DISABLED', SWITCHED_OFF);
        }
        return handler(call);
      });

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
      const words = query.q?.toLowerCase() ?? '';
      const found = offered(service, query.marketType ?? 'RETAIL').filter(
        ({ categoryId, subcategoryId, name, description = '' }) =>
          categoryId === params.id &&
          (!query.subcategoryId || subcategoryId === query.subcategoryId) &&
          `${name} ${description}`.toLowerCase().includes(words),
      );
      return page(found, query, 24);
    });

    serve('GET', '/recommendations', ({ account, query }) => {
      const seen = viewsOf(service)
        .filter(({ accountId }) => accountId === account.id)
        .sort((one, other) => (one.at < other.at ? 1 : -1));
      const limit = Number(query.limit) || 14;
      return {
        products: recommend(service, account, query).slice(0, limit),
        recentlyViewed: seen
          .flatMap(({ productId }) => productsOf(service).get(productId) ?? [])
          .slice(0, limit)
          .map((product) => published(service, product)),
      };
    });

    serve('GET', '/products/:id', (call): ShopProductDetails => {
      const product = productsOf(service).get(call.params.id ?? '');
      const shop = product && shopsOf(service).get(product.shopId);
      const seller = shop && accountsOf(service.store).get(shop.ownerUserId ?? '');
      if (!shop || !seller) throw new Refusal(404, 'PRODUCT_NOT_FOUND', NO_SUCH_PRODUCT);
      const available =
        isOffered(shop, product) && product.isAvailable !== false && seller.id !== call.account.id;
      return {
        product: published(service, product),
        shop: { id: shop.id, name: shop.name, phone: shop.phone, storeType: shop.storeType },
        protectedOrder: {
          available,
          sellerId: seller.id,
          sellerName: normalizeUser(seller).fullName,
          sellerPhone: seller.phone,
          ...(!available && { message: say(call, NOT_FOR_SALE) }),
        },
      };
    });

    serve('GET', '/profile/:id', (call): PublicShopProfile => {
      const shop = shopsOf(service).get(call.params.id ?? '');
      if (!shop || !isOpen(shop)) throw new Refusal(404, 'SHOP_NOT_FOUND', NO_SUCH_SHOP);
      const { name, description, location, logoUrl, coverImageUrl, storeType } = shop;
      const products = offered(service, storeType).filter(({ shopId }) => shopId === shop.id);
      return {
        shop: { name, description, location, logoUrl, coverImageUrl, storeType },
        ...page(products, call.query, 48),
      };
    });

    serve('POST', '/metrics', (call) =>
      service.once(call, () => {
        const event = choice(call.body, 'eventType', EVENTS);
        const product = productsOf(service).get(text(call.body, 'productId'));
        if (event !== 'PRODUCT_VIEWED' || !product) return {};
        const { id: accountId } = call.account;
        viewsOf(service).put({
          id: `${accountId}:${product.id}`,
          accountId,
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

    serve('GET', '/owner/summary', ({ account }): MyShopSummary => {
      const shop = shopsOf(service).find(({ ownerUserId }) => ownerUserId === account.id) ?? null;
      const own = productsOf(service).filter(({ shopId }) => shopId === shop?.id);
      const count = (test: (product: ShopProduct) => boolean) => own.filter(test).length;
      return {
        shop,
        counts: {
          total: own.length,
          active: count(({ isActive }) => isActive !== false),
          outOfStock: count(({ isAvailable }) => isAvailable === false),
          inactive: count(({ isActive }) => isActive === false),
        },
      };
    });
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

/** Every product that buyers can see, of one market or of both. */
function offered(service: Service, market?: string): ShopProduct[] {
  return productsOf(service)
    .filter((product) => {
      const shop = shopsOf(service).get(product.shopId);
      return shop !== undefined && isOffered(shop, product) && (!market || shop.storeType === market);
    })
    .map((product) => published(service, product));
}

const isOpen = (shop: Shop) => shop.isActive !== false && !shop.ownerPaused && !shop.policyStatus;

/** Whether buyers find the product. */
export const isOffered = (shop: Shop, product: ShopProduct) => isOpen(shop) && product.isActive !== false;

/** A product as lists show it: with what they need to know of its shop and its place in the catalogue. */
function published(service: Service, product: ShopProduct): ShopProduct {
  const shop = shopsOf(service).get(product.shopId);
  const subcategory = subcategoriesOf(service).get(product.subcategoryId ?? '');
  return {
    ...product,
    shopName: shop?.name,
    shopLocation: shop?.location,
    shopStoreType: shop?.storeType,
    subcategoryName: subcategory?.name,
    categorySortOrder: categoriesOf(service).get(product.categoryId)?.sortOrder,
    subcategorySortOrder: subcategory?.sortOrder,
  };
}

/** The cursor is the id of the last product shown. */
function page(found: ShopProduct[], query: Query, size: number) {
  const start = query.cursor ? found.findIndex(({ id }) => id === query.cursor) + 1 : 0;
  const products = found.slice(start, start + (Number(query.limit) || size));
  const last = products.at(-1)?.id;
  return { products, ...(last && last !== found.at(-1)?.id && { nextCursor: last }) };
}

const bySortOrder = (one: { sortOrder: number }, other: { sortOrder: number }) =>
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
const NOT_FOR_SALE = {
  sw: 'Bidhaa hii haiwezi kuagizwa kwa sasa.',
  en: 'This product cannot be ordered at the moment.',
  fr: 'Ce produit ne peut pas être commandé actuellement.',
};
