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
  createdAt?: string;
  /** The shop that the approval has opened. */
  shopId?: string;
};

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

type AdminPage<T> = { items: T[]; pagination: CursorPagination };

const PAGE = 100;

export const getShopMetrics = async () =>
  (await apiRequest<{ counts?: ShopMetricCounts }>('/shops/admin/metrics')).counts;

export const getAdminShopsContent = async () =>
  (await apiRequest<{ content: ShopsContent }>('/shops/admin/content')).content;

export const updateShopsContent = async (content: Partial<ShopsContent>) =>
  (await change<{ content: ShopsContent }>('PATCH', '/shops/admin/content', content)).content;

export async function getShopApplications(status?: string): Promise<AdminShopApplication[]> {
  return listOf((await apiRequest(withQuery('/shops/admin/applications', { status }))).applications);
}

export async function reviewShopApplication(id: string, decision: ShopApplicationDecision): Promise<void> {
  await change('PATCH', `/shops/admin/applications/${encodeURIComponent(id)}`, decision);
}

/** Those that are switched off, too. */
export async function getAdminCategories(): Promise<ShopCategory[]> {
  return listOf((await apiRequest('/shops/admin/categories')).categories);
}

export const adminCategoriesQuery = { queryKey: ['adminCategories'], queryFn: getAdminCategories };

export const createCategory = async (input: CategoryInput, idempotencyKey: string) =>
  (await change<{ category: ShopCategory }>('POST', '/shops/admin/categories', input, idempotencyKey))
    .category;

export const updateCategory = async (id: string, changes: Partial<CategoryInput & CategoryIcons>) =>
  (await change<{ category: ShopCategory }>('PATCH', recordPath('categories', id), changes)).category;

export async function getAdminSubcategories(categoryId?: string): Promise<ShopSubcategory[]> {
  return listOf((await apiRequest(withQuery('/shops/admin/subcategories', { categoryId }))).subcategories);
}

/** Those of one category, or of all. */
export const adminSubcategoriesQuery = (categoryId: string) => ({
  queryKey: ['adminSubcategories', categoryId],
  queryFn: () => getAdminSubcategories(categoryId),
});

export const createSubcategory = async (input: Omit<ShopSubcategory, 'id'>, idempotencyKey: string) =>
  (
    await change<{ subcategory: ShopSubcategory }>(
      'POST',
      '/shops/admin/subcategories',
      input,
      idempotencyKey,
    )
  ).subcategory;

export const updateSubcategory = async (
  id: string,
  changes: Partial<Omit<ShopSubcategory, 'id' | 'categoryId'>>,
) =>
  (await change<{ subcategory: ShopSubcategory }>('PATCH', recordPath('subcategories', id), changes))
    .subcategory;

export async function getAdminShopsPage(cursor?: string): Promise<AdminPage<Shop>> {
  const { shops, pagination } = await apiRequest(withQuery('/shops/admin/shops', { cursor, limit: PAGE }));
  return { items: listOf(shops), pagination: toPagination(pagination) };
}

export const createShop = async (
  input: ShopInput & Pick<Shop, 'storeType' | 'ownerUserId'>,
  idempotencyKey: string,
) => (await change<{ shop: Shop }>('POST', '/shops/admin/shops', input, idempotencyKey)).shop;

export const updateShop = async (
  id: string,
  changes: Partial<ShopInput & Pick<Shop, 'policyReason' | 'rentPaidUntil' | 'logoUrl'>>,
) => (await change<{ shop: Shop }>('PATCH', recordPath('shops', id), changes)).shop;

export const transferShop = (id: string, newOwnerUserId: string, reason: string) =>
  change<{ shop: Shop; transferredProducts: number }>('POST', `${recordPath('shops', id)}/transfer-owner`, {
    newOwnerUserId,
    reason,
  });

export async function getShopPolicyHistory(id: string): Promise<ShopPolicyAction[]> {
  return listOf((await apiRequest(`${recordPath('shops', id)}/policy-history`)).actions);
}

/** Gives the service's word about it. */
export const deleteShop = async (id: string, reason: string) =>
  (await change<{ message: string }>('DELETE', recordPath('shops', id), { reason })).message;

export async function getAdminProductsPage({
  shopId,
  categoryId,
  cursor,
}: {
  shopId?: string;
  categoryId?: string;
  cursor?: string;
}): Promise<AdminPage<ShopProduct>> {
  const { products, pagination } = await apiRequest(
    withQuery('/shops/admin/products', { shopId, categoryId, cursor, limit: PAGE }),
  );
  return { items: listOf(products), pagination: toPagination(pagination) };
}

export const createProduct = async (input: AdminProductInput, idempotencyKey: string) =>
  (await change<{ product: ShopProduct }>('POST', '/shops/admin/products', input, idempotencyKey)).product;

export const updateProduct = async (
  id: string,
  changes: Partial<AdminProductInput> & Pick<AdminProductInput, 'adminActionReason' | 'adminActionContext'>,
) => (await change<{ product: ShopProduct }>('PATCH', recordPath('products', id), changes)).product;

/** Gives the service's word about it. */
export const deleteProduct = async (id: string, reason: string) =>
  (await change<{ message: string }>('DELETE', recordPath('products', id), { reason })).message;

/** Each of these changes counts once however often it arrives. */
const change = <T>(...request: Parameters<typeof send>) => sendSurely(() => send<T>(...request));

const recordPath = (kind: 'categories' | 'subcategories' | 'shops' | 'products', id: string) =>
  `/shops/admin/${kind}/${encodeURIComponent(id)}`;
