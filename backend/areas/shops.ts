/*
 * Answers what buyers ask about categories, products, shops and recommendations, and records what
 * they look at. The product lists start from what is on offer, are narrowed here, and are then
 * ordered and cut by page. Calls about a single product go through offerOf, which decides whether
 * this person may see it; whether it can also be ordered is a separate question, answered with a
 * reason. The views stored by the metrics route are read back as the recently viewed products.
 */
import { randomUUID } from 'node:crypto';
import type { PublicShopProfile, Shop, ShopProduct, ShopProductDetails } from '@/api/shops';
import { normalizeUser } from '@/rules/accounts';
import { isInStock } from '@/rules/productStock';
import type { Account } from '../core/account';
import { choice, text } from '../core/body';
import { Refusal } from '../core/refusal';
import { searchFor } from '../core/search';
import type { Area, Call, Service } from '../core/service';
import { say } from '../core/words';
import { enquiryAbout } from '../shared/chats/chatRecords';
import { accountsOf, maskPhone } from '../shared/people/accounts';
import {
  bySortOrder,
  foundByShopLast,
  newestFirst,
  offered,
  page,
  forBuyers,
  byShelf,
  promotedFirst,
  shuffledBy,
  type Query,
} from '../shared/shops/productLists';
import { shopCalls } from '../shared/shops/shopCalls';
import { eventsOf, SHOP_EVENTS } from '../shared/shops/shopEvents';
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

const HOUR_MS = 3600_000;
/**
 * Words that say no more than shop. They go to searchFor with the query, so that a search for
 * "simu bora shop" finds as much as one without the last word.
 */
const SHOP_WORDS = ['duka', 'maduka', 'shop', 'shops', 'boutique', 'boutiques'];

/** What buyers see of the marketplace. */
export const shops: Area = {
  install(service) {
    const { clock, store } = service;

    const serve = shopCalls(service);

    // Only an explicit false hides a category; one without isActive is shown.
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
      // Used twice: with the shop's name to find products, and then without it to mark those that
      // were found by the shop's name alone.
      const isWanted = searchFor(query.q, SHOP_WORDS);
      const found = offered(service, query.marketType ?? 'RETAIL')
        .filter(
          ({ categoryId, subcategoryId, name, description, shopName }) =>
            categoryId === params.id &&
            (!query.subcategoryId || subcategoryId === query.subcategoryId) &&
            isWanted(name, description, shopName),
        )
        .map((product) => ({
          ...product,
          foundByShop: !isWanted(product.name, product.description),
        }));
      // The outer rule is the stronger one: a promoted product found only by its shop still stands
      // behind an ordinary one that has the word itself.
      return page(found, query, 24, foundByShopLast(promotedFirst(newestFirst)));
    });

    // The caller must send the same rotationSeed with each page, since the pages join only within
    // one order.
    serve('GET', '/catalog/products', ({ query }) =>
      page(offered(service, query.marketType), query, 24, promotedFirst(shuffledBy(query.rotationSeed))),
    );

    serve('GET', '/recommendations', ({ account, query }) => ({
      products: recommend(service, account, query),
      recentlyViewed: viewedBy(service, account).slice(0, Number(query.limit) || 14),
    }));

    serve('GET', '/products/:id', (call): ShopProductDetails => {
      const { product, shop } = offerOf(service, call);
      // May find nobody, when the shop names no owner or the owner has no account. The product is
      // shown even so, without seller details and with NO_SELLER as the reason it cannot be
      // ordered.
      const seller = accountsOf(service.store).get(shop.ownerUserId ?? '');
      const obstacle = whyNotForSale(
        call.account,
        seller,
        isOffered(service, shop, product) && isInStock(product),
      );
      // Looks for the buyer's chat with this seller about this product. Its id is passed on only
      // once the chat has a message.
      const enquiry = seller && enquiryAbout(service, product.id, call.account.id, seller.id);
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
          ...(enquiry?.lastMessage && { productEnquiryId: enquiry.id }),
          ...(obstacle && { message: say(call, obstacle) }),
        },
      };
    });

    serve('POST', '/products/:id/public-link', (call) => {
      // The lookup refuses with 404, so no link is made to a product that this person cannot see.
      const { product } = offerOf(service, call);
      return { url: sharedLink(call, `/p/${product.id}`) };
    });

    serve('GET', '/public-link/:id', (call) => ({ productId: offerOf(service, call).product.id }));

    serve('GET', '/profile/:id', (call): PublicShopProfile => {
      const shop = shopsOf(service).get(call.params.id ?? '');
      // A closed shop and an unknown one get the same answer. Unlike offerOf, this makes no
      // exception for the owner.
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
        const eventType = choice(call.body, 'eventType', SHOP_EVENTS);
        const product = productsOf(service).get(text(call.body, 'productId'));
        // An unknown product is passed over without an error and without an event.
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

    // The switch comes after the stored document, so it wins over a field of the same name there.
    serve('GET', '/settings', () => ({
      ...store.collection('settings').get('product_promotion'),
      usersCanCreateShops: controlsOf(store).usersCanCreateShops,
    }));
  },
};

