import type { ReactNode } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';

import { useJustShown } from '@/hooks/useJustShown';
import { elevation, useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import AppModal from './AppModal';
import KeyboardRoom from './KeyboardRoom';
import Spinner from './Spinner';

type DialogProps = {
  visible?: boolean;
  title: string;
  message?: string;
  /** What is at stake, such as the total of a payment: the largest line. */
  sum?: string;
  /** Of the "!" above the title; none when left out. */
  markColor?: string;
  /** A screen reader says all of it at once. */
  alert?: boolean;
  /** More to read or to fill in. */
  children?: ReactNode;
  /** `DialogButton`s, in a `ButtonRow` or one below the other. */
  answers: ReactNode;
  /** The system's back action. */
  onRequestClose: () => void;
};

/** The one look of everything that asks or tells over a screen. */
export default function Dialog({
  visible = true,
  title,
  message,
  sum,
  markColor,
  alert = false,
  children,
  answers,
  onRequestClose,
}: DialogProps) {
  const styles = useStyles();
  // Large type on a small phone needs the room for the words.
  const { height, fontScale } = useWindowDimensions();
  const roomy = height / fontScale > 480;
  return (
    <AppModal visible={visible} label={title || message || ''} onRequestClose={onRequestClose}>
      <KeyboardRoom style={styles.place}>
        <View
          accessibilityViewIsModal
          accessibilityRole={alert ? 'alert' : undefined}
          style={[styles.card, elevation.dialog]}
        >
          <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent}>
            {markColor && roomy ? (
              <View
                style={[styles.mark, { backgroundColor: `${markColor}1A`, borderColor: `${markColor}55` }]}
              >
                <Text style={[styles.markText, { color: markColor }]}>!</Text>
              </View>
            ) : null}
            {title ? (
              <Text accessibilityRole="header" style={styles.title}>
                {title}
              </Text>
            ) : null}
            {message ? <Text style={styles.message}>{message}</Text> : null}
            {sum ? (
              <Text adjustsFontSizeToFit numberOfLines={2} style={styles.sum}>
                {keepAmountWhole(sum)}
              </Text>
            ) : null}
          </ScrollView>
          {children}
          {answers}
        </View>
      </KeyboardRoom>
    </AppModal>
  );
}

/** The currency stays beside its amount when the line is too long. French parts thousands by a space of its own. */
const keepAmountWhole = (sum: string) => sum.replace(/ (?=[^ ]+$)/, '\u00A0');

type DialogButtonProps = {
  title: string;
  /** Fills the answer to press next. */
  color?: string;
  /** Without an outline: leaves a list of choices. */
  quiet?: boolean;
  loading?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

export function DialogButton({ title, color, quiet, loading, disabled, onPress }: DialogButtonProps) {
  const { colors } = useTheme().theme;
  const styles = useStyles();
  const justShown = useJustShown();
  const inactive = loading || disabled;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      aria-disabled={inactive}
      aria-busy={loading}
      disabled={inactive}
      pointerEvents={justShown ? 'none' : 'auto'}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        quiet && styles.quiet,
        color ? { backgroundColor: color, borderColor: color } : null,
        (pressed || loading) && styles.pressed,
        disabled && styles.off,
      ]}
    >
      {loading ? (
        <Spinner color={colors.onPrimary} />
      ) : (
        <Text style={[styles.answer, color ? styles.mainAnswer : null]}>{title}</Text>
      )}
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  place: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center' },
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
  mark: {
    width: 56,
    height: 56,
    borderRadius: radius.pill,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  markText: { fontSize: 28, fontWeight: '900' },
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
  sum: {
    textAlign: 'center',
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.black,
    color: colors.textSecondary,
  },
  button: {
    minHeight: sizing.touchTarget + 4,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.xs,
    paddingVertical: spacing.xxs,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.borderStrong,
    backgroundColor: colors.surface,
  },
  quiet: { borderColor: 'transparent', backgroundColor: 'transparent' },
  pressed: { opacity: 0.82 },
  off: { opacity: 0.45 },
  answer: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  mainAnswer: { fontWeight: typography.fontWeight.extraBold, color: colors.onPrimary },
}));
