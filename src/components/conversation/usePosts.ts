import { useRef, useState } from 'react';

import type { FileToUpload, UploadedAttachment } from '@/api/core/attachments';
import { sendSurely } from '@/api/core/sendSurely';
import { uniqueKey } from '@/api/core/uniqueKey';
import { type FailureTeller, useAction } from '@/hooks/useAction';
import { useAuth } from '@/providers/AuthProvider';

import { changeTextDraft, textDraft, useTextDraft } from './textDrafts';
import type { VoiceNoteDraft } from './useVoiceNoteRecorder';

export type FileKind = 'image' | 'audio' | 'document';

/** What a conversation hands to its service. The body may be empty beside a file. */
export type OutgoingMessage = { body: string; idempotencyKey: string } & (
  | { kind: 'text' }
  | { kind: 'image' | 'document'; file: UploadedAttachment }
  | { kind: 'audio'; file: UploadedAttachment; durationMillis: number }
);

export type PostOptions = {
  /** Begins every idempotency key, such as "dispute" in "dispute_text_…". */
  keyPrefix: string;
  conversationId: string;
  /** What it returns, such as an alert, happens only while the person is still here. */
  post: (message: OutgoingMessage) => Promise<void | (() => void)>;
  upload: (file: FileToUpload & { kind: FileKind }) => Promise<UploadedAttachment>;
  /** Each tells why a message of its kind was not sent. */
  failures: Record<'text' | FileKind, FailureTeller>;
};

type FilePost = { uri: string; body: string; key: string; uploaded?: UploadedAttachment };

/**
 * Sends one message at a time. What was not sent goes out under the same key when it is sent again, and a file
 * that has arrived is not uploaded twice.
 */
export function usePosts({ keyPrefix, conversationId, post, upload, failures }: PostOptions) {
  const userId = useAuth().currentUser?.id || 'user';
  const { busy, run } = useAction();
  const draftId = [keyPrefix, conversationId, userId].join('/');
  const { text, underWay } = useTextDraft(draftId);
  const [progress, setProgress] = useState(0);
  const unsentFiles = useRef<Partial<Record<FileKind, FilePost>>>({});

  const newKey = (kind: string) => uniqueKey([keyPrefix, kind, conversationId, userId].join('_'));

  /** Without an answer it is asked once more: the key makes sure that one message comes of it. */
  const send = (message: OutgoingMessage) => {
    const attempt = async () => ({ next: await post(message) });
    return sendSurely(attempt);
  };

  function changeText(next: string) {
    // Who empties the field has seen the message arrive after all: the same word again is another message.
    changeTextDraft(draftId, { text: next, ...(!next.trim() && { unsent: null }) });
  }

  async function sendText() {
    const body = text.trim();
    if (!body) return;
    await run(
      'text',
      async () => {
        const { unsent } = textDraft(draftId);
        const key = unsent?.body === body ? unsent.key : newKey('text');
        changeTextDraft(draftId, { text: '', underWay: body });
        try {
          const { next } = await send({ kind: 'text', body, idempotencyKey: key });
          changeTextDraft(draftId, { underWay: '', unsent: null });
          return next;
        } catch (error) {
          const { text: begun } = textDraft(draftId);
          const kept = begun ? `${body}\n${begun}` : body;
          changeTextDraft(draftId, { text: kept, underWay: '', unsent: { body, key } });
          throw error;
        }
      },
      failures.text,
    );
  }

  /** True when the message has arrived. */
  async function sendFile(
    kind: FileKind,
    file: FileToUpload,
    { body = '', durationMillis = 0 }: { body?: string; durationMillis?: number } = {},
  ): Promise<boolean> {
    let sent = false;
    const task = async () => {
      const known = unsentFiles.current[kind];
      const before = known?.uri === file.uri ? known : undefined;
      const key = before?.body === body ? before.key : newKey(kind);
      const record: FilePost = { uri: file.uri, body, key, uploaded: before?.uploaded };
      unsentFiles.current[kind] = record;

      setProgress(record.uploaded ? 100 : 0);
      const onProgress: FileToUpload['onProgress'] = ({ progress: done }) => setProgress(100 * done);
      record.uploaded ??= await upload({ ...file, kind, onProgress });

      const message = { body, file: record.uploaded, idempotencyKey: key };
      const { next } = await send(
        kind === 'audio' ? { ...message, kind, durationMillis } : { ...message, kind },
      );
      delete unsentFiles.current[kind];
      sent = true;
      return next;
    };
    await run(kind, task, failures[kind]);
    return sent;
  }

  async function sendVoiceNote({ durationMillis, ...file }: VoiceNoteDraft): Promise<void> {
    const sent = await sendFile('audio', file, { durationMillis });
    if (!sent) throw new Error('The voice note was not sent.');
  }

  return { busy, progress, text, underWay, changeText, sendText, sendFile, sendVoiceNote };
}
