/*
 * Puts a whole chat on the screen: the subject on top, the messages, a way to an order and the
 * composer in the footer. useSecureChat supplies the conversation and messages and keeps them
 * fresh; post sends through the API and hands the reply back to that hook, so the new message
 * shows without waiting for the next poll. The same audio state goes to the bubbles and the
 * composer's recording callback.
 */
import { useRef } from 'react';
import { Text, View, type FlatList } from 'react-native';

import {
  sendChatMediaMessage,
  sendChatMessage,
  type ChatConversation,
  type ChatMessage,
  type ConversationType,
} from '@/api/chats';
import { uploadChatAttachment } from '@/api/core/attachments';
import AppButton from '@/components/AppButton';
import ConversationComposer from '@/components/conversation/ConversationComposer';
import MessageList from '@/components/conversation/MessageList';
import { useActiveAudio } from '@/components/conversation/useActiveAudio';
import type { OutgoingMessage } from '@/components/conversation/usePosts';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import { messageOf } from '@/hooks/useAction';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { useRoomBesideKeyboard } from '@/hooks/useRoomBesideKeyboard';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import ChatBubble from './ChatBubble';
import ChatSubject from './ChatSubject';
import ContinueWithOrder from './ContinueWithOrder';
import { useSecureChat } from './useSecureChat';

type SecureChatProps = { type: ConversationType; conversationId: string };

/**
 * One handler for each kind of outgoing message, made once for the module since none depends on
 * the chat.
 */
const FAILURES = {
  text: tellFailure('lit.f1a4e084d6', 'deep.7b9d52092277'),
  image: tellFailure('chat.imageNotSent', 'chat.imageKept'),
  audio: tellFailure('chat.voiceNotSent', 'manual.recordingKept'),
  document: tellFailure('lit.f1a4e084d6', 'deep.7b9d52092277'),
};

/** Where a buyer and a seller talk, before a transaction and during one. */
export default function SecureChatScreen({ type, conversationId }: SecureChatProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Without a signed-in user this is an empty string, which is then compared with senderId to tell
  // own messages from others.
  const userId = useAuth().currentUser?.id ?? '';
  const chat = useSecureChat(type, conversationId);
  const audio = useActiveAudio();
  const list = useRef<FlatList<ChatMessage>>(null);
  const { conversation } = chat;

  const isEnquiry = type === 'product_enquiry';
  const ofService = !isEnquiry && conversation?.transactionType === 'service';
  // The screen's type is known before the conversation is, so an enquiry already has a title while
  // it loads. That title changes once the viewer turns out to be the seller.
  const header = {
    title:
      isEnquiry && conversation?.viewerRole !== 'seller'
        ? t('shops.product.contactSeller')
        : titleOf(conversation, ofService),
    fallbackHref: isEnquiry ? ('/shops' as const) : ('/activity' as const),
  };

  // Hooks have to stay above this return, as it is left behind once the conversation arrives. An
  // empty conversationId starts no query in useSecureChat, so loading is false then: no answer is
  // on its way.
  if (!conversation) {
    const missing = t('uiCopy.chatHaijapatikanaK76455e');
    return (
      <Screen header={header} scroll={false}>
        <LoadState
          loading={conversationId !== ''}
          error={chat.conversationError}
          reload={chat.reload}
          skeleton={<Spinner large style={styles.waiting} />}
          failedTitle={missing}
        >
          <EmptyList icon="💬" title={missing} message={t('uiCopy.mazungumzoHayajapatikanaKedf8ab')} />
        </LoadState>
      </Screen>
    );
  }

  async function post(message: OutgoingMessage) {
    const { body, idempotencyKey } = message;
    // The key comes with the message and is not made here, so posting the same message again
    // carries the same key and lets the service recognise the repetition.
    const target = { type, conversationId, idempotencyKey };
    // Text goes by its own call. For the rest, the file has been uploaded already and its storage
    // path is sent; any kind but audio is sent as an image, and a duration goes with audio alone.
    const reply =
      message.kind === 'text'
        ? await sendChatMessage({ ...target, body })
        : await sendChatMediaMessage({
            ...target,
            body,
            attachmentType: message.kind === 'audio' ? 'audio' : 'image',
            attachmentStoragePath: message.file.storagePath,
            attachmentName: message.file.fileName,
            audioDuration: message.kind === 'audio' ? message.durationMillis : undefined,
          });
    // Adding replaces a message with the same id, so one that a poll has already brought does not
    // appear twice. A failed send throws before this line and leaves the list as it was.
    chat.add(reply.message);
    // Messages are ordered newest first, so the sent one belongs at offset 0.
    list.current?.scrollToOffset({ offset: 0, animated: true });
    // The message has been sent by now; the reminder is returned as a function for the caller to
    // run and does not hold anything back.
    if (reply.safetyWarning) {
      return () => showAlert(localizedCopy('chat.safetyReminder'), t('chat.safety.notice'));
    }
  }

  // The service's own explanation is used unless the status is read_only. An empty or missing one
  // falls through || to the general text.
  const closedMessage =
    (conversation.status !== 'read_only' && conversation.serviceUnavailableMessage) ||
    t('chat.closed.message');

  // Starting a recording clears the active audio. A failed poll puts a line above the messages and
  // leaves those already loaded in place. sendingEnabled decides both whether the composer is
  // closed and whether an empty chat invites the viewer to write.
  return (
    <Screen
      header={header}
      scroll={false}
      footer={
        <ConversationComposer
          keyPrefix="chat"
          conversationId={conversationId}
          post={post}
          upload={({ kind, ...file }) =>
            uploadChatAttachment({
              ...file,
              conversationType: type,
              conversationId,
              uploaderId: userId,
              type: kind === 'audio' ? 'audio' : 'image',
            })
          }
          failures={FAILURES}
          helperText={t('chat.safety.notice')}
          onRecordingStateChange={(state) => state === 'recording' && audio.onChangeActiveAudio(null)}
          closed={
            conversation.sendingEnabled
              ? null
              : { title: t('uiCopy.chatNiYaKusomaTuK1852ab'), message: closedMessage }
          }
        />
      }
    >
      {chat.trouble ? (
        <Text accessibilityRole="alert" style={styles.trouble}>
          {messageOf(chat.trouble) || localizedCopy('chat.messagesFailed')}
        </Text>
      ) : null}
      <MessageList
        ref={list}
        messages={chat.messages}
        renderItem={({ item }) => (
          <ChatBubble message={item} own={item.senderId === userId} ofService={ofService} audio={audio} />
        )}
        top={<ChatSubject conversation={conversation} />}
        empty={
          <EmptyList
            icon="💬"
            title={t('uiCopy.hakunaUjumbeBadoK8edcd9')}
            message={
              conversation.sendingEnabled
                ? t('uiCopy.andikaUjumbeHapaChiniIliKuanzaMazungumzoKec5624')
                : undefined
            }
          />
        }
        bottom={isEnquiry ? <WayToDeal conversation={conversation} /> : null}
        older={chat.older}
      />
    </Screen>
  );
}

