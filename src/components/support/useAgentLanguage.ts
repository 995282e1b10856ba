import { useScreenQuery } from '@/hooks/useScreenQuery';
import { keyValueStore } from '@/platform/keyValueStore';
import { useContentConfig } from '@/providers/ContentConfigProvider';

type AgentLanguage = 'sw' | 'en';

export const AGENT_LANGUAGES: readonly { value: AgentLanguage; label: string }[] = [
  { value: 'sw', label: 'SW' },
  { value: 'en', label: 'EN' },
];

const KEY = '@vumaro/support-agent-language-v1';

/** The language in which a support agent reads what people wrote; the device keeps the choice. */
export function useAgentLanguage() {
  const { locale } = useContentConfig();
  const { data, setData } = useScreenQuery({
    queryKey: ['supportAgentLanguage'],
    queryFn: readAgentLanguage,
    forEverybody: true,
  });
  const language: AgentLanguage = data ?? (locale === 'en' ? 'en' : 'sw');
  return {
    language,
    choose(next: AgentLanguage) {
      setData(next);
      // Without it, the choice lasts until the app is closed.
      keyValueStore.set(KEY, next).catch(() => {});
    },
  };
}

async function readAgentLanguage(): Promise<AgentLanguage | null> {
  const stored = (await keyValueStore.get(KEY).catch(() => null))?.toLowerCase();
  return stored === 'sw' || stored === 'en' ? stored : null;
}
