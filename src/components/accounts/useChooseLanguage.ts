import { useState } from 'react';

import { markExplicitCmsLocaleSelection } from '@/api/content';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** The language of someone who is not signed in yet; the account that signs in next takes it over. */
export function useChooseLanguage() {
  const { locale, setLocale } = useContentConfig();
  // The first texts of a language can take a moment to come; the choice shows at once.
  const [wanted, setWanted] = useState<string | null>(null);

  async function chooseLanguage(language: string) {
    setWanted(language);
    // What is stored and fetched after the switch needs nobody to worry.
    markExplicitCmsLocaleSelection(language).catch(() => {});
    await setLocale(language).catch(() => {});
    setWanted((latest) => (latest === language ? null : latest));
  }

  return { language: wanted ?? locale, chooseLanguage };
}
