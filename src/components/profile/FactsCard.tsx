/*
 * Renders a list of label and value pairs as rows in one card, in the order given. Labels serve as
 * React keys, so they must differ within one card.
 */
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

import Card from '../Card';

/** Names on the left, what is known on the right. */
export default function FactsCard({ facts }: { facts: readonly { label: string; value: string }[] }) {
  // Rows after the first get a line above them, so three facts have two lines and a single fact
  // has none. An empty list leaves an empty card.
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      {facts.map(({ label, value }, position) => (
        <View key={label} style={[styles.row, position > 0 && styles.divided]}>
          <Text style={styles.label}>{label}</Text>
          <Text selectable style={styles.value}>
            {value}
          </Text>
        </View>
      ))}
    </Card>
  );
}

/**
 * Letting the value shrink makes a long one wrap instead of pushing its label aside.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { gap: 0, paddingVertical: spacing.xxs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    minHeight: 48,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.divider },
  label: { fontSize: typography.fontSize.sm, color: colors.textMuted },
  value: {
    flexShrink: 1,
    textAlign: 'right',
    fontSize: typography.fontSize.sm,
    fontWeight: '700',
    color: colors.text,
  },
}));
