import { operatorText, type OperatorTextKey } from './operatorTexts';

export const CMS_SCHEMA_VERSION = 2;

/** The operators' texts of one language, as they were published together. */
export type CmsBundle = {
  /** Rises with each publication; 0 is what the app was built with. */
  version: number;
  locale: string;
  /** Every key of the schema, or nothing at all for the built-in texts. */
  content: Readonly<Partial<Record<OperatorTextKey, string>>>;
  generatedAt: unknown;
  checksum: string;
};

export type CmsVariables = Readonly<Record<string, string | number | boolean | null | undefined>>;

const PLACEHOLDER = /\{\{\s*([a-z][a-z0-9]*)\s*\}\}/gi;
const UNSAFE_CONTROLS = /[\u0000-\u0008\u000b\u000c\u000e-\u001f\u007f-\u009f\u202a-\u202e\u2066-\u2069]/g;
const LONGEST_VALUE = 240;

export function getBuiltInCmsBundle(locale = 'sw'): CmsBundle {
  return { version: 0, locale, content: {}, generatedAt: null, checksum: '' };
}

/** The text to show for a key. Only a key that the schema lacks ever comes to the fallback. */
export function cmsText(
  bundle: CmsBundle,
  key: OperatorTextKey,
  variables: CmsVariables = {},
  fallback = '',
): string {
  const builtIn = operatorText(key);
  if (!builtIn) return fallback;
  const text = bundle.content[key] ?? builtIn[bundle.locale === 'sw' ? 'sw' : 'en'];
  if (!text.includes('{{')) return text;
  return text.replace(PLACEHOLDER, (_place, name: string) => {
    const value = builtIn.variables?.includes(name) ? variables[name] : null;
    return value == null ? '—' : safeValue(String(value));
  });
}

function safeValue(value: string) {
  return value.replace(UNSAFE_CONTROLS, '').replace(/[<>&]/g, '').slice(0, LONGEST_VALUE);
}
