/*
 * Checks how products are gathered into titled groups, and in which order the groups come.
 */
import type { ShopProduct } from '@/api/shops';

import { groupProducts } from './shopGroups';

const product = (id: string, fields: Partial<ShopProduct> = {}) =>
  ({ id, shopId: 's', categoryId: 'c', name: id, price: 1, categorySortOrder: 1, ...fields }) as ShopProduct;

test('a shop shows its goods shelf by shelf, and what has no place at the end of its category', () => {
  // The name falls back to the id, so a row passes a name only where the title itself matters.
  const shelf = (subcategoryId: string, subcategorySortOrder?: number, subcategoryName = subcategoryId) => ({
    subcategoryId,
    subcategoryName,
    subcategorySortOrder,
  });
  const groups = groupProducts(
    [
      product('loose'),
      product('b1', shelf('b', 2)),
      product('a1', shelf('a', 2)),
      product('unsorted', shelf('u', undefined, ' ')),
      product('b2', shelf('b', 2)),
      product('first', { ...shelf('f', 9), categorySortOrder: 0 }),
    ],
    'MORE',
  );
  // 'a' and 'b' share place 2, so their titles decide. 'unsorted' has a subcategory without a
  // number, which still ranks before 'loose' with none at all.
  expect(groups.map(({ title, products }) => [title, ...products.map(({ id }) => id)])).toEqual([
    ['f', 'first'],
    ['a', 'a1'],
    ['b', 'b1', 'b2'],
    ['MORE', 'unsorted'],
    ['MORE', 'loose'],
  ]);
});
