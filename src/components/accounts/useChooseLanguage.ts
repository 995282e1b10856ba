import { useState } from 'react';

import { markExplicitCmsLocaleSelection } from '@/api/content';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** The language of someone who is not signed in yet; the account that signs in next takes it over. */
export function useChooseLanguage() {
  const { locale, setLocale } = useContentConfig();
  const [wanted, setWanted] = useState<string | null>(null);
  // The first texts of a language can take a moment to come; what is fetched after them keeps nobody waiting.
  const pending = wanted === locale ? null : wanted;

  async function chooseLanguage(language: string) {
    if (pending) return;
    setWanted(language);
    // What is stored and fetched after the switch needs nobody to worry.
    markExplicitCmsLocaleSelection(language).catch(() => {});
    await setLocale(language).catch(() => {});
    setWanted((latest) => (latest === language ? null : latest));
  }

  return { language: locale, pending, chooseLanguage };
}
