import { getBuiltInCmsBundle, unsealBundle, validateBundle, type CmsBundle } from '@/content/cmsBundle';
import type { CopyLanguage } from '@/content/localizedCopy';
import { OPERATOR_TEXTS_VERSION } from '@/content/operatorTexts';
import { keyValueStore } from '@/platform/keyValueStore';
import { mobileSafeLogger } from '@/platform/logger';

import { apiRequest } from './client';

const LOCALE_KEY = 'vumaro:cms:locale:v1';
const HANDOFF_KEY = 'vumaro:cms:explicit-locale-handoff:v1';
const bundleKey = (locale: string) => `vumaro:cms:bundle:v${OPERATOR_TEXTS_VERSION}:${locale}`;

/** The languages that an account may prefer. The app itself speaks the first three. */
// prettier-ignore
const CMS_LOCALES = [
  'sw', 'en', 'fr', 'pt', 'rw', 'rn', 'ln', 'lg', 'bem', 'ny', 'tw', 'fat',
  'ee', 'dag', 'ada', 'dga', 'gaa', 'nzi', 'xsm', 'gjn', 'ha', 'yo', 'ig', 'pcm',
];

export const isCmsLocale = (value: unknown): value is string =>
  typeof value === 'string' && CMS_LOCALES.includes(value);

export const isAppCopyReadyLocale = (value: unknown): value is CopyLanguage =>
  value === 'sw' || value === 'en' || value === 'fr';

/** The language in which the app speaks to someone who prefers this one. */
export const appLanguageFor = (locale: string): CopyLanguage =>
  isAppCopyReadyLocale(locale) ? locale : 'en';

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

/** Asks for a publication newer than the one held. What comes back has been checked and stored. */
export async function fetchPublishedCmsBundle(locale: string, current: CmsBundle): Promise<CmsBundle> {
  // During a switch the app still shows the old language, whose version says nothing about this one.
  const held = current.locale === locale ? current : await loadCachedCmsBundle(locale);
  const reply = await apiRequest(
    `/v1/settings/cms-content/bundle?locale=${encodeURIComponent(locale)}&version=${held.version}&schema=${OPERATOR_TEXTS_VERSION}`,
  );
  if (reply.notModified === true) return held;
  const published = await validateBundle(reply, locale);
  if (published.version < held.version) throw new Error('CMS bundle version regressed.');
  await keyValueStore.set(bundleKey(locale), JSON.stringify(published));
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
