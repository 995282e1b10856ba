/*
 * Checks which cache entries give way, and when, against the storage mock. One test fills the
 * cache past its own limit and starts the module anew; the other makes the whole store refuse
 * writes beyond a size, so that room must come from the caches.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { StoreFull } from './cacheStore';
import { keyValueStore } from './keyValueStore';

const MALL = '@vumaro/mall-cache/v1/';
const entry = (savedAt: number, size: number) =>
  JSON.stringify({ version: 1, savedAt, data: 'x'.repeat(size) });

/** A store of this many characters, as a browser's or Android's is. */
function holdAtMost(most: number) {
  // Taken before it is replaced, because the new implementation still writes through it.
  const write = jest.mocked(AsyncStorage.setItem).getMockImplementation()!;
  jest.mocked(AsyncStorage.setItem).mockImplementation(async (key, value, callback) => {
    // The old value under this key is left out, since the write replaces it.
    const rest = (await AsyncStorage.getAllKeys()).filter((other) => other !== key);
    const others = await AsyncStorage.multiGet(rest);
    const total = others.reduce((sum, [, held]) => sum + (held?.length ?? 0), value.length);
    if (total > most) throw new Error('database or disk is full (code 13 SQLITE_FULL)');
    return write(key, value, callback);
  });
}

/** As after a start: nothing is known yet of what the device holds. */
function startAnew(): typeof import('./cacheStore') {
  let started: typeof import('./cacheStore') | undefined;
  // A fresh module has forgotten its sizes, while the mocked storage stays the same one and keeps
  // its entries.
  jest.isolateModules(() => {
    jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
    started = jest.requireActual('./cacheStore');
  });
  return started!;
}

const held = async () => (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith('@vumaro/'));

beforeEach(() => AsyncStorage.clear());

test('of more than 2 MB, what was used longest ago goes first, also over a restart', async () => {
  const before = startAnew().cacheStore;
  for (const name of ['a', 'b', 'c', 'd']) await before.set(MALL + name, entry(1, 450_000));
  await before.get(`${MALL}a`);
  // Five entries make about 2,250,000 characters. Reading 'a' has moved it behind 'd', so 'b' is
  // now the oldest and goes.
  await before.set('@vumaro/course-cache/v1/e', entry(1, 450_000));
  expect(await held()).toEqual([`${MALL}a`, `${MALL}c`, `${MALL}d`, '@vumaro/course-cache/v1/e']);

  const after = startAnew().cacheStore;
  await after.set(`${MALL}f`, entry(1, 450_000));
  // Longer than the whole limit: it is not stored, and nothing else goes for it.
  await after.set(`${MALL}too large for any phone`, entry(1, 2_000_000));
  expect(await held()).toEqual([`${MALL}a`, `${MALL}d`, '@vumaro/course-cache/v1/e', `${MALL}f`]);
});

test('on a phone that is full already, caches make room for all else, the oldest first', async () => {
  // The second key starts like a cache's, but 'v1' is not its third part, so it must stay.
  const others = { vumaro_current_user: 'Amina', '@vumaro/service-controls/shops-status/v1': 'on' };
  for (const [key, value] of Object.entries(others)) await AsyncStorage.setItem(key, value);
  // Stored newest first, so only `savedAt` can tell the right order.
  for (let day = 119; day > 0; day--) await AsyncStorage.setItem(`${MALL}${day}`, entry(day, 44_000));
  holdAtMost(5_250_000);

  await keyValueStore.set('vumaro:cms:bundle:v2:fr', 'x'.repeat(150_000));
  const left = await held();
  expect(left).toContain(`${MALL}119`);
  expect(left).not.toContain(`${MALL}1`);
  expect(await AsyncStorage.getItem('vumaro_current_user')).toBe('Amina');

  // With the 150,000 from before this fits only once the caches have shrunk past 1,000,000, down
  // to nothing.
  await keyValueStore.set('vumaro_health', 'x'.repeat(5_000_000));
  expect(await held()).toEqual(['@vumaro/service-controls/shops-status/v1']);
  await expect(keyValueStore.set('vumaro_health', 'x'.repeat(6_000_000))).rejects.toThrow(StoreFull);
});
