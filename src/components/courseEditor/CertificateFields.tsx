/*
 * Renders the certificate switch of a course and, only while it is on, the words and the button
 * for the template. No state is kept here: a press goes out through `onToggle` or
 * `onPickTemplate`, and the view follows when the parent passes new props. Whether `templateName`
 * is filled decides both the status line and the hint below it, so the two texts stay in step.
 */
import { Text, View } from 'react-native';

import AppButton from '@/components/AppButton';
import { ToggleField } from '@/components/FormKit';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type CertificateFieldsProps = {
  enabled: boolean;
  onToggle: (enabled: boolean) => void;
  /** Of the tutor's own template; without it Vumaro's certificate is used. */
  templateName?: string;
  onPickTemplate: () => void;
  /** Of a template that is on its way, in per cent. */
  uploading?: number | null;
  /**
   * Blocks the switch and the upload button together; the texts and the percentage stay in sight.
   */
  disabled: boolean;
};

/** Whether learners get a certificate at the end, and on which page it is printed. */
export default function CertificateFields({
  enabled,
  onToggle,
  templateName,
  onPickTemplate,
  uploading = null,
  disabled,
}: CertificateFieldsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // `uploading` is compared with null and not tested for truth, because 0 is a transfer that has
  // just begun: it must set the button loading and show "0%". A parent that leaves the prop out
  // gets null through the default. The progress sits inside the `enabled` branch, so switching
  // certificates off hides it as well.
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" style={styles.title}>
        {t('courses.editor.certificateTitle')}
      </Text>
      <ToggleField
        title={t('courses.editor.certificateEnabled')}
        subtitle={t('courses.editor.certificateHelp')}
        value={enabled}
        disabled={disabled}
        onChange={onToggle}
      />
      {enabled ? (
        <>
          <Text style={styles.text}>
            {templateName
              ? t('courses.editor.certificateReady', { file: templateName })
              : t('courses.editor.certificateAcademyDefault')}
          </Text>
          <Text style={styles.hint}>
            {t(
              templateName
                ? 'courses.editor.certificateTemplateHelp'
                : 'courses.editor.certificateAcademyHelp',
            )}
          </Text>
          <AppButton
            title={t('courses.editor.certificateUpload')}
            variant="secondary"
            loading={uploading !== null}
            disabled={disabled}
            onPress={onPickTemplate}
          />
          {uploading === null ? null : (
            <Text accessibilityLiveRegion="polite" style={styles.hint}>
              {uploading}%
            </Text>
          )}
        </>
      ) : null}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  block: { gap: spacing.xs },
  title: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
  text: { fontSize: typography.fontSize.sm, lineHeight: typography.lineHeight.sm, color: colors.text },
  hint: {
    fontSize: typography.fontSize.caption,
    lineHeight: typography.lineHeight.caption,
    color: colors.textMuted,
  },
}));