/** Leads from an enquiry to an order, or to the chat of the one that was paid for. */
function WayToDeal({ conversation }: { conversation: ChatConversation }) {
  const styles = useStyles();
  const typing = useKeyboardHeight() > 0;
  const roomy = useRoomBesideKeyboard();
  const { viewerRole, transactionId, listedPrice } = conversation;
  // The comparison with null covers undefined too but lets a price of 0 through: the buyer then
  // gets the order button without a price line.
  const order = viewerRole === 'buyer' && listedPrice != null;
  // A transaction opens the way for either role, an order for the buyer alone. Where both are
  // present, the transaction wins below.
  if (!viewerRole || !(transactionId || order)) return null;
  // Hiding by style keeps ContinueWithOrder mounted, so a lookup under way does not lose its busy
  // state when the keyboard opens.
  return (
    // Beside a small phone's keyboard, the message that is being answered has the room.
    <View style={[styles.deal, typing && !roomy && styles.hidden]}>
      {transactionId ? (
        <AppButton
          title={localizedCopy('lit.328e738682')}
          onPress={() => instantPush({ pathname: '/chat/transaction', params: { transactionId } })}
        />
      ) : (
        <ContinueWithOrder conversation={conversation} />
      )}
    </View>
  );
}

/**
 * The title names the other side: a seller reads about the buyer and a buyer about the seller. An
 * unknown role or a conversation that is still loading gets the general history title.
 */
function titleOf(conversation: ChatConversation | undefined, ofService: boolean): string {
  switch (conversation?.viewerRole) {
    case 'seller':
      return localizedCopy(ofService ? 'lit.5edefdf2d5' : 'manual.chatBuyer');
    case 'buyer':
      return localizedCopy(ofService ? 'lit.2701e2e263' : 'manual.chatSeller');
    default:
      return localizedCopy('chat.history');
  }
}

/**
 * The spinner's minHeight keeps 120 points for it even where flexGrow finds no spare room.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  waiting: { flexGrow: 1, minHeight: 120 },
  trouble: {
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    textAlign: 'center',
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.warning,
    backgroundColor: colors.warningSoft,
  },
  deal: { paddingTop: spacing.md },
  hidden: { display: 'none' },
}));
