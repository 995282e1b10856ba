/*
 * Turns one support message into a chat bubble. The text passes through `useTranslation`, which
 * yields the words to show and a toggle, and the attachment is drawn below with the `audio` state
 * that the caller shares between the bubbles. A voice message is the exception: it has neither
 * text nor toggle.
 */
import type { SupportCaseMessage } from '@/api/support';
import MessageAttachment from '@/components/conversation/MessageAttachment';
import MessageBubble from '@/components/conversation/MessageBubble';
import type { useActiveAudio } from '@/components/conversation/useActiveAudio';
import { writtenTime } from '@/content/written';

import TranslationToggle from './TranslationToggle';
import { useTranslation } from './useTranslation';

type SupportBubbleProps = {
  message: SupportCaseMessage;
  own: boolean;
  /** In which the reader wants to read. */
  language: string;
  audio: ReturnType<typeof useActiveAudio>;
};

const FAILURE = { title: 'lit.b1af1ecebf', message: 'lit.5254ebd203' } as const;

export default function SupportBubble({ message, own, language, audio }: SupportBubbleProps) {
  const { senderName, senderRole, translations, sourceLanguage, createdAt } = message;
  const { shown, toggle } = useTranslation({ text: message.message, translations, sourceLanguage }, language);
  // A voice message sent without words still carries a filler text from `bodyOf` in
  // `SupportConversation`, so the text is blanked here and the attachment speaks for itself.
  const spoken = message.attachmentType === 'audio';
  return (
    <MessageBubble
      side={own ? 'own' : 'other'}
      sender={`${senderName} • ${senderRole}`}
      text={spoken ? '' : shown}
      time={writtenTime(createdAt)}
    >
      <TranslationToggle toggle={spoken ? null : toggle} />
      <MessageAttachment message={message} voiceOf={senderRole} audio={audio} failure={FAILURE} />
    </MessageBubble>
  );
}
