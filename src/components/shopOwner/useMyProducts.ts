/*
 * Gives the seller's screens their data: one hook loads what a shop may sell and in which
 * categories, the other holds the paged product list with deleting and promoting. Changes show in
 * the list at once through setData, and a reload then brings it in line with the service. Both
 * queries carry the user's key, so that a change of account asks for its own data.
 */
import { useState } from 'react';

import { isRefusal } from '@/api/core/client';
import { withRecord } from '@/api/core/paging';
import {
  createMyProductPromotionPayment,
  deleteMyShopProduct,
  getMyShopProductsPage,
  getMyShopSummary,
  getShopCategories,
  getShopSettings,
  type ShopProduct,
} from '@/api/shops';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { tell, tellFailure, tellFailureAs, useToldFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { userKeyOf } from '@/rules/accounts';

/** What the shop of whoever is signed in may sell, and in which categories. */
export function useSellerSetup() {
  const { currentUser } = useAuth();
  return useScreenQuery({
    queryKey: ['seller setup', userKeyOf(currentUser)],
    queryFn: async () => {
      // The three requests run side by side, and if one fails, the whole query fails.
      const [categories, { shop }, settings] = await Promise.all([
        getShopCategories(),
        getMyShopSummary(),
        getShopSettings(),
      ]);
      // Drops only categories that are expressly switched off; one without the flag stays.
      return { categories: categories.filter(({ isActive }) => isActive !== false), shop, settings };
    },
  });
}

/** The products of whoever is signed in, and what is done with them outside their form. */
export function useMyProducts() {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { setCurrentTransaction } = useTransaction();
  const pages = useScreenPages(
    { queryKey: ['my products', userKeyOf(currentUser)], queryFn: () => getMyShopProductsPage() },
    {
      // Each page names the cursor of the one after it; the first is asked for without one.
      ask: (cursor: string) => getMyShopProductsPage(cursor),
      next: ({ nextCursor }) => nextCursor,
      rows: ({ products }) => products,
    },
  );
  const { error, reload, setData } = pages;
  useToldFailure(error, 'lit.d2632c253d', 'deep.990bd7a3e5fc');
  const deleting = useAction();
  const promoting = useAction();
  // The message about the last deletion; an empty string means there is none.
  const [deleted, setDeleted] = useState('');

  /** Shows a saved product at once, in its place or as the newest. */
  function keep(product: ShopProduct) {
    // While nothing has been loaded, held is empty and stays so; the reload below then has to
    // bring the product.
    setData((held) => held && { ...held, products: withRecord(held.products, product) });
    // It may also stand on a later page.
    void reload();
  }

  function remove(product: ShopProduct, onRemoved: () => void) {
    const { id, name } = product;
    // Runs only once the seller confirms in the alert below.
    const act = () =>
      deleting.run(
        id,
        async () => {
          // The service comes first: if it fails, the lines after it are skipped, and the product
          // stays in the list.
          await deleteMyShopProduct(id);
          setData((held) => held && { ...held, products: held.products.filter((one) => one.id !== id) });
          onRemoved();
          setDeleted(localizedCopy('deep.b9fcbde65b35', { v0: name }));
          void reload();
          return () => tell('lit.b2737da877', 'lit.ad8ec02794');
        },
        (error) => {
          // After a refusal the list may no longer match the service, so it is loaded again. Other
          // failures, such as a broken connection, leave it as it is.
          if (isRefusal(error)) void reload();
          return tellFailure('lit.e3aa725d71', 'res.ec36efa298e7')(error);
        },
      );
    // Clears the former message before asking, so that it does not stand beside a new question. It
    // stays cleared if the seller cancels.
    setDeleted('');
    showAlert(localizedCopy('lit.e3aa725d71'), localizedCopy('lit.ebf77f37e3'), [
      { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel' },
      { text: localizedCopy('lit.cfd2fbe22c'), style: 'destructive', onPress: act },
    ]);
  }

  // Creates the payment first and hands the remaining steps back as a function. In it the
  // transaction is set before the payment page opens, so that it is in place by then.
  const promote = ({ id }: ShopProduct, days: number, onCreated: () => void) =>
    promoting.run(
      id,
      async () => {
        const transaction = await createMyProductPromotionPayment(id, days);
        return () => {
          onCreated();
          setCurrentTransaction(transaction);
          instantPush('/payment');
        };
      },
      tellFailureAs(t('shops.promotion.title'), t('shops.promotion.failed')),
    );

  return {
    ...pages,
    keep,
    remove,
    deletingId: deleting.busy,
    /** Names the product that was just deleted. */
    deleted,
    // For the screen to call once the message has served its purpose.
    forgetDeleted: () => setDeleted(''),
    promote,
    promotingId: promoting.busy,
  };
}
