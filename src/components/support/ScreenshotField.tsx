/*
 * Lets a person attach one picture, see it, and change or remove it. The picture and its actions
 * come from the useScreenshot result that the parent holds, so the parent can send or clear the
 * same picture. Without a picture there is only the attach button.
 */
import { Text, View } from 'react-native';

import AppButton from '@/components/AppButton';
import ButtonRow from '@/components/ButtonRow';
import CachedImage from '@/components/CachedImage';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import type { useScreenshot } from './useScreenshot';

type ScreenshotFieldProps = {
  field: ReturnType<typeof useScreenshot>;
  /**
   * Locks the buttons and is also half of the test for showing the progress.
   */
  disabled: boolean;
  /** Percent, while it travels. */
  progress?: number;
};

/**
 * Progress is written only while the field is disabled and the value is above 0, so a leftover
 * value disappears once the field is unlocked. It is rounded for display: 42.6 reads as 43%.
 */
export default function ScreenshotField({ field, disabled, progress = 0 }: ScreenshotFieldProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // While picking, the attach or change button shows as loading and removal is disabled, so the
  // picture cannot be removed while another is being chosen.
  const { screenshot, picking, pick, remove } = field;
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{t('uiCopy.screenshotSiLazimaK6a666f')}</Text>
      {screenshot ? (
        <>
          <CachedImage
            source={{ uri: screenshot.uri }}
            resizeMode="contain"
            accessibilityLabel={screenshot.fileName}
            style={styles.picture}
          />
          {disabled && progress > 0 ? (
            <Text style={styles.progress}>
              {t('uiCopy.inapakiaKc82885')} {Math.round(progress)}%
            </Text>
          ) : null}
          <ButtonRow>
            <AppButton
              title={t('uiCopy.ondoaK6b56f0')}
              variant="secondary"
              size="sm"
              disabled={disabled || picking}
              onPress={remove}
            />
            <AppButton
              title={t('uiCopy.badilishaKf1c759')}
              variant="secondary"
              size="sm"
              disabled={disabled}
              loading={picking}
              onPress={pick}
            />
          </ButtonRow>
        </>
      ) : (
        <AppButton
          title={t('uiCopy.ambatanishaScreenshotKff8688')}
          variant="secondary"
          disabled={disabled}
          loading={picking}
          onPress={pick}
        />
      )}
    </View>
  );
}

/**
 * The picture has a fixed height and is fitted with 'contain', so a tall screenshot is shown whole
 * and the background colour fills the space beside it.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  field: { gap: spacing.xs },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  picture: { width: '100%', height: 200, borderRadius: radius.md, backgroundColor: colors.surfaceAlt },
  progress: { textAlign: 'center', fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
