import { useState } from 'react';

import { getLoginPhoneSuggestions, mayHaveSuggestions, type PhoneSuggestion } from '@/api/accounts';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useSettled } from '@/hooks/useSettled';

const NONE: readonly PhoneSuggestion[] = [];

/** Accounts whose number the typed one may be, asked for when the person pauses. */
export function usePhoneSuggestions(text: string) {
  const settled = useSettled(text);
  const [forgottenFor, forgetFor] = useState<string | null>(null);
  // Those of the text before stay until the answer is there, so that nothing jumps under the finger. Without an
  // answer the person types on and presses the button.
  const { data = NONE } = useScreenQuery({
    queryKey: ['phone suggestions', { text: settled }],
    queryFn: () => getLoginPhoneSuggestions(settled),
    enabled: mayHaveSuggestions(settled),
    onReturn: 'stay',
  });
  const wanted = mayHaveSuggestions(text) && text !== forgottenFor;
  return { suggestions: wanted ? data : NONE, forgetSuggestions: () => forgetFor(text) };
}
