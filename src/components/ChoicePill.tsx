/*
 * Draws one answer as a button that keeps no choice of its own: the parent passes in `selected`
 * and `busy` and hears of a press through `onPress`. An icon switches the pill to its large look,
 * and being busy swaps icon and title for a spinner and blocks presses.
 */
import { Pressable, Text } from 'react-native';

import { useJustShown } from '@/hooks/useJustShown';
import { chosenState } from '@/platform/chosenState';
import { themedStyles } from '@/theme/themedStyles';

import Spinner from './Spinner';

type ChoicePillProps = {
  title: string;
  selected?: boolean;
  /** Above the title of the one or two answers that a screen is about: makes them large and heavy. */
  icon?: string;
  /** The answer is being looked into. */
  busy?: boolean;
  onPress: () => void;
};

/** One answer among a few, side by side or one under the other. */
export default function ChoicePill({
  title,
  icon,
  selected = false,
  busy = false,
  onPress,
}: ChoicePillProps) {
  const styles = useStyles();
  // While this is true the pill lets touches pass, yet it looks the same and is not marked as
  // disabled.
  const justShown = useJustShown();
  // The label is set explicitly because the title is not rendered while busy; a screen reader can
  // then still name the pill.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      {...chosenState(selected)}
      aria-busy={busy}
      disabled={busy}
      pointerEvents={justShown ? 'none' : 'auto'}
      onPress={onPress}
      style={({ pressed }) => [
        styles.pill,
        icon ? styles.large : null,
        selected && styles.selected,
        pressed && styles.pressed,
      ]}
    >
      {icon && !busy ? <Text style={styles.icon}>{icon}</Text> : null}
      {busy ? (
        <Spinner />
      ) : (
        <Text style={[styles.title, icon ? styles.largeTitle : null, selected && styles.selectedTitle]}>
          {title}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * Later entries in the style array win. A large pill has the primary border even when it is not
 * selected, so there only the background and the title colour show the choice. With `flexBasis: 0`
 * and `flexGrow: 1`, large pills in a row share its width evenly, whatever the length of their
 * titles.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  pill: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.xs,
    paddingVertical: spacing.xxs,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.borderStrong,
    backgroundColor: colors.card,
  },
  large: {
    flexBasis: 0,
    minHeight: 104,
    gap: spacing.xxs,
    borderWidth: 2,
    borderRadius: radius.lg,
    borderColor: colors.primary,
  },
  icon: { fontSize: 30, lineHeight: 38 },
  largeTitle: { fontSize: typography.fontSize.base, fontWeight: typography.fontWeight.black },
  selected: { borderColor: colors.primary, backgroundColor: colors.primarySoft },
  pressed: { opacity: 0.8 },
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  selectedTitle: { color: colors.success },
}));
