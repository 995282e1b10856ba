/*
 * Shows the person's photo, or initials when there is none, and replaces it at a press. The new
 * picture is picked, uploaded, set on the profile by its address and finally written to the
 * signed-in user, from whom this component reads what to show. The old photo therefore stays in
 * place until the last step has worked. A failure at any step ends in one alert.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { uploadProfileImage } from '@/api/core/attachments';
import { updateProfilePhoto } from '@/api/profile';
import CachedImage from '@/components/CachedImage';
import Spinner from '@/components/Spinner';
import { messageOf, useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { pickPictures } from '@/platform/pictures';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/** The person's photo, and the way to another one. */
export default function ProfilePhoto({ name }: { name: string }) {
  const { currentUser, updateCurrentUser } = useAuth();
  const { t } = useContentConfig();
  // The spinner takes its colour as a prop, so the theme is read here besides the styles.
  const { colors } = useTheme().theme;
  const styles = useStyles();
  // Separate from the action's own busy state, because the action already runs while the person is
  // still picking; only the upload should show the spinner and its caption.
  const [uploading, setUploading] = useState(false);
  const { run } = useAction();
  const caption = uploading ? t('uiCopy.pichaInapakiwaK8c905e') : t('uiCopy.bonyezaKubadilishaPichaKbeffc4');

  // Each step needs the result of the one before: the picture gives the upload, the upload gives
  // the address, and the address goes to the profile before the local user. If the profile refuses
  // it, the user on this device keeps the old photo.
  async function sendPhoto(userId: string) {
    try {
      const [picture] = await pickPictures({ quality: 0.8, aspect: [1, 1] });
      // Picking nothing is no error: it ends quietly, without a spinner or an alert.
      if (!picture) return;
      setUploading(true);
      const { url: profileImageUri } = await uploadProfileImage({
        userId,
        uri: picture.uri,
        fileName: picture.fileName || 'avatar.jpg',
        fileSize: picture.fileSize,
        contentType: picture.mimeType,
      });
      await updateProfilePhoto(userId, profileImageUri);
      await updateCurrentUser({ profileImageUri });
    } finally {
      // Runs on success, on failure and when nothing was picked, so the button can't stay
      // disabled.
      setUploading(false);
    }
  }

  // Without a signed-in user there is no id to upload for, and the press does nothing.
  function changePhoto() {
    const userId = currentUser?.id;
    if (!userId) return;
    void run(
      'photo',
      () => sendPhoto(userId),
      (error) =>
        showAlert(
          t('profile.photo.changeFailedTitle'),
          messageOf(error) || t('profile.photo.changeFailedMessage'),
        ),
    );
  }

  return (
    <View style={styles.box}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={caption}
        aria-busy={uploading}
        aria-disabled={uploading}
        disabled={uploading}
        onPress={changePhoto}
      >
        <View aria-hidden={!uploading} style={styles.circle}>
          {uploading ? (
            <Spinner color={colors.textInverse} />
          ) : currentUser?.profileImageUri ? (
            <CachedImage source={{ uri: currentUser.profileImageUri }} style={styles.photo} />
          ) : (
            <Text style={styles.initials}>{initialsOf(name)}</Text>
          )}
        </View>
        <View aria-hidden style={styles.camera}>
          <Text style={styles.cameraIcon}>📷</Text>
        </View>
      </Pressable>
      <Text style={styles.caption}>{caption}</Text>
    </View>
  );
}

/**
 * Takes the first character of each word and keeps two: 'asha juma ali' gives 'aja', then 'aj',
 * then 'AJ'. Double spaces produce empty words that add nothing, and a name without any letters to
 * take gives 'U'.
 */
function initialsOf(name: string): string {
  const letters = name.split(' ').map((word) => [...word][0] ?? '');
  return letters.join('').slice(0, 2).toUpperCase() || 'U';
}

/**
 * Shared by the circle and the photo, so the picture fills the circle exactly and is cut round by
 * its hidden overflow. The camera badge sits outside that circle in the layout, or it would be cut
 * off too.
 */
const SIZE = 104;

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  box: { alignItems: 'center', gap: spacing.xs },
  circle: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.pill,
    backgroundColor: colors.elevated,
  },
  photo: { width: SIZE, height: SIZE },
  initials: { fontSize: 36, fontWeight: '800', color: colors.textInverse },
  camera: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: radius.pill,
    borderColor: colors.background,
    backgroundColor: colors.surfaceAlt,
  },
  cameraIcon: { fontSize: 16, lineHeight: 20 },
  caption: { fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
