/*
 * Draws one answer as a Card in its radio form, with the label both shown and passed to the card.
 * It remembers nothing: the parent decides which answer is selected and changes that in onPress.
 */
import { Text } from 'react-native';

import Card from '@/components/Card';
import { themedStyles } from '@/theme/themedStyles';

type HealthChoiceProps = { selected: boolean; label: string; onPress: () => void };

/** One of two answers in a `Row`. */
export default function HealthChoice({ selected, label, onPress }: HealthChoiceProps) {
  const styles = useStyles();
  return (
    <Card radio selected={selected} label={label} onPress={onPress} style={styles.choice}>
      <Text style={[styles.label, selected && styles.selected]}>{label}</Text>
    </Card>
  );
}

/**
 * flex 1 gives neighbouring answers in a row the same width. selected follows label in the style
 * list and changes only the text colour.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  choice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 64,
    paddingHorizontal: spacing.xs,
    paddingVertical: spacing.sm,
  },
  label: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.textSecondary,
  },
  selected: { color: colors.success },
}));
