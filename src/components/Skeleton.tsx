import { View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** The shape of rows that are still on their way. */
export default function Skeleton({ rows = 4, height = 76 }: { rows?: number; height?: number }) {
  const styles = useStyles();
  return (
    <View aria-busy style={styles.list}>
      {Array.from({ length: rows }, (_, row) => (
        <View key={row} style={[styles.row, { height, opacity: 1 - row * 0.15 }]} />
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing }) => ({
  list: { gap: spacing.sm },
  row: {
    borderRadius: radius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surfaceAlt,
  },
}));
