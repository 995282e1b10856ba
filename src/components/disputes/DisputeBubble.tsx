/*
 * Draws one message of a dispute as a bubble, with its attachment inside. The message type and the
 * own flag decide the side. The result is memoized by shallow comparison, so a redraw is skipped
 * only while callers pass the same message and audio objects.
 */
import { memo } from 'react';

import type { DisputeMessage } from '@/api/disputes';
import MessageAttachment from '@/components/conversation/MessageAttachment';
import MessageBubble from '@/components/conversation/MessageBubble';
import type { useActiveAudio } from '@/components/conversation/useActiveAudio';
import { statusWords } from '@/components/transactions/StatePill';
import { writtenTime } from '@/content/written';

type DisputeBubbleProps = {
  message: DisputeMessage;
  own: boolean;
  audio: ReturnType<typeof useActiveAudio>;
  /** Shows the evidence alone. */
  wordless?: boolean;
};

const FAILURE = { title: 'lit.b1af1ecebf', message: 'lit.6e4bb6fd05' } as const;

function DisputeBubble({ message, own, audio, wordless = false }: DisputeBubbleProps) {
  const { senderName, senderRole, type, attachmentType, createdAt } = message;
  // The type outranks own: a decision stands on the system side even for the person who took it.
  // The text of an audio message is left out, as the recording speaks for itself.
  const ofHouse = type === 'system' || type === 'decision';
  return (
    <MessageBubble
      side={ofHouse ? 'system' : own ? 'own' : 'other'}
      sender={`${senderName} • ${statusWords(senderRole)}`}
      text={wordless || attachmentType === 'audio' ? '' : message.message}
      time={writtenTime(createdAt)}
    >
      <MessageAttachment message={message} voiceOf={senderRole} audio={audio} failure={FAILURE} />
    </MessageBubble>
  );
}

/** A case is polled all the time: only what has changed is drawn anew. */
export default memo(DisputeBubble);
