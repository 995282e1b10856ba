import { useId, type ReactNode } from 'react';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';

import { chosenState } from '@/platform/chosenState';
import { describedBy } from '@/platform/screenReader';
import { themedStyles } from '@/theme/themedStyles';

import HintWords from './HintWords';

type CardProps = {
  children: ReactNode;
  /** Makes the whole card one big thing to press; needs a label. */
  onPress?: () => void;
  /** While the finger is still down: what the press will need can be fetched. */
  onPressIn?: () => void;
  label?: string;
  /** How much, how many or which; read out after the label. */
  value?: string;
  /** What a press does, where a screen reader needs more than the label. */
  hint?: string;
  /** The one chosen among several. */
  selected?: boolean;
  /** One of a `radiogroup`. */
  radio?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

export default function Card({
  children,
  onPress,
  onPressIn,
  label,
  value,
  hint,
  selected,
  radio = false,
  disabled,
  style,
}: CardProps) {
  const styles = useStyles();
  const hintId = useId();
  const look = [styles.card, selected && styles.selected, style];
  if (!onPress) return <View style={look}>{children}</View>;
  return (
    <Pressable
      accessibilityRole={radio ? 'radio' : 'button'}
      accessibilityLabel={value ? `${label}, ${value}` : label}
      {...describedBy(hint, [hintId])}
      {...(radio ? { 'aria-checked': selected } : chosenState(selected))}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      onPressIn={onPressIn}
      style={({ pressed }) => [...look, pressed && styles.pressed, disabled && styles.disabled]}
    >
      {children}
      <HintWords id={hintId} words={hint} />
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing }) => ({
  card: {
    padding: spacing.md,
    gap: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  selected: { borderColor: colors.primary, backgroundColor: colors.primarySoft },
  pressed: { backgroundColor: colors.surfaceAlt },
  disabled: { opacity: 0.5 },
}));
