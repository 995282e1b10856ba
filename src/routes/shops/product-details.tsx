import { useLocalSearchParams, type Href } from 'expo-router';

import ProductPage from '@/components/shops/ProductPage';
import { firstParam } from '@/rules/routeParams';

/** What a list hands over to the product's page, which hands it on to the products that it recommends. */
const CARRIED = [
  'marketType',
  'categoryId',
  'categoryName',
  'subcategoryId',
  'q',
  'discovery',
  'healthReturnTo',
  'healthTopic',
] as const;

type Carried = Partial<Record<(typeof CARRIED)[number], string>>;

export default function ShopProductDetailsScreen() {
  const params = useLocalSearchParams();
  const productId = firstParam(params.productId);
  const carried: Carried = Object.fromEntries(
    CARRIED.map((name) => [name, firstParam(params[name])]).filter(([, value]) => value),
  );
  // Another product is another page: its quantity and its answers begin anew.
  return <ProductPage key={productId} productId={productId} carried={carried} wayBack={wayBack(carried)} />;
}

/** The list in which the product was found, for whoever has nothing to go back to. */
function wayBack(carried: Carried): Href {
  const { categoryId, categoryName, subcategoryId, q, healthTopic } = carried;
  if (carried.healthReturnTo === 'library') {
    return { pathname: '/health/library', params: { topic: healthTopic } };
  }
  const market = carried.marketType?.toUpperCase() ?? '';
  const marketType = ['RETAIL', 'WHOLESALE'].includes(market) ? market : undefined;
  if (carried.discovery === '1') return { pathname: '/shops', params: { marketType, categoryId } };
  if (!marketType || !categoryId) return '/shops';
  return { pathname: '/shops/products', params: { marketType, categoryId, categoryName, subcategoryId, q } };
}
