import { localizedCopy } from '@/content/localizedCopy';
import type { AdminActionContext, HealthPlacement } from '@/rules/productTerms';

import { ApiError, apiRequest } from './core/client';
import { listOf, withQuery } from './core/paging';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';
import type { Reply } from './replies';
import type { Transaction } from './transactions';

export type StoreType = 'RETAIL' | 'WHOLESALE';

export type WholesalePriceTier = { minQuantity: number; unitPrice: number };

/** A listed product. Amounts are whole TZS; those named `listing…` are in the currency of the shop's owner. */
export type ShopProduct = {
  id: string;
  shopId: string;
  shopName?: string;
  shopLocation?: string;
  shopStoreType?: StoreType;
  categoryId: string;
  subcategoryId?: string;
  subcategoryName?: string;
  categorySortOrder?: number;
  subcategorySortOrder?: number;
  name: string;
  description?: string;
  /** The first one stands for the product. */
  imageUrls?: string[];
  productType?: 'PHYSICAL' | 'DIGITAL';
  /** Can be ordered; otherwise it is out of stock. */
  isAvailable?: boolean;
  /** Switched on by the owner. */
  isActive?: boolean;
  freeShipping?: boolean;
  /** While on sale, the sale price; for wholesale, the unit price of the first tier. */
  price: number;
  /** The price before the sale. */
  regularPrice?: number | null;

  listingCurrency?: string;
  listingAmount?: number;
  listingRegularAmount?: number | null;
  listingWholesalePriceTiers?: WholesalePriceTier[];

  wholesaleSaleUnit?: string;
  /** The unit's name when `wholesaleSaleUnit` is "OTHER". */
  wholesaleSaleUnitOther?: string;
  wholesaleMoq?: number;
  wholesaleQuantityIncrement?: number | null;
  wholesalePackSize?: string;
  wholesalePriceTiers?: WholesalePriceTier[];
  stock?: number;

  promotionActive?: boolean;
  promotionActiveUntil?: string;

  digitalDeliveryMethod?: 'FILE' | 'PRIVATE_LINK' | 'ACCESS_CODE';
  digitalCustomerInstructions?: string;
  digitalDownloadLimit?: number;
  digitalUpdatePolicy?: 'PURCHASED_VERSION_ONLY' | 'LATEST_VERSION';
  /** "READY" once it can be delivered. */
  digitalConfigurationStatus?: string;
  digitalCurrentVersion?: number;
  digitalTotalCodeCount?: number;
  digitalAvailableCodeCount?: number;
  digitalAssignedCodeCount?: number;

  adminActionContext?: AdminActionContext;
  healthPromotionPlacements?: HealthPlacement[];

  /** In a search: its shop's name holds what is wanted, and its own words do not. */
  foundByShop?: boolean;
};

export type Shop = {
  id: string;
  name: string;
  description?: string;
  phone: string;
  location: string;
  logoUrl?: string | null;
  coverImageUrl?: string | null;
  storeType: StoreType;
  ownerUserId?: string;
  /** To administrators. */
  ownerName?: string;
  ownerPaused?: boolean;
  /** "suspended" or "removed" while an administrator has taken the shop down. */
  policyStatus?: string;
  policyReason?: string;
  isActive?: boolean;
  isVerified?: boolean;
  rentExempt?: boolean;
  rentStatus: 'trial' | 'active' | 'expired' | 'suspended';
  rentPaidUntil?: string | null;
  /** To administrators: buyers find it now. */
  isOpen?: boolean;
  /** To administrators: buyers don't, for its rent is over. */
  owesRent?: boolean;
};

/** Serves products, courses, or both. */
export type ShopCategory = {
  id: string;
  name: string;
  /** An emoji of older times; without one the picture is shown. */
  icon?: string;
  sortOrder: number;
  isActive?: boolean;
  /** Missing means products. */
  usageType?: 'PRODUCTS' | 'COURSES' | 'BOTH';
  iconLightUrl?: string | null;
  iconDarkUrl?: string | null;
  imageUrl?: string;
  /** False shows the built-in icon in place of the pictures; missing means true. */
  iconEnabled?: boolean;
  /** Changes with the pictures. */
  iconVersion?: number;
};

