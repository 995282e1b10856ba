import { cacheStore } from '@/platform/cacheStore';
import { keyValueStore } from '@/platform/keyValueStore';
import { withHeadingCase } from '@/rules/catalogueHeadings';

import { createReplyCache, keyOfFields } from './core/replyCache';
import { getVumaroShopsStatus } from './settings';
import {
  getPublicShopProfile,
  getShopCategories,
  getShopProductDetails,
  getShopProducts,
  getShopRecommendations,
  getShopSubcategories,
  recommendationLimit,
  type PublicShopProfile,
  type ShopCategory,
  type ShopProductDetails,
  type ShopProductsPage,
  type ShopProductsQuery,
  type ShopRecommendations,
  type ShopRecommendationsQuery,
  type ShopSubcategory,
} from './shops';

const PREFIX = '@vumaro/mall-cache/v1';
const TEN_MINUTES = 600_000;
const TWO_MINUTES = 120_000;
const PROFILE_SIZE = 48;

const cache = createReplyCache({ prefix: PREFIX, prepare: withHeadingCase, onUsed: moveToFront });
const part = (text: string | undefined, otherwise: string) => encodeURIComponent(text?.trim() || otherwise);

const categories = cache.resource<[], ShopCategory[]>({
  key: () => 'categories',
  freshMs: TEN_MINUTES,
  ask: getShopCategories,
});

const subcategories = cache.resource<[categoryId: string], ShopSubcategory[]>({
  key: (categoryId) => (categoryId ? `subcategories/${encodeURIComponent(categoryId)}` : null),
  freshMs: TEN_MINUTES,
  ask: async (categoryId) => (categoryId ? getShopSubcategories(categoryId) : []),
});

/** First pages only: what follows is asked for when somebody scrolls there. */
const products = cache.resource<[ShopProductsQuery], ShopProductsPage>({
  key: (question) =>
    question.categoryId.trim()
      ? `products/${keyOfFields(question, {
          marketType: (market) => part(market, 'RETAIL'),
          categoryId: (id) => part(id, ''),
          subcategoryId: (id) => part(id, 'all'),
          query: (text) => part(text?.toLocaleLowerCase(), 'all'),
          limit: (limit) => limit || 24,
          cursor: 'leftOut',
        })}`
      : null,
  freshMs: TWO_MINUTES,
  ask: getShopProducts,
});

const recommendations = cache.resource<[ShopRecommendationsQuery?], ShopRecommendations>({
  key: (question = {}) =>
    `recommendations/${keyOfFields(question, {
      marketType: (market) => part(market, 'ALL'),
      categoryId: (id) => part(id, 'all'),
      contextProductId: (id) => part(id, 'none'),
      limit: recommendationLimit,
      excludeProductIds: 'leftOut',
    })}`,
  freshMs: TWO_MINUTES,
  ask: getShopRecommendations,
});

const details = cache.resource<[productId: string], ShopProductDetails>({
  key: (productId) => (productId ? `product-details/${encodeURIComponent(productId)}` : null),
  freshMs: TWO_MINUTES,
  ask: getShopProductDetails,
});

const profiles = cache.resource<[shopId: string, limit?: number], PublicShopProfile>({
  key: (shopId, limit = PROFILE_SIZE) =>
    shopId ? `shop-profile/${encodeURIComponent(shopId)}/${limit}` : null,
  freshMs: TWO_MINUTES,
  ask: (shopId, limit = PROFILE_SIZE) => getPublicShopProfile({ shopId, limit }),
});

/** The questions of the marketplace's screens, for `useScreenQuery` and `useScreenPages`. */
export const mallCatalogue = {
  categories: categories.options,
  subcategories: subcategories.options,
  products: products.options,
  recommendations: recommendations.options,
  details: details.options,
  profile: profiles.options,
};

export const peekCachedShopCategories = () => categories.peek() ?? [];
export const readCachedShopCategories = async () => (await categories.read()) ?? [];
export const refreshCachedShopCategories = (force = false) => categories.refresh(force);

export const refreshCachedShopSubcategories = (categoryId: string, force = false) =>
  subcategories.refresh(force, categoryId);

export const refreshCachedShopProducts = (query: ShopProductsQuery, force = false) =>
  products.refresh(force, query);

export const peekCachedShopRecommendations = recommendations.peek;
export const readCachedShopRecommendations = recommendations.read;
export const refreshCachedShopRecommendations = (query: ShopRecommendationsQuery = {}, force = false) =>
  recommendations.refresh(force, query);

/** For whoever is about to act on the product: the service's present terms. */
export const renewShopProductDetails = (productId: string) => details.refresh(true, productId);

// The keys used last, newest first: what is loaded from the device when the app starts.
const HOT_KEYS = `${PREFIX}/__hot-index__`;
// Few, because the session is read behind them: each product's page leaves up to 40 KB.
const MOST_HOT_KEYS = 24;
let hotKeys: string[] = [];
let hydration: Promise<void> | null = null;

/** Brings what screens will probably show first from the device into memory, once a run. Never fails. */
export function hydrateVumaroMallCacheFromDisk(): Promise<void> {
  hydration ??= loadHotEntries().catch(() => {
    // Nothing is lost: each screen reads its own entry, or asks the service.
  });
  return hydration;
}

async function loadHotEntries() {
  const stored: unknown = JSON.parse((await keyValueStore.get(HOT_KEYS)) ?? '[]');
  let keys = Array.isArray(stored) ? stored.filter(isEntryKey) : [];
  if (!keys.length) keys = (await keyValueStore.keys()).filter(isEntryKey).reverse();
  hotKeys = [...new Set([...hotKeys, ...keys])].slice(0, MOST_HOT_KEYS);
  await cache.load(hotKeys);
}

function moveToFront(key: string) {
  hotKeys = [key, ...hotKeys.filter((other) => other !== key)].slice(0, MOST_HOT_KEYS);
  // An index written before the stored one was read would replace it.
  void hydrateVumaroMallCacheFromDisk()
    .then(() => cacheStore.set(HOT_KEYS, JSON.stringify(hotKeys)))
    .catch(() => {});
}

const isEntryKey = (key: unknown): key is string =>
  typeof key === 'string' && key.startsWith(`${PREFIX}/`) && key !== HOT_KEYS;

const WARM_FOR_MS = 300_000;
let warming: Promise<void> | null = null;
let warmedAt = -Infinity;

/** Fetches ahead what the first screens of the marketplace need. Never fails. */
export async function warmVumaroMallCatalog(): Promise<void> {
  await hydrateVumaroMallCacheFromDisk();
  if (Date.now() - warmedAt < WARM_FOR_MS) return;
  warming ??= fetchAhead()
    // The screens ask again themselves, and say what is wrong.
    .catch(() => {})
    .finally(() => {
      warming = null;
    });
  await warming;
}

async function fetchAhead() {
  if (!(await getVumaroShopsStatus())) return;
  const known = await readCachedShopCategories();
  const renewed = refreshCachedShopCategories();
  const list = known.length ? known : await renewed;
  await Promise.allSettled([
    renewed,
    refreshCachedShopRecommendations({ limit: 8 }),
    refreshCachedShopRecommendations({ limit: 24 }),
    ...list
      .slice(0, 2)
      .flatMap(({ id }) => [
        refreshCachedShopSubcategories(id),
        refreshCachedShopProducts({ categoryId: id, marketType: 'RETAIL', limit: 24 }),
      ]),
  ]);
  warmedAt = Date.now();
}
