import { useSyncExternalStore } from 'react';

import { subscribable } from '@/platform/subscribable';

type TextDraft = {
  text: string;
  /** The text on its way to the service; empty when none is. */
  underWay: string;
  /** What was sent and not answered: the same words go out again under the same key. */
  unsent: { body: string; key: string } | null;
};

const EMPTY: TextDraft = { text: '', underWay: '', unsent: null };

const changes = subscribable();
const drafts = new Map<string, TextDraft>();

/** What a person writes in a conversation. It outlives the screen, which may be left while a message is on its way. */
export function useTextDraft(id: string): TextDraft {
  const read = () => textDraft(id);
  return useSyncExternalStore(changes.subscribe, read, read);
}

export const textDraft = (id: string): TextDraft => drafts.get(id) ?? EMPTY;

export function changeTextDraft(id: string, fields: Partial<TextDraft>) {
  drafts.set(id, { ...textDraft(id), ...fields });
  changes.notify();
}
