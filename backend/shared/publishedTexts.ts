import { builtInText, type OperatorTextKey } from '@/content/operatorTexts';
import type { Service } from '../core/service';
import type { Store, StoredRecord } from '../core/store';
import type { Words } from '../core/words';
import frenchTexts from '../seeds/operatorTexts.fr.json';

/** What operators have published in one language, under its code. */
export type Publication = StoredRecord & {
  /** Rises with each publication, and over each new beginning: an app keeps the texts of the highest that it has seen. */
  version: number;
  /** The texts that differ from those that the language starts with. */
  texts: Record<string, string>;
  publishedAt: string;
  /** What is wrong with it when it leaves the service, for tests. */
  fault?: 'checksum' | 'version';
};

export const publications = (store: Store) => store.collection<Publication>('cms_publications');

/** Publishes these texts beside the earlier ones of the language. */
export function publish(
  { store, clock }: Service,
  locale: string,
  texts: Record<string, string>,
): Publication {
  const earlier = publications(store).get(locale);
  return publications(store).put({
    id: locale,
    version: Math.max((earlier?.version ?? 0) + 1, clock.now()),
    texts: { ...earlier?.texts, ...texts },
    publishedAt: clock.iso(),
  });
}

/** What people read under a key in a language now. */
export function currentText({ store }: Service, locale: string, key: OperatorTextKey): string {
  const french: Record<string, string> = frenchTexts;
  const first = locale === 'fr' ? french[key] : builtInText(key, locale);
  return (publications(store).get(locale)?.texts[key] ?? first ?? '').trim();
}

/** The same text in each language, for notices. */
export const currentWords = (service: Service, key: OperatorTextKey): Words => ({
  sw: currentText(service, 'sw', key),
  en: currentText(service, 'en', key),
  fr: currentText(service, 'fr', key),
});
