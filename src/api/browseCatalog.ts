import { createReplyCache, keyOfFields } from './core/replyCache';
import { getCatalogProducts, getShopProducts, type ShopProductsPage, type StoreType } from './shops';

const PAGE_SIZE = 24;
const TWO_MINUTES = 120_000;

export type BrowseCatalogQuery = {
  /** Both markets when left out. */
  marketType?: StoreType;
  /** Needs a market. */
  categoryId?: string;
  /** The order that all categories together have during one visit. */
  rotationSeed?: string;
};

/** A page keeps the seed of its order: what follows on it must be asked for in the same one. */
type BrowseCatalogPage = ShopProductsPage & { rotationSeed?: string };

const cache = createReplyCache({
  prefix: '@vumaro/shop-browse-catalog/v1',
  accepts: (page) => Array.isArray((page as Partial<BrowseCatalogPage> | null)?.products),
});

const firstPages = cache.resource<[BrowseCatalogQuery], BrowseCatalogPage>({
  key: (question) =>
    `${keyOfFields(question, {
      marketType: (market) => market ?? 'ALL',
      categoryId: (id) => encodeURIComponent(id || 'ALL'),
      rotationSeed: 'leftOut',
    })}/${PAGE_SIZE}`,
  freshMs: TWO_MINUTES,
  ask: getShopBrowseCatalogPage,
});

/** The first page of the feed. What another visit has left shows at once, and gives way to the order of this one. */
export function shopBrowseCatalogOptions(query: BrowseCatalogQuery) {
  const options = firstPages.options(query);
  const sameOrder = firstPages.peek(query)?.rotationSeed === query.rotationSeed;
  return sameOrder ? options : { ...options, staleTime: 0 };
}

export async function getShopBrowseCatalogPage({
  categoryId,
  rotationSeed,
  ...others
}: BrowseCatalogQuery & { cursor?: string }): Promise<BrowseCatalogPage> {
  const page = { ...others, limit: PAGE_SIZE };
  if (categoryId) return getShopProducts({ ...page, categoryId });
  return { ...(await getCatalogProducts({ rotationSeed, ...page })), rotationSeed };
}
