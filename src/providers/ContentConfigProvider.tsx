import { createContext, useContext, useEffect, useState, useSyncExternalStore, type ReactNode } from 'react';

import { cmsText, type CmsVariables } from '@/content/cmsBundle';
import type { ContentConfig } from '@/content/contentConfig';
import type { CopyLanguage } from '@/content/localizedCopy';
import type { OperatorTextKey } from '@/content/operatorTexts';
import { readAloudIn } from '@/platform/screenReader';

import { ContentSession } from './contentSession';

type ContentConfigContextValue = {
  /** The operators' texts and switches that belong to a screen, by its area. */
  content: ContentConfig;
  bundleVersion: number;
  /** False for a moment at the start, while the language of the last run is not known yet. */
  restored: boolean;
  locale: CopyLanguage;
  setLocale(locale: string): Promise<void>;
  refreshContent(): Promise<void>;
  /** The operators' text of a key. The fallback is for a key that this version of the app does not know. */
  t(key: OperatorTextKey, variables?: CmsVariables, fallback?: string): string;
};

const ContentConfigContext = createContext<ContentConfigContextValue | null>(null);

export function ContentConfigProvider({ children }: { children: ReactNode }) {
  const [session] = useState(() => new ContentSession());
  const { locale, bundle, content, restored } = useSyncExternalStore(
    session.subscribe,
    session.snapshot,
    session.snapshot,
  );
  useEffect(() => session.start(), [session]);
  useEffect(() => readAloudIn(locale), [locale]);

  const { setLocale, refreshContent } = session;
  const value: ContentConfigContextValue = {
    content,
    bundleVersion: bundle.version,
    restored,
    locale,
    setLocale,
    refreshContent,
    t: (key, variables, fallback) => cmsText(bundle, key, variables, fallback),
  };
  return <ContentConfigContext value={value}>{children}</ContentConfigContext>;
}

export function useContentConfig(): ContentConfigContextValue {
  const value = useContext(ContentConfigContext);
  if (!value) throw new Error('useContentConfigContext must be used inside ContentConfigProvider.');
  return value;
}

/** Called by a component that shows `localizedCopy` texts, so that it renders again in a new language. */
export function useLocalizedCopyRevision(): CopyLanguage {
  return useContentConfig().locale;
}
