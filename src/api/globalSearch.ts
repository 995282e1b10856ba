/*
 * Answers one search text with products and courses. The categories and the courses are asked for
 * side by side, then at most 16 categories that hold products are searched at once and their finds
 * merged. A category that fails costs only its own products, whereas a failure to get the
 * categories, or any course error but the closed one, fails the whole search.
 */
import { ApiError } from './core/client';
import { listCourseMarketplace, type CourseMarketPage, type CourseSummary } from './courses';
import { getShopCategories, getShopProducts, type ShopProduct } from './shops';

const MOST_CATEGORIES = 16;
const MOST_PRODUCTS = 30;

export type SearchResults = { products: ShopProduct[]; courses: CourseSummary[] };

/** Asks the service itself, category by category: a few products of each, and the courses. */
export async function searchEverything(query: string): Promise<SearchResults> {
  const [categories, { courses = [] }] = await Promise.all([
    getShopCategories(),
    listCourseMarketplace({ query, limit: 20 }).catch(noneWhileClosed),
  ]);
  const answers = await Promise.allSettled(
    categories
      .filter(({ usageType = 'PRODUCTS' }) => usageType === 'PRODUCTS' || usageType === 'BOTH')
      .slice(0, MOST_CATEGORIES)
      .map(({ id }) => getShopProducts({ categoryId: id, query, limit: 6 })),
  );
  const found = answers.flatMap((answer) => (answer.status === 'fulfilled' ? answer.value.products : []));
  // A Map keeps the place of the first and the data of the last: ids a, b, a give a, b, with a as
  // it was found second.
  const products = [...new Map(found.map((product) => [product.id, product])).values()];
  const byShop = products.filter(({ foundByShop }) => foundByShop);
  const byThemselves = products.filter(({ foundByShop }) => !foundByShop);
  // The cut comes after the ordering, so finds by shop give way first: 20 products found by
  // themselves and 15 by shop leave 20 and 10.
  return { products: [...byThemselves, ...byShop].slice(0, MOST_PRODUCTS), courses };
}

/** Without the courses there are still the products. */
function noneWhileClosed(error: unknown): CourseMarketPage {
  if (error instanceof ApiError && error.code === 'ONLINE_COURSES_DISABLED') return { courses: [] };
  throw error;
}
