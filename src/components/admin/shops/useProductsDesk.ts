/*
 * Lists the products of all shops under a filter and drives the form with which administrators
 * create, change and remove them. Creating and changing carry a reason and a context, which actOf
 * adds beside the product's own fields. What is shown and saved is not the raw form but one
 * completed on each render with a default shop and category and freed of a subcategory that no
 * longer exists. Pictures follow in a second request, since they are uploaded under the product's
 * id.
 */
import { useState } from 'react';

import {
  adminCategoriesQuery,
  adminSubcategoriesQuery,
  adminCreateShopProduct,
  adminDeleteShopProduct,
  adminGetShopProductsPage,
  adminUpdateShopProduct,
} from '@/api/adminShops';
import { withRecord } from '@/api/core/paging';
import type { ShopProduct } from '@/api/shops';
import { useRecordForm } from '@/components/admin/useRecordForm';
import { sendPictures } from '@/components/shopOwner/sendPictures';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { storedPictures, type ProductPicture } from '@/rules/productForm';
import type { AdminActionContext, HealthPlacement } from '@/rules/productTerms';
import { changedSince } from '@/rules/records';

import { useAdminShops } from './useShopsDesk';

type AdminProductForm = {
  shopId: string;
  categoryId: string;
  subcategoryId: string;
  name: string;
  description: string;
  price: string;
  /**
   * This and the reason describe the administrator's act, not the product's sale details, and so
   * they are left out of detailsOf.
   */
  context: AdminActionContext;
  reason: string;
  placements: HealthPlacement[];
  isAvailable: boolean;
  isActive: boolean;
  pictures: ProductPicture[];
};

const EMPTY: AdminProductForm = {
  shopId: '',
  categoryId: '',
  subcategoryId: '',
  name: '',
  description: '',
  price: '',
  context: 'seller_assistance',
  reason: '',
  placements: [],
  isAvailable: true,
  isActive: true,
  pictures: [],
};

