/*
 * Joins the input to the hooks that send, and decides what each kind of message goes through.
 * Texts and voice notes go straight from the input to `usePosts`; a picture first waits as a draft
 * with its caption, and a document is sent as soon as it is picked. `busy` from `usePosts` is
 * shared by all of them: it names the kind that is being sent and locks the others. When the
 * conversation is closed, a card with the reason takes the place of the input.
 */
import { ScrollView, Text } from 'react-native';

import Card from '@/components/Card';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { pickDocument, type PickedDocument } from '@/platform/documents';
import { themedStyles } from '@/theme/themedStyles';

import ChatImagePreviewComponent from './ChatImagePreviewComponent';
import UniversalChatInputComponent from './UniversalChatInputComponent';
import { useChatImageDraft } from './useChatImageDraft';
import { usePosts, type PostOptions } from './usePosts';
import type { RecordingState } from './useVoiceNoteRecorder';

type ConversationComposerProps = PostOptions & {
  maxLength?: number;
  /**
   * Left undefined, the picture's preview uses its own default.
   */
  captionLength?: number;
  /** From 0 to 1. */
  imageQuality?: number;
  /**
   * Gives way to the progress of a document while one is being sent.
   */
  helperText?: string;
  /** Offers files beside pictures, in a menu of these words. */
  documentMenu?: Record<'title' | 'message' | 'picture' | 'document' | 'cancel', CopyKey>;
  onFocus?: () => void;
  onRecordingStateChange?: (state: RecordingState) => void;
  /** Why nothing can be written; what was begun can still be copied. */
  closed?: { title: string; message: string } | null;
};

/** The foot of a conversation: writes, records and picks messages, and sends each of them once. */
export default function ConversationComposer({
  maxLength,
  captionLength,
  imageQuality,
  helperText,
  documentMenu,
  onFocus,
  onRecordingStateChange,
  closed,
  ...postOptions
}: ConversationComposerProps) {
  const styles = useStyles();
  const posts = usePosts(postOptions);
  // Null when nothing is being sent, otherwise the kind: 'text', 'audio', 'image' or 'document'.
  const { busy } = posts;
  const { read } = useAction();
  // Disabled during any sending, not just that of a picture.
  const picture = useChatImageDraft({
    conversationId: postOptions.conversationId,
    quality: imageQuality,
    disabled: busy !== null,
  });
  const { pendingImage, caption } = picture;

  // Clears the draft only when `sendFile` answers with something truthy. Otherwise the picture and
  // its caption stay for another try.
  async function sendPicture() {
    if (!pendingImage) return;
    // The made-up name steps in only for undefined: at a clock of 1700000000000 it is
    // image_1700000000000.jpg.
    const { uri, fileName = `image_${Date.now()}.jpg`, fileSize, mimeType } = pendingImage;
    const file = { uri, fileName, fileSize, contentType: mimeType };
    // The caption is trimmed here and not while typing, so the field keeps what was written: " Red
    // shoes " goes out as "Red shoes".
    if (await posts.sendFile('image', file, { body: caption.trim() })) picture.clearImage();
  }

  // Has no draft to clear, so the answer of `sendFile` is not looked at.
  async function sendDocument({ uri, name, size, mimeType }: PickedDocument) {
    await posts.sendFile('document', { uri, fileName: name, fileSize: size, contentType: mimeType });
  }

  const chooseDocument = () =>
    void read('document', async () => {
      // An image picked here is sent as a document too: it gets no preview and no caption.
      const document = await pickDocument(['application/pdf', 'image/*']);
      // An empty answer from the picker ends the act without sending.
      if (document) await sendDocument(document);
    });

  // Is async because the input expects a promise from `onOpenAttachments`. It does not wait for a
  // choice: the promise settles once the menu has been asked for, and the chosen entry starts its
  // own work later.
  async function openMenu(words: NonNullable<typeof documentMenu>) {
    showAlert(localizedCopy(words.title), localizedCopy(words.message), [
      { text: localizedCopy(words.picture), onPress: picture.pickFromLibrary },
      { text: localizedCopy(words.document), onPress: chooseDocument },
      { text: localizedCopy(words.cancel), style: 'cancel' },
    ]);
  }

  // Must stay below the hooks, which have to run in the same order on each render, whether closed
  // or not. Blank text is left out, but other text is shown untrimmed, just as it was written.
  if (closed) {
    return (
      <Card>
        <Text style={styles.title}>{closed.title}</Text>
        <Text style={styles.message}>{closed.message}</Text>
        {posts.text.trim() ? (
          <ScrollView style={styles.unsent}>
            <Text selectable style={styles.unsentText}>
              {posts.text}
            </Text>
          </ScrollView>
        ) : null}
      </Card>
    );
  }

  // A text counts as `sending`, which leaves the field open for the next message; the other kinds
  // count as `uploading`, which locks it. With `busy` at 'audio', `sending` is false, `uploading`
  // is true and the recording gets the progress. With 'document' the helper line shows it instead,
  // rounded: 41.6 becomes 42. A falsy `underWay` is turned into undefined so that the input falls
  // back to its own placeholder.
  return (
    <UniversalChatInputComponent
      value={posts.text}
      onChangeText={posts.changeText}
      onSend={posts.sendText}
      onOpenAttachments={documentMenu ? () => openMenu(documentMenu) : picture.pickFromLibrary}
      onOpenCamera={picture.takePhoto}
      onSendRecording={posts.sendVoiceNote}
      onRecordingStateChange={onRecordingStateChange}
      onFocus={onFocus}
      disabled={picture.selecting}
      sending={busy === 'text'}
      uploading={busy !== null && busy !== 'text'}
      recordingUploadProgress={busy === 'audio' ? posts.progress : 0}
      // What was sent stays in sight until it stands among the messages.
      placeholder={posts.underWay || undefined}
      maxLength={maxLength}
      helperText={
        busy === 'document'
          ? localizedCopy('chat.sendingFile', { v0: Math.round(posts.progress) })
          : helperText
      }
      attachmentPreview={
        pendingImage ? (
          <ChatImagePreviewComponent
            uri={pendingImage.uri}
            fileName={pendingImage.fileName}
            caption={caption}
            onChangeCaption={picture.setCaption}
            onRemove={picture.clearImage}
            onReplace={picture.pickFromLibrary}
            onSend={sendPicture}
            uploading={busy === 'image'}
            progress={posts.progress}
            maxLength={captionLength}
          />
        ) : null
      }
    />
  );
}

/**
 * The 116 of `unsent` is the upper padding of 11 and five lines of 21; change them together.
 * `flexGrow: 0` keeps the scroll view from taking more height than its text needs.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
  message: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  // Five lines, and none cut.
  unsent: { flexGrow: 0, maxHeight: 116, borderRadius: radius.md, backgroundColor: colors.surfaceAlt },
  unsentText: {
    paddingVertical: 11,
    paddingHorizontal: spacing.sm,
    fontSize: typography.fontSize.md,
    lineHeight: 21,
    color: colors.text,
  },
}));
