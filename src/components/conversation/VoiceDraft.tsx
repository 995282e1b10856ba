/*
 * Shows a recorded note with its length, a player, a delete button and, while there is progress,
 * an upload bar. It holds no state: the parent owns the draft and says whether it may play,
 * whether it is being sent and how far the upload is. Playing goes round in a circle: VoicePlayer
 * asks to play or reports the end, the parent is told, and its answer comes back as the player's
 * `active`.
 */
import { Pressable, Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { formatVoiceDuration } from '@/rules/voiceNotes';
import { themedStyles } from '@/theme/themedStyles';

import UploadBar from './UploadBar';
import type { VoiceNoteDraft } from './useVoiceNoteRecorder';
import VoicePlayer from './VoicePlayer';

/**
 * `sending` and `progress` act apart: the first blocks only deletion, so the note can still be
 * heard on its way, and the second alone decides on the bar. A progress of 0 shows an empty bar;
 * null shows none.
 */
type VoiceDraftProps = {
  draft: VoiceNoteDraft;
  playing: boolean;
  /**
   * Called with true when play is pressed, and with false when the note has ended or its sound has
   * failed. A pause is not reported.
   */
  onChangePlaying: (playing: boolean) => void;
  onDelete: () => void;
  /** The note is on its way: it can't be deleted. */
  sending: boolean;
  /** Percent, while the file goes out. */
  progress: number | null;
};

/** A recorded voice note, to be heard before it is sent. */
export default function VoiceDraft({
  draft,
  playing,
  onChangePlaying,
  onDelete,
  sending,
  progress,
}: VoiceDraftProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <View accessibilityLabel={localizedCopy('chat.voicePreview')} style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.title}>{t('uiCopy.voiceNotePreviewK313543')}</Text>
        <Text style={styles.duration}>{formatVoiceDuration(draft.durationMillis)}</Text>
      </View>
      <VoicePlayer
        compact
        uri={draft.uri}
        durationMillis={draft.durationMillis}
        active={playing}
        onRequestPlay={() => onChangePlaying(true)}
        onFinished={() => onChangePlaying(false)}
      />
      {progress === null ? null : (
        <UploadBar label={t('uiCopy.inatumaVoiceNoteK9047a0')} progress={progress} />
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={localizedCopy('chat.cancelRecording')}
        aria-disabled={sending}
        disabled={sending}
        onPress={onDelete}
        style={[styles.delete, sending && styles.dimmed]}
      >
        <Text style={styles.deleteLabel}>{t('uiCopy.futaVoiceNoteKf8f72a')}</Text>
      </Pressable>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: {
    gap: spacing.xs,
    padding: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.text },
  duration: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  delete: { minHeight: 40, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.48 },
  deleteLabel: { fontSize: typography.fontSize.xs, fontWeight: '700', color: colors.danger },
}));
