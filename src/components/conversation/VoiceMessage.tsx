/*
 * Shows a voice note under a label for its sender's role and lets a screen play one note at a
 * time. The parent holds a single active id: this row compares it with its own, claims it when
 * play is pressed and gives it up with null at the end.
 */
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

import VoicePlayer from './VoicePlayer';

type VoiceMessageProps = {
  messageId: string;
  uri: string;
  /**
   * In milliseconds. Without it the total reads as zero until the player has measured the sound.
   */
  durationMillis?: number;
  /**
   * A missing or unlisted role gets the admin label; 'buyer' gives 'Buyer Voice Evidence'.
   */
  senderRole?: string;
  /** The one note of the screen that may play. */
  activeAudioId: string | null;
  onChangeActiveAudio: (id: string | null) => void;
};

/** The same in every language. */
const LABELS = new Map([
  ['buyer', 'Buyer Voice Evidence'],
  ['seller', 'Seller Voice Evidence'],
  ['user', 'User Voice Message'],
]);

/** A voice note in a conversation. */
export default function VoiceMessage({
  messageId,
  uri,
  durationMillis,
  senderRole = '',
  activeAudioId,
  onChangeActiveAudio,
}: VoiceMessageProps) {
  const styles = useStyles();
  return (
    <View style={styles.message}>
      <Text style={styles.label}>🎤 {LABELS.get(senderRole) ?? 'Admin Voice Message'}</Text>
      <VoicePlayer
        uri={uri}
        durationMillis={durationMillis}
        active={activeAudioId === messageId}
        onRequestPlay={() => onChangeActiveAudio(messageId)}
        onFinished={() => onChangeActiveAudio(null)}
      />
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  message: { gap: spacing.xs },
  label: { fontSize: typography.fontSize.caption, fontWeight: '700', color: colors.textSecondary },
}));
