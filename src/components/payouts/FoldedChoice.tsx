import { Pressable, Text } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

import PaymentItem from '@/components/payments/PaymentItem';

type FoldedChoiceProps<T extends string> = {
  options: readonly T[];
  titleOf: (option: T) => string;
  iconOf?: (option: T) => string;
  chosen: T | null;
  open: boolean;
  onChoose: (option: T) => void;
  onReopen: () => void;
  changeLabel: string;
};

/** A list to choose from that folds into the chosen one, and opens again at a press. */
export default function FoldedChoice<T extends string>({
  options,
  titleOf,
  iconOf,
  chosen,
  open,
  onChoose,
  onReopen,
  changeLabel,
}: FoldedChoiceProps<T>) {
  const styles = useStyles();
  if (open || !chosen) {
    return options.map((option) => (
      <PaymentItem
        key={option}
        icon={iconOf?.(option)}
        title={titleOf(option)}
        selected={option === chosen}
        onPress={() => onChoose(option)}
      />
    ));
  }
  return (
    <>
      <PaymentItem icon={iconOf?.(chosen)} title={titleOf(chosen)} selected onPress={onReopen} />
      <Pressable accessibilityRole="button" onPress={onReopen} style={styles.change}>
        <Text style={styles.changeText}>{changeLabel}</Text>
      </Pressable>
    </>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  change: {
    alignSelf: 'flex-end',
    minHeight: 44,
    justifyContent: 'center',
    marginTop: -spacing.sm,
  },
  changeText: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.success,
  },
}));
