import { markExplicitCmsLocaleSelection } from '@/api/content';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** Switches the language of someone who is not signed in yet; the account that signs in next takes it over. */
export function useChooseLanguage() {
  const { setLocale } = useContentConfig();
  return (locale: string) => {
    // The app speaks it at once. What is stored and fetched after that needs nobody to wait or to worry.
    markExplicitCmsLocaleSelection(locale).catch(() => {});
    setLocale(locale).catch(() => {});
  };
}
