/*
 * Shows photos as a grid of frames with their file names, and opens a pressed one large in a
 * modal. The pressed attachment itself is the only state: setting it opens the modal, and clearing
 * it closes it. A photo without a URL gets a placeholder in its frame and cannot be pressed, so
 * the modal is only opened for one that has an address.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { ServiceCompletionAttachment } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import AppModal from '@/components/AppModal';
import CachedImage from '@/components/CachedImage';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import { usePhotoGrid } from './photoGrid';

/** The photos of finished work. Each opens large: the customer judges by them. */
export default function EvidenceGrid({ photos }: { photos: readonly ServiceCompletionAttachment[] }) {
  const { t } = useContentConfig();
  // The frame limits each photo to half the width, so a third photo stays as narrow as the two
  // above it.
  const frames = usePhotoGrid();
  const styles = useStyles();
  // Null means closed. Keeping the whole attachment lets the modal take its address and its label
  // from one value.
  const [opened, setOpened] = useState<ServiceCompletionAttachment | null>(null);

  // One modal serves the whole grid and is rendered even while nothing is open, which is why its
  // reads of opened allow for null. Both the close button and the modal's own close request reset
  // that state; without the reset it would stay visible. The storage path is the React key, so it
  // must differ between photos.
  return (
    <View style={frames.grid}>
      {photos.map((photo) => (
        <View key={photo.storagePath} style={[frames.frame, photos.length === 1 && styles.alone]}>
          {photo.url ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={photo.fileName}
              onPress={() => setOpened(photo)}
            >
              <CachedImage source={{ uri: photo.url }} style={frames.photo} />
            </Pressable>
          ) : (
            <View style={[frames.photo, styles.missing]}>
              <Text style={styles.missingText}>{t('uiCopy.pichaHaijapakiaK0873e9')}</Text>
            </View>
          )}
          <Text numberOfLines={1} style={styles.name}>
            {photo.fileName}
          </Text>
        </View>
      ))}
      <AppModal
        visible={opened !== null}
        label={opened?.fileName ?? ''}
        style={styles.dark}
        onRequestClose={() => setOpened(null)}
      >
        <CachedImage
          source={{ uri: opened?.url }}
          accessibilityLabel={opened?.fileName}
          resizeMode="contain"
          style={styles.large}
        />
        <AppButton title={localizedCopy('kit.close')} variant="secondary" onPress={() => setOpened(null)} />
      </AppModal>
    </View>
  );
}

/**
 * A single photo lifts the frame's 50% limit to 100%, and the frame's flexGrow then lets it fill
 * the row. It has to follow frames.frame in the style array to win.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  alone: { maxWidth: '100%' },
  missing: { alignItems: 'center', justifyContent: 'center', padding: spacing.sm },
  missingText: { textAlign: 'center', fontSize: typography.fontSize.sm, color: colors.textMuted },
  name: { padding: spacing.xs, fontSize: typography.fontSize.caption, color: colors.textMuted },
  dark: { backgroundColor: colors.elevated },
  large: { width: '100%', height: '80%', marginBottom: spacing.md },
}));
