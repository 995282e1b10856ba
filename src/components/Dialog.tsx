import { useId, type ReactNode } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';

import { useJustShown } from '@/hooks/useJustShown';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { describedBy, spokenAsOne } from '@/platform/screenReader';
import { elevation, spacing, useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import AppModal from './AppModal';
import KeyboardRoom from './KeyboardRoom';
import Spinner from './Spinner';

type DialogProps = {
  visible?: boolean;
  title: string;
  message?: string;
  /** That it cannot be undone, or what else must not be overlooked. */
  warning?: string;
  /** What is at stake, such as the total of a payment: the largest line, close to the answers. */
  sum?: string;
  /** Of the "!" above the title; none when left out. */
  markColor?: string;
  /** A screen reader says all of it at once. */
  alert?: boolean;
  /** More to read or to fill in. A function gets what describes its field: a field with the cursor is read first. */
  children?: ReactNode | ((about: object) => ReactNode);
  /** `DialogButton`s, in a `ButtonRow` or one below the other. */
  answers: ReactNode;
  /** The system's back action. */
  onRequestClose: () => void;
};

/** From here on everything but the answers scrolls: there would be no room for the rest. */
const LARGE_TYPE = 1.3;

/**
 * The one look of everything that asks or tells over a screen. What it is about, what is at stake and the answers stay
 * in view, whatever else there is to read or to fill in.
 */
export default function Dialog({
  visible = true,
  title,
  message,
  warning,
  sum,
  markColor,
  alert = false,
  children,
  answers,
  onRequestClose,
}: DialogProps) {
  const styles = useStyles();
  const id = useId();
  const { height, fontScale } = useWindowDimensions();
  // A warning must not lie below the edge.
  const roomy = (height - useKeyboardHeight()) / fontScale > (warning ? 620 : 480);
  const largeType = fontScale >= LARGE_TYPE;
  const texts = { message, warning, sum };
  const said = Object.values(texts).filter(Boolean).join('\n');
  const idOf = (text: keyof typeof texts) => `${id}${text}`;
  const about = describedBy(
    said,
    (Object.keys(texts) as (keyof typeof texts)[]).filter((text) => texts[text]).map(idOf),
  );

  const head = (
    <>
      {markColor && roomy ? (
        <View
          aria-hidden
          style={[styles.mark, { backgroundColor: `${markColor}1A`, borderColor: `${markColor}55` }]}
        >
          <Text style={[styles.markText, { color: markColor }]}>!</Text>
        </View>
      ) : null}
      {title ? (
        <Text accessibilityRole="header" {...spokenAsOne(title, said)} style={styles.title}>
          {title}
        </Text>
      ) : null}
    </>
  );
  const total = sum ? (
    <Text nativeID={idOf('sum')} adjustsFontSizeToFit numberOfLines={2} style={styles.sum}>
      {keepAmountWhole(sum)}
    </Text>
  ) : null;

  return (
    <AppModal
      visible={visible}
      label={title || message || ''}
      // All of an alert is read by itself.
      about={alert ? undefined : about}
      onRequestClose={onRequestClose}
    >
      <KeyboardRoom free={spacing.md} style={styles.place}>
        <View
          accessibilityViewIsModal
          accessibilityRole={alert ? 'alert' : undefined}
          style={[styles.card, !roomy && styles.tight, elevation.dialog]}
        >
          {largeType ? null : head}
          <ScrollView
            keyboardShouldPersistTaps="handled"
            style={[styles.rest, (largeType || !sum) && styles.last]}
            contentContainerStyle={styles.restContent}
          >
            {largeType ? head : null}
            {message ? (
              <Text nativeID={idOf('message')} style={styles.message}>
                {message}
              </Text>
            ) : null}
            {largeType ? total : null}
            {typeof children === 'function' ? children(about) : children}
            {warning ? (
              <View style={styles.warning}>
                <Text nativeID={idOf('warning')} style={styles.warningText}>
                  {warning}
                </Text>
              </View>
            ) : null}
          </ScrollView>
          {largeType || !total ? null : <View style={styles.last}>{total}</View>}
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
  tight: { gap: spacing.xs, padding: spacing.md },
  rest: { flexGrow: 0, flexShrink: 1 },
  // The answers stand a little apart.
  last: { marginBottom: spacing.xs },
  // Large type has fractional heights: a border at the end must not fall off.
  restContent: { gap: spacing.sm, paddingBottom: 1 },
  mark: {
    alignSelf: 'center',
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
  warning: {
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
  sum: {
    textAlign: 'center',
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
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
