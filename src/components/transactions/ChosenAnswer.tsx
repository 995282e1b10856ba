/*
 * Shows an answer as a selected pill beside a text button; both call the same onChange, so
 * pressing either one opens the question again.
 */
import { Pressable, Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

import ChoicePill from '@/components/ChoicePill';

type ChosenAnswerProps = { title: string; changeLabel: string; onChange: () => void };

/** An answered question, folded into one line that opens it again. */
export default function ChosenAnswer({ title, changeLabel, onChange }: ChosenAnswerProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <ChoicePill title={title} selected onPress={onChange} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={changeLabel}
        onPress={onChange}
        style={styles.change}
      >
        <Text style={styles.changeText}>{changeLabel}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The change text gets at most 45% of the row, so a long label wraps instead of crowding out the
 * pill. The minimum height of 52 keeps the press area tall when the label is a single short line.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  change: { maxWidth: '45%', minHeight: 52, justifyContent: 'center' },
  changeText: {
    textAlign: 'right',
    fontSize: typography.fontSize.sm,
    fontWeight: '700',
    color: colors.success,
  },
}));
