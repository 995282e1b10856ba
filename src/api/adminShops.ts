/*
 * Gives administrators their calls for shops, applications, categories, subcategories and
 * products. Reads go through `apiRequest`, and lists come out as plain arrays or as pages with a
 * cursor. Writes go through `change` at the end, which wraps `send` in `sendSurely`; most
 * functions then unwrap the one field of the reply that the caller wants. Paths to a single shop,
 * category, subcategory or product are built by `recordPath`.
 */
import type { ShopsContent } from '@/content/shopsTexts';

import { apiRequest } from './core/client';
import { listOf, toPagination, withQuery, type CursorPagination } from './core/paging';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';
import {
  type Shop,
  type ShopApplication,
  type ShopCategory,
  type ShopProduct,
  type ShopSubcategory,
} from './shops';

/** Of the last 30 days. */
export type ShopMetricCounts = {
  views: number;
  calls: number;
  ordersStarted: number;
  ordersCompleted: number;
};

export type AdminShopApplication = ShopApplication & {
  applicantUserId: string;
  applicantName?: string;
  createdAt?: string;
  /** The shop that the approval has opened. */
  shopId?: string;
};

/**
 * The type ties the reason to the refusal: a rejection cannot be written without one, and an
 * approval has no place for it.
 */
export type ShopApplicationDecision =
  { decision: 'approve' } | { decision: 'reject'; rejectionReason: string };

/** Something that an administrator did about a shop. */
export type ShopPolicyAction = {
  id: string;
  action: string;
  reason?: string;
  actorId: string;
  createdAt?: string;
};

export type CategoryInput = Pick<ShopCategory, 'name' | 'icon' | 'sortOrder' | 'isActive' | 'usageType'> & {
  iconEnabled: boolean;
};
/**
 * Accepted when a category is changed but not when it is created, so icon addresses are set on a
 * category that exists already.
 */
export type CategoryIcons = Pick<ShopCategory, 'iconLightUrl' | 'iconDarkUrl'>;

export type ShopInput = Pick<
  Shop,
  'name' | 'description' | 'phone' | 'location' | 'isActive' | 'isVerified' | 'rentExempt' | 'rentStatus'
>;

/** Prices are in shillings. Why it is done goes into the audit log. */
export type AdminProductInput = Pick<
  ShopProduct,
  | 'shopId'
  | 'categoryId'
  | 'subcategoryId'
  | 'name'
  | 'description'
  | 'price'
  | 'isAvailable'
  | 'isActive'
  | 'imageUrls'
  | 'adminActionContext'
  | 'healthPromotionPlacements'
> & { adminActionReason: string };

type ShopAdminPage<T> = { items: T[]; pagination: CursorPagination };
type PageQuery = { cursor?: string; limit?: number };
type ProductFilter = { shopId?: string; categoryId?: string };

/**
 * The size of a page where the caller names none; `LIST_LIMIT` is for the functions that fetch a
 * single list and drop its cursor.
 */
const PAGE = 100;
const LIST_LIMIT = 200;

export const adminGetShopMetrics = async () => (await apiRequest('/shops/admin/metrics')).counts;

export const adminGetShopsContent = async () => (await apiRequest('/shops/admin/content')).content;

export const adminUpdateShopsContent = async (content: Partial<ShopsContent>) =>
  (await change('PATCH', '/shops/admin/content', content)).content;

export async function adminGetShopApplications(status?: string): Promise<AdminShopApplication[]> {
  return listOf((await apiRequest(withQuery('/shops/admin/applications', { status }))).applications);
}

export async function adminReviewShopApplication(
  id: string,
  decision: ShopApplicationDecision,
): Promise<void> {
  // The decision is the whole body, and the reply is dropped: the caller learns only that it went
  // through or that it failed.
  await change('PATCH', `/shops/admin/applications/${encodeURIComponent(id)}`, decision);
}

/** Those that are switched off, too. */
export async function adminGetShopCategories(): Promise<ShopCategory[]> {
  return listOf((await apiRequest('/shops/admin/categories')).categories);
}

/**
 * The key and its reader are kept together, so that whoever uses this object reads the same list
 * under the same key.
 */
export const adminCategoriesQuery = { queryKey: ['adminCategories'], queryFn: adminGetShopCategories };

/**
 * The caller makes the idempotency key, as for the other creations here. Keep it when the same
 * creation is tried again and take a new one for the next, since a record that is yet to be
 * created has no id to tell a repeat by.
 */
export const adminCreateShopCategory = async (input: CategoryInput, idempotencyKey: string) =>
  (await change('POST', '/shops/admin/categories', input, idempotencyKey)).category;

export const adminUpdateShopCategory = async (id: string, changes: Partial<CategoryInput & CategoryIcons>) =>
  (await change('PATCH', recordPath('categories', id), changes)).category;

export async function adminGetShopSubcategories(categoryId?: string): Promise<ShopSubcategory[]> {
  return listOf((await apiRequest(withQuery('/shops/admin/subcategories', { categoryId }))).subcategories);
}

