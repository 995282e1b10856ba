/** What is on sale has a regular price above the one that is paid now. Amounts are whole TZS. */
type Priced = { price?: number | null; regularPrice?: number | null };

/** The price to strike through; null for what is not on sale. */
export function getProductRegularPrice({ price, regularPrice }: Priced): number | null {
  const [now, before] = [Number(price), Number(regularPrice)];
  return Number.isFinite(now) && Number.isFinite(before) && now > 0 && before > now
    ? Math.round(before)
    : null;
}

/** How much cheaper it is, from 1 to 99 percent; 0 for what is not on sale. */
export function getProductDiscountPercent(item: Priced): number {
  const before = getProductRegularPrice(item);
  if (!before) return 0;
  const percent = Math.round(((before - Math.round(Number(item.price))) / before) * 100);
  return Math.min(99, Math.max(1, percent));
}
