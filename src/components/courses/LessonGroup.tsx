/*
 * Sets a module's title, marked as a header for screen readers, above whatever children it is
 * given. It knows nothing of lessons itself, so the order and content of the rows are the
 * caller's.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** The lessons of one module. */
export default function LessonGroup({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View>
      <Text accessibilityRole="header" style={styles.module}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  module: {
    paddingTop: spacing.sm,
    paddingBottom: spacing.xxs,
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.textSecondary,
  },
}));
