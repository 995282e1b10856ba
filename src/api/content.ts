import { getBuiltInCmsBundle, unsealBundle, validateBundle, type CmsBundle } from '@/content/cmsBundle';
import { appLanguageFor, isCmsLocale } from '@/content/locales';
import type { CopyLanguage } from '@/content/localizedCopy';
import { CMS_CONTENT_SCHEMA_VERSION } from '@/content/operatorTexts';
import { keyValueStore } from '@/platform/keyValueStore';
import { mobileSafeLogger } from '@/platform/logger';

import { apiRequest } from './core/client';

const LOCALE_KEY = 'vumaro:cms:locale:v1';
const HANDOFF_KEY = 'vumaro:cms:explicit-locale-handoff:v1';
const bundleKey = (locale: string) => `vumaro:cms:bundle:v${CMS_CONTENT_SCHEMA_VERSION}:${locale}`;

/** The last texts that were published for a language, else those that the app was built with. */
export async function loadCachedCmsBundle(locale: string): Promise<CmsBundle> {
  try {
    const stored = await keyValueStore.get(bundleKey(locale));
    if (stored) return await unsealBundle(JSON.parse(stored), locale);
  } catch (error) {
    mobileSafeLogger.warn('CMS_CACHE_REJECTED', { message: (error as Partial<Error>).message });
  }
  return getBuiltInCmsBundle(locale);
}

/**
 * Asks for a newer publication in the language of the texts that are held. What comes back has been checked, and
 * stored if the device can; it is the very bundle that was held when there is nothing newer.
 */
export async function fetchPublishedCmsBundle(held: CmsBundle): Promise<CmsBundle> {
  const query = `locale=${held.locale}&version=${held.version}&schema=${CMS_CONTENT_SCHEMA_VERSION}`;
  const reply = await apiRequest(`/v1/settings/cms-content/bundle?${query}`);
  if (reply.notModified === true) return held;
  const published = await validateBundle(reply, held.locale);
  if (published.version < held.version) throw new Error('CMS bundle version regressed.');
  await keyValueStore
    .set(bundleKey(held.locale), JSON.stringify(published))
    .catch((error: unknown) => mobileSafeLogger.warn('CMS_CACHE_WRITE_FAILED', { error }));
  return published;
}

/** The language of the last run; Swahili on a new device. */
export async function loadCmsLocale(): Promise<CopyLanguage> {
  const stored = await readQuietly(LOCALE_KEY);
  return isCmsLocale(stored) ? appLanguageFor(stored) : 'sw';
}

export const saveCmsLocale = (locale: string) => keyValueStore.set(LOCALE_KEY, appLanguageFor(locale));

/** Remembers a language chosen while signed out, for the account that signs in next. */
export const markExplicitCmsLocaleSelection = (locale: string) => keyValueStore.set(HANDOFF_KEY, locale);

export async function loadExplicitCmsLocaleSelection(): Promise<string | null> {
  const stored = await readQuietly(HANDOFF_KEY);
  return isCmsLocale(stored) ? stored : null;
}

/** With a language, forgets the choice only while it still is that one. */
export async function clearExplicitCmsLocaleSelection(locale?: string) {
  if (locale && (await loadExplicitCmsLocaleSelection()) !== locale) return;
  await keyValueStore.remove(HANDOFF_KEY);
}

/** A device that cannot be read has nothing stored, as far as a language goes. */
const readQuietly = (key: string) => keyValueStore.get(key).catch(() => null);
