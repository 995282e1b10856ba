/*
 * Shows a translation where there is one that differs from the text, and offers no toggle
 * otherwise.
 */
import { useState } from 'react';

type Written = { text: string; translations?: Record<string, string>; sourceLanguage?: string };

/** A message in the reader's language, and the switch between that and what was written. */
export function useTranslation({ text, translations, sourceLanguage }: Written, language: string) {
  const [untranslatedFor, setUntranslatedFor] = useState<string | null>(null);
  const translation = translations?.[language]?.trim();
  if (!translation || translation === text) return { shown: text, toggle: null };
  // Holding the language instead of a flag ends the choice with it: after a press under "en", a
  // change to "sw" shows the translation.
  const untranslated = untranslatedFor === language;
  return {
    shown: untranslated ? text : translation,
    toggle: {
      from: (sourceLanguage || '•').toUpperCase(),
      to: language.toUpperCase(),
      press: () => setUntranslatedFor(untranslated ? null : language),
    },
  };
}
