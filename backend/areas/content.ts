/*
 * Hands the app its operator texts as one checksummed bundle for each language, and lets a test
 * control publish new ones. The control checks the texts, publishes them and stores an optional
 * fault with the publication; the public route reads that publication and builds a bundle, spoilt
 * if a fault is set.
 */
import { canonicalJson } from '@/content/canonicalJson';
import { CMS_RUNTIME_LOCALES } from '@/content/locales';
import { allOperatorTexts, CMS_CONTENT_SCHEMA_VERSION } from '@/content/operatorTexts';
import { choice } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import { sha256 } from '../core/sha256';
import { currentText, publish, publications, type Publication } from '../shared/publishedTexts';

const FAULTS = ['checksum', 'version'] as const;

/** The operators' texts, published language by language. */
export const content: Area = {
  install(service) {
    const { rest, control, store } = service;

    rest('GET', '/v1/settings/cms-content/bundle', { access: 'public' }, ({ query }) => {
      const published = publications(store).get(query.locale ?? 'sw');
      // A request without a version gives NaN, which equals no version, so it gets the bundle if
      // the schema matches.
      const held = Number(query.version);
      if (!published || held === published.version || Number(query.schema) !== CMS_CONTENT_SCHEMA_VERSION) {
        return { notModified: true as const };
      }
      // An app holding version 7 is sent 6. The checksum is computed over that number, so only the
      // version is wrong.
      const version = published.fault === 'version' ? held - 1 : published.version;
      return bundleOf(service, { ...published, version });
    });

    control('POST', '/content', ({ body }) => {
      const locale = choice(body, 'locale', CMS_RUNTIME_LOCALES);
      const fault = body.tamper === undefined ? undefined : choice(body, 'tamper', FAULTS);
      const { version } = publish(service, locale, textsIn(body.texts));
      // Without tamper this stores undefined, which ends an earlier fault.
      publications(store).patch(locale, { fault });
      return { locale, version };
    });
  },
};

function bundleOf(service: Service, { id: locale, version, publishedAt, fault }: Publication) {
  const content: Record<string, string> = {};
  // Takes in all known keys, not just those published last.
  for (const [key] of allOperatorTexts()) content[key] = currentText(service, locale, key);
  const checksum = sha256(canonicalJson({ version, locale, content }));
  return {
    version,
    locale,
    content,
    generatedAt: publishedAt,
    checksum: fault === 'checksum' ? checksum.split('').reverse().join('') : checksum,
  };
}

/** Texts may break the rules of their keys, to see the app refuse them, but every key must exist. */
function textsIn(given: unknown): Record<string, string> {
  const known = new Set<string>(allOperatorTexts().map(([key]) => key));
  const texts = Object.entries((given ?? {}) as Record<string, unknown>);
  // One bad entry refuses the whole set before anything is published.
  const wrong = texts.find(([key, text]) => !known.has(key) || typeof text !== 'string');
  if (wrong) throw new Refusal(400, 'INVALID_CONTROL', `"${wrong[0]}" is no text key, or its text is none.`);
  return Object.fromEntries(texts) as Record<string, string>;
}
