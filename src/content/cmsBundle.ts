import { nativeSha256 } from '@/platform/nativeSha256';
import { isRecord } from '@/rules/records';
import { sha256Hex } from '@/rules/sha256';

import { canonicalJson } from './canonicalJson';
import { holdSigns } from './heldSigns';
import { allOperatorTexts, operatorText, type OperatorTextKey } from './operatorTexts';
import { CONTROL_CHARACTER, PLACEHOLDER, validText } from './publishedText';

/** The operators' texts of one language, as they were published together. */
export type CmsBundle = {
  /** Rises with each publication; 0 stands for the texts that the app was built with. */
  version: number;
  locale: string;
  /** A text for every key, or none at all in the built-in bundle. */
  content: CmsContent;
  generatedAt: unknown;
  checksum: string;
};

export type CmsContent = Readonly<Partial<Record<OperatorTextKey, string>>>;
export type CmsVariables = Readonly<Record<string, string | number | boolean | null | undefined>>;

const LONGEST_VALUE = 240;

export function getBuiltInCmsBundle(locale = 'sw'): CmsBundle {
  return { version: 0, locale, content: {}, generatedAt: null, checksum: '' };
}

/** Whether these texts only stand in for those of their language: none are built in but Swahili and English. */
export const isStandIn = ({ version, locale }: CmsBundle) =>
  version === 0 && locale !== 'sw' && locale !== 'en';

/** The text to show for a key. The fallback is for a key that the app does not know. */
export function cmsText(
  bundle: CmsBundle,
  key: OperatorTextKey,
  variables: CmsVariables = {},
  fallback = '',
): string {
  const published = bundle.content[key];
  if (published && !published.includes('{{')) return holdSigns(published);

  const builtIn = operatorText(key);
  if (!builtIn) return fallback;
  const text = holdSigns(published || builtIn[bundle.locale === 'sw' ? 'sw' : 'en']);
  return text.replace(PLACEHOLDER, (_place, name: string) => {
    const value = builtIn.variables?.includes(name) ? variables[name] : null;
    return value == null ? '—' : safeValue(String(value));
  });
}

/** Names and titles that people typed may neither carry markup into a text nor swell it. */
function safeValue(value: string) {
  return value.replace(CONTROL_CHARACTER, '').replace(/[<>&]/g, '').slice(0, LONGEST_VALUE);
}

/** Takes a bundle from the line only whole: one text that breaks its key's rules refuses them all. */
export async function validateBundle(candidate: unknown, locale: string): Promise<CmsBundle> {
  const published = identified(candidate, locale);
  const content: Record<string, string> = {};
  for (const [key, rules] of allOperatorTexts()) content[key] = validText(key, rules, published.content[key]);
  return sealed({ ...published, content });
}

/**
 * Reads a bundle that this app has taken and stored itself. Its texts have been checked, so the checksum alone
 * tells whether they are still what they were.
 */
export function unsealBundle(stored: unknown, locale: string): Promise<CmsBundle> {
  return sealed(identified(stored, locale));
}

type Published = Omit<CmsBundle, 'content'> & { content: Record<string, unknown> };

function identified(candidate: unknown, locale: string): Published {
  if (!isRecord(candidate)) throw new Error('CMS bundle is not an object.');
  const version = typeof candidate.version === 'string' ? Number(candidate.version) : candidate.version;
  if (!Number.isSafeInteger(version) || (version as number) < 0 || candidate.locale !== locale) {
    throw new Error('CMS bundle identity is invalid.');
  }
  if (!isRecord(candidate.content)) throw new Error('CMS bundle content is invalid.');
  return {
    version: version as number,
    locale,
    content: candidate.content,
    generatedAt: candidate.generatedAt ?? null,
    checksum: String(candidate.checksum),
  };
}

async function sealed(bundle: Published): Promise<CmsBundle> {
  const { version, locale, content, checksum } = bundle;
  const hashed = canonicalJson({ version, locale, content });
  const actual = (await nativeSha256(hashed)) ?? sha256Hex(new TextEncoder().encode(hashed));
  if (actual !== checksum) throw new Error('CMS bundle checksum mismatch.');
  return bundle as CmsBundle;
}