/** The products of all shops, and the form in which administrators help sellers with them. */
export function useProductsDesk() {
  // Both ids are part of the query key below, so each combination has a list of its own.
  const [filter, setFilter] = useState({ shopId: '', categoryId: '' });
  const { rows: shops, ...moreShops } = useAdminShops();
  const { data: categories } = useScreenQuery(adminCategoriesQuery);
  const {
    rows: products,
    setData,
    ...reading
  } = useScreenPages(
    {
      queryKey: ['adminProducts', filter.shopId, filter.categoryId],
      queryFn: () => adminGetShopProductsPage(filter),
    },
    {
      ask: (cursor: string) => adminGetShopProductsPage({ ...filter, cursor }),
      // Null ends the paging, even if a cursor came along with hasMore false.
      next: ({ pagination }) => (pagination.hasMore ? pagination.nextCursor : null),
      rows: ({ items }) => items,
    },
  );
  const focus = useFieldFocus<'name' | 'description' | 'price' | 'reason'>();
  const [removed, setRemoved] = useState<ShopProduct | null>(null);

  const desk = useRecordForm({
    empty: EMPTY,
    formOf,
    // An old product without a subcategory stays where it is.
    inputOf: (form) => ({ ...detailsOf(form), ...(form.subcategoryId && placeOf(form)) }),
    together: [['categoryId', 'subcategoryId']],
    // The list of pictures starts empty because there is no product id yet to upload them under;
    // complete fills it in afterwards.
    create: (form, key) =>
      adminCreateShopProduct({ ...detailsOf(form), ...placeOf(form), ...actOf(form), imageUrls: [] }, key),
    // The reason and context come from the whole form, since inputOf does not put them among the
    // fields from which the changes are made.
    update: ({ id }, changes, form) => adminUpdateShopProduct(id, { ...changes, ...actOf(form) }),
    complete: async (product, form, opened) => {
      // Compares with the form as it was opened: without a change in the pictures, neither an
      // upload nor a second update takes place.
      if (!('pictures' in changedSince(opened, form))) return product;
      const imageUrls = await sendPictures(form.pictures, { productId: product.id, scope: 'admin' });
      return adminUpdateShopProduct(product.id, { imageUrls, ...actOf(form) });
    },
    // Before the first page has been read there is nothing to put the product into, and held stays
    // as it is.
    keep: (product) => setData((held) => held && { ...held, items: withRecord(held.items, product) }),
    reload: reading.reload,
    tellSaved: () => tell('lit.95477f7e6f', 'lit.6b3e5d9fa6'),
    onFailure: tellFailure('lit.d4675d0ed6', 'deep.67014f8b2b08'),
  });
  const { change, editing, reset, run } = desk;

  // A new product begins in the first shop and category that are open.
  const first = (records: readonly { id: string; isActive?: boolean }[] = []) =>
    records.find(({ isActive }) => isActive !== false)?.id ?? '';
  // Worked out on each render and not stored, because shops and categories arrive after the form
  // does. If the first shop has isActive false and the second does not say, the second is taken.
  // With none open the id is empty and save refuses.
  const shopId = desk.form.shopId || first(shops);
  const categoryId = desk.form.categoryId || first(categories);
  const { data: subcategories, loading: subcategoriesLoading } = useScreenQuery({
    ...adminSubcategoriesQuery(categoryId),
    enabled: Boolean(categoryId),
  });
  // One that was taken away meanwhile is no longer chosen.
  const gone = subcategories?.every(({ id }) => id !== desk.form.subcategoryId);
  // While the subcategories are loading, gone is undefined and the choice stands. Once they are
  // read, an empty list makes every() true, so the choice is dropped.
  const subcategoryId = gone ? '' : desk.form.subcategoryId;
  const form = { ...desk.form, shopId, categoryId, subcategoryId };

  function save() {
    const title = 'lit.d4675d0ed6';
    // A product that stays in its category may be saved without a subcategory. A new one, or one
    // moved from category A to B, must have one.
    const moved = !editing || editing.categoryId !== categoryId;
    if (!shopId || !categoryId || (moved && !form.subcategoryId))
      return tell(title, 'adminShops.products.placeMissing');
    const short = (['name', 'description'] as const).find((field) => form[field].trim().length < 2);
    if (short) return focus.refuse(short, title, 'deep.3f1b67b581d2');
    // Written as a negation so that NaN is refused too: "abc" gives NaN and "" gives 0, and
    // neither is greater than 0.
    if (!(Number(form.price) > 0)) return focus.refuse('price', title, 'lit.6d334b3759');
    if (form.reason.trim().length < SHORTEST_REASON.shopsAndProducts) {
      return focus.refuse('reason', 'adminShops.products.action', 'adminShops.products.reasonShort');
    }
    // The completed form is passed along because the desk's own may still lack the default shop
    // and category seen on screen.
    void desk.save(form);
  }

  const remove = ({ id }: ShopProduct, reason: string) =>
    run(
      'remove',
      async () => {
        const message = await adminDeleteShopProduct(id, reason);
        // The row disappears at once, without waiting for the reload, which is started but not
        // awaited.
        setData((held) => held && { ...held, items: held.items.filter((product) => product.id !== id) });
        // It may also stand on a later page.
        void reading.reload();
        setRemoved(null);
        reset();
        return () => showAlert(localizedCopy('adminShops.products.removed'), message);
      },
      tellFailure('adminShops.products.removeTitle', 'adminShops.products.notRemoved'),
    );

  return {
    ...desk,
    form,
    focus,
    shops,
    moreShops,
    categories,
    subcategories: subcategories ?? [],
    subcategoriesLoading,
    // A subcategory belongs to its category, so the old choice must go in the same change.
    chooseCategory: (chosen: string) => change({ categoryId: chosen, subcategoryId: '' }),
    save,
    filter,
    setFilter,
    products,
    reading,
    /** The product whose removal is being asked about. */
    removed,
    askToRemove: setRemoved,
    remove,
  };
}

/**
 * The reason always opens empty, so each round of changes needs its own. Missing flags count as
 * true, and a missing subcategory becomes the empty string for which inputOf and save test.
 */
const formOf = (product: ShopProduct): AdminProductForm => ({
  shopId: product.shopId,
  categoryId: product.categoryId,
  subcategoryId: product.subcategoryId ?? '',
  name: product.name,
  description: product.description ?? '',
  price: String(product.price),
  context: product.adminActionContext ?? 'seller_assistance',
  reason: '',
  placements: product.healthPromotionPlacements ?? [],
  isAvailable: product.isAvailable !== false,
  isActive: product.isActive !== false,
  pictures: storedPictures(product),
});

const actOf = ({ reason, context }: AdminProductForm) => ({
  adminActionReason: reason.trim(),
  adminActionContext: context,
});

/**
 * Kept out of detailsOf so that inputOf can leave the place out for a product without a
 * subcategory, while a creation always sends it.
 */
const placeOf = ({ categoryId, subcategoryId }: AdminProductForm) => ({ categoryId, subcategoryId });

const detailsOf = (form: AdminProductForm) => ({
  shopId: form.shopId,
  name: form.name.trim(),
  description: form.description.trim(),
  price: Number(form.price),
  isAvailable: form.isAvailable,
  isActive: form.isActive,
  healthPromotionPlacements: form.placements,
});
