import { createHash } from 'node:crypto';

import { canonicalJson } from '@/content/canonicalJson';
import { allOperatorTexts } from '@/content/operatorTexts';

/** A bundle as the service publishes it: the built-in English texts with some of them replaced. */
export function publishedBundle(locale: string, version: number, texts: Record<string, unknown> = {}) {
  const english = Object.fromEntries(allOperatorTexts().map(([key, { en }]) => [key, en]));
  const content: Record<string, unknown> = { ...english, ...texts };
  return { version, locale, content, checksum: checksumOf({ version, locale, content }) };
}

export const checksumOf = (value: unknown) => createHash('sha256').update(canonicalJson(value)).digest('hex');
