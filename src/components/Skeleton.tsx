import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

/** Rows that take longer than this are not just slow. */
const PATIENCE_MS = 8_000;

/** The shape of rows that are still on their way; when they do not come, it says what may be the matter. */
export default function Skeleton({ rows = 4, height = 76 }: { rows?: number; height?: number }) {
  const styles = useStyles();
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View aria-busy style={styles.list}>
      {late ? <Text style={styles.late}>{localizedCopy('kit.noNetwork')}</Text> : null}
      {Array.from({ length: rows }, (_, row) => (
        <View key={row} style={[styles.row, { height, opacity: 1 - row * 0.15 }]} />
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  list: { gap: spacing.sm },
  late: { textAlign: 'center', fontSize: typography.fontSize.sm, color: colors.textSecondary },
  row: {
    borderRadius: radius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surfaceAlt,
  },
}));
