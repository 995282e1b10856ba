import {
  getChatConversation,
  getChatMessages,
  markChatRead,
  openTransactionChat,
  type ChatMessage,
  type ConversationType,
} from '@/api/chats';
import { isRefusal } from '@/api/core/client';
import { useReadMark } from '@/hooks/useReadMark';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';

const MESSAGES_EVERY_MS = 2_200;
const CONVERSATION_EVERY_MS = 3_000;

/** A chat that stays current while its screen is in view. */
export function useSecureChat(type: ConversationType, conversationId: string) {
  const userId = useAuth().currentUser?.id;
  const enabled = conversationId !== '';
  const queryKey = ['chat', userId, type, conversationId];
  const messagesKey = [...queryKey, 'messages'];

  /** A new transaction has no chat before one of its parties looks for it. */
  async function opened<T>(read: () => Promise<T>): Promise<T> {
    try {
      return await read();
    } catch (error) {
      const missing = isRefusal(error) && error.status === 404;
      if (type !== 'transaction_chat' || !missing) throw error;
      await openTransactionChat(conversationId);
      return read();
    }
  }

  const {
    data: conversation,
    error: conversationError,
    reload,
  } = useScreenQuery({
    queryKey,
    queryFn: () => opened(() => getChatConversation(type, conversationId)),
    enabled,
    pollMs: CONVERSATION_EVERY_MS,
  });
  const {
    data: newestPage,
    rows,
    error: messagesError,
    setData,
    hasMore,
    loadingMore,
    showMore,
  } = useScreenPages(
    {
      queryKey: messagesKey,
      queryFn: () => opened(() => getChatMessages({ type, conversationId })),
      enabled,
      pollMs: MESSAGES_EVERY_MS,
    },
    {
      ask: (before: string) => getChatMessages({ type, conversationId, before }),
      next: ({ nextCursor }) => nextCursor,
      rows: ({ messages }) => [...messages].reverse(),
    },
  );

  // One's own answer may stand above a message that arrived while it was written.
  const newest = rows.find(({ senderId }) => senderId !== userId);
  useReadMark(messagesKey, newest?.id, () => markChatRead(type, conversationId));

  /** Shows at once what the service has just taken. */
  function add(message: ChatMessage) {
    setData(({ messages, nextCursor } = { messages: [], nextCursor: null }) => ({
      messages: [...messages.filter(({ id }) => id !== message.id), message],
      nextCursor,
    }));
  }

  return {
    conversation,
    conversationError,
    reload,
    /** Newest first; undefined until they are known. */
    messages: newestPage && rows,
    /** Why the chat may be out of date. */
    trouble: messagesError ?? conversationError,
    older: hasMore ? { loading: loadingMore, load: showMore } : null,
    add,
  };
}
