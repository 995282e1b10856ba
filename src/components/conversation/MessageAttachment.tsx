/*
 * Chooses how the attachment of a message is shown, by its type. A voice note goes to
 * `VoiceMessage` together with the screen's shared audio state; a picture or another file becomes
 * a link that opens the address. A failure to open is caught here and told in the words that the
 * caller gave.
 */
import { Pressable, Text } from 'react-native';

import CachedImage from '@/components/CachedImage';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { tell } from '@/hooks/tell';
import { openAddress } from '@/platform/openAddress';
import { themedStyles } from '@/theme/themedStyles';

import VoiceMessage from './VoiceMessage';

type MessageAttachmentProps = {
  message: {
    id: string;
    /**
     * Only 'audio' and 'image' are singled out. Another value, or none, is shown as a file.
     */
    attachmentType?: string;
    attachmentUrl?: string;
    /**
     * Serves as the visible name of a file and as the spoken label of files and pictures.
     */
    attachmentName?: string;
    /** Milliseconds. */
    audioDuration?: number;
  };
  /** Names a voice note: "buyer", "seller", "user" or another word for the staff. */
  voiceOf?: string;
  /** The screen's `useActiveAudio()`. */
  audio: { activeAudioId: string | null; onChangeActiveAudio: (id: string | null) => void };
  /** Told when the file cannot be opened. */
  failure: { title: CopyKey; message: CopyKey };
};

/** The picture, voice note or file of a message; nothing while it has no address. */
export default function MessageAttachment({ message, voiceOf, audio, failure }: MessageAttachmentProps) {
  const styles = useStyles();
  const { id, attachmentType, attachmentUrl, attachmentName, audioDuration } = message;
  // Comes after the hook, which must run on each render, and lets the code below count on an
  // address.
  if (!attachmentUrl) return null;

  // Spreading `audio` passes the active id and its setter on, so the voice notes of one screen
  // share a single active id.
  if (attachmentType === 'audio') {
    return (
      <VoiceMessage
        messageId={id}
        uri={attachmentUrl}
        durationMillis={audioDuration}
        senderRole={voiceOf}
        {...audio}
      />
    );
  }

  // `||` lets an empty name fall back as well. A file named "list.pdf" reads "📄 list.pdf"; a
  // picture without a name is announced with the general word for pictures.
  const label = attachmentName || localizedCopy(attachmentType === 'image' ? 'chat.picture' : 'chat.file');
  // The catch belongs to the press: nobody awaits this promise, so a rejection would otherwise go
  // unhandled.
  const open = () => openAddress(attachmentUrl).catch(() => tell(failure.title, failure.message));
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={label}
      onPress={open}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {attachmentType === 'image' ? (
        <CachedImage source={{ uri: attachmentUrl }} style={styles.picture} />
      ) : (
        <Text numberOfLines={1} style={styles.file}>
          📄 {label}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * The picture has a fixed size, so the bubble keeps its height while the image loads and the
 * messages around it do not shift.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  pressed: { opacity: 0.8 },
  picture: { width: 220, height: 180, borderRadius: radius.sm, backgroundColor: colors.divider },
  file: { paddingVertical: spacing.sm, fontSize: typography.fontSize.sm, color: colors.info },
}));
