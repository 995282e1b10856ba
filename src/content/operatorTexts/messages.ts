/*
 * Supplies the title and the empty state of the conversation list; texts for use inside a
 * conversation belong to the chat area.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * These keys have two parts, which is enough: "messages.empty" is cut to "messages" at its first
 * dot.
 */
export const texts = {
  'messages.empty': { limit: 120, sw: 'Hakuna mazungumzo bado.', en: 'No conversations yet.' },
  'messages.title': { limit: 40, sw: 'UJUMBE', en: 'MESSAGES' },
} satisfies OperatorTexts;
