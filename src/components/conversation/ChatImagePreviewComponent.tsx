/*
 * Shows one chosen picture with a caption field and the buttons that remove, replace or send it.
 * It keeps neither the caption nor the progress itself: both come in as props, and each edit or
 * press goes back through a callback, so the owner must pass the changed caption in again. While
 * `uploading` is true the three buttons and the field are locked and a progress bar stands below
 * the caption.
 */
import { Pressable, Text, View } from 'react-native';

import AppButton from '@/components/AppButton';
import ButtonRow from '@/components/ButtonRow';
import CachedImage from '@/components/CachedImage';
import { localizedCopy } from '@/content/localizedCopy';
import { useRoomBesideKeyboard } from '@/hooks/useRoomBesideKeyboard';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import GrowingField from './GrowingField';
import UploadBar from './UploadBar';

type ChatImagePreviewProps = {
  uri: string;
  /**
   * Shown on one line, and only where the keyboard leaves room; without a name the line is left
   * out.
   */
  fileName?: string;
  caption: string;
  onChangeCaption: (caption: string) => void;
  onRemove: () => void;
  onReplace: () => void;
  /**
   * Reached in two ways: by the send button and through the caption field, which gets the same
   * callback.
   */
  onSend: () => void;
  uploading?: boolean;
  /** Percent. */
  progress?: number;
  /**
   * Bounds the caption. An owner may pass undefined, as the composer does when it has no limit of
   * its own: the default of 1500 then holds.
   */
  maxLength?: number;
  /**
   * Gives way to other words while uploading. Only null or undefined brings the standard label.
   */
  sendLabel?: string;
};

/** A picture with its caption, before it is sent. */
export default function ChatImagePreviewComponent({
  uri,
  fileName,
  caption,
  onChangeCaption,
  onRemove,
  onReplace,
  onSend,
  uploading = false,
  progress = 0,
  maxLength = 1500,
  sendLabel,
}: ChatImagePreviewProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // When this is false the picture shrinks from 190 to 72 and the file name goes, which leaves at
  // least 118 more for the caption and the buttons.
  const roomy = useRoomBesideKeyboard();

  return (
    <View accessibilityLabel={localizedCopy('chat.picturePreview')} style={styles.card}>
      <View>
        <CachedImage source={{ uri }} style={[styles.picture, !roomy && styles.lowPicture]} />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={localizedCopy('chat.removePicture')}
          aria-disabled={uploading}
          disabled={uploading}
          hitSlop={6}
          onPress={onRemove}
          style={[styles.remove, uploading && styles.dimmed]}
        >
          <Text allowFontScaling={false} style={styles.removeSign}>
            ×
          </Text>
        </Pressable>
      </View>
      {fileName && roomy ? (
        <Text numberOfLines={1} style={styles.name}>
          {fileName}
        </Text>
      ) : null}
      <GrowingField
        accessibilityLabel={localizedCopy('chat.caption')}
        placeholder={t('uiCopy.ongezaMaelezoYaPichaSiLazimaK3926d4')}
        value={caption}
        onChangeText={onChangeCaption}
        onSend={onSend}
        maxLength={maxLength}
        editable={!uploading}
        style={styles.caption}
      />
      {uploading ? <UploadBar label={t('uiCopy.inapakiaPichaK4eb8e7')} progress={progress} /> : null}
      <ButtonRow>
        <AppButton
          title={t('uiCopy.badiliPichaK607e7c')}
          variant="secondary"
          size="sm"
          disabled={uploading}
          onPress={onReplace}
        />
        <AppButton
          title={uploading ? t('uiCopy.inatumaK62ee23') : (sendLabel ?? localizedCopy('deep.217bbfc6894a'))}
          size="sm"
          disabled={uploading}
          onPress={onSend}
        />
      </ButtonRow>
    </View>
  );
}

/**
 * `lowPicture` sets the height alone and must come after `picture` in the style list, so that it
 * overrides 190 and keeps the width and the corners. `remove` is placed against the inner view
 * around the picture, not against the card. Its 36 and a `hitSlop` of 6 on both sides make 48 to
 * touch.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: {
    gap: spacing.xs,
    padding: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  picture: { width: '100%', height: 190, borderRadius: radius.md, backgroundColor: colors.surfaceAlt },
  // Beside the keyboard of a small phone the caption matters more.
  lowPicture: { height: 72 },
  remove: {
    position: 'absolute',
    top: spacing.xs,
    right: spacing.xs,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.elevated,
  },
  removeSign: { fontSize: 24, lineHeight: 28, color: colors.textInverse },
  dimmed: { opacity: 0.48 },
  name: { fontSize: typography.fontSize.caption, color: colors.textMuted },
  caption: {
    minHeight: 44,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.sm,
    borderColor: colors.inputBorder,
  },
}));