/** Those of one category, or of all. */
export const adminSubcategoriesQuery = (categoryId: string) => ({
  queryKey: ['adminSubcategories', categoryId],
  // The category is part of the key above, so the list of one category is not mistaken for that of
  // another.
  queryFn: () => adminGetShopSubcategories(categoryId),
});

export const adminCreateShopSubcategory = async (
  input: Omit<ShopSubcategory, 'id'>,
  idempotencyKey: string,
) => (await change('POST', '/shops/admin/subcategories', input, idempotencyKey)).subcategory;

/**
 * `categoryId` is left out of the type, so a subcategory cannot be moved to another category this
 * way.
 */
export const adminUpdateShopSubcategory = async (
  id: string,
  changes: Partial<Omit<ShopSubcategory, 'id' | 'categoryId'>>,
) => (await change('PATCH', recordPath('subcategories', id), changes)).subcategory;

/**
 * Called without arguments, it gives the first page. For the next one, pass the cursor from the
 * `pagination` of the last reply.
 */
export async function adminGetShopsPage({ cursor, limit = PAGE }: PageQuery = {}): Promise<
  ShopAdminPage<Shop>
> {
  const { shops, pagination } = await apiRequest(withQuery('/shops/admin/shops', { cursor, limit }));
  return { items: listOf(shops), pagination: toPagination(pagination) };
}

/** The newest of them. No screen asks for it: they go on page by page. */
export const adminGetShops = async () => (await adminGetShopsPage({ limit: LIST_LIMIT })).items;

/**
 * Store type and owner are given here only; the type of `adminUpdateShop` has neither. A later
 * change of owner goes through `adminTransferShopOwnership`.
 */
export const adminCreateShop = async (
  input: ShopInput & Pick<Shop, 'storeType' | 'ownerUserId'>,
  idempotencyKey: string,
) => (await change('POST', '/shops/admin/shops', input, idempotencyKey)).shop;

/**
 * The reason for a policy, the end of the paid rent and the logo can be set on an existing shop
 * only, as the creation does not take them.
 */
export const adminUpdateShop = async (
  id: string,
  changes: Partial<ShopInput & Pick<Shop, 'policyReason' | 'rentPaidUntil' | 'logoUrl'>>,
) => (await change('PATCH', recordPath('shops', id), changes)).shop;

/**
 * Hands on the reply as it comes, without picking a field from it as its neighbours do.
 */
export const adminTransferShopOwnership = (id: string, newOwnerUserId: string, reason: string) =>
  change('POST', `${recordPath('shops', id)}/transfer-owner`, {
    newOwnerUserId,
    reason,
  });

export async function adminGetShopPolicyHistory(id: string): Promise<ShopPolicyAction[]> {
  return listOf((await apiRequest(`${recordPath('shops', id)}/policy-history`)).actions);
}

/** Gives the service's word about it. */
export const adminDeleteShop = async (id: string, reason: string) =>
  (await change('DELETE', recordPath('shops', id), { reason })).message;

/**
 * Keeps nothing between calls, so give the same filters again along with each cursor.
 */
export async function adminGetShopProductsPage({
  shopId,
  categoryId,
  cursor,
  limit = PAGE,
}: ProductFilter & PageQuery = {}): Promise<ShopAdminPage<ShopProduct>> {
  const { products, pagination } = await apiRequest(
    withQuery('/shops/admin/products', { shopId, categoryId, cursor, limit }),
  );
  return { items: listOf(products), pagination: toPagination(pagination) };
}

/** The newest of them. No screen asks for it: they go on page by page. */
export const adminGetShopProducts = async (filter: ProductFilter = {}) =>
  (await adminGetShopProductsPage({ ...filter, limit: LIST_LIMIT })).items;

export const adminCreateShopProduct = async (input: AdminProductInput, idempotencyKey: string) =>
  (await change('POST', '/shops/admin/products', input, idempotencyKey)).product;

/**
 * All fields are optional except the reason, which the type demands even for the smallest change.
 */
export const adminUpdateShopProduct = async (
  id: string,
  changes: Partial<AdminProductInput> & Pick<AdminProductInput, 'adminActionReason' | 'adminActionContext'>,
) => (await change('PATCH', recordPath('products', id), changes)).product;

/** Gives the service's word about it. */
export const adminDeleteShopProduct = async (id: string, reason: string) =>
  (await change('DELETE', recordPath('products', id), { reason })).message;

/** Each of these changes counts once however often it arrives. */
const change: typeof send = (...request) => sendSurely(() => send(...request));

/**
 * Encoding keeps an id within its own segment: `a/b` under `shops` gives
 * `/shops/admin/shops/a%2Fb`. `Kind` and `as const` keep the kind in the type of the path, where a
 * plain string would lose which sort of record it leads to.
 */
const recordPath = <Kind extends string>(kind: Kind, id: string) =>
  `/shops/admin/${kind}/${encodeURIComponent(id)}` as const;
