/*
 * Puts a muted label and a bold value on one row, sharing the width between them.
 */
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** A line of a card: what it is on the left, how much or when on the right. */
export default function LabelledValue({ label, value }: { label: string; value: string }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

/**
 * The label grows into the free width and keeps at least 72, while the value may only shrink. A
 * long value therefore wraps at the right edge instead of squeezing the label away.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.sm,
    paddingVertical: spacing.xxs,
  },
  label: {
    flex: 1,
    minWidth: 72,
    fontSize: typography.fontSize.sm,
    lineHeight: 20,
    color: colors.textSecondary,
  },
  value: {
    flexShrink: 1,
    textAlign: 'right',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
}));