export type ShopSubcategory = {
  id: string;
  categoryId: string;
  name: string;
  sortOrder: number;
  isActive?: boolean;
};

export type ShopProductsPage = { products: ShopProduct[]; nextCursor: string | null };
export type ShopRecommendations = { products: ShopProduct[]; recentlyViewed: ShopProduct[] };

export type ShopProductDetails = {
  product: ShopProduct;
  shop: Pick<Shop, 'id' | 'name' | 'phone' | 'storeType'>;
  /** Ordering and writing to the seller are offered only while `available`, and with a `sellerId`. */
  protectedOrder: {
    available: boolean;
    sellerId?: string;
    sellerName?: string;
    sellerPhone?: string;
    /** What the person and this seller have said about the product. */
    productEnquiryId?: string;
    message?: string;
  };
};

export type PublicShopProfile = {
  shop: Pick<Shop, 'name' | 'description' | 'location' | 'logoUrl' | 'coverImageUrl' | 'storeType'>;
  products: ShopProduct[];
  nextCursor?: string;
};

/** What an owner's home shows; `shop` is null for somebody without one. */
export type MyShopSummary = {
  shop: Shop | null;
  counts: { total: number; active: number; outOfStock: number; inactive: number };
  application?: { status: string };
};

export type ShopApplication = {
  id: string;
  proposedShopName: string;
  description?: string;
  phone: string;
  location: string;
  storeType: StoreType;
  status: 'pending' | 'approved' | 'rejected';
  rejectionReason?: string;
};

/** Proves to VUBusiness who owns the shop. It can be used once. */
export type ShopBusinessLinkAuthorization = { shopName: string; token: string; expiresAt: string };

/** Amounts are in the owner's own currency, as typed. */
export type ShopProductCreateInput = Pick<
  ShopProduct,
  'categoryId' | 'subcategoryId' | 'name' | 'description' | 'price' | 'regularPrice' | 'productType'
> & {
  wholesaleConfig?: {
    saleUnit: string;
    saleUnitOther?: string;
    moq: number;
    packSize?: string;
    quantityIncrement?: number;
    priceTiers: WholesalePriceTier[];
    stock: number;
  };
  digitalConfig?: {
    deliveryMethod: NonNullable<ShopProduct['digitalDeliveryMethod']>;
    customerInstructions: string;
    downloadLimit: number;
    updatePolicy: NonNullable<ShopProduct['digitalUpdatePolicy']>;
    privateLink?: string;
    accessCodes?: string[];
  };
  isAvailable: boolean;
  freeShipping: boolean;
  isActive: boolean;
  imageUrls: string[];
};

/** Amounts are in the owner's own currency, as typed. */
export type ShopProductUpdateInput = Partial<
  Pick<
    ShopProduct,
    | 'categoryId'
    | 'subcategoryId'
    | 'name'
    | 'description'
    | 'price'
    | 'regularPrice'
    | 'imageUrls'
    | 'isAvailable'
    | 'freeShipping'
    | 'isActive'
    | 'wholesaleSaleUnit'
    | 'wholesaleSaleUnitOther'
    | 'wholesaleMoq'
    | 'wholesalePackSize'
    | 'wholesaleQuantityIncrement'
    | 'wholesalePriceTiers'
    | 'stock'
    | 'digitalCustomerInstructions'
    | 'digitalDownloadLimit'
    | 'digitalUpdatePolicy'
  >
>;

export type ShopSettings = {
  usersCanCreateShops: boolean;
  productPromotionEnabled?: boolean;
  productPromotionDailyPrice?: number;
};

