import { ActivityIndicator, Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { elevation, useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import AppModal from './AppModal';
import ButtonRow from './ButtonRow';

export type ConfirmationTone = 'default' | 'danger' | 'success' | 'warning';

type AppConfirmDialogProps = {
  visible: boolean;
  title: string;
  message: string;
  confirmLabel: string;
  cancelLabel?: string;
  tone?: ConfirmationTone;
  irreversible?: boolean;
  /** The confirmed action is running: the dialog stays and takes no answer. */
  loading?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
};

export default function AppConfirmDialog({
  visible,
  title,
  message,
  confirmLabel,
  cancelLabel,
  tone = 'default',
  irreversible = false,
  loading = false,
  onConfirm,
  onCancel,
}: AppConfirmDialogProps) {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { colors } = useTheme().theme;
  const styles = useStyles();
  const toneColor = tone === 'default' ? colors.primary : colors[tone];
  // Large type on a small phone needs the room for the words.
  const { height, fontScale } = useWindowDimensions();
  const roomy = height / fontScale > 480;
  const cancelText = cancelLabel ?? localizedCopy('lit.fb5baf591a');

  return (
    <AppModal
      visible={visible}
      onRequestClose={() => {
        if (!loading) onCancel();
      }}
    >
      <View accessibilityViewIsModal style={[styles.card, elevation.dialog]}>
        <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent}>
          {roomy ? (
            <View style={[styles.icon, { backgroundColor: `${toneColor}1A`, borderColor: `${toneColor}55` }]}>
              <Text style={[styles.iconText, { color: toneColor }]}>!</Text>
            </View>
          ) : null}
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.message}>{message}</Text>
          {irreversible ? (
            <View style={styles.warning}>
              <Text style={styles.warningText}>{t('uiCopy.hatuaHiiNiYaMwishoNaHaiweziKdf9839')}</Text>
            </View>
          ) : null}
        </ScrollView>
        <ButtonRow>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={cancelText}
            aria-disabled={loading}
            disabled={loading}
            onPress={onCancel}
            style={({ pressed }) => [styles.button, styles.cancel, pressed && styles.pressed]}
          >
            <Text style={styles.cancelText}>{cancelText}</Text>
          </Pressable>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={confirmLabel}
            aria-disabled={loading}
            aria-busy={loading}
            disabled={loading}
            onPress={onConfirm}
            style={({ pressed }) => [
              styles.button,
              { backgroundColor: toneColor, borderColor: toneColor },
              (pressed || loading) && styles.pressed,
            ]}
          >
            {loading ? (
              <ActivityIndicator color={colors.onPrimary} />
            ) : (
              <Text style={styles.confirmText}>{confirmLabel}</Text>
            )}
          </Pressable>
        </ButtonRow>
      </View>
    </AppModal>
  );
}

const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  card: {
    width: '100%',
    maxWidth: 430,
    maxHeight: '94%',
    gap: spacing.sm,
    padding: spacing.lg,
    borderRadius: radius.xl,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  texts: { flexGrow: 0, marginBottom: spacing.xs },
  textsContent: { alignItems: 'center', gap: spacing.sm },
  icon: {
    width: 56,
    height: 56,
    borderRadius: radius.pill,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  iconText: { fontSize: 28, fontWeight: '900' },
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  message: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  warning: {
    alignSelf: 'stretch',
    padding: spacing.sm,
    borderRadius: radius.sm,
    borderWidth: 1,
    borderColor: colors.warning,
    backgroundColor: colors.warningSoft,
  },
  warningText: {
    textAlign: 'center',
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    fontWeight: typography.fontWeight.semibold,
    color: colors.warning,
  },
  button: {
    minHeight: sizing.touchTarget + 4,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.xs,
    paddingVertical: spacing.xxs,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  cancel: { borderColor: colors.borderStrong, backgroundColor: colors.surface },
  pressed: { opacity: 0.82 },
  cancelText: {
    fontSize: typography.fontSize.md,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.text,
  },
  confirmText: {
    fontSize: typography.fontSize.md,
    fontWeight: '800',
    textAlign: 'center',
    color: colors.onPrimary,
  },
}));
