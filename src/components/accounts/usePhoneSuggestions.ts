import { useEffect, useState } from 'react';

import { getLoginPhoneSuggestions, type PhoneSuggestion } from '@/api/accounts';

const PAUSE_MS = 300;

/** Accounts whose number the typed one may be, asked for when the person pauses. */
export function usePhoneSuggestions(text: string): readonly PhoneSuggestion[] {
  const [answer, setAnswer] = useState<{ text: string; suggestions: PhoneSuggestion[] }>();

  useEffect(() => {
    let wanted = true;
    const timer = setTimeout(async () => {
      // Without an answer the person types on and presses the button.
      const suggestions = await getLoginPhoneSuggestions(text).catch(() => []);
      if (wanted) setAnswer({ text, suggestions });
    }, PAUSE_MS);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [text]);

  return answer?.text === text ? answer.suggestions : [];
}
