/*
 * Checks how a search merges the products of several categories and adds courses, against a fake
 * service that maps request paths to replies. `found` spells out the path, limit and market type
 * included, that a category's request is expected to have.
 */
import { fakeService, ok, refused } from '@/testing/fakeService';

import { searchEverything } from './globalSearch';

const found = (categoryId: string) =>
  `/shops/categories/${categoryId}/products?limit=6&marketType=RETAIL&q=simu`;

test('each category of products is asked; one that fails or repeats hides nothing', async () => {
  const { calls } = fakeService({
    '/shops/categories': ok({
      categories: [
        { id: 'a' },
        { id: 'lessons', usageType: 'COURSES' },
        { id: 'down', usageType: 'PRODUCTS' },
        { id: 'b', usageType: 'BOTH' },
      ],
    }),
    '/courses/market?limit=20&q=simu': ok({ courses: [{ id: 'course' }] }),
    [found('a')]: ok({ products: [{ id: 'p1' }, { id: 'p2' }, { id: 'of Simu Bora', foundByShop: true }] }),
    [found('down')]: refused('DOWN', 500),
    [found('b')]: ok({ products: [{ id: 'p2' }, { id: 'p3' }] }),
  });
  const { products, courses } = await searchEverything('simu');
  // `p2` comes from both `a` and `b` but is listed once, and the product marked `foundByShop`
  // moves behind `p3` although `a` returned it. The 500 from `down` costs no other category its
  // products.
  expect(products.map(({ id }) => id)).toEqual(['p1', 'p2', 'p3', 'of Simu Bora']);
  expect(courses).toHaveLength(1);
  expect(calls.map(({ path }) => path)).not.toContain(found('lessons'));
});

test('products are found while the course market is closed', async () => {
  fakeService({
    '/shops/categories': ok({ categories: [{ id: 'a' }] }),
    '/courses/market?limit=20&q=simu': refused('ONLINE_COURSES_DISABLED', 503),
    [found('a')]: ok({ products: [{ id: 'p1' }] }),
  });
  // The 503 becomes an empty list instead of rejecting the whole search.
  expect(await searchEverything('simu')).toEqual({ products: [{ id: 'p1' }], courses: [] });
});
