/*
 * Shows the photos gathered so far, the state of each upload, and the buttons to add and remove.
 * It owns no photos: presses go out through onAdd and onRemove, and the new list comes back
 * through the props. The limit comes from useEvidence, so the counter, the add button and the hook
 * agree on it.
 */
import { Pressable, Text, View } from 'react-native';

import type { ServiceEvidenceItem } from '@/api/serviceCompletion';
import AppButton from '@/components/AppButton';
import CachedImage from '@/components/CachedImage';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import { usePhotoGrid } from './photoGrid';
import { MOST_PHOTOS } from './useEvidence';

type EvidenceFieldProps = {
  /**
   * The upload key identifies a photo here, both as the React key and as what onRemove gets, so it
   * must be unique within the list.
   */
  photos: readonly ServiceEvidenceItem[];
  /**
   * Changes only the wording of the label; nothing here stops anyone from going on without a
   * photo.
   */
  required: boolean;
  /**
   * Blocks adding and removing alike, while the photos and their progress stay visible.
   */
  disabled: boolean;
  onAdd: () => void;
  onRemove: (uploadKey: string) => void;
};

/**
 * An uploaded result outranks the progress number: with progress 40 and no result the photo shows
 * "40%", at 100 without a result still "100%", and only the result brings the word for uploaded.
 * At 0 the localized text stands in. With 5 photos held the add button disappears, and removing
 * one brings it back.
 */
export default function EvidenceField({ photos, required, disabled, onAdd, onRemove }: EvidenceFieldProps) {
  const { t } = useContentConfig();
  // The frames are shared with EvidenceGrid, so a change to them alters both places.
  const frames = usePhotoGrid();
  const styles = useStyles();
  return (
    <View style={styles.field}>
      <Text style={styles.label}>
        {t('uiCopy.pichaZaUthibitishoKc7b0e5')}{' '}
        {required ? t('uiCopy.angalau1K6b4f7d') : t('uiCopy.siLazimaKafd332')} • {photos.length}/{MOST_PHOTOS}
      </Text>
      {photos.length > 0 ? (
        <View style={frames.grid}>
          {photos.map(({ uri, fileName, progress, uploaded, uploadKey }) => (
            <View key={uploadKey} style={frames.frame}>
              <CachedImage source={{ uri }} accessibilityLabel={fileName} style={frames.photo} />
              <Text style={[styles.state, !!uploaded && styles.uploaded]}>
                {uploaded
                  ? t('uiCopy.imepakiwaK78b3be')
                  : progress > 0
                    ? `${progress}%`
                    : localizedCopy('lit.b723be068f')}
              </Text>
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={`${t('uiCopy.ondoaBadilishaK28c953')} ${fileName}`}
                aria-disabled={disabled}
                disabled={disabled}
                onPress={() => onRemove(uploadKey)}
                style={[styles.remove, disabled && styles.dimmed]}
              >
                <Text style={styles.removeText}>{t('uiCopy.ondoaBadilishaK28c953')}</Text>
              </Pressable>
            </View>
          ))}
        </View>
      ) : null}
      {photos.length < MOST_PHOTOS ? (
        <AppButton
          title={t('uiCopy.wekaPichaK24a701')}
          variant="secondary"
          disabled={disabled}
          onPress={onAdd}
        />
      ) : null}
    </View>
  );
}

/**
 * The state style comes first and uploaded after it, so that the success colour replaces the muted
 * one while the rest remains.
 */
const useStyles = themedStyles(({ colors, sizing, spacing, typography }) => ({
  field: { gap: spacing.sm },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  state: {
    paddingTop: spacing.xs,
    textAlign: 'center',
    fontSize: typography.fontSize.caption,
    fontWeight: '800',
    color: colors.textMuted,
  },
  uploaded: { color: colors.success },
  remove: { minHeight: sizing.buttonHeightSm, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.4 },
  removeText: { fontSize: typography.fontSize.caption, fontWeight: '700', color: colors.danger },
}));
