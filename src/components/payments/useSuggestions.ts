import { getShopRecommendations, type ShopProduct } from '@/api/shops';
import { useLoad } from '@/hooks/useLoad';

/** Up to four products beside the one that was just bought. */
export function useSuggestions(transactionId: string, boughtProductId?: string): readonly ShopProduct[] {
  const bought = boughtProductId?.trim() ?? '';
  const context = bought ? { contextProductId: bought, excludeProductIds: [bought] } : {};
  const { data } = useLoad(() => getShopRecommendations({ limit: 8, ...context }), [transactionId, bought], {
    focus: false,
  });
  return data?.products.slice(0, 4) ?? [];
}
