/*
 * Fetches product suggestions for a finished purchase, with an empty list until an answer is
 * there.
 */
import { getShopRecommendations, type ShopProduct } from '@/api/shops';
import { useScreenQuery } from '@/hooks/useScreenQuery';

/** Up to four products beside the one that was just bought. */
export function useSuggestions(transactionId: string, boughtProductId?: string): readonly ShopProduct[] {
  const bought = boughtProductId?.trim() ?? '';
  // A missing or blank product id sends neither the context nor the exclusion.
  const context = bought ? { contextProductId: bought, excludeProductIds: [bought] } : {};
  const { data } = useScreenQuery({
    queryKey: ['suggestions', transactionId, bought],
    // Asks for eight, of which at most four are returned.
    queryFn: () => getShopRecommendations({ limit: 8, ...context }),
    onReturn: 'stay',
  });
  return data?.products.slice(0, 4) ?? [];
}
