import type { ChatMessage, ChatMessagePage } from '@/api/chats';

/** What an open chat holds of its messages, oldest first. */
export type ChatHistory = {
  messages: readonly ChatMessage[];
  /** Leads to the page before the oldest message; null when there is none. */
  olderCursor: string | null;
  /** Older pages have been read, so the newest page no longer says where to read on. */
  readBack: boolean;
};

export const EMPTY_HISTORY: ChatHistory = { messages: [], olderCursor: null, readBack: false };

export function withNewestPage(history: ChatHistory, page: ChatMessagePage): ChatHistory {
  const incoming = page.messages ?? [];
  const messages = merge(history.messages, incoming);
  const held = new Set(history.messages.map(({ id }) => id));
  // After a long time away there is a gap between the page and what is held: it is read next.
  const leavesGap = incoming.length > 0 && !incoming.some(({ id }) => held.has(id));
  const olderCursor = !history.readBack || leavesGap ? page.nextCursor : history.olderCursor;
  return messages === history.messages && olderCursor === history.olderCursor
    ? history
    : { ...history, messages, olderCursor };
}

export const withOlderPage = (history: ChatHistory, page: ChatMessagePage): ChatHistory => ({
  messages: merge(history.messages, page.messages ?? []),
  olderCursor: page.nextCursor,
  readBack: true,
});

export const withSentMessage = (history: ChatHistory, message: ChatMessage | undefined): ChatHistory =>
  message ? { ...history, messages: merge(history.messages, [message]) } : history;

/** The newest state of each message, in order of time. Nothing new gives the same list, and nothing is drawn anew. */
function merge(held: readonly ChatMessage[], incoming: readonly ChatMessage[]): readonly ChatMessage[] {
  const byId = new Map(held.map((message) => [message.id, message]));
  const news = incoming.filter((message) => JSON.stringify(byId.get(message.id)) !== JSON.stringify(message));
  if (news.length === 0) return held;
  for (const message of news) byId.set(message.id, message);
  return [...byId.values()].sort((one, other) => timeOf(one) - timeOf(other));
}

const timeOf = ({ createdAt }: ChatMessage) => Date.parse(createdAt) || 0;