/**
 * More of the same category first, and of these the promoted ones; what the person sells is left out. Few fit on a
 * screen, so equals change places each hour.
 */
function recommend(service: Service, account: Account, query: Query): ShopProduct[] {
  const excluded = new Set(query.exclude?.split(','));
  // Without a context product nothing counts as related, and promotion and shuffle alone decide
  // the order.
  const context = productsOf(service).get(query.contextProductId ?? '');
  const found = offered(service, query.marketType).filter(
    ({ id, shopId, categoryId, isAvailable }) =>
      !excluded.has(id) &&
      id !== context?.id &&
      isAvailable !== false &&
      (!query.categoryId || categoryId === query.categoryId) &&
      shopsOf(service).get(shopId)?.ownerUserId !== account.id,
  );
  // The number of the clock hour, not an hour since the last visit: 7,199,999 ms gives 1 and
  // 7,200,000 ms gives 2, so the order changes for everybody at the same moment.
  const hour = Math.floor(service.clock.now() / HOUR_MS);
  const placeOf = promotedFirst(shuffledBy(`${account.id}/${hour}`));
  const isRelated = ({ categoryId }: ShopProduct) => categoryId === context?.categoryId;
  // The digit in front outweighs the rest of the key: an unpromoted product of the same category,
  // with 0, stands before a promoted one of another, with 1. Only the first page is used, so there
  // is no cursor.
  return page(found, query, 14, (product) => `${isRelated(product) ? 0 : 1}${placeOf(product)}`).products;
}

/** What the person looked at, the last first; what buyers no longer see is left out. */
function viewedBy(service: Service, account: Account): ShopProduct[] {
  const views = eventsOf(service)
    .filter(({ accountId, eventType }) => accountId === account.id && eventType === 'PRODUCT_VIEWED')
    .sort((one, other) => (one.at < other.at ? 1 : -1));
  // A set keeps the first place of each id, and the latest view comes first. Views of A, B and A
  // again therefore give A, B.
  const seen = new Set(views.map(({ productId }) => productId));
  const products = new Map(offered(service).map((product) => [product.id, product]));
  // An id that is no longer on offer yields an empty list, which flatMap drops.
  return [...seen].flatMap((id) => products.get(id) ?? []);
}

/** The product that a call names, with its shop. Whoever sells it also finds it while buyers do not. */
function offerOf(
  service: Service,
  { params, account }: Call<'user'>,
): { product: ProductRecord; shop: Shop } {
  const product = productsOf(service).get(params.id ?? '');
  const shop = product && shopsOf(service).get(product.shopId);
  // A missing product, a missing shop and a product not on offer all end in the same 404, so the
  // reply does not tell them apart.
  if (!shop || !(isOffered(service, shop, product) || shop.ownerUserId === account.id)) {
    throw new Refusal(404, 'PRODUCT_NOT_FOUND', NO_SUCH_PRODUCT);
  }
  return { product, shop };
}

/**
 * Returns the reason, or null when nothing stands in the way. The seller is checked first because
 * the next test needs an id; owners read that the product is their own even when it is out of
 * stock.
 */
function whyNotForSale(buyer: Account, seller: Account | undefined, available = true) {
  if (!seller) return NO_SELLER;
  if (seller.id === buyer.id) return OWN_PRODUCT;
  return available ? null : NOT_FOR_SALE;
}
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
