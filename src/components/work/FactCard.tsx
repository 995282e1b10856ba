import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import Card from '@/components/Card';
import ProgressBar from '@/components/ProgressBar';
import { themedStyles } from '@/theme/themedStyles';

type FactCardProps = {
  title: string;
  /** A figure, or how it stands, across from the title. */
  value: ReactNode;
  /** The most important figure, on a line of its own. */
  figure?: string;
  /** How far it has come. */
  percent?: number | null;
  /** What belongs to it, line by line; empty ones are left out. */
  lines: readonly (string | false | undefined)[];
};

/** One target, deduction, loan or month of pay. */
export default function FactCard({ title, value, figure, percent, lines }: FactCardProps) {
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Text style={styles.title}>{title}</Text>
        {typeof value === 'string' ? <Text style={styles.value}>{value}</Text> : value}
      </View>
      {figure ? (
        <Text selectable style={styles.figure}>
          {figure}
        </Text>
      ) : null}
      {typeof percent === 'number' ? (
        <View style={styles.bar}>
          <ProgressBar percent={percent} />
        </View>
      ) : null}
      {lines.map((line, position) =>
        line ? (
          <Text key={position} style={styles.line}>
            {line}
          </Text>
        ) : null,
      )}
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { gap: spacing.xxs },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: {
    flex: 1,
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  value: {
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.success,
  },
  figure: {
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
  bar: { marginVertical: spacing.xxs },
  line: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
