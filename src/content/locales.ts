import type { CopyLanguage } from './localizedCopy';

/** The languages that an account may prefer. The app itself speaks the first three. */
// prettier-ignore
export const CMS_RUNTIME_LOCALES = [
  'sw', 'en', 'fr', 'pt', 'rw', 'rn', 'ln', 'lg', 'bem', 'ny', 'tw', 'fat',
  'ee', 'dag', 'ada', 'dga', 'gaa', 'nzi', 'xsm', 'gjn', 'ha', 'yo', 'ig', 'pcm',
];

export const isCmsLocale = (value: unknown): value is string =>
  typeof value === 'string' && CMS_RUNTIME_LOCALES.includes(value);

export const isAppCopyReadyLocale = (value: unknown): value is CopyLanguage =>
  value === 'sw' || value === 'en' || value === 'fr';

/** The language in which the app speaks to someone who prefers this one. */
export const appLanguageFor = (locale: string): CopyLanguage =>
  isAppCopyReadyLocale(locale) ? locale : 'en';
