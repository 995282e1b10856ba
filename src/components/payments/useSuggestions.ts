import { useEffect, useState } from 'react';

import { getShopRecommendations, type ShopProduct } from '@/api/shops';
import { runAfterNavigationTransition } from '@/hooks/navigation';

/** Up to four products beside the one that was just bought. */
export function useSuggestions(transactionId: string, boughtProductId?: string): readonly ShopProduct[] {
  const [products, setProducts] = useState<readonly ShopProduct[]>([]);
  const bought = boughtProductId?.trim() ?? '';

  useEffect(() => {
    let wanted = true;
    const withdraw = runAfterNavigationTransition(() => {
      const context = bought ? { contextProductId: bought, excludeProductIds: [bought] } : {};
      getShopRecommendations({ limit: 8, ...context }).then(
        (answer) => {
          if (wanted) setProducts(answer.products.slice(0, 4));
        },
        () => {
          if (wanted) setProducts([]);
        },
      );
    });
    return () => {
      wanted = false;
      withdraw();
    };
  }, [transactionId, bought]);

  return products;
}
