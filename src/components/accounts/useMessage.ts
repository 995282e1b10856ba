import { useState } from 'react';

import { getLocalizedCopyLanguage } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

/** What the last press led to. It goes with a change of the language, as nobody can say it again. */
export function useMessage(): [message: string, say: (message: string) => void] {
  const locale = useLocalizedCopyRevision();
  const [said, setSaid] = useState({ message: '', locale });
  const say = (message: string) => setSaid({ message, locale: getLocalizedCopyLanguage() });
  return [said.locale === locale ? said.message : '', say];
}
