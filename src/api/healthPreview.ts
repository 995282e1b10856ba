/*
 * Does the work of the health area on the device: entries are read from the key-value store,
 * changed by the rules and written back under a key of the signed-in person. Each entry goes
 * through record, and those that yield only a summary reach it through change. The library is the
 * exception, as its books come from the shop catalogue over the network and are held in memory for
 * two minutes, whoever is signed in.
 */
import { localizedCopy } from '@/content/localizedCopy';
import { cloudAuth } from '@/platform/cloudAuth';
import { keyValueStore } from '@/platform/keyValueStore';
import {
  addPastPeriod,
  beginPregnancy,
  buildSummary,
  changeProfile,
  EMPTY_HEALTH_RECORD,
  endPeriod,
  endPregnancy,
  HealthRefusal,
  recordWeight,
  startPeriod,
  type HealthRecord,
} from '@/rules/health';
import { CLOSED_HEALTH_LIBRARY, healthBookOf, healthLibraryOf } from '@/rules/healthLibrary';

import type {
  HealthLibrary,
  HealthLibraryProduct,
  HealthProfile,
  HealthSummary,
  HealthWriteResult,
} from './health';
import { getShopCategories, getShopProducts } from './shops';

/* The health area without the service: the records of whoever is signed in stay in the device's own store. */

export async function getLocalHealthSummary(): Promise<HealthSummary> {
  // Read outside the try, so a missing sign-in or a failing store reaches the caller and is not
  // taken for an empty record.
  const stored = await keyValueStore.get(storeKey());
  try {
    // What is stored is the last whole summary; building it anew brings the values that depend on
    // the day up to date.
    return buildSummary(stored ? (JSON.parse(stored) as HealthRecord) : EMPTY_HEALTH_RECORD);
  } catch {
    // A broken record cannot be mended; the next entry replaces it.
    return buildSummary(EMPTY_HEALTH_RECORD);
  }
}

export const updateLocalHealthProfile = (partial: Partial<HealthProfile>) =>
  change((held, now) => changeProfile(held, partial, now));

export const startLocalPeriodToday = () => record(startPeriod);

export const saveLocalHistoricalPeriod = (startDate: string) =>
  record((held, now) => addPastPeriod(held, startDate, now));

export const endLocalPeriodToday = () => record(endPeriod);

export const saveLocalWeightToday = (weightKg: number) =>
  record((held, now) => recordWeight(held, weightKg, now));

export const activateLocalPregnancy = (lastPeriodStartDate: string) =>
  change((held, now) => beginPregnancy(held, lastPeriodStartDate, now));

export const deactivateLocalPregnancy = () => change(endPregnancy);

export async function deleteLocalHealthData(): Promise<void> {
  await keyValueStore.remove(storeKey());
}

async function change(operation: (held: HealthSummary, now: number) => HealthSummary) {
  // Wraps a plain summary as a write result to share the reading, saving and error texts of
  // record; the flag is dropped again.
  const { summary } = await record((held, now) => ({ summary: operation(held, now), idempotent: false }));
  return summary;
}

async function record(
  operation: (held: HealthSummary, now: number) => HealthWriteResult,
): Promise<HealthWriteResult> {
  const held = await getLocalHealthSummary();
  try {
    const result = operation(held, Date.now());
    // Compares identity, not content: an operation that changes nothing must hand back the very
    // object it was given to spare the write.
    if (result.summary !== held) await keyValueStore.set(storeKey(), JSON.stringify(result.summary));
    return result;
  } catch (error) {
    // Refusals by the rules carry a text key, which becomes a message for the screen here; other
    // errors pass unchanged.
    throw error instanceof HealthRefusal ? new Error(localizedCopy(error.reason)) : error;
  }
}

function storeKey(): string {
  const user = cloudAuth.currentUser();
  if (!user) throw new Error(localizedCopy('deep.08b462022591'));
  return `vumaro_health_local_preview_v1_${user.uid}`;
}

type LibraryQuery = { commerceEnabled: boolean; topic?: string; limit: number };

export async function getLocalPreviewHealthLibrary({
  commerceEnabled,
  ...query
}: LibraryQuery): Promise<HealthLibrary> {
  if (!commerceEnabled) return CLOSED_HEALTH_LIBRARY;
  // Without the categories the library is empty rather than failed, and since nothing was held,
  // the next question tries again.
  const books = await catalogueBooks().catch(() => []);
  return healthLibraryOf(books, { ...query, labelOf: localizedCopy });
}

const MOST_CATEGORIES = 80;
const CATEGORIES_AT_ONCE = 6;
const FRESH_MS = 120_000;

let known: { products: HealthLibraryProduct[]; expiresAt: number } | null = null;

async function catalogueBooks(): Promise<HealthLibraryProduct[]> {
  // The time runs from the end of a reading, as expiresAt is set only after the last group.
  if (known && Date.now() < known.expiresAt) return known.products;
  const categories = (await getShopCategories()).slice(0, MOST_CATEGORIES);
  // One that stands in two categories is listed once.
  const books = new Map<string, HealthLibraryProduct>();
  // Groups run one after another to limit the calls under way: 80 categories make 13 groups of six
  // and one of two.
  for (let first = 0; first < categories.length; first += CATEGORIES_AT_ONCE) {
    const shelves = await Promise.all(
      categories.slice(first, first + CATEGORIES_AT_ONCE).map(async (category) => {
        const query = { categoryId: category.id, marketType: 'RETAIL', limit: 60 } as const;
        // Caught for each category, because a single rejection would otherwise make Promise.all
        // lose the whole group.
        const { products } = await getShopProducts(query).catch(() => ({ products: [] }));
        return products.map((product) => healthBookOf(product, category));
      }),
    );
    // Products that are no health books come as empty values and are skipped. For a repeated id
    // the later category wins.
    for (const book of shelves.flat()) if (book) books.set(book.id, book);
  }
  known = { products: [...books.values()], expiresAt: Date.now() + FRESH_MS };
  return known.products;
}
