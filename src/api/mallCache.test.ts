/*
 * Tests the mall cache against a fake service: what it shows after a good and a failed refresh,
 * under which keys it stores answers, and when it fetches ahead. Refreshing asks the service and
 * fills the cache, while peeking returns at once what is held.
 */
import { keyValueStore } from '@/platform/keyValueStore';
import { fakeService, ok } from '@/testing/fakeService';

import {
  peekCachedShopCategories,
  peekCachedShopRecommendations,
  refreshCachedShopCategories,
  refreshCachedShopProducts,
  refreshCachedShopRecommendations,
  warmVumaroMallCatalog,
} from './mallCache';
import { getVumaroShopsStatus } from './settings';

const PREFIX = '@vumaro/mall-cache/v1/';
const stored = async () => (await keyValueStore.keys()).filter((key) => key.startsWith(PREFIX));

test('the catalogue is shown with even names, and the old one stays when a new one cannot be had', async () => {
  const { replies } = fakeService({
    '/shops/categories': ok({ categories: [{ id: 'c1', name: 'SIMU NA REDIO', description: 'BEI POA' }] }),
  });
  await refreshCachedShopCategories();
  // Only the name is recased, word by word; the description keeps its capitals.
  const shown = [{ id: 'c1', name: 'Simu Na Redio', description: 'BEI POA' }];
  expect(peekCachedShopCategories()).toEqual(shown);

  replies['/shops/categories'] = 'no network';
  // The caller hears of the failure, yet the entry from the first refresh must survive it.
  await expect(refreshCachedShopCategories(true)).rejects.toThrow();
  expect(peekCachedShopCategories()).toEqual(shown);
});

test('questions that differ only in writing share one entry, whatever they leave out of it', async () => {
  fakeService({});
  await refreshCachedShopProducts({ categoryId: ' c1 ', query: 'Soap ' });
  await refreshCachedShopRecommendations({ limit: 40, excludeProductIds: ['p1'] });
  // The keys show the evened-out question: spaces trimmed, "Soap" in small letters, a limit of 24
  // when none is given and 40 cut to 30. The excluded product is not part of the key.
  expect(await stored()).toEqual(
    expect.arrayContaining([
      `${PREFIX}products/RETAIL/c1/all/soap/24`,
      `${PREFIX}recommendations/ALL/all/none/30`,
    ]),
  );
  // Finds the entry that was asked for with 40 and an exclusion, because both questions come to
  // the same key.
  expect(peekCachedShopRecommendations({ limit: 30 })).toEqual({ products: [], recentlyViewed: [] });
});

test('nothing is fetched ahead while the shops are off; once they are on, it is, once in a while', async () => {
  const { replies, calls } = fakeService({
    '/settings/shops-service-status': ok({ vumaroShopsEnabled: false }),
  });
  await warmVumaroMallCatalog();
  // The single call is the one for the status.
  expect(calls).toHaveLength(1);

  replies['/settings/shops-service-status'] = ok({ vumaroShopsEnabled: true });
  await getVumaroShopsStatus(true);
  await warmVumaroMallCatalog();
  const asked = calls.map(({ path }) => path);
  expect(asked).toEqual(
    expect.arrayContaining(['/shops/recommendations?limit=8', '/shops/categories/c1/subcategories']),
  );

  await warmVumaroMallCatalog();
  // A second round straight after the first adds no calls.
  expect(calls).toHaveLength(asked.length);
});
