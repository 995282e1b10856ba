/*
 * Tests the health records kept on the device and the preview library, with a mocked sign-in and a
 * fake service that notes its calls. The first test changes between two people to show that each
 * has a store entry of their own, and ends by proving that no call was made. The second builds the
 * library from three categories, one of them refused, and then asks again with other topics and
 * limits. The books once read are held by the module, so its later questions add no calls.
 */
import { cloudAuth } from '@/platform/cloudAuth';
import { keyValueStore } from '@/platform/keyValueStore';
import { fakeService, ok, refused } from '@/testing/fakeService';

import {
  deleteLocalHealthData,
  getLocalHealthSummary,
  getLocalPreviewHealthLibrary,
  saveLocalHistoricalPeriod,
  saveLocalWeightToday,
  startLocalPeriodToday,
} from './healthPreview';

jest.mock('@/platform/cloudAuth');

const KEY = 'vumaro_health_local_preview_v1_amina';

test('records stay on the device, under the name of whoever is signed in', async () => {
  const { calls } = fakeService({});
  // With nobody signed in there is no key to store under, so the entry is refused instead of being
  // kept without an owner.
  await expect(startLocalPeriodToday()).rejects.toThrow('Ingia kwenye akaunti');

  await cloudAuth.signInWithCustomToken('amina');
  await startLocalPeriodToday();
  // A second start on the same day is no error: it only reports that the period was recorded
  // already.
  expect((await startLocalPeriodToday()).idempotent).toBe(true);
  // 401 lies just above the upper bound of 400.
  await expect(saveLocalWeightToday(401)).rejects.toThrow('Uzito uwe kati ya kg 20 na 400.');
  await expect(saveLocalHistoricalPeriod('2020-01-01')).rejects.toThrow('miaka miwili');
  // Still one cycle: neither the repeated start nor the refused date of 2020 has left anything
  // behind.
  expect((await getLocalHealthSummary()).cycles).toHaveLength(1);
  expect(await keyValueStore.get(KEY)).toContain('today_click');

  await cloudAuth.signInWithCustomToken('baraka');
  expect((await getLocalHealthSummary()).cycles).toEqual([]);

  await cloudAuth.signInWithCustomToken('amina');
  await deleteLocalHealthData();
  expect(await keyValueStore.get(KEY)).toBeNull();
  // Text that is not JSON must read as an empty record, not make the summary fail.
  await keyValueStore.set(KEY, '{broken');
  expect((await getLocalHealthSummary()).cycles).toEqual([]);
  expect(calls).toEqual([]);
});

test('the library is made of the books in the catalogue, each once, and read again only after a while', async () => {
  const book = (id: string, name: string, more = {}) => ({
    id,
    name,
    price: 9000,
    productType: 'DIGITAL',
    isActive: true,
    isAvailable: true,
    digitalConfigurationStatus: 'READY',
    healthPromotionPlacements: ['health_books'],
    ...more,
  });
  const shelf = (id: string) => `/shops/categories/${id}/products?limit=60&marketType=RETAIL`;
  const { calls } = fakeService({
    '/shops/categories': ok({
      categories: [
        { id: 'books', name: 'Vitabu' },
        { id: 'gone', name: 'Zamani' },
        { id: 'health', name: 'Lishe' },
      ],
    }),
    [shelf('books')]: ok({
      products: [
        book('diet', 'The Diét Book'),
        book('novel', 'Hadithi'),
        book('course', 'Uzito', { commerceType: 'COURSE' }),
        book('draft', 'Uzito', { digitalConfigurationStatus: 'PENDING' }),
        book('elsewhere', 'Uzito', { healthPromotionPlacements: [] }),
      ],
    }),
    [shelf('gone')]: refused('NOT_FOUND', 404),
    [shelf('health')]: ok({
      products: [book('food', 'Chakula bora kwa ujauzito'), book('diet', 'The Diét Book')],
    }),
  });
  const library = (topic?: string, limit = 24) =>
    getLocalPreviewHealthLibrary({ commerceEnabled: true, topic, limit });

  const { topics, products } = await library();
  // "diet" stands on both readable shelves and is listed once, with the category read last. The
  // course, the draft and the book without a placement stay out although their name is that of a
  // topic, and the refused category does not spoil the rest.
  expect(products.map(({ id, categoryId }) => `${id} in ${categoryId}`)).toEqual([
    'diet in health',
    'food in health',
  ]);
  expect(topics).toEqual([
    { id: 'uzazi', label: 'Afya ya Uzazi' },
    { id: 'uzito', label: 'Uzito' },
    { id: 'lishe', label: 'Lishe' },
  ]);
  expect((await library('uzito')).products.map(({ id }) => id)).toEqual(['diet']);
  // A limit of 0 still gives one book.
  expect((await library(undefined, 0)).products).toHaveLength(1);
  expect(await getLocalPreviewHealthLibrary({ commerceEnabled: false, limit: 24 })).toMatchObject({
    topics: [],
    products: [],
  });
  // One call for the categories and three for their shelves serve all the questions above.
  expect(calls).toHaveLength(4);
});
