import { useFocusEffect, type Href } from 'expo-router';
import { useCallback, type ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr } from '@/hooks/navigation';
import { useLatest } from '@/hooks/useLatest';
import { onHardwareBack } from '@/platform/hardwareBack';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { largeTypeGrowth } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

export type AppHeaderProps = {
  title?: string;
  heading?: string;
  subtitle?: string;
  badge?: string;
  onBack?: () => void;
  hideBack?: boolean;
  /** What a screen reader says of the back control, where it is more than "back". */
  backLabel?: string;
  /** Where back leads when the screen was opened with nothing behind it. */
  fallbackHref?: Href;
  /** A small control, or a word, across from the back control. */
  action?: ReactNode;
};

/** More letters than a small phone has room for in one line of the usual size. */
const LONG_TITLE = 15;

export default function AppHeader({
  title,
  heading,
  subtitle,
  badge,
  onBack,
  hideBack = false,
  backLabel,
  fallbackHref = '/dashboard',
  action,
}: AppHeaderProps) {
  useLocalizedCopyRevision();
  const styles = useStyles();
  useHardwareBack(onBack);

  return (
    <View style={styles.header}>
      <View style={styles.topRow}>
        <View style={styles.side}>
          {hideBack ? null : (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={backLabel ?? localizedCopy('kit.back')}
              onPress={() => (onBack ? onBack() : instantBackOr(fallbackHref))}
              hitSlop={4}
              style={({ pressed }) => [styles.control, styles.back, pressed && styles.backPressed]}
            >
              <Text allowFontScaling={false} style={styles.glyph}>
                ‹
              </Text>
            </Pressable>
          )}
        </View>
        {title ? (
          <Text
            accessibilityRole="header"
            numberOfLines={2}
            maxFontSizeMultiplier={largeTypeGrowth}
            adjustsFontSizeToFit
            minimumFontScale={0.7}
            style={[styles.title, title.length > LONG_TITLE && styles.longTitle]}
          >
            {normalizeHeadingCase(title)}
          </Text>
        ) : null}
        <View style={[styles.side, styles.end]}>
          {action ? <View style={styles.control}>{action}</View> : null}
        </View>
      </View>
      {badge ? (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{badge}</Text>
        </View>
      ) : null}
      {heading ? (
        <Text accessibilityRole="header" style={styles.heading}>
          {normalizeHeadingCase(heading)}
        </Text>
      ) : null}
      {subtitle ? (
        <Text numberOfLines={2} style={[styles.subtitle, !heading && styles.belowTitle]}>
          {subtitle}
        </Text>
      ) : null}
    </View>
  );
}

/** The phone's own back does what the arrow does, while the screen is in view. */
function useHardwareBack(onBack: (() => void) | undefined) {
  const latest = useLatest(onBack);
  const answers = Boolean(onBack);
  useFocusEffect(
    useCallback(() => {
      if (!answers) return;
      return onHardwareBack(() => {
        latest.current?.();
        return true;
      });
    }, [answers, latest]),
  );
}

const useStyles = themedStyles(({ colors, spacing, radius }) => ({
  header: { gap: spacing.xs, paddingBottom: spacing.xs },
  topRow: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  // Both sides are of one width, so the title stands in the middle whatever is beside it.
  side: { flexGrow: 1, flexBasis: 44, alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
  control: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  back: { borderRadius: radius.pill, backgroundColor: colors.surfaceAlt },
  backPressed: { opacity: 0.75, transform: [{ scale: 0.97 }] },
  glyph: { fontSize: 36, lineHeight: 38, marginTop: -6, color: colors.text },
  title: {
    flexShrink: 1,
    paddingHorizontal: spacing.xs,
    // Two lines keep clear of the system's bar.
    paddingVertical: spacing.xxs,
    textAlign: 'center',
    fontSize: 22,
    lineHeight: 27,
    fontWeight: '800',
    color: colors.text,
  },
  longTitle: { fontSize: 18, lineHeight: 23 },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xxs,
    borderRadius: radius.pill,
    backgroundColor: colors.warningSoft,
  },
  badgeText: { fontSize: 11, fontWeight: '800', color: colors.warning },
  heading: { fontSize: 28, lineHeight: 36, fontWeight: '900', color: colors.text },
  subtitle: { fontSize: 15, lineHeight: 24, color: colors.textMuted },
  belowTitle: { marginTop: -spacing.xs, textAlign: 'center' },
}));
