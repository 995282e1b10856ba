/*
 * Supplies the languages a person can choose from and saves the choice. Rows from the service are
 * taken as unknown data, brought into one form and dropped if a code or name is lacking; when none
 * is left or the request fails, the built-in list steps in, so fetching does not reject. Saving
 * does reject, on a failed request as well as on an answer that is no content language.
 */
import { isCmsLocale } from '@/content/locales';
import { localizedCopy } from '@/content/localizedCopy';
import { isRecord } from '@/rules/records';

import { apiRequest } from './core/client';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';

/** The languages of the signed-out screens. */
export const PRELOGIN_LANGUAGE_OPTIONS = [
  { code: 'sw', shortLabel: 'SW', accessibilityLabel: 'Kiswahili' },
  { code: 'en', shortLabel: 'EN', accessibilityLabel: 'English' },
  { code: 'fr', shortLabel: 'FR', accessibilityLabel: 'Français' },
] as const;

export type LanguageOption = {
  code: string;
  name: string;
  nativeName: string;
  cmsSupported: boolean;
  /**
   * Separate from cmsSupported: French in the built-in list is supported but cannot be chosen yet.
   */
  selectable: boolean;
  status: 'ready' | 'translating' | 'planned';
  /** How much of the texts is translated, 0 to 100. */
  coverage: number;
};

export const isPreloginLanguageCode = (value: string) =>
  PRELOGIN_LANGUAGE_OPTIONS.some(({ code }) => code === value);

/** The languages offered in a country; the built-in list when the service offers none. */
export async function fetchLanguageOptions(country?: string): Promise<LanguageOption[]> {
  try {
    // A missing or empty country counts as TZ, and "ke" is asked for as KE. The encoding keeps
    // characters such as & from changing the query.
    const code = encodeURIComponent((country || 'TZ').toUpperCase());
    const { options } = await apiRequest(`/v1/settings/cms-content/languages?country=${code}`);
    const offered = Array.isArray(options) ? options.filter(isRecord).map(toLanguageOption) : [];
    // Members that were no text have become empty strings by now, so this one test drops both
    // missing and malformed names.
    const named = offered.filter(({ code, name, nativeName }) => code && name && nativeName);
    return named.length > 0 ? named : builtInLanguages();
  } catch {
    return builtInLanguages();
  }
}

/** The content language that this choice stands for, if it can be chosen. */
export function selectableCmsLocale({ code, selectable }: LanguageOption): string | null {
  // Both conditions are needed, since the service may mark a language as selectable that
  // isCmsLocale does not know.
  return selectable && isCmsLocale(code) ? code : null;
}

/** Saves the language with the account of the signed-in person. */
export async function updatePreferredLanguage(
  preferredLanguage: string,
): Promise<{ preferredLanguage: string }> {
  const reply = await sendSurely(() => send('PATCH', '/accounts/me/preferences', { preferredLanguage }));
  // The answer is checked and returned, not the language sent, so the caller learns what the
  // service says it has saved.
  if (!isCmsLocale(reply.preferredLanguage)) throw new Error(localizedCopy('deep.75e376a1748c'));
  return { preferredLanguage: reply.preferredLanguage };
}

function builtInLanguages(): LanguageOption[] {
  const ready = { cmsSupported: true, selectable: true, status: 'ready', coverage: 100 } as const;
  return [
    { code: 'sw', name: 'Swahili', nativeName: 'Kiswahili', ...ready },
    { code: 'en', name: 'English', nativeName: 'English', ...ready },
    {
      code: 'fr',
      name: 'French',
      nativeName: 'Français',
      cmsSupported: true,
      selectable: false,
      status: 'translating',
      coverage: 0,
    },
  ];
}

/**
 * Never throws on odd values: flags count only when exactly true, and an unknown status becomes
 * "planned", the most cautious one.
 */
function toLanguageOption(row: Record<string, unknown>): LanguageOption {
  const text = (value: unknown) => (typeof value === 'string' ? value.trim() : '');
  // NaN would pass through the min and max below, hence the finite test. A coverage of 130 ends as
  // 100, -5 as 0, and the text "80" as 0.
  const coverage = typeof row.coverage === 'number' && Number.isFinite(row.coverage) ? row.coverage : 0;
  return {
    code: text(row.code),
    name: text(row.name),
    nativeName: text(row.nativeName),
    cmsSupported: row.cmsSupported === true,
    selectable: row.selectable === true,
    status: row.status === 'ready' || row.status === 'translating' ? row.status : 'planned',
    coverage: Math.min(100, Math.max(0, coverage)),
  };
}
