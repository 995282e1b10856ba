import { createContext, useContext, useState, type ReactNode } from 'react';

import { cmsText, getBuiltInCmsBundle, type CmsVariables } from '@/content/cmsBundle';
import { DEFAULT_CONTENT_CONFIG, type ContentConfig } from '@/content/contentConfig';
import { setLocalizedCopyLocale, type CopyLanguage } from '@/content/localizedCopy';
import type { OperatorTextKey } from '@/content/operatorTexts';

type ContentConfigContextValue = {
  content: ContentConfig;
  bundleVersion: number;
  locale: CopyLanguage;
  setLocale(locale: string): Promise<void>;
  refreshContent(): Promise<void>;
  t(key: OperatorTextKey, variables?: CmsVariables, fallback?: string): string;
};

const ContentConfigContext = createContext<ContentConfigContextValue | null>(null);

export function ContentConfigProvider({ children }: { children: ReactNode }) {
  const [locale, showLocale] = useState<CopyLanguage>('sw');
  const bundle = getBuiltInCmsBundle(locale);

  async function setLocale(requested: string) {
    const next = requested === 'sw' || requested === 'fr' ? requested : 'en';
    setLocalizedCopyLocale(next);
    showLocale(next);
  }

  const value: ContentConfigContextValue = {
    content: DEFAULT_CONTENT_CONFIG,
    bundleVersion: bundle.version,
    locale,
    setLocale,
    refreshContent: async () => {},
    t: (key, variables, fallback) => cmsText(bundle, key, variables, fallback),
  };
  return <ContentConfigContext value={value}>{children}</ContentConfigContext>;
}

export function useContentConfig(): ContentConfigContextValue {
  const value = useContext(ContentConfigContext);
  if (!value) throw new Error('useContentConfigContext must be used inside ContentConfigProvider.');
  return value;
}

/** Called by a component that shows `localizedCopy` texts, so that it is drawn again in a new language. */
export function useLocalizedCopyRevision(): CopyLanguage {
  return useContentConfig().locale;
}