export type ShopProductsQuery = {
  categoryId: string;
  marketType?: StoreType;
  subcategoryId?: string;
  query?: string;
  limit?: number;
  cursor?: string;
};

export type ShopRecommendationsQuery = {
  limit?: number;
  marketType?: StoreType;
  categoryId?: string;
  /** The product that is being looked at. */
  contextProductId?: string;
  excludeProductIds?: string[];
};

const MOST_EXCLUDED = 50;

/** The operators' texts about the shops. The app's own screens have them with all other texts. */
export const getShopsContent = async () => (await apiRequest('/shops/content')).content;

export async function getShopCategories(): Promise<ShopCategory[]> {
  return listOf((await apiRequest('/shops/categories')).categories);
}

export async function getShopSubcategories(categoryId: string): Promise<ShopSubcategory[]> {
  return listOf((await apiRequest(`${categoryPath(categoryId)}/subcategories`)).subcategories);
}

export async function getShopProducts({
  categoryId,
  limit,
  marketType,
  query,
  subcategoryId,
  ...others
}: ShopProductsQuery): Promise<ShopProductsPage> {
  const path = withQuery(`${categoryPath(categoryId)}/products`, {
    limit: limit || 24,
    marketType: marketType || 'RETAIL',
    q: query?.trim(),
    subcategoryId: subcategoryId?.trim(),
    ...others,
  });
  return productsPageOf(await apiRequest(path));
}

/** Products of every category, of one market or of both. */
export async function getCatalogProducts({
  limit,
  marketType,
  ...others
}: {
  limit?: number;
  marketType?: StoreType;
  /** Gives the list an order of its own; the same on all its pages. */
  rotationSeed?: string;
  cursor?: string;
}): Promise<ShopProductsPage> {
  const path = withQuery('/shops/catalog/products', { limit: limit || 24, marketType, ...others });
  return productsPageOf(await apiRequest(path));
}

function productsPageOf({ products, nextCursor }: Reply<'GET', '/shops/catalog/products'>): ShopProductsPage {
  return {
    products: listOf(products),
    nextCursor: typeof nextCursor === 'string' && nextCursor ? nextCursor : null,
  };
}

export async function getShopRecommendations({
  limit,
  excludeProductIds,
  contextProductId,
  marketType,
  categoryId,
  ...others
}: ShopRecommendationsQuery = {}): Promise<ShopRecommendations> {
  const path = withQuery('/shops/recommendations', {
    limit: recommendationLimit(limit),
    exclude: excludeProductIds?.filter(Boolean).slice(0, MOST_EXCLUDED).join(','),
    contextProductId: contextProductId?.trim(),
    marketType,
    categoryId: categoryId?.trim(),
    ...others,
  });
  const { products, recentlyViewed } = await apiRequest(path);
  return { products: listOf(products), recentlyViewed: listOf(recentlyViewed) };
}

/** How many products a question for recommendations really asks for. */
export function recommendationLimit(limit?: number): number {
  return Math.min(30, Math.max(2, Math.round(limit || 14)));
}

export function getShopProductDetails(productId: string): Promise<ShopProductDetails> {
  return apiRequest(`/shops/products/${encodeURIComponent(productId)}`);
}

export function getPublicShopProfile({
  shopId,
  limit,
  cursor,
}: {
  shopId: string;
  limit?: number;
  cursor?: string;
}): Promise<PublicShopProfile> {
  const size = Math.min(80, Math.max(1, Math.round(limit || 48)));
  return apiRequest(withQuery(`/shops/profile/${encodeURIComponent(shopId)}`, { limit: size, cursor }));
}

export const getProductPublicLink = (productId: string) =>
  send('POST', `/shops/products/${encodeURIComponent(productId)}/public-link`);

/** The product behind the last part of a shared link. */
export async function resolveProductPublicRef(ref: string): Promise<string> {
  const { productId } = await apiRequest(`/shops/public-link/${encodeURIComponent(ref)}`);
  const found = typeof productId === 'string' ? productId.trim() : '';
  if (!found) throw new Error(localizedCopy('deep.8061fe3103a8'));
  return found;
}

