/*
 * Supplies two recommended products while the shops are open. A pair from the cache is shown until
 * the query has its own; each run then asks for products outside the remembered ids, takes the
 * first two and remembers them in a ref, which lasts as long as the component.
 */
import { useRef, useState } from 'react';

import { peekCachedShopRecommendations, refreshCachedShopRecommendations } from '@/api/mallCache';
import type { ShopProduct } from '@/api/shops';
import { prefetchPictures } from '@/components/CachedImage';
import { useScreenQuery } from '@/hooks/useScreenQuery';

const QUERY = { limit: 8 };
const PAIR = 2;
/**
 * Counted in products, not pairs: 18 ids are nine pairs.
 */
const REMEMBERED = 18;
const NONE: readonly ShopProduct[] = [];

/** Two products that change each time the person comes back; the last nine pairs are not offered again. */
export function useRecommendedPair(shopsOpen: boolean): readonly ShopProduct[] {
  const [before] = useState(() => peekCachedShopRecommendations(QUERY)?.products.slice(0, PAIR) ?? NONE);
  const recentIds = useRef<string[]>([]);

  const { data = before } = useScreenQuery({
    queryKey: ['recommended pair'],
    queryFn: async () => {
      // Settled before the ids may be emptied below, or a pair in view would be taken for none.
      const pairInView = before.length > 0 || recentIds.current.length > 0;
      let products = await recommend(recentIds.current);
      // Too few are left outside the remembered ones: the memory is emptied and the round starts
      // again.
      if (products.length < PAIR && recentIds.current.length > 0) {
        recentIds.current = [];
        products = await recommend([]);
      }
      const pair = products.slice(0, PAIR);
      // A pair in view gives way only to one whose pictures are there.
      if (pairInView) await prefetchPictures(pair.flatMap(({ imageUrls }) => imageUrls?.slice(0, 1) ?? []));
      // The tenth pair makes 20 ids, and the oldest two fall out.
      recentIds.current = [...recentIds.current, ...pair.map(({ id }) => id)].slice(-REMEMBERED);
      return pair;
    },
    enabled: shopsOpen,
  });
  return shopsOpen ? data : NONE;
}

async function recommend(excludeProductIds: string[]): Promise<ShopProduct[]> {
  return (await refreshCachedShopRecommendations({ ...QUERY, excludeProductIds }, true)).products;
}
