/*
 * Turns a flat list of products into titled groups. Products are gathered by subcategory id, and
 * the groups are then sorted by category, subcategory and title. Within a group they keep the
 * order in which they came.
 */
import type { ShopProduct } from '@/api/shops';

export type ProductGroup = { key: string; title: string; products: ShopProduct[] };

const { MAX_SAFE_INTEGER: LAST } = Number;

/** The goods of a shop by subcategory, in the order of the catalogue; those without one come after the others. */
export function groupProducts(products: readonly ShopProduct[], otherTitle: string): ProductGroup[] {
  const groups = new Map<string, ShopProduct[]>();
  for (const product of products) {
    // A missing and a blank id both give the empty key, and so share one group.
    const key = product.subcategoryId?.trim() ?? '';
    groups.set(key, [...(groups.get(key) ?? []), product]);
  }
  return [...groups]
    .map(([key, members]) => {
      // The first product speaks for its group, which has at least one.
      const { categorySortOrder, subcategorySortOrder, subcategoryName } = members[0]!;
      return {
        key,
        title: (key && subcategoryName?.trim()) || otherTitle,
        products: members,
        place: [placeOf(categorySortOrder), key ? placeOf(subcategorySortOrder) : LAST] as const,
      };
    })
    .sort(
      (one, other) =>
        one.place[0] - other.place[0] ||
        one.place[1] - other.place[1] ||
        one.title.localeCompare(other.title),
    );
}

/**
 * One below LAST, so a subcategory without a number follows the numbered ones but precedes the
 * products without any.
 */
const placeOf = (sortOrder: unknown) => (Number.isFinite(sortOrder) ? (sortOrder as number) : LAST - 1);
