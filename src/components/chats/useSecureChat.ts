import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

import {
  getChatMessages,
  listenChatConversation,
  listenChatMessages,
  markChatRead,
  type ChatConversation,
  type ChatMessage,
  type ChatMessagePage,
  type ConversationType,
} from '@/api/chats';
import { isInactivityExpired } from '@/api/client';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useAuth } from '@/providers/AuthProvider';
import { EMPTY_HISTORY, withNewestPage, withOlderPage, withSentMessage } from '@/rules/chatHistory';

/** A chat that stays current while its screen is in view. */
export function useSecureChat(type: ConversationType, conversationId: string) {
  const userId = useAuth().currentUser?.id;
  const [conversation, setConversation] = useState<ChatConversation>();
  const [history, setHistory] = useState(EMPTY_HISTORY);
  const [messagesKnown, setMessagesKnown] = useState(false);
  const [conversationError, setConversationError] = useState<unknown>(null);
  const [messagesError, setMessagesError] = useState<unknown>(null);
  const [attempt, setAttempt] = useState(0);
  const markedRead = useRef('');
  const { busy, run } = useAction();

  const markRead = useCallback(
    async ({ messages }: ChatMessagePage) => {
      const newest = messages?.at(-1);
      if (!newest || newest.senderId === userId || newest.id === markedRead.current) return;
      markedRead.current = newest.id;
      try {
        await markChatRead(type, conversationId);
      } catch {
        // The next page tries again.
        markedRead.current = '';
      }
    },
    [type, conversationId, userId],
  );

  useFocusEffect(
    useCallback(() => {
      if (!conversationId) return;
      // The lock asks for the PIN by itself, and the chat goes on after it.
      const unlessLocked = (tell: (error: unknown) => void) => (error: unknown) =>
        isInactivityExpired(error) ? undefined : tell(error);

      const stopConversation = listenChatConversation(
        type,
        conversationId,
        (answer) => {
          setConversation(answer);
          setConversationError(null);
        },
        unlessLocked(setConversationError),
      );
      const stopMessages = listenChatMessages(
        type,
        conversationId,
        (page) => {
          setHistory((held) => withNewestPage(held, page));
          setMessagesKnown(true);
          setMessagesError(null);
          void markRead(page);
        },
        unlessLocked(setMessagesError),
      );
      return () => {
        stopConversation();
        stopMessages();
      };
      // eslint-disable-next-line react-hooks/exhaustive-deps -- another attempt asks anew
    }, [type, conversationId, markRead, attempt]),
  );

  const { olderCursor } = history;

  const loadOlder = () =>
    run(
      'older',
      async () => {
        const page = await getChatMessages({ type, conversationId, before: olderCursor });
        setHistory((held) => withOlderPage(held, page));
      },
      tellFailure('chat.title', 'chat.olderFailed'),
    );

  return {
    conversation,
    messages: history.messages,
    messagesKnown,
    conversationError,
    messagesError,
    older: olderCursor ? { loading: busy === 'older', load: loadOlder } : null,
    add: (message: ChatMessage) => setHistory((held) => withSentMessage(held, message)),
    retry() {
      setConversationError(null);
      setAttempt((count) => count + 1);
    },
  };
}
