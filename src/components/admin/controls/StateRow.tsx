/*
 * Draws one line with a label that fills the free width and a value beside it, styling the value
 * only when it is a plain string.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** What is measured on the left, how it stands on the right: words, or a `Pill`. */
export default function StateRow({ label, children }: { label: string; children: ReactNode }) {
  const styles = useStyles();
  // Words must come as one string. Text mixed with expressions in JSX arrives as an array and
  // would miss the Text that React Native needs around it.
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      {typeof children === 'string' ? <Text style={styles.value}>{children}</Text> : children}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 36 },
  label: { flex: 1, fontSize: typography.fontSize.sm, color: colors.textSecondary },
  value: {
    flexShrink: 1,
    textAlign: 'right',
    fontSize: typography.fontSize.sm,
    fontWeight: '700',
    color: colors.text,
  },
}));
