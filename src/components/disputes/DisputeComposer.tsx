/*
 * Sends words and files into a dispute, for the parties and the staff alike. The role picks one of
 * two sets of limits, file types and captions, which configure a shared ConversationComposer. That
 * composer gets two callbacks: upload stores a file for the dispute, and post turns an outgoing
 * message into a request and hands the saved message to onSent.
 */
import { uploadDisputeAttachment } from '@/api/core/attachments';
import { sendDisputeMessage, type DisputeMessage, type DisputeRole } from '@/api/disputes';
import ConversationComposer from '@/components/conversation/ConversationComposer';
import type { OutgoingMessage } from '@/components/conversation/usePosts';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';
import { useAuth } from '@/providers/AuthProvider';

type DisputeComposerProps = {
  disputeId: string;
  role: DisputeRole;
  helperText: string;
  onSent: (message: DisputeMessage) => void;
  /**
   * Not read here: it reaches ConversationComposer with helperText through the spread of shown.
   */
  closed?: { title: string; message: string } | null;
};

/**
 * The entries both roles have in common; PARTY and STAFF each add their own message and name for a
 * document.
 */
const MENU = { title: 'lit.417e0a4a29', picture: 'lit.0d20c740f7', cancel: 'lit.77dfd2135f' } as const;

const FAILURES = {
  text: tellFailure('lit.a5eaae77cd', 'deep.72f8dd06983a'),
  image: tellFailure('lit.19699254ac', 'res.fa332b7eea93'),
  document: tellFailure('lit.19699254ac', 'res.8fe0c07de3b5'),
  audio: tellFailure('lit.0a41d7a69f', 'deep.776e5c8de987'),
};

/**
 * A document from a party is filed as 'receipt', one from the staff as 'document'. The upload and
 * the message both take it from fileType, so the two agree.
 */
const PARTY = {
  keyPrefix: 'dispute',
  maxLength: 2000,
  fileType: 'receipt',
  documentMenu: { ...MENU, message: 'dispute.evidenceKind', document: 'dispute.receipt' },
  captions: { image: 'res.2fc0d5ba9edc', document: 'lit.71b85eff90', audio: 'lit.49e957ee49' },
} as const;

const STAFF = {
  keyPrefix: 'admin_dispute',
  maxLength: 3000,
  fileType: 'document',
  documentMenu: { ...MENU, message: 'lit.6609a08d2f', document: 'lit.799de71313' },
  captions: {
    image: 'lang.admin.dispute.imageUploaded',
    document: 'lit.895a77b095',
    audio: 'lit.49e957ee49',
  },
} as const;

/** What the parties and the staff add to a case: words and evidence. */
export default function DisputeComposer({ disputeId, role, onSent, ...shown }: DisputeComposerProps) {
  const { currentUser } = useAuth();
  // Every role but 'admin' gets the rules of a party.
  const { keyPrefix, maxLength, fileType, documentMenu, captions } = role === 'admin' ? STAFF : PARTY;

  // The idempotency key comes with the message and is not made here, so posting the same outgoing
  // message again repeats its key. If the request fails, the error goes on to the composer and
  // onSent is not called.
  async function post(message: OutgoingMessage) {
    const { kind, body, idempotencyKey } = message;
    const sender = {
      disputeId,
      senderId: currentUser?.id ?? '',
      senderName: currentUser?.fullName || 'Mtumiaji',
      senderRole: role,
      idempotencyKey,
    };
    // Returning here also narrows the type: below this line the message has a file.
    if (kind === 'text') return onSent(await sendDisputeMessage({ ...sender, type: 'text', message: body }));

    const { storagePath, fileName, size } = message.file;
    // A document travels as type 'text' and is told apart by attachmentType: from a party that is
    // 'text' with 'receipt'. An image has 'image' in both fields. Without a caption of the
    // sender's own, the message gets the standard one for its kind, so it is not sent empty.
    onSent(
      await sendDisputeMessage({
        ...sender,
        type: kind === 'document' ? 'text' : kind,
        message: body || localizedCopy(captions[kind]),
        attachmentType: kind === 'document' ? fileType : kind,
        attachmentStoragePath: storagePath,
        attachmentName: fileName,
        attachmentSize: size,
        ...(kind === 'audio' && { audioDuration: message.durationMillis }),
      }),
    );
  }

  return (
    <ConversationComposer
      {...shown}
      keyPrefix={keyPrefix}
      conversationId={disputeId}
      post={post}
      upload={({ kind, ...file }) =>
        uploadDisputeAttachment({ ...file, disputeId, type: kind === 'document' ? fileType : kind })
      }
      failures={FAILURES}
      documentMenu={documentMenu}
      imageQuality={0.55}
      maxLength={maxLength}
      captionLength={1000}
    />
  );
}
