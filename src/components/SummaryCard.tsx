import type { ReactElement, ReactNode } from 'react';
import { Text, View } from 'react-native';

import { largeTypeGrowth } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

export type SummaryRow = {
  label: string;
  /** Or how it stands, as a `Pill`. */
  value: string | ReactElement;
  /** Whole sentences: below their name. */
  long?: boolean;
  /** Worth a second look: in the accent colour. */
  accent?: boolean;
  /** What the rows above come to: larger, in the accent colour. */
  total?: boolean;
};

type SummaryCardProps = {
  rows: readonly SummaryRow[];
  title?: string;
  /** What can be done with it, below the rows. */
  children?: ReactNode;
};

/** Facts and amounts of a transaction: names on the left, values on the right, the total last. */
export default function SummaryCard({ rows, title, children }: SummaryCardProps) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      {title ? (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {rows.map(({ label, value, long, accent, total }, position) => (
        <View
          key={label}
          style={[
            styles.row,
            position > 0 && styles.divided,
            total && position === rows.length - 1 && styles.closing,
          ]}
        >
          <Text style={total ? styles.totalLabel : styles.label}>{label}</Text>
          {typeof value === 'string' ? (
            <Text
              selectable
              maxFontSizeMultiplier={total ? largeTypeGrowth : undefined}
              style={total ? styles.totalValue : [styles.value, accent && styles.accent, long && styles.long]}
            >
              {value}
            </Text>
          ) : (
            <View style={styles.state}>{value}</View>
          )}
        </View>
      ))}
      {children}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: {
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xxs,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.surfaceAlt,
  },
  title: {
    paddingTop: spacing.sm,
    fontSize: typography.fontSize.base,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  row: {
    flexDirection: 'row',
    // Where a name and its value do not fit side by side, the value stands below.
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.md,
    minHeight: 48,
    paddingVertical: spacing.xs,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.divider },
  closing: { borderTopWidth: 2, borderTopColor: colors.primary },
  label: {
    flexShrink: 1,
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  value: {
    flexShrink: 1,
    marginLeft: 'auto',
    textAlign: 'right',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  accent: { fontWeight: typography.fontWeight.black, color: colors.success },
  long: { width: '100%', textAlign: 'left', fontWeight: typography.fontWeight.regular },
  state: { flexShrink: 1, marginLeft: 'auto' },
  totalLabel: {
    flexShrink: 1,
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  totalValue: {
    flexShrink: 1,
    marginLeft: 'auto',
    textAlign: 'right',
    fontSize: typography.fontSize.xl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.success,
  },
}));
