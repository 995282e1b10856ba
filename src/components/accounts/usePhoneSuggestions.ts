import { useEffect, useState } from 'react';

import { getLoginPhoneSuggestions, mayHaveSuggestions, type PhoneSuggestion } from '@/api/accounts';

const PAUSE_MS = 300;
/** The same list each time, so that the screen is not drawn once more for each digit. */
const NONE: readonly PhoneSuggestion[] = [];

/** Accounts whose number the typed one may be, asked for when the person pauses. */
export function usePhoneSuggestions(text: string) {
  const [suggestions, setSuggestions] = useState(NONE);

  useEffect(() => {
    let wanted = true;
    // Those of the text before stay until the answer is there, so that nothing jumps under the finger.
    const timer = setTimeout(
      async () => {
        // Without an answer the person types on and presses the button.
        const found = await getLoginPhoneSuggestions(text).catch(() => []);
        if (wanted) setSuggestions(found.length > 0 ? found : NONE);
      },
      mayHaveSuggestions(text) ? PAUSE_MS : 0,
    );
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [text]);

  return { suggestions, forgetSuggestions: () => setSuggestions(NONE) };
}
