import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

import {
  peekCachedShopRecommendations,
  readCachedShopRecommendations,
  refreshCachedShopRecommendations,
} from '@/api/mallCache';
import type { ShopProduct } from '@/api/shops';
import { runAfterNavigationTransition } from '@/hooks/navigation';

import { prefetchPictures } from '../CachedImage';

const QUERY = { limit: 8 };
const PAIR = 2;
const REMEMBERED = 18;

/** Two products that change each time the person comes back; the last nine pairs are not offered again. */
export function useRecommendedPair(shopsOpen: boolean): readonly ShopProduct[] {
  const [pair, setPair] = useState<readonly ShopProduct[]>(
    () => peekCachedShopRecommendations(QUERY)?.products.slice(0, PAIR) ?? [],
  );
  const recentIds = useRef<string[]>([]);

  useFocusEffect(
    // Only the way back to the screen and the switch of the shops ask for another pair.
    useCallback(() => {
      if (!shopsOpen) {
        setPair([]);
        return;
      }
      let inView = true;
      const show = (products: readonly ShopProduct[]) => {
        if (inView) setPair(products.slice(0, PAIR));
      };

      const cached = readCachedShopRecommendations(QUERY).then(
        (known) => {
          if (!known?.products.length) return false;
          show(known.products);
          return true;
        },
        () => false,
      );
      const withdraw = runAfterNavigationTransition(async () => {
        const pairInView = await cached;
        if (!inView) return;
        try {
          let { products } = await refreshCachedShopRecommendations(
            { ...QUERY, excludeProductIds: recentIds.current },
            true,
          );
          if (products.length < PAIR && recentIds.current.length > 0) {
            recentIds.current = [];
            ({ products } = await refreshCachedShopRecommendations(QUERY, true));
          }
          const fresh = products.slice(0, PAIR);
          // A pair in view gives way only to one whose pictures are there.
          if (pairInView)
            await prefetchPictures(fresh.flatMap(({ imageUrls }) => imageUrls?.slice(0, 1) ?? []));
          if (!inView) return;
          show(fresh);
          const shownIds = fresh.map(({ id }) => id);
          recentIds.current = [...recentIds.current, ...shownIds].slice(-REMEMBERED);
        } catch {
          // The pair on screen stays until the next visit.
        }
      });
      return () => {
        inView = false;
        withdraw();
      };
    }, [shopsOpen]),
  );

  return pair;
}
