import { Pressable, Text } from 'react-native';

import { chosenState } from '@/platform/chosenState';
import { themedStyles } from '@/theme/themedStyles';

import Spinner from './Spinner';

type ChoicePillProps = {
  title: string;
  selected?: boolean;
  /** The answer is being looked into. */
  busy?: boolean;
  onPress: () => void;
};

/** One answer among a few, side by side or one under the other. */
export default function ChoicePill({ title, selected = false, busy = false, onPress }: ChoicePillProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      {...chosenState(selected)}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [styles.pill, selected && styles.selected, pressed && styles.pressed]}
    >
      {busy ? <Spinner /> : <Text style={[styles.title, selected && styles.selectedTitle]}>{title}</Text>}
    </Pressable>
  );
}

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
