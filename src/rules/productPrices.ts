import type { ShopProduct, StoreType, WholesalePriceTier } from '@/api/shops';

export const normalizeShopStoreType = (value: unknown): StoreType =>
  String(value ?? '')
    .trim()
    .toUpperCase() === 'WHOLESALE'
    ? 'WHOLESALE'
    : 'RETAIL';

/** The price that counts for a quantity; the tiers rise with it. Null below the first one. */
export function resolveWholesaleDisplayPrice(
  tiers: readonly WholesalePriceTier[] = [],
  quantity: number,
): WholesalePriceTier | null {
  if (!Number.isInteger(quantity) || quantity < 1) return null;
  const above = tiers.findIndex(({ minQuantity }) => !(minQuantity <= quantity));
  return (above < 0 ? tiers.at(-1) : tiers[above - 1]) ?? null;
}

type WholesaleTerms = Pick<ShopProduct, 'wholesaleMoq' | 'wholesaleQuantityIncrement' | 'stock'>;

export function wholesaleQuantityIsValid(product: WholesaleTerms, quantity: number): boolean {
  const least = Number(product.wholesaleMoq) || 0;
  const step = Number(product.wholesaleQuantityIncrement) || 1;
  const stock = Number(product.stock) || 0;
  return (
    [quantity, least, step, stock].every(Number.isInteger) &&
    least >= 1 &&
    step >= 1 &&
    quantity >= least &&
    quantity <= stock &&
    (quantity - least) % step === 0
  );
}

/** "10–49" for a tier that another follows, "50+" for the last one. */
export function wholesaleTierRangeLabel(tiers: readonly WholesalePriceTier[], index: number): string {
  const tier = tiers[index];
  const next = tiers[index + 1];
  if (!tier) return '';
  return next ? `${tier.minQuantity}–${next.minQuantity - 1}` : `${tier.minQuantity}+`;
}

type Priced = { price?: number; regularPrice?: number | null };

/** The price before the sale, to be struck through; null for what is not on sale. */
export function getProductRegularPrice({ price, regularPrice }: Priced): number | null {
  const now = Number(price);
  const before = Number(regularPrice);
  return now > 0 && Number.isFinite(before) && before > now ? Math.round(before) : null;
}

export function getProductDiscountPercent(item: Priced): number {
  const before = getProductRegularPrice(item);
  if (!before) return 0;
  const percent = Math.round(((before - Math.round(Number(item.price))) / before) * 100);
  return Math.min(99, Math.max(1, percent));
}
