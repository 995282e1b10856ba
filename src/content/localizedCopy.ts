import { copyTextsOf, type CopyKey } from './copyCatalogue';
import { holdSigns } from './heldSigns';

export type { CopyKey };
export type CopyLanguage = 'sw' | 'en' | 'fr';
type CopyValue = string | number | boolean | null | undefined;

const LOCALE_TAGS = { sw: 'sw-TZ', en: 'en-TZ', fr: 'fr-FR' } as const;

let locale = 'sw';
let revision = 0;
let listeners: readonly (() => void)[] = [];

/**
 * The text of a key in the language of this moment, its `{{name}}` places filled. Ask for it when it is shown
 * or raised: a text that is looked up once and kept stays in the old language after a switch.
 */
export function localizedCopy(key: CopyKey, vars: Readonly<Record<string, CopyValue>> = {}): string {
  const text = holdSigns(copyTextsOf(key)[getLocalizedCopyLanguage()]);
  return text.replace(/\{\{(\w+)\}\}/g, (_place, name: string) =>
    Object.hasOwn(vars, name) ? String(vars[name] ?? '') : '',
  );
}

/** For the platform's number and date formatting. */
export function localizedLocaleTag(language = getLocalizedCopyLanguage()) {
  return LOCALE_TAGS[language];
}

export function getLocalizedCopyLanguage(): CopyLanguage {
  return locale === 'sw' || locale === 'fr' ? locale : 'en';
}

/** Only the content provider calls this; a person's choice goes through its `setLocale`. */
export function setLocalizedCopyLocale(next: string) {
  if (next === locale) return;
  locale = next;
  revision += 1;
  for (const listener of listeners) listener();
}

export function subscribeLocalizedCopy(listener: () => void) {
  listeners = [...listeners, listener];
  return () => {
    const position = listeners.indexOf(listener);
    if (position >= 0) listeners = listeners.filter((_other, index) => index !== position);
  };
}

/** Rises with every change of the language. */
export function getLocalizedCopyRevision() {
  return revision;
}
