/*
 * Renders one message of a chat: who wrote it and in which role, the text, the time, an attachment
 * and any notices. The parent decides whether the message is the viewer's own and hands down the
 * audio state shared by the bubbles.
 */
import { memo } from 'react';
import { Text } from 'react-native';

import type { ChatMessage } from '@/api/chats';
import MessageAttachment from '@/components/conversation/MessageAttachment';
import MessageBubble from '@/components/conversation/MessageBubble';
import type { useActiveAudio } from '@/components/conversation/useActiveAudio';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenTime } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type ChatBubbleProps = {
  message: ChatMessage;
  own: boolean;
  /** The seller provides a service. */
  ofService: boolean;
  /**
   * Compared by identity in memo, like the other props: a new object here renders the bubble again
   * even if the message is the same.
   */
  audio: ReturnType<typeof useActiveAudio>;
};

/**
 * Kept outside the component so that MessageAttachment gets the same object at each render.
 */
const FAILURE = { title: 'chat.mediaFailed', message: 'chat.imageNotOpened' } as const;

function ChatBubble({ message, own, ofService, audio }: ChatBubbleProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { senderName, senderRole, body, attachmentType, createdAt, read } = message;

  // A role other than buyer or seller gets a label of its own, and ofService matters for the
  // seller alone.
  const role =
    senderRole === 'buyer'
      ? t('uiCopy.mtejaK912dda')
      : senderRole === 'seller'
        ? t(ofService ? 'uiCopy.mtoaHudumaK433051' : 'uiCopy.muuzajiK1ca09f')
        : localizedCopy('lit.4e7afebcfb');
  // Carries its own leading space because it is appended straight to the time; on messages of
  // others it is empty.
  const state = own ? ` ${localizedCopy(read ? 'chat.read' : 'chat.sent')}` : '';

  // The body of a voice message is withheld from the bubble, whatever it contains. The notices
  // below it do not exclude each other.
  return (
    <MessageBubble
      side={own ? 'own' : 'other'}
      sender={`${own ? t('uiCopy.weweK3151a0') : senderName} • ${role}`}
      text={attachmentType === 'audio' ? '' : body}
      time={writtenTime(createdAt) + state}
    >
      <MessageAttachment message={message} voiceOf="user" audio={audio} failure={FAILURE} />
      {message.attachmentUnavailable ? (
        <Text style={styles.missing}>{t('uiCopy.mediaHiiHaipatikaniKwaSasaFunguaChatK2ff63a')}</Text>
      ) : null}
      {message.safetyWarning ? <Text style={styles.warning}>{t('chat.safety.notice')}</Text> : null}
    </MessageBubble>
  );
}

/** A long chat is polled all the time: only what has changed renders again. */
export default memo(ChatBubble);

const useStyles = themedStyles(({ colors, typography }) => ({
  missing: { fontSize: typography.fontSize.xs, fontStyle: 'italic', color: colors.textMuted },
  warning: {
    fontSize: typography.fontSize.caption,
    lineHeight: typography.lineHeight.caption,
    color: colors.danger,
  },
}));
