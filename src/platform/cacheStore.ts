import AsyncStorage from '@react-native-async-storage/async-storage';

/** How caches name their entries. Everything else on the device is there to stay. */
export type CachePrefix = `@vumaro/${string}/v1`;
const CACHED = /^@vumaro\/[^/]+\/v1\//;

/** In characters. Android's store takes 6 MB in all, a browser's 5 million characters. */
const MOST_KEPT = 2_000_000;

/** The size of each entry; what was used longest ago comes first. */
type Sizes = Map<string, number>;
const SIZES_KEY = 'vumaro:cache-sizes:v1';

/** Nothing could be written, though all caches had made room. */
export class StoreFull extends Error {}

/** For what the service can tell again: it takes 2 MB at most, and what was used longest ago goes first. */
export const cacheStore = {
  async get(key: string): Promise<string | null> {
    const value = await AsyncStorage.getItem(key);
    if (value !== null) void inTurn((sizes) => use(sizes, key, value)).catch(() => {});
    return value;
  },
  set: (key: string, value: string): Promise<void> =>
    inTurn(async (sizes) => {
      // Android would write it, but could never read it again, nor what is asked for together with it.
      if (value.length > MOST_KEPT) return removeAll([key], sizes);
      use(sizes, key, value);
      await keepAtMost(MOST_KEPT, sizes);
      // In one go: each write of its own would hold up whoever reads meanwhile.
      await AsyncStorage.multiSet([
        [key, value],
        [SIZES_KEY, JSON.stringify([...sizes])],
      ]);
    }),
  remove: (isUnwanted: (key: string) => boolean): Promise<void> =>
    inTurn(async (sizes) => removeAll((await cachedKeys()).filter(isUnwanted), sizes)),
};

/** Writes what must be kept: while there is no room for it, caches make some. */
export async function makingRoom(write: () => Promise<void>): Promise<void> {
  for (const most of [MOST_KEPT, MOST_KEPT / 2, 0]) {
    try {
      return await write();
    } catch {
      // Another tab may have stored more than this one knows of.
      known = null;
      await inTurn((sizes) => keepAtMost(most, sizes)).catch(() => {});
    }
  }
  await write().catch((cause: unknown) => {
    throw new StoreFull('The device cannot store this.', { cause });
  });
}

let known: Sizes | null = null;
let last: Promise<unknown> = Promise.resolve();

/** One after the other, so that the sizes are those of what is stored. */
function inTurn(task: (sizes: Sizes) => Promise<void> | void): Promise<void> {
  const done = last.then(async () => task((known ??= await findSizes())));
  last = done.catch(() => {});
  return done;
}

function use(sizes: Sizes, key: string, value: string) {
  sizes.delete(key);
  sizes.set(key, value.length);
}

async function keepAtMost(most: number, sizes: Sizes) {
  let total = [...sizes.values()].reduce((sum, size) => sum + size, 0);
  const unwanted: string[] = [];
  for (const [key, size] of sizes) {
    if (total <= most) break;
    total -= size;
    unwanted.push(key);
  }
  await removeAll(unwanted, sizes);
}

async function removeAll(keys: string[], sizes: Sizes) {
  if (keys.length) await AsyncStorage.multiRemove(keys);
  for (const key of keys) sizes.delete(key);
}

async function findSizes(): Promise<Sizes> {
  const keys = new Set(await cachedKeys());
  const noted = parseSizes(await AsyncStorage.getItem(SIZES_KEY)).filter(([key]) => keys.has(key));
  for (const [key] of noted) keys.delete(key);
  // Stored before sizes were noted, or by another tab.
  const others = [...(await AsyncStorage.multiGet([...keys]))];
  others.sort(([, one], [, other]) => savedAt(one) - savedAt(other));
  return new Map([...others.map(([key, value]) => [key, value?.length ?? 0] as const), ...noted]);
}

const cachedKeys = async () => (await AsyncStorage.getAllKeys()).filter((key) => CACHED.test(key));

function parseSizes(text: string | null): [string, number][] {
  try {
    const sizes: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(sizes) ? (sizes as [string, number][]) : [];
  } catch {
    return [];
  }
}

const savedAt = (entry: string | null) => Number(entry?.match(/"savedAt":(\d+)/)?.[1] ?? 0);