export type ShopMetricEvent = {
  eventType: 'PRODUCT_VIEWED' | 'PRODUCT_SHARED' | 'CHAT_SELLER_CLICKED' | 'CONTINUE_ORDER_CLICKED';
  shopId: string;
  productId: string;
};

/** Counted once for each key. */
export async function recordShopMetric({
  idempotencyKey,
  ...event
}: ShopMetricEvent & { idempotencyKey: string }): Promise<void> {
  await send('POST', '/shops/metrics', event, idempotencyKey);
}

export const getMyShopSummary = () => apiRequest('/shops/owner/summary');

export async function updateMyShop(changes: Partial<Shop>): Promise<Shop> {
  const update = () => send('PATCH', '/shops/owner/shop', changes);
  return (await sendSurely(update)).shop;
}

export const createMyShopBusinessLinkAuthorization = () =>
  send('POST', '/shops/owner/business-link-authorization');

export async function getMyShopApplications(): Promise<ShopApplication[]> {
  return listOf((await apiRequest('/shops/applications/mine')).applications);
}

/** The service answers the same request again with what it has made of the first. */
export async function submitShopApplication(
  input: Omit<ShopApplication, 'id' | 'status' | 'rejectionReason'>,
): Promise<ShopApplication> {
  const submit = () => send('POST', '/shops/applications', input);
  return (await sendSurely(submit)).application;
}

/** The newest first. */
export async function getMyShopProductsPage(cursor?: string): Promise<ShopProductsPage> {
  return productsPageOf(await apiRequest(withQuery('/shops/owner/products', { limit: 60, cursor })));
}

/** The newest of them. */
export async function getMyShopProducts(): Promise<ShopProduct[]> {
  return (await getMyShopProductsPage()).products;
}

export const createMyShopProduct = async (
  input: ShopProductCreateInput,
  idempotencyKey: string,
): Promise<ShopProduct> => (await send('POST', '/shops/owner/products', input, idempotencyKey)).product;

export const updateMyShopProduct = async (
  productId: string,
  input: ShopProductUpdateInput,
): Promise<ShopProduct> => (await send('PATCH', ownProductPath(productId), input)).product;

/** A product that is gone already is deleted. */
export async function deleteMyShopProduct(productId: string): Promise<void> {
  const remove = async () => {
    await send('DELETE', ownProductPath(productId)).catch((error) => {
      if (!(error instanceof ApiError && error.status === 404)) throw error;
    });
    return true;
  };
  await sendSurely(remove);
}

/** Lets go of pictures that were sent for a product and are not shown after all. */
export async function cleanupMyShopAssets(productId: string, urls: string[]): Promise<void> {
  await send('POST', `/shops/owner/assets/products/${encodeURIComponent(productId)}/cleanup`, { urls });
}

/** The transaction by which the owner pays for it. */
export const createMyProductPromotionPayment = async (
  productId: string,
  days: number,
): Promise<Transaction> => {
  const key = `product_promotion_${productId}_${days}_${Date.now()}`;
  const path = `${ownProductPath(productId)}/promote` as const;
  const order = () => send('POST', path, { days }, key);
  return (await sendSurely(order)).transaction;
};

const ownProductPath = (productId: string) =>
  `/shops/owner/products/${encodeURIComponent(productId)}` as const;

export const getShopSettings = () => apiRequest('/shops/settings');

/** The operators have switched the shops off. */
export function isShopsDisabledError(error: unknown): boolean {
  return (error as { code?: unknown } | null)?.code === 'VUMARO_SHOPS_DISABLED';
}

export const getShopsUnavailableMessage = () => localizedCopy('deep.2c57cd187662');

const categoryPath = (categoryId: string) => `/shops/categories/${encodeURIComponent(categoryId)}` as const;
